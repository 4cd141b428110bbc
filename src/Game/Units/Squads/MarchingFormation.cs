using Game.Battle;

namespace Game.Units;

/// <summary>
/// A formation that walks. Its members keep their places until they meet somebody to fight, and come back when they are
/// done. In their places they walk through each other; fighters and stragglers step aside.
/// </summary>
public abstract class MarchingFormation : SquadFormationBase
{
    private readonly List<CharacterView> _characters = [];
    private StartBattleTriggerZone? _startBattleTriggerZone;

    /// <summary>Those who still stand.</summary>
    protected bool HasMember(Predicate<CharacterView>? fits = null)
    {
        foreach (var member in _characters)
        {
            if (member.Exists() && fits?.Invoke(member) != false)
                return true;
        }

        return false;
    }

    public void LinkCharacter(CharacterView character)
    {
        _characters.Add(character);
        SetAvoidance(character, false);
    }

    /// <summary>All members are there.</summary>
    public virtual void LinkCharacterComplete()
    {
        if (Agent is { } agent)
            agent.Speed = _characters.Average(static member => member.SpeedMove);
    }

    public void SetAgentRadius(float radius)
    {
        if (Agent is { } agent)
            agent.Radius = radius;
    }

    /// <summary>Where the battle began.</summary>
    public Vector3 GetStartSearchPoint()
    {
        if (!_startBattleTriggerZone.Exists())
            _startBattleTriggerZone = Loop.Stage.Find<StartBattleTriggerZone>();
        return (_startBattleTriggerZone?.Transform ?? Transform).Position;
    }

    /// <summary>The enemy or enemy building nearest on foot to where the battle began.</summary>
    /// <param name="position">Without any, that place itself.</param>
    public bool HasTargetSquad(out Vector3 position)
    {
        var start = GetStartSearchPoint();
        var (found, nearest) = (default(SceneComponent), float.PositiveInfinity);
        SceneComponent?[] targets = [CharactersController.GetNearestBuilding(start, isEnemy: true),
            GetNearestByTowerPriority(CharactersController.Enemies, start)];
        foreach (var target in targets.OfType<SceneComponent>())
        {
            var distance = CharactersHelper.GetPathRemainingDistance(start, target);
            if (distance < nearest)
                (found, nearest) = (target, distance);
        }

        position = found?.Transform.Position ?? start;
        return found is not null;
    }

    public static bool HasCharacterTarget(CharacterView character) =>
        character.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is not null
        || character.Blackboard.Get<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING) is not null;

    protected void ActivateObstacleAvoidance(bool value)
    {
        if (Agent is not { } agent)
            return;
        agent.AvoidsOthers = value;
        agent.AvoidancePriority = value ? 30 : 70;
    }

    /// <summary>Lets fighters leave their places and takes the others back.</summary>
    protected void ApplyIndicatorCharacterTarget()
    {
        var radius = Agent?.Radius ?? 0;
        foreach (var member in _characters)
        {
            if (!member.Exists())
                continue;
            var isEngaged = member.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) == Transform;
            if (HasCharacterTarget(member))
            {
                if (!isEngaged)
                {
                    FreeIndicator(member);
                    member.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, Transform);
                }

                if (member.Agent is { AvoidsOthers: false })
                {
                    ActivateObstacleAvoidance(false);
                    SetAvoidance(member, true);
                }
            }
            else
            {
                if (isEngaged)
                {
                    SetIndicator(member);
                    SetAvoidance(member, false);
                }

                var away = Vector3.Abs(member.Transform.Position - Transform.Position);
                if (MathF.Max(away.X, MathF.Max(away.Y, away.Z)) > radius)
                    SetAvoidance(member, true);
            }
        }

        if (Agent is { AvoidsOthers: true })
            CheckEnemyCollide();
    }

    private static CharacterView? GetNearestByTowerPriority(IReadOnlyList<CharacterView> characters, Vector3 position) =>
        CharactersHelper.GetNearestTarget(position, characters, CharactersHelper.CharacterNonTower, true)
        ?? CharactersHelper.GetNearestTarget(position, characters, CharactersHelper.CharacterTower, true);

    /// <summary>Close to the enemy a squad pushes on rather than walk around him.</summary>
    private void CheckEnemyCollide()
    {
        var enemy = CharactersHelper.GetNearestTarget(Transform.Position, CharactersController.GetTargets(isEnemy: false));
        ActivateObstacleAvoidance(enemy is null || CharactersHelper.FlatDistance(enemy.Transform.Position,
            Transform.Position) >= 1.5f * (Agent?.Radius ?? 0));
    }

    private static void SetAvoidance(CharacterView character, bool value)
    {
        if (character.Agent is { } agent)
            agent.AvoidsOthers = value;
    }
}
