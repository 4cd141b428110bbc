using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The ground of all islands: its colours, and what grows on it for the eye alone.</summary>
public static class Scenery
{
    public static readonly LandscapeStyle Green = new()
    {
        Grass = Palette.Grass,
        DarkGrass = Palette.DarkGrass,
        Path = Palette.Path,
        Sand = Palette.Sand,
        Rock = Palette.Rock,
        SeaBed = Color.Hex("#4FA9C9"),
        Covers =
        [
            new GroundCover(Tuft(), Ground.Grass, 0.85f),
            new GroundCover(Flower(Color.Hex("#FFFFFF"), Palette.Gold), Ground.Grass, 0.13f),
            new GroundCover(Flower(Palette.Gold, Palette.Wood), Ground.Grass, 0.1f),
            new GroundCover(Flower(Palette.Blossom, Palette.Gold), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Sand, 0.22f),
            new GroundCover(Tuft().Scale(1.2f), Ground.Sand, 0.05f),
        ],
    };

    /// <summary>The home holm: warm grass, bright ways, flowers in beds. What must stay free of plants is told by the level.</summary>
    public static LandscapeStyle Home(IReadOnlyList<System.Numerics.Vector3> free, IReadOnlyList<System.Numerics.Vector2> blossoms) => Green with
    {
        Grass = Color.Hex("#93CE58"),
        DarkGrass = Color.Hex("#5DAE4B"),
        Path = Color.Hex("#E9CDA0"),
        Sand = Color.Hex("#F7E6B4"),
        Rock = Color.Hex("#B9AE9F"),
        SeaBed = Color.Hex("#4FB4CC"),
        EdgeShade = 0.8f,
        PathLoss = 0.55f,
        PathSway = 0.09f,
        Free = free,
        Terrace = new Terrace(new(0, 2), 11, 1.05f, 0.95f, 1.9f),
        Covers =
        [
            new GroundCover(Blades(0.3f, 5).Turn(-25), Ground.Grass, 2) { Turn = 50 },
            new GroundCover(Blades(0.46f, 7).Turn(-25), Ground.Grass, 3)
                { Turn = 50, Where = static (land, point) => land.PathLine(point) > -0.5f || land.GrassLine(point) < 0.55f ? 0.6f : 0.02f },
            new GroundCover(Flowers(0, 9).Turn(-25), Ground.Grass, 1.5f) { Turn = 50, Where = static (_, point) => Patch(point, 71) },
            new GroundCover(Flowers(1, 9).Turn(-25), Ground.Grass, 1.5f) { Turn = 50, Where = static (_, point) => Patch(point, 72) },
            new GroundCover(Flowers(2, 9).Turn(-25), Ground.Grass, 1.5f) { Turn = 50, Where = static (_, point) => Patch(point, 73) },
            new GroundCover(Flowers(3, 9).Turn(-25), Ground.Grass, 1.5f) { Turn = 50, Where = static (_, point) => Patch(point, 74) },
            new GroundCover(Fern(), Ground.Grass, 2) { Where = static (land, point) => land.DarkLine(point) > 0.9f ? 0.35f : 0 },
            new GroundCover(Petals(), Ground.Grass, 9)
                { Where = (_, point) => blossoms.Any(tree => System.Numerics.Vector2.DistanceSquared(tree, point) < 4.4f) ? 0.5f : 0 },
            new GroundCover(Pebbles(), Ground.Grass, 1.6f) { Where = static (land, point) => land.PathLine(point) > -0.45f ? 0.5f : 0.02f },
            new GroundCover(Pebbles(), Ground.Sand, 0.8f),
            new GroundCover(Wilds.Beasts.Shells(), Ground.Sand, 0.6f),
            new GroundCover(Wilds.Rocks.Ripples(Color.Hex("#E9D29C")), Ground.Sand, 1.4f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f ? 0.8f : 0, Spread = 0.35f },
            new GroundCover(Blades(0.55f, 8).Paint(Color.Hex("#8DB35A"), Color.Hex("#E4E08A")).Turn(-25), Ground.Sand, 2.2f)
                { Turn = 50, Where = static (land, point) => land.GrassLine(point) > -0.8f ? 0.6f : 0.03f },
            new GroundCover(Slab(0.36f, 3), Ground.Path, 0.8f),
            new GroundCover(Slab(0.22f, 5), Ground.Path, 1.1f),
        ],
    };

    private static float Patch(System.Numerics.Vector2 point, int seed) => Noise.At(point, 4.2f, seed) > 0.56f ? 0.55f : 0.012f;

    /// <summary>Blades of one triangle each. They look to the south, from where the camera always comes.</summary>
    private static Shape Blades(float height, int count)
    {
        var tuft = new Shape();
        for (var blade = 0; blade < count; blade++)
        {
            var tall = height * (0.72f + 0.28f * (blade * 3 % 4) / 3f);
            var across = count == 1 ? 0 : blade / (count - 1f) * 2 - 1;
            var (x, z) = (0.1f * across, 0.07f * ((blade * 5 % 3) - 1));
            tuft.Add(Blade(x, z, 0.055f, x + 0.5f * height * across, tall, z - 0.1f * height));
        }

        return tuft.Paint(Color.Hex("#5DAA48"), Color.Hex("#C6EA72"));
    }

