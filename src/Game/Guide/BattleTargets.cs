using Game.Battle;
using Game.Buildings;
using Game.Rewards;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Finds the next target of the player on an island: new soldiers and a better weapon, the start of the battle, the winch of a
/// gate, the infirmary, the nearest enemies, the remaining buildings and at last the castle.
/// </summary>
internal sealed class BattleTargets(
    ICharactersController charactersController,
    ITargetBuildingProvider targetBuildingProvider,
    IBuildingsProvider buildingsProvider,
    GameLoop loop)
{
    /// <summary>Distance within which an enemy needs no arrow, in world units.</summary>
    private const float NearEnemyDistance = 9;

    /// <summary>Distance within which a sign on the ground or a building needs no arrow, in world units.</summary>
    private const float NearSignDistance = 3;

    /// <summary>
    /// Distance within which the sign in front of the castle needs no arrow, in world units. It is small, because a hero who
    /// comes from the beach hides the sign.
    /// </summary>
    private const float NearCastleSignDistance = 0.5f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly HashSet<TriggerZone> _visitedZones = [];
    private readonly Winch? _winch = loop.Stage.Find<Winch>();

    /// <summary>The zone in which the hero opens the gate, or null if the island has no gate.</summary>
    public TriggerZone? WinchZone => _winch?.TriggerZone;

    /// <param name="shouldCallSoldiers">Whether the soldiers are so urgent that optional targets are left out.</param>
    /// <returns>The target, and the distance within which it needs no arrow.</returns>
    public (SceneComponent? Target, float NearDistance) FindNext(Vector3 heroPosition, bool shouldCallSoldiers)
    {
        var battleZone = loop.Stage.Find<StartBattleTriggerZone>()?.UsableZone;

        // The hero can also win alone, without starting the battle.
        var isDecided = charactersController.IsBattleDecided;
        if (!charactersController.HasBattleBegun && !isDecided)
        {
            var optionalTarget = shouldCallSoldiers ? null : FindNearest(FindOptionalTargets(heroPosition));
            return (optionalTarget ?? battleZone, NearSignDistance);
        }

        // All soldiers in the battle have fallen, but others wait to be called or can be trained.
        var hasFightingSoldiers =
            charactersController.Players.Any(static soldier => soldier is { IsMainPlayer: false, CanBattle: true });
        if (!isDecided && !hasFightingSoldiers)
        {
            if (charactersController.Players.Any(static soldier => soldier.SquadFormation.Exists()))
                return (battleZone, NearSignDistance);
            if (FindSoldiersForSale() is { } camp)
                return (camp, NearSignDistance);
        }

        // Soldiers can't pass the gate until its winch is turned. After the victory, the hero may get to the castle without it.
        var castle = loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone;
        var canEnterCastle = isDecided && castle is not null && CanReach(heroPosition, castle);
        if (_winch is { TriggerZone: { Object.IsActiveInHierarchy: true } winchZone } && !canEnterCastle)
            return (winchZone, NearSignDistance);

        var enemyBuildings = targetBuildingProvider.GetEnemyTarget(isEnemy: true);

        // Defeated enemies return until the infirmary is destroyed.
        if (FindNearest(enemyBuildings.Where(static building => building.Entity.HasBuildingSquadRepair)) is { } infirmary)
            return (infirmary, NearSignDistance);
        if (FindNearest(charactersController.Enemies) is { } raider)
            return (raider, NearEnemyDistance);

        // The castle can only be taken when all enemy buildings are destroyed.
        return FindNearest(enemyBuildings) is { } building ? (building, NearSignDistance) : (castle, NearCastleSignDistance);

        SceneComponent? FindNearest(IEnumerable<SceneComponent> targets) => targets
            .Where(static target => target is { Object.IsActiveInHierarchy: true })
            .MinBy(target => Vector3.DistanceSquared(target.Transform.Position, heroPosition));
    }

    /// <summary>
    /// Returns the enemy building that blocks the path: of those that the hero can reach, the one closest to the target. Null
    /// if he can reach the target.
    /// </summary>
    public OcBuildingTarget? FindObstacle(Vector3 heroPosition, SceneComponent target)
    {
        if (CanReach(heroPosition, target))
            return null;

        return targetBuildingProvider.GetEnemyTarget(isEnemy: true)
            .Where(building => CanReach(heroPosition, building))
            .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, target.Transform.Position));
    }

    /// <summary>
    /// Returns recruits, soldiers for sale and a better weapon, if they can be reached and no enemy is near. They are optional,
    /// so each is left out once the player has been there.
    /// </summary>
    private IEnumerable<SceneComponent> FindOptionalTargets(Vector3 heroPosition)
    {
        var recruitZone = buildingsProvider.GetHireRecruit()?.HireRecruits.Data.ActivateTriggerZone;
        var soldierZone = FindSoldiersForSale();
        var weapon = buildingsProvider.GetRwWeapon()?.RwWeapon.Data;
        (SceneComponent? Target, TriggerZone? Zone)[] optionalTargets =
            [(recruitZone, recruitZone), (soldierZone, soldierZone), (weapon, weapon?.ActivateTriggerZone)];

        foreach (var (target, zone) in optionalTargets)
        {
            if (target is null || zone is null)
                continue;

            if (zone.IsActive)
                _visitedZones.Add(zone);
            if (!_visitedZones.Contains(zone) && CanSuggest(zone))
                yield return target;
        }

        bool CanSuggest(TriggerZone zone) => zone.Object.IsActiveInHierarchy && CanReach(heroPosition, zone)
            && !charactersController.Enemies.Any(raider =>
                Vector3.Distance(raider.Transform.Position, zone.Transform.Position) < NearSignDistance);
    }

    /// <summary>Returns the zone in which the hero can pay for a soldier, if he has enough coins.</summary>
    private TriggerZone? FindSoldiersForSale()
    {
        using var _ = buildingsProvider.GetProductionsCharacter(out var barracks);
        return barracks.ConvertAll(static entity => entity.ProductionCharacter.Data.PayZone)
            .Find(static zone => zone is { Object.IsActiveInHierarchy: true } && zone.IsUseful?.Invoke() == true);
    }

    /// <summary>
    /// Whether the hero can get to the target. Buildings and the weapon block their own position, so it is enough to get next
    /// to them.
    /// </summary>
    private bool CanReach(Vector3 heroPosition, SceneComponent target) => target is OcBuildingTarget or OcRwWeapon
        ? _ground.CanApproach(heroPosition, target.Transform.Position)
        : _ground.HasPath(heroPosition, target.Transform.Position);
}
