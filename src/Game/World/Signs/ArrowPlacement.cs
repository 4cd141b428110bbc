using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.World;

/// <summary>Position of an arrow on the screen, in pixels from the bottom left.</summary>
/// <param name="Direction">Where the arrow points, as a unit vector.</param>
/// <param name="Bounds">Bounds of the arrow.</param>
/// <param name="IsTargetSeen">Whether the arrow is next to its target, and not at the edge of the screen.</param>
internal readonly record struct ArrowSpot(Vector2 Tip, Vector2 Direction, Rect Bounds, bool IsTargetSeen);

/// <summary>
/// Finds a position for an arrow: next to its target if that is visible, otherwise at the edge of the screen or of the HUD.
/// The arrow avoids the hero and signs.
/// </summary>
/// <remarks>All lengths are fractions of the screen height, or of the width if that is smaller.</remarks>
internal sealed class ArrowPlacement(GameLoop loop)
{
    /// <summary>Distance from the edge of the screen. It is small, so that the arrow covers little of the action.</summary>
    private const float EdgeMargin = 0.04f;

    /// <summary>
    /// The same for arrows of the tutorial. Near the edge, new players would think that they point to the currency counters.
    /// </summary>
    private const float TutorialEdgeMargin = 0.12f;

    /// <summary>Distance between the tip and the target, so that the arrow hides neither a sign nor the hero there.</summary>
    private const float TargetDistance = 0.075f;

    private const float Length = 0.06f;

    public const float HalfWidth = 0.02f;

    /// <summary>Maximum distance between a bend of the path and the tip of the arrow beyond it.</summary>
    private const float MaxBendDistance = 0.2f;

    /// <summary>Maximum distance that the arrow moves to avoid a sign, and its speed per second.</summary>
    private const float MaxDetour = 0.2f, DetourSpeed = 0.7f;

    private readonly HudAreas _hud = loop.Module<HudAreas>();
    private readonly GroundSigns _ground = loop.Module<GroundSigns>();
    private readonly List<Rect> _signs = [];
    private Vector2 _detour;

    /// <summary>The length to which the others refer, in pixels.</summary>
    public static float GetHeight(Vector2 screen) => MathF.Min(screen.X, screen.Y);

    /// <param name="offset">Vector from the middle of the screen to the target.</param>
    /// <param name="pathAhead">Direction of the path after the target, or zero if it ends there.</param>
    /// <param name="isBehind">Whether the target is behind the camera.</param>
    /// <param name="body">Bounds of the hero.</param>
    public ArrowSpot Find(Vector2 screen, Vector2 offset, Vector2 pathAhead, bool isBehind, Rect body, bool isForNewcomers)
    {
        var target = screen / 2 + offset;
        var height = GetHeight(screen);
        var sign = new Rect(target, Vector2.Zero).Inset(-HalfWidth * height);
        var isInView = !isBehind && _hud.FindFreeOffset(sign) == Vector2.Zero;
        var (tip, direction) = (isInView ? FindBend(target, pathAhead, height, body) ?? FindSide(target, height, body) : null)
            ?? AtEdge(screen, height, offset, body, isForNewcomers);
        return new ArrowSpot(tip, direction, GetBounds(tip, direction, height), isInView);
    }

    /// <summary>
    /// Places the arrow on a bend of the path. Above it, the arrow would seem to point to an object on the ground. If it would
    /// hide the hero there, it is beyond the bend and points away from him. Beside him, it would seem to point to him.
    /// </summary>
    private (Vector2 Tip, Vector2 Direction)? FindBend(Vector2 bend, Vector2 pathAhead, float height, Rect body)
    {
        if (pathAhead == Vector2.Zero)
            return null;

        var direction = Vector2.Normalize(pathAhead);
        var distance = Length / 2;
        if (HidesHero())
            direction = Vector2.Normalize(bend - body.At(new Vector2(0.5f, 0)));
        while (HidesHero() && distance < MaxBendDistance)
            distance += Length / 2;
        return _hud.FindFreeOffset(Bounds()) == Vector2.Zero && !HidesHero() ? (Tip(), direction) : null;

        Vector2 Tip() => bend + direction * distance * height;

        Rect Bounds() => GetBounds(Tip(), direction, height);

        bool HidesHero() => !Bounds().Overlap(body).IsEmpty;
    }

