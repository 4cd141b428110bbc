using Game.Tables;

namespace Game.Missions;

/// <summary>Creates replacements for missions that can't be done yet, such as a mission for a required building.</summary>
public interface IMissionsMockGenerateProvider
{
    /// <param name="requiredLevel">0 if the building has to be built first.</param>
    MissionData? GetMockMissionDataForBuildBuilding(string requiredId, int requiredLevel, MissionData originalMissionData);

    MissionData? GetMockMissionDataForBuildUpgrade(MissionData originalMissionData,
        RequiredBuildingData requiredBuildingData);

    MissionData GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData originalMissionData);
}
