using Game.Controllers.Missions;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Get through missions of the main chain.</summary>
public sealed class MissionCompleteXMissions(IMissionsController missionsController) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) =>
        missionsController.OnCurrentMissionComplete.Subscribe(_ => onEvent()).AddTo(Disposable);
}