    /// <summary>
    /// Places the arrow above the target, or on another side if it would hide the hero or a sign there. If the hero hides the
    /// target, and there is no other place, the arrow is above him.
    /// </summary>
    private (Vector2 Tip, Vector2 Direction)? FindSide(Vector2 target, float height, Rect body)
    {
        (Vector2, Vector2)? second = null;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var tip = target - direction * TargetDistance * height;
            var bounds = GetBounds(tip, direction, height);
            if (_hud.FindFreeOffset(bounds) != Vector2.Zero)
                continue;
            if (bounds.Overlap(body).IsEmpty && !(direction.Y > 0 && IsBehindHero(target, body))
                && !_ground.Overlap(bounds, except: target))
            {
                return (tip, direction);
            }

            second ??= (tip, direction);
        }

        return body.Contains(target)
            ? (target with { Y = MathF.Max(target.Y + TargetDistance * height, body.Max.Y + HalfWidth * height) }, -Vector2.UnitY)
            : second;
    }

    /// <summary>Whether the target is behind the hero. An arrow from below would seem to point to the hero then.</summary>
    private static bool IsBehindHero(Vector2 target, Rect body) =>
        target.X >= body.Min.X && target.X <= body.Max.X && target.Y >= body.Min.Y;

    private (Vector2 Tip, Vector2 Direction) AtEdge(Vector2 screen, float height, Vector2 offset, Rect body,
        bool isForNewcomers)
    {
        var margin = height * (isForNewcomers ? TutorialEdgeMargin : EdgeMargin);
        var maxOffset = screen / 2 - new Vector2(margin);
        var excess = MathF.Max(MathF.Abs(offset.X) / maxOffset.X, MathF.Abs(offset.Y) / maxOffset.Y);

        // Targets under the HUD can be closer than the edge.
        var tip = screen / 2 + offset / MathF.Max(excess, 1);
        var direction = Vector2.Normalize(offset);
        var bounds = GetBounds(tip, direction, height);
        var shift = _hud.FindFreeOffset(isForNewcomers ? bounds.Inset(-margin / 2) : bounds) ?? Vector2.Zero;
        bounds = bounds with { Min = bounds.Min + shift };
        if (!bounds.Overlap(body).IsEmpty)
            shift.X += StepAside(bounds, body, offset.X < 0);
        else
            shift += AvoidSigns(bounds, body, height);
        return (tip + shift, direction);
    }

    /// <summary>
    /// Returns the offset that keeps the arrow clear of signs. It changes gradually, as signs move past while the player
    /// walks.
    /// </summary>
    private Vector2 AvoidSigns(Rect arrow, Rect body, float height)
    {
        _signs.Clear();
        _signs.Add(body);
        foreach (var sign in _ground.All)
        {
            if (!sign.Bounds.IsEmpty)
                _signs.Add(sign.Bounds);
        }

        var signs = _signs.AsSpan();
        var goal = _hud.FindFreeOffset(arrow, signs) ?? default;

        // The current offset may still be good enough.
        if (goal != default && _hud.FindFreeOffset(arrow with { Min = arrow.Min + _detour }, signs) == Vector2.Zero)
            goal = _detour;
        if (goal.Length() > MaxDetour * height)
            goal = default;
        var left = Vector2.Distance(goal, _detour);
        var step = DetourSpeed * height * loop.Clock.UnscaledDelta;
        return _detour = left <= step ? goal : Vector2.Lerp(_detour, goal, step / left);
    }

    /// <returns>
    /// The horizontal offset that moves the arrow next to the hero, on the side where it hides no sign if possible.
    /// </returns>
    private float StepAside(Rect arrow, Rect body, bool isLeftFirst)
    {
        var left = body.Min.X - arrow.Max.X;
        var right = body.Max.X - arrow.Min.X;
        var (first, second) = isLeftFirst ? (left, right) : (right, left);
        return HidesSign(first) && !HidesSign(second) ? second : first;

        // The sign under the hero doesn't count: the player has read it.
        bool HidesSign(float offset) => _ground
            .Overlap(arrow with { Min = arrow.Min + new Vector2(offset, 0) }, except: body.At(new Vector2(0.5f, 0)));
    }

    private static Rect GetBounds(Vector2 tip, Vector2 direction, float height)
    {
        var end = tip - direction * Length * height;
        return Rect.FromCorners(Vector2.Min(tip, end), Vector2.Max(tip, end)).Inset(-HalfWidth * height);
    }
}
