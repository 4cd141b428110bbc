/*
 * Builds a keep in the form of a tortoise from simple solids, as two shapes that share one origin:
 * the animal, and what has been built onto it. Both have to be placed and scaled alike, because
 * the door, the platform and the huts sit at fixed numbers that fit a shell of ShellRadii and
 * don't follow when it changes. Plates and feet are worked out from angles and ShellRadii instead,
 * where 0 degrees is the front at +Z and 90 degrees is +X. Some colours are functions of a point,
 * so moving a part before it is painted also changes its colour.
 */
using Content.Models.Wilds;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Mossback: a sleeping tortoise of stone.</summary>
public static class TortoiseKeeps
{
    private static readonly Color Moss = Color.Hex("#88B04E");
    private static readonly Color Stone = Color.Hex("#8B9A8E");
    private static readonly Color Pale = Color.Hex("#D3D6B8");
    private static readonly Color Horn = Color.Hex("#F0CF7C");

    /// <summary>Half the size of the shell along each axis.</summary>
    private static readonly Vector3 ShellRadii = new(5.7f, 3.25f, 4.5f);

    /// <summary>
    /// An ancient tortoise of stone, which sleeps next to a door in its side. Raiders live in its shell.
    /// </summary>
    public static Shape TortoiseKeep() =>
        new Shape { Shell(), Foot(88), Foot(140), Foot(-140), Foot(-56), Head() };

    /// <summary>Two rings of plates on the dome, above an edge of small ones.</summary>
    private static Shape Shell()
    {
        // The dark core has 0.97 of the shell's radii, and the edges of the plates lie at 0.98. It
        // shows only between plates, and an edge lower than 0.97 would sink into it.
        var shell = new Shape
        {
            Ball(1, 26, 14).Scale(ShellRadii.X * 0.97f, ShellRadii.Y * 0.97f, ShellRadii.Z * 0.97f).Smooth(60)
                .Paint(Color.Hex("#2C4F44"), Color.Hex("#4E7A4A")),
        };

        for (var number = 0; number < 11; number++)
            shell.Add(Plate(number * 360f / 11, 33, 0.27f, 0.3f, 0.05f));
        // Starting at 30 degrees leaves a seam between two plates at the front, where the ring of
        // eleven below has the middle of a plate.
        for (var number = 0; number < 6; number++)
            shell.Add(Plate(number * 60 + 30, 66, 0.3f, 0.25f, 0.05f));
        // Two small plates for each of the eleven above. The half step puts them 8.2 degrees to
        // either side of its middle, so both counts have to change together.
        for (var number = 0; number < 22; number++)
            shell.Add(Plate((number + 0.5f) * 360f / 22, 6, 0.138f, 0.15f, 0.075f));
        return shell;
    }

    /// <param name="turn">Angle around the shell, in degrees.</param>
    /// <param name="lift">Angle above its edge, in degrees.</param>
    private static Shape Plate(float turn, float lift, float width, float plateHeight, float thickness)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var (up, horizontal) = MathF.SinCos(lift * MathF.PI / 180);
        var middle = new Vector3(sin * horizontal, up, cos * horizontal);
        var right = new Vector3(cos, 0, -sin);
        // All three directions have length 1 and are at right angles. In this order of the
        // product, Y is the cosine of the lift, so it points to the top of the shell; the other
        // order would point down.
        var upward = Vector3.Cross(middle, right);

        var plate = new Shape();

        // Four rings of six corners, from the edge to the middle, then the middle itself.
        ReadOnlySpan<(float Size, float Height)> rings =
            [(1, -0.02f), (0.93f, thickness), (0.62f, thickness * 1.3f), (0.56f, thickness * 1.05f)];
        // With a thickness of 0.05, the rings lie at 0.98, 1.05, 1.065 and 1.0525 times the radii
        // and the middle at 1.05: a slanted rim, a ridge, and a shallow hollow inside it.
        foreach (var (size, height) in rings)
        {
            for (var corner = 0; corner < 6; corner++)
            {
                // The sine comes first and goes to the right, so the corners start 30 degrees from
                // the top and run clockwise, seen from outside. Two of them point sideways.
                var (x, y) = MathF.SinCos((corner + 0.5f) * MathF.Tau / 6);
                // Normalizing puts the corner back on a sphere before height and radii apply, so
                // the plate bends with the shell. Sizes are therefore tangents: a width of 0.27
                // reaches about 15 degrees to each side.
                var direction = Vector3.Normalize(middle + right * x * width * size + upward * y * plateHeight * size);
                plate.AddPoint(direction * (1 + height) * ShellRadii);
            }
        }

        // This becomes point 24, after the ring points 0 to 23. The test below and the triangles
        // rely on that number.
        plate.AddPoint(middle * (1 + thickness) * ShellRadii);

