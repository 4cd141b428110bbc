using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

public interface ICastleLevelUpController
{
    /// <summary>Whether the player has reached levels that haven't been celebrated yet.</summary>
    bool HasLevelUp();

    /// <summary>Marks a level as celebrated and gives the player its reward. Returns null if there is none.</summary>
    /// <param name="multiplier">Factor for the reward.</param>
    PendingReward? Celebrate(int level, float multiplier);

    /// <summary>Unlocks and upgrades the buildings that depend on this level, and shows them to the player.</summary>
    void UpgradeBuildings(int level, Action complete);
}

/// <summary>
/// Keeps the levels that the player has reached until they are celebrated in the home level, then unlocks and upgrades the
/// buildings that depend on them.
/// </summary>
public sealed class CastleLevelUpController(
    SignalBus signalBus,
    GameData gameData,
    IPlayerService playerService,
    ICurrencyController currencyController,
    ISceneController sceneController,
    IBuildingsProvider buildingsProvider,
    IUpgradeProvider upgradeProvider,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    ICameraHighlightController cameraHighlightController,
    PresentationQueue presentationQueue,
    IGameDataController gameDataController)
    : ICastleLevelUpController, ISetLoadedData, IInitialize
{
    /// <summary>Seconds that the camera stays at the castle. The effects of its upgrade take as long.</summary>
    private const float CastleStaySeconds = 3.2f;

    /// <summary>Levels that haven't been celebrated yet.</summary>
    private List<int> ReachedLevels => gameDataController.CurrentGameData.LevelUpRaw;

    public void Initialize() => playerService.OnLevelUp.Subscribe(CastleLevelUp);

    public bool HasLevelUp() => ReachedLevels.Count > 0;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        if (HasLevelUp())
            AnnounceLevels();
    }

    public PendingReward? Celebrate(int level, float multiplier)
    {
        if (!ReachedLevels.Remove(level))
            return null;

        signalBus.Fire<SignalSaveGame>();
        return gameData.GetDataBase<LevelsData>().HasLevelReward(level, out var reward)
            ? currencyController.Give(reward!.Multiplied(multiplier))
            : null;
    }

    public void UpgradeBuildings(int level, Action complete)
    {
        using var _ = buildingsProvider.GetUnlockByCastleLevelUp(out var unlockEntities);
        using var __ = buildingsProvider.GetUpgradeByCastleLevelUp(out var upgradeEntities);
        var entitiesToUnlock = unlockEntities.Where(entity => entity.Building.IsLocked
            && entity.UnlockByCastleLevelUp.Data.RequiredLevel <= level);
        var entitiesToUpgrade = upgradeEntities.Where(entity => IsUpgradedAt(entity, level));

        foreach (var entity in entitiesToUnlock.Union(entitiesToUpgrade).ToArray())
            ChangeBuilding(entity, entity.Building);

        presentationQueue.Add(Presentation.Level, complete);
    }

    private bool IsUpgradedAt(GameEntity entity, int level)
    {
        // Buildings never get a level above the one that is celebrated.
        if (entity.Building.Level >= level || !upgradeProvider.CanUpgrade(entity, out _))
            return false;

        var rule = entity.UpgradeByCastleLevelUp.Data;
        return rule.RequiredLevel == level || rule.ShouldUpgradeEachLevel;
    }

    /// <summary>
    /// Upgrades or unlocks a building. The camera visits the castle, buildings that are unlocked, and those with a build
    /// trigger. All others change without it.
    /// </summary>
    private void ChangeBuilding(GameEntity entity, BuildingView building)
    {
        if (entity.HasUpgradeByCastleLevelUp)
        {
            if (building.Level == 0 && entity.HasBuildTrigger)
            {
                Visit(building, () => buildZones.Build(entity, complete: null, skipFirstAnimation: false));
                return;
            }

            if (upgradeProvider.CanUpgrade(entity, out _))
                ShowUpgrade(entity, building);
        }

        if (entity.HasUnlockByCastleLevelUp && building.IsLocked)
            Visit(building, () => building.Unlock(shouldSkipEvent: false));
    }

    private void ShowUpgrade(GameEntity entity, BuildingView building)
    {
        if (entity.HasBuildTrigger)
        {
            Visit(building, () => building.Upgrade());
        }
        // If the player has reached several levels, only the last one is shown.
        else if (entity.HasCastle && !HasLevelUp())
        {
            presentationQueue.Add(Presentation.Upgrade, () => cameraHighlightController.MoveCameraToTarget(
                CastleStaySeconds, building.Transform, completeFlyToTarget: () => building.Upgrade()));
        }
        else
        {
            building.Upgrade();
        }
    }

    private void Visit(BuildingView building, Action onArrival) =>
        cameraHighlightController.AddInQueue(building, _ => onArrival(), moveToPlayerComplete: null);

    /// <summary>Called when the player has reached a new level.</summary>
    private void CastleLevelUp(int level)
    {
        // Saved in the home level, too, since the player may quit before the popup is closed.
        ReachedLevels.Add(level);
        signalBus.Fire<SignalSaveGame>();
        AnnounceLevels();
    }

    /// <summary>Starts the celebration as soon as all camera visits are finished, so that the player sees it.</summary>
    private void AnnounceLevels() => presentationQueue.Add(Presentation.Level, () =>
    {
        if (HasLevelUp() && !sceneController.IsTravelLevel)
            signalBus.Fire(new SignalUpgradeCastleLevelUpRaw([.. ReachedLevels]));
    });
}
