/*
 * Paints the sea of one land as a tree of images. Of starts with a gradient, lays tinted marks on
 * it through its local Paint, then adds sights and gulls. The marks are distance functions,
 * negative inside the shape, written for a square from -1 to 1. Whatever differs between lands
 * follows from the land's number alone, so the same number gives the same layout. The model
 * pictures are made on first use and then shared by later calls.
 */
using System.Numerics;
using Content.Models;
using Content.Models.Ships;
using Content.Models.Wilds;
using Content.Theme;
using Engine.Drawing;
using Engine.Ui;

namespace Content.Screens;

/// <summary>The water of the map, as a sailor would paint it: shoals, deeps and currents, and who lives there.</summary>
internal static class SeaPainting
{
    private static readonly Color Shallow = Color.Hex("#8CF5E6"), Deep = Color.Hex("#1B2E9A"), Gold = Color.Hex("#FFF0C2");

    /// <summary>
    /// A circle of radius 0.72 with two sine waves on its edge. The radius stays between 0.55 and
    /// 0.89, so the blot isn't cut off by its square. The factors 3 and 5 must be whole numbers, or
    /// the edge would jump where the angle wraps round.
    /// </summary>
    private static readonly Sign Patch = new("Patch", static p =>
    {
        var angle = MathF.Atan2(p.Y, p.X);
        return p.Length() - 0.72f - 0.1f * MathF.Sin(3 * angle + 0.6f) - 0.07f * MathF.Sin(5 * angle + 2);
    });

    /// <summary>Three strands side by side, thin at both ends.</summary>
    private static readonly Sign Current = new("Current", static p => Shapes2D.Join(
        Strand(p, 0.34f, -0.15f, 0.7f), Strand(p, 0, 0, 0.95f), Strand(p, -0.34f, 0.2f, 0.62f)));

    private static readonly Sign Wave = new("Wave", static p => Shapes2D.Join(
        Shapes2D.Arc(p, -0.45f, -0.2f, 0.42f, 0.06f, 20, 160), Shapes2D.Arc(p, 0.45f, -0.2f, 0.42f, 0.06f, 20, 160)));

    private static readonly Sign Rose = new("Wind rose", static p =>
    {
        // A band 0.06 wide about the radius 0.52, from 0.49 to 0.55.
        var ring = MathF.Abs(Shapes2D.Circle(p, 0, 0, 0.52f)) - 0.03f;
        // Each point is drawn once and repeated in four directions. The short ones are turned by
        // 45 degrees to fall between the long ones.
        return Shapes2D.Join(Point(Shapes2D.Around(p, 4), 0.94f), Point(Shapes2D.Around(Shapes2D.Turn(p, 45), 4), 0.66f), ring);

        static float Point(Vector2 p, float length) =>
            Shapes2D.Polygon(p, 0, new(0, length), new(0.13f, 0.13f), new(0, 0), new(-0.13f, 0.13f));
    });

    /// <summary>In turn, from land to land. Nobody sails there.</summary>
    private static IReadOnlyList<ModelPicture> Sights => field ??=
    [
        Seen(Beasts.Whale, 30), Seen(Islets.Pines, 24), Seen(Fleet.Raidship, 24), Seen(Islets.Rocks, 24),
        Seen(Fleet.Longship, -40), Seen(Islets.Rocks, 110),
    ];

    private static ModelPicture Gull => field ??= Seen(Beasts.Gull(true), 130, 48);

    /// <summary>Free water between the castles: places from the middle of the lower edge, and how much room there is.</summary>
    private static readonly Vector3[] Room = [new(-850, 470, 210), new(830, 130, 190), new(330, 130, 120), new(-270, 500, 130)];

    /// <summary>
    /// Unlike the places in Room, these are mirrored in every other land.
    /// </summary>
    private static readonly Vector2[] Flock = [new(-790, 820), new(-700, 780), new(390, 590), new(-180, 60)];

