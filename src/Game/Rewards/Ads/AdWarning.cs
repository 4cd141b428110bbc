using Game.Goods;
using Game.Online;

namespace Game.Rewards;

/// <summary>
/// Shows a countdown before an advertisement that interrupts the game, and gives the player a reward afterwards.
/// </summary>
public sealed class AdWarning(
    AdsData adsData,
    IQuorvoKit quorvoKit,
    IRewardProvider rewardProvider,
    ICurrencyController currencyController,
    IUiAdWarningPresenter adWarningPopup,
    GameLoop loop) : IDisposable
{
    private TimedCall? _countdown;

    public bool IsRunning => _countdown is { HasEnded: false };

    public bool IsNeeded(string place) => adsData.IntersWarningEnabled && AdPlacement.IsWarningPlacements(place)
        && quorvoKit.IsInterstitialAvailable(place);

    /// <summary>Starts the countdown.</summary>
    /// <param name="showAd">
    /// Shows the advertisement. Must call its argument afterwards, with whether there was one: otherwise the player gets no
    /// reward.
    /// </param>
    public void Begin(Action<Action<bool>> showAd, Action? onCloseCallback)
    {
        var reward = rewardProvider.GetRewardForAdWarningTimerComplete(adsData.IntersWarningRewardCurrency);
        adWarningPopup.Open(adsData.IntersWarningDelayTime, reward);
        _countdown = loop.Timers.After(adsData.IntersWarningDelayTime, () => showAd(wasShown =>
        {
            if (wasShown && reward is not null)
                currencyController.AddCurrency(reward);
            onCloseCallback?.Invoke();
            adWarningPopup.Close(reward);
        }));
    }

    public void Dispose() => _countdown?.Kill();
}
