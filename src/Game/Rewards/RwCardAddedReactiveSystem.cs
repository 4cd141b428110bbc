using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>
/// Manages carts with goods that the player gets for an advertisement or a ticket. The cart then breaks, and a new one
/// appears after a cooldown.
/// </summary>
public sealed class RwCardAddedReactiveSystem(
    GameContext context,
    SignalBus signalBus,
    ISceneController sceneController,
    IUiChestRewardPresenter popup,
    IRewardProvider rewardProvider,
    ICurrencyController currencyController,
    CurrencyFlights flights,
    GoodsInTransit underway,
    IAdController adController,
    ITimerMainLevelController playTime,
    IGameDataController gameDataController,
    GameData gameData,
    AdsData adsData)
    : ABuildingRoleSystem(context, GameMatcher.RwCard), IInitializeSystem
{
    private const int Pieces = 15;

    /// <summary>Seconds for which the broken cart stays visible.</summary>
    private const float WreckSeconds = 3;

    private readonly ZoneHold _hold = new();
    private TimedCall? _refresh;

    private Dictionary<string, RwCartVo> Records => gameDataController.CurrentGameData.LevelVo.RwCarts;

    public void Initialize() => popup.OnRwCartReward.Subscribe(Burst);

    protected override void Connect(GameEntity entity)
    {
        if (sceneController.IsTravelLevel)
            return;

        var cart = entity.RwCard.Data;
        var building = entity.BuildingView.BuildingView;
        ChooseView(entity, cart);
        cart.ActivateUiTriggerZone?.OnActivate.Subscribe(_ => OnUiZoneEntered(cart)).EndWith(building);
        cart.ActivateUiTriggerZone?.OnDeactivate.Subscribe(_ => OnUiZoneLeft(cart)).EndWith(building);
        cart.ActivateTriggerZone?.OnActivate.Subscribe(_ => OnZoneEntered(entity)).EndWith(building);
        cart.ActivateTriggerZone?.OnDeactivate.Subscribe(_ => OnZoneLeft(cart)).EndWith(building);
        building.OnLevelChange.Subscribe(_ => Show(entity)).EndWith(building);
        Show(entity);
    }

    private void ChooseView(GameEntity entity, OcRwCard cart)
    {
        if (!Enum.TryParse<ERwUiType>(adsData.RwCartUi, ignoreCase: true, out var type))
            Log.Error("SetRwUiType error parse RwCartUi");
        cart.RwUiType = type;
        var zoneView = cart.UiRewardedResourcesZoneView;
        var buttonView = cart.UiRewardedResourcesButtonView;
        cart.UiRewardedResourcesBase = type == ERwUiType.POPUP_SMALL ? buttonView : zoneView;
        zoneView?.Object.Active = zoneView == cart.UiRewardedResourcesBase;
        buttonView?.Object.Active = buttonView == cart.UiRewardedResourcesBase;
        buttonView?.Button.Clicked.Subscribe(_ => Press(entity)).EndWith(buttonView);
    }

    private void Show(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.BuildingView.BuildingView;
        cart.CooldownTween?.Kill();
        var left = Records.TryGetValue(building.Guid, out var record)
            ? adsData.RwCartCooldown - playTime.SecondsSince(record.LastUsedTime)
            : 0;
        if (building.Level == 0)
            Hide(entity);
        else if (left > 0)
            StartCooldown(entity, left);
        else
            Load(entity);
    }

    private void Load(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.BuildingView.BuildingView;
        cart.SetRewardByLevel(GetLoad(cart, building.Level));
        if (cart.RewardByLevel is not { } load)
        {
            Log.Error("RwCardAddedReactiveSystem ActivateCartView error : not set reward for level = "
                + $"{building.Level} : {building.BuildingData.Id}", building);
            Hide(entity);
            return;
        }

        building.LevelView.SetLevel(building.Level);
        SetZones(cart, true);
        if (cart.GetRwCardLevelView() is { } look)
        {
            look.ShowDestroyed(false);
            look.Animator?.SetTrigger(RwCardLevelView.TriggerObjectRespawn);
            look.StockFormation?.ClearTemplates();
            if (load.Currency?.Model3d is { } goods)
                look.StockFormation?.ShowTemplate(goods);
        }

        if (cart.UiRewardedResourcesBase is { } offer)
        {
            offer.IconReward.Picture = load.Currency?.Icon;
            offer.TextRewardAmount.Value = "+" + load.Amount.ToFormatNumber();
        }
    }

    private CurrencyAmount? GetLoad(OcRwCard cart, int level) => cart.GetRewardTypeByLevel(level) is { } goods
        && gameData.GetDataBase<CurrenciesData>().GetDataById(goods.Id) is not null
            ? rewardProvider.GetSmartReward(goods, adsData.RwCartRewardMultiplier)
            : null;

    private void OnUiZoneEntered(OcRwCard cart)
    {
        cart.GetRwCardLevelView()?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectTrigger);
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN || cart.UiRewardedResourcesBase is not { } offer)
            return;

        ShowCost(offer);
        _refresh?.Kill();
        _refresh = cart.Loop.Timers.Every(1, () => ShowCost(offer)).EndWith(cart);
        offer.ShowWithAnimation();
        if (!currencyController.HasTickets())
            Offer(cart).CountShow();
    }

    private void ShowCost(UiRewardedResourcesBase offer) =>
        offer.ShowCost(currencyController, adController, AdPlacement.AdRewardedCart);

    private void OnUiZoneLeft(OcRwCard cart)
    {
        _refresh?.Kill();
        cart.GetRwCardLevelView()?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectIdle);
        cart.UiRewardedResourcesBase?.HideWithAnimation();
    }

    private void OnZoneEntered(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN)
        {
            var load = cart.RewardByLevel!;
            var look = gameData.GetDataBase<RwUiOfferData>().GetDataBySrCurrency(load.Id);
            popup.OpenRwCartOffer(new UiOfferDataChest(load, look?.SRCaption ?? "rw_offer_goods",
                gameData.GetIcon(look?.SRIcon ?? load.Id)), entity);
        }
        else if (cart is { RwUiType: ERwUiType.TRIGGER, ImageProgress: { } progress })
        {
            _hold.Begin(cart, adsData.RwTriggerActivateTime, value => progress.Fill = value, () => Take(entity),
                () => ReportClick(cart));
        }
    }

    private void OnZoneLeft(OcRwCard cart)
    {
        _hold.End();
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN)
            popup.Close();
    }

    private void Press(GameEntity entity)
    {
        var cart = entity.RwCard.Data;

        // The zone is disabled once the goods were taken, so a second click does nothing.
        if (cart.ActivateTriggerZone is { Object.IsActiveInHierarchy: false })
            return;

        ReportClick(cart);
        Take(entity);
    }

    private void ReportClick(OcRwCard cart)
    {
        if (!currencyController.HasTickets())
            Offer(cart).Click();
    }

    private void Take(GameEntity entity)
    {
        var offer = Offer(entity.RwCard.Data);
        if (!offer.IsFree && currencyController.TryPayTicket())
            Burst(entity);
        else
            offer.Watch(RewardOffer.IfEarned(() => Burst(entity)));
    }

    /// <summary>
    /// Gives the goods to the player. They belong to the player immediately, though they only fall to the ground after the
    /// animation.
    /// </summary>
    private void Burst(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.BuildingView.BuildingView;
        var load = cart.RewardByLevel!;
        underway.AddTransaction(load);
        Records[building.Guid] = new RwCartVo { LastUsedTime = playTime.TimePassedSeconds };
        signalBus.Fire<SignalSaveGame>();
        SetZones(cart, false);

        // The zone is disabled now and doesn't report that the hero leaves it.
        _refresh?.Kill();
        cart.UiRewardedResourcesBase?.HideWithAnimation();
        var look = cart.GetRwCardLevelView();
        look?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectDestroy);
        Change.Wait(look?.Animator?.GetAnimationDuration(RwCardLevelView.AnimationNameObjectDestroy) ?? 0, () =>
        {
            look?.ShowDestroyed(true);
            cart.RootFXHarvest?.DeactivateAndActivate();
            underway.RemoveTransaction(load);
            flights.DropLootInGround(load, building.Transform.Position, shouldStack: false, Pieces,
                curveMult: OcRwCard.CurrencyCurveMultiplier);
            Change.Wait(WreckSeconds, () => StartCooldown(entity, adsData.RwCartCooldown - WreckSeconds)).EndWith(building);
        }).EndWith(building);
    }

    private void StartCooldown(GameEntity entity, float seconds)
    {
        var cart = entity.RwCard.Data;
        Hide(entity);
        cart.CooldownTween?.Kill();
        cart.CooldownTween = Change.Wait(Math.Max(0, seconds), () => Load(entity)).Unscaled().EndWith(cart);
    }

    private static void Hide(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        entity.BuildingView.BuildingView.LevelView.SetLevel(0);
        SetZones(cart, false);
        cart.UiRewardedResourcesBase?.HideWithOutAnimation();
    }

    private static void SetZones(OcRwCard cart, bool value)
    {
        cart.ActivateUiTriggerZone?.Object.Active = value;
        cart.ActivateTriggerZone?.Object.Active = value;
    }

    private RewardOffer Offer(OcRwCard cart) =>
        new(AdPlacement.AdRewardedCart, adController, signalBus, cart.RewardByLevel?.Id ?? "none");
}
