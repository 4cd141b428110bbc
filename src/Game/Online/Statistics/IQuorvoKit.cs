using Game.Tables;

namespace Game.Online;

/// <summary>
/// The publisher's services: advertisements, remote configuration, analytics and support. Every request for an advertisement
/// calls its callback exactly once, in a later frame.
/// </summary>
public interface IQuorvoKit
{
    /// <summary>Whether loading the remote configuration has ended, successfully or not. Never becomes false again.</summary>
    bool IsInitialized { get; }

    /// <summary>Tables and settings from the server. May only be used if it is valid.</summary>
    QuorvoKitGameConfig GameConfig { get; }

    /// <summary>Version of the remote configuration, or of the game if there is none.</summary>
    string BuildVersion { get; }

    /// <summary>Whether the game is ever interrupted by advertisements, even if none is available now.</summary>
    bool HasInterstitials { get; }

    bool IsInterstitialAvailable(string place);

    /// <returns>False if none is available. The callback is called all the same.</returns>
    bool ShowInterstitial(string place, Action onCloseCallback);

    /// <summary>Whether there is ever a reward at this place, even if none is available now.</summary>
    bool IsRewardedOffered(string place);

    /// <summary>Whether the reward is free: it requires neither an advertisement nor a ticket.</summary>
    bool IsRewardedFree(string place);

    bool IsRewardedAvailable(string place);

    /// <param name="onCloseCallback">Called with whether the player has earned the reward.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback);

    /// <summary>Asks the player to rate the game in the store.</summary>
    void ShowRateAppPopup();

    /// <param name="rating">The player's rating, or 0 if there is none.</param>
    void ShowCustomRateAppPopup(int rating);

    /// <summary>Whether data is sent that the player may refuse.</summary>
    bool IsGdprApplicable { get; }

    void RevokeGdprConsent();

    bool HasSupportPage { get; }

    void OpenSupportPage();

    void Track(TrackedEvent trackedEvent);
}
