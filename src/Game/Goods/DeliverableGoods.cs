namespace Game.Goods;

/// <summary>The goods that a place will take from the hero.</summary>
/// <param name="priceOf">Returns the selling price of a currency, or 0 if it isn't sold here.</param>
/// <param name="isFull">Whether there is no space left for any of them.</param>
/// <param name="isNeeded">Returns whether the current task requires this currency.</param>
public sealed class DeliverableGoods(IReadOnlyList<CurrencyAmount> goods, Func<string, long> priceOf, bool isFull,
    Func<string, bool> isNeeded)
{
    public bool IsFull => isFull;

    public bool IsNeeded(CurrencyAmount good) => isNeeded(good.Id);

    public IReadOnlyList<CurrencyAmount> Goods => goods;

    public long Coins => goods.Sum(good => good.Amount * priceOf(good.Id));
}
