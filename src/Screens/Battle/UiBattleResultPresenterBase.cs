/*
 * Runs the window that follows a battle, for victory and defeat alike. Initialize creates the
 * helpers for the experience and the reward buttons, and Open then sums up the gains and fills the
 * window from them. Taking the reward, multiplied or not, leads to TakeReward, which collects it,
 * hides the window and hands over to the map. Subclasses supply the outcome through IsVictoryView.
 */
using Game.App;
using Game.Battle;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Dependencies of the result windows.</summary>
public sealed record BattleResultServices(
    BattleEnd BattleEnd,
    BattleReward BattleReward,
    GameData GameData,
    ISceneController SceneController,
    IProgressBattleController ProgressBattleController,
    ICurrencyController CurrencyController,
    IAdController AdController,
    IPlayerService PlayerService,
    IInventoryItemsProvider InventoryItemsProvider,
    IUiBattleActivateMapViewPresenter BattleActivateMap);

/// <summary>Shows the rewards of a battle. Closing it continues with the map after a victory, and otherwise at home.</summary>
public abstract class UiBattleResultPresenterBase<T>(BattleResultServices services) : UiWindowPresenter<T>
    where T : UiBattleResultBase
{
    /// <summary>
    /// Both helpers need the view, so they are created in Initialize, which has to run before Open.
    /// </summary>
    private BattleExperience _experience = null!;
    private RewardButtons _rewardButtons = null!;

    protected BattleResultServices Services { get; } = services;

    /// <summary>
    /// Tells the map, once the reward is taken, whether the island was won.
    /// </summary>
    protected abstract bool IsVictoryView { get; }

    private BattleReward Reward => Services.BattleReward;

    public override void Initialize()
    {
        base.Initialize();
        _experience = new BattleExperience(_view, Services.PlayerService, Services.GameData);
        var offer = new RewardOffer(AdPlacement.AdRewardedRewardScreen, Services.AdController, _signalBus);
        _rewardButtons = new RewardButtons(offer, Services.CurrencyController, _view.ButtonReward, _view.ButtonTickets,
            TakeReward, _view.ButtonClose);
    }

    public void Open()
    {
        _rewardButtons.Begin();
        // Has to come before the buttons, the slots and the experience are filled, since they all
        // read the summed gains.
        Reward.SumUpGains(UiBattleResultBase.PriorityRewardCurrency);
        SetRewardsButtonsState();
        _experience.Hide();
        // Fired before this window is shown. In the reverse order, the signal could hide this
        // window too.
        _signalBus.Fire(new SignalHideAllUi(UiPresenter: null));
        ShowWithAnimation();
        _view.StarsView.SetStarsCount(Services.ProgressBattleController.GetCurrentStarsCount(), _signalBus,
            Services.GameData.Sounds.SoundStarShow, showAnimation: true);

        // The button appears late, so that clicks that were meant for the battle don't close the window.
        _view.ButtonClose.Object.Active = false;
        After(UiBattleResultBase.ShowButtonCloseDelay, () => _view.ButtonClose.Object.Active = true);
        ShowReward();

        // Experience goes to the progress bar and not into a slot. If none was gained, the bar
        // gets 0.
        var experienceGain = Reward.Gains.FirstOrDefault(static gain => gain.Currency is { IsXp: true });
        _experience.Show(experienceGain?.Amount ?? 0);
    }

    private void SetRewardsButtonsState()
    {
        // The buttons that multiply are hidden if there is nothing to multiply.
        _rewardButtons.ShowButtons(Reward.MultipliedGain is not null);
        // Without a multiplied gain the captions and amounts keep their old values, which doesn't
        // matter while the buttons are hidden.
        if (Reward.MultipliedGain is not { } multipliedReward)
            return;

        var caption = Translate("ui_victory_close_accept_multiplier", Reward.Multiplier);
        _view.TextButtonTicketsGetX.Value = caption;
        _view.TextButtonRewardGetX.Value = caption;
        _view.CurrencyViewButtonReward.Set(multipliedReward.Currency, multipliedReward.Amount);
        _view.CurrencyViewButtonTickets.Set(multipliedReward.Currency, multipliedReward.Amount);
    }

    /// <summary>
    /// Empties the slots of the last opening, then adds the currencies followed by the items. Both
    /// loops share one index, so the items appear after the last currency instead of at the same
    /// time as the first.
    /// </summary>
    private void ShowReward()
    {
        _view.CollectionSlotCurrencyView.Clear();
        _view.CollectionSlotInventoryCells.Clear();
        var index = 0;
        // Currencies with HasXp get no slot and use up no index, so they cause no pause in the
        // sequence.
        foreach (var gain in Reward.Gains.Where(static gain => !gain.Currency!.HasXp))
        {
            Reveal(AddCurrency(gain.Currency!, gain.Amount), index);
            index++;
        }

        foreach (var (id, count) in Reward.Items)
        {
            // An item without data is skipped before the index grows, so the next one takes its
            // turn without a gap.
            if (Services.InventoryItemsProvider.GetItemData(id) is not { } data)
                continue;

            Reveal(AddItem(data, count), index);
            index++;
        }
    }

    private SlotItemCurrencyView AddCurrency(CurrencyData currency, long amount)
    {
        var slot = _view.CollectionSlotCurrencyView.AddItem();
        slot.SetRarity(currency.HighlightAsUnique);
        slot.CurrencyView.Set(currency, amount);
        slot.Caption.Value = Translate(currency.GetCaptionForLocalize());
        return slot;
    }

    /// <summary>
    /// The delay grows with the position: with two currencies and one item, the slots appear after
    /// 0.5, 0.7 and 0.9 seconds.
    /// </summary>
    private static void Reveal(SlotView slot, int index) =>
        slot.Reveal(UiBattleResultBase.SpawnResourcesDelay + UiBattleResultBase.SpawnResourceItemDelay * index);

    private SlotItemView AddItem(ItemsScheme data, int count)
    {
        var slot = _view.CollectionSlotInventoryCells.AddItem();
        slot.UiInventoryCell.Amount.Value = count.ToFormatNumber();
        slot.UiInventoryCell.Icon.Picture = Services.InventoryItemsProvider.GetIconByItemId(data.ItemID);
        slot.UiInventoryCell.SetRarity(data.Rarity, Services.GameData);
        slot.Caption.Value = Translate(data.Name);
        return slot;
    }

    /// <summary>
    /// Collects the reward before the window starts to hide, so it doesn't depend on the animation
    /// finishing. The map opens only when the window is hidden, and receives LoadGameLevel as a
    /// callback, to load the level when it is done.
    /// </summary>
    private void TakeReward(bool isMultiplied)
    {
        Reward.Collect(isMultiplied);
        HideWithAnimation(() => Services.BattleActivateMap.ShowMapExpandBorder(Services.BattleEnd.IslandIndex, IsVictoryView,
            Services.SceneController.LoadGameLevel));
        // Taking the multiplied reward spares the player this advertisement. It is requested right
        // away, without waiting for the window to hide.
        if (!isMultiplied)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialRewardScreenClose));
    }
}
