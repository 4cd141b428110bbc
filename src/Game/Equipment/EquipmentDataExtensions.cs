/*
 * Adds equipment lookups to GameData. Skills come from a definition folder and are found by id,
 * whereas rarities and slots are searched from the start of their tables, so the first match
 * counts. The order of the rarity table defines the rank: the third entry has index 2.
 */
using Game.Tables;

namespace Game.Equipment;

/// <summary>Gives access to the skills, rarities and slots of equipment.</summary>
public static class EquipmentDataExtensions
{
    extension(GameData gameData)
    {
        private DefinitionFolder<ItemInventorySkillDataBase> ItemSkills =>
            gameData.GetDefinitions<ItemInventorySkillDataBase>("Game/ItemsInventory");

        public IReadOnlyDictionary<string, ItemInventorySkillDataBase> GetItemInventorySkillData() => gameData.ItemSkills.ById;

        // Logs an error and returns null if the id is unknown, so callers must handle null.
        public ItemInventorySkillDataBase? GetItemInventorySkillData(string? id)
        {
            var skill = gameData.ItemSkills.Find(id);
            if (skill is null)
                Log.Error($"[GameConfig] GetItemInventorySkillData error : not found for id =  {id}");
            return skill;
        }

        // Null if the table has no such rarity; unlike a missing skill, this isn't logged.
        public RarityItemData? GetRarityData(string rarity) =>
            gameData.RarityData.FirstOrDefault(data => data.Rarity == rarity);

        /// <summary>Returns the rank of a rarity, starting at 0, or -1 if it doesn't exist.</summary>
        public int GetRarityIndex(string rarity) =>
            gameData.RarityData.Select(static data => data.Rarity).ToList().IndexOf(rarity);

        public SlotItemData? GetSlotItemData(string slot) => gameData.SlotItemData.FirstOrDefault(data => data.Type == slot);
    }
}
