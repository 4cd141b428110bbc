using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The texture for moving water: waves in red, a net of bright lines in green. It can be tiled.</summary>
internal static unsafe class Ripples
{
    private const int Size = 256;
    private const int Cells = 7;

    public static uint[] MakePixels()
    {
        var points = new Vector2[Cells * Cells];
        var random = new Random(7);
        for (var i = 0; i < points.Length; i++)
        {
            // Each cell contains one point, which isn't close to its border.
            var x = i % Cells + 0.12f + 0.76f * random.NextSingle();
            var y = i / Cells + 0.12f + 0.76f * random.NextSingle();
            points[i] = new Vector2(x, y) / Cells;
        }

        var pixels = new uint[Size * Size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var position = new Vector2(i % Size, i / Size) / Size;
            var waves = Wave(position, 1, 2, 0.3f) + Wave(position, -2, 1, 1.1f) + Wave(position, 3, 2, 2.9f)
                + 0.6f * Wave(position, -3, 4, 0.7f) + 0.5f * Wave(position, 5, -2, 4.2f);
            pixels[i] = Color.Pack(0.5f + 0.17f * waves, Net(points, position), 0, 1);
        }

        return pixels;
    }

    public static uint MakeTexture(uint[] pixels)
    {
        fixed (uint* data = pixels)
        {
            var texture = Rlgl.LoadTexture(data, Size, Size, PixelFormat.UncompressedR8G8B8A8, 1);
            int levels;
            Rlgl.GenTextureMipmaps(texture, Size, Size, PixelFormat.UncompressedR8G8B8A8, &levels);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR_MIP_NEAREST);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_REPEAT);
            Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_REPEAT);
            return texture;
        }
    }

    private static float Wave(Vector2 position, int x, int y, float phase) =>
        MathF.Sin((position.X * x + position.Y * y) * MathF.Tau + phase + MathF.Sin(position.Y * MathF.Tau + phase));

    /// <summary>Cellular noise, which is bright where the two nearest points are equally far away.</summary>
    private static float Net(Vector2[] points, Vector2 position)
    {
        var nearest = 9f;
        var second = 9f;
        var cellX = (int)(position.X * Cells);
        var cellY = (int)(position.Y * Cells);

        // The two nearest points are in the 5 x 5 cells around the position. The texture is tiled, so cells beyond its border
        // are those of the opposite side.
        for (var i = 0; i < 25; i++)
        {
            var x = cellX + i % 5 - 2;
            var y = cellY + i / 5 - 2;
            var column = (x + Cells) % Cells;
            var row = (y + Cells) % Cells;
            var point = points[row * Cells + column] + new Vector2(x - column, y - row) / Cells;
            var distance = Vector2.Distance(point, position) * Cells;
            if (distance < nearest)
                (nearest, second) = (distance, nearest);
            else
                second = MathF.Min(second, distance);
        }

        return Math.Clamp(1 - (second - nearest) * 3.2f, 0, 1);
    }
}
