using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.Guide;

/// <summary>
/// Points the player to the object that it hangs on: from beside it while that is in sight, from the edge of the screen
/// or of the HUD while it isn't. What hides that, it leads round. It keeps clear of the hero and of other signs, and is only
/// there for who has done nothing useful for a while, or has asked for the way.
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

    /// <summary>Seconds until the arrow helps; sooner who has asked for the way, or is new here.</summary>
    private const float AskersPatience = 1, NewcomersPatience = 5, Patience = 9;

    private const int FramesBetween = 8;

    /// <summary>Seconds for which a way stays marked that the player has asked for.</summary>
    public const double AskedFor = 10;

    private readonly KnownWay _way = new();
    private ArrowRoom _room = null!;
    private WayOnFoot _route = null!;
    private bool _isHidden;
    private bool _isEarly;

    /// <summary>On the way round what hides the target, and where it leads from there; null while there is none.</summary>
    private (Vector3 Place, Vector3 Next)? _bend;

    private double _askedUntil;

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

    /// <summary>It helps at once, whatever stands before its target.</summary>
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

    /// <summary>True while there is nothing to do at its target yet: only who asks is shown where it is.</summary>
    public Func<bool>? IsEarly { get; set; }

    /// <summary>Where it leads in the end, if it hangs somewhere on the way.</summary>
    public SceneComponent? Goal { get; set; }

    /// <summary>The player has stood about for a while.</summary>
    public bool IsNeeded => _way.IsLost;

    private bool IsAsked => Clock.UnscaledTime < _askedUntil;

    /// <summary>It keeps clear of the counters.</summary>
    protected virtual bool IsForNewcomers => IsLesson && !IsAsked;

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

    /// <summary>The player has asked for the way, and may begin to walk now.</summary>
    public void MarkWay(double seconds = AskedFor)
    {
        _askedUntil = Clock.UnscaledTime + seconds;
        _way.Lose();
    }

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
        if (_arrow is { Active: true } && Loop.Module<HeroOnStage>().Hero is { } hero)
        {
            var works = hero.Get<CharacterView>() is { IsHarvesting: true } or { IsFighting: true };
            var patience = IsAsked ? AskersPatience : IsForNewcomers ? NewcomersPatience : Patience;
            _way.Watch(hero.Transform.Position, works, IsAsked ? _bend?.Place ?? Transform.Position : null, patience, Clock.Delta);
            // PERF: all things are asked.
            if (Clock.Frame % FramesBetween == 0)
            {
                _isEarly = IsEarly?.Invoke() == true;
                LookRound(hero.Transform.Position);
            }
        }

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

    /// <summary>He is lost or has asked, or the camera has gone there to show it.</summary>
    private bool Helps(bool isTargetSeen, bool isInMiddle) =>
        ((IsUrgent || _way.IsLost) && (IsAsked || !_isEarly) && !IsHeroThere()
            && (IsUrgent || IsAsked || IsForNewcomers || !isTargetSeen || !_isHidden))
        || (isTargetSeen && isInMiddle && Loop.Module<HudAreas>().IsAside);

    private bool IsHeroThere() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Vector3.Abs(hero.Transform.Position - Transform.Position) is { X: < Reach, Z: < Reach };

    /// <summary>An arrow would seem to point to the house or the tree that stands before its target.</summary>
    private void LookRound(Vector3 hero)
    {
        var target = Transform.Position;
        (_isHidden, _bend) = (IsHidden(target), null);
        if (!_isHidden)
            return;
        var stop = _route.NextStop(hero, target);
        if ((stop != target ? stop : _route.LastCorner(corner => !IsHidden(corner))) is { } bend)
            _bend = (bend, _route.Beyond(bend));
        _isHidden = _bend is null;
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
