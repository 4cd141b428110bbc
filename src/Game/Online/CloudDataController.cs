using System.Security.Cryptography;
using System.Text;
using AppVersion;
using Engine.Net;
using Game.App;
using Game.Saves;
using Nakama;
using Newtonsoft.Json;
using R3;

namespace Game.Online;

/// <inheritdoc/>
public sealed class CloudDataController(
    ServiceSettings serviceSettings,
    DeviceIdentity deviceIdentity,
    IApplicationState applicationState,
    JsonSerializerSettings serializerSettings,
    IAuthenticationController authenticationController,
    IRemoteConfigController remoteConfigController,
    IAppVersionService appVersionService,
    GameLoop loop)
    : ICloudDataController, IInitialize
{
    private const string COLLECTION = "Saves";
    private const string KEY = "Save";
    private const string OwnCopyKey = "Cloud.OwnCopy";
    private const string SentCopyKey = "Cloud.SentCopy";

    /// <summary>
    /// Version of an object that doesn't exist yet. When writing, the server refuses it if there is an object by now.
    /// </summary>
    private const string NotYetStored = "*";

    private const int OwnerOnly = 1;
    private const int RequestTimeoutSeconds = 8;
    private const float MaxSignInSeconds = 10;
    private const int LogoutMilliseconds = 1000;

    private readonly TaskCompletionSource _signalStoreAuthenticateComplete = new();
    private readonly Preferences _preferences = loop.Module<Preferences>();
    private Task? _login;
    private Copy? _copy;
    private Copy? _loadedCopy;

    /// <summary>
    /// Version that the copy must still have to be overwritten. Otherwise another device has written it in the meantime,
    /// and the server refuses. Null if the copy has to be read first, empty to overwrite any version.
    /// </summary>
    private string? _expectedVersion;

    private bool _isWriteDataInProcess;

    public ISession? Session { get; private set; }

    public IClient? Client { get; private set; }

    public bool IsCopyKnown => _copy is not null;

    public bool IsCopyFromOtherDevice => _copy is { Game: not null } && _copy.Version != OwnCopy;

    public bool IsCopyNewer => _copy is { IsNewer: true };

    public bool HasCompleteSaveCloudData { get; private set; }

    public GameDataVo? GetLastSaveCloudData { get; private set; }

    /// <summary>Version of the copy that this device wrote last, or that the player has already made a choice about.</summary>
    private string OwnCopy
    {
        get => _preferences.GetString(OwnCopyKey);
        set
        {
            _preferences.Set(OwnCopyKey, value);

            // Flushed at once: if the value were lost, the player's own copy would look as if another device had written it.
            _preferences.Flush();
        }
    }

    private bool IsOn => serviceSettings.CloudServer.Length > 0 && applicationState.HasInternet;

    public void Initialize()
    {
        if (serviceSettings.CloudServer.Length == 0)
            return;

        applicationState.OnApplicationQuit.Subscribe(_ => Logout());
        authenticationController.OnStoreAuthenticate.Subscribe(_ => _signalStoreAuthenticateComplete.TrySetResult());
        if (remoteConfigController.IsInitialized)
            SignIn();
        else
            remoteConfigController.OnInitialized.Subscribe(_ => SignIn());
    }

    public string GetDeviceId() => deviceIdentity.Id;

    public void SaveCloudData(GameDataVo record)
    {
        if (!IsOn || _isWriteDataInProcess || _login is not null)
            return;

        // Serialized now, since the game changes the record while the request is running.
        var json = record.ToJson();
        var mission = record.MissionIndex;
        _ = WriteData(async () =>
        {
            if (_expectedVersion is null && !await CanReplaceCopy(mission))
                return null;

            GetLastSaveCloudData = record;
            return DataCompressor.ZipStr2Str(json);
        });
    }

    public void ClearCloudSave() => _ = WriteData(() =>
    {
        _expectedVersion = "";
        return Task.FromResult<string?>("");
    });

    public void UpdateAccountUserName(string userName)
    {
        if (Session is { IsExpired: false })
            Background.Watch(nameof(CloudDataController), Client!.UpdateAccountAsync(Session, userName));
    }

    public void AllowOverwritingCopy()
    {
        if (_loadedCopy is null)
            return;

        _copy = _loadedCopy;
        OwnCopy = _loadedCopy.Version;
        _expectedVersion = _loadedCopy.Version;
    }

    public async Task<GameDataVo?> LoadCloudData()
    {
        // Forgets the copy of the last call, for which the player hasn't made a choice.
        _copy = null;
        _loadedCopy = null;
        _expectedVersion = null;
        if (!IsOn)
            return null;

        using var _ = loop.AwaitOutsideWork();
        if (await Login(createProfileIfNot: false))
            _loadedCopy = await ReadData();
        return _loadedCopy?.Game;
    }

    /// <summary>
    /// Whether the copy on the server may be overwritten. If the player may want to keep it, it stays until they were asked,
    /// which happens at the next return to the home level.
    /// </summary>
    private async Task<bool> CanReplaceCopy(int mission)
    {
        var copy = await ReadData();
        if (copy is null || IsCopyNewer)
            return false;

        if (IsCopyFromOtherDevice || copy.Game?.MissionIndex > mission)
        {
            _copy = null;
            return false;
        }

        _expectedVersion = copy.Version;
        return true;
    }

    private void SignIn()
    {
        authenticationController.StoreAuthenticate();

        // Continue without the platform if it doesn't answer. The game is then saved under the account of the device.
        loop.Timers.AfterUnscaled(MaxSignInSeconds, () => _signalStoreAuthenticateComplete.TrySetResult());
    }

    /// <returns>Whether there is a session that can be used.</returns>
    private async Task<bool> Login(bool createProfileIfNot)
    {
        if (Session is { IsExpired: false } or { IsRefreshExpired: false })
            return true;

        try
        {
            await (_login ??= StartSession(createProfileIfNot));
        }
        finally
        {
            _login = null;
        }

        return Session is not null;
    }

    private async Task StartSession(bool createProfileIfNot)
    {
        Session = null;
        if (deviceIdentity.Secret.Length == 0)
            return;

        await _signalStoreAuthenticateComplete.Task;
        Client ??= new Client(new Uri(serviceSettings.CloudServer), serviceSettings.CloudServerKey, new HttpRequestAdapter(Http.CreateClient()))
        {
            Timeout = RequestTimeoutSeconds,
            GlobalRetryConfiguration = new RetryConfiguration(baseDelayMs: 200, maxRetries: 1),
        };
        var profile = authenticationController.HasAuthentication() ? authenticationController.StorePlayerProfile : null;
        Session = await new CloudAccount(Client, deviceIdentity.Secret, profile).Open(createProfileIfNot);
        Log.Info($"the login has opened a session: {Session is not null}");
    }

    /// <param name="getData">Returns the data to write, or null to write nothing.</param>
    private async Task WriteData(Func<Task<string?>> getData)
    {
        if (!IsOn || _isWriteDataInProcess)
            return;

        _isWriteDataInProcess = true;
        using var _ = loop.AwaitOutsideWork();
        try
        {
            if (!await Login(createProfileIfNot: true))
                return;

            var data = await getData();
            if (data is null)
                return;

            var envelope = new CloudData
            {
                UtcNow = loop.Clock.UtcNow,
                UseZip = true,
                Data = data,
                ApplicationVersion = $"{appVersionService.Version}",
            };
            _preferences.Set(SentCopyKey, GetSum(data));

            var answer = await Client!.WriteStorageObjectsAsync(Session, [new WriteStorageObject
            {
                Collection = COLLECTION,
                Key = KEY,
                Value = JsonConvert.SerializeObject(envelope, serializerSettings),
                PermissionRead = OwnerOnly,
                PermissionWrite = OwnerOnly,
                Version = _expectedVersion,
            }]);

            _copy = new Copy(answer.Acks.First().Version, null);
            OwnCopy = _copy.Version;
            _expectedVersion = _copy.Version;
            HasCompleteSaveCloudData = true;
            Log.Info("WriteData complete");
        }
        catch (Exception exception)
        {
            // Maybe the session has expired on the server or another device has written the copy, so the next write signs in
            // again and reads the copy first.
            Session = null;
            _expectedVersion = null;
            Log.Warning($"WriteData {CloudAccount.GetReason(exception)}");
        }
        finally
        {
            _isWriteDataInProcess = false;
        }
    }

    /// <returns>Null if the request failed.</returns>
    private async Task<Copy?> ReadData()
    {
        _copy = null;
        try
        {
            var answer = await Client!.ReadStorageObjectsAsync(Session,
                [new StorageObjectId { Collection = COLLECTION, Key = KEY, UserId = Session!.UserId }]);
            var storedObject = answer.Objects.FirstOrDefault();
            _copy = storedObject is null ? new Copy(NotYetStored, null) : ReadCopy(storedObject);
        }
        catch (Exception exception)
        {
            Session = null;
            Log.Error($"LoadCloudData error {CloudAccount.GetReason(exception)}");
        }

        return _copy;
    }

    /// <summary>
    /// Reads the saved game from the stored object. If it is unreadable, it is kept in the data folder, and the copy on the
    /// server may be overwritten.
    /// </summary>
    private Copy ReadCopy(IApiStorageObject storedObject)
    {
        var version = storedObject.Version;
        try
        {
            var envelope = JsonConvert.DeserializeObject<CloudData>(storedObject.Value);
            if (envelope is not { Data.Length: > 0 })
                return new Copy(version, null);

            // This device has written the copy, but the server's answer was lost, for example because the player has quit.
            if (version != OwnCopy && GetSum(envelope.Data) == _preferences.GetString(SentCopyKey))
                OwnCopy = version;

            // The saved game isn't read, since this version would lose all data that it doesn't know.
            if (IsNewer(envelope.ApplicationVersion))
                return new Copy(version, null, IsNewer: true);

            var game = envelope.UseZip
                ? SaveValidator.Unpack(envelope.Data, serializerSettings)
                : SaveValidator.Read(envelope.Data, serializerSettings);
            return IsNewer(game.ApplicationVersion) ? new Copy(version, null, IsNewer: true) : new Copy(version, game);
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            Log.Error($"LoadCloudData error {exception.Message}");
            SafeFile.Write(loop.Module<DataFolder>().Combine("cloud-copy.damaged"), Encoding.UTF8.GetBytes(storedObject.Value));
            return new Copy(version, null);
        }
    }

    private static string GetSum(string data) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(data)));

    private bool IsNewer(string? versionText) =>
        Version.TryParse(versionText, out var version) && version > appVersionService.Version;

    /// <summary>Ends the session, and waits for the request, since the program exits right afterwards.</summary>
    private void Logout()
    {
        if (Session is not { IsExpired: false } session)
            return;

        var logout = Task.Run(() => Client!.SessionLogoutAsync(session));
        Background.WaitFor(Task.WhenAny(logout, Task.Delay(LogoutMilliseconds)));
    }

    /// <param name="Version">Changes with every write.</param>
    /// <param name="Game">Null if there is no readable saved game.</param>
    private sealed record Copy(string Version, GameDataVo? Game, bool IsNewer = false);
}
