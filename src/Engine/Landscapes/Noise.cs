using Engine.Modelling;

namespace Engine.Landscapes;

/// <summary>Smooth random values on the ground, from -1 to 1.</summary>
public static class Noise
{
    /// <param name="size">Distance from one bump to the next, in world units.</param>
    public static float At(Vector2 point, float size, int seed)
    {
        var cell = point / size;
        var x = (int)MathF.Floor(cell.X);
        var z = (int)MathF.Floor(cell.Y);
        var across = Weights(cell.X - x);
        var along = Weights(cell.Y - z);

        var sum = 0f;
        for (var j = 0; j < 3; j++)
        {
            for (var i = 0; i < 3; i++)
                sum += across[i] * along[j] * SeededRandom.At(x + i, 0, z + j, seed);
        }

        // The mean of nine random values is rarely far from the middle, so it is amplified.
        return Math.Clamp(3.2f * (sum - 0.5f), -1, 1);
    }

    /// <summary>Weights for three neighbouring values that change smoothly from cell to cell, so that bumps are round.</summary>
    internal static Vector3 Weights(float t) => new((1 - t) * (1 - t) / 2, 0.5f + t - t * t, t * t / 2);
}
