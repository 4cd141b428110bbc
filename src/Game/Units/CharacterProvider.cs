using Engine.Entities;
using Game.Entities;

namespace Game.Units;

public sealed class CharacterProvider(GameContext context) : ICharacterProvider
{
    private readonly Group<GameEntity> _groupCharacterView = context.GetGroup(
        GameMatcher.AllOf(GameMatcher.CharacterView).NoneOf(GameMatcher.Destroyed));

    public ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities) =>
        _groupCharacterView.GetEntities(out entities);
}