        // The order of its corners decides from which side a face is visible.
        var isOutwards = Vector3.Dot(Vector3.Cross(plate.Points[19] - plate.Points[18],
            plate.Points[24] - plate.Points[18]), middle) > 0;
        for (var corner = 0; corner < 6; corner++)
        {
            // If the test finds that the corners run the wrong way round, neighbours swap places,
            // so that the faces look away from the shell. The remainder joins corner 5 to corner
            // 0.
            var (one, other) = isOutwards ? (corner, (corner + 1) % 6) : ((corner + 1) % 6, corner);
            for (var ring = 0; ring < 3; ring++)
                plate.AddQuad(ring * 6 + one, ring * 6 + other, ring * 6 + other + 6, ring * 6 + one + 6, crease: 24);
            plate.AddTriangle(18 + one, 18 + other, 24, crease: 24);
        }

        // Worked out once per plate, so that all its points share one shade. The whole degrees of
        // its position are the seed, so a plate keeps its shade each time the model is built.
        var tone = 0.92f + 0.14f * SeededRandom.At((int)turn, (int)lift, 1, 2);
        var centre = middle * ShellRadii;
        return plate.Paint((point, _) =>
        {
            // Pale in the middle, and plain stone from a distance of 1.25 units.
            var stone = Color.Lerp(Pale, Stone, Math.Clamp(Vector3.Distance(point, centre) / 1.25f, 0, 1));
            // Moss begins at a height of 1.9 and stops at 70 percent, near 3.17, so stone still
            // shows through. The middle of a plate in the upper ring, at a height of 2.97, gets
            // about 59 percent.
            return Color.Lerp(stone, Moss, Math.Clamp((point.Y - 1.9f) * 0.55f, 0, 0.7f)).Shade(tone);
        });
    }

    /// <summary>Greener than the shell. Otherwise, the head looks like another rock.</summary>
    private static Color Skin(Vector3 point, Vector3 normal) =>
        Color.Lerp(Color.Hex("#4F7040"), Color.Hex("#BFCB7E"), Math.Clamp(0.1f + point.Y / 2.1f, 0, 1));

    /// <summary>
    /// The same angle turns the foot and places it, so its toes, at +Z before the turn, point away
    /// from the shell. An angle of 88 gives about X 5.9 and Z 0.2.
    /// </summary>
    private static Shape Foot(float angle) => new Shape
    {
        Ball(1, 11, 7).Scale(1.2f, 0.85f, 1.55f).Jitter(0.05f, 3).At(0, 0.3f, 0),
        Icosphere(0.28f).At(-0.55f, 0.14f, 1.35f).Repeat(3, 0.55f, 0, 0),
    }.Smooth(45).Paint(Skin).Turn(angle)
        .At(MathF.Sin(angle * MathF.PI / 180) * ShellRadii.X * 1.04f, 0,
        MathF.Cos(angle * MathF.PI / 180) * ShellRadii.Z * 1.08f);

    /// <summary>A heavy head with a beak, which rests on the ground. The eyes are half closed.</summary>
    private static Shape Head() => new Shape
    {
        // Neck and head.
        Tube(10, (new(0.2f, 1.1f, -2.6f), 1.15f), (new(0, 1.05f, -0.6f), 0.92f), (new(0, 1, 0.5f), 0.95f))
            .Smooth(50).Paint(Skin),
        Ball(1, 16, 10).Scale(1.22f, 1.02f, 1.5f)
            .Warp(point =>
            {
                // Narrows the front of the head: full size up to 0.2, then down to 0.61 at the
                // tip, where Z is 1.5. The numbers count from the middle of the ball, so this has
                // to come before it is moved.
                var size = 1 - 0.3f * MathF.Max(0, point.Z - 0.2f);
                return point with { X = point.X * size, Y = point.Y * size };
            }).At(0, 1.08f, 1.2f).Smooth(50)
            .Paint(Skin),
        // The beak.
        Ball(0.52f, 10, 6).Scale(1.05f, 0.8f, 1).At(0, 1.06f, 2.3f).Smooth(50).Paint(Horn.Shade(0.82f), Horn),
        Lathe(5, (0.2f, 0), (0, 0.42f)).Turn(160, 0, 0).At(0, 0.98f, 2.74f).Paint(Horn.Shade(0.82f), Horn),
        // Eyes.
        Ball(0.34f, 10, 6).At(0.84f, 1.42f, 1.5f).BothSides().Paint(Palette.Plaster),
        Ball(0.17f, 8, 5).At(1.05f, 1.36f, 1.68f).BothSides().Paint(Palette.Ink),
        // Lids over the upper half.
        Ball(0.42f, 10, 6).Scale(0.95f, 0.62f, 1.05f).Turn(14, 0, -10).At(0.84f, 1.62f, 1.46f).BothSides()
            .Paint(Color.Hex("#6E8F4E"), Color.Hex("#A9BC6C")),
        // The mouth, and moss on top of the head.
        Tube(5, (new(1.02f, 0.7f, 1.5f), 0.04f), (new(0.62f, 0.72f, 2.2f), 0.06f),
            (new(0, 0.74f, 2.72f), 0.06f)).BothSides().Paint(Palette.Ink),
        Rocks.Mossy(0.85f, Stone, Pale, Moss, 3, 1.1f).Scale(1.15f, 0.42f, 1.1f).At(0, 1.86f, 0.5f),
    }.Scale(1.08f).Turn(24).At(5.1f, -0.1f, 4.9f);

    /// <summary>What the raiders have built into the tortoise and on top of it.</summary>
    public static Shape Lodgings()
    {
        var wood = Color.Hex("#7A4B3F");
        var cut = Color.Hex("#F0C58A");
        // Stands on its own origin, so it can be turned before it is placed. The golden tip starts
        // at 1.9 times the height, slightly below the top of the roof, so that no gap shows.
        Shape Hut(float width, float height, float depth) =>
        [
            Box(width, height, depth, 0.05f).Paint(wood, cut.Shade(0.95f)),
            Roofs.HipRoof(width, height * 0.95f, depth, 0.42f, 3).Up(height).Shingled(Palette.Crimson),
            Parts.Window(0.46f, 0.5f).At(-width * 0.22f, height * 0.3f, depth / 2 + 0.03f)
                .Repeat(2, width * 0.44f, 0, 0),
            Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.55f)).Up(height * 1.9f).Paint(Palette.Gold),
        ];

        // The frame of the door is painted after it is moved, so its angle is measured around a
        // height of 1.42. Adding 4 keeps that angle positive, because the cast rounds towards zero
        // and would otherwise make one band twice as wide. The factor 4.46 gives 28 bands in a
        // full turn, an even count, so that the two colours still alternate where the ends meet.
        return
        [
            // A round door in the flank.
            Lathe(14, (2, -0.2f), (1.95f, 0.2f)).Turn(90, 0, 0).At(0, 1.5f, 3.9f)
                .Paint(Color.Hex("#5E6F70"), Color.Hex("#8A9C98")),
            Cylinder(1.42f, 0.5f, 16, 0).Turn(90, 0, 0).At(0, 1.42f, 4.05f)
                .Paint(Color.Hex("#FF8F3C"), Palette.DarkCrimson),
            Ring(1.55f, 0.26f, 14, 6).At(0, 1.42f, 4.55f)
                .Paint((point, _) => (int)((MathF.Atan2(point.X, point.Y - 1.42f) + 4) * 4.46f) % 2 == 0
                    ? wood.Shade(1.1f)
                    : cut.Shade(0.86f)),
            Box(0.11f, 2.7f, 0.08f, 0).At(-0.84f, 0.1f, 4.58f).Repeat(5, 0.42f, 0, 0).Paint(Palette.Ink).Piece(ModelPieces.Gate),
            Box(2.7f, 0.11f, 0.08f, 0).At(0, 0.75f, 4.6f).Repeat(3, 0, 0.65f, 0).Paint(Palette.Ink).Piece(ModelPieces.Gate),
            KeepParts.Skull(1.35f).At(0, 2.62f, 4.62f),
            Loft(0.3f, (4.6f, 1.7f, -0.3f), (4.2f, 1.4f, 0.16f)).At(0, 0, 5)
                .Paint(Color.Hex("#7F918F"), Color.Hex("#B9C6B4")),
            Lathe(6, (0.26f, -0.2f), (0.22f, 2.5f), (0, 3)).At(2.3f, 0, 4.5f).BothSides()
                .Paint((point, _) => point.Y > 2.45f ? cut : wood),
            Parts.Banner(Palette.Crimson, 0.95f, 1.6f).At(3.25f, 2.1f, 3.95f).BothSides(),
            Box(1.9f, 0.16f, 0.16f, 0).At(3.2f, 2.1f, 3.9f).BothSides().Paint(wood),
            // On the shell.
            Loft(0.3f, (5.2f, 3.2f, 2.4f), (5, 3, 3.15f)).At(0, 0, -0.3f).Paint(wood.Shade(0.8f), cut.Shade(0.82f)),
            Hut(2.6f, 0.95f, 1.7f).At(0.2f, 3.1f, -0.7f),
            Hut(1.3f, 0.8f, 1.2f).Turn(-14).At(-2.3f, 2.7f, 0.5f),
            Lathe(5, (0.14f, 0), (0.12f, 0.55f), (0, 0.85f)).At(-2.2f, 3.1f, 1.15f).Repeat(9, 0.55f, 0, 0)
                .Paint((point, _) => point.Y > 3.6f ? cut : wood),
            // A lookout next to the neck.
            Lathe(8, (0.62f, 1.2f), (0.66f, 3.1f), (0.9f, 3.3f), (0.9f, 3.7f), (0.76f, 3.7f), (0.7f, 3.4f))
                .At(3.5f, 0, 0.6f).Paint(wood, cut.Shade(0.9f)),
            Box(0.1f, 1, 0.1f, 0).At(0.58f, 3.6f, 0.58f).Around(4).At(3.5f, 0, 0.6f).Paint(wood),
            Coverings.ConeRoof(1.15f, 0.95f, Palette.Crimson, 2).At(3.5f, 4.5f, 0.6f),
        ];
    }
}
