using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.Guide;

/// <summary>
/// Points the player to the object that it hangs on: from beside it while that is in sight, from the edge of the screen
/// or of the HUD while it isn't. It keeps clear of the hero and of other signs, and is only there for who has done nothing
/// useful for a while.
/// </summary>
public abstract class TargetIndicatorBase : SceneComponent
{
    /// <summary>
    /// Share of the screen's height that an arrow keeps from its edge: far out it covers least of what happens.
    /// </summary>
    private const float Margin = 0.04f;

    /// <summary>The same for lessons: who is new here would take it for a hint at the counters.</summary>
    private const float LessonMargin = 0.12f;

    /// <summary>
    /// As above, between the arrow's tip and its target, whose sign it would hide, or the hero who stands there.
    /// </summary>
    private const float Lift = 0.1f;

    /// <summary>As above, from the arrow's tip to its end.</summary>
    private const float Length = 0.08f;

    /// <summary>As above: half the width of the arrow.</summary>
    private const float HalfWidth = 0.028f;

    /// <summary>Units of the world to each side of the target: there the hero stands on its sign.</summary>
    private const float Reach = 1.3f;

    /// <summary>Of the hero with his health over his head, in units of the world.</summary>
    private const float BodyHeight = 2.3f, BodyReach = 0.5f;

    /// <summary>What is left of the arrow before the hero, for newcomers.</summary>
    private const float Faint = 0.3f;

    private const float FadeSeconds = 0.2f;

    /// <summary>Units of the world: over what lies on the ground before it.</summary>
    private const float AboveSign = 0.6f;

    /// <summary>Seconds until the arrow helps; the first one who is new here.</summary>
    private const float NewcomersPatience = 2, Patience = 4;

    private const int FramesBetween = 8;

    /// <summary>At the edge of the picture, to leave a sign free: shares of the screen's height, and of it in a second.</summary>
    private const float LongestDetour = 0.2f, Pace = 0.7f;

    private readonly List<Rect> _signs = [];
    private KnownWay? _way;
    private Vector2 _detour;
    private bool _isHidden;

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

    /// <summary>It keeps clear of the counters.</summary>
    protected virtual bool IsForNewcomers => IsLesson;

    /// <summary>What lies under the arrow, in pixels from the bottom left.</summary>
    internal Rect Place { get; private set; }

    /// <summary>The same, but empty while its target is in sight.</summary>
    internal Rect Covered { get; private set; }

    /// <summary>Points to the right as it is made.</summary>
    public required Template Arrow { get; init; }

    public void Init(Canvas canvas)
    {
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
        if (_arrow is { Active: true } && Loop.Module<HeroOnStage>().Hero is { } hero)
            (_way ??= new KnownWay(IsForNewcomers ? NewcomersPatience : Patience)).Watch(hero.Transform.Position, Transform.Position, hero.Get<CharacterView>()?.IsHarvesting == true, Clock.Delta);
        Follow();
    }

