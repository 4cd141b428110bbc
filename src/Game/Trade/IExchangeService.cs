using Game.Goods;
using R3;

namespace Game.Trade;

public enum EExchangeType
{
    Sell = 0,
    Buy = 1,
}

/// <summary>For so much of the one the player gets so much of the other.</summary>
public readonly record struct ExchangeInfo(string SourceCurrency, long SourceCurrencyRate, string DesiredCurrency,
    long DesiredCurrencyRate);

/// <summary>A trade that is ready to be made.</summary>
/// <param name="Exchange">False if the player can't pay any more.</param>
public readonly record struct ExchangeOperation(ExchangeInfo Info, long SourceCurrencyRequired,
    long DesiredCurrencyAmount, Func<bool>? Exchange)
{
    public bool Invoke() => Exchange?.Invoke() == true;
}

/// <summary>What the player has got, and what he has given for it.</summary>
public readonly record struct ExchangeDone(CurrencyAmount AddCurrency, CurrencyAmount SpendCurrency);

/// <summary>The market: sells goods and, once it is large enough, buys them.</summary>
public interface IExchangeService
{
    Observable<ExchangeDone> OnExchange { get; }

    /// <param name="currency">The goods, whether they are sold or bought.</param>
    ExchangeInfo GetInfo(EExchangeType exchangeType, string currency);

    /// <param name="percents">How much of all that the player could trade, from 0 to 1; at least one piece.</param>
    ExchangeOperation Evaluate(EExchangeType exchangeType, string sourceCurrency, float percents);
}
