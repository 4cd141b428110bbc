/*
 * Checks how deaths of enemies turn into progress, stars and a reward. The constructor binds fakes
 * and a table with one island, starts the real progress controller in a container and fires the
 * signals that open level 0. The tests then drive it through death signals and the currency
 * stream, and read its answers through the Progress property.
 */
using Game.App;
using Game.Battle;
using Game.Effects;
using Game.Goods;
using Game.Tables;
using Game.Tests.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Tests.Battle;

/// <summary>Uses four enemies with 50 health each.</summary>
public sealed class BattleProgressTests : TinyGame
{
    private readonly Container _level;
    private readonly Subject<CurrencyAmount> _addedCurrency = new();
    private readonly List<CharacterView> _enemies = [];
    private readonly List<int> _starCounts = [];

    public BattleProgressTests()
    {
        // Services that are not bound below are answered by fakes.
        _level = new Container(GameLoop.Current.Stage.Active) { Fallback = Fake.For };
        FillTable<IslandsData>(static islands => islands.TableData.Add(new IslandsScheme
        {
            IslandScene = "island",
            Rewards = { [0] = new IslandReward { Currency = "Coin", Stars2 = 100 } },
        }));
        FillTable<SoundData>(static _ => { });
        for (var i = 0; i < 4; i++)
            AddEnemy();

        _level.Bind(GameData);
        Bind<ISceneController>((nameof(ISceneController.IsTravelLevel), true));
        Bind<ICharactersController>((nameof(ICharactersController.Enemies), _enemies));
        Bind<ITargetBuildingProvider>((nameof(ITargetBuildingProvider.GetEnemyTarget), new List<OcBuildingTarget>()));
        Bind<ICurrencyController>((nameof(ICurrencyController.OnCurrencyAdd), _addedCurrency),
            (nameof(ICurrencyController.GetCurrencyDataById), (string id) => GameData.GetCurrencyData(id)));
        // The controller is bound after the services it may ask for, and before the container
        // starts.
        _level.Bind<ProgressBattleController>();
        _level.Start();

        // Subscribing before the level starts records star counts from the very beginning; the
        // tests expect no leading zero.
        Progress.OnUpdateStarsCount.Subscribe(_starCounts.Add);
        _level.Signals.Fire(new SignalLevelStart(0));
        _level.Signals.Fire<SignalLevelPrepareComplete>();
    }

    private IProgressBattleController Progress => _level.Get<IProgressBattleController>();

    [Fact]
    public void Stars_come_with_the_enemys_losses()
    {
        var progress = new List<float>();
        Progress.OnUpdateProgress.Subscribe(progress.Add);

        foreach (var enemy in _enemies)
            Kill(enemy);

        // Each enemy has 50 of 200 health, which is 25 percent. Four deaths report just three star
        // counts, because a death that leaves the count as it was isn't reported.
        Assert.Equal([25, 50, 75, 100], progress);
        Assert.Equal([1, 2, 3], _starCounts);
    }

    [Fact]
    public void An_enemy_who_is_brought_back_and_falls_again_counts_once()
    {
        for (var i = 0; i < 5; i++)
        {
            // If each of the five deaths counted, the progress would go beyond 100.
            Kill(_enemies[0]);
            _enemies[0].IsRevived = true;
        }

        Assert.Equal(25, Progress.GetCurrentProgress());
        Assert.Equal(1, Progress.GetCurrentStarsCount());
    }

    [Fact]
    public void The_reward_is_shown_together_with_what_was_won_on_the_way()
    {
        foreach (var enemy in _enemies[..2])
            Kill(enemy);

        // Amounts of one currency are added up: 30 + 5 from the way and 100 from the island's
        // Stars2 reward make 135.
        _addedCurrency.OnNext(Amount("Coin", 30));
        _addedCurrency.OnNext(Amount("Coin", 5));
        _addedCurrency.OnNext(Amount("Wood", 5));

        Progress.StopCollectResource();
        // Comes after collecting has stopped, so wood stays at 5.
        _addedCurrency.OnNext(Amount("Wood", 1000));

        Assert.Equal(["Coin : 135", "Wood : 5"],
            Progress.GetCollectedResourcesWithReward().Select(static amount => amount.ToString()));
    }

    private void AddEnemy()
    {
        var enemy = new CharacterView { CharacterData = new CharacterData { Name = "Raider", MaxHealth = 50 } };
        GameLoop.Current.Stage.Add(new SceneObject("enemy") { Layer = Layer.Named("Enemy"), Components = { enemy } });
        _enemies.Add(enemy);
    }

    /// <summary>
    /// Only announces the death; the enemy's object and health stay untouched.
    /// </summary>
    private void Kill(CharacterView enemy) => _level.Signals.Fire(new SignalCharacterDeath(enemy, IsDeathSelf: false));

    private CurrencyAmount Amount(string id, long amount) => new(GameData.GetCurrencyData(id), amount);

    /// <summary>
    /// An answer is either a plain value or a function that is called with the member's arguments.
    /// </summary>
    private void Bind<T>(params (string Member, object? Answer)[] answers) where T : class =>
        _level.Bind(Fake.For<T>(answers));
}
