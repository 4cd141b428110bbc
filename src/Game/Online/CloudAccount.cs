using Nakama;

namespace Game.Online;

/// <summary>
/// Finds the player's account on the game server: that of this device, or that of his profile on the platform, which wins
/// where both exist. Both then lead to the same account.
/// </summary>
internal sealed class CloudAccount(IClient client, string device, IPlayerProfile? profile)
{
    /// <param name="createProfileIfNot">
    /// Whoever only reads makes no account for a profile that has none. Without a profile he gets one all the same.
    /// </param>
    public async Task<ISession?> Open(bool createProfileIfNot)
    {
        var byDevice = await Try("find device", () => client.AuthenticateDeviceAsync(device, create: false));
        if (profile is null)
            return byDevice ?? await Create();
        var byProfile = await Try("find profile",
            () => client.AuthenticateCustomAsync(profile.Id, profile.Name, create: false));
        if (byProfile is null)
        {
            var session = byDevice ?? (createProfileIfNot ? await Create() : null);
            if (session is not null)
                await Try("link profile", () => client.LinkCustomAsync(session, profile.Id));
            return session;
        }

        if (byDevice?.UserId == byProfile.UserId)
            return byDevice;
        // Only the account that has the device can let it go.
        if (byDevice is not null)
            await Try("unlink device", () => client.UnlinkDeviceAsync(byDevice, device));
        await Try("link device", () => client.LinkDeviceAsync(byProfile, device));
        return byProfile;
    }

    private Task<ISession?> Create() =>
        Try("create account", () => client.AuthenticateDeviceAsync(device, create: true));

    private static async Task<T?> Try<T>(string step, Func<Task<T>> call) where T : class
    {
        try
        {
            return await call();
        }
        catch (Exception exception)
        {
            // An account that isn't there comes as an exception, too.
            Log.Warning($"{step}: {exception.Message}");
            return null;
        }
    }

    private static Task<object?> Try(string step, Func<Task> call) => Try<object>(step, async () =>
    {
        await call();
        return step;
    });
}
