/*
 * Connects the state of a plot with the lock of its building. Signals and loaded data only set a
 * flag, and the next LateUpdate makes one pass over all plots, however many events came before it.
 * In that pass, buildings that aren't locked lose their cover, and locked ones are passed to the
 * buildings controller for a check. Apart from the flag, OnBuildingUnlock clears the plot of the
 * building concerned, and SignalLevelStart removes leftover resources from plots that are already
 * built on.
 */
using Game.Buildings;
using Game.Saves;
using Game.Units;
using Game.World;
using R3;

namespace Game.Harvest;

/// <summary>Unlocks buildings whose plot the player has cleared, and keeps the plots of existing buildings clear.</summary>
public sealed class UnlockBuildingByDestroyResourcesSystem(GameContext gameContext, SignalBus signalBus,
    IBuildingsController buildingsController, ICollectedResourceController collectedResources)
    : IInitializeSystem, ILateUpdateSystem, ISetLoadedData
{
    /// <summary>
    /// Entities marked as destroyed are left out, so that a pass doesn't touch buildings that are
    /// about to be removed.
    /// </summary>
    private readonly Group<GameEntity> _group = gameContext.GetGroup(GameMatcher
        .AllOf(GameMatcher.BuildingView, GameMatcher.UnlockBuildingByDestroyResources).NoneOf(GameMatcher.Destroyed));
    private bool _waitCheckUnlocked;

    public void Initialize()
    {
        signalBus.Subscribe<SignalCollectedResourceDestroyGuid>(() => _waitCheckUnlocked = true);
        signalBus.Subscribe<SignalBuildingActivate>(() => _waitCheckUnlocked = true);
        signalBus.Subscribe<SignalLevelStart>(ClearBuiltPlots);

        // The plot may have been cleared long before, while the building still required something else.
        buildingsController.OnBuildingUnlock.Where(static building => building.Entity.HasUnlockBuildingByDestroyResources)
            .Subscribe(static building => building.Entity.UnlockBuildingByDestroyResources.Value.DestroyResourceViews());
    }

    /// <summary>
    /// The "|=" keeps a check that is already pending when default data is loaded. A real saved
    /// game requests one by itself.
    /// </summary>
    public void SetLoadedData(GameDataVo record, bool useDefaultData) => _waitCheckUnlocked |= !useDefaultData;

    public void LateUpdate()
    {
        if (!_waitCheckUnlocked)
            return;

        // Reset before the loop, so that a signal fired during the checks leads to another pass in
        // the next LateUpdate.
        _waitCheckUnlocked = false;
        foreach (var entity in _group.GetEntities())
        {
            var building = entity.Building;
            var plot = entity.UnlockBuildingByDestroyResources.Value;
            if (!building.IsLocked)
            {
                // Later passes change nothing here, since the method returns once the cover no
                // longer exists.
                plot.HiddenDuringConstruction(playAnimationHide: false);
                continue;
            }

            // If the building is unlocked, but can only be announced later, its plot is cleared now.
            var isAnnounced = buildingsController.CheckUnlockBuilding(building);
            if (!isAnnounced && !building.IsLocked)
                plot.DestroyResourceViews();
        }
    }

    private void ClearBuiltPlots()
    {
        // Plots of buildings at level 0 are left alone. From level 1 on, all remaining resources
        // go.
        foreach (var entity in _group.GetEntities().Where(static entity => entity.Building.Level > 0))
        {
            var plot = entity.UnlockBuildingByDestroyResources.Value;
            foreach (var resource in plot.Resources.OfType<InteractiveObject>())
            {
                if (!resource.Exists())
                    continue;

                // The guid is handed over before the object is destroyed. An object without a guid
                // is just destroyed.
                if (resource.HasGuid)
                    collectedResources.InteractiveObjectDestroyGuid(resource.Guid);
                resource.Object.Destroy();
            }
        }
    }
}
