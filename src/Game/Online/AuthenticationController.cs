/*
 * Passes the platform's sign-in results on to subscribers and tells which kind of profile the
 * player has. Initialize has to run before StoreAuthenticate, or a result that the store
 * controller raises later reaches no subscriber here. The profile isn't cached, but read from the
 * store controller at each access.
 */
using R3;

namespace Game.Online;

/// <summary>Signs the player in, independently of the platform.</summary>
public interface IAuthenticationController
{
    Observable<bool> OnStoreAuthenticate { get; }

    IPlayerProfile? StorePlayerProfile { get; }

    void StoreAuthenticate();

    bool HasAuthentication();

    /// <summary>Both ids are empty if the player isn't signed in.</summary>
    void GetIdFromProfiles(out string googleId, out string appleId);
}

/// <inheritdoc/>
public sealed class AuthenticationController(IStoreAuthenticationController storeAuthentication)
    : IAuthenticationController, IInitialize
{
    private readonly Subject<bool> _onStoreAuthenticate = new();

    public Observable<bool> OnStoreAuthenticate => _onStoreAuthenticate;

    public IPlayerProfile? StorePlayerProfile => storeAuthentication.PlayerProfile;

    public void Initialize() =>
        storeAuthentication.OnAuthenticate.Subscribe(_onStoreAuthenticate.OnNext);

    public void StoreAuthenticate()
    {
        Log.Info($"call StoreAuthenticate platform = {Environment.OSVersion.Platform}");
        // With a profile already present, true is raised during this call. The subject doesn't
        // replay, so callers must subscribe first, as CloudLogin does.
        if (StorePlayerProfile is not null)
            _onStoreAuthenticate.OnNext(true);
        else
            storeAuthentication.Authenticate();
    }

    public bool HasAuthentication()
    {
        GetIdFromProfiles(out var googleId, out var appleId);
        // False also for a profile of neither type below; CloudLogin then opens the account by the
        // device alone.
        return googleId.Length > 0 || appleId.Length > 0;
    }

    public void GetIdFromProfiles(out string googleId, out string appleId)
    {
        // The cast gives null for a missing profile or another type, which becomes an empty id.
        googleId = (StorePlayerProfile as PlayerProfileGoogle)?.Id ?? "";
        appleId = (StorePlayerProfile as PlayerProfileApple)?.Id ?? "";
    }
}
