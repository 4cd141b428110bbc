using Game.World;

namespace Content.Places;

/// <summary>
/// Hides the text of a ground sign completely when a part of it couldn't be read: under the HUD, at the edge of the screen,
/// behind an arrow, a building or another board, or if it is too small. The stone itself stays visible.
/// </summary>
/// <param name="halfSize">Half the width and depth of the stone, in world units.</param>
internal sealed class GroundSign(float halfSize, FadeGroup textFade) : SceneComponent, IWorldSign
{
    /// <summary>Height of the text above the far edge of the stone, in world units.</summary>
    private const float TextHeight = 0.6f;

    /// <summary>Empty margin on each side, as a fraction of the width.</summary>
    private const float SideMargin = 0.2f;

    /// <summary>
    /// Minimum time that a hidden sign stays hidden, in seconds. Otherwise it would flicker between the parts of the HUD
    /// while the player walks.
    /// </summary>
    private const double HiddenSeconds = 0.4;

    /// <summary>Minimum size of a world unit, as a fraction of the screen height. Smaller text can't be read.</summary>
    private const float MinUnitHeight = 0.045f;

    /// <summary>Number of pixels by which the HUD may overlap a visible sign.</summary>
    private const float HudTolerance = 3;

    /// <summary>Distance to the HUD from which a hidden sign appears again, in pixels.</summary>
    private const float HudClearance = 4;

    /// <summary>Size of the central part that arrows must not cover, as a fraction of the size of the stone.</summary>
    private const float CentreFraction = 0.35f;

    /// <summary>Distance by which the text is moved towards the lower edge, as a fraction of the width.</summary>
    private const float TextShift = 0.08f;

    private bool _isFree;
    private bool _isShown;
    private double _hiddenUntil;

    public float HalfSize => halfSize;

    /// <summary>Whether something is paid here. Prices can be read from further away.</summary>
    public bool IsPrice { get; init; }

    /// <summary>Whether an object between it and the camera hides it.</summary>
    public bool IsCovered { get; set; }

    /// <summary>
    /// Whether the hero is beside it. It then stays visible, even if other signs cover it, since he can do something here.
    /// </summary>
    public bool IsNear { get; set; }

    /// <summary>Whether it has a board that opens when the hero is near.</summary>
    public bool HasContent { get; set; }

    /// <summary>Whether the hero stands on it. It is then only hidden if it leaves the screen or is under the HUD.</summary>
    public bool IsInUse { get; set; }

    /// <summary>Whether it stays visible for the hero. Boards in the air must not cover it then.</summary>
    public bool StaysVisible { get; private set; }

    /// <summary>Whether it has appeared under the hero. It stays hidden until he has left the zone.</summary>
    public bool IsWaitingForExit { get; set; }

    /// <summary>Whether it has no visible content at the moment.</summary>
    public bool IsBlank { get; set; }

    /// <summary>Screen area of its board while that is beside the stone, in pixels. Empty while it is on the stone.</summary>
    public Rect BoardArea
    {
        get;
        set
        {
            field = value;
            var openBoard = Loop.Module<OpenBoard>();
            if (!value.IsEmpty)
                openBoard.Owner = this;
            else if (openBoard.Owner == this)
                openBoard.Owner = null;
        }
    }

    /// <inheritdoc/>
    public Rect Bounds { get; private set; }

    public bool IsSeen => textFade.Alpha > 0;

    protected override void OnEnabled()
    {
        UpdateArea();
        _isShown = _isFree;
        _hiddenUntil = 0;
        textFade.Show(_isShown);
        Loop.Module<GroundSigns>().Add(this);
        Loop.Module<MainCamera>().Updated += UpdateVisibility;
    }

    protected override void OnDisabled()
    {
        IsInUse = false;
        IsNear = false;
        IsWaitingForExit = false;
        BoardArea = default;
        Loop.Module<GroundSigns>().Remove(this);
        Loop.Module<MainCamera>().Updated -= UpdateVisibility;
    }

    private void UpdateVisibility()
    {
        UpdateArea();
        var wasShown = _isShown;
        _isShown = _isFree && (IsInUse || IsNear || Clock.UnscaledTime >= _hiddenUntil);
        if (wasShown && !_isShown)
            _hiddenUntil = Clock.UnscaledTime + HiddenSeconds;
        textFade.Show(_isShown);
    }

    private void UpdateArea()
    {
        var view = Loop.Module<MainCamera>().View;
        var stoneArea = ScreenArea.Plate(view, Transform.Position, halfSize, TextHeight);
        var sideMargin = stoneArea.Width * SideMargin;
        var shift = stoneArea.Width * TextShift;
        var signArea = stoneArea.Inset(new Margins(sideMargin, sideMargin, shift, -shift));
        var centreArea = ScreenArea.Plate(view, Transform.Position, CentreFraction * halfSize, 0);

        var isClear = IsReadable(view, stoneArea, centreArea);
        var isFree = isClear && !IsBehindBoard(signArea);

        // The area also counts while an object, an arrow or a board in the air covers it, since that can change.
        var visibleArea = isFree && !IsBlank ? signArea : default;
        Bounds = BoardArea.IsEmpty ? visibleArea : BoardArea;
        StaysVisible = !IsWaitingForExit && IsKeptForHero(isClear, signArea);
        _isFree = StaysVisible || (!IsWaitingForExit && isFree && !IsHidden(signArea, centreArea));
    }

    /// <summary>Whether the text is large enough, on the screen and not under the HUD.</summary>
    private bool IsReadable(CameraView view, Rect stoneArea, Rect centreArea)
    {
        var isLargeEnough = stoneArea.Width > 2 * halfSize * MinUnitHeight * view.ScreenSize.Y;
        if (!isLargeEnough || !IsVisible(view, centreArea))
            return false;
        if (IsVisible(view, stoneArea))
            return true;

        // PERF: the text is only measured if the stone isn't completely visible.
        return ScreenArea.WritingOn(view, textFade.Object) is { } textArea && IsVisible(view, textArea);
    }

    /// <summary>Whether it stays visible because the hero is on or beside it.</summary>
    private bool IsKeptForHero(bool isClear, Rect signArea) =>
        (IsInUse && !Loop.Module<HudAreas>().Covers(BoardArea.IsEmpty ? signArea : BoardArea)) || (IsNear && isClear);

    private bool IsBehindBoard(Rect signArea) =>
        Loop.Module<OpenBoard>().Owner is { } owner && owner != this && !owner.BoardArea.Overlap(signArea).IsEmpty;

    private bool IsHidden(Rect signArea, Rect centreArea) => IsCovered
        || !Loop.Module<ArrowPriority>().EdgeBounds.Overlap(centreArea).IsEmpty
        || Loop.Module<HangingSigns>().Overlaps(signArea.Inset(HudTolerance));

    private bool IsVisible(CameraView view, Rect part)
    {
        var area = part.Inset(_isShown ? HudTolerance : -HudClearance);
        var isOnScreen = area.Min is { X: >= 0, Y: >= 0 } && Vector2.Max(area.Max, view.ScreenSize) == view.ScreenSize;
        return isOnScreen && !Loop.Module<HudAreas>().Covers(area);
    }

    /// <summary>The stone whose board is open beside it. There is at most one, since there is only one hero.</summary>
    private sealed class OpenBoard : LoopModule
    {
        public GroundSign? Owner { get; set; }
    }
}
