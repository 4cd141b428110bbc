using Game.Battle;

namespace Game.Units;

/// <summary>
/// Base class of formations that march. Members stay in their positions until they have a target, and return afterwards. In
/// their positions they can walk through each other. Those who fight or have fallen behind avoid other units.
/// </summary>
public abstract class MarchingFormation : SquadFormationBase
{
    private readonly List<CharacterView> _characters = [];
    private StartBattleTriggerZone? _startBattleTriggerZone;

    /// <summary>Whether there is a living member that matches the condition.</summary>
    protected bool HasMember(Predicate<CharacterView>? predicate = null)
    {
        foreach (var member in _characters)
        {
            if (member.Exists() && predicate?.Invoke(member) != false)
                return true;
        }

        return false;
    }

    public void LinkCharacter(CharacterView character)
    {
        _characters.Add(character);
        character.Agent?.AvoidsOthers = false;
    }

    /// <summary>Called when all members have been added.</summary>
    public virtual void LinkCharacterComplete() => Agent?.Speed = _characters.Average(static member => member.SpeedMove);

    public void SetAgentRadius(float radius) => Agent?.Radius = radius;

    /// <summary>Returns the position where the battle starts.</summary>
    public Vector3 GetStartSearchPoint()
    {
        if (!_startBattleTriggerZone.Exists())
            _startBattleTriggerZone = Loop.Stage.Find<StartBattleTriggerZone>();
        return (_startBattleTriggerZone?.Transform ?? Transform).Position;
    }

    /// <summary>Finds the enemy unit or building with the shortest path from the start of the battle.</summary>
    /// <param name="position">Position of the target. Without a target, it is the start of the battle.</param>
    public bool HasTargetSquad(out Vector3 position)
    {
        var start = GetStartSearchPoint();
        SceneComponent? building = CharactersController.GetNearestBuilding(start, isEnemy: true);
        SceneComponent? unit = GetNearestByTowerPriority(CharactersController.Enemies, start);
        var isUnitNearer = unit is not null
            && (building is null || CharactersHelper.GetPathRemainingDistance(start, unit)
                < CharactersHelper.GetPathRemainingDistance(start, building));

        var target = isUnitNearer ? unit : building;
        position = target?.Transform.Position ?? start;
        return target is not null;
    }

    public static bool HasCharacterTarget(CharacterView character) =>
        character.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is not null
        || character.Blackboard.Get<OcBuildingTarget>(BlackBoardNames.TARGET_BUILDING) is not null;

    protected void ActivateObstacleAvoidance(bool isActive)
    {
        if (Agent is not { } agent)
            return;

        agent.AvoidsOthers = isActive;

        // Of two formations that meet, the one with the lower number keeps its course.
        agent.AvoidancePriority = isActive ? 30 : 70;
    }

    /// <summary>
    /// Releases members who have a target from their positions, and assigns new ones to those who have none any more.
    /// </summary>
    protected void ApplyIndicatorCharacterTarget()
    {
        foreach (var member in _characters)
        {
            if (!member.Exists())
                continue;

            if (HasCharacterTarget(member))
                Release(member);
            else
                KeepInPosition(member);
        }

        if (Agent is { AvoidsOthers: true })
            CheckEnemyCollide();
    }

    private void Release(CharacterView member)
    {
        if (!IsReleased(member))
        {
            FreeIndicator(member);
            member.Blackboard.Set(BlackBoardNames.SQUAD_TARGET, Transform);
        }

        if (member.Agent is { AvoidsOthers: false } agent)
        {
            ActivateObstacleAvoidance(isActive: false);
            agent.AvoidsOthers = true;
        }
    }

    private void KeepInPosition(CharacterView member)
    {
        if (IsReleased(member))
        {
            SetIndicator(member);
            member.Agent?.AvoidsOthers = false;
        }

        // Members who have fallen behind avoid other units.
        var offset = Vector3.Abs(member.Transform.Position - Transform.Position);
        if (MathF.Max(offset.X, MathF.Max(offset.Y, offset.Z)) > (Agent?.Radius ?? 0))
            member.Agent?.AvoidsOthers = true;
    }

    /// <summary>Whether the member follows the formation itself instead of one of its positions.</summary>
    private bool IsReleased(CharacterView member) =>
        member.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET) == Transform;

    private static CharacterView? GetNearestByTowerPriority(IReadOnlyList<CharacterView> characters, Vector3 position) =>
        CharactersHelper.GetNearestTarget(position, characters, CharactersHelper.CharacterNonTower,
            needUsePathRemainingDistance: true)
        ?? CharactersHelper.GetNearestTarget(position, characters, CharactersHelper.CharacterTower,
            needUsePathRemainingDistance: true);

    /// <summary>Disables avoidance close to enemies, so that the squad attacks instead of walking around them.</summary>
    private void CheckEnemyCollide()
    {
        var enemy = CharactersHelper.GetNearestTarget(Transform.Position, CharactersController.GetTargets(isEnemy: false));
        var isFar = enemy is null
            || CharactersHelper.FlatDistance(enemy.Transform.Position, Transform.Position) >= 1.5f * (Agent?.Radius ?? 0);
        ActivateObstacleAvoidance(isFar);
    }
}
