namespace Game.World;

/// <summary>
/// An arrow to the object that it is attached to: next to the object if that is visible, otherwise at the edge of the screen
/// or of the HUD. If something hides the object, the arrow shows the path around it. It avoids the hero and signs.
/// </summary>
public abstract class TargetIndicatorBase : SceneComponent
{
    /// <summary>The hero has arrived if he is within this distance of the target on both axes, in world units.</summary>
    private const float ArrivalDistance = 1.3f;

    /// <summary>Opacity up to which the player may overlook the arrow.</summary>
    private const float MaxFaintOpacity = 0.3f;

    private const float FadeSeconds = 0.2f;

    /// <summary>
    /// Maximum distance from the middle of the screen at which the camera shows a target to the player, as a fraction of the
    /// screen width.
    /// </summary>
    private const float MaxMiddleOffset = 0.2f;

    /// <summary>
    /// Height above the target at which its visibility is checked, in world units. Low objects in front of it don't count.
    /// </summary>
    private const float VisibilityCheckHeight = 0.6f;

    /// <summary>In thirtieths of a second.</summary>
    private const int CheckInterval = 8;

    /// <summary>Scale while the camera shows the target. Half of the village is visible then, and the hero isn't.</summary>
    private const float ShownScale = 2;

    private ArrowPlacement _placement = null!;
    private WayOnFoot _route = null!;

    /// <summary>
    /// A bend of the path to a hidden target or, if it is straight, the place where it disappears from view, and the next point
    /// of the path. Null if there is none.
    /// </summary>
    private (Vector3 Place, Vector3 Next)? _bend;

    private SceneObject? _arrow;
    private FadeGroup? _fade;

    /// <summary>Whether it shows something new. It has priority over normal arrows.</summary>
    public bool HasPriority
    {
        get;
        set
        {
            field = value;
            Loop.Module<ArrowPriority>().Refresh();
        }
    }

    /// <summary>
    /// Whether the player is being shown its target. It comes before the arrows of the tutorial, and is visible even if the
    /// hero is already there.
    /// </summary>
    public bool IsShown
    {
        get;
        set
        {
            field = value;
            Loop.Module<ArrowPriority>().Refresh();
        }
    }

