namespace Engine.Tests.Navigation;

/// <summary>
/// An island of 40 by 40 with a house in its middle, which is 4 wide and 16 deep. No path leads to the round island beside it.
/// </summary>
public abstract class AgentIsland : IDisposable
{
    protected AgentIsland()
    {
        Loop.Stage.Add(new SceneObject("island")
        {
            Components = { new NavigationSurface(new GroundShapes().Box(0, 0, 40, 40).Disc(60, 0, 5)) },
        });
        AddObstacle(0, 0, width: 4, depth: 16);
        Ground.Bake();
    }

    protected GameLoop Loop { get; } = new(new DateTime(2030, 1, 1));

    protected WalkableGround Ground => Loop.Module<WalkableGround>();

    public void Dispose() => Loop.Dispose();

    protected static void AssertIsAt(Vector3 position, NavigationAgent agent) =>
        Assert.InRange(Vector3.Distance(position, agent.Transform.Position), 0, 0.1f);

    protected void AddObstacle(float x, float z, float width, float depth) =>
        Loop.Stage.Add(new SceneObject("obstacle")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z) },
            Components = { new NavigationObstacle { Size = new Vector2(width, depth) } },
        });

    protected NavigationAgent AddAgent(float x, float z)
    {
        var agent = new NavigationAgent { Speed = 4 };
        Loop.Stage.Add(new SceneObject("agent")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z) },
            Components = { agent },
        });
        return agent;
    }

    /// <summary>Lets time pass, and returns how far the agent has come in it.</summary>
    protected float MeasureWalk(NavigationAgent agent, double seconds)
    {
        var start = agent.Transform.Position;
        Loop.RunVirtual(seconds);
        return Vector3.Distance(start, agent.Transform.Position);
    }
}
