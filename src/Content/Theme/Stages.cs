using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Ui;
using static Engine.Modelling.Shapes;

namespace Content.Theme;

/// <summary>A piece of sky and sea within a window, in which somebody stands on a holm of his own.</summary>
public static class Stages
{
    private static readonly RoundedBox SkyBox = new()
    {
        Radius = 34,
        Top = Color.Hex("#4FB2EE"),
        Bottom = Color.Hex("#D6F3FA"),
        Rim = 6,
        RimColor = Color.Hex("#B98552"),
    };

    /// <summary>Place and size of each part of a bank of clouds, as shares of its width.</summary>
    private static readonly (float X, float Y, float Share)[] Puffs =
        [(-0.34f, -0.06f, 0.34f), (0.36f, -0.08f, 0.32f), (-0.12f, 0.06f, 0.48f), (0.16f, 0.02f, 0.42f)];

    private static readonly Dictionary<float, Mesh> Holms = [];

    /// <summary>Stands beside a castle that was won.</summary>
    public static Mesh CapturedFlag =>
        field ??= Parts.Flag(Palette.Blue, 3.4f).Scale(1.5f).ToMesh("Captured flag", Finish.Loose);

    /// <summary>A round piece of land, grass on top, that hangs in the air.</summary>
    public static Mesh Holm(float radius)
    {
        if (!Holms.TryGetValue(radius, out var mesh))
        {
            var r = radius;
            Holms[radius] = mesh = new Shape
            {
                Lathe(22, (r * 0.3f, -0.62f * r), (r * 0.7f, -0.4f * r), (r * 0.97f, -0.16f * r)).Jitter(0.05f * r, 3)
                    .Paint(Palette.Rock.Shade(0.72f), Palette.Stone),
                Lathe(26, (r * 0.97f, -0.17f * r), (r * 1.03f, -0.1f * r), (r * 1.0f, -0.03f * r))
                    .Paint(Palette.Soil, Palette.Path),
                Lathe(26, (r * 1.01f, -0.07f * r), (r * 1.0f, -0.01f), (r * 0.95f, 0), (0, 0.001f)).Smooth(40)
                    .Paint(Palette.DarkGrass, Palette.Grass),
                Lathe(20, (r * 0.62f, 0.001f), (r * 0.6f, 0.02f), (0, 0.021f)).Paint(Palette.Path),
            }.ToMesh($"Holm {radius}", Finish.Loose with { Darkening = 0.3f });
        }

        return mesh;
    }

    /// <summary>The top of a green hill. Its foot lies below the picture.</summary>
    public static Mesh Knoll => field ??= new Shape
    {
        Lathe(34, (1.5f, -1.3f), (1.2f, -0.62f), (0.95f, -0.27f), (0.6f, -0.06f), (0, 0.01f)).Smooth(80)
            .Paint(Palette.DarkGrass, Palette.Grass),
        Lathe(20, (0.5f, -0.06f), (0.42f, 0.012f), (0, 0.03f)).Smooth().Jitter(0.02f, 5).Paint(Palette.Path.Shade(0.94f), Palette.Path),
        Blossoms.Flower(0, 0.3f).Scale(0.7f).At(0.78f, -0.16f, 0.35f),
        Blossoms.Flower(1, 0.3f).Scale(0.62f).At(0.92f, -0.26f, 0.1f),
        Blossoms.Flower(2, 0.3f).Scale(0.7f).At(-0.72f, -0.13f, 0.42f),
        Blossoms.Flower(0, 0.3f).Scale(0.6f).At(-0.88f, -0.24f, 0.2f),
        Undergrowth.Tuft().Scale(0.7f).At(0.62f, -0.1f, 0.5f),
        Undergrowth.Tuft().Scale(0.8f).At(-0.95f, -0.28f, -0.05f),
        Undergrowth.Pebbles().Scale(0.8f).At(0.5f, -0.1f, 0.66f),
    }.ToMesh("Knoll", Finish.Loose with { Darkening = 0.3f });

    /// <summary>Somebody who stands before the world itself, left of a window.</summary>
    public static Image Before(Picture picture, float width = 860) => new Image(picture) { CatchesPointer = false }
        .Sized(width, width * picture.Height / picture.Width).At(Side.Bottom, -530, 0);

    public static Image Sky(params ReadOnlySpan<UiPart> parts) => new Image(SkyBox) { CatchesPointer = false }.With(
        new Box().Stretched(6).And(new Mask { Radius = 28 }).With(
            new Rays { Color = Color.White.WithAlpha(0.34f), Count = 9 }.Sized(1150, 1150).At(Side.Center, 0, 40),
            Cloud(190, 0.85f).At(Side.TopLeft, 30, -36),
            Cloud(140, 0.7f).At(Side.TopRight, -50, -120),
            Cloud(230, 0.75f).At(Side.BottomLeft, -60, 60),
            Cloud(260, 0.8f).At(Side.BottomRight, 70, -40))).With(parts);

    /// <summary>Large and thick, to hide what isn't known yet.</summary>
    public static Box Bank(float size)
    {
        var cloud = new Box().Sized(size, size * 0.5f);
        foreach (var (x, y, share) in Puffs)
        {
            var width = size * share;
            var puff = new RoundedBox { Radius = width / 2, Top = Color.White, Bottom = Color.Hex("#D9EEFA") };
            cloud.With(new Image(puff) { CatchesPointer = false }.Sized(width, width)
                .At(Side.Center, x * size, y * size));
        }

        return cloud;
    }

    private static Image Cloud(float size, float alpha) =>
        new Image(Signs.Cloud) { CatchesPointer = false, Color = Color.White.WithAlpha(alpha) }.Sized(size, size);
}
