using Game.Battle;
using Game.Saves;
using Game.Units;
using R3;

namespace Game.Upgrades;

/// <summary>The lines along which the hero improves: what a level gives, what it takes, and whose turn it is.</summary>
public interface IUpgradeSequenceController
{
    Observable<CharacterUpgradeEventData> OnCharacterUpgrade { get; }

    /// <summary>A research has begun, or will be done sooner.</summary>
    Observable<TimerStartUpgradeData> OnStartTimer { get; }

    /// <summary>The hero's saved records; null before the first purchase.</summary>
    List<UpgradeSequenceDto>? UpgradesCharacter { get; }

    /// <summary>Adds a record of level 0 for each line.</summary>
    void InitUpgradeSequenceDto(List<UpgradeSequenceDto> upgradeSequenceDtoList,
        IReadOnlyList<UpgradeSequence> upgradeSequenceList);

    /// <summary>The last one for levels beyond it.</summary>
    UpgradeSequenceItem? GetUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList,
        EUpgradeSequenceType type, int level);

    bool HasUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList, EUpgradeSequenceType type,
        int level);

    /// <summary>The stat with one level more than this.</summary>
    float GetApplyValue(EUpgradeSequenceType type, int level, CharacterData characterData);

    /// <summary>The stat that the record gives.</summary>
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

    /// <summary>The stat as the unit has it now.</summary>
    float GetValue(EUpgradeSequenceType type, CharacterView characterView);

    bool HasActiveTimer(CharacterView characterView, EUpgradeSequenceType type, out double leftTime, out int totalTime,
        out DateTime completeDateTime);

    /// <summary>The next level takes research.</summary>
    bool HasTimerData(CharacterView characterView, EUpgradeSequenceType type, out int upgradeTime);

    void StartTimer(CharacterView characterView, EUpgradeSequenceType type);

    /// <summary>Nothing is being researched.</summary>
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
