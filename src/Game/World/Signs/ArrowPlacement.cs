using Brenmoor.Zindle.Library.Runtime.Native;

namespace Game.World;

/// <summary>Position of an arrow on the screen, in pixels from the bottom left.</summary>
/// <param name="Direction">Where the arrow points, as a unit vector.</param>
/// <param name="Bounds">Bounds of the arrow.</param>
/// <param name="IsTargetVisible">Whether the arrow is next to its target, and not at the edge of the screen.</param>
internal readonly record struct ArrowSpot(Vector2 Tip, Vector2 Direction, Rect Bounds, bool IsTargetVisible);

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
    /// Distance of tutorial arrows from the edge of the screen. Near the edge, new players would think that they point to the
    /// currency counters.
    /// </summary>
    private const float TutorialEdgeMargin = 0.12f;

    /// <summary>Distance between the tip and the target, so that the arrow hides neither a sign nor the hero there.</summary>
    private const float TargetDistance = 0.075f;

    private const float Length = 0.06f;

    public const float HalfWidth = 0.02f;

    /// <summary>Maximum distance between a bend of the path and the tip of the arrow beyond it.</summary>
    private const float MaxBendDistance = 0.2f;

    /// <summary>Maximum distance that the arrow moves to avoid a sign.</summary>
    private const float MaxDetour = 0.2f;

    /// <summary>Speed per second at which the arrow moves to avoid a sign.</summary>
    private const float DetourSpeed = 0.7f;

    /// <summary>Position of the hero's feet in his bounds, as a fraction of their size.</summary>
    private static readonly Vector2 Feet = new(0.5f, 0);

    private readonly HudAreas _hud = loop.Module<HudAreas>();
    private readonly GroundSigns _ground = loop.Module<GroundSigns>();
    private readonly List<Rect> _signs = [];

    /// <summary>Current offset of the arrow that keeps it clear of signs, in pixels.</summary>
    private Vector2 _detour;

    /// <summary>Returns the length of which all others are fractions, in pixels.</summary>
    public static float GetHeight(Vector2 screenSize) => MathF.Min(screenSize.X, screenSize.Y);

    /// <param name="offset">Vector from the middle of the screen to the target.</param>
    /// <param name="pathAhead">Direction of the path after the target, or zero if it ends there.</param>
    /// <param name="isBehind">Whether the target is behind the camera.</param>
    /// <param name="heroBounds">Bounds of the hero.</param>
    public ArrowSpot Find(Vector2 screenSize, Vector2 offset, Vector2 pathAhead, bool isBehind, Rect heroBounds,
        bool isForTutorial)
    {
        var target = screenSize / 2 + offset;
        var height = GetHeight(screenSize);
        var targetBounds = new Rect(target, Vector2.Zero).Inset(-HalfWidth * height);
        var isInView = !isBehind && _hud.FindFreeOffset(targetBounds) == Vector2.Zero;
        var spotAtTarget = isInView
            ? FindBend(target, pathAhead, height, heroBounds) ?? FindSide(target, height, heroBounds)
            : null;
        var (tip, direction) = spotAtTarget ?? PlaceAtEdge(screenSize, height, offset, heroBounds, isForTutorial);
        return new ArrowSpot(tip, direction, GetBounds(tip, direction, height), isInView);
    }

    /// <summary>
    /// Places the arrow on a bend of the path. Above it, the arrow would seem to point to an object on the ground. If it would
    /// hide the hero there, it is beyond the bend and points away from him. Beside him, it would seem to point to him.
    /// </summary>
    private (Vector2 Tip, Vector2 Direction)? FindBend(Vector2 bend, Vector2 pathAhead, float height, Rect heroBounds)
    {
        if (pathAhead == Vector2.Zero)
            return null;

        var direction = Vector2.Normalize(pathAhead);
        var distance = Length / 2;
        if (HidesHero())
            direction = Vector2.Normalize(bend - heroBounds.At(Feet));
        while (HidesHero() && distance < MaxBendDistance)
            distance += Length / 2;

        return _hud.FindFreeOffset(Bounds()) == Vector2.Zero && !HidesHero() ? (Tip(), direction) : null;

        Vector2 Tip() => bend + direction * distance * height;

        Rect Bounds() => GetBounds(Tip(), direction, height);

        bool HidesHero() => !Bounds().Overlap(heroBounds).IsEmpty;
    }

    /// <summary>
    /// Places the arrow above the target, or on another side if it would hide the hero or a sign there. If the hero hides the
    /// target, and there is no other place, the arrow is above him.
    /// </summary>
    private (Vector2 Tip, Vector2 Direction)? FindSide(Vector2 target, float height, Rect heroBounds)
    {
        (Vector2, Vector2)? coveringSide = null;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var tip = target - direction * TargetDistance * height;
            var bounds = GetBounds(tip, direction, height);
            if (_hud.FindFreeOffset(bounds) != Vector2.Zero)
                continue;
            if (bounds.Overlap(heroBounds).IsEmpty && !(direction.Y > 0 && IsBehindHero(target, heroBounds))
                && !_ground.Overlaps(bounds, except: target))
            {
                return (tip, direction);
            }

            coveringSide ??= (tip, direction);
        }

        if (!heroBounds.Contains(target))
            return coveringSide;

        var tipAboveHero = MathF.Max(target.Y + TargetDistance * height, heroBounds.Max.Y + HalfWidth * height);
        return (target with { Y = tipAboveHero }, -Vector2.UnitY);
    }

    /// <summary>Whether the target is behind the hero. An arrow from below would seem to point to the hero then.</summary>
    private static bool IsBehindHero(Vector2 target, Rect heroBounds) =>
        target.X >= heroBounds.Min.X && target.X <= heroBounds.Max.X && target.Y >= heroBounds.Min.Y;

    private (Vector2 Tip, Vector2 Direction) PlaceAtEdge(Vector2 screenSize, float height, Vector2 offset, Rect heroBounds,
        bool isForTutorial)
    {
        var margin = height * (isForTutorial ? TutorialEdgeMargin : EdgeMargin);
        var maxOffset = screenSize / 2 - new Vector2(margin);
        var excess = MathF.Max(MathF.Abs(offset.X) / maxOffset.X, MathF.Abs(offset.Y) / maxOffset.Y);

        // Targets under the HUD can be closer than the edge.
        var tip = screenSize / 2 + offset / MathF.Max(excess, 1);
        var direction = Vector2.Normalize(offset);
        var bounds = GetBounds(tip, direction, height);

        // Arrows of the tutorial also keep a distance from the HUD.
        var boundsWithMargin = isForTutorial ? bounds.Inset(-margin / 2) : bounds;
        var shift = _hud.FindFreeOffset(boundsWithMargin) ?? Vector2.Zero;
        bounds = bounds with { Min = bounds.Min + shift };
        if (!bounds.Overlap(heroBounds).IsEmpty)
            shift.X += StepAside(bounds, heroBounds, offset.X < 0);
        else
            shift += AvoidSigns(bounds, heroBounds, height);
        return (tip + shift, direction);
    }

    /// <summary>
    /// Returns the offset that keeps the arrow clear of signs. It changes gradually, as signs move past while the player
    /// walks.
    /// </summary>
    private Vector2 AvoidSigns(Rect arrow, Rect heroBounds, float height)
    {
        _signs.Clear();
        _signs.Add(heroBounds);
        foreach (var sign in _ground.All)
        {
            if (!sign.Bounds.IsEmpty)
                _signs.Add(sign.Bounds);
        }

        var signs = _signs.AsSpan();
        var newDetour = _hud.FindFreeOffset(arrow, signs) ?? default;

        // The current offset may still be good enough.
        if (newDetour != default && _hud.FindFreeOffset(arrow with { Min = arrow.Min + _detour }, signs) == Vector2.Zero)
            newDetour = _detour;
        if (newDetour.Length() > MaxDetour * height)
            newDetour = default;

        var remainingDistance = Vector2.Distance(newDetour, _detour);
        var step = DetourSpeed * height * loop.Clock.UnscaledDelta;
        _detour = remainingDistance <= step ? newDetour : Vector2.Lerp(_detour, newDetour, step / remainingDistance);
        return _detour;
    }

    /// <returns>
    /// The horizontal offset that moves the arrow next to the hero, on the side where it hides no sign if possible.
    /// </returns>
    private float StepAside(Rect arrow, Rect heroBounds, bool isLeftFirst)
    {
        var leftOffset = heroBounds.Min.X - arrow.Max.X;
        var rightOffset = heroBounds.Max.X - arrow.Min.X;
        var (preferredOffset, otherOffset) = isLeftFirst ? (leftOffset, rightOffset) : (rightOffset, leftOffset);
        return HidesSign(preferredOffset) && !HidesSign(otherOffset) ? otherOffset : preferredOffset;

        // The sign under the hero doesn't count: the player has read it.
        bool HidesSign(float offset) => _ground
            .Overlaps(arrow with { Min = arrow.Min + new Vector2(offset, 0) }, except: heroBounds.At(Feet));
    }

    private static Rect GetBounds(Vector2 tip, Vector2 direction, float height)
    {
        var end = tip - direction * Length * height;
        return Rect.FromCorners(Vector2.Min(tip, end), Vector2.Max(tip, end)).Inset(-HalfWidth * height);
    }
}
