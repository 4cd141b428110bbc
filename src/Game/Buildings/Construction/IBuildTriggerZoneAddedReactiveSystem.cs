using Game.Tables;
using R3;

namespace Game.Buildings;

/// <summary>Handles the trigger zones in which the hero pays for new buildings.</summary>
public interface IBuildTriggerZoneAddedReactiveSystem
{
    /// <summary>Raised when a displayed price has changed.</summary>
    Observable<Unit> OnUpdateSpendProcess { get; }

    Observable<TimerStartForBuilding> OnStartTimer { get; }

    /// <summary>Builds without payment.</summary>
    /// <param name="skipFirstAnimation">Whether the first model of the building was animated already.</param>
    void Build(GameEntity entity, Action? complete, bool skipFirstAnimation);

    /// <summary>Builds without payment and construction time.</summary>
    void BuildNow(GameEntity entity);

    /// <summary>Finishes a building after its construction: plays the animation and shows its card.</summary>
    void BuildProcessDone(GameEntity entity, Action? complete, bool skipFirstAnimation);

    void HideTriggerZone(GameEntity entity);

    /// <summary>
    /// Shows the zone of an unlocked plot, unless it is already paid for. Zones that the camera visits are shown when it arrives.
    /// </summary>
    void ShowTriggerZone(GameEntity entity);

    /// <summary>Adds an amount that has already been paid.</summary>
    void SetAccumulatedProgressAmount(GameEntity entity, long amount, string currencyId);

    void ShowAnimation(GameEntity entity, bool skipFirst);

    /// <summary>Returns the current construction, or null if there is none.</summary>
    ConstructionWork? GetConstruction(GameEntity entity);

    /// <summary>
    /// Returns the values of <see cref="GetConstruction"/> separately. The result is true if there is no construction.
    /// </summary>
    bool IsCompleteBuildProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime);

    IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity);
}
