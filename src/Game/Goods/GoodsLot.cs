namespace Game.Goods;

/// <summary>What the hero leaves where he stands.</summary>
/// <param name="priceOf">What one of a good brings; 0 where it is no sale.</param>
/// <param name="isFull">There is no room for any of it at the moment.</param>
/// <param name="isNeeded">His task costs such a good.</param>
public sealed class GoodsLot(IReadOnlyList<CurrencyAmount> goods, Func<string, long> priceOf, bool isFull,
    Func<string, bool> isNeeded)
{
    public bool IsFull => isFull;

    public bool IsNeeded(CurrencyAmount good) => isNeeded(good.Id);

    public IReadOnlyList<CurrencyAmount> Goods => goods;

    public long Coins => goods.Sum(good => good.Amount * priceOf(good.Id));
}
