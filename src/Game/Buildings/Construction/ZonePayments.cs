using Engine.Composition;
using Engine.Scenes;
using Game.Goods;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>The payments of one kind of zone, one for each building, made when it is first asked for.</summary>
public sealed class ZonePayments(ICurrencyController currencyController, TaskGoods taskGoods, IInputProvider input,
    SignalBus signalBus)
{
    private readonly Dictionary<BuildingView, ZonePayment> _payments = [];

    public ZonePayment Of(BuildingView building, TriggerZone? zone, CanvasBuild? sign)
    {
        if (!_payments.TryGetValue(building, out var payment))
            _payments.Add(building, payment = new ZonePayment(zone, sign, currencyController, taskGoods, signalBus));
        return payment;
    }

    /// <summary>Whoever only looks at a price that he can't pay loses nothing. To pay a part he presses it.</summary>
    public void Offer(ZonePayment payment, TriggerZone zone, CanvasBuild? sign)
    {
        Func<bool> isMeant = () => payment.IsMeant || input.Chosen == zone;
        (zone.IsMeant, zone.HasUseFor) = (isMeant, () => payment.Wanted.Any());
        if (sign?.ButtonPart is not { } button)
            return;
        sign.TakesPart = () => !isMeant() && payment.Wanted.Any();
        button.Clicked.Subscribe(_ => input.GoTo(zone)).EndWith(zone);
    }
}
