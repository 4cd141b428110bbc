/*
 * Runs whole sessions of the game against local servers and checks what is downloaded, uploaded
 * and offered as a cloud save. Write puts a settings file into a machine's folder, and Play then
 * starts a game on that folder, hands the player to the test and ends with a call for support and
 * a minute of play. Several calls of Play with the same machine are successive sessions that share
 * saved games and identity, so their order is part of each test. Wire records the connections
 * opened meanwhile.
 */
using System.Diagnostics.Tracing;
using Dao;
using Game.App;
using Game.Balancing;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.UiViews.Console;
using Logger;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Play;

/// <summary>Runs the game together with the services that the settings file names.</summary>
public sealed class ServicePlayTests : IDisposable
{
    /// <summary>
    /// Each test has its own folder with a subfolder for each machine. It can be deleted in Dispose
    /// because Play has ended its game by then.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("services-").FullName;

    private string DataFolder => FolderOf("game");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Without_a_settings_file_the_game_opens_no_connections()
    {
        using var wire = new Wire();
        Play(player =>
        {
            player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
            player.Press<UiSettingsView>(static window => window.ButtonSupport);
            player.WaitForScreen<UiNotificationOk>();

            // Without a support service, the player couldn't do anything with the id.
            Assert.DoesNotContain(player.GetService<DeviceIdentity>().Id,
                player.Screen<UiNotificationOk>()!.TextDescription.Value);
            Assert.Single(Directory.GetFiles(Path.Combine(DataFolder, "SupportSaves")));
            player.Press<UiNotificationOk>(static note => note.ButtonOk);
            player.Press<UiSettingsView>(static window => window.ButtonClose);
        });
        // An empty list only proves something because the next test shows that the same listener
        // does record calls once there is a settings file.
        Assert.Empty(wire.Calls);
    }

    [Fact]
    public void With_a_settings_file_tables_are_downloaded_and_events_and_saved_games_uploaded()
    {
        var settings = Tables();
        // Replaces one of the shipped tables by a value of its own, so that 77 in the running game
        // can only come from the download. The server sends it as text, and the game has to read
        // it as a number.
        settings["ads_data"] = """{"list":[{"Key":"ad_event_delay_time","Value":"77"}]}""";
        using var server = new LoopbackServer(request =>
            (200, request.Method == "GET" ? new JObject { ["game_settings"] = settings }.ToString() : "{}"));
        // The four services share one server and differ only in their path, by which the checks
        // below tell their requests apart.
        Write(new ServiceSettings
        {
            RemoteConfig = server.Address + "settings",
            Analytics = server.Address + "events",
            SaveStore = server.Address + "saves",
            Errors = server.Address + "errors",
        });
        using var wire = new Wire();
        Play(static player =>
        {
            Assert.Equal(77, player.GetService<AdsData>().AdEventDelayTime);
            Assert.True(player.GetService<IRemoteLogger>().LogLevelMask.HasFlag(ELogLevel.Error));
        });
        Assert.NotEmpty(wire.Calls);

        var events = server.Requests.First(static request => request.Path == "/events").Body;
        Assert.Contains("\"app_loaded\"", events);
        Assert.Contains("LevelStarted", events);
        // This upload results from the call for support with which Play ends, so it can only be
        // checked after Play has returned.
        Assert.Contains(server.Requests,
            static request => request is { Method: "PUT" } && request.Path.StartsWith("/saves/SupportSaves/"));
    }

