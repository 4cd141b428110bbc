namespace Game.Upgrades;

/// <summary>The technologies that let the ballista rest for less time.</summary>
public interface IUpgradeBallistaCDDecreaseByX
{
    /// <summary>Seconds.</summary>
    int GetValue();
}

/// <summary>The technologies that make its bolts heavier.</summary>
public interface IUpgradeBallistaAttackIncreaseByX
{
    int GetValue();
}
