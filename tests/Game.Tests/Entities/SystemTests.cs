/*
 * Checks the base classes for systems: work at intervals, cleanup that reacts to changes, and the
 * disposal of component values. The tests call the systems directly instead of running frames, so
 * they control time and order themselves. Small systems at the end count or record what the base
 * classes let through.
 */
using Game.App;
using Game.Entities;
using Game.Harvest;

namespace Game.Tests.Entities;

public sealed class SystemTests : LevelWorld
{
    /// <summary>
    /// The interval is 1. Three frames of 0.25 make 0.75 and ring nothing; a fourth reaches 1 and
    /// rings. After 0.75 and 0.5, one ring leaves 0.25, and the next 0.5 brings that to 0.75. A
    /// frame of 3.5 has to ring several times: 3.5 and 0.5 make 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0.25f, 0.25f, 0.25f)]
    [InlineData(1, 0.25f, 0.25f, 0.25f, 0.25f)]
    [InlineData(1, 0.75f, 0.5f, 0.5f)]
    [InlineData(4, 3.5f, 0.5f)]
    public void Work_at_intervals_neither_skips_nor_loses_time(int ringCount, params float[] frames)
    {
        var time = new ManualTime();
        var bell = new Bell(time, interval: 1);
        bell.Initialize();
        foreach (var frame in frames)
        {
            time.DeltaTime = frame;
            bell.Update();
        }

        Assert.Equal(ringCount, bell.Rings);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    [InlineData(float.NaN)]
    public void An_interval_takes_time(float interval)
    {
        var exception = Assert.Throws<ArgumentException>(() => new Bell(new ManualTime(), interval));
        Assert.Equal("[Bell] Interval must be greater then zero", exception.Message);
    }

    [Fact]
    public void Systems_that_run_at_the_end_of_the_frame_still_see_destroyed_entities()
    {
        // The recording system stands before the cleanup that removes entities, and it is made
        // before the entities are marked so that its collector notices them.
        var systems = new Feature()
            .Add(new DestroyedTowerSystem(Contexts.Game, Events))
            .Add(new GameCleanupSystems(Contexts.Game));
        var tower = Contexts.Game.CreateEntity();
        tower.AddBuildingAttack(null!, newAttackTimer: 3);
        // This one has no attack component: the filter drops it, but it must be removed all the
        // same.
        Contexts.Game.CreateEntity().IsDestroyed = true;
        tower.IsDestroyed = true;

        systems.Cleanup();
        // The second run shows that a destroyed tower is reported once.
        systems.Cleanup();

        Assert.Equal(["timer 3"], Events);
        Assert.Empty(Contexts.Game.GetEntities());
    }

    [Fact]
    public void Listeners_of_a_removal_find_its_values_disposed()
    {
        // Initialized before the entity exists, so the values are disposed before the listener
        // added below is called.
        new ComponentDisposeSystem<GameEntity>(Contexts.Game).Initialize();
        var entity = Contexts.Game.CreateEntity();
        var values = new DestroyWhenPlayerStayTimeValues();
        entity.AddDestroyWhenPlayerStayTime(values);
        entity.ComponentRemoved += (_, _, _) => Events.Add($"{values.IsPlayerNearby.IsDisposed}");

        entity.RemoveDestroyWhenPlayerStayTime();

        Assert.Equal(["True"], Events);
    }

    private sealed class ManualTime : ITimeProvider
    {
        public float DeltaTime { get; set; }

        public float FixedDeltaTime => 0.02f;

        public DateTime UtcNow => default;

        public DateTimeOffset UtcNowOffset => default;
    }

    private sealed class Bell(ITimeProvider time, float interval) : IntervalExecuteSystem(time, interval)
    {
        public int Rings { get; private set; }

        protected override void UpdateInterval() => Rings++;
    }

    private sealed class DestroyedTowerSystem(GameContext context, List<string> events)
        : CleanupReactiveSystem<GameEntity>(context)
    {
        protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
            context.CreateCollector(GameMatcher.Destroyed);

        protected override bool Filter(GameEntity entity) => entity.HasBuildingAttack;

        protected override void Execute(List<GameEntity> entities)
        {
            foreach (var entity in entities)
                events.Add($"timer {entity.BuildingAttack.AttackTimer}");
        }
    }
}
