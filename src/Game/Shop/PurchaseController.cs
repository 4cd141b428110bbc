using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Shop;

/// <inheritdoc/>
/// <remarks>
/// What was bought is given and saved before the store hears that all is well: whoever quits or crashes in between gets it
/// at the next start, and whoever has it already doesn't get it twice.
/// </remarks>
public sealed class PurchaseController(SignalBus signalBus, GameData gameData, IGameDataController gameDataController,
    IGameDataDao gameDataDao, ISceneController sceneController, ICurrencyController currencyController, IStore store,
    IPurchaseHints hints, GameLoop loop) : IPurchaseController, IStoreListener, IInitialize, IDisposable
{
    private const int MostTransactions = 50;
    private const float SecondsBetweenTries = 1;

    private readonly Subject<PurchaseStatus> _onPurchaseComplete = new();
    private readonly Subject<PurchaseFailureStatus> _onPurchaseFail = new();
    private (string Id, Action<PurchaseStatus>? Complete, Action<PurchaseFailureStatus>? Fail)? _underWay;
    private Action? _news;
    private bool _isSeen;
    private bool _isInitProcess;
    private bool _isDisposed;

    public Observable<PurchaseStatus> OnPurchaseComplete => _onPurchaseComplete;

    public Observable<PurchaseFailureStatus> OnPurchaseFail => _onPurchaseFail;

    public bool IsInitialized { get; private set; }

    private IapData Table => gameData.GetDataBase<IapData>();

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;
        signalBus.Subscribe<SignalLevelStart>(() => Init());
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            _isSeen = true;
            _news?.Invoke();
        });
    }

    public void Dispose() => _isDisposed = true;

    public void Init(Action<bool>? initCompleteAction = null)
    {
        if (IsInitialized)
            initCompleteAction?.Invoke(true);
        if (IsInitialized || _isInitProcess)
            return;
        _isInitProcess = true;
        string[] products =
        [
            .. Table.ConfigIAPTableData.Select(static row => row.ShopItemProductId)
                .Concat(gameData.GetDataBase<OffersData>().Offers.Select(static offer => offer.ProductId))
                .Where(static id => id.Length > 0).Distinct(),
        ];
        store.Initialize(products, this, isReady =>
        {
            (_isInitProcess, IsInitialized) = (false, isReady);
            initCompleteAction?.Invoke(isReady);
        });
    }

    public StoreProduct? GetProductById(string id) => IsInitialized && id.Length > 0 ? store.Find(id) : null;

    public string GetLocalizedPriceString(StoreProduct? product) => product?.LocalizedPriceString ?? "";

    public void Purchase(string id, Action<PurchaseStatus>? purchaseCompleteAction,
        Action<PurchaseFailureStatus>? purchaseFailAction)
    {
        Log.Info($"{nameof(PurchaseController)} Purchase start id = {id}");
        if (_underWay is not null || !IsInitialized)
        {
            purchaseFailAction?.Invoke(new PurchaseFailureStatus(id, _underWay is not null
                ? EPurchaseFailureReason.PurchaseUnderWay : EPurchaseFailureReason.StoreNotReady));
            return;
        }

        _underWay = (id, purchaseCompleteAction, purchaseFailAction);
        store.Buy(id);
    }

    public void ProcessPurchase(StorePurchase purchase)
    {
        if (_isDisposed)
            return;
        var record = gameDataController.CurrentGameData;
        if (record.PurchaseTransactions.Contains(purchase.TransactionId))
        {
            // Given before, though perhaps only in memory.
            SaveAndConfirm(purchase);
            return;
        }

        record.PurchasesProductId.Add(purchase.ProductId);
        record.PurchaseTransactions.Add(purchase.TransactionId);
        if (record.PurchaseTransactions.Count > MostTransactions)
            record.PurchaseTransactions.RemoveAt(0);
        var complete = End(purchase.ProductId)?.Complete;
        var status = new PurchaseStatus(purchase.ProductId, purchase.TransactionId);
        var pack = Give(purchase.ProductId);
        // Offers give their content by this.
        if (pack is null)
            complete?.Invoke(status);
        _onPurchaseComplete.OnNext(status);
        SaveAndConfirm(purchase);
        if (pack is null)
            return;
        // What was paid in an earlier run comes while clouds still hide the holm.
        if (_isSeen)
            Tell();
        else
            _news += Tell;

        void Tell() =>
            hints.ShowPurchaseShopItem(pack.Amount, pack.Currency?.Icon, () => complete?.Invoke(status));
    }

    public void OnPurchaseFailed(string productId, EPurchaseFailureReason reason)
    {
        if (_isDisposed)
            return;
        Log.Info($"Purchase '{productId}' failed: {reason}");
        var fail = End(productId)?.Fail;
        var status = new PurchaseFailureStatus(productId, reason);
        _onPurchaseFail.OnNext(status);
        fail?.Invoke(status);
    }

    public void OnDeferred(string productId)
    {
        if (_isDisposed)
            return;
        Log.Info($"{nameof(PurchaseController)} Purchase deferred: {productId}");
        End(productId);
    }

    /// <summary>From now on something else can be bought.</summary>
    /// <returns>Null if it was asked for at another time.</returns>
    private (string Id, Action<PurchaseStatus>? Complete, Action<PurchaseFailureStatus>? Fail)? End(string productId)
    {
        if (_underWay?.Id != productId)
            return null;
        var ended = _underWay;
        _underWay = null;
        return ended;
    }

    /// <returns>What a pack of the shop holds; null for anything else.</returns>
    private CurrencyAmount? Give(string productId)
    {
        if (Table.GetShopItemByProductId(productId) is not { } row)
            return null;
        if (currencyController.GetCurrencyDataById(row.ShopItemCurrency) is not { } currency)
        {
            Log.Error($"ApplyReward error : not found currency {row.ShopItemCurrency}; for product id = {productId}");
            return null;
        }

        var reward = new CurrencyAmount(currency, row.ShopItemAmount);
        currencyController.AddCurrency(reward, true, false, false);
        return reward;
    }

    /// <summary>
    /// While the disk is full, the store has to wait. Where the player goes on with another level or another saved game
    /// meanwhile, the store comes back to it there.
    /// </summary>
    private void SaveAndConfirm(StorePurchase purchase)
    {
        var record = gameDataController.GetCurrentGameDataForSaveOnly();
        if (_isDisposed || !record.PurchaseTransactions.Contains(purchase.TransactionId))
            return;
        gameDataDao.Finish();
        if (gameDataDao.SaveImmediate(record))
            store.Confirm(purchase);
        else
            loop.Timers.AfterUnscaled(SecondsBetweenTries, () => SaveAndConfirm(purchase));
    }
}
