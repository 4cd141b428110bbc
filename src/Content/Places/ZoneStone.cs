using Content.Models;
using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>Builds a zone with a round stone in the ground, a frame around it and a sign.</summary>
internal sealed class ZoneStone(float size, Tone tone)
{
    /// <summary>Seconds that the hero has to stand there. Nothing happens when he only stops for a moment.</summary>
    public const float ActionSeconds = 0.7f;

    /// <summary>Seconds that the hero has to stand there before he pays, since that can't be undone.</summary>
    public const float PaymentSeconds = 1;

    /// <summary>
    /// Height of flat graphics above the ground, in world units. The ground is uneven, and stones are slightly raised.
    /// </summary>
    public const float Lift = 0.09f;

    private const float ColliderHeight = 3;

    /// <summary>
    /// Distance by which a zone extends towards the camera, in world units. There, the hero's body hides the stone before
    /// his feet are on it.
    /// </summary>
    private const float FrontExtension = 0.5f;

    /// <summary>
    /// Tolerance to each side, and twice as much to the front, in world units. From the low camera angle, the hero seems to be
    /// on the stone before he is. Zones that take something are smaller than their stone by the same amount, since the hero's
    /// collider extends half a unit to each side: he pays or sells once he seems to stand on the stone, not when he touches
    /// its edge.
    /// </summary>
    private const float Tolerance = 0.4f;

    /// <summary>Size of the frame, as a fraction of the width of the stone.</summary>
    private const float FrameSize = 0.92f;

    /// <summary>Size of the ring around the stone, in UI units.</summary>
    private const float TimerRingSize = 620;

    private static readonly RoundedBox TimerRingBox = new() { Radius = TimerRingSize / 2, Fill = Color.White, BorderWidth = 44 };
    private static readonly RoundedBox FrameBox = new() { Radius = float.MaxValue, Fill = Color.White, BorderWidth = 30 };

    private readonly FadeGroup _fade = new();

    /// <summary>Ring that fills while something is paid.</summary>
    public Image Frame { get; } = Bars.Clockwise(FrameBox, tone.Color, Color.Clear).Stretched();

    /// <summary>Ring around the stone that fills while the hero has to stand there before anything happens.</summary>
    public Image TimerRing { get; } = Bars.Clockwise(TimerRingBox, tone.Light, Tone.Ink.WithAlpha(0.4f))
        .Sized(TimerRingSize, TimerRingSize).At(Side.Center);

    public GroundSign Sign => field ??= new GroundSign(size / 2, _fade) { IsPrice = IsPrice };

    /// <summary>
    /// Seconds that the hero has to stand there before anything happens. 0 if he can still change his mind afterwards.
    /// </summary>
    public float StandSeconds { get; init; }

    /// <summary>Whether the zone takes something only when the hero stands well on the stone.</summary>
    public bool IsNarrow { get => field || StandSeconds > 0; init; }

    public Mesh StoneMesh { get; init; } = SteppingStone.Slab;

    /// <summary>Whether something is paid here.</summary>
    public bool IsPrice { get; init; }

    public TriggerZone Build(string name, CanvasTriggerZone canvas, SceneComponent content)
    {
        var ground = Canvas.InWorld("Ring", size / Canvas.WorldScale * FrameSize, size / Canvas.WorldScale * FrameSize, Frame);
        ground.Transform.LocalPosition = new Vector3(0, Lift, FrontExtension / 2);
        ground.Transform.LocalEulerAngles = new Vector3(90, 0, 0);
        ground.With(TimerRing);
        var stone = new MeshRenderer(StoneMesh) { CastsShadow = false, Ground = GroundPart.Cover };

        // Texts have the same size on larger stones.
        const float side = ZoneKinds.Size / Canvas.WorldScale;
        var sheet = Canvas.InWorld("Writing", side, side, content)
            .And(new FacesCamera(), canvas, _fade);

        var trigger = new TriggerZone
        {
            CanvasTriggerZone = canvas,
            MeshRenderer = stone,
            UseStopToActivateTimer = StandSeconds > 0,
            StopToActivateTime = StandSeconds,
        };
        var zone = IsNarrow
            ? Area(name, trigger, new Vector2(size - 2 * Tolerance, size - 2 * Tolerance + FrontExtension / 2))
            : Area(name, trigger, new Vector2(size + 2 * Tolerance, size + FrontExtension + 2 * Tolerance), new(0, -Tolerance));

        ground.And(Sign, new ZoneFrame(zone, tone, Frame, TimerRing, content as ZoneSignContent, sheet, Sign));
        zone.Object.Add(new AvoidedArea { Radius = size / 2 });
        zone.Object.Add(new SceneObject("Stone")
        {
            Transform =
            {
                LocalPosition = new Vector3(0, 0, FrontExtension / 2),
                LocalScale = new Vector3(size / ZoneKinds.Size, 1, size / ZoneKinds.Size),
            },
            Components = { stone },
        });
        zone.Object.Add(ground.Object);
        zone.Object.Add(sheet.Object);
        return zone;
    }

    /// <summary>Creates a zone without a stone or sign.</summary>
    /// <param name="center">Centre of the area, relative to the zone.</param>
    public static TriggerZone Area(string name, TriggerZone zone, Vector2 size, Vector2 center = default)
    {
        var collider = new BoxCollider
        {
            IsTrigger = true,
            Size = new Vector3(size.X, ColliderHeight, size.Y),
            Center = new Vector3(center.X, 0, center.Y),
        };
        _ = new SceneObject(name) { Components = { collider, zone } };
        return zone;
    }
}
