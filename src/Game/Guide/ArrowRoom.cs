using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.Guide;

/// <summary>Where an arrow hangs, in pixels from the bottom left.</summary>
/// <param name="Direction">Of length 1.</param>
/// <param name="Place">What lies under it.</param>
/// <param name="IsTargetSeen">It hangs beside it, and not at the edge on the way there.</param>
internal readonly record struct ArrowSpot(Vector2 Tip, Vector2 Direction, Rect Place, bool IsTargetSeen);

/// <summary>
/// Finds room for an arrow: beside its target while that is in sight, at the edge of the screen or of the HUD while it
/// isn't. The hero and other signs stay free.
/// </summary>
/// <remarks>Its lengths are shares of the screen's height.</remarks>
internal sealed class ArrowRoom(GameLoop loop)
{
    /// <summary>From the arrow to the edge of the screen: far out it covers least of what happens.</summary>
    private const float Margin = 0.04f;

    /// <summary>The same for lessons: who is new here would take it for a hint at the counters.</summary>
    private const float LessonMargin = 0.12f;

    /// <summary>From its tip to its target, whose sign it would hide, or the hero who stands there.</summary>
    private const float Lift = 0.075f;

    /// <summary>From its tip to its end.</summary>
    private const float Length = 0.06f;

    public const float HalfWidth = 0.02f;

    /// <summary>Along the edge of the picture, to leave a sign free, and how much of it in a second.</summary>
    private const float LongestDetour = 0.2f, Pace = 0.7f;

    private readonly HudAreas _hud = loop.Module<HudAreas>();
    private readonly GroundSigns _ground = loop.Module<GroundSigns>();
    private readonly List<Rect> _signs = [];
    private Vector2 _detour;

    /// <param name="way">From the middle of the screen to the target.</param>
    /// <param name="onward">Where the way leads from there, if it doesn't end.</param>
    /// <param name="isBehind">The camera looks away from the target.</param>
    /// <param name="body">The hero.</param>
    public ArrowSpot Find(Vector2 screen, Vector2 way, Vector2 onward, bool isBehind, Rect body, bool isForNewcomers)
    {
        var target = screen / 2 + way;
        var sign = new Rect(target, Vector2.Zero).Inset(-HalfWidth * screen.Y);
        var isSeen = !isBehind && _hud.WayOut(sign) == Vector2.Zero;
        var (tip, direction) = (isSeen ? FindBend(target, onward, screen.Y, body) ?? FindSide(target, screen.Y, body) : null)
            ?? AtEdge(screen, way, body, isForNewcomers);
        return new ArrowSpot(tip, direction, PlaceOf(tip, direction, screen.Y), isSeen);
    }

    /// <summary>On the ground itself: from above it would seem to point to something that lies there.</summary>
    private (Vector2 Tip, Vector2 Direction)? FindBend(Vector2 bend, Vector2 onward, float height, Rect body)
    {
        if (onward == Vector2.Zero)
            return null;
        var direction = Vector2.Normalize(onward);
        var tip = bend + direction * Length / 2 * height;
        var place = PlaceOf(tip, direction, height);
        return _hud.WayOut(place) == Vector2.Zero && place.Overlap(body).IsEmpty ? (tip, direction) : null;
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
            if (_hud.WayOut(place) != Vector2.Zero)
                continue;
            if (place.Overlap(body).IsEmpty && !(direction.Y > 0 && IsBefore(target, body))
                && !_ground.Overlap(place, except: target))
                return (tip, direction);
            second ??= (tip, direction);
        }

        return second;
    }

    /// <summary>From below an arrow would point to the hero, who would think that he is there.</summary>
    private static bool IsBefore(Vector2 target, Rect body) =>
        target.X >= body.Min.X && target.X <= body.Max.X && target.Y >= body.Min.Y;

    private (Vector2 Tip, Vector2 Direction) AtEdge(Vector2 screen, Vector2 way, Rect body, bool isForNewcomers)
    {
        var margin = screen.Y * (isForNewcomers ? LessonMargin : Margin);
        var room = screen / 2 - new Vector2(margin);
        var excess = MathF.Max(MathF.Abs(way.X) / room.X, MathF.Abs(way.Y) / room.Y);
        // What lies under the HUD is nearer than the edge.
        var tip = screen / 2 + way / MathF.Max(excess, 1);
        var direction = Vector2.Normalize(way);
        var place = PlaceOf(tip, direction, screen.Y);
        var aside = _hud.WayOut(isForNewcomers ? place.Inset(-margin / 2) : place) ?? Vector2.Zero;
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
        foreach (var sign in _ground.All)
        {
            if (!sign.Place.IsEmpty)
                _signs.Add(sign.Place);
        }

        var signs = _signs.AsSpan();
        var goal = _hud.WayOut(arrow, signs) ?? default;
        // Where it is by now there may still be room.
        if (goal != default && _hud.WayOut(arrow with { Min = arrow.Min + _detour }, signs) == Vector2.Zero)
            goal = _detour;
        if (goal.Length() > LongestDetour * height)
            goal = default;
        var (left, step) = (Vector2.Distance(goal, _detour), Pace * height * loop.Clock.UnscaledDelta);
        return _detour = left <= step ? goal : Vector2.Lerp(_detour, goal, step / left);
    }

    /// <returns>How far an arrow goes to the left or right of the hero, so that it hides no sign if possible.</returns>
    private float StepAside(Rect arrow, Rect body, bool isLeftFirst)
    {
        var (left, right) = (body.Min.X - arrow.Max.X, body.Max.X - arrow.Min.X);
        var (first, second) = isLeftFirst ? (left, right) : (right, left);
        return HidesSign(first) && !HidesSign(second) ? second : first;

        // What he stands on he has read.
        bool HidesSign(float way) => _ground
            .Overlap(arrow with { Min = arrow.Min + new Vector2(way, 0) }, except: body.At(new Vector2(0.5f, 0)));
    }

    private static Rect PlaceOf(Vector2 tip, Vector2 direction, float height)
    {
        var end = tip - direction * Length * height;
        return Rect.FromCorners(Vector2.Min(tip, end), Vector2.Max(tip, end)).Inset(-HalfWidth * height);
    }
}
