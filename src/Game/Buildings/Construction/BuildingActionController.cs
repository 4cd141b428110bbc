/*
 * Waits for a building to be prepared for construction and, if its build trigger names a build
 * action, queues that action with the trigger's delay. The action either flies the camera to a
 * target and opens a lock there, plays a castle expansion, or tours a list of targets. Each path
 * passes the building to BuildProcessDone: the tour does so before the camera moves, the other two
 * near their end. Camera flights hold an input block that is disposed when the flight sequence
 * ends, so a new exit path has to dispose it too.
 */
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
    PresentationQueue presentationQueue,
    GameLoop loop)
    : IBuildingBuildActionController, IInitialize
{
    private const float EffectSeconds = 3;

    /// <summary>
    /// HasBuildTrigger is tested before BuildTrigger is read, so buildings without a trigger are
    /// skipped.
    /// </summary>
    public void Initialize() => buildingsController.OnBuildingBuildPrepare
        .Where(static view => view.Entity.HasBuildTrigger
            && view.Entity.BuildTrigger.Data.BuildAction != EBuildingBuildAction.None)
        .Subscribe(ScheduleBuildAction);

    private void ScheduleBuildAction(BuildingView view)
    {
        var delay = view.Entity.BuildTrigger.Data.ActionBuildDelay;
        presentationQueue.Add(Presentation.Construction, () => PlayBuildAction(view), delay).EndWith(view);
    }

    private void PlayBuildAction(BuildingView view)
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
        // Without a target the building is finished at once, with no flight, lock or effect delay.
        // This has to stay ahead of the input block, which this path would not dispose.
        if (trigger.BuildActionCameraTarget is not { } target)
        {
            FinishBuild(view, trigger);
            return;
        }

        var inputBlock = cameraHighlightController.InputPlayerBlocked();
        targetCameraController.CameraOut();
        targetCameraController.TargetCamera?.Goal = target.Position;
        targetCameraController.MoveToBySpeed(target.Position, gameData.speedMoveToUnlock, Arrive, Arrive);

        // Also called if the camera flight is interrupted: the player has paid, so the building has to appear.
        void Arrive() => OpenLock(view, trigger, () =>
        {
            FinishBuild(view, trigger);
            // Input stays blocked through the flight, the unlock animation and this pause, until
            // ReturnCamera runs.
            CallAfter(view, gameData.delayMoveToBuild, () => ReturnCamera(inputBlock));
        });
    }

    private void ReturnCamera(IDisposable inputBlock)
    {
        targetCameraController.CameraIn();
        cameraHighlightController.MoveCameraToMainPlayer();
        inputBlock.Dispose();
    }

    private void FinishBuild(BuildingView view, OcBuildTrigger trigger)
    {
        buildZones.BuildProcessDone(view.Entity, complete: null, skipFirstAnimation: false);
        if (poolController.Spawn(trigger.FxBuildActionCamera, root: null, EffectSeconds) is { } effect)
            effect.Transform.Position = (trigger.RootFxBuildActionCamera ?? trigger.Transform).Position;
    }

    private void OpenLock(BuildingView view, OcBuildTrigger trigger, Action complete)
    {
        // Without an animator, complete runs synchronously. With one it runs through a timer, even
        // if the "unlock" length is unknown and counts as 0.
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
        // The flag has to be set before SetLevel and stays set until Reveal clears it, just before
        // the levels are shown.
        view.LevelView.ShouldApplyForFirstElement = true;
        view.LevelView.SetLevel(1);
        buildZones.ShowAnimation(view.Entity, skipFirst: false);
        upgradeBuildingController.ShowUpgradeFxCastleExpandCamera(view.Entity, Finish, Reveal);

        void Reveal()
        {
            view.LevelView.ShouldApplyForFirstElement = false;
            view.LevelView.ShowLevels();
        }

        // ShowAnimation has already animated the first model, so it is skipped here.
        void Finish() => buildZones.BuildProcessDone(view.Entity, complete: null, skipFirstAnimation: true);
    }

    private void BeginTour(BuildingView view, OcBuildTrigger trigger)
    {
        // Null settings or an empty list end the action here, after the building is already
        // finished.
        if (trigger.FlyToTargetSettings is { Targets: { Count: > 0 } stops })
        {
            presentationQueue.Add(Presentation.Card, () => FlyCameraToTarget(view, stops), gameData.delayMoveToBuild)
                .EndWith(view);
        }
    }

    private void FlyCameraToTarget(BuildingView view, IReadOnlyList<FlyToTargetSettings.Parameters> stops)
    {
        // Hides the objects of all stops first, so that each can appear when the camera reaches
        // it.
        foreach (var stop in stops)
            SetRevealed(stop, false);

        var inputBlock = cameraHighlightController.InputPlayerBlocked();
        Visit(0);

        // Each arrival schedules the next index. With two stops the calls are Visit(0), Visit(1)
        // and Visit(2), and the last one returns the camera and unblocks input.
        void Visit(int index)
        {
            if (index == stops.Count)
            {
                cameraHighlightController.MoveCameraToMainPlayer();
                inputBlock.Dispose();
                return;
            }

            var stop = stops[index];
            var position = stop.FlyToTargetTransform.Position;
            targetCameraController.TargetCamera?.Goal = position;
            targetCameraController.MoveToBySpeed(position, gameData.speedMoveToUnlock, Arrive, HandleInterruption);

            void Arrive()
            {
                SetRevealed(stop, true);
                CallAfter(view, stop.FocusOnTargetDelay, () => Visit(index + 1));
            }

            // Another flight has taken over the camera and will return it. The remaining objects appear at once.
            void HandleInterruption()
            {
                // Starts at the current stop, which was not reached. If the flight to index 1 of
                // three is interrupted, stops 1 and 2 are revealed.
                foreach (var remainingStop in stops.Skip(index))
                    SetRevealed(remainingStop, true);
                inputBlock.Dispose();
            }
        }

        // A stop without an object is still visited, but nothing is switched.
        static void SetRevealed(FlyToTargetSettings.Parameters stop, bool value) => stop.ActiveOnFocus?.Active = value;
    }

    private void CallAfter(BuildingView view, float seconds, Action call) =>
        loop.Timers.AfterUnscaled(seconds, call).EndWith(view);
}
