using Game.Battle;
using Game.Buildings;
using Game.Rewards;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// An arrow shows what to do on an island: fetch whatever helps, call to arms, open a gate, burn the infirmary, find the next
/// raiders, pull down what is left, take the castle. What the player is told to do comes first.
/// </summary>
public sealed class BattleGuide(SignalBus signalBus, ISceneController sceneController, ICharactersController charactersController,
    ITargetIndicatorsController indicators, ITargetBuildingProvider buildings, IBuildingsProvider outposts,
    IUiLevelNumberViewPresenter heading, Scene scene, GameLoop loop) : IInitialize
{
    private const double SecondsBetween = 0.4;

    /// <summary>Units within which the player sees the raiders himself.</summary>
    private const float InSight = 9;

    /// <summary>The same for a sign on the ground: he stands before it.</summary>
    private const float Arrived = 3;

    /// <summary>The same for the sign before the castle: his soldiers crowd there and hide it.</summary>
    private const float Entered = 0.5f;

    /// <summary>Units from the sign before the castle within which he wants to go in.</summary>
    private const float AtGate = 4;

    private static readonly Vector3 OverHeads = new(0, 2.2f, 0), OverHilt = new(0, 1.6f, 0);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly WayOnFoot _way = new(loop.Module<WalkableGround>());
    private readonly HashSet<TriggerZone> _visited = [];
    private Winch? _winch;
    private bool _isBeforeGate;
    private bool _hasExplained;
    private bool _knowsWinch;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(Begin);
    }

    private void Begin()
    {
        _winch = loop.Stage.Find<Winch>();
        var mark = scene.Add(new SceneObject("Next target"));
        var arrow = indicators.CreateIndicatorCommon(mark.Transform);
        loop.Timers.Every(SecondsBetween, () => Point(mark.Transform, arrow)).EndWith(mark);
    }

    private void Point(Transform mark, TargetIndicatorBase arrow)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists()
            || Next(hero.Transform.Position) is not ({ Object.IsActiveInHierarchy: true } target, var near))
        {
            arrow.Show(false);
            return;
        }

        if (!_knowsWinch && target == _winch?.TriggerZone)
        {
            _knowsWinch = true;
            heading.Tell("ui_gate_winch", () => _winch is not { TriggerZone.Object.IsActiveInHierarchy: true });
        }

        var place = hero.Transform.Position;
        var goal = CanCome(place, target) ? target : WhatBars(place, target) ?? target;
        // On the beach he sees where to go, and the pier is no bend.
        var stop = charactersController.HasBattleBegun ? _way.NextStop(place, goal.Transform.Position) : goal.Transform.Position;
        var isDirect = stop == target.Transform.Position;
        arrow.Goal = goal;
        arrow.IsUrgent = heading.DefeatTimerTween is not null;
        var isFar = !isDirect || Vector3.Distance(place, stop) > near;
        arrow.Show(isFar || arrow.IsUrgent);
        ExplainGate(hero, isFar && charactersController.HasBattleBegun);
        // Over those who stand there, but right on signs and bends. Before the castle his men crowd on the sign.
        mark.Position = stop + (isDirect ? target switch
        {
            OcRwWeapon => OverHilt,
            TriggerZone when near > Entered => default,
            _ => OverHeads,
        } : default);
    }

    /// <summary>
    /// Whoever stands before it can't know that a camp is left behind him. Until he goes away he is told once; the arrow leads
    /// there, as the camera has to stay with him in a battle.
    /// </summary>
    private void ExplainGate(CharacterView hero, bool isCampLeft)
    {
        _isBeforeGate = loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone is { Object.IsActiveInHierarchy: false } zone
            && Vector3.Distance(zone.Transform.Position, hero.Transform.Position) < AtGate;
        _hasExplained &= _isBeforeGate;
        if (!_isBeforeGate || _hasExplained || hero.IsFighting || !isCampLeft)
            return;
        _hasExplained = true;
        heading.Tell("ui_gate_shut", () => !_isBeforeGate || hero.IsFighting);
    }

    /// <returns>And how near to it he needs no arrow any more.</returns>
    private (SceneComponent? Target, float Near) Next(Vector3 hero)
    {
        var muster = loop.Stage.Find<StartBattleTriggerZone>()?.TriggerZone;
        if (!charactersController.HasBattleBegun)
            return (Nearest(Help(hero)) ?? muster, Arrived);
        if (heading.Place is { } place)
            return (place, Arrived);
        // All the others have fallen.
        if (charactersController.Players.Any(static man => man.SquadFormation.Exists())
            && !charactersController.Players.Any(static man => man is { IsMainPlayer: false, CanBattle: true }))
            return (muster, Arrived);
        // His army waits before the gate.
        if (_winch is { TriggerZone: { Object.IsActiveInHierarchy: true } wheel })
            return (wheel, Arrived);
        var standing = buildings.GetEnemyTarget(isEnemy: true);
        // Until it burns, the fallen come back.
        if (Nearest(standing.Where(static building => building.Entity.HasBuildingSquadRepair)) is { } infirmary)
            return (infirmary, Arrived);
        if (Nearest(charactersController.Enemies) is { } raider)
            return (raider, InSight);
        // The castle can't be taken before.
        return Nearest(standing) is { } ruin ? (ruin, Arrived) : (loop.Stage.Find<CompleteLevelTriggerZone>()?.TriggerZone, Entered);

        SceneComponent? Nearest(IEnumerable<SceneComponent> targets) => targets
            .Where(static target => target is { Object.IsActiveInHierarchy: true })
            .MinBy(target => Vector3.DistanceSquared(target.Transform.Position, hero));
    }

    /// <summary>Recruits and a better weapon, if no raider guards them. He may do without, once he has been there.</summary>
    private IEnumerable<SceneComponent> Help(Vector3 hero)
    {
        if (outposts.GetHireRecruit()?.HireRecruits.Data.ActivateTriggerZone is { } camp && IsOpen(camp))
            yield return camp;
        if (outposts.GetRwWeapon()?.RwWeapon.Data is { ActivateTriggerZone: { } mark } weapon && IsOpen(mark))
            yield return weapon;

        bool IsOpen(TriggerZone zone)
        {
            if (zone.IsActive)
                _visited.Add(zone);
            return zone.Object.IsActiveInHierarchy && !_visited.Contains(zone) && CanCome(hero, zone)
                && !charactersController.Enemies.Any(raider =>
                    Vector3.Distance(raider.Transform.Position, zone.Transform.Position) < Arrived);
        }
    }

    /// <summary>Of all that he can beat down from here what stands nearest to where he wants to go.</summary>
    private OcBuildingTarget? WhatBars(Vector3 hero, SceneComponent target) => buildings.GetEnemyTarget(isEnemy: true)
        .Where(building => CanCome(hero, building))
        .MinBy(building => Vector3.DistanceSquared(building.Transform.Position, target.Transform.Position));

    /// <summary>Nobody stands in the middle of a building, or of a sword in its stone.</summary>
    private bool CanCome(Vector3 hero, SceneComponent target) => target is OcBuildingTarget or OcRwWeapon
        ? _ground.CanApproach(hero, target.Transform.Position) : _ground.HasPath(hero, target.Transform.Position);
}
