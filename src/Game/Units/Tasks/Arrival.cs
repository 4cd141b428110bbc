namespace Game.Units;

internal static class Arrival
{
    /// <summary>Objects can block the ground around a destination up to this distance, in world units.</summary>
    private const float BlockedRadius = 2;

    private const float Tolerance = 0.1f;

    /// <summary>Whether the unit has arrived: it is close enough, or as close as the ground and other units allow.</summary>
    public static bool HasCome(this CharacterView walker, Vector3 place, float near)
    {
        var distance = CharactersHelper.FlatDistance(walker.Transform.Position, place);
        return distance <= near || (distance <= BlockedRadius && walker.Agent is { HasPath: true, IsPathPending: false } agent
            && agent.Destination == place
            && (agent.RemainingDistance <= agent.StoppingDistance + Tolerance || agent.IsCrowdedOut));
    }
}
