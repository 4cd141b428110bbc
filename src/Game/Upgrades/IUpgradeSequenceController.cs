using Game.Battle;
using Game.Saves;
using Game.Units;
using R3;

namespace Game.Upgrades;

/// <summary>Upgrade lines of the hero, each of which improves a stat: their values, requirements and timers.</summary>
public interface IUpgradeSequenceController
{
    Observable<CharacterUpgradeEventData> OnCharacterUpgrade { get; }

    /// <summary>Raised when the timer of an upgrade was started or shortened.</summary>
    Observable<TimerStartUpgradeData> OnStartTimer { get; }

    /// <summary>Saved upgrades of the hero, or null before the first purchase.</summary>
    List<UpgradeSequenceDto>? UpgradesCharacter { get; }

    /// <summary>Adds a record with level 0 for each line.</summary>
    void InitUpgradeSequenceDto(List<UpgradeSequenceDto> upgradeSequenceDtoList,
        IReadOnlyList<UpgradeSequence> upgradeSequenceList);

    /// <summary>Returns the last item for levels after the end.</summary>
    UpgradeSequenceItem? GetUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList,
        EUpgradeSequenceType type, int level);

    bool HasUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList, EUpgradeSequenceType type,
        int level);

    /// <summary>Returns the stat at the level after this one.</summary>
    float GetApplyValue(EUpgradeSequenceType type, int level, CharacterData characterData);

    /// <summary>Returns the stat at the level of the record.</summary>
    float GetCurrentApplyValue(UpgradeSequenceDto upgradeSequenceDto, CharacterData characterData);

    void UpgradeCharacter(CharacterView characterView, EUpgradeSequenceType type);

    void UpgradeUnits(OcProductionCharacter ocProductionCharacter);

    UpgradeSequence? GetUpgradeSequence(IReadOnlyList<UpgradeSequence> upgradeSequenceList, EUpgradeSequenceType type);

    UpgradeSequence? GetUpgradeSequenceByRequiredItem(string requiredItem, IReadOnlyList<UpgradeSequence> upgradeSequences);

    UpgradeSequenceDto? GetUpgradeSequenceDtoByType(EUpgradeSequenceType type,
        IReadOnlyList<UpgradeSequenceDto> upgradeSequencesDto);

    bool IsLockedByBuildingLevelRequired(UpgradeSequence upgradeSequence);

    bool IsLockedByPlayerLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList, UpgradeSequenceDto upgradeSequenceDto);

    string GetLocalizeKeyForType(EUpgradeSequenceType type);

    /// <summary>Returns the current stat of the unit.</summary>
    float GetValue(EUpgradeSequenceType type, CharacterView characterView);

    bool HasActiveTimer(CharacterView characterView, EUpgradeSequenceType type, out double leftTime, out int totalTime,
        out DateTime completeDateTime);

    /// <summary>Whether the next level takes time.</summary>
    bool HasTimerData(CharacterView characterView, EUpgradeSequenceType type, out int upgradeTime);

    void StartTimer(CharacterView characterView, EUpgradeSequenceType type);

    /// <summary>Whether no upgrade is in progress or waiting to be claimed.</summary>
    bool HasCompleteTimer(CharacterView characterView, EUpgradeSequenceType type);

    void Claim(CharacterView characterView, EUpgradeSequenceType type);

    /// <param name="skipTime">Seconds.</param>
    void SpeedUp(CharacterView characterView, EUpgradeSequenceType type, int skipTime);

    float GetApplyValue(float baseValue, float levelValue, EUpgradeSequenceApplyType applyType);
}

public readonly record struct CharacterUpgradeEventData(CharacterView CharacterView,
    EUpgradeSequenceType UpgradeSequenceType);

/// <param name="TotalTime">Seconds.</param>
public readonly record struct TimerStartUpgradeData(DateTime CompleteDateTime, int TotalTime,
    EUpgradeSequenceType UpgradeSequenceType);
