/*
 * Plays through the inventory and the skins with the buttons a player would press, and checks
 * goods, equipped items and the figure of the hero. The long test is one chain: the swords added
 * at its start are worn, improved, taken apart and merged, so each step needs the state left by
 * the one before. Page and Damage read the weapon page that is open at the moment and work only
 * while it is shown. The skin tests also cover the moment at which the hero's figure is replaced.
 */
using Content.Models;
using Content.Units;
using Game.Equipment;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using R3;

namespace Content.Tests.Play;

public sealed class EquipmentPlayTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_click_on_goods_in_the_backpack_shows_what_they_are_used_for()
    {
        _player.Play(2);
        _player.Give("Wood", 3);
        _player.Building("BuildingQuarryHut").LevelUp(setLevel: 1);
        _player.RunInFrame(() => _player.GetService<IUiCharacterUpgradeViewPresenter>().Open(EFeatureUnlockType.Inventory));
        _player.WaitForScreen<UiTabResourcesView>();
        _player.Press<UiTabResourcesView>(static page => page.CollectionSlotCurrencyView.GetItems()[0].Button!, atMost: 5);
        _player.Read("Wood: for buildings and planks", atMost: 1);
    }

    [Fact]
    public void The_hero_wears_improves_merges_and_takes_apart_what_he_finds()
    {
        _player.Play(2);
        // Four swords are enough for all steps: one is worn, which leaves three in the list, and
        // three are merged later, which leaves one.
        _player.RunInFrame(() =>
            _player.GetService<IInventoryItemsProvider>().AddItems([.. Enumerable.Repeat("Sword_Normal", 4)]));

        // The inventory is unlocked before the first journey, so that the items won there have a place.
        _player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
        _player.Building("BuildingQuarryHut").LevelUp(setLevel: 1);
        _player.RunInFrame(() => _player.GetService<IUiCharacterUpgradeViewPresenter>().Open(EFeatureUnlockType.Inventory));
        _player.WaitForScreen<UiTabResourcesView>();
        _player.Press<UiCharacterUpgradeView>(static window => window.ButtonClose);
        _player.Press<UiBottomButtonsView>(static bar => bar.ButtonInventory.Button, atMost: 5);

        // Not the page that was open last, since this one has the badge.
        _player.WaitForScreen<UiTabWeaponView>();
        Assert.Equal(["Weapon"], Page.SlotsEquipped
            .Where(static slot => slot.AttentionState.GetAttentionState() == EAttentionState.Simple)
            .Select(static slot => slot.Id));

        // The attack value without a sword, to be compared with the value after equipping one.
        var harm = Damage;
        _player.Press<UiTabWeaponView>(static page => page.CollectionInventoryCells.GetItems()[0].ButtonSelect);
        var hero = _player.Screen<UiCharacterUpgradeView>()!.SpawnPointPlayerMain.Object.GetInChildren<StateAnimator>()!;
        // Choosing a sword must make the figure in the window strike within a second, even before
        // the sword is equipped.
        Assert.True(_player.Until(() => hero.Layer(FigureAnimator.Hands)!.Current!.Name == "strike", 1),
            "he doesn't try out the sword");

        _player.Play(0.5);
        // The place of the first item, noted before one item leaves the list. After that the next
        // item must be within 1 unit of the same place, so that a repeated click still hits it.
        var position = ScriptedInput.PositionOf(Page.CollectionInventoryCells.GetItems()[0]);

        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonEquip);
        _player.WaitUntilClosed<UiCharacterItemInfoView>();
        var armed = Damage;
        Assert.True(armed > harm, "a sword makes him no stronger");
        Assert.Equal(3, Page.CollectionInventoryCells.Count());

        var moved = Vector2.Distance(position, ScriptedInput.PositionOf(Page.CollectionInventoryCells.GetItems()[0]));
        Assert.True(moved < 1, $"A click where the next item was misses by {moved:0}");

        _player.Press<UiTabWeaponView>(static page => page.SlotsEquipped[0].UiInventoryCell.ButtonSelect);
        _player.Play(0.5);
        // The item is shown, but it cannot be improved yet because tokens and coins are only given
        // further down.
        Assert.False(_player.Screen<UiCharacterItemInfoView>()!.ButtonUpgrade.Interactable);

        // The windows of the item and of the hero are both hidden while the camera shows where to get it.
        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonMissing.Button);
        _player.WaitUntilClosed<UiCharacterUpgradeView>();
        _player.WaitForScreen<UiCharacterItemInfoView>(15);

        // Money that arrives while the price is open counts.
        _player.Give("RegularCoins", 10_000);
        _player.Give("Token", 100);
        _player.Play(0.2);
        Assert.Equal(EAttentionState.UpgradeGreen, Page.SlotsEquipped[0].UiInventoryCell.AttentionState.GetAttentionState());

        // Noted after the gift and before the first level is paid, since taking the sword apart
        // must bring back exactly this amount.
        var coins = _player["RegularCoins"];
        var levels = 0;
        // Counts levels, not clicks: the first button raises the sword from 1 to 2, and the second
        // raises it from 2 to 10, which makes 1 + 8 = 9.
        using var counting = _player.GetService<IInventoryItemsProvider>().OnUpgrade.Subscribe(_ => levels++);

        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonUpgrade);
        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonUpgradeMaxLvl);
        Assert.Equal("10", Page.SlotsEquipped[0].UiInventoryCell.Amount.Value);
        Assert.Equal(9, levels);
        Assert.True(_player["RegularCoins"] < coins, "nine levels cost nothing");

        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonDisassemble);
        _player.Press<UiCharacterItemDisassembleView>(static question => question.ButtonDisassemble);
        _player.WaitForScreen<UiCharItemReceivedInfoView>();

        // The player leaves the window open for a while.
        _player.Play(8);
        Assert.True(_player.Hero.Object.Layer == default, "nobody holds up what he has got");

        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        _player.WaitUntilClosed<UiCharacterItemDisassembleView>();
        Assert.Equal(coins, _player["RegularCoins"]);
        // The sword is still worn but has lost its nine levels, so the attack is what it was just
        // after equipping it.
        Assert.Equal(armed, Damage);

        _player.Press<UiCharacterItemInfoView>(static item => item.ButtonClose);
        _player.WaitUntilClosed<UiCharacterItemInfoView>();

        // The worn sword is remembered by its Guid, because the merge window lists it together
        // with swords of the same kind.
        var worn = Page.SlotsEquipped[0].UiInventoryCell.Guid;
        _player.Press<UiTabWeaponView>(static page => page.ButtonMerge);
        _player.WaitForScreen<UiCharacterItemMergeView>();
        // True sorts after false, so the descending order puts the worn sword first and two others
        // follow. ToArray settles the choice before the first click can change the list.
        foreach (var sword in _player.Screen<UiCharacterItemMergeView>()!.CollectionInventoryCells.GetItems()
                     .OrderByDescending(cell => cell.Guid == worn).Take(3).ToArray())
        {
            _player.Press<UiCharacterItemMergeView>(_ => sword.ButtonSelect);
        }

        _player.Press<UiCharacterItemMergeView>(static merge => merge.ButtonMerge);
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        _player.Press<UiCharacterItemMergeView>(static merge => merge.ButtonClose, atMost: 5);
        _player.WaitForScreen<UiTabWeaponView>();
        // The worn sword was one of the three, and the new one takes its place in the slot without
        // being equipped by hand.
        Assert.Equal("Sword_Rare", Page.SlotsEquipped[0].UiInventoryCell.Id);
        Assert.False(Page.ButtonMerge.Object.Active, "the last sword has nothing to be merged with");

        var seen = _player.Screen<UiCharacterUpgradeView>()!.SpawnPointPlayerMain.Object.GetInChildren<CcWeaponSelector>()!;
        Assert.Equal("SwordSteel", seen.CurrentWeapon?.WeaponData.Id);

        // Of the items in the list, only the one that has just arrived may have a badge. The
        // ordinary sword has been seen already.
        _player.RunInFrame(() => _player.GetService<IInventoryItemsProvider>().AddItems(["Sword_Epic"]));
        Assert.Equal(["Sword_Epic"], Page.CollectionInventoryCells.GetItems()
            .Where(static cell => cell.AttentionState.GetAttentionState() == EAttentionState.Simple)
            .Select(static cell => cell.Id));
    }

    [Fact]
    public void The_hero_is_shown_beside_his_window_even_if_it_opens_with_the_inventory()
    {
        _player.Play(2);
        _player.Building("BuildingQuarryHut").LevelUp(setLevel: 1);
        _player.RunInFrame(() => _player.GetService<IUiCharacterUpgradeViewPresenter>().Open(EFeatureUnlockType.Inventory));
        // Checked without playing on, so the figure must be there in the frame in which the window
        // opens.
        Assert.NotNull(_player.Screen<UiCharacterUpgradeView>()!.SpawnPointPlayerMain.Object.GetInChildren<CharacterView>());
    }

    [Fact]
    public void The_label_of_a_full_back_stays_with_a_hero_who_changes_his_skin_and_disappears_after_a_while()
    {
        _player.RunInFrame(() => _player.LoadHero("Wood", 20));
        _player.WaitForScreen<UiMaxStackIndicatorView>(atMost: 5);
        _player.RunInFrame(() => _player.GetService<ISkinsController>().ApplySkin("Knight"));
        // A change of skin replaces the figure that the label follows. The label must therefore
        // point to a target that exists, and not to the old figure.
        _player.WaitUntil(() => _player.Screen<UiMaxStackIndicatorView>()?.Target.Exists() == true, atMost: 5);
        _player.WaitUntil(() => _player.Screen<UiMaxStackIndicatorView>() is null, atMost: 6);
    }

    /// <summary>
    /// Both happen in one frame, so the coin arrives while the figure is being replaced. There is
    /// no assertion; the test fails only if something throws.
    /// </summary>
    [Fact]
    public void Coins_may_arrive_in_the_frame_in_which_the_hero_changes_his_skin() => _player.RunInFrame(() =>
    {
        _player.GetService<ISkinsController>().ApplySkin("Knight");
        _player.Give("RegularCoins", 1);
    });

    [Fact]
    public void Skins_are_paid_once_and_put_on()
    {
        _player.Play(2);
        _player.Building("BuildingShepherd").LevelUp(setLevel: 1);

        // Other messages wait until the player has seen the new window.
        _player.MeetNewFeature();
        Choose("Knight");
        _player.Give("Gem", 100);
        // Read after the gift, so the difference below is the price alone.
        var gems = _player["Gem"];

        _player.Press<UiTabSkinsView>(static page => page.ButtonUnlockSoft);
        // Clicks the button directly in a frame, without going through the pointer. The price of
        // 90 must have been taken only once after both clicks.
        _player.RunInFrame(() => _player.Screen<UiTabSkinsView>()!.ButtonUnlockSoft.Click());
        Assert.Equal(gems - 90, _player["Gem"]);

        // Selects the slot for future skins while the new skin is still celebrated.
        Choose("0");
        _player.Play(1);
        Assert.True(_player.Screen<UiTabSkinsView>()!.ButtonLocked.Object.Active);

        Choose("Knight");
        _player.Press<UiTabSkinsView>(static page => page.ButtonUseSkin);
        // There may be no hero for a moment while his figure is replaced, so the test waits for
        // one before it reads his name.
        _player.WaitUntil(() => _player.HasHero, atMost: 2);
        _player.Play(0.5);
        Assert.Equal("HeroKnight", _player.Hero.Object.Name);

        // Other skins cost a ticket.
        _player.Give("Tickets", 1);
        Choose("Fisher");
        _player.Press<UiTabSkinsView>(static page => page.ButtonUnlockTicket);
        _player.WaitUntil(() => _player.GetService<ISkinsController>().IsAvailable("Fisher"), atMost: 3);
        Assert.Equal(0, _player["Tickets"]);

        // Single throws unless exactly one cell has the id. The list is scrolled first, because a
        // cell outside the visible part could not be clicked.
        void Choose(string id)
        {
            var clothes = _player.Screen<UiTabSkinsView>()!.CollectionSkinsCell.GetItems().Single(cell => cell.Id == id);
            _player.ScrollTo(clothes.ButtonSelect);
            _player.Press<UiTabSkinsView>(_ => clothes.ButtonSelect);
        }
    }

    [Fact]
    public void Equipment_is_visible_on_the_warden_and_hides_no_other_skin()
    {
        var items = _player.GetService<IInventoryItemsProvider>();
        var helmet = items.CreateItem("Helmet_Epic", save: true).Guid;
        _player.RunInFrame(() => items.Equip(helmet));
        // An epic helmet has to look like rank 2, while null leaves armor and boots away.
        AssertSameHead(Figures.Warden.Wearing(new EquippedRanks(Helmet: 2, Armor: null, Boots: null)));

        // The helmet stays equipped here, and yet the Jester must keep his own head. Back in the
        // Warden's skin, it must show again without being equipped anew.
        _player.RunInFrame(() => _player.GetService<ISkinsController>().ApplySkin("Jester"));
        AssertSameHead(Figures.Jester);

        _player.RunInFrame(() => _player.GetService<ISkinsController>().ApplySkin("Warden"));
        AssertSameHead(Figures.Warden.Wearing(new EquippedRanks(Helmet: 2, Armor: null, Boots: null)));

        _player.RunInFrame(() => items.UnEquip(helmet));
        AssertSameHead(Figures.Warden);

        // Assert.Same compares references, so this works only as long as equal figures share one
        // mesh, even when they are built separately.
        void AssertSameHead(Figure figure) => Assert.Same(HeadOf(figure.Build()), HeadOf(_player.Hero.Object));

        static Mesh HeadOf(SceneObject body) => Figure.PartOf(body, Figure.Head).Get<MeshRenderer>()!.Mesh;
    }

    /// <summary>
    /// Looked up on each use, since the window is closed and opened again during a test and an
    /// older reference could belong to a page that is gone.
    /// </summary>
    private UiTabWeaponView Page => _player.Screen<UiTabWeaponView>()!;

    /// <summary>
    /// Reads the number that the player sees. It must be a plain whole number, otherwise int.Parse
    /// throws.
    /// </summary>
    private int Damage => int.Parse(Page.TextStatAttack.Value);
}
