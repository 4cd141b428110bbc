/*
 * Hooks into the end of each frame and turns changes in the save record into console lines,
 * figures for Findings and a sum of idle time. The constructor first takes in the present state
 * silently, so that only later changes are reported. Missions and the advertisement service are
 * checked in each frame, the rest at a slower tick. Each check compares the game with what the
 * previous one left in the fields.
 */
using Content.Tests.Play;
using Game.Battle;
using Game.Buildings;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Playthrough;

/// <summary>Writes a line for each mission, building and island, and measures how long he only waits.</summary>
internal sealed class Chronicle
{
    /// <summary>Seconds without a step or a profit; a tree takes as long to fall.</summary>
    private const int ShortRest = 5;

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly Action<int> _onMission;
    /// <summary>
    /// Highest level seen for each building id. WatchNews also reads the keys.
    /// </summary>
    private readonly Dictionary<string, int> _buildings = [];
    private readonly HashSet<string> _known = [];
    private readonly List<MissionData> _rows;
    /// <summary>
    /// Coins at the last look, raised by mission rewards since then, so that the difference to the
    /// purse leaves only trade.
    /// </summary>
    private long _coins;
    private (float X, float Z, long Wealth) _last;
    private IAdController? _ads;
    private int _rest;
    private TimeSpan _since;

    /// <param name="onMission">Called in the frame in which so many missions are done.</param>
    public Chronicle(HomePlayer player, GameLoop loop, Action<int> onMission)
    {
        (_player, _loop, _onMission) = (player, loop, onMission);
        (Missions, Islands, _since, LastProgress) = (Record.MissionIndex, CountIslands(), SaveFolder.Played(loop), player.Now);
        _rows = player.Ask<GameData>().GetDataBase<MissionsData>().MissionsDatas;
        _coins = player[GameData.REGULAR_COINS];
        // Buildings come before news, because WatchNews takes the building ids from what is stored
        // here. In the other order, buildings that already stand would later be noted as news.
        WatchBuildings(isTold: false);
        WatchNews(isTold: false);
        loop.On(LoopPhase.EndOfFrame, Watch);
    }

    public int Missions { get; private set; }

    /// <summary>
    /// Rises with the level index but doesn't follow it when it falls.
    /// </summary>
    public int Islands { get; private set; }

    public int AllIslands => _player.Ask<ISceneController>().GetSceneOrder().Count;

    public Findings Findings { get; } = new();

    /// <summary>The moment in which the last line was written.</summary>
    public double LastProgress { get; private set; }

    /// <summary>Since he began to write.</summary>
    public TimeSpan Waited { get; private set; }

    private GameDataVo Record => _player.Ask<IGameDataController>().CurrentGameData;

    private int CountIslands() => _player.Ask<ISceneController>().CurrentLevelIndex;

    private void Watch()
    {
        if (Record.MissionIndex != Missions)
        {
            Missions = Record.MissionIndex;
            // The index counts finished missions, so the one just done is in the row before it:
            // index 5 means row 4.
            var (now, done) = (SaveFolder.Played(_loop), _rows[Missions - 1]);
            var seconds = (now - _since).TotalSeconds;
            Tell(FormattableString.Invariant($"mission {Missions} after {seconds:0} s"));
            Findings.NoteMission($"{Missions}, {done.MissionType} {done.ParamX}", seconds);
            // What tasks pay isn't trade.
            _coins += done.RewardCurrency == GameData.REGULAR_COINS ? done.RewardValue : 0;
            _since = now;
            // Called after the new count, the finding and the start time are stored, so the
            // callback already sees them.
            _onMission(Missions);
        }

        WatchAdvertisements();
        if (!_loop.Clock.EveryThirtieths(30))
            return;
        // After the last one they begin anew.
        if (CountIslands() is var islands && islands > Islands)
            Tell($"island {Islands = islands}");
        if (!_player.Ask<ISceneController>().IsTravelLevel)
            WatchBuildings(isTold: true);
        WatchNews(isTold: true);
        WatchTrade();
        WatchRest();
    }

    /// <summary>Each level has a service of its own.</summary>
    private void WatchAdvertisements()
    {
        if (_player.Ask<IAdController>() is var ads && ads == _ads)
            return;
        // Remembering the service keeps this to one subscription for each instance. Otherwise each
        // frame would add one, and a single advertisement would be written many times.
        _ads = ads;
        ads.OnShowInterstitialClose.Merge(ads.OnShowRewardCompleteSuccess).Subscribe(Tell);
    }

    private void WatchBuildings(bool isTold)
    {
        foreach (var building in _player.All<BuildingView>())
        {
            var id = building.BuildingData.Id;
            // An unknown id counts as level 0, so a building is stored only from level 1 on.
            if (building.Level <= _buildings.GetValueOrDefault(id))
                continue;
            _buildings[id] = building.Level;
            if (isTold)
                Tell($"{id} {building.Level}");
        }
    }

    private void WatchNews(bool isTold)
    {
        var news = _buildings.Keys.Concat(Record.InventoryItems.Values.Select(static item => item.Id))
            .Concat(Record.TechnologiesUpgrades.Values.Where(static lesson => lesson.level > 0).Select(static lesson => lesson.idSequence))
            .Append($"island {CountIslands()}");
        foreach (var one in news)
        {
            // Add has to stand first: it stores the id even when nothing is told. With the order
            // swapped, the first tick would note everything the player already had.
            if (_known.Add(one) && isTold)
                Findings.NoteNews(one, SaveFolder.Played(_loop));
        }
    }

    /// <summary>Once a second. What was spent in the same second is missing, so he earns a little more.</summary>
    private void WatchTrade()
    {
        var coins = _player[GameData.REGULAR_COINS];
        // A second with more spent than earned counts as zero: 100 coins, 30 earned and 50 spent
        // leave 80, noted as 0. One look stands for a sixtieth of a minute.
        if (!_player.Ask<ISceneController>().IsTravelLevel)
            Findings.NoteTrade(Math.Max(Record.PlayerLevel, 1), Math.Max(0, coins - _coins), 1 / 60.0, coins);
        // Also moves on during travel levels, so that coins won there don't count as trade after
        // the return.
        _coins = coins;
    }

    private void WatchRest()
    {
        // Without a hero the place is the origin, so his absence counts as rest too while the
        // currencies stay the same.
        var place = _player.HasHero ? _player.Hero.Transform.Position : default;
        var now = (place.X, place.Z, Record.Currencies.Values.Sum());
        _rest = now == _last ? _rest + 1 : 0;
        _last = now;
        // The sixth equal look in a row is the first that counts: 20 of them add 15 seconds.
        if (_rest > ShortRest)
            Waited += TimeSpan.FromSeconds(1);
    }

    private void Tell(string what)
    {
        LastProgress = _player.Now;
        // Total hours don't wrap after a day: 26 hours are written as 26, not as 02.
        var time = SaveFolder.Played(_loop);
        Console.WriteLine(FormattableString.Invariant($"{(int)time.TotalHours:00}:{time:mm\\:ss} {what}; ")
            + $"{_player["RegularCoins"]} coins, {_player.Ask<ArmyTransfer>().Soldiers().Count()} soldiers");
    }
}
