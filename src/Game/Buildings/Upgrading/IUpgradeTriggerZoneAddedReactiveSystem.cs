using Game.Goods;
using R3;

namespace Game.Buildings;

/// <summary>The zones in which the hero pays for the next level of a building.</summary>
public interface IUpgradeTriggerZoneAddedReactiveSystem
{
    /// <summary>A price label has changed.</summary>
    Observable<Unit> OnUpdateSpendProcess { get; }

    Observable<TimerStartForBuilding> OnStartTimer { get; }

    /// <summary>Counts as paid.</summary>
    void SetAccumulatedProgressAmount(GameEntity entity, long count, string currencyId);

    void CheckShowTriggerZone(GameEntity entity);

    bool CanUpgrade(GameEntity entity);

    /// <summary>Upgrades if what was paid before already covers the price.</summary>
    void CheckCompleteAfterSetAccumulatedProgressAmount(GameEntity entity);

    /// <summary>Null if nobody works on the building.</summary>
    ConstructionWork? WorkOn(GameEntity entity);

    /// <summary>Tells the same as <see cref="WorkOn"/> in single values; true if nobody works on the building.</summary>
    bool IsCompleteUpgradeProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime);

    /// <summary>Good until the next call.</summary>
    IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity);
}
