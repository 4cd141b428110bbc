/*
 * Keeps the single open payment and, after Initialize, lets it continue with the currency's id
 * whenever currency is added.
 */
using Engine.Composition;
using Game.Controllers.Currencies;
using R3;

namespace Game.Systems.Buildings;

/// <summary>The hero pays in one zone at a time, however many he stands in.</summary>
public sealed class PayingHero(ICurrencyController currencyController) : IInitialize, IDisposable
{
    private ZonePayment? _payment;
    private IDisposable? _gains;

    public void Initialize() =>
        _gains = currencyController.OnCurrencyAdd.Subscribe(gain => _payment?.Continue(gain.Id));

    public void Dispose() => _gains?.Dispose();

    public void Enter(ZonePayment payment)
    {
        // The zone entered first keeps its turn until it is left or its object becomes inactive.
        if (_payment is { Zone.Object.IsActiveInHierarchy: true })
            return;
        _payment = payment;
        payment.Open();
    }

    public void Leave(ZonePayment payment)
    {
        // Leaving a zone that was turned away in Enter must not close the current payment.
        if (_payment != payment)
            return;
        _payment = null;
        payment.Close();
    }
}
