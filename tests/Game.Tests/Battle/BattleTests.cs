/*
 * Checks when a battle on an island counts as won or lost and what follows from it. The
 * constructor binds fakes that write to a shared list of events, then the real classes for
 * opening, reward and end of a battle, and starts the container. Tests fire signals, let virtual
 * time pass and compare the list, so both the events and their order matter. Delays are tested
 * from both sides, shortly before and shortly after they end.
 */
using Game.App;
using Game.Battle;
using Game.Effects;
using Game.Goods;
using Game.Levels;
using Game.Saves;
using Game.Tables;
using Game.Tests.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Tests.Battle;

/// <summary>Uses an island on which nothing runs except the code that decides the outcome of a battle.</summary>
public sealed class BattleTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _level;
    /// <summary>
    /// The controllers write the player's progress into this record, where the tests read it.
    /// </summary>
    private readonly GameDataVo _record = new();
    private readonly Subject<GameEntity> _ballistaAttackComplete = new();
    private readonly Subject<CharacterView> _returningSoldiers = new();
    private readonly List<string> _events = [];
    /// <summary>
    /// The fake reads this at each call, so a test can change it after the container has started.
    /// </summary>
    private bool _isBallistaFiring;

    public BattleTests()
    {
        _level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        // The limits below rest on these values: defeat after 5 seconds, and a respawn delay of 1
        // second.
        _level.Bind(new GameData(_loop.Module<Assets>().With<SoundData>())
        {
            defeatTravelDelayTime = 5,
            respawnMainPlayerDelay = 1,
        });

        Bind<ISceneController>((nameof(ISceneController.IsTravelLevel), true));
        Bind<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record));
        Bind<IProgressBattleController>((nameof(IProgressBattleController.GetCurrentStarsCount), 2));
        Bind<IInputProvider>((nameof(IInputProvider.HideInput), () => Disposable.Create(() => _events.Add("controls appear"))));
        Bind<ICharactersController>((nameof(ICharactersController.RespawnMainCharacter), () => _events.Add("hero respawns")),
            (nameof(ICharactersController.LoseBattle), () => _events.Add("army loses")),
            (nameof(ICharactersController.OnReturnCharacter), _returningSoldiers));
        Bind<IPlayerService>((nameof(IPlayerService.Player), new Player()));
        // A camera flight becomes a wait of one unscaled second, after which the caller's callback
        // runs.
        Bind<ITargetCameraController>((nameof(ITargetCameraController.MoveToBySpeed),
            (Vector3 _, float _, Action? then, Action? _) => Change.Wait(1, then).Unscaled()));
        Bind<IBallistaAddedReactiveSystem>((nameof(IBallistaAddedReactiveSystem.IsInAttackProcess), () => _isBallistaFiring),
            (nameof(IBallistaAddedReactiveSystem.OnAttackComplete), _ballistaAttackComplete));

        // Built by hand because it takes two views; it needs the game data that is bound above.
        _level.Bind(new LevelTransition(_level.Signals, _level.Get<GameData>(),
            PutOnHiddenObject(new UiLoadingView { Look = new() }),
            PutOnHiddenObject(new UiLoadingClouds { CloudAnimator = new() })));
        _level.Bind<ArmyTransfer>();
        _level.Bind<LevelOpening>();
        _level.Bind<BattleReward>();
        _level.Bind<GoodsInTransit>();
        _level.Bind<BattleEnd>();
        _level.Bind<BattleController>();
        // Starting comes after all bindings, so that the classes find each other and the fakes.
        _level.Start();

        Battle.OnTravelLose.Subscribe(_ => _events.Add("island is lost"));
    }

    private IBattleController Battle => _level.Get<IBattleController>();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void The_player_gets_control_when_the_camera_is_with_the_hero()
    {
        _level.Signals.Subscribe<SignalLevelPrepareComplete>(() => _events.Add("level is prepared"));
        _level.Signals.Fire(new SignalLevelStart(0));
        // No time has to pass: both events happen while the signal is being fired. Level 0 is
        // recorded as 1.
        Assert.Equal(["controls appear", "level is prepared"], _events);
        Assert.True(Battle.IsLevelPrepareComplete);
        Assert.Equal(1, _record.LevelPlayerVirtual);
    }

    [Fact]
    public void An_island_is_lost_some_time_after_the_last_soldier()
    {
        _level.Signals.Fire<SignalPlayersSoldiersOver>();
        _loop.RunVirtual(2);

        // The countdown stops while the game is paused.
        using (_loop.Clock.Hold())
            _loop.RunVirtual(10);

        // The held 10 seconds don't count, so 2 + 2.9 = 4.9 seconds have passed, just below the
        // limit of 5. The next 0.2 cross it.
        _loop.RunVirtual(2.9);
        Assert.Equal([], _events);

        _loop.RunVirtual(0.2);
        Assert.Equal(["army loses", "island is lost"], _events);
        // A defeat leaves the level index at 0, while a victory raises it to 1.
        Assert.Equal(0, _record.LastLevelIndex);
    }

    [Fact]
    public void A_soldier_who_joins_the_hero_stops_the_countdown_until_he_has_fallen_too()
    {
        _level.Signals.Fire<SignalPlayersSoldiersOver>();
        _loop.RunVirtual(3);

        var soldier = new CharacterView();
        _ = new Engine.Scenes.SceneObject("Soldier") { Components = { soldier } };
        // The soldier returns 3 seconds into the countdown. The 10 seconds that follow would
        // exceed the remaining 2 by far.
        _returningSoldiers.OnNext(soldier);
        _loop.RunVirtual(10);
        Assert.Equal([], _events);

        _level.Signals.Fire<SignalPlayersSoldiersOver>();
        // The countdown starts again from the full 5 seconds instead of going on from 3.
        _loop.RunVirtual(4.9);
        Assert.Equal([], _events);

        _loop.RunVirtual(0.2);
        Assert.Equal(["army loses", "island is lost"], _events);
    }

    [Fact]
    public void A_retreat_counts_as_a_single_defeat_even_if_soldiers_fall_afterwards()
    {
        Battle.Retreat();
        // A second defeat would show up as a repeated pair of events within the 10 seconds.
        _level.Signals.Fire<SignalPlayersSoldiersOver>();
        _loop.RunVirtual(10);

        Assert.Equal(["army loses", "island is lost"], _events);
    }

    [Fact]
    public void The_last_shots_of_the_ballista_may_still_save_the_battle()
    {
        _isBallistaFiring = true;
        _level.Signals.Fire<SignalPlayersSoldiersOver>();
        // While the ballista fires, even twice the usual delay brings no defeat.
        _loop.RunVirtual(10);

        _ballistaAttackComplete.OnNext(null!);
        // These 3 seconds are fewer than the 5 of the countdown, so the victory comes in time, and
        // the 10 seconds after it must stay quiet.
        _loop.RunVirtual(3);
        _level.Signals.Fire(new SignalBattleComplete(IsWin: true));
        _loop.RunVirtual(10);

        Assert.Equal([], _events);
        Assert.True(Battle.IsBattleWinInTravel);
        Assert.Equal(1, _record.LastLevelIndex);
        // The two stars come from the fake progress controller and are stored under level 0.
        Assert.Equal(2, _record.CompleteLevelStarsCount[0]);
    }

    [Fact]
    public void A_fallen_hero_comes_back_while_the_battle_goes_on()
    {
        _level.Signals.Fire(new SignalBattleComplete(IsWin: false));
        // The respawn comes after about 2 seconds, which matches the delay of 1 plus the faked
        // camera flight of 1.
        _loop.RunVirtual(1.9);
        Assert.Equal([], _events);

        _loop.RunVirtual(0.3);
        Assert.Equal(["hero respawns"], _events);
        Assert.False(Battle.IsBattleWinInTravel);
    }

    private static T PutOnHiddenObject<T>(T view) where T : Engine.Scenes.SceneComponent
    {
        // The object is inactive and isn't added to the stage; it just gives the view an owner.
        _ = new Engine.Scenes.SceneObject("hidden") { Active = false, Components = { view } };
        return view;
    }

    private void Bind<T>(params (string Member, object? Answer)[] answers) where T : class =>
        _level.Bind(Fake.For<T>(answers));
}
