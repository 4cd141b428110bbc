namespace Game.Upgrades;

/// <summary>The technologies that let goods sell for more.</summary>
public interface IUpgradeSellPriceXPlusY
{
    /// <summary>What one piece sells for, with what the player has learned.</summary>
    long GetValue(string currencyId);
}
