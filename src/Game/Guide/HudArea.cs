namespace Game.Guide;

/// <summary>A part of the screen that is always covered: arrows and signs of the world keep clear of it.</summary>
public sealed class HudArea : SceneComponent
{
    /// <summary>In pixels from the bottom left.</summary>
    internal Rect Place => ((RectTransform)Transform).WorldBounds;

    protected override void OnEnabled() => Loop.Module<HudAreas>().Add(this);

    protected override void OnDisabled() => Loop.Module<HudAreas>().Remove(this);
}

/// <summary>Knows where the picture of the world is free.</summary>
public sealed class HudAreas : LoopModule
{
    /// <summary>Pixels by which a point lies clear of an edge.</summary>
    private const float Step = 1;

    /// <summary>Icons and badges stand out over the edge of their part of the HUD: a share of the screen's height.</summary>
    private const float Rim = 0.015f;

    private readonly List<HudArea> _areas = [];

    /// <summary>The player is to look at something else: buttons step aside.</summary>
    public bool IsAside { get; set; }

    /// <summary>Whether a part of it is out of sight. Icons and badges over the edge of the HUD don't count.</summary>
    public bool Covers(Rect place)
    {
        // PERF: as below.
        foreach (var area in _areas)
        {
            if (!area.Place.Overlap(place).IsEmpty)
                return true;
        }

        return false;
    }

    /// <summary>
    /// How far something has to move to be seen as a whole, in pixels: zero if it is, null if there is no room for it.
    /// </summary>
    /// <param name="taken">Where something else is to be seen.</param>
    /// <param name="downCosts">How much farther it would rather go in another direction than down.</param>
    public Vector2? WayOut(Rect place, ReadOnlySpan<Rect> taken = default, float downCosts = 1)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        if (place.Width > screen.X || place.Height > screen.Y)
            return null;
        var free = place with { Min = Vector2.Clamp(place.Min, Vector2.Zero, screen - place.Size) };
        for (var steps = 0; Covering(free, taken) is { } area; steps++)
        {
            ReadOnlySpan<Vector2> ways =
            [
                new(0, area.Min.Y - Step - free.Max.Y), new(0, area.Max.Y + Step - free.Min.Y),
                new(area.Min.X - Step - free.Max.X, 0), new(area.Max.X + Step - free.Min.X, 0),
            ];
            (Vector2 Way, float Length)? best = null;
            foreach (var way in ways)
            {
                var moved = free with { Min = free.Min + way };
                if (moved.Min is not { X: >= 0, Y: >= 0 } || moved.Max.X > screen.X || moved.Max.Y > screen.Y)
                    continue;
                // Beside one thing may lie the next.
                var length = way.Length() * (way.Y < 0 ? downCosts : 1)
                    + (Covering(moved, taken) is null ? 0 : screen.X);
                if (!(best?.Length <= length))
                    best = (way, length);
            }

            if (best is not { } shortest || steps == _areas.Count + taken.Length)
                return StraightOut(place, taken, screen, downCosts);
            free = free with { Min = free.Min + shortest.Way };
        }

        return free.Min - place.Min;
    }

    /// <summary>Between things of different widths, the shortest ways lead to and fro for ever.</summary>
    private Vector2? StraightOut(Rect place, ReadOnlySpan<Rect> taken, Vector2 screen, float downCosts)
    {
        var start = Vector2.Clamp(place.Min, Vector2.Zero, screen - place.Size);
        (Vector2 Way, float Length)? best = null;
        ReadOnlySpan<Vector2> directions = [-Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX, Vector2.UnitX];
        foreach (var direction in directions)
        {
            var moved = place with { Min = start };
            // Each thing is passed once; a place that is NaN would never come past any.
            for (var steps = 0; steps < _areas.Count + taken.Length && Covering(moved, taken) is { } area; steps++)
            {
                var past = Vector2.Max(direction, default) * (area.Max + new Vector2(Step) - moved.Min)
                    + Vector2.Max(-direction, default) * (area.Min - new Vector2(Step) - moved.Max);
                moved = moved with { Min = moved.Min + past };
            }

            var length = Vector2.Distance(moved.Min, start) * (direction.Y < 0 ? downCosts : 1);
            if (moved.Min is { X: >= 0, Y: >= 0 } && moved.Max.X <= screen.X && moved.Max.Y <= screen.Y
                && !(best?.Length <= length))
                best = (moved.Min - place.Min, length);
        }

        return best?.Way;
    }

    private Rect? Covering(Rect place, ReadOnlySpan<Rect> taken = default)
    {
        var rim = Loop.Module<Engine.Drawing.Screen>().Size.Y * Rim;
        // PERF: every sign of the world asks in every frame.
        foreach (var area in _areas)
        {
            if (area.Place is { IsEmpty: false } part && part.Inset(-rim) is var covered
                && !covered.Overlap(place).IsEmpty)
                return covered;
        }

        foreach (var other in taken)
        {
            if (!other.Overlap(place).IsEmpty)
                return other;
        }

        return null;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
