namespace Game.Buildings;

/// <summary>Handles buildings that can be attacked.</summary>
public interface IBuildTargetAddedReactiveSystem
{
    /// <summary>Creates the part of a building that remains after its destruction.</summary>
    void SpawnNonDestroyedTemplate(GameEntity entity);
}
