/*
 * Checks the entities of a loaded scene against the ids saved for the level, and takes the matches
 * out of both the list and the scene.
 */
using Game.Entities;
using Game.Saves;
using Game.World;

namespace Game.Harvest;

/// <summary>Removes objects that the player has collected on an earlier visit to the level.</summary>
public sealed class ClearSaveDestroyedMapGuidSystem(IGameDataController gameDataController) : ISceneDataLoad
{
    public void SetSceneData(SceneLoadedDto sceneData)
    {
        var destroyedGuids = gameDataController.CurrentGameData.LevelVo.DestroyedWoGuids;
        // Has to run before RemoveAll, after which the list no longer holds the objects to
        // destroy.
        var destroyedPresents = sceneData.EntityPresents.FindAll(IsDestroyed);
        sceneData.EntityPresents.RemoveAll(IsDestroyed);
        foreach (var present in destroyedPresents)
            present.Object.Destroy();

        // Objects without the component or without a map id never match, so they stay.
        bool IsDestroyed(EntityPresent present) =>
            present.TryGetComponentValue<SaveDestroyedMapGuidValues>(out var values)
            && values.MapGuid is { } guid && destroyedGuids.Contains(guid.Guid);
    }
}
