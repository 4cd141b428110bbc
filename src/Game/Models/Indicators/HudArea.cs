using System.Numerics;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Game.Models.Indicators;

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

    /// <summary>So many parts of the HUD lie side by side at most.</summary>
    private const int MostSteps = 5;

    /// <summary>Pixels between the HUD and what has moved out from under it.</summary>
    private const float Gap = 8;

    private readonly List<HudArea> _areas = [];

    public bool Covers(Rect place) => Covering(place) is not null;

    /// <summary>The nearest place beside what covers a point, towards the middle of the screen.</summary>
    /// <param name="gap">Pixels to keep from it.</param>
    public Vector2 MoveAside(Vector2 point, float gap) => FreeFrom(point, point, gap, MostSteps) ?? point;

    /// <summary>
    /// How far something has to move to be seen as a whole, in pixels: zero if it is, null if there is no room for it.
    /// </summary>
    public Vector2? WayOut(Rect place)
    {
        var screen = Loop.Module<Engine.Drawing.Screen>().Size;
        if (place.Width > screen.X || place.Height > screen.Y)
            return null;
        var free = place with { Min = Vector2.Clamp(place.Min, Vector2.Zero, screen - place.Size) };
        // Beside one part of the HUD may lie the next.
        for (var steps = 0; Covering(free) is { } area; steps++)
        {
            ReadOnlySpan<Vector2> ways =
            [
                new(0, area.Min.Y - Gap - free.Max.Y), new(0, area.Max.Y + Gap - free.Min.Y),
                new(area.Min.X - Gap - free.Max.X, 0), new(area.Max.X + Gap - free.Min.X, 0),
            ];
            Vector2? best = null;
            foreach (var way in ways)
            {
                var (min, max) = (free.Min + way, free.Max + way);
                if (min is { X: >= 0, Y: >= 0 } && max.X <= screen.X && max.Y <= screen.Y
                    && !(best?.LengthSquared() <= way.LengthSquared()))
                    best = way;
            }

            if (best is not { } shortest || steps == _areas.Count)
                return null;
            free = free with { Min = free.Min + shortest };
        }

        return free.Min - place.Min;
    }

    /// <summary>Beside one part of the HUD may lie the next: both ways around each are tried.</summary>
    private Vector2? FreeFrom(Vector2 start, Vector2 point, float gap, int steps)
    {
        if (Covering(point, gap) is not { } place)
            return point;
        if (steps == 0)
            return null;
        var middle = Loop.Module<Engine.Drawing.Screen>().Size / 2;
        var beside = point with { X = place.Center.X < middle.X ? place.Max.X : place.Min.X - Step };
        var inwards = point with { Y = place.Center.Y < middle.Y ? place.Max.Y : place.Min.Y - Step };
        return FreeFrom(start, inwards, gap, steps - 1) is not { } first ? FreeFrom(start, beside, gap, steps - 1)
            : FreeFrom(start, beside, gap, steps - 1) is { } second
                && Vector2.DistanceSquared(start, second) < Vector2.DistanceSquared(start, first) ? second : first;
    }

    private Rect? Covering(Rect place)
    {
        // PERF: every sign of the world asks in every frame.
        foreach (var area in _areas)
        {
            if (area.Place is var covered && !covered.Overlap(place).IsEmpty)
                return covered;
        }

        return null;
    }

    private Rect? Covering(Vector2 point, float gap)
    {
        foreach (var area in _areas)
        {
            if (area.Place.Inset(-gap) is var place && place.Contains(point))
                return place;
        }

        return null;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
