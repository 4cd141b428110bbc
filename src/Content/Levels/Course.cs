namespace Content.Levels;

/// <summary>The appearance of a path of cut stones.</summary>
public sealed record Course(Color Color)
{
    /// <summary>Half the width of the path, in world units.</summary>
    public float HalfWidth { get; init; } = 1.7f;

    /// <summary>Fraction of stones that are missing.</summary>
    public float MissingFraction { get; init; } = 0.05f;

    /// <summary>Length of a stone, in world units.</summary>
    public float StoneLength { get; init; } = 0.95f;

    /// <summary>Height of the stones above the ground, in world units.</summary>
    public float Lift { get; init; } = 0.05f;

    /// <summary>Height above the sea for a horizontal floor. If null, the stones follow the ground.</summary>
    public float? Level { get; init; }

    public int Seed { get; init; } = 1;
}
