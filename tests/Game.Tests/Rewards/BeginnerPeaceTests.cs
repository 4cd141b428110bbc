/*
 * Checks two controllers that hold back interstitial advertisements from new players. Each test
 * binds fakes for what its controller asks, starts the level through StartLevel and then looks at
 * _blocks, which collects the holds handed out by the fake BlockShowInterstitialGlobal. Bindings
 * have to come before StartLevel, because that is where the controller is created.
 */
using Game.Buildings;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Tests.Rewards;

public sealed class BeginnerPeaceTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _level;
    private readonly AdsData _adsData = new();
    private readonly Holds _blocks = new();

    public BeginnerPeaceTests()
    {
        _level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        _level.Bind(_adsData);
        _level.Bind(Fake.For<IAdController>((nameof(IAdController.BlockShowInterstitialGlobal), () => _blocks.Take())));
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// With a limit of 300 seconds, 100 played seconds block and 301 do not. One watched
    /// advertisement lifts the block even at 0 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 100, true)]
    [InlineData(0, 301, false)]
    [InlineData(1, 0, false)]
    public void Advertisements_only_interrupt_players_who_have_played_for_a_while_or_watched_one(int watchedCount,
        long playedSeconds, bool isBlocked)
    {
        SettingNames.Apply(_adsData,
        [
            new() { Key = "ad_inters_after_rw_enabled", Value = "true" },
            new() { Key = "ad_delay_first_inter_show", Value = "300" },
        ]);
        // The fake hands out this very object, so the change to it further down reaches the
        // running controller.
        var record = new GameDataVo { RwCommonAccumulatedViews = watchedCount };
        _level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), record)));
        _level.Bind(Fake.For<ITimerMainLevelController>((nameof(ITimerMainLevelController.TimePassedSeconds), playedSeconds)));
        _level.Bind<BlockShowInterstitialAdRewardController>();
        StartLevel<BlockShowInterstitialAdRewardController>();
        Assert.Equal(isBlocked, _blocks.Any);

        // The first view arrives while the level runs. The controller has 1.5 virtual seconds to
        // notice it and release its hold.
        record.RwCommonAccumulatedViews = 1;
        _loop.RunVirtual(1.5);
        Assert.False(_blocks.Any);
    }

    /// <summary>
    /// Level 3 blocks only while the feature is not active. Level 4 does not block even then.
    /// </summary>
    [Theory]
    [InlineData(3, false, true)]
    [InlineData(3, true, false)]
    [InlineData(4, false, false)]
    public void Beginners_are_not_interrupted_before_they_can_buy_themselves_free(int level, bool canBuy, bool isBlocked)
    {
        using var playerLevel = new ReactiveProperty<int>(level);
        _level.Bind(Fake.For<IPlayerService>((nameof(IPlayerService.Player),
            Fake.For<IPlayer>((nameof(IPlayer.Level), playerLevel)))));
        _level.Bind(Fake.For<IFeatureUnlockController>((nameof(IFeatureUnlockController.IsFeatureEnable), true),
            (nameof(IFeatureUnlockController.IsFeatureActive), canBuy),
            (nameof(IFeatureUnlockController.GetFeatureUnlock),
                new FeatureUnlockData("Scales", 1, ShowTutorialUI: false, UnlockIcon: ""))));
        _level.Bind(new GameData(_loop.Module<Assets>()));
        _level.Bind<Introductions>();
        _level.Bind<PresentationQueue>();
        _level.Bind<FeatureUnlockEvents>();
        _level.Bind<BlockShowInterstitialNoadOfferBlockInters>();
        StartLevel<BlockShowInterstitialNoadOfferBlockInters>();

        Assert.Equal(isBlocked, _blocks.Any);
    }

    private void StartLevel<TController>() where TController : class, IInitialize
    {
        // The controller is resolved before the level starts, so it exists when the signal is
        // fired.
        _level.Get<TController>();
        _level.Start();
        _level.Signals.Fire<SignalLevelPrepareComplete>();
    }
}
