/*
 * Runs the barracks window, in which a squad is upgraded with currency, an advertisement or a
 * ticket. Open is both the way in and the full refresh: it sets the entity, then updates buttons,
 * stars, caption and the 3D squad, and a successful LevelUp or a coin reward calls it again.
 * Currency changes refresh just the prices. The entity field doubles as the open state: Close
 * clears it before the hiding animation starts, and callbacks that arrive later check it before
 * they touch the window.
 */
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBarracksUpgradeViewPresenter"/>
public sealed class UiBarracksUpgradeViewPresenter(
    GameData gameData,
    ICurrencyController currencyController,
    IAdController adController,
    IUpgradeProvider upgradeProvider,
    IRewardProvider rewardProvider,
    IBuildingsProvider buildingsProvider,
    LevelPurchase levelPurchase,
    SquadPreview squadPreview,
    UiFxViewPresenter fx,
    SourceVisits sourceVisits)
    : UiWindowPresenter<UiBarracksUpgradeView>, IUiBarracksUpgradeViewPresenter
{
    /// <summary>Number of levels after which the squad gets a new rank.</summary>
    private const int LevelsPerRank = 4;

    private RewardButtons _rewardButtons = null!;

    /// <summary>The barracks, or null if the window is closed or closing.</summary>
    private GameEntity? _entity;

    /// <summary>Whether the squad was upgraded just before the window was opened or updated.</summary>
    private bool _hasUpgradeBefore;
    /// <summary>
    /// Kept so that the next ShowStars can stop a sequence that is still adding stars.
    /// </summary>
    private Tween? _starsAnimation;

    /// <summary>Whether advertisements and tickets give coins instead of the upgrade itself.</summary>
    private bool IsRewardAsCoins => adController.AdsData.RwUnitUpgradeShowCurrency;

    /// <summary>
    /// ShowButtons activates at most one of these, because its three conditions exclude each other.
    /// Code that needs the current price button can therefore take the first active one.
    /// </summary>
    private UiPriceButton[] PriceButtons =>
        [_view.ButtonUpgrade, _view.ButtonUpgradeHuge, _view.ButtonUpgradeHugeNormal];

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        currencyController.OnCurrencyChange.Subscribe(_ => UpdatePrices()).AddTo(Disposables);
        foreach (var priceButton in PriceButtons)
            On(priceButton.Button, () => LevelUp(isFree: false));

        // All four start hidden, since just one reward and ticket pair is handed to RewardButtons
        // below. The other pair would otherwise stay visible with nothing to control it.
        _view.ButtonUpgradeFreeCoins.Object.Active = false;
        _view.ButtonUpgradeFree.Object.Active = false;
        _view.ButtonUpgradeTicketCoins.Object.Active = false;
        _view.ButtonUpgradeTickets.Object.Active = false;

        var placement = IsRewardAsCoins ? AdPlacement.AdRewardedBuildingGetCoins : AdPlacement.AdRewardedUpgradeBuildingLevel;
        var offer = new RewardOffer(placement, adController, _signalBus);
        var rewardButton = IsRewardAsCoins ? _view.ButtonUpgradeFreeCoins : _view.ButtonUpgradeFree;
        var ticketButton = IsRewardAsCoins ? _view.ButtonUpgradeTicketCoins : _view.ButtonUpgradeTickets;
        _rewardButtons = new RewardButtons(offer, currencyController, rewardButton, ticketButton, GiveReward)
        {
            IsReusable = true,
        };
    }

    public void Open(GameEntity entity, bool hasUpgradeBeforeOpen)
    {
        // Has to be read before the entity is set. While the window is closing, the entity is
        // null, so opening it again at that moment counts as not open and starts the show
        // animation; a refresh of an open window doesn't.
        var isOpen = IsShow() && _entity is not null;
        _entity = entity;
        // ShowStars reads this field to choose its speed, so it has to be set before the call
        // below.
        _hasUpgradeBefore = hasUpgradeBeforeOpen;

        var barracks = entity.ProductionAdvancedCharacter.Data;
        ShowButtons(entity);
        ShowStars(barracks.StarsCount, hasNext: barracks.NextSquad is not null);
        _view.TextCaption.Value = barracks.Character?.Sample.CharacterData is { } soldier
            ? Translate(soldier.GetCaptionTemplateLocalize)
            : "";
        squadPreview.ShowSquadCharacters(barracks, _view, hasUpgradeBeforeOpen);
        if (!isOpen)
            ShowWithAnimation();
    }

    public void Close()
    {
        if (!IsShow() || _entity is null)
            return;

        // Cleared before the animation, so that a second Close returns early, currency changes no
        // longer update prices, and the callback below can tell whether the window was opened
        // again.
        _entity = null;
        _rewardButtons.End();
        HideWithAnimation(() =>
        {
            // The window may have been opened again during the animation.
            if (_entity is null)
                squadPreview.Clear3dView();
        });
        // The flag holds the value of the last Open. Closing right after an upgrade shows no
        // interstitial, but a coin reward in between resets the flag and allows it again.
        if (!_hasUpgradeBefore)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiBarrackClose));
    }

    /// <summary>Shows the buttons for the next level, or the reason why there are none.</summary>
    private void ShowButtons(GameEntity entity)
    {
        var canUpgrade = upgradeProvider.CanUpgrade(entity, out var hasNextLevel);
        var level = entity.Building.Level;
        // Uses the current level, not the next one: at levels 4 and 8 the upgrade on offer is
        // shown as a new rank, at levels 5 to 7 as a normal one.
        var isNewRank = level % LevelsPerRank == 0;
        var hasFreeUpgrade = level <= adController.AdsData.UnitUpgradeRwLevelMax;

        _view.ButtonUpgrade.Object.Active = canUpgrade && !isNewRank && hasFreeUpgrade;
        _view.ButtonUpgradeHugeNormal.Object.Active = canUpgrade && !isNewRank && !hasFreeUpgrade;
        _view.ButtonUpgradeHuge.Object.Active = canUpgrade && isNewRank;
        // Both calls look at which price button is active, so they have to come after the three
        // assignments above.
        UpdatePrices();
        SetRewardsButtonsState(canUpgrade);

        _view.MaxRankRoot.Active = !hasNextLevel;
        // The two roots exclude each other: this one needs a next level that can't be bought yet,
        // the one above needs that there is none.
        _view.MaxLvlRoot.Active = hasNextLevel && !canUpgrade;
        if (hasNextLevel && !upgradeProvider.CheckRequiredBuildings(entity, out var required) && required is not null)
            ShowCondition(required);
    }

    /// <summary>Updates the prices, as the player may receive coins while the window is open.</summary>
    private void UpdatePrices()
    {
        // The currency subscription lasts as long as the presenter, so this also runs while the
        // window is closed.
        if (_entity is not { } entity)
            return;

        // After the last level, there is no price.
        currencyController.HasUpgradePrice(entity, out var price);
        var visibleButton = PriceButtons.FirstOrDefault(static button => button.Object.Active);
        if (price is not null)
            visibleButton?.Set(price, currencyController, gameData);
        // With no visible price button or no price, an empty list is passed, so that ButtonMissing
        // isn't offered amounts for an upgrade that can't be bought.
        sourceVisits.Offer(_view.ButtonMissing, visibleButton is null ? [] : price ?? []);
    }

    private void SetRewardsButtonsState(bool isOffered)
    {
        _rewardButtons.ShowButtons(isOffered);
        if (!isOffered)
            return;

        // Next to the large buttons, the offer is only announced to analytics and not counted as shown.
        Action? report = _view.ButtonUpgrade.Object.Active ? null : _rewardButtons.Offer.ReportOffered;
        _rewardButtons.Begin(report);
        // In coin mode the amount is worked out again at each refresh. If there is none, the texts
        // stay as they are.
        if (IsRewardAsCoins && rewardProvider.GetRewardCoins(adController.AdsData.RwBuildingCoinsMultiplier) is { } coins)
        {
            foreach (var currencyView in _view.CurrencyViewCoins)
                currencyView.Set(coins.Currency?.Icon, "+" + coins.Amount.ToFormatNumber());
        }
    }

    private void ShowCondition(RequiredBuildingData required)
    {
        var condition = _view.UiConditionBarracksView;
        var building = buildingsProvider.GetBuildingEntityByBuildingDataId(required.BuildingId);
        var isPlayerLevel = building?.HasBuildingCharacterLevel == true;
        // The building name brings its own trailing space, so the caption has no double space when
        // the name is left out for the player's level.
        var buildingName = isPlayerLevel ? "" : Translate("building_caption_" + required.BuildingId) + " ";
        condition.TextCaption.Value = $"{Translate("general_need")} {buildingName}{Translate("general_lvl")}";
        condition.TextLevelNumber.Value = $"{required.Level}";
        condition.RootIconLevelStar.Active = isPlayerLevel;
    }

    /// <summary>Shows the stars of the squad and the next one. After an upgrade, they appear one after another.</summary>
    private void ShowStars(int count, bool hasNext)
    {
        // A running sequence would go on adding its remaining stars to the collection that is
        // cleared next.
        _starsAnimation?.Kill();
        _view.CollectionStars.Clear();
        // One extra item stands for the next level. With 3 stars and a next squad, 4 items are
        // added, and index 3, equal to the count, is marked as next; at the highest level no index
        // reaches the count.
        var shownCount = hasNext ? count + 1 : count;
        var interval = _hasUpgradeBefore ? UiBarracksUpgradeView.StarShowDuration : 0;
        _starsAnimation = AnimationUtils.IntervalCallBack(shownCount, interval, index =>
        {
            var star = _view.CollectionStars.AddItem();
            if (index == count)
                star.SetNext();
        }).EndWith(_view);
    }

    private void LevelUp(bool isFree)
    {
        // If the purchase fails, the window stays untouched.
        if (_entity is not { } entity || !levelPurchase.TryLevelUp(entity, isFree))
            return;

        Open(entity, hasUpgradeBeforeOpen: true);
        // The new level may have switched the visible button, for example from level 3 to 4, so
        // the receipt goes to all three and not just to the one clicked.
        foreach (var priceButton in PriceButtons)
            priceButton.Button.ShowReceipt();
    }

    private void GiveReward(bool isEarned)
    {
        if (!isEarned)
            return;

        if (!IsRewardAsCoins)
        {
            LevelUp(isFree: true);
            return;
        }

        // Coins are given before the check for an open window, so a player who closed it still
        // receives them.
        var coins = rewardProvider.GiveRewardCoins(adController.AdsData.RwBuildingCoinsMultiplier);
        var clickedButton = _rewardButtons.HasChosenTicket ? _view.ButtonUpgradeTicketCoins : _view.ButtonUpgradeFreeCoins.Button;
        fx.Fly(coins, clickedButton.Rect);

        // The window may have been closed during the advertisement.
        if (_entity is { } entity)
            Open(entity, hasUpgradeBeforeOpen: false);
    }
}
