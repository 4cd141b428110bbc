using R3;

namespace Game.Online;

/// <summary>Decides whether and when an advertisement is shown. Places are the names in <see cref="AdPlacement"/>.</summary>
public interface IAdController
{
    /// <inheritdoc cref="Online.IQuorvoKit.HasInterstitials"/>
    bool HasInterstitials { get; }

    Observable<string> OnShowInterstitial { get; }

    Observable<string> OnShowInterstitialClose { get; }

    Observable<string> OnShowReward { get; }

    /// <summary>Raised when a rewarded advertisement has ended, even if it wasn't watched to the end.</summary>
    Observable<string> OnShowRewardCompleteSuccess { get; }

    /// <summary>Whether enough time has passed since the last advertisement for collecting goods to show another one.</summary>
    bool HasEventDelayCollectAvailable { get; }

    void ShowInterstitial(string place, Action? onCloseCallback = null);

    /// <inheritdoc cref="Online.IQuorvoKit.IsRewardedOffered"/>
    bool IsRewardedOffered(string place);

    /// <inheritdoc cref="Online.IQuorvoKit.IsRewardedFree"/>
    bool IsRewardedFree(string place);

    /// <summary>Whether the player can get the reward now.</summary>
    bool IsRewardedAvailable(string place);

    /// <param name="onCloseCallback">Called with whether the player has earned the reward.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback, bool skipDelay = false);

    AdsData AdsData { get; }

    /// <inheritdoc cref="IsRewardedAvailable"/>
    bool CanActivateReward(string place);

    void IncrementAdShowCount(string adPlacement);

    int GetAdShowCount(string adPlacement);

    /// <summary>Blocks interstitials for a while after a feature was unlocked.</summary>
    void LockShowInterstitialAndAutoUnLock();

    /// <summary>
    /// Blocks interstitials until the returned object is disposed. There can be several blocks at the same time.
    /// </summary>
    /// <param name="shouldBlockCriticalEvent">Whether this also blocks the interstitials after a delay or inactivity.</param>
    IDisposable BlockShowInterstitial(bool shouldBlockCriticalEvent);

    IDisposable BlockShowInterstitialGlobal();

    bool IsBlockShowInterstitialGlobal { get; }
}
