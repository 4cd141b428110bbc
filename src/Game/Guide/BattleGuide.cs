using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Rewards;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Shows an arrow to the next target on an island: new soldiers and a better weapon, the start of the battle, the winch of a
/// gate, the infirmary, the nearest enemies, the remaining buildings and at last the castle. Targets of the current advice
/// come first.
/// </summary>
public sealed class BattleGuide(
    SignalBus signalBus,
    ISceneController sceneController,
    ICharactersController charactersController,
    ITargetIndicatorsController targetIndicators,
    ITargetBuildingProvider targetBuildingProvider,
    IBuildingsProvider buildingsProvider,
    IUiLevelNumberViewPresenter levelNumberView,
    Scene scene,
    GameLoop loop) : IInitialize
{
    private const double UpdateIntervalSeconds = 0.4;

    /// <summary>Distance within which an enemy needs no arrow, in world units.</summary>
    private const float NearEnemyDistance = 9;

    /// <summary>Distance within which a sign on the ground or a building needs no arrow, in world units.</summary>
    private const float NearSignDistance = 3;

    /// <summary>
    /// Distance within which the sign in front of the castle needs no arrow, in world units. It is small, because a hero who
    /// comes from the beach hides the sign.
    /// </summary>
    private const float NearCastleSignDistance = 0.5f;

    /// <summary>
    /// Distance from the sign in front of the castle within which the player seems to want to enter, in world units.
    /// </summary>
    private const float CastleWaitingDistance = 4;

    /// <summary>Offset of the arrow from the position of a unit or a building.</summary>
    private static readonly Vector3 HeadOffset = new(0, 2.2f, 0);

    /// <summary>Offset of the arrow from the position of the weapon, so that it is above the hilt.</summary>
    private static readonly Vector3 HiltOffset = new(0, 1.6f, 0);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly WayOnFoot _wayOnFoot = new(loop.Module<WalkableGround>());
    private readonly HashSet<TriggerZone> _visitedZones = [];
    private readonly HashSet<SceneComponent> _explainedTargets = [];
    private Winch? _winch;
    private bool _isAtCastle;
    private bool _hasExplainedCastle;
    private bool _hasSuggestedSoldiers;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(Begin);
    }

    private void Begin()
    {
        _winch = loop.Stage.Find<Winch>();
        var marker = scene.Add(new SceneObject("Next target"));
        var arrow = targetIndicators.CreateIndicatorCommon(marker.Transform);
        loop.Timers.Every(UpdateIntervalSeconds, () => UpdateArrow(marker.Transform, arrow)).EndWith(marker);
    }

    private void UpdateArrow(Transform marker, TargetIndicatorBase arrow)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
        {
            arrow.Show(false);
            return;
        }

        var heroPosition = hero.Transform.Position;
        var (target, nearDistance) = FindTarget(heroPosition);
        if (target is not { Object.IsActiveInHierarchy: true })
        {
            arrow.Show(false);
            return;
        }

        ExplainTarget(target);

        // The arrow first leads to a building that blocks the path.
        var obstacle = CanReach(heroPosition, target) ? null : FindObstacle(heroPosition, target);
        var goal = obstacle ?? target;
        var goalPosition = goal.Transform.Position;

        // Before the battle, the arrow points directly to the target, which is visible from the beach. The pier would count
        // as a bend.
        var stop = charactersController.HasBattleBegun ? _wayOnFoot.FindNextStop(heroPosition, goalPosition) : goalPosition;
        var isDirect = stop == target.Transform.Position;
        var isFar = !isDirect || Vector3.Distance(heroPosition, stop) > nearDistance;
        arrow.Goal = goal;
        arrow.PathAhead = stop == goalPosition ? null : _wayOnFoot.FindPointAfter(stop);
        arrow.IsUrgent = levelNumberView.DefeatTimerTween is not null;
        arrow.Show(isFar || arrow.IsUrgent);

        ExplainClosedCastle(hero, isFar);
        SuggestSoldiers(hero);

        var offset = isDirect ? GetArrowOffset(target) : default;
        marker.Position = stop + offset;
    }

    /// <summary>Returns the offset of the arrow, which points above units and buildings, but directly to signs.</summary>
    private static Vector3 GetArrowOffset(SceneComponent target) => target switch
    {
        OcRwWeapon => HiltOffset,
        TriggerZone => default,
        _ => HeadOffset,
    };

    /// <summary>
    /// Tells the player once what his soldiers can't do without him: turn a winch, or destroy an infirmary while they are
    /// busy with the raiders who come out of it.
    /// </summary>
    private void ExplainTarget(SceneComponent target)
    {
        var message = GetExplanation(target);
        if (message is not null && _explainedTargets.Add(target))
            levelNumberView.ShowMessage(message, () => target is not { Object.IsActiveInHierarchy: true });
    }

    private string? GetExplanation(SceneComponent target)
    {
        if (target == _winch?.TriggerZone)
            return "ui_gate_winch";

        var isInfirmary = target is OcBuildingTarget { Entity.HasBuildingSquadRepair: true };
        return isInfirmary && charactersController.Enemies.Any(static raider => raider.IsRevived) ? "ui_infirmary" : null;
    }

    /// <summary>
    /// Tells a player who waits at the closed castle that enemies are left. The message is repeated only when he has gone away
    /// and come back. Only the arrow shows where the enemies are, since the camera has to stay on the hero during a battle.
    /// </summary>
    private void ExplainClosedCastle(CharacterView hero, bool isTargetFar)
    {
        var castleZone = loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone;
        _isAtCastle = castleZone is { Object.IsActiveInHierarchy: false }
            && Vector3.Distance(castleZone.Transform.Position, hero.Transform.Position) < CastleWaitingDistance;
        _hasExplainedCastle &= _isAtCastle;
        if (!_isAtCastle || _hasExplainedCastle || hero.IsFighting || !isTargetFar)
            return;

        _hasExplainedCastle = true;
        levelNumberView.ShowMessage("ui_gate_shut", () => !_isAtCastle || hero.IsFighting);
    }

    /// <summary>
    /// Reminds a hero who is attacked before the battle that his soldiers still wait for him. From then on, the arrow points
    /// to the zone in which he calls them.
    /// </summary>
    private void SuggestSoldiers(CharacterView hero)
    {
        if (_hasSuggestedSoldiers || charactersController.HasBattleBegun || hero.DamagingLast is null
            || !charactersController.Players.Any(static unit => !unit.IsMainPlayer))
        {
            return;
        }

        _hasSuggestedSoldiers = true;
        levelNumberView.ShowMessage("ui_call_soldiers");
    }

    /// <returns>The target, and the distance within which it needs no arrow.</returns>
    private (SceneComponent? Target, float NearDistance) FindTarget(Vector3 heroPosition)
    {
        var battleZone = loop.Stage.Find<StartBattleTriggerZone>()?.UsableZone;

        // The hero can also win alone, without starting the battle.
        var isDecided = charactersController.IsBattleDecided;
        if (!charactersController.HasBattleBegun && !isDecided)
        {
            var optionalTarget = _hasSuggestedSoldiers ? null : FindNearest(FindOptionalTargets(heroPosition));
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
            .Find(static zone => zone is { Object.IsActiveInHierarchy: true } && zone.HasUseFor?.Invoke() == true);
    }

    /// <summary>
    /// Returns the enemy building that blocks the path: of those that the hero can reach, the one closest to the target.
    /// </summary>
    private OcBuildingTarget? FindObstacle(Vector3 heroPosition, SceneComponent target) => targetBuildingProvider
        .GetEnemyTarget(isEnemy: true)
        .Where(building => CanReach(heroPosition, building))
        .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, target.Transform.Position));

    /// <summary>
    /// Whether the hero can get to the target. Buildings and the weapon block their own position, so it is enough to get next
    /// to them.
    /// </summary>
    private bool CanReach(Vector3 heroPosition, SceneComponent target) => target is OcBuildingTarget or OcRwWeapon
        ? _ground.CanApproach(heroPosition, target.Transform.Position)
        : _ground.HasPath(heroPosition, target.Transform.Position);
}
