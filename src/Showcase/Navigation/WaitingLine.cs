namespace Showcase.Navigation;

/// <summary>Positions in a queue in front of a stall. When a customer leaves, the others move up.</summary>
internal sealed class WaitingLine(Vector3 head, Vector3 direction)
{
    private const float Spacing = 1.25f;

    private readonly List<NavigationAgent> _customers = [];

    public void Join(NavigationAgent agent) => _customers.Add(agent);

    public void Leave(NavigationAgent agent) => _customers.Remove(agent);

    public (Vector3 Position, Vector3 Direction) PositionOf(NavigationAgent agent) =>
        (head - direction * (Spacing * _customers.IndexOf(agent)), direction);

    public bool IsServed(NavigationAgent agent) =>
        _customers.IndexOf(agent) == 0 && Vector3.Distance(agent.Transform.Position, head) < 0.5f;
}
