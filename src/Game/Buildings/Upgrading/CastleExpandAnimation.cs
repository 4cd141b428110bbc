/*
 * Queues the castle's extension as a card presentation that ends with the building. Show blocks
 * the hero's input, zooms out and moves the camera to the target; after the zoom, reveal is called
 * and PlayWallEffects starts. When the effects' time is over, ReturnCamera waits, zooms in and
 * sends the camera back to the hero, handing on the complete callback.
 */
using Game.Effects;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>The animation that extends the castle: the camera zooms out, and effects rise from the walls.</summary>
public sealed class CastleExpandAnimation(
    GameData gameData,
    PoolController poolController,
    ITargetCameraController targetCameraController,
    ICameraHighlightController cameraHighlightController,
    PresentationQueue presentationQueue,
    GameLoop loop)
{
    /// <param name="reveal">Called when the camera has zoomed out.</param>
    public void Play(GameEntity entity, Action? complete, Action? reveal) => presentationQueue
        .Add(Presentation.Card, () => Show(entity, complete, reveal), OcUpgradeTrigger.DelayBeforeStart)
        .EndWith(entity.Building);

    private void Show(GameEntity entity, Action? complete, Action? reveal)
    {
        var view = entity.Building;
        var trigger = entity.UpgradeTrigger.Data;
        // Without a target there is nothing to animate, but both callbacks still run, in the usual
        // order, so that the caller can go on.
        if (trigger.VfxCameraTarget is not { } target)
        {
            Log.Error($"vfxCameraTarget is NULL {view.Object.Name}", view);
            reveal?.Invoke();
            complete?.Invoke();
            return;
        }

        var inputBlock = cameraHighlightController.InputPlayerBlocked();
        // Raises the other model by one level before the camera starts to zoom out.
        if (trigger.IncrementLevelViewBeforeUpgradeAction is { } otherModel)
            otherModel.SetLevel(otherModel.CurrentLevel + 1);

        targetCameraController.CameraOut(() =>
        {
            reveal?.Invoke();
            PlayWallEffects(view, trigger, () => ReturnCamera(view, inputBlock, complete));
        });
        targetCameraController.TargetCamera?.Goal = target.Transform.Position;
        targetCameraController.MoveToBySpeed(target.Transform.Position, gameData.speedMoveToUnlock);
    }

    private void ReturnCamera(BuildingView view, IDisposable inputBlock, Action? complete) =>
        loop.Timers.After(OcUpgradeTrigger.DelayBeforeBackCamera, () =>
        {
            // The way back starts before the block is released, since the block is what lets the
            // camera stay away from the hero.
            targetCameraController.CameraIn();
            cameraHighlightController.MoveCameraToMainPlayer(complete);
            inputBlock.Dispose();
        }).EndWith(view);

    private void PlayWallEffects(BuildingView view, OcUpgradeTrigger trigger, Action complete)
    {
        // Only the effects are skipped: complete still brings the camera back and releases the
        // input.
        if (trigger.VfxUpgradeSpawnInWall is not { } effectTemplate)
        {
            Log.Error($"vfxUpgradeSpawnInWall is NULL {view.Object.Name}", view);
            complete();
            return;
        }

        view.LevelView.SetAnimationTriggerForAllRootInLevels(OcUpgradeTrigger.TriggerName,
            skipCheckPlayerMainDistancePosition: false);

        var spawnPoints = view.LevelView.GetAllChildByNameInCurrentLevel(OcUpgradeTrigger.FxSpawnPointName,
            view.LevelView.Transform);
        // Spreads the starts evenly over the duration: with 4 spawn points they come at 0, 1/4,
        // 2/4 and 3/4 of it.
        var effectInterval = OcUpgradeTrigger.DurationVfxUpgrade / spawnPoints.Count;
        var effects = new Sequence().EndWith(view.LevelView);
        for (var i = 0; i < spawnPoints.Count; i++)
        {
            var spawnPoint = spawnPoints[i];
            effects.CallAt(effectInterval * i, () =>
            {
                // The spawn point can disappear between the scheduling and this call.
                if (!spawnPoint.Exists())
                    return;

                var effect = poolController.Spawn(effectTemplate, root: null, OcUpgradeTrigger.VfxLifetime);
                effect?.Transform.Position = spawnPoint.Position;
            });
        }

        // Waits for the longer of the two times, in unscaled time, so a changed time scale doesn't
        // delay the camera's return.
        loop.Timers.AfterUnscaled(MathF.Max(OcUpgradeTrigger.DurationVfxUpgrade, OcUpgradeTrigger.VfxLifetime), complete)
            .EndWith(view);
    }
}
