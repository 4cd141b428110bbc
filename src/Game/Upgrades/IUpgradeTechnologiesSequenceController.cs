using Game.Saves;
using R3;

namespace Game.Upgrades;

/// <summary>
/// What the player has learned in the castle. A technology is known by the id of its line of levels; what it does is known
/// by its kind, which several lines may share.
/// </summary>
public interface IUpgradeTechnologiesSequenceController
{
    /// <summary>Everything was forgotten.</summary>
    Observable<Unit> OnResetUpgradeTechnologiesSequence { get; }

    /// <summary>A research has begun, or will be done sooner.</summary>
    Observable<TimerStartTechnologiesUpgradeData> OnStartTimer { get; }

    /// <summary>The line that has gained a level.</summary>
    Observable<string> OnUpgradeLevelUp { get; }

    ITechnologiesDataProvider GetTechnologiesDataProvider();

    bool HasUpgradeSequenceDto(string idSequence);

    TechnologiesUpgradeSequenceDto GetOrCreateUpgradeSequenceDto(string idSequence);

    /// <summary>The first line with a level of this kind and these values; empty if there is none.</summary>
    string GetUniqIdSequence(string type, string valueX, int valueY);

    string GetUniqIdSequence(string type, string valueX);

    TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence);

    bool IsUnlockedByTownHallLevel(string idSequence);

    /// <summary>
    /// Begins the research of the next level, or learns it at once if it takes no time. The price is paid.
    /// </summary>
    void Upgrade(string idSequence);

    /// <summary>That level takes research.</summary>
    bool HasTimerData(string idSequence, int level, out int upgradeTime);

    /// <summary>True until the research is claimed; the time left may be over by then.</summary>
    bool HasActiveTimer(string idSequence, out double leftTime, out int totalTime, out DateTime completeDateTime);

    /// <summary>Takes what was researched. Whoever asks has looked at the clock.</summary>
    void Claim(string idSequence);

    /// <param name="skipTime">Seconds.</param>
    void SpeedUp(string idSequence, int skipTime);

    void ResetUpgradeTechnologiesSequence();

    /// <summary>The sum of all that was learned of a kind for one thing.</summary>
    int GetIntApplyValueYByX(string kind, string valueX);

    /// <inheritdoc cref="GetIntApplyValueYByX"/>
    float GetFloatApplyValueYByX(string kind, string valueX);

    /// <summary>Only the level that was learned last.</summary>
    float GetFloatLastApplyValueYByX(string kind, string valueX);

    /// <inheritdoc cref="GetFloatLastApplyValueYByX"/>
    int GetIntLastApplyValueYByX(string kind, string valueX);

    /// <summary>The sum of all that was learned of a kind that is about one thing only.</summary>
    float GetApplyValueXBySequenceType(string kind);

    bool IsDone(TechnologiesUpgradeSequenceDto upgradeSequenceDto);

    /// <summary>Nothing comes after the level on offer.</summary>
    bool IsPenultimate(TechnologiesUpgradeSequenceDto upgradeSequenceDto);

    /// <summary>Gives lines a level, whatever the player had learned.</summary>
    void MigrationUpgrades(IReadOnlyDictionary<string, int> upgradesForMigrations);

    bool IsLocked(int townHallLevel);
}

/// <param name="TotalTime">Seconds.</param>
public readonly record struct TimerStartTechnologiesUpgradeData(DateTime CompleteDateTime, int TotalTime, string IdSequence);
