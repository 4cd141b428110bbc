/*
 * Connects a warehouse's trigger zone to the window of piles once its entity has the Warehouse
 * component and a building view. Entering opens the window, leaving closes it, and the zone is
 * active only while the building's level isn't 0. The subscriptions end with the building.
 */
using Engine.Entities;
using Engine.Scenes;
using Game.UiViews;
using R3;

namespace Game.Systems.Buildings;

/// <summary>Whoever comes to the warehouse sees what lies in all piles.</summary>
public sealed class WarehouseAddedReactiveSystem(GameContext context, IUiRewardedKeepsViewPresenter window)
    : ReactiveSystem<GameEntity>(context)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Warehouse);

    protected override bool Filter(GameEntity entity) =>
        entity is { HasWarehouse: true, HasBuildingView: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var building = entity.BuildingView.BuildingView;
            if (entity.Warehouse.Data.ActivateTriggerZone is not { } zone)
                continue;
            zone.OnActivate.Subscribe(_ => window.Open(hasSendAnalytics: false)).EndWith(building);
            zone.OnDeactivate.Subscribe(_ => window.Close()).EndWith(building);
            building.OnLevelChange.Subscribe(level => zone.Object.Active = level != 0).EndWith(building);
            // Sets the starting state directly, so it doesn't depend on a level change being
            // reported first.
            zone.Object.Active = building.Level != 0;
        }
    }
}
