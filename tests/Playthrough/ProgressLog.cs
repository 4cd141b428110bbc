using Content.Tests.Play;
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using R3;

namespace Playthrough;

/// <summary>Prints a line for each completed mission, new building level and conquered island, and measures idle time.</summary>
internal sealed class ProgressLog
{
    /// <summary>Longest pause that doesn't count as idle time, in seconds. Felling a tree takes as long.</summary>
    private const int MaxPauseSeconds = 5;

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly Action<int> _onMission;
    private readonly Dictionary<string, int> _buildings = [];

    /// <summary>Everything that the player has had: buildings, items, technologies and islands.</summary>
    private readonly HashSet<string> _possessions = [];

    private readonly List<MissionData> _missionRows;
    private long _coins;
    private (float X, float Z, long Wealth) _lastState;
    private IAdController? _ads;
    private int _pauseSeconds;
    private TimeSpan _lastMissionTime;

    /// <param name="onMission">
    /// Called in the frame in which a mission is completed, with the number of completed missions.
    /// </param>
    public ProgressLog(HomePlayer player, GameLoop loop, Action<int> onMission)
    {
        _player = player;
        _loop = loop;
        _onMission = onMission;
        Missions = Record.MissionIndex;
        Islands = CountIslands();
        _lastMissionTime = SaveFolder.GetPlayedTime(loop);
        LastProgress = player.Now;
        _missionRows = player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas;
        _coins = player[GameData.REGULAR_COINS];
        WatchBuildings(isPrinted: false);
        WatchNews(isCounted: false);
        loop.On(LoopPhase.EndOfFrame, Watch);
    }

    public int Missions { get; private set; }

    public int Islands { get; private set; }

    public int AllIslands => _player.GetService<ISceneController>().GetSceneOrder().Count;

    public Findings Findings { get; } = new();

    /// <summary>Game time at which the last line was printed, in seconds.</summary>
    public double LastProgress { get; private set; }

    /// <summary>Total idle time.</summary>
    public TimeSpan Waited { get; private set; }

    private GameDataVo Record => _player.GetService<IGameDataController>().CurrentGameData;

    private int CountIslands() => _player.GetService<ISceneController>().CurrentLevelIndex;

    private void Watch()
    {
        if (Record.MissionIndex != Missions)
            NoteMission();

        WatchAdvertisements();
        if (!_loop.Clock.EveryThirtieths(30))
            return;

        // After the last island the index starts again.
        var islands = CountIslands();
        if (islands > Islands)
        {
            Islands = islands;
            Print($"island {islands}");
        }

        if (!_player.GetService<ISceneController>().IsTravelLevel)
            WatchBuildings(isPrinted: true);
        WatchNews(isCounted: true);
        WatchTrade();
        WatchPauses();
    }

    private void NoteMission()
    {
        Missions = Record.MissionIndex;
        var now = SaveFolder.GetPlayedTime(_loop);
        var mission = _missionRows[Missions - 1];
        var seconds = (now - _lastMissionTime).TotalSeconds;
        Print(FormattableString.Invariant($"mission {Missions} after {seconds:0} s"));
        Findings.NoteMission($"{Missions}, {mission.MissionType} {mission.ParamX}", seconds);

        // Mission rewards don't count as trade income.
        if (mission.RewardCurrency == GameData.REGULAR_COINS)
            _coins += mission.RewardValue;
        _lastMissionTime = now;
        _onMission(Missions);
    }

    /// <summary>Each level has an advertisement service of its own.</summary>
    private void WatchAdvertisements()
    {
        var ads = _player.GetService<IAdController>();
        if (ads == _ads)
            return;

        _ads = ads;
        ads.OnShowInterstitialClose.Merge(ads.OnShowRewardCompleteSuccess).Subscribe(Print);
    }

    private void WatchBuildings(bool isPrinted)
    {
        foreach (var building in _player.All<BuildingView>())
        {
            var id = building.BuildingData.Id;
            if (building.Level <= _buildings.GetValueOrDefault(id))
                continue;

            _buildings[id] = building.Level;
            if (isPrinted)
                Print($"{id} {building.Level}");
        }
    }

    private void WatchNews(bool isCounted)
    {
        var items = Record.InventoryItems.Values.Select(static item => item.Id);
        var technologies = Record.TechnologiesUpgrades.Values.Where(static technology => technology.level > 0)
            .Select(static technology => technology.idSequence);
        foreach (var name in _buildings.Keys.Concat(items).Concat(technologies).Append($"island {CountIslands()}"))
        {
            var isNew = _possessions.Add(name);
            if (isNew && isCounted)
                Findings.NoteNews(name, SaveFolder.GetPlayedTime(_loop));
        }
    }

    /// <summary>
    /// Called once a second. Coins spent within the same second are missing, so the real income is a little higher.
    /// </summary>
    private void WatchTrade()
    {
        var coins = _player[GameData.REGULAR_COINS];
        if (!_player.GetService<ISceneController>().IsTravelLevel)
            Findings.NoteTrade(Math.Max(Record.PlayerLevel, 1), Math.Max(0, coins - _coins), 1 / 60.0, coins);
        _coins = coins;
    }

    /// <summary>Called once a second.</summary>
    private void WatchPauses()
    {
        var position = _player.HasHero ? _player.Hero.Transform.Position : default;
        var state = (position.X, position.Z, Record.Currencies.Values.Sum());
        _pauseSeconds = state == _lastState ? _pauseSeconds + 1 : 0;
        _lastState = state;
        if (_pauseSeconds > MaxPauseSeconds)
            Waited += TimeSpan.FromSeconds(1);
    }

    private void Print(string what)
    {
        LastProgress = _player.Now;
        var time = SaveFolder.GetPlayedTime(_loop);
        Console.WriteLine(FormattableString.Invariant($"{(int)time.TotalHours:00}:{time:mm\\:ss} {what}; ")
            + $"{_player[GameData.REGULAR_COINS]} coins, {_player.GetService<ArmyTransfer>().Soldiers().Count()} soldiers");
    }
}
