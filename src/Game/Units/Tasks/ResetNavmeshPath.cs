/*
 * Drops the agent's current path and ends in the same call.
 */
namespace Game.Units;

/// <summary>Stops the unit.</summary>
public sealed class ResetNavmeshPath : ActionTask<NavigationAgent>
{
    protected override void OnExecute()
    {
        Agent.ResetPath();
        End();
    }
}
