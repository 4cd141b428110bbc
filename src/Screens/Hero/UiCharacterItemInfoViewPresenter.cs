/*
 * Shows one inventory item, lets the player equip, upgrade or reset it, and dresses the copy of
 * the hero in it meanwhile. Open stores the guid in _lastItemGuid, and the button handlers and
 * subscriptions act on that guid, looking the item up again when they need it. ShowInfo redraws
 * the whole window after opening, an upgrade or a reset, while a change of currency only leads to
 * UpdateButtons. Closing goes through Close, so that the preview on the hero ends together with
 * the window.
 */
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Opens the window with the details of an item.</summary>
public interface IUiCharacterItemInfoViewPresenter
{
    /// <summary>
    /// The guid must belong to an item in the inventory, because the details are read without a
    /// check for null.
    /// </summary>
    void Open(string guid);

    bool IsShow();
}

/// <inheritdoc cref="IUiCharacterItemInfoViewPresenter"/>
public sealed class UiCharacterItemInfoViewPresenter(
    IInventoryItemsProvider inventoryItemsProvider,
    ICurrencyController currencyController,
    GameData gameData,
    IUiCharacterItemDisassembleViewPresenter itemDisassemblePopup,
    HeroPreview heroPreview,
    SourceVisits sourceVisits)
    : UiWindowPresenter<UiCharacterItemInfoView>, IUiCharacterItemInfoViewPresenter
{
    private const string StatKeyLocPrefix = "upgrade_caption_";

    private string _lastItemGuid = "";

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        On(_view.ButtonEquip, () => CloseAfter(inventoryItemsProvider.Equip));
        On(_view.ButtonUnEquip, () => CloseAfter(inventoryItemsProvider.UnEquip));
        On(_view.ButtonUpgrade, () => Upgrade(isToMax: false));
        On(_view.ButtonUpgradeMaxLvl, () => Upgrade(isToMax: true));
        On(_view.ButtonDisassemble, () => itemDisassemblePopup.Open(_lastItemGuid));

        // The reset is confirmed in another popup while this window can still be open, so the
        // level, stats and prices have to be read again.
        inventoryItemsProvider.OnDisassemble.Subscribe(_ =>
        {
            if (IsShow())
                ShowInfo(wasUpgraded: false);
        }).AddTo(Disposables);
        currencyController.OnCurrencyChange.Subscribe(_ =>
        {
            // Unlike ShowInfo, this accepts that the item is no longer found, as currencies can
            // change at any time.
            if (IsShow() && inventoryItemsProvider.GetItemByGuid(_lastItemGuid) is { } item)
                UpdateButtons(item);
        }).AddTo(Disposables);
    }

    public void Open(string guid)
    {
        _lastItemGuid = guid;
        // The preview is set on the shared copy of the hero, and the picture is borrowed from his
        // own window, so no second copy is needed.
        heroPreview.PreviewItem(inventoryItemsProvider.GetItemByGuid(guid));
        _view.ImageHero.Picture = heroPreview.Picture;
        ShowWithAnimation();
        ShowInfo(wasUpgraded: false);
    }

    private void CloseAfter(Action<string> change)
    {
        // The change comes first, so that the hero already has his new equipment when Close ends
        // the preview and his weapon is chosen again.
        change(_lastItemGuid);
        Close();
    }

    private void Close()
    {
        // Null returns the hero to the item that he held before the preview, or else to his
        // equipped weapon.
        heroPreview.PreviewItem(null);
        HideWithAnimation();
    }

    /// <summary>
    /// Upgrades the item once, or as often as the player can pay for. Several upgrades are saved and reported as one.
    /// </summary>
    private void Upgrade(bool isToMax)
    {
        // The currencies may have been spent since the window was opened.
        if (!inventoryItemsProvider.CanUpgrade(_lastItemGuid, out _, out _))
            return;

        // The check above covers the first pass, and each further pass needs its own. If the
        // player can pay for three levels, the loop runs three times and the events are fired once
        // afterwards. Without isToMax it ends after one pass.
        do
        {
            inventoryItemsProvider.Upgrade(_lastItemGuid, fireEvents: false);
        }
        while (isToMax && inventoryItemsProvider.CanUpgrade(_lastItemGuid, out _, out _));

        inventoryItemsProvider.UpgradeFireEvents(_lastItemGuid);
        ShowInfo(wasUpgraded: true);
        _view.ButtonUpgrade.ShowReceipt();
    }

    /// <param name="wasUpgraded">Whether the item was upgraded just now, which is animated.</param>
    private void ShowInfo(bool wasUpgraded)
    {
        var item = inventoryItemsProvider.GetItemByGuid(_lastItemGuid)!;
        var data = inventoryItemsProvider.GetItemData(item.Id)!;
        _view.Caption.Value = Translate(data.Name);
        // If nothing is equipped in the slot, the item is compared with itself, and ShowWorth then
        // leaves out the sentence about the worn item.
        ShowWorth(item, inventoryItemsProvider.GetEquippedBySlot(data.Slot) ?? item);

        _view.TextDescription.Value = Translate(data.Name + "_description");
        _view.Icon.Picture = inventoryItemsProvider.GetIconByItemId(data.ItemID);
        _view.TextRarity.Value = Translate("rarity_" + data.Rarity.ToLowerInvariant());
        // The highest level is added after the translated text, so level 3 of 20 ends in "/20".
        _view.TextLevelCaption.Value = Translate("ui_battle_lvl_caption", item.Level) + $"/{data.UpgradeMaxLv}";
        _view.ImageRarity.Picture = gameData.GetRarityData(data.Rarity)?.Skin;

        ShowStatMainValue(item);
        ShowBonusStats(item.Id);
        UpdateButtons(item);

        if (!wasUpgraded)
            return;

        _view.TextWorth.Transform.DoPunchScaleAnimation();
        _view.TextLevelCaption.Transform.DoPunchScaleAnimation();
        _view.UiStatMainValueView.PlayFxUpgrade();
    }

    /// <summary>Describes what the item does for the hero, and compares it with the equipped one.</summary>
    private void ShowWorth(InventoryItemDto item, InventoryItemDto equippedItem)
    {
        // The stat id is part of the translation key, for example "ui_item_gives_Damage". An item
        // without stats gets an empty text.
        _view.TextWorth.Value = inventoryItemsProvider.GetMainStat(item.Id) is { } stat
            ? Translate($"ui_item_gives_{stat}", FormatMainStat(item, equippedItem))
            : "";
        if (equippedItem != item)
            _view.TextWorth.Value += " " + Translate("ui_item_worn", FormatMainStat(equippedItem, item));
    }

    /// <param name="other">The item with which the player compares it. Both values are formatted alike.</param>
    private string FormatMainStat(InventoryItemDto item, InventoryItemDto other)
    {
        // Speed has its own format. Other values below 10 keep up to two decimals, so 7.256
        // becomes "7.26" and 7 stays "7". Larger ones lose their decimals, so 1234.9 is passed on
        // as 1234, together with the worth of the other item.
        var statValue = inventoryItemsProvider.GetWorth(item);
        if (inventoryItemsProvider.GetMainStat(item.Id) == ItemWorth.Speed)
            return gameData.FormatSpeed(statValue);

        // Small values often differ only in their decimals.
        return statValue < 10
            ? statValue.ToString("0.##", ExtensionsUi.NumberFormat)
            : ((long)statValue).ToFormatNumber((long)inventoryItemsProvider.GetWorth(other));
    }

    private void ShowStatMainValue(InventoryItemDto item)
    {
        var stat = inventoryItemsProvider.GetMainStat(item.Id);
        var view = _view.UiStatMainValueView;
        view.IconStatDamage.Active = stat == ItemWorth.Damage;
        view.IconStatHealth.Active = stat == ItemWorth.Health;
        view.IconStatSpeed.Active = stat == ItemWorth.Speed;
        // An item without a main stat shows no icon at all, while an unlisted stat gets the
        // default one.
        view.IconStatDefault.Active = stat is not (null or ItemWorth.Damage or ItemWorth.Health or ItemWorth.Speed);

        view.RootNext.Active = stat is not null && item.Level < inventoryItemsProvider.GetItemData(item.Id)!.UpgradeMaxLv;
        // A temporary item with just the id and the next level is enough to calculate the next
        // value, and it never enters the inventory. An item at level 4 is compared with a copy at
        // level 5; at the highest level it is compared with itself and RootNext is hidden.
        var upgradedItem = view.RootNext.Active ? new InventoryItemDto { Id = item.Id, Level = item.Level + 1 } : item;
        view.TextValue.Value = stat is null ? "" : FormatMainStat(item, upgradedItem);
        view.TextNext.Value = stat is null ? "" : FormatMainStat(upgradedItem, item);
    }

    private void ShowBonusStats(string id)
    {
        _view.CollectionSpecialBonusItem.Clear();
        // Lists the unlocked bonuses first and the locked ones after them.
        foreach (var isLocked in new[] { false, true })
        {
            foreach (var bonus in inventoryItemsProvider.GetStatsBonusDataById(id, isLocked))
            {
                var bonusView = _view.CollectionSpecialBonusItem.AddItem();
                bonusView.Caption.Value = FormatBonus(bonus.Stat, bonus.Value);
                bonusView.ImageStatusFrame.Color = bonus.Color;
                bonusView.SetLocked(isLocked);
            }
        }
    }

    /// <summary>Formats a bonus. All bonuses are percentages, including those for soldiers.</summary>
    private string FormatBonus(string stat, float value)
    {
        var caption = Translate(StatKeyLocPrefix + stat);
        // A value of 12.5 is shown as "12.5%" after the caption. A bonus with zero or less shows
        // only its caption.
        return value > 0 ? $"{caption} {value.ToString(ExtensionsUi.NumberFormat)}%" : caption;
    }

    /// <summary>Updates the prices and the buttons.</summary>
    private void UpdateButtons(InventoryItemDto item)
    {
        var price = inventoryItemsProvider.GetPriceUpgrade(item.Id, item.Level);
        ShowPriceUpgrade(_view.CollectionCurrencyViewUpgrade, price);
        sourceVisits.Offer(_view.ButtonMissing, price);

        var priceToMax = inventoryItemsProvider.GetPriceUpgradeMax(item.Guid, out var maxLevel);
        ShowPriceUpgrade(_view.CollectionCurrencyViewUpgradeMax, priceToMax);
        _view.TextUpgradeMaxLvl.Value = Translate("ui_item_improve_to", maxLevel);

        var canUpgrade = inventoryItemsProvider.CanUpgrade(item.Guid, out var hasNextLevel, out _);
        _view.ButtonUpgradeMaxLvl.Interactable = canUpgrade;
        _view.ButtonUpgrade.Interactable = canUpgrade;
        // Depends on the next level and not on the money, so the price stays visible while the
        // buttons are disabled.
        _view.RootUpgrade.Active = hasNextLevel;
        // Needs at least two reachable levels. At level 3 with 4 reachable, the button would do
        // the same as a single upgrade, so it is hidden; with 5 it appears.
        _view.RootUpgradeMax.Active = maxLevel > item.Level + 1;

        _view.ButtonEquip.Object.Active = !item.IsEquip;
        _view.ButtonUnEquip.Object.Active = item.IsEquip;
        // At level 1 there are no upgrades to take back.
        _view.ButtonDisassemble.Object.Active = item.Level > 1;
    }

    private void ShowPriceUpgrade(UiCollection<UiCurrencyView> list, List<CurrencyAmount> prices)
    {
        list.Clear();
        foreach (var price in prices)
        {
            var ownedAmount = currencyController.GetAmount(price.Id);
            var priceView = list.AddItem();
            priceView.SetPrice(price, ownedAmount);
            // Owning exactly the price counts as enough.
            priceView.TextAmount.Color = ownedAmount < price.Amount ? _view.ColorNotEnough : _view.ColorEnough;
        }
    }
}
