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

    /// <summary>Time between two checks whether the target is visible, in thirtieths of a second.</summary>
    private const int VisibilityCheckInterval = 8;

    /// <summary>Scale while the camera shows the target. Half of the village is visible then, and the hero isn't.</summary>
    private const float ShownScale = 2;

    private ArrowPlacement _placement = null!;
    private HeroPath _heroPath = null!;

    /// <summary>
    /// A bend of the path to a hidden target or, if it is straight, the place where it disappears from view, and the next point
    /// of the path. Null if there is none.
    /// </summary>
    private (Vector3 Place, Vector3 Next)? _bend;

    private SceneObject? _arrow;
    private FadeGroup? _fade;

    /// <summary>Whether the arrow has priority over normal ones. The tutorial sets this.</summary>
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
    /// Whether the camera is showing the target to the player. The arrow has priority over those of the tutorial then, and is
    /// visible even if the hero is already there.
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

    /// <summary>Whether the arrow has priority over all others, as time is running out.</summary>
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

    /// <summary>
    /// The next point of the path, if the arrow is attached to a bend. The arrow points there instead of to the ground.
    /// </summary>
    public Vector3? PathAhead { get; set; }

    /// <summary>Whether the arrow stays away from the currency counters.</summary>
    protected virtual bool IsForTutorial => false;

    /// <summary>Bounds of the arrow, in pixels from the bottom left.</summary>
    internal Rect Bounds { get; private set; }

    /// <summary>Bounds of the arrow, in pixels from the bottom left. Empty while the arrow is hardly visible.</summary>
    public Rect VisibleBounds => _fade is { Alpha: > MaxFaintOpacity } ? Bounds : default;

    /// <summary>Bounds of the arrow, in pixels from the bottom left. Empty while the target is visible.</summary>
    internal Rect EdgeBounds { get; private set; }

    /// <summary>The arrow itself, which points to the right.</summary>
    public required Template Arrow { get; init; }

    public void Init(Canvas canvas)
    {
        _placement = new ArrowPlacement(Loop);
        _heroPath = new HeroPath(Loop.Module<WalkableGround>());
        _arrow = Arrow.Build(canvas.Object);
        _fade = _arrow.Get<FadeGroup>();

        // Health bars and rewards are drawn over the arrow.
        _arrow.SetFirstSibling();
        Refresh();
    }

    public void Show(bool isVisible) => Enabled = isVisible;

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
        if (_arrow is { Active: true } && Clock.EveryThirtieths(VisibilityCheckInterval)
            && Loop.Module<HeroLocator>().Hero is { } hero)
        {
            UpdateBend(hero.Transform.Position);
        }

        UpdatePosition();
    }

    private void UpdatePosition()
    {
        if (_arrow is not { Active: true })
            return;

        var view = Loop.Module<MainCamera>().View;
        var isHudPartlyHidden = Loop.Module<HudAreas>().IsPartlyHidden;
        var heroBounds = Loop.Module<HeroLocator>().GetScreenArea(view);
        var bend = isHudPartlyHidden ? null : GetBend();
        var screenPosition = view.WorldToScreen(bend?.Place ?? Transform.Position);

        // Positions behind the camera are projected upside down.
        var isBehindCamera = screenPosition.Z <= 0;
        var offset = (new Vector2(screenPosition.X, screenPosition.Y) - view.ScreenSize / 2) * (isBehindCamera ? -1 : 1);
        var nextPosition = bend is null ? default : view.WorldToScreen(bend.Value.Next);
        var pathAhead = nextPosition.Z > 0
            ? new Vector2(nextPosition.X - screenPosition.X, nextPosition.Y - screenPosition.Y)
            : Vector2.Zero;

        var spot = _placement.Find(view.ScreenSize, offset, pathAhead, isBehindCamera, heroBounds, IsForTutorial);
        var height = ArrowPlacement.GetHeight(view.ScreenSize);
        var isNeeded = IsNeeded(spot.IsTargetVisible, MathF.Abs(offset.X) < MaxMiddleOffset * view.ScreenSize.X);

        Bounds = isNeeded ? spot.Bounds : default;

        // Signs that the arrow only touches are still readable.
        EdgeBounds = isNeeded && !spot.IsTargetVisible ? spot.Bounds.Inset(ArrowPlacement.HalfWidth / 2 * height) : default;

        // Makes the arrow as large as its bounds, although narrow windows shrink the canvas.
        var scale = height / (Canvas.ReferenceSize.Y * _arrow.Parent!.Transform.WorldScale.X);
        PlaceArrow(_arrow.Transform, spot, isHudPartlyHidden ? ShownScale * scale : scale);

        // An arrow right next to the hero can overlap him by a rounding error.
        var hidesHero = !spot.Bounds.Inset(1).Overlap(heroBounds).IsEmpty;
        Fade(isNeeded && !hidesHero ? 1 : 0);
    }

    private static void PlaceArrow(Transform arrow, ArrowSpot spot, float scale)
    {
        var angle = MathF.Atan2(spot.Direction.Y, spot.Direction.X) * 180 / MathF.PI;
        arrow.Position = new Vector3(spot.Tip, 0);
        arrow.LocalEulerAngles = new Vector3(0, 0, angle);
        arrow.LocalScale = new Vector3(scale);
    }

    /// <summary>Returns the bend at which the arrow is shown instead of at its target, or null.</summary>
    private (Vector3 Place, Vector3 Next)? GetBend()
    {
        if (_bend is not null)
            return _bend;

        return PathAhead is { } nextPoint ? (Transform.Position, nextPoint) : null;
    }

    /// <summary>Returns false while the hero is at the target, or while the camera shows something else.</summary>
    private bool IsNeeded(bool isTargetVisible, bool isInMiddle)
    {
        if (Loop.Module<HudAreas>().IsPartlyHidden)
            return isTargetVisible && (IsShown || isInMiddle);

        return IsShown || !IsHeroThere();
    }

    private bool IsHeroThere() => Loop.Module<HeroLocator>().Hero is { } hero
        && Vector3.Abs(hero.Transform.Position - Transform.Position) is { X: < ArrivalDistance, Z: < ArrivalDistance };

    /// <summary>
    /// Finds a place on the path if the target is hidden. Otherwise the arrow would seem to point to the building or tree in
    /// front of it. To a target outside the screen, the arrow points at the edge instead: on the path, it would seem to
    /// point to something there.
    /// </summary>
    private void UpdateBend(Vector3 heroPosition)
    {
        _bend = null;
        var target = Transform.Position;
        var view = Loop.Module<MainCamera>().View;
        var screenPosition = view.WorldToScreen(target);
        var isOnScreen = screenPosition.Z > 0
            && new Rect(Vector2.Zero, view.ScreenSize).Contains(new Vector2(screenPosition.X, screenPosition.Y));
        if (!isOnScreen || !IsHidden(target))
            return;

        var stop = _heroPath.FindNextStop(heroPosition, target);
        _bend = stop != target ? (stop, _heroPath.FindPointAfter(stop)) : _heroPath.FindLastVisible(IsHidden);
    }

    private bool IsHidden(Vector3 point) => Loop.Module<Occluders>().IsHidden(point + new Vector3(0, VisibilityCheckHeight, 0));

    private void Fade(float targetOpacity)
    {
        var step = Clock.UnscaledDelta / FadeSeconds;
        _fade!.Alpha += Math.Clamp(targetOpacity - _fade.Alpha, -step, step);
    }
}

/// <summary>The large arrow of the tutorial.</summary>
public sealed class TargetIndicatorView : TargetIndicatorBase
{
    protected override bool IsForTutorial => true;
}

/// <summary>The arrow of missions and hints.</summary>
public sealed class TargetIndicatorUnlockView : TargetIndicatorBase;
