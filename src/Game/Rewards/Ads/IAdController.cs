using R3;

namespace Game.Rewards;

/// <summary>Decides whether and when an advertisement is shown. Places are named as in the table of placements.</summary>
public interface IAdController
{
    /// <inheritdoc cref="Online.IQuorvoKit.HasInterstitials"/>
    bool HasInterstitials { get; }

    Observable<string> OnShowInterstitial { get; }

    Observable<string> OnShowInterstitialClose { get; }

    Observable<string> OnShowReward { get; }

    /// <summary>It is over, whether it was watched to its end or not.</summary>
    Observable<string> OnShowRewardCompleteSuccess { get; }

    /// <summary>It is long enough ago that collecting something may bring the next one.</summary>
    bool HasEventDelayCollectAvailable { get; }

    void ShowInterstitial(string place, Action? onCloseCallback = null);

    /// <inheritdoc cref="Online.IQuorvoKit.IsRewardedOffered"/>
    bool IsRewardedOffered(string place);

    /// <inheritdoc cref="Online.IQuorvoKit.IsRewardedFree"/>
    bool IsRewardedFree(string place);

    bool IsRewardedAvailable(string place);

    /// <param name="onCloseCallback">Gets whether the reward is earned.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback, bool skipDelay = false);

    AdsData AdsData { get; }

    /// <summary>A service that needs the net has nothing available without it; a moment of rest needs none.</summary>
    bool CanActivateReward(string place);

    void IncrementAdShowCount(string adPlacement);

    int GetAdShowCount(string adPlacement);

    /// <summary>After a new feature was shown there is peace for a while.</summary>
    void LockShowInterstitialAndAutoUnLock();

    /// <summary>Nobody is interrupted before each who asked for it has disposed of his block.</summary>
    /// <param name="shouldBlockCriticalEvent">Also at the places that are otherwise always allowed.</param>
    IDisposable BlockShowInterstitial(bool shouldBlockCriticalEvent);

    IDisposable BlockShowInterstitialGlobal();

    bool IsBlockShowInterstitialGlobal { get; }
}
