using System.Security.Cryptography;
using System.Text;
using AppVersion;
using Game.App;
using Game.Saves;
using Nakama;
using Newtonsoft.Json;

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
    private const string OwnVersionKey = "Cloud.OwnCopy";
    private const string SentHashKey = "Cloud.SentCopy";

    /// <summary>
    /// Version of an object that doesn't exist yet. When writing, the server refuses it if there is an object by now.
    /// </summary>
    private const string NotYetStored = "*";

    private const int OwnerOnly = 1;

    private readonly Preferences _preferences = loop.Module<Preferences>();

    private readonly CloudLogin _login = new(serviceSettings, deviceIdentity, applicationState, authenticationController,
        remoteConfigController, loop);

    /// <summary>The copy on the server after the last request. Null if its state isn't known.</summary>
    private Copy? _copy;

    /// <summary>The copy that was loaded last, about which the player may have to make a choice.</summary>
    private Copy? _loadedCopy;

    /// <summary>
    /// Version that the copy must still have to be overwritten. Otherwise another device has written it in the meantime,
    /// and the server refuses. Null if the copy has to be read first, empty to overwrite any version.
    /// </summary>
    private string? _expectedVersion;

    private bool _isWriteDataInProcess;

    public ISession? Session => _login.Session;

    public IClient? Client => _login.Client;

    public bool IsCopyKnown => _copy is not null;

    public bool IsCopyFromOtherDevice => _copy is { Game: not null } && _copy.Version != OwnVersion;

    public bool IsCopyNewer => _copy is { IsNewer: true };

    public bool HasCompleteSaveCloudData { get; private set; }

    public GameDataVo? GetLastSaveCloudData { get; private set; }

    /// <summary>Version of the copy that this device wrote last, or that the player has already made a choice about.</summary>
    private string OwnVersion
    {
        get => _preferences.GetString(OwnVersionKey);
        set
        {
            _preferences.Set(OwnVersionKey, value);

            // Flushed at once: if the value were lost, the player's own copy would look as if another device had written it.
            _preferences.Flush();
        }
    }

    private bool IsOn => serviceSettings.CloudServer.Length > 0 && applicationState.HasInternet;

    public void Initialize()
    {
        if (serviceSettings.CloudServer.Length > 0)
            _login.Initialize();
    }

    public string GetDeviceId() => deviceIdentity.Id;

    public void SaveCloudData(GameDataVo record)
    {
        if (!IsOn || _isWriteDataInProcess || _login.IsOpening)
            return;

        // Serialized now, since the game changes the record while the request is running.
        var json = record.ToJson();
        var missionIndex = record.MissionIndex;
        _ = WriteData(async () =>
        {
            if (_expectedVersion is null && !await TryAllowOverwriting(missionIndex))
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
        OwnVersion = _loadedCopy.Version;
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
        if (await _login.Open(createProfileIfNot: false))
            _loadedCopy = await ReadData();
        return _loadedCopy?.Game;
    }

    /// <summary>
    /// Reads the copy on the server, and allows the next write to replace it. If the player may want to keep the copy, it
    /// stays until they were asked, which happens at the next return to the home level.
    /// </summary>
    /// <param name="missionIndex">Progress of the game that would replace the copy.</param>
    private async Task<bool> TryAllowOverwriting(int missionIndex)
    {
        var copy = await ReadData();
        if (copy is null || IsCopyNewer)
            return false;

        if (IsCopyFromOtherDevice || copy.Game?.MissionIndex > missionIndex)
        {
            _copy = null;
            return false;
        }

        _expectedVersion = copy.Version;
        return true;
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
            if (!await _login.Open(createProfileIfNot: true))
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
            _preferences.Set(SentHashKey, GetHash(data));

            var storedObject = new WriteStorageObject
            {
                Collection = COLLECTION,
                Key = KEY,
                Value = JsonConvert.SerializeObject(envelope, serializerSettings),
                PermissionRead = OwnerOnly,
                PermissionWrite = OwnerOnly,
                Version = _expectedVersion,
            };
            var answer = await Client!.WriteStorageObjectsAsync(Session, [storedObject]);

            _copy = new Copy(answer.Acks.First().Version);
            OwnVersion = _copy.Version;
            _expectedVersion = _copy.Version;
            HasCompleteSaveCloudData = true;
            Log.Info("WriteData complete");
        }
        catch (Exception exception)
        {
            // Maybe the session has expired on the server or another device has written the copy, so the next write signs in
            // again and reads the copy first.
            _login.Forget();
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
            _copy = storedObject is null ? new Copy(NotYetStored) : ReadCopy(storedObject);
        }
        catch (Exception exception)
        {
            _login.Forget();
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
                return new Copy(version);

            // This device has written the copy, but the server's answer was lost, for example because the player has quit.
            if (version != OwnVersion && GetHash(envelope.Data) == _preferences.GetString(SentHashKey))
                OwnVersion = version;

            // The saved game isn't read, since this version would lose all data that it doesn't know.
            if (IsNewer(envelope.ApplicationVersion))
                return new Copy(version, IsNewer: true);

            var game = envelope.UseZip
                ? SaveValidator.Unpack(envelope.Data, serializerSettings)
                : SaveValidator.Read(envelope.Data, serializerSettings);
            return IsNewer(game.ApplicationVersion) ? new Copy(version, IsNewer: true) : new Copy(version, game);
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            Log.Error($"LoadCloudData error {exception.Message}");
            SafeFile.Write(loop.Module<DataFolder>().Combine("cloud-copy.damaged"), Encoding.UTF8.GetBytes(storedObject.Value));
            return new Copy(version);
        }
    }

    private static string GetHash(string data) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(data)));

    private bool IsNewer(string? versionText) =>
        Version.TryParse(versionText, out var version) && version > appVersionService.Version;

    /// <param name="Version">Changes with every write.</param>
    /// <param name="Game">Null if there is no readable saved game.</param>
    private sealed record Copy(string Version, GameDataVo? Game = null, bool IsNewer = false);
}
