/*
 * Builds the trees of the enemy islands as shapes made of tubes, lathes, crowns and leaves. Every
 * public method returns a new shape, and the only shared state is two constant colours. Where a
 * method takes a seed, it turns the tree or its parts, and in some trees it also feeds the jitter,
 * the crowns or the lean. The order of calls in a chain matters: a colour function sees points as
 * the calls before it left them, so moving Paint behind At, Up or Turn can change the colours.
 * Several trunks start below y = 0, which sinks their base into the ground.
 */
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Trees of the enemy islands. Each island has its own colours.</summary>
public static class WildTrees
{
    /// <summary>
    /// FallenTrunk shades this by height, with 0.8 + 0.25 * y, so a point at y = 0.4 gets a factor
    /// of 0.9.
    /// </summary>
    public static readonly Color Bark = Color.Hex("#6E4A42");

    /// <summary>
    /// FallenTrunk uses this where the normal has a Y above 0.55, which is within about 57 degrees
    /// of straight up. The rest of its surface gets Bark.
    /// </summary>
    private static readonly Color Moss = Color.Hex("#8FA548");

    /// <summary>A conifer of tiers that hang over each other, with light edges.</summary>
    public static Shape Conifer(Color low, Color high, Color bark, int seed, int tiers = 4, float lean = 0)
    {
        var tree = new Shape();
        for (var tier = 0; tier < tiers; tier++)
        {
            // Each tier has 76% of the radius of the one below: 1.18, 0.90, 0.68 and 0.52 for four
            // tiers.
            var radius = 1.18f * MathF.Pow(0.76f, tier);
            // A tier is 1.05 high but the next one starts only 0.66 further up, so they overlap by
            // 0.39. A larger step than 1.05 would leave gaps, since the trunk only reaches y = 1.
            var up = 0.75f + tier * 0.66f;
            var isTop = tier == tiers - 1;

            // Light at the edge, and dark below the next tier.
            tree.Add(Lathe(9, (radius * 0.3f, 0.02f), (radius * 0.96f, -0.16f), (radius, 0), (radius * 0.52f, 0.5f),
                (0, 1.05f))
                .Turn(tier * 27 + seed * 50).Jitter(0.05f, seed + tier).Smooth(50)
                .Paint((point, _) =>
                {
                    // Y is still measured from the tier's own base here, because Up comes after
                    // Paint. Only the underside, whose profile dips to -0.16, lies this low.
                    if (point.Y < -0.1f)
                        return low.Shade(0.8f);

                    // The top tier has no shadow on it and stays light. On the others the colour
                    // goes from high at the edge to low at y = 0.59 (1 / 1.7), just below the base
                    // of the next tier at 0.66.
                    return isTop
                        ? Color.Lerp(high.Shade(0.9f), high.Shade(1.1f), point.Y)
                        : Color.Lerp(high, low, Math.Clamp(point.Y * 1.7f, 0, 1));
                }).Up(up));
        }

        // The trunk ends at y = 1, inside the lowest tier, which starts at 0.75 and hides its open
        // end.
        tree.Add(Lathe(6, (0.34f, 0), (0.21f, 0.25f), (0.17f, 1)).Paint(bark.Shade(0.8f), bark));
        // Bending comes last, so that the trunk and the tiers follow the same curve.
        return tree.Bend(lean);
    }

    /// <summary>A cypress, dark and pointed like a flame.</summary>
    public static Shape Cypress(Color low, Color high, int seed) =>
    [
        Lathe(6, (0.16f, -0.1f), (0.12f, 0.6f)).Paint(Palette.DarkWood),
        .. Enumerable.Range(0, 4).Select(number => CypressCone(low, high, seed, number)),
    ];

    /// <summary>One of the cones that form a cypress, each higher than the previous one.</summary>
    private static Shape CypressCone(Color low, Color high, int seed, int number)
    {
        // The golden angle spreads the cones around the axis without lining them up. Cone 0 stands
        // at x = 0, z = 0.16.
        var x = 0.16f * MathF.Sin(number * Spiral.GoldenAngle);
        var z = 0.16f * MathF.Cos(number * Spiral.GoldenAngle);
        // Higher cones are narrower and shorter: the last one starts at y = 1.7 and ends at 3.7.
        // Paint follows At here, unlike in Conifer, so one gradient runs over the whole tree, from
        // y = 0.4 to 3.4. The jitter seed leaves room for four cones per tree, so neighbouring
        // seeds don't share one.
        return Lathe(8, (0.3f, 0), (0.62f - 0.07f * number, 0.5f), (0.4f - 0.05f * number, 1.5f), (0, 2.3f - 0.1f * number))
            .Turn(seed * 50 + number * 40).Jitter(0.07f, seed * 4 + number).At(x, 0.35f + 0.45f * number, z)
            .Paint((point, _) => Color.Lerp(low, high, Math.Clamp((point.Y - 0.4f) / 3, 0, 1))).Mottle(0.1f, number).Soft();
    }