    [Fact]
    public void A_cloud_save_with_more_progress_can_be_continued()
    {
        using var server = new GameServer();
        Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" });
        // A bundled save from mission 25 serves as the cloud save. Its bytes are converted to JSON
        // text first, because the server keeps the game as a string under "Data".
        var played = VersionedBytes.ConvertFromBytes(BundledSaves.Read("mission-025"))!;
        server.Objects["mine"] = new JObject
        {
            ["Data"] = new GameDataVersionedByteDataConverter().FromBytes(played.Data)!.ToJson(),
        }.ToString();
        Play(player =>
        {
            // The secret of the device is only known once a game is running, so the account is
            // added during the first session. That session has already started without a cloud
            // save and must not offer a choice; the next one does.
            server.AddAccount(player.GetService<DeviceIdentity>().Secret, "mine");
            Assert.Null(player.Screen<UiChooseSaveView>());
        });
        Play(static player =>
        {
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveAlternative.ButtonChoose);

            // The loading screen is still closing over the old game.
            player.RunInFrame(() => player.LoadHero("Cake", 6));
            player.Play(20);

            // Missions that are already fulfilled complete themselves.
            Assert.InRange(player.GetService<IMissionsController>().GetCurrentMissionIndex(), 25, 27);
            // The hero loaded the cake in the old game while the loading screen was closing. It
            // must not end up in the save that was chosen.
            Assert.DoesNotContain("Cake", player.GetService<IGameDataController>().CurrentGameData.LevelVo.HeroLoad);
        });
        // The choice has been made and stored, so a third session must not ask again.
        Play(static player => Assert.Null(player.Screen<UiChooseSaveView>()));
    }

    [Fact]
    public void A_server_that_was_down_is_asked_again_when_the_player_comes_home()
    {
        // The server answers with status 500 while the game starts. The test adds the account,
        // clears Trouble and goes home again, which must repeat the question to the server without
        // a new session.
        using var server = new GameServer { Trouble = (500, "") };
        Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" });
        server.Objects["mine"] = """{"Data":"{\"MissionIndex\":25,\"LevelVo\":{}}"}""";
        Play(player =>
        {
            server.AddAccount(player.GetService<DeviceIdentity>().Secret, "mine");
            server.Trouble = null;
            player.RunInFrame(() => player.GetService<ISceneController>().LoadGameLevel());
            player.WaitForScreen<UiChooseSaveView>(atMost: 30);

            // The player leaves without an answer.
            player.Sail();
            player.RunInFrame(() => player.GetService<ISceneController>().LoadGameLevel());
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveCurrent.ButtonChoose, atMost: 30);
        });
    }

    [Fact]
    public void Two_machines_with_the_same_cloud_save_overwrite_nothing_without_asking()
    {
        using var server = new GameServer();
        foreach (var machine in (string[])["game", "other"])
            Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" }, machine);
        // The gems show whose save is in use. The first machine uploads 100; the other one earns
        // 7, keeps its own game and uploads 8. Back on the first machine, the player still has 100
        // until he takes the cloud save, and then has 8.
        Play(static player => Earn(player, gems: 100));

        // The key to the cloud save is copied to the other machine, where another game has already begun.
        File.Copy(DataFolder + ".device", FolderOf("other") + ".device");
        Play(static player =>
        {
            player.WaitForScreen<UiChooseSaveView>();

            // What the player does before he answers is kept, and so is the cloud save.
            Earn(player, gems: 7);
        }, "other");
        // The second session on this machine must ask again, because the first one ended without
        // an answer. The 7 gems from that time are still there.
        Play(static player =>
        {
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveCurrent.ButtonChoose);
            Assert.Equal(7, player["Gem"]);
            Earn(player, gems: 1);
        }, "other");
        Play(static player =>
        {
            player.WaitForScreen<UiChooseSaveView>();
            Assert.Equal(100, player["Gem"]);
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveAlternative.ButtonChoose);
            player.Play(20);
            Assert.Equal(8, player["Gem"]);
        });
        // After the choice, this machine and the cloud hold the same game, so there is nothing
        // left to ask.
        Play(static player => Assert.Null(player.Screen<UiChooseSaveView>()));

        // Lowers the conditions for a cloud save, so that twenty seconds are enough for an upload.
        // The values belong to the running game and have to be set again in each session.
        static void Earn(HomePlayer player, int gems)
        {
            var gameData = player.GetService<GameData>();
            gameData.cloudSaveConditionMinPlayerLevel = 0;
            gameData.cloudSaveParamMinDurationSeconds = 1;
            player.Give("Gem", gems);
            player.Play(20);
        }
    }

    /// <summary>
    /// The identity lies beside this folder and not in it: the test that copies it appends
    /// ".device" to the path without a separator.
    /// </summary>
    private string FolderOf(string machine) => Path.Combine(_folder, machine);

    private void Write(ServiceSettings settings, string machine = "game")
    {
        Directory.CreateDirectory(FolderOf(machine));
        File.WriteAllText(Path.Combine(FolderOf(machine), ServiceSettings.FileName), JsonConvert.SerializeObject(settings));
    }

    /// <summary>Returns the tables that the game ships with, in the format of a server.</summary>
    private static JObject Tables()
    {
        // This loop only serves to read the assets and ends with the method. GameContent has to be
        // added before the tables can be found.
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);
        var gameData = assets.Get<GameData>(GameData.AssetPath);
        return new JObject(BalancePages.Remote.Select(page => new JProperty(page.Key, page.GetExportData(gameData))));
    }

    /// <summary>Plays for a minute and contacts the support.</summary>
    private void Play(Action<HomePlayer>? look = null, string machine = "game")
    {
        // The folder must be set before the player is created, since the game reads its settings
        // and saved games from there as it starts. At the end, the player is disposed before the
        // loop.
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        loop.Module<DataFolder>().Path = FolderOf(machine);
        using var player = new HomePlayer(loop);
        look?.Invoke(player);
        player.RunInFrame(() => player.GetService<SignalBus>().Fire<SignalOpenSupport>());
        player.Play(60);
    }

    /// <summary>Records every connection that this process opens.</summary>
    private sealed class Wire : EventListener
    {
        /// <summary>
        /// C# runs this initializer before the constructor of EventListener, so the list already
        /// exists if sources are reported or events arrive during construction.
        /// </summary>
        public List<string> Calls { get; } = [];

        protected override void OnEventSourceCreated(EventSource eventSource)
        {
            // Only the runtime's own sources for sockets and name lookups are enabled; others stay
            // silent.
            if (eventSource.Name is "System.Net.Sockets" or "System.Net.NameResolution")
                EnableEvents(eventSource, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs eventData)
        {
            // Counts the start of a connection or lookup, so that even an attempt that fails is
            // recorded.
            if (eventData.EventName is "ConnectStart" or "ResolutionStart")
                Calls.Add($"{eventData.EventName} {string.Join(' ', eventData.Payload ?? [])}");
        }
    }
}
