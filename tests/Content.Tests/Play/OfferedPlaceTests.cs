/*
 * Leads one player through the places that offer an advertisement and checks that watching it
 * pays. An entry of the table names the place, leads up to the advertisement, and reads a value
 * that has to differ after it has closed. The entries share one game and run in their order, so a
 * later one can build on the state that earlier ones leave: the journey of the last entry starts
 * with the energy won just before. The second test fires the signal for interrupting
 * advertisements itself. The constructor loads a bundled save and closes the first messages before
 * either test begins.
 */
using Game.Buffs;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.UiViews.Console;
using Game.Workshops;
using Game.World;
using static Game.Online.AdPlacement;

namespace Content.Tests.Play;

/// <summary>Covers every place where the game offers a reward for an advertisement, with a publisher's service.</summary>
public sealed class OfferedPlaceTests : IDisposable
{
    /// <summary>
    /// For each place: the steps up to the button that starts the advertisement, and a value that the reward changes.
    /// </summary>
    private static readonly (string Place, Action<HomePlayer> Lead, Func<HomePlayer, object> Gain)[] Places =
    [
        (AdRewardedCart, static player =>
        {
            // The gain is whether this zone exists, so a cart that stays as it was counts as no
            // reward.
            player.WalkTo(player.PositionOf("Cart zone"));
            player.Press<UiRewardedResourcesButtonView>(static cart => cart.Button, atMost: 5);
        }, static player => player.Has("Cart zone")),
        // Standing there is enough.
        (AdRewardedHireTransporter, static player =>
            player.WalkTo(HomePlayer.Zone(player.Building("BuildingPorterPost"), "Hiring zone")),
            static player => player.Building("BuildingPorterPost").Object.Get<OcRwBotHiring>()!.IsAtWork),
        (AdRewardedGetResFromKeeps, static player =>
        {
            // The call button comes in its own time after the upgrade, hence the wait of up to 300
            // seconds.
            player.RunInFrame(() => player.Building("BuildingWarehouse").LevelUp());
            player.Play(5);
            player.Press<UiRewardedKeepsButtonView>(static call => call.ButtonSelect, atMost: 300);
            player.Press<UiRewardedKeepsView>(static window => window.ButtonReward.Button, atMost: 5);
        }, static player => player.GetService<WarehouseCollection>().HasCollectProcess),
        (AdRewardedChest, static player =>
        {
            // The gain is true while no window shows a received item, and turns false when the
            // content of the chest is shown. The loop closes that window before the next place.
            player.RunInFrame(() => player.GetService<IUiShopViewPresenter>().Open());
            player.Press<UiShopView>(static shop => shop.CollectionShopChest.GetItems()[0].ButtonCommon, atMost: 5);
        }, static player => player.Screen<UiCharItemReceivedInfoView>() is null),
        (AdRewardedGetSkin, static player =>
        {
            player.RunInFrame(() => player.GetService<IUiCharacterUpgradeViewPresenter>().Open(EFeatureUnlockType.Customization));
            // Takes the second skin in the list. The gain is the text of its counter, so one view
            // that moves the count is enough, whether or not it unlocks the skin.
            player.Press<UiTabSkinsView>(static clothes => clothes.CollectionSkinsCell.GetItems()[1].ButtonSelect, atMost: 5);
            player.Press<UiTabSkinsView>(static clothes => clothes.ButtonUnlockRewarded.Button);
        }, static player => player.Screen<UiTabSkinsView>()!.TextRewardedCount.Value),
        (AdRewardedUpgradesAddGold, static player =>
        {
            // The coins are spent before the advertisement. The balance is read while it runs, so
            // spending them doesn't count as a change.
            player.RunInFrame(() => player.Spend("RegularCoins"));
            player.RunInFrame(() => player.GetService<IUiUpgradesSkillsViewPresenter>().Open());
            player.Press<UiUpgradesSkillsView>(static window => window.UiCharUpgradeView.ButtonReward.Button, atMost: 5);
        }, static player => player["RegularCoins"]),
        (AdRewardedBuildingGetCoins, static player =>
        {
            player.RunInFrame(() => player.GetService<IUiBarracksUpgradeViewPresenter>()
                .Open(player.Building("BuildingBarracks2").Entity, hasUpgradeBeforeOpen: false));
            player.Press<UiBarracksUpgradeView>(static window => window.ButtonUpgradeFreeCoins.Button, atMost: 5);
        }, static player => player["RegularCoins"]),
        (AdRewardedHarvestBuffStart, static player =>
        {
            player.RunInFrame(() => player.GetService<IUiRwChestHarvestBoostPresenter>().Open(
                player.GetService<IBuildingsProvider>().GetRwChestHarvestBoost()!));
            player.Press<UiRwChestHarvestBoostView>(static offer => offer.ButtonReward.Button, atMost: 5);
        }, static player => player.GetService<IBuffService>().HasEffect(EBuffType.IncreaseObjectDamage)),
        (AdRewardedMegaSpeed, static player =>
        {
            var sawmill = player.Building("BuildingSawmill").Object.Get<OcResourceConverter>()!;
            // Puts wood straight into the stock, so the converter has something to work on when
            // the hero reaches its sign.
            sawmill.Stock.Add("Wood", 50);
            player.WalkTo(sawmill.DropTriggerZone!.Transform.Position);
            player.Press<UiCurrencyConverterView>(static sign => sign.ButtonSpeedup.Button, atMost: 10);
        }, static player => player.Shown<UiCurrencyConverterView>()!.StateMegaSpeed.Active),
        (AdRewardedUpgradeTechnologiesSkip, static player =>
        {
            // The window has to be open before LearnFaster is called, which presses buttons in the
            // window named by its type argument.
            player.RunInFrame(() => player.GetService<IUiUpgradesCastleViewPresenter>().Open(EFeatureUnlockType.CastleUpgrade));
            LearnFaster<UiUpgradesCastleView>(player);
        }, static player => Views(player)),
        (AdRewardedTimeSkipUpgrade, static player =>
        {
            player.RunInFrame(() => player.GetService<IUiUpgradesSkillsViewPresenter>().Open());
            LearnFaster<UiUpgradesSkillsView>(player);
        }, static player => Views(player)),
        (AdRewardedTimeSkipRecipes, static player =>
        {
            // Ingredients for the first recipe in the list. The craft has to be running before its
            // timer offers to shorten the wait.
            player.Give("Pear", 30);
            player.Give("Wood", 30);
            player.RunInFrame(() => player.GetService<IUiCraftViewPresenter>().Open(player.Building("BuildingKitchen").Entity));
            player.Press<UiCraftView>(static window => window.CollectionItemCraft.GetItems()[0].ButtonCraft, atMost: 5);
            player.Press<UiTimerSpeedUpItem>(static timer => timer.ButtonSpeedup, atMost: 5);
            player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonRewardClaim.Button, atMost: 5);
        }, static player => Views(player)),
        (AdRewardedUiOfferGetCurrency, static player =>
        {
            var rhythm = player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer;
            // Sets the state outright, because a loaded save can hold any: with 5000 seconds
            // passed, the last use becomes 4100. The gain is the active flag, which changes when
            // the reward has been taken.
            rhythm.IsActive = false;
            rhythm.LastUsedTime = player.GetService<ITimerMainLevelController>().TimePassedSeconds - 900;
            player.Press<UiOfferResourcesButtonView>(static offer => offer.Button, atMost: 5);
            player.Press<UiChestReward>(static popup => popup.ButtonReward.Button);
        }, static player => player.GetService<IGameDataController>().CurrentGameData.LevelVo.RwUiOffer.IsActive),
        (AdRewardedRewardLevelUpScreen, static player =>
        {
            // Asks for one level above the present one, for example 13 at level 12, so it doesn't
            // depend on the level in the save.
            player.Deserve(player.GetService<IPlayerService>().Player.Level.CurrentValue + 1);
            player.Press<UiLevelUpView>(static popup => popup.ButtonRewardSmart.Button, atMost: 20);
        }, static player => player["RegularCoins"]),
        (AdRewardedUpgradeBuildingLevel, static player =>
        {
            // The new level has also upgraded the castle, which the camera shows.
            player.CloseMessagesFor(25);
            player.RunInFrame(() => player.GetService<IUiButtonsUpgradeViewPresenter>()
                .Open(player.Building("BuildingCashier").Entity, hasUpgradeBeforeOpen: false));
            player.Press<UiButtonsUpgradeView>(static window => window.ButtonUpgradeFree.Button, atMost: 5);
        }, static player => player.Building("BuildingCashier").Level),
        (AdRewardedGetEnergy, static player =>
        {
            var traveller = player.GetService<IPlayerService>();
            // Spends exactly what is left, so there isn't enough energy for a battle until the
            // advertisement brings some. The two out values aren't needed.
            player.RunInFrame(() => traveller.SpendBattleEnergy(traveller.GetBattleEnergy(out _, out _)));
            player.RunInFrame(() => player.GetService<UiBattleActivateMapViewPresenter>().Open());
            player.Press<UiBattleActivateMapView>(static map => map.ButtonReward.Button, atMost: 5);
        }, static player => player.GetService<IPlayerService>().HasBattleEnergyForBattle),
        (AdRewardedRewardScreen, static player =>
        {
            // The journey has started with the energy from the step before.
            player.WaitUntil(() => player.Has("Battle zone"), atMost: 40);
            player.Play(8);
            // Taking the island brings up the window with the button. This entry has to stay last,
            // as the others need buildings or windows of the home island.
            player.TakeIsland();
            player.Press<UiVictoryView>(static result => result.ButtonReward.Button, atMost: 10);
        }, static player => player["Crown"]),
    ];

    private readonly HomePlayer _player;

    /// <summary>
    /// Judges the three entries that shorten a wait. They bring no goods to compare, but the saved
    /// number of views changes when the advertisement has been watched.
    /// </summary>
    private static int Views(HomePlayer player) =>
        player.GetService<IGameDataController>().CurrentGameData.RwCommonAccumulatedViews;

    /// <summary>
    /// Starts an upgrade and then shortens its wait with an advertisement. The caller opens the
    /// window first. The coins make the price irrelevant, and the card is the last visible one that
    /// can be bought or claimed; if there is none, the first press fails on null.
    /// </summary>
    private static void LearnFaster<TWindow>(HomePlayer player) where TWindow : UiView
    {
        player.Give("RegularCoins", 10_000_000);
        player.Play(1);

        // The first cards are already learned, or are learned without waiting.
        var card = player.All<UiUpgradeCard>()
            .FindLast(static card => card is { Object.IsActiveInHierarchy: true, CanBuyOrClaim: true })!;
        // The buttons come from the chosen card and not from the window, so the argument of the
        // lambda is ignored. The type argument still says which window has to be open.
        player.Press<TWindow>(_ => card.Choice);
        player.Press<TWindow>(_ => card.ButtonUpgrade);
        player.Press<TWindow>(_ => card.UiTimerSpeedUp.ButtonSpeedup, atMost: 5);
        player.Press<UiTimerSpeedUpPopupView>(static popup => popup.ButtonRewardClaim.Button, atMost: 5);
    }

    public OfferedPlaceTests()
    {
        // A fixed start time keeps daily and timed events the same whenever the test runs.
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        SampleTests.EnableSamples(loop);
        // The save has to be in the data folder before HomePlayer starts the game, or the game
        // would begin without it.
        File.WriteAllBytes(loop.Module<DataFolder>().Combine(GameDataDao.FileName), BundledSaves.Read("mission-120"));
        _player = new HomePlayer(loop);

        // First the game shows what has been unlocked in the meantime.
        _player.CloseMessagesFor(50);
    }

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Every_advertisement_that_is_watched_to_its_end_pays_its_reward()
    {
        var currencies = _player.GetService<ICurrencyController>();
        var steps = new List<(string Place, string Step)>();
        // Subscribes before the first place, so that no step is missed. Interpolation turns a
        // missing value into an empty string.
        _player.GetService<SignalBus>().Subscribe<SignalAnalyticsCustomSend>(sent =>
        {
            if (sent.EventName == "custom_ctr")
                steps.Add(($"{sent.EventData["place"]}", $"{sent.EventData["action_type"]}"));
        });
        // Tickets are used up anew in each round, because a reward on the way may have brought
        // some.
        foreach (var (place, lead, gain) in Places)
        {
            // With a ticket, no advertisement is shown.
            while (currencies.HasTickets())
                currencies.SpendTicketReward();
            lead(_player);
            _player.WaitForScreen<UiSampleAdView>(5);
            Assert.Equal(place, _player.Screen<UiSampleAdView>()!.TextPlace.Value);
            // Read while the advertisement is on screen: after everything that the lead itself has
            // changed, and before the reward. Read any earlier, the coins spent or given by the
            // lead would pass for a gain.
            var before = gain(_player);
            _player.WaitUntilClosed<UiSampleAdView>();
            // Rewards may take a while to arrive, so the value has 10 seconds to change. Equals
            // compares boxed numbers and flags by value.
            Assert.True(_player.Until(() => !Equals(gain(_player), before), 10), $"{place} brings nothing");

            // An island has its own services, whose events don't arrive here.
            if (place != AdRewardedRewardScreen)
                Assert.Equal($"{place}: show click claim income", $"{place}: {string.Join(' ', StepsAt(place))}");
            _player.CloseMessagesFor(3);
        }

        // The logged place has something before the name, so its end is compared, with the
        // underscore to keep out longer names with the same ending. Distinct keeps the first of
        // equal steps in their order: show, show, click becomes show, click.
        IEnumerable<string> StepsAt(string place) => steps
            .Where(step => step.Place.EndsWith($"_{place}", StringComparison.Ordinal))
            .Select(static step => step.Step).Distinct();
    }

    [Fact]
    public void Interrupting_advertisements_are_announced_rewarded_and_rare_and_can_be_removed_for_money()
    {
        // With the save as it was loaded, the signal brings no advertisement. One more view in the
        // saved count is what changes the answer below.
        Assert.False(Interrupt(), "he has only just begun");

        _player.GetService<IGameDataController>().CurrentGameData.RwCommonAccumulatedViews++;
        _player.Play(2);
        var coins = _player["RegularCoins"];
        Assert.True(Interrupt());

        _player.WaitUntilClosed<UiSampleAdView>();
        _player.WaitUntil(() => _player["RegularCoins"] > coins, atMost: 2);
        // Comes right after an advertisement, so the pause between two of them has to hold this
        // one back.
        Assert.False(Interrupt(), "there is no end to it");

        _player.Press<UiOfferPopupContainerView>(static window => window.Offer.ButtonBuy, atMost: 20);
        // The purchase is confirmed in two windows, one after the other.
        for (var question = 0; question < 2; question++)
            _player.Press<UiNotificationOkCancel>(static question => question.ButtonOk);
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose, atMost: 5);
        // Lets much more time pass than before the refusal above, so that the purchase and not the
        // pause is tested.
        _player.Play(200);
        Assert.False(Interrupt(), "he has paid for nothing");
    }

    /// <summary>Triggers an advertisement that the player hasn't asked for.</summary>
    private bool Interrupt()
    {
        _player.RunInFrame(() =>
            _player.GetService<SignalBus>().Fire(new SignalShowInterstitial(AdInterstitialMissionRewardCollected)));
        // The signal is only a request. True means that the advertisement came up within 8
        // seconds; false costs that whole time.
        return _player.Until(() => _player.Screen<UiSampleAdView>() is not null, 8);
    }
}
