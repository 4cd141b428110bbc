using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Health over buildings that have been hit.</summary>
/// <param name="written">Where others are written already; in pixels.</param>
internal sealed class BuildingHealthBars(UiCharactersIndicatorView view, ScreenPlaces places, RisingRoom room,
    GameData gameData, List<Rect> written)
{
    private const float SamePlace = 0.1f;

    /// <summary>Units from the middle of a building to before its walls: it doesn't hide itself.</summary>
    private const float Face = 3;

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
        _bars.Add(building, new Entry(bar, list));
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
            var place = PlaceOver(building);
            // It would seem to belong to what stands before it.
            var face = place + Face * Vector3.Normalize(view.Loop.Module<MainCamera>().View.Position - place);
            bar.FadeGroup.Alpha = IsGone(building) || view.Loop.Module<ThingsInTheWay>().Hide(face) ? 0 : 1;
            if (bar.FadeGroup.Alpha == 0)
                continue;
            bar.Slider.Fill = bar.SliderLazy.Fill = target.GetHealthSlider;
            bar.TextHealth.Value = ((int)target.CurrentHealth).ToFormatNumber();
            places.Put(bar, place);
            room.AddBar(place);
            Rise(bar);
        }
    }

    /// <returns>The building at this place, if there is one.</returns>
    public GameEntity? At(Vector3 target)
    {
        foreach (var building in _bars.Keys)
        {
            if (building.HasBuildingTarget && PlaceOver(building) is var over
                && MathF.Abs(over.X - target.X) + MathF.Abs(over.Z - target.Z) < SamePlace)
                return building;
        }

        return null;
    }

    /// <summary>It stands in the player's way, who doesn't see it: numbers would hang in the air.</summary>
    public static bool IsGone(GameEntity building) =>
        building.BuildingView.BuildingView.Object.GetInChildren<MeshRenderer>() is { Presence: 0 };

    /// <returns>Where its health is written.</returns>
    public Vector3 PlaceOver(GameEntity building) => building.BuildingView.BuildingView.Transform.Position
        + new Vector3(0, building.BuildingTarget.Data.HealthBarOffsetY ?? gameData.healsBarBuildingOffsetY, 0);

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

    private sealed record Entry(UiHealthBarIndicatorView Bar, UiCollection<UiHealthBarIndicatorView> List);
}
