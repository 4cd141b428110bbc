using Game.Goods;
using Game.Rewards;

namespace Game.Buildings;

/// <summary>Raises a building from a window.</summary>
public sealed class LevelPurchase(ICurrencyController currencyController, IUpgradeProvider upgradeProvider,
    SignalBus signalBus)
{
    /// <param name="isFree">The player has earned it in another way.</param>
    public bool TryLevelUp(GameEntity entity, bool isFree)
    {
        // Since the window opened the goods may have gone elsewhere.
        if (!upgradeProvider.CanUpgrade(entity, out _) || !currencyController.HasUpgradePrice(entity, out var price)
            || price is null || (!isFree && !currencyController.TryPay(price)))
            return false;
        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        if (!isFree)
            signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingUpgraded));
        return true;
    }
}
