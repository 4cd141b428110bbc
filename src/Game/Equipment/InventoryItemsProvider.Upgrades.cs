/*
 * Spends and refunds upgrade currencies, changes item levels, and turns several items into one.
 * The price at a level is what the step to the next level costs, and refunds add up the same
 * prices again, so they depend on the level that is stored at that moment. That is why refunds
 * come before a level is reset or an item is removed. The merge checks only compare table rows and
 * mark cells; Merge itself does the replacement.
 */
using System.Globalization;
using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Tables;

namespace Game.Equipment;

/// <summary>Upgrading and merging items.</summary>
public sealed partial class InventoryItemsProvider
{
    public List<CurrencyAmount> GetPriceUpgrade(string id, int level) => Catalog.GetPrice(id, level);

    /// <summary>
    /// Finds the highest level the player can afford. The price of the first step is returned even
    /// if he can't pay it, so callers still need CanUpgrade.
    /// </summary>
    public List<CurrencyAmount> GetPriceUpgradeMax(string guid, out int level)
    {
        var item = Records[guid];
        var maxLevel = GetItemData(item.Id)!.UpgradeMaxLv;
        var price = GetPriceUpgrade(item.Id, item.Level);
        level = item.Level + 1;
        while (level < maxLevel)
        {
            // Sums all steps from the current level. From level 3, the first pass asks for the
            // prices of levels 3 and 4 together, which lead to level 5.
            var higherPrice = GetPriceOfLevels(item.Id, item.Level, level + 1);
            if (!currencyController.HasCurrency(higherPrice))
                break;

            price = higherPrice;
            level++;
        }

        return price;
    }

    public bool CanUpgrade(string guid, out bool levelCondition, out bool priceCondition)
    {
        var item = Records[guid];
        levelCondition = item.Level < GetItemData(item.Id)!.UpgradeMaxLv;
        priceCondition = currencyController.HasCurrency(GetPriceUpgrade(item.Id, item.Level));
        return levelCondition && priceCondition;
    }

