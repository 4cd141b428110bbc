using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What one sees from above of a room whose walls end at the window sills: it looks lived in.</summary>
/// <param name="floor">Units from the ground.</param>
internal sealed class OpenRoom(float floor)
{
    /// <summary>Units from the ground to the floor of a house that stands on it: above its plinth.</summary>
    public const float Ground = 0.32f;

    /// <summary>Units from the ground, as for <see cref="Ground"/>: whatever is higher hides somebody.</summary>
    private const float Highest = 0.98f;

    private const float Thick = 0.2f, Board = 0.3f;

    /// <summary>Units: narrower are posts and chimneys, which nobody looks into.</summary>
    private const float Narrowest = 1;

    private static readonly Color Edge = Color.Hex("#F4DFB8");

    /// <summary>Units from the ground to where the walls are cut off.</summary>
    public float Sill { get; } = MathF.Min(floor + 0.42f, Highest);

    /// <param name="outline">Of its walls: X and -Z, against the clock.</param>
    public Shape In(Vector2[] outline)
    {
        var (low, high) = (outline.Aggregate(Vector2.Min), outline.Aggregate(Vector2.Max));
        var size = high - low;
        if (Outlines.Area(outline) < 0.003f)
            return [];
        if (MathF.Min(size.X, size.Y) < Narrowest)
            return Level(Card(outline), Sill).Paint(Edge);
        var inside = Outlines.Shrink(outline, Thick);
        var (wide, deep) = (size.X - 2 * Thick, size.Y - 2 * Thick);
        var isRound = Outlines.Area(outline) < 0.93f * size.X * size.Y;
        return
        [
            Walls(outline, inside),
            Level(Card(inside), floor).Paint(Palette.Wood.Shade(0.8f)),
            new Shape { isRound ? [] : Boards(wide, deep), Furniture(wide, deep) }
                .Scale(1, (Highest - floor) / (Highest - Ground), 1).At((low.X + high.X) / 2, floor, -(low.Y + high.Y) / 2),
        ];
    }

    private static Shape Level(Shape drawn, float height) => drawn.Turn(-90, 0, 0).Up(height);

    /// <summary>Their edge, which is as light as if they had just been sawn through, and their inner sides.</summary>
    private Shape Walls(Vector2[] outline, Vector2[] inside)
    {
        var (edge, sides) = (new Shape(), new Shape());
        for (var i = 0; i < outline.Length; i++)
        {
            var next = (i + 1) % outline.Length;
            edge.Quad(Point(edge, outline[i], Sill), Point(edge, outline[next], Sill), Point(edge, inside[next], Sill),
                Point(edge, inside[i], Sill));
            sides.Quad(Point(sides, inside[i], Sill), Point(sides, inside[next], Sill), Point(sides, inside[next], floor),
                Point(sides, inside[i], floor));
        }

        return [edge.Paint(Edge), sides.Paint(Palette.PaleWood, Palette.Plaster)];

        static int Point(Shape shape, Vector2 place, float height) => shape.Point(new Vector3(place.X, height, -place.Y));
    }

    private static Shape Boards(float wide, float deep)
    {
        var rows = Math.Max(1, (int)(deep / Board));
        var board = deep / rows;
        return Box(wide, 0.04f, board - 0.03f, 0).Open(0, -1, 0).At(0, 0, (board - deep) / 2).Repeat(rows, 0, 0, board)
            .Paint(Palette.Wood.Shade(1.1f)).Mottle(0.08f);
    }

    private static Shape Furniture(float wide, float deep)
    {
        var rug = Box(0.5f * wide, 0.03f, 0.5f * deep, 0).At(0, 0.04f, 0.1f * deep).Paint(Palette.Crimson);
        if (MathF.Min(wide, deep) < 1.6f)
            return rug;
        var (right, back) = (wide / 2, -deep / 2);
        return
        [
            rug,
            Box(0.5f * wide - 0.16f, 0.05f, 0.5f * deep - 0.16f, 0).At(0, 0.04f, 0.1f * deep).Paint(Palette.Linen),
            Bed().At(0.5f - right, 0.04f, back + 0.75f),
            Hearth().At(right - 0.55f, 0.04f, back + 0.25f),
            Table().At(0.1f * wide, 0.04f, 0.1f * deep),
        ];
    }

    private static Shape Bed() =>
    [
        Box(0.8f, 0.24f, 1.4f, 0).Paint(Palette.DarkWood),
        Box(0.8f, 0.48f, 0.1f, 0.03f).At(0, 0, -0.68f).Paint(Palette.DarkWood),
        Box(0.72f, 0.14f, 1.3f, 0.05f).Up(0.18f).Paint(Palette.Cloth),
        Box(0.78f, 0.16f, 0.85f, 0.05f).At(0, 0.2f, 0.24f).Paint(Palette.Blue),
        Box(0.5f, 0.14f, 0.28f, 0.05f).At(0, 0.28f, -0.44f).Paint(Color.White),
    ];

    private static Shape Hearth() =>
    [
        Box(0.9f, 0.46f, 0.5f, 0.04f).Paint(Palette.Rock),
        Panel(0.56f, 0.34f).At(0, 0.03f, 0.26f).Paint(Palette.Glass, Color.Hex("#FF8A2B").WithAlpha(0)),
        Cylinder(0.2f, 0.14f, 8).At(0, 0.46f, 0).Paint(Palette.DarkIron),
    ];

    private static Shape Table() =>
    [
        Box(0.2f, 0.28f, 0.2f, 0).Paint(Palette.DarkWood),
        Cylinder(0.42f, 0.08f).Up(0.28f).Paint(Palette.PaleWood),
        Lathe(6, (0.06f, 0), (0.1f, 0.12f), (0, 0.24f)).At(0.1f, 0.36f, 0).Paint(Palette.Gold, Palette.Glass),
        Cylinder(0.15f, 0.24f, 8).At(-0.1f, 0, 0.62f).Paint(Palette.Wood),
    ];
}
