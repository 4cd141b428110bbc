/*
 * Keeps how much the player owns of each currency and tells the rest of the game about changes.
 * The balance begins with the start values, and SetLoadedData then lays the saved amounts over
 * them. After that, AddCurrency, SpendCurrency and SetCurrency write the new amount and finish in
 * Announce, which raises the events, plays the sound and asks for a save. Goods on their way are
 * held by _goodsInTransit and reach the balance through CompleteTransaction or, when overdue,
 * through Tick.
 */
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Goods;

/// <inheritdoc cref="ICurrencyController"/>
public sealed partial class CurrencyController : ICurrencyController, ISetLoadedData, ITick, IDisposable
{
    /// <summary>Seconds without a change after which a sequence of changes is complete.</summary>
    private const double SequenceTimeout = 1;

    private readonly GameData _gameData;
    private readonly SignalBus _signalBus;
    private readonly GameLoop _loop;
    private readonly ILocalizationProvider _localizationProvider;
    private readonly IBuildingsProvider _buildingsProvider;
    private readonly IUpgradeSellPriceXPlusY _upgradeSellPrice;

    /// <summary>
    /// The amount that the player has, by currency id. This is the dictionary in the saved game, so each change is saved with
    /// the next <see cref="SignalSaveGame"/>.
    /// </summary>
    private readonly Dictionary<string, long> _balance;

    private readonly CurrencyMovements _movements;
    private readonly GoodsInTransit _goodsInTransit;
    private readonly Subject<string> _onCurrencyInit = new();
    private readonly Subject<Unit> _onCurrencyInitComplete = new();
    private readonly Subject<string> _onCurrencyChange = new();
    private readonly Subject<CurrencyAmount> _onCurrencySpend = new();
    private readonly Subject<CurrencyAmount> _onCurrencyAdd = new();
    private readonly Subject<Unit> _onCurrencyChangeSequenceComplete = new();
    private readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// Time of the latest change, or null if no sequence of changes is open.
    /// </summary>
    private double? _lastChangeTime;

    /// <param name="upgradeSellPrice">Selling prices including technologies.</param>
    public CurrencyController(
        GameData gameData,
        SignalBus signalBus,
        IApplicationState applicationState,
        ILocalizationProvider localizationProvider,
        IBuildingsProvider buildingsProvider,
        GameLoop loop,
        IUpgradeSellPriceXPlusY upgradeSellPrice,
        GoodsInTransit goodsInTransit)
    {
        _gameData = gameData;
        _signalBus = signalBus;
        _loop = loop;
        _localizationProvider = localizationProvider;
        _buildingsProvider = buildingsProvider;
        _upgradeSellPrice = upgradeSellPrice;
        _goodsInTransit = goodsInTransit;
        // Each defined currency gets an entry, even at 0, so that lookups by id find it before a
        // saved game is loaded.
        _balance = gameData.CurrencyData.Values.ToDictionary(static currency => currency.Id,
            static currency => (long)currency.StartValue);
        _movements = new CurrencyMovements(signalBus);

        // Overdue goods are added when the level has started. Earlier, they wouldn't count for the daily missions.
        signalBus.Subscribe<SignalLevelStart>(goodsInTransit.StartLevel);
        applicationState.OnApplicationQuit.Subscribe(_ => _movements.SendAll()).AddTo(_disposables);
        // Only the change into the paused state sends the reports; resuming is filtered out.
        applicationState.OnApplicationPause.Where(static isPaused => isPaused).Subscribe(_ => _movements.SendAll())
            .AddTo(_disposables);
    }

    public Observable<string> OnCurrencyInit => _onCurrencyInit;

    public Observable<Unit> OnCurrencyInitComplete => _onCurrencyInitComplete;

    public Observable<string> OnCurrencyChange => _onCurrencyChange;

    public Observable<CurrencyAmount> OnCurrencySpend => _onCurrencySpend;

    public Observable<CurrencyAmount> OnCurrencyAdd => _onCurrencyAdd;

    public Observable<Unit> OnCurrencyChangeSequenceComplete => _onCurrencyChangeSequenceComplete;

    /// <summary>
    /// A live view of the balance, not a copy, so it shows later changes.
    /// </summary>
    public IReadOnlyDictionary<string, long> Currencies => _balance;

    public IReadOnlyDictionary<string, CurrencyData> CurrencyData => _gameData.CurrencyData;

