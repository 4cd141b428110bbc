using System.Globalization;
using Game.Buildings;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A mission to upgrade a building to a level. Each level on the way there becomes a mission of its own.</summary>
[Kind(MissionTypes.UpgradeBuildingXToLevelY, ReferenceKind.Building, ReferenceKind.Number)]
public sealed class MissionUpgradeBuildingXToLevelY(
    SignalBus signalBus,
    IBuildingsProvider buildingsProvider,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones,
    IUpgradeProvider upgradeProvider,
    IMissionsMockGenerateProvider replacements,
    GameData gameData) : BuildingMission(buildingsProvider)
{
    public override Picture? Picture => View?.BuildingData.PictureOfLevel(NameLevel);

    protected override int NameLevel => (int)Math.Min((View?.Level ?? 0) + 1, Required);

    protected override TriggerZone? Zone => Building!.UpgradeTrigger.Data.UpgradeTriggerZone;

    protected override Observable<Unit> PriceChanges => upgradeZones.OnUpdateSpendProcess;

    protected override Observable<TimerStartForBuilding> TimerStarts => upgradeZones.OnStartTimer;

    protected override ConstructionWork? Work => upgradeZones.GetConstruction(Building!);

    /// <summary>The current and the required level as the player counts them.</summary>
    private (int Current, int Target) ShownLevels => gameData.GetDataBase<BuildingsData>().CountShownLevels(MissionData.ParamX,
        (int)Math.Clamp(Count, 0, Required), (int)Required);

    /// <summary>
    /// Returns the caption with the level, so that the mission for the next level is recognised as another one.
    /// </summary>
    public override string GetCaption()
    {
        var buildingName = View?.GetCaptionLocalize(NameLevel) ?? "";
        return string.Format(CultureInfo.InvariantCulture, CaptionTemplate, buildingName, ShownLevels.Target);
    }

    public override string GetProgressBarText() => $"{ShownLevels.Current}/{ShownLevels.Target}";

    public override float GetProgressBarValue()
    {
        var (current, target) = ShownLevels;
        return target > 0 ? (float)current / target : 0;
    }

    public override (MissionData? Row, string BuildingId) GetMockMissionData()
    {
        if (View is not { } view || ReadRequired() is not { } target || view.Level >= target)
            return (null, "");
        if (view.Level == 0)
            return (replacements.GetMockMissionDataForBuildBuilding(MissionData.ParamX, 0, MissionData), MissionData.ParamX);
        if (!upgradeProvider.CheckRequiredBuildings(Building!, out var required) && required is not null)
            return (replacements.GetMockMissionDataForBuildUpgrade(MissionData, required), required.BuildingId);

        var nextLevel = view.Level + 1;
        return nextLevel < target
            ? (replacements.GetMockMissionDataForBuildBuilding(MissionData.ParamX, nextLevel, MissionData), MissionData.ParamX)
            : (null, "");
    }

    protected override int RequiredParamIndex => 1;

    protected override void Begin()
    {
        if (View is not { } view)
        {
            CompleteWithError($"Mission {MissionData} not found building for buildingDataId : {MissionData.ParamX}");
            return;
        }

        if (!Building!.HasUpgradeTrigger)
        {
            CompleteWithError($"Mission {MissionData} not found OcUpgradeTrigger component for buildingDataId : "
                + MissionData.ParamX);
            return;
        }

        Count = view.Level;
        signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            if (signal.Building != view)
                return;

            Count = view.Level;
            Report();
            if (!IsComplete)
                TryCreateIndicator();
        }).AddTo(Disposable);

        Report();
        if (!IsComplete)
            WatchPayment();
    }

    // The price of an upgrade belongs to the level before it.
    protected override IReadOnlyList<CurrencyAmount> GetPrices() =>
        View?.UpgradeData?.GetDataForLevel((int)Required - 1).UpgradePrices ?? [];

    /// <summary>
    /// Returns what is left to pay for the next level, and nothing at the required level. When the event for an upgrade is
    /// raised, the building already has its new level and the price of the one after it.
    /// </summary>
    protected override IReadOnlyList<CurrencyAmount> GetPricesLeft() =>
        Building is { HasUpgradeTrigger: true } building && View!.Level < Required
            ? upgradeZones.GetCurrencyAmountsLeftToComplete(building)
            : [];
}
