namespace Content.Islands;

/// <summary>Positions of the player's squads on the beach, each for the centre of its front row.</summary>
/// <param name="Turn">Rotation in degrees. 0 faces north.</param>
public sealed record SquadPositions(Vector2 Militia, Vector2 Archers, Vector2 Knights, float Turn = 0)
{
    /// <summary>Returns positions on both sides of a path. The path and the position of the ballista stay free.</summary>
    public static SquadPositions Beside(Vector2 path) =>
        new(path + new Vector2(-4, 0), path + new Vector2(2.5f, 0), path + new Vector2(-3.4f, 3.2f));

    /// <summary>In the order of the barracks.</summary>
    public IReadOnlyList<Vector2> Fronts => [Militia, Archers, Knights];
}
