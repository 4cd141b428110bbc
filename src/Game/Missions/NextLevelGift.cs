using Game.Goods;
using Game.Tables;
using Game.World;

namespace Game.Missions;

/// <summary>
/// Gives a player who has nothing left to build the experience for the next level. Otherwise he would be stuck.
/// </summary>
public sealed class NextLevelGift(IPlayerService playerService, ICurrencyController currencyController)
{
    public void Give()
    {
        playerService.GetLevelByXp(out var requiredXp);
        var missingXp = requiredXp - playerService.GetDifferenceXp();
        if (missingXp > 0 && currencyController.GetXpCurrencyData() is { } xp)
            currencyController.AddCurrency(new CurrencyAmount(xp, missingXp));
    }
}
