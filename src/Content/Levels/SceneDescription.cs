using Game.Buildings;
using Game.Entities;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>Lists the objects of a scene for the game services, when all of them have been created.</summary>
internal static class SceneDescription
{
    /// <param name="cameras">The cameras that follow the hero, in ascending order of priority.</param>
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
            var components = new List<T>();
            foreach (var root in scene.Roots)
                root.GetAllInChildren(components, withInactive: true);
            return components;
        }
    }
}
