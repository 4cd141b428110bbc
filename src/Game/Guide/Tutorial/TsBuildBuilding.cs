/*
 * Completes when the building is built, or at once if it already has a level. The arrow appears
 * only when the build zone is shown, but the step listens for the building from the start.
 */
using Game.Buildings;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: build a building.</summary>
public sealed class TsBuildBuilding : TutorialStep
{
    private const float ArrowHeight = 0.55f;

    [Inject]
    private readonly IBuildingsController _buildingsController = null!;

    public required BuildingView BuildingView { get; init; }

    protected override void ActivateStep()
    {
        if (BuildingView.Get<OcBuildTrigger>()?.BuildTriggerZone is not { } zone)
        {
            Log.Error("TsBuildBuilding !buildingZoneData", this);
            return;
        }

        if (BuildingView.Level > 0)
        {
            Complete();
            return;
        }

        _buildingsController.OnBuildingBuild.Where(building => building == BuildingView)
            .Subscribe(_ => Complete()).AddTo(Disposable);
        // A hidden zone may be shown several times; Take(1) keeps each further time from adding
        // another root and arrow.
        if (zone.Object.IsActiveInHierarchy)
            PointTo(zone);
        else
            zone.OnShow.Where(static isShown => isShown).Take(1).Subscribe(_ => PointTo(zone)).AddTo(Disposable);
    }

    private void PointTo(TriggerZone zone)
    {
        // The arrow hangs on a child of the zone, raised by ArrowHeight, so it follows the zone
        // and disappears with it.
        var root = new SceneObject($"TargetIndicatorRootFor_{BuildingView.Object.Name}")
        {
            Transform = { LocalPosition = new Vector3(0, ArrowHeight, 0) },
        };
        zone.Object.Add(root);
        PointToPrice(root.Transform);
    }
}
