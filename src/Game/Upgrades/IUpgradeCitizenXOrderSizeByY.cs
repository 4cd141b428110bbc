namespace Game.Upgrades;

/// <summary>Technologies that increase the orders of customers.</summary>
public interface IUpgradeCitizenXOrderSizeByY
{
    /// <summary>Returns the size of an order including the learned technologies.</summary>
    int GetUpgradeValue(string characterId, int value);
}
