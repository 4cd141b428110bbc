using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <summary>A skill that items can have as a bonus.</summary>
public abstract class ItemInventorySkillDataBase : Definition
{
    public string Id => Name;
}

/// <summary>Improves a stat of all units of a group.</summary>
public sealed class ItemInventorySkillGroupCharacterData : ItemInventorySkillDataBase
{
    public required CharacterGroupData CharacterGroup { get; init; }

    public required EUpgradeSequenceType UpgradeSequenceType { get; init; }
}
