/*
 * Completes once the building given by ParamX stands. Begin counts an existing building at once
 * and otherwise waits for its build event, while the player pays on the plot or a technology
 * starts the construction. GetMockMissionData offers a replacement mission while something else
 * blocks the building, and the zone, price and work overrides describe the plot to the base class.
 */
using Game.Buildings;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.Missions;

[Kind(MissionTypes.BuildBuildingX, ReferenceKind.Building)]
public sealed class MissionBuildBuildingX(
    IBuildingsProvider buildingsProvider,
    IBuildingsController buildingsController,
    IBuildTriggerZoneAddedReactiveSystem buildZones,
    IMissionsMockGenerateProvider replacements,
    UnlockBuildingByRequiredBuildingRule requiredBuildingRule,
    IUpgradeBuildingXUnlock buildingUnlocks,
    IUiUpgradesCastleViewPresenter castleUpgradesWindow)
    : BuildingMission(buildingsProvider)
{
    public override bool CanShowTarget => IsUnlockedByTechnology || base.CanShowTarget;

    protected override int NameLevel => View?.Level ?? 0;

    protected override TriggerZone? Zone => Building!.BuildTrigger.Data.BuildTriggerZone;

    protected override Observable<Unit> PriceChanges => buildZones.OnUpdateSpendProcess;

    protected override Observable<TimerStartForBuilding> TimerStarts => buildZones.OnStartTimer;

    protected override ConstructionWork? Work => buildZones.GetConstruction(Building!);

    /// <summary>
    /// Whether the building is unlocked by a technology. It is then built automatically, without a payment on its plot.
    /// </summary>
    private bool IsUnlockedByTechnology => buildingUnlocks.HasSequences(MissionData.ParamX, out _);

    public override (MissionData? Row, string BuildingId) GetMockMissionData()
    {
        // Only an unbuilt, still locked building that no technology unlocks gets a replacement. A
        // required building is checked before the resources that block the plot, so it wins if
        // both apply.
        if (View is not { Level: 0 } view || buildingsController.IsUnlocked(view) || IsUnlockedByTechnology)
            return (null, "");
        if (requiredBuildingRule.HasRequiredBuildingId(view.BuildingData, out var id, out var level))
            return (replacements.GetMockMissionDataForBuildBuilding(id, level, MissionData), id);

        var isPlotBlocked = Building is { HasUnlockBuildingByDestroyResources: true } plot
            && !plot.UnlockBuildingByDestroyResources.Value.IsAllResourcesCollected;
        return isPlotBlocked
            ? (replacements.GetMockMissionDataForUnlockBuildingByDestroyResource(MissionData), MissionData.ParamX)
            : (null, "");
    }

    public override Tween? FlyToTarget(Action? complete)
    {
        if (!buildingUnlocks.HasSequences(MissionData.ParamX, out var isLearned))
            return base.FlyToTarget(complete);
        if (isLearned)
            return FlyToTarget(View?.Transform, complete);

        // Until the technology is learned, the player is sent to the castle upgrades. No tween is
        // returned, so complete is called here.
        castleUpgradesWindow.Open(EFeatureUnlockType.CastleUpgrade);
        complete?.Invoke();
        return null;
    }

    /// <summary>
    /// One build is enough, so Required is 1. An empty ParamX gives null, which makes Init end the
    /// mission with an error.
    /// </summary>
    protected override int? ReadRequired() => MissionData.ParamX.Length > 0 ? 1 : null;

    protected override void Begin()
    {
        if (View is not { } view)
        {
            CompleteWithError($"{GetType().Name} not found building for buildingDataId : {MissionData.ParamX}");
            return;
        }

        // Counted here, as the mission would otherwise wait for a build that has already happened.
        if (view.Level > 0)
        {
            AddToCount(1);
            return;
        }

        // Subscribed before the routes split, so that paid and technology builds both complete the
        // mission here.
        buildingsController.OnBuildingBuild.Where(building => building == view)
            .Subscribe(_ => AddToCount(1)).AddTo(Disposable);
        // Payment is watched only after the timer of this building starts. Returning here also
        // skips the build trigger check below, which would end the mission with an error.
        if (IsUnlockedByTechnology && !view.HasBuildProcess)
        {
            TimerStarts.Where(start => start.Entity == Building).Take(1).Subscribe(_ => WatchPayment()).AddTo(Disposable);
            return;
        }

        if (!Building!.HasBuildTrigger)
        {
            CompleteWithError($"{GetType().Name} not found buildTriggerZone for {MissionData.ParamX}");
            return;
        }

        Building.BuildTrigger.Data.BuildTriggerZone?.OnShow.Subscribe(_ => TryCreateIndicator()).AddTo(Disposable);
        WatchPayment();
    }

    protected override IReadOnlyList<CurrencyAmount> GetPrices() => View?.BuildingData.PricesBuild ?? [];

    /// <summary>
    /// Empty while the plot has no build trigger.
    /// </summary>
    protected override IReadOnlyList<CurrencyAmount> GetPricesLeft() =>
        Building is { HasBuildTrigger: true } plot ? buildZones.GetCurrencyAmountsLeftToComplete(plot) : [];
}
