using Game.Equipment;
using Game.Saves;
using Game.Units;

namespace Game.UiViews;

/// <summary>
/// The copy of the hero that is shown in his window. It wears the selected skin, or wears or holds the selected item.
/// </summary>
public sealed class HeroPreview(UiCharacterUpgradeView window, ICharactersController charactersController,
    IInventoryItemsProvider inventoryItemsProvider)
{
    private CharacterView? _hero;
    private InventoryItemDto? _heldItem;
    private InventoryItemDto? _previewedItem;

    /// <summary>The image of the hero in his own window. Other windows can show it as well.</summary>
    public Picture? Picture => window.ImageHero.Picture;

    /// <summary>Shows the hero with the skin and the equipment that he wears.</summary>
    public void Create3dViewCurrent()
    {
        if (charactersController.PlayerMain is { } hero)
            Create3dView(hero.Object.Name);
    }

    /// <summary>Shows the hero with another skin.</summary>
    /// <param name="templateName">Name of the hero's template with that skin.</param>
    public void Create3dView(string templateName)
    {
        MoveTo(window.SpawnPointPlayerMain);
        if (_hero?.Object.Name != templateName)
        {
            Clear3dView();
            var spawnPoint = window.SpawnPointPlayerMain;
            _hero = charactersController.CreateCharacterMainFor3dView(templateName, spawnPoint, spawnPoint.Position);
            _hero?.Animator?.SetBool(AnimationHelper.Presenting, true);
        }

        SkinUpdateWeapon();
    }

    /// <summary>Puts an item into the hero's hand. If it can't be held, he keeps his weapon.</summary>
    public void HoldItem(InventoryItemDto? item)
    {
        _heldItem = item;
        SkinUpdateWeapon();
    }

    /// <summary>Shows an item on the hero or in his hand, until this is called with null.</summary>
    public void PreviewItem(InventoryItemDto? item)
    {
        _previewedItem = item;
        SkinUpdateWeapon();
    }

    public void SkinUpdateWeapon()
    {
        var item = _previewedItem ?? _heldItem;
        _hero?.Get<WornEquipment>()?.ShowPreview(item);
        if (_hero?.Get<CcWeaponSelector>() is not { } weaponSelector)
            return;

        if (inventoryItemsProvider.GetItemData(item?.Id) is { WeaponVariant: { Length: > 0 } previewedWeaponId })
            TryOut(weaponSelector, previewedWeaponId);
        else if (inventoryItemsProvider.GetEquippedWeaponId() is { Length: > 0 } equippedWeaponId)
            weaponSelector.SetWeapon(equippedWeaponId);
        else if (!weaponSelector.TrySetDefaultWeapon(useInventory: true))
            weaponSelector.HideActiveWeapon();
        weaponSelector.CurrentWeapon?.WeaponSelectorData.Root.Object.SetLayerInChildren(RenderLayers.Portrait);
    }

    /// <summary>Moves the copy to another window. It returns when the hero's own window is opened.</summary>
    public void MoveTo(Transform spawnPoint) => _hero?.Object.SetParent(spawnPoint.Object, keepWorldPlace: false);

    public void Cheer() => _hero?.Animator?.SetTrigger(UnitAnimations.Victory);

    public void Clear3dView()
    {
        _hero?.Object.Destroy();
        _hero = null;
    }

    /// <summary>Lets the hero swing a weapon that he didn't hold before.</summary>
    private static void TryOut(CcWeaponSelector weaponSelector, string weaponId)
    {
        if (weaponSelector.CurrentWeapon?.WeaponData.Id == weaponId)
            return;

        weaponSelector.SetWeapon(weaponId);
        weaponSelector.PlayAttackAnimation();
    }
}
