using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>Crowns, hedges and flowers: the green of the home holm.</summary>
public static class Garden
{
    private static readonly Color Deep = Color.Hex("#2F7F49");
    private static readonly Color Fresh = Color.Hex("#9BD653");
    private static readonly Color Bark = Color.Hex("#8F5A34");

    /// <summary>What flowers there are: petals and hearts.</summary>
    private static readonly (Color Petals, Color Heart)[] Kinds =
    [
        (Color.Hex("#FF8DB4"), Palette.Gold), (Color.Hex("#FFFFFF"), Palette.Gold), (Color.Hex("#FFD032"), Color.Hex("#E8822C")),
        (Color.Hex("#7C8CF0"), Color.Hex("#FFF3C0")), (Color.Hex("#F2564A"), Color.Hex("#FFE08A")), (Color.Hex("#C08BF0"), Color.Hex("#FFF3C0")),
    ];

    /// <summary>Two units of clipped hedge along X, with blossoms on it.</summary>
    public static Mesh Hedge => field ??= HedgeShape(0, 2.05f).ToMesh("Hedge");

    public static Mesh RoseHedge => field ??= HedgeShape(1, 2.05f).ToMesh("Rose hedge");

    /// <summary>Warm stones with moss on them, in the surf.</summary>
    public static Mesh SeaRocks(int kind) => _seaRocks[kind] ??= Wilds.Rocks.Boulders(1.25f, Color.Hex("#9C8F84"), Color.Hex("#E2D4BC"), Color.Hex("#A9CB62").WithAlpha(kind == 0 ? 0.8f : 0.35f), 3 + kind)
        .ToMesh($"Sea rocks {kind}");

    private static readonly Mesh?[] _seaRocks = new Mesh?[2];

    /// <summary>Dry stones along X that hold up a terrace; the front looks to -Z. Flowers hang over some of them.</summary>
    public static Mesh Wall(int kind) => _walls[kind % 4] ??= WallShape(kind % 4).ToMesh($"Terrace wall {kind % 4}");

    private static readonly Mesh?[] _walls = new Mesh?[4];

    /// <summary>Four steps up to the castle, between two low walls with bowls of flowers.</summary>
    public static Mesh Stairs => field ??= StairsShape().ToMesh("Castle stairs");

