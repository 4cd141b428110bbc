/*
 * Keeps a list of candidate buildings and moves an indicator to the one chosen from it. Initialize
 * only subscribes; nothing is chosen until LevelStart sets the flag that UpdateArrow checks. From
 * then on, each unlock, upgrade zone check or finished building runs UpdateArrow, which adds new
 * candidates, chooses one, removes the indicator of another and requests a new one. If the
 * building's zone is still hidden, the indicator is created later, when the zone shows.
 */
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>Shows an arrow to the next building if missions are disabled.</summary>
public sealed class BuildingArrowNavigationController(
    SignalBus signalBus,
    GameData gameData,
    IBuildingsController buildingsController,
    ISceneController sceneController,
    IUiBattleActivateMapViewPresenter battleMap,
    IBuildingsProvider buildingsProvider,
    ITargetIndicatorsController targetIndicators,
    IUpgradeTriggerZoneInitializeSystem upgradeZoneSetup,
    GameLoop loop) : IInitialize
{
    /// <summary>
    /// Entries aren't checked against CanBeBuilt again once they are in, so a building that is
    /// finished has to be taken out through DestroyIndicator.
    /// </summary>
    private readonly List<BuildingArrow> _arrows = [];
    /// <summary>
    /// The latest choice, which the delayed callback in PointToZone compares with its own arrow.
    /// </summary>
    private BuildingArrow? _nextArrow;
    private TutorialSceneController? _tutorialSceneController;
    private bool _isLevelStart;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel || gameData.missionsEnable || !gameData.UiHintArrowEnable)
            return;

        _tutorialSceneController = loop.Stage.Find<TutorialSceneController>();
        buildingsController.OnBuildingUnlock.Merge(upgradeZoneSetup.CheckShowTriggerZone).Subscribe(_ => UpdateArrow());
        buildingsController.OnBuildingBuild.Subscribe(building =>
        {
            // This must come before the update, or the finished building would still be in the
            // list and could be chosen again.
            DestroyIndicator(building);
            UpdateArrow();
        });
        battleMap.OnShow.Subscribe(_ => ShowActiveIndicator(false));
        battleMap.OnHide.Subscribe(_ => ShowActiveIndicator(true));

        if (_tutorialSceneController is { } tutorial)
            tutorial.OnInitComplete.Subscribe(_ => LevelStart());
        else
            signalBus.Subscribe<SignalLevelPrepareComplete>(LevelStart);
    }

    public void LevelStart()
    {
        _isLevelStart = true;
        UpdateArrow();
    }

    private void UpdateArrow()
    {
        // Without a tutorial the comparison is null == true, which is false, so only the level
        // start counts.
        if (!_isLevelStart || _tutorialSceneController?.HasActiveStep() == true)
            return;

        using (buildingsProvider.GetBuildTriggerEntities(out var buildings))
        {
            // AddRange runs the lazy query here, while the borrowed list is still valid; only the
            // new entries outlive the block.
            _arrows.AddRange(buildings
                .Where(building => CanBeBuilt(building.Building) && FindArrow(building) is null)
                .Select(static building => new BuildingArrow(building)));
        }

        _nextArrow = ChooseNextArrow();
        if (_nextArrow is not { } nextArrow)
            return;

        // This also drops the old entry from the list. If its building can still be built, a later
        // update adds it again with HasIndicator false, so it can get a new arrow.
        if (GetActiveIndicator() is { } activeArrow && activeArrow != nextArrow)
            DestroyIndicator(activeArrow.Entity.Building);
        if (nextArrow.HasIndicator)
            return;

        // Set before the indicator exists, so that further updates don't subscribe to the same
        // hidden zone again.
        nextArrow.HasIndicator = true;
        PointToBuilding(nextArrow);
    }

    private static bool CanBeBuilt(BuildingView building) => building.Object.IsActiveInHierarchy
        && building is { IsEnemy: false, IsLocked: false, Level: 0, ActivateOnStart: false };

    private BuildingArrow? FindArrow(GameEntity building) => _arrows.Find(arrow => arrow.Entity == building);

    /// <summary>
    /// HasIndicator alone is not enough, since an arrow that waits for its zone has no indicator
    /// yet.
    /// </summary>
    private BuildingArrow? GetActiveIndicator() =>
        _arrows.Find(static arrow => arrow.HasIndicator && arrow.Indicator.Exists());

    /// <summary>
    /// Chooses the town hall if it can be upgraded, otherwise the building closest to the castle. An arrow to a town hall that
    /// can't be upgraded is removed.
    /// </summary>
    private BuildingArrow? ChooseNextArrow()
    {
        if (buildingsProvider.GetTownHallEntity() is { } townHall)
        {
            var townHallArrow = FindArrow(townHall);
            if (townHall is { HasUpgradeTrigger: true, UpgradeTrigger.Data.UpgradeTriggerZone.Object.IsActiveInHierarchy: true })
            {
                // A town hall above level 0 fails CanBeBuilt, so it gets its entry here.
                if (townHallArrow is null)
                {
                    townHallArrow = new BuildingArrow(townHall);
                    _arrows.Add(townHallArrow);
                }

                return townHallArrow;
            }

            if (townHallArrow?.Indicator.Exists() == true)
                DestroyIndicator(townHall.Building);
        }

        // With candidates 12 and 7 units from the castle, the one at 7 is chosen. An empty list
        // gives null either way.
        return buildingsProvider.GetCastleExpandMain() is { } castle
            ? _arrows.MinBy(arrow =>
                Vector3.Distance(arrow.Entity.Building.Transform.Position, castle.Transform.Position))
            : _arrows.FirstOrDefault();
    }

    private void PointToBuilding(BuildingArrow arrow)
    {
        var building = arrow.Entity.Building;
        // A town hall at level 0 is still to be built, so it is handled like other buildings
        // below.
        if (arrow.Entity == buildingsProvider.GetTownHallEntity() && building.Level > 0)
            CreateIndicator(arrow, arrow.Entity.UpgradeTrigger.Data.UpgradeTriggerZone!.Transform);
        else if (arrow.Entity is { HasBuildTrigger: true, BuildTrigger.Data.BuildTriggerZone: { } zone })
            PointToZone(arrow, zone);
        else
            CreateIndicator(arrow, building.Transform);
    }

    /// <summary>Points to a zone as soon as it is visible.</summary>
    private void PointToZone(BuildingArrow arrow, TriggerZone zone)
    {
        if (zone.Object.IsActiveInHierarchy)
        {
            CreateIndicator(arrow, zone.Transform);
            return;
        }

        zone.OnShow.Where(static isShown => isShown).Take(1).Subscribe(_ =>
        {
            // The choice may have changed while the zone was hidden; then no arrow is created for
            // it.
            if (_nextArrow == arrow && arrow.Indicator is null)
                CreateIndicator(arrow, zone.Transform);
        }).EndWith(zone);
    }

    private void CreateIndicator(BuildingArrow arrow, Transform target) =>
        arrow.Indicator = targetIndicators.CreateIndicatorCommon(target);

    private void DestroyIndicator(BuildingView building)
    {
        if (FindArrow(building.Entity) is not { } arrow)
            return;

        if (arrow.Indicator.Exists())
            arrow.Indicator.Object.Destroy();
        // The entry goes even if no indicator was created yet.
        _arrows.Remove(arrow);
    }

    private void ShowActiveIndicator(bool isVisible) => GetActiveIndicator()?.Indicator?.Show(isVisible);
}
