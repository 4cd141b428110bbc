using Content.Models.Wilds;
using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>A giant of stone who fell asleep in the sea long ago and is overgrown with moss.</summary>
public static class StoneGiant
{
    public static readonly Color Low = Color.Hex("#8C8A92");
    public static readonly Color High = Color.Hex("#EFE4D0");
    private static readonly Color Moss = Color.Hex("#9DBB5E");
    private static readonly Color Wet = Color.Hex("#5E8684");
    private static readonly Color Crease = Color.Hex("#6A6474");

    /// <summary>Dark near the sea, pale in the light, and green where rain collects.</summary>
    private static Color Weathered(Vector3 point, Vector3 normal)
    {
        var light = 0.5f + 0.32f * normal.Y + 0.1f * MathF.Sin(point.X * 1.7f + point.Y);
        var stone = Color.Lerp(Low, High, Math.Clamp(light, 0, 1));
        stone = Color.Lerp(Wet, stone, Math.Clamp(point.Y * 1.4f + 0.2f, 0, 1));
        var moss = MathF.Sin(point.X * 0.9f + 1.3f) * MathF.Cos(point.Z * 1.1f + point.Y) + 2.2f * normal.Y - 2.3f;
        return Color.Lerp(stone, Moss, Math.Clamp(moss, 0, 0.8f));
    }

    /// <summary>The giant's head, which faces Z, with the water up to the chin. One eye is slightly open.</summary>
    public static Mesh Head => Once("Giant's head", static () =>
    {
        var head = new Shape
        {
            // Skull, jaw and cheekbones.
            Ball(1, 20, 14).Scale(0.97f, 1.14f, 1),
            Ball(0.74f, 14, 9).Scale(1, 0.78f, 0.9f).At(0, -0.62f, 0.26f),
            Ball(0.34f, 10, 7).At(0.47f, -0.16f, 0.66f).BothSides(),
            // Brows, nose, lips, ears.
            Tube(8, (new(0.05f, 0.34f, 1), 0.13f), (new(0.4f, 0.45f, 0.93f), 0.17f), (new(0.76f, 0.28f, 0.64f), 0.09f))
                .BothSides(),
            Tube(8, (new(0, 0.38f, 0.95f), 0.12f), (new(0, 0.08f, 1.14f), 0.16f), (new(0, -0.14f, 1.2f), 0.2f),
                (new(0, -0.26f, 1.02f), 0.12f)),
            Ball(0.12f, 9, 6).At(0.17f, -0.17f, 1.04f).BothSides(),
            Tube(7, (new(-0.4f, -0.42f, 0.86f), 0.04f), (new(-0.15f, -0.46f, 1), 0.08f), (new(0.15f, -0.46f, 1), 0.08f),
                (new(0.4f, -0.42f, 0.86f), 0.04f)),
            Tube(7, (new(-0.3f, -0.56f, 0.88f), 0.05f), (new(0, -0.62f, 0.98f), 0.1f), (new(0.3f, -0.56f, 0.88f), 0.05f)),
            Ball(0.24f, 10, 7).Scale(0.5f, 1.2f, 0.9f).At(0.98f, 0.04f, 0).BothSides(),
        }.Smooth(50).Scale(3.5f).Turn(-13, 0, 12).Up(3).Paint(Weathered);

        var face = new Shape
        {
            // The lids, and the lines where they close. The eye behind the right one glows.
            Ball(0.2f, 12, 8).Scale(1.15f, 0.8f, 0.7f).At(0.37f, 0.16f, 0.86f).BothSides().Paint(High.Shade(0.88f), High),
            Tube(5, (new(-0.56f, 0.1f, 0.9f), 0.012f), (new(-0.37f, 0.045f, 1.01f), 0.03f),
                (new(-0.17f, 0.1f, 0.97f), 0.012f)).Paint(Crease),
            Tube(5, (new(0.56f, 0.12f, 0.91f), 0.012f), (new(0.37f, 0.05f, 1.01f), 0.075f),
                (new(0.17f, 0.12f, 0.97f), 0.012f)).Paint(Crease),
            Icosphere(0.05f).At(0.36f, 0.055f, 1.07f).Paint(Color.Hex("#BFF4E4")),
            Tube(5, (new(-0.4f, -0.5f, 0.88f), 0.02f), (new(0, -0.535f, 1.03f), 0.03f), (new(0.44f, -0.46f, 0.87f), 0.02f))
                .Paint(Crease),
        }.Smooth(50).Scale(3.5f);

        // Hair and beard of moss.
        for (var strand = -6; strand <= 6; strand++)
        {
            var bow = 0.05f * strand * strand;
            face.Add(Tube(6, (new(0.42f * strand, -2.1f + bow, 3.05f - bow), 0.34f),
                (new(0.45f * strand, -3.3f, 3.45f - 1.2f * bow), 0.42f),
                (new(0.4f * strand + 0.2f, -4.4f, 3.6f - 1.3f * bow), 0.3f),
                (new(0.3f * strand, -5.6f + bow, 3.3f - bow), 0.04f))
                .Paint(Color.Lerp(Wet, Moss, 0.5f), Color.Lerp(Moss, High, strand % 2 == 0 ? 0.7f : 0.9f).Shade(0.96f)));
        }

        for (var tuft = -4; tuft <= 4; tuft++)
        {
            face.Add(Greenery.Crown(1.15f, Moss.Shade(0.55f), Moss.Shade(1.12f), tuft + 9, 0.7f, 8)
                .At(0.82f * tuft, 3.6f - 0.13f * tuft * tuft, tuft % 2 == 0 ? -0.5f : 0.3f));
        }

        return new Shape { head, face.Turn(-13, 0, 12).Up(3) };
    });