    private void Follow()
    {
        if (_arrow is not { Active: true })
            return;
        var view = Loop.Module<MainCamera>().View;
        var seen = view.WorldToScreen(Transform.Position);
        var body = BodyOfHero(view);
        // What is behind the camera is projected upside down.
        var way = (new Vector2(seen.X, seen.Y) - view.ScreenSize / 2) * (seen.Z > 0 ? 1 : -1);
        var target = view.ScreenSize / 2 + way;
        var sign = new Rect(target, Vector2.Zero).Inset(-HalfWidth * view.ScreenSize.Y);
        var isTargetSeen = seen.Z > 0 && Loop.Module<HudAreas>().WayOut(sign) == Vector2.Zero;
        var (tip, direction) = (isTargetSeen ? FindSide(target, view.ScreenSize.Y, body) : null)
            ?? AtEdge(view.ScreenSize, way, body);
        var place = PlaceOf(tip, direction, view.ScreenSize.Y);
        // Or the camera has gone there to show it.
        var isNeeded = (_way is { IsLost: true } && !IsHeroThere() && (IsForNewcomers || !isTargetSeen || !IsHidden()))
            || (isTargetSeen && Loop.Module<HudAreas>().IsAside);
        // What it only touches can still be read.
        (Place, Covered) = !isNeeded ? default
            : (place, isTargetSeen ? default : place.Inset(HalfWidth / 2 * view.ScreenSize.Y));
        _arrow.Transform.Position = new Vector3(tip, 0);
        _arrow.Transform.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI);
        Fade(!isNeeded ? 0 : place.Overlap(body).IsEmpty ? 1 : IsForNewcomers ? Faint : 0);
    }

    /// <summary>From above, if that hides neither the hero nor another sign.</summary>
    private (Vector2 Tip, Vector2 Direction)? FindSide(Vector2 target, float height, Rect body)
    {
        (Vector2, Vector2)? second = null;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var tip = target - direction * Lift * height;
            var place = PlaceOf(tip, direction, height);
            if (Loop.Module<HudAreas>().WayOut(place) != Vector2.Zero)
                continue;
            if (place.Overlap(body).IsEmpty && !(direction.Y > 0 && IsBefore(target, body))
                && !Loop.Module<GroundSigns>().Overlap(place, except: target))
                return (tip, direction);
            second ??= (tip, direction);
        }

        return second;
    }

    /// <summary>From below an arrow would point to the hero, who would think that he is there.</summary>
    private static bool IsBefore(Vector2 target, Rect body) =>
        target.X >= body.Min.X && target.X <= body.Max.X && target.Y >= body.Min.Y;

    /// <param name="way">From the middle of the screen to the target.</param>
    /// <param name="body">The hero, whom it leaves free.</param>
    private (Vector2 Tip, Vector2 Direction) AtEdge(Vector2 screen, Vector2 way, Rect body)
    {
        var margin = screen.Y * (IsForNewcomers ? LessonMargin : Margin);
        var room = screen / 2 - new Vector2(margin);
        var excess = MathF.Max(MathF.Abs(way.X) / room.X, MathF.Abs(way.Y) / room.Y);
        // What lies under the HUD is nearer than the edge.
        var tip = screen / 2 + way / MathF.Max(excess, 1);
        var direction = Vector2.Normalize(way);
        var place = PlaceOf(tip, direction, screen.Y);
        var aside = Loop.Module<HudAreas>().WayOut(IsForNewcomers ? place.Inset(-margin / 2) : place) ?? Vector2.Zero;
        place = place with { Min = place.Min + aside };
        if (!place.Overlap(body).IsEmpty)
            aside.X += StepAside(place, body, way.X < 0);
        else
            aside += LeaveSigns(place, body, screen.Y);
        return (tip + aside, direction);
    }

    /// <summary>It slides: signs pass below it while the player walks.</summary>
    private Vector2 LeaveSigns(Rect arrow, Rect body, float height)
    {
        _signs.Clear();
        _signs.Add(body);
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (!sign.Place.IsEmpty)
                _signs.Add(sign.Place);
        }

        var hud = Loop.Module<HudAreas>();
        var signs = CollectionsMarshal.AsSpan(_signs);
        var goal = hud.WayOut(arrow, signs) ?? default;
        // Where it is by now there may still be room.
        if (goal != default && hud.WayOut(arrow with { Min = arrow.Min + _detour }, signs) == Vector2.Zero)
            goal = _detour;
        if (goal.Length() > LongestDetour * height)
            goal = default;
        var (left, step) = (Vector2.Distance(goal, _detour), Pace * height * Clock.UnscaledDelta);
        return _detour = left <= step ? goal : Vector2.Lerp(_detour, goal, step / left);
    }

    /// <returns>How far an arrow goes to the left or right of the hero, so that it hides no sign if possible.</returns>
    private float StepAside(Rect arrow, Rect body, bool isLeftFirst)
    {
        var (left, right) = (body.Min.X - arrow.Max.X, body.Max.X - arrow.Min.X);
        var (first, second) = isLeftFirst ? (left, right) : (right, left);
        return HidesSign(first) && !HidesSign(second) ? second : first;

        // What he stands on he has read.
        bool HidesSign(float way) => Loop.Module<GroundSigns>()
            .Overlap(arrow with { Min = arrow.Min + new Vector2(way, 0) }, except: body.At(new Vector2(0.5f, 0)));
    }

    private static Rect PlaceOf(Vector2 tip, Vector2 direction, float height)
    {
        var end = tip - direction * Length * height;
        return Rect.FromCorners(Vector2.Min(tip, end), Vector2.Max(tip, end)).Inset(-HalfWidth * height);
    }

    private bool IsHeroThere() => Loop.Module<HeroOnStage>().Hero is { } hero
        && Vector3.Abs(hero.Transform.Position - Transform.Position) is { X: < Reach, Z: < Reach };

    /// <summary>An arrow would seem to point to the house or the tree that stands before its target.</summary>
    private bool IsHidden()
    {
        // PERF: all things are asked.
        if (Clock.Frame % FramesBetween == 0)
            _isHidden = Loop.Module<ThingsInTheWay>().Hide(Transform.Position + new Vector3(0, AboveSign, 0));
        return _isHidden;
    }

    private Rect BodyOfHero(CameraView view)
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return default;
        var feet = hero.Transform.Position;
        return Rect.FromCorners(view.WorldToScreen(feet - new Vector3(BodyReach, 0, 0)),
            view.WorldToScreen(feet + new Vector3(BodyReach, BodyHeight, 0)));
    }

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
