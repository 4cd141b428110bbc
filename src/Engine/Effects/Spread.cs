namespace Engine.Effects;

/// <summary>
/// A range from which each particle gets a random value. Written as a number, or as a pair such as (0.5f, 2).
/// </summary>
public readonly record struct Spread(float Min, float Max)
{
    public float Pick(Random random) => Min + (Max - Min) * random.NextSingle();

    public static implicit operator Spread(float value) => new(value, value);

    public static implicit operator Spread((float Min, float Max) pair) => new(pair.Min, pair.Max);
}
