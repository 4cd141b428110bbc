/*
 * Runs the hero's window. Initialize describes each page by its feature, view, caption and fill
 * action, and ShowPage uses this description whenever the page's view appears. Inventory events
 * refill the open equipment page, while currency changes only update the upgrade marks and badges.
 * Every way of opening ends in OpenLast, which is also handed to the merge window as the way back.
 */
using Game.App;
using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiCharacterUpgradeViewPresenter"/>
public sealed class UiCharacterUpgradeViewPresenter(
    ISceneController sceneController,
    IInventoryItemsProvider inventoryItemsProvider,
    ICurrencyController currencyController,
    ICharactersController charactersController,
    IUpgradeSequenceController upgradeSequenceController,
    IFeatureUnlockController featureUnlockController,
    HeroPreview heroPreview,
    SkinsTab skinsTab,
    InventoryCells inventoryCells,
    IUiCharacterItemInfoViewPresenter itemInfoPopup,
    IUiCharacterItemMergeViewPresenter itemMergeWindow,
    IUiIndicatorService uiIndicatorService)
    : UiTabPresenter<UiCharacterUpgradeView>("CharacterUpgrade.Toggle.State"), IUiCharacterUpgradeViewPresenter
{
    /// <summary>
    /// Stays empty on a travel level, where Initialize returns early. Then there is no badge, and
    /// opening a page by its feature only logs an error.
    /// </summary>
    private Page[] _pages = [];

    /// <summary>
    /// Pages without equipment never match. If both weapons and tools need attention, weapons win
    /// because they come first in _pages.
    /// </summary>
    private Page? PageWithBadge =>
        UnlockedPages.FirstOrDefault(static page => page.Equipment is { Attention: not EAttentionState.None });

    /// <summary>
    /// Evaluated anew at each use, so a feature that is unlocked later counts without rebuilding
    /// the pages.
    /// </summary>
    private IEnumerable<Page> UnlockedPages => _pages.Where(page => featureUnlockController.IsFeatureActive(page.Feature));

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, () => Close(isInternalClose: false));
        On(_view.ButtonCloseBack, () => Close(isInternalClose: false));
        InitToggleStates(_view.ToggleGroup);

        _pages =
        [
            new Page(EFeatureUnlockType.Customization, _view.UiTabSkinsView, "ui_hero_clothes", skinsTab.Fill),
            CreateEquipmentPage(EFeatureUnlockType.Equipment, _view.UiTabWeaponView, "feature_equipment"),
            CreateEquipmentPage(EFeatureUnlockType.Tools, _view.UiTabToolsView, "ui_hero_tools"),
            new Page(EFeatureUnlockType.Inventory, _view.UiTabResourcesView, "feature_inventory", FillInventory),
        ];
        skinsTab.Begin();
        foreach (var page in _pages)
            page.View.OnShow.Subscribe(_ => ShowPage(page)).AddTo(Disposables);

        var inventoryTab = _view.UiTabResourcesView;
        // FillInventory adds its cells asynchronously, so some may still be due when the page is
        // hidden.
        inventoryTab.OnHide.Subscribe(_ => inventoryTab.CollectionSlotCurrencyView.StopSpawnProcess()).AddTo(Disposables);

        // The weapon in the hero's hand follows the change itself, whereas the lists wait for the
        // event that reports its completion.
        inventoryItemsProvider.OnEquipChange.Subscribe(_ => heroPreview.SkinUpdateWeapon()).AddTo(Disposables);
        Observable.Merge(inventoryItemsProvider.OnEquipChangeComplete, inventoryItemsProvider.OnCreateItem,
                inventoryItemsProvider.OnRemoveItem)
            .Subscribe(_ => Refresh()).AddTo(Disposables);
        currencyController.OnCurrencyChange.Subscribe(_ => UpdateCanUpgradeItems()).AddTo(Disposables);
    }

    /// <summary>Opens the page to which the badge on the window's button refers, or else the last one.</summary>
    public void Open()
    {
        if (PageWithBadge is { } page)
            Open(page.Feature);
        else
            OpenLast();
    }

    public void Open(EFeatureUnlockType featureUnlockType)
    {
        if (Array.Find(_pages, page => page.Feature == featureUnlockType) is not { } page)
        {
            Log.Error($"error featureUnlockType = {featureUnlockType} not found");
            return;
        }

        // The tab must be selected first, since OpenLast restores the selected tab.
        SetSelectTab(GetTabIndex(page.View));
        OpenLast();
    }

    /// <summary>
    /// An internal close is for switching to the merge window: it hides at once, shows no
    /// advertisement and doesn't clear the 3D view, which the merge window goes on using. A normal
    /// close clears that view through the callback of the hiding animation.
    /// </summary>
    public void Close(bool isInternalClose)
    {
        if (isInternalClose)
        {
            Hide();
            return;
        }

        HideWithAnimation(heroPreview.Clear3dView);
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }

    public bool HasAttention() => PageWithBadge is not null;

    public override void Hide()
    {
        HideToggleStates();
        base.Hide();
    }

    /// <summary>
    /// The locks are updated at each opening, before the tab is restored, because features may have
    /// been unlocked since the last time.
    /// </summary>
    private void OpenLast()
    {
        ShowWithAnimation();
        foreach (var page in _pages)
            UpdateTabLock(page.View, page.Feature, featureUnlockController);
        RestoreTab();
        _signalBus.Report("equip_ui_open");
    }

    private Page CreateEquipmentPage(EFeatureUnlockType feature, UiTabEquipmentView view, string caption)
    {
        var tab = new EquipmentTab(view, inventoryItemsProvider, inventoryCells, charactersController,
            upgradeSequenceController, uiIndicatorService);
        tab.Begin();
        tab.OnSelect.Subscribe(guid =>
        {
            // Ignores further selections while the popup is open.
            if (!itemInfoPopup.IsShow())
                itemInfoPopup.Open(guid);
        }).AddTo(Disposables);
        On(view.ButtonMerge, () =>
        {
            // The merge window lists only items for this page's slots. When it closes, its
            // callback brings this window back.
            itemMergeWindow.Open(tab.Slots, OpenLast);
            Close(isInternalClose: true);
        });
        return new Page(feature, view, caption, () => FillEquipment(tab), tab);
    }

    /// <summary>Fills a page with equipment. The hero holds the first item that is equipped there.</summary>
    private void FillEquipment(EquipmentTab tab)
    {
        // The query is lazy, so the search ends at the first slot that holds an item. If all slots
        // are empty, HoldItem receives null.
        var equippedItems = tab.Slots.Select(inventoryItemsProvider.GetEquippedBySlot);
        heroPreview.HoldItem(equippedItems.FirstOrDefault(static item => item is not null));
        tab.Fill();
    }

    private void ShowPage(Page page)
    {
        _view.TextCaption.Value = Translate(page.Caption);

        // The hero may still wear a skin that was selected on another page but not equipped.
        heroPreview.Create3dViewCurrent();
        // Must follow the creation of the 3D view, because filling an equipment page also puts an
        // item in the hero's hand.
        page.Fill();
        ShowAttention();
    }

    /// <summary>
    /// Refills only an open equipment page; the skins and goods pages keep their content. A hidden
    /// window needs no refresh, as ShowPage fills a page when it appears.
    /// </summary>
    private void Refresh()
    {
        if (!IsShow())
            return;

        if (Array.Find(_pages, static page => page.Equipment is not null && page.View.IsShow()) is { } openPage)
            openPage.Fill();
        ShowAttention();
    }

    /// <summary>
    /// Covers the hidden equipment pages too, since their tabs show badges as well. No page is
    /// refilled.
    /// </summary>
    private void UpdateCanUpgradeItems()
    {
        if (!IsShow())
            return;

        foreach (var page in _pages)
            page.Equipment?.SetAttentionStateCanUpgrade();
        ShowAttention();
    }

    private void ShowAttention()
    {
        foreach (var page in UnlockedPages.Where(static page => page.Equipment is not null))
            GetAttentionStateTab(page.View)?.SetState(page.Equipment!.Attention, checkState: true);
    }

    private void FillInventory()
    {
        var view = _view.UiTabResourcesView;
        // Goods count even if they are only carried: an amount of 0 with 3 on the hero's back
        // gives 3 and is listed. The array fixes the selection for the checks and the cells below.
        var goods = currencyController.CurrencyData.Values
            .Where(currency => GetOwnedAmount(currency) > 0 && IsMaterial(currency)).ToArray();
        view.RootFrameNoResources.Active = goods.Length == 0;
        view.CollectionSlotCurrencyView.CollectionRoot.Active = goods.Length > 0;
        view.CollectionSlotCurrencyView.Clear();
        view.CollectionSlotCurrencyView.AddItemsAsync(goods, (currency, cell) =>
        {
            // Runs for each added cell and reads the amount again at that moment.
            cell.Set(currency, GetOwnedAmount(currency));
            cell.TextCaption!.Value = currencyController.GetCaptionLocalize(currency);
            cell.TextUse!.Value = currencyController.GetUseLocalize(currency);
        });

        // All other currencies have their own counters.
        static bool IsMaterial(CurrencyData currency) =>
            !(currency.IsImportant || currency.IsKey || currency.IsTicket || currency.HasXp || currency.IsBattleEnergy);

        // Includes the goods that the hero carries on his back.
        long GetOwnedAmount(CurrencyData currency) =>
            currencyController.GetAmount(currency) + charactersController.GetStackAmount(currency);
    }

    /// <param name="Equipment">Null for pages without equipment.</param>
    private sealed record Page(
        EFeatureUnlockType Feature,
        UiView View,
        string Caption,
        Action Fill,
        EquipmentTab? Equipment = null);
}
