/*
 * Adds up what the player sells of one currency from the start of the step, and completes when the
 * sum reaches the amount.
 */
using Game.Tables;
using Game.Trade;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: sell an amount of a currency on the market.</summary>
public sealed class TsCheckMarketSell : TutorialStep
{
    [Inject]
    private readonly IExchangeService _exchangeService = null!;

    private long _soldAmount;

    public required CurrencyAmount Currency { get; init; }

    public required Transform TargetForIndicator { get; init; }

    protected override void ActivateStep()
    {
        if (!Currency.IsValid)
        {
            // No sale could be counted towards an invalid currency, so the step ends instead of
            // waiting.
            Log.Error($"tutorial step {Object.Name} error : currency is not valid", this);
            Complete();
            return;
        }

        PointTo(TargetForIndicator);
        _exchangeService.OnExchange.Where(trade => trade.SpendCurrency.Id == Currency.Id).Subscribe(trade =>
        {
            // With an amount of 10, sales of 4, 4 and 3 complete the step at the third, with 11.
            _soldAmount += trade.SpendCurrency.Amount;
            if (_soldAmount >= Currency.Amount)
                Complete();
        }).AddTo(Disposable);
    }
}
