using Game.Models.Character;
using Game.Models.Upgrades;
using Game.Settings;

namespace Game.Models.Inventory;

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
