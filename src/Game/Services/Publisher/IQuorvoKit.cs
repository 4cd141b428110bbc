namespace Game.Services.Publisher;

/// <summary>The publisher's advertisements. Each one that is asked for is closed exactly once.</summary>
public interface IQuorvoKit
{
    bool IsInterstitialAvailable(string place);

    /// <returns>False if there is none to show; it closes all the same.</returns>
    bool ShowInterstitial(string place, Action onCloseCallback);

    bool IsRewardedAvailable(string place);

    /// <param name="onCloseCallback">Gets whether the reward is earned.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback);
}
