using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// The price of a building or of its next level, and how much of it has been paid. Partial payments are saved, so the player
/// can continue at any time.
/// </summary>
/// <param name="target">The building, to which the paid items fly.</param>
public sealed class PriceProgress(
    Transform target,
    TriggerZone? zone,
    CanvasBuild? sign,
    ICurrencyController currencyController,
    SignalBus signalBus) : IGoodsReceiver
{
    private readonly Dictionary<string, CurrencyWallet> _paymentByCurrency = [];
    private Dictionary<string, Dictionary<string, long>> _savedPayments = [];
    private string _guid = "";

    /// <summary>Raised when a displayed price has changed.</summary>
    public event Action? Changed;

    /// <summary>Raised when everything is paid.</summary>
    public event Action? Completed;

    public IReadOnlyList<CurrencyAmount> Prices { get; private set; } = [];

    public bool IsComplete => Prices.All(price => GetPayment(price.Id).IsFull);

    public Vector3 Position => target.Position;

    public bool IsPrice => true;

    public IEnumerable<CurrencyAmount> AcceptedAmounts =>
        zone is { Object.IsActiveInHierarchy: true } ? GetRemainingPrices().Where(static price => price.Amount > 0) : [];

    /// <param name="savedPayments">
    /// Payments of all buildings, by building guid and currency id. Part of the saved game.
    /// </param>
    public void SetPrices(IEnumerable<CurrencyAmount> prices,
        Dictionary<string, Dictionary<string, long>> savedPayments, string guid)
    {
        _savedPayments = savedPayments;
        _guid = guid;
        Prices = [.. prices.Where(static price => price is { IsValid: true, Amount: > 0 })];
        foreach (var price in Prices)
        {
            var payment = GetPayment(price.Id);
            payment.SetMaxProgress(price.Amount);

            // The price may have been lowered after a payment.
            if (payment.Remaining < 0)
                payment.SetAccumulatedProgressAmount(price.Amount);
        }
    }

    /// <summary>Adds an amount that has already been paid.</summary>
    public void AddPaid(string currencyId, long amount) => GetPayment(currencyId).IncrementProgress(amount);

    public void ShowPrices()
    {
        // After an upgrade that was bought in a window, the sign still shows the old prices.
        var hasOldPrices = sign?.Currencies.Keys.Any(id => !Prices.Any(price => price.Id == id)) == true;
        if (hasOldPrices)
            ClearSign();

        foreach (var price in Prices)
            ShowPrice(price.Id);
    }

    public List<CurrencyAmount> GetRemainingPrices() =>
        Prices.Select(price => new CurrencyAmount(price.Currency, GetPayment(price.Id).Remaining)).ToList();

    public void Receive(CurrencyAmount amount)
    {
        var payment = GetPayment(amount.Id);
        payment.IncrementProgress(amount.Amount);
        SavePayment(amount.Id, payment.AccumulatedProgressAmount);
        ShowPrice(amount.Id);
        if (IsComplete)
            Completed?.Invoke();
    }

    /// <summary>Removes the prices and all payments.</summary>
    public void Reset()
    {
        _paymentByCurrency.Clear();
        ClearSign();
        Prices = [];
        _savedPayments.Remove(_guid);
        signalBus.Fire<SignalSaveGame>();
    }

    private void SavePayment(string currencyId, long amount)
    {
        if (!_savedPayments.TryGetValue(_guid, out var amountByCurrency))
        {
            amountByCurrency = [];
            _savedPayments.Add(_guid, amountByCurrency);
        }

        amountByCurrency[currencyId] = amount;
        signalBus.Fire<SignalSaveGame>();
    }

    private void ClearSign()
    {
        sign?.Currencies.Clear();
        sign?.CollectionCurrencyView?.Clear();
    }

    private CurrencyWallet GetPayment(string currencyId)
    {
        if (!_paymentByCurrency.TryGetValue(currencyId, out var payment))
        {
            payment = new CurrencyWallet();
            _paymentByCurrency.Add(currencyId, payment);
        }

        return payment;
    }

    private void ShowPrice(string currencyId)
    {
        if (sign?.CollectionCurrencyView is { } priceViews)
        {
            if (!sign.Currencies.TryGetValue(currencyId, out var priceView))
            {
                priceView = priceViews.AddItem();
                sign.Currencies.Add(currencyId, priceView);
                priceView.Icon.Picture = currencyController.GetCurrencyDataById(currencyId)?.Icon;
                priceView.IsUnaffordable = () => currencyController.GetAmount(currencyId) < GetPayment(currencyId).Remaining;
            }

            priceView.ShowRemaining(GetPayment(currencyId));
        }

        Changed?.Invoke();
    }
}
