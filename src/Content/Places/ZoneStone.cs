using Content.Models;
using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>A place to stand on: a round stone in the ground, with a frame round it, and what is written there.</summary>
internal sealed class ZoneStone(float size, Tone tone)
{
    /// <summary>Seconds in which a ring closes: whoever only stops for a moment gives nothing, and starts nothing.</summary>
    public const float Matter = 0.7f;

    /// <summary>The same where his purse is emptied: what he has paid doesn't come back.</summary>
    public const float Price = 1;

    /// <summary>What is drawn lies this much above the ground, which is never quite even, and above flat stones.</summary>
    public const float Lift = 0.09f;

    private const float Height = 3;

    /// <summary>
    /// A zone reaches this much out towards the player: there the hero's body hides the plate before his feet are on
    /// it.
    /// </summary>
    private const float Apron = 0.5f;

    /// <summary>
    /// And this much more to each side, and twice to the front, where nothing is paid: from the flat camera the hero
    /// seems to stand on the stone before he does.
    /// </summary>
    private const float Leniency = 0.4f;

    /// <summary>
    /// So much of a price's stone feels the hero, whose body reaches half a unit to each side: he pays as soon as he
    /// seems to stand on it, and not with an elbow over the rim.
    /// </summary>
    private const float Footing = 1.4f;

    /// <summary>Share of the zone's width.</summary>
    private const float RingSize = 0.92f;

    /// <summary>Round the whole stone.</summary>
    private const float ClosingSize = 620;

    private static readonly RoundedBox ClosingBox = new() { Radius = ClosingSize / 2, Fill = Color.White, Rim = 44 };
    private static readonly RoundedBox FrameBox = new() { Radius = float.MaxValue, Fill = Color.White, Rim = 30 };

    private readonly FadeGroup _fade = new();

    /// <summary>Fills with the tone's colour while something is paid there.</summary>
    public Image Frame { get; } = Clockwise(FrameBox, tone.Color, Color.Clear).Stretched();

    public ShownWhole View => field ??= new ShownWhole(size / 2, _fade) { IsPrice = NeedsBothFeet };

    /// <summary>
    /// Seconds in which a ring closes before anything happens; none where the hero can think better of it.
    /// </summary>
    public float Reading { get; init; }

    public Mesh Look { get; init; } = SteppingStone.Slab;

    /// <summary>Only who stands on it for certain is meant.</summary>
    public bool NeedsBothFeet { get; init; }

    public TriggerZone Build(string name, CanvasTriggerZone writing, SceneComponent content)
    {
        var ground = Canvas.InWorld("Ring", size / Canvas.WorldScale * RingSize, size / Canvas.WorldScale * RingSize, Frame);
        ground.Transform.LocalPosition = new Vector3(0, Lift, Apron / 2);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        var ring = Reading > 0 ? Clockwise(ClosingBox, tone.Light, Tone.Ink.WithAlpha(0.4f)) : null;
        if (ring is not null)
            ground.With(ring.Sized(ClosingSize, ClosingSize).At(Side.Center));
        var stone = new MeshRenderer(Look) { CastsShadow = false, Ground = GroundPart.Cover };
        // As large as usual on a large stone too.
        const float side = ZoneKinds.Size / Canvas.WorldScale;
        var sheet = Canvas.InWorld("Writing", side, side, content)
            .And(new FacesCamera(), writing, _fade);
        var trigger = new TriggerZone
        {
            CanvasTriggerZone = writing,
            MeshRenderer = stone,
            UseStopToActivateTimer = Reading > 0,
            StopToActivateTime = Reading,
        };
        var zone = NeedsBothFeet ? Area(name, trigger, new Vector2(Footing, Footing + Apron / 2))
            : Area(name, trigger, new Vector2(size + 2 * Leniency, size + Apron + 2 * Leniency), new(0, -Leniency));
        ground.And(View, new ZoneFrame(zone, tone, Frame, ring, content as PlateText, sheet, View));
        zone.Object.Add(new SparedGround { Radius = size / 2 });
        zone.Object.Add(new SceneObject("Stone")
        {
            Transform =
            {
                LocalPosition = new Vector3(0, 0, Apron / 2),
                LocalScale = new Vector3(size / ZoneKinds.Size, 1, size / ZoneKinds.Size),
            },
            Components = { stone },
        });
        zone.Object.Add(ground.Object);
        zone.Object.Add(sheet.Object);
        return zone;
    }

    /// <summary>Bare ground that notices who comes.</summary>
    /// <param name="middle">Of the ground, from the zone's place.</param>
    public static TriggerZone Area(string name, TriggerZone zone, Vector2 size, Vector2 middle = default)
    {
        var ground = new BoxCollider
        {
            IsTrigger = true,
            Size = new Vector3(size.X, Height, size.Y),
            Center = new Vector3(middle.X, 0, middle.Y),
        };
        _ = new SceneObject(name) { Components = { ground, zone } };
        return zone;
    }

    private static Image Clockwise(RoundedBox box, Color color, Color rest) => new(box)
    {
        Color = color,
        RestColor = rest,
        FillStyle = FillStyle.Clock,
        Fill = 0,
        CatchesPointer = false,
    };
}
