using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Health over buildings that have been hit.</summary>
/// <param name="written">Where others are written already; in pixels.</param>
internal sealed class BuildingHealthBars(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room,
    GameData gameData, List<Rect> written)
{
    private const float SamePlace = 0.1f;

    /// <summary>Units of the world above a roof.</summary>
    private const float Gap = 0.3f;

    /// <summary>Of its height.</summary>
    private const float MostRise = 4;

    private readonly Dictionary<GameEntity, Entry> _bars = [];

    public void Add(GameEntity building)
    {
        if (_bars.ContainsKey(building))
            return;
        var list = building is { HasBuildingTarget: true, BuildingTarget.Data.IsHeightPriorityTarget: true }
            ? view.CollectionUiHealthBarIndicatorsEnemyBig
            : view.CollectionUiHealthBarIndicatorsEnemy;
        var bar = list.AddItem();
        bar.Object.Active = false;
        // A raider who had it before may have gone without.
        bar.TextHealth.Object.Active = true;
        bar.Slider.Fill = 1;
        _bars.Add(building, new Entry(building, bar, list));
    }

    public void Remove(GameEntity building)
    {
        if (_bars.Remove(building, out var entry))
            entry.List.RemoveItem(entry.Bar);
    }

    public void Place()
    {
        foreach (var (building, entry) in _bars)
        {
            if (!building.HasBuildingTarget)
                continue;
            var (target, bar) = (building.BuildingTarget.Data, entry.Bar);
            bar.Object.Active = target.GetHealthSlider < 1;
            if (!bar.Object.Active)
                continue;
            if (bar.Slider.Fill != target.GetHealthSlider)
                bar.Strike();
            var (place, isSeen) = PlaceOver(entry);
            bar.FadeGroup.Alpha = isSeen ? bar.Freshness : 0;
            bar.Slider.Fill = bar.SliderLazy.Fill = target.GetHealthSlider;
            bar.TextHealth.Value = ((int)target.CurrentHealth).ToFormatNumber();
            places.Put(bar, place);
            if (bar.FadeGroup.Alpha == 0)
                continue;
            room.AddBar(place);
            Rise(bar);
        }
    }

    /// <returns>Where the health of the building at this place is written, and whether it is seen, if there is one.</returns>
    public (Vector3 Place, bool IsSeen)? PlaceAt(Vector3 target)
    {
        foreach (var (building, entry) in _bars)
        {
            if (building.HasBuildingTarget && PlaceOver(entry) is var over
                && MathF.Abs(over.Place.X - target.X) + MathF.Abs(over.Place.Z - target.Z) < SamePlace)
                return over;
        }

        return null;
    }

    /// <summary>Above what it would cover. Farther up nobody would know whose it is.</summary>
    private void Rise(UiHealthBarIndicatorView bar)
    {
        var own = bar.RectOf().WorldBounds;
        var rise = 0f;
        foreach (var other in written)
        {
            if (!other.Overlap(own with { Min = own.Min + new Vector2(0, rise) }).IsEmpty)
                rise = other.Max.Y - own.Min.Y;
        }

        if (rise > MostRise * own.Height)
        {
            bar.FadeGroup.Alpha = 0;
            return;
        }

        bar.Transform.Position += new Vector3(0, rise, 0);
        written.Add(own with { Min = own.Min + new Vector2(0, rise) });
    }

    /// <returns>
    /// Lower over what is left of a building that makes way for the view; not seen where nothing is.
    /// </returns>
    private (Vector3 Place, bool IsSeen) PlaceOver(Entry entry)
    {
        var height = entry.Building.BuildingTarget.Data.HealthBarOffsetY ?? gameData.healsBarBuildingOffsetY;
        var seen = entry.Parts.Find(static part => part is { IsRunning: true, IsThere: true });
        if (seen is not null && seen != entry.Parts[0])
            height = MathF.Min(height, seen.Mesh.Bounds.Max.Y * seen.Transform.WorldScale.Y + Gap);
        return (entry.Building.BuildingView.BuildingView.Transform.Position + new Vector3(0, height, 0), seen is not null);
    }

    private sealed record Entry(GameEntity Building, UiHealthBarIndicatorView Bar, UiCollection<UiHealthBarIndicatorView> List)
    {
        /// <summary>Of the building, and what takes its place while it makes way. It has them before anybody strikes it.</summary>
        public List<MeshRenderer> Parts =>
            field ??= Building.BuildingView.BuildingView.LevelView.Object.GetAllInChildren<MeshRenderer>(withInactive: true);
    }
}
