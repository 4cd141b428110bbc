using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The terrace of the castle garden, and the stairs that lead up to it.</summary>
public static class CastleTerrace
{
    public const float WallHeight = 0.94f;

    /// <summary>
    /// A dry stone wall along X that supports the terrace. Its front faces -Z, and flowers hang over some of its
    /// variants.
    /// </summary>
    public static readonly StagedModel Wall = new("Terrace wall", 0, 4, WallShape);

    /// <summary>The steps up to the castle, between two low walls with bowls of flowers.</summary>
    public static Mesh Stairs => field ??= StairsShape().ToMesh("Castle stairs");

    private static readonly Color[] Blocks = [Color.Hex("#E3CFA8"), Color.Hex("#D3BD97"), Color.Hex("#EEDDBB"),
        Color.Hex("#C9B49A")];

    private static Shape WallShape(int kind)
    {
        var wall = new Shape
        {
            Box(1.72f, 1.2f, 0.34f, 0).Open(0, 0, 1).Open(0, 1, 0).At(0, -0.3f, 0.05f)
                .Paint(Color.Hex("#B7A182"), Color.Hex("#CBB592")),
        };

        for (var row = 0; row < 3; row++)
        {
            var x = -0.86f;
            for (var stone = 0; x < 0.8f; stone++)
            {
                var width = MathF.Min(0.42f + 0.3f * SeededRandom.At(stone, row, kind, 3), 0.86f - x);

                // Nearly flat: from the side, deeper joints would look like rows of dots.
                wall.Add(Box(width - 0.04f, 0.27f, 0.1f, 0).Open(0, 0, 1).Open(0, -1, 0)
                    .At(x + width / 2, -0.02f + row * 0.3f, -0.1f)
                    .Paint(Blocks[(int)(SeededRandom.At(stone, row, kind, 5) * 3.99f)]));
                x += width;
            }
        }

        // The coping.
        wall.Add(Box(1.77f, 0.14f, 0.56f, 0).Open(0, -1, 0).Open(1, 0, 0).Up(0.87f)
            .Paint(Color.Hex("#E2D0AC"), Color.Hex("#FBF0D6")));

        // Hides the joint with the next wall, at any angle.
        wall.Add(Box(0.5f, 1.24f, 0.5f, 0).Open(0, 1, 0).Open(0, -1, 0).At(0.86f, -0.3f, 0)
            .Paint(Color.Hex("#B7A182"), Color.Hex("#E3CFA8")));
        wall.Add(Box(0.66f, 0.14f, 0.66f, 0).Open(0, -1, 0).At(0.86f, 0.94f, 0)
            .Paint(Color.Hex("#E2D0AC"), Color.Hex("#FBF0D6")));

        // A bush that hangs over the wall, with blossoms at the front.
        if (kind % 2 == 1)
        {
            wall.Add(Foliage.Crown([new(-0.3f, 1.04f, 0.1f, 0.26f), new(0.1f, 1.02f, 0, 0.24f)], Foliage.Deep,
                Foliage.Fresh, 9, kind));
            for (var blossom = 0; blossom < 7; blossom++)
            {
                wall.Add(Lathe(5, (0.085f, 0), (0, 0.07f)).Open(0, -1, 0).Turn(-38, 0, 0)
                    .At(-0.48f + 0.11f * blossom, 1.22f - 0.09f * (blossom % 3), -0.12f - 0.06f * (blossom % 3))
                    .Paint(Blossoms.Colors(kind == 1 ? 0 : 5).Petals));
            }
        }

        return wall;
    }

