/*
 * Checks that saves for debugging and for support can be stored, listed and loaded, from a local
 * folder as well as from a remote document database. StartLevel builds the services over one of
 * the two stores, and Answer plays the database by keeping documents in a dictionary. The stores
 * reply through callbacks, so LoadIds and Load run the loop briefly and turn the outcome into a
 * plain value. A test can set _fixedAnswer to bypass the dictionary and imitate a broken or
 * foreign server.
 */
using Engine.Net;
using Game.App;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using Newtonsoft.Json;

namespace Game.Tests.Online;

public sealed class SaveStoreTests : IDisposable
{
    /// <summary>
    /// The time is chosen so that month, day, hour, minute and second all differ, which reveals a
    /// mix-up in the support id.
    /// </summary>
    private readonly GameLoop _loop = new(new DateTime(2030, 3, 15, 14, 5, 9));
    /// <summary>
    /// Bodies of the PUT requests under their request path, which still has its escapes and its
    /// ".json" ending.
    /// </summary>
    private readonly Dictionary<string, string> _documents = [];
    private readonly LoopbackServer _server;
    /// <summary>
    /// Set by StartLevel and not by the constructor, so it must not be used before that call.
    /// </summary>
    private Container _level = null!;

    /// <summary>If set, the status and text that every request receives.</summary>
    private (int, string)? _fixedAnswer;

    public SaveStoreTests() => _server = new LoopbackServer(Answer);

