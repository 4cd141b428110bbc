using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Rewards;
using Game.Units;
using Game.World;

namespace Game.Guide;

/// <summary>
/// Shows an arrow to the next of the <see cref="BattleTargets"/> on an island, and messages about what the player has to do
/// himself.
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

    /// <summary>
    /// Distance from the sign in front of the castle within which the player seems to want to enter, in world units.
    /// </summary>
    private const float CastleWaitingDistance = 4;

    /// <summary>Offset of the arrow from the position of a unit or a building.</summary>
    private static readonly Vector3 HeadOffset = new(0, 2.2f, 0);

    /// <summary>Offset of the arrow from the position of the weapon, so that it is above the hilt.</summary>
    private static readonly Vector3 HiltOffset = new(0, 1.6f, 0);

    private readonly HeroPath _heroPath = new(loop.Module<WalkableGround>());
    private readonly HashSet<SceneComponent> _explainedTargets = [];
    private BattleTargets _targets = null!;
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
        _targets = new BattleTargets(charactersController, targetBuildingProvider, buildingsProvider, loop);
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
        var (target, nearDistance) = _targets.FindNext(heroPosition, _hasSuggestedSoldiers);
        if (target is not { Object.IsActiveInHierarchy: true })
        {
            arrow.Show(false);
            return;
        }

        ExplainTarget(target);

        // The arrow first leads to a building that blocks the path.
        var goal = _targets.FindObstacle(heroPosition, target) ?? target;
        var goalPosition = goal.Transform.Position;

        // Before the battle, the arrow points directly to the target, which is visible from the beach. The pier would count
        // as a bend.
        var stop = charactersController.HasBattleBegun ? _heroPath.FindNextStop(heroPosition, goalPosition) : goalPosition;
        var isDirect = stop == target.Transform.Position;
        var isFar = !isDirect || Vector3.Distance(heroPosition, stop) > nearDistance;
        arrow.Goal = goal;
        arrow.PathAhead = stop == goalPosition ? null : _heroPath.FindPointAfter(stop);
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
        if (target == _targets.WinchZone)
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
        if (!_isAtCastle)
        {
            _hasExplainedCastle = false;
            return;
        }

        if (_hasExplainedCastle || hero.IsFighting || !isTargetFar)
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
}
