using Game.Buildings;
using Game.Rewards;
using Game.World;
using R3;

namespace Game.Workshops;

/// <summary>Opens the window with the contents of all piles while the hero is in the warehouse's zone.</summary>
public sealed class WarehouseAddedReactiveSystem(GameContext gameContext, IUiRewardedKeepsViewPresenter rewardedKeepsWindow)
    : AWindowZoneSystem(gameContext, GameMatcher.Warehouse), IInitializeSystem
{
    public void Initialize()
    {
        OnActivateZone.Subscribe(_ => rewardedKeepsWindow.Open(hasSendAnalytics: false));
        OnDeactivateZone.Subscribe(_ => rewardedKeepsWindow.Close());
    }

    protected override TriggerZone? GetZone(GameEntity entity) => entity.Warehouse.Data.ActivateTriggerZone;
}
