namespace Engine.Landscapes;

/// <summary>
/// A floor over land or water that people can walk on, from one end to the other: a pier, a
/// quay, a bridge, a staircase. Nothing can pass below it.
/// </summary>
public sealed record Deck(Vector2 From, Vector2 To, float HalfWidth)
{
    /// <summary>Height above the ground of an end that rests on it.</summary>
    private const float Thickness = 0.12f;

    /// <summary>Height of the first end above the sea. If null, it rests on the ground.</summary>
    public float? FromLevel { get; init; }

    public float? ToLevel { get; init; }

    /// <summary>Height of both ends.</summary>
    public float? Level
    {
        get => FromLevel;
        init => FromLevel = ToLevel = value;
    }

    /// <summary>How much higher the middle is than the ends; negative if the deck sags.</summary>
    public float Rise { get; init; }

    /// <summary>A horizontal floor between two corners.</summary>
    public static Deck Floor(Vector2 min, Vector2 max, float level)
    {
        var middle = (min + max) / 2;
        return new Deck(middle with { Y = min.Y }, middle with { Y = max.Y }, (max.X - min.X) / 2) { Level = level };
    }

    /// <summary>A point on the deck: from 0 to 1 along it, and from -1 to 1 across.</summary>
    public Vector2 At(float along, float across = 0)
    {
        var direction = To - From;
        return From + direction * along + new Vector2(direction.Y, -direction.X) / direction.Length() * across * HalfWidth;
    }

    /// <summary>Distance from the edge; positive on the deck.</summary>
    public float DistanceInside(Vector2 point)
    {
        var (along, aside, length) = PositionOn(point);
        return MathF.Min(HalfWidth - MathF.Abs(aside), MathF.Min(along, length - along));
    }

    /// <param name="ground">Heights of the ground that the ends rest on.</param>
    public float HeightAt(Vector2 point, GridField ground)
    {
        var (along, _, length) = PositionOn(point);
        var t = Math.Clamp(along / length, 0, 1);
        var from = FromLevel ?? ground.At(From.X, From.Y) + Thickness;
        var to = ToLevel ?? ground.At(To.X, To.Y) + Thickness;

        // The rise follows a parabola, which is 0 at both ends.
        return float.Lerp(from, to, t) + 4 * t * (1 - t) * Rise;
    }

    private (float Along, float Aside, float Length) PositionOn(Vector2 point)
    {
        var direction = To - From;
        var offset = point - From;
        var length = direction.Length();
        direction /= length;
        return (Vector2.Dot(offset, direction), offset.X * direction.Y - offset.Y * direction.X, length);
    }
}
