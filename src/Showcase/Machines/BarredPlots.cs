/*
 * Shows two level 0 plots whose obstacles are lit up at the start. The steps remove obstacles at
 * the sawmill, while at the kiln they only switch the light off.
 */
using Game.Harvest;

namespace Showcase.Machines;

/// <summary>Plots that must be cleared before building. The obstacles are highlighted, as in a mission.</summary>
public sealed class BarredPlots : HomeBuildingExhibit
{
    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingSawmill", new(-5, -6), 0), ("BuildingKiln", new(5, -6), 0)];

    /// <summary>
    /// Cut one needs an obstacle that still exists, as First throws on an empty sequence; after
    /// Clear there may be none.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Cut one", () => GetObstacles("BuildingSawmill").First().PlayAnimationAndDestroy()),
        new("Clear", () => GetRole<OcUnlockBuildingByDestroyResources>("BuildingSawmill").DestroyResourceViews(), 2),
        new("Enough", () => GetRole<OcUnlockBuildingByDestroyResources>("BuildingKiln").ShowBacklight(false)),
    ];

    protected override void Begin()
    {
        foreach (var (id, _, _) in Buildings)
            GetRole<OcUnlockBuildingByDestroyResources>(id).ShowBacklight(true);
    }

    /// <summary>
    /// Destroyed resources are filtered out at each call, so a repeated cut goes on to another one.
    /// </summary>
    private IEnumerable<InteractiveObject> GetObstacles(string id) =>
        GetRole<OcUnlockBuildingByDestroyResources>(id).Resources.OfType<InteractiveObject>()
            .Where(static resource => resource.Exists());
}
