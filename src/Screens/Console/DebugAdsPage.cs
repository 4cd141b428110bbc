/*
 * Offers buttons that request test advertisements, and facts about the rules that hold
 * interstitials back. The entries read the ad controller and the saved game when they are listed,
 * while the buttons read them again when clicked. Blocking interstitials lasts for as long as this
 * page holds the block.
 */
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
    UiDebugAdIndicationViewPresenter debugAdIndication)
    : IConsolePage
{
    /// <summary>
    /// Holds the block while the switch is on. Assigning a new value disposes the previous one, so
    /// setting null lifts the block.
    /// </summary>
    private readonly SerialDisposable _interstitialBlock = new();

    public string Name => "Ads";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        var adsData = adController.AdsData;
        var isRewardedAvailable = adController.IsRewardedAvailable(AdPlacement.AdRewardedDebugTest);

        yield return new("Show an interstitial", ShowInterstitial);
        yield return new($"Show a rewarded ad (available: {isRewardedAvailable})", ShowRewarded);
        yield return new($"Reset first interstitial (shown: {state.HasShowFirstInter}, offer: {state.HasShowFirstInterOffer})",
            ResetHasShowFirstInter);
        yield return ConsoleEntry.Switch("Show their names on the screen", debugAdIndication.AreAdsVisible,
            debugAdIndication.ShowAds);
        // The switch shows only whether this page holds a block. The fact below shows the global
        // state, which can be blocked even when this switch is off.
        yield return ConsoleEntry.Switch("Block interstitials", _interstitialBlock.Disposable is not null,
            value => _interstitialBlock.Disposable = value ? adController.BlockShowInterstitialGlobal() : null);

        yield return ConsoleEntry.Fact($"Interstitials are blocked: {adController.IsBlockShowInterstitialGlobal}");
        yield return ConsoleEntry.Fact($"Offer after the first interstitial: {adsData.NoadOfferShowOnFirstInter}");
        yield return ConsoleEntry.Fact($"Blocked until that offer: {adsData.NoadOfferBlockInters}");
        yield return ConsoleEntry.Fact($"Blocked until a rewarded ad: {adsData.AdIntersAfterRWEnabled}");
        yield return ConsoleEntry.Fact($"Countdown before interstitials: {adsData.IntersWarningEnabled}");
    }

    /// <summary>Shows an interstitial, ignoring the rules about when they are allowed.</summary>
    private void ShowInterstitial()
    {
        // Bypasses the ad controller, and with it the global block. The returned result is logged
        // at once, the completion only when the callback runs.
        var isShown = quorvoKit.ShowInterstitial(AdPlacement.AdInterstitialDebugTest, static () =>
            Log.Info($"ShowInterstitial {AdPlacement.AdInterstitialDebugTest} complete"));
        Log.Info($"ShowInterstitial result = {isShown}");
    }

    private void ResetHasShowFirstInter()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        // Both flags belong to the current saved game, so the reset has to be followed by the save
        // signal to outlast the session.
        state.HasShowFirstInterOffer = false;
        state.HasShowFirstInter = false;
        signalBus.Fire<SignalSaveGame>();
    }

    private void ShowRewarded()
    {
        // Asked again because the availability in the caption dates from when the entries were
        // listed.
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
