using AppVersion;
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
    IRemoteConfigController remoteConfigController, IAppVersionService appVersionService, GameLoop loop)
    : ICloudDataController, IInitialize
{
    private const string COLLECTION = "Saves";
    private const string KEY = "Save";
    private const string OwnCopyKey = "Cloud.OwnCopy";

    /// <summary>To the server: there must be none yet.</summary>
    private const string None = "*";
    private const int OnlyOwner = 1;
    private const int SecondsForAnswer = 8;
    private const float SecondsForSignIn = 10;
    private const int MillisecondsForLogout = 1000;

    private readonly TaskCompletionSource _signalStoreAuthenticateComplete = new();
    private readonly Preferences _preferences = loop.Module<Preferences>();
    private Task? _login;
    private Copy? _copy;
    private Copy? _loaded;

    /// <summary>The version that the next write may replace. The server refuses if another machine was faster.</summary>
    private string? _replaceable;
    private bool _isWriteDataInProcess;

    public ISession? Session { get; private set; }

    public IClient? Client { get; private set; }

    public bool IsCopyKnown => _copy is not null;

    public bool IsCopyForeign => _copy is { Game: not null } && _copy.Version != OwnCopy;

    public bool IsCopyNewer => _copy is { IsNewer: true };

    public bool HasCompleteSaveCloudData { get; private set; }

    public GameDataVo? GetLastSaveCloudData { get; private set; }

    /// <summary>The version that this game wrote last, or went on from.</summary>
    private string OwnCopy
    {
        get => _preferences.GetString(OwnCopyKey);
        set
        {
            _preferences.Set(OwnCopyKey, value);
            // Lost, it would make the player's own copy a stranger's.
            _preferences.Flush();
        }
    }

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
            if (_replaceable is null && !await MayReplace(mission))
                return null;
            GetLastSaveCloudData = record;
            return DataCompressor.ZipStr2Str(json);
        });
    }

    public void ClearCloudSave() => _ = Write(() =>
    {
        _replaceable = "";
        return Task.FromResult<string?>("");
    });

    public void ReplaceCopy()
    {
        if (_loaded is null)
            return;
        _copy = _loaded;
        OwnCopy = _loaded.Version;
        _replaceable = _loaded.Version;
    }

    public async Task<GameDataVo?> LoadCloudData()
    {
        // Whoever asks again hasn't dealt with the last answer.
        (_copy, _loaded, _replaceable) = (null, null, null);
        if (!IsOn)
            return null;
        using var _ = loop.AwaitOutsideWork();
        if (await Login(createProfileIfNot: false))
            _loaded = await Read();
        return _loaded?.Game;
    }

    /// <summary>A copy that the player may still want stays until he was asked, at his next homecoming.</summary>
    private async Task<bool> MayReplace(int mission)
    {
        if (await Read() is not { } copy || IsCopyNewer)
            return false;
        if (IsCopyForeign || copy.Game?.MissionIndex > mission)
        {
            _copy = null;
            return false;
        }

        _replaceable = copy.Version;
        return true;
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
        Log.Info($"Login has session = {Session is not null}");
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
            var envelope = new CloudData
            {
                UtcNow = loop.Clock.UtcNow,
                UseZip = true,
                Data = data,
                ApplicationVersion = $"{appVersionService.Version}",
            };
            var written = await Client!.WriteStorageObjectsAsync(Session, [new WriteStorageObject
            {
                Collection = COLLECTION,
                Key = KEY,
                Value = JsonConvert.SerializeObject(envelope, serializerSettings),
                PermissionRead = OnlyOwner,
                PermissionWrite = OnlyOwner,
                Version = _replaceable,
            }]);
            _copy = new Copy(written.Acks.First().Version, null);
            OwnCopy = _copy.Version;
            _replaceable = _copy.Version;
            HasCompleteSaveCloudData = true;
            Log.Info("WriteData complete");
        }
        catch (Exception exception)
        {
            // Whatever a broken answer makes the client throw, the game goes on. The server may have forgotten the session,
            // or another machine has written: the next time the copy is looked at first.
            Session = null;
            _replaceable = null;
            Log.Warning($"WriteData {exception.Message}");
        }
        finally
        {
            _isWriteDataInProcess = false;
        }
    }

    /// <returns>Null if the server doesn't tell.</returns>
    private async Task<Copy?> Read()
    {
        _copy = null;
        try
        {
            var found = await Client!.ReadStorageObjectsAsync(Session,
                [new StorageObjectId { Collection = COLLECTION, Key = KEY, UserId = Session!.UserId }]);
            _copy = found.Objects.FirstOrDefault() is { } copy ? Open(copy) : new Copy(None, null);
        }
        catch (Exception exception)
        {
            Session = null;
            Log.Error($"LoadCloudData error {exception.Message}");
        }

        return _copy;
    }

    /// <summary>One that nobody can read is as good as none.</summary>
    private Copy Open(IApiStorageObject copy)
    {
        try
        {
            if (JsonConvert.DeserializeObject<CloudData>(copy.Value) is not { Data.Length: > 0 } envelope)
                return new Copy(copy.Version, null);
            // Taken apart here, it would lose all that this version doesn't know.
            if (IsNewer(envelope.ApplicationVersion))
                return new Copy(copy.Version, null, IsNewer: true);
            var game = envelope.UseZip ? ForeignSave.Unpack(envelope.Data, serializerSettings)
                : ForeignSave.Read(envelope.Data, serializerSettings);
            return IsNewer(game.ApplicationVersion) ? new Copy(copy.Version, null, IsNewer: true) : new Copy(copy.Version, game);
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            Log.Error($"LoadCloudData error {exception.Message}");
            return new Copy(copy.Version, null);
        }
    }

    private bool IsNewer(string? version) =>
        Version.TryParse(version, out var written) && written > appVersionService.Version;

    /// <summary>The program ends right after it, and with it whatever isn't on its way yet.</summary>
    private void Logout()
    {
        if (Session is { IsExpired: false } session)
            Background.Finish(Task.WhenAny(Task.Run(() => Client!.SessionLogoutAsync(session)), Task.Delay(MillisecondsForLogout)));
    }

    /// <param name="Version">The server gives a new one with every write.</param>
    /// <param name="Game">Null if none can be taken from it.</param>
    private sealed record Copy(string Version, GameDataVo? Game, bool IsNewer = false);
}
