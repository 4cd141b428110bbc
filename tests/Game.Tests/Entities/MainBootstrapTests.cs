using Game.Entities;

namespace Game.Tests.Entities;

public sealed class MainBootstrapTests : LevelWorld
{
    private IBootstrap Bootstrap => Container.Get<IBootstrap>();

    [Fact]
    public void A_frame_runs_its_phases_in_order_unless_the_world_is_paused()
    {
        AddRule(new Clerk(Contexts.Game, Said));
        RunFrame();
        Assert.Equal(["start", "update", "late", "cleanup"], Said);

        Said.Clear();
        Bootstrap.Pause(true);
        Contexts.Game.CreateEntity().IsPlayer = true;
        RunFrame();
        Assert.Empty(Said);

        Bootstrap.Pause(false);
        RunFrame();
        Assert.Equal(["hero", "update", "late", "cleanup"], Said);
    }

    [Fact]
    public void A_restarted_world_is_empty_and_runs()
    {
        AddRule(new Clerk(Contexts.Game, Said));
        RunFrame();
        Contexts.Game.CreateEntity().IsPlayer = true;
        Said.Clear();

        Bootstrap.Reset();
        Assert.Equal(0, Contexts.Game.Count);

        Contexts.Game.IsPlayer = true;
        RunFrame();

        Assert.Equal(["start", "hero", "update", "late", "cleanup"], Said);
        Assert.Throws<InvalidOperationException>(Container.Get<MainBootstrap>().Initialize);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_world_ends_with_its_level_unless_the_whole_game_does(bool isQuitting, int left)
    {
        RunFrame();
        AddOffer("gold");

        if (isQuitting)
            Loop.Quit();
        Loop.Stage.Unload(Loop.Stage.Active);

        Assert.Equal(left, Contexts.Offer.Count);
    }

    private sealed class Clerk(GameContext context, List<string> said) : ReactiveSystem<GameEntity>(context),
        IInitializeSystem, ILateUpdateSystem, ICleanupSystem
    {
        public void Initialize() => said.Add("start");

        public override void Update()
        {
            base.Update();
            said.Add("update");
        }

        public void LateUpdate() => said.Add("late");

        public void Cleanup() => said.Add("cleanup");

        protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
            context.CreateCollector(GameMatcher.Player);

        protected override bool Filter(GameEntity entity) => entity.IsPlayer;

        protected override void Execute(List<GameEntity> entities) => said.Add("hero");
    }
}
