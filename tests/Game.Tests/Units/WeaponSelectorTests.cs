/*
 * Tests which weapon a unit draws, depending on its own data and on what the player has equipped.
 * CreateSelector builds a unit with one weapon, its variants and a hand, and connects it to a fake
 * inventory that answers with _equippedWeapon. The tests change that field, call the selector and
 * check its results, its event and the children of the hand.
 */
using Game.Equipment;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Tests.Units;

public sealed class WeaponSelectorTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly SceneObject _hand = new("Hand");
    /// <summary>
    /// Read by the fake at each call, so it can change after the selector has been created.
    /// </summary>
    private string _equippedWeapon = "";

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_unit_holds_the_variant_that_the_player_has_equipped()
    {
        var selector = CreateSelector("Sword", "SteelSword");
        var drawnWeapons = new List<string>();
        selector.OnSetCurrentWeapon.Subscribe(weapon => drawnWeapons.Add(weapon.WeaponData.Id));

        Assert.False(selector.TrySetDefaultWeapon(useInventory: true));
        Assert.True(selector.TrySetDefaultWeapon(useInventory: false));

        _equippedWeapon = "SteelSword";
        Assert.True(selector.TrySetDefaultWeapon(useInventory: true));
        // Asking again for the weapon in hand succeeds, but raises no second event: "SteelSword"
        // is listed once below.
        Assert.True(selector.TrySetDefaultWeapon(useInventory: true));

        Assert.Equal(["Sword", "SteelSword"], drawnWeapons);
        // The hand holds a single object, so the Sword was taken away when its variant was drawn.
        Assert.Equal("SteelSword", Assert.Single(_hand.Children).Name);
    }

    [Fact]
    public void A_weapon_that_the_unit_cannot_hold_is_not_drawn()
    {
        var selector = CreateSelector("Sword");
        Assert.Null(selector.SetWeapon("Ballista"));
        Assert.Equal("Sword", selector.SetWeapon("Sword")?.WeaponData.Id);

        _equippedWeapon = "Ballista";
        Assert.Equal("Sword", selector.GetActualWeaponId("Sword", useInventory: false));
        // The Ballista is no variant of the Sword, so the result is empty and doesn't fall back to
        // the Sword.
        Assert.Empty(selector.GetActualWeaponId("Sword", useInventory: true));
    }

    private OcWeaponSelector CreateSelector(string weapon, params string[] variants)
    {
        // Variants are listed only within the data of their base weapon. The selector has a single
        // entry and must find them through it.
        var weaponData = new WeaponData
        {
            Name = weapon,
            WeaponDataVariant = [.. variants.Select(static name => new WeaponData { Name = name })],
        };
        var selector = new OcWeaponSelector
        {
            WeaponSelectorData = [new WeaponSelectorData { WeaponData = weaponData, Root = _hand.Transform }],
        };
        _loop.Stage.Add(new SceneObject("Unit") { Components = { selector }, Children = { _hand } });

        selector.Construct(new Container(_loop.Stage.Active), new GameData(_loop.Module<Assets>()),
            Fake.For<IInventoryItemsProvider>((nameof(IInventoryItemsProvider.GetActualWeaponId),
                (string _) => _equippedWeapon)));
        return selector;
    }
}
