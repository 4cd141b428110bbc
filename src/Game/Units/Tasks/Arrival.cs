namespace Game.Units;

internal static class Arrival
{
    /// <summary>So far from a place the ground may be closed by what stands there.</summary>
    private const float Beside = 2;

    private const float Tolerance = 0.1f;

    /// <summary>He is near enough, or as near as the ground and those who stand there let him.</summary>
    public static bool HasCome(this CharacterView walker, Vector3 place, float near)
    {
        var distance = CharactersHelper.FlatDistance(walker.Transform.Position, place);
        return distance <= near || (distance <= Beside && walker.Agent is { HasPath: true, IsPathPending: false } agent
            && agent.Destination == place
            && (agent.RemainingDistance <= agent.StoppingDistance + Tolerance || agent.IsCrowdedOut));
    }
}