    /// <summary>A clipped tree in a tub, for both sides of a door.</summary>
    public static Mesh Topiary => field ??= new Shape
    {
        Lathe(8, (0.3f, 0), (0.4f, 0.42f), (0.44f, 0.42f), (0.44f, 0.52f), (0.34f, 0.5f)).Paint(Palette.Blue.Shade(0.82f), Palette.Blue),
        Lathe(8, (0.46f, 0.4f), (0.46f, 0.53f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
        Lathe(5, (0.07f, 0.45f), (0.06f, 1)).Open(0, -1, 0).Open(0, 1, 0).Paint(Bark),
        Crown([new(0, 1.25f, 0, 0.48f), new(0, 1.86f, 0, 0.3f)], Deep, Fresh, 16, 3),
    }.ToMesh("Topiary");

    /// <summary>A round bed in a ring of stones.</summary>
    public static Mesh RoundBed => field ??= new Shape
    {
        Lathe(12, (1.12f, 0), (1.1f, 0.24f), (0.92f, 0.26f), (0.9f, 0.16f)).Paint((_, normal) => normal.Y > 0.8f ? Color.Hex("#F6EAD0") : Color.Hex("#D9C7A6"))
            .Mottle(0.05f),
        Lathe(10, (0.92f, 0.17f), (0, 0.26f)).Open(0, -1, 0).Paint(Color.Hex("#7A5536")),
        Flowers(26, 0.86f, 0, 2, 1).Up(0.17f),
        Crown([new(0, 0.52f, 0, 0.3f)], Deep, Fresh, 8, 2),
    }.ToMesh("Round bed");

    /// <summary>A long bed along X, framed with wood.</summary>
    public static Mesh LongBed => field ??= new Shape
    {
        Loft(0.02f, (2.5f, 0.95f, 0), (2.44f, 0.9f, 0.26f)).Paint((_, normal) => normal.Y > 0.8f ? Color.Hex("#7A5536") : Palette.PaleWood),
        Rows(11, 2.1f, 0.56f, 4, 0).Up(0.24f),
    }.ToMesh("Long bed");

    /// <summary>Rows of cabbages, carrots and pumpkins behind wattle.</summary>
    public static Mesh KitchenGarden => field ??= KitchenGardenShape().ToMesh("Kitchen garden");

    /// <summary>A pond in a ring of stones: lilies, reeds and two ducks.</summary>
    public static Mesh Pond => field ??= PondShape().Scale(0.74f).ToMesh("Pond", Finish.Standing with { LighterShare = 0.6f });

    /// <summary>Balls of leaves, each dark at its own foot and light on its own top. What lies inside others is left out.</summary>
    public static Shape Crown(ReadOnlySpan<Vector4> balls, Color low, Color high, int leaves, int seed, Color? specks = null)
    {
        var crown = new Shape();
        var (bottom, top) = (float.MaxValue, float.MinValue);
        foreach (var ball in balls)
            (bottom, top) = (MathF.Min(bottom, ball.Y - ball.W), MathF.Max(top, ball.Y + ball.W));
        for (var i = 0; i < balls.Length; i++)
        {
            var (middle, radius) = (new Vector3(balls[i].X, balls[i].Y, balls[i].Z), balls[i].W);
            var lift = (middle.Y - bottom) / (top - bottom);
            var ball = Lump(radius, fine: radius > 0.465f).Turn(i * 37 + seed * 13).Scale(1.06f, 0.9f, 1.06f).Jitter(0.03f * radius, seed + i).Smooth(180)
                .Paint((point, _) => Color.Lerp(low, high, Math.Clamp(0.4f * lift - 0.12f + 0.72f * (point.Y / radius * 0.5f + 0.5f), 0, 1)))
                .At(middle);
            var others = balls.ToArray();
            var own = i;
            // Nobody looks at a crown from below.
            ball.Faces.RemoveAll(face => IsHidden(ball.Points[face.A]) && IsHidden(ball.Points[face.B]) && IsHidden(ball.Points[face.C])
                || Vector3.Normalize(Vector3.Cross(ball.Points[face.B] - ball.Points[face.A], ball.Points[face.C] - ball.Points[face.A])).Y < -0.6f);
            crown.Add(ball);

            bool IsHidden(Vector3 point)
            {
                for (var other = 0; other < others.Length; other++)
                {
                    var away = (point - new Vector3(others[other].X, others[other].Y, others[other].Z)) / new Vector3(1.06f, 0.9f, 1.06f);
                    if (other != own && away.Length() < others[other].W * 0.96f)
                        return true;
                }

                return false;
            }
        }

        for (var leaf = 0; leaf < leaves; leaf++)
        {
            var ball = balls[leaf % balls.Length];
            var up = 0.95f - 1.15f * (leaf / balls.Length + 0.5f) / MathF.Ceiling(leaves / (float)balls.Length);
            var (sin, cos) = MathF.SinCos(leaf * 2.4f + seed);
            var flat = MathF.Sqrt(1 - up * up);
            var normal = new Vector3(sin * flat, up, cos * flat);
            var tone = specks is { } speck && leaf % 3 == 0 ? speck : Color.Lerp(low, high, Math.Clamp(0.5f + 0.45f * up, 0, 0.92f));
            crown.Add(Leaf(new Vector3(ball.X, ball.Y, ball.Z) + normal * new Vector3(1.06f, 0.9f, 1.06f) * ball.W, normal, 0.17f, seed + leaf * 1.7f)
                .Paint(tone.Shade(0.96f + 0.08f * Chance.At(leaf, seed, 3, 1))));
        }

        return crown;
    }

    /// <summary>A single leaf that stands off a crown and breaks its outline.</summary>
    private static Shape Leaf(Vector3 place, Vector3 normal, float size, float turn)
    {
        var side = Vector3.Normalize(Vector3.Cross(normal, new Vector3(0.3f, 1, 0.2f)));
        var (sin, cos) = MathF.SinCos(turn);
        var along = side * cos + Vector3.Cross(normal, side) * sin;
        var across = Vector3.Cross(normal, along);
        var leaf = new Shape();
        leaf.Point(place - along * size * 0.8f);
        leaf.Point(place + across * size * 0.6f + normal * 0.03f);
        leaf.Point(place + along * size + normal * size * 0.75f);
        leaf.Point(place - across * size * 0.6f + normal * 0.03f);
        if (Vector3.Dot(Vector3.Cross(leaf.Points[1] - leaf.Points[0], leaf.Points[2] - leaf.Points[0]), normal) > 0)
            leaf.Quad(0, 1, 2, 3, 20);
        else
            leaf.Quad(3, 2, 1, 0, 20);
        return leaf;
    }

    public static (Color Petals, Color Heart) Colors(int kind) => Kinds[kind % Kinds.Length];

    /// <summary>One flower: a stem, petals that look up, a heart.</summary>
    public static Shape Flower(int kind, float height, float size = 1)
    {
        var (petals, heart) = Kinds[kind % Kinds.Length];
        return
        [
            Lathe(3, (0.035f, 0), (0, height)).Open(0, -1, 0).Paint(Color.Hex("#5FA548")),
            Lathe(5, (0.14f * size, height - 0.05f), (0, height + 0.02f)).Open(0, -1, 0).Paint(petals.Shade(0.94f), petals),
            Lathe(3, (0.055f * size, height), (0, height + 0.07f)).Open(0, -1, 0).Paint(heart),
        ];
    }

    /// <summary>A disc full of flowers, in rings of one kind each.</summary>
    public static Shape Flowers(int count, float radius, int inner, int middle, int outer)
    {
        var bed = new Shape();
        for (var i = 0; i < count; i++)
        {
            var away = MathF.Sqrt((i + 0.5f) / count);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            bed.Add(Flower(away < 0.45f ? inner : away < 0.76f ? middle : outer, 0.34f - 0.12f * away + 0.03f * (i % 3), 1.1f).At(sin * away * radius, 0, cos * away * radius));
        }

        return bed;
    }

    private static Shape Rows(int columns, float width, float depth, int first, int second)
    {
        var bed = new Shape();
        for (var i = 0; i < columns; i++)
        {
            for (var row = 0; row < 2; row++)
            {
                bed.Add(Flower(row == 0 ? first : second, 0.27f + 0.05f * ((i + row) % 3), 1.15f)
                    .At((i / (columns - 1f) - 0.5f) * width, 0, (row - 0.5f) * depth + 0.05f * (i % 2)));
            }
        }

        return bed;
    }

    private static readonly Color[] Blocks = [Color.Hex("#E3CFA8"), Color.Hex("#D3BD97"), Color.Hex("#EEDDBB"), Color.Hex("#C9B49A")];

    private static Shape WallShape(int kind)
    {
        var wall = new Shape { Box(1.78f, 1.2f, 0.34f, 0).Open(0, 0, 1).Open(0, 1, 0).At(0, -0.3f, 0.05f).Paint(Color.Hex("#A8937A"), Color.Hex("#C4AE8E")) };
        for (var row = 0; row < 3; row++)
        {
            var x = -0.86f;
            for (var i = 0; x < 0.8f; i++)
            {
                var wide = MathF.Min(0.42f + 0.3f * Chance.At(i, row, kind, 3), 0.86f - x);
                wall.Add(Box(wide - 0.04f, 0.27f, 0.14f, 0).Open(0, 0, 1).Open(0, -1, 0).At(x + wide / 2, -0.02f + row * 0.3f, -0.15f)
                    .Paint(Blocks[(int)(Chance.At(i, row, kind, 5) * 3.99f)]));
                x += wide;
            }
        }

        wall.Add(Box(0.88f, 0.14f, 0.56f, 0).At(-0.445f, 0.87f, 0).Repeat(2, 0.89f, 0, 0).Paint(Color.Hex("#E2D0AC"), Color.Hex("#FBF0D6")));
        if (kind % 2 == 1)
        {
            wall.Add(Crown([new(-0.3f, 1.04f, 0.1f, 0.26f), new(0.1f, 1.02f, 0, 0.24f)], Deep, Fresh, 9, kind));
            for (var i = 0; i < 7; i++)
                wall.Add(Lathe(5, (0.085f, 0), (0, 0.07f)).Open(0, -1, 0).Turn(-38, 0, 0).At(-0.48f + 0.11f * i, 1.22f - 0.09f * (i % 3), -0.12f - 0.06f * (i % 3)).Paint(Kinds[kind == 1 ? 0 : 5].Petals));
        }

        return wall;
    }

    private static Shape StairsShape()
    {
        var stairs = new Shape();
        for (var step = 0; step < 5; step++)
        {
            stairs.Add(Box(3.5f, 0.21f, 0.42f, 0.035f).Open(0, -1, 0).At(0, step * 0.2f, step * 0.36f)
                .Paint((_, normal) => normal.Y > 0.8f ? Color.Hex("#FBEFD4").Shade(0.97f + 0.03f * (step % 2)) : Color.Hex("#D2BC98")));
        }

        stairs.Add(new Shape
        {
            Box(0.5f, 1.5f, 1.9f, 0.05f).At(1.95f, -0.3f, 0.85f).Paint(Color.Hex("#CDB692"), Color.Hex("#F3E4C4")),
            Box(0.62f, 0.16f, 2, 0.03f).At(1.95f, 1.16f, 0.85f).Paint(Color.Hex("#FBF0D6")),
            Lathe(8, (0.16f, 1.3f), (0.34f, 1.55f), (0.36f, 1.66f), (0.28f, 1.62f)).At(1.95f, 0, 0.2f).Paint(Palette.Blue.Shade(0.85f), Palette.Blue),
            Lathe(8, (0.37f, 1.58f), (0.37f, 1.68f)).Open(0, 1, 0).Open(0, -1, 0).At(1.95f, 0, 0.2f).Paint(Palette.Gold),
        }.BothSides());
        stairs.Add(Flowers(10, 0.3f, 4, 0, 1).Scale(1, 0.8f, 1).At(1.95f, 1.58f, 0.2f)).Add(Flowers(10, 0.3f, 4, 0, 1).Scale(1, 0.8f, 1).At(-1.95f, 1.58f, 0.2f));
        return stairs;
    }

    private static Shape HedgeShape(int kind, float length)
    {
        var hedge = new Shape
        {
            Loft(0.16f, (length, 0.62f, 0), (length, 0.72f, 0.3f), (length, 0.6f, 0.66f), (length - 0.16f, 0.36f, 0.76f)).Smooth(70).Jitter(0.03f, 4 + kind)
                .Paint(Deep.Shade(0.95f), Color.Hex("#86CB52")),
        };
        for (var i = 0; i < 16; i++)
        {
            var (x, side) = ((i / 15f - 0.5f) * (length - 0.2f), i % 4 == 0 ? 0.34f : i % 4 == 2 ? -0.34f : 0.1f * (i % 3 - 1));
            var normal = Vector3.Normalize(new Vector3(0.2f * (i % 3 - 1), i % 2 == 0 ? 0.5f : 1, side * 2.4f));
            hedge.Add(Leaf(new Vector3(x, i % 2 == 0 ? 0.5f + 0.08f * (i % 3) : 0.77f, side), normal, 0.15f, i * 1.9f).Paint(i % 3 == 0 ? Fresh.Shade(1.08f) : Fresh.Shade(0.95f)));
        }

        if (kind == 0)
            return hedge;
        for (var i = 0; i < 9; i++)
        {
            hedge.Add(Lathe(5, (0.11f, 0), (0.07f, 0.07f), (0, 0.08f)).Open(0, -1, 0).Turn(i % 3 == 0 ? -42 : i % 3 == 1 ? 35 : 0, 0, 0)
                .At((i / 8f - 0.5f) * (length - 0.3f), 0.74f - 0.1f * (i % 3 == 2 ? 0 : 1), i % 3 == 0 ? -0.27f : i % 3 == 1 ? 0.25f : 0).Paint(Kinds[i % 4 == 3 ? 1 : 0].Petals));
        }

        return hedge;
    }

    private static Shape KitchenGardenShape()
    {
        var soil = Color.Hex("#8A5C3A");
        var garden = new Shape { Loft(0.3f, (4.1f, 3, 0), (3.9f, 2.8f, 0.1f)).Jitter(0.04f, 3).Paint(soil.Shade(0.85f), soil) };
        for (var row = 0; row < 4; row++)
        {
            var z = -0.96f + row * 0.64f;
            garden.Add(Loft(0.02f, (3.5f, 0.4f, 0.08f), (3.4f, 0.2f, 0.2f)).At(0, 0, z).Paint(soil, Color.Hex("#A87449")));
            for (var i = 0; i < 6; i++)
            {
                var x = -1.45f + i * 0.58f;
                garden.Add(row switch
                {
                    0 => Lathe(6, (0.12f, 0.14f), (0.27f, 0.26f), (0.2f, 0.42f), (0, 0.46f)).Turn(i * 30).Paint(Color.Hex("#5FAE5A"), Color.Hex("#C9EFA0")).At(x, 0, z),
                    1 => new Shape
                    {
                        Lathe(5, (0.1f, 0.1f), (0.08f, 0.26f), (0, 0.28f)).Paint(Color.Hex("#F58A2E")),
                        Lathe(3, (0.05f, 0), (0, 0.34f)).Open(0, -1, 0).Turn(28, 0, 0).Around(4).Up(0.24f).Paint(Color.Hex("#4FA64A"), Color.Hex("#A5E06A")),
                    }.At(x, 0, z),
                    2 => i % 2 == 1 ? Lathe(3, (0.05f, 0), (0, 0.3f)).Open(0, -1, 0).Turn(40, 0, 0).Around(4).At(x, 0.16f, z).Paint(Color.Hex("#4FA64A"), Color.Hex("#A5E06A"))
                        : new Shape
                        {
                            Ball(0.26f, 8, 4).Scale(1.1f, 0.78f, 1.1f).Up(0.34f).Paint(Color.Hex("#E8702A"), Color.Hex("#FFB03A")),
                            Lathe(4, (0.05f, 0.5f), (0.03f, 0.64f)).Paint(Color.Hex("#5E8E3A")),
                        }.At(x, 0, z),
                    _ => Lathe(5, (0.05f, 0.14f), (0.17f, 0.22f), (0.12f, 0.4f), (0, 0.44f)).Turn(i * 40).Paint(Color.Hex("#8A4FA0"), Color.Hex("#D59BE8")).At(x, 0, z),
                });
            }
        }

        foreach (var (x, z, turn, length) in (ReadOnlySpan<(float, float, float, float)>)[(0, 1.62f, 0, 4.2f), (-2.12f, 0, 90, 3.2f), (2.12f, 0, 90, 3.2f)])
            garden.Add(Wattle(length).Turn(turn).At(x, 0, z));
        garden.Add(Scarecrow().At(1.5f, 0.1f, 1.1f));
        return garden;
    }

    /// <summary>Withies woven round stakes.</summary>
    public static Shape Wattle(float length)
    {
        var count = (int)(length / 0.7f) + 1;
        var fence = new Shape { Lathe(4, (0.07f, 0), (0.06f, 0.62f), (0, 0.72f)).Open(0, -1, 0).At(-length / 2, 0, 0).Repeat(count, length / (count - 1), 0, 0).Paint(Palette.DarkWood, Palette.PaleWood) };
        for (var row = 0; row < 3; row++)
        {
            fence.Add(Box(length, 0.1f, 0.09f, 0).Open(0, -1, 0).At(0, 0.12f + 0.16f * row, row % 2 == 0 ? 0.05f : -0.05f)
                .Paint(row % 2 == 0 ? Color.Hex("#C98F58") : Color.Hex("#DDAA72")));
        }

        return fence;
    }

    private static Shape Scarecrow() =>
    [
        Box(0.1f, 1.5f, 0.1f, 0).Paint(Palette.DarkWood),
        Box(1.2f, 0.1f, 0.1f, 0).Up(1).Paint(Palette.DarkWood),
        Lathe(6, (0.3f, 0.5f), (0.2f, 1.1f), (0, 1.15f)).Paint(Palette.Blue.Shade(0.8f), Palette.Blue),
        Box(0.44f, 0.2f, 0.2f, 0).At(0.36f, 0.95f, 0).BothSides().Paint(Palette.Blue),
        Ball(0.2f, 7, 4).Up(1.34f).Paint(Palette.Linen),
        Lathe(8, (0.42f, 1.44f), (0.2f, 1.5f), (0.16f, 1.74f), (0, 1.78f)).Paint(Palette.Straw.Shade(0.85f), Palette.Straw),
    ];

    private static Shape PondShape()
    {
        var pond = new Shape
        {
            Lathe(14, (1.9f, 0.1f), (1.2f, 0.1f), (0, 0.1f)).Scale(1.25f, 1, 1).Paint((point, _) =>
                Color.Lerp(Color.Hex("#3FA7D6"), Color.Hex("#8FE6E6"), Math.Clamp(new Vector2(point.X / 1.25f, point.Z).Length() / 1.9f, 0, 1))),
        };
        for (var i = 0; i < 17; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 17);
            var random = Chance.At(i, 1, 1, 4);
            pond.Add(Lathe(5, (0.42f, 0), (0.34f, 0.22f), (0, 0.32f)).Open(0, -1, 0).Scale(0.8f + 0.5f * random, 0.8f + 0.4f * random, 0.9f).Jitter(0.05f, i).Flat()
                .Turn(i * 57).At(sin * 2.4f, 0, cos * 1.95f).Paint(i % 4 == 1 ? Color.Hex("#B9C98A") : Color.Hex("#C9B99C"), i % 4 == 1 ? Color.Hex("#C6DE8A") : Color.Hex("#F2E6CC")));
        }

        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-1.1f, 0.6f, 0.3f), (-0.65f, 1, 0.22f), (0.9f, -0.95f, 0.28f), (1.35f, -0.5f, 0.2f), (-1.45f, 0.1f, 0.2f)])
            pond.Add(Lathe(7, (size, 0.12f), (0, 0.15f)).Open(0, -1, 0).At(x, 0, z).Paint(Color.Hex("#5DB356"), Color.Hex("#8FD65A")));
        pond.Add(Lathe(5, (0.15f, 0.15f), (0.11f, 0.28f), (0, 0.2f)).At(-1.1f, 0, 0.6f).Paint(Color.Hex("#FF9CC4"), Color.White));
        pond.Add(Lathe(5, (0.12f, 0.15f), (0.09f, 0.26f), (0, 0.2f)).At(0.9f, 0, -0.95f).Paint(Color.Hex("#FF9CC4"), Color.White));
        for (var i = 0; i < 9; i++)
        {
            var reed = new Shape { Lathe(3, (0.05f, 0), (0, 1.05f + 0.1f * (i % 3))).Open(0, -1, 0).Paint(Color.Hex("#4F9A4A"), Color.Hex("#B5E06A")) };
            if (i % 2 == 0)
                reed.Add(Lathe(5, (0.07f, 0.75f), (0.07f, 1), (0, 1.04f)).Paint(Color.Hex("#7A4B33"), Color.Hex("#A8703F")));
            pond.Add(reed.Turn(6 - 3 * (i % 4), 0, 5 - 3 * (i % 3)).At(1.55f + 0.2f * (i % 3), 0.05f, 0.55f + 0.15f * (i / 3)));
        }

        pond.Add(Duck(Color.White).Turn(60).At(-0.1f, 0.14f, 0.1f));
        pond.Add(Duck(Color.Hex("#FFE08A")).Scale(0.6f).Turn(80).At(-0.85f, 0.14f, -0.35f));
        pond.Add(Duck(Color.Hex("#FFE08A")).Scale(0.6f).Turn(50).At(-0.7f, 0.14f, -0.85f));
        return pond;
    }

    private static Shape Duck(Color feathers) =>
    [
        Lathe(7, (0.02f, -0.34f), (0.2f, -0.12f), (0.22f, 0.1f), (0.1f, 0.3f), (0, 0.34f)).Smooth().Turn(90, 0, 0).Scale(1, 0.75f, 1).Up(0.08f).Paint(feathers.Shade(0.88f), feathers),
        Ball(0.13f, 7, 4).At(0, 0.36f, 0.24f).Paint(feathers),
        Lathe(5, (0.1f, 0), (0.08f, 0.24f)).Open(0, -1, 0).Open(0, 1, 0).At(0, 0.12f, 0.2f).Paint(feathers),
        Box(0.12f, 0.05f, 0.16f, 0).At(0, 0.32f, 0.38f).Paint(Color.Hex("#FF9E2C")),
        Lump(0.025f).At(0.08f, 0.4f, 0.32f).BothSides().Paint(Palette.Ink),
    ];
}
