/*
 * Builds rocks, plants, ship planking and gulls from simple solids, flat cards and hand-made
 * quads. The builders gather parts in a Shape, form and paint them and hand the Shape back, while
 * Leaves adds to a crown that the caller owns. Variation comes from seeds and loop indices. Once
 * turns a shape into a mesh and keeps it by name in Made, the one state shared here, and Gull goes
 * through it. The order within a chain of calls matters: where a colour depends on a part's own
 * coordinates, the part is painted before it is turned or moved into place.
 */
using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Isles;

/// <summary>Rocks and plants of the enemy islands, in the colours of each.</summary>
public static class Wild
{
    /// <summary>
    /// Meshes that Once has built, keyed by name alone. Entries stay for good, and as a plain
    /// Dictionary it must not be written to by two threads at once.
    /// </summary>
    private static readonly Dictionary<string, Mesh> Made = [];

    /// <summary>
    /// The shape function runs on the first call for a name; later calls return the stored mesh and
    /// ignore both shape and finish. So the name has to tell apart everything that changes the
    /// result, as Gull does with its two names. If the function throws, nothing is stored and the
    /// next call tries again.
    /// </summary>
    public static Mesh Once(string name, Func<Shape> shape, Finish? finish = null) =>
        Made.TryGetValue(name, out var mesh) ? mesh : Made[name] = shape().ToMesh(name, finish ?? Finish.Standing);

    /// <summary>A group of leaning columns with a cap of moss, ash or bird lime where it looks up.</summary>
    public static Shape Crag(float height, Color low, Color high, Color cap, int seed, int columns = 5)
    {
        var crag = new Shape();
        var place = 0;
        foreach (var spot in Chance.Scatter(columns, 0.95f, seed))
        {
            var random = Chance.At(place, 1, 2, seed);
            // The first column has the full height and the others a part of it. With a height of 4
            // and a chance of 0.5, a later column is 4 * (0.42 + 0.225) = 2.58 tall.
            var (radius, tall) = (0.62f + 0.35f * random, height * (place == 0 ? 1 : 0.42f + 0.45f * Chance.At(place, 3, 4, seed)));
            // The profile starts 0.9 below the ground, which keeps the foot buried when the column
            // leans. It is turned and tilted around its own axis before At moves it; after At, the
            // tilt would swing it around the middle of the crag. It ends at 0.62 of the radius
            // instead of in a point, which leaves a top for the cap colour.
            crag.Add(Lathe(6, (radius * 1.12f, -0.9f), (radius, tall * 0.45f), (radius * 0.88f, tall * 0.9f), (radius * 0.62f, tall))
                .Turn(0, random * 300, 0).Turn(6 * (random - 0.5f), 0, 7 * (0.5f - random)).At(spot.X, 0, spot.Y)
                .Jitter(0.09f, seed + place));
            place++;
        }

        return Stony(crag.Flat(), low, high, cap, seed);
    }

    /// <summary>
    /// All radii, offsets and jitters grow with the size, so a group keeps its proportions at any
    /// scale. Each lump gets its own seed, or their dents would follow the same pattern.
    /// </summary>
    public static Shape Boulders(float size, Color low, Color high, Color cap, int seed) => Stony(new Shape
    {
        Lump(0.8f * size, fine: true).Scale(1.1f, 0.8f, 0.95f).Jitter(0.09f * size, seed).Turn(seed * 47).Up(0.34f * size),
        Lump(0.46f * size).Scale(1.1f, 0.8f, 1).Jitter(0.06f * size, seed + 1).Turn(seed * 20).At(0.74f * size, 0.16f * size, 0.3f * size),
        Lump(0.3f * size).Jitter(0.04f * size, seed + 2).At(-0.62f * size, 0.1f * size, 0.5f * size),
    }, low, high, cap, seed);

