/*
 * Wins, loses, leaves or closes the game on an enemy island and checks what the record, the energy
 * and the goods say afterwards. The constructor starts a game in a temporary folder, builds the
 * barracks and sails, so each test begins on the island before the battle. StartAgain replaces the
 * loop and the player by new ones on the same folder, and Record and Energy then read from the new
 * game. Sounds and events come only from the first game, because the constructor subscribes to
 * them once.
 */
using System.Diagnostics.CodeAnalysis;
using Game.App;
using Game.Effects;
using Game.Goods;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>The result of a battle counts from the moment at which it is decided, and not earlier.</summary>
public sealed class BattleEndTests : IDisposable
{
    /// <summary>
    /// Each test has its own folder. It outlives the player, so that a second game can load what
    /// the first has saved.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("holm-").FullName;
    private readonly List<string> _sounds = [];
    private readonly List<string> _events = [];
    private GameLoop _loop;
    private HomePlayer _player;

    public BattleEndTests()
    {
        _player = Start(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        _player.RunInFrame(() => _player.Building("BuildingBarracks1").LevelUp(setLevel: 1));
        _player.Play(15);
        _player.Sail();
        // Subscribed after the departure, so sounds from home aren't in the list. A signal without
        // sound data is kept as an empty name.
        _player.GetService<SignalBus>().Subscribe<SignalPlaySoundFx>(played => _sounds.Add(played.SoundFxData?.Name ?? ""));
        _player.GetService<SignalBus>().Subscribe<SignalAnalyticsCustomSend>(sent => _events.Add(sent.EventName));
    }

    private GameDataVo Record => _player.GetService<IGameDataController>().CurrentGameData;

    private int Energy => _player.GetService<IPlayerService>().GetBattleEnergy(out _, out _);

    public void Dispose()
    {
        // The player goes first, because closing the game still saves to the folder.
        _player.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_game_while_the_soldiers_cheer_keeps_the_island_and_its_reward(bool isKilled)
    {
        var energy = Energy;
        var crowns = _player["Crown"];
        Record.MissionProgress = new MissionProgressDto(MissionTypes.WinBattleXTimes, 0);

        _player.StartBattle();
        _player.Fell<OcBuildingTarget>();
        _player.FellRaiders();
        // Checked right after the last raider falls, without waiting for the celebration: the win
        // has to be recorded by then, or closing the game now would lose it.
        Assert.Equal(1, Record.MissionBattleWinCount);

        StartAgain(isKilled);
        Assert.Equal(1, Record.LastLevelIndex);
        Assert.Equal(3, Record.CompleteLevelStarsCount[0]);
        Assert.True(_player["Crown"] > crowns, "the reward is lost");
        // The battle is paid once, and starting again neither refunds it nor charges a second
        // time.
        Assert.Equal(energy - 1, Energy);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Sailing_home_loses_only_a_battle_that_has_begun_and_the_loot_on_the_ground(bool hasBegun, int cost)
    {
        var energy = Energy;
        var wood = _player["Wood"];
        if (hasBegun)
            _player.StartBattle();
        // Dropped 17 away from the hero, who doesn't walk there, so he can't pick it up before he
        // leaves.
        _player.RunInFrame(() => _player.GetService<CurrencyFlights>().DropLootInGround(
            new CurrencyAmount(_player.GetService<GameData>().GetCurrencyData("Wood"), 50),
            _player.Hero.Transform.Position + new Vector3(0, 0, 17), shouldStack: false, maxInDrop: 5));
        _player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);

        // Quitting would lose even more, so it also asks first.
        _player.Press<UiSettingsView>(static settings => settings.ButtonQuit);
        _player.Press<UiNotificationOkCancel>(static question => question.ButtonCancel);
        _player.Press<UiSettingsView>(static settings => settings.ButtonRetreat);
        _player.Press<UiNotificationOkCancel>(static question => question.ButtonOk);
        // Only a battle that has begun ends in a defeat with its own window. Before that he sails
        // straight home, and waiting for the window would fail.
        if (hasBegun)
        {
            _player.Read("Sailed home", atMost: 5);
            _player.Press<UiDefeatView>(static result => result.ButtonClose, atMost: 20);
        }

        _player.WaitUntil(() => !_player.GetService<ISceneController>().IsTravelLevel, 30);
        _player.Play(2);
        Assert.Equal(0, Record.LastLevelIndex);
        // Costs one energy after the call to battle and none before it.
        Assert.Equal(energy - cost, Energy);
        Assert.Equal(wood, _player["Wood"]);
    }

    [Fact]
    public void A_hero_who_beats_the_raiders_without_calling_his_soldiers_has_won_the_island()
    {
        _player.Fell<OcBuildingTarget>();
        _player.FellRaiders();
        // StartBattle is never called here, yet the arrow has to lead to the capture zone.
        _player.Play(3);
        Assert.True(Vector3.Distance(_player.Arrow!.Value, _player.PositionOf("Capture zone")) < 3, _player.Situation);

        _player.WalkTo(_player.PositionOf("Capture zone"));
        _player.WaitForScreen<UiVictoryView>();
        Assert.Equal(1, Record.LastLevelIndex);
        Assert.Equal(3, Record.CompleteLevelStarsCount[0]);
    }

    [Fact]
    public void A_lost_island_stays_lost_even_if_all_enemies_fall_afterwards()
    {
        _player.StartBattle();
        // Only the hero falls. His soldiers still stand, so the battle must be neither won nor
        // over.
        _player.Fell<CharacterView>(static unit => unit.IsMainPlayer);
        _player.Play(6);
        Assert.DoesNotContain("LevelComplete", _sounds);
        Assert.False(_player.GetService<IBattleController>().IsBattleComplete);

        _player.Fell<CharacterView>(static unit => unit is { IsEnemy: false, IsMainPlayer: false, HasInit: true });
        _player.WaitForScreen<UiDefeatView>(atMost: 130);
        Assert.Contains("Defeat", _sounds);
        // Both names must come exactly once and in this order, so a defeat that is reported twice
        // fails. The search ignores case to find either spelling.
        Assert.Equal(["fail_advanced", "LevelFailed"],
            _events.FindAll(static name => name.Contains("fail", StringComparison.OrdinalIgnoreCase)));

        // The defeat is decided, so felling the rest must bring no capture zone, no fanfare and no
        // progress.
        _player.Fell<OcBuildingTarget>();
        _player.FellRaiders();
        _player.Play(3);
        Assert.False(_player.Has("Capture zone"));
        Assert.DoesNotContain("LevelComplete", _sounds);
        Assert.Equal(0, Record.LastLevelIndex);
    }

    [Fact]
    public void After_the_last_island_the_first_is_next_and_the_map_locks_all_others()
    {
        var travel = _player.GetService<ISceneController>();
        var last = travel.GetSceneOrder().Count - 1;
        travel.SetCurrentLevelIndex(last);

        _player.TakeIsland();
        _player.Press<UiVictoryView>(static result => result.ButtonClose, atMost: 10);
        _player.Read("All islands are free!");
        _player.WaitForScreen<UiBattleActivateMapView>(atMost: 20);
        var castles = _player.Screen<UiMap2DView>()!.RootBackgrounds.GetAllInChildren<UiMapCastleView>();
        // All islands but the first are locked. With five islands, last is 4 and four castles are
        // locked.
        Assert.Equal(last, castles.Count(static castle => castle.CastleVisual.RootLocked.Active));

        _player.Read("The raiders are back. Win the island again!");

        // The button is taken from the castles found above and not from the view that is passed
        // in. Single also makes sure that just one island can be attacked.
        _player.Press<UiMap2DView>(_ =>
            castles.Single(static castle => castle.UiMapAttackView.Object.Active).CastleVisual.ButtonSelect, atMost: 5);
        // The index is checked too, because a battle zone alone doesn't tell which island has been
        // loaded.
        _player.WaitUntil(() => _player.Has("Battle zone") && travel.CurrentLevelIndex == 0, atMost: 30);
        _player.TakeIsland();
        // The count starts over: after the first island it is 1 again, and not beyond the last.
        Assert.Equal(1, Record.LastLevelIndex);
        Assert.Equal(3, Record.CompleteLevelStarsCount[0]);
    }

    [Fact]
    public void Soldiers_wait_for_the_call_and_then_go_for_the_enemy_without_their_hero()
    {
        var men = _player.Soldiers;
        // A list of its own, taken before the hero walks off, so that it can be compared exactly:
        // nobody may take a single step.
        var positions = men.ConvertAll(static man => man.Transform.Position);
        _player.WalkTo(_player.PositionOf("Battle zone"));
        _player.Play(10);
        Assert.Equal(positions, men.ConvertAll(static man => man.Transform.Position));

        _player.StartBattle();

        // The first wall is destroyed by the hero, not by the soldiers.
        _player.Fell<OcBuildingTarget>(Raids.IsBarrier);
        // Taken after the wall has fallen. From here on the hero gets no orders and must not move,
        // while his men find the enemy alone.
        var hero = _player.Hero.Transform.Position;
        Assert.True(_player.Until(() => men.Exists(static man => man.IsFighting), 15), "they don't fight");

        _player.Play(20);
        Assert.Equal(hero, _player.Hero.Transform.Position);
    }

    /// <param name="isKilled">Whether the process is killed, so that nothing is saved at the end.</param>
    private void StartAgain(bool isKilled = false)
    {
        // Read before the loop is replaced. The new game goes on at the same time, so nothing can
        // refill in between.
        var now = _loop.Clock.UtcNow;

        // Files that another thread is still writing are lost.
        var written = Directory.EnumerateFiles(_folder).Where(static file => !file.EndsWith(".tmp", StringComparison.Ordinal))
            .ToDictionary(static file => file, File.ReadAllBytes);
        // Disposing saves the game, which a killed process couldn't do. So the files are copied
        // before this and written back after it.
        _player.Dispose();
        if (isKilled)
        {
            foreach (var (file, bytes) in written)
                File.WriteAllBytes(file, bytes);
        }

        _player = Start(now);
    }

    /// <summary>
    /// Tells the compiler that _loop is set here, since the constructor assigns it only through
    /// this method.
    /// </summary>
    [MemberNotNull(nameof(_loop))]
    private HomePlayer Start(DateTime now)
    {
        _loop = new GameLoop(now);
        // Has to be set before the player is created, because the game loads its save from this
        // folder.
        _loop.Module<DataFolder>().Path = _folder;
        return new HomePlayer(_loop);
    }
}
