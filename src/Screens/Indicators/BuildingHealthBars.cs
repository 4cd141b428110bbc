using System.Numerics;
using Game.Settings;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Health over buildings that have been hit.</summary>
internal sealed class BuildingHealthBars(UiCharactersIndicatorView view, ScreenPlaces places, GameData gameData)
{
    private readonly Dictionary<GameEntity, (UiHealthBarIndicatorView Bar, UiCollection<UiHealthBarIndicatorView> List)> _bars = [];

    public void Add(GameEntity building)
    {
        if (_bars.ContainsKey(building))
            return;
        var list = building is { HasBuildingTarget: true, BuildingTarget.Data.IsHeightPriorityTarget: true }
            ? view.CollectionUiHealthBarIndicatorsEnemyBig
            : view.CollectionUiHealthBarIndicatorsEnemy;
        var bar = list.AddItem();
        bar.Object.Active = false;
        _bars.Add(building, (bar, list));
    }

    public void Remove(GameEntity building)
    {
        if (_bars.Remove(building, out var entry))
            entry.List.RemoveItem(entry.Bar);
    }

    public void Place()
    {
        foreach (var (building, (bar, _)) in _bars)
        {
            if (!building.HasBuildingTarget)
                continue;
            var target = building.BuildingTarget.Data;
            bar.Object.Active = target.GetHealthSlider < 1;
            if (!bar.Object.Active)
                continue;
            bar.Slider.Fill = bar.SliderLazy.Fill = target.GetHealthSlider;
            bar.TextHealth.Value = ((int)target.CurrentHealth).ToFormatNumber();
            places.Put(bar, building.BuildingView.BuildingView.Transform.Position
                + new Vector3(0, gameData.healsBarBuildingOffsetY, 0));
        }
    }
}
