using Game.Equipment;
using Game.Saves;
using Game.Tables;
using Game.Ui;

namespace Game.Battle;

/// <summary>Tells the player what he can improve at home before he attacks again. Also works on islands.</summary>
public sealed class ArmyAdvice(
    GameData gameData,
    IGameDataController gameDataController,
    ArmyTransfer army,
    IInventoryItemsProvider inventory,
    ILocalizationProvider localization)
{
    public string Text => army.Barracks().FirstOrDefault(CanUpgrade) is { } barracks
        ? localization.Get("ui_advice_barracks", localization.Get($"building_caption_{barracks}"))
        : localization.Get(inventory.GetEquippedItems().Exists(HasNextLevel) ? "ui_advice_equipment"
            : gameDataController.CurrentGameData.PlayerLevel < gameData.playerMaxLevel ? "ui_advice_level"
            : "ui_advice_soldiers");

    private bool CanUpgrade(string barracks) =>
        gameData.GetUpgradeBuildingData().FirstOrDefault(data => data.Id == barracks + UpgradeBuildingData.NameEnd) is { } upgrades
        && upgrades.HasDataForLevel(LevelOf(barracks), out var next)
        && next!.RequiredBuildings.All(required => LevelOf(required.BuildingId) >= required.Level);

    /// <summary>Returns the saved level, as the building itself only exists at home. Its guid equals its id there.</summary>
    private int LevelOf(string building) =>
        gameDataController.CurrentGameData.LevelVo.BuildingVo.GetValueOrDefault(building)?.Level ?? 0;

    private bool HasNextLevel(InventoryItemDto item)
    {
        inventory.CanUpgrade(item.Guid, out var hasNextLevel, out _);
        return hasNextLevel;
    }
}
