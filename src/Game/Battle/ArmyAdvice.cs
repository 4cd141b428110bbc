/*
 * Text picks a single piece of advice by testing in a fixed order: barracks that can be upgraded,
 * equipped items with a further level, then the player's level. The advice about soldiers is left
 * when none applies. Barracks come from ArmyTransfer and their levels from the saved game.
 */
using Game.Equipment;
using Game.Saves;
using Game.Tables;
using Game.Ui;

namespace Game.Battle;

/// <summary>Tells the player what he can improve at home before he attacks again. Also works on islands.</summary>
public sealed class ArmyAdvice(
    GameData gameData,
    IGameDataController gameDataController,
    ArmyTransfer armyTransfer,
    IInventoryItemsProvider inventoryItemsProvider,
    ILocalizationProvider localizationProvider)
{
    public string Text
    {
        get
        {
            // Only the first upgradable barracks is named, in the order in which ArmyTransfer
            // returns them.
            if (armyTransfer.Barracks().FirstOrDefault(CanUpgrade) is { } barracks)
            {
                var caption = localizationProvider.Get($"building_caption_{barracks}");
                return localizationProvider.Get("ui_advice_barracks", caption);
            }

            if (inventoryItemsProvider.GetEquippedItems().Exists(HasNextLevel))
                return localizationProvider.Get("ui_advice_equipment");
            if (gameDataController.CurrentGameData.PlayerLevel < gameData.playerMaxLevel)
                return localizationProvider.Get("ui_advice_level");

            return localizationProvider.Get("ui_advice_soldiers");
        }
    }

    private bool CanUpgrade(string barracks)
    {
        var upgrades = gameData.GetUpgradeBuildingData()
            .FirstOrDefault(data => data.Id == barracks + UpgradeBuildingData.NameEnd);
        // Without upgrade data, or without an entry for the current level, the barracks can't
        // improve.
        if (upgrades is null || !upgrades.HasDataForLevel(LevelOf(barracks), out var nextLevel))
            return false;

        // All is true for an empty list, so an upgrade without required buildings passes. A
        // building without a saved record has level 0 and fails any requirement of 1 or more.
        return nextLevel!.RequiredBuildings.All(required => LevelOf(required.BuildingId) >= required.Level);
    }

    /// <summary>Returns the saved level, as the building itself only exists at home. Its guid equals its id there.</summary>
    private int LevelOf(string building) =>
        gameDataController.CurrentGameData.LevelVo.BuildingVo.GetValueOrDefault(building)?.Level ?? 0;

    private bool HasNextLevel(InventoryItemDto item)
    {
        // Only the existence of a next level counts; the result of the call and its last output
        // are ignored.
        inventoryItemsProvider.CanUpgrade(item.Guid, out var hasNextLevel, out _);
        return hasNextLevel;
    }
}
