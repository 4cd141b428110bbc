namespace Playthrough;

/// <summary>
/// Random differences between two players. An island on which a small step maxOffset turns a victory into a defeat isn't fair,
/// and battles that are always fought in the same way don't show that.
/// </summary>
internal sealed class PlayerVariation(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>Advances the game's random numbers, so that other arrows miss.</summary>
    public void Shuffle(Random random) => random.NextBytes(new byte[seed]);

    /// <param name="maxOffset">On each axis, in world units.</param>
    public Vector3 MoveAside(Vector3 goal, float maxOffset) => goal + new Vector3(GetOffset(), 0, GetOffset()) * maxOffset;

    /// <summary>Seconds until the player's next decision.</summary>
    public double GetPause() => 0.2 + 0.6 * _random.NextDouble();

    private float GetOffset() => 2 * _random.NextSingle() - 1;
}
