using Game.Guide;

namespace Content.Places;

/// <summary>
/// Half a price is worse than none: what is written on a plate is gone as a whole where the HUD or the picture's edge
/// cuts it, where an arrow, a house or the board of another hides its middle, and where it is too small to be read. It
/// never leaves its plate, which is a part of the ground and always stays.
/// </summary>
/// <param name="reach">Half the width and depth of the plate, in units of the world.</param>
internal sealed class ShownWhole(float reach, FadeGroup writing) : SceneComponent, IWorldSign
{
    /// <summary>How far the writing stands out above the far edge of the plate, in units of the world.</summary>
    private const float Height = 0.6f;

    /// <summary>Share of the width at each side on which nothing is written.</summary>
    private const float Rim = 0.2f;

    /// <summary>
    /// Seconds that a sign stays away: nothing blinks between the parts of the HUD while the player walks.
    /// </summary>
    private const double Pause = 0.4;

    /// <summary>Share of the picture's height that a unit of the world takes at least: from far off nobody reads.</summary>
    private const float Smallest = 0.045f;

    /// <summary>Pixels by which the HUD may touch a sign, and by which it has to be clear of it to come back.</summary>
    private const float Hair = 3, Clearance = 4;

    /// <summary>Share of the reach to each side: no arrow points there.</summary>
    private const float Middle = 0.35f;

    /// <summary>Share of the width: prices stand at the lower end of their plate.</summary>
    private const float Foot = 0.08f;

    private bool _isFree;
    private bool _isShown;
    private double _pauseEnd;

    public float Reach => reach;

    /// <summary>It costs something to stand here: that is to be read before.</summary>
    public bool IsPrice { get; init; }

    /// <summary>Something stands between it and the player.</summary>
    public bool IsCovered { get; set; }

    /// <summary>The hero stands beside it: whatever else hides it, he needs to see what he can do here.</summary>
    public bool IsNear { get; set; }

    /// <summary>It has numbers for whoever comes near.</summary>
    public bool HasNews { get; set; }

    /// <summary>The hero stands here: only where the camera leaves him is it ever hidden.</summary>
    public bool IsInUse { get; set; }

    /// <summary>The hero reads it: no board hangs over it.</summary>
    public bool IsKept { get; private set; }

    /// <summary>It has appeared under the hero: nothing is asked of him until he has stepped off.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>There is nothing on it for now.</summary>
    public bool IsBlank { get; set; }

    /// <summary>Where its board stands, in pixels; empty while that is on the stone.</summary>
    public Rect Aside
    {
        get;
        set
        {
            field = value;
            var boards = Loop.Module<BoardAside>();
            if (!value.IsEmpty)
                boards.Owner = this;
            else if (boards.Owner == this)
                boards.Owner = null;
        }
    }

    /// <inheritdoc/>
    public Rect Place { get; private set; }

    public bool IsSeen => writing.Alpha > 0;

    protected override void OnEnabled()
    {
        Look();
        (_isShown, _pauseEnd) = (_isFree, 0);
        writing.Show(_isShown);
        Loop.Module<GroundSigns>().Add(this);
        Loop.Module<MainCamera>().Updated += Settle;
    }

    protected override void OnDisabled()
    {
        IsInUse = IsNear = IsAwaited = false;
        Aside = default;
        Loop.Module<GroundSigns>().Remove(this);
        Loop.Module<MainCamera>().Updated -= Settle;
    }

    private void Settle()
    {
        Look();
        var wasShown = _isShown;
        _isShown = _isFree && (IsInUse || IsNear || Clock.UnscaledTime >= _pauseEnd);
        if (wasShown && !_isShown)
            _pauseEnd = Clock.UnscaledTime + Pause;
        writing.Show(_isShown);
    }

    private void Look()
    {
        var view = Loop.Module<MainCamera>().View;
        var whole = InPicture.Plate(view, Transform.Position, reach, Height);
        var (side, foot) = (whole.Width * Rim, whole.Width * Foot);
        var sign = whole.Inset(new Margins(side, side, foot, -foot));
        var middle = InPicture.Plate(view, Transform.Position, Middle * reach, 0);
        var isClear = whole.Width > 2 * reach * Smallest * view.ScreenSize.Y && IsInSight(view, middle)
            // PERF: only few have to be measured.
            && (IsInSight(view, whole) || (InPicture.WritingOn(view, writing.Object) is { } written && IsInSight(view, written)));
        var isFree = isClear && !IsBehindBoard(sign);
        // The arrow can still step aside, and so can boards.
        Place = !Aside.IsEmpty ? Aside : isFree && !IsBlank ? sign : default;
        IsKept = !IsAwaited && IsKeptForHero(isClear, sign);
        _isFree = IsKept || (!IsAwaited && isFree && !IsHidden(sign, middle));
    }

    /// <summary>Where the hero is, hardly anything takes it away.</summary>
    private bool IsKeptForHero(bool isClear, Rect sign) =>
        (IsInUse && !Loop.Module<HudAreas>().Covers(Aside.IsEmpty ? sign : Aside)) || (IsNear && isClear);

    private bool IsBehindBoard(Rect sign) =>
        Loop.Module<BoardAside>().Owner is { } other && other != this && !other.Aside.Overlap(sign).IsEmpty;

    private bool IsHidden(Rect sign, Rect middle) => IsCovered
        || !Loop.Module<ArrowTurns>().Covered.Overlap(middle).IsEmpty || Loop.Module<HangingSigns>().Overlap(sign.Inset(Hair));

    private bool IsInSight(CameraView view, Rect part)
    {
        var seen = part.Inset(_isShown ? Hair : -Clearance);
        return seen.Min is { X: >= 0, Y: >= 0 } && Vector2.Max(seen.Max, view.ScreenSize) == view.ScreenSize
            && !Loop.Module<HudAreas>().Covers(seen);
    }

    /// <summary>There is one hero.</summary>
    private sealed class BoardAside : LoopModule
    {
        public ShownWhole? Owner { get; set; }
    }
}
