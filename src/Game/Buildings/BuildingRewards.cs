using Engine.Scenes;
using Game.Goods;

namespace Game.Buildings;

/// <summary>Pays what a finished building or level brings.</summary>
public sealed class BuildingRewards(ICurrencyController currencyController, CounterFlights flights)
{
    public void PayBuild(BuildingView view) => Pay(view, view.BuildingData.AddCurrencyOnBuild,
        view.Entity.HasBuildTrigger ? view.Entity.BuildTrigger.Data.BuildTriggerZone?.Transform : null);

    public void PayUpgrade(BuildingView view)
    {
        if (view.UpgradeData?.HasDataForLevel(view.Level - 1, out var reached) != true)
            return;
        Pay(view, reached!.AddCurrencyOnUpgrade,
            view.Entity.HasUpgradeTrigger ? view.Entity.UpgradeTrigger.Data.UpgradeTriggerZone?.Transform : null);
    }

    private void Pay(BuildingView view, IReadOnlyList<CurrencyAmount> rewards, Transform? zone)
    {
        if (view.IsEnemy || view.Level <= 0)
            return;
        foreach (var amount in rewards)
        {
            if (amount.Currency is not { } currency || amount.Amount <= 0)
                continue;
            // Experience is worth watching on its way to the castle's star.
            if (currency.HasXp)
                flights.SpendToResourcePanel(amount, zone ?? view.Transform);
            else
                currencyController.AddCurrency(amount, playSound: true, skipConverted: false, skipSendAnalytics: false);
        }
    }
}
