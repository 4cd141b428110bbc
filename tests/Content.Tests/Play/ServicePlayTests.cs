using System.Diagnostics.Tracing;
using Dao;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.UiViews.Console;
using Game.World;
using Logger;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Play;

/// <summary>The game and the services around it, as the settings file joins them.</summary>
public sealed class ServicePlayTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("services-").FullName;

    private string DataFolder => FolderOf("game");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Without_a_settings_file_nobody_outside_is_spoken_to()
    {
        using var wire = new Wire();
        Play(player =>
        {
            player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
            player.Press<UiSettingsView>(static window => window.ButtonSupport);
            player.WaitForScreen<UiNotificationOk>();
            // Nobody could do anything with it.
            Assert.DoesNotContain(player.Ask<DeviceIdentity>().Id, player.Screen<UiNotificationOk>()!.TextDescription.Value);
            Assert.Single(Directory.GetFiles(Path.Combine(DataFolder, "SupportSaves")));
            player.Press<UiNotificationOk>(static note => note.ButtonOk);
            player.Press<UiSettingsView>(static window => window.ButtonClose);
        });
        Assert.Empty(wire.Calls);
    }

    [Fact]
    public void With_one_tables_come_from_outside_and_events_and_copies_go_there()
    {
        var settings = Tables();
        settings["ads_data"] = """{"list":[{"Key":"ad_event_delay_time","Value":"77"}]}""";
        using var server = new LoopbackServer(request =>
            (200, request.Method == "GET" ? new JObject { ["game_settings"] = settings }.ToString() : "{}"));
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
            Assert.Equal(77, player.Ask<AdsData>().AdEventDelayTime);
            Assert.True(player.Ask<IRemoteLogger>().LogLevelMask.HasFlag(ELogLevel.Error));
        });
        Assert.NotEmpty(wire.Calls);
        var events = server.Requests.First(static request => request.Path == "/events").Body;
        Assert.Contains("\"app_loaded\"", events);
        Assert.Contains("LevelStarted", events);
        Assert.Contains(server.Requests,
            static request => request is { Method: "PUT" } && request.Path.StartsWith("/saves/SupportSaves/"));
    }

    [Fact]
    public void Who_has_a_copy_that_is_further_on_may_go_on_with_it()
    {
        using var server = new GameServer();
        Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" });
        var played = VersionedBytes.ConvertFromBytes(PlayedSaves.Read("mission-025"))!;
        server.Objects["mine"] = new JObject
        {
            ["Data"] = new GameDataVersionedByteDataConverter().FromBytes(played.Data)!.ToJson(),
        }.ToString();
        Play(player =>
        {
            server.Know(player.Ask<DeviceIdentity>().Secret, "mine");
            Assert.Null(player.Screen<UiChooseSaveView>());
        });
        Play(static player =>
        {
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveAlternative.ButtonChoose);
            // The clouds still close over the game that he leaves.
            player.Happen(() => player.Hero.DropLootInStackWithVisualClamp(
                new CurrencyAmount(player.Ask<GameData>().GetCurrencyData("Cake"), 6), player.Hero.Transform.Position));
            player.Play(20);
            // What was done already needs nobody.
            Assert.InRange(player.Ask<IMissionsController>().GetCurrentMissionIndex(), 25, 27);
            Assert.DoesNotContain("Cake", player.Ask<IGameDataController>().CurrentGameData.LevelVo.HeroLoad);
        });
        Play(static player => Assert.Null(player.Screen<UiChooseSaveView>()));
    }

    [Fact]
    public void A_server_that_was_down_is_asked_again_when_the_player_comes_home()
    {
        using var server = new GameServer { Trouble = (500, "") };
        Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" });
        server.Objects["mine"] = """{"Data":"{\"MissionIndex\":25,\"LevelVo\":{}}"}""";
        Play(player =>
        {
            server.Know(player.Ask<DeviceIdentity>().Secret, "mine");
            server.Trouble = null;
            player.Happen(() => player.Ask<ISceneController>().LoadGameLevel());
            player.Press<UiChooseSaveView>(static choice => choice.ChooseSaveCurrent.ButtonChoose, atMost: 30);
        });
    }

    [Fact]
    public void Two_machines_with_one_copy_lose_nothing_of_either_without_a_question()
    {
        using var server = new GameServer();
        foreach (var machine in (string[])["game", "other"])
            Write(new ServiceSettings { CloudServer = server.Address, CloudServerKey = "key" }, machine);
        Play(static player => Earn(player, gems: 100));
        // The key to the copy goes along to the other machine, where a game of its own has begun.
        File.Copy(DataFolder + ".device", FolderOf("other") + ".device");
        Play(static player =>
        {
            player.WaitForScreen<UiChooseSaveView>();
            // What he does while he is asked is kept too, and so is the copy.
            Earn(player, gems: 7);
        }, "other");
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
        Play(static player => Assert.Null(player.Screen<UiChooseSaveView>()));

        static void Earn(HomePlayer player, int gems)
        {
            var gameData = player.Ask<GameData>();
            (gameData.cloudSaveConditionMinPlayerLevel, gameData.cloudSaveParamMinDurationSeconds) = (0, 1);
            player.Give("Gem", gems);
            player.Play(20);
        }
    }

    private string FolderOf(string machine) => Path.Combine(_folder, machine);

    private void Write(ServiceSettings settings, string machine = "game")
    {
        Directory.CreateDirectory(FolderOf(machine));
        File.WriteAllText(Path.Combine(FolderOf(machine), ServiceSettings.FileName), JsonConvert.SerializeObject(settings));
    }

    /// <summary>What the game ships with, as a server would send it.</summary>
    private static JObject Tables()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);
        var gameData = assets.Get<GameData>(GameData.AssetPath);
        return new JObject(BalancePages.Remote.Select(page => new JProperty(page.Key, page.Export(gameData))));
    }

    /// <summary>Some minutes at home, and a question to the support.</summary>
    private void Play(Action<HomePlayer>? look = null, string machine = "game")
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        loop.Module<DataFolder>().Path = FolderOf(machine);
        using var player = new HomePlayer(loop);
        look?.Invoke(player);
        player.Happen(() => player.Ask<SignalBus>().Fire<SignalOpenSupport>());
        player.Play(60);
    }

    /// <summary>Hears every connection that this process begins.</summary>
    private sealed class Wire : EventListener
    {
        public List<string> Calls { get; } = [];

        protected override void OnEventSourceCreated(EventSource eventSource)
        {
            if (eventSource.Name is "System.Net.Sockets" or "System.Net.NameResolution")
                EnableEvents(eventSource, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs eventData)
        {
            if (eventData.EventName is "ConnectStart" or "ResolutionStart")
                Calls.Add($"{eventData.EventName} {string.Join(' ', eventData.Payload ?? [])}");
        }
    }
}
