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
        foreach (var area in _areas)
        {
            var place = area.Place.Inset(-gap);
            if (!place.Contains(point))
                continue;
            var middle = Loop.Module<Engine.Drawing.Screen>().Size / 2;
            var (isAtLeft, isAtBottom) = (place.Center.X < middle.X, place.Center.Y < middle.Y);
            var beside = isAtLeft ? place.Max.X - point.X : point.X - place.Min.X;
            var inwards = isAtBottom ? place.Max.Y - point.Y : point.Y - place.Min.Y;
            if (inwards <= beside)
                point.Y = isAtBottom ? place.Max.Y : place.Min.Y;
            else
                point.X = isAtLeft ? place.Max.X : place.Min.X;
        }

        return point;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
