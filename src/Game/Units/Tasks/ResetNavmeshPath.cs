namespace Game.Units;

/// <summary>Stops where it is.</summary>
public sealed class ResetNavmeshPath : ActionTask<NavigationAgent>
{
    protected override void OnExecute()
    {
        Agent.ResetPath();
        End();
    }
}
