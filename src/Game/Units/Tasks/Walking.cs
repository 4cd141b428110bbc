namespace Game.Units;

internal static class Walking
{
    /// <summary>Objects can block the ground around a destination up to this distance, in world units.</summary>
    private const float BlockedRadius = 2;

    private const float Tolerance = 0.1f;

    /// <summary>Sends the unit to a position. Call this in every frame until it has arrived.</summary>
    /// <param name="arrivalDistance">Distance at which it has arrived, in world units.</param>
    /// <returns>Whether the unit has arrived: it is close enough, or as close as the ground and other units allow.</returns>
    public static bool GoTo(this CharacterView walker, Vector3 destination, float arrivalDistance = Tolerance)
    {
        var distance = CharactersHelper.FlatDistance(walker.Transform.Position, destination);
        if (distance <= arrivalDistance || distance <= BlockedRadius && HasEndedPath(walker, destination))
            return true;

        walker.SetDestination(destination);
        return false;
    }

    /// <summary>Whether the unit is at the end of its path, or can't get there because of other units.</summary>
    private static bool HasEndedPath(CharacterView walker, Vector3 destination) =>
        walker.Agent is { HasPath: true, IsPathPending: false } agent
        && agent.Destination == destination
        && (agent.RemainingDistance <= agent.StoppingDistance + Tolerance || agent.IsCrowdedOut);
}
