/*
 * Counts a currency as it is collected from one building, which is looked up by the id in ParamZ
 * when the mission starts. Progress comes from the collection event of that building's zone, which
 * is passed to CountCurrency.
 */
using System.Globalization;
using Game.Buildings;
using Game.Guide;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission to collect an amount of a currency from the stock of one building.</summary>
[Kind(MissionTypes.GetXResOfTypeYFromZ, ReferenceKind.Number, ReferenceKind.Currency, ReferenceKind.Building)]
public sealed class MissionGetXResOfTypeYFromZ(IBuildingsProvider buildingsProvider,
    IResourceTargetProvider resourceTargetProvider) : CurrencyMission
{
    /// <summary>
    /// Without a view of the building its name becomes an empty string, so the caption can still be
    /// formatted.
    /// </summary>
    public override string GetCaption() => string.Format(CultureInfo.InvariantCulture, CaptionTemplate, CurrencyName,
        buildingsProvider.GetBuildingViewById(MissionData.ParamZ)?.GetCaptionLocalize() ?? "");

    protected override void Watch()
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(MissionData.ParamZ) is not { } building)
        {
            CompleteWithError($"{GetType().Name} not found building for buildingDataId : {MissionData.ParamZ}");
            return;
        }

        // Both checks come before the subscription, because the zone supplies the event: without
        // it the mission ends with an error instead of waiting.
        if (!building.HasBuildingCollectionZone)
        {
            CompleteWithError($"{GetType().Name}  not found collect zone for : {MissionData.ParamZ}");
            return;
        }

        building.BuildingCollectionZone.Data.OnCollectCurrency.Subscribe(CountCurrency).AddTo(Disposable);
        CreateIndicator(resourceTargetProvider.GetTargetPointIndicatorForProductionCurrencyBuilding(building));
        CheckIndicatorSkippedComplete();
    }
}
