using Engine.Drawing;

namespace Content.Levels;

/// <summary>How soon a thing is in the player's way depends on what it is.</summary>
internal sealed record ForegroundKind
{
    /// <summary>Banners and fires draw the eye away from a fight, and poles at the lower edge from everything.</summary>
    public static readonly ForegroundKind Usual = new() { BeforeFight = 0.85f, Foot = 0.04f };

    /// <summary>He shows through it, and it frames the picture while most of it is there. A fight wouldn't show.</summary>
    public static readonly ForegroundKind Rock = new() { HidesFrom = float.MaxValue, Foot = -0.25f, FootInFight = -0.25f };

    /// <summary>However low, he strikes it from right behind.</summary>
    public static readonly ForegroundKind Tree = new()
    {
        HidesFrom = 0,
        HidesFightersFrom = 0,
        Before = 0,
        MayHide = 0,
        GoesFrom = 0,
        MostOfPicture = 0.15f,
    };

    /// <summary>So wide that it hides him from beside him, and whoever helps him.</summary>
    public static readonly ForegroundKind Thicket = Tree with { Before = -0.5f };

    /// <summary>Beasts, carts, and whatever people have put about: seen as a whole, or not at all.</summary>
    public static readonly ForegroundKind Whole = new() { GoesFrom = 0, LeastSeen = 0.8f };

    /// <summary>It may frame the picture, but nobody knows what a corner of a roof belongs to.</summary>
    public static readonly ForegroundKind House = new() { GoesFrom = 0, LeastSeen = 0.35f, Foot = -0.06f };

    /// <summary>Whoever works behind one that is cut off seems to stand on its beams.</summary>
    public static readonly ForegroundKind Scaffold = House with { Foot = 0.04f };

    /// <summary>Units of the world: one sees over a rose hedge and a lantern.</summary>
    public const float Tall = 2.7f;

    /// <summary>Units of the world: what is lower hides nobody.</summary>
    private float HidesFrom { get; init; } = 1.6f;

    /// <summary>The same in a fight: fires burn there.</summary>
    private float HidesFightersFrom { get; init; } = 1.1f;

    /// <summary>Units by which it has to stand nearer to the camera than the hero's feet.</summary>
    public float Before { get; private init; } = 0.4f;

    /// <summary>Through things the hero is seen in outline, but not what lies on the ground.</summary>
    public float LeastToHide(SeenBody one) => one.IsMark ? SeenPlace.LowestCover : one.IsInFight ? HidesFightersFrom : HidesFrom;

    /// <summary>
    /// Points of a body: a pole that hides no more makes way for a fight alone, not for who walks past. Trees go sooner: there
    /// are many.
    /// </summary>
    public int MayHide { get; private init; } = 3;

    /// <summary>Units of the world: what is lower may be cut off.</summary>
    public float GoesFrom { get; private init; } = Tall;

    /// <summary>Share of the picture's height: a thing goes when its foot is below that.</summary>
    public float Foot { get; private init; }

    /// <summary>The same for whatever stands before a fight.</summary>
    public float FootInFight { get; private init; } = 0.1f;

    /// <summary>Of the way to a fight: what stands nearer to the camera would be all that one sees.</summary>
    public float BeforeFight { get; private init; } = 0.62f;

    /// <summary>Share of the picture, wherever its foot is: past a gate or a crane he would see nothing else.</summary>
    public float MostOfPicture { get; private init; } = 0.35f;

    /// <summary>Share of itself: of which less is in the picture, that goes.</summary>
    public float LeastSeen { get; private init; }
}
