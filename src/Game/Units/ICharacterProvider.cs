namespace Game.Units;

public interface ICharacterProvider
{
    GameEntity? GetEntityByGuid(string guid);

    ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities);

    /// <summary>Returns the units that harvest resources.</summary>
    ListLease<GameEntity> GetResourceHarvest(out List<GameEntity> entities);
}
