using Game.Buildings;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: upgrade a building to a level.</summary>
public sealed class TsBuildLevel : TutorialStep
{
    public BuildingView? BuildingView { get; init; }

    public int RequiredLevel { get; init; }

    /// <summary>Target of the arrow. Null for the building itself.</summary>
    public Transform? TargetForIndicator { get; init; }

    protected override void ActivateStep()
    {
        if (BuildingView is not { } building || building.Level >= RequiredLevel)
        {
            Complete();
            return;
        }

        PointToPrice(TargetForIndicator ?? building.Transform);
        building.OnLevelUp.Where(_ => building.Level >= RequiredLevel).Subscribe(_ => Complete()).AddTo(Disposable);
    }
}
