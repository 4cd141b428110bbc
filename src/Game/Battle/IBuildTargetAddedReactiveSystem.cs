namespace Game.Battle;

/// <summary>The buildings that can be fought.</summary>
public interface IBuildTargetAddedReactiveSystem
{
    /// <summary>Puts up what remains of a building that fell earlier.</summary>
    void SpawnNonDestroyedTemplate(GameEntity entity);
}
