using Engine.Composition;
using Engine.Logging;
using Engine.Loop;
using Engine.Net;
using Game.Saves;
using Game.World;
using Nakama;
using Newtonsoft.Json;
using R3;

namespace Game.Online;

/// <inheritdoc/>
public sealed class CloudDataController(ServiceSettings settings, DeviceIdentity device, IApplicationState applicationState,
    JsonSerializerSettings serializerSettings, IAuthenticationController authenticationController,
    IRemoteConfigController remoteConfigController, GameLoop loop) : ICloudDataController, IInitialize
{
    private const string COLLECTION = "Saves";
    private const string KEY = "Save";
    private const int OnlyOwner = 1;
    private const int SecondsForAnswer = 8;
    private const float SecondsForSignIn = 10;

    private readonly TaskCompletionSource _signalStoreAuthenticateComplete = new();
    private Task? _login;
    private bool _isWriteDataInProcess;

    public ISession? Session { get; private set; }

    public IClient? Client { get; private set; }

    public bool IsCopyKnown { get; private set; }

    public bool HasCompleteSaveCloudData { get; private set; }

    public GameDataVo? GetLastSaveCloudData { get; private set; }

    private bool IsOn => settings.CloudServer.Length > 0 && applicationState.HasInternet;

    public void Initialize()
    {
        if (settings.CloudServer.Length == 0)
            return;
        applicationState.OnApplicationQuit.Subscribe(_ => Logout());
        authenticationController.OnStoreAuthenticate.Subscribe(_ => _signalStoreAuthenticateComplete.TrySetResult());
        if (remoteConfigController.IsInitialized)
            SignIn();
        else
            remoteConfigController.OnInitialized.Subscribe(_ => SignIn());
    }

    public string GetDeviceId() => device.Id;

    public void SaveCloudData(GameDataVo record)
    {
        if (!IsOn || _isWriteDataInProcess || _login is not null)
            return;
        // The record changes while the server is asked.
        var json = record.ToJson();
        var mission = record.MissionIndex;
        _ = Write(async () =>
        {
            // A new game on this machine doesn't take the place of an old one that is further on: the player is asked first.
            if (!IsCopyKnown)
            {
                var copy = await Read();
                if (!IsCopyKnown || copy?.MissionIndex > mission)
                {
                    IsCopyKnown = false;
                    return null;
                }
            }

            GetLastSaveCloudData = record;
            return DataCompressor.ZipStr2Str(json);
        });
    }

    public void ClearCloudSave() => _ = Write(static () => Task.FromResult<string?>(""));

    public async Task<GameDataVo?> LoadCloudData()
    {
        // Whoever asks again hasn't dealt with the last answer.
        IsCopyKnown = false;
        if (!IsOn)
            return null;
        using var _ = loop.AwaitOutsideWork();
        return await Login(createProfileIfNot: false) ? await Read() : null;
    }

    private void SignIn()
    {
        authenticationController.StoreAuthenticate();
        // A platform that never answers doesn't cost the player his copy.
        loop.Timers.AfterUnscaled(SecondsForSignIn, () => _signalStoreAuthenticateComplete.TrySetResult());
    }

    /// <returns>Whether there is a session that can be used.</returns>
    private async Task<bool> Login(bool createProfileIfNot)
    {
        if (Session is { IsExpired: false } or { IsRefreshExpired: false })
            return true;
        try
        {
            await (_login ??= OpenSession(createProfileIfNot));
        }
        finally
        {
            _login = null;
        }

        return Session is not null;
    }

    private async Task OpenSession(bool createProfileIfNot)
    {
        Session = null;
        if (device.Secret.Length == 0)
            return;
        await _signalStoreAuthenticateComplete.Task;
        Client ??= new Client(new Uri(settings.CloudServer), settings.CloudServerKey, new HttpRequestAdapter(Http.CreateClient()))
        {
            Timeout = SecondsForAnswer,
            GlobalRetryConfiguration = new RetryConfiguration(baseDelayMs: 200, maxRetries: 1),
        };
        var profile = authenticationController.HasAuthentication() ? authenticationController.StorePlayerProfile : null;
        Session = await new CloudAccount(Client, device.Secret, profile).Open(createProfileIfNot);
        Log.Info($"[{nameof(CloudDataController)}] Login has session = {Session is not null}");
    }

    /// <param name="pack">Gives what to write; null if nothing shall be written after all.</param>
    private async Task Write(Func<Task<string?>> pack)
    {
        if (!IsOn || _isWriteDataInProcess)
            return;
        _isWriteDataInProcess = true;
        using var _ = loop.AwaitOutsideWork();
        try
        {
            if (!await Login(createProfileIfNot: true) || await pack() is not { } data)
                return;
            var envelope = new CloudData { UtcNow = loop.Clock.UtcNow, UseZip = true, Data = data };
            await Client!.WriteStorageObjectsAsync(Session, [new WriteStorageObject
            {
                Collection = COLLECTION,
                Key = KEY,
                Value = JsonConvert.SerializeObject(envelope, serializerSettings),
                PermissionRead = OnlyOwner,
                PermissionWrite = OnlyOwner,
            }]);
            (HasCompleteSaveCloudData, IsCopyKnown) = (true, true);
            Log.Info($"[{nameof(CloudDataController)}] WriteData complete");
        }
        catch (Exception exception)
        {
            // Whatever a broken answer makes the client throw, the game goes on. The server may have forgotten the session.
            Session = null;
            Log.Warning($"[{nameof(CloudDataController)}] WriteData {exception.Message}");
        }
        finally
        {
            _isWriteDataInProcess = false;
        }
    }

    private async Task<GameDataVo?> Read()
    {
        try
        {
            var found = await Client!.ReadStorageObjectsAsync(Session,
                [new StorageObjectId { Collection = COLLECTION, Key = KEY, UserId = Session!.UserId }]);
            IsCopyKnown = true;
            if (found.Objects.FirstOrDefault()?.Value is not { } value
                || JsonConvert.DeserializeObject<CloudData>(value) is not { Data.Length: > 0 } envelope)
                return null;
            return envelope.UseZip ? ForeignSave.Unpack(envelope.Data, serializerSettings)
                : ForeignSave.Read(envelope.Data, serializerSettings);
        }
        catch (Exception exception)
        {
            Session = null;
            Log.Error($"[{nameof(CloudDataController)}] LoadCloudData error {exception.Message}");
            return null;
        }
    }

    private void Logout()
    {
        if (Session is { IsExpired: false } session)
            _ = Client!.SessionLogoutAsync(session);
    }
}
