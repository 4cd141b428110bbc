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
    ITargetIndicatorsController indicators,
    ITargetBuildingProvider buildings,
    IBuildingsProvider outposts,
    IUiLevelNumberViewPresenter heading,
    Scene scene,
    GameLoop loop) : IInitialize
{
    private const double UpdateIntervalSeconds = 0.4;

    /// <summary>Distance within which an enemy needs no arrow, in world units.</summary>
    private const float NearEnemy = 9;

    /// <summary>The same for signs on the ground and buildings.</summary>
    private const float NearSign = 3;

    /// <summary>
    /// The same for the sign in front of the castle. It is small, because a hero who comes from the beach hides the sign.
    /// </summary>
    private const float NearCastleSign = 0.5f;

    /// <summary>Distance from that sign within which the player seems to want to enter the castle, in world units.</summary>
    private const float CastleWaitingDistance = 4;

    private static readonly Vector3 AboveHeads = new(0, 2.2f, 0), AboveHilt = new(0, 1.6f, 0);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly WayOnFoot _path = new(loop.Module<WalkableGround>());
    private readonly HashSet<TriggerZone> _visited = [];
    private readonly HashSet<SceneComponent> _explained = [];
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
        var arrow = indicators.CreateIndicatorCommon(marker.Transform);
        loop.Timers.Every(UpdateIntervalSeconds, () => Point(marker.Transform, arrow)).EndWith(marker);
    }

    private void Point(Transform marker, TargetIndicatorBase arrow)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists()
            || Next(hero.Transform.Position) is not ({ Object.IsActiveInHierarchy: true } target, var near))
        {
            arrow.Show(false);
            return;
        }

        ExplainTarget(target);
        var place = hero.Transform.Position;
        var goal = CanReach(place, target) ? target : FindObstacle(place, target) ?? target;

        // Before the battle, the arrow points directly to the target, which is visible from the beach. The pier would count
        // as a bend.
        var stop = charactersController.HasBattleBegun ? _path.NextStop(place, goal.Transform.Position) : goal.Transform.Position;
        var isDirect = stop == target.Transform.Position;
        arrow.Goal = goal;
        arrow.PathAhead = stop == goal.Transform.Position ? null : _path.Beyond(stop);
        arrow.IsUrgent = heading.DefeatTimerTween is not null;
        var isFar = !isDirect || Vector3.Distance(place, stop) > near;
        arrow.Show(isFar || arrow.IsUrgent);
        ExplainClosedCastle(hero, isFar);
        SuggestSoldiers(hero);

        // The arrow points above units and buildings, but directly to signs and bends.
        marker.Position = stop + (isDirect ? target switch
        {
            OcRwWeapon => AboveHilt,
            TriggerZone => default,
            _ => AboveHeads,
        } : default);
    }

    /// <summary>
    /// Tells the player once what his soldiers can't do without him: turn a winch, or destroy an infirmary while they are
    /// busy with the raiders who come out of it.
    /// </summary>
    private void ExplainTarget(SceneComponent target)
    {
        var message = target == _winch?.TriggerZone ? "ui_gate_winch"
            : target is OcBuildingTarget { Entity.HasBuildingSquadRepair: true }
                && charactersController.Enemies.Any(static raider => raider.IsRevived) ? "ui_infirmary"
            : null;
        if (message is not null && _explained.Add(target))
            heading.ShowMessage(message, () => target is not { Object.IsActiveInHierarchy: true });
    }

    /// <summary>
    /// Tells a player who waits at the closed castle that enemies are left, once until he goes away. Only the arrow shows
    /// where they are, since the camera has to stay on the hero during a battle.
    /// </summary>
    private void ExplainClosedCastle(CharacterView hero, bool isTargetFar)
    {
        _isAtCastle = loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone is { Object.IsActiveInHierarchy: false } zone
            && Vector3.Distance(zone.Transform.Position, hero.Transform.Position) < CastleWaitingDistance;
        _hasExplainedCastle &= _isAtCastle;
        if (!_isAtCastle || _hasExplainedCastle || hero.IsFighting || !isTargetFar)
            return;

        _hasExplainedCastle = true;
        heading.ShowMessage("ui_gate_shut", () => !_isAtCastle || hero.IsFighting);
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
        heading.ShowMessage("ui_call_soldiers");
    }

    /// <returns>The target, and the distance within which it needs no arrow.</returns>
    private (SceneComponent? Target, float Near) Next(Vector3 hero)
    {
        var battleZone = loop.Stage.Find<StartBattleTriggerZone>()?.UsableZone;

        // The hero can also win alone, without starting the battle.
        var isDecided = charactersController.IsBattleDecided;
        if (!charactersController.HasBattleBegun && !isDecided)
            return ((_hasSuggestedSoldiers ? null : Nearest(FindOptionalTargets(hero))) ?? battleZone, NearSign);

        // All soldiers in the battle have fallen, but others wait to be called or can be trained.
        if (!isDecided
            && !charactersController.Players.Any(static soldier => soldier is { IsMainPlayer: false, CanBattle: true }))
        {
            if (charactersController.Players.Any(static soldier => soldier.SquadFormation.Exists()))
                return (battleZone, NearSign);
            if (FindSoldiersForSale() is { } camp)
                return (camp, NearSign);
        }

        // Soldiers can't pass the gate until its winch is turned. After the victory, the hero may get to the castle without it.
        var castle = loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone;
        if (_winch is { TriggerZone: { Object.IsActiveInHierarchy: true } wheel }
            && !(isDecided && castle is not null && CanReach(hero, castle)))
        {
            return (wheel, NearSign);
        }

        var standing = buildings.GetEnemyTarget(isEnemy: true);

        // Defeated enemies return until the infirmary is destroyed.
        if (Nearest(standing.Where(static building => building.Entity.HasBuildingSquadRepair)) is { } infirmary)
            return (infirmary, NearSign);
        if (Nearest(charactersController.Enemies) is { } raider)
            return (raider, NearEnemy);

        // The castle can only be taken when all enemy buildings are destroyed.
        return Nearest(standing) is { } ruin ? (ruin, NearSign) : (castle, NearCastleSign);

        SceneComponent? Nearest(IEnumerable<SceneComponent> targets) => targets
            .Where(static target => target is { Object.IsActiveInHierarchy: true })
            .MinBy(target => Vector3.DistanceSquared(target.Transform.Position, hero));
    }

    /// <summary>
    /// Returns recruits, soldiers for sale and a better weapon, if they can be reached and no enemy is near. They are optional,
    /// so each is left out once the player has been there.
    /// </summary>
    private IEnumerable<SceneComponent> FindOptionalTargets(Vector3 hero)
    {
        if (outposts.GetHireRecruit()?.HireRecruits.Data.ActivateTriggerZone is { } camp && IsOpen(camp))
            yield return camp;
        if (FindSoldiersForSale() is { } sale && IsOpen(sale))
            yield return sale;
        if (outposts.GetRwWeapon()?.RwWeapon.Data is { ActivateTriggerZone: { } triggerZone } weapon && IsOpen(triggerZone))
            yield return weapon;

        bool IsOpen(TriggerZone zone)
        {
            if (zone.IsActive)
                _visited.Add(zone);
            return zone.Object.IsActiveInHierarchy && !_visited.Contains(zone) && CanReach(hero, zone)
                && !charactersController.Enemies.Any(raider =>
                    Vector3.Distance(raider.Transform.Position, zone.Transform.Position) < NearSign);
        }
    }

    /// <summary>Returns the zone in which the hero can pay for a soldier, if he has enough coins.</summary>
    private TriggerZone? FindSoldiersForSale()
    {
        using var _ = outposts.GetProductionsCharacter(out var barracks);
        return barracks.ConvertAll(static entity => entity.ProductionCharacter.Data.PayZone)
            .Find(static zone => zone is { Object.IsActiveInHierarchy: true } && zone.HasUseFor?.Invoke() == true);
    }

    /// <summary>
    /// Returns the enemy building that blocks the path: of those that the hero can reach, the one closest to the target.
    /// </summary>
    private OcBuildingTarget? FindObstacle(Vector3 hero, SceneComponent target) => buildings.GetEnemyTarget(isEnemy: true)
        .Where(building => CanReach(hero, building))
        .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, target.Transform.Position));

    /// <summary>Buildings and the weapon block their own position, so it is enough to get next to them.</summary>
    private bool CanReach(Vector3 hero, SceneComponent target) => target is OcBuildingTarget or OcRwWeapon
        ? _ground.CanApproach(hero, target.Transform.Position)
        : _ground.HasPath(hero, target.Transform.Position);
}
