using Engine.Drawing;

namespace Engine.Ui;

/// <summary>
/// A vector icon such as an arrow or a star, sharp at every size. It is defined by its signed distance function, which
/// is negative inside, over a square from -1 to 1. Compose it with <see cref="Shapes2D"/>.
/// </summary>
public sealed class VectorIcon(string name, Func<Vector2, float> distance) : Picture(width: 64, height: 64)
{
    public string Name { get; } = name;

    public float Distance(Vector2 point) => distance(point);
}
