/*
 * Checks when the first closed advertisement leads to the offer that removes advertisements. One
 * theory builds a level around the trigger, with fakes that hold the given condition, then plays a
 * string of events by firing the subject or the signal. The outcome is read from two places: the
 * offer commands left in the buffer and the two flags in the saved record.
 */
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

    /// <param name="condition">A condition that holds all the time.</param>
    /// <param name="events">What happens, in order: advertisements that close, and level-ups that the player has seen.</param>
    [Theory]
    [InlineData("", "ad ad levels", "NoAds", true)]
    [InlineData("", "levels ad", "NoAds", true)]
    [InlineData("switched off", "ad levels", "", true)]
    [InlineData("no advertisements", "levels", "", false)]
    [InlineData("on an island", "ad", "", true)]
    [InlineData("on the map", "ad", "", true)]
    [InlineData("levels are waiting", "ad", "", false)]
    [InlineData("levels are waiting", "ad levels", "NoAds", false)]
    public void The_first_interruption_is_followed_by_the_offer_once(string condition, string events,
        string expectedOffers, bool isRecorded)
    {
        var adsData = new AdsData();
        // If switched off, the data keeps its default and the setting is not applied.
        if (condition != "switched off")
            SettingNames.Apply(adsData, [new() { Key = "noad_offer_show_on_first_inter", Value = "true" }]);

        var record = new GameDataVo();
        var closed = new Subject<string>();
        // Services that aren't bound below are supplied as fakes by the fallback.
        var level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        level.Bind(adsData);
        level.Bind(Fake.For<IAdController>((nameof(IAdController.OnShowInterstitialClose), closed),
            (nameof(IAdController.HasInterstitials), condition != "no advertisements")));
        level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), record)));
        level.Bind(Fake.For<ICastleLevelUpController>(
            (nameof(ICastleLevelUpController.HasLevelUp), condition == "levels are waiting")));
        level.Bind(Fake.For<ISceneController>((nameof(ISceneController.IsTravelLevel), condition == "on an island")));
        level.Bind(Fake.For<IUiBattleActivateMapViewPresenter>(
            (nameof(IUiBattleActivateMapViewPresenter.IsShow), condition == "on the map")));
        level.Bind<GameCommandBuffer>();
        // Nothing in the test asks for the trigger, so it is created eagerly to be listening
        // before the events begin.
        level.Bind<NoAdsShowFirstInterOfferTrigger>().Eager();
        level.Start();

        level.Signals.Fire<SignalLevelPrepareComplete>();
        foreach (var name in events.Split(' '))
        {
            // Any word other than "ad" counts as a finished level-up.
            if (name == "ad")
                closed.OnNext("place");
            else
                level.Signals.Fire<SignalUpgradeCastleLevelUpRawComplete>();
        }

        // The commands are read straight from the buffer, as no system runs here to carry them
        // out. Two ids would be joined to "NoAds NoAds", so the comparison also catches a repeated
        // offer.
        var created = level.Get<GameCommandBuffer>().GetCommands<CreateOfferCmd>().Select(static command => command.Id);
        Assert.Equal(expectedOffers, string.Join(' ', created));
        // The two flags are independent. On an island the advertisement is recorded but no offer
        // follows, whereas with levels waiting the offer is made after the level-up and the first
        // flag stays false.
        Assert.Equal(isRecorded, record.OfferNoAdsFirstInterState.HasShowFirstInter);
        Assert.Equal(expectedOffers.Length > 0, record.OfferNoAdsFirstInterState.HasShowFirstInterOffer);
    }
}
