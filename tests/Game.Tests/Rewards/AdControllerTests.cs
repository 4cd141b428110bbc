/*
 * Checks when interrupting advertisements are shown or held back, and when watching one is
 * rewarded. The real ad controller and its warning run against fakes that write what happens into
 * one list, so the tests can compare both the events and their order. Requests come in as signals
 * or direct calls, and take effect while the loop runs in virtual time. The switches of the class
 * are read by the fakes at each call and can be changed in the middle of a test.
 */
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Tests.Rewards;

public sealed class AdControllerTests : IDisposable
{
    private readonly AdsData _adsData = new();
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _level;
    /// <summary>
    /// Holds the place of each requested interstitial, "watch" for a rewarded one, "ticket" for a
    /// spent ticket, and paid rewards as text such as "Gem : 5".
    /// </summary>
    private readonly List<string> _events = [];

    /// <summary>Closes the advertisement for a reward. True means that the player has watched it to the end.</summary>
    private Action<bool>? _finishWatching;

    private bool _hasTickets;
    private string _purchasedOffer = "";
    /// <summary>
    /// The kit still claims that an advertisement is available when this is false; the failure
    /// shows in the result of ShowInterstitial.
    /// </summary>
    private bool _hasAdvertisements = true;

    public AdControllerTests()
    {
        _level = new Container(_loop.Stage.Active);
        _level.Bind(_adsData);
        _level.Bind(Fake.For<IRewardProvider>((nameof(IRewardProvider.GetRewardForAdWarningTimerComplete),
            CurrencyAmount.OfId("Gem", 1))));
        _level.Bind(Fake.For<IUiAdWarningPresenter>());
        _level.Bind<AdWarning>();
        _level.Bind(Fake.For<IQuorvoKit>(
            (nameof(IQuorvoKit.IsInterstitialAvailable), true),
            (nameof(IQuorvoKit.IsRewardedAvailable), true),
            (nameof(IQuorvoKit.ShowInterstitial), (string place, Action closed) => ShowInterstitial(place, closed)),
            (nameof(IQuorvoKit.ShowRewarded), (string _, Action<bool> closed) => ShowRewarded(closed))));
        // Tickets are queried through a function, because the tests set the field after the
        // constructor has run.
        _level.Bind(Fake.For<ICurrencyController>((nameof(ICurrencyController.HasTickets), () => _hasTickets),
            (nameof(ICurrencyController.SpendTicketReward), () => _events.Add("ticket")),
            (nameof(ICurrencyController.AddCurrency), (CurrencyAmount reward, bool _, bool _, bool _) =>
                _events.Add(reward.ToString()))));
        _level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), new GameDataVo())));
        _level.Bind(Fake.For<IOffersState>((nameof(IOffersState.IsPurchased), (string id) => id == _purchasedOffer)));
        _level.Bind<QuorvoKitAdController>();
        _level.Start();
    }

    private IAdController Ads => _level.Get<IAdController>();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A plain block stops the advertisement at an attack but lets the one for inactivity through;
    /// a block that includes critical events stops both.
    /// </summary>
    [Theory]
    [InlineData(false, false, true, true)]
    [InlineData(true, false, false, true)]
    [InlineData(true, true, false, false)]
    public void Windows_hold_back_advertisements_that_would_interrupt_them(bool isBlocked, bool alsoCritical, bool atAttack,
        bool whenIdle)
    {
        // A block that has ended makes no difference.
        using var endedBlock = Ads.BlockShowInterstitial(shouldBlockCriticalEvent: true);
        using var block = isBlocked ? Ads.BlockShowInterstitial(alsoCritical) : null;
        // Ended after the other block has begun. It must neither leave its stricter rule behind
        // nor take the other block with it. The using statement disposes it a second time at the
        // end, which has to be harmless.
        endedBlock.Dispose();

        foreach (var place in (string[])[AdPlacement.AdInterstitialAttack, AdPlacement.AdInterstitialEventInactivity])
            _level.Signals.Fire(new SignalShowInterstitial(place));
        _loop.RunVirtual(2);

        Assert.Equal(atAttack, _events.Contains(AdPlacement.AdInterstitialAttack));
        Assert.Equal(whenIdle, _events.Contains(AdPlacement.AdInterstitialEventInactivity));
    }

    /// <summary>
    /// A ticket pays without any watching and adds no view. Breaking off pays nothing, but the view
    /// is still counted.
    /// </summary>
    [Theory]
    [InlineData(true, false, "ticket,Gem : 5", 0)]
    [InlineData(false, true, "watch,Gem : 5", 1)]
    [InlineData(false, false, "watch", 1)]
    public void Rewards_are_paid_by_ticket_or_by_watching_to_the_end(bool hasTickets, bool watchesAll,
        string expectedEvents, int views)
    {
        _hasTickets = hasTickets;
        _level.Signals.Fire(new SignalShowRewarded("place", CurrencyAmount.OfId("Gem", 5)));
        _loop.RunVirtual(2);
        _finishWatching?.Invoke(watchesAll);

        Assert.Equal(expectedEvents, string.Join(',', _events));
        Assert.Equal(views, _level.Get<IGameDataController>().CurrentGameData.RwCommonAccumulatedViews);
    }

    [Fact]
    public void A_player_who_is_warned_of_an_advertisement_gets_a_reward()
    {
        EnableWarning();

        // Another request in the meantime doesn't replace the first one.
        foreach (var place in (string[])[AdPlacement.AdInterstitialMissionRewardCollected, AdPlacement.AdInterstitialAttack])
            _level.Signals.Fire(new SignalShowInterstitial(place));
        // The warning lasts 3 seconds, so after 2.5 nothing may have been shown, and after 4.5
        // both the advertisement and the reward must be there.
        _loop.RunVirtual(2.5);
        Assert.Empty(_events);

        _loop.RunVirtual(2);
        Assert.Equal([AdPlacement.AdInterstitialMissionRewardCollected, "Gem : 1"], _events);
    }

    [Fact]
    public void Two_quiet_minutes_end_with_an_interruption_but_not_right_after_something_new()
    {
        // Two minutes and a small margin, without any request from the game.
        _loop.RunVirtual(122);
        Assert.Equal([AdPlacement.AdInterstitialEventDelay], _events);

        SettingNames.Apply(_adsData, [new() { Key = "feature_unlock_ad_delay", Value = "30" }]);
        _loop.RunVirtual(100);
        // Called at about 222 seconds. At 322 some 200 seconds have passed since the first
        // interruption, well over two minutes, and yet no second one may have come. It has to
        // follow by 372, so the lock postpones it but doesn't cancel it.
        Ads.LockShowInterstitialAndAutoUnLock();
        _loop.RunVirtual(100);
        Assert.Single(_events);

        _loop.RunVirtual(50);
        Assert.Equal(2, _events.Count);
    }

    [Fact]
    public void An_announced_advertisement_is_shown_even_if_a_window_opens_meanwhile()
    {
        EnableWarning();
        _level.Signals.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialMissionRewardCollected));
        // Opened after the request was made. The same block set before the request would have
        // prevented the advertisement.
        using var window = Ads.BlockShowInterstitial(shouldBlockCriticalEvent: true);
        _loop.RunVirtual(5);

        Assert.Equal([AdPlacement.AdInterstitialMissionRewardCollected, "Gem : 1"], _events);
    }

    [Fact]
    public void A_player_who_has_paid_for_it_sees_no_interrupting_advertisements()
    {
        _purchasedOffer = _adsData.NoadOfferID;
        // Well over the two minutes after which another player would be interrupted.
        _loop.RunVirtual(200);
        Assert.Empty(_events);

        // The fake compares the id at each query, so from here on the player counts as one who
        // hasn't paid.
        _purchasedOffer = "something else";
        _level.Signals.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttack));
        _loop.RunVirtual(2);
        Assert.Equal([AdPlacement.AdInterstitialAttack], _events);
    }

    [Fact]
    public void Requests_without_an_advertisement_do_not_delay_the_next_one()
    {
        _hasAdvertisements = false;
        for (var i = 0; i < 7; i++)
        {
            _level.Signals.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttack));
            _loop.RunVirtual(10);
        }

        // Seven requests span 70 seconds. If a failed one started the delay anew, at most 10
        // seconds of it would have passed here.
        Assert.True(Ads.HasEventDelayCollectAvailable);
    }

    [Fact]
    public void A_request_without_an_advertisement_does_not_count_as_an_interruption()
    {
        var closed = new List<string>();
        var reports = 0;
        using var _ = Ads.OnShowInterstitialClose.Subscribe(closed.Add);
        _level.Signals.Subscribe<SignalAnalyticsCustomSend>(_ => reports++);
        _hasAdvertisements = false;
        _level.Signals.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttack));
        _loop.RunVirtual(2);
        // The fake calls the closing callback even when it has shown nothing. The controller must
        // go by the returned false and pass on neither a closing nor a report.
        Assert.Empty(closed);
        Assert.Equal(0, reports);

        _hasAdvertisements = true;
        _level.Signals.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttack));
        _loop.RunVirtual(2);
        Assert.Equal([AdPlacement.AdInterstitialAttack], closed);
        Assert.Equal(1, reports);
    }

    [Fact]
    public void An_advertisement_has_no_effect_after_its_level_was_left()
    {
        Ads.ShowRewarded("place", earned => _events.Add($"{earned}"));
        _loop.RunVirtual(2);
        _level.Dispose();
        // The kit knows nothing of the level and calls back late. The callback given to
        // ShowRewarded must then stay silent, or it would pay into a level that is gone.
        _finishWatching!(true);

        Assert.Equal(["watch"], _events);
    }

    [Fact]
    public void One_reward_at_a_time_also_for_windows_that_hold_the_game()
    {
        // Stops the game's clock during the whole test; a rewarded advertisement must open
        // regardless.
        using var held = _loop.Clock.Hold();
        Ads.ShowRewarded("first", earned => _events.Add($"first {earned}"));
        Ads.ShowRewarded("second", earned => _events.Add($"second {earned}"));
        _loop.RunVirtual(2);
        _finishWatching!(true);

        // The second request is refused at once, even before the first advertisement opens, which
        // is why its line comes first. Its caller gets false and isn't left without an answer.
        Assert.Equal(["second False", "watch", "first True"], _events);
    }

    private bool ShowInterstitial(string place, Action closed)
    {
        _events.Add(place);
        // Closes in the next frame and not within the call, so the controller has the returned
        // value before the callback arrives.
        _loop.Timers.NextFrame(closed);
        return _hasAdvertisements;
    }

    private void ShowRewarded(Action<bool> closed)
    {
        _events.Add("watch");
        // Leaves the advertisement open until the test decides how the watching ends.
        _finishWatching = closed;
    }

    /// <summary>
    /// Changes the settings object that the level already holds, by the names and texts used for
    /// remote values, so it works after the level has started.
    /// </summary>
    private void EnableWarning() => SettingNames.Apply(_adsData,
    [
        new() { Key = "inters_warning_enabled", Value = "true" },
        new() { Key = "inters_warning_delay_time", Value = "3" },
    ]);
}
