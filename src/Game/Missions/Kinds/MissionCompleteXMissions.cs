using Engine.Tweens;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>Get through missions of the main chain.</summary>
[Kind(MissionTypes.CompleteXMissions, To.Number)]
public sealed class MissionCompleteXMissions(IMissionsController missionsController) : AMissionCollectEventXTimes
{
    public override bool CanShowWay => missionsController.CurrentMission is { CanShowWay: true };

    /// <summary>To where the next one is done.</summary>
    public override Tween? FlyToTarget(Action? complete)
    {
        if (missionsController.CurrentMission is { } next)
            return next.FlyToTarget(complete);
        complete?.Invoke();
        return null;
    }

    protected override void CollectEvents(Action onEvent) =>
        missionsController.OnCurrentMissionComplete.Subscribe(_ => onEvent()).AddTo(Disposable);
}
