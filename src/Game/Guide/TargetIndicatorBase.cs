using Game.Units;

namespace Game.Guide;

/// <summary>
/// Points the player to the object that it hangs on: from beside it while that is in sight, from the edge of the screen
/// or of the HUD while it isn't. What hides that, it leads round. It keeps clear of the hero and of other signs.
/// </summary>
public abstract class TargetIndicatorBase : SceneComponent
{
    /// <summary>Units of the world to each side of the target: there the hero stands on its sign.</summary>
    private const float Reach = 1.3f;

    /// <summary>Of the arrow, while one may overlook it.</summary>
    private const float Faint = 0.3f;

    private const float FadeSeconds = 0.2f;

    /// <summary>What the camera shows is nearer to the middle than this share of the picture's width.</summary>
    private const float MiddleHalf = 0.2f;

    /// <summary>Units of the world: over what lies on the ground before it.</summary>
    private const float AboveSign = 0.6f;

    private const int FramesBetween = 8;

    private ArrowRoom _room = null!;
    private WayOnFoot _route = null!;

    /// <summary>On the way round what hides the target, and where it leads from there; null while there is none.</summary>
    private (Vector3 Place, Vector3 Next)? _bend;

    private SceneObject? _arrow;
    private FadeGroup? _fade;

    /// <summary>Explains what the player has never done, or has just asked for: it comes before the others.</summary>
    public bool IsLesson
    {
        get;
        set
        {
            field = value;
            Loop.Module<ArrowTurns>().Refresh();
        }
    }

    /// <summary>Time is running out: it comes before all others.</summary>
    public bool IsUrgent
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Loop.Module<ArrowTurns>().Refresh();
        }
    }

    /// <summary>Where it leads in the end, if it hangs somewhere on the way.</summary>
    public SceneComponent? Goal { get; set; }

    /// <summary>It keeps clear of the counters.</summary>
    protected virtual bool IsForNewcomers => false;

    /// <summary>What lies under the arrow, in pixels from the bottom left.</summary>
    internal Rect Place { get; private set; }

    /// <summary>The same, but empty while the player hardly sees it.</summary>
    public Rect SeenPlace => _fade is { Alpha: > Faint } ? Place : default;

    /// <summary>As <see cref="Place"/>, but empty while its target is in sight.</summary>
    internal Rect Covered { get; private set; }

    /// <summary>Points to the right as it is made.</summary>
    public required Template Arrow { get; init; }

    public void Init(Canvas canvas)
    {
        _room = new ArrowRoom(Loop);
        _route = new WayOnFoot(Loop.Module<WalkableGround>());
        _arrow = Arrow.Build(canvas.Object);
        _fade = _arrow.Get<FadeGroup>();
        // Health and gains are written over it.
        _arrow.SetFirstSibling();
        Refresh();
    }

    public void Show(bool value) => Enabled = value;

    /// <summary>It may be another one's turn now.</summary>
    internal void Refresh()
    {
        if (!_arrow.Exists())
            return;
        _arrow.Active = Loop.Module<ArrowTurns>().Seen == this;
        Follow();
    }

    protected override void OnEnabled() => Loop.Module<ArrowTurns>().Add(this);

    protected override void OnDisabled() => Loop.Module<ArrowTurns>().Remove(this);

    protected override void OnDestroyed() => _arrow?.Destroy();

    protected override void OnLateUpdate()
    {
        // PERF: all things are asked.
        if (_arrow is { Active: true } && Clock.Frame % FramesBetween == 0 && Loop.Module<HeroOnStage>().Hero is { } hero)
            LookRound(hero.Transform.Position);
        Follow();
    }

    private void Follow()
    {
        if (_arrow is not { Active: true })
            return;
        var view = Loop.Module<MainCamera>().View;
        var isAside = Loop.Module<HudAreas>().IsAside;
        var bend = isAside ? null : _bend;
        var seen = view.WorldToScreen(bend?.Place ?? Transform.Position);
        var next = bend is { } stop ? view.WorldToScreen(stop.Next) : default;
        var body = Loop.Module<HeroOnStage>().SeenBy(view);
        // What is behind the camera is projected upside down.
        var way = (new Vector2(seen.X, seen.Y) - view.ScreenSize / 2) * (seen.Z > 0 ? 1 : -1);
        var onward = next.Z > 0 ? new Vector2(next.X - seen.X, next.Y - seen.Y) : Vector2.Zero;
        var spot = _room.Find(view.ScreenSize, way, onward, isBehind: seen.Z <= 0, body, IsForNewcomers);
        var isNeeded = Helps(spot.IsTargetSeen, MathF.Abs(way.X) < MiddleHalf * view.ScreenSize.X);
        // What it only touches can still be read.
        (Place, Covered) = !isNeeded ? default
            : (spot.Place, spot.IsTargetSeen ? default : spot.Place.Inset(ArrowRoom.HalfWidth / 2 * view.ScreenSize.Y));
        _arrow.Transform.Position = new Vector3(spot.Tip, 0);
        var angle = MathF.Atan2(spot.Direction.Y, spot.Direction.X) * 180 / MathF.PI;
        _arrow.Transform.LocalEulerAngles = new Vector3(0, 0, angle);
        Fade(isNeeded && spot.Place.Overlap(body).IsEmpty ? 1 : 0);
    }

    /// <summary>Not while he stands there already, or while the camera shows him something else.</summary>
    private bool Helps(bool isTargetSeen, bool isInMiddle) =>
        Loop.Module<HudAreas>().IsAside ? isTargetSeen && isInMiddle : !IsHeroThere();

    private bool IsHeroThere() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Vector3.Abs(hero.Transform.Position - Transform.Position) is { X: < Reach, Z: < Reach };

    /// <summary>An arrow would seem to point to the house or the tree that stands before its target.</summary>
    private void LookRound(Vector3 hero)
    {
        var target = Transform.Position;
        _bend = null;
        if (!IsHidden(target))
            return;
        var stop = _route.NextStop(hero, target);
        if ((stop != target ? stop : _route.LastCorner(corner => !IsHidden(corner))) is { } bend)
            _bend = (bend, _route.Beyond(bend));
    }

    private bool IsHidden(Vector3 place) => Loop.Module<ThingsInTheWay>().Hide(place + new Vector3(0, AboveSign, 0));

    private void Fade(float goal)
    {
        var step = Clock.UnscaledDelta / FadeSeconds;
        _fade!.Alpha += Math.Clamp(goal - _fade.Alpha, -step, step);
    }
}

/// <summary>The large arrow of the tutorial.</summary>
public sealed class TargetIndicatorView : TargetIndicatorBase
{
    protected override bool IsForNewcomers => true;
}

/// <summary>The arrow of missions and hints.</summary>
public sealed class TargetIndicatorUnlockView : TargetIndicatorBase;