    /// <summary>
    /// Colours by slope first and by height second. The alpha of the cap is its strength: 0 leaves
    /// the high colour bare, 0.5 mixes half and half, and WithAlpha(1) makes the result opaque
    /// again.
    /// </summary>
    private static Shape Stony(Shape shape, Color low, Color high, Color cap, int seed)
    {
        // Heights are divided by this, so the shape has to reach above 0. Points below the ground
        // come out negative and are clamped to the low colour.
        var top = shape.Bounds.Max.Y;
        // A normal with a Y of 0.72 leans about 44 degrees from upright, so the cap lies on faces
        // flatter than that.
        return shape.Paint((point, normal) => normal.Y > 0.72f
            ? Color.Lerp(high, cap, cap.A).WithAlpha(1) : Color.Lerp(low, high, Math.Clamp(point.Y / top, 0, 1)))
            .Mottle(0.07f, seed);
    }

    /// <summary>Tiers that hang over each other, light at their rims.</summary>
    public static Shape Conifer(Color low, Color high, Color bark, int seed, int tiers = 4, float lean = 0)
    {
        var tree = new Shape();
        for (var tier = 0; tier < tiers; tier++)
        {
            // Each tier is 0.76 times as wide as the one below: 1.18, 0.90, 0.68 and 0.52 for four
            // tiers.
            var radius = 1.18f * MathF.Pow(0.76f, tier);
            // A tier is 1.05 tall but the next begins 0.66 higher, so they overlap by 0.39 and no
            // gap shows between them.
            var up = 0.75f + tier * 0.66f;
            // Nothing hangs over the top tier, so it gets lighter towards its tip instead of
            // darker. The heights in the painting below are the tier's own, with the rim at 0,
            // because Up comes after Paint.
            var isTop = tier == tiers - 1;
            // Each tier is light at its rim and dark where the next one hangs over it.
            tree.Add(Lathe(9, (radius * 0.3f, 0.02f), (radius * 0.96f, -0.16f), (radius, 0), (radius * 0.52f, 0.5f), (0, 1.05f))
                .Turn(tier * 27 + seed * 50).Jitter(0.05f, seed + tier).Smooth(50)
                .Paint((point, _) => point.Y < -0.1f ? low.Shade(0.8f) : isTop ? Color.Lerp(high.Shade(0.9f), high.Shade(1.1f), point.Y)
                    : Color.Lerp(high, low, Math.Clamp(point.Y * 1.7f, 0, 1))).Up(up));
        }

        // The trunk ends at 1, inside the lowest tier, whose underside begins at 0.59.
        tree.Add(Lathe(6, (0.34f, 0), (0.21f, 0.25f), (0.17f, 1)).Paint(bark.Shade(0.8f), bark));
        // Bending comes last so that trunk and tiers lean as one piece.
        return tree.Bend(lean);
    }

