using static Content.Models.Wilds.Greenery;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>An ancient tree in blossom.</summary>
public static class Wisteria
{
    public static readonly Color Bark = Color.Hex("#C2A088");
    private static readonly Color Deep = Color.Hex("#6A50D0");
    public static readonly Color Pale = Color.Hex("#E2CCFF");
    private static readonly Color Moss = Color.Hex("#7DBE58");
    private static readonly Color Leaf = Color.Hex("#A8D860");
    private static readonly Color Wood = Color.Hex("#C08A5C");

    /// <summary>Positions of the ends of its branches.</summary>
    private static readonly Vector3[] BranchEnds =
    [
        new(-31, 6.6f, -6), new(-24, 7, -8.4f), new(-18.4f, 7, -10), new(18.4f, 7.2f, -10), new(24, 7, -8.4f),
        new(31, 6.8f, -6),
    ];

    /// <summary>Radius of the trunk at this height.</summary>
    private static float TrunkRadius(float up) => 10.8f + 4 * MathF.Exp(-0.55f * up);

    /// <summary>The trunk up to the first branches. It is as wide as a castle, and its front faces south.</summary>
    public static Shape Trunk()
    {
        static float Ridge(float angle, float up) =>
            1 + 0.05f * MathF.Sin(angle * 13 + up * 0.4f) + 0.045f * MathF.Sin(angle * 5 - up * 0.3f + 1);

        var tree = new Shape
        {
            Lathe(60, [.. Enumerable.Range(0, 13).Select(static ring => (TrunkRadius(ring * 1.3f - 0.6f), ring * 1.3f - 0.6f))])
                .Warp(static point =>
                {
                    var ridge = Ridge(MathF.Atan2(point.X, point.Z), point.Y);
                    return new Vector3(point.X * ridge, point.Y, point.Z * ridge);
                }).Smooth(32).Paint(static (point, normal) =>
                {
                    var ridge = Ridge(MathF.Atan2(point.X, point.Z), point.Y);
                    var bark = Color.Lerp(Bark.Shade(0.6f), Bark.Shade(1.4f), Math.Clamp(0.45f + 7 * (ridge - 1), 0, 1));
                    return Color.Lerp(Moss, bark, Math.Clamp(point.Y / 2.4f + 0.2f, 0, 1));
                }).Mottle(0.06f),
        };

        foreach (var end in BranchEnds)
        {
            var direction = Vector3.Normalize(end with { Y = 0 });
            tree.Add(Tube(8, ((direction * 8) with { Y = 4.4f }, 2), ((direction * 13) with { Y = 6.4f }, 1.5f),
                (Vector3.Lerp(direction * 13, end, 0.5f) with { Y = end.Y + 0.4f }, 0.8f), (end, 0.3f))
                .Paint(Bark.Shade(0.7f), Bark.Shade(1.15f)));
        }

        return tree;
    }

    /// <summary>Steps that wind around the trunk, and lit windows in it.</summary>
    public static Shape StairsAndWindows()
    {
        var additions = new Shape();
        for (var number = 0; number < 34; number++)
        {
            var light = 0.95f + 0.2f * SeededRandom.At(number, 0, 0, 6);
            var step = new Shape
            {
                Box(0.86f, 0.15f, 2.1f, 0.03f).Paint(Wood.Shade(0.8f), Wood.Shade(light)),
            };

            // A post with a handrail.
            if (number % 3 == 0)
            {
                step.Add(Lathe(5, (0.09f, -0.5f), (0.08f, 0.85f), (0, 0.95f)).At(0, 0, -0.95f)
                    .Paint(Wood.Shade(0.6f), Wood));
                step.Add(Box(2.6f, 0.07f, 0.07f, 0).Turn(0, 0, 13).At(1.25f, 0.95f, -0.95f).Paint(Wood.Shade(1.2f)));
            }

            additions.Add(PlaceOnTrunk(step, -72 + number * 4, 0.9f + number * 0.18f, 0.6f));
        }

        // Lit windows in the trunk.
        ReadOnlySpan<(float Turn, float Up, float Size)> windows =
        [
            (-58, 3.9f, 0.8f), (-42, 5.9f, 0.62f), (-30, 3.4f, 0.7f), (38, 3, 0.85f), (52, 5.2f, 0.66f),
            (30, 5.2f, 0.6f), (68, 3.3f, 0.7f),
        ];
        foreach (var (turn, up, size) in windows)
        {
            additions.Add(PlaceOnTrunk(new Shape
            {
                Ring(size, 0.17f, 12, 5).Paint(Bark.Shade(0.55f), Bark.Shade(1.1f)),
                Cylinder(size, 0.1f, 12, 0).Turn(90, 0, 0).Paint(Color.Hex("#FF9C3C"), Color.Hex("#FFE48A")),
                Box(0.12f, size * 2, 0.16f, 0).At(0, -size, -0.06f).Paint(Wood.Shade(0.6f)),
                Box(size * 2, 0.12f, 0.16f, 0).At(0, -0.06f, -0.06f).Paint(Wood.Shade(0.6f)),
            }, turn, up, 0.45f));
        }

        return additions;

        // Degrees from the south, towards the east.
        static Shape PlaceOnTrunk(Shape part, float turn, float up, float distance) =>
            part.At(0, up, -distance - TrunkRadius(up)).Turn(-turn);
    }

