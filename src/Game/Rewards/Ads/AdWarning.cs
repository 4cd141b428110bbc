using Game.Goods;
using Game.Online;

namespace Game.Rewards;

/// <summary>A countdown before an advertisement that would come out of the blue, and a present for having waited.</summary>
public sealed class AdWarning(AdsData adsData, IQuorvoKit quorvoKit, IRewardProvider rewardProvider,
    ICurrencyController currencyController, IUiAdWarningPresenter popup, GameLoop loop) : IDisposable
{
    private TimedCall? _countdown;

    public bool IsRunning => _countdown is { IsOver: false };

    public bool IsNeeded(string place) => adsData.IntersWarningEnabled && AdPlacement.IsWarningPlacements(place)
        && quorvoKit.IsInterstitialAvailable(place);

    /// <param name="show">Shows the advertisement, and tells when it is over whether the present is earned.</param>
    public void Begin(Action<Action<bool>> show, Action? onCloseCallback)
    {
        var reward = rewardProvider.GetRewardForAdWarningTimerComplete(adsData.IntersWarningRewardCurrency);
        popup.Open(adsData.IntersWarningDelayTime, reward);
        _countdown = loop.Timers.After(adsData.IntersWarningDelayTime, () => show(isEarned =>
        {
            if (isEarned && reward is not null)
                currencyController.AddCurrency(reward);
            onCloseCallback?.Invoke();
            popup.Close(reward);
        }));
    }

    public void Dispose() => _countdown?.Kill();
}
