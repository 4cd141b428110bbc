using Brenmoor.Zindle.Library.Runtime.Native;
using Content.Theme;
using Game.Guide;
using Game.Units;

namespace Content.Places;

/// <summary>
/// Nobody sees half a sign: where the picture's edge, the HUD or another board would cut it, it slides into sight for a
/// hero who is near, and is gone for all others. It never hides him, and only one at a time has something to tell.
/// </summary>
internal sealed class BoardInView(Canvas board, FadeGroup fade) : SceneComponent, IWorldSign
{
    /// <summary>Units by which a sign slides from its place: farther away nobody knows whose it is.</summary>
    private const float LongestWay = 2.6f;

    /// <summary>The same for people and pictures: beside others one would take their signs for theirs.</summary>
    private const float ShortWay = 0.8f;

    /// <summary>Seconds until a sign that had no room tries again: nothing blinks at the edge of the picture.</summary>
    private const double Pause = 0.6;

    /// <summary>Units of the world in a second: more than the camera ever goes.</summary>
    private const float Haste = 9;

    /// <summary>Share of the way from the ground to a board: there is the middle of what it belongs to.</summary>
    private const float OwnerHeight = 0.4f;

    /// <summary>PERF: a sign that isn't seen looks for a place only once in so many frames.</summary>
    private const int Patience = 6;

    private BubbleTail? _tail;
    private Rect _writing;
    private Vector3 _rest;
    private Vector3 _way;

    /// <summary>The same in pixels.</summary>
    private Vector2 _shift;
    private double _pauseEnd;
    private int _frames;

    private Transform Foot => Object.Parent?.Transform ?? Transform;

    /// <inheritdoc/>
    public Rect Place { get; private set; }

    /// <summary>Beyond this distance from the hero a mark isn't shown at all.</summary>
    public float Farthest { get; init; } = float.MaxValue;

    /// <summary>A mere picture, or a matter of a moment: others may tell something beside it.</summary>
    public bool IsMark { get; init; }

    /// <summary>There is something on it.</summary>
    public bool HasNews => !_writing.IsEmpty;

    /// <summary>The hero can do something here.</summary>
    public bool HasButton { get; private set; }

    /// <summary>Where it hangs when nothing is in its way.</summary>
    public Vector3 Rest => Transform.Parent?.TransformPoint(_rest) ?? _rest;

    /// <summary>Rather than farther away it isn't shown.</summary>
    public bool StaysClose { get; init; }

    protected override void OnEnabled()
    {
        (_frames, _pauseEnd) = (0, 0);
        Loop.Module<HangingSigns>().Add(this);
        Loop.Module<MainCamera>().Updated += Settle;
    }

    protected override void OnDisabled()
    {
        Place = default;
        Loop.Module<HangingSigns>().Remove(this);
        Loop.Module<MainCamera>().Updated -= Settle;
    }

    private void Settle()
    {
        var wasSeen = !Place.IsEmpty;
        if (!wasSeen && _frames-- > 0)
            return;
        _frames = Patience;
        Place = default;
        Read();
        var found = IsWanted()
            ? FindPlace(StaysClose || IsMark ? ShortWay : LongestWay, wasSeen ? _shift : Vector2.Zero) : null;
        if (wasSeen && found is null && HasNews)
            _pauseEnd = Clock.UnscaledTime + Pause;
        fade.Show(found is not null);
        if (found is { } way && way != _way)
            SlideTo(way, isSeen: wasSeen);
    }

    /// <summary>What is on it may have changed, and where it hangs.</summary>
    private void Read()
    {
        _writing = Writing.On(board.Object, Transform) ?? default;
        HasButton = HasNews && Object.GetInChildren<Button>() is not null;
        if (Transform.LocalPosition != _rest + _way)
            _rest = Transform.LocalPosition - _way;
    }

    private void SlideTo(Vector3 way, bool isSeen)
    {
        var (left, step) = (Vector3.Distance(way, _way), Haste * Clock.UnscaledDelta);
        MoveTo(!isSeen || left <= step ? way : Vector3.Lerp(_way, way, step / left));
        var view = Loop.Module<MainCamera>().View;
        var place = HangingSpot.Seen(view, Transform, _writing, Vector3.Zero);
        // It slides past other signs, but never under the HUD or over the hero.
        if (_way != way && (Loop.Module<HudAreas>().Covers(place)
            || !place.Overlap(Loop.Module<HeroOnStage>().SeenBy(view)).IsEmpty))
            MoveTo(way);
        _tail ??= Object.GetInChildren<BubbleTail>();
        _tail?.PointTo(Transform.InverseTransformPoint(Rest).X);
    }

