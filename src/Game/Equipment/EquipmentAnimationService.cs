using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <inheritdoc/>
public sealed class EquipmentAnimationService(ICharactersController charactersController,
    IInventoryItemsProvider inventoryItemsProvider, GameData gameData, GameLoop loop) : IEquipmentAnimationService
{
    private const string BuffGet = "buffGet";

    private TimedCall? _running;

    public void PlayWeaponEquip(string itemId)
    {
        if (_running is { HasEnded: false })
            return;

        if (gameData.GetWeaponData(inventoryItemsProvider.GetItemData(itemId)?.WeaponVariant) is not { } weapon)
        {
            Log.Error($"Cannot play weapon equip animation for '{itemId}'");
            return;
        }

        if (charactersController.PlayerMain is not { Animator: { } animator } hero || !hero.Exists())
            return;

        var previousWeapon = hero.DefaultWeapon;
        hero.SetCanBattle(false);
        hero.SetDefaultWeapon(weapon);
        animator.SetTrigger(BuffGet);
        _running = loop.Timers.AfterUnscaled(animator.GetAnimationDuration("Stavlet Get Buff"), () =>
        {
            hero.SetCanBattle(true);
            if (previousWeapon is not null)
                hero.SetDefaultWeapon(previousWeapon);
        }).EndWith(hero);
    }
}
