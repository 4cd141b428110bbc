using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Shop;

/// <inheritdoc/>
/// <remarks>
/// Purchases are given to the player and saved before they are confirmed to the store. If the game ends in between, the
/// store reports them again at the next start. The saved transaction ids prevent giving them twice.
/// </remarks>
public sealed class PurchaseController(
    SignalBus signalBus,
    GameData gameData,
    IGameDataController gameDataController,
    IGameDataDao gameDataDao,
    ISceneController sceneController,
    ICurrencyController currencyController,
    IPurchasesState purchasesState,
    IStore store,
    IPurchaseHints purchaseHints,
    GameLoop loop)
    : IPurchaseController, IStoreListener, IInitialize, IDisposable
{
    private const int MaxTransactions = 50;
    private const float RetrySeconds = 1;

    private readonly Subject<PurchaseStatus> _onPurchaseComplete = new();
    private readonly Subject<PurchaseFailureStatus> _onPurchaseFail = new();
    private Action<bool>? _initCompleteAction;
    private RunningPurchase? _currentPurchase;
    private Action? _onLevelVisible;
    private bool _isLevelVisible;
    private bool _isInitProcess;
    private bool _isDisposed;

    public Observable<PurchaseStatus> OnPurchaseComplete => _onPurchaseComplete;

    public Observable<PurchaseFailureStatus> OnPurchaseFail => _onPurchaseFail;

    public bool IsInitialized { get; private set; }

    public bool IsPurchasing => _currentPurchase is not null;

    public EInitializationFailureReason? InitializationFailureReason { get; private set; }

    private IapData Table => gameData.GetDataBase<IapData>();

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;

        signalBus.Subscribe<SignalLevelStart>(() => Init());
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            _isLevelVisible = true;
            _onLevelVisible?.Invoke();
        });
    }

    public void Dispose() => _isDisposed = true;

    public void Init(Action<bool>? initCompleteAction = null)
    {
        if (IsInitialized)
        {
            initCompleteAction?.Invoke(true);
            return;
        }

        _initCompleteAction += initCompleteAction;
        if (_isInitProcess)
            return;

        _isInitProcess = true;
        store.Initialize(GetAllProducts(), this);
    }

    public void OnInitialized() => EndInit(failure: null);

    public void OnInitializeFailed(EInitializationFailureReason error)
    {
        Log.Warning($"{nameof(PurchaseController)} OnInitializeFailed {error}");
        EndInit(error);
    }

    public StoreProduct? GetProductById(string id) => IsInitialized && id.Length > 0 ? store.Find(id) : null;

    public IReadOnlyCollection<string> GetAllProducts()
    {
        var packs = Table.ConfigIAPTableData.Select(static row => row.ShopItemProductId);
        var offers = gameData.GetDataBase<OffersData>().Offers.Select(static offer => offer.ProductId);
        return [.. packs.Concat(offers).Where(static id => id.Length > 0).Distinct()];
    }

    public string GetLocalizedPriceString(StoreProduct? product) => product?.LocalizedPriceString ?? "";

    public void Purchase(string id, Action<PurchaseStatus>? purchaseCompleteAction,
        Action<PurchaseFailureStatus>? purchaseFailAction)
    {
        Log.Info($"{nameof(PurchaseController)} Purchase start id = {id}");
        if (_currentPurchase is not null || !IsInitialized)
        {
            var reason = _currentPurchase is not null
                ? EPurchaseFailureReason.PurchaseUnderWay
                : EPurchaseFailureReason.StoreNotReady;
            purchaseFailAction?.Invoke(new PurchaseFailureStatus(id, reason));
            return;
        }

        _currentPurchase = new RunningPurchase(id, purchaseCompleteAction, purchaseFailAction);
        store.Buy(id);
    }

    public void ProcessPurchase(StorePurchase purchase)
    {
        if (_isDisposed)
            return;

        var record = gameDataController.CurrentGameData;
        if (record.PurchaseTransactions.Contains(purchase.TransactionId))
        {
            // The purchase was given already, but perhaps not saved yet.
            SaveAndConfirm(purchase);
            return;
        }

        purchasesState.Add(purchase.ProductId);
        record.PurchaseTransactions.Add(purchase.TransactionId);
        if (record.PurchaseTransactions.Count > MaxTransactions)
            record.PurchaseTransactions.RemoveAt(0);

        var complete = EndPurchase(purchase.ProductId)?.Complete;
        var status = new PurchaseStatus(purchase.ProductId, purchase.TransactionId);
        var pack = ApplyReward(purchase.ProductId);
        if (pack is null)
            complete?.Invoke(status);

        // The contents of offers are given by a subscriber of this event.
        _onPurchaseComplete.OnNext(status);
        SaveAndConfirm(purchase);
        if (pack is null)
            return;

        // Purchases from an earlier run are reported while the level is still hidden by the loading screen.
        if (_isLevelVisible)
            ShowPack();
        else
            _onLevelVisible += ShowPack;

        void ShowPack() =>
            purchaseHints.ShowPurchaseShopItem(pack.Amount, pack.Currency?.Icon, () => complete?.Invoke(status));
    }

    public void OnPurchaseFailed(string productId, EPurchaseFailureReason reason)
    {
        if (_isDisposed)
            return;

        Log.Info($"Purchase '{productId}' failed: {reason}");
        var fail = EndPurchase(productId)?.Fail;
        var status = new PurchaseFailureStatus(productId, reason);
        _onPurchaseFail.OnNext(status);
        fail?.Invoke(status);
    }

    public void OnDeferred(string productId)
    {
        if (_isDisposed)
            return;

        Log.Info($"{nameof(PurchaseController)} Purchase deferred: {productId}");
        EndPurchase(productId);
    }

    private void EndInit(EInitializationFailureReason? failure)
    {
        _isInitProcess = false;
        IsInitialized = failure is null;
        InitializationFailureReason = failure;
        var complete = _initCompleteAction;

        // The field is cleared before the call, since the callback may try again.
        _initCompleteAction = null;
        complete?.Invoke(IsInitialized);
    }

    /// <summary>Ends the current purchase, so that another one can be started.</summary>
    /// <returns>Null if the current purchase is for another product.</returns>
    private RunningPurchase? EndPurchase(string productId)
    {
        if (_currentPurchase?.Id != productId)
            return null;

        var endedPurchase = _currentPurchase;
        _currentPurchase = null;
        return endedPurchase;
    }

    /// <summary>Gives the contents of a pack from the shop to the player.</summary>
    /// <returns>The contents. Null for other products.</returns>
    private CurrencyAmount? ApplyReward(string productId)
    {
        if (Table.GetShopItemByProductId(productId) is not { } row)
            return null;

        if (currencyController.GetCurrencyDataById(row.ShopItemCurrency) is not { } currency)
        {
            Log.Error($"ApplyReward error : not found currency {row.ShopItemCurrency}; for product id = {productId}");
            return null;
        }

        var reward = new CurrencyAmount(currency, row.ShopItemAmount);
        currencyController.AddCurrency(reward);
        return reward;
    }

    /// <summary>
    /// Saves the game and then confirms the purchase. If saving fails, for example because the disk is full, it is tried
    /// again. If the player changes the level or the saved game in the meantime, the store reports the purchase again there.
    /// </summary>
    private void SaveAndConfirm(StorePurchase purchase)
    {
        var record = gameDataController.GetCurrentGameDataForSaveOnly();
        if (_isDisposed || !record.PurchaseTransactions.Contains(purchase.TransactionId))
            return;

        gameDataDao.WaitForSave();
        if (gameDataDao.SaveImmediate(record))
            store.Confirm(purchase);
        else
            loop.Timers.AfterUnscaled(RetrySeconds, () => SaveAndConfirm(purchase));
    }

    private sealed record RunningPurchase(string Id, Action<PurchaseStatus>? Complete, Action<PurchaseFailureStatus>? Fail);
}
