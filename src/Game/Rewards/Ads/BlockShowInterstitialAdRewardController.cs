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
    ITimerMainLevelController playTime,
    GameLoop loop)
    : IInitialize, IDisposable
{
    private TimedCall? _check;

    private bool IsSatisfied => playTime.TimePassedSeconds > adsData.AdDelayFirstInterShow
        || gameDataController.CurrentGameData.RwCommonAccumulatedViews > 0;

    public void Initialize()
    {
        if (adsData.AdIntersAfterRWEnabled)
            signalBus.Subscribe<SignalLevelPrepareComplete>(LevelStart);
    }

    public void Dispose() => _check?.Kill();

    private void LevelStart()
    {
        if (IsSatisfied)
            return;

        var block = adController.BlockShowInterstitialGlobal();
        _check = loop.Timers.Every(1, () =>
        {
            if (!IsSatisfied)
                return;

            block.Dispose();
            _check?.Kill();
        });
    }
}
