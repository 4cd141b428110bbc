using Engine.Drawing;

namespace Content.Levels;

/// <summary>How soon a thing is in the player's way depends on what it is.</summary>
internal sealed record ForegroundKind
{
    public static readonly ForegroundKind Usual = new();

    /// <summary>Over it he is seen in outline, and its customers don't queue before nothing.</summary>
    public static readonly ForegroundKind Stall = new() { HidesFrom = 3.25f, HidesFightersFrom = 3.25f };

    /// <summary>Of goods a half doesn't look well at the lower edge.</summary>
    public static readonly ForegroundKind Pile = new() { CutFrom = 0, FootOfLow = 0.1f };

    /// <summary>He shows through it, and it frames the picture while most of it is there. A fight wouldn't show.</summary>
    public static readonly ForegroundKind Rock = new() { HidesFrom = float.MaxValue, Foot = -0.25f, FootOfLow = -0.25f };

    /// <summary>However low, he strikes it from right behind.</summary>
    public static readonly ForegroundKind Tree = new()
    {
        HidesFrom = 0,
        HidesFightersFrom = 0,
        Before = 0,
        MostSeen = 0.045f,
    };

    /// <summary>Units of the world: what is lower hides nobody.</summary>
    private float HidesFrom { get; init; } = 1.6f;

    /// <summary>The same in a fight: fires burn there.</summary>
    private float HidesFightersFrom { get; init; } = 1.1f;

    /// <summary>Units of the world: what is lower looks well at the lower edge, like flowers.</summary>
    public float CutFrom { get; private init; } = 0.9f;

    /// <summary>Units by which it has to stand nearer to the camera than the hero's feet.</summary>
    public float Before { get; private init; } = 0.4f;

    /// <summary>Through things the hero is seen in outline, but not what lies on the ground.</summary>
    public float LeastToHide(SeenBody one) => one.IsMark ? SeenPlace.LowestCover : one.IsInFight ? HidesFightersFrom : HidesFrom;

    /// <summary>Share of the picture that it may take before the hero.</summary>
    public float MostSeen { get; private init; } = 0.16f;

    /// <summary>Share of the picture's height: it goes when its foot is below that, and its top isn't.</summary>
    public float Foot { get; private init; } = 0.1f;

    /// <summary>The same for what is no higher than a cow.</summary>
    public float FootOfLow { get; private init; }
}
