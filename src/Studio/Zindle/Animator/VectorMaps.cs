/*
 * Applies optional values per axis to a vector, either replacing its components or adding to them.
 */
namespace Zindle.Animator;

/// <summary>Values for some axes. The others stay unchanged.</summary>
public readonly record struct Vector3Map(float? X, float? Y, float? Z)
{
    /// <summary>
    /// Null differs from 0: (2, null, 0) merged into (1, 1, 1) gives (2, 1, 0).
    /// </summary>
    public Vector3 Merge(Vector3 into) => new(X ?? into.X, Y ?? into.Y, Z ?? into.Z);

    public Vector3 Add(Vector3 to) => to + new Vector3(X ?? 0, Y ?? 0, Z ?? 0);
}

/// <inheritdoc cref="Vector3Map"/>
public readonly record struct Vector2Map(float? X, float? Y)
{
    public Vector2 Merge(Vector2 into) => new(X ?? into.X, Y ?? into.Y);

    public Vector2 Add(Vector2 to) => to + new Vector2(X ?? 0, Y ?? 0);
}
