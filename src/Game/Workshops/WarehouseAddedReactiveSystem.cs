using Game.Buildings;
using Game.Rewards;
using R3;

namespace Game.Workshops;

/// <summary>Opens the window with the contents of all piles while the hero is in the warehouse's zone.</summary>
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
