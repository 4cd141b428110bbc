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
    private readonly GameLoop _loop = new(new DateTime(2030, 3, 15, 14, 5, 9));
    private readonly Dictionary<string, string> _documents = [];
    private readonly LoopbackServer _server;
    private (int, string)? _trouble;

    public SaveStoreTests() => _server = new LoopbackServer(request =>
    {
        if (_trouble is { } trouble)
            return trouble;
        if (request.Path.EndsWith("/.json?shallow=true"))
        {
            return (200, JsonConvert.SerializeObject(_documents.Keys
                .Where(path => path.StartsWith(request.Path[..request.Path.IndexOf(".json")]))
                .ToDictionary(static path => Uri.UnescapeDataString(path.Split('/')[^1].Replace(".json", "")), static _ => true)));
        }

        if (request.Method == "PUT")
            _documents[request.Path] = request.Body;
        return (200, _documents.GetValueOrDefault(request.Path, "null"));
    });

    public void Dispose()
    {
        _server.Dispose();
        _loop.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_kept_is_listed_and_loaded_wherever_it_lies(bool isRemote)
    {
        var saves = Open(isRemote);
        saves.SaveDebug("../my #1: a/b", new GameDataVo { MissionIndex = 12 }, null);
        _loop.Module<DataFolder>();
        Level.Signals.Fire<SignalOpenSupport>();
        _loop.RunVirtual(0.1);
        var debug = Ids(saves.GetIdDebug);
        var support = Ids(saves.GetIdSupport);

        Assert.Equal("__/my #1: a/b".Replace('/', '_').Replace('#', '_'), debug);
        Assert.Matches(@"^\d+_\d+_\d+ [0-9a-f]{32} 03_15_2030 14:05:09$", support);
        Assert.Equal(12, Load(saves.LoadDebug, debug));
        Assert.Equal(5, Load(saves.LoadSupport, support));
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
        _trouble = (status, text);
        Assert.Equal(-1, Load(Open(isRemote: true).LoadSupport, "x"));
    }

    [Fact]
    public void A_store_that_takes_its_time_holds_nothing_up()
    {
        _trouble = (200, """{"Id":"x","Data":"{\"MissionIndex\":3,\"LevelVo\":{}}"}""");
        _server.Sleep();
        int? mission = null;
        Open(isRemote: true).LoadDebug("x", record => mission = record.MissionIndex, null);
        for (var i = 0; i < 10; i++)
            _loop.RunFrame(0.1);
        Assert.Null(mission);

        _server.Awake();
        _loop.RunVirtual(0.1);
        Assert.Equal(3, mission);
    }

    [Fact]
    public void Whatever_goes_wrong_with_an_answer_is_in_the_log()
    {
        _trouble = (200, """{"Id":"x","Data":"{\"MissionIndex\":3,\"LevelVo\":{}}"}""");
        Log.ToConsole = false;
        var errors = new List<string>();
        Log.Written += Hear;
        Open(isRemote: true).LoadDebug("x", static _ => throw new InvalidOperationException("no place for it"), null);
        _loop.RunVirtual(0.1);
        Log.Written -= Hear;
        Assert.Contains("no place for it", Assert.Single(errors));

        void Hear(LogRecord record)
        {
            if (record.Level == LogLevel.Exception)
                errors.Add(record.Text);
        }
    }

    private Container Level { get; set; } = null!;

    private string Ids(Action<Action<IReadOnlyCollection<string>>?, Action<HttpAnswer>?> list)
    {
        var found = "nobody answered";
        list(ids => found = string.Join('|', ids), answer => found = answer.Error);
        _loop.RunVirtual(0.1);
        return found;
    }

    private int Load(Action<string, Action<GameDataVo>?, Action<HttpAnswer>?> load, string id)
    {
        int? mission = null;
        load(id, record => mission = record.MissionIndex, _ => mission = -1);
        _loop.RunVirtual(0.1);
        return Assert.NotNull(mission);
    }

    private IFirebaseDataController Open(bool isRemote)
    {
        Level = new Container(_loop.Stage.Active);
        Level.Bind(new GameData(_loop.Module<Assets>()));
        Level.Bind(new JsonSerializerSettings());
        Level.Bind(Fake.For<IGameDataController>(
            (nameof(IGameDataController.GetLastGameData), new GameDataVo { MissionIndex = 5 })));
        Level.Bind(Fake.For<ITimeProvider>((nameof(ITimeProvider.UtcNow), _loop.Clock.UtcNow)));
        Level.Bind(Fake.For<ISceneController>((nameof(ISceneController.GetLastLevelName), "home")));
        Level.Bind(Fake.For<IPlayerService>());
        Level.Bind(Fake.For<IQuorvoKit>((nameof(IQuorvoKit.BuildVersion), "1")));
        Level.Bind<DeviceIdentity>();
        Level.Bind<IDocumentStore>(isRemote
            ? new RemoteDocumentStore(_server.Address.TrimEnd('/'), _loop.Module<Http>())
            : new FolderDocumentStore(_loop.Module<DataFolder>()));
        Level.Bind<FirebaseDataController>().Eager();
        Level.Start();
        return Level.Get<IFirebaseDataController>();
    }
}
