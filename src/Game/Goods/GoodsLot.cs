namespace Game.Goods;

/// <summary>What the hero leaves where he stands.</summary>
/// <param name="priceOf">What one of a good brings; 0 where it is no sale.</param>
public sealed class GoodsLot(IReadOnlyList<CurrencyAmount> goods, Func<string, long> priceOf)
{
    public IReadOnlyList<CurrencyAmount> Goods => goods;

    public long Coins => goods.Sum(good => good.Amount * priceOf(good.Id));
}
