/*
 * Lists the piles of the warehouse's storages and offers to collect them through the reward
 * buttons. Open starts the buttons, empties the list and sets a repeating timer for Refresh. Close
 * stops the timer and the buttons, and Collect goes through Close before it starts the collection.
 * On a travel level _rewardButtons stays null, which makes Open do nothing.
 */
using Game.App;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using Game.Workshops;

namespace Game.UiViews;

/// <inheritdoc cref="IUiRewardedKeepsViewPresenter"/>
public sealed class UiRewardedKeepsViewPresenter(ISceneController sceneController, WarehouseCollection warehouseCollection,
    IAdController adController, ICurrencyController currencyController)
    : UiWindowPresenter<UiRewardedKeepsView>, IUiRewardedKeepsViewPresenter
{
    /// <summary>
    /// Lets Refresh update existing rows in place and add only missing ones. It has to be cleared
    /// together with the view's collection, or Refresh would write to discarded rows.
    /// </summary>
    private readonly Dictionary<OcCollectionZone, UiRewardedKeepsItemView> _rows = [];
    private RewardButtons? _rewardButtons;
    /// <summary>
    /// Also tells an open window from one that is fading out: Close kills the timer at once, while
    /// IsShow can still be true.
    /// </summary>
    private TimedCall? _refreshTimer;

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        var offer = new RewardOffer(AdPlacement.AdRewardedGetResFromKeeps, adController, _signalBus);
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonReward, _view.ButtonTickets, Collect);
    }

    public void Open(bool hasSendAnalytics)
    {
        // The window can be opened again while it is still fading out.
        if ((IsShow() && _refreshTimer is { HasEnded: false }) || _rewardButtons is null)
            return;

        // If the button has already reported that the offer is visible, only the click is reported.
        Action? report = hasSendAnalytics ? () => _rewardButtons.Offer.ReportClicked() : null;
        _rewardButtons.Begin(report);
        ShowWithAnimation();
        _view.CollectionRewardedKeepsItem.Clear();
        _rows.Clear();
        // Fills the list at once instead of leaving that to the timer.
        Refresh();
        _refreshTimer = Every(1, Refresh);
    }

    public void Close()
    {
        // Both fields can be null here, as Close may be called before the window was ever opened.
        _refreshTimer?.Kill();
        _rewardButtons?.End();
        if (IsShow())
            HideWithAnimation();
    }

    private void Collect(bool isEarned)
    {
        // The window closes whether or not the reward was earned, but only an earned one starts
        // the collection.
        Close();
        if (isEarned)
            warehouseCollection.StartCollectProcess();
    }

    /// <summary>Updates the list. New buildings are added while the window is open.</summary>
    private void Refresh()
    {
        // There are no buttons if all piles are empty.
        _rewardButtons!.ShowButtons(warehouseCollection.Storages.Any(static storage => !storage.StockZone!.IsEmpty));
        foreach (var storage in warehouseCollection.Storages)
        {
            var building = storage.Entity.Building;
            var pile = storage.StockZone!.StockFormation!;
            if (!_rows.TryGetValue(storage, out var row))
            {
                row = _view.CollectionRewardedKeepsItem.AddItem();
                _rows.Add(storage, row);
                // The icon is chosen once, when the row is created: that of the storage, else that
                // of the first goods in the pile, else that of the building. An empty pile has no
                // goods to take it from.
                var firstGoodsIcon = pile.LootAnimations.ElementAtOrDefault(0)?.CurrencyAmount?.Currency?.Icon;
                row.Show(storage.IconResource ?? firstGoodsIcon ?? building.BuildingData.Icon, building.GetCaptionLocalize());
            }

            // Read at each refresh, because the capacity depends on the building's level, which
            // can change while the window is open.
            var capacity = storage.MaxResourceAmount(building.Level);
            // The amount is capped, so a pile of 60 with a capacity of 50 reads 50/50.
            row.ShowFullness(Math.Min(capacity, pile.GetSumCurrencyAmountsFromLootAnimations()), capacity);
        }
    }
}
