using Core;
using Game.Missions;
using Game.Ui;
using R3;

namespace Game.UiViews.Console.Completion;

/// <summary>
/// Adds debug controls to the mission display: a button that completes the mission, and the mission's row in the tables.
/// Both are hidden by default.
/// </summary>
public sealed class MissionCompleteService(IMissionsController missionsController, UiMissionsView missionsView,
    IReadOnlyList<IMissionCompleteStrategy> missionCompleteStrategies, IModalWindowController modalWindowController)
    : IInitialize, ILateTick
{
    private readonly BoolPrefs _isButtonVisible = new("Debug.Mission.Complete", false);
    private readonly BoolPrefs _isNameVisible = new("Debug.Mission.Name", false);

    public bool IsButtonVisible
    {
        get => _isButtonVisible.Value;
        set
        {
            _isButtonVisible.Value = value;
            missionsView.CompleteMissionDebugBtn.Object.Active = value;
        }
    }

    public bool IsNameVisible
    {
        get => _isNameVisible.Value;
        set
        {
            _isNameVisible.Value = value;
            missionsView.MissionNameText.Object.Active = value;
        }
    }

    public void Initialize()
    {
        missionsView.CompleteMissionDebugBtn.Object.Active = IsButtonVisible;
        missionsView.MissionNameText.Object.Active = IsNameVisible;
        missionsView.CompleteMissionDebugBtn.Clicked.Subscribe(_ => OnCompleteMissionClick());
        missionsController.OnShowMissionInfo.Subscribe(OnShowMissionInfo);
    }

    /// <summary>
    /// Updates the name in each frame instead of in <see cref="OnShowMissionInfo"/>, since some missions are never shown.
    /// </summary>
    public void LateTick()
    {
        if (missionsView.MissionNameText.Object.Active)
            missionsView.MissionNameText.Value = GetMissionName();
    }

    /// <summary>Returns the number, the type and the parameters of the current mission.</summary>
    public string GetMissionName() =>
        missionsController.CurrentMission?.MissionData.GetAnalyticsParams() ?? "mission or data is NULL";

    private void OnShowMissionInfo(Mission mission) =>
        missionsView.CompleteMissionDebugBtn.Interactable = Find(mission) is not null;

    private IMissionCompleteStrategy? Find(Mission mission) =>
        missionCompleteStrategies.FirstOrDefault(strategy => strategy.MissionType == mission.MissionData.MissionType);

    private void OnCompleteMissionClick()
    {
        if (missionsController.CurrentMission is not { } mission || Find(mission) is not { } strategy)
            return;

        try
        {
            strategy.Complete(mission);
            missionsView.CompleteMissionDebugBtn.Interactable = false;
        }
        catch (MissionCompleteException exception)
        {
            var message = $"Mission {mission.MissionData.Number} - {strategy.MissionType} complete failed.\n{exception.Message}";
            modalWindowController.UiNotificationOk(message);
            Log.Error(message);
        }
    }
}
