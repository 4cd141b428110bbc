using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Tells the services what a scene consists of, once all of it is there.</summary>
internal static class Description
{
    /// <param name="cameras">Those that follow the hero, the least important first.</param>
    public static SceneLoadedDto Of(Scene scene, IEnumerable<VirtualCamera> cameras)
    {
        var buildings = All<BuildingView>();
        return new SceneLoadedDto
        {
            NavMeshSurfaces = All<NavigationSurface>(),
            Characters = All<CharacterView>(),
            Buildings = buildings,
            BuildingsAll = [.. buildings],
            VirtualCameras = [.. cameras],
            EntityPresents = All<EntityPresent>(),
            CollectedResources = All<CollectedResource>(),
            CanvasWorldSpace = [.. All<Canvas>().Where(static canvas => canvas.IsInWorld)],
        };

        List<T> All<T>() where T : SceneComponent
        {
            var found = new List<T>();
            foreach (var root in scene.Roots)
                root.GetAllInChildren(found, withInactive: true);
            return found;
        }
    }
}
