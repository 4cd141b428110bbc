using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// The price of a building or of its next level, and how much of it has been paid. Partial payments are saved, so the player
/// can continue at any time.
/// </summary>
/// <param name="place">The building, to which the paid items fly.</param>
public sealed class PriceProgress(
    Transform place,
    TriggerZone? zone,
    CanvasBuild? sign,
    ICurrencyController currencyController,
    SignalBus signalBus) : IGoodsReceiver
{
    private readonly Dictionary<string, CurrencyWallet> _paid = [];
    private Dictionary<string, Dictionary<string, long>> _saved = [];
    private string _guid = "";

    /// <summary>Raised when a displayed price has changed.</summary>
    public event Action? Changed;

    /// <summary>Raised when everything is paid.</summary>
    public event Action? Completed;

    public IReadOnlyList<CurrencyAmount> Prices { get; private set; } = [];

    public bool IsComplete => Prices.All(price => GetPaid(price.Id).IsFull);

    public Vector3 Position => place.Position;

    public bool IsPrice => true;

    public IEnumerable<CurrencyAmount> AcceptedAmounts =>
        zone is { Object.IsActiveInHierarchy: true } ? GetLeft().Where(static price => price.Amount > 0) : [];

    /// <param name="saved">Payments of all buildings, by building guid and currency id. Part of the saved game.</param>
    public void SetPrices(IEnumerable<CurrencyAmount> prices, Dictionary<string, Dictionary<string, long>> saved, string guid)
    {
        _saved = saved;
        _guid = guid;
        Prices = [.. prices.Where(static price => price is { IsValid: true, Amount: > 0 })];
        foreach (var price in Prices)
        {
            var paid = GetPaid(price.Id);
            paid.SetMaxProgress(price.Amount);

            // The price may have been lowered after a payment.
            if (paid.Remaining < 0)
                paid.SetAccumulatedProgressAmount(price.Amount);
        }
    }

    /// <summary>Adds an amount that has already been paid.</summary>
    public void AddPaid(string currencyId, long amount) => GetPaid(currencyId).IncrementProgress(amount);

    public void ShowPrices()
    {
        // After an upgrade that was bought in a window, the sign still shows the old prices.
        if (sign?.Currencies.Keys.All(id => Prices.Any(price => price.Id == id)) == false)
            ClearSign();
        foreach (var price in Prices)
            ShowPrice(price);
    }

    public List<CurrencyAmount> GetLeft() =>
        Prices.Select(price => new CurrencyAmount(price.Currency, GetPaid(price.Id).Remaining)).ToList();

    public void Receive(CurrencyAmount landed)
    {
        var paid = GetPaid(landed.Id);
        paid.IncrementProgress(landed.Amount);
        if (!_saved.TryGetValue(_guid, out var saved))
            _saved.Add(_guid, saved = []);
        saved[landed.Id] = paid.AccumulatedProgressAmount;
        signalBus.Fire<SignalSaveGame>();
        ShowPrice(landed);
        if (IsComplete)
            Completed?.Invoke();
    }

    /// <summary>Removes the prices and all payments.</summary>
    public void Reset()
    {
        _paid.Clear();
        ClearSign();
        Prices = [];
        _saved.Remove(_guid);
        signalBus.Fire<SignalSaveGame>();
    }

    private void ClearSign()
    {
        sign?.Currencies.Clear();
        sign?.CollectionCurrencyView?.Clear();
    }

    private CurrencyWallet GetPaid(string currencyId)
    {
        if (!_paid.TryGetValue(currencyId, out var paid))
            _paid.Add(currencyId, paid = new CurrencyWallet());
        return paid;
    }

    private void ShowPrice(CurrencyAmount price)
    {
        if (sign?.CollectionCurrencyView is { } rows)
        {
            if (!sign.Currencies.TryGetValue(price.Id, out var row))
            {
                sign.Currencies.Add(price.Id, row = rows.AddItem());
                row.Icon.Picture = currencyController.GetCurrencyDataById(price.Id)?.Icon;
                row.IsShort = () => currencyController.GetAmount(price.Id) < GetPaid(price.Id).Remaining;
            }

            row.ShowLeft(GetPaid(price.Id));
        }

        Changed?.Invoke();
    }
}
