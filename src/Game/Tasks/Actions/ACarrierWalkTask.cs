/*
 * Base for tasks in which a carrier walks to a place: OnExecute sets how far from it he stops, and
 * derived tasks call GoTo until it returns true.
 */
using System.Numerics;
using Engine.Behaviour;
using Game.ObjectComponents.Characters;

namespace Game.Tasks.Actions;

/// <summary>Carriers come near enough to throw their goods.</summary>
public abstract class ACarrierWalkTask<TAgent> : ADisableColliderWhenExecuteActionTask<TAgent> where TAgent : CcCarrierBase
{
    /// <summary>
    /// Slack for a carrier who halts just short: with a limit of 1 he has arrived within 1.1.
    /// </summary>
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
        var carrier = Agent.Entity.CharacterView.Value;
        if (carrier.HasCome(place, DistanceLimit.Value + Tolerance))
            return true;
        carrier.SetDestination(place);
        return false;
    }
}
