/*
 * Exchanges goods and money at the rates of the ResDisposeData table. GetInfo builds the rate,
 * Evaluate scales it to a fraction of what the player's balance covers, and the returned operation
 * calls Exchange, which does the payment. Evaluate itself changes no balance.
 */
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using R3;

namespace Game.Trade;

/// <inheritdoc cref="IExchangeService"/>
public sealed class ExchangeService(ICurrencyController currencyController, GameData gameData,
    IRewardProvider rewardProvider) : IExchangeService
{
    private readonly Subject<CurrencyExchangeData> _onExchange = new();

    public Observable<CurrencyExchangeData> OnExchange => _onExchange;

    public ExchangeInfo GetInfo(EExchangeType exchangeType, string currency)
    {
        var row = gameData.GetDataBase<ResDisposeData>().GetConvertByCurrencyId(currency)
            ?? throw new ArgumentException($"[ExchangeService] the market doesn't trade '{currency}'");
        return exchangeType switch
        {
            EExchangeType.Sell => new(currency, 1, row.CurrencyExchange, rewardProvider.GetSellPrice(row)),
            EExchangeType.Buy => new(row.CurrencyExchange, rewardProvider.GetBuyPrice(row), currency, 1),
            _ => throw new ArgumentOutOfRangeException(nameof(exchangeType)),
        };
    }

    public ExchangeOperation Evaluate(EExchangeType exchangeType, string sourceCurrency, float percents)
    {
        var info = GetInfo(exchangeType, sourceCurrency);
        var maxCount = (double)currencyController.GetAmount(info.SourceCurrency) / info.SourceCurrencyRate;
        // The cast drops fractions: a balance of 250 at a source rate of 100 covers 2.5 units, so
        // percents of 1 gives a count of 2 and a price of 200. A balance of 0 still gives 1, and
        // the operation then fails on payment.
        var count = Math.Max(1, (long)(maxCount * percents));
        var price = info.SourceCurrencyRate * count;
        var gain = info.DesiredCurrencyRate * count;
        return new ExchangeOperation(info, price, gain, CarryOut);

        // The amounts stay as evaluated, but the balance is only checked when this runs.
        bool CarryOut() => Exchange(
            new CurrencyAmount(gameData.GetCurrencyData(info.SourceCurrency), price),
            new CurrencyAmount(gameData.GetCurrencyData(info.DesiredCurrency), gain));
    }

    public bool Exchange(CurrencyAmount price, CurrencyAmount gain)
    {
        // The gain is checked first, because TryPay already takes the price when it succeeds.
        if (gain.Amount < 0 || !currencyController.TryPay(price))
            return false;

        currencyController.AddCurrency(gain);
        _onExchange.OnNext(new CurrencyExchangeData(gain, price));
        return true;
    }
}
