using Game.Tables;
using R3;

namespace Game.Trade;

public enum EExchangeType
{
    Sell = 0,
    Buy = 1,
}

/// <summary>The rate at which one currency is exchanged for another.</summary>
public readonly record struct ExchangeInfo(string SourceCurrency, long SourceCurrencyRate, string DesiredCurrency,
    long DesiredCurrencyRate);

/// <summary>An exchange that can be carried out with <see cref="Invoke"/>.</summary>
/// <param name="Exchange">Carries out the exchange. Returns false if the player can't pay for it any more.</param>
public readonly record struct ExchangeOperation(ExchangeInfo Info, long SourceCurrencyRequired,
    long DesiredCurrencyAmount, Func<bool>? Exchange)
{
    public bool Invoke() => Exchange?.Invoke() == true;
}

/// <summary>The amounts that the player has received and paid.</summary>
public readonly record struct CurrencyExchangeData(CurrencyAmount AddCurrency, CurrencyAmount SpendCurrency);

/// <summary>Exchanges goods for money at the market, and money for goods.</summary>
public interface IExchangeService
{
    Observable<CurrencyExchangeData> OnExchange { get; }

    /// <param name="currency">Id of the goods, whether they are sold or bought.</param>
    ExchangeInfo GetInfo(EExchangeType exchangeType, string currency);

    /// <param name="sourceCurrency">Id of the goods, even if they are bought and something else is paid for them.</param>
    /// <param name="percents">Fraction of the largest possible exchange, from 0 to 1. At least one unit is exchanged.</param>
    ExchangeOperation Evaluate(EExchangeType exchangeType, string sourceCurrency, float percents);

    /// <returns>False if the player can't afford the price. Then nothing is exchanged.</returns>
    bool Exchange(CurrencyAmount price, CurrencyAmount gain);
}