    /// <summary>Single leaves that stand off a ball and break its outline.</summary>
    public static void Leaves(Shape crown, Vector3 middle, float radius, int count, int seed, Color low, Color high, float light, float size = 0.17f)
    {
        for (var leaf = 0; leaf < count; leaf++)
        {
            // Goes down evenly from near the top to a little below the middle and leaves the
            // underside bare. With 36 leaves, up runs from 0.98 to -0.33. It stays between -1 and
            // 1, so the square root below is never taken of a negative number.
            var up = 1 - 1.35f * (leaf + 0.5f) / count;
            // Steps of 2.4 radians are close to the golden angle, so leaves of neighbouring
            // heights don't line up in columns.
            var (sin, cos) = MathF.SinCos(leaf * 2.4f + seed);
            var flat = MathF.Sqrt(1 - up * up);
            var normal = new Vector3(sin * flat, up, cos * flat);
            var side = Vector3.Normalize(Vector3.Cross(normal, new Vector3(0.3f, 1, 0.2f)));
            var (turn, turnAside) = MathF.SinCos(seed + leaf * 1.7f);
            // Both side and its cross product with the normal lie flat against the ball, so this
            // turns the leaf within that plane by an angle of its own.
            var along = side * turnAside + Vector3.Cross(normal, side) * turn;
            var across = Vector3.Cross(normal, along);
            // The ball is taken as 1.08 wide and 0.88 high for each unit of radius. A crown of
            // other proportions would swallow some leaves or let them float.
            var place = middle + normal * new Vector3(1.08f, 0.88f, 1.08f) * (radius + 0.015f);
            var card = new Shape();
            // The corners go round from foot to side, tip and other side. The tip is lifted by
            // 0.75 of the size, which is what makes the leaf stand off the crown.
            card.Point(place - along * size * 0.8f);
            card.Point(place + across * size * 0.6f + normal * 0.03f);
            card.Point(place + along * size + normal * size * 0.75f);
            card.Point(place - across * size * 0.6f + normal * 0.03f);
            card.Quad(3, 2, 1, 0, 20);
            // The cross product of two edges tells which way the quad faces. If that is into the
            // ball, its face is dropped and added again in the opposite order, so that the leaf
            // looks outwards.
            if (Vector3.Dot(Vector3.Cross(card.Points[2] - card.Points[3], card.Points[1] - card.Points[3]), normal) < 0)
            {
                card.Faces.Clear();
                card.Quad(0, 1, 2, 3, 20);
            }

            var tone = Color.Lerp(low, high, Math.Clamp(light + 0.35f + 0.45f * up, 0, 1.15f));
            crown.Add(card.Paint(tone.Shade(0.94f + 0.2f * Chance.At(leaf, seed, 3, 1))));
        }
    }

    /// <summary>A bent trunk in rings under long folded leaves.</summary>
    public static Shape Palm(Color low, Color high, Color bark, int seed, float height = 2.9f, float lean = 0.9f)
    {
        var path = new (Vector3, float)[9];
        for (var i = 0; i < path.Length; i++)
        {
            var t = i / 8f;
            // The sideways shift grows with the square of t, so the trunk leaves the ground nearly
            // upright and bends further up. The last ring lies at (lean, height, 0.1), where the
            // crown is put later. Even rings are 0.025 thicker, which gives the trunk its notches.
            path[i] = (new(lean * t * t, -0.2f + (height + 0.2f) * t, 0.1f * t), 0.3f - 0.14f * MathF.Sqrt(t) + (i % 2 == 0 ? 0.025f : 0));
        }

        // Works the ring number back out of the height, as the reverse of the path above, and
        // paints even rings light. At a height of 2.9, ring 4 lies at 1.35, and 1.55 / 3.1 * 8
        // gives 4 again. The 0.2 and the 8 have to match the path.
        var palm = new Shape { Tube(7, path).Smooth(30).Paint((point, _) => (int)MathF.Round((point.Y + 0.2f) / (height + 0.2f) * 8) % 2 == 0 ? bark.Shade(1.1f) : bark.Shade(0.8f)) };
        var crown = new Shape();
        for (var leaf = 0; leaf < 9; leaf++)
        {
            var frond = new Shape();
            // Lengths repeat every three leaves and droops every two, so a combination returns
            // after six.
            var (length, droop) = (1.75f + 0.25f * (leaf % 3), 0.75f + 0.35f * (leaf % 2));
            float[] widths = [0.08f, 0.4f, 0.46f, 0.36f, 0.02f];
            for (var i = 0; i < 5; i++)
            {
                var t = i / 4f;
                // The leaf first rises and then falls; at t = 1 its tip is exactly the droop below
                // its base.
                var (y, z) = (0.5f * t - (0.5f + droop) * t * t, length * t * (1 - 0.16f * t));
                // Three points for each step: left edge, middle, right edge. The edges hang 0.4 of
                // their width lower and the middle is raised, which folds the leaf like a roof.
                frond.Point(new(-widths[i], y - 0.16f * widths[i] / 0.4f, z));
                frond.Point(new(0, y + 0.05f, z));
                frond.Point(new(widths[i], y - 0.16f * widths[i] / 0.4f, z));
            }

            for (var i = 0; i < 4; i++)
            {
                for (var side = 0; side < 2; side++)
                {
                    // Points lie in rows of three, so at + 3 is the same place one step further
                    // along the leaf.
                    var at = i * 3 + side;
                    frond.Quad(at, at + 3, at + 4, at + 1, 20);
                    // The same quad in the opposite order, so the leaf can be seen from above and
                    // from below.
                    frond.Quad(at + 1, at + 4, at + 3, at, 20);
                }
            }

            // The middle line is recognised by its X, so the painting has to come before the turn.
            // At the tip the edges are just 0.02 out and count as middle line too.
            crown.Add(frond.Paint((point, _) => Color.Lerp(low, high, Math.Clamp(point.Z / length * 0.8f + (MathF.Abs(point.X) < 0.05f ? 0.35f : 0), 0, 1)))
                .Turn(leaf * 40 + (leaf % 2) * 11));
        }

        // The same place as the end of the trunk's path; a change to one needs a change to the
        // other.
        palm.Add(crown.At(lean, height, 0.1f).Soft());
        palm.Add(Lump(0.16f).At(0.2f, -0.14f, 0.1f).Around(3).At(lean, height, 0.1f).Paint(Color.Hex("#7A4B33"), Color.Hex("#B97A4C")));
        return palm.Turn(seed * 100);
    }

