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
                // If the place is full, lists what the player has left.
                var isFull = !HasFor(place);
                var isForTask = TakesOnlyTaskGoods(place, zone);
                var goods = place.AcceptedGoods.Select(good => new CurrencyAmount(good, isFull ? Owned(good)
                    : Math.Min(isForTask ? Owned(good) : CountSpare(good, zone), place.GetAcceptedAmount(good.Id))));
                return new DeliverableGoods([.. goods.Where(static good => good.Amount > 0)], place.PriceOf, isFull, isForTask);
            };
        }
    }

    /// <summary>Whether there is only space left for goods that the current task requires elsewhere.</summary>
    public bool TakesOnlyTaskGoods(IGoodsReceiver place, TriggerZone? zone) =>
        HasFor(place) && place.AcceptedAmounts.All(wanted => CountSpare(wanted.Currency!, zone) == 0);

    /// <summary>Amount that the current task doesn't require, or requires in this zone.</summary>
    public long CountSpare(CurrencyData good, TriggerZone? zone = null) =>
        charactersController.GetStackAmount(good) + CountSpareBalance(good, zone);

    /// <summary>The same without the goods on the hero's back.</summary>
    public long CountSpareBalance(CurrencyData good, TriggerZone? zone) => Math.Max(0,
        currencyController.GetAmount(good.Id) - (taskGoods.IsPaidAt(zone) ? 0 : taskGoods.GetRequired(good.Id)));

    private bool HasFor(IGoodsReceiver place) => place.AcceptedAmounts.Any(wanted => Owned(wanted.Currency!) > 0);

    private long Owned(CurrencyData good) =>
        currencyController.GetAmount(good.Id) + charactersController.GetStackAmount(good);
}
