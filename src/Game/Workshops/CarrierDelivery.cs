using Game.Goods;
using Game.Units;

namespace Game.Workshops;

/// <summary>Unloads what somebody has on his back into the stock of a building.</summary>
public sealed class CarrierDelivery(CurrencyFlights flights)
{
    /// <summary>Called in every frame in which he stands there: one batch of each kind goes after the other.</summary>
    /// <returns>Whether something is on its way.</returns>
    public bool Unload(CharacterView carrier, Stock stock, Transform place)
    {
        // What is hidden never arrives.
        if (carrier.Object.IsActiveInHierarchy && !carrier.IsEmptyStack())
        {
            foreach (var room in stock.Room)
                Unload(carrier, stock[room.Id], room.Amount, place);
        }

        var isBusy = stock.Goods.Any(static good => good.SpendCurrencyTween is not null);
        if (isBusy)
            carrier.HideMaxStackIndicator();
        return isBusy;
    }

    private void Unload(CharacterView carrier, CurrencyWallet good, long room, Transform place)
    {
        if (good.SpendCurrencyTween is not null)
            return;
        var load = new List<LootAnimation>();
        foreach (var item in carrier.GetLootAnimationsFromStackByCurrencyId(good.CurrencyId))
        {
            room -= item.CurrencyAmount!.Amount;
            if (room < 0)
                break;
            load.Add(item);
        }

        if (load.Count == 0)
            return;
        good.SpendCurrencyTween = flights.DropCurrencyByLootListInCurrencyView(good, load, place,
            carrier.IsMainPlayer, (_, item) =>
            {
                carrier.RemoveLootFromStack(item);
                good.IncrementProgress(item.CurrencyAmount!.Amount);
            }, _ =>
            {
                good.SpendCurrencyTween = null;
                carrier.ReApplyStack();
            });
    }
}
