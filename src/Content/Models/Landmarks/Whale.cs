using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Landmarks;

/// <summary>The bones of a whale that is large enough for a whole camp.</summary>
public static class Whale
{
    public static readonly Color Bone = Color.Hex("#FFF8EA");
    public static readonly Color Hide = Color.Hex("#B98A6C");

    private static readonly Color OldBone = Color.Hex("#9C94BC");
    private static readonly Color Snow = Color.Hex("#F8FDFF");

    /// <summary>Distance from the middle of the brow to the groove on each side, in which there is war paint.</summary>
    private const float GrooveDistance = 1.5f;

    /// <summary>The shape of a rib, from its base to its tip.</summary>
    private static readonly Vector2[] RibCurve =
        [new(0.25f, -0.5f), new(-0.35f, 1), new(-0.5f, 2.3f), new(0, 3.6f), new(1, 4.5f), new(2.3f, 4.9f)];

    /// <summary>The parts of the skull. Its mouth is an entrance 3.3 units wide, with teeth on both sides.</summary>
    public static Mesh[] Skull =>
    [
        Once("Whale brow", Brow), Once("Whale cheek, right", static () => Cheek(1)),
        Once("Whale cheek, left", static () => Cheek(-1)),
    ];

    /// <summary>Positions of the eye sockets, in which fires burn.</summary>
    public static readonly Vector3[] Eyes = [new(3.05f, 3.35f, 1.95f), new(-3.05f, 3.35f, 1.95f)];

    /// <summary>A rib that rises from its base and bends to the right.</summary>
    public static Mesh Rib => Once("Whale rib", static () => new Shape
    {
        Tube(7, [.. RibCurve.Select(static (at, index) => (new Vector3(at, 0), 0.42f - 0.055f * index))]).Smooth()
            .Paint(static (point, normal) => BoneColorAt(point.Y / 3, normal)),
        Lathe(8, (0.75f, -0.4f), (0.62f, 0.12f), (0.3f, 0.3f)).At(0.1f, 0, 0).Paint(Snow.Shade(0.86f), Snow),
    });

    /// <summary>A vertebra that lies flat in the path.</summary>
    public static Mesh Vertebra => Once("Whale joint", static () => new Shape
    {
        // The disc, and a process on each side.
        Lathe(9, (0.78f, -0.2f), (0.72f, 0.03f), (0.5f, 0.05f), (0.44f, 0.02f), (0, 0.02f)).Open(0, -1, 0),
        Extrude([new(0.6f, -0.34f), new(1.75f, -0.2f), new(1.85f, 0.12f), new(0.6f, 0.3f)], 0.12f).Turn(90, 0, 0).Up(-0.03f)
            .BothSides(),
    }.Paint(static (point, normal) => BoneColorAt(normal.Y > 0.8f ? 0.9f : 0.4f, normal)).Soft());

    /// <summary>A vertebra that lies loose on the ground.</summary>
    public static Mesh LooseVertebra => Once("Whale joint, loose", static () => new Shape
    {
        Lathe(9, (0.55f, 0), (0.62f, 0.08f), (0.5f, 0.3f), (0.62f, 0.55f), (0.55f, 0.62f), (0, 0.56f)),
        Extrude([new(0.4f, -0.2f), new(1.15f, -0.36f), new(1.25f, 0.1f), new(0.4f, 0.24f)], 0.2f, 0.05f).Turn(90, 0, 0)
            .Up(0.3f).Around(3),
    }.Turn(16, 30, 8).Up(0.1f).Paint(OldBone, Bone));

    /// <summary>There is snow on faces that point upwards. The others are paler the higher they are.</summary>
    private static Color BoneColorAt(float height, Vector3 normal) =>
        normal.Y > 0.8f ? Snow : Color.Lerp(OldBone, Bone, Math.Clamp(0.25f + height, 0, 1));

