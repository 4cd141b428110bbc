/*
 * Checks how the cloud copy of a saved game is written, protected and read back, using the real
 * controller against a local server. StartGame builds a new set of services over the same server,
 * data folder and device file, so calling it twice in a test plays a restart on one machine. Save
 * and Load start an operation and then run the loop for a virtual second, in which the answers are
 * handled. The tests judge the result by the server's counters, by the loaded mission number and
 * by the log. Whatever StartGame reads, such as the player's profile, must be set before it is
 * called.
 */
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
    /// <summary>
    /// Given to the game in its settings and later searched for in the log, where it must not turn
    /// up.
    /// </summary>
    private const string ServerKey = "secret-server-key";

    private readonly GameServer _server = new();
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly string _folder = Directory.CreateTempSubdirectory("cloud-").FullName;
    /// <summary>
    /// Filled by the handler of a static event, which may run on other threads; a plain list
    /// wouldn't bear that.
    /// </summary>
    private readonly ConcurrentQueue<string> _log = [];
    /// <summary>
    /// Stands for the end of the program: a value sent here reaches the services that listen to
    /// OnApplicationQuit.
    /// </summary>
    private readonly Subject<Unit> _quit = new();
    /// <summary>
    /// Null means that the player isn't signed in to a store. StartGame copies the value into its
    /// fakes, so a later change has no effect on a game that is already running.
    /// </summary>
    private IPlayerProfile? _profile;

    public CloudTests()
    {
        // The device file lies beside this folder and not in it: "game.device" next to "game".
        _loop.Module<DataFolder>().Path = Path.Combine(_folder, "game");
        Log.Written += AddToLog;
    }

    /// <summary>Id by which the server recognizes this device.</summary>
    private string DeviceId => File.ReadAllText(Path.Combine(_folder, "game.device"));

    public void Dispose()
    {
        // The event is static and would otherwise hold on to this object and go on filling its
        // queue after the test.
        Log.Written -= AddToLog;
        _loop.Dispose();
        _server.Dispose();
        // Comes last, when the loop whose modules work with these files has been disposed.
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void The_copy_comes_back_whole_and_two_quick_saves_are_one()
    {
        var cloud = StartGame();
        cloud.SaveCloudData(CreateGame(mission: 7));
        // The loop hasn't run since the first save, so that one is still under way. The expected
        // mission 7 shows that the first save is written and the second is dropped, not the other
        // way round.
        cloud.SaveCloudData(CreateGame(mission: 8));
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
        // The save makes the game log in, without which there would be nothing to log out from.
        Save(StartGame(), mission: 1);
        _quit.OnNext(Unit.Default);

        // No loop runs between the signal and this line, so the logout must have reached the
        // server when OnNext returns. After a real quit there would be no more frames to finish it
        // in.
        Assert.Equal(1, _server.Logouts);
    }

    [Fact]
    public void A_new_game_doesnt_replace_a_copy_that_is_further_on_before_the_player_was_asked()
    {
        Log.ToConsole = false;
        Save(StartGame(), mission: 40);

        var nextRun = StartGame();
        // Mission 2 is behind the copy with mission 40, so this save is held back and the number
        // of writes stays at 1.
        Save(nextRun, mission: 2);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(40, Load(nextRun)?.MissionIndex);

        // The player hasn't been asked yet, and now the server doesn't answer.
        _server.Trouble = (500, "");
        // A failed load must not count as having shown the copy to the player; the next save is
        // therefore still held back.
        Assert.Null(Load(nextRun));

        _server.Trouble = null;
        Save(nextRun, mission: 2);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(40, Load(nextRun)?.MissionIndex);

        nextRun.LoadCloudData();
        _loop.RunVirtual(1);
        // Lifts the protection after the copy was loaded. Mission 3 then replaces mission 40,
        // although it is lower.
        nextRun.AllowOverwritingCopy();
        Save(nextRun, mission: 3);
        Assert.Equal(2, _server.Writes);
    }

    /// <summary>
    /// An account that belongs to the profile wins over that of the device: with "old" and "mine",
    /// both end at "mine". If just one of them has an account, the other joins it, and if neither
    /// has, both get the server's new one.
    /// </summary>
    [Theory]
    [InlineData("", "", "DEVICE=new me=new")]
    [InlineData("old", "", "DEVICE=old me=old")]
    [InlineData("", "mine", "DEVICE=mine me=mine")]
    [InlineData("old", "mine", "DEVICE=mine me=mine")]
    public void Device_and_profile_lead_to_one_account(string deviceAccount, string profileAccount, string expected)
    {
        _profile = new PlayerProfileGoogle("me", "Me");
        var cloud = StartGame();
        // Yields the same identity that the game will use, so the account can exist on the server
        // before the first login.
        var device = new DeviceIdentity(_loop).Secret;
        if (deviceAccount.Length > 0)
            _server.AddAccount(device, deviceAccount);
        if (profileAccount.Length > 0)
            _server.AddAccount("me", profileAccount);

        Save(cloud, mission: 1);
        // The device id differs from run to run and is replaced with a fixed word to make the text
        // comparable.
        Assert.Equal(expected, _server.Accounts.Replace(DeviceId, "DEVICE"));
    }

    [Theory]
    [InlineData(500, "no")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"token":"nonsense"}""")]
    [InlineData(401, "")]
    public void The_game_goes_on_without_a_copy_if_the_server_fails(int status, string text)
    {
        _server.Trouble = (status, text);
        var cloud = StartGame();
        Save(cloud, mission: 1);
        Assert.Null(Load(cloud));

        _server.Trouble = null;
        Save(cloud, mission: 1);
        // The same running game recovers as soon as the server does, without a restart.
        Assert.Equal(1, _server.Writes);

        // The log contains neither secrets nor unexpected errors.
        Assert.All(_log, line =>
        {
            Assert.DoesNotContain(DeviceId, line);
            Assert.DoesNotContain(ServerKey, line);
            // Beginning of the message of a NullReferenceException. It would show that a bad
            // answer was stumbled over and not handled.
            Assert.DoesNotContain("Object reference", line);
        });
    }

    [Fact]
    public void A_slow_server_does_not_delay_the_game()
    {
        var cloud = StartGame();
        _server.HoldAnswers();
        cloud.SaveCloudData(CreateGame(mission: 7));
        // Ten frames go by while the answers are held back. Neither a write nor a completed save
        // may be reported in that time.
        for (var i = 0; i < 10; i++)
            _loop.RunFrame(0.1);
        Assert.Equal(0, _server.Writes);
        Assert.False(cloud.HasCompleteSaveCloudData);

        _server.SendAnswers();
        _loop.RunVirtual(1);
        Assert.Equal(7, Load(cloud)?.MissionIndex);
    }

    [Fact]
    public void An_expired_session_is_renewed()
    {
        _server.SessionEnd = 1;
        var cloud = StartGame();
        Save(cloud, mission: 7);

        Assert.Equal(7, Load(cloud)?.MissionIndex);
    }

    [Fact]
    public void A_session_that_the_server_has_forgotten_is_opened_anew()
    {
        Log.ToConsole = false;
        var cloud = StartGame();
        // Also affects a session that is yet to be opened, so the trouble starts with the first
        // login.
        _server.ForgetSessions(futureSessions: 1);
        Save(cloud, mission: 1);
        Save(cloud, mission: 2);
        // The result is checked after the second save and not after the first, so the test leaves
        // open whether the save that met the forgotten session got through.
        Assert.Equal(2, Load(cloud)?.MissionIndex);

        _server.ForgetSessions();
        Save(cloud, mission: 3);
        Save(cloud, mission: 4);
        Assert.Equal(4, Load(cloud)?.MissionIndex);
    }

    /// <summary>
    /// The rows fail at different depths: no JSON at all, data that can't be unzipped, a negative
    /// mission number, and a save without its level.
    /// </summary>
    [Theory]
    [InlineData("nonsense")]
    [InlineData("""{"UseZip":true,"Data":"nonsense"}""")]
    [InlineData("""{"UseZip":false,"Data":"{\"MissionIndex\":-4,\"LevelVo\":{}}"}""")]
    [InlineData("""{"UseZip":false,"Data":"{\"MissionIndex\":4,\"LevelVo\":null}"}""")]
    public void A_damaged_copy_is_not_loaded_but_kept_as_a_file(string value)
    {
        Log.ToConsole = false;
        var cloud = StartGame();
        Save(cloud, mission: 1);
        // "new" is the name of the account that the server gives to an unknown device, and the
        // copy is kept under it. Writing it here directly bypasses the game and doesn't raise the
        // count of writes.
        _server.Objects["new"] = value;

        Assert.Null(Load(cloud));
        // The file holds the text exactly as the server sent it, including its envelope, so
        // nothing is lost for a later rescue.
        Assert.Equal(value, File.ReadAllText(Path.Combine(_folder, "game", "cloud-copy.damaged")));
    }

    [Fact]
    public void What_another_machine_has_written_stays_until_the_player_has_chosen()
    {
        Log.ToConsole = false;
        var cloud = StartGame();
        Save(cloud, mission: 5);
        // Mission 2 is behind the game's own 5. The copy is still protected, so what counts is who
        // wrote it and not how far it is.
        _server.Objects["new"] = """{"Data":"{\"MissionIndex\":2,\"LevelVo\":{}}"}""";
        Save(cloud, mission: 6);
        Save(cloud, mission: 7);
        Assert.Equal(1, _server.Writes);
        Assert.Equal(2, Load(cloud)?.MissionIndex);
        Assert.True(cloud.IsCopyFromOtherDevice);

        cloud.AllowOverwritingCopy();
        Save(cloud, mission: 8);
        Assert.Equal(2, _server.Writes);
        Assert.Equal(8, Load(cloud)?.MissionIndex);
        // After the game's own write the copy counts as its own again.
        Assert.False(cloud.IsCopyFromOtherDevice);
    }

    [Fact]
    public void The_own_copy_is_recognized_even_if_the_server_never_confirmed_it()
    {
        // The copy arrives at the server, but the game gets no confirmation. It must still know
        // afterwards what it tried to write.
        _server.LosesReceipts = true;
        Save(StartGame(), mission: 5);

        _server.LosesReceipts = false;
        var nextRun = StartGame();
        Save(nextRun, mission: 6);

        // Nobody allowed overwriting here. If the restarted game took the copy for a foreign one,
        // the count would stay at 1.
        Assert.Equal(2, _server.Writes);
        Assert.Equal(6, Load(nextRun)?.MissionIndex);
    }

    /// <summary>
    /// The version can stand in the envelope or in the save inside it, and either is enough. In the
    /// first row the data can't even be parsed, so the version has to be looked at before the data.
    /// </summary>
    [Theory]
    [InlineData("""{"ApplicationVersion":"99.0","Data":"only that version can read this"}""")]
    [InlineData("""{"Data":"{\"ApplicationVersion\":\"99.0\",\"LevelVo\":{}}"}""")]
    public void The_copy_of_a_newer_version_is_neither_taken_nor_replaced(string copy)
    {
        var cloud = StartGame();
        Save(cloud, mission: 1);
        _server.Objects["new"] = copy;
        Assert.Null(Load(cloud));

        Save(cloud, mission: 2);
        Assert.Equal(1, _server.Writes);
        Assert.True(cloud.IsCopyNewer);
    }

    /// <summary>
    /// The stack trace is included so that the search for secrets covers it too.
    /// </summary>
    private void AddToLog(LogRecord record) => _log.Enqueue(record.Text + record.StackTrace);

    private static GameDataVo CreateGame(int mission) => new() { MissionIndex = mission };

    /// <summary>
    /// Doesn't tell whether the save succeeded; a caller has to look at the server or load the
    /// copy.
    /// </summary>
    private void Save(ICloudDataController cloud, int mission)
    {
        cloud.SaveCloudData(CreateGame(mission));
        _loop.RunVirtual(1);
    }

    /// <summary>
    /// Null means that there is no usable copy, or that loading took longer than the virtual
    /// second.
    /// </summary>
    private GameDataVo? Load(ICloudDataController cloud)
    {
        GameDataVo? loaded = null;
        StartLoading();
        _loop.RunVirtual(1);
        return loaded;

        // Started without waiting, because the loop on this same thread has to run for the answer
        // to arrive. Blocking on the task here would keep the loop from running.
        async void StartLoading() => loaded = await cloud.LoadCloudData();
    }

    /// <summary>Starts the game again on the same machine.</summary>
    private ICloudDataController StartGame()
    {
        var project = new Container(_loop.Stage.Persistent);
        project.Bind(new ServiceSettings { CloudServer = _server.Address, CloudServerKey = ServerKey });
        project.Bind(new JsonSerializerSettings());
        project.Bind(Fake.For<IApplicationState>((nameof(IApplicationState.HasInternet), true),
            (nameof(IApplicationState.OnApplicationQuit), _quit)));
        project.Bind(Fake.For<IRemoteConfigController>((nameof(IRemoteConfigController.IsInitialized), true)));
        // Observable.Return gives its value at once on subscribing, so the store's sign-in is
        // already over when the controller asks.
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
