/*
 * Plays the home scene to check how castle technologies and hero trainings are paid for, timed,
 * claimed and shown in their windows. Every test creates its own HomePlayer and disposes it at the
 * end, so no game state passes from one test to the next. A test first raises the player's level
 * and gives him money, then lets game time pass with Play or a WaitUntil call, and acts through
 * Press, which takes a window type and a function that picks a button in it. Changes made directly
 * on game services mostly go through RunInFrame. The private helpers at the end find cards by
 * their place in a list, so the tests depend on the order of the lists.
 */
using Game.Buildings;
using Game.Guide;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.Upgrades;
using Game.World;

namespace Content.Tests.Play;

public sealed class LearningPlayTests
{
    [Fact]
    public void Technologies_of_the_castle_are_paid_for_and_take_effect()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.RiseTo(2);
        player.MeetNewFeature();

        // The prices come from the game data rather than from constants here. Entry 0 is the first
        // level and entry 1 the second.
        var lessons = player.GetService<ITechnologiesDataProvider>().GetTechnoSequencesData()["tech_hero_speed"];
        var first = lessons[0].Price!;
        var second = lessons[1].Price!;
        player.Give(first.Id, first.Amount);
        player.Give(second.Id, second.Amount);
        player.Play(2);

        // Both balances are read before the first purchase. The later check of crowns therefore
        // holds only while the two levels cost different currencies.
        var coins = player[first.Id];
        var crowns = player[second.Id];
        var speed = player.Hero.SpeedMove;

        player.Press<UiUpgradesCastleView>(BuyButton);
        player.WaitUntil(() => player.Hero.SpeedMove > speed, atMost: 3);
        Assert.Equal(coins - first.Amount, player[first.Id]);

        // The second level takes two minutes.
        speed = player.Hero.SpeedMove;
        // The second level is paid for at once but works only after it is claimed, so the speed
        // must stay the same while the crowns are already gone.
        player.Press<UiUpgradesCastleView>(BuyButton);
        player.Play(2);
        Assert.Equal(speed, player.Hero.SpeedMove);
        Assert.Equal(crowns - second.Amount, player[second.Id]);

        var castle = player.All<UiBottomButtonsView>()[0].ButtonCastle;
        Assert.Equal("", castle.TextWaiting!.Value);

        player.Press<UiUpgradesCastleView>(static window => window.ButtonClose);
        // Two of the 120 seconds have been played already, so a limit of 125 leaves a few seconds
        // of slack.
        player.WaitUntil(() => castle.TextWaiting.Value == "Light feet: ready to collect!", atMost: 125);
        player.Play(0.5);

