namespace Game.Upgrades;

/// <summary>The technologies that make the harvest boost last longer.</summary>
public interface IUpgradeRWx3BoostDurationPlusX
{
    /// <summary>Seconds.</summary>
    int GetValue();
}
