/*
 * Answers questions about currencies without touching the balance: definitions come from
 * CurrencyData, owned amounts from _balance. An id without an entry gives null, 0 or false instead
 * of an exception. Special kinds such as tickets are found by their flag through FindCurrency and
 * then kept in a field.
 */
using Game.Tables;

namespace Game.Goods;

/// <summary>Methods that don't change anything.</summary>
public sealed partial class CurrencyController
{
    /// <summary>
    /// Null means not looked up yet or not found, so a kind that doesn't exist is searched for
    /// again at each call.
    /// </summary>
    private CurrencyData? _xp;
    private CurrencyData? _ballistaXp;
    private CurrencyData? _ticket;
    private CurrencyData? _battleEnergy;

    public CurrencyData? GetCurrencyDataById(string id) => CurrencyData.GetValueOrDefault(id);

    public Picture? GetIcon(string id)
    {
        if (GetCurrencyDataById(id) is { } currency)
            return currency.Icon;

        Log.Error($"GetIcon error not found data for id = {id}");
        return null;
    }

    public CurrencyData? GetXpCurrencyData() => _xp ??= FindCurrency(static currency => currency.IsXp);

    public CurrencyData? GetBallistaXpCurrencyData() =>
        _ballistaXp ??= FindCurrency(static currency => currency.IsBallistaXp);

    public CurrencyData? GetTicketCurrencyData() => _ticket ??= FindCurrency(static currency => currency.IsTicket);

    public CurrencyData? GetBattleEnergyCurrencyData() =>
        _battleEnergy ??= FindCurrency(static currency => currency.IsBattleEnergy);

    public long GetTicketCurrencyAmount() => GetTicketCurrencyData() is { } ticket ? GetAmount(ticket) : 0;

    /// <summary>
    /// Zero is accepted. A negative amount or an unknown id gives false and a null result.
    /// </summary>
    public bool TryParseCurrency(string currencyTypeId, int amount, out CurrencyAmount? currencyAmount)
    {
        currencyAmount = amount >= 0 && GetCurrencyDataById(currencyTypeId) is { } currency
            ? new CurrencyAmount(currency, amount)
            : null;
        return currencyAmount is not null;
    }

    public bool HasCurrency(CurrencyAmount amount) => HasCurrency(amount.Id, amount.Amount);

    public bool HasCurrency(string id) => GetAmount(id) > 0;

    /// <summary>
    /// An id without an entry fails even for a count of 0, while a known currency at 0 passes it.
    /// </summary>
    public bool HasCurrency(string currencyId, long count) =>
        _balance.TryGetValue(currencyId, out var owned) && owned >= count;

    /// <summary>
    /// Invalid amounts are skipped, and an empty list passes, so a price without valid parts counts
    /// as affordable.
    /// </summary>
    public bool HasCurrency(IEnumerable<CurrencyAmount> amounts) =>
        amounts.Where(static amount => amount.IsValid).All(HasCurrency);

    public bool HasTickets() => GetTicketCurrencyAmount() > 0;

    public long GetAmount(CurrencyData currencyData) => GetAmount(currencyData.Id);

    public long GetAmount(string id) => _balance.GetValueOrDefault(id);

    public long GetAmountWithFlying(string id) => GetAmount(id) + _goodsInTransit.CountOnTheWay(id);

    private CurrencyData? FindCurrency(Func<CurrencyData, bool> predicate) =>
        CurrencyData.Values.FirstOrDefault(predicate);
}