    private void MoveTo(Vector3 way)
    {
        _way = way;
        Transform.LocalPosition = _rest + way;
    }

    private bool IsWanted() => HasNews && Clock.UnscaledTime >= _pauseEnd
        && (IsMark ? DistanceOfHero() <= Farthest : Loop.Module<Topic>().Allows(this));

    /// <returns>From its own place to where it can be read, in the space of its parent; null if that is too far.</returns>
    private Vector3? FindPlace(float longest, Vector2 present)
    {
        var view = Loop.Module<MainCamera>().View;
        var spot = new HangingSpot(Loop.Module<HudAreas>(), Transform, _writing, Rest, Foot.Position.Y, view);
        if (view.WorldToScreen(Rest).Z <= 0 || !IsOwnerSeen(view, spot.Own))
            return null;
        var others = Loop.Module<BoardPlaces>();
        var taken = others.Before(this, Loop.Module<HeroOnStage>().SeenBy(view));
        if (spot.Find(taken, longest, present) is not { } way)
            return null;
        if (Loop.Module<GroundSigns>().Overlap(spot.Shifted(way)))
        {
            if (spot.Find(others.WithSigns(), longest, present) is { } beside)
                way = beside;
            // At its own place a board goes before a price that nobody reads: it tells what is the matter now.
            else if (StaysClose || way != Vector2.Zero || others.HideReadPrice(spot.Shifted(way)))
                return null;
        }

        (_shift, Place) = (way, spot.Shifted(way));
        return spot.WayOf(way);
    }

    /// <summary>Of what is out of sight or under the HUD nobody wants to read.</summary>
    /// <param name="place">Its own place in the picture.</param>
    private bool IsOwnerSeen(CameraView view, Rect place)
    {
        var hud = Loop.Module<HudAreas>();
        if (StaysClose)
        {
            // People who are cut off at the feet aren't shown either. Over somebody whom a button hides, it would seem to
            // belong to the button.
            return view.WorldToScreen(Rest with { Y = Foot.Position.Y }).Y > 0
                && !hud.Covers(place with { Min = place.Min - new Vector2(0, place.Height) });
        }

        var middle = view.WorldToScreen(Vector3.Lerp(Foot.Position, Rest, OwnerHeight));
        var owner = new Rect(middle.X, middle.Y, 1, 1);
        return !owner.Overlap(new Rect(Vector2.Zero, view.ScreenSize)).IsEmpty && !hud.Covers(owner);
    }

    private float DistanceOfHero() =>
        Loop.Module<HeroOnStage>().Hero is { } hero ? Vector3.Distance(hero.Transform.Position, Foot.Position) : 0;
}

/// <summary>
/// Whoever hung in the air first stays where he is; others find a place beside him, and beside what is written on the
/// ground.
/// </summary>
internal sealed class BoardPlaces : LoopModule
{
    /// <summary>Share of the picture's height: between the counters at the top a sign would look like one of them.</summary>
    private const float TopRow = 0.08f;

    private readonly List<Rect> _taken = [];

    /// <summary>What a board has to leave free; good until the next one asks.</summary>
    public ReadOnlySpan<Rect> Before(BoardInView board, Rect hero)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        _taken.Clear();
        _taken.Add(hero);
        _taken.Add(new Rect(0, screen.Y * (1 - TopRow), screen.X, screen.Y * TopRow));
        if (Loop.Module<ArrowTurns>().Place is { IsEmpty: false } arrow)
            _taken.Add(arrow);
        foreach (var other in Loop.Module<HangingSigns>().All)
        {
            if (other == board)
                break;
            if (!other.Place.IsEmpty)
                _taken.Add(other.Place);
        }

        return _taken.AsSpan();
    }

    /// <returns>The hero stands beside one that lies there.</returns>
    public bool HideReadPrice(Rect place)
    {
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (sign is ShownWhole { IsKept: true } && !sign.Place.Overlap(place).IsEmpty)
                return true;
        }

        return false;
    }

    /// <summary>The same as the last answer, and all signs on the ground that can be read.</summary>
    public ReadOnlySpan<Rect> WithSigns()
    {
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (!sign.Place.IsEmpty)
                _taken.Add(sign.Place);
        }

        return _taken.AsSpan();
    }
}
