/*
 * Copies saved games to a document store for support, debugging and mission changes, and lists or
 * reads them back. Each public method picks an area and starts Put, List or Load, whose outcome
 * arrives through callbacks or the log instead of a return value. A save has to be written in the
 * form that the loader of its area expects: plain JSON for debug saves, compressed text for the
 * other two. Initialize has to run before SignalOpenSupport can trigger a support copy.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using AppVersion;
using Engine.Net;
using Game.App;
using Game.Saves;
using Game.Tables;
using Game.World;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Game.Online;

/// <inheritdoc/>
public sealed partial class FirebaseDataController(
    SignalBus signalBus,
    GameData gameData,
    IGameDataController gameDataController,
    JsonSerializerSettings serializerSettings,
    ITimeProvider timeProvider,
    ISceneController sceneController,
    IPlayerService playerService,
    IDocumentStore documentStore,
    DeviceIdentity deviceIdentity,
    IQuorvoKit quorvoKit)
    : IFirebaseDataController, IInitialize
{
    /// <summary>
    /// These names become the folder or the URL segment in the store, so copies saved under an
    /// earlier name are no longer listed or found after a change.
    /// </summary>
    public const string SUPPORT_COLLECTION = "SupportSaves";
    public const string DEBUG_COLLECTION = "DebugSaves";
    public const string AUTO_SAVE_COLLECTION = "AutoSaves";

    private readonly Subject<Unit> _onAutoSave = new();

    public Observable<Unit> OnAutoSave => _onAutoSave;

    /// <summary>The current time in UTC, in a readable format that doesn't depend on the system language.</summary>
    private string Now => timeProvider.UtcNow.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    private static string Version => AppVersionService.Text;

    public void Initialize() => signalBus.Subscribe<SignalOpenSupport>(SaveSupportData);

    public void SaveSupportData()
    {
        if (gameDataController.GetLastGameData() is not { } record)
            return;

        // Read once, because each use of Now asks the clock again and the id could then differ
        // from DateTime.
        var now = Now;
        var save = new SaveDataSupport
        {
            Id = ReplaceForbidden($"{Version} {deviceIdentity.Id} {now}"),
            DeviceId = deviceIdentity.Id,
            DateTime = now,
            AppVersion = Version,
            Platform = $"{Environment.OSVersion.Platform}",
            Scene = sceneController.GetLastLevelName,
            QuorvoKit = quorvoKit.BuildVersion,
            Data = DataCompressor.ZipStr2Str(record.ToJson()),
        };
        RunInBackground(Put(SUPPORT_COLLECTION, save.Id, save, response: null));
    }

    public void OnCurrentMissionChange(int missionNumber)
    {
        // The build type and the switch are tested first, so a build without automatic copies
        // doesn't ask for the record.
        if (gameData.buildType == EBuildType.Release || !GameData.IsAutoSaveMissionChangeEnable
            || gameDataController.GetLastGameData() is not { } record)
        {
            return;
        }

        var now = Now;
        // With version 1.2, level 5 and mission 3, the id starts with "1_2 Lvl5 Mission3". The
        // time at its end keeps repeated runs of a mission apart, down to the second.
        var save = new SaveAutoMissionChange
        {
            Id = ReplaceForbidden($"{Version} Lvl{playerService.Player.Level.CurrentValue} "
                + $"Mission{missionNumber} {now}"),
            Data = DataCompressor.ZipStr2Str(record.ToJson()),
            DateTime = now,
        };
        RunInBackground(Put(AUTO_SAVE_COLLECTION, save.Id, save, answer =>
        {
            if (answer.IsOk)
                _onAutoSave.OnNext(Unit.Default);
        }));
    }

    /// <summary>
    /// Data stays plain JSON here, which is why LoadDebug uses SaveValidator.Read and not Unpack.
    /// Change both together.
    /// </summary>
    public void SaveDebug(string saveName, GameDataVo record, Action<HttpAnswer>? response) =>
        RunInBackground(Put(DEBUG_COLLECTION, saveName, new SaveData { Id = saveName, Data = record.ToJson() }, response));

    public void GetIdDebug(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error) =>
        RunInBackground(List(DEBUG_COLLECTION, success, error));

    public void GetIdSupport(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error) =>
        RunInBackground(List(SUPPORT_COLLECTION, success, error));

    public void GetIdAutoSave(Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error) =>
        RunInBackground(List(AUTO_SAVE_COLLECTION, success, error));

    public void LoadDebug(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error) =>
        RunInBackground(Load(DEBUG_COLLECTION, id, SaveValidator.Read, success, error));

    public void LoadSupport(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error) =>
        RunInBackground(Load(SUPPORT_COLLECTION, id, SaveValidator.Unpack, success, error));

    public void LoadAutoSave(string id, Action<GameDataVo>? success, Action<HttpAnswer>? error) =>
        RunInBackground(Load(AUTO_SAVE_COLLECTION, id, SaveValidator.Unpack, success, error));

    /// <summary>Characters that the database doesn't allow in keys.</summary>
    [GeneratedRegex(@"[.$#\[\]/\p{Cc}]")]
    private static partial Regex Forbidden();

    /// <summary>
    /// The slashes of the date and the dots of the version become "_", while spaces and colons
    /// stay. Replacing twice changes nothing more, so Put can repeat it on finished ids.
    /// </summary>
    private static string ReplaceForbidden(string id) => Forbidden().Replace(id, "_");

    /// <summary>
    /// FolderDocumentStore returns completed tasks, so with it the callbacks run before the public
    /// method returns. With a remote store they can run later.
    /// </summary>
    private static void RunInBackground(Task work) => Background.Watch(nameof(FirebaseDataController), work);

    private async Task Put(string area, string id, object document, Action<HttpAnswer>? response)
    {
        // The key is cleaned but the Id in the document isn't: a debug save "a.b" is stored under
        // "a_b". Load cleans its id in the same way, so either spelling finds it.
        var answer = await documentStore.Put(area, ReplaceForbidden(id), JsonConvert.SerializeObject(document));
        if (!answer.IsOk)
            Log.Error($"the server hasn't saved the document in '{area}': {answer.Status} {answer.Error}");
        response?.Invoke(answer);
    }

    private async Task List(string area, Action<IReadOnlyCollection<string>>? success, Action<HttpAnswer>? error)
    {
        var answer = await documentStore.List(area);
        try
        {
            // The list of an empty area is the text "null".
            var ids = answer.IsOk ? JToken.Parse(answer.Text) : null;
            // A failed answer leaves ids null, which matches neither type and ends in the error
            // callback, as does an array. The text "null" parses to a token of type Null without
            // children, so success gets an empty list.
            if (ids?.Type is JTokenType.Object or JTokenType.Null)
            {
                success?.Invoke([.. ids.Children<JProperty>().Select(static id => id.Name)]);
                return;
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"the list of documents in '{area}' isn't valid JSON: {exception.Message}");
        }

        error?.Invoke(answer);
    }

    private async Task Load(string area, string id, Func<string?, JsonSerializerSettings, GameDataVo> read,
        Action<GameDataVo>? success, Action<HttpAnswer>? error)
    {
        var answer = await documentStore.Get(area, ReplaceForbidden(id));
        GameDataVo record;
        try
        {
            // A failed answer or a missing document gives null, which both readers reject with a
            // FormatException. The error callback can therefore receive an answer whose IsOk is
            // true.
            var data = answer.IsOk ? JsonConvert.DeserializeObject<SaveData>(answer.Text)?.Data : null;
            record = read(data, serializerSettings);
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            Log.Error($"the saved game '{id}' can't be loaded: {exception.Message}");
            error?.Invoke(answer);
            return;
        }

        // Called outside the try block, so that an exception from the callback isn't reported as
        // an unreadable save.
        success?.Invoke(record);
    }
}