    /// <summary>A curved trunk with rings, and long folded leaves at the top.</summary>
    public static Shape Palm(Color low, Color high, Color bark, int seed, float height = 2.9f, float lean = 0.9f)
    {
        var path = new (Vector3, float)[9];
        for (var ring = 0; ring < path.Length; ring++)
        {
            // Goes from 0 to 1 over the nine rings. The 8 here and the 8 in the colour function
            // below are both the number of rings minus one, and must change together with the
            // array.
            var t = ring / 8f;
            // At t = 1 this is exactly (lean, height, 0.1), the point where the crown and the
            // coconuts are attached. Even rings are 0.025 thicker, which makes the ridges.
            path[ring] = (new(lean * t * t, -0.2f + (height + 0.2f) * t, 0.1f * t),
                0.3f - 0.14f * MathF.Sqrt(t) + (ring % 2 == 0 ? 0.025f : 0));
        }

        // The colour function turns y back into the nearest ring number, the reverse of the
        // formula for the path. The thicker, even rings therefore become the light ones.
        var palm = new Shape
        {
            Tube(7, path).Smooth(30)
                .Paint((point, _) => (int)MathF.Round((point.Y + 0.2f) / (height + 0.2f) * 8) % 2 == 0
                    ? bark.Shade(1.1f)
                    : bark.Shade(0.8f)),
        };
        var crown = new Shape();
        for (var leaf = 0; leaf < 9; leaf++)
        {
            // Lengths repeat after three leaves (1.75, 2, 2.25) and droops after two (0.75, 1.1),
            // so that neighbours differ.
            var length = 1.75f + 0.25f * (leaf % 3);
            var droop = 0.75f + 0.35f * (leaf % 2);
            // Nine steps of 40 degrees close the circle, and the extra 11 degrees for odd leaves
            // make the gaps uneven: 51, then 29. The turn has to come after the leaf is painted,
            // since PalmLeaf chooses colours by X and Z along its own axis.
            crown.Add(PalmLeaf(low, high, length, droop).Turn(leaf * 40 + (leaf % 2) * 11));
        }

        palm.Add(crown.At(lean, height, 0.1f).Soft());

        // Coconuts.
        palm.Add(Icosphere(0.16f).At(0.2f, -0.14f, 0.1f).Around(3).At(lean, height, 0.1f)
            .Paint(Color.Hex("#7A4B33"), Color.Hex("#B97A4C")));
        return palm.Turn(seed * 100);
    }

    /// <summary>A leaf along Z, which is folded along its middle and visible from both sides.</summary>
    private static Shape PalmLeaf(Color low, Color high, float length, float droop)
    {
        var leaf = new Shape();
        // Half the width of the leaf at each of its five rows, from the stem to the tip.
        float[] widths = [0.08f, 0.4f, 0.46f, 0.36f, 0.02f];
        for (var row = 0; row < 5; row++)
        {
            var t = row / 4f;
            // Rises a little at first and then falls to exactly -droop at the tip. With a droop of
            // 0.75 the highest point is 0.05, at t = 0.2.
            var y = 0.5f * t - (0.5f + droop) * t * t;
            var z = length * t * (1 - 0.16f * t);
            // Three points per row, in the order left edge, middle, right edge. The quads below
            // count on this order. The edges drop by 0.4 times their width while the middle is
            // raised by 0.05, which makes the fold.
            leaf.AddPoint(new(-widths[row], y - 0.16f * widths[row] / 0.4f, z));
            leaf.AddPoint(new(0, y + 0.05f, z));
            leaf.AddPoint(new(widths[row], y - 0.16f * widths[row] / 0.4f, z));
        }

        for (var row = 0; row < 4; row++)
        {
            for (var side = 0; side < 2; side++)
            {
                var corner = row * 3 + side;
                // The same four corners are added in both directions, so that there is a face for
                // each side of the leaf. For row 0 and side 0 they are 0, 3, 4, 1 and then 1, 4,
                // 3, 0.
                leaf.AddQuad(corner, corner + 3, corner + 4, corner + 1, crease: 20);
                leaf.AddQuad(corner + 1, corner + 4, corner + 3, corner, crease: 20);
            }
        }

        // Light at the tip and along the middle.
        return leaf.Paint((point, _) => Color.Lerp(low, high,
            Math.Clamp(point.Z / length * 0.8f + (MathF.Abs(point.X) < 0.05f ? 0.35f : 0), 0, 1)));
    }

