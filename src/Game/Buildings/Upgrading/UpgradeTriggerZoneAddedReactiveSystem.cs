using Game.App;
using Game.Effects;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <param name="buttonsUpgradeWindow">Opened by zones that don't take payments themselves.</param>
public sealed class UpgradeTriggerZoneAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    IUpgradeProvider upgradeProvider,
    ISceneController sceneController,
    ICurrencyController currencyController,
    HeroDelivery heroDelivery,
    ConstructionTimer constructionTimer,
    PresentationQueue presentationQueue,
    IUiButtonsUpgradeViewPresenter buttonsUpgradeWindow,
    IUiBarracksUpgradeViewPresenter barracksUpgradeWindow,
    PriceHelp priceHelp,
    IGameDataController gameDataController,
    ICharactersController charactersController,
    GoodsForTask goodsForTask,
    GameData gameData)
    : ABuildingRoleSystem(gameContext, GameMatcher.UpgradeTrigger), IUpgradeTriggerZoneAddedReactiveSystem
{
    private readonly Subject<Unit> _onUpdateSpendProcess = new();

    /// <summary>Paid upgrades that the player hasn't seen yet.</summary>
    private readonly Stack<(GameEntity Entity, Action RemovePayment)> _paidUpgrades = [];

    public Observable<Unit> OnUpdateSpendProcess => _onUpdateSpendProcess;

    public Observable<TimerStartForBuilding> OnStartTimer => constructionTimer.OnStartTimer;

    private LevelVo Record => gameDataController.CurrentGameData.LevelVo;

    public void SetAccumulatedProgressAmount(GameEntity entity, long count, string currencyId) =>
        GetPrice(entity).AddPaid(currencyId, count);

    public bool CanUpgrade(GameEntity entity) => upgradeProvider.CanUpgrade(entity, out _);

    public void CheckCompleteAfterSetAccumulatedProgressAmount(GameEntity entity)
    {
        SetPrices(entity);
        if (GetPrice(entity).IsComplete)
            UpgradeAfterCompleteAccumulated(entity);
    }

    public bool IsCompleteUpgradeProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime)
    {
        var site = FindSite(entity);
        return constructionTimer.IsComplete(site, out isTimerComplete, out completeDateTime, out totalTime);
    }

    public ConstructionWork? GetConstruction(GameEntity entity) => constructionTimer.GetConstruction(FindSite(entity));

    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity)
    {
        if (!upgradeProvider.HasNextLevel(entity))
            return [];

        // The prices aren't set yet if the zone is hidden because required buildings are missing.
        SetPrices(entity);
        return GetPrice(entity).GetRemainingPrices();
    }

    public void CheckShowTriggerZone(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        if (trigger.AutoUpgrade || IsBusy(entity) || trigger.UpgradeTriggerZone is not { } zone)
            return;

        var canUpgrade = upgradeProvider.CanUpgrade(entity, out var hasNextLevel);

        // A zone with a window is also shown if required buildings are missing, because the window lists them.
        var isShown = trigger.UpgradeTriggerType == EUpgradeTrigger.DropZone ? canUpgrade : hasNextLevel;
        if (!zone.Object.IsActiveInHierarchy)
            zone.SetFirstActivate();
        zone.Show(isShown);
        trigger.ActivateUiTriggerZone?.Object.Active = isShown;
        trigger.GetCanvasUpgrade()?.Object.Active = canUpgrade;
        if (!canUpgrade)
            return;

        SetPrices(entity);
        GetPrice(entity).ShowPrices();
    }

    protected override void Connect(GameEntity entity)
    {
        if (!sceneController.IsTravelLevel && !entity.UpgradeTrigger.Data.AutoUpgrade)
            SetUpZone(entity);
    }

    private void SetUpZone(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        var building = entity.Building;
        var price = GetPrice(entity);
        price.Changed += () => _onUpdateSpendProcess.OnNext(Unit.Default);
        price.Completed += () => UpgradeAfterCompleteAccumulated(entity);
        building.OnLevelChange.Subscribe(_ => CheckShowTriggerZone(entity)).EndWith(building);

        if (trigger.UpgradeTriggerZone is { } zone)
        {
            if (trigger.UpgradeTriggerType == EUpgradeTrigger.Default)
                ConnectWindow(entity, zone);
            else
                ConnectPrice(entity, zone, price);
            priceHelp.Connect(entity, zone, trigger.ActivateUiTriggerZone, trigger.GetCanvasUpgrade(), price);
        }

        // The next level is paid for. The zone comes back when it is reached.
        if (IsWaiting(entity) || TryContinueConstruction(entity))
            trigger.UpgradeTriggerZone?.Show(false);
        else
            CheckShowTriggerZone(entity);
    }

    private bool TryContinueConstruction(GameEntity entity) =>
        entity.Building.HasUpgradeProcess && FindSite(entity) is { } site && constructionTimer.TryContinue(site);

    private void ConnectPrice(GameEntity entity, TriggerZone zone, PriceProgress price)
    {
        heroDelivery.Connect(zone, price);

        // An upgrade without a price starts as soon as the hero stops in the zone.
        zone.OnActivate.Where(_ => price.IsComplete && !IsBusy(entity))
            .Subscribe(_ => UpgradeAfterCompleteAccumulated(entity)).EndWith(zone);
    }

    private void ConnectWindow(GameEntity entity, TriggerZone zone)
    {
        // All other buildings have a small card instead of a window. It closes when the hero is hidden for a moment, and has to
        // open again without his leaving the zone.
        zone.RequireExit = entity.HasProductionAdvancedCharacter;
        zone.IsNeededForMission = () => goodsForTask.IsNeededAt(zone);
        zone.OnActivate.Subscribe(_ =>
        {
            if (charactersController.PlayerMain?.TryPayAt(zone) != false)
                GetWindow(entity).Open(entity, hasUpgradeBeforeOpen: false);
        }).EndWith(zone);

        // The zone of a barracks disappears at its last level. The window stays open then, so that the player can still see
        // his squad.
        zone.OnDeactivate.Where(_ => !entity.HasProductionAdvancedCharacter || CanUpgrade(entity))
            .Subscribe(_ => GetWindow(entity).Close()).EndWith(zone);
    }

    private IUiUpgradeWindow GetWindow(GameEntity entity) =>
        entity.HasProductionAdvancedCharacter ? barracksUpgradeWindow : buttonsUpgradeWindow;

    private void UpgradeAfterCompleteAccumulated(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        var building = entity.Building;
        var price = GetPrice(entity);
        trigger.UpgradeTriggerZone?.Show(false);
        if (building.UpgradeData!.GetDataForLevel(building.Level).BuildTime > 0 && FindSite(entity) is { } site)
        {
            price.Reset();
            constructionTimer.Begin(site);
        }
        else
        {
            QueueUpgrade(entity, price.Reset);
        }
    }

    /// <summary>Starts a paid upgrade as soon as the player can see it.</summary>
    /// <param name="removePayment">
    /// Removes the payment or the finished construction from the saved game. Called when the upgrade starts, so that the player
    /// doesn't lose it if he quits before.
    /// </param>
    private void QueueUpgrade(GameEntity entity, Action removePayment)
    {
        if (IsWaiting(entity))
            return;

        _paidUpgrades.Push((entity, removePayment));
        presentationQueue.Add(Presentation.Upgrade, StartLastPaidUpgrade);
    }

    /// <summary>Starts the upgrade that was paid last, since the hero is still standing there.</summary>
    private void StartLastPaidUpgrade()
    {
        var (entity, removePayment) = _paidUpgrades.Pop();
        removePayment();
        signalBus.Fire<SignalSaveGame>();
        signalBus.Fire(new SignalStartBuildingUpgrade(entity, DisableEffects: false));
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingUpgrade));
    }

    private bool IsWaiting(GameEntity entity) => _paidUpgrades.Any(upgrade => upgrade.Entity == entity);

    /// <summary>Whether the next level is paid for, but hasn't been reached yet.</summary>
    private bool IsBusy(GameEntity entity) => entity.Building.HasUpgradeProcess || IsWaiting(entity);

    private void SetPrices(GameEntity entity)
    {
        var building = entity.Building;
        if (building.UpgradeData?.HasDataForLevel(building.Level, out var upgrade) == true)
            GetPrice(entity).SetPrices(upgrade!.UpgradePrices, Record.UpgradeZoneAccumulated, building.Guid);
    }

    private PriceProgress GetPrice(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        return trigger.Price ??= new PriceProgress(entity.Building.Transform, trigger.UpgradeTriggerZone,
            trigger.GetCanvasUpgrade(), currencyController, signalBus);
    }

    private ConstructionSite? FindSite(GameEntity entity) => constructionTimer.GetSite(entity, CreateSite);

    /// <summary>Returns null for a building that is upgraded at once.</summary>
    private ConstructionSite? CreateSite(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        if (trigger is not { ActivateUiTriggerZone: { } uiZone, UiTimerBuildingView: { } timerView })
            return null;

        var building = entity.Building;
        return new ConstructionSite(
            entity,
            timerView,
            uiZone,
            Record.BuildingsUpgradeProcessStart,
            building.SetHasUpgradeProcess,
            GetUpgradeSeconds,
            site => QueueUpgrade(entity, site.End));

        int? GetUpgradeSeconds() =>
            building.UpgradeData!.HasDataForLevel(building.Level, out var upgrade) ? upgrade!.BuildTime : null;
    }
}
