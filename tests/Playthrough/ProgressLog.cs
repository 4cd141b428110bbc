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
    private readonly HashSet<string> _known = [];
    private readonly List<MissionData> _rows;
    private long _coins;
    private (float X, float Z, long Wealth) _last;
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
        _lastMissionTime = SaveFolder.Played(loop);
        LastProgress = player.Now;
        _rows = player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas;
        _coins = player[GameData.REGULAR_COINS];
        WatchBuildings(isPrinted: false);
        WatchNews(isPrinted: false);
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
        {
            Missions = Record.MissionIndex;
            var now = SaveFolder.Played(_loop);
            var done = _rows[Missions - 1];
            var seconds = (now - _lastMissionTime).TotalSeconds;
            Print(FormattableString.Invariant($"mission {Missions} after {seconds:0} s"));
            Findings.NoteMission($"{Missions}, {done.MissionType} {done.ParamX}", seconds);

            // Mission rewards don't count as trade income.
            _coins += done.RewardCurrency == GameData.REGULAR_COINS ? done.RewardValue : 0;
            _lastMissionTime = now;
            _onMission(Missions);
        }

        WatchAdvertisements();
        if (!_loop.Clock.EveryThirtieths(30))
            return;

        // After the last island the index starts again.
        if (CountIslands() is var islands && islands > Islands)
            Print($"island {Islands = islands}");
        if (!_player.GetService<ISceneController>().IsTravelLevel)
            WatchBuildings(isPrinted: true);
        WatchNews(isPrinted: true);
        WatchTrade();
        WatchPauses();
    }

    /// <summary>Each level has an advertisement service of its own.</summary>
    private void WatchAdvertisements()
    {
        if (_player.GetService<IAdController>() is var ads && ads == _ads)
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

    private void WatchNews(bool isPrinted)
    {
        var news = _buildings.Keys.Concat(Record.InventoryItems.Values.Select(static item => item.Id))
            .Concat(Record.TechnologiesUpgrades.Values.Where(static lesson => lesson.level > 0).Select(static lesson => lesson.idSequence))
            .Append($"island {CountIslands()}");
        foreach (var one in news)
        {
            if (_known.Add(one) && isPrinted)
                Findings.NoteNews(one, SaveFolder.Played(_loop));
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

    private void WatchPauses()
    {
        var place = _player.HasHero ? _player.Hero.Transform.Position : default;
        var now = (place.X, place.Z, Record.Currencies.Values.Sum());
        _pauseSeconds = now == _last ? _pauseSeconds + 1 : 0;
        _last = now;
        if (_pauseSeconds > MaxPauseSeconds)
            Waited += TimeSpan.FromSeconds(1);
    }

    private void Print(string what)
    {
        LastProgress = _player.Now;
        var time = SaveFolder.Played(_loop);
        Console.WriteLine(FormattableString.Invariant($"{(int)time.TotalHours:00}:{time:mm\\:ss} {what}; ")
            + $"{_player["RegularCoins"]} coins, {_player.GetService<ArmyTransfer>().Soldiers().Count()} soldiers");
    }
}
