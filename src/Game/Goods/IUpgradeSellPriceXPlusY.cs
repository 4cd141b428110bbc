namespace Game.Goods;

/// <summary>Technologies that increase the prices of goods.</summary>
public interface IUpgradeSellPriceXPlusY
{
    /// <summary>Returns the price of one piece including the learned technologies.</summary>
    long GetValue(string currencyId);
}
