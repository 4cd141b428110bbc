using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Units;

namespace Game.World;

/// <summary>What a level consists of. Its lists are live: what appears later joins them.</summary>
public sealed class SceneLoadedDto
{
    public List<NavigationSurface> NavMeshSurfaces { get; init; } = [];

    public List<CharacterView> Characters { get; init; } = [];

    /// <summary>Those that the game restores, builds and unlocks.</summary>
    public List<BuildingView> Buildings { get; init; } = [];

    public List<BuildingView> BuildingsAll { get; init; } = [];

    /// <summary>In the order of their importance.</summary>
    public List<VirtualCamera> VirtualCameras { get; init; } = [];

    public List<EntityPresent> EntityPresents { get; init; } = [];

    public List<CollectedResource> CollectedResources { get; init; } = [];

    public List<Canvas> CanvasWorldSpace { get; init; } = [];

    /// <summary>Whose description this is.</summary>
    public LevelSceneConfig? LevelSceneConfig { get; set; }
}
