using System.Collections.Concurrent;
using AppVersion;
using Game.App;
using Game.Online;
using Game.Saves;
using Newtonsoft.Json;
using R3;

namespace Game.Tests.Online;

public sealed class CloudTests : IDisposable
{
    private const string ServerKey = "nobody-is-told";

    private readonly GameServer _server = new();
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly string _folder = Directory.CreateTempSubdirectory("cloud-").FullName;
    private readonly ConcurrentQueue<string> _log = [];
    private readonly Subject<Unit> _quit = new();
    private IPlayerProfile? _profile;

    public CloudTests()
    {
        _loop.Module<DataFolder>().Path = Path.Combine(_folder, "game");
        Log.Written += Listen;
    }

    private string Device => File.ReadAllText(Path.Combine(_folder, "game.device"));

    public void Dispose()
    {
        Log.Written -= Listen;
        _loop.Dispose();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void The_copy_comes_back_whole_and_two_quick_saves_are_one()
    {
        var cloud = Connect();
        cloud.SaveCloudData(Game(mission: 7));
        cloud.SaveCloudData(Game(mission: 8));
        _loop.RunVirtual(1);
        Assert.Equal(1, _server.Writes);
        Assert.True(cloud.HasCompleteSaveCloudData);
        Assert.Equal(7, Load(cloud)?.MissionIndex);

        cloud.ClearCloudSave();
        _loop.RunVirtual(1);
        Assert.Null(Load(cloud));
    }

    [Fact]
    public void A_player_who_quits_is_logged_out_before_the_program_ends()
    {
        Connect().SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);
        _quit.OnNext(Unit.Default);

        Assert.Equal(1, _server.Logouts);
    }

    [Fact]
    public void A_new_game_doesnt_replace_a_copy_that_is_further_on_before_the_player_was_asked()
    {
        Log.ToConsole = false;
        Connect().SaveCloudData(Game(mission: 40));
        _loop.RunVirtual(1);
        var nextRun = Connect();
        nextRun.SaveCloudData(Game(mission: 2));
        _loop.RunVirtual(1);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(40, Load(nextRun)?.MissionIndex);

        // The player hasn't been asked yet, and now the server doesn't answer.
        _server.Trouble = (500, "");
        Assert.Null(Load(nextRun));

        _server.Trouble = null;
        nextRun.SaveCloudData(Game(mission: 2));
        _loop.RunVirtual(1);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(40, Load(nextRun)?.MissionIndex);

        nextRun.LoadCloudData();
        _loop.RunVirtual(1);
        nextRun.AllowOverwritingCopy();
        nextRun.SaveCloudData(Game(mission: 3));
        _loop.RunVirtual(1);
        Assert.Equal(2, _server.Writes);
    }

    [Theory]
    [InlineData("", "", "DEVICE=new me=new")]
    [InlineData("old", "", "DEVICE=old me=old")]
    [InlineData("", "mine", "DEVICE=mine me=mine")]
    [InlineData("old", "mine", "DEVICE=mine me=mine")]
    public void Device_and_profile_lead_to_one_account(string ofDevice, string ofProfile, string expected)
    {
        _profile = new PlayerProfileGoogle("me", "Me");
        var cloud = Connect();
        var device = new DeviceIdentity(_loop).Secret;
        if (ofDevice.Length > 0)
            _server.Know(device, ofDevice);
        if (ofProfile.Length > 0)
            _server.Know("me", ofProfile);
        cloud.SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);

