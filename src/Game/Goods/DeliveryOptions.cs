using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>Determines which goods the player can deliver at a place, and which of them his current task requires.</summary>
public sealed class DeliveryOptions(ICurrencyController currencyController, ICharactersController charactersController,
    GoodsForTask taskGoods, ILocalizationSetter localizationSetter)
{
    public void Connect(TriggerZone zone, IGoodsReceiver place)
    {
        zone.HasUseFor = () => HasFor(place);
        if (zone.CanvasTriggerZone is CanvasDelivery sign)
        {
            localizationSetter.InitLocalizable(sign.Lot);
            // Called repeatedly, since customers may take goods and free up space while the hero stands there.
            sign.Find = () =>
            {
                // Lists what the place will take. If it is full, lists what the player has left.
                var isFull = !HasFor(place);
                var goods = place.AcceptedGoods.Select(good => new CurrencyAmount(good,
                    Math.Min(Owned(good), isFull ? long.MaxValue : place.GetAcceptedAmount(good.Id))));
                return new DeliverableGoods([.. goods.Where(static good => good.Amount > 0)
                    .OrderByDescending(good => IsNeeded(good.Id))], place.PriceOf, isFull, IsNeeded);
            };
        }

        bool IsNeeded(string good) => taskGoods.GetRequired(good) > 0 && !taskGoods.IsPaidAt(zone);
    }

    /// <summary>Amount that the current task doesn't require.</summary>
    public long Count(CurrencyData good) => Owned(good) - taskGoods.GetRequired(good.Id);

    private bool HasFor(IGoodsReceiver place) => place.AcceptedAmounts.Any(wanted => Owned(wanted.Currency!) > 0);

    private long Owned(CurrencyData good) =>
        currencyController.GetAmount(good.Id) + charactersController.GetStackAmount(good);
}
