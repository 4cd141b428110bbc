using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Tests.Shop;

public sealed class NoAdsOfferTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    /// <param name="what">A condition that holds all the time.</param>
    /// <param name="story">What happens, in order: advertisements that close, and level-ups that the player has seen.</param>
    [Theory]
    [InlineData("", "ad ad levels", "NoAds", true)]
    [InlineData("", "levels ad", "NoAds", true)]
    [InlineData("switched off", "ad levels", "", true)]
    [InlineData("nobody advertises", "levels", "", false)]
    [InlineData("on an island", "ad", "", true)]
    [InlineData("on the map", "ad", "", true)]
    [InlineData("levels to be seen", "ad", "", false)]
    [InlineData("levels to be seen", "ad levels", "NoAds", false)]
    public void The_first_interruption_brings_the_offer_once(string what, string story, string offers, bool isNoted)
    {
        var table = new AdsData();
        if (what != "switched off")
            SettingNames.Apply(table, [new() { Key = "noad_offer_show_on_first_inter", Value = "true" }]);
        var record = new GameDataVo();
        var closed = new Subject<string>();
        var level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        level.Bind(table);
        level.Bind(Fake.For<IAdController>((nameof(IAdController.OnShowInterstitialClose), closed),
            (nameof(IAdController.HasInterstitials), what != "nobody advertises")));
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), record)));
        level.Bind(Fake.For<ICastleLevelUpController>(
            (nameof(ICastleLevelUpController.HasLevelUp), what == "levels to be seen")));
        level.Bind(Fake.For<ISceneController>((nameof(ISceneController.IsTravelLevel), what == "on an island")));
        level.Bind(Fake.For<IUiBattleActivateMapViewPresenter>(
            (nameof(IUiBattleActivateMapViewPresenter.IsShow), what == "on the map")));
        level.Bind<GameCommandBuffer>();
        level.Bind<NoAdsShowFirstInterOfferTrigger>().Eager();
        level.Start();

        level.Signals.Fire<SignalLevelPrepareComplete>();
        foreach (var happened in story.Split(' '))
        {
            if (happened == "ad")
                closed.OnNext("place");
            else
                level.Signals.Fire<SignalUpgradeCastleLevelUpRawComplete>();
        }

        var created = level.Get<GameCommandBuffer>().GetCommands<CreateOfferCmd>().Select(static command => command.Id);
        Assert.Equal(offers, string.Join(' ', created));
        Assert.Equal(isNoted, record.OfferNoAdsFirstInterState.HasShowFirstInter);
        Assert.Equal(offers.Length > 0, record.OfferNoAdsFirstInterState.HasShowFirstInterOffer);
    }
}
