using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Ember Cove: a castle in a small volcano.</summary>
public static class CraterKeeps
{
    public static readonly Color Low = Color.Hex("#3B2F52");
    public static readonly Color High = Color.Hex("#70629A");
    public static readonly Color Ash = Color.Hex("#9F8FBC");
    private static readonly Color Wall = Color.Hex("#6A5C84");

    /// <summary>Outline of the volcano, from the bottom to the top.</summary>
    private static readonly (float Radius, float Height)[] Slope =
        [(5.5f, -0.6f), (5, 0.3f), (4.15f, 1.6f), (3.3f, 2.9f), (2.65f, 3.9f), (2.35f, 4.35f)];

    /// <summary>The volcano with the buildings that the raiders have added.</summary>
    public static Shape CraterKeep()
    {
        var roof = Color.Hex("#C63A30");
        var light = Color.Hex("#FFC24A");
        var cone = Lathe(15, [.. Slope, (1.95f, 4.1f), (1.8f, 3.5f)]).Open(0, 1, 0).Jitter(0.2f, 5).Flat()
            .Paint(GetRockColor).Mottle(0.09f);
        return
        [
            cone,
            KeepParts.KeepGate(Wall, Color.Hex("#FF9A3C")).At(0, 0, 4.35f),
            KeepParts.RoundTower(Wall, roof, light, 1.05f, 3, 1.7f).At(4.1f, 0, 2.9f).BothSides(),
            KeepParts.RoundTower(Wall, roof, light, 0.8f, 3.4f, 1.4f).At(4.3f, 0, -1.4f).BothSides(),
            // Houses that hang on the slope, and a gallery between them.
            new Shape
            {
                Box(1.7f, 1.1f, 1.5f, 0.05f).Paint(Wall, Wall.Shade(1.3f)),
                Roofs.HipRoof(1.7f, 0.95f, 1.5f, 0.35f, 3).Up(1.1f).Shingled(roof),
                Parts.Window(0.45f, 0.45f).At(0, 0.35f, 0.76f),
            }.Turn(28).At(1.75f, 2.5f, 2.5f).BothSides(),
            Box(2.2f, 0.16f, 0.9f, 0.03f).At(0, 3, 3.1f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#C98B5C")),
            Parts.Banner(Palette.Crimson, 0.9f, 1.4f).At(2.5f, 2.1f, 4.4f).BothSides(),
        ];
    }

    /// <summary>The glowing parts: the crater, and two streams of lava that run down to the moat.</summary>
    public static Shape CraterGlow()
    {
        var glow = new Shape
        {
            Lathe(12, (2, 3.85f), (1.1f, 3.95f), (0, 4)).Open(0, -1, 0)
                .Paint((point, _) => Color.Lerp(Color.Hex("#FFE88A"), Color.Hex("#FF6A1A"),
                    new Vector2(point.X, point.Z).Length() / 2)),
        };

        foreach (var side in (int[])[-1, 1])
            glow.Add(LavaStream(side));
        return glow;
    }

    private static Color GetRockColor(Vector3 point, Vector3 normal)
    {
        // The edge of the crater.
        if (point.Y > 3.9f)
            return Color.Hex("#B4513C");

        // Ash lies where the slope is gentle.
        var topColor = normal.Y > 0.62f ? Ash : High;
        return Color.Lerp(Low, topColor, Math.Clamp(0.25f + point.Y / 4, 0, 1));
    }

    /// <summary>A stream from the crater to the foot of the volcano, which is brighter in the middle.</summary>
    /// <param name="side">-1 or 1.</param>
    private static Shape LavaStream(int side)
    {
        const int rows = 10;
        var stream = new Shape();
        for (var row = 0; row <= rows; row++)
        {
            var height = 4.45f - 4.6f * row / rows;
            var angle = side * (0.86f + 0.07f * MathF.Sin(row * 1.3f));
            var width = (0.3f + 0.045f * row) / GetRadius(height);
            foreach (var across in (float[])[-1, 0, 1])
            {
                var (sin, cos) = MathF.SinCos(angle + across * width);
                var distance = GetRadius(height) + (across == 0 ? 0.34f : 0.1f);
                stream.AddPoint(new(sin * distance, height, cos * distance));
            }
        }

        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < 2; column++)
            {
                var corner = row * 3 + column;
                stream.AddQuad(corner, corner + 3, corner + 4, corner + 1, crease: 80);
            }
        }

        var middle = new HashSet<Vector3>(Enumerable.Range(0, rows + 1).Select(row => stream.Points[row * 3 + 1]));
        return stream.Paint((point, _) => middle.Contains(point) ? Color.Hex("#FFD04A") : Color.Hex("#E8431C"));
    }

    /// <summary>Returns the radius of the volcano at this height.</summary>
    private static float GetRadius(float height)
    {
        for (var i = 0; i + 1 < Slope.Length; i++)
        {
            var lower = Slope[i];
            var upper = Slope[i + 1];
            if (height > upper.Height)
                continue;

            var fraction = (height - lower.Height) / (upper.Height - lower.Height);
            return float.Lerp(lower.Radius, upper.Radius, fraction);
        }

        return Slope[^1].Radius;
    }
}
