namespace Game.Goods;

/// <summary>What the hero could leave at a place with one press.</summary>
/// <param name="Coins">What that brings; 0 where it is no sale.</param>
/// <param name="IsMaterial">Nobody asks him to sell it: he could build with it.</param>
/// <param name="IsGiven">He has just pressed it.</param>
public sealed record GoodsLot(IReadOnlyList<CurrencyAmount> Goods, long Coins, bool IsMaterial, bool IsGiven);
