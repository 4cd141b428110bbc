/*
 * Checks which properties the remote logger attaches to its records during a level and after it. A
 * project container runs the logger, which sends to a loopback server, and a child container adds
 * RemoteLoggerCustomProperties for the time of the level. One error is logged before the child is
 * disposed and one after, and the bodies of the two requests are compared.
 */
using Core;
using Game.Levels;
using Game.Missions;
using Game.Online;
using Game.Tables;
using Game.World;
using Logger;
using Newtonsoft.Json.Linq;
using R3;

namespace Game.Tests.Levels;

public sealed class RemoteLoggerCustomPropertiesTests
{
    private readonly ReactiveProperty<int> _playerLevel = new(3);

    [Fact]
    public void Records_tell_how_far_the_player_is_as_long_as_a_level_runs()
    {
        using var collector = new LoopbackServer();
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        // Added before the project starts, as the records take their build id from it.
        loop.Module<Assets>().Add(nameof(BundleVersionHolder), new BundleVersionHolder("1.2.3 test"));
        var project = new Container(loop.Stage.Persistent);
        project.Install(new RemoteLoggerInstaller(new Template<RemoteLogger>("logger", () => new SceneObject
        {
            Components = { new RemoteLogger { Host = collector.Address, Source = "test" } },
        })));
        project.Start();

        var level = new Container(loop.Stage.Active, project);
        level.Bind(new GameData(loop.Module<Assets>()));
        level.Bind(Fake.For<IPlayerService>((nameof(IPlayerService.Player),
            Fake.For<IPlayer>((nameof(IPlayer.Level), _playerLevel)))));
        level.Bind(Fake.For<IMissionsController>());
        level.Bind(Fake.For<IQuorvoKit>());
        level.Bind<RemoteLoggerCustomProperties>();
        level.Start();
        loop.RunVirtual(0.1);

        Log.ToConsole = false;
        // Changed after the level has started, so the record must carry the current value 4 and
        // not the initial 3.
        _playerLevel.Value = 4;
        Log.Error("in the level");
        level.Dispose();
        Log.Error("between levels");
        // Gives the logger time to send both records before the requests are read.
        loop.RunVirtual(0.1);

        var records = collector.Requests.Select(request => JObject.Parse(request.Body)).ToList();
        Assert.Equal("1.2.3 test", (string?)records[0]["buildId"]);
        Assert.Equal("4", (string?)records[0]["playerLevel"]);
        // The missions controller is a bare fake without a current mission, and the record says so
        // with -1.
        Assert.Equal("-1", (string?)records[0]["missionLevel"]);
        Assert.Equal("empty", (string?)records[0]["scene"]);

        // Between levels, the seven properties of a level are missing.
        Assert.Equal(records[0].Count - 7, records[1].Count);
    }
}
