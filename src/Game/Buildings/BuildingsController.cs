/*
 * Brings a level's buildings into their starting state and then reacts to what happens to them.
 * SetSceneData has to come before SetLoadedData, which works on the buildings stored by it. A
 * travel level takes its levels from the army transfer, while the home level resets its buildings,
 * lays the saved game over them and resumes unfinished work. After that, the signals subscribed in
 * Initialize drive everything: activations and level-ups request an unlock check for the next
 * frame, and builds update the saved record and give rewards.
 */
using Game.App;
using Game.Saves;
using Game.Units;
using Game.World;
using R3;
using Utils;

namespace Game.Buildings;

/// <inheritdoc cref="IBuildingsController"/>
public sealed class BuildingsController(
    SignalBus signalBus,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    INavMeshController navMeshController,
    ICharactersController charactersController,
    ITargetBuildingProvider targetBuildingProvider,
    BuildingUnlocker buildingUnlocker,
    Introductions introductions,
    PresentationQueue presentationQueue,
    SavedProgressRestorer savedProgressRestorer,
    BuildingRewards buildingRewards,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    BuildCompletion buildCompletion,
    IBuildTargetAddedReactiveSystem buildingTargets,
    IGameDataController gameDataController,
    GameLoop loop)
    : IBuildingsController, ISceneDataLoad, ISetLoadedData, IInitialize, IDisposable
{
    private readonly Subject<BuildingView> _onBuildingActivate = new();
    private readonly Subject<BuildingView> _onBuildingBuild = new();
    private readonly Subject<BuildingView> _onBuildingBuildPrepare = new();
    private readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// Holds the pending unlock check, so that disposing the controller cancels it.
    /// </summary>
    private readonly SerialDisposable _unlockCheck = new();

    private SceneLoadedDto _sceneData = new();
    /// <summary>
    /// True from the request for an unlock check until it runs. Further requests in between are
    /// covered by the same check.
    /// </summary>
    private bool _isUnlockCheckDue;

    /// <summary>
    /// Counted again on loading and after each SignalBuildingDestroyComplete, not on reading.
    /// </summary>
    public int LeftEnemyBuildings { get; private set; }

    public Observable<BuildingView> OnBuildingActivate => _onBuildingActivate;

    public Observable<BuildingView> OnBuildingUnlock => buildingUnlocker.OnUnlock;

    public Observable<BuildingView> OnBuildingBuild => _onBuildingBuild;

    public Observable<BuildingView> OnBuildingBuildPrepare => _onBuildingBuildPrepare;

    private LevelVo Record => gameDataController.CurrentGameData.LevelVo;

    public void Initialize()
    {
        // Enemy buildings are counted in every level. The subscriptions after the return are for
        // the home level only.
        signalBus.Subscribe<SignalBuildingDestroyComplete>(UpdateLeftEnemyBuildings);
        if (sceneController.IsTravelLevel)
            return;

        signalBus.Subscribe<SignalBuildingActivate>(signal => AnnounceActivation(signal.Building));
        signalBus.Subscribe<SignalBuildingBuild>(signal => FinishBuild(signal.Building));
        signalBus.Subscribe<SignalBuildingBuildPrepare>(signal => PrepareBuild(signal.Building));
        signalBus.Subscribe<SignalBuildingLevelUp>(HandleLevelUp);
        signalBus.Subscribe<SignalUnlockBuilding>(signal => buildingUnlocker.Unlock(signal.BuildingView));
        // Gives only the reward. The new level itself is recorded through SignalBuildingLevelUp.
        signalBus.Subscribe<SignalBuildingUpgrade>(signal => buildingRewards.GiveUpgradeReward(signal.BuildingView));
    }

    public void Dispose()
    {
        _disposable.Dispose();
        _unlockCheck.Dispose();
    }

    public void SetSceneData(SceneLoadedDto sceneData) => _sceneData = sceneData;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        if (sceneController.IsTravelLevel)
            ApplyTransferredLevels(record.ArmyTransfer);
        else
            LoadBuildingsFromSave();

        UpdateLeftEnemyBuildings();
        navMeshController.BuildNavMesh(StartLevel, shouldSkipFrame: true);
    }

    /// <summary>
    /// The order matters: levels are reset first, then the lock state is set, then running timers
    /// are found, and only then are usable buildings announced. Enemy buildings and those outside
    /// the saved game keep their initial level.
    /// </summary>
    public void PrepareBuildings(IReadOnlyList<BuildingView> buildings)
    {
        foreach (var view in buildings.Where(static view => view is { IsSaved: true, IsEnemy: false }))
            view.SetLevel(0);

        foreach (var view in buildings)
            buildingUnlocker.SetInitialState(view);

        foreach (var view in buildings)
            ResumeTimers(view);

        // Relies on the flag set by ResumeTimers: a building still under construction isn't active
        // yet and must not be announced.
        foreach (var view in buildings.Where(static view => view is { IsLocked: false, HasBuildProcess: false }))
            AnnounceActivation(view);

        // Only reports gaps in the level's data; the building is still used.
        foreach (var view in buildings)
        {
            if (view.BuildingData.RequiredBuildings.Any(static required => required.Building is null))
                Log.Error($"potential error : not set requiredBuilding for building {view.BuildingData.Id}", view);
        }
    }

    public void RestoreState(GameEntity entity, BuildingVo buildingVo)
    {
        // The view clamps the level and fires SignalBuildingLevelUp with IsRestore set, which
        // HandleLevelUp ignores, so loading writes nothing back to the record.
        entity.Building.RestoreState(buildingVo);
        if (buildingVo.Level > 0 && entity is { HasBuildTrigger: true, BuildTrigger.Data.BuildTriggerZone: not null })
            buildZones.HideTriggerZone(entity);
    }

    public void RestoreBuildingProgressData(GameEntity entity) => savedProgressRestorer.Restore(entity, Record);

    public void CheckUnlockBuildings()
    {
        foreach (var view in _sceneData.Buildings.ToArray())
            CheckUnlockBuilding(view);
    }

    public bool CheckUnlockBuilding(BuildingView buildingView) => buildingUnlocker.TryUnlock(buildingView);

    public bool IsUnlocked(BuildingView buildingView) => buildingUnlocker.IsUnlocked(buildingView);

    /// <summary>
    /// The caller owns the returned hold on the presentation queue and ends it by disposing it.
    /// </summary>
    public IDisposable BlockUnlockBuilding() => presentationQueue.Hold();

    /// <summary>
    /// Changes only the record in memory. BuildingView.LevelUp fires SignalSaveGame after the level
    /// signal that leads here, so the save already contains the new level.
    /// </summary>
    public void SaveBuildingData(BuildingView buildingView)
    {
        if (!buildingView.IsSaved)
            return;

        // Loading matches entries to buildings by Guid, so an entry without one couldn't be
        // assigned to its building.
        if (buildingView.Guid.Length == 0)
        {
            Log.Error("BuildingLevelUp error guid not set for building "
                + $"{buildingView.Object.Name}, save data for this building skipped", buildingView);
            return;
        }

        if (!Record.BuildingVo.TryGetValue(buildingView.Guid, out var savedBuilding))
        {
            savedBuilding = new BuildingVo();
            Record.BuildingVo.Add(buildingView.Guid, savedBuilding);
        }

        savedBuilding.Level = buildingView.Level;
    }

    public void BuildAllBuildings()
    {
        foreach (var view in _sceneData.Buildings.ToArray())
        {
            if (!view.IsActive && view.Entity.HasBuildTrigger)
                buildZones.BuildNow(view.Entity);
        }
    }

    public void DestroyAllEnemyBuildings()
    {
        // Copied, since a destroyed building may destroy others with it.
        foreach (var target in targetBuildingProvider.GetEnemyTarget(isEnemy: true).ToArray())
        {
            // The damage equals the remaining health, so one hit is enough. Targets that fell with
            // an earlier one are skipped.
            if (!target.Entity.IsDestroyed)
                target.ApplyDamage(new DamageData(target.CurrentHealth, Damaging: null), isBaseTarget: true);
        }
    }

    /// <summary>
    /// Sets the destroyed state directly, without dealing damage. The template is spawned first,
    /// while the entity isn't yet marked as destroyed.
    /// </summary>
    public void DestroyBuildingFromSave(GameEntity entity)
    {
        if (entity.HasBuildingTarget)
            buildingTargets.SpawnNonDestroyedTemplate(entity);
        entity.IsDestroyed = true;
    }

    /// <summary>
    /// Buildings that no transfer mentions keep their state. With a MaxLevel of 3, a transferred
    /// level of 5 becomes 3 if NeedTransferLevel is set; otherwise the building ends at level 0 and
    /// locked.
    /// </summary>
    private void ApplyTransferredLevels(List<ArmyTransferVo> transfers)
    {
        foreach (var transfer in transfers)
        {
            if (buildingsProvider.GetBuildingViewById(transfer.BuildingId) is not { } view)
                continue;

            view.SetLevel(0);
            if (view.NeedTransferLevel)
                view.SetLevel(Math.Clamp(transfer.Level, 0, view.BuildingData.MaxLevel));
            else
                view.Lock();
        }
    }

    /// <summary>
    /// Saved levels go on top of the reset done by PrepareBuildings, so a building without an entry
    /// stays as that left it. Progress, introductions and presentations follow, since they have to
    /// see the restored levels.
    /// </summary>
    private void LoadBuildingsFromSave()
    {
        PrepareBuildings(_sceneData.Buildings);
        using var _ = buildingsProvider.GetAllBuildings(out var entities);
        // Entries whose building isn't in this level are passed over but stay in the record.
        foreach (var (guid, savedBuilding) in Record.BuildingVo.ToArray())
        {
            if (entities.Find(entity => entity.Building.Guid == guid) is { } entity)
                RestoreState(entity, savedBuilding);
        }

        foreach (var entity in entities)
            RestoreBuildingProgressData(entity);

        introductions.Restore(_sceneData.Buildings.Where(buildingUnlocker.IsUnlocked));
        ContinuePresentations();
    }

    /// <summary>
    /// Shows the buildings whose completion wasn't shown in the last session, or whose card wasn't closed before it
    /// ended.
    /// </summary>
    private void ContinuePresentations()
    {
        // Copied, because finishing a build removes its Guid from this list.
        foreach (var guid in Record.BuildingBuildPrepare.ToArray())
        {
            if (buildingsProvider.GetBuildingViewByGuid(guid) is not { } view)
                continue;

            // A level above 0 means the building exists and only its presentation is missing,
            // which waits until the level is prepared. At level 0 the build itself is run again.
            if (view.Level > 0)
                signalBus.Subscribe<SignalLevelPrepareComplete>(() => buildCompletion.Present(view.Entity, complete: null));
            else
                buildZones.Build(view.Entity, complete: null, skipFirstAnimation: false);
        }
    }

    private void ResumeTimers(BuildingView view)
    {
        var entity = view.Entity;
        // A saved start time counts only if the trigger also has a timer view. Otherwise the flag
        // is cleared.
        var isBeingUpgraded = Record.BuildingsUpgradeProcessStart.ContainsKey(view.Guid)
            && entity is { HasUpgradeTrigger: true, UpgradeTrigger.Data.HasUiTimerBuildingView: true };
        view.SetHasUpgradeProcess(isBeingUpgraded);
        if (isBeingUpgraded)
            return;

        // Reached only without a running upgrade, so an upgrade takes precedence over a build.
        var isBeingBuilt = Record.BuildingsBuildProcessStart.ContainsKey(view.Guid)
            && entity is { HasBuildTrigger: true, BuildTrigger.Data.HasUiTimerBuildingView: true };
        view.SetHasBuildProcess(isBeingBuilt);
        // Work has already begun, so the building can't stay locked, whatever its initial state
        // was. The event is skipped because this is no new unlocking.
        if (isBeingBuilt)
            view.Unlock(shouldSkipEvent: true);
    }

    /// <summary>
    /// Passed to BuildNavMesh as a callback. Characters are created before the level start is
    /// announced a frame later, and disposing the controller cancels that announcement.
    /// </summary>
    private void StartLevel()
    {
        charactersController.CreateCharactersFromSceneData();
        _disposable.Add(loop.Timers.NextFrame(() =>
        {
            signalBus.Fire(new SignalLevelStart(sceneController.CurrentLevelIndex));
            navMeshController.UpdateNavMeshNow(fireSignal: true);
        }));
    }

    /// <summary>
    /// Fires the signal whenever the count is 0, so a level without enemy buildings fires it
    /// already on loading.
    /// </summary>
    private void UpdateLeftEnemyBuildings()
    {
        LeftEnemyBuildings = targetBuildingProvider.GetEnemyTarget(isEnemy: true).Count;
        if (LeftEnemyBuildings == 0)
            signalBus.Fire<SignalBuildingDestroyAllEnemies>();
    }

    private void AnnounceActivation(BuildingView view)
    {
        CheckUnlockOnNextFrame();
        _onBuildingActivate.OnNext(view);
    }

    /// <summary>
    /// The Guid is recorded before the save is requested, so that ContinuePresentations finds it if
    /// the game ends before FinishBuild. A resumed build may come here again, hence no duplicates.
    /// </summary>
    private void PrepareBuild(BuildingView view)
    {
        Record.BuildingBuildPrepare.AddIfNotPresent(view.Guid);
        _onBuildingBuildPrepare.OnNext(view);
        signalBus.Fire<SignalSaveGame>();
    }

    private void FinishBuild(BuildingView view)
    {
        Record.BuildingBuildPrepare.Remove(view.Guid);
        buildingRewards.GiveBuildReward(view);
        _onBuildingBuild.OnNext(view);
    }

    private void HandleLevelUp(SignalBuildingLevelUp signal)
    {
        // Restored levels come from the record, so there is nothing to save.
        if (signal.IsRestore)
            return;

        CheckUnlockOnNextFrame();
        SaveBuildingData(signal.Building);
    }

    /// <summary>
    /// Merges requests: ten buildings activated in one frame lead to a single check, which sees all
    /// their changes.
    /// </summary>
    private void CheckUnlockOnNextFrame()
    {
        if (_isUnlockCheckDue)
            return;

        _isUnlockCheckDue = true;
        _unlockCheck.Disposable = loop.Timers.NextFrame(() =>
        {
            // Cleared before the check, so that a building activated or upgraded by the check
            // itself can request another one for the following frame.
            _isUnlockCheckDue = false;
            CheckUnlockBuildings();
        });
    }
}
