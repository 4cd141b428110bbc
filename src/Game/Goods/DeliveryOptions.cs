using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>Determines which goods the player can deliver at a place, and which of them his tasks require.</summary>
public sealed class DeliveryOptions(ICurrencyController currencyController, ICharactersController charactersController,
    GoodsForTask taskGoods, ILocalizationSetter localizationSetter)
{
    public void Connect(TriggerZone zone, IGoodsReceiver place)
    {
        zone.HasUseFor = () => HasFor(place);
        if (place.IsPrice)
            zone.IsNeededForMission = () => taskGoods.IsNeededAt(zone);
        if (zone.CanvasTriggerZone is CanvasDelivery sign)
        {
            localizationSetter.InitLocalizable(sign.Lot);

            // Called repeatedly, since customers may take goods and free up space while the hero stands there.
            sign.Find = () =>
            {
                var isForTask = HasOnlyTaskGoods(place, zone);
                List<CurrencyAmount> owned = [.. place.AcceptedGoods
                    .Select(good => new CurrencyAmount(good, isForTask ? Owned(good) : CountSpare(good, zone)))
                    .Where(static good => good.Amount > 0)];
                List<CurrencyAmount> taken = [.. owned
                    .Select(good => new CurrencyAmount(good.Currency, Math.Min(good.Amount, place.GetAcceptedAmount(good.Id))))
                    .Where(static good => good.Amount > 0)];

                // If the place is full, lists what the player has left.
                return taken.Count > 0
                    ? new DeliverableGoods(taken, place.PriceOf, isFull: false, isForTask)
                    : new DeliverableGoods(owned, place.PriceOf, isFull: true, isForTask: false);
            };
        }
    }

    /// <summary>
    /// Whether the place takes goods now that the player's tasks require elsewhere, since he has no others for it.
    /// </summary>
    public bool TakesTaskGoods(IGoodsReceiver place, TriggerZone? zone) => HasFor(place) && HasOnlyTaskGoods(place, zone);

    /// <summary>Amount that the player's tasks don't require, or require in this zone.</summary>
    public long CountSpare(CurrencyData good, TriggerZone? zone = null) =>
        charactersController.GetStackAmount(good) + CountSpareBalance(good, zone);

    /// <summary>The same without the goods on the hero's back.</summary>
    public long CountSpareBalance(CurrencyData good, TriggerZone? zone) => Math.Max(0,
        currencyController.GetAmount(good.Id) - (taskGoods.IsNeededAt(zone) ? 0 : taskGoods.GetRequired(good.Id)));

    private bool HasOnlyTaskGoods(IGoodsReceiver place, TriggerZone? zone) =>
        place.AcceptedGoods.All(good => CountSpare(good, zone) == 0);

    private bool HasFor(IGoodsReceiver place) => place.AcceptedAmounts.Any(wanted => currencyController.HasCurrency(wanted.Id)
        || (!place.IsPrice && charactersController.GetStackAmount(wanted.Currency!) > 0));

    private long Owned(CurrencyData good) =>
        currencyController.GetAmount(good.Id) + charactersController.GetStackAmount(good);
}
