namespace Game.Upgrades;

/// <summary>The technologies that make rewards for watching larger.</summary>
public interface IUpgradeRWCoinsMultPlusX
{
    /// <summary>The multiplier with what the player has learned.</summary>
    float GetUpgradeValue(float value);
}
