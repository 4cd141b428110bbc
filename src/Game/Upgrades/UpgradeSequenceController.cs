/*
 * Keeps the progress of the upgrade lines: a record per line holds the number of bought levels and
 * the start of a timer, while the UpgradeSequence definitions hold values, prices and times.
 * SetLoadedData first matches the saved records to the lines that exist now, since later calls
 * expect a record for the type they are given. A timed upgrade goes through StartTimer, perhaps
 * SpeedUp, and Claim; UpgradeCharacter is what raises the level. Changes to the hero are written
 * to the current game data and saved before observers are told. Levels of units are kept
 * separately, by the Guid of their building.
 */
using System.Globalization;
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Upgrades;

/// <inheritdoc cref="IUpgradeSequenceController"/>
public sealed class UpgradeSequenceController(
    SignalBus signalBus,
    GameData gameData,
    IBuildingsProvider buildingsProvider,
    IPlayerService playerService,
    ITimeProvider timeProvider,
    IGameDataController gameDataController)
    : IUpgradeSequenceController, ISetLoadedData
{
    private readonly Subject<CharacterUpgradeEventData> _onCharacterUpgrade = new();
    private readonly Subject<TimerStartUpgradeData> _onStartTimer = new();

    public Observable<CharacterUpgradeEventData> OnCharacterUpgrade => _onCharacterUpgrade;

    public Observable<TimerStartUpgradeData> OnStartTimer => _onStartTimer;

    public List<UpgradeSequenceDto>? UpgradesCharacter => Record.MainPlayerUpgrades;

    private GameDataVo Record => gameDataController.CurrentGameData;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        if (record.MainPlayerUpgrades is { } savedUpgrades
            && gameData.PlayerMainCharacterViewDefault?.Sample.Kind.UpgradeSequenceList is { } lines)
        {
            // Records of lines that no longer exist are dropped, and new lines get a fresh record.
            // With Damage and Speed saved but only Damage and Health defined, Damage keeps its
            // level, Speed goes and Health is added.
            savedUpgrades.RemoveAll(upgrade => lines.All(line => line.Type != upgrade.Type));
            var newLines = lines.Where(line => savedUpgrades.All(upgrade => upgrade.Type != line.Type)).ToArray();
            InitUpgradeSequenceDto(savedUpgrades, newLines);
        }

        using var _ = buildingsProvider.GetProductionsCharacter(out var barracks);
        foreach (var entity in barracks)
        {
            // A building without a saved level keeps the one it has.
            if (record.UnitsUpgrades.TryGetValue(entity.Building.Guid, out var level))
                entity.ProductionCharacter.Data.SetUpgradeUnitsLevel(level);
        }
    }

    /// <summary>
    /// Appends without looking for duplicates, so the caller passes only lines that have no record
    /// yet.
    /// </summary>
    public void InitUpgradeSequenceDto(List<UpgradeSequenceDto> upgradeSequenceDtoList,
        IReadOnlyList<UpgradeSequence> upgradeSequenceList) =>
        upgradeSequenceDtoList.AddRange(upgradeSequenceList.Select(static line => new UpgradeSequenceDto { Type = line.Type }));

    /// <summary>
    /// Level is a zero-based index, so a record's Level points to the next item to buy. Beyond the
    /// end the last item is returned: with 3 items, level 5 gives the third. Null if the line is
    /// missing or empty.
    /// </summary>
    public UpgradeSequenceItem? GetUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList,
        EUpgradeSequenceType type, int level)
    {
        var items = GetUpgradeSequence(upgradeSequenceList, type)?.Sequence;
        return items is { Count: > 0 } ? items[Math.Min(level, items.Count - 1)] : null;
    }

    /// <summary>
    /// Doesn't clamp, and so tells whether there is still something to buy: with 3 items, level 2
    /// is true and level 3 is false.
    /// </summary>
    public bool HasUpgradeSequenceItemByLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList, EUpgradeSequenceType type,
        int level) => GetUpgradeSequence(upgradeSequenceList, type) is { } line && level < line.Sequence.Count;

    /// <summary>
    /// The item is applied to the character's initial value, not on top of earlier items. With 10
    /// initially and added items of 2 and 5, level 1 gives 15, not 17.
    /// </summary>
    public float GetApplyValue(EUpgradeSequenceType type, int level, CharacterData characterData)
    {
        var initialValue = characterData.GetValue(type, out _);
        var line = GetUpgradeSequence(characterData.UpgradeSequenceList, type);
        var item = GetUpgradeSequenceItemByLevel(characterData.UpgradeSequenceList, type, level);
        return line is null || item is null ? initialValue : GetApplyValue(initialValue, item.Value, line.ApplyType);
    }

    /// <summary>
    /// Level counts purchases, so the item in force is at Level - 1. At 0 nothing has been bought
    /// and that index would be negative.
    /// </summary>
    public float GetCurrentApplyValue(UpgradeSequenceDto upgradeSequenceDto, CharacterData characterData) =>
        upgradeSequenceDto.Level == 0
            ? characterData.GetValue(upgradeSequenceDto.Type, out _)
            : GetApplyValue(upgradeSequenceDto.Type, upgradeSequenceDto.Level - 1, characterData);

    /// <summary>
    /// Checks neither price, locks nor timer; the caller has to do so before.
    /// </summary>
    public void UpgradeCharacter(CharacterView characterView, EUpgradeSequenceType type)
    {
        var record = RecordOf(characterView, type);
        record.Level++;
        SaveUpgradeDataMainPlayer(characterView);
        signalBus.Report("upgrade_purchased", ("sequence_id", $"{type}"),
            ("level", record.Level.ToString(CultureInfo.InvariantCulture)));
        // Raised last, so that observers already see the new level.
        _onCharacterUpgrade.OnNext(new CharacterUpgradeEventData(characterView, type));
    }

    public void UpgradeUnits(OcProductionCharacter ocProductionCharacter)
    {
        ocProductionCharacter.UpgradeUnits();
        // The same key is used by SetLoadedData to restore the level.
        Record.UnitsUpgrades[ocProductionCharacter.Entity.Building.Guid] =
            ocProductionCharacter.UpgradeUnitsLevel;
    }

    public UpgradeSequence? GetUpgradeSequence(IReadOnlyList<UpgradeSequence> upgradeSequenceList,
        EUpgradeSequenceType type) => upgradeSequenceList.FirstOrDefault(line => line.Type == type);

    /// <summary>
    /// Lines without a tool have an empty RequiredItemType. Without the length check, an empty
    /// argument would match the first of them.
    /// </summary>
    public UpgradeSequence? GetUpgradeSequenceByRequiredItem(string requiredItem,
        IReadOnlyList<UpgradeSequence> upgradeSequences) => upgradeSequences.FirstOrDefault(line =>
        line.RequiredItemType.Length > 0 && line.RequiredItemType == requiredItem);

    public UpgradeSequenceDto? GetUpgradeSequenceDtoByType(EUpgradeSequenceType type,
        IReadOnlyList<UpgradeSequenceDto> upgradeSequencesDto) =>
        upgradeSequencesDto.FirstOrDefault(record => record.Type == type);

    /// <summary>
    /// A required building that hasn't been built locks the line, just as one of too low a level
    /// does.
    /// </summary>
    public bool IsLockedByBuildingLevelRequired(UpgradeSequence upgradeSequence)
    {
        if (upgradeSequence.RequiredBuilding.Length == 0)
            return false;

        var building = buildingsProvider.GetBuildingViewById(upgradeSequence.RequiredBuilding);
        return building is null || building.Level < upgradeSequence.RequiredBuildingLevel;
    }

    public bool IsLockedByPlayerLevel(IReadOnlyList<UpgradeSequence> upgradeSequenceList, UpgradeSequenceDto upgradeSequenceDto)
    {
        var item = GetUpgradeSequenceItemByLevel(upgradeSequenceList, upgradeSequenceDto.Type, upgradeSequenceDto.Level);
        // A line without items requires level 0. After the last purchase the last item's
        // requirement still applies.
        return playerService.Player.Level.CurrentValue < (item?.RequiredPlayerLevel ?? 0);
    }

    public string GetLocalizeKeyForType(EUpgradeSequenceType type) =>
        GetUpgradeSequence(gameData.GetUpgradeSequences(), type)?.GetCaptionTemplateLocalize() ?? "";

    /// <summary>
    /// Lines with a tool have no case of their own; their value is the bonus of the item in that
    /// slot.
    /// </summary>
    public float GetValue(EUpgradeSequenceType type, CharacterView characterView) => type switch
    {
        EUpgradeSequenceType.Damage => characterView.DamageCharacters,
        EUpgradeSequenceType.ObjectsDamage => characterView.DamageObjects,
        EUpgradeSequenceType.Health => characterView.MaxHealth,
        EUpgradeSequenceType.Speed => characterView.SpeedMove,
        EUpgradeSequenceType.MaxStack => characterView.MaxStack,
        _ when GetUpgradeSequence(characterView.Kind.UpgradeSequenceList, type) is { RequiredItemType: { Length: > 0 } tool } =>
            characterView.GetItemBonusObjectDamageAdd(tool),
        _ => 0,
    };

    /// <summary>
    /// True only while time is left. With a 60-second upgrade, a start 40 seconds ago gives 20 left
    /// and true; 90 seconds ago gives -30 and false, with totalTime still 60. Without a duration,
    /// or if the start isn't in the past, the outputs stay 0, 0 and now.
    /// </summary>
    public bool HasActiveTimer(CharacterView characterView, EUpgradeSequenceType type, out double leftTime,
        out int totalTime, out DateTime completeDateTime)
    {
        var now = timeProvider.UtcNow;
        leftTime = 0;
        totalTime = 0;
        completeDateTime = now;

        var record = RecordOf(characterView, type);
        var startTime = timeProvider.GetStart(record.TimerStartDate);
        // Even this query changes the record: it keeps the start that the time provider returned.
        record.TimerStartDate = startTime;
        if (!HasTimerData(characterView, type, out var seconds) || startTime >= now)
            return false;

        totalTime = seconds;
        completeDateTime = startTime.AddSeconds(seconds);
        leftTime = (completeDateTime - now).TotalSeconds;
        return leftTime > 0;
    }

    /// <summary>
    /// Reads the duration of the next item to buy, so raising the level also changes the duration
    /// that a timer is measured by.
    /// </summary>
    public bool HasTimerData(CharacterView characterView, EUpgradeSequenceType type, out int upgradeTime)
    {
        var level = RecordOf(characterView, type).Level;
        var item = GetUpgradeSequenceItemByLevel(characterView.Kind.UpgradeSequenceList, type, level);
        upgradeTime = item?.UpgradeTime ?? 0;
        return upgradeTime > 0;
    }

    public void StartTimer(CharacterView characterView, EUpgradeSequenceType type)
    {
        var record = RecordOf(characterView, type);
        record.TimerStartDate = timeProvider.UtcNow;
        record.TimerActive = true;
        SaveUpgradeDataMainPlayer(characterView);
        RaiseStartTimer(characterView, record);
    }

    /// <summary>
    /// Tells whether the flag is cleared, not whether the time is up. It is false from StartTimer
    /// until Claim, even if no time is left.
    /// </summary>
    public bool HasCompleteTimer(CharacterView characterView, EUpgradeSequenceType type) =>
        !RecordOf(characterView, type).TimerActive;

    /// <summary>
    /// Neither checks the remaining time nor raises the level.
    /// </summary>
    public void Claim(CharacterView characterView, EUpgradeSequenceType type)
    {
        RecordOf(characterView, type).TimerActive = false;
        SaveUpgradeDataMainPlayer(characterView);
    }

    public void SpeedUp(CharacterView characterView, EUpgradeSequenceType type, int skipTime)
    {
        var record = RecordOf(characterView, type);
        // Moving the start back shortens the remaining time but leaves the total: 10 seconds into
        // 60, skipping 30 leaves 20 instead of 50.
        record.TimerStartDate = record.TimerStartDate.AddSeconds(-skipTime);
        SaveUpgradeDataMainPlayer(characterView);
        RaiseStartTimer(characterView, record);
    }

    /// <summary>
    /// For a base of 10 and a level value of 1.5, Add gives 11.5, Multiply 15 and Replace 1.5.
    /// </summary>
    public float GetApplyValue(float baseValue, float levelValue, EUpgradeSequenceApplyType applyType) => applyType switch
    {
        EUpgradeSequenceApplyType.Add => baseValue + levelValue,
        EUpgradeSequenceApplyType.Multiply => baseValue * levelValue,
        EUpgradeSequenceApplyType.Replace => levelValue,
        _ => throw new ArgumentOutOfRangeException(nameof(applyType), applyType, null),
    };

    /// <summary>
    /// Throws if the unit has no record of this type. The result is the list's own object, so
    /// changes to it are changes to the progress.
    /// </summary>
    private static UpgradeSequenceDto RecordOf(CharacterView unit, EUpgradeSequenceType type) =>
        unit.UpgradeSequenceDtoList.First(record => record.Type == type);

    /// <summary>Puts the hero's own list into the saved game, so that the two can't differ.</summary>
    private void SaveUpgradeDataMainPlayer(CharacterView hero)
    {
        // Whichever view is passed becomes the saved hero, so the methods that save must not be
        // called for other units.
        Record.MainPlayerUpgrades = hero.UpgradeSequenceDtoList;
        signalBus.Fire(new SignalSaveGame());
    }

    /// <summary>
    /// Also raised by SpeedUp, so observers must accept a new completion time for a timer they
    /// already know.
    /// </summary>
    private void RaiseStartTimer(CharacterView unit, UpgradeSequenceDto record)
    {
        HasTimerData(unit, record.Type, out var seconds);
        _onStartTimer.OnNext(new TimerStartUpgradeData(record.TimerStartDate.AddSeconds(seconds), seconds, record.Type));
    }
}
