using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <inheritdoc/>
/// <param name="card">Opened by zones that don't take payments themselves.</param>
public sealed class UpgradeTriggerZoneAddedReactiveSystem(GameContext context, IUpgradeProvider upgradeProvider,
    ISceneController sceneController, ZonePayments payments, HeroDelivery delivery, ConstructionTimer timer,
    UpgradeQueue queue, IUiButtonsUpgradeViewPresenter card, IUiBarracksUpgradeViewPresenter barracksWindow,
    PriceHelp help, IGameDataController gameDataController, ICharactersController charactersController)
    : ABuildingRoleSystem(context, GameMatcher.UpgradeTrigger), IUpgradeTriggerZoneAddedReactiveSystem
{
    private readonly Subject<Unit> _onUpdateSpendProcess = new();

    public Observable<Unit> OnUpdateSpendProcess => _onUpdateSpendProcess;

    public Observable<TimerStartForBuilding> OnStartTimer => timer.OnStartTimer;

    private LevelVo Record => gameDataController.CurrentGameData.LevelVo;

    public void SetAccumulatedProgressAmount(GameEntity entity, long count, string currencyId) =>
        GetPayment(entity).AddPaid(currencyId, count);

    public bool CanUpgrade(GameEntity entity) => upgradeProvider.CanUpgrade(entity, out _);

    public void CheckCompleteAfterSetAccumulatedProgressAmount(GameEntity entity)
    {
        SetPrices(entity);
        if (GetPayment(entity).IsComplete)
            UpgradeAfterCompleteAccumulated(entity);
    }

    public bool IsCompleteUpgradeProcess(GameEntity entity, out bool isTimerComplete, out DateTime completeDateTime,
        out int totalTime) => timer.IsComplete(FindSite(entity), out isTimerComplete, out completeDateTime, out totalTime);

    public ConstructionWork? WorkOn(GameEntity entity) => timer.WorkOn(FindSite(entity));

    public IReadOnlyList<CurrencyAmount> GetCurrencyAmountsLeftToComplete(GameEntity entity)
    {
        if (!upgradeProvider.HasNextLevel(entity))
            return [];
        // The prices aren't set yet if the zone is hidden because required buildings are missing.
        SetPrices(entity);
        return GetPayment(entity).GetLeft();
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
        GetPayment(entity).ShowPrices();
    }

    protected override void Connect(GameEntity entity)
    {
        if (!sceneController.IsTravelLevel && !entity.UpgradeTrigger.Data.AutoUpgrade)
            Begin(entity);
    }

    private void Begin(GameEntity entity)
    {
        var (trigger, building) = (entity.UpgradeTrigger.Data, entity.BuildingView.BuildingView);
        var payment = GetPayment(entity);
        payment.Changed += () => _onUpdateSpendProcess.OnNext(Unit.Default);
        payment.Completed += () => UpgradeAfterCompleteAccumulated(entity);
        building.OnLevelChange.Subscribe(_ => CheckShowTriggerZone(entity)).EndWith(building);
        if (trigger.UpgradeTriggerZone is { } zone)
        {
            zone.OnActivate.Subscribe(_ => TriggerActivate(entity)).EndWith(zone);
            zone.OnDeactivate.Subscribe(_ => TriggerDeactivate(entity)).EndWith(zone);
            if (trigger.UpgradeTriggerType == EUpgradeTrigger.DropZone)
                payments.Offer(payment, zone);
            help.Connect(entity, zone, trigger.ActivateUiTriggerZone, trigger.GetCanvasUpgrade(), payment);
        }

        if (queue.IsWaiting(entity))
            trigger.UpgradeTriggerZone?.Show(false);
        else if (building.HasUpgradeProcess && FindSite(entity) is { } site && timer.Restore(site))
            trigger.UpgradeTriggerZone?.Show(false);
        else
            CheckShowTriggerZone(entity);
    }

    private void TriggerActivate(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        if (trigger.UpgradeTriggerType == EUpgradeTrigger.Default)
        {
            if (charactersController.PlayerMain?.TryPayAt(trigger.UpgradeTriggerZone!) != false)
                Window(entity).Open(entity, false);
            return;
        }

        if (IsBusy(entity))
            return;
        if (GetPayment(entity).IsComplete)
            UpgradeAfterCompleteAccumulated(entity);
        else
            delivery.Begin(GetPayment(entity), trigger.UpgradeTriggerZone);
    }

    private void TriggerDeactivate(GameEntity entity)
    {
        if (entity.UpgradeTrigger.Data.UpgradeTriggerType != EUpgradeTrigger.Default)
            delivery.End(GetPayment(entity));
        // The zone of a barracks disappears at its last level. The window stays open then, so that the player can still see
        // his squad.
        else if (!entity.HasProductionAdvancedCharacter || CanUpgrade(entity))
            Window(entity).Close();
    }

    private IUiUpgradeWindow Window(GameEntity entity) =>
        entity.HasProductionAdvancedCharacter ? barracksWindow : card;

    private void UpgradeAfterCompleteAccumulated(GameEntity entity)
    {
        var (trigger, building) = (entity.UpgradeTrigger.Data, entity.BuildingView.BuildingView);
        var payment = GetPayment(entity);
        delivery.End(payment);
        trigger.UpgradeTriggerZone?.Show(false);
        if (building.UpgradeData!.GetDataForLevel(building.Level).BuildTime > 0 && FindSite(entity) is { } site)
        {
            payment.Reset();
            timer.Begin(site);
        }
        else
        {
            queue.Add(entity, payment.Reset);
        }
    }

    /// <summary>Whether the next level is paid for, but hasn't been reached yet.</summary>
    private bool IsBusy(GameEntity entity) =>
        entity.BuildingView.BuildingView.HasUpgradeProcess || queue.IsWaiting(entity);

    private void SetPrices(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        if (building.UpgradeData?.HasDataForLevel(building.Level, out var step) == true)
            GetPayment(entity).SetPrices(step!.UpgradePrices, Record.UpgradeZoneAccumulated, building.Guid);
    }

    private ZonePayment GetPayment(GameEntity entity)
    {
        var trigger = entity.UpgradeTrigger.Data;
        return payments.Of(entity.BuildingView.BuildingView, trigger.UpgradeTriggerZone, trigger.GetCanvasUpgrade());
    }

    private ConstructionSite? FindSite(GameEntity entity) => timer.SiteOf(entity, CreateSite);

    /// <summary>Returns null for a building that is upgraded at once.</summary>
    private ConstructionSite? CreateSite(GameEntity entity)
    {
        var (trigger, building) = (entity.UpgradeTrigger.Data, entity.BuildingView.BuildingView);
        return trigger is { ActivateUiTriggerZone: { } range, UiTimerBuildingView: { } view }
            ? new ConstructionSite(entity, view, range, Record.BuildingsUpgradeProcessStart, building.SetHasUpgradeProcess,
                () => building.UpgradeData!.HasDataForLevel(building.Level, out var step) ? step!.BuildTime : null,
                site => queue.Add(entity, site.End))
            : null;
    }
}
