using Game.Tables;
using Game.Units;
using Game.Upgrades;

namespace Game.Equipment;

/// <summary>A skill that equipment grants. Items name it as their bonus.</summary>
public abstract class ItemInventorySkillDataBase : Definition
{
    public string Id => Name;
}

/// <summary>Improves a whole group of units.</summary>
public sealed class ItemInventorySkillGroupCharacterData : ItemInventorySkillDataBase
{
    public required CharacterGroupData CharacterGroup { get; init; }

    public required EUpgradeSequenceType UpgradeSequenceType { get; init; }
}