    /// <summary>
    /// The planks of a ship along X, each lapping over the one below. A plank without a colour is missing; the inside
    /// can be seen through the gap.
    /// </summary>
    public static Shape Planked((float X, float Width, float Keel, float Top)[] ribs, int rows, Func<int, int, int, Color?> plank, bool isHollow)
    {
        var hull = new Shape();
        // The side is 1 or -1 and is also handed to the plank function. Fewer than two ribs or no
        // rows give an empty hull.
        foreach (var side in (int[])[1, -1])
        {
            for (var rib = 0; rib + 1 < ribs.Length; rib++)
            {
                for (var row = 0; row < rows; row++)
                {
                    if (plank(rib, row, side) is not { } color)
                        continue;
                    // Row 0 lies at the keel. With four rows, row 1 goes from 0.25 to 0.5 of the
                    // way to the rail.
                    var (low, high) = (row / (float)rows, (row + 1) / (float)rows);
                    // The lower edge stands out by 0.07 and the upper edge by nothing, so a
                    // plank's foot covers the top of the one below.
                    int a = hull.Point(At(ribs[rib], low, 0.07f, side)), b = hull.Point(At(ribs[rib + 1], low, 0.07f, side)),
                        c = hull.Point(At(ribs[rib + 1], high, 0, side)), d = hull.Point(At(ribs[rib], high, 0, side));
                    var piece = new Shape();
                    foreach (var point in (int[])[a, b, c, d])
                        piece.Point(hull.Points[point]);
                    // The other side is a mirror image, which reverses the order of the corners,
                    // so they are taken backwards to keep the plank facing outwards.
                    if (side > 0)
                        piece.Quad(0, 1, 2, 3, 25);
                    else
                        piece.Quad(3, 2, 1, 0, 25);
                    piece.Paint(color);
                    if (isHollow)
                    {
                        // The inside is one even skin.
                        var inner = new Shape();
                        // Both edges are set in by the same 0.09, so the rows meet without laps.
                        // The corners are taken in the opposite order to the outside, so this face
                        // looks into the ship.
                        foreach (var (end, t) in (ReadOnlySpan<(int, float)>)[(rib, low), (rib + 1, low), (rib + 1, high), (rib, high)])
                            inner.Point(At(ribs[end], t, -0.09f, side));
                        if (side > 0)
                            inner.Quad(3, 2, 1, 0, 25);
                        else
                            inner.Quad(0, 1, 2, 3, 25);
                        piece.Add(inner.Paint(color.Shade(0.74f)));
                    }

                    hull.Add(piece);
                }
            }
        }

        return hull;
    }

