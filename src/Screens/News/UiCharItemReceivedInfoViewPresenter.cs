/*
 * Presents received items, skins and currencies in one window, one content after the other. Each
 * public method wraps its content in a fill action and passes it to Open, which queues it together
 * with its close action. OpenNext takes the next entry as soon as the level is visible and the
 * window is free. Close hides the window, runs the close action and calls OpenNext again, until
 * the queue is empty. Cells appear one by one: an index that runs on across skins, items and
 * currencies determines the delay of each.
 */
using Game.Equipment;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiCharItemReceivedInfoViewPresenter"/>
public sealed class UiCharItemReceivedInfoViewPresenter(IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController, GameData gameData, PresentationQueue presentationQueue)
    : UiWindowPresenter<UiCharItemReceivedInfoView>, IUiCharItemReceivedInfoViewPresenter
{
    /// <summary>
    /// Fill runs only when the content gets its turn, so it reads the inventory at that moment and
    /// not when it was queued.
    /// </summary>
    private readonly Queue<(Action Fill, Action? Close)> _waitingContents = [];
    /// <summary>
    /// Pending appearances of the current content. Close stops them, so that none reaches a cell
    /// while the window is hiding or after the cells were cleared for the next content.
    /// </summary>
    private readonly List<TimedCall> _reveals = [];

    /// <summary>
    /// Keeps all presentations waiting while the window is open. Otherwise, the camera could leave the hero, who holds up what
    /// he has received.
    /// </summary>
    private readonly SerialDisposable _presentationHold = new();

    private Action? _closeAction;
    private bool _isLevelVisible;
    /// <summary>
    /// Stays true until the hide animation has ended. Content that arrives during the animation is
    /// therefore only queued.
    /// </summary>
    private bool _isOpen;
    private bool _isClosing;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);

        // Purchases from the previous session may be delivered while the level is still hidden by clouds.
        _signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            _isLevelVisible = true;
            OpenNext();
        }).AddTo(Disposables);
    }

    public void OpenShowDisassemble(string itemGuid, Action? close) => Open(() =>
    {
        // The item itself appears without delay. The resources start at index 1, one SpawnDelay
        // later.
        ShowOne(itemGuid);
        ShowCurrencies(inventoryItemsProvider.GetBackUpgradeResources(itemGuid), index: 1);
    }, close);

    public void OpenShowMerge(string itemGuid, Action? close) => Open(() => ShowOne(itemGuid), close);

    public void OpenChestReward(IReadOnlyList<KeyValuePair<string, int>>? items,
        IReadOnlyList<CurrencyAmount>? currencies)
    {
        // After closing, pay buttons are locked for a moment: the last click of a double click could otherwise buy something in
        // the shop behind the window.
        var canvases = _view.Loop.Module<Canvases>();
        Open(() =>
        {
            var nextIndex = ShowItems(items, index: 1);
            ShowCurrencies(currencies, nextIndex);
        }, canvases.ClickDelays.LockPayButtons);
    }

    public void OpenRewardsListItem(RewardsListItem rewards, Action? close) => Open(() =>
    {
        var nextIndex = ShowSkins(rewards.Skins, index: 1);
        nextIndex = ShowItems(rewards.Items, nextIndex);
        ShowCurrencies(rewards.Currencies, nextIndex);
    }, close);

    /// <summary>Shows the window, or queues its content while it is already open.</summary>
    private void Open(Action fill, Action? close)
    {
        _waitingContents.Enqueue((fill, close));
        OpenNext();
    }

    private void OpenNext()
    {
        // Called after each event that could allow the next content: a new entry, the level
        // becoming visible, and the end of closing. If one of the conditions is still missing, the
        // entry stays in the queue for a later call.
        if (!_isLevelVisible || _isOpen || _waitingContents.Count == 0)
            return;

        _isOpen = true;
        _presentationHold.Disposable = presentationQueue.Hold();
        var (fill, close) = _waitingContents.Dequeue();
        _closeAction = close;
        ShowWithAnimation();

        _view.CollectionSlotInventoryCells.Clear();
        _view.CollectionSlotCurrency.Clear();
        fill();
        _view.Scrollbar.VerticalPosition = 1;
    }

    private void Close()
    {
        // A second click during the hide animation must not start another one, because the close
        // action would then run twice.
        if (!_isOpen || _isClosing)
            return;

        _isClosing = true;
        foreach (var reveal in _reveals)
            reveal.Kill();
        _reveals.Clear();
        HideWithAnimation(() =>
        {
            // The state is reset before the close action runs, since that action may itself open
            // new content. In that case the window is already taken again, and the call of
            // OpenNext below returns without effect.
            _isClosing = false;
            _isOpen = false;
            _presentationHold.Disposable = null;
            _closeAction?.Invoke();
            OpenNext();
        });
    }

    private void ShowOne(string itemGuid)
    {
        // Shows nothing if the inventory doesn't know the item or has no data for it.
        var item = inventoryItemsProvider.GetItemByGuid(itemGuid);
        if (item is not null && inventoryItemsProvider.GetItemData(item.Id) is { } data)
            AddItem(data, count: 1).PlayFxShow();
    }

    /// <param name="index">Index of the first cell, which determines its delay.</param>
    /// <returns>Index of the next cell.</returns>
    private int ShowItems(IReadOnlyList<KeyValuePair<string, int>>? items, int index)
    {
        // Without a list of items, the next cell appears immediately.
        if (items is null)
            return 0;

        foreach (var (id, count) in items)
        {
            // Ids without data are skipped without using up an index, so they leave no pause
            // between the cells.
            if (inventoryItemsProvider.GetItemData(id) is not { } data)
                continue;

            Reveal(AddItem(data, count), index);
            index++;
        }

        return index;
    }

    private void ShowCurrencies(IReadOnlyList<CurrencyAmount>? amounts, int index)
    {
        // A missing list counts as empty. A currency without data still gets a cell with its
        // amount, but no icon.
        foreach (var amount in amounts ?? [])
        {
            Reveal(AddCurrency(amount.Currency?.Icon, amount.Amount), index);
            index++;
        }
    }

    private int ShowSkins(IReadOnlyList<KeyValuePair<string, int>>? skinCounts, int index)
    {
        foreach (var (id, count) in skinCounts ?? [])
        {
            // Skins have no cells of their own. They share the collection of the currencies, with
            // the skin's icon and the count as amount.
            Reveal(AddCurrency(skinsController.GetSkinIcon(id), count), index);
            index++;
        }

        return index;
    }

    private SlotItemView AddItem(ItemsScheme data, int count)
    {
        var slot = _view.CollectionSlotInventoryCells.AddItem();
        slot.UiInventoryCell.Icon.Picture = inventoryItemsProvider.GetIconByItemId(data.ItemID);
        slot.UiInventoryCell.Amount.Value = $"{count}";
        slot.UiInventoryCell.SetRarity(data.Rarity, gameData);
        slot.ShowItem(true);
        return slot;
    }

    private SlotItemCurrencyView AddCurrency(Picture? icon, long amount)
    {
        var slot = _view.CollectionSlotCurrency.AddItem();
        slot.CurrencyView.Set(icon, amount.ToFormatNumber());
        return slot;
    }

    /// <summary>
    /// With a SpawnDelay of 0.5, index 1 appears after 0.5 seconds and index 3 after 1.5; index 0
    /// has no delay.
    /// </summary>
    private void Reveal(SlotView slot, int index) => _reveals.Add(slot.Reveal(_view.SpawnDelay * index));
}