    /// <summary>A slender tree with three crowns.</summary>
    public static Shape Tree(Color low, Color high, Color bark, int seed, float height = 2.2f, float girth = 0.2f,
        float width = 1.15f)
    {
        // Between -0.3 and 0.3. The trunk, the branches and the crowns all use it, so they stay
        // connected when it changes.
        var lean = 0.3f * MathF.Sin(seed * 2.1f);
        return new Shape
        {
            // The trunk with two branches.
            Tube(7, (new(0, -0.2f, 0), girth * 1.9f), (new(0, 0.25f, 0), girth * 1.2f),
                (new(lean * 0.4f, height * 0.5f, 0.05f), girth * 0.9f), (new(lean, height + 0.2f, 0), girth * 0.7f))
                .Paint(bark.Shade(0.74f), bark),
            Tube(5, (new(lean * 0.4f, height * 0.5f, 0), girth * 0.6f),
                (new(lean + 0.75f * width, height * 0.86f, 0.25f), girth * 0.4f)).Paint(bark.Shade(0.9f)),
            Tube(5, (new(lean * 0.4f, height * 0.62f, 0), girth * 0.6f),
                (new(lean - 0.7f * width, height * 0.95f, 0.2f), girth * 0.4f)).Paint(bark.Shade(0.9f)),
            Crown(width, low, high, seed).At(lean, height + 0.55f, 0),
            Crown(width * 0.6f, low, high, seed + 5, 0.8f, 27).At(lean + 0.95f * width, height + 0.02f, 0.34f),
            Crown(width * 0.54f, low, high, seed + 9, 0.8f, 27).At(lean - 0.92f * width, height + 0.14f, 0.28f),
        }.Turn(seed * 77);
    }

    /// <summary>An old tree with visible roots and a wide, dark crown.</summary>
    public static Shape Oak(Color low, Color high, Color bark, int seed, float height = 2.3f, float width = 1.55f)
    {
        // There are no branches, so the side crowns must reach into the middle one. Their offsets
        // and sizes are fractions of width, which keeps that overlap at any width.
        var tree = new Shape
        {
            Tube(7, (new(0, -0.2f, 0), 0.62f), (new(0, 0.4f, 0), 0.4f), (new(0.1f, height * 0.6f, 0.05f), 0.3f),
                (new(0.05f, height + 0.2f, 0), 0.26f)).Paint(bark.Shade(0.68f), bark),
            Crown(width, low, high, seed, 0.66f, 68).At(0, height + 0.5f, 0),
            Crown(width * 0.58f, low, high, seed + 5, 0.72f, 27).At(width * 0.82f, height + 0.1f, width * 0.3f),
            Crown(width * 0.54f, low, high, seed + 9, 0.72f, 27).At(-width * 0.8f, height + 0.2f, width * 0.26f),
        };

        for (var root = 0; root < 5; root++)
        {
            // A root starts inside the trunk at y = 0.7 and ends 1.45 away at y = -0.12, below the
            // ground. Five turns of 72 degrees close the circle.
            tree.Add(Tube(4, (new(0, 0.7f, 0.22f), 0.2f), (new(0, 0.22f, 0.7f), 0.19f),
                (new(0.16f, -0.12f, 1.45f), 0.05f)).Turn(root * 72 + 12).Paint(bark.Shade(0.72f), bark.Shade(1.05f)));
        }

        return tree.Turn(seed * 77);
    }

    /// <summary>A wide, low crown with moss hanging from it.</summary>
    public static Shape Willow(Color low, Color high, Color beard, Color bark, int seed, float height = 2.3f,
        float width = 1.5f)
    {
        var tree = new Shape
        {
            Tube(8, (new(0, -0.2f, 0), 0.52f), (new(0.05f, 0.3f, 0), 0.32f), (new(0.24f, height * 0.5f, 0.08f), 0.25f),
                (new(0.04f, height, 0), 0.2f)).Paint(bark.Shade(0.72f), bark),
            Tube(5, (new(0.2f, height * 0.5f, 0), 0.16f), (new(0.95f, height * 0.92f, 0.3f), 0.1f)).Paint(bark),
            Tube(5, (new(0.2f, height * 0.5f, 0), 0.16f), (new(-0.8f, height * 0.95f, -0.2f), 0.1f)).Paint(bark),
            Crown(width, low, high, seed, 0.58f, 51).At(0, height + 0.35f, 0),
            Crown(width * 0.62f, low, high, seed + 4, 0.6f, 27).At(width * 0.72f, height, width * 0.4f),
        };

        // The moss.
        for (var strand = 0; strand < 17; strand++)
        {
            // One number sets the angle, the distance and the length of a strand, so strands
            // further out also hang lower. With 0.5 and the default sizes, the distance is 1.37
            // and the length 1.1, and the tip hangs at y = 1.2.
            var random = SeededRandom.At(strand, seed, 1, 4);
            var (sin, cos) = MathF.SinCos(strand * MathF.Tau / 17 + random * 0.3f);
            var distance = width * (0.86f + 0.1f * random);
            var length = 0.7f + 0.8f * random;
            tree.Add(Tube(3, (new(sin * distance * 0.9f, height + 0.3f, cos * distance * 0.9f), 0.13f),
                (new(sin * distance * 1.05f, height + 0.1f - length * 0.4f, cos * distance * 1.05f), 0.12f),
                (new(sin * distance, height - length, cos * distance), 0.015f))
                .Paint(beard.Shade(1.12f), low).Soft());
        }

        return tree.Turn(seed * 77);
    }

