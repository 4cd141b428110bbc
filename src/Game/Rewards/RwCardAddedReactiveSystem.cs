/*
 * Takes each cart through a cycle of loaded, broken and cooling down. Connect picks the sign and
 * wires the zones, then UpdateCart chooses the state from the building's level and the saved time
 * of last use. The goods are taken with a button, by standing in a zone or through the full-screen
 * popup, and all three ways end in BreakCart. That saves the time and leads through StartCooldown
 * back to ShowLoadedCart. The zone timer and the price refresh are shared by all carts.
 */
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
    GameContext gameContext,
    SignalBus signalBus,
    ISceneController sceneController,
    IUiChestRewardPresenter chestRewardPopup,
    IRewardProvider rewardProvider,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    GoodsInTransit goodsInTransit,
    IAdController adController,
    ITimerMainLevelController timerMainLevelController,
    IGameDataController gameDataController,
    GameData gameData,
    AdsData adsData)
    : ABuildingRoleSystem(gameContext, GameMatcher.RwCard), IInitializeSystem
{
    /// <summary>Maximum number of pieces that fall to the ground.</summary>
    private const int LootPieces = 15;

    /// <summary>Seconds for which the broken cart stays visible.</summary>
    private const float WreckSeconds = 3;

    /// <summary>
    /// Shared by all carts. Begin ends a running hold first, so only one cart fills its progress at
    /// a time.
    /// </summary>
    private readonly ZoneHold _hold = new();
    private TimedCall? _costRefresh;

    /// <summary>
    /// Keyed by the Guid of the building. A cart without a record has no cooldown to wait for.
    /// </summary>
    private Dictionary<string, RwCartVo> Records => gameDataController.CurrentGameData.LevelVo.RwCarts;

    /// <summary>
    /// The full-screen popup reports its reward here, so its goods skip TakeGoods and no ticket is
    /// charged by this class.
    /// </summary>
    public void Initialize() => chestRewardPopup.OnRwCartReward.Subscribe(BreakCart);

    /// <summary>
    /// ChooseView has to run before UpdateCart, which fills the sign chosen there. The
    /// subscriptions end with the building.
    /// </summary>
    protected override void Connect(GameEntity entity)
    {
        if (sceneController.IsTravelLevel)
            return;

        var cart = entity.RwCard.Data;
        var building = entity.Building;
        ChooseView(entity, cart);

        cart.ActivateUiTriggerZone?.OnActivate.Subscribe(_ => OnUiZoneEntered(cart)).EndWith(building);
        cart.ActivateUiTriggerZone?.OnDeactivate.Subscribe(_ => OnUiZoneLeft(cart)).EndWith(building);
        cart.ActivateTriggerZone?.OnActivate.Subscribe(_ => OnZoneEntered(entity)).EndWith(building);
        cart.ActivateTriggerZone?.OnDeactivate.Subscribe(_ => OnZoneLeft(cart)).EndWith(building);
        building.OnLevelChange.Subscribe(_ => UpdateCart(entity)).EndWith(building);
        UpdateCart(entity);
    }

    /// <summary>
    /// Only POPUP_SMALL uses the sign with the button; the other types share the zone sign. If the
    /// setting can't be parsed, the error is logged and the enum's default value is used.
    /// </summary>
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
        buttonView?.Button.Clicked.Subscribe(_ => OnButtonPressed(entity)).EndWith(buttonView);
    }

    /// <summary>
    /// Calculates the rest of the cooldown from the saved time: with a cooldown of 300 and 120
    /// seconds passed, 180 remain. The old timer is killed first, as it would otherwise load a cart
    /// whose building is now at level 0.
    /// </summary>
    private void UpdateCart(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.Building;
        cart.CooldownTween?.Kill();
        var remainingCooldown = Records.TryGetValue(building.Guid, out var record)
            ? adsData.RwCartCooldown - timerMainLevelController.SecondsSince(record.LastUsedTime)
            : 0;

        if (building.Level == 0)
            HideCart(entity);
        else if (remainingCooldown > 0)
            StartCooldown(entity, remainingCooldown);
        else
            ShowLoadedCart(entity);
    }

    private void ShowLoadedCart(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.Building;
        cart.SetRewardByLevel(GetGoods(cart, building.Level));
        // No timer is started in this case, so the cart stays hidden until a level change runs
        // UpdateCart again.
        if (cart.RewardByLevel is not { } goods)
        {
            Log.Error("RwCardAddedReactiveSystem ActivateCartView error : not set reward for level = "
                + $"{building.Level} : {building.BuildingData.Id}", building);
            HideCart(entity);
            return;
        }

        building.LevelView.SetLevel(building.Level);
        SetZones(cart, true);
        if (cart.GetRwCardLevelView() is { } cartView)
        {
            cartView.ShowDestroyed(false);
            cartView.Animator?.SetTrigger(RwCardLevelView.TriggerObjectRespawn);
            // The goods depend on the level, so the model of the previous load is cleared before
            // the new one is shown.
            cartView.StockFormation?.ClearTemplates();
            if (goods.Currency?.Model3d is { } goodsModel)
                cartView.StockFormation?.ShowTemplate(goodsModel);
        }

        if (cart.UiRewardedResourcesBase is { } sign)
        {
            sign.IconReward.Picture = goods.Currency?.Icon;
            sign.TextRewardAmount.Value = "+" + goods.Amount.ToFormatNumber();
        }
    }

    /// <summary>
    /// Returns null if the level has no reward type or the currency isn't in the table.
    /// ShowLoadedCart then hides the cart.
    /// </summary>
    private CurrencyAmount? GetGoods(OcRwCard cart, int level)
    {
        var currency = cart.GetRewardTypeByLevel(level);
        if (currency is null || gameData.GetDataBase<CurrenciesData>().GetDataById(currency.Id) is null)
            return null;

        return rewardProvider.GetSmartReward(currency, adsData.RwCartRewardMultiplier);
    }

    private void OnUiZoneEntered(OcRwCard cart)
    {
        cart.GetRwCardLevelView()?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectTrigger);
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN || cart.UiRewardedResourcesBase is not { } sign)
            return;

        ShowCost(sign);
        // The price is redrawn each second because tickets and advertisements can change while the
        // hero stands here. The timer of a cart entered earlier must end first, as there is only
        // one field for it.
        _costRefresh?.Kill();
        _costRefresh = cart.Loop.Timers.Every(1, () => ShowCost(sign)).EndWith(cart);
        sign.ShowWithAnimation();
        if (!currencyController.HasTickets())
            CreateOffer(cart).ReportVisible();
    }

    private void ShowCost(UiRewardedResourcesBase sign) =>
        sign.ShowCost(currencyController, adController, AdPlacement.AdRewardedCart);

    private void OnUiZoneLeft(OcRwCard cart)
    {
        _costRefresh?.Kill();
        cart.GetRwCardLevelView()?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectIdle);
        cart.UiRewardedResourcesBase?.HideWithAnimation();
    }

    /// <summary>
    /// POPUP_SMALL does nothing here, since its goods are taken with the button. The reward can't
    /// be null, because the zones are only enabled after ShowLoadedCart has set it.
    /// </summary>
    private void OnZoneEntered(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN)
        {
            var goods = cart.RewardByLevel!;
            var row = gameData.GetDataBase<RwUiOfferData>().GetDataBySrCurrency(goods.Id);
            var icon = gameData.GetIcon(row?.SRIcon ?? goods.Id);
            chestRewardPopup.OpenRwCartOffer(new UiOfferDataChest(goods, row?.SRCaption ?? "rw_offer_goods", icon), entity);
        }
        else if (cart is { RwUiType: ERwUiType.TRIGGER, ImageProgress: { } progress })
        {
            // The click is reported at half time, so with 2 seconds to wait it counts after 1,
            // even if the hero then leaves without the goods.
            _hold.Begin(cart, adsData.RwTriggerActivateTime, value => progress.Fill = value,
                complete: () => TakeGoods(entity), onHalfTime: () => ReportClick(cart));
        }
    }

    private void OnZoneLeft(OcRwCard cart)
    {
        _hold.End();
        if (cart.RwUiType == ERwUiType.POPUP_FULLSCREEN)
            chestRewardPopup.Close();
    }

    private void OnButtonPressed(GameEntity entity)
    {
        var cart = entity.RwCard.Data;

        // The zone is disabled once the goods were taken, so a second click does nothing.
        if (cart.ActivateTriggerZone is { Object.IsActiveInHierarchy: false })
            return;

        ReportClick(cart);
        TakeGoods(entity);
    }

    /// <summary>
    /// Uses the same ticket condition as the report in OnUiZoneEntered, so players with tickets
    /// appear in neither.
    /// </summary>
    private void ReportClick(OcRwCard cart)
    {
        if (!currencyController.HasTickets())
            CreateOffer(cart).ReportClicked();
    }

    /// <summary>
    /// A ticket is only spent if the offer isn't free, which is why IsFree is checked first.
    /// Without a ticket the cart breaks only once the reward is earned.
    /// </summary>
    private void TakeGoods(GameEntity entity)
    {
        var offer = CreateOffer(entity.RwCard.Data);
        if (!offer.IsFree && currencyController.TryPayTicket())
            BreakCart(entity);
        else
            offer.Watch(RewardOffer.IfEarned(() => BreakCart(entity)));
    }

    /// <summary>
    /// Gives the goods to the player. They belong to the player immediately, though they only fall to the ground after the
    /// animation.
    /// </summary>
    private void BreakCart(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        var building = entity.Building;
        var goods = cart.RewardByLevel!;
        goodsInTransit.AddTransaction(goods);
        // Written before the save is requested, so that the saved game already contains the start
        // of the cooldown.
        Records[building.Guid] = new RwCartVo { LastUsedTime = timerMainLevelController.TimePassedSeconds };
        signalBus.Fire<SignalSaveGame>();
        SetZones(cart, false);

        // The zone is disabled now and doesn't report that the hero leaves it.
        _costRefresh?.Kill();
        cart.UiRewardedResourcesBase?.HideWithAnimation();

        var cartView = cart.GetRwCardLevelView();
        cartView?.Animator?.SetTrigger(RwCardLevelView.TriggerObjectDestroy);
        // Without an animator this is 0 and the goods drop without a delay for the animation.
        var breakSeconds = cartView?.Animator?.GetAnimationDuration(RwCardLevelView.AnimationNameObjectDestroy) ?? 0;
        Change.Wait(breakSeconds, () =>
        {
            cartView?.ShowDestroyed(true);
            cart.RootFXHarvest?.DeactivateAndActivate();
            goodsInTransit.RemoveTransaction(goods);
            currencyFlights.DropLootInGround(goods, building.Transform.Position, shouldStack: false, LootPieces,
                curveMult: OcRwCard.CurrencyCurveMultiplier);
            // The wreck's time is part of the cooldown: of 300 seconds, 3 show the wreck and 297
            // remain.
            Change.Wait(WreckSeconds, () => StartCooldown(entity, adsData.RwCartCooldown - WreckSeconds)).EndWith(building);
        }).EndWith(building);
    }

    /// <summary>
    /// Also removes the wreck, through HideCart. A cooldown of 2 seconds less 3 for the wreck gives
    /// -1, which is raised to 0. The timer is unscaled, so changes of the game's time scale don't
    /// affect it.
    /// </summary>
    private void StartCooldown(GameEntity entity, float seconds)
    {
        var cart = entity.RwCard.Data;
        HideCart(entity);
        cart.CooldownTween?.Kill();
        cart.CooldownTween = Change.Wait(Math.Max(0, seconds), () => ShowLoadedCart(entity)).Unscaled().EndWith(cart);
    }

    /// <summary>
    /// Sets only the view to level 0. The building keeps its own level, which ShowLoadedCart uses
    /// to bring the model back.
    /// </summary>
    private static void HideCart(GameEntity entity)
    {
        var cart = entity.RwCard.Data;
        entity.Building.LevelView.SetLevel(0);
        SetZones(cart, false);
        cart.UiRewardedResourcesBase?.HideWithOutAnimation();
    }

    /// <summary>
    /// Disabling the trigger zone also blocks the button, because OnButtonPressed checks it.
    /// </summary>
    private static void SetZones(OcRwCard cart, bool areActive)
    {
        cart.ActivateUiTriggerZone?.Object.Active = areActive;
        cart.ActivateTriggerZone?.Object.Active = areActive;
    }

    private RewardOffer CreateOffer(OcRwCard cart) =>
        new(AdPlacement.AdRewardedCart, adController, signalBus, cart.RewardByLevel?.Id ?? "none");
}
