using Game.Equipment;
using Game.Saves;
using Game.Units;

namespace Game.UiViews;

/// <summary>
/// A copy of the hero in his window: in the clothes that are looked at, or with the thing in his hand or on him that was
/// picked.
/// </summary>
public sealed class HeroInWindow(UiCharacterUpgradeView window, ICharactersController characters,
    IInventoryItemsProvider inventory)
{
    private CharacterView? _copy;
    private InventoryItemDto? _held;
    private InventoryItemDto? _lookedAt;
    private bool _showsClothes;

    /// <summary>Of his own window.</summary>
    public Picture? Picture => window.ImageHero.Picture;

    public void ShowAsHeIs()
    {
        if (characters.PlayerMain is { } hero)
            Show(hero.Object.Name, showsClothes: false);
    }

    /// <summary>Armour would hide what he tries on.</summary>
    /// <param name="template">The hero in these clothes.</param>
    public void ShowClothes(string template) => Show(template, showsClothes: true);

    /// <summary>For what can't be held, he has his weapon in his hand.</summary>
    public void Hold(InventoryItemDto? item)
    {
        _held = item;
        Arm();
    }

    /// <summary>Shows it on him until he is given null.</summary>
    public void LookAt(InventoryItemDto? item)
    {
        _lookedAt = item;
        Arm();
    }

    public void Arm()
    {
        var item = _lookedAt ?? _held;
        _copy?.Get<WornEquipment>()?.TryOn(item, isHidden: _showsClothes);
        if (_copy?.Get<CcWeaponSelector>() is not { } hand)
            return;
        if (inventory.GetItemData(item?.Id) is { WeaponVariant: { Length: > 0 } picked })
            hand.SetWeapon(picked);
        else if (inventory.GetEquippedWeaponId() is { Length: > 0 } weapon)
            hand.SetWeapon(weapon);
        else if (!hand.TrySetDefaultWeapon(useInventory: true))
            hand.HideActiveWeapon();
        hand.CurrentWeapon?.WeaponSelectorData.Root.Object.SetLayerInChildren(RenderLayers.Portrait);
    }

    /// <summary>Takes him along into another window. He goes home when his own one opens.</summary>
    public void StandAt(Transform place) => _copy?.Object.SetParent(place.Object, keepWorldPlace: false);

    public void Cheer() => _copy?.Animator?.SetTrigger("victory");

    public void Clear()
    {
        _copy?.Object.Destroy();
        _copy = null;
    }

    private void Show(string template, bool showsClothes)
    {
        _showsClothes = showsClothes;
        StandAt(window.SpawnPointPlayerMain);
        if (_copy?.Object.Name != template)
        {
            Clear();
            var place = window.SpawnPointPlayerMain;
            _copy = characters.CreateCharacterMainFor3dView(template, place, place.Position);
            _copy?.Animator?.SetBool("present", true);
        }

        Arm();
    }
}
