using Game.Buildings;
using Game.Rewards;
using R3;

namespace Game.Workshops;

/// <summary>Whoever comes to the warehouse sees what lies in all piles.</summary>
public sealed class WarehouseAddedReactiveSystem(GameContext context, IUiRewardedKeepsViewPresenter window)
    : ABuildingRoleSystem(context, GameMatcher.Warehouse)
{
    protected override void Connect(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        if (entity.Warehouse.Data.ActivateTriggerZone is not { } zone)
            return;
        zone.OnActivate.Subscribe(_ => window.Open(hasSendAnalytics: false)).EndWith(building);
        zone.OnDeactivate.Subscribe(_ => window.Close()).EndWith(building);
    }
}
