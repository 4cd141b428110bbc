/*
 * Takes a plot from its locked state through payment to the finished building. Connect sets up
 * each entity: depending on the price, the save and the technologies, SetUpZone builds at once,
 * continues a running construction or waits for payment. A completed price leads to Build, which
 * starts the timer if the building has a construction site and otherwise goes on to
 * BuildProcessComplete. When the timer ends, CompleteConstruction joins the same path. The price
 * progress is kept on the trigger and shared by these steps, and _isLevelPrepareComplete decides
 * whether results can be shown yet.
 */
using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <remarks>Shows the trigger zone when a plot is unlocked, receives the payment and starts the construction.</remarks>
public sealed class BuildTriggerZoneAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ISceneController sceneController,
    ICurrencyController currencyController,
    HeroDelivery heroDelivery,
    RequiredLevelSigns requiredLevelSigns,
    ConstructionTimer constructionTimer,
    BuildCompletion buildCompletion,
    PriceHelp priceHelp,
    IUpgradeBuildingXUnlock buildingUnlocks,
    Introductions introductions,
    IGameDataController gameDataController)
    : ABuildingRoleSystem(gameContext, GameMatcher.BuildTrigger),
    IBuildTriggerZoneAddedReactiveSystem, IInitializeSystem
{
    /// <summary>
    /// Passes on changes of any connected price, without telling which building it was.
    /// </summary>
    private readonly Subject<Unit> _onUpdateSpendProcess = new();
    /// <summary>
    /// Stays true once the level is ready. Until then automatic buildings appear silently and
    /// finished constructions wait.
    /// </summary>
    private bool _isLevelPrepareComplete;

    public Observable<Unit> OnUpdateSpendProcess => _onUpdateSpendProcess;

    public Observable<TimerStartForBuilding> OnStartTimer => constructionTimer.OnStartTimer;

    private LevelVo Record => gameDataController.CurrentGameData.LevelVo;

    public void Initialize() => signalBus.Subscribe<SignalLevelPrepareComplete>(() => _isLevelPrepareComplete = true);

    /// <summary>
    /// If a timer starts, complete is called right after the start and not when the building is
    /// finished.
    /// </summary>
    public void Build(GameEntity entity, Action? complete, bool skipFirstAnimation)
    {
        HideTriggerZone(entity);
        var building = entity.Building;

        // No construction time for buildings that were already finished in an earlier session, and only had to be shown.
        var takesTime = building.BuildingData.BuildTime > 0 && !IsBuilt(building);
        if (takesTime && FindSite(entity) is { } site)
        {
            constructionTimer.Begin(site);
            complete?.Invoke();
            return;
        }

        // Reached only if a build time is set but the building has no timer view. It is then built
        // at once instead of getting stuck.
        if (takesTime)
        {
            Log.Warning("Build error data : buildTime = "
                + $"{building.BuildingData.BuildTime}; ! BuildTrigger.Data.HasUiTimerBuildingView for building id = "
                + $"{building.BuildingData.Id}; gameobject name = {building.Object.Name}", building);
        }

        BuildProcessComplete(entity, complete, skipFirstAnimation);
    }

    /// <summary>
    /// Skips the waiting time. With a site the timer is told to finish, so that the construction
    /// ends through its usual path.
    /// </summary>
    public void BuildNow(GameEntity entity)
    {
        HideTriggerZone(entity);
        if (FindSite(entity) is { } site)
            ConstructionTimer.Finish(site);
        else
            BuildProcessComplete(entity, complete: null, skipFirstAnimation: false);
    }

    /// <summary>
    /// Doesn't look at BuildAction, so it completes even a building for which BuildProcessComplete
    /// would only send a signal.
    /// </summary>
    public void BuildProcessDone(GameEntity entity, Action? complete, bool skipFirstAnimation) =>
        buildCompletion.Finish(entity, complete, skipFirstAnimation);

    public void HideTriggerZone(GameEntity entity) => entity.BuildTrigger.Data.BuildTriggerZone?.Show(false);

    public void ShowTriggerZone(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        var building = entity.Building;
        requiredLevelSigns.Show(entity);

        // The zone must not ask for payment again if the building is under construction, or
        // finished and just waiting to be shown.
        var isUnpaid = building is { Level: 0, ActivateOnStart: false, HasBuildProcess: false } && !IsBuilt(building);
        // Plots that the camera visits keep their zone hidden until they have been introduced.
        if (isUnpaid && (!trigger.ShouldHighlightCamera || introductions.Contains(building)))
            trigger.BuildTriggerZone?.Show(true);
    }

    public void SetAccumulatedProgressAmount(GameEntity entity, long amount, string currencyId) =>
        GetPrice(entity).AddPaid(currencyId, amount);

    public void ShowAnimation(GameEntity entity, bool skipFirst) => BuildCompletion.ShowAnimation(entity, skipFirst);

    public bool IsCompleteBuildProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime)
    {
        var site = FindSite(entity);
        return constructionTimer.IsComplete(site, out isTimerComplete, out completeDateTime, out totalTime);
    }

    public ConstructionWork? GetConstruction(GameEntity entity) => constructionTimer.GetConstruction(FindSite(entity));

    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity) =>
        GetPrice(entity).GetRemainingPrices();

    /// <summary>
    /// On travel levels nothing can be built, so the zone and the sign are hidden and no payment is
    /// connected.
    /// </summary>
    protected override void Connect(GameEntity entity)
    {
        if (sceneController.IsTravelLevel)
        {
            HideTriggerZone(entity);
            RequiredLevelSigns.Hide(entity.BuildTrigger.Data);
        }
        else
        {
            SetUpZone(entity);
        }
    }

    private void SetUpZone(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        var building = entity.Building;
        var price = GetPrice(entity);
        // Has to come first: the checks below need the prices and the amounts already paid, which
        // are saved under the building's GUID.
        price.SetPrices(building.BuildingData.PricesBuild, Record.BuildZoneAccumulated, building.Guid);
        // A free building has nothing to pay for, so it is treated as an automatic one.
        if (price.Prices.Count == 0)
            trigger.SetAutoBuild();

        if (trigger.AutoBuild)
        {
            HideTriggerZone(entity);
            if (building.Level == 0)
                SubscribeAutoBuild(entity);
            return;
        }

        // Covers a player who quit between the last payment, or the unlocking, and the start of
        // the construction.
        if (price.IsComplete || IsDueByTechnology(building))
        {
            BuildAfterCompleteAccumulated(entity);
            return;
        }

        // Comes before the zone is shown or hidden below, so that the OnShow handler notices these
        // changes.
        Subscribe(entity, price);
        // If the construction can't be continued, the plot falls through and is set up like any
        // other.
        if (building.HasBuildProcess && FindSite(entity) is { } site && constructionTimer.TryContinue(site))
        {
            HideTriggerZone(entity);
            RequiredLevelSigns.Hide(trigger);
            return;
        }

        requiredLevelSigns.Show(entity);
        if (building.ActivateOnStart || !building.IsActive || building.Level > 0)
            HideTriggerZone(entity);
        else
            price.ShowPrices();
    }

    /// <summary>Whether a technology has unlocked the building, but the player quit before the construction started.</summary>
    private bool IsDueByTechnology(BuildingView building) => building is { Level: 0, HasBuildProcess: false }
        && !IsBuilt(building)
        && buildingUnlocks.HasSequences(building.BuildingData.Id, out var isLearned) && isLearned;

    /// <summary>Whether the building is finished, but hasn't been shown to the player yet.</summary>
    private bool IsBuilt(BuildingView building) => Record.BuildingBuildPrepare.Contains(building.Guid);

    private void Subscribe(GameEntity entity, PriceProgress price)
    {
        var trigger = entity.BuildTrigger.Data;
        var building = entity.Building;
        price.Changed += () => _onUpdateSpendProcess.OnNext(Unit.Default);
        price.Completed += () => BuildAfterCompleteAccumulated(entity);
        building.OnLock.Subscribe(_ => HideTriggerZone(entity)).EndWith(building);
        building.OnUnlock.Subscribe(_ => ShowTriggerZone(entity)).EndWith(building);
        // A plot without a zone still reacts to its price and its lock, but the hero can't deliver
        // to it.
        if (trigger.BuildTriggerZone is not { } zone)
            return;

        heroDelivery.Connect(zone, price);
        zone.OnShow.Subscribe(isShown =>
        {
            if (isShown)
                price.ShowPrices();
            // Stays active during a construction, although the zone for the payment is hidden
            // then.
            trigger.ActivateUiTriggerZone?.Object.Active = isShown || building.HasBuildProcess;
        }).EndWith(zone);
        priceHelp.Connect(entity, zone, trigger.ActivateUiTriggerZone, trigger.GetCanvasBuild(), price);
    }

    /// <summary>
    /// Called when the last payment arrives, and also from SetUpZone when the price was already
    /// complete or a technology unlocked the building.
    /// </summary>
    private void BuildAfterCompleteAccumulated(GameEntity entity)
    {
        GetPrice(entity).Reset();
        Build(entity, complete: null, skipFirstAnimation: false);
    }

    private void BuildProcessComplete(GameEntity entity, Action? complete, bool skipFirstAnimation)
    {
        var building = entity.Building;
        // With any other action the completion is left to the receivers of the signal. It carries
        // only the building, so complete and skipFirstAnimation have no effect there.
        if (entity.BuildTrigger.Data.BuildAction == EBuildingBuildAction.None)
            buildCompletion.Finish(entity, complete, skipFirstAnimation);
        else
            signalBus.Fire(new SignalBuildingBuildPrepare(building));
    }

    /// <summary>Builds it now or, if it is locked, as soon as it is unlocked.</summary>
    private void SubscribeAutoBuild(GameEntity entity)
    {
        var building = entity.Building;
        // Only the first unlock counts, so locking and unlocking the plot again doesn't build it
        // twice.
        if (building.IsLocked)
            building.OnUnlock.Take(1).Subscribe(_ => AutoBuild(entity, building)).EndWith(building);
        else
            AutoBuild(entity, building);
    }

    private void AutoBuild(GameEntity entity, BuildingView building)
    {
        // A building that already has an entry in the save isn't built again.
        if (Record.BuildingVo.ContainsKey(building.Guid))
            return;

        if (!_isLevelPrepareComplete)
        {
            // The player hasn't seen the level yet, so no animation is needed.
            building.LevelUp();
            building.SetIsActive(true);
        }
        else if (!entity.BuildTrigger.Data.ShouldHighlightCamera)
        {
            // Plots that the camera visits are built by PlotVisits when it arrives.
            Build(entity, complete: null, skipFirstAnimation: false);
        }
    }

    /// <summary>
    /// Created on first use and then kept on the trigger. A new object for each call would lose the
    /// paid amounts and the handlers added in Subscribe.
    /// </summary>
    private PriceProgress GetPrice(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        return trigger.Price ??= new PriceProgress(entity.Building.Transform, trigger.BuildTriggerZone,
            trigger.GetCanvasBuild(), currencyController, signalBus);
    }

    private ConstructionSite? FindSite(GameEntity entity) => constructionTimer.GetSite(entity, CreateSite);

    /// <summary>Returns null for a building that is built at once.</summary>
    private ConstructionSite? CreateSite(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        // The flag and the view are both needed: a timer view that is assigned but switched off
        // gives no site.
        if (trigger is not { HasUiTimerBuildingView: true, UiTimerBuildingView: { } timerView })
            return null;

        var building = entity.Building;
        // The build time is passed as a function, so it is read when it is needed and not fixed
        // when the site is created.
        return new ConstructionSite(
            entity,
            timerView,
            trigger.ActivateUiTriggerZone,
            Record.BuildingsBuildProcessStart,
            building.SetHasBuildProcess,
            () => building.BuildingData.BuildTime,
            CompleteWhenLevelIsShown);
    }

    /// <summary>
    /// Completes a construction, but not before the level is shown: the player has to see the completion of buildings
    /// that were finished while he was away.
    /// </summary>
    private void CompleteWhenLevelIsShown(ConstructionSite site)
    {
        // Once the flag is set, the signal has already been sent, so waiting for it could leave
        // the construction unfinished.
        if (_isLevelPrepareComplete)
            CompleteConstruction(site);
        else
            signalBus.Subscribe<SignalLevelPrepareComplete>(() => CompleteConstruction(site));
    }

    private void CompleteConstruction(ConstructionSite site)
    {
        site.End();
        // Goes on to BuildProcessComplete and not to Build, which would see a build time and start
        // the timer again.
        BuildProcessComplete(site.Entity, complete: null, skipFirstAnimation: false);
    }
}
