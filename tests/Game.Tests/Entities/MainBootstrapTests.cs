/*
 * Checks how the bootstrap drives a world: the order of phases in a frame, pausing, restarting,
 * and what becomes of the entities when the level is unloaded. RecordingSystem writes a word to
 * Events in each phase, and the tests compare the whole list, so a missing, extra or misplaced
 * call fails.
 */
using Game.Entities;

namespace Game.Tests.Entities;

public sealed class MainBootstrapTests : LevelWorld
{
    private IBootstrap Bootstrap => Container.Get<IBootstrap>();

    [Fact]
    public void A_frame_runs_its_phases_in_order_unless_the_world_is_paused()
    {
        AddSystem(new RecordingSystem(Contexts.Game, Events));
        RunFrame();
        Assert.Equal(["start", "update", "late", "cleanup"], Events);

        Events.Clear();
        Bootstrap.Pause(true);
        // The player appears during the pause. The system's collector keeps it, so "hero" is still
        // reported in the first frame after the pause.
        Contexts.Game.CreateEntity().IsPlayer = true;
        RunFrame();
        Assert.Empty(Events);

        Bootstrap.Pause(false);
        RunFrame();
        Assert.Equal(["hero", "update", "late", "cleanup"], Events);
    }

    [Fact]
    public void A_restarted_world_is_empty_and_runs()
    {
        AddSystem(new RecordingSystem(Contexts.Game, Events));
        RunFrame();
        Contexts.Game.CreateEntity().IsPlayer = true;
        Events.Clear();

        // The reset discards the player made above, and the system is initialized anew, which is
        // why "start" shows up a second time. The "hero" below comes from the player set after the
        // reset.
        Bootstrap.Reset();
        Assert.Equal(0, Contexts.Game.Count);

        Contexts.Game.IsPlayer = true;
        RunFrame();

        Assert.Equal(["start", "hero", "update", "late", "cleanup"], Events);
        // A world that already runs refuses a second Initialize.
        Assert.Throws<InvalidOperationException>(Container.Get<MainBootstrap>().Initialize);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_world_ends_with_its_level_unless_the_whole_game_does(bool isQuitting, int expectedCount)
    {
        RunFrame();
        AddOffer("gold");

        // Quitting has to come before the unload: the offer then stays in its context, while a
        // plain unload empties it.
        if (isQuitting)
            Loop.Quit();
        Loop.Stage.Unload(Loop.Stage.Active);

        Assert.Equal(expectedCount, Contexts.Offer.Count);
    }

    private sealed class RecordingSystem(GameContext context, List<string> events) : ReactiveSystem<GameEntity>(context),
        IInitializeSystem, ILateUpdateSystem, ICleanupSystem
    {
        public void Initialize() => events.Add("start");

        public override void Update()
        {
            // The base call runs Execute for collected entities, so "hero" comes before "update".
            base.Update();
            events.Add("update");
        }

        public void LateUpdate() => events.Add("late");

        public void Cleanup() => events.Add("cleanup");

        protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
            context.CreateCollector(GameMatcher.Player);

        protected override bool Filter(GameEntity entity) => entity.IsPlayer;

        protected override void Execute(List<GameEntity> entities) => events.Add("hero");
    }
}