    public void Dispose() => _disposables.Dispose();

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        _goodsInTransit.Load();

        // From now on, the saved game contains the balance itself.
        var savedBalance = record.Currencies;
        // The saved amounts must be taken out of the record before this line, or the loop would
        // read the start values back from _balance itself.
        record.Currencies = _balance;
        // Goes by the defined currencies, so saved ids without a definition are not taken over. A
        // currency that the save doesn't know keeps its start value, and a saved -5 becomes 0.
        foreach (var id in CurrencyData.Keys)
        {
            if (savedBalance.TryGetValue(id, out var amount))
                _balance[id] = Math.Max(amount, 0);
            _onCurrencyInit.OnNext(id);
        }

        // Raised after the loop, when all balances are in place. A handler of OnCurrencyInit may
        // still see start values for currencies that come later.
        _onCurrencyInitComplete.OnNext(Unit.Default);
    }

    public void Tick()
    {
        // A comparison with null is false, so nothing happens while no sequence is open. Each
        // change restarts the wait: after changes at 10.0 and 10.6, the sequence completes in the
        // first tick from 11.6 on.
        if (_loop.Clock.UnscaledTime >= _lastChangeTime + SequenceTimeout)
        {
            // Cleared before the event, so that a handler which changes a currency opens a new
            // sequence that isn't wiped out here.
            _lastChangeTime = null;
            _onCurrencyChangeSequenceComplete.OnNext(Unit.Default);
        }

        foreach (var transaction in _goodsInTransit.SettleOverdue())
        {
            // Goods whose id no longer has a definition are passed over. The others are added
            // silently, but are still converted and reported like a normal gain.
            if (GetCurrencyDataById(transaction.Id) is { } currency)
                AddCurrency(new CurrencyAmount(currency, transaction.Amount), playSound: false);
        }
    }

    public void AddCurrency(CurrencyAmount amount, bool playSound = true, bool skipConverted = false,
        bool skipSendAnalytics = false)
    {
        if (!amount.IsValid || amount.Amount == 0)
            return;

        // Converted before the balance is read, so that the report, the new balance and the events
        // all concern the target currency.
        if (!skipConverted)
            amount = GetConverted(amount);
        amount = amount.ClampedToZero();

        var previousAmount = GetAmount(amount.Id);
        if (!skipSendAnalytics)
            _movements.Report(EResourceMovementType.income, amount.Id, amount.Amount, previousAmount);

        // Compared by subtraction, because the sum itself could wrap around. With 5 left below the
        // maximum and 10 to add, 10 > 5 holds and the balance stops at long.MaxValue.
        var isTooLarge = amount.Amount > long.MaxValue - previousAmount;
        _balance[amount.Id] = isTooLarge ? long.MaxValue : previousAmount + amount.Amount;
        Announce(amount, _onCurrencyAdd, playSound ? amount.Currency!.SoundGetCurrency : null);
    }

    /// <summary>
    /// Loot lying on the ground is recorded as waiting, while a reward from Give takes the default
    /// and is recorded as a flight.
    /// </summary>
    public void AddTransaction(CurrencyAmount amount, bool isWaiting = false)
    {
        if (isWaiting)
            _goodsInTransit.AddTransaction(amount);
        else
            _goodsInTransit.AddFlight(amount);
    }

    /// <summary>
    /// Adds only what could still be removed from the transit, so a transaction that is no longer
    /// held there doesn't raise the balance.
    /// </summary>
    public void CompleteTransaction(CurrencyAmount amount)
    {
        if (_goodsInTransit.RemoveTransaction(amount))
            AddCurrency(amount);
    }

    public void SpendCurrency(CurrencyAmount? amount, bool playSound = true)
    {
        // Null and invalid amounts are ignored. Unlike in AddCurrency, an amount of 0 goes on and
        // is announced.
        if (amount is not { IsValid: true })
            return;

        amount = amount.ClampedToZero();
        var previousAmount = GetAmount(amount.Id);
        _movements.Report(EResourceMovementType.outcome, amount.Id, amount.Amount, previousAmount);
        // Spending 8 with 5 owned leaves 0, while the report and the event carry the full 8.
        // Callers check first whether the player can afford it, as TryPay does.
        _balance[amount.Id] = Math.Max(previousAmount - amount.Amount, 0);
        Announce(amount, _onCurrencySpend, playSound ? amount.Currency!.SoundSpendCurrency : null);
    }

    public void SpendCurrencies(IEnumerable<CurrencyAmount?> amounts, bool playSound = true)
    {
        foreach (var amount in amounts)
            SpendCurrency(amount, playSound);
    }

    /// <summary>
    /// Zero amounts are dropped here, since SpendCurrency would announce each of them and ask for a
    /// save.
    /// </summary>
    public void RemoveCurrencies(IEnumerable<CurrencyAmount> amounts) =>
        SpendCurrencies(amounts.Where(static amount => amount.Amount != 0), playSound: false);

    /// <summary>
    /// Replaces the balance instead of adding to it. It is not reported as income or outcome, and
    /// only OnCurrencyChange is raised, not the add or spend event.
    /// </summary>
    public void SetCurrency(CurrencyAmount amount)
    {
        amount = amount.ClampedToZero();
        _balance[amount.Id] = amount.Amount;
        Announce(amount, onChange: null, sound: null);
    }

    public CurrencyAmount GetConverted(CurrencyAmount amount)
    {
        // Without the flag or a target, the same amount comes back unchanged. Only one step is
        // made: a target that converts in turn is not followed.
        if (amount.Currency is not { ConvertOnPickup: true, ConvertToCurrency: { } targetCurrency } currency)
            return amount;

        // Decimal, because the binary 0.7 is slightly too small: 10 * 0.7 could be rounded down to 6.
        var convertedAmount = Math.Floor((decimal)currency.ConversionRate * amount.Amount);
        // Fractions are lost: 5 at a rate of 0.5 gives 2, and 1 gives 0. The clamp keeps the value
        // within the range of long before the cast.
        return new CurrencyAmount(targetCurrency, (long)Math.Clamp(convertedAmount, 0, long.MaxValue));
    }

    public bool HasUpgradePrice(GameEntity entity, out IReadOnlyList<CurrencyAmount>? price)
    {
        price = null;
        var building = entity.Building;
        // There is no price at level 0, without data for the current level, or if any part of the
        // price is invalid. An empty price list counts as a price.
        if (building.Level > 0 && building.UpgradeData?.HasDataForLevel(building.Level, out var upgrade) == true
            && upgrade!.UpgradePrices.All(static amount => amount.IsValid))
        {
            price = upgrade.UpgradePrices;
        }

        return price is not null;
    }

    public void SpendTicketReward()
    {
        if (GetTicketCurrencyData() is { } ticket)
            SpendCurrency(new CurrencyAmount(ticket, 1));
    }

    public string GetCaptionLocalize(CurrencyData currencyData) =>
        _localizationProvider.Get(currencyData.GetCaptionForLocalize());

    public string GetUseLocalize(CurrencyData currencyData) =>
        _localizationProvider.Get($"currency_use_{currencyData.Id}");

    public long GetAmountWithUpgrade(string currencyId) => _upgradeSellPrice.GetValue(currencyId);

    public void CurrencySendAnalyticsEvent(CurrencySendAnalyticsEventData data) => _movements.Send(data);

    public bool IsUnused(string currencyId)
    {
        var row = _gameData.GetDataBase<CurrenciesData>().GetDataById(currencyId);
        // A row counts only if it names both a building and a level above 0; otherwise the
        // currency stays in use.
        if (row is not { UnusedBuildingID.Length: > 0, UnusedBuildingLvL: > 0 })
            return false;

        var building = _buildingsProvider.GetBuildingViewById(row.UnusedBuildingID);
        // With a required level of 3, this is false at level 2 and true from 3 on. A building that
        // isn't found gives null, which compares as false.
        return building?.Level >= row.UnusedBuildingLvL;
    }

    /// <param name="onChange">Raised in addition to <see cref="OnCurrencyChange"/>.</param>
    private void Announce(CurrencyAmount amount, Subject<CurrencyAmount>? onChange, SoundFxData? sound)
    {
        // Callers write the balance first, so listeners already read the new amount. The time
        // restarts the wait in Tick, and the save is requested last, after the listeners have
        // reacted.
        _lastChangeTime = _loop.Clock.UnscaledTime;
        _onCurrencyChange.OnNext(amount.Id);
        onChange?.OnNext(amount);
        if (sound is not null)
            _signalBus.Fire(new SignalPlaySoundFx(sound));
        _signalBus.Fire<SignalSaveGame>();
    }
}
