/*
 * Keeps the timers, prices and rewards of the shop's chests. The rules come from the tables, while
 * the use count and last use of a chest are in the saved game, where GetOrCreateChestDataVoById
 * creates them on demand and clears the count once its period is over. A chest with a daily limit
 * waits for the reset when its uses are spent, the others wait a fixed cooldown.
 * ChestReactivateTimer records a use, while Claim only notifies the observers of OnClaim.
 */
using Game.App;
using Game.Goods;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Shop;

/// <inheritdoc/>
public sealed class ShopChestController(
    SignalBus signalBus,
    GameData gameData,
    ITimeProvider timeProvider,
    ICurrencyController currencyController,
    IRewardProvider rewardProvider,
    ILootCollectionsProvider lootCollectionsProvider,
    IGameDataController gameDataController)
    : IShopChestController
{
    private readonly Subject<string> _onClaim = new();

    public Observable<string> OnClaim => _onClaim;

    private Dictionary<string, ShopChestVo> Records => gameDataController.CurrentGameData.ShopChest;

    private IapData Table => gameData.GetDataBase<IapData>();

    public IReadOnlyDictionary<string, ConfigIAPScheme> GetChests() => Table.GetChestsData();

    public ConfigIAPScheme? GetChestsData(string id)
    {
        if (GetChests().TryGetValue(id, out var row))
            return row;

        Log.Error("GetChestsData error not found data for id = " + id);
        return null;
    }

    public void ChestReactivateTimer(string id)
    {
        if (GetChestsData(id) is not { } row)
            return;

        // The record is fetched before the new time is written, since fetching clears an expired
        // count by the old time. With 3 uses from a period that is over, the count goes to 0 and
        // then to 1.
        var chest = GetOrCreateChestDataVoById(id);
        chest.LastUsedDateTime = timeProvider.UtcNow;
        if (row.ChestDailyLimit > 0)
            chest.Count++;
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>
    /// The result is in seconds. With a limit of 3, a count of 2 gives 0, and a count of 3 gives
    /// the reset minutes times 60, so 90 minutes become 5400.
    /// </summary>
    public int GetCooldown(string id)
    {
        if (GetChestsData(id) is not { } row)
            return 0;
        if (row.ChestDailyLimit <= 0)
            return row.ChestCooldownSeconds;

        var chest = GetOrCreateChestDataVoById(id);
        return chest.Count < row.ChestDailyLimit ? 0 : timeProvider.GetResetTimeMinute(chest.LastUsedDateTime) * 60;
    }

    public ShopChestVo GetOrCreateChestDataVoById(string id)
    {
        if (!Records.TryGetValue(id, out var chest))
        {
            chest = new ShopChestVo();
            Records.Add(id, chest);
            signalBus.Fire<SignalSaveGame>();
        }

        // The period is measured from GetStart of the last use, and that start replaces the stored
        // time.
        var lastUse = timeProvider.GetStart(chest.LastUsedDateTime);
        chest.LastUsedDateTime = lastUse;
        if (chest.Count == 0 || timeProvider.UtcNow < lastUse.AddMinutes(timeProvider.GetResetTimeMinute(lastUse)))
            return chest;

        chest.Count = 0;
        signalBus.Fire<SignalSaveGame>();
        return chest;
    }

    /// <summary>
    /// Negative once the wait is over, which is why ChestHasActiveTimer compares it with zero.
    /// </summary>
    public TimeSpan GetLeftTime(string id) =>
        GetOrCreateChestDataVoById(id).LastUsedDateTime.AddSeconds(GetCooldown(id)) - timeProvider.UtcNow;

    /// <summary>
    /// Reads ChestLootCollection as a currency id, while GetRewardItems reads the same field as a
    /// loot collection. Null if there is no such currency.
    /// </summary>
    public CurrencyAmount? GetRewardItemsGift(string chestId)
    {
        if (GetChestsData(chestId) is not { } row
            || currencyController.GetCurrencyDataById(row.ChestLootCollection) is not { } currency)
        {
            return null;
        }

        return rewardProvider.GetSmartReward(currency, Table.ShopCoinsFreeMultiplier);
    }

    public bool GetRewardItems(string chestId, out List<KeyValuePair<string, int>>? items,
        out List<CurrencyAmount>? currencies)
    {
        items = null;
        currencies = null;
        return GetChestsData(chestId) is { } row
            && lootCollectionsProvider.GetRewardsFromLootCollection(row.ChestLootCollection, out items, out currencies);
    }

    /// <summary>
    /// The price is one key, or null if the chest or its key currency is unknown.
    /// </summary>
    public CurrencyAmount? GetKeyCurrencyAmount(string id) =>
        gameData.GetCurrencyData(GetChestsData(id)?.KeyType) is { } key ? new CurrencyAmount(key, 1) : null;

    public string? GetRwPlacement(string id) => GetChestsData(id)?.RwPlacement;

    public CurrencyAmount? GetUnlockPrice(string id)
    {
        if (GetChestsData(id) is not { } row
            || gameData.GetCurrencyData(row.ChestItemPriceCurrency) is not { } currency)
        {
            return null;
        }

        return new CurrencyAmount(currency, row.ChestItemPriceAmount);
    }

    public bool ChestHasActiveTimer(string id)
    {
        // Leaving here keeps GetLeftTime from creating a record for a chest without a timer.
        if (!HasDataTimer(id))
            return false;

        var remainingTime = GetLeftTime(id);
        return GetCooldown(id) > 0 && remainingTime > TimeSpan.Zero;
    }

    /// <summary>
    /// Looks only at timed chests that have a record. True if there are none yet or if at least one
    /// of them is not waiting.
    /// </summary>
    public bool HasAttention()
    {
        var usedChestIds = Records.Keys.Where(id => GetChests().ContainsKey(id) && HasDataTimer(id)).ToArray();
        return usedChestIds.Length == 0 || usedChestIds.Any(id => !ChestHasActiveTimer(id));
    }

    public bool HasAttention(string id) => HasDataTimer(id) && ChestHasActiveTimer(id);

    public bool HasDataTimer(string id) =>
        GetChestsData(id) is { } row && (row.ChestDailyLimit > 0 || row.ChestCooldownSeconds > 0);

    public void Claim(string id) => _onClaim.OnNext(id);
}
