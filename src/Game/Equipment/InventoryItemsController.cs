/*
 * Subscribes to character creation on travel levels and raises the damage and health of the
 * player's soldiers. For each of the two stats it looks up the skill of the soldier's group, adds
 * up the percents that the equipped items give to that skill, and writes the raised value back to
 * the soldier. Without a group, a matching skill or a positive percent, the soldier keeps his
 * value.
 */
using Game.App;
using Game.Saves;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Equipment;

/// <summary>
/// Applies the bonuses of the hero's equipment to his soldiers on islands. Each soldier gets them once, when he is created.
/// </summary>
public sealed class InventoryItemsController(GameData gameData, IInventoryItemsProvider inventoryItemsProvider,
    ISceneController sceneController, ICharactersController charactersController) : IInitialize
{
    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            return;

        charactersController.OnCreateCharacter
            .Where(static character => character is { IsEnemy: false, IsMainPlayer: false })
            .Subscribe(OnCreateCharacterInPlayerTeam);
    }

    private void OnCreateCharacterInPlayerTeam(CharacterView soldier)
    {
        ApplyItemInventorySkill(soldier, EUpgradeSequenceType.Damage, soldier.DamageCharacters);
        ApplyItemInventorySkill(soldier, EUpgradeSequenceType.Health, soldier.MaxHealth);
    }

    private void ApplyItemInventorySkill(CharacterView soldier, EUpgradeSequenceType type, float value)
    {
        if (soldier.CharacterData?.Group is not { } group)
            return;

        var skill = gameData.GetItemInventorySkillData().Values.OfType<ItemInventorySkillGroupCharacterData>()
            .FirstOrDefault(skill => skill.UpgradeSequenceType == type && skill.CharacterGroup.Id == group.Id);
        if (skill is null)
            return;

        // A bonus counts when its name is the id of the skill. GetStatsBonusDataById also returns
        // the bonuses of items of the same type with a lower rarity, so these are added too.
        var percent = inventoryItemsProvider.GetEquippedItems()
            .SelectMany(item => inventoryItemsProvider.GetStatsBonusDataById(item.Id, lockedRarity: false))
            .Where(bonus => bonus.Stat == skill.Id).Sum(static bonus => bonus.Value);
        if (percent <= 0)
            return;

        // The increase is rounded up: 10 with 15 percent gives 2, so the soldier gets 12.
        var bonusValue = inventoryItemsProvider.GetItemMultPercentValue(value, percent);
        soldier.SetUpgradeSequenceType(type, value + bonusValue);
    }
}
