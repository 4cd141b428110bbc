using Game.Goods;

namespace Game.Buildings;

/// <summary>Pays what a finished building or level brings.</summary>
public sealed class BuildingRewards(ICurrencyController currencyController, CounterFlights flights,
    GoodsUnderway underway)
{
    public void PayBuild(BuildingView view) => Pay(view, view.BuildingData.AddCurrencyOnBuild,
        view.Entity.HasBuildTrigger ? view.Entity.BuildTrigger.Data.BuildTriggerZone?.Transform : null);

    /// <summary>
    /// The level has risen: what it brings is the player's from now on, though he sees it only when the show is over.
    /// </summary>
    public void PrepareUpgrade(BuildingView view)
    {
        foreach (var amount in OfUpgrade(view).Where(amount => IsPaid(view, amount)))
            underway.Note(amount);
    }

    public void PayUpgrade(BuildingView view) => Pay(view, OfUpgrade(view),
        view.Entity.HasUpgradeTrigger ? view.Entity.UpgradeTrigger.Data.UpgradeTriggerZone?.Transform : null);

    private static IReadOnlyList<CurrencyAmount> OfUpgrade(BuildingView view) =>
        view.UpgradeData?.HasDataForLevel(view.Level - 1, out var reached) == true ? reached!.AddCurrencyOnUpgrade : [];

    private static bool IsPaid(BuildingView view, CurrencyAmount amount) =>
        view is { IsEnemy: false, Level: > 0 } && amount is { Currency: not null, Amount: > 0 };

    private void Pay(BuildingView view, IReadOnlyList<CurrencyAmount> rewards, Transform? zone)
    {
        foreach (var amount in rewards.Where(amount => IsPaid(view, amount)))
        {
            underway.Settle(amount);
            // Experience is worth watching on its way to the castle's star.
            if (amount.Currency!.HasXp)
                flights.SpendToResourcePanel(amount, zone ?? view.Transform);
            else
                currencyController.AddCurrency(amount, playSound: true, skipConverted: false, skipSendAnalytics: false);
        }
    }
}
