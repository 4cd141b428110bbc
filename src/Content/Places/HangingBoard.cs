using Content.Theme;
using Game.World;

namespace Content.Places;

/// <summary>
/// Keeps a board in the world readable. If the edge of the screen, the HUD or another board would cover a part of it, it
/// slides to a free position if the hero is near, and is hidden otherwise. Boards never cover the hero, and only one at a
/// time shows details.
/// </summary>
internal sealed class HangingBoard(Canvas board, FadeGroup fade) : SceneComponent, IWorldSign
{
    /// <summary>
    /// Maximum distance between a board and its original position, in world units. Further away, it isn't clear what it
    /// belongs to.
    /// </summary>
    private const float MaxOffset = 2.6f;

    /// <summary>
    /// Maximum distance between the original position and the signs of people or icons, in world units. They could be
    /// mistaken for those of their neighbours.
    /// </summary>
    private const float MaxOffsetOfMarks = 0.8f;

    /// <summary>Seconds until a hidden sign may appear again. This prevents flicker at the edge of the screen.</summary>
    private const double HiddenSeconds = 0.6;

    /// <summary>Speed of the board in world units per second. It must be faster than the camera.</summary>
    private const float SlideSpeed = 9;

    /// <summary>Centre of the owner, as a fraction of the height of the board.</summary>
    private const float OwnerHeightFraction = 0.4f;

    /// <summary>
    /// Seconds between two searches for a free position while the board is hidden. PERF: the search is expensive.
    /// </summary>
    private const double HiddenCheckInterval = 0.2;

    private BubbleTail? _tail;
    private Rect _contentArea;
    private Vector3 _restPosition;
    private Vector3 _offset;

    /// <summary>Offset from the original position, in pixels.</summary>
    private Vector2 _pixelOffset;
    private double _hiddenUntil;
    private double _nextCheck;

    /// <summary>The object to which the board belongs.</summary>
    private Transform Owner => Object.Parent?.Transform ?? Transform;

    /// <inheritdoc/>
    public Rect Bounds { get; private set; }

    /// <summary>Maximum distance between the hero and a visible mark, in world units.</summary>
    public float MaxDistance { get; init; } = float.MaxValue;

    /// <summary>
    /// Whether it is only an icon or a short message. Marks are visible in addition to the board that shows details.
    /// </summary>
    public bool IsMark { get; init; }

    /// <summary>Whether anything is written or drawn on it.</summary>
    public bool HasContent => !_contentArea.IsEmpty;

    /// <summary>Whether it has a button.</summary>
    public bool HasButton { get; private set; }

    /// <summary>Original position of the board in the world, which it leaves only if it can't be read there.</summary>
    public Vector3 RestPosition => Transform.Parent?.TransformPoint(_restPosition) ?? _restPosition;

    /// <summary>Whether it is hidden rather than moved far from its original position.</summary>
    public bool StaysClose { get; init; }

    protected override void OnEnabled()
    {
        _nextCheck = 0;
        _hiddenUntil = 0;
        Loop.Module<HangingSigns>().Add(this);
        Loop.Module<MainCamera>().Updated += UpdatePosition;
    }

    protected override void OnDisabled()
    {
        Bounds = default;
        Loop.Module<HangingSigns>().Remove(this);
        Loop.Module<MainCamera>().Updated -= UpdatePosition;
    }

    private void UpdatePosition()
    {
        var wasVisible = !Bounds.IsEmpty;
        if (!wasVisible && Clock.UnscaledTime < _nextCheck)
            return;

        _nextCheck = Clock.UnscaledTime + HiddenCheckInterval;
        Bounds = default;
        MeasureContent();

        var maxOffset = StaysClose || IsMark ? MaxOffsetOfMarks : MaxOffset;
        var currentOffset = wasVisible ? _pixelOffset : Vector2.Zero;
        var newOffset = ShouldBeVisible() ? OccupyFreeArea(maxOffset, currentOffset) : null;
        if (wasVisible && newOffset is null && HasContent)
            _hiddenUntil = Clock.UnscaledTime + HiddenSeconds;
        fade.Show(newOffset is not null);
        if (newOffset is { } offset && offset != _offset)
            SlideTo(offset, isVisible: wasVisible);
    }

    /// <summary>Updates what depends on its content, and its original position, which other code may have changed.</summary>
    private void MeasureContent()
    {
        _contentArea = ContentArea.On(board.Object, Transform) ?? default;
        HasButton = HasContent && Object.GetInChildren<Button>() is not null;
        if (Transform.LocalPosition != _restPosition + _offset)
            _restPosition = Transform.LocalPosition - _offset;
    }

