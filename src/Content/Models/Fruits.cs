/*
 * Makes small fruit shapes from few faces, building a new one on each call. Apple, orange, plum
 * and mango are one ball from Round, stretched and coloured differently, while pear, cherry and
 * banana have outlines of their own. The colour pairs are shared by the methods here and open to
 * other code.
 */
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// Fruit on trees and in baskets, with its middle at the origin. It is simple enough to fill a garden, but has the
/// silhouette and colours of the fruit in <see cref="Goods"/>.
/// </summary>
internal static class Fruits
{
    /// <summary>
    /// In each pair the first colour is for the bottom and the second for the top, except that the
    /// mango blends them sideways.
    /// </summary>
    public static readonly (Color Low, Color High) AppleRed = (Color.Hex("#D9343A"), Color.Hex("#F4583F"));
    public static readonly (Color Low, Color High) PearGreen = (Color.Hex("#A9C93A"), Color.Hex("#E3E35A"));
    public static readonly (Color Low, Color High) PlumPurple = (Color.Hex("#6B3FA0"), Color.Hex("#9460CE"));
    public static readonly (Color Low, Color High) CherryRed = (Color.Hex("#B01E3C"), Color.Hex("#E8385A"));
    public static readonly (Color Low, Color High) OrangePeel = (Color.Hex("#F0761A"), Color.Hex("#FF9A2E"));
    public static readonly (Color Low, Color High) BananaYellow = (Color.Hex("#F2B522"), Color.Hex("#FFE25A"));
    public static readonly (Color Low, Color High) MangoBlush = (Color.Hex("#F2553F"), Color.Hex("#FFC53A"));

    public static Shape Apple() => Round(AppleRed, 1);

    public static Shape Orange() => Round(OrangePeel, 1);

    public static Shape Plum() => Round(PlumPurple, 1.25f);

    /// <summary>
    /// Painted again after the turn, so the blend follows X on the tilted fruit: fully High from
    /// 0.02 on, and almost Low at the far left, near -0.17.
    /// </summary>
    public static Shape Mango() => Round(MangoBlush, 1.5f).Turn(0, 0, 32).Paint((point, _) =>
        Color.Lerp(MangoBlush.Low, MangoBlush.High, Math.Clamp(0.9f + 5 * point.X, 0, 1)));

    public static Shape Pear() =>
        Lathe(6, (0, -0.2f), (0.17f, -0.09f), (0.08f, 0.13f), (0, 0.22f)).Smooth().Paint(PearGreen.Low, PearGreen.High);

    /// <summary>
    /// One cherry is mirrored to make the pair, and a flat bent strip joins them as their stalks.
    /// </summary>
    public static Shape Cherry() =>
    [
        Lathe(5, (0, -0.12f), (0.12f, 0), (0, 0.12f)).Smooth().At(0.11f, -0.07f, 0).BothSides()
            .Paint(CherryRed.Low, CherryRed.High),
        Card([new(-0.13f, 0), new(0, 0.12f), new(0.13f, 0), new(0, 0.2f)]).At(0, 0, 0.05f).Paint(Palette.LightLeaves),
    ];

    /// <summary>A bunch of three, bright enough to be visible among leaves.</summary>
    public static Shape Banana()
    {
        var bananas = new Shape();
        for (var i = -1; i <= 1; i++)
        {
            // The middle point lies further forward than both ends, which gives the curve. Turns
            // of -27, 0 and 27 degrees about the origin fan the three out, so they cross near
            // their middle.
            bananas.Add(Tube(3, (new(0, 0.24f, 0), 0.04f), (new(0, 0, 0.12f), 0.1f), (new(0, -0.26f, 0.08f), 0.03f))
                .Smooth().Turn(0, 0, i * 27).Paint(BananaYellow.High.Shade(1.14f)));
        }

        return bananas;
    }

    /// <summary>
    /// The height is a factor on a radius of 0.15: 1.5 makes a fruit 0.45 tall and still 0.3 wide.
    /// </summary>
    private static Shape Round((Color Low, Color High) peel, float height) =>
        Icosphere(0.15f).Smooth().Scale(1, height, 1).Paint(peel.Low, peel.High);
}
