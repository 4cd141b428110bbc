/*
 * Shows the hero raising a newly equipped weapon. The hero gets the weapon for the length of the
 * clip and can't battle meanwhile; a timer then restores both. The pending timer also serves as
 * the guard against overlapping calls.
 */
using Game.Tables;
using Game.Units;

namespace Game.Equipment;

/// <inheritdoc/>
public sealed class EquipmentAnimationService(ICharactersController charactersController,
    IInventoryItemsProvider inventoryItemsProvider, GameData gameData, GameLoop loop) : IEquipmentAnimationService
{
    /// <summary>Name of the clip that is started by the trigger <see cref="UnitAnimations.BuffGet"/>.</summary>
    private const string BuffAnimation = "Stavlet Get Buff";

    private TimedCall? _animationEnd;

    public void PlayWeaponEquip(string itemId)
    {
        // A second call during the animation would remember the temporary weapon as the previous
        // one and restore that at the end.
        if (_animationEnd is { HasEnded: false })
            return;

        var item = inventoryItemsProvider.GetItemData(itemId);
        // An unknown item yields a null variant and ends in the error below.
        if (gameData.GetWeaponData(item?.WeaponVariant) is not { } weapon)
        {
            Log.Error($"Cannot play weapon equip animation for '{itemId}'");
            return;
        }

        if (charactersController.PlayerMain is not { Animator: { } animator } hero || !hero.Exists())
            return;

        var previousWeapon = hero.DefaultWeapon;
        hero.SetCanBattle(false);
        hero.SetDefaultWeapon(weapon);
        animator.SetTrigger(UnitAnimations.BuffGet);
        // Runs on unscaled time, so a change of the game's time scale doesn't alter the delay.
        _animationEnd = loop.Timers.AfterUnscaled(animator.GetAnimationDuration(BuffAnimation), () =>
        {
            hero.SetCanBattle(true);
            // The hero only holds the new weapon during the animation.
            if (previousWeapon is not null)
                hero.SetDefaultWeapon(previousWeapon);
        }).EndWith(hero);
    }
}
