using Content.Models.Landmarks;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Lantern Village: the hall in which its people used to meet.</summary>
public static class LanternKeeps
{
    private static readonly Color Wood = Color.Hex("#9A5F56");

    /// <summary>Half the width and depth of each floor, and the heights at which it starts and ends.</summary>
    private static readonly (float X, float Z, float Low, float High)[] Floors =
        [(3.7f, 2.7f, 0.3f, 2.1f), (2.6f, 1.9f, 2.1f, 3.9f), (1.6f, 1.2f, 3.9f, 5.3f)];

    /// <summary>A hall with three floors, each below a roof with upturned corners.</summary>
    public static Shape TieredHall()
    {
        var hall = new Shape
        {
            // A single body from the stilts to the top. Separate floors would hop with the roof when the castle is captured.
            Loft(0.1f, [(9.2f, 7, -1.4f), (9.2f, 7, 0.3f), .. Floors.SelectMany(static floor => new[]
                { (2 * floor.X, 2 * floor.Z, floor.Low), (2 * floor.X, 2 * floor.Z, floor.High) })])
                .Paint(static (point, _) => Color.Lerp(Wood.Shade(0.62f), Wood.Shade(1.25f), (point.Y + 0.4f) / 5)),
        };

        foreach (var (x, z, low, high) in Floors)
        {
            hall.Add(Eaves(x, z, high));
            hall.Add(Box(0.2f, high - low, 0.2f, 0).At(x, low, z).BothSides().Paint(Wood.Shade(0.55f)));
        }

        return
        [
            hall,
            Lathe(6, (0.12f, 0), (0.34f, 0.2f), (0.1f, 0.45f), (0.2f, 0.6f), (0, 1)).Up(6.3f).Paint(Palette.Gold),
            KeepParts.KeepGate(Wood, Color.Hex("#FFB04A")).Scale(0.95f, 0.8f, 1).At(0, 0, 3.4f),
            Parts.Banner(Palette.Crimson, 0.85f, 1.5f).At(2.5f, 2, 2.85f).BothSides(),
            // Two small houses beside it.
            new Shape
            {
                Loft(0.1f, (2.1f, 2.1f, -0.3f), (1.9f, 1.9f, 1.7f)).Paint(Wood.Shade(0.62f), Wood.Shade(1.15f)),
                Eaves(0.95f, 0.95f, 1.7f),
                Village.Pane(0.7f, 0.8f).At(0, 0.55f, 1),
                Lathe(5, (0.1f, 0), (0.18f, 0.14f), (0, 0.6f)).Up(2.75f).Paint(Palette.Gold),
            }.At(5.6f, 0, 2.3f).BothSides(),
        ];
    }

    /// <summary>
    /// The windows, and lanterns below the lower roofs. Nothing is attached to the parts that hop when the castle is
    /// captured, since this mesh doesn't move with them.
    /// </summary>
    public static Mesh Lights => Once("Tiered hall lights", static () =>
    {
        var lights = new Shape();
        foreach (var (x, z, low, _) in Floors)
        {
            var windows = (int)(x * 1.3f);
            for (var window = 0; window < windows; window++)
                lights.Add(Village.Pane(0.62f, 0.85f).At(0.5f + window * 0.85f, low + 0.5f, z + 0.04f).BothSides());
            lights.Add(Village.Pane(0.7f, 0.85f).Turn(90).At(x + 0.04f, low + 0.5f, 0).BothSides());
        }

        foreach (var (x, z, _, high) in Floors[..2])
            lights.Add(Village.Paper(1).Scale(1.3f).At(x + 0.75f, high + 0.2f, z + 0.7f).BothSides());
        return lights;
    }, Finish.Bright);

    /// <summary>A roof around the bottom of the next floor.</summary>
    private static Shape Eaves(float x, float z, float up)
    {
        var width = 2 * x + 2;
        var depth = 2 * z + 2;
        return Loft(0, (width - 0.4f, depth - 0.4f, -0.12f), (width, depth, 0), (width, depth, 0.14f),
            (width * 0.82f, depth * 0.82f, 0.36f), (width * 0.62f, depth * 0.6f, 0.72f), (width * 0.42f, depth * 0.36f, 1.2f))
            .Warp(point => point with
            {
                // The corners are turned up.
                Y = point.Y + up + 0.42f * MathF.Pow(MathF.Abs(point.X * point.Z) * 4 / (width * depth), 3),
            }).Paint((point, normal) => normal.Y < 0.3f && point.Y < up + 0.6f
                ? Palette.Gold.Shade(0.9f)
                : Color.Lerp(Palette.Crimson.Shade(1.12f), Palette.DarkCrimson, (point.Y - up) / 1.5f));
    }

    /// <summary>Posts with a curved beam above a jetty. It doesn't hide the units that fight there.</summary>
    public static Mesh Arch => Once("Lantern arch", static () =>
    [
        // Two posts and two beams.
        Lathe(8, (0.26f, -0.3f), (0.2f, 0.3f), (0.17f, 3.3f)).At(1.95f, 0, 0).BothSides()
            .Paint(Palette.DarkCrimson, Palette.Crimson),
        Tube(6, (new(-2.9f, 3.75f, 0), 0.16f), (new(-1.6f, 3.4f, 0), 0.2f), (new(1.6f, 3.4f, 0), 0.2f),
            (new(2.9f, 3.75f, 0), 0.16f)).Paint(Palette.Crimson, Palette.Gold),
        Box(4.3f, 0.2f, 0.2f, 0.03f).Up(2.7f).Paint(Palette.Crimson),
        KeepParts.Skull(1.05f).At(0, 2.5f, 0.2f),
    ]);
}