    /// <summary>Whether time is running out. It has priority over all other arrows.</summary>
    public bool IsUrgent
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Loop.Module<ArrowPriority>().Refresh();
        }
    }

    /// <summary>The final target, if the arrow is attached to a point on the path there.</summary>
    public SceneComponent? Goal { get; set; }

    /// <summary>The next point of the path, if the arrow is attached to a bend. It points there instead of to the ground.</summary>
    public Vector3? PathAhead { get; set; }

    /// <summary>Whether it stays away from the currency counters.</summary>
    protected virtual bool IsForTutorial => false;

    /// <summary>Bounds of the arrow, in pixels from the bottom left.</summary>
    internal Rect Place { get; private set; }

    /// <summary>The same, but empty while the arrow is hardly visible.</summary>
    public Rect VisibleBounds => _fade is { Alpha: > MaxFaintOpacity } ? Place : default;

    /// <summary>As <see cref="Place"/>, but empty while the target is visible.</summary>
    internal Rect Covered { get; private set; }

    /// <summary>The arrow itself, which points to the right.</summary>
    public required Template Arrow { get; init; }

    public void Init(Canvas canvas)
    {
        _placement = new ArrowPlacement(Loop);
        _route = new WayOnFoot(Loop.Module<WalkableGround>());
        _arrow = Arrow.Build(canvas.Object);
        _fade = _arrow.Get<FadeGroup>();

        // Health bars and rewards are drawn over the arrow.
        _arrow.SetFirstSibling();
        Refresh();
    }

    public void Show(bool value) => Enabled = value;

    /// <summary>Shows or hides the arrow, as only one is visible at a time.</summary>
    internal void Refresh()
    {
        if (!_arrow.Exists())
            return;

        _arrow.Active = Loop.Module<ArrowPriority>().Visible == this;
        UpdatePosition();
    }

    protected override void OnEnabled() => Loop.Module<ArrowPriority>().Add(this);

    protected override void OnDisabled() => Loop.Module<ArrowPriority>().Remove(this);

    protected override void OnDestroyed() => _arrow?.Destroy();

    protected override void OnLateUpdate()
    {
        // PERF: checks all objects that may hide the target.
        if (_arrow is { Active: true } && Clock.EveryThirtieths(CheckInterval) && Loop.Module<HeroLocator>().Hero is { } hero)
            UpdateBend(hero.Transform.Position);
        UpdatePosition();
    }

    private void UpdatePosition()
    {
        if (_arrow is not { Active: true })
            return;

        var view = Loop.Module<MainCamera>().View;
        var isAside = Loop.Module<HudAreas>().IsAside;
        var bend = isAside ? null : _bend ?? (PathAhead is { } ahead ? (Transform.Position, ahead) : null);
        var screenPosition = view.WorldToScreen(bend?.Place ?? Transform.Position);
        var next = bend is { } stop ? view.WorldToScreen(stop.Next) : default;
        var body = Loop.Module<HeroLocator>().GetScreenArea(view);

        // Positions behind the camera are projected upside down.
        var offset = (new Vector2(screenPosition.X, screenPosition.Y) - view.ScreenSize / 2) * (screenPosition.Z > 0 ? 1 : -1);
        var onward = next.Z > 0 ? new Vector2(next.X - screenPosition.X, next.Y - screenPosition.Y) : Vector2.Zero;
        var spot = _placement.Find(view.ScreenSize, offset, onward, isBehind: screenPosition.Z <= 0, body, IsForTutorial);
        var height = ArrowPlacement.GetHeight(view.ScreenSize);
        var isNeeded = IsNeeded(spot.IsTargetSeen, MathF.Abs(offset.X) < MaxMiddleOffset * view.ScreenSize.X);

        // Signs that the arrow only touches are still readable.
        (Place, Covered) = !isNeeded ? default
            : (spot.Bounds, spot.IsTargetSeen ? default : spot.Bounds.Inset(ArrowPlacement.HalfWidth / 2 * height));
        _arrow.Transform.Position = new Vector3(spot.Tip, 0);
        var angle = MathF.Atan2(spot.Direction.Y, spot.Direction.X) * 180 / MathF.PI;
        _arrow.Transform.LocalEulerAngles = new Vector3(0, 0, angle);

        // Makes the arrow as large as its bounds, although narrow windows shrink the canvas.
        var scale = height / (Canvas.ReferenceSize.Y * _arrow.Parent!.Transform.WorldScale.X);
        _arrow.Transform.LocalScale = new Vector3(isAside ? ShownScale * scale : scale);

        // An arrow right next to the hero can overlap him by a rounding error.
        Fade(isNeeded && spot.Bounds.Inset(1).Overlap(body).IsEmpty ? 1 : 0);
    }

    /// <summary>False while the hero is at the target, or while the camera shows something else.</summary>
    private bool IsNeeded(bool isTargetSeen, bool isInMiddle) =>
        Loop.Module<HudAreas>().IsAside ? isTargetSeen && (IsShown || isInMiddle) : IsShown || !IsHeroThere();

    private bool IsHeroThere() => Loop.Module<HeroLocator>().Hero is { } hero
        && Vector3.Abs(hero.Transform.Position - Transform.Position) is { X: < ArrivalDistance, Z: < ArrivalDistance };

    /// <summary>
    /// Finds a place on the path if the target is hidden. Otherwise the arrow would seem to point to the building or tree in
    /// front of it. To a target outside the screen, the arrow points at the edge instead: on the path, it would seem to
    /// point to something there.
    /// </summary>
    private void UpdateBend(Vector3 hero)
    {
        var target = Transform.Position;
        var view = Loop.Module<MainCamera>().View;
        _bend = null;
        if (view.WorldToScreen(target) is not { Z: > 0 } place
            || !new Rect(Vector2.Zero, view.ScreenSize).Contains(new Vector2(place.X, place.Y)) || !IsHidden(target))
        {
            return;
        }

        var stop = _route.NextStop(hero, target);
        _bend = stop != target ? (stop, _route.Beyond(stop)) : _route.FindLastVisible(IsHidden);
    }

    private bool IsHidden(Vector3 point) => Loop.Module<Occluders>().IsHidden(point + new Vector3(0, VisibilityCheckHeight, 0));

    private void Fade(float goal)
    {
        var step = Clock.UnscaledDelta / FadeSeconds;
        _fade!.Alpha += Math.Clamp(goal - _fade.Alpha, -step, step);
    }
}

/// <summary>The large arrow of the tutorial.</summary>
public sealed class TargetIndicatorView : TargetIndicatorBase
{
    protected override bool IsForTutorial => true;
}

/// <summary>The arrow of missions and hints.</summary>
public sealed class TargetIndicatorUnlockView : TargetIndicatorBase;
