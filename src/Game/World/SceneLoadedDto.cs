using Game.Buildings;
using Game.Entities;
using Game.Units;

namespace Game.World;

/// <summary>The contents of a level. Objects that appear later are added to the lists.</summary>
public sealed class SceneLoadedDto
{
    public List<NavigationSurface> NavMeshSurfaces { get; init; } = [];

    public List<CharacterView> Characters { get; init; } = [];

    /// <summary>The buildings that can be restored, built and unlocked.</summary>
    public List<BuildingView> Buildings { get; init; } = [];

    public List<BuildingView> BuildingsAll { get; init; } = [];

    /// <summary>Sorted by priority, with the lowest first.</summary>
    public List<VirtualCamera> VirtualCameras { get; init; } = [];

    public List<EntityPresent> EntityPresents { get; init; } = [];

    public List<CollectedResource> CollectedResources { get; init; } = [];

    public List<Canvas> CanvasWorldSpace { get; init; } = [];

    /// <summary>The component that provides this data.</summary>
    public LevelSceneConfig? LevelSceneConfig { get; set; }
}
