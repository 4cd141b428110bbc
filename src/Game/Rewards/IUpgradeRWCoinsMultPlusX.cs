namespace Game.Rewards;

/// <summary>Technologies that increase the rewards for advertisements.</summary>
public interface IUpgradeRWCoinsMultPlusX
{
    /// <summary>Returns the multiplier including the learned technologies.</summary>
    float GetUpgradeValue(float value);
}
