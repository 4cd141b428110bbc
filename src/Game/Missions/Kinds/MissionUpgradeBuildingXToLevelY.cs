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

    protected override ConstructionWork? Work => upgradeZones.WorkOn(Building!);

    private (int Current, int Target) Shown => gameData.GetDataBase<BuildingsData>().CountShownLevels(MissionData.ParamX,
        (int)Math.Clamp(Count, 0, Required), (int)Required);

    /// <summary>Names the level, so that the mission for the next one is recognised as another one.</summary>
    public override string GetCaption() =>
        string.Format(CultureInfo.InvariantCulture, CaptionTemplate, View?.GetCaptionLocalize(NameLevel) ?? "", Shown.Target);

    public override string GetProgressBarText() => $"{Shown.Current}/{Shown.Target}";

    public override float GetProgressBarValue() => Shown is { Target: > 0 } shown ? (float)shown.Current / shown.Target : 0;

    public override (MissionData? Row, string BuildingId) GetMockMissionData()
    {
        if (View is not { } view || ReadRequired() is not { } target || view.Level >= target)
            return (null, "");
        if (view.Level == 0)
            return (replacements.GetMockMissionDataForBuildBuilding(MissionData.ParamX, 0, MissionData), MissionData.ParamX);
        if (!upgradeProvider.CheckRequiredBuildings(Building!, out var required) && required is not null)
            return (replacements.GetMockMissionDataForBuildUpgrade(MissionData, required), required.BuildingId);

        return view.Level + 1 < target
            ? (replacements.GetMockMissionDataForBuildBuilding(MissionData.ParamX, view.Level + 1, MissionData),
                MissionData.ParamX)
            : (null, "");
    }

    protected override int NumberAt => 1;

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
            WatchStep();
    }

    protected override IReadOnlyList<CurrencyAmount> GetPrices() =>
        View?.UpgradeData?.GetDataForLevel((int)Required - 1).UpgradePrices ?? [];

    /// <summary>
    /// Nothing at the required level. The building already has its new level and the price of the next one when the event
    /// for the upgrade is raised.
    /// </summary>
    protected override IReadOnlyList<CurrencyAmount> GetPricesLeft() =>
        Building is { HasUpgradeTrigger: true } building && View!.Level < Required
            ? upgradeZones.GetCurrencyAmountsLeftToComplete(building)
            : [];
}
