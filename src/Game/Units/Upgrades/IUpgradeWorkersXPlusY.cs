using R3;

namespace Game.Units;

/// <summary>Technologies that improve one stat of all workers of a kind.</summary>
public interface IUpgradeWorkersXPlusY
{
    float GetValue(string characterId);

    Observable<UpgradeIdValueReactiveData> OnValueAdd { get; }
}

public interface IUpgradeWorkersXSpeedPlusY : IUpgradeWorkersXPlusY;

public interface IUpgradeWorkersXStackPlusY : IUpgradeWorkersXPlusY;

public interface IUpgradeWorkersXAttackPlusY : IUpgradeWorkersXPlusY;

/// <param name="Value">The value that a new level adds.</param>
public readonly record struct UpgradeIdValueReactiveData(string Id, float Value);
