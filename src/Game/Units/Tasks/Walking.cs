namespace Game.Units;

internal static class Walking
{
    /// <summary>Objects can block the ground around a destination up to this distance, in world units.</summary>
    private const float BlockedRadius = 2;

    private const float Tolerance = 0.1f;

    /// <summary>Sends the unit to a position. Call this in every frame until it has arrived.</summary>
    /// <param name="near">Distance at which it has arrived, in world units.</param>
    /// <returns>Whether the unit has arrived: it is close enough, or as close as the ground and other units allow.</returns>
    public static bool GoTo(this CharacterView walker, Vector3 place, float near = Tolerance)
    {
        var distance = CharactersHelper.FlatDistance(walker.Transform.Position, place);
        if (distance <= near || (distance <= BlockedRadius && walker.Agent is { HasPath: true, IsPathPending: false } agent
            && agent.Destination == place
            && (agent.RemainingDistance <= agent.StoppingDistance + Tolerance || agent.IsCrowdedOut)))
        {
            return true;
        }

        walker.SetDestination(place);
        return false;
    }
}
