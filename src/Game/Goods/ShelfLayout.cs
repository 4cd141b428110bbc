using Game.Effects;
using Game.Tables;

namespace Game.Goods;

/// <summary>Shows the stock of a shop on a shelf. Goods that share a shelf get places in proportion to their amounts.</summary>
public sealed class ShelfLayout(PoolController poolController)
{
    public void Show(StockFormation shelf, IReadOnlyList<(CurrencyData Currency, long Stock)> goods)
    {
        var slots = shelf.Items.Count;
        var total = goods.Sum(static good => good.Stock);
        if (slots == 0)
            return;

        var next = 0;
        foreach (var (currency, stock) in goods)
        {
            var count = total <= slots ? (int)stock : (int)MathF.Round((float)stock / total * slots);
            var end = Math.Clamp(next + count, 0, slots);

            // The last place stays free for goods that are being delivered.
            for (; next < Math.Min(end, slots - 1); next++)
                Fill(shelf, shelf.GetItemByIndex(next), currency);
            next = end;
        }

        if (total > slots)
            return;

        for (; next < slots - 1; next++)
            Hide(shelf.GetItemByIndex(next));
    }

    private static void Hide(StockData place)
    {
        if (place.LootAnimation is not { IsHide: false } item)
            return;

        item.Play("hide");
        item.IsHide = true;
    }

    private void Fill(StockFormation shelf, StockData place, CurrencyData currency)
    {
        if (place.LootAnimation is { } current && current.CurrencyAmount?.Id == currency.Id)
        {
            if (current.IsHide)
                current.Play("show");
            current.IsHide = false;
            return;
        }

        if (place.LootAnimation is { } other)
            poolController.ReleaseLootAnimation(other);
        var item = poolController.SpawnLootAnimation(currency);
        item.SetCurrencyAmount(new CurrencyAmount(currency, 1));
        StockFormation.SetPositionInStock(item, place);
        item.Transform.LocalPosition = Vector3.Zero;
        item.Transform.LocalRotation = Quaternion.Identity;
        item.Transform.LocalScale = shelf.Scale;
        place.LootAnimation = item;
        item.IsHide = false;
        item.Play("show");
    }
}
