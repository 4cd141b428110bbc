using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>One worker moves into a building as soon as it stands, and stays.</summary>
/// <param name="role">What makes a building the home of such a worker.</param>
public abstract class AWorkerMovesInSystem(GameContext context, Matcher<GameEntity> role, SignalBus signalBus,
    ICharactersController charactersController) : ABuildingRoleSystem(context, role), IInitializeSystem
{
    private readonly Group<GameEntity> _homes = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, role).NoneOf(GameMatcher.Destroyed));
    private bool _isLevelStarted;

    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        _isLevelStarted = true;
        foreach (var home in _homes)
            Fill(home);
    });

    protected override void Connect(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        building.OnLevelChange.Subscribe(_ => Fill(entity)).EndWith(building);
    }

    /// <returns>Where he lives; null if he couldn't work there.</returns>
    protected abstract (BotCreatorBase Home, Template<CharacterView>? Worker, Transform? Door)? HomeOf(GameEntity entity);

    /// <summary>He gets his work.</summary>
    protected abstract void Settle(GameEntity entity, CharacterView worker);

    private void Fill(GameEntity entity)
    {
        if (!_isLevelStarted || entity.BuildingView.BuildingView.Level == 0
            || HomeOf(entity) is not ({ ExpectedBots: 0 } home, { Sample: var worker }, var door))
            return;
        home.Expect(charactersController, worker.CharacterDataId, door ?? home.Transform, bot => Settle(entity, bot));
    }
}
