namespace Game.Units;

/// <summary>Whether the unit stands on walkable ground.</summary>
public sealed class CheckAgentOnNavMesh : ConditionTask<NavigationAgent>
{
    protected override bool OnCheck() => Agent.IsOnGround;
}
