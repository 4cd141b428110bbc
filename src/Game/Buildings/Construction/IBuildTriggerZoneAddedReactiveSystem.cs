using Game.Goods;
using R3;

namespace Game.Buildings;

/// <summary>The zones in which the hero pays for a new building.</summary>
public interface IBuildTriggerZoneAddedReactiveSystem
{
    /// <summary>A price label has changed.</summary>
    Observable<Unit> OnUpdateSpendProcess { get; }

    Observable<TimerStartForBuilding> OnStartTimer { get; }

    /// <summary>Builds without payment.</summary>
    void Build(GameEntity entity, Action? complete, bool skipFirstAnimation);

    /// <summary>The same for somebody who won't wait for the work.</summary>
    void BuildNow(GameEntity entity);

    /// <summary>The last steps of a build.</summary>
    void BuildProcessDone(GameEntity entity, Action? complete, bool skipFirstAnimation);

    void HideTriggerZone(GameEntity entity);

    /// <summary>Counts as paid.</summary>
    void SetAccumulatedProgressAmount(GameEntity entity, long amount, string currencyId);

    void ShowAnimation(GameEntity entity, bool skipFirst);

    /// <summary>Null if nobody works on the building.</summary>
    ConstructionWork? WorkOn(GameEntity entity);

    /// <summary>Tells the same as <see cref="WorkOn"/> in single values; true if nobody works on the building.</summary>
    bool IsCompleteBuildProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime);

    IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity);
}
