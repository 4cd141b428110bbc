using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.Equipment;

/// <summary>On islands the hero's equipment makes his soldiers stronger too: each once, when he joins.</summary>
public sealed class InventoryItemsController(GameData gameData, IInventoryItemsProvider inventoryItemsProvider,
    ISceneController sceneController, ICharactersController charactersController) : IInitialize
{
    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            return;
        charactersController.OnCreateCharacter
            .Where(static character => character is { IsEnemy: false, IsMainPlayer: false }).Subscribe(Strengthen);
    }

    private void Strengthen(CharacterView soldier)
    {
        Strengthen(soldier, EUpgradeSequenceType.Damage, soldier.DamageCharacters);
        Strengthen(soldier, EUpgradeSequenceType.Health, soldier.MaxHealth);
    }

    private void Strengthen(CharacterView soldier, EUpgradeSequenceType type, float value)
    {
        if (soldier.CharacterData?.Group is not { } group)
            return;
        var skill = gameData.GetItemInventorySkillData().Values.OfType<ItemInventorySkillGroupCharacterData>()
            .FirstOrDefault(skill => skill.UpgradeSequenceType == type && skill.CharacterGroup.Id == group.Id);
        if (skill is null)
            return;
        var percent = inventoryItemsProvider.GetEquippedItems()
            .SelectMany(item => inventoryItemsProvider.GetStatsBonusDataById(item.Id, lockedRarity: false))
            .Where(bonus => bonus.Stat == skill.Id).Sum(static bonus => bonus.Value);
        if (percent > 0)
            soldier.SetUpgradeSequenceType(type, value + inventoryItemsProvider.GetItemMultPercentValue(value, percent));
    }
}
