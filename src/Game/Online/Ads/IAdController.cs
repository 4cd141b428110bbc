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
    /// <param name="skipDelay">Whether the advertisement begins at once, instead of after the usual delay.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback, bool skipDelay = false);

    AdsData AdsData { get; }

    /// <summary>The same as <see cref="IsRewardedAvailable"/>.</summary>
    bool CanActivateReward(string place);

    /// <summary>Counts how often a reward was offered at this place.</summary>
    void IncrementAdShowCount(string adPlacement);

    int GetAdShowCount(string adPlacement);

    /// <summary>Blocks interstitials for a while after a feature was unlocked.</summary>
    void LockShowInterstitialAndAutoUnLock();

    /// <summary>
    /// Blocks interstitials until the returned object is disposed. There can be several blocks at the same time. Interstitials
    /// after a delay or inactivity are critical events, and are only blocked if this is requested.
    /// </summary>
    IDisposable BlockShowInterstitial(bool shouldBlockCriticalEvent);

    /// <summary>Blocks all interstitials until the returned object is disposed.</summary>
    IDisposable BlockShowInterstitialGlobal();

    /// <summary>Whether all interstitials are blocked, or the player has bought the offer that removes them.</summary>
    bool IsBlockShowInterstitialGlobal { get; }
}