    /// <summary>
    /// The two twigs start at the middle points of the two branches, (0.7, 1.75, 0.2) and (-0.5,
    /// 2.1, -0.1), so moving a branch means moving its twig too. The tubes are painted together at
    /// the end, rather than one by one as in Tree. The size scales thickness as well as height,
    /// which is 3 at size 1.
    /// </summary>
    public static Shape DeadTree(Color bark, int seed, float size = 1) => new Shape
    {
        // The trunk, its branches and their twigs.
        Tube(7, (new(0, -0.1f, 0), 0.42f), (new(0.04f, 0.4f, 0), 0.24f), (new(0.16f, 1.3f, 0.05f), 0.19f),
            (new(0.02f, 2.2f, 0.1f), 0.13f), (new(0.2f, 3, 0.05f), 0.03f)),
        Tube(5, (new(0.12f, 1.2f, 0.05f), 0.13f), (new(0.7f, 1.75f, 0.2f), 0.1f), (new(0.95f, 2.4f, 0.15f), 0.02f)),
        Tube(5, (new(0.08f, 1.7f, 0.07f), 0.11f), (new(-0.5f, 2.1f, -0.1f), 0.08f), (new(-0.95f, 2.75f, 0.05f), 0.02f)),
        Tube(4, (new(0.7f, 1.75f, 0.2f), 0.07f), (new(1.2f, 1.95f, 0.35f), 0.015f)),
        Tube(4, (new(-0.5f, 2.1f, -0.1f), 0.06f), (new(-0.85f, 2.1f, 0.3f), 0.015f)),
    }.Scale(size).Turn(seed * 70).Paint(bark.Shade(0.7f), bark.Shade(1.15f));

    /// <summary>A trunk with two rosettes of leaves.</summary>
    public static Shape TreeFern(Color green, int seed, float height) => new Shape
    {
        Tube(7, (new(0, -0.2f, 0), 0.34f), (new(0.06f, height * 0.4f, 0), 0.22f), (new(0.2f, height, 0.05f), 0.25f))
            .Paint((point, _) => (int)(point.Y * 7) % 2 == 0 ? Color.Hex("#6B4E42") : Color.Hex("#8A6650")),
        Rosette(green.Shade(0.8f), Color.Hex("#9CCB68").Shade(0.94f), 2.05f, 11).At(0.2f, height - 0.12f, 0.05f),
        Rosette(green, Color.Hex("#9CCB68"), 1.5f, 8).Scale(1, 1.5f, 1).Turn(20).At(0.2f, height, 0.05f),
        Icosphere(0.2f).At(0.2f, height + 0.05f, 0.05f).Paint(green, Color.Hex("#9CCB68")),
    }.Turn(seed * 80);

    /// <summary>A trunk that was blown down by a storm, with mushrooms on it.</summary>
    public static Shape FallenTrunk() =>
    [
        // The trunk, its cut end and a branch.
        Tube(9, (new(-2.3f, 0.42f, 0), 0.5f), (new(-0.8f, 0.45f, 0.1f), 0.44f), (new(1, 0.42f, 0), 0.38f),
            (new(2.4f, 0.4f, -0.2f), 0.32f))
            .Paint((point, normal) => normal.Y > 0.55f ? Moss : Bark.Shade(0.8f + 0.25f * point.Y)),
        Tube(9, (new(-2.42f, 0.42f, 0), 0.36f), (new(-2.3f, 0.42f, 0), 0.36f)).Paint(Color.Hex("#EDBE80")),
        Tube(5, (new(1, 0.6f, 0), 0.2f), (new(1.3f, 1.1f, 0.5f), 0.14f), (new(1.7f, 1.5f, 0.6f), 0.03f)).Paint(Bark),
        Mushrooms(Color.Hex("#E8452E"), 1).Scale(0.75f).At(-0.9f, 0.8f, 0.1f),
        Mushrooms(Color.Hex("#F0A24A"), 2).Scale(0.6f).At(0.4f, 0.75f, 0.05f),
    ];
}
