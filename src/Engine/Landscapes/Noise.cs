using System.Numerics;
using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Soft chance over the ground plan, from -1 to 1.</summary>
public static class Noise
{
    /// <param name="size">Units from one hump to the next.</param>
    public static float At(Vector2 point, float size, int seed)
    {
        var place = point / size;
        var (x, z) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
        var (u, v) = (Ease(place.X - x), Ease(place.Y - z));
        var south = Node(x, z) + (Node(x + 1, z) - Node(x, z)) * u;
        var north = Node(x, z + 1) + (Node(x + 1, z + 1) - Node(x, z + 1)) * u;
        return 2 * (south + (north - south) * v) - 1;

        float Node(int nodeX, int nodeZ) => Chance.At(nodeX, 0, nodeZ, seed);

        static float Ease(float t) => t * t * (3 - 2 * t);
    }
}
