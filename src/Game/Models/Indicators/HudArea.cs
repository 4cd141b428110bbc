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

    private readonly List<HudArea> _areas = [];

    public bool Covers(Rect place)
    {
        // PERF: every sign of the world asks in every frame.
        foreach (var area in _areas)
        {
            if (!area.Place.Overlap(place).IsEmpty)
                return true;
        }

        return false;
    }

    /// <summary>The nearest place beside what covers a point, towards the middle of the screen.</summary>
    /// <param name="gap">Pixels to keep from it.</param>
    public Vector2 MoveAside(Vector2 point, float gap)
    {
        // Beside one part of the HUD may lie the next.
        for (var steps = 0; steps < _areas.Count && Covering(point, gap) is { } place; steps++)
        {
            var middle = Loop.Module<Engine.Drawing.Screen>().Size / 2;
            var beside = point with { X = place.Center.X < middle.X ? place.Max.X : place.Min.X - Step };
            var inwards = point with { Y = place.Center.Y < middle.Y ? place.Max.Y : place.Min.Y - Step };
            var (near, far) = MathF.Abs(inwards.Y - point.Y) <= MathF.Abs(beside.X - point.X) ? (inwards, beside) : (beside, inwards);
            point = Covering(near, gap) is null || Covering(far, gap) is not null ? near : far;
        }

        return point;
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
