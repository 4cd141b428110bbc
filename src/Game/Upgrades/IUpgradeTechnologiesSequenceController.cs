using Game.Saves;
using R3;

namespace Game.Upgrades;

/// <summary>
/// The technologies that the player has learned in the castle. Each is a sequence of levels with an id. Its effect depends
/// on its type, which several technologies can share.
/// </summary>
public interface IUpgradeTechnologiesSequenceController
{
    /// <summary>Raised when all technologies were reset.</summary>
    Observable<Unit> OnResetUpgradeTechnologiesSequence { get; }

    /// <summary>Raised when the timer of a technology was started or shortened.</summary>
    Observable<TimerStartTechnologiesUpgradeData> OnStartTimer { get; }

    /// <summary>Raised with the id of a technology that has gained a level.</summary>
    Observable<string> OnUpgradeLevelUp { get; }

    ITechnologiesDataProvider GetTechnologiesDataProvider();

    bool HasUpgradeSequenceDto(string idSequence);

    TechnologiesUpgradeSequenceDto GetOrCreateUpgradeSequenceDto(string idSequence);

    /// <summary>Returns the id of the first technology with a level of this type and these values, or an empty string.</summary>
    string GetUniqIdSequence(string type, string valueX, int valueY);

    string GetUniqIdSequence(string type, string valueX);

    TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence);

    bool IsUnlockedByTownHallLevel(string idSequence);

    /// <summary>Starts learning the next level, or adds it at once if it takes no time. Doesn't deduct the price.</summary>
    void Upgrade(string idSequence);

    /// <summary>Whether this level takes time.</summary>
    bool HasTimerData(string idSequence, int level, out int upgradeTime);

    /// <summary>Returns true until the level is claimed, even if no time is left.</summary>
    bool HasActiveTimer(string idSequence, out double leftTime, out int totalTime, out DateTime completeDateTime);

    /// <summary>Adds the level that was learned. Doesn't check the timer.</summary>
    void Claim(string idSequence);

    /// <param name="skipTime">Seconds.</param>
    void SpeedUp(string idSequence, int skipTime);

    void ResetUpgradeTechnologiesSequence();

    /// <summary>Returns the total value of the learned levels with this type and subject, such as the id of a building.</summary>
    int GetIntApplyValueYByX(string kind, string valueX);

    /// <inheritdoc cref="GetIntApplyValueYByX"/>
    float GetFloatApplyValueYByX(string kind, string valueX);

    /// <summary>Returns only the value of the last learned level.</summary>
    float GetFloatLastApplyValueYByX(string kind, string valueX);

    /// <inheritdoc cref="GetFloatLastApplyValueYByX"/>
    int GetIntLastApplyValueYByX(string kind, string valueX);

    /// <summary>Returns the total value of the learned levels, for types without a subject.</summary>
    float GetApplyValueXBySequenceType(string kind);

    bool IsDone(TechnologiesUpgradeSequenceDto upgradeSequenceDto);

    /// <summary>Whether the offered level is the last one.</summary>
    bool IsPenultimate(TechnologiesUpgradeSequenceDto upgradeSequenceDto);

    /// <summary>Sets the levels of technologies, whatever the player has learned.</summary>
    void MigrationUpgrades(IReadOnlyDictionary<string, int> upgradesForMigrations);

    bool IsLocked(int townHallLevel);
}

/// <param name="TotalTime">Seconds.</param>
public readonly record struct TimerStartTechnologiesUpgradeData(DateTime CompleteDateTime, int TotalTime, string IdSequence);
