using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>Determines which goods the player can deliver at a place, and which of them his tasks require.</summary>
public sealed class DeliveryOptions(ICurrencyController currencyController, ICharactersController charactersController,
    GoodsForTask goodsForTask, ILocalizationSetter localizationSetter)
{
    /// <summary>Sets what the zone and its sign tell about the goods that the player can deliver there.</summary>
    public void Connect(TriggerZone zone, IGoodsReceiver receiver)
    {
        zone.IsUseful = () => HasGoodsFor(receiver);
        if (receiver.IsPrice)
            zone.IsNeededForMission = () => goodsForTask.IsNeededAt(zone);

        if (zone.CanvasTriggerZone is CanvasDelivery sign)
        {
            localizationSetter.InitLocalizable(sign.Lot);

            // Called repeatedly, since customers may take goods and free up space while the hero stands there.
            sign.FindGoods = () => FindDeliverableGoods(receiver, zone);
        }
    }

    /// <summary>
    /// Whether the place takes goods now that the player's tasks require elsewhere, since he has no others for it.
    /// </summary>
    public bool TakesTaskGoods(IGoodsReceiver receiver, TriggerZone? zone) =>
        HasGoodsFor(receiver) && HasOnlyTaskGoods(receiver, zone);

    /// <summary>Returns the amount that the player's tasks don't require, or require in this zone.</summary>
    public long CountSpare(CurrencyData good, TriggerZone? zone = null) =>
        charactersController.GetStackAmount(good) + CountSpareBalance(good, zone);

    /// <summary>Returns the same as <see cref="CountSpare"/>, but without the goods on the hero's back.</summary>
    public long CountSpareBalance(CurrencyData good, TriggerZone? zone)
    {
        var ownedAmount = currencyController.GetAmount(good.Id);
        var requiredAmount = goodsForTask.IsNeededAt(zone) ? 0 : goodsForTask.GetRequired(good.Id);
        return Math.Max(0, ownedAmount - requiredAmount);
    }

    private DeliverableGoods FindDeliverableGoods(IGoodsReceiver receiver, TriggerZone zone)
    {
        var isForTask = HasOnlyTaskGoods(receiver, zone);
        List<CurrencyAmount> availableGoods = [.. receiver.AcceptedGoods
            .Select(good => new CurrencyAmount(good, isForTask ? GetOwnedAmount(good) : CountSpare(good, zone)))
            .Where(static good => good.Amount > 0)];
        List<CurrencyAmount> acceptedGoods = [.. availableGoods
            .Select(LimitToAccepted)
            .Where(static good => good.Amount > 0)];

        // If there is no space left, lists what the player still has.
        return acceptedGoods.Count > 0
            ? new DeliverableGoods(acceptedGoods, receiver.GetPrice, isFull: false, isForTask)
            : new DeliverableGoods(availableGoods, receiver.GetPrice, isFull: true, isForTask: false);

        CurrencyAmount LimitToAccepted(CurrencyAmount good) =>
            new(good.Currency, Math.Min(good.Amount, receiver.GetAcceptedAmount(good.Id)));
    }

    private bool HasOnlyTaskGoods(IGoodsReceiver receiver, TriggerZone? zone) =>
        receiver.AcceptedGoods.All(good => CountSpare(good, zone) == 0);

    private bool HasGoodsFor(IGoodsReceiver receiver) => receiver.AcceptedAmounts.Any(amount =>
        currencyController.HasCurrency(amount.Id)
        || (!receiver.IsPrice && charactersController.GetStackAmount(amount.Currency!) > 0));

    private long GetOwnedAmount(CurrencyData good) =>
        currencyController.GetAmount(good.Id) + charactersController.GetStackAmount(good);
}
