namespace Game.Battle;

/// <summary>Technologies that reduce the cooldown of the ballista.</summary>
public interface IUpgradeBallistaCDDecreaseByX
{
    /// <summary>Returns the reduction in seconds.</summary>
    int GetValue();
}

/// <summary>Technologies that increase the damage of the ballista.</summary>
public interface IUpgradeBallistaAttackIncreaseByX
{
    int GetValue();
}
