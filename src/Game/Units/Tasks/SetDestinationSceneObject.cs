/*
 * Projects the target's current position onto walkable ground and sends it as destination on each
 * update, without calling End, so the unit keeps following a moving object.
 */
using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Lets a unit follow an object.</summary>
public sealed class SetDestinationSceneObject : ADisableColliderWhenExecuteActionTask<CharacterView>
{
    public Parameter<Transform> TransformTarget { get; init; } = Var(BlackBoardNames.SQUAD_TARGET);

    public Parameter<float> Speed { get; init; } = Var(BlackBoardNames.SPEED_MOVE);

    protected override void OnUpdate()
    {
        if (TransformTarget.Value is not { } target)
            return;

        CharactersHelper.HasPositionOnNavMesh(target.Position, out var destination, CharactersHelper.GetPathMaskWalkable);
        // Read on each update, so a changed speed applies while walking.
        Agent.Agent?.Speed = Speed.Value;
        Agent.SetDestination(destination);
    }
}
