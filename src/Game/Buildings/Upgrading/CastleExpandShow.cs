/*
 * Plays the growth of a castle as a chain of callbacks. Play waits briefly, blocks the player's
 * input and sends the camera out; once it is out, the caller's reveal runs and LightWalls spawns
 * the lights. Return then brings the camera back, hands complete to the last camera move and
 * releases the input. If the camera target or the light effect is not set, an error is logged and
 * the chain still goes on to complete.
 */
using Game.Effects;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>The whole castle grows: the camera goes far out to see it, and lights rise from the walls.</summary>
public sealed class CastleExpandShow(GameData gameData, PoolController poolController,
    ITargetCameraController targetCameraController, ICameraHighlightController cameraHighlightController, GameLoop loop)
{
    /// <param name="reveal">Called when the camera is there.</param>
    public void Play(GameEntity entity, Action? complete, Action? reveal)
    {
        var (view, trigger) = (entity.BuildingView.BuildingView, entity.UpgradeTrigger.Data);
        loop.Timers.After(OcUpgradeTrigger.DelayBeforeStart, () =>
        {
            // Without a target the camera steps are skipped, but reveal still runs before
            // complete, so a caller that shows the new level in reveal is not left waiting.
            if (trigger.VfxCameraTarget is not { } target)
            {
                Log.Error($"vfxCameraTarget is NULL {view.Object.Name}", view);
                reveal?.Invoke();
                complete?.Invoke();
                return;
            }

            // Input stays blocked from here until Return disposes the hold, so each path after
            // this line has to reach Return.
            var hold = cameraHighlightController.InputPlayerBlocked();
            if (trigger.IncrementLevelViewBeforeUpgradeAction is { } early)
                early.SetLevel(early.CurrentLevel + 1);
            targetCameraController.CameraOut(() =>
            {
                reveal?.Invoke();
                LightWalls(view, trigger, () => Return(view, trigger, hold, complete));
            });
            targetCameraController.TargetCamera?.Goal = target.Transform.Position;
            targetCameraController.MoveToBySpeed(target.Transform.Position, gameData.speedMoveToUnlock);
        }).EndWith(view);
    }

    private void Return(BuildingView view, OcUpgradeTrigger trigger, IDisposable hold, Action? complete) =>
        loop.Timers.After(OcUpgradeTrigger.DelayBeforeBackCamera, () =>
        {
            targetCameraController.CameraIn();
            cameraHighlightController.MoveCameraToMainPlayer(complete);
            hold.Dispose();
        }).EndWith(view);

    private void LightWalls(BuildingView view, OcUpgradeTrigger trigger, Action complete)
    {
        if (trigger.VfxUpgradeSpawnInWall is not { } effect)
        {
            Log.Error($"vfxUpgradeSpawnInWall is NULL {view.Object.Name}", view);
            complete();
            return;
        }

        view.LevelView.SetAnimationTriggerForAllRootInLevels(OcUpgradeTrigger.TriggerName,
            skipCheckPlayerMainDistancePosition: false);
        // Searched only after reveal has run, so the points come from the level that is current by
        // then.
        var points = view.LevelView.GetAllChildByNameInCurrentLevel(OcUpgradeTrigger.FxSpawnPointName, view.LevelView.Transform);
        var lights = new Sequence().EndWith(view.LevelView);
        for (var i = 0; i < points.Count; i++)
        {
            var point = points[i];
            // Spreads the starts evenly: with 5 points they come at 0, 0.1, 0.2, 0.3 and 0.4
            // seconds. Without points the loop body never runs, so nothing is divided by zero.
            lights.CallAt(OcUpgradeTrigger.DurationVfxUpgrade / points.Count * i, () =>
            {
                if (point.Exists() && poolController.Spawn(effect, null, OcUpgradeTrigger.VfxLifetime) is { } light)
                    light.Transform.Position = point.Position;
            });
        }

        // The longer of the two constants counts, here 1.8 seconds, measured from now and not from
        // the last light.
        loop.Timers.AfterUnscaled(MathF.Max(OcUpgradeTrigger.DurationVfxUpgrade, OcUpgradeTrigger.VfxLifetime), complete)
            .EndWith(view);
    }
}
