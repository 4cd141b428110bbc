using Game.Goods;
using Game.Saves;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// The price of a building or of its next level, and what has been paid of it. That is remembered, so the hero may leave at
/// any time and go on later.
/// </summary>
/// <param name="place">Of what is paid into being.</param>
public sealed class ZonePayment(Transform place, TriggerZone? zone, CanvasBuild? sign, ICurrencyController currencyController,
    SignalBus signalBus) : ITakesGoods
{
    private readonly Dictionary<string, CurrencyWallet> _paid = [];
    private Dictionary<string, Dictionary<string, long>> _saved = [];
    private string _guid = "";

    /// <summary>A label shows another number.</summary>
    public event Action? Changed;

    /// <summary>The last price is paid.</summary>
    public event Action? Completed;

    public IReadOnlyList<CurrencyAmount> Prices { get; private set; } = [];

    public bool IsComplete => Prices.All(price => Paid(price.Id).IsFull);

    public Vector3 Place => place.Position;

    public bool TakesLateItems => false;

    public IEnumerable<CurrencyAmount> Wanted =>
        zone is { Object.IsActiveInHierarchy: true } ? GetLeft().Where(static price => price.Amount > 0) : [];

    /// <param name="saved">By the guid of the building and the id of the currency.</param>
    public void SetPrices(IEnumerable<CurrencyAmount> prices, Dictionary<string, Dictionary<string, long>> saved, string guid)
    {
        (_saved, _guid) = (saved, guid);
        Prices = [.. prices.Where(static price => price is { IsValid: true, Amount: > 0 })];
        foreach (var price in Prices)
        {
            var paid = Paid(price.Id);
            paid.SetMaxProgress(price.Amount);
            // The price may have been lowered since.
            if (paid.Remaining < 0)
                paid.SetAccumulatedProgressAmount(price.Amount);
        }
    }

    /// <summary>Was paid earlier.</summary>
    public void AddPaid(string currencyId, long amount) => Paid(currencyId).IncrementProgress(amount);

    public void ShowPrices()
    {
        // Whoever has paid in a window leaves the last price written here.
        if (sign?.Currencies.Keys.All(id => Prices.Any(price => price.Id == id)) == false)
            ClearSign();
        foreach (var price in Prices)
            ShowPrice(price);
    }

    public List<CurrencyAmount> GetLeft() =>
        Prices.Select(price => new CurrencyAmount(price.Currency, Paid(price.Id).Remaining)).ToList();

    public void Take(CurrencyAmount landed)
    {
        var paid = Paid(landed.Id);
        paid.IncrementProgress(landed.Amount);
        if (!_saved.TryGetValue(_guid, out var saved))
            _saved.Add(_guid, saved = []);
        saved[landed.Id] = paid.AccumulatedProgressAmount;
        signalBus.Fire<SignalSaveGame>();
        ShowPrice(landed);
        if (IsComplete)
            Completed?.Invoke();
    }

    /// <summary>Everything begins anew.</summary>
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

    private CurrencyWallet Paid(string currencyId)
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
                row.IsShort = () => currencyController.GetAmount(price.Id) < Paid(price.Id).Remaining;
            }

            row.ShowLeft(Paid(price.Id));
        }

        Changed?.Invoke();
    }
}
