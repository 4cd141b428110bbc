using Game.Dao;
using Game.Dto;

namespace Game.Systems.WorldObjects;

/// <summary>Gives every world object of the level its entity.</summary>
public sealed class WorldObjectInitializeSystem(GameContext context) : ISceneDataLoad
{
    public void SetSceneData(SceneLoadedDto sceneData)
    {
        foreach (var present in sceneData.EntityPresents)
            present.Link(context.CreateEntity());
    }
}
