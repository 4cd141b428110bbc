/*
 * Fills the castle window with an item for each building plot and a button that buys the next
 * castle level. Fill rebuilds the list and the button when the window is shown and, while it is
 * visible, at each currency change, so no plot state is kept between calls. GetPrice decides
 * whether an upgrade is possible, both for the button and for the purchase. Upgrade pays, raises
 * the level, refills and only then turns on the effect, because Fill turns it off.
 */
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Shows which buildings are built, can be built or are locked, and upgrades the castle.</summary>
public sealed class UiTownHallUpgradeViewPresenter(IUpgradeProvider upgradeProvider, IBuildingsProvider buildingsProvider,
    ICurrencyController currencyController, ITownHallAddedReactiveSystem townHallZone)
    : UiZoneWindowPresenter<UiTownHallUpgradeView>
{
    private GameEntity TownHall => buildingsProvider.GetTownHallEntity()!;

    public override void Initialize()
    {
        base.Initialize();
        CloseWith(_view.ButtonClose, _view.ButtonCloseBack);
        OpenIn(townHallZone);
        On(_view.ButtonUpgrade, Upgrade);
        OnShow.Subscribe(_ => Fill()).AddTo(Disposables);
        currencyController.OnCurrencyChange.Where(_ => IsShow()).Subscribe(_ => Fill()).AddTo(Disposables);
    }

    private static bool IsBuilt(GameEntity plot) => plot.Building.Level > 0;

    private static bool IsReady(GameEntity plot) =>
        plot.BuildTrigger.Data.BuildTriggerZone is { Object.IsActiveInHierarchy: true };

    private void Fill()
    {
        _view.MaxLevelFx.Active = false;
        _view.CollectionItems.Clear();
        using var _ = buildingsProvider.GetBuildTriggerEntities(out var plots);
        // The castle and enemy buildings are left out here, so they don't count in plots.Count
        // below either.
        plots.RemoveAll(static plot => plot.HasTownHall || plot.Building.IsEnemy);
        // Names are compared by character codes, so "Plot10" would come before "Plot2".
        plots.Sort(static (first, second) => string.CompareOrdinal(first.Building.Object.Name,
            second.Building.Object.Name));

        // The three filters exclude each other and together cover all plots, so each plot gets one
        // item. Built plots come first, then those that can be built, then the locked ones, with
        // the name order kept inside each group.
        AddItems(plots.Where(IsBuilt), static (item, icon) => item.SetAvailable(icon));
        AddItems(plots.Where(static plot => !IsBuilt(plot) && IsReady(plot)), static (item, icon) => item.SetReady(icon));
        AddItems(plots.Where(static plot => !IsBuilt(plot) && !IsReady(plot)), static (item, icon) => item.SetLock(icon));

        if (TownHall.TownHall.Data is { ShowFakeItems: true } townHallData)
        {
            // With 5 plots and a TargetItemCount of 8, i runs through 5, 6 and 7 and adds three
            // items without a building. With 8 or more plots it adds none.
            for (var i = plots.Count; i < townHallData.TargetItemCount; i++)
                _view.CollectionItems.AddItem().Building.Active = false;
        }

        ShowUpgradeButtonInfo();
    }

    /// <param name="setState">Shows the state of a plot, with the icon of its building.</param>
    private void AddItems(IEnumerable<GameEntity> plots, Action<UiTownHallUpgradeItem, Picture?> setState)
    {
        foreach (var plot in plots)
            setState(_view.CollectionItems.AddItem(), plot.Building.BuildingData.Icon);
    }

    private void ShowUpgradeButtonInfo()
    {
        var price = GetPrice();
        _view.ButtonUpgrade.Object.Active = price.Count > 0;
        _view.MaxLevel.Active = price.Count == 0;
        // The lines below read price[0], so an empty price has to end the method here.
        if (price.Count == 0)
            return;

        _view.TextNextLevel.Value = $"{TownHall.Building.Level + 1}";
        _view.IconCurrency.Picture = price[0].Currency?.Icon;
        _view.TextPrice.Value = price[0].Amount.ToFormatNumber();
        _view.ButtonUpgrade.Interactable = currencyController.HasCurrency(price);
    }

    /// <summary>Returns the price of the next level, which is empty if the castle can't be upgraded now.</summary>
    private IReadOnlyList<CurrencyAmount> GetPrice()
    {
        if (!upgradeProvider.CanUpgrade(TownHall, out _) || !currencyController.HasUpgradePrice(TownHall, out var price))
            return [];

        return price!;
    }

    private void Upgrade()
    {
        // The price is worked out again at the click, and the level rises only after TryPay has
        // succeeded.
        if (GetPrice() is not { Count: > 0 } price || !currencyController.TryPay(price))
            return;

        TownHall.Building.Upgrade();
        Fill();
        _view.MaxLevelFx.Active = true;
    }
}
