using Game.Tables;

namespace Game.Goods;

/// <summary>The goods that a place will take from the hero.</summary>
/// <param name="priceOf">Returns the selling price of a currency, or 0 if it isn't sold here.</param>
/// <param name="isFull">Whether there is no space left for any of them.</param>
/// <param name="isForTask">Whether the player's tasks require them elsewhere. They are only taken if the hero stays.</param>
public sealed class DeliverableGoods(IReadOnlyList<CurrencyAmount> goods, Func<string, long> priceOf, bool isFull,
    bool isForTask)
{
    public bool IsFull => isFull;

    public bool IsForTask => isForTask;

    public IReadOnlyList<CurrencyAmount> Goods => goods;

    public long Coins => goods.Sum(good => good.Amount * priceOf(good.Id));
}
