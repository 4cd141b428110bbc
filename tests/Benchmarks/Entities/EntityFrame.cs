namespace Benchmarks.Entities;

/// <summary>
/// One frame of a crowded level: 80 systems and 2,000 entities. A quarter of the systems count down a timer of every entity.
/// The others react to changes of a component, of which there are a hundred.
/// </summary>
public sealed class EntityFrame : Benchmark
{
    private const int EntityCount = 2000;
    private const int SystemCount = 80;
    private const int ChangeCount = 100;

    private readonly GameContext _context = new();
    private readonly Feature _systems = new();
    private readonly GameEntity[] _entities = new GameEntity[EntityCount];

    public EntityFrame()
    {
        for (var i = 0; i < SystemCount; i++)
            _systems.Add(i % 4 == 0 ? new Countdown(_context) : new Reaction(_context, component: i % 20));
        _systems.Add(new GameEventSystems(_context)).Add(new GameCleanupSystems(_context));

        for (var i = 0; i < EntityCount; i++)
        {
            _entities[i] = _context.CreateEntity();
            _entities[i].AddBuildingAttack(null!, i);
            _entities[i].AddBuildingCharacterLevel(null!);
        }
    }

    public override string Name => "Entity frame: 2,000 entities, 80 systems";

    public override string ExpectedResult => "under 1 ms, no allocation";

    // Rounds are so short that the compiler needs more of them until the code is fully optimized.
    public override int WarmUps => 2000;

    public override void Round()
    {
        for (var i = 0; i < ChangeCount; i++)
        {
            var entity = _entities[i * (EntityCount / ChangeCount)];
            entity.ReplaceComponent(GameComponentsLookup.BuildingCharacterLevel, entity.BuildingCharacterLevel);
        }

        _systems.Update();
        _systems.LateUpdate();
        _systems.Cleanup();
    }

    private sealed class Countdown(GameContext context) : IUpdateSystem
    {
        private readonly Group<GameEntity> _group = context.GetGroup(GameMatcher
            .AllOf(GameMatcher.BuildingAttack, GameMatcher.BuildingCharacterLevel).NoneOf(GameMatcher.Destroyed));

        public void Update()
        {
            using var _ = _group.GetEntities(out var entities);
            foreach (var entity in entities)
                entity.BuildingAttack.AttackTimer -= 0.03f;
        }
    }

    private sealed class Reaction(GameContext context, int component) : ReactiveSystem<GameEntity>(context)
    {
        private int _changes;

        protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
            context.CreateCollector(GameMatcher.AllOf(component));

        protected override bool Filter(GameEntity entity) => entity.HasBuildingAttack && !entity.IsDestroyed;

        protected override void Execute(List<GameEntity> entities) => _changes += entities.Count;
    }
}