    public void Dispose()
    {
        _server.Dispose();
        _loop.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Saves_are_listed_and_loaded_from_a_folder_or_a_server(bool isRemote)
    {
        var saves = StartLevel(isRemote);
        saves.SaveDebug("../my #1: a/b", new GameDataVo { MissionIndex = 12 }, response: null);
        // Makes the controller store the last game data, which the fake gives as mission 5. Load
        // finds that number again below.
        _level.Signals.Fire<SignalOpenSupport>();
        _loop.RunVirtual(0.1);
        var debugId = LoadIds(saves.GetIdDebug);
        var supportId = LoadIds(saves.GetIdSupport);

        // Dots, slashes and "#" become underscores, while spaces and the colon stay: "../" turns
        // into "___" and "a/b" into "a_b". The name therefore can't lead out of its folder, and it
        // is the same in both stores.
        Assert.Equal("___my _1: a_b", debugId);
        Assert.Matches(@"^\d+_\d+_\d+ [0-9a-f]{32} 03_15_2030 14:05:09$", supportId);
        Assert.Equal(12, Load(saves.LoadDebug, debugId));
        Assert.Equal(5, Load(saves.LoadSupport, supportId));
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(401, "{}")]
    [InlineData(200, "null")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"Id":"x","Data":"nonsense"}""")]
    public void Each_request_ends_in_success_or_error(int status, string text)
    {
        Log.ToConsole = false;
        _fixedAnswer = (status, text);
        // Load gives -1 if the error callback ran. In the last row the envelope is fine and just
        // the save in it is unreadable, which has to count as an error as well.
        Assert.Equal(-1, Load(StartLevel(isRemote: true).LoadSupport, "x"));
    }

    [Fact]
    public void A_slow_store_does_not_delay_the_game()
    {
        _fixedAnswer = (200, """{"Id":"x","Data":"{\"MissionIndex\":3,\"LevelVo\":{}}"}""");
        _server.HoldAnswers();
        int? mission = null;
        StartLevel(isRemote: true).LoadDebug("x", record => mission = record.MissionIndex, error: null);
        for (var i = 0; i < 10; i++)
            _loop.RunFrame(0.1);
        // Still null after ten frames, so neither did the call wait for the answer nor was the
        // callback run without one.
        Assert.Null(mission);

        _server.SendAnswers();
        _loop.RunVirtual(0.1);
        Assert.Equal(3, mission);
    }

    [Fact]
    public void An_error_in_the_callback_is_in_the_log()
    {
        _fixedAnswer = (200, """{"Id":"x","Data":"{\"MissionIndex\":3,\"LevelVo\":{}}"}""");
        // Must exist before the request, as the exception arises while the loop is running.
        using var log = new LogRecorder();
        StartLevel(isRemote: true).LoadDebug("x", static _ => throw new InvalidOperationException("no place for it"),
            error: null);
        _loop.RunVirtual(0.1);

        // The exception of a caller's callback must not escape from the loop or vanish, but end up
        // in the log once.
        var exception = Assert.Single(log.Records, static record => record.Level == LogLevel.Exception);
        Assert.Contains("no place for it", exception.Text);
    }

    /// <summary>Answers as the database does: with a document, or with the ids of all documents in a folder.</summary>
    private (int, string) Answer(LoopbackServer.Request request)
    {
        if (_fixedAnswer is { } fixedAnswer)
            return fixedAnswer;

        if (request.Path.EndsWith("/.json?shallow=true"))
        {
            // Cuts the request down to its folder: "/a/.json?shallow=true" becomes "/a/", with
            // which the stored paths are then compared.
            var folder = request.Path[..request.Path.IndexOf(".json")];
            // Takes the last part of each path, without its ending and escapes: "/a/x%20y.json"
            // gives "x y". The ids are sent as the keys of an object whose values are all true,
            // which is the form of a shallow answer.
            var ids = _documents.Keys
                .Where(path => path.StartsWith(folder))
                .Select(static path => Uri.UnescapeDataString(path.Split('/')[^1].Replace(".json", "")));
            return (200, JsonConvert.SerializeObject(ids.ToDictionary(static id => id, static _ => true)));
        }

        // A stored document is also the answer to its own PUT, since the code goes on to the
        // lookup below.
        if (request.Method == "PUT")
            _documents[request.Path] = request.Body;

        // The JSON word null is what the database replies for a path without a document, with
        // status 200 and not with an error.
        return (200, _documents.GetValueOrDefault(request.Path, "null"));
    }

    private string LoadIds(Action<Action<IReadOnlyCollection<string>>?, Action<HttpAnswer>?> loadIds)
    {
        // Stays if neither callback runs, so a lost answer shows up in the comparison as readable
        // text.
        var result = "no answer";
        loadIds(ids => result = string.Join('|', ids), answer => result = answer.Error);
        _loop.RunVirtual(0.1);
        return result;
    }

    private int Load(Action<string, Action<GameDataVo>?, Action<HttpAnswer>?> load, string id)
    {
        int? mission = null;
        load(id, record => mission = record.MissionIndex, _ => mission = -1);
        _loop.RunVirtual(0.1);
        // Fails the test if neither callback has run. This is what proves that a request comes to
        // an end.
        return Assert.NotNull(mission);
    }

    private IFirebaseDataController StartLevel(bool isRemote)
    {
        _level = new Container(_loop.Stage.Active);
        _level.Bind(new GameData(_loop.Module<Assets>()));
        _level.Bind(new JsonSerializerSettings());
        _level.Bind(Fake.For<IGameDataController>(
            (nameof(IGameDataController.GetLastGameData), new GameDataVo { MissionIndex = 5 })));
        // The time is read once, here, and then stands still. The support id can thus be compared
        // to the second, although the loop has moved on.
        _level.Bind(Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), _loop.Clock.UtcNow)));
        _level.Bind(Fake.For<ISceneController>((nameof(ISceneController.GetLastLevelName), "home")));
        _level.Bind(Fake.For<IPlayerService>());
        _level.Bind(Fake.For<IQuorvoKit>((nameof(IQuorvoKit.BuildVersion), "1")));
        _level.Bind<DeviceIdentity>();
        // The rest of the level is the same for both stores. The closing slash is removed from the
        // address, as the paths bring their own.
        _level.Bind<IDocumentStore>(isRemote
            ? new RemoteDocumentStore(_server.Address.TrimEnd('/'), _loop.Module<Http>())
            : new FolderDocumentStore(_loop.Module<DataFolder>()));
        _level.Bind<FirebaseDataController>().Eager();
        _level.Start();
        return _level.Get<IFirebaseDataController>();
    }
}
