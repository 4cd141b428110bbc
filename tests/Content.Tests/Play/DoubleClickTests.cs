/*
 * Clicks several times on one point of the screen and checks that only the first click has an
 * effect, or that the clicks did what one purchase would do. Each test prepares goods and
 * buildings, opens a window through its presenter, and lets it settle before it calls Click. The
 * pauses between the clicks vary, because a window or button may change at any moment between
 * them. The checks compare balances, levels, open windows or the place of the hero.
 */
using Game.App;
using Game.Buildings;
using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.Upgrades;
using Game.Workshops;
using Game.World;
using R3;

namespace Content.Tests.Play;

/// <summary>
/// Many people double-click everything, or click again when they aren't sure that it worked. Such clicks must not buy
/// anything below a window that is closing.
/// </summary>
public sealed class DoubleClickTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each case, so no game is shared between the
    /// tests.
    /// </summary>
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void Extra_clicks_on_the_contents_of_a_chest_do_not_buy_another_chest(double pause)
    {
        OpenShop(gems: 500);
        _player.Press<UiShopView>(static shop => shop.CollectionShopChest.GetItems()[0].ButtonCommon);
        _player.Play(2);
        // Read two seconds after the first purchase, so its price is already deducted and any
        // further loss comes from the extra clicks.
        var gems = _player["Gem"];

        // Eight clicks cover 0.8 seconds at the shortest pause and 3.6 at the longest, so they go
        // on while the window closes and the shop below comes back.
        Click(_player.Screen<UiCharItemReceivedInfoView>()!.ButtonClose, times: 8, pause);
        Assert.Equal(gems, _player["Gem"]);
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void Extra_clicks_do_not_buy_coins_again(double pause)
    {
        OpenShop(gems: 300);
        var shop = _player.Screen<UiShopView>()!;
        // The coins must be scrolled into view first, because Click aims at the place where the
        // button is at that moment.
        _player.RunInFrame(() => shop.ScrollToTarget((RectTransform)shop.CollectionShopCoins.CollectionRoot.Transform));
        _player.Play(1);
        var heaps = 0;
        // Counts the payments instead of comparing balances. The subscription starts just before
        // the clicks, so nothing earlier is counted.
        _player.GetService<ICurrencyController>().OnCurrencySpend.Subscribe(_ => heaps++);

        Click(shop.CollectionShopCoins.GetItems()[2].Button, times: 6, pause);
        Assert.Equal(1, heaps);
    }

    [Fact]
    public void Extra_clicks_do_not_upgrade_a_squad_a_skill_or_a_sword_again()
    {
        var barracks = _player.Building("BuildingBarracks1");
        _player.RunInFrame(() =>
        {
            _player.Building("Castle").LevelUp(setLevel: 9);
            _player.Building("BuildingWeaponsmith").LevelUp(setLevel: 3);
            barracks.LevelUp();
        });
        // With plenty of everything, a lack of goods cannot be the reason why the extra clicks buy
        // nothing.
        foreach (var good in new[] { "RegularCoins", "Wood", "Stone", "Crown", "Token", "Tickets" })
            _player.Give(good, 50_000);

        // The camera shows everything that has been unlocked.
        _player.CloseMessagesFor(40);
        _player.RunInFrame(() =>
            _player.GetService<IUiBarracksUpgradeViewPresenter>().Open(barracks.Entity, hasUpgradeBeforeOpen: false));
        _player.Play(1);
        Click(_player.Screen<UiBarracksUpgradeView>()!.ButtonUpgrade.Button, times: 4, pause: 0.5);
        // The barracks start at level 1, so a second purchase would show as level 3.
        Assert.Equal(2, barracks.Level);

        _player.Press<UiBarracksUpgradeView>(static window => window.ButtonClose);
        _player.RunInFrame(() => _player.GetService<IUiUpgradesSkillsViewPresenter>().Open());
        _player.Play(1);
        var line = _player.Screen<UiUpgradesSkillsView>()!.UiCharUpgradeView.CollectionCharUpgradeItem.GetItems()[0];

        Click(line.ButtonUpgrade, times: 4, pause: 0.5);
        Assert.Equal(1, _player.GetService<HeroUpgrades>().RecordOf(line.Line.Type)!.Level);

        Click(_player.Screen<UiUpgradesSkillsView>()!.UiCharUpgradeView.ButtonTickets, times: 4, pause: 0.4);
        // One of 50,000 tickets may be gone, although the button was clicked four times.
        Assert.Equal(49_999, _player["Tickets"]);

        _player.Press<UiUpgradesSkillsView>(static window => window.ButtonClose);
        // The sword has to be created and equipped first, since the window is opened with its
        // Guid.
        var sword = _player.GetService<IInventoryItemsProvider>().CreateItem("Sword_Normal", save: true);
        _player.RunInFrame(() => _player.GetService<IInventoryItemsProvider>().Equip(sword.Guid));
        _player.RunInFrame(() => _player.GetService<IUiCharacterItemInfoViewPresenter>().Open(sword.Guid));
        _player.Play(1);

        Click(_player.Screen<UiCharacterItemInfoView>()!.ButtonUpgrade, times: 4, pause: 0.5);
        Assert.Equal(2, sword.Level);

        // Where he has clicked, another button then says what is missing for the next level.
        _player.Spend("Token");
        // Ten tokens replace the former supply, so that the tokens run out before the highest
        // level and the button for missing goods takes over.
        _player.Give("Token", 10);
        // Nothing is played after the last pause, so the checks see the window right after the
        // clicks. If one of them had hit the new button, the camera flight would have hidden the
        // window.
        Click(_player.Screen<UiCharacterItemInfoView>()!.ButtonUpgradeMaxLvl, times: 4, pause: 0.2, after: 0);
        Assert.True(sword.Level > 3);
        Assert.True(_player.Screen<UiCharacterItemInfoView>()?.ButtonMissing.Object.Active, "the camera shows where to get it");
    }

    /// <summary>The button that starts the next dish appears where the finished one was taken.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.45)]
    public void A_double_click_on_a_finished_dish_does_not_cook_another_one(double pause)
    {
        var kitchen = _player.Building("BuildingKitchen");
        _player.RiseTo(7);
        _player.RunInFrame(() => kitchen.LevelUp());
        // One dish takes 12 pears and yields 4 loaves. The other 12 pears would pay for a second
        // dish, so the check below notices if one is started.
        _player.Give("Pear", 24);
        _player.Give("Wood", 40);
        _player.CloseMessagesFor(40);

        var recipes = _player.GetService<IRecipesService>();
        _player.RunInFrame(() => _player.GetService<Crafting>().Buy(kitchen.Entity, "Bread"));
        // Shortens the cooking by 60 seconds, so that the dish is finished when the window opens.
        _player.RunInFrame(() => recipes.SpeedUp(kitchen.Entity, 60));
        _player.RunInFrame(() => _player.GetService<IUiCraftViewPresenter>().Open(kitchen.Entity));
        _player.Play(1);

        Click(_player.Screen<UiCraftView>()!.CollectionItemCraft.GetItems()[0].ButtonClaim, times: 2, pause);
        Assert.Equal(4, _player["Bread"]);
        Assert.Equal(12, _player["Pear"]);
    }

    [Fact]
    public void An_extra_click_on_the_ticket_for_provisions_does_not_sail()
    {
        // A second ticket is there to be lost: one click may use one, and the other must remain.
        _player.Give("Tickets", 2);
        var energy = _player.GetService<IPlayerService>();
        // The button for tickets is needed when the energy is too low for a battle, so it is spent
        // until that is the case.
        while (energy.HasBattleEnergyForBattle)
            _player.RunInFrame(energy.SpendBattleEnergyBattleCost);
        _player.RunInFrame(_player.GetService<UiBattleActivateMapViewPresenter>().Open);
        _player.Play(3);

        // Eight seconds leave enough time for a journey to begin, if the second click had started
        // one.
        Click(_player.Screen<UiBattleActivateMapView>()!.ButtonTickets, times: 2, pause: 0.45, after: 8);
        Assert.Equal(1, _player["Tickets"]);
        Assert.False(_player.GetService<ISceneController>().IsTravelLevel);
    }

    /// <summary>After a purchase the value counts up first, and then the next technology takes its place.</summary>
    [Theory]
    [InlineData(0.5)]
    [InlineData(0.7)]
    [InlineData(1.5)]
    public void A_double_click_buys_a_technology_only_once(double pause)
    {
        _player.RunInFrame(() => _player.Building("Castle").LevelUp(setLevel: 3));
        _player.Give("RegularCoins", 50_000);
        _player.CloseMessagesFor(10);
        _player.RunInFrame(() => _player.GetService<IUiUpgradesCastleViewPresenter>().Open());
        _player.Play(1);
        var lesson = _player.Shown<UiItemCastleUpgradesCastle>()!;
        var level = Level();

        Click(lesson.ButtonUpgrade, times: 2, pause);
        Assert.Equal(level + 1, Level());

        // Asks the controller each time, so the level after the clicks is not a copy from before
        // them.
        int Level() =>
            _player.GetService<IUpgradeTechnologiesSequenceController>().GetOrCreateUpgradeSequenceDto(lesson.Type).level;
    }

    /// <summary>The button that shortens the waiting time appears where the price was.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.45)]
    public void A_double_click_on_a_technology_does_not_open_the_offer_to_shorten_its_time(double pause)
    {
        _player.RunInFrame(() => _player.Building("Castle").LevelUp(setLevel: 3));
        _player.Give("RegularCoins", 50_000);
        _player.Give("Gem", 100);
        _player.CloseMessagesFor(10);

        var research = _player.GetService<IUpgradeTechnologiesSequenceController>();
        // The level is set in the stored record before the window opens, so that the window is
        // built with it.
        research.GetOrCreateUpgradeSequenceDto("tech_wood_price").level = 2;
        _player.RunInFrame(() => _player.GetService<IUiUpgradesCastleViewPresenter>().Open());
        _player.Play(1);

        var lesson = _player.All<UiItemCastleUpgradesCastle>().Single(static item => item.Type == "tech_wood_price");
        lesson.Choice.IsOn = true;
        _player.Play(0.5);

        // Both buttons overlap at this point.
        var bolt = lesson.UiTimerSpeedUp.ButtonSpeedup;
        // Clicks 16 units to the left of the centre, where the price button and the button that
        // shortens the time cover the same spot. The first click has to buy, and the second must
        // not reach the new button.
        Click(bolt, times: 2, pause, aside: -16);
        Assert.Equal("tech_wood_price", _player.GetService<TechnologyPurchases>().RunningId);
        Assert.Null(_player.Screen<UiTimerSpeedUpPopupView>());

        // A single click on the same spot now opens the offer. This shows that the spot does
        // belong to the button, and that the button ignores clicks only for a while.
        Click(bolt, times: 1, pause, aside: -16);
        Assert.NotNull(_player.Screen<UiTimerSpeedUpPopupView>());
    }

    [Theory]
    [InlineData(0.15)]
    [InlineData(0.45)]
    public void A_double_click_does_not_end_the_camera_flight_or_close_the_settings(double pause)
    {
        _player.Play(3);
        // One second after the clicks the camera must still be away. A longer wait could see it
        // return by itself.
        Click(_player.Screen<UiMissionActiveView>()!.ButtonFlyToTarget, times: 2, pause, after: 1);
        Assert.True(_player.GetService<ITargetCameraController>().IsBlockFollowToLeader, "the camera is back at once");

        _player.Play(5);
        Click(_player.Screen<UiSettingsOpenView>()!.ButtonSettings, times: 2, pause);
        Assert.NotNull(_player.Screen<UiSettingsView>());
    }

    /// <summary>The camera moves away, so the second click would hit the ground.</summary>
    [Theory]
    [InlineData(0.15)]
    [InlineData(0.45)]
    public void A_double_click_on_the_market_button_of_a_price_does_not_move_the_hero(double pause)
    {
        var stall = _player.Building("BuildingStall2");
        var price = HomePlayer.Zone(stall, "Upgrade zone");
        // The levels are restored as if from a saved game, so that the stall stands at level 2 and
        // its next upgrade has a price to walk to.
        _player.Building("Castle").RestoreState(new BuildingVo { Level = 8 });
        _player.Building("BuildingScales").RestoreState(new BuildingVo { Level = 3 });
        stall.RestoreState(new BuildingVo { Level = 2 });
        _player.CloseMessagesFor(3);

        _player.WalkTo(price);

        // Buttons ignore clicks for a moment after he has paid what he has.
        _player.Play(4);
        var market = _player.Screen<UiCanvasResourcesMarketInfoItem>()!.Button;
        Click(market, times: 2, pause, after: 1);
        Assert.True(_player.GetService<ITargetCameraController>().IsBlockFollowToLeader, "the camera is back at once");
        Assert.False(market.IsUsable, "the keyboard presses what the camera doesn't show");

        _player.Play(4);
        // The hero stood at the price before the clicks. If he is still within 1 unit of it, the
        // second click didn't send him away.
        Assert.InRange(_player.DistanceTo(price), 0, 1);
    }

    [Theory]
    [InlineData(0.15)]
    [InlineData(0.3)]
    [InlineData(0.45)]
    public void A_double_click_on_a_button_that_disappears_does_not_send_the_hero_to_what_is_behind_it(double pause)
    {
        _player.Deserve(5);
        _player.CloseMessagesFor(80);

        _player.WalkTo(_player.Building("BuildingCart").Object.Find("Cart zone")!.Transform.Position);
        _player.Play(2);
        // Taken after two seconds of rest, so a hero who is still slowing down isn't mistaken for
        // one who was sent away. Both halves of the test compare with this place.
        var position = _player.Hero.Transform.Position;
        Click(_player.Shown<UiRewardedResourcesButtonView>()!.Button, times: 2, pause);
        Assert.InRange(_player.DistanceTo(position), 0, 0.5f);

        // The same check for a window: its close button disappears with the first click, and the
        // second falls on the world behind it.
        _player.RunInFrame(() => _player.GetService<IUiUpgradesCastleViewPresenter>().Open());
        _player.Play(1);
        Click(_player.Screen<UiUpgradesCastleView>()!.ButtonClose, times: 2, pause);
        Assert.InRange(_player.DistanceTo(position), 0, 0.5f);
    }

    private void OpenShop(long gems)
    {
        _player.Play(3);
        _player.Give("Gem", gems);
        _player.RunInFrame(() => _player.GetService<IUiShopViewPresenter>().Open());
        _player.Play(1);
    }

    private void Click(Selectable button, int times, double pause, double after = 3, float aside = 0)
    {
        // The place is worked out once, before the first click. Later clicks hit the same point
        // even if the button has moved, vanished or been covered, as those of a real finger would.
        var position = ScriptedInput.PositionOf(button) + new Vector2(aside, 0);
        for (var click = 0; click < times; click++)
        {
            _player.Input.Click(position);
            // The pause also follows the last click, so four clicks with a pause of 0.5 and the
            // usual 3 seconds afterwards take 5 seconds.
            _player.Play(pause);
        }

        _player.Play(after);
    }
}
