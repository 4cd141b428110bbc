/*
 * Fills the hero's upgrade list and runs its actions: buying, claiming, speeding up, and taking
 * bonus coins for an advertisement or a ticket. Open stores the view, subscribes to changes and
 * creates one card per upgrade line; Close saves the chosen card and empties the list. Changes of
 * currency or of the hero's upgrades redraw the cards through Refresh, while UpdateTimers updates
 * just the countdowns in each frame. The coin offer is separate: OfferCoins decides which button
 * is shown, and runs again after coins were taken.
 */
using Core;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Guide;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <summary>Controls the list of the hero's upgrades.</summary>
public interface IUiCharUpgradeViewHandler
{
    void Open(UiCharUpgradeView currentView);

    void Close();
}

/// <inheritdoc cref="IUiCharUpgradeViewHandler"/>
public sealed class UiCharUpgradeViewHandler(
    SignalBus signalBus,
    GameData gameData,
    AdsData adsData,
    IAdController adController,
    HeroUpgrades heroUpgrades,
    IUpgradeSequenceController upgradeSequenceController,
    ICurrencyController currencyController,
    ILocalizationProvider localizationProvider,
    IRewardProvider rewardProvider,
    IFeatureUnlockController featureUnlockController,
    IBuildingsProvider buildingsProvider,
    IUiIndicatorService uiIndicatorService,
    IUiTimerSpeedUpPopupViewPresenter speedUpPopup,
    UiFxViewPresenter fx,
    SourceVisits sourceVisits) : IUiCharUpgradeViewHandler
{
    private readonly CompositeDisposable _subscriptions = [];
    private readonly StringPrefs _selectedCardId = new("Training.Chosen", "");
    /// <summary>
    /// Created by the first Open and reused by later ones; creating it again would subscribe to the
    /// ticket button a second time.
    /// </summary>
    private RewardButtons? _coinButtons;
    private UiCharUpgradeView _view = null!;

    private IReadOnlyList<UiCharUpgradeItemView> Items => _view.CollectionCharUpgradeItem.GetItems();

    public void Open(UiCharUpgradeView currentView)
    {
        _subscriptions.Clear();
        _view = currentView;
        // Needs _view, which is therefore assigned first, and must exist before OfferCoins, which
        // uses it without a null check.
        _coinButtons ??= CreateCoinButtons();
        currencyController.OnCurrencyChange.Subscribe(_ => Refresh()).AddTo(_subscriptions);
        upgradeSequenceController.OnCharacterUpgrade.Subscribe(_ => Refresh()).AddTo(_subscriptions);
        _view.Loop.Timers.EveryFrame(UpdateTimers).EndWith(_view).AddTo(_subscriptions);
        OfferCoins();

        // Upgrades that need another building come last.
        _view.CollectionCharUpgradeItem.Clear();
        // False sorts before true, and the sort is stable, so lines keep their order within the
        // unlocked and the locked group.
        foreach (var sequence in heroUpgrades.Lines.OrderBy(heroUpgrades.IsLocked))
            SetUp(sequence, _view.CollectionCharUpgradeItem.AddItem());
        UiUpgradeCard.ChooseMostUrgent(Items, _selectedCardId.Value);
    }

    public void Close()
    {
        _subscriptions.Clear();
        _coinButtons?.End();
        // Read before the cards are cleared; the next Open passes it to ChooseMostUrgent.
        _selectedCardId.Value = UiUpgradeCard.GetChosen(Items) ?? "";
        _view.CollectionCharUpgradeItem.Clear();
    }

    private void SetUp(UpgradeSequence sequence, UiCharUpgradeItemView item)
    {
        // Set first, as Refresh and the click handlers find the upgrade through item.Line.
        item.Line = sequence;
        item.Icon.Picture = sequence.Icon;
        item.TextCaption.Value = localizationProvider.Get(sequence.GetCaptionTemplateLocalize());
        item.PerStroke.Active = sequence.RequiredItemType.Length > 0;
        var requiredBuilding = buildingsProvider.GetBuildingViewById(sequence.RequiredBuilding);
        item.TextNeedBuilding.Value =
            $"{localizationProvider.Get("general_need")} {requiredBuilding?.GetCaptionLocalize(sequence.RequiredBuildingLevel)}";

        item.ButtonUpgrade.Clicked.Subscribe(_ => Buy(item)).EndWith(item.Object);
        item.ButtonClaim.Clicked.Subscribe(_ => Claim(item)).EndWith(item.Object);
        item.UiTimerSpeedUp.ButtonSpeedup.Clicked.Subscribe(_ => SpeedUp(item.Line.Type)).EndWith(item.Object);
        uiIndicatorService.Register($"{sequence.Type}", item.IndicatorGo, item.Hand, rootSpawnHand: null, onShow: null)
            .EndWith(item.Object);
        Refresh(item);
    }

    private void Refresh()
    {
        foreach (var item in Items)
            Refresh(item);
    }

    private void Refresh(UiCharUpgradeItemView item)
    {
        var sequence = item.Line;
        var nextLevel = heroUpgrades.NextOf(sequence.Type);
        var isLocked = heroUpgrades.IsLocked(sequence);
        item.ShowLocked(isLocked);
        // Levels are stored from zero, so level 0 is shown as 1. The record is read only for
        // unlocked lines, and is expected to exist then.
        item.TextLevelNumber.Value = isLocked ? "" : $"{heroUpgrades.RecordOf(sequence.Type)!.Level + 1}";

        item.MaxLevel.Active = nextLevel is null;
        item.NeedLevel.Active = nextLevel is not null && heroUpgrades.IsLockedByPlayerLevel(sequence.Type);
        item.TextNeedLevel.Value = $"{localizationProvider.Get("general_need")} {localizationProvider.Get("general_lvl")} "
            + nextLevel?.RequiredPlayerLevel;
        // Comes before the offer below, which looks at whether the upgrade button is active. With
        // an inactive button the offer is an empty list, and nextLevel, which may be null, isn't
        // read.
        item.ShowTime(heroUpgrades.TimeOf(sequence.Type));

        // At the highest level, the upgrade button is hidden.
        sourceVisits.Offer(item.ButtonMissing, item.ButtonUpgrade.Object.Active ? nextLevel!.Price : []);
        if (nextLevel is null)
            return;

        var (currentValue, nextValue) = heroUpgrades.ValuesOf(sequence.Type);
        item.TextStatOld.Value = FormatValue(sequence.Type, currentValue, nextValue);
        item.TextStatNew.Value = FormatValue(sequence.Type, nextValue, currentValue);

        // The button depends on the whole price, whereas ShowPrice colours each currency
        // separately.
        item.ButtonUpgrade.Interactable = currencyController.HasCurrency(nextLevel.Price);
        // Refresh runs repeatedly on the same card, so the old prices have to go or they would
        // pile up.
        item.CollectionCurrencyView.Clear();
        foreach (var price in nextLevel.Price)
            ShowPrice(item.CollectionCurrencyView.AddItem(), price);
    }

    /// <param name="other">The value next to which it is shown. Both are formatted alike.</param>
    private string FormatValue(EUpgradeSequenceType type, float value, float other) =>
        type == EUpgradeSequenceType.Speed ? gameData.FormatSpeed(value) : ((long)value).ToFormatNumber((long)other);

    private void ShowPrice(UiCurrencyView view, CurrencyAmount price)
    {
        view.Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
        view.TextAmount.Color = currencyController.HasCurrency(price)
            ? gameData.ColorCurrencyEnough
            : gameData.ColorCurrencyNotEnough;
    }

    private void UpdateTimers()
    {
        foreach (var item in Items)
            item.ShowTime(heroUpgrades.TimeOf(item.Line.Type));
    }

    private void Buy(UiCharUpgradeItemView item)
    {
        if (!heroUpgrades.Buy(item.Line))
            return;

        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundUpgrade));
        Refresh();
        item.ButtonUpgrade.ShowReceipt();
    }

    private void Claim(UiCharUpgradeItemView item)
    {
        // Unlike Buy, this leaves redrawing the card to the subscriptions and the timer from Open.
        if (heroUpgrades.Claim(item.Line.Type))
            item.ButtonUpgrade.ShowReceipt();
    }

    private void SpeedUp(EUpgradeSequenceType type)
    {
        speedUpPopup.Open($"{type}", AdPlacement.AdRewardedTimeSkipUpgrade, seconds =>
        {
            // No redraw is needed here, as UpdateTimers shows the remaining time anew in the next
            // frame.
            upgradeSequenceController.SpeedUp(heroUpgrades.Hero!, type, seconds);
            speedUpPopup.Close();
        });
        if (upgradeSequenceController.HasActiveTimer(heroUpgrades.Hero!, type, out _, out var totalSeconds, out var endTime))
            speedUpPopup.StartTimer(endTime, totalSeconds);
    }

    private RewardButtons CreateCoinButtons()
    {
        // The id is read once, when the buttons are created, and falls back to "none" if there are
        // no reward coins at that moment.
        var offer = new RewardOffer(AdPlacement.AdRewardedUpgradesAddGold, adController, signalBus,
            GetRewardCoins()?.Id ?? "none");
        // The ticket button is handled here and not by RewardButtons, which gets null for it.
        _view.ButtonTickets.Clicked.Subscribe(_ => TakeCoinsForTicket(offer.Placement)).EndWith(_view.ButtonTickets);
        return new RewardButtons(offer, currencyController, _view.ButtonReward, ticketButton: null, TakeCoins)
        {
            IsReusable = true,
        };
    }

    private void TakeCoinsForTicket(string placement)
    {
        _view.ButtonTickets.ShowReceipt();
        if (GetRewardCoins() is { } coins)
        {
            // Players with a ticket pay with it instead of watching an advertisement.
            signalBus.Fire(new SignalShowRewarded(placement, coins));
            fx.ShowCollectSimpleAnimation(coins.Amount, coins.Currency?.Icon, _view.ButtonTickets.Transform.Position);
        }

        // Runs even if there were no coins. If the last ticket is gone, the advertisement button
        // takes over.
        OfferCoins();
    }

    private void OfferCoins()
    {
        // At most one of the two buttons is shown: the ticket button if the feature is active and
        // there are tickets, the advertisement button if it is active without tickets, and none if
        // it is inactive.
        var isOffered = featureUnlockController.IsFeatureActive(EFeatureUnlockType.CharacterUpgradeGetCoins);
        var hasTickets = currencyController.HasTickets();
        if (isOffered && !hasTickets)
            _coinButtons!.Begin();
        _view.ButtonTickets.Object.Active = isOffered && hasTickets;
        _coinButtons!.ShowButtons(isOffered && !hasTickets);
        // Without coins to offer, both labels keep their last content.
        if (GetRewardCoins() is not { } coins)
            return;

        foreach (var view in new[] { _view.CurrencyView, _view.CurrencyViewTickets })
            view.Set(coins.Currency?.Icon, "+" + coins.Amount.ToFormatNumber());
    }

    private void TakeCoins(bool isEarned)
    {
        // An advertisement that didn't earn the reward gives nothing, but the offer is renewed in
        // either case.
        if (isEarned)
            fx.Fly(rewardProvider.GiveRewardCoins(adsData.RwGetCoinsMultiplier), _view.ButtonReward.Button.Rect);
        OfferCoins();
    }

    /// <summary>Returns the coins on offer. The amount increases with the player's progress.</summary>
    private CurrencyAmount? GetRewardCoins() => rewardProvider.GetRewardCoins(adsData.RwGetCoinsMultiplier);
}
