using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>
/// Collects what the hero stays beside. He has his hands free for it: near such a thing he doesn't strike. From an island that
/// is his, his men take along all that is left.
/// </summary>
public sealed class DestroyWhenPlayerStayTimeSystem(GameContext context, ITimeProvider timeProvider,
    ICharactersController charactersController, SignalBus signalBus) : IInitializeSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _group = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.DestroyWhenPlayerStayTime, GameMatcher.Transform).NoneOf(GameMatcher.Destroyed));

    private bool _isLeaving;

    public void Initialize() => signalBus.Subscribe<SignalLevelComplete>(() => _isLeaving = true);

    public void Update()
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;
        using var _ = _group.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            var stay = entity.DestroyWhenPlayerStayTime.Values;
            var isNear = Vector3.DistanceSquared(hero.Transform.Position, entity.Transform.Value.Position)
                < stay.TriggerRadiusSqr;
            if (_isLeaving)
            {
                Take(entity);
            }
            else if (isNear != stay.IsPlayerNearby.Value)
            {
                stay.IsPlayerNearby.Value = isNear;
                stay.TimeElapsedS = 0;
                hero.SetCanBattle(!isNear);
            }
            else if (isNear)
            {
                Stay(entity, stay);
            }
        }

        void Stay(GameEntity entity, DestroyWhenPlayerStayTimeValues stay)
        {
            if (!stay.IsElapsed)
            {
                stay.TimeElapsedS += timeProvider.DeltaTime;
                return;
            }

            Take(entity);
        }

        void Take(GameEntity entity)
        {
            entity.IsDestroyed = true;
            hero.SetCanBattle(true);
        }
    }
}
