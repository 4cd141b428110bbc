using Game.Tables;

namespace Game.Missions;

/// <summary>Creates replacements for missions that can't be done yet, such as a mission for a required building.</summary>
public interface IMissionsMockGenerateProvider
{
    /// <summary>Creates a mission for a required building or player level.</summary>
    /// <param name="requiredLevel">0 if the building has to be built first.</param>
    /// <returns>
    /// Null if the player can't do anything for a required player level. He then gets the missing experience.
    /// </returns>
    MissionData? GetMockMissionDataForBuildBuilding(string requiredId, int requiredLevel, MissionData originalMissionData);

    MissionData? GetMockMissionDataForBuildUpgrade(MissionData originalMissionData,
        RequiredBuildingData requiredBuildingData);

    MissionData GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData originalMissionData);
}
