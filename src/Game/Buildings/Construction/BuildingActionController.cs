using Game.Effects;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Finishes buildings with a show of their own, one after the other, whenever the camera is free.</summary>
public sealed class BuildingActionController(IBuildingsController buildingsController,
    ITargetCameraController targetCameraController, PoolController poolController,
    IUpgradeBuildingController upgradeBuildingController, ICameraHighlightController cameraHighlightController,
    GameData gameData, IBuildTriggerZoneAddedReactiveSystem buildZones, SignalBus signalBus, GameLoop loop)
    : IBuildingBuildActionController, IInitialize, IDisposable
{
    /// <summary>Seconds that the effect of a build is seen.</summary>
    private const float EffectSeconds = 3;

    private readonly SerialDisposable _waitForCamera = new();
    private readonly Queue<BuildingView> _waiting = [];
    private bool _isLevelStart;

    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelStart>(() => _isLevelStart = true);
        buildingsController.OnBuildingUnlock
            .Where(view => _isLevelStart && view.Entity.HasBuildTrigger
                && view.Entity.BuildTrigger.Data.UnlockAction == EBuildingUnlockAction.ShowUnlockMap)
            .Subscribe(view => After(view, view.Entity.BuildTrigger.Data.ActionUnlockDelay,
                () => targetCameraController.CameraOut(() => targetCameraController.CameraIn())));
        buildingsController.OnBuildingBuildPrepare
            .Where(static view => view.Entity.HasBuildTrigger
                && view.Entity.BuildTrigger.Data.BuildAction != EBuildingBuildAction.None)
            .Subscribe(view => After(view, view.Entity.BuildTrigger.Data.ActionBuildDelay, () => ShowWhenFree(view)));
    }

    public void Dispose() => _waitForCamera.Dispose();

    private void ShowWhenFree(BuildingView view)
    {
        _waiting.Enqueue(view);
        if (_waiting.Count == 1 && !ShowNext())
            _waitForCamera.Disposable = loop.Timers.EveryFrame(() => ShowNext());
    }

    private bool ShowNext()
    {
        // A castle that is about to grow holds the unlocks before it takes the camera.
        if (targetCameraController.IsBlockFollowToLeader || buildingsController.IsUnlockBlocked)
            return false;
        if (_waiting.TryDequeue(out var view) && view.Exists())
            Show(view);
        if (_waiting.Count == 0)
            _waitForCamera.Disposable = null;
        return true;
    }

    private void Show(BuildingView view)
    {
        var trigger = view.Entity.BuildTrigger.Data;
        switch (trigger.BuildAction)
        {
            case EBuildingBuildAction.CameraTargetOutIn:
                CameraOutIn(view, trigger);
                break;
            case EBuildingBuildAction.CastleExpand:
                CastleExpand(view);
                break;
            case EBuildingBuildAction.FlyToTarget:
                buildZones.BuildProcessDone(view.Entity, () => BeginTour(view, trigger), skipFirstAnimation: false);
                break;
        }
    }

    private void CameraOutIn(BuildingView view, OcBuildTrigger trigger)
    {
        if (trigger.BuildActionCameraTarget is not { } target)
        {
            Finish(view, trigger);
            return;
        }

        var unlocks = buildingsController.BlockUnlockBuilding();
        var hold = cameraHighlightController.InputPlayerBlocked();
        targetCameraController.CameraOut();
        targetCameraController.TargetCamera?.Goal = target.Position;
        targetCameraController.MoveToBySpeed(target.Position, gameData.speedMoveToUnlock, Arrive, Arrive);

        // The player has paid: the building comes, whoever takes the camera.
        void Arrive() => OpenLock(view, trigger, () =>
        {
            Finish(view, trigger);
            After(view, gameData.delayMoveToBuild, () => Return(hold, unlocks));
        });
    }

    private void Return(IDisposable hold, IDisposable unlocks)
    {
        targetCameraController.CameraIn();
        unlocks.Dispose();
        // What has unlocked takes the camera along, unless it doesn't want to be visited.
        if (cameraHighlightController.BuildingsQueueCount == 0)
            cameraHighlightController.MoveCameraToMainPlayer();
        hold.Dispose();
    }

    private void Finish(BuildingView view, OcBuildTrigger trigger)
    {
        buildZones.BuildProcessDone(view.Entity, null, skipFirstAnimation: false);
        if (poolController.Spawn(trigger.FxBuildActionCamera, null, EffectSeconds) is { } effect)
            effect.Transform.Position = (trigger.RootFxBuildActionCamera ?? trigger.Transform).Position;
    }

    private void OpenLock(BuildingView view, OcBuildTrigger trigger, Action complete)
    {
        if (trigger.AnimatorBuildActionCamera is not { } animator)
        {
            complete();
            return;
        }

        animator.SetTrigger("unlock");
        After(view, animator.LengthOf("unlock") ?? 0, complete);
    }

    private void CastleExpand(BuildingView view)
    {
        var unlocks = buildingsController.BlockUnlockBuilding();
        view.LevelView.ShouldApplyForFirstElement = true;
        view.LevelView.SetLevel(1);
        buildZones.ShowAnimation(view.Entity, skipFirst: false);
        cameraHighlightController.SetHasOtherProcess(true);
        upgradeBuildingController.ShowUpgradeFxCastleExpandCamera(view.Entity, End, Reveal);

        void Reveal()
        {
            view.LevelView.ShouldApplyForFirstElement = false;
            view.LevelView.ShowLevels();
        }

        void End() => buildZones.BuildProcessDone(view.Entity, () =>
        {
            unlocks.Dispose();
            loop.Timers.NextFrame(() => cameraHighlightController.SetHasOtherProcess(false)).EndWith(view);
        }, skipFirstAnimation: true);
    }

    private void BeginTour(BuildingView view, OcBuildTrigger trigger)
    {
        if (trigger.FlyToTargetSettings is not { Targets: { Count: > 0 } stops })
            return;
        // News and other visits come after it. First the player sees his building rise.
        cameraHighlightController.SetHasOtherProcess(true);
        After(view, gameData.delayBeforeMoveToUnlock, () => FlyCameraToTarget(view, stops));
    }

    private void FlyCameraToTarget(BuildingView view, IReadOnlyList<FlyToTargetSettings.Parameters> stops)
    {
        foreach (var stop in stops)
            Reveal(stop, false);
        var hold = cameraHighlightController.InputPlayerBlocked();
        Visit(0);

        void Visit(int index)
        {
            if (index == stops.Count)
            {
                cameraHighlightController.MoveCameraToMainPlayer();
                cameraHighlightController.SetHasOtherProcess(false);
                hold.Dispose();
                return;
            }

            var place = stops[index].FlyToTargetTransform.Position;
            targetCameraController.TargetCamera?.Goal = place;
            targetCameraController.MoveToBySpeed(place, gameData.speedMoveToUnlock,
                () =>
                {
                    Reveal(stops[index], true);
                    After(view, stops[index].FocusOnTargetDelay, () => Visit(index + 1));
                }, End);

            // Whoever has taken the camera brings it back. What was still to come is simply there.
            void End()
            {
                foreach (var stop in stops.Skip(index))
                    Reveal(stop, true);
                cameraHighlightController.SetHasOtherProcess(false);
                hold.Dispose();
            }
        }

        static void Reveal(FlyToTargetSettings.Parameters stop, bool value)
        {
            if (stop.ActiveOnFocus is { } shown)
                shown.Active = value;
        }
    }

    private void After(BuildingView view, float seconds, Action call) =>
        loop.Timers.AfterUnscaled(seconds, call).EndWith(view);
}
