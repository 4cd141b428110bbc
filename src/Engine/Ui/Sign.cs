using Engine.Drawing;

namespace Engine.Ui;

/// <summary>
/// A drawn sign such as an arrow or a star. It is a function that tells how far a point is from its edge, negative
/// inside, over a square from -1 to 1; so it is sharp at every size and can have an outline. Build them with
/// <see cref="Shapes2D"/>.
/// </summary>
public sealed class Sign(string name, Func<Vector2, float> distance) : Picture(64, 64)
{
    public string Name { get; } = name;

    public float Distance(Vector2 point) => distance(point);
}