    /// <summary>A finger that lies on the ground, with its tip pointing up. Its back faces Z.</summary>
    /// <param name="lean">Distance by which the tip leans to the side.</param>
    public static Shape Finger(float height, float lean)
    {
        Vector3 PointAt(float up, float forward) => new(lean * up / height, up, forward);
        var joints = new (Vector3, float)[] { (new(0, 0.1f, -2.6f), 1.05f), (new(0, 0.4f, -0.6f), 1.06f),
            (PointAt(0.34f * height, 0.55f), 1), (PointAt(0.5f * height, 0.62f), 0.88f), (PointAt(0.68f * height, 0.5f), 0.9f),
            (PointAt(0.86f * height, 0.24f), 0.8f), (PointAt(height, 0), 0.6f), (PointAt(height + 0.25f, -0.08f), 0.15f) };
        return
        [
            Tube(11, joints).Smooth(50).Paint(Weathered),
            // The nail, and a crease at the joint.
            Extrude([new(-0.42f, -0.55f), new(0.42f, -0.55f), new(0.46f, 0.2f), new(0.26f, 0.55f), new(-0.26f, 0.55f),
                new(-0.46f, 0.2f)], 0.2f, 0.03f)
                .Turn(-33, 0, 0).At(PointAt(0.87f * height, 1.02f)).Paint(High.Shade(0.96f), High.Shade(1.1f)),
            Tube(5, (new(-0.72f, 0.05f, 0.5f), 0.02f), (new(0, 0, 0.88f), 0.06f), (new(0.72f, 0.05f, 0.5f), 0.02f))
                .At(PointAt(0.5f * height, 0.62f))
                .Paint(Crease),
        ];
    }

    /// <summary>The chest and shoulders around a hill, and the neck.</summary>
    /// <param name="top">Radius of the level area at the top.</param>
    public static Shape Torso(float top, float height) => new Shape
    {
        Lathe(44, (top + 2.6f, -1.2f), (top + 2.7f, 0.5f), (top + 2.1f, height * 0.55f), (top + 1.1f, height * 0.9f),
            (top + 0.3f, height), (top - 0.8f, height - 0.5f))
            .Warp(point =>
            {
                // Two large muscles, and the hollow between them.
                var angle = MathF.Atan2(point.X, -point.Z);
                return point with { X = point.X * (1 + 0.03f * MathF.Cos(4 * angle)),
                    Z = point.Z * (1 - 0.05f * MathF.Exp(-22 * angle * angle)) };
            }),
        // The neck and the shoulders.
        Tube(14, (new(-6, 0.6f, -5), 3), (new(-10.5f, 0.2f, -8.4f), 2.7f), (new(-14, 0.6f, -12), 2.9f)),
        Ball(4, 16, 10).Scale(1.15f, 0.78f, 1).At(-9, 0.4f, -5),
        Ball(6, 18, 10).Scale(1.1f, 0.5f, 1).At(12, 0, 1),
    }.Smooth(50).Paint(Weathered);

