namespace Game.World;

/// <summary>A part of the screen that belongs to the HUD. Arrows and signs in the world avoid it.</summary>
public sealed class HudArea : SceneComponent
{
    /// <summary>Bounds of the area in pixels from the bottom left.</summary>
    internal Rect Bounds => ((RectTransform)Transform).WorldBounds;

    protected override void OnEnabled() => Loop.Module<HudAreas>().Add(this);

    protected override void OnDisabled() => Loop.Module<HudAreas>().Remove(this);
}

/// <summary>Knows which parts of the screen the HUD covers.</summary>
public sealed class HudAreas : LoopModule
{
    /// <summary>Distance to a covered area after moving out of it, in pixels.</summary>
    private const float Clearance = 1;

    /// <summary>
    /// Width of the border around each area for icons and badges that extend beyond it, as a fraction of the screen height.
    /// </summary>
    private const float BorderWidth = 0.015f;

    private readonly List<HudArea> _areas = [];

    /// <summary>Whether a part of the HUD is hidden, because the player should look at something else.</summary>
    public bool IsPartlyHidden { get; set; }

    /// <summary>Whether the HUD covers a part of these bounds. Icons and badges that extend beyond the HUD don't count.</summary>
    public bool Covers(Rect bounds)
    {
        // PERF: called by signs in every frame.
        foreach (var area in _areas)
        {
            if (!area.Bounds.Overlap(bounds).IsEmpty)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Returns the offset in pixels that makes an object fully visible. It is zero if the object already is, and null if
    /// there is no space for it.
    /// </summary>
    /// <param name="taken">Other areas that must not be covered.</param>
    /// <param name="downCosts">Factor by which moving down counts as longer than moving in another direction.</param>
    public Vector2? FindFreeOffset(Rect bounds, ReadOnlySpan<Rect> taken = default, float downCosts = 1)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        if (bounds.Width > screen.X || bounds.Height > screen.Y)
            return null;

        var movedBounds = bounds with { Min = Vector2.Clamp(bounds.Min, Vector2.Zero, screen - bounds.Size) };
        for (var steps = 0; FindCover(movedBounds, taken) is { } area; steps++)
        {
            ReadOnlySpan<Vector2> offsets =
            [
                new(0, area.Min.Y - Clearance - movedBounds.Max.Y), new(0, area.Max.Y + Clearance - movedBounds.Min.Y),
                new(area.Min.X - Clearance - movedBounds.Max.X, 0), new(area.Max.X + Clearance - movedBounds.Min.X, 0),
            ];

            (Vector2 Offset, float Length)? best = null;
            foreach (var offset in offsets)
            {
                var candidate = movedBounds with { Min = movedBounds.Min + offset };
                if (candidate.Min is not { X: >= 0, Y: >= 0 } || candidate.Max.X > screen.X || candidate.Max.Y > screen.Y)
                    continue;

                // The new position may be covered by another area. Free ones are preferred.
                var length = offset.Length() * (offset.Y < 0 ? downCosts : 1)
                    + (FindCover(candidate, taken) is null ? 0 : screen.X);
                if (!(best?.Length <= length))
                    best = (offset, length);
            }

            if (best is not { } shortest || steps == _areas.Count + taken.Length)
                return FindStraightOffset(bounds, taken, screen, downCosts);

            movedBounds = movedBounds with { Min = movedBounds.Min + shortest.Offset };
        }

        return movedBounds.Min - bounds.Min;
    }

    /// <summary>
    /// Searches in one direction at a time. Between areas of different widths, always taking the shortest offset can go back
    /// and forth forever.
    /// </summary>
    private Vector2? FindStraightOffset(Rect bounds, ReadOnlySpan<Rect> taken, Vector2 screen, float downCosts)
    {
        var start = Vector2.Clamp(bounds.Min, Vector2.Zero, screen - bounds.Size);
        (Vector2 Offset, float Length)? best = null;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var moved = bounds with { Min = start };

            // Every area is passed once. Without this limit, a position that is NaN would cause an endless loop.
            for (var steps = 0; steps < _areas.Count + taken.Length && FindCover(moved, taken) is { } area; steps++)
            {
                var offsetPastArea = Vector2.Max(direction, default) * (area.Max + new Vector2(Clearance) - moved.Min)
                    + Vector2.Max(-direction, default) * (area.Min - new Vector2(Clearance) - moved.Max);
                moved = moved with { Min = moved.Min + offsetPastArea };
            }

            var length = Vector2.Distance(moved.Min, start) * (direction.Y < 0 ? downCosts : 1);
            if (moved.Min is { X: >= 0, Y: >= 0 } && moved.Max.X <= screen.X && moved.Max.Y <= screen.Y
                && !(best?.Length <= length))
            {
                best = (moved.Min - bounds.Min, length);
            }
        }

        return best?.Offset;
    }

    /// <summary>Returns an area that overlaps these bounds, or null.</summary>
    private Rect? FindCover(Rect bounds, ReadOnlySpan<Rect> taken = default)
    {
        var border = Loop.Module<Engine.Drawing.Screen>().Size.Y * BorderWidth;

        // PERF: called by every sign in every frame.
        foreach (var area in _areas)
        {
            var areaBounds = area.Bounds;
            if (areaBounds.IsEmpty)
                continue;

            var boundsWithBorder = areaBounds.Inset(-border);
            if (!boundsWithBorder.Overlap(bounds).IsEmpty)
                return boundsWithBorder;
        }

        foreach (var other in taken)
        {
            if (!other.Overlap(bounds).IsEmpty)
                return other;
        }

        return null;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
