namespace Game.Upgrades;

/// <summary>The technologies that make buyers ask for more.</summary>
public interface IUpgradeCitizenXOrderSizeByY
{
    /// <summary>The size of an order with what the player has learned about this kind of buyer.</summary>
    int GetUpgradeValue(string characterId, int value);
}
