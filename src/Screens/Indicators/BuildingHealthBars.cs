using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Health bars of buildings that were damaged.</summary>
/// <param name="occupiedAreas">Areas of the screen that are already occupied, in pixels.</param>
internal sealed class BuildingHealthBars(
    UiCharactersIndicatorView view,
    WorldToScreenPlacer worldToScreenPlacer,
    FloatingNumberLayout layout,
    GameData gameData,
    List<Rect> occupiedAreas)
{
    private const float PositionTolerance = 0.1f;

    /// <summary>
    /// Distance from the centre of a building towards the camera at which occlusion is tested, in world units, so that the
    /// building doesn't hide its own health bar.
    /// </summary>
    private const float OcclusionOffset = 3;

    /// <summary>Maximum distance by which a bar is moved up, as a multiple of its height.</summary>
    private const float MaxRise = 4;

    private readonly Dictionary<GameEntity, UiHealthBarIndicatorView> _bars = [];

    public void Add(GameEntity building)
    {
        if (_bars.ContainsKey(building))
            return;

        // Not the large bars for bosses, which have a fixed position on the screen.
        var bar = view.CollectionUiHealthBarIndicatorsEnemy.AddItem();
        bar.Object.Active = false;

        // Bars are reused, and some units have no number.
        bar.TextHealth.Object.Active = true;
        bar.Slider.Fill = 1;
        _bars.Add(building, bar);
    }

    public void Remove(GameEntity building)
    {
        if (_bars.Remove(building, out var bar))
            view.CollectionUiHealthBarIndicatorsEnemy.RemoveItem(bar);
    }

    public void Place()
    {
        foreach (var (building, bar) in _bars)
        {
            if (!building.HasBuildingTarget)
                continue;

            var target = building.BuildingTarget.Data;
            bar.Object.Active = target.GetHealthSlider < 1;
            if (!bar.Object.Active)
                continue;

            var position = GetBarPosition(building);

            // In front of another object, the bar would seem to belong to it.
            var cameraPosition = view.Loop.Module<MainCamera>().View.Position;
            var testedPosition = position + OcclusionOffset * Vector3.Normalize(cameraPosition - position);
            var isVisible = !HasFadedOut(building) && !view.Loop.Module<Occluders>().IsHidden(testedPosition);
            bar.FadeGroup.Alpha = isVisible ? 1 : 0;
            if (!isVisible)
                continue;

            var healthFraction = target.GetHealthSlider;
            bar.SliderLazy.Fill = healthFraction;
            bar.Slider.Fill = healthFraction;

            // Rounded up, so that a building that still stands never shows 0.
            bar.TextHealth.Value = ((int)MathF.Ceiling(target.CurrentHealth)).ToFormatNumber();

            worldToScreenPlacer.Put(bar, position);
            layout.AddBar(position);
            MoveUp(bar);
        }
    }

    /// <returns>The building whose health bar is above this position, or null.</returns>
    public GameEntity? FindByBarPosition(Vector3 target)
    {
        foreach (var building in _bars.Keys)
        {
            if (!building.HasBuildingTarget)
                continue;

            var barPosition = GetBarPosition(building);
            var distance = MathF.Abs(barPosition.X - target.X) + MathF.Abs(barPosition.Z - target.Z);
            if (distance < PositionTolerance)
                return building;
        }

        return null;
    }

    /// <summary>Whether the building has faded out because it hides the hero. Numbers would then hang in the air.</summary>
    public static bool HasFadedOut(GameEntity building) =>
        building.Building.Object.GetInChildren<MeshRenderer>() is { Visibility: 0 };

    /// <returns>World position of the building's health bar.</returns>
    public Vector3 GetBarPosition(GameEntity building) => building.Building.Transform.Position
        + new Vector3(0, building.BuildingTarget.Data.HealthBarOffsetY ?? gameData.healsBarBuildingOffsetY, 0);

    /// <summary>
    /// Moves a bar up so that it covers no other one. If it would be too far from its building or cover the HUD, it is hidden
    /// instead.
    /// </summary>
    private void MoveUp(UiHealthBarIndicatorView bar)
    {
        var bounds = bar.RectOf().WorldBounds;
        var rise = 0f;
        foreach (var area in occupiedAreas)
        {
            if (!area.Overlap(GetRaised(bounds, rise)).IsEmpty)
                rise = area.Max.Y - bounds.Min.Y;
        }

        var raisedBounds = GetRaised(bounds, rise);
        if (rise > MaxRise * bounds.Height || view.Loop.Module<HudAreas>().Covers(raisedBounds))
        {
            bar.FadeGroup.Alpha = 0;
            return;
        }

        bar.Transform.Position += new Vector3(0, rise, 0);
        occupiedAreas.Add(raisedBounds);
    }

    private static Rect GetRaised(Rect bounds, float rise) => bounds with { Min = bounds.Min + new Vector2(0, rise) };
}
