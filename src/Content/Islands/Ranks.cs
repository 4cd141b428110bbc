namespace Content.Islands;

/// <summary>Where the squads that came along stand on the beach, each with the middle of its front.</summary>
/// <param name="Turn">Degrees by which they look away from the north.</param>
public sealed record Ranks(Vector2 Militia, Vector2 Archers, Vector2 Knights, float Turn = 0)
{
    /// <summary>On both sides of the way, which stays free, as does the place of the ballista.</summary>
    public static Ranks Beside(Vector2 way) =>
        new(way + new Vector2(-4, 0), way + new Vector2(2.5f, 0), way + new Vector2(-3.4f, 3.2f));

    /// <summary>As the barracks are numbered.</summary>
    public IReadOnlyList<Vector2> Fronts => [Militia, Archers, Knights];
}
