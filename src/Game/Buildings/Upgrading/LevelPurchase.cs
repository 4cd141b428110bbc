using Game.Goods;
using Game.Online;

namespace Game.Buildings;

/// <summary>Buys the next level of a building from a window.</summary>
public sealed class LevelPurchase(ICurrencyController currencyController, IUpgradeProvider upgradeProvider,
    SignalBus signalBus)
{
    /// <param name="isFree">Whether the player gets the level without paying.</param>
    public bool TryLevelUp(GameEntity entity, bool isFree)
    {
        // The player may have spent the resources since the window was opened.
        if (!upgradeProvider.CanUpgrade(entity, out _) || !currencyController.HasUpgradePrice(entity, out var price)
            || price is null || (!isFree && !currencyController.TryPay(price)))
        {
            return false;
        }

        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        if (!isFree)
            signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingUpgraded));
        return true;
    }
}
