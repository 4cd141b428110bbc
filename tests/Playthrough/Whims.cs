namespace Playthrough;

/// <summary>
/// What differs from one player to the next. A battle that a step aside turns into a defeat is no fair one, and nobody
/// sees that who always fights it in the same way.
/// </summary>
internal sealed class Whims(int seed)
{
    private readonly Random _random = new(seed);

    /// <summary>Other arrows go astray.</summary>
    public void Shuffle(Random chance) => chance.NextBytes(new byte[seed]);

    /// <param name="aside">So far at most, to each side.</param>
    public Vector3 Beside(Vector3 goal, float aside) => goal + new Vector3(Offset(), 0, Offset()) * aside;

    /// <summary>Seconds until he looks around again.</summary>
    public double Pause() => 0.2 + 0.6 * _random.NextDouble();

    private float Offset() => 2 * _random.NextSingle() - 1;
}
