namespace Game.Units;

public interface ICharacterProvider
{
    GameEntity? GetEntityByGuid(string guid);

    ListLease<GameEntity> GetCharactersView(out List<GameEntity> entities);

    /// <summary>The units that harvest.</summary>
    ListLease<GameEntity> GetResourceHarvest(out List<GameEntity> entities);
}
