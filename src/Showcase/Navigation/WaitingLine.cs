namespace Showcase.Navigation;

/// <summary>Positions in a queue in front of a stall. When a customer leaves, the others move up.</summary>
internal sealed class WaitingLine(Vector3 head, Vector3 direction)
{
    private const float Spacing = 1.25f;

    private readonly List<NavigationAgent> _waiting = [];

    public void Join(NavigationAgent agent) => _waiting.Add(agent);

    public void Leave(NavigationAgent agent) => _waiting.Remove(agent);

    public (Vector3 Place, Vector3 Direction) PlaceOf(NavigationAgent agent) =>
        (head - direction * (Spacing * _waiting.IndexOf(agent)), direction);

    public bool IsServed(NavigationAgent agent) =>
        _waiting.IndexOf(agent) == 0 && Vector3.Distance(agent.Transform.Position, head) < 0.5f;
}
