using Engine.Net;
using Game.App;
using Nakama;
using R3;

namespace Game.Online;

/// <summary>The player's session on the game server. It is opened by the first request that needs it.</summary>
internal sealed class CloudLogin(
    ServiceSettings serviceSettings,
    DeviceIdentity deviceIdentity,
    IApplicationState applicationState,
    IAuthenticationController authenticationController,
    IRemoteConfigController remoteConfigController,
    GameLoop loop)
{
    private const int RequestTimeoutSeconds = 8;
    private const float MaxPlatformSignInSeconds = 10;
    private const int LogoutMilliseconds = 1000;

    /// <summary>Completed when signing in to the platform has ended, successfully or not.</summary>
    private readonly TaskCompletionSource _platformSignIn = new();

    private Task? _opening;

    public ISession? Session { get; private set; }

    public IClient? Client { get; private set; }

    /// <summary>Whether a session is being opened.</summary>
    public bool IsOpening => _opening is not null;

    public void Initialize()
    {
        applicationState.OnApplicationQuit.Subscribe(_ => Logout());
        authenticationController.OnStoreAuthenticate.Subscribe(_ => _platformSignIn.TrySetResult());
        if (remoteConfigController.IsInitialized)
            SignInToPlatform();
        else
            remoteConfigController.OnInitialized.Subscribe(_ => SignInToPlatform());
    }

    /// <param name="createProfileIfNot"><inheritdoc cref="CloudAccount.Open" path="/param"/></param>
    /// <returns>Whether there is a session that can be used.</returns>
    public async Task<bool> Open(bool createProfileIfNot)
    {
        // The client renews an expired session by itself, as long as the server allows it.
        if (Session is { IsExpired: false } or { IsRefreshExpired: false })
            return true;

        try
        {
            _opening ??= StartSession(createProfileIfNot);
            await _opening;
        }
        finally
        {
            _opening = null;
        }

        return Session is not null;
    }

    /// <summary>
    /// Called after an error, since the server may have ended the session. The next request opens another one.
    /// </summary>
    public void Forget() => Session = null;

    private void SignInToPlatform()
    {
        authenticationController.StoreAuthenticate();

        // Continue without the platform if it doesn't answer. The game is then saved under the account of the device.
        loop.Timers.AfterUnscaled(MaxPlatformSignInSeconds, () => _platformSignIn.TrySetResult());
    }

    private async Task StartSession(bool createProfileIfNot)
    {
        Session = null;
        if (deviceIdentity.Secret.Length == 0)
            return;

        await _platformSignIn.Task;
        Client ??= CreateClient();
        var profile = authenticationController.HasAuthentication() ? authenticationController.StorePlayerProfile : null;
        Session = await new CloudAccount(Client, deviceIdentity.Secret, profile).Open(createProfileIfNot);
        Log.Info($"the login has opened a session: {Session is not null}");
    }

    private Client CreateClient()
    {
        var requests = new HttpRequestAdapter(Http.CreateClient());
        return new Client(new Uri(serviceSettings.CloudServer), serviceSettings.CloudServerKey, requests)
        {
            Timeout = RequestTimeoutSeconds,
            GlobalRetryConfiguration = new RetryConfiguration(baseDelayMs: 200, maxRetries: 1),
        };
    }

    /// <summary>Ends the session, and waits for the request, since the program exits right afterwards.</summary>
    private void Logout()
    {
        if (Session is not { IsExpired: false } session)
            return;

        var logout = Task.Run(() => Client!.SessionLogoutAsync(session));
        Background.WaitFor(Task.WhenAny(logout, Task.Delay(LogoutMilliseconds)));
    }
}
