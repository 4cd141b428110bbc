/*
 * Defines one bonus for damage and one for health, each tied to a group of characters.
 */
using Game.Equipment;
using Game.Saves;

namespace Content.Definitions;

/// <summary>Bonuses that the hero's equipment gives to his soldiers.</summary>
internal sealed class SkillList(Assets assets)
    : DefinitionList<ItemInventorySkillDataBase>(assets, "Game/ItemsInventory")
{
    protected override IEnumerable<ItemInventorySkillDataBase> Make()
    {
        // UnitList.Soldiers is the same object that UnitList sets as the Group of each soldier, so
        // both bonuses cover militia, archers and knights alike.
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
