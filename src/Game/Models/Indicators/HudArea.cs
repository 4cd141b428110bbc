using System.Numerics;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Game.Models.Indicators;

/// <summary>A part of the screen that is always covered: arrows and signs of the world keep clear of it.</summary>
public sealed class HudArea : SceneComponent
{
    private readonly Vector3[] _corners = new Vector3[4];

    /// <summary>In pixels from the bottom left.</summary>
    internal Rect Place
    {
        get
        {
            ((RectTransform)Transform).GetWorldCorners(_corners);
            var (min, max) = (_corners[0], _corners[0]);
            foreach (var corner in _corners)
                (min, max) = (Vector3.Min(min, corner), Vector3.Max(max, corner));
            return Rect.FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
        }
    }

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

    /// <summary>The nearest place to the side of or below what covers a point.</summary>
    /// <param name="gap">Pixels to keep from it.</param>
    public Vector2 MoveAside(Vector2 point, float gap)
    {
        foreach (var area in _areas)
        {
            var place = area.Place.Inset(-gap);
            if (!place.Contains(point))
                continue;
            // The HUD hangs at the upper edge: there is always room below it.
            var isAtLeft = place.Center.X < Loop.Module<Engine.Drawing.Screen>().Size.X / 2;
            var beside = isAtLeft ? place.Max.X - point.X : point.X - place.Min.X;
            var below = point.Y - place.Min.Y;
            if (below <= beside)
                point.Y = place.Min.Y;
            else
                point.X = isAtLeft ? place.Max.X : place.Min.X;
        }

        return point;
    }

    internal void Add(HudArea area) => _areas.Add(area);

    internal void Remove(HudArea area) => _areas.Remove(area);
}
