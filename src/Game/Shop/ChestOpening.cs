using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Tables;

namespace Game.Shop;

/// <summary>How a chest in the shop can be opened at the moment.</summary>
public enum EChestPayment
{
    Free,
    Key,
    Price,
    Ticket,
    Advertisement,

    /// <summary>The chest can't be opened yet.</summary>
    Wait,
}

public sealed record ChestContent(IReadOnlyList<KeyValuePair<string, int>>? Items, IReadOnlyList<CurrencyAmount>? Money);

/// <summary>
/// Opens the chests and gifts of the shop: determines and collects the price, and gives the contents to the player.
/// </summary>
public sealed class ChestOpening(
    IShopChestController shopChestController,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider,
    IAdController adController,
    SignalBus signalBus)
{
    /// <summary>The <see cref="ConfigIAPScheme.ChestItemType"/> of chests that only contain money.</summary>
    public const string Gift = "gift";

    public EChestPayment GetPayment(string id)
    {
        var isWaiting = shopChestController.ChestHasActiveTimer(id);
        var placement = shopChestController.GetRwPlacement(id) ?? "";
        if (!isWaiting && (shopChestController.GetChestsData(id)!.IsFree || adController.IsRewardedFree(placement)))
            return EChestPayment.Free;
        if (shopChestController.GetKeyCurrencyAmount(id) is { } key && currencyController.HasCurrency(key))
            return EChestPayment.Key;
        if (isWaiting)
            return EChestPayment.Wait;
        if (shopChestController.GetUnlockPrice(id) is not null)
            return EChestPayment.Price;
        if (placement.Length == 0)
            return EChestPayment.Wait;
        if (currencyController.HasTickets())
            return EChestPayment.Ticket;

        return adController.IsRewardedOffered(placement) ? EChestPayment.Advertisement : EChestPayment.Wait;
    }

    /// <param name="payment">For <see cref="EChestPayment.Advertisement"/>, the player must already have watched it.</param>
    /// <returns>
    /// What the player has received. Null if the player can't pay or the chest is empty; then nothing was paid.
    /// </returns>
    public ChestContent? Open(string id, EChestPayment payment)
    {
        // The contents are chosen first, so that the player never pays for an empty chest.
        var content = ChooseContent(id);
        if (content is null || !TryPay(id, payment))
            return null;

        inventoryItemsProvider.ApplyRewards(content.Items, content.Money);

        // A key also opens the chest during its cooldown, and doesn't restart that.
        if (payment != EChestPayment.Key && shopChestController.HasDataTimer(id))
            shopChestController.ChestReactivateTimer(id);
        shopChestController.Claim(id);

        if (id == "chest_free")
            signalBus.Report("chest_free_claim");
        else if (id == "chest_gift")
            signalBus.Report("coins_free_claim");

        return content;
    }

    private bool TryPay(string id, EChestPayment payment) => payment switch
    {
        EChestPayment.Key => shopChestController.GetKeyCurrencyAmount(id) is { } key && currencyController.TryPay(key),
        EChestPayment.Price => shopChestController.GetUnlockPrice(id) is { } price && currencyController.TryPay(price),
        EChestPayment.Ticket => currencyController.TryPayTicket(),
        EChestPayment.Wait => false,
        _ => true,
    };

    private ChestContent? ChooseContent(string id)
    {
        if (shopChestController.GetChestsData(id)?.ChestItemType == Gift)
            return shopChestController.GetRewardItemsGift(id) is { } gift ? new ChestContent([], [gift]) : null;

        return shopChestController.GetRewardItems(id, out var items, out var money) ? new ChestContent(items, money) : null;
    }
}
