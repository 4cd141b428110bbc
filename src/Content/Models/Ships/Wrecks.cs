using static Content.Models.Baked;
using static Content.Models.Ships.Hulls;
using static Engine.Modelling.Shapes;

namespace Content.Models.Ships;

/// <summary>A ship that has been washed ashore.</summary>
public static class Wrecks
{
    public static readonly Color Bleached = Color.Hex("#D9B78E");
    private static readonly Color Weathered = Color.Hex("#9C7660");

    private static readonly Rib[] WreckRibs =
    [
        new(-5.4f, 0.9f, 0.5f, 2.6f), new(-4.2f, 1.6f, 0.15f, 2.3f), new(-2.8f, 2.1f, 0, 2.1f), new(-1.4f, 2.35f, 0, 2),
        new(0, 2.4f, 0, 2), new(1.4f, 2.3f, 0, 2.1f), new(2.8f, 2, 0.05f, 2.3f),
        new(4.1f, 1.4f, 0.25f, 2.6f), new(5.3f, 0.6f, 0.7f, 3.1f), new(6, 0.1f, 1.3f, 3.6f),
    ];

    /// <summary>A stranded ship along X, with its bow ahead: bare ribs above the remaining planks.</summary>
    public static Mesh Wreck => Once("Wreck", () =>
    {
        var wreck = Planked(WreckRibs, 5, static (rib, row, side) =>
        {
            // One side has a hole in the middle.
            var missingRows = rib is > 2 and < 6 && side > 0 ? 1.2f : 0;
            var remainingRows = 1.5f + 3.3f * SeededRandom.At(rib, 0, side, 12) - missingRows;
            if (row > remainingRows)
                return null;

            var color = row % 2 == 0 ? Bleached : Bleached.Shade(0.84f);
            return color.Shade(0.9f + 0.16f * SeededRandom.At(rib, row, side, 4));
        });

        for (var rib = 0; rib < WreckRibs.Length - 1; rib++)
        {
            foreach (var side in (int[])[-1, 1])
                wreck.Add(BareRib(rib, side));
        }

        // The keel and the stem, which curls back at its end.
        wreck.Add(Tube(7, (new(-5.6f, 0.5f, 0), 0.24f), (new(-2, 0, 0), 0.28f), (new(3, 0, 0), 0.28f),
            (new(5.4f, 0.8f, 0), 0.28f), (new(6.6f, 2.4f, 0), 0.27f), (new(7, 4.4f, 0), 0.22f),
            (new(6.8f, 5, 0), 0.18f), (new(6.35f, 5.25f, 0), 0.13f), (new(6, 5.05f, 0), 0.02f))
            .Paint(Weathered, Color.Hex("#FBE6C2")));

        // The mast has broken off; a rag of the sail hangs from its yard.
        wreck.Add(Tube(7, (new(0.6f, 0, 0), 0.27f), (new(0.9f, 2.6f, -0.3f), 0.23f), (new(1.05f, 3.9f, -0.5f), 0.2f),
            (new(1.25f, 4.5f, -0.65f), 0.01f))
            .Paint(Weathered, Bleached));
        wreck.Add(Tube(5, (new(-1.4f, 3.3f, -0.9f), 0.09f), (new(3.4f, 3.9f, -0.1f), 0.09f))
            .Paint(Weathered, Bleached));
        wreck.Add(Rag());
        return wreck;
    }, Finish.Loose);

    /// <summary>A rib that sticks out above the planks and bends inwards.</summary>
    private static Shape BareRib(int rib, int side)
    {
        // Relative to the height of the rail.
        var length = 1.25f + 0.55f * SeededRandom.At(rib, side, 0, 9);
        var path = new (Vector3, float)[7];
        for (var step = 0; step < 7; step++)
        {
            var t = length * step / 6;
            var rise = t > 1 ? (t - 1) * 0.5f : 0;
            var bend = t > 1.2f ? -side * (t - 1.2f) * 1.6f : 0;
            var radius = step switch { 6 => 0.01f, 5 => 0.12f, _ => 0.19f };
            path[step] = (PointAt(WreckRibs[rib], t, -0.12f, side) + new Vector3(0, rise, bend), radius);
        }

        return Tube(6, path).Paint((point, _) =>
            Color.Lerp(Weathered, Color.Hex("#FBE6C2"), Math.Clamp(point.Y / 3.2f, 0, 1)));
    }

    /// <summary>What is left of the sail, in stripes between threads of different lengths.</summary>
    private static Shape Rag()
    {
        (float X, float Length)[] threads =
            [(-1.2f, 1.2f), (-0.5f, 2), (0.1f, 1.3f), (0.8f, 2.2f), (1.5f, 1.6f), (2.2f, 2.3f), (2.9f, 1.1f)];
        var points = new List<Vector3>();
        foreach (var (x, length) in threads)
        {
            // The upper edge follows the yard, which is slanted.
            var t = (x + 1.4f) / 4.8f;
            var top = new Vector3(x, 3.3f + 0.6f * t, -0.9f + 0.8f * t);
            points.Add(top);
            points.Add(top + new Vector3(0, -length * 0.5f, 0.42f));
            points.Add(top + new Vector3(0.1f, -length, 0.3f));
        }

        var rag = new Shape();
        for (var strip = 0; strip + 1 < threads.Length; strip++)
        {
            for (var row = 0; row < 2; row++)
            {
                var corner = strip * 3 + row;
                var piece = new Shape();
                foreach (var point in (int[])[corner, corner + 1, corner + 4, corner + 3])
                    piece.AddPoint(points[point]);
                piece.AddQuad(0, 1, 2, 3, crease: 80);
                piece.AddQuad(3, 2, 1, 0, crease: 80);
                rag.Add(piece.Paint(strip % 2 == 0 ? Palette.Crimson : Color.Hex("#FFF1D6")));
            }
        }

        return rag;
    }

    /// <summary>The rest of the mast, which lies on the sand along X, with the sail still attached.</summary>
    public static Mesh Mast => Once("Fallen mast", () =>
    {
        var mast = new Shape
        {
            Tube(7, (new(-2.5f, 0.1f, 0), 0.23f), (new(0.4f, 0.2f, 0.1f), 0.2f), (new(2.6f, 0.12f, 0), 0.13f))
                .Paint(Weathered, Bleached),
            Tube(5, (new(0.9f, 0.3f, -1.7f), 0.09f), (new(1.2f, 0.4f, 0), 0.1f), (new(1.4f, 0.16f, 1.8f), 0.09f))
                .Paint(Weathered, Bleached),
        };

        for (var strip = 0; strip < 6; strip++)
        {
            var cloth = new Shape();
            for (var row = 0; row < 4; row++)
            {
                foreach (var z in (float[])[strip * 0.56f - 1.68f, strip * 0.56f - 1.12f])
                {
                    // The cloth lies in folds, and its last edge is below the sand.
                    var fold = row == 3 ? -0.05f : 0.1f + 0.13f * MathF.Sin(row * 2.4f + z * 2.1f);
                    cloth.AddPoint(new(1.1f - row * 0.74f - 0.12f * MathF.Sin(z * 3), row == 0 ? 0.34f : fold, z));
                }
            }

            for (var row = 0; row < 3; row++)
                cloth.AddQuad(row * 2 + 2, row * 2 + 3, row * 2 + 1, row * 2, crease: 80);
            mast.Add(cloth.Paint(strip % 2 == 0 ? Palette.Crimson : Color.Hex("#FFF1D6")));
        }

        return mast;
    }, Finish.Loose);
}
