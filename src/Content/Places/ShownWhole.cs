using System.Numerics;
using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.Indicators;

namespace Content.Places;

/// <summary>
/// Half a price is worse than none, and so is an empty plate: signs of the world are gone as a whole where the HUD touches
/// them, where an arrow, a house or the price over the hero hides their middle, and where they are too small to be read. At
/// the picture's edge what is written moves inwards; beside the hero it moves out from under the HUD too.
/// </summary>
/// <param name="reach">Half the width and depth of what lies on the ground, in units of the world.</param>
/// <param name="height">How far the writing stands out above that; zero for a picture on the ground.</param>
/// <param name="rim">
/// Share of the width at each side on which nothing is written.
/// </param>
internal sealed class ShownWhole(float reach, float height, float rim, FadeGroup plate, FadeGroup writing)
    : SceneComponent, IWorldSign
{
    /// <summary>Seconds that a sign stays away: nothing blinks between the parts of the HUD while the player walks.</summary>
    private const double Pause = 0.4;

    /// <summary>
    /// Share of the picture's height that a unit of the world takes at least: from far off nobody reads.
    /// </summary>
    private const float Smallest = 0.053f;

    /// <summary>Pixels by which the HUD may touch a sign, and by which it has to be clear of it to come back.</summary>
    private const float Hair = 3, Clearance = 12;

    /// <summary>Share of the reach by which the writing may leave its middle to one side: farther off it would seem lost.</summary>
    private const float SideSlack = 0.4f;

    /// <summary>The same in all directions beside the hero, who knows whose it is.</summary>
    private const float Slack = 1.3f;

    /// <summary>The same to each side: a sign of which less is in sight is gone.</summary>
    private const float Middle = 0.35f;

    /// <summary>Share of the width: prices stand at the lower end of their plate.</summary>
    private const float Foot = 0.08f;

    /// <summary>Where the writing of a zone in use floats, in units of the world above the hero and to each side.</summary>
    private const float RaisedFrom = 2.4f, RaisedTo = 3.9f, RaisedReach = 0.8f;

    private bool _isFree;
    private bool _isShown;
    private double _pauseEnd;

    public float Reach => reach;

    /// <summary>Something stands between it and the player.</summary>
    public bool IsCovered { get; set; }

    /// <summary>The hero stands beside it: whatever else hides it, he needs to see what he can do here.</summary>
    public bool IsNear { get; set; }

    /// <summary>The hero stands here: only where the camera leaves him is it ever hidden.</summary>
    public bool IsInUse { get; set; }

    /// <summary>It has appeared under the hero: nothing is asked of him until he has stepped off.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Where he stands, or stood last.</summary>
    public Vector3 Hero { get; set; }

    /// <summary>What stands above the writing while it floats over the hero, in units of the world.</summary>
    public float AboveRaised { get; set; }

    /// <summary>What is written here floats over the hero.</summary>
    public bool IsRaised
    {
        get;
        set
        {
            field = value;
            var raised = Loop.Module<RaisedWriting>();
            if (value)
                raised.Owner = this;
            else if (raised.Owner == this)
                raised.Owner = null;
        }
    }

    /// <inheritdoc/>
    public Rect Place { get; private set; }

    /// <summary>
    /// How far the writing has to move to be read, in units of the world. Never down: there it would sink into the ground.
    /// </summary>
    public Vector2 Shift { get; private set; }

    public bool IsSeen => writing.Alpha > 0;

    protected override void OnEnabled()
    {
        Look();
        (_isShown, _pauseEnd) = (_isFree, 0);
        plate.Show(_isShown);
        writing.Show(_isShown);
        Loop.Module<GroundSigns>().Add(this);
        Loop.Module<MainCamera>().Updated += Settle;
    }

    protected override void OnDisabled()
    {
        IsInUse = IsNear = IsRaised = IsAwaited = false;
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
        plate.Show(_isShown);
        writing.Show(_isShown);
    }

    private void Look()
    {
        var view = Loop.Module<MainCamera>().View;
        var place = Transform.Position;
        var whole = Seen(view, place, reach, height, out var unit);
        var isLarge = whole.Width > 2 * reach * Smallest * view.ScreenSize.Y;
        var (side, foot) = (whole.Width * rim, whole.Width * Foot);
        var sign = whole.Inset(new Margins(side, side, foot, -foot));
        var way = Vector2.Max(-sign.Min, default) - Vector2.Max(sign.Max - view.ScreenSize, default);
        way.Y = MathF.Max(way.Y, 0);
        sign = sign with { Min = sign.Min + way };
        var hud = Loop.Module<HudAreas>();
        var touch = _isShown ? Hair : -Clearance;
        var isClear = MathF.Abs(way.X) < SideSlack * reach * unit
            && !hud.Covers(whole.Inset(new Margins(touch, touch, touch, touch - foot)));
        if (!isClear && IsNear && hud.WayOut(sign) is { Y: >= 0 } more
            && MathF.Abs(way.X + more.X) < SideSlack * reach * unit && (way + more).Length() < Slack * reach * unit)
        {
            way += more;
            sign = sign with { Min = sign.Min + more };
            isClear = true;
        }

        Shift = way / unit;
        var middle = Seen(view, place, Middle * reach, 0, out _);
        isClear &= isLarge && middle.Min is { X: >= 0, Y: >= 0 }
            && Vector2.Max(middle.Max, view.ScreenSize) == view.ScreenSize;
        var isFree = isClear
            && !(Loop.Module<RaisedWriting>().Owner is { } other && other != this
                && !other.Raised(view).Overlap(sign).IsEmpty);
        // The arrow can still step aside, and so can boards.
        Place = IsRaised ? Raised(view) : isFree ? sign : default;
        _isFree = !IsAwaited && ((IsInUse && !hud.Covers(IsRaised ? Place : sign)) || (isClear && IsNear)
            || (isFree && !IsCovered && Loop.Module<ArrowTurns>().Covered.Overlap(middle).IsEmpty
                && !Loop.Module<HangingSigns>().Overlap(sign.Inset(Hair))));
    }

    /// <summary>At the sides of the picture it leans towards the middle.</summary>
    /// <param name="half">Of its width and depth.</param>
    /// <param name="top">How far its far edge stands above the ground.</param>
    /// <param name="unit">How many pixels a unit of the world takes at its near edge.</param>
    private static Rect Seen(CameraView view, Vector3 place, float half, float top, out float unit)
    {
        var (nearLeft, nearRight) = (Seen(-half, 0, -half), Seen(half, 0, -half));
        var (farLeft, farRight) = (Seen(-half, top, half), Seen(half, top, half));
        unit = (nearRight.X - nearLeft.X) / (2 * half);
        return Rect.FromCorners(Vector2.Min(nearLeft, farLeft), Vector2.Max(nearRight, farRight));

        Vector2 Seen(float x, float y, float z)
        {
            var point = view.WorldToScreen(place + new Vector3(x, y, z));
            return new Vector2(point.X, point.Y);
        }
    }

    private Rect Raised(CameraView view)
    {
        var (low, high) = (view.WorldToScreen(Hero + new Vector3(-RaisedReach, RaisedFrom, 0)),
            view.WorldToScreen(Hero + new Vector3(RaisedReach, RaisedTo + AboveRaised, 0)));
        return Rect.FromCorners(low, high);
    }

    /// <summary>There is one hero.</summary>
    private sealed class RaisedWriting : LoopModule
    {
        public ShownWhole? Owner { get; set; }
    }
}
