using static Content.Models.Baked;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Fallen Giant: a ring of towers on the giant's chest, like a crown that has slipped.</summary>
public static class GiantKeeps
{
    private static readonly Color Wall = Color.Hex("#CDBFAE");

    /// <summary>Ropes around the giant's fingers, 4 units wide. The hero has to cut them.</summary>
    public static Mesh Bonds => Once("Bonds", static () =>
    {
        var bonds = new Shape();
        for (var rope = 0; rope < 9; rope++)
        {
            var leftHeight = 0.35f + 0.25f * rope;
            var rightHeight = 0.35f + 0.25f * (rope * 4 % 9);
            var sag = 0.16f + 0.1f * (rope % 3);
            var side = rope % 3 - 1;

            Vector3 PointAt(float t) => new(-2.4f + 4.8f * t, float.Lerp(leftHeight, rightHeight, t) - 4 * sag * t * (1 - t),
                0.5f * MathF.Sin(t * MathF.PI) * side * 0.4f);

            bonds.Add(Tube(5, [.. Enumerable.Range(0, 7).Select(step => (PointAt(step / 6f), 0.085f))])
                .Paint(RaiderColors.Rope.Shade(0.8f), RaiderColors.Rope.Shade(rope % 2 == 0 ? 1.08f : 0.94f)));
        }

        return
        [
            bonds,
            // Two knots, a banner and bells.
            Icosphere(0.34f).At(-0.7f, 1.15f, 0.1f).Paint(RaiderColors.Rope.Shade(0.7f), RaiderColors.Rope),
            Icosphere(0.3f).At(0.9f, 0.7f, 0.1f).Paint(RaiderColors.Rope.Shade(0.7f), RaiderColors.Rope),
            Parts.Banner(Palette.Crimson, 1.2f, 1.4f).At(0.1f, 2, 0.2f),
            Lathe(8, (0.12f, 0), (0.3f, 0.06f), (0.22f, 0.4f), (0.05f, 0.5f)).At(-1.5f, 1, 0.16f).Repeat(2, 3, 0.1f, 0)
                .Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
        ];
    });

    /// <summary>A ring of towers that are higher at the back, with a hall in the middle.</summary>
    public static Shape CrownOfTowers()
    {
        var dark = Wall.Shade(0.7f);
        var pale = Wall.Shade(1.16f);
        var keep = new Shape
        {
            // The round wall with a golden band.
            Lathe(18, (6.3f, -0.5f), (6, 0.35f), (5.2f, 0.4f), (4.9f, 1.7f), (5.1f, 1.85f), (5.1f, 2.1f)).Scale(1, 1, 0.8f)
                .Paint(dark, pale),
            Lathe(18, (5.02f, 1.05f), (4.98f, 1.3f)).Open(0, 1, 0).Open(0, -1, 0).Scale(1.01f, 1, 0.81f).Paint(Palette.Gold),
            // The hall.
            Lathe(10, (2.5f, 1.8f), (2.3f, 2.7f)).Paint(dark, pale),
            Coverings.ConeRoof(2.9f, 1.5f, Palette.Crimson, 4).At(0, 2.6f, 0),
            Parts.Flag(Palette.Crimson, 1).Up(3.9f),
            KeepParts.KeepGate(Wall, Color.Hex("#FFA24A")).Scale(1, 0.82f, 1).At(0, 0, 3.5f),
        };

        // The gate is where the first tower would be.
        for (var tower = 1; tower < 9; tower++)
        {
            var (x, z) = MathF.SinCos(tower * MathF.Tau / 9);
            keep.Add(KeepParts.RoundTower(tower % 2 == 0 ? Wall : Wall.Shade(0.9f), Palette.Crimson, Palette.Glass, 0.92f,
                2.9f - 0.7f * z, 1.4f - 0.2f * z)
                .At(x * 5.1f, 0, z * 4.1f));
        }

        return keep;
    }
}
