using Engine.Composition;
using Engine.Loop;
using Game.Saves;
using Game.World;

namespace Game.Rewards;

/// <summary>
/// Nobody is interrupted before he has watched an advertisement of his own accord or has played for a while.
/// </summary>
public sealed class BlockShowInterstitialAdRewardController(SignalBus signalBus, AdsData adsData,
    IGameDataController gameDataController, IAdController adController, ITimerMainLevelController playTime, GameLoop loop)
    : IInitialize, IDisposable
{
    private TimedCall? _check;

    private bool IsSatisfied => playTime.TimePassedSeconds > adsData.AdDelayFirstInterShow
        || gameDataController.CurrentGameData.RwCommonAccumulatedViews > 0;

    public void Initialize()
    {
        if (!adsData.AdIntersAfterRWEnabled)
            return;
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            if (!Check())
                _check = loop.Timers.Every(1, () => Check());
        });
    }

    public void Dispose() => _check?.Kill();

    private bool Check()
    {
        var isSatisfied = IsSatisfied;
        if (adController.IsBlockShowInterstitialGlobal == isSatisfied)
            adController.BlockShowInterstitialGlobal(!isSatisfied);
        if (isSatisfied)
            _check?.Kill();
        return isSatisfied;
    }
}
