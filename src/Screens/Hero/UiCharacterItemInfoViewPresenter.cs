using System.Globalization;
using Engine.Tweens;
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Shows one thing of the hero's.</summary>
public interface IUiCharacterItemInfoViewPresenter
{
    void Open(string guid);

    bool IsShow();
}

/// <inheritdoc cref="IUiCharacterItemInfoViewPresenter"/>
public sealed class UiCharacterItemInfoViewPresenter(IInventoryItemsProvider inventory,
    ICurrencyController currencies, GameData gameData, IUiCharacterItemDisassembleViewPresenter disassembling,
    IModalWindowController modalWindows, HeroInWindow stage)
    : UiWindowPresenter<UiCharacterItemInfoView>, IUiCharacterItemInfoViewPresenter
{
    private const string StatKeyLocPrefix = "upgrade_caption_";

    private string _lastItemGuid = "";

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        On(_view.ButtonEquip, () => CloseAfter(inventory.Equip));
        On(_view.ButtonUnEquip, () => CloseAfter(inventory.UnEquip));
        On(_view.ButtonUpgrade, () => Upgrade(isToMax: false));
        On(_view.ButtonUpgradeMaxLvl, AskForMax);
        On(_view.ButtonDisassemble, () => disassembling.Open(_lastItemGuid));
        inventory.OnDisassemble.Subscribe(_ =>
        {
            if (IsShow())
                ShowInfo(hasUpgrade: false);
        }).AddTo(Disposables);
        currencies.OnCurrencyChange.Subscribe(_ =>
        {
            if (IsShow() && inventory.GetItemByGuid(_lastItemGuid) is { } item)
                ShowWays(item);
        }).AddTo(Disposables);
    }

    public void Open(string guid)
    {
        _lastItemGuid = guid;
        stage.LookAt(inventory.GetItemByGuid(guid));
        _view.ImageHero.Picture = stage.Picture;
        ShowWithAnimation();
        ShowInfo(hasUpgrade: false);
    }

    private void CloseAfter(Action<string> change)
    {
        change(_lastItemGuid);
        Close();
    }

    private void Close()
    {
        stage.LookAt(null);
        HideWithAnimation();
    }

    /// <summary>It may take nearly all that he has.</summary>
    private void AskForMax()
    {
        var levels = inventory.GetUpgradesToMax(_lastItemGuid, out var price);
        if (levels > 1)
        {
            var cost = string.Join(" + ", price.Select(part =>
                $"{part.Amount.ToFormatNumber()} {currencies.GetCaptionLocalize(part.Currency!)}"));
            modalWindows.UiNotificationOkCancel(Translate("ui_item_max_ask", levels, cost), () => Upgrade(isToMax: true));
        }
        else
        {
            Upgrade(isToMax: true);
        }
    }

    /// <summary>A climb of several levels is saved and told once.</summary>
    private void Upgrade(bool isToMax)
    {
        // What was there when the window opened may be gone.
        var levels = inventory.GetUpgradesToMax(_lastItemGuid, out _);
        if (!isToMax)
            levels = Math.Min(levels, 1);
        for (var i = 0; i < levels; i++)
            inventory.Upgrade(_lastItemGuid, fireEvents: false);
        if (levels > 0)
            inventory.UpgradeFireEvents(_lastItemGuid);
        ShowInfo(hasUpgrade: levels > 0);
        if (levels > 0)
            _view.ButtonUpgrade.Thank();
    }

    private void ShowInfo(bool hasUpgrade)
    {
        var item = inventory.GetItemByGuid(_lastItemGuid)!;
        var data = inventory.GetItemData(item.Id)!;
        _view.Caption.Value = Translate(data.Name);
        _view.TextWorth.Value = inventory.GetMainStat(item.Id) is { } stat
            ? Translate($"ui_item_gives_{stat}", Write(inventory.GetWorth(item))) : "";
        _view.TextDescription.Value = !item.IsEquip && inventory.GetEquippedBySlot(data.Slot) is { } worn
            ? Translate("ui_item_worn", Write(inventory.GetWorth(worn)))
            : Translate(data.Name + "_description");
        _view.Icon.Picture = inventory.GetIconByItemId(data.ItemID);
        _view.TextRarity.Value = Translate("rarity_" + data.Rarity.ToLowerInvariant());
        _view.TextLevelCaption.Value = Translate("ui_battle_lvl_caption", item.Level) + $"/{data.UpgradeMaxLv}";
        _view.ImageRarity.Picture = gameData.GetRarityData(data.Rarity)?.Skin;
        ShowMainStat(item);
        ShowBonuses(item.Id);
        ShowWays(item);
        if (!hasUpgrade)
            return;
        _view.TextWorth.Transform.PunchScale(0.2f, 0.3f).Unscaled();
        _view.TextLevelCaption.Transform.PunchScale(0.2f, 0.3f).Unscaled();
        _view.UiStatMainValueView.TextValue.Transform.PunchScale(0.2f, 0.3f).Unscaled();
    }

    /// <summary>Boots give a fraction of a step.</summary>
    private static string Write(float value) =>
        value < 10 ? value.ToString("0.##", CultureInfo.InvariantCulture) : ((long)value).ToFormatNumber();

    private void ShowMainStat(InventoryItemDto item)
    {
        var shown = inventory.GetMainStat(item.Id);
        var view = _view.UiStatMainValueView;
        view.IconStatDamage.Active = shown == "Damage";
        view.IconStatHealth.Active = shown == "Health";
        view.IconStatSpeed.Active = shown == "Speed";
        view.IconStatDefault.Active = shown is not (null or "Damage" or "Health" or "Speed");
        view.TextValue.Value = Value(item.Level);
        view.RootNext.Active = shown is not null && item.Level < inventory.GetItemData(item.Id)!.UpgradeMaxLv;
        view.TextNext.Value = Value(item.Level + 1);

        string Value(int level) =>
            shown is null ? "" : Write(inventory.GetWorth(new InventoryItemDto { Id = item.Id, Level = level }));
    }

    private void ShowBonuses(string id)
    {
        _view.CollectionSpecialBonusItem.Clear();
        foreach (var isLocked in new[] { false, true })
        {
            foreach (var bonus in inventory.GetStatsBonusDataById(id, isLocked))
            {
                var line = _view.CollectionSpecialBonusItem.AddItem();
                line.Caption.Value = Describe(bonus.Stat, bonus.Value);
                line.ImageStatusFrame.Color = bonus.Color;
                line.SetLocked(isLocked);
            }
        }
    }

    /// <summary>All bonuses are shares, those of the squad too.</summary>
    private string Describe(string stat, float value)
    {
        var words = Translate(StatKeyLocPrefix + stat);
        return value > 0 ? words + " +" + value.ToString(CultureInfo.InvariantCulture) + "%" : words;
    }

    /// <summary>What he can do with it now.</summary>
    private void ShowWays(InventoryItemDto item)
    {
        ShowPrice(inventory.GetPriceUpgrade(item.Id, item.Level));
        _view.ButtonUpgrade.Interactable = inventory.CanUpgrade(item.Guid, out var hasNextLevel, out _);
        _view.RootUpgrade.Active = hasNextLevel;
        var levels = inventory.GetUpgradesToMax(item.Guid, out _);
        _view.ButtonUpgradeMaxLvl.Object.Active = levels > 1;
        _view.TextLevelsAtOnce.Value = Translate("ui_item_at_once", levels);
        (_view.ButtonEquip.Object.Active, _view.ButtonUnEquip.Object.Active) = (!item.IsEquip, item.IsEquip);
        _view.ButtonDisassemble.Object.Active = item.Level > 1;
    }

    private void ShowPrice(List<CurrencyAmount> prices)
    {
        _view.CollectionCurrencyViewUpgrade.Clear();
        foreach (var price in prices)
        {
            var owned = currencies.GetAmount(price.Id);
            var line = _view.CollectionCurrencyViewUpgrade.AddItem();
            line.Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
            line.TextAmount.Color = owned < price.Amount ? _view.ColorNotEnough : UiCharacterItemInfoView.ColorEnough;
        }
    }
}
