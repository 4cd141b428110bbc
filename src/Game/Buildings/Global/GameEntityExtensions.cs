using Game.Buildings;

public static class GameEntityExtensions
{
    extension(GameEntity entity)
    {
        /// <summary>The building to which the entity belongs. Only for entities with a <see cref="BuildingView"/>.</summary>
        public BuildingView Building => entity.BuildingView.BuildingView;
    }
}
