using Game.Goods;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>Gives the player the rewards for new buildings and upgrades.</summary>
public sealed class BuildingRewards(ICurrencyController currencyController, CounterFlights counterFlights,
    GoodsInTransit goodsInTransit)
{
    public void GiveBuildReward(BuildingView view)
    {
        var zone = view.Entity.HasBuildTrigger ? view.Entity.BuildTrigger.Data.BuildTriggerZone : null;
        Give(view, view.BuildingData.AddCurrencyOnBuild, zone);
    }

    /// <summary>
    /// Saves the reward as soon as the level has changed. The player sees it only after the upgrade animation, and would
    /// lose it if he quit before.
    /// </summary>
    public void SaveUpgradeReward(BuildingView view)
    {
        foreach (var amount in GetUpgradeRewards(view).Where(amount => IsRewardValid(view, amount)))
            goodsInTransit.AddTransaction(amount);
    }

    public void GiveUpgradeReward(BuildingView view)
    {
        var rewards = GetUpgradeRewards(view);
        var zone = view.Entity.HasUpgradeTrigger ? view.Entity.UpgradeTrigger.Data.UpgradeTriggerZone : null;
        Give(view, rewards, zone);
    }

    /// <summary>Returns the rewards for the current level. The data of an upgrade belongs to the level before it.</summary>
    private static IReadOnlyList<CurrencyAmount> GetUpgradeRewards(BuildingView view) =>
        view.UpgradeData?.HasDataForLevel(view.Level - 1, out var upgrade) == true ? upgrade!.AddCurrencyOnUpgrade : [];

    private static bool IsRewardValid(BuildingView view, CurrencyAmount amount) =>
        view is { IsEnemy: false, Level: > 0 } && amount is { Currency: not null, Amount: > 0 };

    private void Give(BuildingView view, IReadOnlyList<CurrencyAmount> rewards, TriggerZone? zone)
    {
        foreach (var amount in rewards.Where(amount => IsRewardValid(view, amount)))
        {
            goodsInTransit.RemoveTransaction(amount);

            // Experience is shown flying to the player's level.
            if (amount.Currency!.HasXp)
                counterFlights.SpendToResourcePanel(amount, zone?.Transform ?? view.Transform);
            else
                currencyController.AddCurrency(amount, playSound: true, skipConverted: false, skipSendAnalytics: false);
        }
    }
}