        Assert.Equal(expected, _server.Accounts.Replace(Device, "DEVICE"));
    }

    [Theory]
    [InlineData(500, "no")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"token":"nonsense"}""")]
    [InlineData(401, "")]
    public void A_server_in_trouble_costs_nothing_but_the_copy(int status, string text)
    {
        _server.Trouble = (status, text);
        var cloud = Connect();
        cloud.SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);
        Assert.Null(Load(cloud));

        _server.Trouble = null;
        cloud.SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);
        Assert.Equal(1, _server.Writes);
        Assert.DoesNotContain(_log, line => line.Contains(Device) || line.Contains(ServerKey) || line.Contains("Object reference"));
    }

    [Fact]
    public void A_server_that_takes_its_time_holds_nothing_up()
    {
        var cloud = Connect();
        _server.Sleep();
        cloud.SaveCloudData(Game(mission: 7));
        for (var i = 0; i < 10; i++)
            _loop.RunFrame(0.1);
        Assert.Equal(0, _server.Writes);
        Assert.False(cloud.HasCompleteSaveCloudData);

        _server.Awake();
        _loop.RunVirtual(1);
        Assert.Equal(7, Load(cloud)?.MissionIndex);
    }

    [Fact]
    public void An_expired_session_is_renewed()
    {
        _server.SessionEnd = 1;
        var cloud = Connect();
        cloud.SaveCloudData(Game(mission: 7));
        _loop.RunVirtual(1);

        Assert.Equal(7, Load(cloud)?.MissionIndex);
    }

    [Fact]
    public void A_session_that_the_server_has_forgotten_is_opened_anew()
    {
        Log.ToConsole = false;
        var cloud = Connect();
        _server.ForgetSessions(futureSessions: 1);
        SaveTwice(mission: 1);
        Assert.Equal(2, Load(cloud)?.MissionIndex);

        _server.ForgetSessions();
        SaveTwice(mission: 3);
        Assert.Equal(4, Load(cloud)?.MissionIndex);

        void SaveTwice(int mission)
        {
            for (var next = mission; next < mission + 2; next++)
            {
                cloud.SaveCloudData(Game(next));
                _loop.RunVirtual(1);
            }
        }
    }

    [Theory]
    [InlineData("nonsense")]
    [InlineData("""{"UseZip":true,"Data":"nonsense"}""")]
    [InlineData("""{"UseZip":false,"Data":"{\"MissionIndex\":-4,\"LevelVo\":{}}"}""")]
    [InlineData("""{"UseZip":false,"Data":"{\"MissionIndex\":4,\"LevelVo\":null}"}""")]
    public void A_copy_that_is_no_sound_game_is_none_but_kept(string value)
    {
        Log.ToConsole = false;
        var cloud = Connect();
        cloud.SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);
        _server.Objects["new"] = value;

        Assert.Null(Load(cloud));
        Assert.Equal(value, File.ReadAllText(Path.Combine(_folder, "game", "cloud-copy.damaged")));
    }

    [Fact]
    public void What_another_machine_has_written_stays_until_the_player_has_chosen()
    {
        Log.ToConsole = false;
        var cloud = Connect();
        Save(mission: 5);
        _server.Objects["new"] = """{"Data":"{\"MissionIndex\":2,\"LevelVo\":{}}"}""";
        Save(mission: 6);
        Save(mission: 7);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(2, Load(cloud)?.MissionIndex);
        Assert.True(cloud.IsCopyFromOtherDevice);

        cloud.AllowOverwritingCopy();
        Save(mission: 8);
        Assert.Equal(2, _server.Writes);
        Assert.Equal(8, Load(cloud)?.MissionIndex);
        Assert.False(cloud.IsCopyFromOtherDevice);

        void Save(int mission)
        {
            cloud.SaveCloudData(Game(mission));
            _loop.RunVirtual(1);
        }
    }

    [Fact]
    public void The_own_copy_is_recognized_even_if_the_answer_to_its_write_was_lost()
    {
        _server.LosesReceipts = true;
        Connect().SaveCloudData(Game(mission: 5));
        _loop.RunVirtual(1);
        _server.LosesReceipts = false;
        var nextRun = Connect();
        nextRun.SaveCloudData(Game(mission: 6));
        _loop.RunVirtual(1);

        Assert.Equal(2, _server.Writes);
        Assert.Equal(6, Load(nextRun)?.MissionIndex);
    }

    [Theory]
    [InlineData("""{"ApplicationVersion":"99.0","Data":"only that version can read this"}""")]
    [InlineData("""{"Data":"{\"ApplicationVersion\":\"99.0\",\"LevelVo\":{}}"}""")]
    public void The_copy_of_a_newer_version_is_neither_taken_nor_replaced(string copy)
    {
        var cloud = Connect();
        cloud.SaveCloudData(Game(mission: 1));
        _loop.RunVirtual(1);
        _server.Objects["new"] = copy;
        Assert.Null(Load(cloud));

        cloud.SaveCloudData(Game(mission: 2));
        _loop.RunVirtual(1);
        Assert.Equal(1, _server.Writes);
        Assert.True(cloud.IsCopyNewer);
    }

    private void Listen(LogRecord record) => _log.Enqueue(record.Text + record.StackTrace);

    private static GameDataVo Game(int mission) => new() { MissionIndex = mission };

    private GameDataVo? Load(ICloudDataController cloud)
    {
        GameDataVo? loaded = null;
        Ask();
        _loop.RunVirtual(1);
        return loaded;

        async void Ask() => loaded = await cloud.LoadCloudData();
    }

    /// <summary>Starts the game again on the same machine.</summary>
    private ICloudDataController Connect()
    {
        var project = new Container(_loop.Stage.Persistent);
        project.Bind(new ServiceSettings { CloudServer = _server.Address, CloudServerKey = ServerKey });
        project.Bind(new JsonSerializerSettings());
        project.Bind(Fake.For<IApplicationState>((nameof(IApplicationState.HasInternet), true),
            (nameof(IApplicationState.OnApplicationQuit), _quit)));
        project.Bind(Fake.For<IRemoteConfigController>((nameof(IRemoteConfigController.IsInitialized), true)));
        project.Bind(Fake.For<IAuthenticationController>(
            (nameof(IAuthenticationController.OnStoreAuthenticate), Observable.Return(true)),
            (nameof(IAuthenticationController.HasAuthentication), _profile is not null),
            (nameof(IAuthenticationController.StorePlayerProfile), _profile)));
        project.Bind<DeviceIdentity>();
        project.Bind<AppVersionService>();
        project.Bind<CloudDataController>().Eager();
        project.Start();
        return project.Get<ICloudDataController>();
    }
}
