using Engine.Drawing;
using Game.Equipment;
using Game.Units;

namespace Game.UiViews;

/// <summary>A copy of the hero in his window: in the clothes that are looked at, and with his own weapon.</summary>
public sealed class HeroInWindow(UiCharacterUpgradeView window, ICharactersController characters,
    IInventoryItemsProvider inventory)
{
    private CharacterView? _copy;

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
        Arm();
    }

    public void Arm()
    {
        if (_copy?.Get<CcWeaponSelector>() is not { } hand)
            return;
        if (inventory.GetEquippedWeaponId() is { Length: > 0 } weapon)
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
