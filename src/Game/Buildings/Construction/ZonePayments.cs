using Game.Goods;
using Game.World;

namespace Game.Buildings;

/// <summary>Creates and keeps one <see cref="ZonePayment"/> for each building.</summary>
public sealed class ZonePayments(ICurrencyController currencyController, GoodsForTask taskGoods, PaymentZones paymentZones,
    SignalBus signalBus)
{
    private readonly Dictionary<BuildingView, ZonePayment> _payments = [];

    public ZonePayment Of(BuildingView building, TriggerZone? zone, CanvasBuild? sign)
    {
        if (!_payments.TryGetValue(building, out var payment))
            _payments.Add(building,
                payment = new ZonePayment(building.Transform, zone, sign, currencyController, signalBus));
        return payment;
    }

    /// <summary>Connects a payment to the trigger zone in which the hero pays it.</summary>
    public void Offer(ZonePayment payment, TriggerZone zone)
    {
        zone.HasUseFor = () => payment.AcceptedAmounts.Any(price => currencyController.HasCurrency(price.Id));
        zone.IsNeededForMission = () => taskGoods.IsPaidAt(zone);
        paymentZones.Connect(zone);
    }
}
