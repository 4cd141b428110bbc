/*
 * Points to a building until its view is destroyed, and completes at once if none is set or it is
 * already gone.
 */
using Game.Buildings;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: destroy a building.</summary>
public sealed class TsDestroyBuilding : TutorialStep
{
    public BuildingView? BuildingViewDestroy { get; init; }

    protected override void ActivateStep()
    {
        if (BuildingViewDestroy is not { } building)
        {
            Log.Warning($"tutorial step problem : buildingViewDestroy is null {Object.Name}", this);
            Complete();
            return;
        }

        // The reference outlives the destroyed object, so this has to be asked before its
        // transform is used.
        if (!building.Exists())
        {
            Complete();
            return;
        }

        PointTo(building.Transform);
        building.OnDestroyView.Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
