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
        var (across, along) = (Weights(place.X - x), Weights(place.Y - z));
        var sum = 0f;
        for (var j = 0; j < 3; j++)
        {
            for (var i = 0; i < 3; i++)
                sum += across[i] * along[j] * Chance.At(x + i, 0, z + j, seed);
        }

        // Means of nine chances rarely stray far from the middle.
        return Math.Clamp(3.2f * (sum - 0.5f), -1, 1);
    }

    /// <summary>Three neighbours melt into each other without a bend, so that humps are round.</summary>
    internal static Vector3 Weights(float t) => new((1 - t) * (1 - t) / 2, 0.5f + t - t * t, t * t / 2);
}
