namespace Game.Buffs;

/// <summary>Technologies that extend the harvest boost.</summary>
public interface IUpgradeRWx3BoostDurationPlusX
{
    /// <summary>Returns the additional seconds.</summary>
    int GetValue();
}
