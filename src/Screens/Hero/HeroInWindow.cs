using Engine.Drawing;
using Game.Equipment;
using Game.Saves;
using Game.Units;

namespace Game.UiViews;

/// <summary>
/// A copy of the hero in his window: in the clothes that are looked at, and with the thing in his hand that was picked.
/// </summary>
public sealed class HeroInWindow(UiCharacterUpgradeView window, ICharactersController characters,
    IInventoryItemsProvider inventory)
{
    private CharacterView? _copy;
    private string _weapon = "";

    public Picture? Picture => window.ImageHero.Picture;

    public void ShowAsHeIs()
    {
        if (characters.PlayerMain is { } hero)
            Show(hero.Object.Name);
    }

    /// <param name="template">The hero in other clothes.</param>
    public void Show(string template)
    {
        if (_copy?.Object.Name == template)
            return;
        Clear();
        var place = window.SpawnPointPlayerMain;
        _copy = characters.CreateCharacterMainFor3dView(template, place, place.Position);
        _copy?.Animator?.SetBool("present", true);
        Arm();
    }

    /// <summary>For what can't be held, he has his weapon in his hand.</summary>
    public void Hold(InventoryItemDto? item)
    {
        _weapon = item is null ? "" : inventory.GetItemData(item.Id)!.WeaponVariant;
        Arm();
    }

    public void Arm()
    {
        if (_copy?.Get<CcWeaponSelector>() is not { } hand)
            return;
        if (_weapon.Length > 0)
            hand.SetWeapon(_weapon);
        else if (inventory.GetEquippedWeaponId() is { Length: > 0 } weapon)
            hand.SetWeapon(weapon);
        else if (!hand.TrySetDefaultWeapon(useInventory: true))
            hand.HideActiveWeapon();
        hand.CurrentWeapon?.WeaponSelectorData.Root.Object.SetLayerInChildren(RenderLayers.Portrait);
    }

    public void Clear()
    {
        _copy?.Object.Destroy();
        _copy = null;
    }
}
