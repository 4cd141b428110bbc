namespace Playthrough;

/// <summary>
/// Random differences between two players. An island on which a small step aside turns a victory into a defeat isn't fair,
/// and battles that are always fought in the same way don't show that.
/// </summary>
internal sealed class PlayerVariation(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>Advances the game's random numbers, so that other arrows miss.</summary>
    public void Shuffle(Random random) => random.NextBytes(new byte[seed]);

    /// <param name="aside">Maximum offset on each axis, in world units.</param>
    public Vector3 Beside(Vector3 goal, float aside) => goal + new Vector3(Offset(), 0, Offset()) * aside;

    /// <summary>Seconds until the player's next decision.</summary>
    public double Pause() => 0.2 + 0.6 * _random.NextDouble();

    private float Offset() => 2 * _random.NextSingle() - 1;
}
