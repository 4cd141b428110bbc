/*
 * Calls onEvent once for each completion that the missions controller announces, whichever mission
 * it was, until Disposable ends the subscription.
 */
using Game.Controllers.Missions;
using Game.Settings.Reading;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>Get through missions of the main chain.</summary>
[Kind("Complete_X_Missions", To.Number)]
public sealed class MissionCompleteXMissions(IMissionsController missionsController) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) =>
        missionsController.OnCurrentMissionComplete.Subscribe(_ => onEvent()).AddTo(Disposable);
}
