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
        if (!upgradeProvider.CanUpgrade(entity, out _) || !currencyController.HasUpgradePrice(entity, out var price)
            || price is null)
        {
            return false;
        }

        // The player may have spent the resources since the window was opened.
        if (!isFree && !currencyController.TryPay(price))
            return false;

        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        if (!isFree)
            signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingUpgraded));
        return true;
    }
}
