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
        var totalStock = goods.Sum(static good => good.Stock);
        if (slotCount == 0)
            return;

        var nextIndex = 0;
        foreach (var (currency, stock) in goods)
        {
            var count = totalStock <= slotCount ? (int)stock : (int)MathF.Round((float)stock / totalStock * slotCount);
            var endIndex = Math.Clamp(nextIndex + count, 0, slotCount);

            // The last slot stays free for goods that are being delivered.
            for (; nextIndex < Math.Min(endIndex, slotCount - 1); nextIndex++)
                Fill(shelf, shelf.GetItemByIndex(nextIndex), currency);

            nextIndex = endIndex;
        }

        if (totalStock > slotCount)
            return;

        for (; nextIndex < slotCount - 1; nextIndex++)
            Hide(shelf.GetItemByIndex(nextIndex));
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
