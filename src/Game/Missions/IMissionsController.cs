using Game.Goods;
using R3;

namespace Game.Missions;

/// <summary>Runs the main missions, one after the other.</summary>
public interface IMissionsController
{
    /// <summary>Returns null for an unknown mission type.</summary>
    Mission? CreateMission(MissionData missionData);

    /// <summary>Returns the translated caption, with placeholders for its parameters.</summary>
    string GetMissionCaption(Mission mission);

    /// <summary>Null before the first one starts.</summary>
    Mission? CurrentMission { get; }

    Observable<Mission> OnCurrentMissionChange { get; }

    /// <summary>Raised when the mission has ended, even if it was skipped or has failed with an error.</summary>
    Observable<Mission> OnCurrentMissionComplete { get; }

    Observable<Mission> OnCurrentMissionSkipped { get; }

    /// <summary>Raised when the card of the mission has appeared.</summary>
    Observable<Mission> OnShowMissionInfo { get; }

    /// <summary>Gives the reward and moves on to the next mission. Returns null if there is no reward to take.</summary>
    PendingReward? TakeReward();

    /// <summary>For the developer console.</summary>
    void SetNewMissionIndexDebug(int index);

    int GetMaxMissionIndex();

    int GetCurrentMissionIndex();

    void ShowMissionIndicator(bool isVisible);

    void ShowMissionUi();

    /// <summary>
    /// Hides the card and the arrow of the current mission until the next one starts. For the developer console.
    /// </summary>
    void HideMissionUi();
}
