using Game.Saves;

namespace Game.World;

/// <summary>Gives every world object of the level its entity.</summary>
public sealed class WorldObjectInitializeSystem(GameContext context) : ISceneDataLoad
{
    public void SetSceneData(SceneLoadedDto sceneData)
    {
        foreach (var present in sceneData.EntityPresents)
            present.Link(context.CreateEntity());
    }
}
