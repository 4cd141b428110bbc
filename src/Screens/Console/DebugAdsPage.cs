using Engine.Composition;
using Engine.Logging;
using Game.Controllers.Ads;
using Game.Dao;
using Game.Signals;

namespace Game.UiViews.Console;

/// <summary>Advertisements on demand, and what the game has noted about them.</summary>
public sealed class DebugAdsPage(IAdController adController, IGameDataController gameDataController, SignalBus signalBus,
    UiDebugAdIndicationViewPresenter indication)
    : IConsolePage
{
    public string Name => "Ads";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        var ads = adController.AdsData;
        yield return new("Interrupt me", () => adController.ShowInterstitial(AdPlacement.AdInterstitialDebugTest));
        yield return new($"Reward me (ready: {adController.IsRewardedAvailable(AdPlacement.AdRewardedDebugTest)})", () =>
            adController.ShowRewarded(AdPlacement.AdRewardedDebugTest, static isEarned =>
                Log.Info($"[{nameof(DebugAdsPage)}] ShowRewarded complete success = {isEarned}")));
        yield return new($"Forget the first one (seen: {state.HasShowFirstInter}, offer: {state.HasShowFirstInterOffer})", () =>
        {
            state.HasShowFirstInter = state.HasShowFirstInterOffer = false;
            signalBus.Fire<SignalSaveGame>();
        });
        yield return new($"Tell of them on the screen: {indication.HasAds}", () => indication.HasAds = !indication.HasAds);
        yield return new($"Interruptions are blocked: {adController.IsBlockShowInterstitialGlobal}", () =>
            adController.BlockShowInterstitialGlobal(!adController.IsBlockShowInterstitialGlobal));
        yield return new($"Offer with the first one: {ads.NoadOfferShowOnFirstInter}", static () => { });
        yield return new($"None before that one: {ads.NoadOfferBlockInters}", static () => { });
        yield return new($"None before a rewarded one: {ads.AdIntersAfterRWEnabled}", static () => { });
        yield return new($"Warning before: {ads.IntersWarningEnabled}", static () => { });
    }
}
