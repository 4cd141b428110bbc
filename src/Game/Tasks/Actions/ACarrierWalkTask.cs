using System.Numerics;
using Engine.Behaviour;
using Game.ObjectComponents.Characters;
using Game.Utils;

namespace Game.Tasks.Actions;

/// <summary>Carriers come near enough to throw their goods.</summary>
public abstract class ACarrierWalkTask<TAgent> : ADisableColliderWhenExecuteActionTask<TAgent> where TAgent : CcCarrierBase
{
    private const float Tolerance = 0.1f;

    public Parameter<float> DistanceLimit { get; init; } = 1;

    protected override void OnExecute()
    {
        base.OnExecute();
        Agent.Entity.CharacterView.Value.SetStoppingDistance(DistanceLimit.Value);
    }

    /// <returns>Whether he is there.</returns>
    protected bool GoTo(Vector3 place)
    {
        if (CharactersHelper.FlatDistance(Transform.Position, place) <= DistanceLimit.Value + Tolerance)
            return true;
        Agent.Entity.CharacterView.Value.SetDestination(place);
        return false;
    }
}
