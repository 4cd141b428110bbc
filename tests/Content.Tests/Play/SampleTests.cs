/*
 * Plays with sample services, switched on by a settings file, and checks what advertisements and
 * purchases bring the player. The file has to lie in the loop's data folder before HomePlayer is
 * created on that loop, so the constructor calls EnableSamples between the two. The tests press
 * buttons by the type of their view, see the sample advertisement or question through, and then
 * wait for the effect: goods, a skin, a level or a vanished chest.
 */
using Game.App;
using Game.Buildings;
using Game.Entities;
using Game.Equipment;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Ui;
using Game.UiViews;

namespace Content.Tests.Play;

/// <summary>Runs the game with samples of a publisher's services.</summary>
public sealed class SampleTests : IDisposable
{
    private readonly HomePlayer _player;

    public SampleTests()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        EnableSamples(loop);
        _player = new HomePlayer(loop);
    }

    internal static void EnableSamples(GameLoop loop) =>
        File.WriteAllText(loop.Module<DataFolder>().Combine(ServiceSettings.FileName), """{"HasSamples": true}""");

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_chest_is_only_given_for_an_advertisement_that_is_watched_to_its_end()
    {
        var zone = _player.All<OcRwChest>()[0].ActivateTriggerZone!;
        var steps = new List<object>();
        // Collects the action types of the chest's advertisement in the order in which they are
        // sent; other placements are left out by the end of their place. The subscription comes
        // before the sawmill is built, because the chest then appears and sends its first "show".
        _player.GetService<SignalBus>().Subscribe<SignalAnalyticsCustomSend>(sent =>
        {
            if (sent.EventName == "custom_ctr" && $"{sent.EventData["place"]}".EndsWith($"_{AdPlacement.AdRewardedChest}"))
                steps.Add(sent.EventData["action_type"]);
        });
        _player.Building("BuildingSawmill").LevelUp(setLevel: 1);
        _player.WaitUntil(() => zone.Object.IsActiveInHierarchy, atMost: 20);
        _player.Play(10);
        Assert.Equal(["show"], steps);

        _player.WalkTo(zone.Transform.Position);
        _player.Press<UiChestReward>(static offer => offer.ButtonReward.Button, atMost: 5);
        // Closes the advertisement early. The chest must still be there two seconds later.
        _player.Press<UiSampleAdView>(static card => card.ButtonClose);
        _player.Play(2);
        Assert.True(zone.Object.IsActiveInHierarchy, "he has it for nothing");

        // The second attempt runs to its end: nobody presses the close button, and the card has to
        // disappear by itself.
        _player.Press<UiChestReward>(static offer => offer.ButtonReward.Button);
        _player.WaitForScreen<UiSampleAdView>(atMost: 2);
        _player.WaitUntilClosed<UiSampleAdView>();
        _player.WaitUntil(() => !zone.Object.IsActiveInHierarchy, atMost: 2);
        // There are two claims, one for the attempt that was broken off and one for the completed
        // one, but only a single income.
        Assert.Equal(["show", "click", "claim", "claim", "income"], steps);
    }

    [Fact]
    public void An_offer_that_costs_money_shows_its_discount()
    {
        _player.Play(2);
        _player.GetService<GameCommandBuffer>().CreateNewOffer("StarterToday");
        _player.WaitForScreen<UiOfferPopupContainerView>(atMost: 20);
        var offer = _player.Screen<UiOfferPopupContainerView>()!.Offer;
        Assert.Equal("50%", offer.TextDiscount.Value);
        Assert.Equal("1.99 EUR", offer.TextPriceReal.Value);
        Assert.Equal("2.99 EUR", offer.TextPriceFull.Value);

        // Closing the window must not end the offer: its button remains on the main screen and
        // carries the sale mark.
        _player.Press<UiOfferPopupContainerView>(static window => window.ButtonClose);
        _player.WaitUntil(() => _player.Screen<UiButtonOfferView>() is { RootSaleMark.Active: true }, atMost: 5);
    }

    [Fact]
    public void A_player_without_gems_can_watch_an_advertisement_for_missing_goods()
    {
        _player.Building("BuildingStall2").RestoreState(new BuildingVo { Level = 1 });
        _player.Play(10);

        // The hero comes to the build zone without wood, which brings up the button for missing
        // goods.
        _player.WalkTo(HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone"));
        _player.Press<UiCanvasResourcesButtonRwItem>(static offer => offer.Button, atMost: 5);
        _player.Press<UiPopupNotEnoughRwView>(static popup => popup.ButtonRewardSmart.Button, atMost: 5);
        _player.WaitForScreen<UiSampleAdView>();
        // There is still no wood while the advertisement is showing, so the wait below proves that
        // it comes afterwards.
        Assert.Equal(0, _player["Wood"]);

        _player.WaitUntil(() => _player["Wood"] > 0, atMost: 10);
    }

    [Fact]
    public void An_advertisement_unlocks_the_skin_for_which_it_was_started()
    {
        _player.Building("BuildingShepherd").LevelUp(setLevel: 1);
        _player.MeetNewFeature();
        var page = _player.Screen<UiTabSkinsView>()!;
        var fisher = Cell("Fisher");
        var gardener = Cell("Gardener");

        // The cell has to be scrolled into view first, because the simulated player only presses
        // what can be clicked.
        _player.ScrollTo(fisher);
        _player.Press<UiTabSkinsView>(_ => fisher);
        _player.Press<UiTabSkinsView>(static page => page.ButtonUnlockRewarded.Button);
        // Selects another skin after the advertisement has been requested. The reward must still
        // go to Fisher and not to whatever is selected when it ends.
        _player.Tap(gardener);

        _player.WaitForScreen<UiSampleAdView>(atMost: 2);
        _player.WaitUntilClosed<UiSampleAdView>();
        _player.WaitUntil(() => _player.GetService<ISkinsController>().IsAvailable("Fisher"), atMost: 2);

        // Single throws if no cell or more than one has this id, so a wrong id fails here and not
        // at a later step.
        Button Cell(string id) => page.CollectionSkinsCell.GetItems().Single(cell => cell.Id == id).ButtonSelect;
    }

    [Fact]
    public void Coins_for_an_advertisement_come_even_if_the_window_has_closed_meanwhile()
    {
        var barracks = _player.Building("BuildingBarracks1");
        var window = _player.GetService<IUiBarracksUpgradeViewPresenter>();
        _player.RunInFrame(() => _player.Building("Castle").LevelUp(setLevel: 2));
        _player.RunInFrame(() => barracks.LevelUp());
        _player.CloseMessagesFor(20);
        _player.RunInFrame(() => window.Open(barracks.Entity, hasUpgradeBeforeOpen: false));

        _player.Press<UiBarracksUpgradeView>(static barracks => barracks.ButtonUpgradeFreeCoins.Button, atMost: 5);
        _player.WaitForScreen<UiSampleAdView>(atMost: 5);
        // The balance is read while the advertisement is already showing, so that only coins which
        // come later count. The window is closed after that, underneath the advertisement.
        var coins = _player["RegularCoins"];
        _player.RunInFrame(window.Close);
        _player.WaitUntilClosed<UiSampleAdView>();
        _player.WaitUntil(() => _player["RegularCoins"] > coins, atMost: 5);
    }

    [Fact]
    public void Watching_an_advertisement_shortens_construction()
    {
        var house = _player.Building("BuildingHouse1");
        // RestoreState puts both buildings at their levels directly, as a saved game would, so
        // that the upgrade from 3 to 4 is the only one that is paid and built here.
        _player.Building("Castle").RestoreState(new BuildingVo { Level = 4 });
        house.RestoreState(new BuildingVo { Level = 3 });
        _player.GivePriceOf(house);
        // Ten seconds let messages caused by the new levels open, so that they can be closed
        // before they cover the buttons pressed below.
        _player.Play(10);
        _player.CloseAllMessages();

        _player.Pay(house);
        _player.Press<UiTimerBuildingView>(static timer => timer.ButtonSpeedup, atMost: 10);
        _player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonRewardClaim.Button, atMost: 5);
        // The limit is what checks the shortening: the house must be finished within 15 seconds of
        // the claim.
        _player.WaitUntil(() => house.Level == 4, atMost: 15);
    }

    [Fact]
    public void Purchases_are_delivered_once_they_are_paid()
    {
        const string gems = "holmward.gems.large";
        var story = new List<string>();
        // Each string answers the successive questions of one purchase. "no" cancels, "yes no no"
        // fails as Unknown, "yes no yes" puts the payment off and reports nothing yet, and "yes
        // yes" succeeds. Four purchases therefore leave three entries in the story.
        foreach (var answers in (string[])["no", "yes no no", "yes no yes", "yes yes"])
        {
            _player.RunInFrame(() => _player.GetService<IPurchaseController>().Purchase(gems, _ => story.Add("had"),
                failure => story.Add($"{failure.PurchaseFailureReason}")));
            foreach (var answer in answers.Split(' '))
                _player.Press<UiNotificationOkCancel>(question => answer == "yes" ? question.ButtonOk : question.ButtonCancel);
            // Lets a late report arrive before the next purchase starts, so that the order of the
            // story matches the order of the purchases.
            _player.Play(5);
        }

        Assert.Equal(["UserCancelled", "Unknown", "had"], story);
        // Only the paid purchase has been delivered, with 3 gems. The postponed one adds another 3
        // after the home level has been loaded again, which makes 6.
        Assert.Equal(3, _player["Gem"]);

        // The purchase that was to be paid later.
        _player.RunInFrame(() => _player.GetService<ISceneController>().LoadGameLevel());
        _player.WaitUntil(() => _player["Gem"] == 6, atMost: 30);
    }
}