    /// <summary>Everything above the entrance, with the war paint of the raiders.</summary>
    private static Shape Brow()
    {
        var brow = Ball(1, 34, 18).Scale(4.9f, 2.5f, 3.5f).At(0, 2.75f, -0.9f)
            .Warp(BendBrow).Smooth(50)
            .Paint(static (point, normal) => HasWarPaint(point) ? Palette.Crimson : BoneColorAt(point.Y / 5 - 0.15f, normal));
        return
        [
            brow,
            // Lip and teeth.
            Tube(7, [.. Enumerable.Range(0, 9).Select(static step => (Lip(step - 4, 2.45f), 0.36f))]).Smooth()
                .Paint(static (point, normal) => BoneColorAt(point.Y / 4, normal)),
            .. Enumerable.Range(-7, 15).Select(static tooth => Tooth(0.62f).Scale(1, -1, 1).At(Lip(tooth * 0.56f, 2.3f))),
            // Eye sockets below heavy lids.
            new Shape
            {
                Lathe(12, (1.05f, -0.5f), (0.92f, 0.25f), (0.66f, 0.3f), (0.56f, 0.04f)).Turn(90, 0, 0)
                    .Paint(static (point, _) => point.Z is > 0 and < 0.1f
                        ? Palette.Ink
                        : Color.Lerp(OldBone, Bone, 0.6f + point.Y / 2)),
                Tube(6, (new(-1.2f, 0.35f, 0.1f), 0.14f), (new(-0.4f, 1, 0.3f), 0.3f), (new(0.5f, 0.9f, 0.3f), 0.3f),
                    (new(1.2f, 0.1f, 0), 0.14f)).Smooth().Paint(Bone, Snow),
            }.Turn(-16, 32, 0).At(Eyes[0] - new Vector3(0.1f, -0.2f, 0.2f)).BothSides(),
            Parts.Flag(Palette.Crimson, 1.6f).At(0, 5.1f, -1.2f),
        ];
    }

    /// <summary>Makes the lower edge an arch, and adds the grooves.</summary>
    private static Vector3 BendBrow(Vector3 point)
    {
        var edge = 2.42f - 0.035f * point.X * point.X;
        var groove = 0.5f * MathF.Exp(-2.2f * MathF.Pow(MathF.Abs(point.X) - GrooveDistance, 2));
        return point with
        {
            Y = MathF.Max(edge, point.Y - groove),
            X = point.X * (1 - 0.05f * MathF.Max(0, point.Z)),
        };
    }

    private static bool HasWarPaint(Vector3 point) =>
        point.Y > 2.9f && MathF.Abs(MathF.Abs(point.X) - GrooveDistance) < 0.3f;

    private static Shape Cheek(int side)
    {
        var cheek = new Shape
        {
            // The cheek and the lip.
            Ball(1, 12, 8).Scale(1.05f, 1.75f, 1.6f).At(4, 1.1f, -0.2f).Smooth(50)
                .Paint(static (point, normal) => BoneColorAt(point.Y / 4, normal)),
            Tube(7, (Lip(4, 0.25f), 0.45f), (Lip(3, 0.25f), 0.45f), (Lip(2.1f, 0.2f), 0.3f)).Smooth()
                .Paint(static (point, normal) => BoneColorAt(point.Y / 4, normal)),
        };

        for (var tooth = 0; tooth < 4; tooth++)
            cheek.Add(Tooth(1.3f - 0.12f * (tooth % 2)).At(Lip(2.15f + tooth * 0.52f, 0.35f)));
        return cheek.Scale(side, 1, 1);
    }

    private static Vector3 Lip(float x, float y) => new(x, y, 2.75f - 0.13f * x * x);

    private static Shape Tooth(float length) =>
        Lathe(6, (0.23f, -0.1f), (0.21f, length * 0.5f), (0.07f, length)).Paint(Bone.Shade(0.9f), Color.White);
}