    /// <summary>
    /// Checks neither the maximum level nor the balance; CanUpgrade does that. With fireEvents
    /// false, nothing is reported or saved and no equipment change is raised, so after a series of
    /// upgrades UpgradeFireEvents has to be called once.
    /// </summary>
    public void Upgrade(string guid, bool fireEvents)
    {
        var item = Records[guid];
        // Paid before the level is raised, as the price is looked up by the current level.
        currencyController.SpendCurrencies(GetPriceUpgrade(item.Id, item.Level), playSound: false);
        item.Level++;
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundUpgrade));
        _onUpgrade.OnNext(guid);
        if (fireEvents)
            UpgradeFireEvents(guid);
    }

    public void UpgradeFireEvents(string guid)
    {
        var item = Records[guid];
        signalBus.Report("equip_item_upgrade", ("item_id", item.Id),
            ("rank", item.Level.ToString(CultureInfo.InvariantCulture)));
        RaiseChange(guid);
    }

    public void BackUpgradeResources(string guid)
    {
        foreach (var amount in GetBackUpgradeResources(guid) ?? [])
            currencyController.AddCurrency(amount);
    }

    public List<CurrencyAmount>? GetBackUpgradeResources(string guid)
    {
        if (GetItemByGuid(guid) is not { } item)
        {
            Log.Error($"BackUpgradeResources error itemDto not found for guid = {guid}");
            return null;
        }

        // Level 1 has cost nothing, and GetPriceOfLevels would include the first step regardless.
        // An item at level 4 returns the prices of levels 1, 2 and 3.
        return item.Level <= 1 ? [] : GetPriceOfLevels(item.Id, 1, item.Level);
    }

    public void Disassemble(string lastGuid)
    {
        // The refund is calculated from the level, so it must come before the reset to 1. The item
        // itself stays in the inventory.
        BackUpgradeResources(lastGuid);
        var item = Records[lastGuid];
        item.Level = 1;
        signalBus.Report("equip_item_disassemble", ("item_id", item.Id));

        // The hero may wear the item, and is weaker now.
        RaiseChange(lastGuid);
        _onDisassemble.OnNext(lastGuid);
    }

    public InventoryItemDto Merge(string mergeResultId, IReadOnlyList<string> sourceItemsGuid)
    {
        // The argument is the id of an item to be merged; the new item is the MergeResult of its
        // row.
        var resultId = GetItemData(mergeResultId)!.MergeResult;
        // Has to be read while the sources are still in the records, as HasEquip throws for a
        // removed guid.
        var wasEquipped = sourceItemsGuid.Any(HasEquip);
        foreach (var guid in sourceItemsGuid)
            BackUpgradeResources(guid);
        foreach (var guid in sourceItemsGuid)
            RemoveItemByGuid(guid);

        var result = CreateItem(resultId, save: true);
        if (wasEquipped)
            Equip(result.Guid);

        signalBus.Report("equip_merge", ("item_id", result.Id));
        _onMerge.OnNext(resultId);
        return result;
    }

    public bool HasMergeItems(IReadOnlyList<InventoryItemDto> inventoryItemDtos)
    {
        var itemsData = inventoryItemDtos.Select(item => GetItemData(item.Id)!).ToArray();
        return itemsData.Any(source =>
        {
            // The count includes the source itself. With a MergeCount of 3, three items with the
            // same result are enough.
            var countMergeResult = itemsData.Count(data => data.MergeResult == source.MergeResult);
            // The source is compared with itself, so its slot and rarity match and the count
            // decides, provided that its MergeTarget is a known one.
            return GetMergePredicate(source.ItemID, source, countMergeResult, useCountCondition: true);
        });
    }

    public bool GetMergePredicate(string targetId, ItemsScheme dataSource, int countMergeResult, bool useCountCondition)
    {
        if (useCountCondition && countMergeResult < dataSource.MergeCount)
            return false;
        // The same rarity is required for each kind of target, even for "Slot" and "Item".
        if (GetItemData(targetId) is not { } target || target.Rarity != dataSource.Rarity)
            return false;

        return dataSource.MergeTarget switch
        {
            "Item" => target.Slot == dataSource.Slot && target.ItemID == dataSource.ItemID,
            "Slot" => target.Slot == dataSource.Slot,
            "Rarity" => true,
            _ => false,
        };
    }

    public int GetCountByMergeResult(IReadOnlyList<IInventoryCell> cells, string mergeResult) =>
        cells.Count(cell => GetItemData(cell.Id)!.MergeResult == mergeResult);

    /// <summary>
    /// Only sets marks and never clears them, so marks of an earlier selection remain until
    /// UnMarkMergeItems is called.
    /// </summary>
    public void MarkMergeItems(IReadOnlyList<IInventoryCell> cells)
    {
        foreach (var cell in cells)
        {
            var source = GetItemData(cell.Id)!;
            var count = GetCountByMergeResult(cells, source.MergeResult);
            foreach (var other in cells)
            {
                if (other != cell && GetMergePredicate(other.Id, source, count, useCountCondition: true))
                    other.IsMarked = true;
            }
        }
    }

    public void UnMarkMergeItems(IReadOnlyList<IInventoryCell> cells)
    {
        foreach (var cell in cells)
            cell.IsMarked = false;
    }

    /// <summary>
    /// Adds up the prices from fromLevel up to, but not including, toLevel. The price of fromLevel
    /// is always included.
    /// </summary>
    private List<CurrencyAmount> GetPriceOfLevels(string id, int fromLevel, int toLevel)
    {
        var price = GetPriceUpgrade(id, fromLevel);
        for (var level = fromLevel + 1; level < toLevel; level++)
        {
            // Both lists have the currencies of the same item in the same order, so they can be
            // paired by position. The catalog creates new amounts for each call, so adding to them
            // doesn't alter the tables.
            foreach (var (total, levelPrice) in price.Zip(GetPriceUpgrade(id, level)))
                total.AddAmount(levelPrice.Amount);
        }

        return price;
    }
}
