using Engine.Composition;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.Models.GameZones;
using Game.Models.Loot;
using Game.Signals;
using Game.UiViews;

namespace Game.Systems.Buildings;

/// <summary>
/// What the hero pays in one zone. Each price is a flight of its own; what has landed is spent, counted and remembered,
/// so he may leave at any time and go on later.
/// </summary>
public sealed class ZonePayment(TriggerZone? zone, CanvasBuild? canvas, ICurrencyController currencyController,
    ICharactersController charactersController, SignalBus signalBus)
{
    private readonly Dictionary<string, CurrencyWallet> _wallets = [];
    private Dictionary<string, Dictionary<string, long>> _saved = [];
    private string _guid = "";
    private bool _isOpen;

    /// <summary>A label shows another number.</summary>
    public event Action? Changed;

    /// <summary>The last price is paid.</summary>
    public event Action? Completed;

    public TriggerZone? Zone => zone;

    public IReadOnlyList<CurrencyAmount> Prices { get; private set; } = [];

    public bool IsComplete => Prices.All(price => Wallet(price.Id).IsFull);

    /// <param name="saved">By the guid of the building and the id of the currency.</param>
    public void SetPrices(IEnumerable<CurrencyAmount> prices, Dictionary<string, Dictionary<string, long>> saved, string guid)
    {
        (_saved, _guid) = (saved, guid);
        Prices = [.. prices.Where(static price => price is { IsValid: true, Amount: > 0 })];
        foreach (var price in Prices)
        {
            var wallet = Wallet(price.Id);
            wallet.SetMaxProgress(price.Amount);
            // The price may have been lowered since.
            if (wallet.Remaining < 0)
                wallet.SetAccumulatedProgressAmount(price.Amount);
        }
    }

    /// <summary>Was paid earlier.</summary>
    public void AddPaid(string currencyId, long amount) => Wallet(currencyId).IncrementProgress(amount);

    public void ShowPrices()
    {
        foreach (var price in Prices)
            ShowPrice(price.Id);
    }

    public List<CurrencyAmount> GetLeft() =>
        Prices.Select(price => new CurrencyAmount(price.Currency, Wallet(price.Id).Remaining)).ToList();

    /// <summary>The hero stands in the zone.</summary>
    public void Open()
    {
        _isOpen = true;
        foreach (var price in Prices)
            Pay(price);
    }

    /// <summary>He has got more of it meanwhile.</summary>
    public void Continue(string currencyId)
    {
        foreach (var price in Prices)
        {
            if (price.Id == currencyId)
                Pay(price);
        }
    }

    /// <summary>The hero has left: what is still in the air is not paid.</summary>
    public void Close()
    {
        _isOpen = false;
        foreach (var wallet in _wallets.Values)
        {
            wallet.SpendCurrencyTween?.Kill();
            wallet.SpendCurrencyTween = null;
            if (!wallet.IsFull)
                wallet.ResetIsComplete();
        }

        currencyController.ClearSpendGradualResources();
    }

    /// <summary>Everything begins anew.</summary>
    public void Reset()
    {
        _wallets.Clear();
        // The next price may be in other currencies.
        canvas?.Currencies.Clear();
        canvas?.CollectionCurrencyView?.Clear();
        Prices = [];
        _saved.Remove(_guid);
        signalBus.Fire<SignalSaveGame>();
    }

    private CurrencyWallet Wallet(string currencyId)
    {
        if (_wallets.TryGetValue(currencyId, out var wallet))
            return wallet;
        wallet = FindView(currencyId)?.Wallet ?? new CurrencyWallet();
        wallet.SetCurrencyId(currencyId);
        _wallets.Add(currencyId, wallet);
        return wallet;
    }

    /// <summary>The row of the currency on the zone's sign, made when it is needed first.</summary>
    private UiCurrencyView? FindView(string currencyId)
    {
        if (canvas?.CollectionCurrencyView is not { } rows)
            return null;
        if (canvas.Currencies.TryGetValue(currencyId, out var view))
            return view;
        view = rows.AddItem();
        // It may have counted an earlier payment.
        view.Reset();
        view.Icon.Picture = currencyController.GetCurrencyDataById(currencyId)?.Icon;
        canvas.Currencies.Add(currencyId, view);
        return view;
    }

    private void Pay(CurrencyAmount price)
    {
        var wallet = Wallet(price.Id);
        var amount = Math.Min(wallet.Remaining, currencyController.GetAmount(price.Id));
        if (amount <= 0 || wallet.SpendCurrencyTween is not null || zone is null
            || charactersController.PlayerMain is not { } hero)
            return;
        wallet.SpendCurrencyTween = currencyController.SpendGradualResources((ICurrencyWallet?)FindView(price.Id) ?? wallet,
            new CurrencyAmount(price.Currency, amount), zone.Transform.Position, hero.Transform,
            (_, item) => Land(price, item), _ => EndFlight(price), useSpeed: false);
    }

    private void Land(CurrencyAmount price, LootAnimation item)
    {
        if (item.CurrencyAmount is not { } paid)
            return;
        var wallet = Wallet(price.Id);
        if (FindView(price.Id) is { } view)
            view.IncrementProgress(paid.Amount);
        else
            wallet.IncrementProgress(paid.Amount);
        currencyController.SpendCurrency(new CurrencyAmount(price.Currency, paid.Amount));
        if (!_saved.TryGetValue(_guid, out var saved))
            _saved.Add(_guid, saved = []);
        saved[price.Id] = wallet.AccumulatedProgressAmount;
        signalBus.Fire<SignalSaveGame>();
        ShowPrice(price.Id);
    }

    private void EndFlight(CurrencyAmount price)
    {
        Wallet(price.Id).SpendCurrencyTween = null;
        if (IsComplete)
            Completed?.Invoke();
        else if (_isOpen)
            Pay(price);
    }

    private void ShowPrice(string currencyId)
    {
        if (FindView(currencyId) is { } view)
        {
            view.UpdateAmount(view.Remaining);
            view.SetProgress(view.Wallet.Progress);
        }

        Changed?.Invoke();
    }
}
