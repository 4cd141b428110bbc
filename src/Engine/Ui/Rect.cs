namespace Engine.Ui;

/// <summary>A rectangle with its origin at the bottom left.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height) : this(new Vector2(x, y), new Vector2(width, height))
    {
    }

    public Vector2 Max => Min + Size;

    public Vector2 Center => Min + Size / 2;

    public float Width => Size.X;

    public float Height => Size.Y;

    public bool IsEmpty => Size.X <= 0 || Size.Y <= 0;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X < Min.X + Size.X && point.Y < Min.Y + Size.Y;

    /// <summary>The point at a relative position in the rectangle, such as a <see cref="Side"/>.</summary>
    public Vector2 At(Vector2 fraction) => Min + Size * fraction;

    public Rect Inset(Margins margins)
    {
        var size = Size - new Vector2(margins.Width, margins.Height);
        return new Rect(Min + new Vector2(margins.Left, margins.Bottom), Vector2.Max(Vector2.Zero, size));
    }

    public Rect Overlap(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        var max = Vector2.Min(Max, other.Max);
        return new Rect(min, Vector2.Max(Vector2.Zero, max - min));
    }

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min, max - min);

    /// <summary>Ignores Z, which is the depth of points that were projected by a camera.</summary>
    public static Rect FromCorners(Vector3 min, Vector3 max) =>
        FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
}

public readonly record struct Margins(float Left, float Right, float Top, float Bottom)
{
    public Margins(float sides, float ends) : this(sides, sides, ends, ends)
    {
    }

    public float Width => Left + Right;

    public float Height => Top + Bottom;

    /// <summary>The left margin for axis 0, the top margin for axis 1.</summary>
    internal float Start(int axis) => axis == 0 ? Left : Top;

    internal float Along(int axis) => axis == 0 ? Width : Height;

    public static implicit operator Margins(float all) => new(all, all, all, all);
}