    /// <summary>A point on the side of a ship: 0 at its keel, 1 at its rail, more above it.</summary>
    public static Vector3 At((float X, float Width, float Keel, float Top) rib, float t, float outward, int side)
    {
        // The side is 0.16 of the width at the keel, widest near t = 0.9 and about 0.98 at the
        // rail, then comes in again. From 1.4 on the width stays at about 0.69, or the sine would
        // go on to fold the sides together.
        var curve = MathF.Sin(MathF.Min(t, 1.4f) * 1.75f) * 0.99f;
        // The outward distance is added before the side's sign, so it leads away from the middle
        // on both sides.
        return new(rib.X, rib.Keel + (rib.Top - rib.Keel) * t, side * (rib.Width * (0.16f + 0.84f * curve) + outward));
    }

    /// <summary>Arched thorns with leaves between them. Closes 2.2 units along X.</summary>
    public static Shape Bramble(Color stem, Color leafLow, Color leafHigh, int seed, float height = 1.5f)
    {
        var hedge = new Shape
        {
            Lump(0.5f, fine: true).Scale(1.2f, 0.85f, 1).At(-0.6f, 0.3f, 0.05f), Lump(0.55f, fine: true).Scale(1.2f, 0.9f, 1).At(0.25f, 0.36f, -0.08f), Lump(0.45f, fine: true).At(0.85f, 0.28f, 0.1f),
        }.Jitter(0.07f, seed).Smooth(55).Paint(leafLow, leafHigh);
        for (var arch = 0; arch < 5; arch++)
        {
            var chance = Chance.At(arch, 1, 0, seed);
            // Arches start 0.42 apart and take turns in which side of the hedge they begin on.
            var (from, to, side) = (-1.15f + arch * 0.42f, -0.5f + arch * 0.42f + 0.5f * chance, arch % 2 == 0 ? 0.35f : -0.35f);
            var tall = height * (0.72f + 0.4f * chance);
            // The cosine goes from 1 to -1, so an arch crosses from one side of the hedge to the
            // other, with both ends 0.1 below the ground. Stem and thorns share this curve, which
            // keeps the thorns on the stem.
            Vector3 On(float t) => new(float.Lerp(from, to, t), -0.1f + MathF.Sin(t * MathF.PI) * tall, side * MathF.Cos(t * MathF.PI));
            hedge.Add(Tube(5, [.. Enumerable.Range(0, 7).Select(i => (On(i / 6f), 0.13f - 0.012f * i))]).Paint(stem.Shade(0.75f), stem.Shade(1.2f)));
            for (var thorn = 1; thorn < 7; thorn++)
            {
                // Runs from 0.11 to 0.83, so no thorn sits at an end of the arch.
                var t = (thorn - 0.2f) / 7;
                hedge.Add(Lathe(4, (0.075f, 0), (0, 0.36f)).Open(0, -1, 0).Turn(thorn % 2 == 0 ? 50 : -50, thorn * 70, 0).At(On(t)).Paint(stem.Shade(1.3f), Color.Hex("#F2D9B4")));
            }
        }

        // The berries follow neither the height nor the seed: they stay between 0.62 and 0.94 high
        // in any hedge.
        for (var i = 0; i < 7; i++)
            hedge.Add(Lump(0.085f).At(-0.95f + i * 0.31f, 0.62f + 0.16f * (i % 3), 0.34f - 0.2f * (i % 2)).Paint(Color.Hex("#FF4A3C")));
        return hedge;
    }

