namespace Game.Online;

/// <summary>
/// The publisher's services. Each advertisement that is asked for is closed exactly once, in a later frame.
/// </summary>
public interface IQuorvoKit
{
    /// <summary>Becomes true once, some frames after the start, and stays so.</summary>
    bool IsInitialized { get; }

    /// <summary>Tables and switches from outside. Worth nothing unless valid.</summary>
    QuorvoKitGameConfig GameConfig { get; }

    /// <summary>The version of the tables and switches. Stands beside that of the game.</summary>
    string BuildVersion { get; }

    /// <summary>There are advertisements that interrupt players, though perhaps none at this moment.</summary>
    bool HasInterstitials { get; }

    bool IsInterstitialAvailable(string place);

    /// <returns>False if there is none to show; it closes all the same.</returns>
    bool ShowInterstitial(string place, Action onCloseCallback);

    /// <summary>Something can be earned here, though perhaps not at this moment.</summary>
    bool IsRewardedOffered(string place);

    /// <summary>It is simply given: it takes neither time nor a ticket.</summary>
    bool IsRewardedFree(string place);

    bool IsRewardedAvailable(string place);

    /// <param name="onCloseCallback">Gets whether the reward is earned.</param>
    void ShowRewarded(string place, Action<bool> onCloseCallback);

    /// <summary>Where the store lets players rate the game.</summary>
    void ShowRateAppPopup();

    /// <param name="rating">0 for none.</param>
    void ShowCustomRateAppPopup(int rating);

    /// <summary>Something of the player is sent that he may refuse.</summary>
    bool IsGdprApplicable { get; }

    void RevokeGdprConsent();

    bool HasSupportPage { get; }

    /// <summary>Where players ask for help.</summary>
    void OpenSupportPage();

    void Track(TrackedEvent tracked);
}
