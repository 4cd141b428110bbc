using Game.Buildings;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to spend an amount of a currency anywhere. The building is only the target of the arrow, which leads to the source
/// of the currency while the player has none.
/// </summary>
[Kind(MissionTypes.SpendXResOfTypeYInZ, ReferenceKind.Number, ReferenceKind.Currency, ReferenceKind.Building)]
public class MissionSpendXResOfTypeYInZ(IBuildingsProvider buildingsProvider) : CurrencyMission
{
    protected override void Watch()
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamZ) is not { } building)
        {
            CompleteWithError("MissionSpendXResOfTypeYInZ not found building for buildingDataId : " + MissionData.ParamZ);
            return;
        }

        var counter = GetBuildingSpendPointIndicator(building) ?? building.BuildingView.BuildingView.Transform;
        CurrencyController.OnCurrencySpend.Subscribe(Spend).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => id == MissionData.ParamY).Subscribe(_ => Point()).AddTo(Disposable);
        Point();
        Start();

        void Point() => CreateIndicator(FindGoodsToFetch([new CurrencyAmount(Currency, Required - Count)]) ?? counter);
    }

    protected virtual void Start() => CheckIndicatorSkippedComplete();

    protected virtual void Spend(CurrencyAmount amount) => Take(amount);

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
