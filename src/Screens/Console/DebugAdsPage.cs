using Game.Online;
using Game.Saves;
using R3;

namespace Game.UiViews.Console;

/// <summary>Shows advertisements on request, and the state that decides when the game shows them.</summary>
public sealed class DebugAdsPage(
    IAdController adController,
    IQuorvoKit quorvoKit,
    IGameDataController gameDataController,
    SignalBus signalBus,
    UiDebugAdIndicationViewPresenter indication)
    : IConsolePage
{
    private readonly SerialDisposable _interstitialBlock = new();

    public string Name => "Ads";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        var ads = adController.AdsData;

        // Ignores the rules about when interstitials are allowed.
        yield return new("Show an interstitial", () => Log.Info("ShowInterstitial result = "
            + quorvoKit.ShowInterstitial(AdPlacement.AdInterstitialDebugTest, static () =>
                Log.Info($"ShowInterstitial {AdPlacement.AdInterstitialDebugTest} complete"))));
        yield return new($"Show a rewarded ad (available: {adController.IsRewardedAvailable(AdPlacement.AdRewardedDebugTest)})", ShowRewarded);
        yield return new($"Reset first interstitial (shown: {state.HasShowFirstInter}, offer: {state.HasShowFirstInterOffer})",
            ResetHasShowFirstInter);
        yield return ConsoleEntry.Switch("Show their names on the screen", indication.HasAds, indication.ShowAds);
        yield return ConsoleEntry.Switch("Block interstitials", _interstitialBlock.Disposable is not null,
            value => _interstitialBlock.Disposable = value ? adController.BlockShowInterstitialGlobal() : null);
        yield return ConsoleEntry.Fact($"Interstitials are blocked: {adController.IsBlockShowInterstitialGlobal}");
        yield return ConsoleEntry.Fact($"Offer after the first interstitial: {ads.NoadOfferShowOnFirstInter}");
        yield return ConsoleEntry.Fact($"Blocked until that offer: {ads.NoadOfferBlockInters}");
        yield return ConsoleEntry.Fact($"Blocked until a rewarded ad: {ads.AdIntersAfterRWEnabled}");
        yield return ConsoleEntry.Fact($"Countdown before interstitials: {ads.IntersWarningEnabled}");
    }

    private void ResetHasShowFirstInter()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        state.HasShowFirstInter = state.HasShowFirstInterOffer = false;
        signalBus.Fire<SignalSaveGame>();
    }

    private void ShowRewarded()
    {
        var isRewardedAvailable = adController.IsRewardedAvailable(AdPlacement.AdRewardedDebugTest);
        Log.Info($"ShowRewarded isRewardedAvailable = {isRewardedAvailable}");

        // Otherwise the failed request would count as an advertisement that was shown.
        if (isRewardedAvailable)
        {
            adController.ShowRewarded(AdPlacement.AdRewardedDebugTest, static isEarned =>
                Log.Info($"ShowRewarded complete success = {isEarned}"));
        }
    }
}
