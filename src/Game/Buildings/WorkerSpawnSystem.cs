using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Base class of systems that spawn one permanent worker for each building of a kind, as soon as it is built.</summary>
/// <param name="role">Matches the component of buildings that have such a worker.</param>
public abstract class WorkerSpawnSystem(GameContext gameContext, Matcher<GameEntity> role, SignalBus signalBus,
    ICharactersController charactersController) : ABuildingRoleSystem(gameContext, role), IInitializeSystem
{
    private readonly Group<GameEntity> _buildings = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, role).NoneOf(GameMatcher.Destroyed));
    private bool _isLevelStarted;

    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        _isLevelStarted = true;
        foreach (var entity in _buildings)
            SpawnWorker(entity);
    });

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => SpawnWorker(entity)).EndWith(building);
    }

    /// <returns>
    /// The component that the worker is added to, the template of the worker and its spawn point. Null if it couldn't work
    /// there.
    /// </returns>
    protected abstract (BotCreatorBase Home, Template<CharacterView>? Worker, Transform? Door)? GetHome(GameEntity entity);

    /// <summary>Called when the worker has spawned, to assign its work.</summary>
    protected abstract void AssignWork(GameEntity entity, CharacterView worker);

    private void SpawnWorker(GameEntity entity)
    {
        if (!_isLevelStarted || entity.Building.Level == 0)
            return;

        if (GetHome(entity) is not var (home, template, door) || template is null || home.ExpectedBots != 0)
            return;

        var characterId = template.Sample.CharacterDataId;
        home.SpawnBot(charactersController, characterId, door ?? home.Transform, worker => AssignWork(entity, worker));
    }
}
