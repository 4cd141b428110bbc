/*
 * Lists the barracks that have been built and sells the next upgrade of their soldiers. Fill
 * creates the rows when the window is shown, while Refresh only rewrites their values after a
 * currency change, so the rows and their click subscriptions stay. Both use SetItemValues, which
 * also enables or disables the button that Upgrade checks before paying. The soldiers' level is an
 * index into Characters, and the price of an upgrade is stored with the soldier of the current
 * level, not with the next one.
 */
using Game.Battle;
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Units;
using Game.Upgrades;
using R3;

namespace Game.UiViews;

/// <summary>Controls the window in which soldiers are upgraded.</summary>
public sealed class UiUnitUpgradeViewPresenter(IBuildingsProvider buildingsProvider, ICurrencyController currencyController,
    IUpgradeSequenceController upgradeSequenceController, IUnitUpgradeAddedReactiveSystem unitUpgradeZones)
    : UiZoneWindowPresenter<UiUnitUpgradeView>
{
    public override void Initialize()
    {
        base.Initialize();
        CloseWith(_view.ButtonClose, _view.ButtonCloseBack);
        OpenIn(unitUpgradeZones);
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        currencyController.OnCurrencyChange.Where(_ => IsShow()).Subscribe(_ => Refresh()).AddTo(Disposables);
    }

    /// <summary>
    /// The level counts from 0 and has to be a valid index into Characters, so callers limit it or
    /// check for a next character first.
    /// </summary>
    private static CharacterData GetSoldier(OcProductionCharacter barracks, int level) =>
        barracks.Characters[level].Sample.CharacterData!;

    private void Fill()
    {
        _view.CollectionUnitUpgrade.Clear();
        // The old rows are already cleared at this point, so the window stays empty after the
        // error.
        if (buildingsProvider.GetUnitUpgradeEntity() is not { } upgradeBuilding)
        {
            Log.Error("error UnitUpgrade building not set");
            return;
        }

        foreach (var barracks in upgradeBuilding.UnitUpgrade.Data.ProductionCharacters)
        {
            // Level 0 means not built. Refresh adds no rows, so a barracks built later appears at
            // the next Fill.
            if (barracks.Entity.Building.Level == 0)
                continue;

            var row = _view.CollectionUnitUpgrade.AddItem();
            row.Barracks = barracks;
            // The caption is taken from the soldier of level 0 and set only here, so it stays the
            // same after upgrades.
            row.TextCaption.Value = Translate(GetSoldier(barracks, 0).GetCaptionTemplateLocalize);
            // Bound to the row's object and not to Disposables, because each Fill discards the
            // rows while the presenter lives on.
            row.ButtonUpgrade.Clicked.Subscribe(_ => Upgrade(row)).EndWith(row.Object);
            SetItemValues(row);
        }
    }

    private void Refresh()
    {
        foreach (var row in _view.CollectionUnitUpgrade.GetItems())
            SetItemValues(row);
    }

    private void SetItemValues(UiUnitUpgradeItemView row)
    {
        var barracks = row.Barracks!;
        // With 4 characters the highest index is 3, so a level of 4 is treated as 3 and doesn't
        // run past the list.
        var level = Math.Min(barracks.UpgradeUnitsLevel, barracks.Characters.Count - 1);
        var isLast = !barracks.HasNextCharacter;
        var soldier = GetSoldier(barracks, level);
        row.Icon.Picture = soldier.Icon;

        // The level that the player can buy or, if there is none, the last one.
        row.TextLevelNumber.Value = $"{(isLast ? level : level + 1)}";

        row.StatsRoot.Active = !isLast;
        row.ButtonUpgrade.Object.Active = !isLast;
        row.MaxLevel.Active = isLast;
        if (isLast)
            return;

        // Reached only if there is a next character, which the index level + 1 relies on.
        var nextSoldier = GetSoldier(barracks, level + 1);
        ShowStat(EUpgradeSequenceType.Health, row.TextStatCaption, row.TextStatOld, row.TextStatNew);
        ShowStat(EUpgradeSequenceType.Damage, row.TextStatCaptionSecond, row.TextStatOldSecond, row.TextStatNewSecond);

        // An invalid price is treated like a missing one: the button stays visible but can't be
        // clicked, and an error is logged.
        var price = soldier.PriceUpgrade is { IsValid: true } validPrice ? validPrice : null;
        row.ButtonUpgrade.Interactable = price is not null && currencyController.HasCurrency(price);
        if (price is not null)
            row.CurrencyView.Set(price.Currency, price.Amount);
        else
            Log.Error($"price upgrade in not valid {soldier.Id}");

        void ShowStat(EUpgradeSequenceType type, Text caption, Text currentValue, Text nextValue)
        {
            caption.Value = Translate(upgradeSequenceController.GetLocalizeKeyForType(type));
            currentValue.Value = soldier.GetValueFormat(type);
            nextValue.Value = nextSoldier.GetValueFormat(type);
        }
    }

    private void Upgrade(UiUnitUpgradeItemView row)
    {
        if (!row.ButtonUpgrade.Interactable)
            return;

        var barracks = row.Barracks!;
        var price = GetSoldier(barracks, barracks.UpgradeUnitsLevel).PriceUpgrade;
        if (price is null || !currencyController.TryPay(price))
            return;

        upgradeSequenceController.UpgradeUnits(barracks);
        // Has to follow UpgradeUnits, since the row's values are worked out from the new level of
        // the barracks.
        SetItemValues(row);
        row.ButtonUpgrade.ShowReceipt();
    }
}
