using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Rewards;

namespace Game.Shop;

/// <summary>What opens a chest at the moment.</summary>
public enum EChestWay
{
    Free,
    Key,
    Price,
    Ticket,
    Advertisement,

    /// <summary>Nothing yet: it comes back by itself.</summary>
    Wait,
}

public sealed record ChestContent(IReadOnlyList<KeyValuePair<string, int>>? Items, IReadOnlyList<CurrencyAmount>? Money);

/// <summary>How the player opens the chests and gifts of the shop: what he gives for each, and what he gets.</summary>
public sealed class ChestOpening(IShopChestController chests, ICurrencyController currencyController,
    IInventoryItemsProvider inventory, IAdController adController, SignalBus signalBus)
{
    /// <summary>The kind of chest that holds nothing but money.</summary>
    public const string Gift = "gift";

    public EChestWay WayOf(string id)
    {
        var isWaiting = chests.ChestHasActiveTimer(id);
        var placement = chests.GetRwPlacement(id) ?? "";
        if (!isWaiting && (chests.GetChestsData(id)!.IsFree || adController.IsRewardedFree(placement)))
            return EChestWay.Free;
        if (chests.GetKeyCurrencyAmount(id) is { } key && currencyController.HasCurrency(key))
            return EChestWay.Key;
        if (isWaiting)
            return EChestWay.Wait;
        if (chests.GetUnlockPrice(id) is not null)
            return EChestWay.Price;
        if (placement.Length == 0)
            return EChestWay.Wait;
        if (currencyController.HasTickets())
            return EChestWay.Ticket;
        return adController.IsRewardedOffered(placement) ? EChestWay.Advertisement : EChestWay.Wait;
    }

    /// <param name="way">Whoever comes by an advertisement has watched it.</param>
    /// <returns>What is the player's now; null if he can't pay, or nothing is in it: then nothing was paid.</returns>
    public ChestContent? Open(string id, EChestWay way)
    {
        // What is in it is known before anything is paid.
        if (Roll(id) is not { } content || !TryPay(id, way))
            return null;
        inventory.ApplyRewards(content.Items, content.Money);
        // A key opens it also while the player waits for the free one, and doesn't make him wait longer.
        if (way != EChestWay.Key && chests.HasDataTimer(id))
            chests.ChestReactivateTimer(id);
        chests.Claim(id);
        if (id is "chest_free" or "chest_gift")
            signalBus.Report(id == "chest_free" ? "chest_free_claim" : "coins_free_claim");
        return content;
    }

    private bool TryPay(string id, EChestWay way) => way switch
    {
        EChestWay.Key => chests.GetKeyCurrencyAmount(id) is { } key && currencyController.TryPay(key),
        EChestWay.Price => chests.GetUnlockPrice(id) is { } price && currencyController.TryPay(price),
        EChestWay.Ticket => currencyController.TryPayTicket(),
        EChestWay.Wait => false,
        _ => true,
    };

    private ChestContent? Roll(string id)
    {
        if (chests.GetChestsData(id)?.ChestItemType == Gift)
            return chests.GetRewardItemsGift(id) is { } gift ? new ChestContent([], [gift]) : null;
        return chests.GetRewardItems(id, out var items, out var money) ? new ChestContent(items, money) : null;
    }
}