        // It looks like a button, too.
        player.Input.Click(castle.TextWaiting);
        // No call opens the window here: the click on the text has to do it, or there is no claim
        // button to press. The speed to beat is still that of the first level.
        player.Press<UiUpgradesCastleView>(static window => FirstTechnology(window).ButtonClaim);
        player.WaitUntil(() => player.Hero.SpeedMove > speed, atMost: 3);
    }

    [Fact]
    public void The_texts_of_a_technology_are_in_place_from_the_first_frame_of_the_window()
    {
        using var player = new HomePlayer();
        player.RiseTo(11);
        player.Play(0.1);
        // The opening is only scheduled here, so the loop below runs the frames itself and can
        // look at the window after each of them.
        player.Loop.Timers.NextFrame(() =>
            player.GetService<IUiUpgradesCastleViewPresenter>().Open(EFeatureUnlockType.CastleUpgrade));
        var window = player.All<UiUpgradesCastleView>()[0];
        for (var frame = 0; frame < 4; frame++)
        {
            player.Loop.RunFrame(1 / 30.0);
            // Nothing can be seen at an alpha of 0, so a wrong position doesn't matter yet.
            if (window.FadeGroup.Alpha == 0)
                continue;

            // Measured from the parent of the close button, so that a movement of the whole window
            // cancels out. Only the horizontal distance counts: an offset of 25 fails, one of 15
            // passes.
            var offset = FirstTechnology(window).ButtonUpgrade.Transform.Position - window.ButtonClose.Transform.Parent!.Position;
            Assert.True(MathF.Abs(offset.X) < 20, $"picture {frame}: {offset}");
        }

        // Without this, the test would also pass if the window had stayed invisible and every
        // frame had been skipped.
        Assert.True(window.FadeGroup.Alpha > 0);
    }

    [Fact]
    public void The_texts_of_a_technology_stay_in_place_when_another_one_leaves_the_list()
    {
        using var player = new HomePlayer();
        player.RiseTo(11);
        player.CloseMessagesFor(20);
        player.RunInFrame(() => player.GetService<IUiUpgradesCastleViewPresenter>().Open(EFeatureUnlockType.CastleUpgrade));
        player.WaitForScreen<UiUpgradesCastleView>();
        // Learning this technology while the window is open is what makes its card leave the list.
        player.RunInFrame(() => new InstantUpgrades(player).Learn("tech_apple_store"));

        player.Press<UiUpgradesCastleView>(static window => FirstTechnology(window).Choice);
        player.Press<UiUpgradesCastleView>(BuyButton);
        var window = player.Screen<UiUpgradesCastleView>()!;
        // 90 frames of 1/30 s are three seconds, checked frame by frame so that even a short jump
        // of the texts is noticed.
        for (var frame = 0; frame < 90; frame++)
        {
            player.Loop.RunFrame(1 / 30.0);
            var offset = FirstTechnology(window).StateRegularRoot.Transform.Position
                - window.ButtonClose.Transform.Parent!.Position;
            Assert.True(MathF.Abs(offset.X) < 1, $"frame {frame}: {offset}");
        }

        // Proves that the card did leave; otherwise the loop would have watched a list that never
        // changed. A card that still exists but is inactive counts as gone.
        Assert.DoesNotContain(player.All<UiItemCastleUpgradesCastle>(), static card =>
            card.Type == "tech_apple_store" && card.Object.IsActiveInHierarchy);
    }

    [Fact]
    public void The_window_steps_aside_while_the_camera_shows_the_building_that_was_learned()
    {
        using var player = new HomePlayer();
        player.RiseTo(7);
        player.MeetLessons();
        player.CloseMessagesFor(20);
        player.RunInFrame(() => player.GetService<IUiUpgradesCastleViewPresenter>().Open(EFeatureUnlockType.CastleUpgrade));
        player.WaitForScreen<UiUpgradesCastleView>();

        player.RunInFrame(() => new InstantUpgrades(player).Learn("tech_kitchen"));
        // The order matters: the window is open at this point, so waiting for it first would
        // succeed at once and prove nothing.
        player.WaitUntilClosed<UiUpgradesCastleView>(atMost: 5);
        player.WaitForScreen<UiUpgradesCastleView>(atMost: 10);
        // Learning the technology has started the construction, which is what the camera went to
        // see.
        Assert.True(player.Building("BuildingKitchen").HasBuildProcess);
    }

    [Fact]
    public void A_window_that_is_closed_when_the_camera_leaves_for_a_building_stays_closed()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("Castle").LevelUp());
        player.MeetNewFeature();
        player.WaitForScreen<UiUpgradesCastleView>();
        player.Play(1);

        player.Input.Click(player.Screen<UiUpgradesCastleView>()!.ButtonClose);
        // Just a tenth of a second lies between the click and the departure of the camera, so the
        // two nearly coincide.
        player.Play(0.1);
        player.RunInFrame(() => player.GetService<ICameraHighlightController>()
            .MoveCameraToTarget(player.Building("BuildingStall1").Transform));
        // Long enough for the window to come back by mistake, since the return from a building is
        // what the previous test waits for.
        player.Play(8);
        Assert.Null(player.Screen<UiUpgradesCastleView>());
    }

    /// <summary>The window isn't rebuilt when it opens again.</summary>
    [Fact]
    public void A_mission_selects_a_technology_that_was_locked_when_the_window_was_last_open()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.RiseTo(2);
        player.MeetLessons();
        player.WaitUntilClosed<UiUpgradesCastleView>();
        // The level rises only after the window has closed, so the window has to catch up when it
        // opens again.
        player.Deserve(3);

        player.Press<UiLevelUpView>(static popup => popup.ButtonNoThanks, atMost: 20);
        player.CloseAllMessages();
        // The indicator stays on until it is disposed at the end of the test. It has to be active
        // before the window opens, because the selection is expected to follow from it.
        using var light = player.GetService<IUiIndicatorService>().Active("tech_hero_speed");
        player.RunInFrame(() => player.GetService<IUiUpgradesCastleViewPresenter>().Open(EFeatureUnlockType.CastleUpgrade));

        // A new building may be shown first.
        player.WaitForScreen<UiUpgradesCastleView>();
        // Goes through the cards of all headers. Single throws unless exactly one is selected, so
        // a leftover second selection fails too.
        var chosen = player.Screen<UiUpgradesCastleView>()!.UiTabBuildingsView.CollectionUiItemCastleUpgradesHeader.GetItems()
            .SelectMany(static level => level.CollectionUiItemCastleUpgradesCastle.GetItems())
            .Single(static lesson => lesson.Choice.IsOn);
        Assert.Equal("tech_hero_speed", chosen.Type);
        Assert.True(chosen.Hand.Object.Active, "nothing points at its price");
        Assert.Empty(player.Errors);
    }

    [Fact]
    public void A_mission_selects_its_training_while_a_hand_points_at_a_new_button()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        player.WaitForScreen<UiAccentHandView>();
        // The key is the name of the training's EUpgradeSequenceType, the same text that
        // formatting the enum value gives.
        using var light = player.GetService<IUiIndicatorService>().Active("Health");
        player.RunInFrame(player.GetService<IUiUpgradesSkillsViewPresenter>().Open);
        player.WaitForScreen<UiUpgradesSkillsView>();
        var chosen = player.All<UiCharUpgradeItemView>().Single(static card => card.Choice.IsOn);
        Assert.Equal(EUpgradeSequenceType.Health, chosen.Line.Type);
    }

    [Fact]
    public void Signs_only_avoid_a_hint_that_no_newer_one_hides()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp();

        player.Press<UiNewFeatureView>(static news => news.ButtonClose, atMost: 60);
        player.WaitForScreen<UiAccentHandView>();

        var view = player.Screen<UiAccentHandView>()!;
        // The areas that signs keep away from. Covers is asked with the bounds of a hint to learn
        // whether that hint is among them.
        var areas = view.Loop.Module<HudAreas>();
        var hand = view.RootCaption;

        player.WaitUntil(() => IsAvoided(hand), atMost: 2);

        player.RunInFrame(() => player.GetService<IUiHintsViewPresenter>().ShowSimpleHint("lesson_train"));
        var advice = player.All<UiHintSimpleNotificationView>()[0].Object;
        // Both conditions must hold at the same moment: the new hint is avoided and the older hand
        // no longer is.
        player.WaitUntil(() => IsAvoided(advice) && !IsAvoided(hand), atMost: 2);

        // The hand appears again, and is then the newer one.
        player.RunInFrame(() => hand.Active = false);
        // Hiding and showing are two separate RunInFrame calls, so that the hand is seen to vanish
        // before it returns as the newest hint.
        player.RunInFrame(() => hand.Active = true);
        player.WaitUntil(() => IsAvoided(hand) && !IsAvoided(advice), atMost: 2);

        // Reads the bounds anew on every call, so a hint that moves or grows while the test waits
        // is judged by its current place.
        bool IsAvoided(SceneObject hint) => areas.Covers(((RectTransform)hint.Transform).WorldBounds);
    }

    /// <summary>Until the player claims a finished training, the hero fights as before.</summary>
    [Fact]
    public void A_finished_training_is_announced_at_home_and_before_the_journey()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.RiseTo(11);
        player.Building("BuildingWeaponsmith").LevelUp();
        player.CloseMessagesFor(10);
        player.Give("RegularCoins", 10_000_000);
        player.Give("Crown", 10_000);

        var training = player.GetService<HeroUpgrades>();
        var bottomBar = player.All<UiBottomButtonsView>()[0];

        // Buy serves as the predicate: Contains tries the lines in turn and stops at the first
        // that can be bought. Levels that need no time leave NextInTraining null, so buying goes
        // on until one does. If nothing can be bought, the assertion fails instead of looping
        // forever.
        while (training.NextInTraining is null)
            Assert.Contains(training.Lines, training.Buy);
        player.Play(1.5);
        Assert.Equal("", bottomBar.ButtonTools.TextWaiting!.Value);

        player.RunInFrame(() => player.GetService<UiBattleActivateMapViewPresenter>().Open());
        player.Play(2);
        var map = player.Screen<UiBattleActivateMapView>()!;
        Assert.Contains("still training", map.TextTraining.Value);

        // The cast drops the fraction and the added second makes up for it: 59.4 seconds left
        // become 60, which covers the whole rest.
        var (line, left) = training.NextInTraining!.Value;
        player.RunInFrame(() =>
            player.GetService<IUpgradeSequenceController>().SpeedUp(training.Hero!, line.Type, (int)left + 1));
        player.Play(1.5);
        Assert.Contains("Collect it", map.TextTraining.Value);
        Assert.Contains("collect it", bottomBar.ButtonTools.TextWaiting.Value);

        // Claiming must succeed, and it clears both announcements: the one on the map and the one
        // on the bottom bar.
        player.RunInFrame(() => Assert.True(training.Claim(line.Type)));
        player.Play(1.5);
        Assert.False(map.RootTraining.Active);
        Assert.Equal("", bottomBar.ButtonTools.TextWaiting.Value);

        player.Building("BuildingWeaponsmith").LevelUp(setLevel: 3);
        // The filter is evaluated again on each pass of the loop, so it sees the lines as they are
        // after the last purchase.
        var felling = training.Lines.Where(static line => line.Type == EUpgradeSequenceType.ObjectsDamageItemTypeAxe);
        while (training.NextInTraining is null)
            Assert.Contains(felling, training.Buy);
        player.Play(1.5);
        // A training is running here, unlike at the check above, and yet the map must not mention
        // it.
        Assert.False(map.RootTraining.Active, "felling trees doesn't help on islands");
    }

    [Fact]
    public void A_training_can_be_collected_as_soon_as_the_player_has_paid_for_its_time()
    {
        using var player = new HomePlayer();
        player.RiseTo(11);
        player.Building("BuildingWeaponsmith").LevelUp();
        player.CloseMessagesFor(10);
        foreach (var currency in new[] { "RegularCoins", "Crown", "Gem" })
            player.Give(currency, 1_000_000);

        var training = player.GetService<HeroUpgrades>();
        while (training.NextInTraining is null)
            Assert.Contains(training.Lines, training.Buy);
        player.RunInFrame(player.GetService<IUiUpgradesSkillsViewPresenter>().Open);
        // The card is found by the line in training, not by its index, as the loop may have bought
        // any of them.
        var card = player.All<UiCharUpgradeItemView>().Single(item => item.Line == training.NextInTraining.Value.Line);

        player.Press<UiUpgradesSkillsView>(_ => card.Choice);
        using var light = player.GetService<IUiIndicatorService>().Active($"{card.Line.Type}");
        player.Play(0.1);
        // The indicator for this line is active, but its training is already running, so nothing
        // may point at the price.
        Assert.Equal(0, card.IndicatorGo.Object.GetInParents<FadeGroup>()!.Alpha);

        // The popup opens a moment later. Rounding down would then lose almost a second.
        player.WaitUntil(() => training.NextInTraining.Value.RemainingSeconds % 1 < 0.1, atMost: 2);
        player.Press<UiUpgradesSkillsView>(_ => card.UiTimerSpeedUp.ButtonSpeedup);
        var gems = player["Gem"];

        player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonCurrencyClaim);
        player.WaitUntil(() => player["Gem"] < gems, atMost: 2);
        // The finished training is still the next one, with exactly 0 seconds left, because nobody
        // has claimed it.
        Assert.Equal(0, training.NextInTraining.Value.RemainingSeconds);
    }

    [Fact]
    public void The_weaponsmith_trains_the_hero()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Building("BuildingWeaponsmith").LevelUp();
        player.Press("Training");
        player.WaitForScreen<UiUpgradesSkillsView>();

        // The hero demonstrates the skill himself.
        Assert.DoesNotContain(player.All<MeshRenderer>(), static part => part.Visibility < 1
            && part.Object.Layer == RenderLayers.Portrait && part.Object.IsActiveInHierarchy);

        // Brings the balance to exactly 40, the price of the first level, so that the balance must
        // be 0 after the purchase.
        player.Give("RegularCoins", 40 - player["RegularCoins"]);
        player.Play(1);
        Assert.Equal(RenderLayers.Portrait, player.Hero.Object.Layer);

        var strength = player.Hero.DamageCharacters;
        player.Press<UiUpgradesSkillsView>(static window => Line(window, 0).ButtonUpgrade, atMost: 5);
        player.Play(0.1);
        // Checked after only 0.1 seconds, while the item that shows the price is still there.
        Assert.Contains(player.All<UiFxItemView>(), static coin => coin.TextAmount.Value == "-40");

        player.Play(0.4);
        Assert.Equal(14, strength);
        Assert.Equal(18, player.Hero.DamageCharacters);
        Assert.Equal(0, player["RegularCoins"]);

        // Another skill has to be selected first.
        player.Give("RegularCoins", 40);
        var health = player.Hero.MaxHealth;
        Assert.False(player.CanPress(Line(player.Screen<UiUpgradesSkillsView>()!, 1).ButtonUpgrade));

        player.Press<UiUpgradesSkillsView>(static window => Line(window, 1).Choice);
        player.Press<UiUpgradesSkillsView>(static window => Line(window, 1).ButtonUpgrade);
        player.WaitUntil(() => player.Hero.MaxHealth > health, atMost: 2);

        // A player who lacks the coins for the selected skill gets some for a ticket.
        player.Press<UiUpgradesSkillsView>(static window => window.ButtonClose);
        // Closing the window must give the hero back to the default layer; while it was open he
        // was on the portrait layer.
        player.WaitUntil(() => player.Hero.Object.Layer == default, atMost: 1);
        player.Building("BuildingWeaponsmith").LevelUp(setLevel: 3);
        player.Give("Tickets", 1);
        // The coins must be gone, or the wait for a balance above 0 would end before the ticket
        // has done anything.
        player.Spend("RegularCoins");

        player.Press("Training", atMost: 5);
        player.Press<UiUpgradesSkillsView>(static window => Line(window, 3).Choice, atMost: 5);
        player.Press<UiUpgradesSkillsView>(static window => window.UiCharUpgradeView.ButtonTickets);
        player.WaitUntil(() => player["RegularCoins"] > 0, atMost: 5);
        Assert.Equal(0, player["Tickets"]);
    }

    /// <summary>
    /// The index is the position in the list of the window, counted from 0; one beyond the end
    /// throws.
    /// </summary>
    private static UiCharUpgradeItemView Line(UiUpgradesSkillsView window, int index) =>
        window.UiCharUpgradeView.CollectionCharUpgradeItem.GetItems()[index];

    private static Engine.Ui.Button BuyButton(UiUpgradesCastleView window) => FirstTechnology(window).ButtonUpgrade;

    /// <summary>
    /// The first card under the first header. It is looked up on every call, so after a change of
    /// the list it may be another card.
    /// </summary>
    private static UiItemCastleUpgradesCastle FirstTechnology(UiUpgradesCastleView window) => window.UiTabBuildingsView
        .CollectionUiItemCastleUpgradesHeader.GetItems()[0].CollectionUiItemCastleUpgradesCastle.GetItems()[0];
}
