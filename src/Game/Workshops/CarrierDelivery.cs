using Game.Goods;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Workshops;

/// <summary>Moves goods from a carrier's back to the stock of a building.</summary>
public sealed class CarrierDelivery(CurrencyFlights currencyFlights)
{
    private readonly Subject<CurrencyAmount> _onHeroDelivery = new();

    /// <summary>Raised for each item on the hero's back that a building has received.</summary>
    public Observable<CurrencyAmount> OnHeroDelivery => _onHeroDelivery;

    /// <summary>
    /// Starts to unload everything that the stock has space for. Called in every frame while the carrier stands there.
    /// The next batch of a kind starts when the last one has arrived.
    /// </summary>
    /// <returns>Whether goods are on their way.</returns>
    public bool Unload(CharacterView carrier, Stock stock, Transform dropPoint)
    {
        if (!carrier.IsEmptyStack())
        {
            foreach (var space in stock.SpaceLeft)
                Unload(carrier, stock[space.Id], space.Amount, dropPoint);
        }

        var isBusy = stock.Goods.Any(static good => good.SpendCurrencyTween is not null);
        if (isBusy)
            carrier.HideMaxStackIndicator();
        return isBusy;
    }

    private void Unload(CharacterView carrier, CurrencyWallet good, long spaceLeft, Transform dropPoint)
    {
        if (good.SpendCurrencyTween is not null)
            return;

        var items = new List<LootAnimation>();
        foreach (var item in carrier.GetLootAnimationsFromStackByCurrencyId(good.CurrencyId))
        {
            spaceLeft -= item.CurrencyAmount!.Amount;
            if (spaceLeft < 0)
                break;

            items.Add(item);
        }

        if (items.Count == 0)
            return;

        good.SpendCurrencyTween = currencyFlights.DropCurrencyByLootListInCurrencyView(good, items, dropPoint,
            carrier.IsMainPlayer, Receive, Complete);

        void Receive(LootAnimation item)
        {
            carrier.RemoveLootFromStack(item);
            good.IncrementProgress(item.CurrencyAmount!.Amount);
            if (carrier.IsMainPlayer)
                _onHeroDelivery.OnNext(item.CurrencyAmount);
        }

        void Complete()
        {
            good.SpendCurrencyTween = null;
            carrier.ReApplyStack();
        }
    }
}