    /// <summary>Moves the board towards a position, or puts it there at once if it isn't visible.</summary>
    private void SlideTo(Vector3 offset, bool isVisible)
    {
        var remainingDistance = Vector3.Distance(offset, _offset);
        var step = SlideSpeed * Clock.UnscaledDelta;
        var arrives = !isVisible || remainingDistance <= step;
        MoveTo(arrives ? offset : Vector3.Lerp(_offset, offset, step / remainingDistance));

        // While sliding, the board may cross other signs, but not the HUD or the hero.
        if (_offset != offset && CoversHudOrHero())
            MoveTo(offset);

        _tail ??= Object.GetInChildren<BubbleTail>();
        _tail?.PointTo(Transform.InverseTransformPoint(RestPosition).X);
    }

    private bool CoversHudOrHero()
    {
        var view = Loop.Module<MainCamera>().View;
        var area = HangingSpot.GetScreenArea(view, Transform, _contentArea, Vector3.Zero);
        return Loop.Module<HudAreas>().Covers(area)
            || !area.Overlap(Loop.Module<HeroLocator>().GetScreenArea(view)).IsEmpty;
    }

    private void MoveTo(Vector3 offset)
    {
        _offset = offset;
        Transform.LocalPosition = _restPosition + offset;
    }

    private bool ShouldBeVisible()
    {
        if (!HasContent || Clock.UnscaledTime < _hiddenUntil)
            return false;

        return IsMark ? HeroDistance() <= MaxDistance : Loop.Module<DetailSelector>().Allows(this);
    }

    /// <summary>Sets <see cref="Bounds"/> to an area of the screen in which the board can be read.</summary>
    /// <returns>Its offset from the original position, in the parent's space, or null if there is no such area.</returns>
    private Vector3? OccupyFreeArea(float maxOffset, Vector2 currentOffset)
    {
        var view = Loop.Module<MainCamera>().View;
        var spot = new HangingSpot(Loop.Module<HudAreas>(), Transform, _contentArea, RestPosition, Owner.Position.Y, view);
        if (view.WorldToScreen(RestPosition).Z <= 0 || !IsOwnerVisible(view, spot.OriginalArea))
            return null;

        var boardPlaces = Loop.Module<BoardPlaces>();
        var occupied = boardPlaces.GetOccupiedAreas(this, Loop.Module<HeroLocator>().GetScreenArea(view));
        if (spot.Find(occupied, maxOffset, currentOffset) is not { } offset)
            return null;

        if (Loop.Module<GroundSigns>().Overlaps(spot.Shifted(offset)))
        {
            if (spot.Find(boardPlaces.AddGroundSigns(), maxOffset, currentOffset) is { } offsetBesideSigns)
            {
                offset = offsetBesideSigns;
            }
            else if (StaysClose || offset != Vector2.Zero || boardPlaces.HidesReadPrice(spot.Shifted(offset)))
            {
                // Boards that haven't been moved may cover prices on the ground, except for one that the hero is reading.
                return null;
            }
        }

        _pixelOffset = offset;
        Bounds = spot.Shifted(offset);
        return spot.ToParentSpace(offset);
    }

    /// <summary>Whether the object that the board belongs to is on the screen and not under the HUD.</summary>
    /// <param name="boardArea">Screen area of the board at its original position.</param>
    private bool IsOwnerVisible(CameraView view, Rect boardArea)
    {
        var hud = Loop.Module<HudAreas>();
        if (StaysClose)
        {
            // The feet of a person must be on the screen too. If a button hides the person, the sign would seem to belong to
            // the button.
            var personArea = boardArea with { Min = boardArea.Min - new Vector2(0, boardArea.Height) };
            return view.WorldToScreen(RestPosition with { Y = Owner.Position.Y }).Y > 0 && !hud.Covers(personArea);
        }

        var middle = view.WorldToScreen(Vector3.Lerp(Owner.Position, RestPosition, OwnerHeightFraction));
        var middleArea = new Rect(middle.X, middle.Y, 1, 1);
        return !middleArea.Overlap(new Rect(Vector2.Zero, view.ScreenSize)).IsEmpty && !hud.Covers(middleArea);
    }

    private float HeroDistance() =>
        Loop.Module<HeroLocator>().Hero is { } hero ? Vector3.Distance(hero.Transform.Position, Owner.Position) : 0;
}