    public static Shape Mushrooms(Color cap, int seed)
    {
        var group = new Shape();
        // The mushrooms are built at full size and scaled before they are moved, so these offsets
        // are real distances.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(0, 0, 1), (0.42f, 0.2f, 0.65f), (-0.3f, 0.34f, 0.5f)])
        {
            var mushroom = new Shape
            {
                Lathe(5, (0.13f, 0), (0.1f, 0.35f)).Open(0, -1, 0).Open(0, 1, 0).Paint(Color.Hex("#E9D8C0"), Color.Hex("#FFF6E2")),
                Lathe(7, (0.36f, 0.3f), (0.33f, 0.45f), (0.18f, 0.58f), (0, 0.62f)).Open(0, -1, 0).Smooth(60).Paint(cap.Shade(0.8f), cap),
            };
            // The dots lie on the slope of the cap: at 0.235 from the middle, its profile is 0.53
            // high and falls by about 41 degrees. Changing the profile means moving them too.
            for (var i = 0; i < 5; i++)
                mushroom.Add(Lathe(4, (0.055f, 0), (0, 0.02f)).Open(0, -1, 0).Turn(0, 0, -38).At(0.235f, 0.53f, 0).Turn(i * 72 + 10).Paint(Color.White));
            group.Add(mushroom.Scale(size).At(x, 0, z));
        }

        return group.Turn(seed * 80);
    }

    /// <summary>
    /// The two thin twigs start at the exact middle points of the two branches, so these
    /// coordinates have to be changed in pairs.
    /// </summary>
    public static Shape DeadTree(Color bark, int seed, float size = 1) => new Shape
    {
        Tube(7, (new(0, -0.1f, 0), 0.42f), (new(0.04f, 0.4f, 0), 0.24f), (new(0.16f, 1.3f, 0.05f), 0.19f), (new(0.02f, 2.2f, 0.1f), 0.13f), (new(0.2f, 3, 0.05f), 0.03f)),
        Tube(5, (new(0.12f, 1.2f, 0.05f), 0.13f), (new(0.7f, 1.75f, 0.2f), 0.1f), (new(0.95f, 2.4f, 0.15f), 0.02f)),
        Tube(5, (new(0.08f, 1.7f, 0.07f), 0.11f), (new(-0.5f, 2.1f, -0.1f), 0.08f), (new(-0.95f, 2.75f, 0.05f), 0.02f)),
        Tube(4, (new(0.7f, 1.75f, 0.2f), 0.07f), (new(1.2f, 1.95f, 0.35f), 0.015f)),
        Tube(4, (new(-0.5f, 2.1f, -0.1f), 0.06f), (new(-0.85f, 2.1f, 0.3f), 0.015f)),
    }.Scale(size).Turn(seed * 70).Paint(bark.Shade(0.7f), bark.Shade(1.15f));

    public static Shape Bush(Color low, Color high, int seed, Color? berries = null)
    {
        var bush = Stones.Crown(0.7f, low.Shade(0.8f), high, seed, 0.74f, 12, 36).Up(0.34f);
        if (berries is { } color)
        {
            for (var i = 0; i < 9; i++)
            {
                var chance = Chance.At(i, seed, 2, 5);
                // Goes down from at most 0.95 and, for chances from 0 to 1, stays at 0.15 or more,
                // so the berries keep to the upper half.
                var up = 0.95f - 0.8f * (i + chance) / 9;
                var (sin, cos) = MathF.SinCos(i * 2.4f + chance);
                var wide = MathF.Sqrt(1 - up * up);
                // The 0.34 is the height to which the crown was raised above.
                bush.Add(Lump(0.06f + 0.03f * chance).At(sin * wide * 0.68f, 0.34f + up * 0.52f, cos * wide * 0.68f).Paint(color.Shade(0.85f), color));
            }
        }

        return bush.Turn(seed * 55).Soft();
    }

    /// <summary>Long blades that fall outwards.</summary>
    public static Shape Grass(Color low, Color high, float height, int blades, float lean, float width = 0.07f)
    {
        var tuft = new Shape();
        for (var blade = 0; blade < blades; blade++)
        {
            // The remainders vary the blades without a seed: heights go through five values and
            // leans through four. Blade 1 gets 0.875 of the height and the full lean.
            var (tall, fall) = (height * (0.75f + 0.25f * (blade * 7 % 5) / 4f), lean * (0.5f + 0.5f * (blade * 3 % 4) / 3f));
            // The blade is bent before it is turned, so each falls away from the middle in its own
            // direction.
            tuft.Add(Lathe(3, (width, 0), (width * 0.8f, tall * 0.5f), (0, tall)).Open(0, -1, 0).Bend(fall)
                .At(0, 0, 0.05f).Turn(blade * 360f / blades + 15));
        }

        return tuft.Paint(low, high).Soft();
    }

