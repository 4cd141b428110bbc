using Game.App;
using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>
/// Collects objects when the hero has stayed next to them for long enough. He doesn't attack while he is near one. When an
/// island is won, all remaining objects are collected: the player can't return for them, even if he quits now.
/// </summary>
public sealed class DestroyWhenPlayerStayTimeSystem(GameContext gameContext, ITimeProvider timeProvider,
    ICharactersController charactersController, IBattleController battleController) : IUpdateSystem
{
    private readonly Group<GameEntity> _group = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.DestroyWhenPlayerStayTime, GameMatcher.Transform).NoneOf(GameMatcher.Destroyed));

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
            if (battleController.IsBattleWinInTravel)
            {
                Collect(entity);
            }
            else if (isNear != stay.IsPlayerNearby.Value)
            {
                stay.IsPlayerNearby.Value = isNear;
                stay.TimeElapsedS = 0;
                hero.SetCanBattle(!isNear);
            }
            else if (isNear && stay.IsElapsed)
            {
                Collect(entity);
            }
            else if (isNear)
            {
                stay.TimeElapsedS += timeProvider.DeltaTime;
            }
        }

        void Collect(GameEntity entity)
        {
            entity.IsDestroyed = true;
            hero.SetCanBattle(true);
        }
    }
}
