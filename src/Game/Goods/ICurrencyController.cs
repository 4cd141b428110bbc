using Game.Tables;
using R3;

namespace Game.Goods;

/// <summary>
/// The player's balance: the amounts of all currencies that he owns. <see cref="CurrencyFlights"/> animates changes.
/// </summary>
public interface ICurrencyController
{
    /// <summary>Raised for each currency when the saved game is loaded.</summary>
    Observable<string> OnCurrencyInit { get; }

    Observable<Unit> OnCurrencyInitComplete { get; }

    Observable<string> OnCurrencyChange { get; }

    Observable<CurrencyAmount> OnCurrencySpend { get; }

    /// <summary>Raised with the amount that was added, after its conversion.</summary>
    Observable<CurrencyAmount> OnCurrencyAdd { get; }

    /// <summary>Raised when nothing has changed for a second.</summary>
    Observable<Unit> OnCurrencyChangeSequenceComplete { get; }

    IReadOnlyDictionary<string, long> Currencies { get; }

    void AddCurrency(CurrencyAmount amount, bool playSound = true, bool skipConverted = false,
        bool skipSendAnalytics = false);

    /// <summary>Records an amount that flies to the player. If the game is closed before it arrives, it is added later.</summary>
    /// <param name="isWaiting">
    /// Whether the player has to pick it up first. Then there is no time limit, and what he leaves behind is added in the
    /// next level.
    /// </param>
    void AddTransaction(CurrencyAmount amount, bool isWaiting = false);

    /// <summary>Adds a recorded amount that has arrived. Does nothing if it was added before.</summary>
    void CompleteTransaction(CurrencyAmount amount);

    /// <summary>
    /// Subtracts the amount, or everything if the player has less. Call HasCurrency before if he has to have all of it.
    /// </summary>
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

    /// <summary>Returns what the player has, including what is flying to him or on his back.</summary>
    long GetAmountWithFlying(string id);

    /// <summary>Returns the price of a building's next level.</summary>
    bool HasUpgradePrice(GameEntity entity, out IReadOnlyList<CurrencyAmount>? price);

    CurrencyAmount GetConverted(CurrencyAmount amount);

    void SpendTicketReward();

    string GetCaptionLocalize(CurrencyData currencyData);

    /// <summary>Returns what the currency is used for.</summary>
    string GetUseLocalize(CurrencyData currencyData);

    /// <summary>Selling price of a single item, including technologies.</summary>
    long GetAmountWithUpgrade(string currencyId);

    void CurrencySendAnalyticsEvent(CurrencySendAnalyticsEventData data);

    /// <summary>Whether the player no longer receives this currency, because he has no use for it.</summary>
    bool IsUnused(string currencyId);
}
