/*
 * Builds the castle's technology page as headers, one per castle level, each holding the cards of
 * technologies still on offer, and keeps it current while it is visible. Open subscribes to
 * hiding, resets and currency changes, starts a one-second timer and creates the cards; hiding the
 * tab runs Close, which stores the chosen card and drops the subscriptions. A click on buy or
 * claim goes through Learn, which animates, changes the data, refreshes the cards and later
 * removes the finished ones. _runningId remembers which research the cards were last drawn for.
 */
using Core;
using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <summary>Controls the list of technologies in the castle's window.</summary>
public interface IUiCastleUpgradeViewHandler
{
    /// <summary>Fills the page, and updates it until it is hidden.</summary>
    void Open(UiTabBuildingsView currentView);
}

/// <inheritdoc cref="IUiCastleUpgradeViewHandler"/>
public sealed class UiCastleUpgradeViewHandler(
    GameData gameData,
    IUpgradeTechnologiesSequenceController research,
    ITechnologiesDataProvider technologiesDataProvider,
    TechnologyPurchases technologyPurchases,
    TechnologyCards technologyCards,
    ILocalizationProvider localizationProvider,
    ICurrencyController currencyController,
    IUiIndicatorService uiIndicatorService,
    IUiTimerSpeedUpPopupViewPresenter speedUpPopup) : IUiCastleUpgradeViewHandler
{
    private const string COLLAPSE_TRIGGER = "collapse";

    /// <summary>Seconds before the click takes effect, so that the button can play its animation.</summary>
    private const double PressDelay = 0.1;

    /// <summary>
    /// Seconds until the card of a completed technology is removed. The player should see the result before another price
    /// appears at the same position.
    /// </summary>
    private const double RemoveDelay = 1.7;

    private readonly CompositeDisposable _subscriptions = [];
    /// <summary>
    /// Keeps the chosen card's id between openings: Close writes it and CreateItems passes it to
    /// ChooseMostUrgent.
    /// </summary>
    private readonly StringPrefs _selectedCardId = new("Lessons.Chosen", "");
    private UiTabBuildingsView _tab = null!;
    /// <summary>
    /// Running research as of the last Refresh, or null. UpdateTimer compares it with the current
    /// one to notice a start or an end.
    /// </summary>
    private string? _runningId;

    /// <summary>
    /// Evaluated anew on each use, and leaves out headers that are still collapsing, so they no
    /// longer count as content.
    /// </summary>
    private IEnumerable<UiItemCastleUpgradesHeader> Headers =>
        _tab.CollectionUiItemCastleUpgradesHeader.GetItems().Where(static header => !header.IsDestroy);

    private IEnumerable<UiItemCastleUpgradesCastle> Items => Headers.SelectMany(GetItems);

    public void Open(UiTabBuildingsView currentView)
    {
        // Drops the subscriptions of an earlier opening, so that a second Open doesn't handle
        // events twice. Clear, unlike Dispose, leaves the collection usable.
        _subscriptions.Clear();
        _tab = currentView;
        _tab.OnHide.Take(1).Subscribe(_ => Close()).AddTo(_subscriptions);
        research.OnResetUpgradeTechnologiesSequence.Subscribe(_ => Clear()).AddTo(_subscriptions);
        currencyController.OnCurrencyChange.Subscribe(_ => ShowPrices()).AddTo(_subscriptions);
        _tab.Loop.Timers.EveryUnscaled(1, UpdateTimer).EndWith(_tab).AddTo(_subscriptions);
        CreateItems();
    }

    private static IEnumerable<UiItemCastleUpgradesCastle> GetItems(UiItemCastleUpgradesHeader header) =>
        header.CollectionUiItemCastleUpgradesCastle.GetItems().Where(static item => !item.IsDestroy);

    private void Close()
    {
        // The chosen id has to be read before Clear, as there are no cards to ask afterwards.
        _selectedCardId.Value = UiUpgradeCard.GetChosen(Items) ?? "";
        Clear();
        _subscriptions.Clear();
    }

    private void Clear()
    {
        foreach (var header in _tab.CollectionUiItemCastleUpgradesHeader.GetItems())
            header.CollectionUiItemCastleUpgradesCastle.Clear();
        _tab.CollectionUiItemCastleUpgradesHeader.Clear();
    }

    /// <summary>Lists the technologies of all castle levels that were reached, and of the next one.</summary>
    private void CreateItems()
    {
        Clear();
        var level = 0;
        foreach (var levelTechnologies in technologiesDataProvider.GetTechnoUnlockOrderData().Values)
        {
            level++;
            // Stops once the level before is locked. If level 2 is reached and 3 isn't, level 3 is
            // still listed because level 2 is unlocked, and level 4 ends the loop. Level 1 is
            // exempt, as it has no predecessor.
            if (level > 1 && research.IsLocked(level - 1))
                break;

            var offeredTechnologies = Array.FindAll(levelTechnologies, entry => technologyPurchases.IsOffered(entry.Type));
            if (offeredTechnologies.Length == 0)
                continue;

            var header = _tab.CollectionUiItemCastleUpgradesHeader.AddItem();
            header.BuildingLevel = level;
            foreach (var entry in offeredTechnologies)
            {
                var item = header.CollectionUiItemCastleUpgradesCastle.AddItem();
                item.TextCastleLevel.Value =
                    $"{localizationProvider.Get("general_need")} {localizationProvider.Get("general_lvl")} {level}";
                SetUp(entry, item);
            }
        }

        Refresh();
        UiUpgradeCard.ChooseMostUrgent(Items, _selectedCardId.Value);
        _tab.NothingLeft.Active = !Headers.Any();
    }

    private void SetUp(TechnoUnlockOrderData entry, UiItemCastleUpgradesCastle item)
    {
        TechnologyCards.SetUp(entry, item, gameData.GetIcon(entry.Icon));
        item.ButtonUpgrade.Clicked.Subscribe(_ => PressAfterDelay(item)).EndWith(item.Object);
        item.ButtonClaim.Clicked.Subscribe(_ => Learn(item, () => technologyPurchases.Claim(item.Type))).EndWith(item.Object);
        item.UiTimerSpeedUp.ButtonSpeedup.Clicked.Subscribe(_ => SpeedUp(item)).EndWith(item.Object);
        uiIndicatorService.Register(item.Type, item.IndicatorGo, item.Hand, rootSpawnHand: null, onShow: null)
            .EndWith(item.Object);
    }

    private void Refresh()
    {
        _runningId = technologyPurchases.RunningId;
        foreach (var header in Headers)
        {
            foreach (var item in GetItems(header))
                technologyCards.Show(item, research.IsLocked(header.BuildingLevel), _runningId);
        }
    }

    private void ShowPrices()
    {
        foreach (var item in Items)
            technologyCards.ShowPrice(item, _runningId);
    }

    private void UpdateTimer()
    {
        // A changed id means that research began or ended, which affects the buttons of all cards.
        // Otherwise only the countdown of the running card needs an update.
        if (_runningId != technologyPurchases.RunningId)
        {
            Refresh();
            return;
        }

        if (Items.FirstOrDefault(item => item.Type == _runningId) is { } runningItem)
            runningItem.ShowTime(technologyPurchases.TimeOf(runningItem.Type));
    }

    private void PressAfterDelay(UiItemCastleUpgradesCastle item)
    {
        _tab.Loop.Timers.AfterUnscaled(PressDelay, () => Press(item)).EndWith(item);
    }

    /// <summary>Buys the technology. If another one is being researched, its card is selected instead.</summary>
    private void Press(UiItemCastleUpgradesCastle item)
    {
        // With nothing running, RunningId is null and matches no card, so the purchase goes ahead
        // if CanBuy agrees.
        if (Items.FirstOrDefault(other => other.Type == technologyPurchases.RunningId) is { } runningItem)
        {
            runningItem.Choice.IsOn = true;
            runningItem.ZindleAnimator.PlayEvent("pop");
        }
        else if (technologyPurchases.CanBuy(item.Type))
        {
            Learn(item, () => technologyPurchases.Buy(item.Type));
        }
    }

    /// <summary>
    /// Animates the value, and then buys or claims the technology. If the research takes time, there is no animation until it
    /// is claimed.
    /// </summary>
    /// <param name="learn">Buys or claims the technology.</param>
    private void Learn(UiItemCastleUpgradesCastle item, Func<bool> learn)
    {
        // HasUpgradeProcess stays true during the animation, so a second click can't start another
        // purchase. A collapsing card is ignored too.
        if (item.HasUpgradeProcess || item.IsDestroy)
            return;

        technologyCards.AnimateValue(item, () =>
        {
            // Refresh follows the change of data, so that the cards show the new level, price and
            // running research. AnimateValue has reset HasUpgradeProcess by now; otherwise Show
            // would skip this card.
            learn();
            Refresh();
            item.ButtonUpgrade.ShowReceipt();
            _tab.Loop.Timers.AfterUnscaled(RemoveDelay, RemoveDone).EndWith(item);
        });
    }

    private void SpeedUp(UiItemCastleUpgradesCastle item)
    {
        speedUpPopup.Open(item.Type, AdPlacement.AdRewardedUpgradeTechnologiesSkip, seconds =>
        {
            speedUpPopup.Close();
            research.SpeedUp(item.Type, seconds);
            // Updates the card at once instead of at the next tick, up to a second later.
            UpdateTimer();
        });
        if (research.HasActiveTimer(item.Type, out _, out var totalSeconds, out var endTime))
            speedUpPopup.StartTimer(endTime, totalSeconds);
    }

    private void RemoveDone()
    {
        // The arrays are snapshots: Remove sets IsDestroy, which the lazy filters read, and
        // returns cards to the collection being walked. Levels that are still locked keep their
        // cards.
        foreach (var header in Headers.Where(header => !research.IsLocked(header.BuildingLevel)).ToArray())
        {
            foreach (var item in GetItems(header).Where(item => !technologyPurchases.IsOffered(item.Type)).ToArray())
                Remove(header, item);
        }
    }

    private void Remove(UiItemCastleUpgradesHeader header, UiItemCastleUpgradesCastle item)
    {
        // Marked before the animation, so that Items skips the card from now on and a later
        // RemoveDone doesn't collapse it again.
        item.IsDestroy = true;
        item.ZindleAnimator.Play(COLLAPSE_TRIGGER, () =>
        {
            header.CollectionUiItemCastleUpgradesCastle.ReturnItem(item);
            RemoveIfEmpty(header);
            if (!item.Choice.IsOn)
                return;

            UiUpgradeCard.ChooseMostUrgent(Items);
            _tab.Loop.Module<Canvases>().ClickDelays.LockPayButtons();
        });
    }

    private void RemoveIfEmpty(UiItemCastleUpgradesHeader header)
    {
        // Cards that are still collapsing count as well, so the header waits until the last one is
        // returned. IsDestroy keeps it from collapsing twice.
        if (header.IsDestroy || header.CollectionUiItemCastleUpgradesCastle.Count() > 0)
            return;

        header.IsDestroy = true;
        header.ZindleAnimator.Play(COLLAPSE_TRIGGER, () =>
        {
            _tab.CollectionUiItemCastleUpgradesHeader.ReturnItem(header);
            _tab.NothingLeft.Active = !Headers.Any();
        });
    }
}
