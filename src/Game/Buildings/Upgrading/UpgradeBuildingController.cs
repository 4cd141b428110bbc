/*
 * Raises buildings by one level when SignalStartBuildingUpgrade arrives, or by itself after
 * SignalUpgradeAvailable if the building upgrades automatically. Both ways meet in LevelUp, which
 * changes the level directly or leaves that to ShowUpgradeFx, depending on the building's
 * UpgradeAction. The effects and the info card are chained by callbacks, and SignalBuildingUpgrade
 * is fired at the end of that chain. Initialize has to run first, since it makes the
 * subscriptions.
 */
using Game.Effects;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <inheritdoc cref="IUpgradeBuildingController"/>
public sealed class UpgradeBuildingController(
    SignalBus signalBus,
    GameData gameData,
    PresentationQueue presentationQueue,
    BuildingAnalytics buildingAnalytics,
    IBuildingHints buildingHints,
    ICameraHighlightController cameraHighlightController,
    CastleExpandAnimation castleExpandAnimation,
    BuildingRewards buildingRewards,
    GameLoop loop)
    : IUpgradeBuildingController, IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalStartBuildingUpgrade>(signal => LevelUp(signal.Entity, signal.DisableEffects));
        // The two settings are independent: a building can get a camera visit, an automatic
        // upgrade, both or neither.
        signalBus.Subscribe<SignalUpgradeAvailable>(signal =>
        {
            var trigger = signal.Entity.UpgradeTrigger.Data;
            if (trigger.ShouldHighlightWhenUpgradeAvailable)
                presentationQueue.Add(Presentation.Plot, () => Visit(signal.Entity));
            if (trigger.AutoUpgrade)
                AutoUpgrade(signal.Entity, signal.IsDataRestore);
        });
    }

    /// <summary>
    /// With an upgrade action this raises the level itself and is not just a visual effect, so
    /// calling it alone also upgrades the building. With None it changes nothing and completes at
    /// once.
    /// </summary>
    public void ShowUpgradeFx(GameEntity entity, Action? complete)
    {
        if (entity.UpgradeTrigger.Data.UpgradeAction == EBuildingUpgradeAction.None)
        {
            complete?.Invoke();
            return;
        }

        var view = entity.Building;
        // Set before the level changes and cleared in Reveal just before ShowLevels, so it covers
        // the time in which the building has its new level but the camera isn't out yet.
        view.LevelView.ShouldApplyForFirstElement = true;
        UpgradeView(view);
        ShowUpgradeFxCastleExpandCamera(entity, complete, Reveal);

        void Reveal()
        {
            view.LevelView.ShouldApplyForFirstElement = false;
            view.LevelView.ShowLevels();
            view.ShowUpgradeAnimation();
            signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundTownHallFireWork));
        }
    }

    public void ShowUpgradeFxCastleExpandCamera(GameEntity entity, Action? complete,
        Action? showFxCastleExpandAction) => castleExpandAnimation.Play(entity, complete, showFxCastleExpandAction);

    private void AutoUpgrade(GameEntity entity, bool isDataRestore)
    {
        var trigger = entity.UpgradeTrigger.Data;
        trigger.HasAutoUpgradeProcess = true;
        loop.Timers.NextFrame(() =>
        {
            // Cleared before LevelUp: if the upgrade makes the next one available at once,
            // AutoUpgrade sets the flag again, and clearing it afterwards would lose that.
            trigger.HasAutoUpgradeProcess = false;
            LevelUp(entity, disableEffects: isDataRestore);
        }).EndWith(trigger);
    }

    private void Visit(GameEntity entity)
    {
        var zone = entity.UpgradeTrigger.Data.UpgradeTriggerZone;
        // The zone is off from the moment the visit is queued until the camera arrives. Buildings
        // without a zone skip both steps.
        zone?.Object.Active = false;
        cameraHighlightController.AddInQueue(entity.Building, _ =>
        {
            zone?.Object.Active = true;
            cameraHighlightController.SpawnVfxUpgradeAvailable(entity);
        }, moveToPlayerComplete: null);
    }

    private void UpgradeView(BuildingView view)
    {
        view.Upgrade();
        buildingRewards.SaveUpgradeReward(view);
    }

    private void LevelUp(GameEntity entity, bool disableEffects)
    {
        var view = entity.Building;
        var trigger = entity.UpgradeTrigger.Data;
        // Taken before anything changes, because the level rises at different times. From level 3,
        // newLevel is 4 in both cases, but view.Level may still be 3 at the analytics call if
        // ShowUpgradeFx does the upgrade.
        var newLevel = view.Level + 1;
        var isShown = !trigger.AutoUpgrade && !disableEffects;

        // Buildings with an upgrade animation are upgraded by ShowUpgradeFx instead.
        if (trigger.UpgradeAction == EBuildingUpgradeAction.None)
            UpgradeView(view);

        if (isShown)
            signalBus.Fire(new SignalPlayFeedback(view.FeedbackUpgrade));

        buildingAnalytics.CountUpgrade(view.BuildingData.Id, newLevel);
        if (isShown && view.UpgradeData is not null && view.HasOverrideDescription(out _))
            buildingHints.ShowUpgradeBuilding(view);

        ShowUpgradeFx(entity, ShowInfo);

        void ShowInfo()
        {
            // Runs after the effects, when the level has been raised on either path, so view.Level
            // is the new level here.
            if (isShown && gameData.showBuildingsInfo && view.UpgradeData is not null && entity.HasBuildingInfo
                && entity.BuildingInfo.Data.HasInfo(view.Level))
            {
                entity.BuildingInfo.Data.ShowInfo(Complete);
            }
            else
            {
                Complete();
            }
        }

        void Complete() => signalBus.Fire(new SignalBuildingUpgrade(view));
    }
}
