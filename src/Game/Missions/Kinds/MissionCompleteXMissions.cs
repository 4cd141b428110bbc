using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A daily mission to complete main missions.</summary>
[Kind(MissionTypes.CompleteXMissions, ReferenceKind.Number)]
public sealed class MissionCompleteXMissions(IMissionsController missionsController) : AMissionCollectEventXTimes
{
    public override bool IsPossible => IsComplete || missionsController.GetMaxMissionIndex() + 1
        - missionsController.GetCurrentMissionIndex() >= Required - Count;

    protected override void CollectEvents(Action onEvent)
    {
        // As a main mission it would wait for itself.
        if (missionsController.CurrentMission == this)
            CompleteWithSkipped();
        else
            missionsController.OnCurrentMissionComplete.Subscribe(_ => onEvent()).AddTo(Disposable);
    }
}
