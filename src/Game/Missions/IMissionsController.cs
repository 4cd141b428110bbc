using Game.Goods;
using R3;

namespace Game.Missions;

/// <summary>Gives the player one mission after the other.</summary>
public interface IMissionsController
{
    /// <summary>Null for a kind that doesn't exist.</summary>
    Mission? CreateMission(MissionData missionData);

    /// <summary>In the player's language, with places for what the mission is about.</summary>
    string GetMissionCaption(Mission mission);

    /// <summary>Null before the first one begins.</summary>
    Mission? CurrentMission { get; }

    Observable<Mission> OnCurrentMissionChange { get; }

    /// <summary>However it ended.</summary>
    Observable<Mission> OnCurrentMissionComplete { get; }

    Observable<Mission> OnCurrentMissionSkipped { get; }

    /// <summary>The player has read what to do.</summary>
    Observable<Mission> OnShowMissionInfo { get; }

    /// <summary>The mission is behind the player. Null if there is nothing to take, or no longer.</summary>
    Gift? TakeReward();

    /// <summary>For the developer console.</summary>
    void SetNewMissionIndexDebug(int index);

    int GetMaxMissionIndex();

    int GetCurrentMissionIndex();

    void ShowMissionIndicator(bool value);
}
