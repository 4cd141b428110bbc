namespace Engine.Landscapes;

/// <summary>A rectangle on the ground.</summary>
/// <param name="HalfSize">Half its width and depth.</param>
public readonly record struct Area(Vector2 Middle, Vector2 HalfSize)
{
    /// <summary>Distance from the edge; positive inside.</summary>
    public float DistanceInside(Vector2 point)
    {
        var beyond = Vector2.Abs(point - Middle) - HalfSize;
        return beyond is { X: > 0, Y: > 0 } ? -beyond.Length() : -MathF.Max(beyond.X, beyond.Y);
    }
}

/// <summary>Ground without plants, for a house and the space in front of it.</summary>
public sealed record Yard(Vector2 Middle, params Area[] Areas)
{
    /// <summary>Whether the whole yard has the original height of its centre.</summary>
    public bool IsLevel { get; init; } = true;

    /// <inheritdoc cref="Area.DistanceInside"/>
    public float DistanceInside(Vector2 point)
    {
        var inside = float.MinValue;
        foreach (var area in Areas)
            inside = MathF.Max(inside, area.DistanceInside(point));
        return inside;
    }
}
