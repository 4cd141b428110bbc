/*
 * Builds rounded plants as coloured shapes. Crown does the main work: it warps a ball into a lumpy
 * mass centred on the origin, and AddTuft, Bush and Flowering tint, place or decorate its result.
 * Bramble joins spheres, tubes and cones instead. Berries and flowers are placed by formula,
 * without asking the crown for its surface, so their offsets must follow the radius and lift given
 * to it.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models.Wilds;

/// <summary>Treetops, bushes and hedges.</summary>
public static class Greenery
{
    /// <summary>
    /// A ball with bumps that have grown together. Each is light at the top, and the gaps between them are dark.
    /// </summary>
    /// <param name="flat">Ratio of height to width.</param>
    /// <param name="leaves">Number of single leaves that break up the silhouette.</param>
    public static Shape Crown(float radius, Color low, Color high, int seed, float flat = 0.82f, int leaves = 30)
    {
        // Fewer bumps are also wider: 15 with an angular radius of 0.62 cover about the same share
        // of the ball as 10 with 0.75. AddTuft multiplies its size by 1.25, so it crosses this
        // limit near 0.72.
        var isLarge = radius > 0.9f;
        var bumps = new Vector3[isLarge ? 15 : 10];

        // Directions of the bumps, in a spiral from the top to below the middle.
        for (var index = 0; index < bumps.Length; index++)
        {
            // For 10 bumps this runs from 0.936 to -0.504. It must stay within -1 and 1 for the
            // root below, which makes each bump a unit vector, as HeightAt needs.
            var up = 1 - 1.6f * (index + 0.4f) / bumps.Length;
            var (sin, cos) = MathF.SinCos(index * Spiral.GoldenAngle + seed + 0.5f * SeededRandom.At(index, 1, 1, seed));
            var width = MathF.Sqrt(1 - up * up);
            bumps[index] = new Vector3(sin * width, up, cos * width);
        }

        var form = new Vector3(1, flat, 1);
        // Built with radius 1, so that the limit of -2 below means an average height under -2/3,
        // whatever the radius and flat.
        var crown = (isLarge ? Ball(1, 17, 10) : Ball(1, 11, 7)).Turn(seed * 37);

        // The lower side is never visible.
        crown.Faces.RemoveAll(face => crown.Points[face.A].Y + crown.Points[face.B].Y + crown.Points[face.C].Y < -2);
        crown.Warp(point => point * radius * (0.7f + 0.36f * HeightAt(Vector3.Normalize(point))) * form)
            .Smooth(isLarge ? 28 : 42).Paint((point, _) =>
            {
                // Undoes the flattening, so that HeightAt gets the direction that shaped this
                // point.
                var direction = Vector3.Normalize(point / form);
                // On a bump at the very top the sum is 1.02 and gives high. In a gap at middle
                // height it is -0.12 and gives low.
                return Color.Lerp(low, high, Math.Clamp(-0.12f + 0.72f * HeightAt(direction) + 0.42f * direction.Y, 0, 1));
            });

        for (var leaf = 0; leaf < leaves; leaf++)
        {
            var bump = bumps[leaf % bumps.Length];
            var (sin, cos) = MathF.SinCos(leaf * Spiral.GoldenAngle + seed);
            var direction = Vector3.Normalize(bump + 0.42f * new Vector3(sin, 0.5f, cos));
            // Repeats the formula of the warp with 0.72 for 0.7, which sets leaves just outside
            // the surface. Change both together.
            var position = direction * radius * (0.72f + 0.36f * HeightAt(direction)) * form;
            var color = Color.Lerp(low, high, Math.Clamp(0.6f + 0.5f * direction.Y, 0, 1))
                .Shade(0.98f + 0.2f * SeededRandom.At(leaf, seed, 3, 1));
            crown.Add(Foliage.Leaf(position, direction, 0.17f, seed + leaf * 1.7f).Paint(color));
        }

        return crown.Soft();

        // Height of the surface in this direction: 1 on a bump, and 0 between them.
        float HeightAt(Vector3 direction)
        {
            var nearest = -1f;
            foreach (var bump in bumps)
                nearest = MathF.Max(nearest, Vector3.Dot(bump, direction));
            // The angle to the nearest bump, as a fraction of the bump's own radius. Min keeps a
            // dot product that was rounded above 1 from giving NaN.
            var angle = MathF.Acos(MathF.Min(nearest, 1)) / (isLarge ? 0.62f : 0.75f);
            // A half circle: at 0.6 of the way out the height is 0.8, and from 1 on Max holds it
            // at 0.
            return MathF.Sqrt(MathF.Max(0, 1 - angle * angle));
        }
    }

    /// <summary>Adds a small ball of leaves to a shape, for example to the end of a branch.</summary>
    public static void AddTuft(Shape shape, Vector3 position, float size, Color color, int seed) =>
        shape.Add(Crown(size * 1.25f, color.Shade(0.55f), color.Shade(1.1f), seed, leaves: 16).At(position));

    public static Shape Bush(Color low, Color high, int seed, Color? berries = null)
    {
        var bush = Crown(0.7f, low.Shade(0.8f), high, seed, 0.74f, 36).Up(0.34f);
        if (berries is { } color)
        {
            for (var berry = 0; berry < 9; berry++)
            {
                var random = SeededRandom.At(berry, seed, 2, 5);
                var up = 0.95f - 0.8f * (berry + random) / 9;
                var (sin, cos) = MathF.SinCos(berry * Spiral.GoldenAngle + random);
                var width = MathF.Sqrt(1 - up * up);
                // Up has moved the centre of the crown to 0.34. Berries lie 0.68 out and 0.52 up
                // from there, between its gaps (0.49 and 0.36) and the tops of its bumps (0.74 and
                // 0.55).
                bush.Add(Icosphere(0.06f + 0.03f * random).At(sin * width * 0.68f, 0.34f + up * 0.52f, cos * width * 0.68f)
                    .Paint(color.Shade(0.85f), color));
            }
        }

        return bush.Turn(seed * 55).Soft();
    }

    /// <summary>A bush full of single flowers.</summary>
    public static Shape Flowering(float size, Color low, Color high, Color petals, int flowers = 15)
    {
        var bush = Crown(size, low, high, 3, 0.8f, 0).Up(size * 0.5f);
        for (var flower = 0; flower < flowers; flower++)
        {
            // Stays above 0.05, so flowers grow on the upper half only: 15 of them go from 0.97
            // down to 0.08.
            var up = 1 - 0.95f * (flower + 0.5f) / flowers;
            var random = SeededRandom.At(flower, flowers, 3, 7);
            var (sin, cos) = MathF.SinCos(flower * Spiral.GoldenAngle + 0.9f * random);
            var width = MathF.Sqrt(1 - up * up);
            var flowerRadius = 0.09f + 0.06f * random;
            // Tilted before it is moved: nearly upright at the top, where width is small, and up
            // to 58 degrees outwards at the rim.
            bush.Add(Lathe(5, (flowerRadius, 0), (flowerRadius * 0.5f, 0.08f), (0, 0.09f)).Open(0, -1, 0)
                .Turn(58 * width * cos, 0, -58 * width * sin)
                .At(sin * width * size * 0.9f, size * (0.5f + up * 0.74f), cos * width * size * 0.9f)
                .Paint(petals.Shade(0.8f), petals.Shade(1.1f)));
        }

        return bush.Soft();
    }

    /// <summary>Arched thorny branches with leaves between them. It fills 2.2 units along X.</summary>
    public static Shape Bramble(Color stem, Color leafLow, Color leafHigh, int seed, float height = 1.5f)
    {
        var hedge = new Shape
        {
            Icosphere(0.5f, fine: true).Scale(1.2f, 0.85f, 1).At(-0.6f, 0.3f, 0.05f),
            Icosphere(0.55f, fine: true).Scale(1.2f, 0.9f, 1).At(0.25f, 0.36f, -0.08f),
            Icosphere(0.45f, fine: true).At(0.85f, 0.28f, 0.1f),
        }.Jitter(0.07f, seed).Smooth(55).Paint(leafLow, leafHigh);

        for (var arch = 0; arch < 5; arch++)
        {
            var random = SeededRandom.At(arch, 1, 0, seed);
            var from = -1.15f + arch * 0.42f;
            var to = -0.5f + arch * 0.42f + 0.5f * random;
            // Neighbouring arches start on opposite sides, and the cosine in PointAt leads each
            // across to the other, so they cross.
            var side = arch % 2 == 0 ? 0.35f : -0.35f;
            var archHeight = height * (0.72f + 0.4f * random);

            // A point on the arch, from 0 at its beginning to 1 at its end.
            Vector3 PointAt(float t) => new(float.Lerp(from, to, t), -0.1f + MathF.Sin(t * MathF.PI) * archHeight,
                side * MathF.Cos(t * MathF.PI));

            hedge.Add(Tube(5, [.. Enumerable.Range(0, 7).Select(step => (PointAt(step / 6f), 0.13f - 0.012f * step))])
                .Paint(stem.Shade(0.75f), stem.Shade(1.2f)));
            for (var thorn = 1; thorn < 7; thorn++)
            {
                var t = (thorn - 0.2f) / 7;
                hedge.Add(Lathe(4, (0.075f, 0), (0, 0.36f)).Open(0, -1, 0)
                    .Turn(thorn % 2 == 0 ? 50 : -50, thorn * 70, 0).At(PointAt(t))
                    .Paint(stem.Shade(1.3f), Color.Hex("#F2D9B4")));
            }
        }

        for (var berry = 0; berry < 7; berry++)
        {
            // The berries ignore seed and height: they cycle through three heights and alternate
            // between two depths.
            hedge.Add(Icosphere(0.085f).At(-0.95f + berry * 0.31f, 0.62f + 0.16f * (berry % 3), 0.34f - 0.2f * (berry % 2))
                .Paint(Color.Hex("#FF4A3C")));
        }

        return hedge;
    }
}
