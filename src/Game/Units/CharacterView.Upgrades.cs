/*
 * Sets a unit's stats from upgrade records and adds the bonuses of technologies on top. Each
 * record holds a type and a level, which the sequence controller turns into the value to apply for
 * that kind of unit. Construct calls InitHeroUpgrades for the hero or InitWorkerUpgrades for bots,
 * after injection. Both add the technology value reached so far and then subscribe to further
 * gains, so values arriving later must be increments, not totals.
 */
using Game.Saves;
using Game.Upgrades;
using R3;

namespace Game.Units;

/// <summary>Upgrades of the unit.</summary>
public partial class CharacterView
{
    [Inject]
    private readonly IUpgradeSequenceController _upgradeSequenceController = null!;

    [Inject]
    private readonly IUpgradeCharacterSpeedPlusX _upgradeCharacterSpeed = null!;

    [Inject]
    private readonly IUpgradeWorkersXSpeedPlusY _upgradeWorkersSpeed = null!;

    [Inject]
    private readonly IUpgradeWorkersXStackPlusY _upgradeWorkersStack = null!;

    [Inject]
    private readonly IUpgradeWorkersXAttackPlusY _upgradeWorkersAttack = null!;

    /// <summary>The level of each type of upgrade. The list of the hero is part of the saved game.</summary>
    public List<UpgradeSequenceDto> UpgradeSequenceDtoList { get; set; } = [];

    /// <summary>Returns 0 for types that the unit doesn't have.</summary>
    public int GetUpgradeLevelByType(EUpgradeSequenceType type) =>
        UpgradeSequenceDtoList.Find(record => record.Type == type)?.Level ?? 0;

    /// <summary>
    /// Keeps the given list itself, not a copy, so later changes to its records show in
    /// GetUpgradeLevelByType. Technology bonuses aren't added here; InitHeroUpgrades adds the speed
    /// bonus afterwards.
    /// </summary>
    public void SetUpgradeData(List<UpgradeSequenceDto> records)
    {
        UpgradeSequenceDtoList = records;
        foreach (var record in records)
            ApplyUpgradeSequenceDto(record);
    }

    /// <summary>
    /// Reads the level from the unit's own record, so the record must be raised before this is
    /// called. Without a record of that type nothing changes.
    /// </summary>
    public void ApplyCharacterUpgrade(EUpgradeSequenceType type)
    {
        if (UpgradeSequenceDtoList.Find(record => record.Type == type) is not { } record)
            return;

        ApplyUpgradeSequenceDto(record);

        // The upgrade has overwritten the speed, so the bonus of technologies has to be added again.
        if (type == EUpgradeSequenceType.Speed)
            AddTechnologiesSpeedUpgradeValue(_upgradeCharacterSpeed.GetValue());
    }

    /// <summary>
    /// Adds to the current speed of units other than the hero, so calling it twice with 0.5 raises
    /// the speed by 1. The agent has its own speed, which is updated after the blackboard.
    /// </summary>
    public void AddTechnologiesSpeedUpgradeValue(float value)
    {
        // The equipment multiplies the total speed, so its bonus has to be calculated again.
        if (IsMainPlayer)
        {
            ApplyItemBonus(EUpgradeSequenceType.Speed, removesOldBonus: true, value);
            return;
        }

        Blackboard.Set(BlackBoardNames.SPEED_MOVE, SpeedMove + value);
        Agent?.Speed = SpeedMove;
    }

    public void AddTechnologiesStackUpgradeValue(int value) => MaxStack += value;

    public void AddTechnologiesAttackObjectsUpgradeValue(float value) =>
        Blackboard.Set(BlackBoardNames.DAMAGE_OBJECTS, DamageObjects + value);

    private void ApplyUpgradeSequenceDto(UpgradeSequenceDto record) =>
        SetUpgradeSequenceType(record.Type, _upgradeSequenceController.GetCurrentApplyValue(record, Kind));

    /// <summary>
    /// The order matters: applying saved records overwrites the speed, so the technology bonus
    /// comes after them.
    /// </summary>
    private void InitHeroUpgrades()
    {
        _inventoryItemsProvider.OnEquipChange.Subscribe(_ =>
        {
            ApplyItemBonus(EUpgradeSequenceType.Damage, removesOldBonus: true);
            ApplyItemBonus(EUpgradeSequenceType.Health, removesOldBonus: true);
            ApplyItemBonus(EUpgradeSequenceType.Speed, removesOldBonus: true);
        }).EndWith(this);

        if (_upgradeSequenceController.UpgradesCharacter is { } savedUpgrades)
            SetUpgradeData(savedUpgrades);
        else
            _upgradeSequenceController.InitUpgradeSequenceDto(UpgradeSequenceDtoList, Kind.UpgradeSequenceList);

        // The event can concern another view, so only upgrades for this one pass.
        _upgradeSequenceController.OnCharacterUpgrade.Where(upgrade => upgrade.CharacterView == this)
            .Subscribe(upgrade => ApplyCharacterUpgrade(upgrade.UpgradeSequenceType)).EndWith(this);

        AddTechnologiesSpeedUpgradeValue(_upgradeCharacterSpeed.GetValue());
        _upgradeCharacterSpeed.OnValueAdd.Subscribe(AddTechnologiesSpeedUpgradeValue).EndWith(this);
    }

    private void InitWorkerUpgrades()
    {
        Follow(_upgradeWorkersSpeed, AddTechnologiesSpeedUpgradeValue);
        Follow(_upgradeWorkersStack, value => AddTechnologiesStackUpgradeValue((int)value));
        Follow(_upgradeWorkersAttack, AddTechnologiesAttackObjectsUpgradeValue);

        // Technologies are stored by data id, so workers with the same id share their bonus. The
        // value reached so far is added once, then each gain for that id.
        void Follow(IUpgradeWorkersXPlusY technology, Action<float> add)
        {
            add(technology.GetValue(CharacterDataId));
            technology.OnValueAdd.Where(upgrade => upgrade.Id == CharacterDataId)
                .Subscribe(upgrade => add(upgrade.Value)).EndWith(this);
        }
    }
}