    private static Shape StairsShape()
    {
        var stairs = new Shape();
        for (var step = 0; step < 5; step++)
        {
            stairs.Add(Box(3.5f, 0.21f, 0.42f, 0.035f).Open(0, -1, 0).At(0, step * 0.2f, step * 0.36f)
                .Paint((_, normal) => normal.Y > 0.8f
                    ? Color.Hex("#FBEFD4").Shade(0.97f + 0.03f * (step % 2))
                    : Color.Hex("#D2BC98")));
        }

        // The low walls and the bowls on them.
        stairs.Add(new Shape
        {
            Box(0.5f, 1.5f, 1.9f, 0.05f).At(1.95f, -0.3f, 0.85f).Paint(Color.Hex("#CDB692"), Color.Hex("#F3E4C4")),
            Box(0.62f, 0.16f, 2, 0.03f).At(1.95f, 1.16f, 0.85f).Paint(Color.Hex("#FBF0D6")),
            Lathe(8, (0.16f, 1.3f), (0.34f, 1.55f), (0.36f, 1.66f), (0.28f, 1.62f)).At(1.95f, 0, 0.2f)
                .Paint(Palette.Blue.Shade(0.85f), Palette.Blue),
            Lathe(8, (0.37f, 1.58f), (0.37f, 1.68f)).Open(0, 1, 0).Open(0, -1, 0).At(1.95f, 0, 0.2f)
                .Paint(Palette.Gold),
        }.BothSides());
        stairs.Add(Blossoms.Flowers(10, 0.3f, 4, 0, 1).Scale(1, 0.8f, 1).At(1.95f, 1.58f, 0.2f))
            .Add(Blossoms.Flowers(10, 0.3f, 4, 0, 1).Scale(1, 0.8f, 1).At(-1.95f, 1.58f, 0.2f));
        return stairs;
    }

    /// <summary>A tall pole with a long flag, for both sides of a gate.</summary>
    public static Mesh Standard => field ??= new Shape
    {
        // The foot, the pole and its tip.
        Lathe(8, (0.42f, 0), (0.36f, 0.3f), (0.2f, 0.34f)).Paint(Color.Hex("#D9C7A6"), Color.Hex("#F6EAD0")),
        Lathe(6, (0.08f, 0.3f), (0.06f, 3.5f)).Paint(Palette.DarkWood, Palette.Wood),
        Lathe(4, (0.05f, 0), (0.15f, 0.16f), (0, 0.5f)).Up(3.45f).Paint(Palette.Gold),
        // The flag on its rod.
        Cylinder(0.05f, 1.2f, 5, 0).Turn(0, 0, 90).At(0.6f, 3.3f, 0.08f).Paint(Palette.Gold),
        Cloth(0.95f, 1.9f).At(0, 3.28f, 0.12f),
    }.ToMesh("Standard");

    /// <summary>A banner with soft folds that faces +Z.</summary>
    private static Shape Cloth(float width, float height)
    {
        var cloth = new Shape();

        // The lower corners hang down further than the middle.
        for (var row = 0; row <= 4; row++)
        {
            var down = row / 4f;
            for (var column = 0; column < 3; column++)
            {
                cloth.AddPoint(new((column - 1) * width / 2, -down * height + (row == 4 && column != 1 ? -0.25f : 0),
                    0.12f * MathF.Sin(down * 4.2f)));
            }
        }

        // Both sides are visible.
        for (var row = 0; row < 4; row++)
        {
            for (var column = 0; column < 2; column++)
            {
                var corner = row * 3 + column;
                cloth.AddQuad(corner + 3, corner + 4, corner + 1, corner, crease: 80);
                cloth.AddQuad(corner, corner + 1, corner + 4, corner + 3, crease: 80);
            }
        }

        return
        [
            cloth.Paint(Palette.Blue.Shade(0.86f), Palette.Blue.Shade(1.12f)),
            Panel(width * 0.46f, width * 0.46f).Up(-width * 0.23f).Turn(0, 0, 45).At(0, -height * 0.45f, 0.17f)
                .Paint(Palette.Gold),
            Box(width, 0.12f, 0.05f, 0).At(0, -0.2f, 0.06f).Paint(Palette.Gold),
        ];
    }
}
