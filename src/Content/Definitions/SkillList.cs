using Game.Equipment;
using Game.Upgrades;

namespace Content.Definitions;

/// <summary>What the hero's equipment does for the soldiers.</summary>
internal sealed class SkillList(Assets assets)
    : DefinitionList<ItemInventorySkillDataBase>(assets, "Game/ItemsInventory")
{
    protected override IEnumerable<ItemInventorySkillDataBase> Make()
    {
        yield return new ItemInventorySkillGroupCharacterData
        {
            Name = "SquadDamage",
            CharacterGroup = UnitList.Soldiers,
            UpgradeSequenceType = EUpgradeSequenceType.Damage,
        };
        yield return new ItemInventorySkillGroupCharacterData
        {
            Name = "SquadHealth",
            CharacterGroup = UnitList.Soldiers,
            UpgradeSequenceType = EUpgradeSequenceType.Health,
        };
    }
}
