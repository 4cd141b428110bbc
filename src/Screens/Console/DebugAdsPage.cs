using Game.Online;
using Game.Saves;
using R3;

namespace Game.UiViews.Console;

/// <summary>Shows advertisements on request, and the state that decides when the game shows them.</summary>
public sealed class DebugAdsPage(IAdController adController, IQuorvoKit quorvoKit, IGameDataController gameDataController,
    SignalBus signalBus, UiDebugAdIndicationViewPresenter indication)
    : IConsolePage
{
    private readonly SerialDisposable _interstitialBlock = new();

    public string Name => "Ads";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        var ads = adController.AdsData;
        // Ignores the rules about when interstitials are allowed.
        yield return new("Interrupt me", () => Log.Info("ShowInterstitial result = "
            + quorvoKit.ShowInterstitial(AdPlacement.AdInterstitialDebugTest, static () =>
                Log.Info($"ShowInterstitial {AdPlacement.AdInterstitialDebugTest} complete"))));
        yield return new($"Reward me (ready: {adController.IsRewardedAvailable(AdPlacement.AdRewardedDebugTest)})", ShowRewarded);
        yield return new($"Forget the first one (seen: {state.HasShowFirstInter}, offer: {state.HasShowFirstInterOffer})", () =>
        {
            state.HasShowFirstInter = state.HasShowFirstInterOffer = false;
            signalBus.Fire<SignalSaveGame>();
        });
        yield return ConsoleEntry.Switch("Tell of them on the screen", indication.HasAds, value => indication.HasAds = value);
        yield return ConsoleEntry.Switch("Leave me in peace", _interstitialBlock.Disposable is not null,
            value => _interstitialBlock.Disposable = value ? adController.BlockShowInterstitialGlobal() : null);
        yield return ConsoleEntry.Fact($"Interruptions are blocked: {adController.IsBlockShowInterstitialGlobal}");
        yield return ConsoleEntry.Fact($"Offer with the first one: {ads.NoadOfferShowOnFirstInter}");
        yield return ConsoleEntry.Fact($"None before that one: {ads.NoadOfferBlockInters}");
        yield return ConsoleEntry.Fact($"None before a rewarded one: {ads.AdIntersAfterRWEnabled}");
        yield return ConsoleEntry.Fact($"Warning before: {ads.IntersWarningEnabled}");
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
