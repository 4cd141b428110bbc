/*
 * Plays at home to check the barracks: their upgrade window, the marked parade ground and the
 * soldiers who sail with the hero. Each test has its own HomePlayer and disposes it, so no
 * progress carries over. Levels are set directly with LevelUp inside a frame, and goods are given
 * or spent. The window opens when the hero walks into the upgrade zone or when the test calls its
 * presenter. A test fetches the window once and keeps using it after it has closed and opened
 * again, so it relies on the same view being reused.
 */
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

public sealed class BarracksTests
{
    [Fact]
    public void The_window_of_the_barracks_shows_and_upgrades_the_squad()
    {
        using var player = new HomePlayer();
        // The level of the castle limits the barracks: level 2 leaves room for just the one
        // upgrade this test buys.
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 2));
        var barracks = player.Building("BuildingBarracks1");
        player.RunInFrame(() => barracks.LevelUp());
        // Tops the coins up to 190, whatever the game starts with. The upgrade takes 140 of them
        // and 40 wood, so 50 coins and no wood are left below.
        player.Give("RegularCoins", 190 - player["RegularCoins"]);

        player.WalkTo(HomePlayer.Zone(barracks, "Upgrade zone"));
        player.WaitForScreen<UiBarracksUpgradeView>(5);
        var window = player.Screen<UiBarracksUpgradeView>()!;
        Assert.False(window.ButtonUpgrade.Button.Interactable, "40 wood are missing");
        Assert.Equal("Wood: 40 missing", window.ButtonMissing.Text.Value);

        // Nobody reopens the window here: it closes to show where the goods are and has to come
        // back by itself.
        player.Press<UiBarracksUpgradeView>(static shown => shown.ButtonMissing.Button);
        player.WaitUntilClosed<UiBarracksUpgradeView>();
        player.WaitForScreen<UiBarracksUpgradeView>(15);
        // Counted after the window has come back, so soldiers left over from its first showing
        // would make more than three.
        Assert.Equal(3, window.SpawnPointSquad.Object.GetAllInChildren<CharacterView>().Count);
        Assert.All(window.SpawnPointSquad.Object.GetAllInChildren<MeshRenderer>(),
            static part => Assert.Equal(1, part.Visibility));

        player.Press<UiBarracksUpgradeView>(static shown => shown.ButtonClose);
        player.WaitUntilClosed<UiBarracksUpgradeView>();
        player.Give("Wood", 40);

        // He still stands in the zone, and only entering it opens the window. So he walks away and
        // returns.
        player.WalkTo(HomePlayer.Zone(barracks, "Upgrade zone") + new Vector3(0, 0, -4));
        player.WalkTo(HomePlayer.Zone(barracks, "Upgrade zone"));
        player.WaitForScreen<UiBarracksUpgradeView>(5);

        // Read before the upgrade, because afterwards this text is about the level after that.
        var promised = window.TextNextPower.Value;
        player.Press<UiBarracksUpgradeView>(static shown => shown.ButtonUpgrade.Button, atMost: 5);
        player.Play(3);
        Assert.Equal(promised, window.TextSquadPower.Value);
        Assert.Equal(2, barracks.Level);
        Assert.Equal(50, player["RegularCoins"]);
        Assert.Equal(0, player["Wood"]);
        Assert.Equal("Drilled Militia", window.TextCaption.Value);
        // Two levels are reached, so the third star is marked as the next.
        Assert.Equal([false, false, true], window.CollectionStars.GetItems().Select(static star => star.IsNext));
        Assert.True(window.MaxLvlRoot.Active, "the castle has to grow first");

        // The sign at the zone hides its price while the castle holds the barracks back. It has to
        // appear as soon as the castle grows, without the hero coming near.
        var price = barracks.Entity.UpgradeTrigger.Data.GetCanvasUpgrade()!;
        Assert.False(price.Object.Active, "nobody can pay it yet");

        player.RunInFrame(() => player.Building("Castle").LevelUp());
        Assert.True(price.Object.Active);
        Assert.Equal(["RegularCoins", "Stone"], price.Currencies.Keys);
    }

    [Fact]
    public void After_the_last_level_the_window_names_no_missing_goods()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        player.RunInFrame(() =>
        {
            player.Building("Castle").LevelUp(setLevel: 12);
            // One level below the last, so that a single upgrade reaches the end. The castle is
            // raised first to allow it.
            barracks.LevelUp(setLevel: barracks.BuildingData.MaxLevel - 1);
        });
        player.GivePriceOf(barracks);
        player.RunInFrame(() => player.GetService<IUiBarracksUpgradeViewPresenter>()
            .Open(barracks.Entity, hasUpgradeBeforeOpen: false));
        player.WaitForScreen<UiBarracksUpgradeView>(5);
        var window = player.Screen<UiBarracksUpgradeView>()!;

        // The window has three forms of the upgrade button. Single throws unless exactly one of
        // them is active, so this also checks that they never show together here.
        player.Press<UiBarracksUpgradeView>(shown =>
            new[] { shown.ButtonUpgrade, shown.ButtonUpgradeHuge, shown.ButtonUpgradeHugeNormal }
                .Single(static button => button.Object.Active).Button, atMost: 5);
        player.Play(3);
        Assert.True(window.MaxRankRoot.Active, "it isn't the last level");
        Assert.False(window.ButtonMissing.Object.Active);
    }

    [Fact]
    public void The_parade_ground_of_a_squad_is_marked_while_its_barracks_can_be_built()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        // The mark lies on the ground where the squad will line up.
        var mark = barracks.Object.Get<OcProductionAdvancedCharacter>()!.LockFormationSceneObject!;
        Assert.False(mark.Active);

        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 2));
        player.RunInFrame(() => player.Building("BuildingWeaponsmith").LevelUp());
        // Growing brings up messages, which have to be closed before the build zone can appear.
        player.CloseMessagesFor(30);
        // Confirms that the barracks are on sale at this moment. Otherwise the mark could be right
        // by accident.
        Assert.True(barracks.Entity.BuildTrigger.Data.BuildTriggerZone!.Object.IsActiveInHierarchy);
        Assert.True(mark.Active);
    }

    [Fact]
    public void All_soldiers_are_ready_when_the_hero_comes_home_and_sails_again_at_once()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingBarracks1").LevelUp(setLevel: 5));
        player.Play(5);

        player.Sail();
        // Goes home at once, without a battle.
        player.RunInFrame(player.GetService<ISceneController>().LoadGameLevel);
        player.WaitUntil(() => player.Shown<VirtualJoystick>() is not null && player.Has("Journey zone"), atMost: 20);
        // No extra time is played at home before he leaves again, so soldiers who only get ready
        // slowly would be left behind.
        player.WalkTo(player.PositionOf("Journey zone"));
        player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateTravel, atMost: 5);
        player.Press<UiBattleActivateMapView>(static map => map.ButtonBattleActivateMap, atMost: 5);
        player.WaitUntil(() => player.Has("Battle zone"), atMost: 30);
        // At level 5 the barracks send seven soldiers.
        Assert.Equal(7, player.GetService<ArmyTransfer>().Soldiers().Count());
    }

    [Fact]
    public void The_window_reacts_to_new_goods_and_to_a_hero_who_turns_back()
    {
        using var player = new HomePlayer();
        var barracks = player.Building("BuildingBarracks1");
        player.RunInFrame(() =>
        {
            player.Building("Castle").LevelUp(setLevel: 2);
            barracks.LevelUp();
        });
        player.Give("RegularCoins", 190 - player["RegularCoins"]);

        var presenter = player.GetService<IUiBarracksUpgradeViewPresenter>();
        player.RunInFrame(() => presenter.Open(barracks.Entity, hasUpgradeBeforeOpen: false));
        player.WaitForScreen<UiBarracksUpgradeView>(5);
        var window = player.Screen<UiBarracksUpgradeView>()!;
        Assert.False(window.ButtonUpgrade.Button.Interactable, "40 wood are missing");

        // The window stays open meanwhile, so the button has to react to the goods themselves and
        // not to a new opening.
        player.Give("Wood", 40);
        Assert.True(window.ButtonUpgrade.Button.Interactable, "the wood has come");

        // The hero leaves the zone and enters it again before the window has faded out.
        player.RunInFrame(presenter.Close);
        // Much shorter than the fade, so the window is opened again while it is still
        // disappearing.
        player.Play(0.05);
        player.RunInFrame(() => presenter.Open(barracks.Entity, hasUpgradeBeforeOpen: false));
        player.Play(1);
        Assert.True(window.IsShow());
        // If the old fade went on, the window would count as shown but be transparent or half
        // visible.
        Assert.Equal(1, window.FadeGroup.Alpha);

        // While the camera shows the missing goods, a reward can open the window again. If the player then closes it, it
        // stays closed.
        player.RunInFrame(presenter.Close);
        player.CloseMessagesFor(20);
        // The wood has to be missing again, or there would be no button that leads to the missing
        // goods.
        player.Spend("Wood");
        player.RunInFrame(() => presenter.Open(barracks.Entity, hasUpgradeBeforeOpen: false));

        player.Press<UiBarracksUpgradeView>(static shown => shown.ButtonMissing.Button);
        player.WaitUntilClosed<UiBarracksUpgradeView>();
        player.RunInFrame(() => presenter.Open(barracks.Entity, hasUpgradeBeforeOpen: false));
        player.Press<UiBarracksUpgradeView>(static shown => shown.ButtonClose);
        // Leaves time for the return that was planned when the camera set off. It must not open
        // the window against the player's will.
        player.Play(8);
        Assert.Null(player.Screen<UiBarracksUpgradeView>());
    }
}
