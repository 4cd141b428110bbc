using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.Battle;

/// <inheritdoc cref="IBallistaAddedReactiveSystem"/>
/// <remarks>
/// On islands, the hero activates the ballista by standing next to it for a moment. That is free after the cooldown. Before,
/// it costs a ticket or an advertisement. At home, the ballista can't be used.
/// </remarks>
public sealed class BallistaAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    GameData gameData,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    ITimeProvider timeProvider,
    ICurrencyController currencyController,
    IAdController adController,
    IBallistaService ballistaService,
    BallistaArms ballistaArms,
    BallistaVolley ballistaVolley,
    IUiBallistaViewPresenter ballistaViewPresenter,
    IGameDataController gameDataController)
    : ABuildingRoleSystem(gameContext, GameMatcher.Ballista),
    IBallistaAddedReactiveSystem, IInitializeSystem, ISetLoadedData
{
    /// <summary>
    /// Factor for the time that the hero has to stand in the zone if the use costs a ticket. Players who only want to see
    /// whether the ballista is ready can read the price and leave.
    /// </summary>
    private const int TicketHoldFactor = 3;

    private readonly RewardOffer _offer = new(AdPlacement.AdRewardedBallistaRefresh, adController, signalBus);
    private readonly Subject<GameEntity> _onBallistaActivateOnMap = new();
    private readonly ZoneHold _hold = new();
    private bool _isBattleOver;

    public bool IsInAttackProcess => ballistaVolley.IsRunning;

    public Observable<GameEntity> OnAttackStart => ballistaVolley.OnStart;

    public Observable<GameEntity> OnBallistaActivateOnMap => _onBallistaActivateOnMap;

    public Observable<GameEntity> OnAttackComplete => ballistaVolley.OnComplete;

    private LevelVo Record => gameDataController.CurrentGameData.LevelVo;

    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            return;

        ballistaService.OnSetBallistaLevel.Subscribe(_ => ApplyHomeLevels());
        ballistaService.OnLevelUp.Subscribe(BallistaLevelUp);
    }

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        foreach (var entity in ballistas)
        {
            if (timeProvider.TryGetStart(record.LevelVo.BallistasLastUsedTime, entity.Building.Guid,
                out var time))
            {
                entity.Ballista.Data.SetLastUsedTime(time);
            }
        }
    }

    public bool CheckCooldown(GameEntity entity, out TimeSpan leftTime)
    {
        var ballista = entity.Ballista.Data;
        leftTime = ballista.LastUsedTime.AddSeconds(ballista.CooldownSeconds) - timeProvider.UtcNow;
        return leftTime < TimeSpan.Zero;
    }

    public void ActivateAnyBallista()
    {
        if (!_isBattleOver && buildingsProvider.GetBallista() is { } entity)
            ballistaVolley.Begin(entity);
    }

    public void CheckShowSendCustomCtr(GameEntity entity)
    {
        if (sceneController.IsTravelLevel && entity.Building.Level > 0 && !CheckCooldown(entity, out _)
            && !currencyController.HasTickets())
        {
            _offer.ReportVisible();
        }
    }

    public void DeactivateTriggerZones()
    {
        _isBattleOver = true;
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        foreach (var entity in ballistas)
            entity.Ballista.Data.ActivateTriggerZone?.Object.Active = false;
        Leave();
    }

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => CheckShow(entity)).EndWith(building);
        if (entity.Ballista.Data.ActivateTriggerZone is { } zone)
        {
            zone.OnActivate.Subscribe(_ => Enter(entity)).EndWith(zone);
            zone.OnDeactivate.Subscribe(_ => Leave()).EndWith(zone);
        }

        CheckShow(entity);
    }

    /// <param name="progress">Fraction of the time that the hero has to stand in the zone.</param>
    private static void ShowHoldProgress(GameEntity entity, float progress)
    {
        if (entity.Ballista.Data.CanvasInfo is { View.ImageProgressBarZone: { } frame })
            frame.Fill = progress;
    }

    private void CheckShow(GameEntity entity)
    {
        var isBuilt = entity.Building.Level > 0;
        var isUsable = isBuilt && sceneController.IsTravelLevel && !_isBattleOver;
        entity.Ballista.Data.ActivateTriggerZone?.Object.Active = isUsable;
        ShowHoldProgress(entity, 0);
        if (isBuilt)
            ballistaArms.SetLevelViewAndWeapon(entity, () => ballistaVolley.Shoot(entity));
        if (!isUsable)
            return;

        ballistaViewPresenter.SetBulletStorage(entity.Ballista.Data.BulletCount);
        _onBallistaActivateOnMap.OnNext(entity);
    }

    /// <summary>
    /// Gives the ballistas on the island the level that they have at home, so they only exist if they were built there.
    /// </summary>
    private void ApplyHomeLevels()
    {
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        foreach (var entity in ballistas)
        {
            var building = entity.Building;
            if (Record.BuildingVo.TryGetValue(building.Guid, out var homeBuilding))
                building.SetLevel(homeBuilding.Level);
        }
    }

    private void BallistaLevelUp(int level)
    {
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        foreach (var entity in ballistas.Where(static entity => entity.Building.Level > 0))
            entity.Building.Upgrade(level);
    }

    private void Enter(GameEntity entity)
    {
        if (!ballistaService.CanActivateBallista(entity))
            return;

        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBallistaActivation));
        var takesTicket = !CheckCooldown(entity, out _) && currencyController.HasTickets();
        var seconds = adController.AdsData.RwTriggerActivateTime * (takesTicket ? TicketHoldFactor : 1);
        _hold.Begin(entity.Building, seconds, progress => ShowHoldProgress(entity, progress),
            complete: () => Activate(entity), onHalfTime: () => ReportOfferClicked(entity));
    }

    /// <summary>Reports that the player has chosen to watch an advertisement, if a use costs one.</summary>
    private void ReportOfferClicked(GameEntity entity)
    {
        if (!CheckCooldown(entity, out _) && !currencyController.HasTickets())
            _offer.ReportClicked();
    }

    private void Leave()
    {
        signalBus.Fire(new SignalStopSoundFx(gameData.Sounds.SoundBallistaActivation));
        _hold.End();
    }

    private void Activate(GameEntity entity)
    {
        if (CheckCooldown(entity, out _))
        {
            ballistaVolley.Begin(entity);
            StartCooldown(entity.Ballista.Data, entity.Building.Guid);
        }
        else if (!_offer.IsFree && currencyController.TryPayTicket())
        {
            ballistaVolley.Begin(entity);
        }
        else
        {
            _offer.Watch(RewardOffer.IfEarned(() => ballistaVolley.Begin(entity)));
        }
    }

    /// <summary>Starts the cooldown. Only called for free uses: paid ones don't delay the next free one.</summary>
    private void StartCooldown(OcBallista ballista, string guid)
    {
        ballista.SetLastUsedTime(timeProvider.UtcNow);
        Record.BallistasLastUsedTime[guid] = ballista.LastUsedTime;
        signalBus.Fire<SignalSaveGame>();
    }
}
