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
    /// <param name="otherAreas">Other areas that must not be covered.</param>
    /// <param name="downCosts">Factor by which moving down counts as longer than moving in another direction.</param>
    public Vector2? FindFreeOffset(Rect bounds, ReadOnlySpan<Rect> otherAreas = default, float downCosts = 1)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        if (bounds.Width > screen.X || bounds.Height > screen.Y)
            return null;

        var movedBounds = bounds with { Min = Vector2.Clamp(bounds.Min, Vector2.Zero, screen - bounds.Size) };
        for (var steps = 0; FindCover(movedBounds, otherAreas) is { } area; steps++)
        {
            var offset = FindShortestOffset(movedBounds, area, otherAreas, screen, downCosts);
            if (offset is null || steps == _areas.Count + otherAreas.Length)
                return FindStraightOffset(bounds, otherAreas, screen, downCosts);

            movedBounds = movedBounds with { Min = movedBounds.Min + offset.Value };
        }

        return movedBounds.Min - bounds.Min;
    }

    /// <summary>Returns the shortest offset out of an area that doesn't leave the screen, or null if there is none.</summary>
    private Vector2? FindShortestOffset(Rect bounds, Rect area, ReadOnlySpan<Rect> otherAreas, Vector2 screen, float downCosts)
    {
        ReadOnlySpan<Vector2> offsets =
        [
            new(0, area.Min.Y - Clearance - bounds.Max.Y), new(0, area.Max.Y + Clearance - bounds.Min.Y),
            new(area.Min.X - Clearance - bounds.Max.X, 0), new(area.Max.X + Clearance - bounds.Min.X, 0),
        ];

        Vector2? shortestOffset = null;
        var shortestLength = float.PositiveInfinity;
        foreach (var offset in offsets)
        {
            var movedBounds = bounds with { Min = bounds.Min + offset };
            if (!IsOnScreen(movedBounds, screen))
                continue;

            // The new position may be covered by another area. Free ones are preferred.
            var length = offset.Length() * (offset.Y < 0 ? downCosts : 1)
                + (FindCover(movedBounds, otherAreas) is null ? 0 : screen.X);
            if (length < shortestLength)
            {
                shortestOffset = offset;
                shortestLength = length;
            }
        }

        return shortestOffset;
    }

    /// <summary>
    /// Searches in one direction at a time. Between areas of different widths, always taking the shortest offset can go back
    /// and forth forever.
    /// </summary>
    private Vector2? FindStraightOffset(Rect bounds, ReadOnlySpan<Rect> otherAreas, Vector2 screen, float downCosts)
    {
        var start = Vector2.Clamp(bounds.Min, Vector2.Zero, screen - bounds.Size);
        Vector2? shortestOffset = null;
        var shortestLength = float.PositiveInfinity;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var movedBounds = bounds with { Min = start };

            // Every area is passed once. Without this limit, a position that is NaN would cause an endless loop.
            var maxSteps = _areas.Count + otherAreas.Length;
            for (var steps = 0; steps < maxSteps && FindCover(movedBounds, otherAreas) is { } area; steps++)
            {
                var offsetPastArea = Vector2.Max(direction, default) * (area.Max + new Vector2(Clearance) - movedBounds.Min)
                    + Vector2.Max(-direction, default) * (area.Min - new Vector2(Clearance) - movedBounds.Max);
                movedBounds = movedBounds with { Min = movedBounds.Min + offsetPastArea };
            }

            var length = Vector2.Distance(movedBounds.Min, start) * (direction.Y < 0 ? downCosts : 1);
            if (IsOnScreen(movedBounds, screen) && length < shortestLength)
            {
                shortestOffset = movedBounds.Min - bounds.Min;
                shortestLength = length;
            }
        }

        return shortestOffset;
    }

    private static bool IsOnScreen(Rect bounds, Vector2 screen) =>
        bounds.Min is { X: >= 0, Y: >= 0 } && bounds.Max.X <= screen.X && bounds.Max.Y <= screen.Y;

    /// <summary>Returns an area that overlaps these bounds, or null.</summary>
    private Rect? FindCover(Rect bounds, ReadOnlySpan<Rect> otherAreas = default)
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

        foreach (var other in otherAreas)
        {
            if (!other.Overlap(bounds).IsEmpty)
                return other;
        }

        return null;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
