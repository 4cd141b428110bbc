using Game.Effects;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Plays the camera animations with which some buildings are finished.</summary>
public sealed class BuildingActionController(
    IBuildingsController buildingsController,
    ITargetCameraController targetCameraController,
    PoolController poolController,
    IUpgradeBuildingController upgradeBuildingController,
    ICameraHighlightController cameraHighlightController,
    GameData gameData,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    PresentationQueue presentations,
    GameLoop loop)
    : IBuildingBuildActionController, IInitialize
{
    private const float EffectSeconds = 3;

    public void Initialize() => buildingsController.OnBuildingBuildPrepare
        .Where(static view => view.Entity.HasBuildTrigger
            && view.Entity.BuildTrigger.Data.BuildAction != EBuildingBuildAction.None)
        .Subscribe(view => presentations.Add(Presentation.Construction, () => Show(view),
            view.Entity.BuildTrigger.Data.ActionBuildDelay).EndWith(view));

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

        var inputBlock = cameraHighlightController.InputPlayerBlocked();
        targetCameraController.CameraOut();
        targetCameraController.TargetCamera?.Goal = target.Position;
        targetCameraController.MoveToBySpeed(target.Position, gameData.speedMoveToUnlock, Arrive, Arrive);

        // Also called if the camera flight is interrupted: the player has paid, so the building has to appear.
        void Arrive() => OpenLock(view, trigger, () =>
        {
            Finish(view, trigger);
            CallAfter(view, gameData.delayMoveToBuild, () => Return(inputBlock));
        });
    }

    private void Return(IDisposable inputBlock)
    {
        targetCameraController.CameraIn();
        cameraHighlightController.MoveCameraToMainPlayer();
        inputBlock.Dispose();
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
        CallAfter(view, animator.LengthOf("unlock") ?? 0, complete);
    }

    private void CastleExpand(BuildingView view)
    {
        view.LevelView.ShouldApplyForFirstElement = true;
        view.LevelView.SetLevel(1);
        buildZones.ShowAnimation(view.Entity, skipFirst: false);
        upgradeBuildingController.ShowUpgradeFxCastleExpandCamera(view.Entity, End, Reveal);

        void Reveal()
        {
            view.LevelView.ShouldApplyForFirstElement = false;
            view.LevelView.ShowLevels();
        }

        void End() => buildZones.BuildProcessDone(view.Entity, null, skipFirstAnimation: true);
    }

    private void BeginTour(BuildingView view, OcBuildTrigger trigger)
    {
        if (trigger.FlyToTargetSettings is { Targets: { Count: > 0 } stops })
        {
            presentations.Add(Presentation.Card, () => FlyCameraToTarget(view, stops), gameData.delayMoveToBuild)
                .EndWith(view);
        }
    }

    private void FlyCameraToTarget(BuildingView view, IReadOnlyList<FlyToTargetSettings.Parameters> stops)
    {
        foreach (var stop in stops)
            Reveal(stop, false);
        var inputBlock = cameraHighlightController.InputPlayerBlocked();
        Visit(0);

        void Visit(int index)
        {
            if (index == stops.Count)
            {
                cameraHighlightController.MoveCameraToMainPlayer();
                inputBlock.Dispose();
                return;
            }

            var place = stops[index].FlyToTargetTransform.Position;
            targetCameraController.TargetCamera?.Goal = place;
            targetCameraController.MoveToBySpeed(place, gameData.speedMoveToUnlock,
                () =>
                {
                    Reveal(stops[index], true);
                    CallAfter(view, stops[index].FocusOnTargetDelay, () => Visit(index + 1));
                }, End);

            // Another flight has interrupted the tour and will return the camera. The remaining objects appear at once.
            void End()
            {
                foreach (var stop in stops.Skip(index))
                    Reveal(stop, true);
                inputBlock.Dispose();
            }
        }

        static void Reveal(FlyToTargetSettings.Parameters stop, bool value) => stop.ActiveOnFocus?.Active = value;
    }

    private void CallAfter(BuildingView view, float seconds, Action call) =>
        loop.Timers.AfterUnscaled(seconds, call).EndWith(view);
}
