namespace Game.Buildings;

/// <summary>Alternative spawn point of the hero, which is used once a building has the required level.</summary>
public readonly record struct OverrideSpawnPointStruct(Transform? SpawnPoint, BuildingView? RequiredBuilding,
    int RequiredBuildingLevel)
{
    public bool IsValid() => SpawnPoint is not null && RequiredBuilding is not null;
}
