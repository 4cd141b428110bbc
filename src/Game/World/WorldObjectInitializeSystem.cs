namespace Game.World;

/// <summary>Creates the entities of all world objects in a level.</summary>
public sealed class WorldObjectInitializeSystem(GameContext gameContext) : ISceneDataLoad
{
    public void SetSceneData(SceneLoadedDto sceneData)
    {
        foreach (var present in sceneData.EntityPresents)
            present.Link(gameContext.CreateEntity());
    }
}
