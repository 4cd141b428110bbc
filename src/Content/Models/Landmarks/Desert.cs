using Content.Models.Raiders;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>What an ancient people has left in the sand.</summary>
public static class Desert
{
    private static readonly Color Low = TempleKeeps.Low;
    private static readonly Color High = TempleKeeps.High;

    /// <summary>A stone needle with a golden tip, 6 units high.</summary>
    public static Mesh Obelisk => Once("Obelisk", static () =>
    [
        Loft(0.05f, (1.9f, 1.9f, -0.4f), (1.8f, 1.8f, 0.4f)).Paint(Low, High.Shade(0.9f)),
        Loft(0.04f, (1.16f, 1.16f, 0.4f), (0.78f, 0.78f, 5.1f)).Paint(Low, High),
        Signs(0.5f, 7), Tip().Up(5.1f),
    ]);

    /// <summary>The part of another obelisk that still stands.</summary>
    public static Mesh BrokenObelisk => Once("Broken obelisk", static () =>
    [
        Loft(0.05f, (1.9f, 1.9f, -0.4f), (1.8f, 1.8f, 0.4f)).Paint(Low, High.Shade(0.9f)),
        Loft(0.04f, (1.16f, 1.16f, 0.4f), (1, 1, 2.4f))
            .Warp(static point => point.Y > 2 ? point with { Y = 2.2f + 0.5f * point.X } : point).Paint(Low, High),
        Signs(0.5f, 2),
    ]);

    /// <summary>The part that has fallen down, along X.</summary>
    public static Mesh FallenObelisk => Once("Fallen obelisk", static () => new Shape
    {
        Loft(0.04f, (0.98f, 0.98f, 0), (0.78f, 0.78f, 2.6f)).Paint(High.Shade(0.8f), High), Signs(0.1f, 3, 0.44f),
        Tip().Up(2.6f),
    }.Turn(0, 0, -90).Turn(24, 0, 0).Up(0.32f));

    private static Shape Tip() =>
        Loft(0, (0.8f, 0.8f, 0), (0, 0, 0.85f)).Paint(Palette.Gold.Shade(0.85f), Color.Hex("#FFE9A0"));

    /// <summary>Rows of weathered inscriptions on all four sides.</summary>
    private static Shape Signs(float from, int count, float distance = 0.56f)
    {
        var signs = new Shape();
        for (var row = 0; row < count; row++)
        {
            var up = from + 0.25f + row * 0.6f;
            var isWide = row % 2 == 0;
            signs.Add(Panel(isWide ? 0.46f : 0.2f, isWide ? 0.16f : 0.32f).At(0, up, distance - 0.04f * (up - from) + 0.02f)
                .Around(4).Paint(row % 3 == 1 ? TempleKeeps.Tile : Low.Shade(0.72f)));
        }

        return signs;
    }

    /// <summary>The guardian of the stairs. It is 3.4 units high and faces Z.</summary>
    public static Mesh Cat => Once("Stone cat", static () =>
    {
        var stone = new Shape
        {
            // The body, the hind legs and the front legs with their paws.
            Lathe(11, (0.78f, 0.3f), (0.84f, 0.75f), (0.62f, 1.45f), (0.42f, 2.1f)).Smooth().Scale(0.92f, 1, 1.12f),
            Ball(0.62f, 10, 6).Scale(0.7f, 0.9f, 1.1f).At(0.5f, 0.78f, -0.3f).BothSides(),
            Tube(7, (new(0.26f, 1.5f, 0.5f), 0.2f), (new(0.27f, 0.5f, 0.86f), 0.19f)).BothSides(),
            Ball(0.26f, 8, 5).Scale(0.9f, 0.7f, 1.3f).At(0.27f, 0.46f, 0.98f).BothSides(),
            // Head, muzzle and ears.
            Ball(0.56f, 12, 7).Scale(1.1f, 0.9f, 0.96f).At(0, 2.42f, 0.2f),
            Ball(0.24f, 8, 5).Scale(1.2f, 0.8f, 0.9f).At(0, 2.28f, 0.64f),
            Lathe(4, (0.25f, 0), (0, 0.62f)).Turn(0, 45, -14).At(0.34f, 2.74f, 0.12f).BothSides(),
            // The tail.
            Tube(6, (new(0.2f, 0.42f, -0.95f), 0.15f), (new(0.95f, 0.42f, -0.6f), 0.15f), (new(1, 0.44f, 0.3f), 0.12f)),
        };
        return
        [
            stone.Paint((point, normal) => Color.Lerp(Low.Shade(0.86f), High,
                Math.Clamp(0.2f + point.Y / 3.6f + 0.25f * normal.Y, 0, 1))),
            // The base.
            Loft(0.06f, (2.3f, 2.7f, -0.5f), (2.2f, 2.6f, 0.34f)).Paint(Low, High),
            // A golden collar, the eyes and the nose.
            Ring(0.44f, 0.12f, 14, 5).Turn(78, 0, 0).At(0, 2, 0.1f).Paint(Palette.Gold),
            Icosphere(0.13f).Scale(1.25f, 0.8f, 0.5f).Turn(0, 14, 0).At(0.24f, 2.5f, 0.68f).BothSides()
                .Paint(TempleKeeps.Tile.Shade(1.5f)),
            Icosphere(0.07f).At(0, 2.36f, 0.86f).Paint(Palette.DarkCrimson),
        ];
    });
}
