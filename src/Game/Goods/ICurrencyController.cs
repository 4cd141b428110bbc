using R3;

namespace Game.Goods;

/// <summary>Keeps what the player owns. <see cref="CurrencyFlights"/> shows it on its way.</summary>
public interface ICurrencyController
{
    /// <summary>The id of every currency, while the saved game is applied.</summary>
    Observable<string> OnCurrencyInit { get; }

    Observable<Unit> OnCurrencyInitComplete { get; }

    Observable<string> OnCurrencyChange { get; }

    Observable<CurrencyAmount> OnCurrencySpend { get; }

    /// <summary>What has really been added: converted, if it converts.</summary>
    Observable<CurrencyAmount> OnCurrencyAdd { get; }

    /// <summary>Nothing has changed for a second.</summary>
    Observable<Unit> OnCurrencyChangeSequenceComplete { get; }

    IReadOnlyDictionary<string, long> Currencies { get; }

    void AddCurrency(CurrencyAmount amount, bool playSound = true, bool skipConverted = false,
        bool skipSendAnalytics = false);

    /// <summary>It is on its way to the player, and his already: whoever quits meanwhile finds it counted.</summary>
    /// <param name="isWaiting">Until the player takes it: only his next level counts what he has left.</param>
    void AddTransaction(CurrencyAmount amount, bool isWaiting = false);

    /// <summary>It has arrived. It is counted once, however late it comes.</summary>
    void CompleteTransaction(CurrencyAmount amount);

    /// <summary>Takes what there is; who needs all of it asks first.</summary>
    void SpendCurrency(CurrencyAmount? amount, bool playSound = true);

    void SpendCurrencies(IEnumerable<CurrencyAmount?> amounts, bool playSound = true);

    void RemoveCurrencies(IEnumerable<CurrencyAmount> amounts);

    void SetCurrency(CurrencyAmount amount);

    CurrencyData? GetCurrencyDataById(string id);

    Picture? GetIcon(string id);

    CurrencyData? GetXpCurrencyData();

    CurrencyData? GetBallistaXpCurrencyData();

    CurrencyData? GetTicketCurrencyData();

    CurrencyData? GetBattleEnergyCurrencyData();

    long GetTicketCurrencyAmount();

    bool TryParseCurrency(string currencyTypeId, int amount, out CurrencyAmount? currencyAmount);

    IReadOnlyDictionary<string, CurrencyData> CurrencyData { get; }

    bool HasCurrency(CurrencyAmount amount);

    bool HasCurrency(string id);

    bool HasCurrency(string currencyId, long count);

    bool HasCurrency(IEnumerable<CurrencyAmount> amounts);

    bool HasTickets();

    long GetAmount(CurrencyData currencyData);

    long GetAmount(string id);

    /// <summary>The price of the next level of a building.</summary>
    bool HasUpgradePrice(GameEntity entity, out IReadOnlyList<CurrencyAmount>? price);

    CurrencyAmount GetConverted(CurrencyAmount amount);

    void SpendTicketReward();

    string GetCaptionLocalize(CurrencyData currencyData);

    /// <summary>What one of it sells for, with all that was learned about selling.</summary>
    long GetAmountWithUpgrade(string currencyId);

    void CurrencySendAnalyticsEvent(CurrencySendAnalyticsEventData data);

    /// <summary>The game no longer gives it out.</summary>
    bool IsUnused(string currencyId);
}
