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

    /// <summary>Not at all: the player has to wait.</summary>
    Wait,
}

public sealed record ChestContent(IReadOnlyList<KeyValuePair<string, int>>? Items, IReadOnlyList<CurrencyAmount>? Money);

/// <summary>
/// Opens the chests and gifts of the shop: determines and collects the price, and gives the contents to the player.
/// </summary>
public sealed class ChestOpening(
    IShopChestController chests,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventory,
    IAdController adController,
    SignalBus signalBus)
{
    /// <summary>The <see cref="ConfigIAPScheme.ChestItemType"/> of chests that only contain money.</summary>
    public const string Gift = "gift";

    public EChestPayment GetPayment(string id)
    {
        var isWaiting = chests.ChestHasActiveTimer(id);
        var placement = chests.GetRwPlacement(id) ?? "";
        if (!isWaiting && (chests.GetChestsData(id)!.IsFree || adController.IsRewardedFree(placement)))
            return EChestPayment.Free;
        if (chests.GetKeyCurrencyAmount(id) is { } key && currencyController.HasCurrency(key))
            return EChestPayment.Key;
        if (isWaiting)
            return EChestPayment.Wait;
        if (chests.GetUnlockPrice(id) is not null)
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
        if (ChooseContent(id) is not { } content || !TryPay(id, payment))
            return null;

        inventory.ApplyRewards(content.Items, content.Money);

        // A key also opens the chest during its cooldown, and doesn't restart that.
        if (payment != EChestPayment.Key && chests.HasDataTimer(id))
            chests.ChestReactivateTimer(id);
        chests.Claim(id);
        if (id is "chest_free" or "chest_gift")
            signalBus.Report(id == "chest_free" ? "chest_free_claim" : "coins_free_claim");
        return content;
    }

    private bool TryPay(string id, EChestPayment payment) => payment switch
    {
        EChestPayment.Key => chests.GetKeyCurrencyAmount(id) is { } key && currencyController.TryPay(key),
        EChestPayment.Price => chests.GetUnlockPrice(id) is { } price && currencyController.TryPay(price),
        EChestPayment.Ticket => currencyController.TryPayTicket(),
        EChestPayment.Wait => false,
        _ => true,
    };

    private ChestContent? ChooseContent(string id)
    {
        if (chests.GetChestsData(id)?.ChestItemType == Gift)
            return chests.GetRewardItemsGift(id) is { } gift ? new ChestContent([], [gift]) : null;

        return chests.GetRewardItems(id, out var items, out var money) ? new ChestContent(items, money) : null;
    }
}
