using Game.Effects;
using Game.Tables;

namespace Game.Goods;

/// <summary>
/// Shows the stock of a shop on a shelf. Goods that share a shelf get slots in proportion to their amounts.
/// </summary>
public sealed class ShelfLayout(PoolController poolController)
{
    public void Show(StockFormation shelf, IReadOnlyList<(CurrencyData Currency, long Stock)> goods)
    {
        var slotCount = shelf.Items.Count;
        if (slotCount == 0)
            return;

        // The last slot stays free for goods that are being delivered.
        var visibleCount = slotCount - 1;
        var totalStock = goods.Sum(static good => good.Stock);
        var startIndex = 0;
        foreach (var (currency, stock) in goods)
        {
            var count = totalStock <= slotCount ? (int)stock : (int)MathF.Round((float)stock / totalStock * slotCount);
            var endIndex = Math.Clamp(startIndex + count, 0, slotCount);
            for (var i = startIndex; i < Math.Min(endIndex, visibleCount); i++)
                Fill(shelf, shelf.GetItemByIndex(i), currency);

            startIndex = endIndex;
        }

        // On a full shelf, slots that are left over because of rounding keep their items.
        if (totalStock > slotCount)
            return;

        for (var i = startIndex; i < visibleCount; i++)
            Hide(shelf.GetItemByIndex(i));
    }

    private static void Hide(StockData slot)
    {
        if (slot.LootAnimation is not { IsHide: false } item)
            return;

        item.Play("hide");
        item.IsHide = true;
    }

    private void Fill(StockFormation shelf, StockData slot, CurrencyData currency)
    {
        var previousItem = slot.LootAnimation;
        if (previousItem is not null && previousItem.CurrencyAmount?.Id == currency.Id)
        {
            if (previousItem.IsHide)
                previousItem.Play("show");
            previousItem.IsHide = false;
            return;
        }

        if (previousItem is not null)
            poolController.ReleaseLootAnimation(previousItem);

        var item = poolController.SpawnLootAnimation(currency);
        item.SetCurrencyAmount(new CurrencyAmount(currency, 1));
        StockFormation.SetPositionInStock(item, slot);
        item.Transform.LocalPosition = Vector3.Zero;
        item.Transform.LocalRotation = Quaternion.Identity;
        item.Transform.LocalScale = shelf.Scale;

        slot.LootAnimation = item;
        item.IsHide = false;
        item.Play("show");
    }
}