    /// <summary>A fern or a reed: leaves like a rosette.</summary>
    public static Shape Rosette(Color low, Color high, float length, int leaves)
    {
        var plant = new Shape();
        for (var leaf = 0; leaf < leaves; leaf++)
        {
            // The card is laid flat, then its heights are replaced by an arc that peaks at about
            // 0.65 of the length and sinks towards the tip. The distance is taken without its
            // sign, so the arc and the colours don't depend on which way the leaf points.
            plant.Add(Card([new(0, 0), new(length * 0.15f, length * 0.4f), new(length * 0.1f, length * 0.75f), new(0, length), new(-length * 0.1f, length * 0.75f), new(-length * 0.15f, length * 0.4f)])
                .Turn(-90, 0, 0).Scale(1, 1, -1).Warp(point => point with { Y = 0.04f + 0.55f * length * MathF.Sin(MathF.Abs(point.Z) / length * 2.4f) })
                .Paint((point, _) => Color.Lerp(low, high, Math.Clamp(MathF.Abs(point.Z) / length, 0, 1))).Turn(leaf * 360f / leaves + leaf % 2 * 14));
        }

        return plant.Soft();
    }

    /// <summary>Nine flowers of a kind with some green between them.</summary>
    public static Shape Bed(Color petals, Color heart, Color leaf, int count = 9, float size = 1, float tall = 0.26f)
    {
        var bed = new Shape();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The square root keeps the flowers evenly dense: the first is in the middle, the
            // ninth 0.76 away.
            var away = 0.27f * MathF.Sqrt(i);
            var up = tall + 0.07f * (i % 3);
            bed.Add(new Shape
            {
                Lathe(3, (0.03f, 0), (0, up)).Open(0, -1, 0).Paint(leaf),
                Lathe(5, (0.13f * size, up - 0.04f), (0, up + 0.02f)).Open(0, -1, 0).Paint(petals.Shade(0.92f + 0.05f * (i % 3))),
                Lathe(3, (0.05f * size, up), (0, up + 0.06f)).Open(0, -1, 0).Paint(heart),
            }.At(sin * away, 0, cos * away));
        }

