using Game.Missions;
using Game.Rewards;
using R3;

namespace Game.Daily;

/// <summary>Tasks that are new every day. Each gives points, and the points open chests.</summary>
public interface IDailyMissionsController
{
    /// <summary>There are other tasks now.</summary>
    Observable<Unit> OnReset { get; }

    IReadOnlyList<Mission> GetMissions();

    void SaveMissionState(Mission mission);

    /// <returns>False if it is time for new tasks.</returns>
    bool HasLeftTime(out TimeSpan leftTime);

    void Reset();

    /// <summary>The chests on the way, and the points that open them.</summary>
    IReadOnlyList<(string Id, int Points)> GetChestsSequenceWithPoint();

    RewardsListWithLootCollection? GetRewardListWithCollectionById(string chestId);

    void ApplyMissionRewardChest(string itemChestId, RewardsListItem rewardsListItem, int itemChestIndex);

    /// <summary>It was opened today.</summary>
    bool HasApplyMissionRewardChest(int itemChestIndex);

    int GetAccumulatedPoints();

    /// <summary>Gives the points of a task that is marked as claimed.</summary>
    void Claim(Mission mission);

    /// <summary>The way to the last chest; beyond 1 there is more than it needs.</summary>
    float GetProgress();

    /// <summary>Something can be claimed.</summary>
    bool HasAttention();

    /// <summary>The building that brings the tasks has just been raised.</summary>
    void ActivateFeature();
}