    /// <param name="number">Of the land: no two look alike.</param>
    public static Image Of(int number, Color near, Color far, float height)
    {
        var sea = new Image(new RoundedBox { Radius = 0, Top = far, Bottom = near }) { CatchesPointer = false }.High(height);
        // Even lands get 1 and odd ones -1, which mirrors the marks and gulls from one land to the
        // next.
        var side = number % 2 == 0 ? 1 : -1;
        // Sideways they may be cut off, and above they lie over the next land; below, that before would cut them.
        Paint(Patch, Deep.WithAlpha(0.16f), -side * 640, 420, 900, 420, 8);
        Paint(Patch, Deep.WithAlpha(0.13f), side * 430, 170, 700, 230, -8);
        Paint(Patch, Shallow.WithAlpha(0.2f), side * 180, 560, 1250, 560, 10);
        Paint(Patch, Shallow.WithAlpha(0.22f), side * 240, 560, 820, 330, -6);
        Paint(Patch, Shallow.WithAlpha(0.22f), -side * 720, 850, 760, 300, 12);
        Paint(Current, Color.White.WithAlpha(0.17f), side * 420, 690, 900, 210, 14);
        Paint(Current, Color.White.WithAlpha(0.15f), -side * 360, 400, 840, 190, -10);
        Paint(Current, Color.White.WithAlpha(0.12f), side * 760, 220, 700, 170, 8);
        // The remainder spreads the waves from -920 to 919 across, while they climb in steps of 73
        // from 40 to 843. In land 0 the first three are at -920, -307 and 306.
        for (var i = 0; i < 12; i++)
            Paint(Wave, Color.White.WithAlpha(0.4f), (number * 331 + i * 613) % 1840 - 920, 40 + i * 73, 44 + i * 7 % 20);
        if (side > 0)
            Paint(Rose, Gold.WithAlpha(0.62f), 740, 740, 270, 170);
        // Four sights per land out of six: land 0 shows 0 to 3, land 1 shows 4, 5, 0 and 1, and
        // land 3 begins again like land 0.
        for (var i = 0; i < Room.Length; i++)
            sea.With(Labels.Icon(Sights[(number * Room.Length + i) % Sights.Count], Room[i].Z).At(Side.Bottom, Side.Center, Room[i].X, Room[i].Y));
        foreach (var place in Flock)
        {
            var gull = Labels.Icon(Gull, 96).At(Side.Bottom, Side.Center, place.X * side, place.Y);
            (gull.Drop, gull.DropColor) = (50, Deep.WithAlpha(0.2f));
            sea.With(gull);
        }

        return sea;

        void Paint(Sign sign, Color color, float x, float y, float width, float breadth = 0, float turn = 0)
        {
            var mark = new Image(sign) { CatchesPointer = false, Color = color }.Sized(width, width).At(Side.Bottom, Side.Center, x, y);
            // The mark is square, so a flat one is squeezed: 900 by 420 gives a vertical scale of
            // 0.47. Without a breadth it stays square.
            if (breadth > 0)
                mark.Transform.LocalScale = new Vector3(1, breadth / width, 1);
            mark.Transform.LocalEulerAngles = new Vector3(0, 0, turn);
            sea.With(mark);
        }
    }

    private static float Strand(Vector2 p, float up, float right, float length)
    {
        // Runs from -1 to 1 along the strand. The half thickness is 0.055 in the middle and falls
        // to 0 at both ends, where the second term of the maximum cuts the strand off.
        var along = (p.X - right) / length;
        var middle = up + 0.1f * MathF.Sin(4.2f * (p.X - right));
        return MathF.Max(MathF.Abs(p.Y - middle) - 0.055f * (1 - along * along), MathF.Abs(along) - 1);
    }

    private static ModelPicture Seen(Mesh thing, float yaw, float pitch = 32) =>
        new(Pictures.Put(MapPictures.Cut(thing, 0)), 200, 200) { Yaw = yaw, Pitch = pitch };
}
