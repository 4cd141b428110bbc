using Game.Tables;
using R3;

namespace Game.Buildings;

/// <summary>Handles the trigger zones in which the hero pays for the next level of a building.</summary>
public interface IUpgradeTriggerZoneAddedReactiveSystem
{
    /// <summary>Raised when a displayed price has changed.</summary>
    Observable<Unit> OnUpdateSpendProcess { get; }

    Observable<TimerStartForBuilding> OnStartTimer { get; }

    /// <summary>Adds an amount that has already been paid.</summary>
    void SetAccumulatedProgressAmount(GameEntity entity, long count, string currencyId);

    /// <summary>Shows or hides the zone, depending on whether there is a next level to pay for.</summary>
    void CheckShowTriggerZone(GameEntity entity);

    bool CanUpgrade(GameEntity entity);

    /// <summary>Upgrades if what was paid before already covers the price.</summary>
    void CheckCompleteAfterSetAccumulatedProgressAmount(GameEntity entity);

    /// <summary>Returns the current upgrade that takes time, or null if there is none.</summary>
    ConstructionWork? GetConstruction(GameEntity entity);

    /// <summary>
    /// Returns the values of <see cref="GetConstruction"/> separately. The result is true if there is no such upgrade.
    /// </summary>
    bool IsCompleteUpgradeProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime);

    IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity);
}