    /// <summary>Everything that hangs from the branches.</summary>
    public static Shape Blossoms()
    {
        var blossoms = new Shape();
        for (var bough = 0; bough < BranchEnds.Length; bough++)
        {
            var end = BranchEnds[bough];
            for (var crown = 0; crown < 4; crown++)
            {
                var (sin, cos) = MathF.SinCos(crown * Spiral.GoldenAngle + bough);
                var position = end * (1 - 0.07f * crown) + new Vector3(sin * 1.5f, 0.6f, cos * 1.2f);
                blossoms.Add(TreeTop(1.9f + 0.3f * (crown % 2), crown, bough * 4 + crown)
                    .At(position with { Y = end.Y + 0.8f }));
                for (var cluster = 0; cluster < 7; cluster++)
                {
                    var random = SeededRandom.At(bough, crown, cluster, 5);
                    var (x, z) = MathF.SinCos(cluster * 0.9f + crown);
                    blossoms.Add(Cluster(1.1f + 1.7f * random)
                        .At(position.X + x * 1.7f, end.Y + 0.3f, position.Z + z * 1.5f));
                }
            }
        }

        // The treetop, which is visible from the sea and from the air: eight crowns in a ring, and one in the middle.
        for (var number = 0; number < 9; number++)
        {
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / 8);
            var distance = number == 8 ? 0 : 12.5f;
            var crown = new Shape
            {
                // No single leaves, since they would be as large as a house. Units next to the trunk are below these
                // crowns, which are open at the bottom and have to be closed.
                TreeTop(2.2f, number, number + 40, leaves: 0),
                Ball(2, 12, 6).Warp(static point => new Vector3(point.X, 0.35f * point.Y - 0.65f, point.Z)).Paint(Deep, Pale),
            };
            blossoms.Add(crown.Scale(4).At(sin * distance, number == 8 ? 21 : 16.5f, cos * distance));
        }

        return blossoms;
    }

    /// <summary>The whole tree at the size that it has on a map. It stands behind the origin.</summary>
    public static Shape FromAfar()
    {
        var tree = new Shape
        {
            Lathe(14, (5, -0.3f), (3.9f, 0.9f), (3.3f, 3), (3.2f, 6), (3.8f, 8.4f))
                .Paint(Bark.Shade(0.7f), Bark.Shade(1.2f)),
        };

        // The outer boughs are lower.
        for (var bough = 0; bough < 5; bough++)
        {
            var x = (bough - 2) * 2.5f;
            var up = 9.6f - 0.75f * Math.Abs(bough - 2);
            tree.Add(TreeTop(1.7f, bough, bough).Scale(1.6f).At(x, up, 0));
            tree.Add(Cluster(2.2f).At(x * 1.15f, up - 1, 1.6f).Repeat(2, 0.9f, 0.2f, 0.2f));
        }

        return tree.At(0, 0, -3.6f);
    }

    /// <summary>Every other crown has leaves instead of blossoms.</summary>
    private static Shape TreeTop(float radius, int number, int seed, int leaves = 24) =>
        Crown(radius, Deep.Shade(0.9f), number % 2 == 0 ? Pale : Leaf, seed, 0.65f, leaves);

    /// <summary>A cluster of blossoms that hangs down from the origin.</summary>
    private static Shape Cluster(float length) =>
        Lathe(6, (0, -length), (0.13f, -length * 0.8f), (0.22f, -length * 0.52f), (0.2f, -length * 0.5f),
            (0.34f, -length * 0.2f), (0.3f, 0.1f)).Open(0, 1, 0).Soft()
            .Paint((point, _) => Color.Lerp(Pale, Deep, Math.Clamp(-point.Y / length * 1.1f, 0, 1)));

    /// <summary>A root along a line, with moss on its upper side.</summary>
    public static Shape Root(IReadOnlyList<(Vector3 At, float Radius)> line, int seed) =>
        Tube(9, [.. line.Select((point, i) => (point.At, point.Radius * (1 + 0.09f * MathF.Sin(i * 1.9f + seed))))])
            .Smooth(48).Paint((point, normal) =>
                normal.Y > 0.5f && Noise.At(new(point.X, point.Z), 2.6f, seed) > 0.12f
                    ? Moss.Shade(0.84f)
                    : Color.Lerp(Bark.Shade(0.66f), Bark.Shade(1.22f), 0.4f + 0.6f * normal.Y)).Mottle(0.07f);

    /// <summary>A root that forms an arch along X, 6 units wide and high enough for an army.</summary>
    public static Shape Arch()
    {
        static (Vector3 At, float Radius) PointAt(float t)
        {
            var (sin, cos) = MathF.SinCos(t * MathF.PI);
            return (new(-3.1f * cos, -0.4f + 4.4f * sin, 0.3f * MathF.Sin(t * 5)), 0.85f - 0.3f * sin);
        }

        var arch = Root([.. Enumerable.Range(0, 13).Select(static step => PointAt(step / 12f))], 3);
        for (var cluster = 0; cluster < 9; cluster++)
        {
            var (at, radius) = PointAt(0.22f + 0.07f * cluster);
            arch.Add(Cluster(0.6f + 0.7f * SeededRandom.At(cluster, 0, 0, 4))
                .At(at + new Vector3(0, -radius * 0.4f, cluster % 2 == 0 ? radius : -radius)));
        }

        return arch;
    }
}
