using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// A low bed of flowers in the place of a building that makes room for the view: one sees where nobody can pass, and
/// nothing that would need a roof.
/// </summary>
public static class FlowerPatch
{
    /// <summary>Units: eaves and beams above it bar nobody's way.</summary>
    private const float Belt = 1.1f;

    /// <summary>Units from one row to the next, and from one flower to the next.</summary>
    private const float Row = 0.5f, Gap = 0.5f;

    private const float Rim = 0.5f;

    /// <summary>Of <see cref="Blossoms.Flower"/>, a few side by side.</summary>
    private static readonly int[] Kinds = [0, 2, 1, 4];

    public static Mesh Of(Mesh building)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var vertex in building.Vertices)
        {
            var place = new Vector2(vertex.Position.X, vertex.Position.Z);
            if (vertex.Position.Y < Belt)
                (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
        }

        var (middle, size) = ((low + high) / 2, high - low);
        return Bed(size.X, size.Y).At(middle.X, 0, middle.Y).ToMesh($"{building.Name}, flowers instead");
    }

    private static Shape Bed(float wide, float deep)
    {
        var bed = new Shape
        {
            Loft(0.2f, (wide, deep, 0), (wide - 0.1f, deep - 0.1f, 0.16f), (wide - 0.34f, deep - 0.34f, 0.2f))
                .Paint((_, normal) => normal.Y > 0.8f ? Foliage.Fresh.Shade(0.85f) : Palette.Stone),
        };
        var (rows, columns) = ((int)((deep - Rim) / Row), (int)((wide - Rim) / Gap));
        for (var row = 0; row < rows; row++)
        {
            for (var i = 0; i < columns; i++)
            {
                var aside = (i + 0.5f * (row % 2) + 0.25f - columns / 2f) * Gap;
                bed.Add(Blossoms.Flower(Kinds[(row / 2 + i / 3) % Kinds.Length], 0.2f + 0.06f * ((i + row) % 3), 1.5f)
                    .At(aside, 0.18f, (row + 0.5f + 0.2f * (i % 2) - rows / 2f) * Row));
            }
        }

        return bed;
    }
}
