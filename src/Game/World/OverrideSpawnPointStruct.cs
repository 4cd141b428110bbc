using Game.Buildings;

namespace Game.World;

/// <summary>Where the hero begins once a building is so far.</summary>
public readonly record struct OverrideSpawnPointStruct(Transform? SpawnPoint, BuildingView? RequiredBuilding,
    int RequiredBuildingLevel)
{
    public bool IsValid() => SpawnPoint is not null && RequiredBuilding is not null;
}