        // 3.1 radians is almost half a turn, so the two tufts stand on opposite sides.
        for (var i = 0; i < 2; i++)
            bed.Add(Grass(leaf.Shade(0.9f), leaf.Shade(1.25f), 0.34f, 3, 40, 0.09f).At(0.5f * MathF.Sin(i * 3.1f), 0, 0.5f * MathF.Cos(i * 3.1f)));
        return bed;
    }

    /// <summary>
    /// There is no seed to pass, so variety has to come from how the pebbles are placed.
    /// </summary>
    public static Shape Pebbles(Color low, Color high) =>
    [
        Lathe(5, (0.17f, 0), (0.11f, 0.1f), (0, 0.12f)).Open(0, -1, 0).Jitter(0.03f, 4).Flat().Paint(low, high),
        Lathe(4, (0.1f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.22f, 0, 0.06f).Flat().Paint(low, high),
    ];

    /// <summary>The wind's marks on sand: a flat sickle, a shade darker.</summary>
    public static Shape Ripples(Color color)
    {
        var ripples = new Shape();
        for (var line = 0; line < 3; line++)
        {
            var sickle = new List<Vector2>();
            var half = 0.95f - 0.22f * line;
            for (var i = 0; i <= 5; i++)
                sickle.Add(new(half * (i * 0.4f - 1), 0.2f * MathF.Sin(i * MathF.PI / 5)));
            // Goes back along the same arc 0.11 lower and leaves out both ends, so the sickle runs
            // to a point there and its outline has ten corners.
            for (var i = 4; i > 0; i--)
                sickle.Add(new(half * (i * 0.4f - 1), 0.2f * MathF.Sin(i * MathF.PI / 5) - 0.11f));
            // Raised by 0.025 so that it doesn't coincide with ground at height 0.
            ripples.Add(Card(sickle).Turn(-90, 0, 0).At(0.16f * line, 0.025f, 0.36f * line));
        }

        return ripples.Paint(color);
    }

    /// <summary>A flat stone in a path.</summary>
    public static Shape Slab(Color color, float size, int seed) => Lathe(6, (size, 0), (size * 0.92f, 0.045f), (0, 0.055f)).Open(0, -1, 0)
        .Scale(1.15f, 1, 0.85f).Jitter(0.05f * size, seed).Paint(color.Shade(0.86f), color);

    public static Shape FallenLeaves(Color one, Color other, Color third)
    {
        var leaves = new Shape();
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Each leaf lies 0.006 higher than the last, so leaves that overlap don't share a
            // plane. The three colours get two leaves each.
            leaves.Add(Card([new(-0.12f, 0), new(0, -0.065f), new(0.13f, 0), new(0, 0.065f)]).Turn(-78 - 6 * (i % 3), i * 70, 0)
                .At(sin * 0.24f * MathF.Sqrt(i), 0.035f + 0.006f * i, cos * 0.24f * MathF.Sqrt(i)).Paint(i % 3 == 0 ? one : i % 3 == 1 ? other : third));
        }

        return leaves;
    }

    /// <summary>Sits or sails; its wings along X, its beak ahead.</summary>
    public static Mesh Gull(bool flies) => Once(flies ? "Gull in flight" : "Gull", () =>
    {
        var gull = new Shape
        {
            Ball(0.2f, 8, 5).Scale(0.8f, 0.75f, 1.6f).Up(0.28f).Paint(Color.Hex("#DDE3F2"), Color.White),
            Ball(0.13f, 7, 5).At(0, 0.42f, 0.28f).Paint(Color.White),
            Lathe(4, (0.05f, 0), (0, 0.17f)).Turn(95, 0, 0).At(0, 0.41f, 0.38f).Paint(Color.Hex("#FF9E2C")),
            Lump(0.025f).At(0.08f, 0.46f, 0.37f).BothSides().Paint(Palette.Ink),
            Extrude([new(-0.1f, 0), new(0.1f, 0), new(0.13f, 0.3f), new(-0.13f, 0.3f)], 0.03f).Turn(-90, 0, 0).At(0, 0.28f, -0.25f).Paint(Color.White),
        };
        if (flies)
        {
            // One wing is drawn and arched, then mirrored. The mirroring has to come after the
            // warp, whose sine would pull a wing with negative X downwards. The warp adds the old
            // Y, which keeps the wing's thickness. The arch is highest at about 0.98 along X, so
            // the tips droop.
            gull.Add(Extrude([new(0.1f, -0.16f), new(0.75f, -0.04f), new(1.45f, -0.3f), new(0.8f, 0.2f), new(0.1f, 0.2f)], 0.04f).Turn(90, 0, 0)
                .Warp(point => point with { Y = 0.33f + 0.22f * MathF.Sin(MathF.Min(point.X, 1.4f) * 1.6f) + point.Y })
                .BothSides().Paint((point, _) => MathF.Abs(point.X) > 1.1f ? Color.Hex("#4A4F66") : MathF.Abs(point.X) > 0.55f ? Color.Hex("#C9D2E6") : Color.White));
        }
        else
        {
            gull.Add(Ball(0.13f, 6, 4).Scale(0.5f, 0.6f, 2.1f).At(0.13f, 0.32f, -0.06f).BothSides().Paint(Color.Hex("#B9C3DA")));
            gull.Add(Cylinder(0.025f, 0.16f, 4, 0).At(0.07f, 0, 0).BothSides().Paint(Color.Hex("#FF9E2C")));
        }

        return gull;
    }, Finish.Loose with { Darkening = 0.25f });
}
