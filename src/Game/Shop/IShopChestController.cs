using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Shop;

/// <summary>The chests of the shop: their prices, contents and cooldowns.</summary>
public interface IShopChestController
{
    /// <summary>Raised with the id of a chest that was opened.</summary>
    Observable<string> OnClaim { get; }

    IReadOnlyDictionary<string, ConfigIAPScheme> GetChests();

    /// <summary>Returns null and logs an error if there is no such chest.</summary>
    ConfigIAPScheme? GetChestsData(string id);

    /// <summary>Called when a chest was opened. Starts its cooldown.</summary>
    void ChestReactivateTimer(string id);

    /// <summary>Length of the whole cooldown in seconds. 0 if the chest has a daily limit that isn't reached yet.</summary>
    int GetCooldown(string id);

    /// <summary>Returns the saved state of the chest. On a new day, it first starts to count from 0 again.</summary>
    ShopChestVo GetOrCreateChestDataVoById(string id);

    TimeSpan GetLeftTime(string id);

    /// <summary>Returns the money in a gift. The amount depends on the player's level.</summary>
    CurrencyAmount? GetRewardItemsGift(string chestId);

    bool GetRewardItems(string chestId, out List<KeyValuePair<string, int>>? items, out List<CurrencyAmount>? currencies);

    /// <summary>Returns one key of the kind that opens the chest, or null if there is none.</summary>
    CurrencyAmount? GetKeyCurrencyAmount(string id);

    string? GetRwPlacement(string id);

    CurrencyAmount? GetUnlockPrice(string id);

    bool ChestHasActiveTimer(string id);

    /// <summary>
    /// Whether any chest with a cooldown can be opened now. Chests without a saved state are ignored, unless none has one.
    /// </summary>
    bool HasAttention();

    /// <summary>Whether the cooldown of this chest is still running. This is the opposite of the method without an id.</summary>
    bool HasAttention(string id);

    /// <summary>Whether the chest has a cooldown or a daily limit.</summary>
    bool HasDataTimer(string id);

    void Claim(string id);
}
