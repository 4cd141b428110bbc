using Game.Missions;
using Game.Rewards;
using R3;

namespace Game.Daily;

/// <summary>Missions that are reset every day. They give points, which unlock chests.</summary>
public interface IDailyMissionsController
{
    /// <summary>Raised when the missions were reset.</summary>
    Observable<Unit> OnReset { get; }

    /// <summary>Number of the day on which the missions will be reset. It changes with each reset.</summary>
    int Day { get; }

    IReadOnlyList<Mission> GetMissions();

    void SaveMissionState(Mission mission);

    /// <returns>False if the missions have to be reset.</returns>
    bool HasLeftTime(out TimeSpan leftTime);

    void Reset();

    /// <summary>Returns the chests, and the points that unlock them.</summary>
    IReadOnlyList<(string Id, int Points)> GetChestsSequenceWithPoint();

    RewardsListWithLootCollection? GetRewardListWithCollectionById(string chestId);

    void ApplyMissionRewardChest(string itemChestId, RewardsListItem rewardsListItem, int itemChestIndex);

    /// <summary>Whether the chest was opened today.</summary>
    bool HasApplyMissionRewardChest(int itemChestIndex);

    int GetAccumulatedPoints();

    /// <summary>Adds the points of a mission that is marked as claimed.</summary>
    void Claim(Mission mission);

    /// <summary>Returns the progress to the last chest. It is above 1 if there are more points than necessary.</summary>
    float GetProgress();

    /// <summary>Whether a mission or a chest can be claimed.</summary>
    bool HasAttention();

    /// <summary>Called when the building that unlocks the daily missions was built.</summary>
    void ActivateFeature();
}
