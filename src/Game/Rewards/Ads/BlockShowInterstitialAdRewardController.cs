/*
 * Takes a global block on interstitials when a level is prepared, then polls until enough play
 * time or a rewarded view allows its release. Without AdIntersAfterRWEnabled at initialization, it
 * never subscribes.
 */
using Game.Online;
using Game.Saves;
using Game.World;

namespace Game.Rewards;

/// <summary>Blocks interstitials until the player has watched a rewarded advertisement or played for a while.</summary>
public sealed class BlockShowInterstitialAdRewardController(
    SignalBus signalBus,
    AdsData adsData,
    IGameDataController gameDataController,
    IAdController adController,
    ITimerMainLevelController timerMainLevelController,
    GameLoop loop)
    : IInitialize, IDisposable
{
    private TimedCall? _unblockCheck;

    /// <summary>
    /// The comparison is strict: with a delay of 60, second 60 still blocks and 61 doesn't. A
    /// rewarded view counts even if closed early.
    /// </summary>
    private bool CanShowInterstitials => timerMainLevelController.TimePassedSeconds > adsData.AdDelayFirstInterShow
        || gameDataController.CurrentGameData.RwCommonAccumulatedViews > 0;

    public void Initialize()
    {
        if (adsData.AdIntersAfterRWEnabled)
            signalBus.Subscribe<SignalLevelPrepareComplete>(BlockInterstitials);
    }

    public void Dispose() => _unblockCheck?.Kill();

    private void BlockInterstitials()
    {
        if (CanShowInterstitials)
            return;

        var block = adController.BlockShowInterstitialGlobal();
        // Polls every second, since neither condition is observed here.
        _unblockCheck = loop.Timers.Every(1, () =>
        {
            if (!CanShowInterstitials)
                return;

            block.Dispose();
            _unblockCheck?.Kill();
        });
    }
}
