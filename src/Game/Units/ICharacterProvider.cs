using Engine.Entities;

namespace Game.Units;

public interface ICharacterProvider
{
    ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities);
}
