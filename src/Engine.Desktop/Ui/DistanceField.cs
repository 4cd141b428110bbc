namespace Engine.Desktop.Ui;

/// <summary>
/// Computes signed distance fields. Letters drawn from them are sharp at any size and can have outlines of any width.
/// </summary>
internal static class DistanceField
{
    private const float Far = 1e10f;

    /// <summary>
    /// Distance transform: replaces each value by the lowest sum of any value and the squared distance to it. If all values are
    /// 0 or very large, that is the squared distance to the nearest 0. Rows come first, then columns.
    /// </summary>
    public static void TransformToDistances(float[] grid, int width, int height)
    {
        var longest = Math.Max(width, height);
        var line = new float[longest];
        var result = new float[longest];
        var vertices = new int[longest];
        var borders = new float[longest + 1];
        for (var y = 0; y < height; y++)
        {
            grid.AsSpan(y * width, width).CopyTo(line);
            TransformLine(line, result, vertices, borders, width);
            result.AsSpan(0, width).CopyTo(grid.AsSpan(y * width));
        }

        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                line[y] = grid[y * width + x];
            TransformLine(line, result, vertices, borders, height);
            for (var y = 0; y < height; y++)
                grid[y * width + x] = result[y];
        }
    }

    /// <returns>Distances to the edge in pixels of the bitmap, positive inside.</returns>
    public static float[] FromBitmap(LetterBitmap bitmap, int margin)
    {
        var width = bitmap.Width + margin * 2;
        var height = bitmap.Height + margin * 2;
        var toInside = new float[width * height];
        var toOutside = new float[width * height];
        Array.Fill(toInside, Far);
        for (var y = 0; y < bitmap.Height; y++)
        {
            for (var x = 0; x < bitmap.Width; x++)
            {
                var pixel = (y + margin) * width + x + margin;
                var coverage = bitmap.Pixels[y * bitmap.Width + x] / 255f;
                if (coverage <= 0)
                    continue;

                // The coverage of a pixel tells where the edge passes through it.
                var offset = coverage - 0.5f;
                toInside[pixel] = offset >= 0 ? 0 : offset * offset;
                if (coverage >= 1)
                    toOutside[pixel] = Far;
                else if (offset > 0)
                    toOutside[pixel] = offset * offset;
            }
        }

        TransformToDistances(toInside, width, height);
        TransformToDistances(toOutside, width, height);
        var distances = new float[toInside.Length];
        for (var i = 0; i < distances.Length; i++)
            distances[i] = MathF.Sqrt(toOutside[i]) - MathF.Sqrt(toInside[i]);
        return distances;
    }

    /// <summary>Transforms one row or column: finds the lower envelope of the parabolas that start at its values.</summary>
    private static void TransformLine(float[] line, float[] result, int[] vertices, float[] borders, int count)
    {
        var lastVertex = 0;
        vertices[0] = 0;
        borders[0] = -Far;
        borders[1] = Far;

        for (var i = 1; i < count; i++)
        {
            var border = Intersect(line, vertices[lastVertex], i);
            while (border <= borders[lastVertex] && lastVertex > 0)
            {
                lastVertex--;
                border = Intersect(line, vertices[lastVertex], i);
            }

            if (border > borders[lastVertex])
                lastVertex++;
            vertices[lastVertex] = i;
            borders[lastVertex] = lastVertex == 0 ? -Far : border;
            borders[lastVertex + 1] = Far;
        }

        var parabola = 0;
        for (var i = 0; i < count; i++)
        {
            while (borders[parabola + 1] < i)
                parabola++;

            var offset = i - vertices[parabola];
            result[i] = offset * offset + line[vertices[parabola]];
        }
    }

    /// <summary>Returns where the parabolas that start at two values intersect.</summary>
    private static float Intersect(float[] line, int a, int b) =>
        (line[b] + (float)b * b - (line[a] + (float)a * a)) / (2 * (b - a));
}
