/*
 * Runs the town hall window with its presenter over invisible sample buildings. CreateBuildings
 * yields the castle with the town hall role and then the plots; the base class adds each one to
 * the scene and injects it before it binds the presenter. A plot's place in the order decides its
 * state.
 */
using Content.Buildings;
using Game.Buildings;
using Game.Tables;
using Game.UiViews;
using Game.World;

namespace Showcase.Screens;

/// <summary>The town hall when some buildings are built, some can be built and some are locked.</summary>
public sealed class TownHallWindow : PresenterExhibit<UiTownHallUpgradeView, UiTownHallUpgradeViewPresenter>
{
    private const int BuiltCount = 9;

    /// <summary>Number of plots on which the player can build.</summary>
    private const int FreePlotCount = 3;

    public int BuildingCount { get; init; } = HomeLooks.All.Count;

    /// <summary>Number of entries, including the placeholders.</summary>
    public int EntryCount { get; init; } = 35;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Raise the castle", () => View.ButtonUpgrade.Click(), 2.5f),
        new("Close", () => View.ButtonClose.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];

    protected override IEnumerable<BuildingView> CreateBuildings()
    {
        var townHall = new OcTownHall { ShowFakeItems = true, TargetItemCount = EntryCount };
        yield return CreateBuilding(BuildingData.CastleId, 1, townHall);

        var count = 0;
        // The castle is left out because it was yielded above. A count larger than the number of
        // remaining ids simply takes them all.
        foreach (var id in HomeLooks.All.Keys.Where(static id => id != BuildingData.CastleId).Take(BuildingCount))
        {
            var zone = new TriggerZone();
            // Plots 0 to 8 get level 1 and count as built; the others get level 0.
            var plot = CreateBuilding(id, count < BuiltCount ? 1 : 0, new OcBuildTrigger { BuildTriggerZone = zone });
            // The zone is active for plots 0 to 11. As 0 to 8 are built, 9 to 11 are the free
            // ones, and those from 12 on stay locked.
            plot.Object.Add(new SceneObject("Build zone")
            {
                Active = count < BuiltCount + FreePlotCount,
                Components = { zone },
            });
            count++;
            yield return plot;
        }
    }
}