    private static Shape Blade(float x, float z, float width, float tipX, float tall, float tipZ)
    {
        var blade = new Shape();
        blade.Point(new(x - width, 0, z));
        blade.Point(new(tipX, tall, tipZ));
        blade.Point(new(x + width, 0, z));
        blade.Triangle(0, 1, 2);
        return blade;
    }

    /// <summary>As <see cref="Garden.Flower"/>, but only what is seen from the south.</summary>
    private static Shape Blossom(int kind, float height, float size)
    {
        var (petals, heart) = Garden.Colors(kind);
        var up = height + 0.02f;
        return
        [
            Blade(0, 0, 0.03f, 0, height, 0).Paint(Color.Hex("#5FA548")),
            Lathe(5, (0.14f * size, height - 0.05f), (0, up)).Open(0, -1, 0).Smooth(180).Paint(petals.Shade(0.94f), petals),
            Blade(0, -0.05f, 0.05f * size, 0, 0.055f, 0.045f).Up(up - 0.01f).Paint(heart),
        ];
    }

    private static Shape Flowers(int kind, int count)
    {
        var bed = new Shape();
        for (var i = 0; i < count - 1; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            bed.Add(Blossom(kind, 0.22f + 0.05f * (i % 3), 0.95f).At(sin * 0.27f * MathF.Sqrt(i), 0, cos * 0.27f * MathF.Sqrt(i)));
        }

        return bed.Add(Blades(0.3f, 4).At(0.4f, 0, 0.2f)).Add(Blades(0.3f, 4).At(-0.3f, 0, -0.35f));
    }

    private static Shape Fern()
    {
        var fern = new Shape();
        for (var leaf = 0; leaf < 6; leaf++)
        {
            var frond = new Shape();
            frond.Point(new(0, 0.02f, 0));
            frond.Point(new(-0.11f, 0.26f, 0.26f));
            frond.Point(new(0.11f, 0.26f, 0.26f));
            frond.Point(new(0, 0.2f, 0.66f));
            frond.Triangle(0, 1, 2);
            frond.Triangle(1, 3, 2);
            fern.Add(frond.Paint((point, _) => Color.Lerp(Color.Hex("#3B8A45"), Color.Hex("#9ADA5C"), point.Z / 0.66f)).Turn(leaf * 60 + leaf % 2 * 14));
        }

        return fern;
    }

    private static Shape Petals()
    {
        var petals = new Shape();
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            petals.Add(Card([new(-0.1f, 0), new(0, -0.06f), new(0.1f, 0), new(0, 0.06f)]).Turn(90, 0, 0).Up(0.035f).Turn(i * 40).At(sin * 0.3f * MathF.Sqrt(i), 0, cos * 0.3f * MathF.Sqrt(i))
                .Paint(i % 2 == 0 ? Color.Hex("#FFB9D0") : Color.Hex("#FFE3EC")));
        }

        return petals;
    }

    private static Shape Slab(float size, int seed) => Lathe(6, (size, 0.02f), (0, 0.055f)).Open(0, -1, 0).Smooth(180).Scale(1.15f, 1, 0.85f).Jitter(0.05f * size, seed)
        .Paint(Color.Hex("#D9C09A"), Color.Hex("#F1DDB8"));

    /// <summary>Four blades, lit at their tips.</summary>
    private static Shape Tuft()
    {
        var tuft = new Shape();
        for (var blade = 0; blade < 4; blade++)
        {
            var (height, lean) = (0.3f + 0.06f * (blade % 3), 24 + 9 * (blade % 2));
            tuft.Add(Lathe(3, (0.06f, 0), (0, height)).Open(0, -1, 0).Turn(lean, 0, 0).Turn(blade * 90 + 20));
        }

        return tuft.Paint(Palette.DarkGrass.Shade(0.92f), Color.Hex("#B4E372"));
    }

    private static Shape Flower(Color petals, Color heart) =>
    [
        Lathe(3, (0.03f, 0), (0, 0.24f)).Open(0, -1, 0).Paint(Palette.DarkGrass),
        Lathe(5, (0.14f, 0.2f), (0, 0.25f)).Open(0, -1, 0).Paint(petals),
        Lathe(3, (0.055f, 0.235f), (0, 0.3f)).Open(0, -1, 0).Paint(heart),
    ];

    private static Shape Pebbles() =>
    [
        Lathe(5, (0.16f, 0), (0.1f, 0.1f), (0, 0.12f)).Open(0, -1, 0).Jitter(0.03f, 4).Flat()
            .Paint(Palette.Rock, Palette.Stone),
        Lathe(4, (0.09f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.2f, 0, 0.06f).Flat().Paint(Palette.Rock, Palette.Stone),
    ];
}
