using Game.Goods;
using Game.Saves;
using R3;

namespace Game.Shop;

/// <summary>
/// Knows the chests of the shop: what opens each, what is in it, and how long the player has to wait for it.
/// </summary>
public interface IShopChestController
{
    /// <summary>Tells the id of a chest that was opened.</summary>
    Observable<string> OnClaim { get; }

    IReadOnlyDictionary<string, ConfigIAPScheme> GetChests();

    /// <summary>Null, with an error in the log, for a chest that there is not.</summary>
    ConfigIAPScheme? GetChestsData(string id);

    /// <summary>It was opened: its wait begins.</summary>
    void ChestReactivateTimer(string id);

    /// <summary>Seconds of the whole wait; 0 if it can be opened.</summary>
    int GetCooldown(string id);

    ShopChestVo GetOrCreateChestDataVoById(string id);

    TimeSpan GetLeftTime(string id);

    /// <summary>Money that grows with the player's level.</summary>
    CurrencyAmount? GetRewardItemsGift(string chestId);

    bool GetRewardItems(string chestId, out List<KeyValuePair<string, int>>? items, out List<CurrencyAmount>? currencies);

    /// <summary>One key; null if no key fits.</summary>
    CurrencyAmount? GetKeyCurrencyAmount(string id);

    string? GetRwPlacement(string id);

    CurrencyAmount? GetUnlockPrice(string id);

    bool ChestHasActiveTimer(string id);

    /// <summary>One of the chests that have to be waited for can be opened.</summary>
    bool HasAttention();

    /// <summary>Its wait is still going on: it can't be opened, unlike those that the other question is about.</summary>
    bool HasAttention(string id);

    /// <summary>It has to be waited for now and then.</summary>
    bool HasDataTimer(string id);

    void Claim(string id);
}
