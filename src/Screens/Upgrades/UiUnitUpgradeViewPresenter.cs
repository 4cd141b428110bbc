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
    IUpgradeSequenceController upgrades, IUnitUpgradeAddedReactiveSystem zones) : UiZoneWindowPresenter<UiUnitUpgradeView>
{
    public override void Initialize()
    {
        base.Initialize();
        CloseWith(_view.ButtonClose, _view.ButtonCloseBack);
        OpenIn(zones);
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        currencyController.OnCurrencyChange.Where(_ => IsShow()).Subscribe(_ => Refresh()).AddTo(Disposables);
    }

    private static CharacterData KindOf(OcProductionCharacter barracks, int level) =>
        barracks.Characters[level].Sample.CharacterData!;

    private void Fill()
    {
        _view.CollectionUnitUpgrade.Clear();
        if (buildingsProvider.GetUnitUpgradeEntity() is not { } school)
        {
            Log.Error("error UnitUpgrade building not set");
            return;
        }

        foreach (var barracks in school.UnitUpgrade.Data.ProductionCharacters)
        {
            if (barracks.Entity.BuildingView.BuildingView.Level == 0)
                continue;

            var row = _view.CollectionUnitUpgrade.AddItem();
            row.Barracks = barracks;
            row.TextCaption.Value = Translate(KindOf(barracks, 0).GetCaptionTemplateLocalize);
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
        var level = Math.Min(barracks.UpgradeUnitsLevel, barracks.Characters.Count - 1);
        var isLast = !barracks.HasNextCharacter;
        var now = KindOf(barracks, level);
        row.Icon.Picture = now.Icon;
        row.TextLevelNumber.Value = $"{(isLast ? level : level + 1)}";
        row.StatsRoot.Active = !isLast;
        row.ButtonUpgrade.Object.Active = !isLast;
        row.MaxLevel.Active = isLast;
        if (isLast)
            return;

        var next = KindOf(barracks, level + 1);
        Compare(EUpgradeSequenceType.Health, row.TextStatCaption, row.TextStatOld, row.TextStatNew);
        Compare(EUpgradeSequenceType.Damage, row.TextStatCaptionSecond, row.TextStatOldSecond, row.TextStatNewSecond);
        row.ButtonUpgrade.Interactable = now.PriceUpgrade is { IsValid: true } price && currencyController.HasCurrency(price);
        if (now.PriceUpgrade is { IsValid: true } shown)
            row.CurrencyView.Set(shown.Currency, shown.Amount);
        else
            Log.Error($"price upgrade in not valid {now.Id}");

        void Compare(EUpgradeSequenceType type, Text caption, Text before, Text after)
        {
            caption.Value = Translate(upgrades.GetLocalizeKeyForType(type));
            before.Value = now.GetValueFormat(type);
            after.Value = next.GetValueFormat(type);
        }
    }

    private void Upgrade(UiUnitUpgradeItemView row)
    {
        var barracks = row.Barracks!;
        if (!row.ButtonUpgrade.Interactable || KindOf(barracks, barracks.UpgradeUnitsLevel).PriceUpgrade is not { } price
            || !currencyController.TryPay(price))
        {
            return;
        }

        upgrades.UpgradeUnits(barracks);
        SetItemValues(row);
        row.ButtonUpgrade.ShowReceipt();
    }
}
