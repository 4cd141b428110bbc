using Nakama;

namespace Game.Online;

/// <summary>
/// Opens the player's account on the game server. It is found by the secret of this device or by the player's profile on the
/// platform. If these belong to different accounts, the one of the profile is used, and the device is linked to it.
/// </summary>
internal sealed class CloudAccount(IClient client, string deviceSecret, IPlayerProfile? profile)
{
    /// <param name="createProfileIfNot">
    /// Whether to create an account if neither the device nor the profile has one. False for callers that only read. Without
    /// a profile, a missing account is always created.
    /// </param>
    public async Task<ISession?> Open(bool createProfileIfNot)
    {
        var deviceSession = await Try("find device", () => client.AuthenticateDeviceAsync(deviceSecret, create: false));
        if (profile is null)
            return deviceSession ?? await Create();

        var profileSession = await Try("find profile",
            () => client.AuthenticateCustomAsync(profile.Id, profile.Name, create: false));
        if (profileSession is null)
        {
            var session = deviceSession ?? (createProfileIfNot ? await Create() : null);
            if (session is not null)
                await Try("link profile", () => client.LinkCustomAsync(session, profile.Id));
            return session;
        }

        if (deviceSession?.UserId == profileSession.UserId)
            return deviceSession;

        // A device can only be unlinked by the account that it is linked to.
        if (deviceSession is not null)
            await Try("unlink device", () => client.UnlinkDeviceAsync(deviceSession, deviceSecret));
        await Try("link device", () => client.LinkDeviceAsync(profileSession, deviceSecret));
        return profileSession;
    }

    /// <summary>
    /// Returns why a request has failed, for the log. If the server's answer is invalid, the client throws all kinds of
    /// exceptions, whose messages don't say so.
    /// </summary>
    public static string GetReason(Exception exception) =>
        exception is ApiResponseException or HttpRequestException or IOException or OperationCanceledException
            ? exception.Message
            : $"The server's answer is invalid ({exception.GetType().Name})";

    private Task<ISession?> Create() =>
        Try("create account", () => client.AuthenticateDeviceAsync(deviceSecret, create: true));

    private static async Task<T?> Try<T>(string step, Func<Task<T>> request) where T : class
    {
        try
        {
            return await request();
        }
        catch (Exception exception)
        {
            // The client also throws if the account doesn't exist.
            Log.Warning($"{step}: {GetReason(exception)}");
            return null;
        }
    }

    /// <summary>Makes a request that has no result. The step is only returned since the other overload needs a value.</summary>
    private static Task<object?> Try(string step, Func<Task> request) => Try<object>(step, async () =>
    {
        await request();
        return step;
    });
}
