using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

public interface ICastleLevelUpController
{
    /// <summary>The player still has to be shown a level that he has reached.</summary>
    bool HasLevelUp();

    /// <summary>The player has seen the level. Whoever quits now sees only the others next time.</summary>
    /// <param name="multiplier">How many times its reward he has earned.</param>
    Gift? Celebrate(int level, float multiplier);

    /// <summary>Opens and raises, before the player's eyes, the buildings that waited for the level.</summary>
    void ShowBuildings(int level, Action complete);
}

/// <summary>
/// Keeps the levels that the player has reached until the home base has celebrated them, and knows what each one opens
/// and raises there.
/// </summary>
public sealed class CastleLevelUpController(SignalBus signalBus, GameData gameData, IPlayerService playerService,
    ICurrencyController currencyController,
    ISceneController sceneController, IBuildingsProvider buildingsProvider, IUpgradeProvider upgradeProvider,
    IBuildTriggerZoneAddedReactiveSystem buildZones, ICameraHighlightController cameraHighlightController,
    IGameDataController gameDataController, GameLoop loop)
    : ICastleLevelUpController, ISetLoadedData, IInitialize, IDisposable
{
    /// <summary>Who comes home sees it first.</summary>
    private const float LookSeconds = 2;

    /// <summary>From the first shake of the castle's old walls to the last firework.</summary>
    private const float GrowthSeconds = 3.2f;

    private readonly CompositeDisposable _disposables = [];

    private List<int> Reached => gameDataController.CurrentGameData.LevelUpRaw;

    public void Initialize() => playerService.OnLevelUp.Subscribe(CastleLevelUp);

    public void Dispose() => _disposables.Dispose();

    public bool HasLevelUp() => Reached.Count > 0;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        if (HasLevelUp())
            loop.Timers.AfterUnscaled(LookSeconds, Announce).AddTo(_disposables);
    }

    public Gift? Celebrate(int level, float multiplier)
    {
        if (!Reached.Remove(level))
            return null;
        signalBus.Fire<SignalSaveGame>();
        return gameData.GetDataBase<LevelsData>().HasLevelReward(level, out var reward)
            ? currencyController.Give(reward!.Multiplied(multiplier)) : null;
    }

    public void ShowBuildings(int level, Action complete)
    {
        using var _ = buildingsProvider.GetUnlockByCastleLevelUp(out var waiting);
        using var __ = buildingsProvider.GetUpgradeByCastleLevelUp(out var growing);
        var opened = waiting.Where(entity => entity.BuildingView.BuildingView.IsLocked
            && entity.UnlockByCastleLevelUp.Data.RequiredLevel <= level);
        // What the level was loaded with has risen already for levels that were won elsewhere.
        var raised = growing.Where(entity => entity.BuildingView.BuildingView.Level < level
            && upgradeProvider.CanUpgrade(entity, out var _) && entity.UpgradeByCastleLevelUp.Data is var rule
            && (rule.RequiredLevel == level || rule.ShouldUpgradeEachLevel));
        foreach (var entity in opened.Union(raised).ToArray())
            Show(entity, entity.BuildingView.BuildingView);
        cameraHighlightController.WaitBuildingHighlightComplete(complete);
    }

    /// <summary>What the player pays for elsewhere is worth a visit of the camera, and so is the castle.</summary>
    private void Show(GameEntity entity, BuildingView building)
    {
        if (entity.HasUpgradeByCastleLevelUp)
        {
            if (building.Level == 0 && entity.HasBuildTrigger)
            {
                Visit(building, () => buildZones.Build(entity, null, skipFirstAnimation: false));
                return;
            }

            if (upgradeProvider.CanUpgrade(entity, out _))
                Raise(entity, building);
        }

        if (entity.HasUnlockByCastleLevelUp && building.IsLocked)
            Visit(building, () => building.Unlock(shouldSkipEvent: false));
    }

    private void Raise(GameEntity entity, BuildingView building)
    {
        if (entity.HasBuildTrigger)
            Visit(building, () => building.Upgrade());
        // Of several levels the last one is shown.
        else if (entity.HasCastle && !HasLevelUp())
            cameraHighlightController.MoveCameraToTarget(GrowthSeconds, building.Transform, null,
                () => building.Upgrade());
        else
            building.Upgrade();
    }

    private void Visit(BuildingView building, Action arrived) =>
        cameraHighlightController.AddInQueue(building, _ => arrived(), null);

    private void CastleLevelUp(int level)
    {
        // Saved at home as well: the game may be closed before the popup is.
        Reached.Add(level);
        signalBus.Fire<SignalSaveGame>();
        Announce();
    }

    /// <summary>Not while the camera shows him something else: he would be celebrated without being there.</summary>
    private void Announce() => cameraHighlightController.WaitBuildingHighlightComplete(() =>
    {
        if (HasLevelUp() && !sceneController.IsTravelLevel)
            signalBus.Fire(new SignalUpgradeCastleLevelUpRaw([.. Reached]));
    });
}
