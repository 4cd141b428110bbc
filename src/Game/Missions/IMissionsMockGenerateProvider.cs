using Game.Buildings;

namespace Game.Missions;

/// <summary>Finds what the player has to do before he can do what a mission asks for.</summary>
public interface IMissionsMockGenerateProvider
{
    /// <param name="requiredLevel">0 for a building that has to be built first.</param>
    MissionData? GetMockMissionDataForBuildBuilding(string requiredId, int requiredLevel, MissionData originalMissionData);

    MissionData? GetMockMissionDataForBuildUpgrade(MissionData originalMissionData,
        RequiredBuildingData requiredBuildingData);

    MissionData GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData originalMissionData);
}
