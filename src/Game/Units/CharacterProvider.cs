/*
 * Finds the entities of units through two groups taken once from the game context, both of which
 * leave out destroyed entities.
 */
using Game.Entities;

namespace Game.Units;

public sealed class CharacterProvider(GameContext gameContext) : ICharacterProvider
{
    private readonly Group<GameEntity> _groupCharacterView = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView).NoneOf(GameMatcher.Destroyed));
    /// <summary>
    /// Narrower than the group above: an entity needs both components to be in it.
    /// </summary>
    private readonly Group<GameEntity> _groupResourceHarvest = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView, GameMatcher.CharacterResourceHarvest)
            .NoneOf(GameMatcher.Destroyed));

    public GameEntity? GetEntityByGuid(string guid)
    {
        foreach (var entity in _groupCharacterView)
        {
            // A unit without a MapGuid gives null here and is passed over; the first match in the
            // group's order wins.
            if (entity.CharacterView.Value.Get<MapGuid>()?.Guid == guid)
                return entity;
        }

        return null;
    }

    public ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities) =>
        _groupCharacterView.GetEntities(out entities);

    public ListLease<GameEntity> GetResourceHarvest(out List<GameEntity> entities) =>
        _groupResourceHarvest.GetEntities(out entities);
}
