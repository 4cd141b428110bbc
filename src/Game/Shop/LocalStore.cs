using System.Text;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Newtonsoft.Json;

namespace Game.Shop;

/// <summary>
/// A store in which everything is free, since the player has already paid for the game. Each special offer can be taken
/// once, and one of the packs in the shop each day. Like a real store, it remembers purchases independently of the saved
/// game.
/// </summary>
public class LocalStore(ILocalizationProvider localizationProvider, GameData gameData, GameLoop loop) : IStore
{
    private const string FileName = "purchases.json";

    private IReadOnlyCollection<string> _products = [];
    private IStoreListener? _listener;
    private PurchaseLedger? _ledger;

    private string FilePath => loop.Module<DataFolder>().Combine(FileName);

    private PurchaseLedger Ledger => _ledger ??= Load();

    private int Today => DateOnly.FromDateTime(loop.Clock.UtcNow).DayNumber;

    /// <summary>Ids of the products of which the player gets one per day.</summary>
    private IEnumerable<string> DailyGifts =>
        gameData.GetDataBase<IapData>().ConfigIAPTableData.Select(static row => row.ShopItemProductId);

    public void Initialize(IReadOnlyCollection<string> productIds, IStoreListener listener)
    {
        _products = productIds;
        _listener = listener;
        loop.Timers.NextFrame(() =>
        {
            // Another listener has replaced this one in the meantime.
            if (_listener != listener)
                return;

            if (_products.Count > 0)
                listener.OnInitialized();
            else
                listener.OnInitializeFailed(EInitializationFailureReason.NoProductsAvailable);

            foreach (var purchase in Ledger.Pending.ToArray())
                listener.ProcessPurchase(purchase);
        });
    }

    public virtual StoreProduct? Find(string productId)
    {
        if (!_products.Contains(productId))
            return null;

        var wasGivenToday = WasGivenToday(productId);
        var price = localizationProvider.Get(wasGivenToday ? "ui_store_tomorrow" : "ui_store_price");
        return new StoreProduct(productId, price) { IsAvailable = !wasGivenToday };
    }

    public virtual void Buy(string productId)
    {
        if (WasGivenToday(productId))
            Refuse(productId, EPurchaseFailureReason.UserCancelled);
        else
            Give(productId);
    }

    public void Confirm(StorePurchase purchase)
    {
        if (Ledger.Pending.Remove(purchase))
            Save();
    }

    protected bool IsUnderWay(string productId) => Ledger.Pending.Exists(purchase => purchase.ProductId == productId);

    /// <summary>
    /// Whether the player has received this product today. For daily gifts, whether he has received any of them today.
    /// </summary>
    private bool WasGivenToday(string productId)
    {
        return DailyGifts.Contains(productId) ? DailyGifts.Any(IsRecordedToday) : IsRecordedToday(productId);

        bool IsRecordedToday(string id) => Ledger.Days.GetValueOrDefault(id)?.Contains(Today) == true;
    }

    protected void Give(string productId)
    {
        if (RecordPurchase(productId) is { } purchase)
            _listener?.ProcessPurchase(purchase);
    }

    /// <summary>
    /// Delays a purchase. The player receives it when the store is initialized the next time, which is at the next return
    /// to the home level or start of the game.
    /// </summary>
    protected void Defer(string productId)
    {
        if (RecordPurchase(productId) is not null)
            _listener?.OnDeferred(productId);
    }

    /// <summary>Adds a purchase to the ledger.</summary>
    /// <returns>Null if the purchase couldn't be saved and was refused.</returns>
    private StorePurchase? RecordPurchase(string productId)
    {
        var purchase = new StorePurchase(productId, Guid.NewGuid().ToString("N"));
        if (!Ledger.Days.TryGetValue(productId, out var days))
        {
            days = [];
            Ledger.Days.Add(productId, days);
        }

        days.Add(Today);
        Ledger.Pending.Add(purchase);
        if (Save())
            return purchase;

        days.Remove(Today);
        Ledger.Pending.Remove(purchase);
        Refuse(productId, EPurchaseFailureReason.Unknown);
        return null;
    }

    protected void Refuse(string productId, EPurchaseFailureReason reason) => _listener?.OnPurchaseFailed(productId, reason);

    private PurchaseLedger Load()
    {
        try
        {
            if (File.Exists(FilePath))
            {
                var json = File.ReadAllText(FilePath);
                return JsonConvert.DeserializeObject<PurchaseLedger>(json, JsonCustomResolver.Settings) ?? new PurchaseLedger();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"{FilePath} can't be read: {exception.Message}");
            SetAside();
        }

        return new PurchaseLedger();
    }

    /// <summary>
    /// Renames the unreadable file instead of overwriting it, since it may contain purchases that the player hasn't received
    /// yet.
    /// </summary>
    private void SetAside()
    {
        try
        {
            SafeFile.SetAside(FilePath);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath} can't be renamed and will be overwritten: {exception.Message}");
        }
    }

    private bool Save()
    {
        try
        {
            SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(Ledger)));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath} can't be written: {exception.Message}");
            return false;
        }
    }

    private sealed class PurchaseLedger
    {
        /// <summary>Purchases that the game hasn't confirmed yet, so they may not be in the saved game.</summary>
        public List<StorePurchase> Pending { get; init; } = [];

        /// <summary>
        /// Days on which each product was given. All are kept, so that the player gets nothing more by setting back the
        /// clock.
        /// </summary>
        public Dictionary<string, HashSet<int>> Days { get; init; } = [];
    }
}
