using Content.Tests.Play;
using Engine.Loop;
using Game.Battle;
using Game.Buildings;
using Game.Saves;
using Game.World;

namespace Playthrough;

/// <summary>Writes a line for each mission, building and island, and measures how long he only waits.</summary>
internal sealed class Chronicle
{
    /// <summary>Seconds without a step or a profit; a tree takes as long to fall.</summary>
    private const int ShortRest = 5;

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly Action<int> _onMission;
    private readonly Dictionary<string, int> _buildings = [];
    private (float X, float Z, long Wealth) _last;
    private int _rest;
    private TimeSpan _since;

    /// <param name="onMission">Called in the frame in which so many missions are done.</param>
    public Chronicle(HomePlayer player, GameLoop loop, Action<int> onMission)
    {
        (_player, _loop, _onMission) = (player, loop, onMission);
        (Missions, Islands, _since, LastProgress) = (Record.MissionIndex, CountIslands(), SaveFolder.Played(loop), player.Now);
        WatchBuildings(isTold: false);
        loop.On(LoopPhase.EndOfFrame, Watch);
    }

    public int Missions { get; private set; }

    public int Islands { get; private set; }

    public int AllIslands => _player.Ask<ISceneController>().GetSceneOrder().Count;

    /// <summary>The moment in which the last line was written.</summary>
    public double LastProgress { get; private set; }

    /// <summary>Since he began to write.</summary>
    public TimeSpan Waited { get; private set; }

    private GameDataVo Record => _player.Ask<IGameDataController>().CurrentGameData;

    /// <summary>After the last one they begin anew: then he has fought on more than lie behind him.</summary>
    private int CountIslands()
    {
        var next = _player.Ask<ISceneController>().CurrentLevelIndex;
        var fought = Record.CompleteLevelStarsCount.Count;
        return fought > next + 1 ? fought : next;
    }

    private void Watch()
    {
        if (Record.MissionIndex != Missions)
        {
            Missions = Record.MissionIndex;
            var now = SaveFolder.Played(_loop);
            Tell(FormattableString.Invariant($"mission {Missions} after {(now - _since).TotalSeconds:0} s"));
            _since = now;
            _onMission(Missions);
        }

        if (!_loop.Clock.EveryThirtieths(30))
            return;
        if (CountIslands() is var islands && islands != Islands)
            Tell($"island {Islands = islands}");
        if (!_player.Ask<ISceneController>().IsTravelLevel)
            WatchBuildings(isTold: true);
        WatchRest();
    }

    private void WatchBuildings(bool isTold)
    {
        foreach (var building in _player.All<BuildingView>())
        {
            var id = building.BuildingData.Id;
            if (building.Level <= _buildings.GetValueOrDefault(id))
                continue;
            _buildings[id] = building.Level;
            if (isTold)
                Tell($"{id} {building.Level}");
        }
    }

    private void WatchRest()
    {
        var place = _player.HasHero ? _player.Hero.Transform.Position : default;
        var now = (place.X, place.Z, Record.Currencies.Values.Sum());
        _rest = now == _last ? _rest + 1 : 0;
        _last = now;
        if (_rest > ShortRest)
            Waited += TimeSpan.FromSeconds(1);
    }

    private void Tell(string what)
    {
        LastProgress = _player.Now;
        var time = SaveFolder.Played(_loop);
        Console.WriteLine(FormattableString.Invariant($"{(int)time.TotalHours:00}:{time:mm\\:ss} {what}; ")
            + $"{_player["RegularCoins"]} coins, {_player.Ask<ArmyTransfer>().Soldiers().Count()} soldiers");
    }
}