    /// <summary>An arm or leg on which people can walk: level at the top and round at the sides.</summary>
    /// <param name="line">The centre line, as x, z and half the width.</param>
    /// <param name="top">Returns the height of the path above the sea.</param>
    public static Shape Limb(IReadOnlyList<Vector3> line, Func<Vector2, float> top)
    {
        (float Offset, float Down)[] profile = [(-1.12f, 6), (-1.3f, 1.6f), (-1.2f, 0.6f), (-0.94f, 0.06f), (-0.5f, 0.03f),
            (0, 0.03f), (0.5f, 0.03f), (0.94f, 0.06f), (1.2f, 0.6f), (1.3f, 1.6f), (1.12f, 6)];
        var limb = new Shape();
        for (var row = 0; row < line.Count; row++)
        {
            var position = new Vector2(line[row].X, line[row].Y);
            var direction = line[Math.Min(row + 1, line.Count - 1)] - line[Math.Max(row - 1, 0)];
            var side = Vector2.Normalize(new Vector2(direction.Y, -direction.X)) * line[row].Z;
            foreach (var (offset, down) in profile)
            {
                var point = position + side * offset;
                limb.AddPoint(new Vector3(point.X, top(position) - down, point.Y));
            }

            // The first row has no previous one to be connected with.
            if (row == 0)
                continue;

            for (var corner = 0; corner + 1 < profile.Length; corner++)
            {
                var near = (row - 1) * profile.Length + corner;
                var far = row * profile.Length + corner;
                limb.AddQuad(near, far, far + 1, near + 1, crease: 50);
            }
        }

        return limb.Paint(Weathered);
    }

    /// <summary>Knees that rise from the sea, and a foot farther away.</summary>
    public static Mesh Legs => Once("Giant's legs", static () =>
    {
        var legs = new Shape
        {
            Tube(12, (new(-8, -0.6f, 0), 3.4f), (new(-3.4f, 2.8f, 0), 2.9f), (new(0, 4.2f, 0), 2.5f),
                (new(2.2f, 2.4f, 0), 2.2f), (new(5, -2.4f, 0), 1.7f)),
            Tube(12, (new(-6, -1.6f, 5.4f), 3.2f), (new(0.6f, 1.7f, 5.8f), 2.7f), (new(4, 2.4f, 6), 2.4f),
                (new(6.8f, 0.4f, 6), 2), (new(9, -2.4f, 6), 1.6f)),
        }.Smooth(50).Paint(Weathered);

        // The sole of the other foot, and its toes.
        legs.Add(Ball(2, 16, 10).Scale(0.9f, 1.35f, 0.55f).At(9.2f, 0.4f, -3).Smooth(50).Paint(Weathered));
        for (var toe = 0; toe < 5; toe++)
        {
            var size = toe == 0 ? 0.78f : 0.6f - 0.05f * toe;
            legs.Add(Ball(size, 10, 7).Scale(1, 1.2f, 1).At(7.8f + 0.76f * toe, 3.2f - 0.09f * toe * toe, -3.1f).Smooth(50)
                .Paint(Weathered));
        }

        return legs;
    });

    public static Mesh DrinkingHorn => Once("Giant's drinking horn", static () =>
    {
        var gold = Palette.Gold;
        return
        [
            // The horn, two golden rings, and the drink inside.
            Tube(12, (new(0, 0.75f, 1.9f), 1.12f), (new(0, 0.72f, 0.8f), 0.98f), (new(0.3f, 0.62f, -0.5f), 0.78f),
                (new(1, 0.55f, -1.6f), 0.54f),
                (new(2, 0.62f, -2.3f), 0.3f), (new(3, 0.95f, -2.5f), 0.04f)).Smooth(50)
                .Paint(static (point, normal) => Color.Lerp(Color.Hex("#8A6A5A"), Color.Hex("#F4E6C8"),
                    Math.Clamp(0.35f + 0.4f * normal.Y + 0.16f * point.Z, 0, 1))),
            Ring(1.12f, 0.14f, 16, 5).At(0, 0.75f, 1.95f).Paint(gold.Shade(0.8f), gold),
            Ring(0.92f, 0.1f, 16, 5).At(0.04f, 0.7f, 0.35f).Paint(gold.Shade(0.8f), gold),
            Cylinder(0.98f, 0.04f, 14, 0).Turn(90, 0, 0).At(0, 0.75f, 1.9f)
                .Paint(Color.Hex("#5A3A34"), Color.Hex("#B8703A")),
        ];
    });
}
