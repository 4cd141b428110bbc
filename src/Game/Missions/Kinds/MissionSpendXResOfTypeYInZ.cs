using Game.Buildings;
using Game.Tables;
using Game.Trade;
using Game.Workshops;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to spend an amount of a currency anywhere. The building is only the target of the arrow, which leads to the source
/// of the currency while the player has none, and to the till if that has to be emptied first.
/// </summary>
[Kind(MissionTypes.SpendXResOfTypeYInZ, ReferenceKind.Number, ReferenceKind.Currency, ReferenceKind.Building)]
public class MissionSpendXResOfTypeYInZ(IBuildingsProvider buildingsProvider) : CurrencyMission
{
    [Inject]
    private readonly CarrierDelivery _carriers = null!;

    protected override void Watch()
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamZ) is not { } building)
        {
            CompleteWithError("MissionSpendXResOfTypeYInZ not found building for buildingDataId : " + MissionData.ParamZ);
            return;
        }

        var counter = GetBuildingSpendPointIndicator(building) ?? building.BuildingView.BuildingView.Transform;
        CurrencyController.OnCurrencySpend.Merge(_carriers.OnHeroDelivery).Subscribe(Spend).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => id == MissionData.ParamY).Subscribe(_ => Point()).AddTo(Disposable);
        building.BuildingView.BuildingView.Loop.Timers.Every(PileCheckSeconds, Point).AddTo(Disposable);
        Point();
        Start();

        void Point() => CreateIndicator(FindGoodsToFetch([new CurrencyAmount(Currency, Required - Count)])
            ?? FindBlockingTill(building) ?? counter);
    }

    protected virtual void Start() => CheckIndicatorSkippedComplete();

    protected virtual void Spend(CurrencyAmount amount) => Take(amount);

    /// <summary>
    /// Returns the till of the shop if it is full and the shop has no space left for the goods. Nobody buys anything then
    /// until the player has taken the money.
    /// </summary>
    private Transform? FindBlockingTill(GameEntity building)
    {
        OcShopBase? shop = building.HasTradeTent ? building.TradeTent.Data : building.HasCounter ? building.Counter.Data : null;
        return shop is not null && shop.Stock.SpaceLeft.All(good => good.Id != MissionData.ParamY)
            ? shop.FullTill?.CollectTriggerZone?.Transform
            : null;
    }

    /// <summary>Returns the place where a building accepts goods.</summary>
    public static Transform? GetBuildingSpendPointIndicator(GameEntity building)
    {
        if (building is { HasResourceRecipes: true, HasProductionCurrency: true })
            return building.ProductionCurrency.Data.ActivateUiTriggerZone?.Transform;
        if (building.HasTradeTent)
            return building.TradeTent.Data.CollectTriggerZone?.Transform;
        if (building.HasCounter)
            return building.Counter.Data.CollectTriggerZone?.Transform;
        if (building.HasResourceConverter && building.ResourceConverter.Data.DropTriggerZone is { } drop)
            return drop.Transform;
        if (!building.HasResourcesDispose)
            return null;

        var scales = building.ResourcesDispose.Data;
        return (scales.DropTriggerZone is { Object.IsActiveInHierarchy: true } zone ? zone : scales.ActivateUiTriggerZone)
            ?.Transform;
    }
}
