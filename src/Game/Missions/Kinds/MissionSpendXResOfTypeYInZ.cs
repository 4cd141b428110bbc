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
    private readonly CarrierDelivery _carrierDelivery = null!;

    protected override void Watch()
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamZ) is not { } building)
        {
            CompleteWithError("MissionSpendXResOfTypeYInZ not found building for buildingDataId : " + MissionData.ParamZ);
            return;
        }

        var spendPoint = GetBuildingSpendPointIndicator(building) ?? building.Building.Transform;
        CurrencyController.OnCurrencySpend.Merge(_carrierDelivery.OnHeroDelivery).Subscribe(CountSpending).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => id == MissionData.ParamY).Subscribe(_ => UpdateArrow()).AddTo(Disposable);
        building.Building.Loop.Timers.Every(PileCheckSeconds, UpdateArrow).AddTo(Disposable);

        UpdateArrow();
        CompleteIfNotNeeded();

        void UpdateArrow()
        {
            var goodsToFetch = FindGoodsToFetch([new CurrencyAmount(Currency, Required - Count)]);
            CreateIndicator(goodsToFetch ?? FindBlockingTill(building) ?? spendPoint);
        }
    }

    /// <summary>Called when the mission starts. Completes it if there is nothing that the player can do.</summary>
    protected virtual void CompleteIfNotNeeded() => CheckIndicatorSkippedComplete();

    /// <summary>Called when the player has spent something.</summary>
    protected virtual void CountSpending(CurrencyAmount amount) => CountCurrency(amount);

    /// <summary>
    /// Returns the till of the shop if it is full and the shop has no space left for the goods. Nobody buys anything then
    /// until the player has taken the money.
    /// </summary>
    private Transform? FindBlockingTill(GameEntity building)
    {
        if (GetShop(building) is not { } shop)
            return null;

        var hasSpace = shop.Stock.SpaceLeft.Any(good => good.Id == MissionData.ParamY);
        return hasSpace ? null : shop.FullTill?.CollectTriggerZone?.Transform;
    }

    private static OcShopBase? GetShop(GameEntity building)
    {
        if (building.HasTradeTent)
            return building.TradeTent.Data;

        return building.HasCounter ? building.Counter.Data : null;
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
        if (building.HasResourceConverter && building.ResourceConverter.Data.DropTriggerZone is { } materialZone)
            return materialZone.Transform;
        if (!building.HasResourcesDispose)
            return null;

        var market = building.ResourcesDispose.Data;
        var zone = market.DropTriggerZone is { Object.IsActiveInHierarchy: true } dropZone
            ? dropZone
            : market.ActivateUiTriggerZone;
        return zone?.Transform;
    }
}
