namespace Engine.Desktop.Ui;

/// <summary>
/// Finds for every point how far the edge of a shape is. Drawn from that, a letter is sharp at any size and can have an
/// outline of any width.
/// </summary>
internal static class DistanceField
{
    private const float Far = 1e10f;

    /// <summary>The squared distances of a grid become those to its nearest zero, rows first, then columns.</summary>
    public static void Spread(float[] grid, int width, int height)
    {
        var longest = Math.Max(width, height);
        var (line, found) = (new float[longest], new float[longest]);
        var (vertices, borders) = (new int[longest], new float[longest + 1]);
        for (var y = 0; y < height; y++)
        {
            grid.AsSpan(y * width, width).CopyTo(line);
            SpreadLine(line, found, vertices, borders, width);
            found.AsSpan(0, width).CopyTo(grid.AsSpan(y * width));
        }

        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                line[y] = grid[y * width + x];
            SpreadLine(line, found, vertices, borders, height);
            for (var y = 0; y < height; y++)
                grid[y * width + x] = found[y];
        }
    }

    /// <returns>Distances in pixels of the bitmap, positive inside.</returns>
    public static float[] FromBitmap(LetterBitmap bitmap, int rim)
    {
        var (width, height) = (bitmap.Width + rim * 2, bitmap.Height + rim * 2);
        var (toInside, toOutside) = (new float[width * height], new float[width * height]);
        Array.Fill(toInside, Far);
        for (var y = 0; y < bitmap.Height; y++)
        {
            for (var x = 0; x < bitmap.Width; x++)
            {
                var at = (y + rim) * width + x + rim;
                var cover = bitmap.Pixels[y * bitmap.Width + x] / 255f;
                if (cover <= 0)
                    continue;
                // Grey pixels tell where within them the edge passes.
                var off = cover - 0.5f;
                toInside[at] = off >= 0 ? 0 : off * off;
                toOutside[at] = cover >= 1 ? Far : off <= 0 ? 0 : off * off;
            }
        }

        Spread(toInside, width, height);
        Spread(toOutside, width, height);
        for (var i = 0; i < toInside.Length; i++)
            toOutside[i] = MathF.Sqrt(toOutside[i]) - MathF.Sqrt(toInside[i]);
        return toOutside;
    }

    /// <summary>The lower envelope of the parabolas that stand on the values of a line.</summary>
    private static void SpreadLine(float[] line, float[] found, int[] vertices, float[] borders, int count)
    {
        var last = 0;
        vertices[0] = 0;
        borders[0] = -Far;
        borders[1] = Far;
        for (var i = 1; i < count; i++)
        {
            var border = Meet(line, vertices[last], i);
            while (border <= borders[last] && last > 0)
                border = Meet(line, vertices[--last], i);
            if (border > borders[last])
                last++;
            vertices[last] = i;
            borders[last] = last == 0 ? -Far : border;
            borders[last + 1] = Far;
        }

        for (int i = 0, at = 0; i < count; i++)
        {
            while (borders[at + 1] < i)
                at++;
            var off = i - vertices[at];
            found[i] = off * off + line[vertices[at]];
        }
    }

    private static float Meet(float[] line, int a, int b) =>
        (line[b] + (float)b * b - (line[a] + (float)a * a)) / (2 * (b - a));
}
