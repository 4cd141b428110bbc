using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A daily mission to complete main missions.</summary>
[Kind(MissionTypes.CompleteXMissions, ReferenceKind.Number)]
public sealed class MissionCompleteXMissions(IMissionsController missionsController) : AMissionCollectEventXTimes
{
    public override bool IsPossible => IsComplete || RemainingMainMissions >= Required - Count;

    private int RemainingMainMissions =>
        missionsController.GetMaxMissionIndex() + 1 - missionsController.GetCurrentMissionIndex();

    protected override void CollectEvents(Action onEvent)
    {
        // As a main mission, this mission would wait for its own end.
        if (missionsController.CurrentMission == this)
            CompleteWithSkipped();
        else
            missionsController.OnCurrentMissionComplete.Subscribe(_ => onEvent()).AddTo(Disposable);
    }
}
