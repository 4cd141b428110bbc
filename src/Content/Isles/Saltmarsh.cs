using System.Numerics;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using static Content.Isles.Wild;
using static Engine.Modelling.Shapes;
using Parts = Content.Models.Parts;

namespace Content.Isles;

/// <summary>Turns about its own Z axis, for the sails of a mill.</summary>
public sealed class Spinning(float degrees) : SceneComponent
{
    private readonly float _start = 17;
    private float _turned;

    protected override void OnUpdate()
    {
        _turned += degrees * Clock.Delta;
        Transform.LocalRotation = Rotations.Euler(-8, 180, 0) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (_start + _turned) * MathF.PI / 180);
    }
}

/// <summary>White crust, still pools and reeds under a pale sky. A boarded way leads from side to side to the salt mill.</summary>
public static class Saltmarsh
{
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,......,,,,,,~~~~~~~
        ~~~~~~~~,,,,........,,,,,~~~~~~~
        ~~~~~~~,,~~,........,~~,,~~~~~~~
        ~~~~~~~,~~~~........~~~,,~~~~~~~
        ~~~~~~~,,~~........,~~~,,~~~~~~~
        ~~~~~~~,,,,....,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,....~~~,,,,,,,~~~~~~~
        ~~~~~~~,,,....~~~~~,,,~~,~~~~~~~
        ~~~~~~~,~~~...,,,,...,~~,~~~~~~~
        ~~~~~~~,~~~..,,,,.....~~,~~~~~~~
        ~~~~~~~,~~,,~~~~~.....~~,~~~~~~~
        ~~~~~~~,,,,,,~~~,,...,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,........,,,,~~~~~~
        ~~~~~~~,,~~~~,........,,,,~~~~~~
        ~~~~~~~,~~~~~......,~~~,,,~~~~~~
        ~~~~~~~,,~~~.......~~~~~,,~~~~~~
        ~~~~~~~,.............~..,~~~~~~~
        ~~~~~~~~~...............~~~~~~~~
        ~~~~~~~~~~~~~.....~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color Salt = Color.Hex("#FFF8F4");
    private static readonly Color SaltShade = Color.Hex("#C9B8D0");
    private static readonly Color ReedLow = Color.Hex("#6F8A6C");
    private static readonly Color ReedHigh = Color.Hex("#D8DCA4");
    private static readonly Color Board = Color.Hex("#B79A84");

    /// <summary>Where the way crosses a pool.</summary>
    private static readonly (Vector2 From, Vector2 To) Footway = (new(6.4f, 6.3f), new(-4.6f, 8.7f));

    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.8f, 1.2f, -0.45f),
        Sun = "#F4E2D0",
        SkyLight = "#D2DCF2",
        GroundLight = "#E6D2CC",
        Shade = "#7A78D8",
        Fog = "#EFE6EA",
        SkyTop = "#C4CFE6",
        Shallow = "#BDEBE0",
        Deep = "#6BAFC0",
        Foam = "#FFFFFF",
    };

    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#B3BE94"),
        DarkGrass = Color.Hex("#94A886"),
        Path = Color.Hex("#D2B8A2"),
        Sand = Color.Hex("#F1E8E4"),
        Rock = Color.Hex("#CBBFC8"),
        SeaBed = Color.Hex("#9CCFCB"),
        SandWidth = 1.4f,
        EdgeShade = 0.88f,
        Seed = 55,
        Decks =
        [
            .. Isle.PierDecks(-3, -17.6f), new Deck(Footway.From + new Vector2(0.3f, -0.07f), Footway.To - new Vector2(0.3f, -0.07f), 1.5f) { Level = 0.64f },
            new Deck(new(-10.9f, -5.2f), new(-8.3f, -5.2f), 1.9f) { Level = 0.72f },
        ],
        Ways =
        [
            new Way(1.8f, new(-3, -17), new(-2.8f, -12.4f), new(-1.8f, -8.8f), new(2.6f, -5.4f), new(7.4f, -3.4f), new(9, 0.4f), new(7, 4.4f), new(6, 6.4f)),
            new Way(1.8f, new(-4.6f, 8.6f), new(-5, 11), new(-2.4f, 13.4f), new(0, 15.2f), new(0, 17.5f)),
        ],
        Free = [new Vector3(0, 19.5f, 5), new Vector3(4.6f, -8.6f, 2.4f)],
        Lights = [new GroundLight(new Vector2(4.6f, -9), 4.4f, new Color(0.86f, 1.24f, 0.8f), 0.7f)],
        Covers =
        [
            new GroundCover(Grass(ReedLow, ReedHigh, 0.55f, 6, 38), Ground.Grass, 6.5f),
            new GroundCover(Reeds(1.25f), Ground.Grass, 2.6f) { Where = static (land, point) => land.PathLine(point) < -0.8f ? 0.75f : 0, Spread = 0.3f },
            new GroundCover(Reeds(1.05f), Ground.Sand, 6)
                { Where = static (land, point) => point.Y > -13 && land.PathLine(point) < -0.5f && land.Shore.At(point.X, point.Y) < 1.3f && Noise.At(point, 3.1f, 8) > -0.12f ? 0.7f : 0, Spread = 0.3f },
            new GroundCover(Crust(), Ground.Sand, 3.4f) { Where = static (land, point) => land.Shore.At(point.X, point.Y) > 0.9f ? 0.6f : 0.1f, Spread = 0.4f },
            new GroundCover(Crystals(0.34f, 3), Ground.Sand, 1.6f) { Spread = 0.45f },
            new GroundCover(Bed(Color.Hex("#E48FC0"), Color.Hex("#FFE2EE"), ReedLow, 9, 1, 0.3f), Ground.Grass, 1.6f),
            new GroundCover(Bed(Color.Hex("#E48FC0"), Color.Hex("#FFE2EE"), ReedLow, 7, 0.9f, 0.18f), Ground.Sand, 0.8f) { Where = static (land, point) => land.GrassLine(point) > -1 ? 0.8f : 0.03f },
            new GroundCover(Pebbles(SaltShade, Salt), Ground.Sand, 1.2f),
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.4f),
        ],
    }, new Hill(0, 19, Top: 6, Foot: 11, Height: 0.7f));

    /// <summary>The crust breaks into plates with raised rims.</summary>
    private static Shape Crust()
    {
        var crust = new Shape();
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(0, 0, 0.5f), (0.86f, 0.2f, 0.42f), (0.3f, 0.82f, 0.4f)])
            crust.Add(Lathe(6, (size, 0), (size * 0.95f, 0.05f), (size * 0.8f, 0.03f), (0, 0.026f)).Open(0, -1, 0).Jitter(0.05f, (int)(x * 10)).At(x, 0, z).Paint((point, _) => point.Y > 0.035f ? Salt : Color.Hex("#E6D8DC")));
        return crust;
    }

    /// <summary>Salt has grown into prisms with cut tips.</summary>
    private static Shape Crystals(float size, int seed)
    {
        var group = new Shape();
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var (away, tall) = (i == 0 ? 0 : 0.62f + 0.16f * (i % 3), i == 0 ? 2.1f : 0.8f + 0.7f * Chance.At(i, 0, 0, seed));
            var wide = i == 0 ? 0.42f : 0.3f;
            group.Add(Lathe(5, (wide, -0.2f), (wide * 0.95f, tall * 0.75f), (wide * 0.12f, tall)).Flat().Turn(cos * (i == 0 ? 4 : 24), i * 40, -sin * (i == 0 ? 4 : 24)).At(sin * away, 0, cos * away));
        }

        return group.Scale(size).Paint((point, normal) => Color.Lerp(Color.Hex("#C79FC8"), Salt, Math.Clamp(0.25f + point.Y / size / 1.5f + 0.3f * normal.Y, 0, 1)));
    }

    private static Shape Reeds(float height)
    {
        var reeds = Grass(ReedLow, ReedHigh, height, 7, 26, 0.085f);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.1f);
            var tall = height * (1 + 0.1f * i);
            reeds.Add(new Shape
            {
                Lathe(3, (0.028f, 0), (0.022f, tall + 0.22f)).Paint(ReedLow, ReedHigh),
                Lathe(4, (0.03f, tall - 0.32f), (0.095f, tall - 0.24f), (0.095f, tall - 0.04f), (0, tall + 0.05f)).Paint(Color.Hex("#7A4638"), Color.Hex("#A8664A")),
            }.Turn(cos * 9, 0, -sin * 9).At(sin * 0.18f, 0, cos * 0.18f));
        }

        return reeds;
    }

    private static Mesh Flamingo(bool drinks) => Once($"Flamingo {drinks}", () =>
    {
        var (pink, pale) = (Color.Hex("#FF7FA0"), Color.Hex("#FFC2CE"));
        return
        [
            Ball(0.34f, 9, 6).Scale(0.8f, 0.78f, 1.35f).Up(1.05f).Paint(pink, pale),
            Ball(0.2f, 6, 4).Scale(0.4f, 0.7f, 1.9f).At(0.22f, 1.08f, -0.12f).BothSides().Paint(pink.Shade(0.92f), pink),
            Lathe(4, (0.14f, 0), (0, 0.36f)).Turn(-105, 0, 0).At(0, 1.08f, -0.36f).Paint(pink),
            drinks
                ? Tube(5, (new(0, 1.14f, 0.36f), 0.1f), (new(0, 1.3f, 0.66f), 0.075f), (new(0, 0.95f, 0.92f), 0.065f), (new(0, 0.5f, 0.86f), 0.07f)).Paint(pink, pale)
                : Tube(5, (new(0, 1.14f, 0.36f), 0.1f), (new(0, 1.26f, 0.6f), 0.075f), (new(0, 1.62f, 0.5f), 0.065f), (new(0, 1.95f, 0.52f), 0.07f)).Paint(pink, pale),
            Ball(0.12f, 7, 4).At(0, drinks ? 0.42f : 1.98f, drinks ? 0.86f : 0.58f).Paint(pale),
            Tube(4, (new(0, drinks ? 0.38f : 1.97f, drinks ? 0.8f : 0.68f), 0.05f), (new(0, drinks ? 0.2f : 1.9f, drinks ? 0.7f : 0.84f), 0.045f), (new(0, drinks ? 0.14f : 1.78f, drinks ? 0.6f : 0.87f), 0.012f)).Paint(Palette.Ink),
            Cylinder(0.028f, 0.95f, 4, 0).At(0.1f, 0, 0.02f).Paint(pink.Shade(0.85f)),
            drinks ? Cylinder(0.028f, 0.95f, 4, 0).At(-0.1f, 0, 0.06f).Paint(pink.Shade(0.85f)) : Tube(4, (new(-0.1f, 0.9f, 0), 0.028f), (new(-0.08f, 0.62f, 0.26f), 0.03f), (new(-0.04f, 0.56f, 0), 0.024f)).Paint(pink.Shade(0.85f)),
        ];
    }, Finish.Loose with { Darkening = 0.25f });

    /// <summary>Two units of a footway on piles, along Z; its boards lie at 0.</summary>
    private static Mesh Jetty(int kind) => Once($"Jetty {kind}", () =>
    {
        var jetty = new Shape();
        for (var i = 0; i < 4; i++)
        {
            var chance = Chance.At(i, kind, 0, 3);
            jetty.Add(Box(3 + 0.3f * chance, 0.14f, 0.44f, 0.03f).Turn(0, 5 * (chance - 0.5f), 0).At(0.2f * (chance - 0.5f), -0.12f, -0.75f + i * 0.5f).Paint(Board.Shade(0.86f + 0.2f * chance)));
        }

        jetty.Add(Box(0.2f, 0.2f, 2.05f, 0).At(1.1f, -0.32f, 0).BothSides().Paint(Board.Shade(0.6f)));
        jetty.Add(Lathe(6, (0.17f, -1.7f), (0.15f, 0.55f), (0.08f, 0.66f)).At(1.55f, 0, 0).BothSides().Paint((point, _) => point.Y > 0.45f ? Salt : Board.Shade(0.66f)));
        return jetty;
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>A hut of reed where the fallen come to themselves, until somebody sets fire to it.</summary>
    private static Mesh Infirmary => Once("Marsh infirmary", () =>
    {
        var (wood, cut, linen) = (Color.Hex("#7A4B3F"), Color.Hex("#F0C58A"), Color.Hex("#FFF6EA"));
        return
        [
            Loft(0.3f, (5, 4.2f, -0.3f), (4.8f, 4, 0.32f)).Paint(wood.Shade(0.8f), Board),
            Box(3.6f, 1.5f, 2.7f, 0.05f).At(0, 0.3f, -0.3f).Paint(linen.Shade(0.86f), linen),
            Box(0.18f, 1.6f, 0.18f, 0).At(1.78f, 0.3f, 1.05f).BothSides().Paint(wood),
            Box(3.8f, 0.2f, 0.16f, 0).At(0, 1.5f, 1.1f).Paint(Palette.Crimson),
            Coverings.RoundRoof(4, 1.7f, 3.2f, Color.Hex("#E2CF9A"), 0.35f).At(0, 1.75f, -0.3f),
            Extrude([.. Enumerable.Range(0, 11).Select(i => MathF.SinCos((i - 5) * MathF.PI / 10)).Select(angle => new Vector2(angle.Sin * 1.98f, angle.Cos * 1.62f))], 0.14f).At(0, 1.72f, 1.02f).Paint(linen.Shade(0.9f), linen),
            // Bands hold the reed down.
            Coverings.RoundRoof(4.12f, 1.76f, 0.32f, Palette.Crimson, 0.35f).At(0, 1.75f, 0.9f),
            Coverings.RoundRoof(4.12f, 1.76f, 0.32f, Palette.Crimson, 0.35f).At(0, 1.75f, -1.5f),
            Card(Parts.Arch(0.62f, 1.3f)).At(0, 0.3f, 1.08f).Paint(Color.Hex("#6EE06A"), Color.Hex("#1F5A4A")),
            Box(0.5f, 1.25f, 0.08f, 0.02f).Turn(0, -52, 0).At(-0.82f, 0.3f, 1.3f).Paint(cut.Shade(0.85f)),
            // A white shield with a heart: known by every raider.
            new Shape
            {
                Cylinder(0.78f, 0.16f, 12, 0.03f).Turn(90, 0, 0).Paint(linen),
                Extrude([new(0, -0.5f), new(0.5f, 0.08f), new(0.42f, 0.36f), new(0.18f, 0.42f), new(0, 0.22f), new(-0.18f, 0.42f), new(-0.42f, 0.36f), new(-0.5f, 0.08f)], 0.24f, 0.04f).At(0, 0, 0.14f).Paint(Palette.Crimson.Shade(0.9f), Palette.Crimson.Shade(1.15f)),
            }.Turn(-32, 0, 0).At(0, 2.5f, 1.72f),
            // Beds outside, for those who are nearly well.
            new Shape
            {
                Box(0.95f, 0.3f, 1.9f, 0.04f).Paint(wood, cut.Shade(0.9f)), Box(0.85f, 0.16f, 1.75f, 0.05f).Up(0.28f).Paint(linen), Box(0.9f, 0.18f, 0.9f, 0.05f).At(0, 0.29f, -0.4f).Paint(Palette.Crimson),
            }.Turn(-24).At(3.2f, 0, 1.5f),
        ];
    });

    /// <summary>Two round huts of reed on legs, with a beam between them.</summary>
    private static Mesh Gate => Once("Marsh gate", () =>
    {
        var (wood, reed) = (Color.Hex("#7A4B3F"), Color.Hex("#E6D29A"));
        return
        [
            new Shape
            {
                Lathe(6, (0.2f, -0.6f), (0.16f, 1.3f)).At(0.8f, 0, 0.8f).Around(4).Paint((point, _) => point.Y < 0.1f ? Salt : wood),
                Lathe(9, (1.2f, 1.2f), (1.28f, 1.35f), (1.1f, 2.3f)).Paint(reed.Shade(0.72f), reed),
                Lathe(9, (1.24f, 1.75f), (1.2f, 1.98f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
                // Reed in three thick layers; the lowest is dyed.
                Lathe(10, (1.1f, 2.25f), (1.75f, 2.1f), (1.7f, 2.35f), (1.15f, 2.85f)).Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
                Lathe(10, (1.1f, 2.75f), (1.32f, 2.68f), (1.26f, 2.9f), (0.7f, 3.4f)).Paint(reed.Shade(0.8f), reed),
                Lathe(10, (0.6f, 3.3f), (0.82f, 3.24f), (0.76f, 3.45f), (0, 4.1f)).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson.Shade(1.06f)),
                Parts.Banner(Palette.Crimson, 0.85f, 1.2f).At(0, 1.95f, 1.3f),
            }.At(2.75f, 0, 0).BothSides(),
            Tube(7, (new(-2.2f, 2.4f, 0), 0.2f), (new(0, 2.75f, 0), 0.2f), (new(2.2f, 2.4f, 0), 0.2f)).Paint(wood, reed.Shade(0.85f)),
            Forts.Skull(1.2f).At(0, 2.5f, 0.2f),
            Tube(3, (new(1.1f, 2.55f, 0), 0.03f), (new(1.1f, 1.95f, 0), 0.03f)).BothSides().Paint(wood),
            Lathe(6, (0.1f, 1.6f), (0.2f, 1.75f), (0.12f, 1.98f)).At(1.1f, 0, 0).BothSides().Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF0B0")),
        ];
    });

    private static Mesh Cauldron => Once("Healing cauldron", () =>
    [
        Tube(5, (new(0.75f, -0.1f, 0), 0.08f), (new(0.5f, 0.55f, 0), 0.08f)).Around(3).Paint(Palette.Ink),
        Lathe(10, (0.35f, 0.3f), (0.78f, 0.6f), (0.84f, 0.95f), (0.7f, 1.18f), (0.82f, 1.3f), (0.68f, 1.3f), (0.6f, 1.12f)).Paint(Palette.Ink, Palette.DarkIron),
    ]);

    private const float MillX = -3.5f;

    /// <summary>The mill itself, to the right of whoever comes. It grinds on, whoever holds the island.</summary>
    private static Shape Mill()
    {
        var (wood, cut, wall) = (Color.Hex("#7A4B3F"), Color.Hex("#E9C394"), Color.Hex("#EFE2DC"));
        return new Shape
        {
            Lathe(12, (2.75f, -0.4f), (2.45f, 0.9f), (1.72f, 3.5f), (1.6f, 3.85f)).Paint(wall.Shade(0.78f), wall),
            Parts.Slab(0.62f, 0.26f, 0.06f).At(0, 1.35f, 2.36f).Turn(16).Around(10).Paint(Salt),
            Parts.Slab(0.5f, 0.24f, 0.06f).At(0, 2.4f, 2.06f).Turn(34).Around(9).Paint(Salt),
            Lathe(12, (1.9f, 3.05f), (1.8f, 3.4f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
            Coverings.ConeRoof(1.85f, 1.45f, Palette.Crimson, 3).Up(3.76f),
            Parts.Door(0.8f, 1.2f).At(0, 1.1f, 2.3f),
            Parts.Window(0.5f, 0.55f).At(0, 1.75f, 2.2f).Turn(62), Parts.Window(0.5f, 0.55f).At(0, 1.75f, 2.2f).Turn(-62),
            Cylinder(0.28f, 1.6f, 8, 0).Turn(82, 0, 0).At(0, 3.6f, 1.1f).Paint(wood, cut),
        }.At(MillX, 0, -0.5f);
    }

    /// <summary>A deck of piles round the mill; raiders grind salt here, and whoever comes near.</summary>
    private static Shape MillKeep()
    {
        var (wood, cut) = (Color.Hex("#7A4B3F"), Color.Hex("#E9C394"));
        var deck = new Shape();
        for (var i = 0; i < 22; i++)
            deck.Add(Box(0.56f, 0.18f, 6.2f + 0.5f * Chance.At(i, 0, 0, 2), 0.03f).At(-6.05f + i * 0.576f, 0.95f, 0).Paint(Board.Shade(0.86f + 0.2f * Chance.At(i, 1, 0, 2))));
        Shape Shed(float width) =>
        [
            Box(width, 1.1f, 1.9f, 0.05f).Paint(wood, cut),
            Roofs.HipRoof(width, 1.15f, 1.9f, 0.42f, 4).Up(1.1f).Shingled(Palette.Crimson),
            Parts.Window(0.46f, 0.5f).At(-width * 0.22f, 0.35f, 0.98f).Repeat(2, width * 0.44f, 0, 0),
            Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.5f)).Up(2.2f).Paint(Palette.Gold),
        ];
        return
        [
            deck,
            Box(12.9f, 0.26f, 0.26f, 0).At(0, 0.74f, 2.95f).Paint(wood.Shade(0.9f)),
            Lathe(7, (0.24f, -1.2f), (0.2f, 1)).At(-6, 0, 2.95f).Repeat(7, 2, 0, 0).Paint((point, _) => point.Y < 0.25f ? Salt : wood),
            Lathe(6, (0.16f, 0), (0.15f, 0.75f), (0, 1)).At(-6.1f, 1.1f, 3).Repeat(8, 0.5f, 0, 0).BothSides().Paint((point, _) => point.Y > 1.75f ? Salt : wood),
            // The gate, under a roof of its own.
            Extrude(Parts.Arch(1.4f, 2.5f), 1.1f).At(0, 0, 2.9f).Paint(wood, cut.Shade(0.9f)),
            Card(Parts.Arch(1.02f, 2.05f)).At(0, 0, 3.47f).Paint(Color.Hex("#FF9A4A"), Palette.DarkCrimson),
            Box(0.11f, 1.85f, 0.07f, 0).At(-0.66f, 0, 3.51f).Repeat(4, 0.44f, 0, 0).Paint(Palette.Ink),
            Box(1.9f, 0.1f, 0.07f, 0).At(0, 0.5f, 3.53f).Repeat(2, 0, 0.65f, 0).Paint(Palette.Ink),
            Box(0.26f, 2.9f, 0.26f, 0.03f).At(1.5f, 0, 3.3f).BothSides().Paint(wood),
            Roofs.HipRoof(2.9f, 0.95f, 1.5f, 0.4f, 3).At(0, 2.75f, 2.7f).Shingled(Palette.Crimson),
            Forts.Skull(1.3f).At(0, 2.02f, 3.66f),
            // A long drying house, and heaps that wait for a ship.
            Shed(4.4f).At(3.4f, 1.1f, -1),
            Lathe(8, (0.95f, 1.1f), (0.9f, 1.2f), (0.3f, 1.95f), (0, 2.2f)).Flat().At(2.4f, 0, 1.4f).Paint(SaltShade, Salt),
            Lathe(8, (0.72f, 1.1f), (0.66f, 1.2f), (0.22f, 1.75f), (0, 1.95f)).Flat().At(3.7f, 0, 1.9f).Paint(SaltShade, Salt),
            Parts.Barrel(0.7f).At(5.1f, 1.12f, 1.2f), Parts.Barrel(0.62f).At(5.5f, 1.12f, 1.9f), Parts.Crate(0.7f).At(4.7f, 1.12f, 2.1f),
            Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(2.5f, 0.85f, 3.16f).BothSides(),
        ];
    }

    private static Mesh Sails => Once("Mill sails", () =>
    {
        var (wood, cut) = (Color.Hex("#7A4B3F"), Color.Hex("#F0C58A"));
        var blade = new Shape
        {
            Box(0.17f, 3.3f, 0.15f, 0).Up(0.2f).Paint(wood, cut),
            Box(0.95f, 0.08f, 0.08f, 0).At(0.42f, 0.85f, 0.02f).Repeat(7, 0, 0.42f, 0).Paint(cut),
            Box(0.08f, 2.6f, 0.08f, 0).At(0.88f, 0.85f, 0.02f).Paint(cut),
            Box(0.72f, 1.5f, 0.05f, 0).At(0.48f, 0.9f, 0.08f).Paint(Color.Hex("#FFF0DC")),
            Box(0.72f, 0.5f, 0.05f, 0).At(0.48f, 2.4f, 0.08f).Paint(Palette.Crimson),
            Box(0.72f, 0.5f, 0.05f, 0).At(0.48f, 2.9f, 0.08f).Paint(Color.Hex("#FFF0DC")),
        };
        var sails = new Shape { Cylinder(0.42f, 0.4f, 9, 0.05f).Turn(90, 0, 0).At(0, 0, -0.15f).Paint(Palette.Gold.Shade(0.85f), Palette.Gold) };
        for (var i = 0; i < 4; i++)
            sails.Add(blade.Copy().Turn(0, 0, i * 90));
        return sails;
    }, Finish.Loose with { Darkening = 0.2f });

    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        Mesh[] crystals = [.. Enumerable.Range(0, 3).Select(i => Once($"Salt crystals {i}", () => Crystals(1.15f, i + 4)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Salt willow {i}", () => Stones.Willow(Color.Hex("#6E8F78"), Color.Hex("#C9D8A4"), Color.Hex("#E4E8C0"), Color.Hex("#A48E88"), i + 2, 2 + 0.4f * i, 1.35f)))];
        var bush = Once("Samphire", () => Stones.Crown(0.6f, Color.Hex("#A84E78"), Color.Hex("#F2A4B8"), 3, 0.7f, 13, 39).Up(0.26f));
        var cone = Once("Salt heap", () => Lathe(8, (0.95f, -0.05f), (0.9f, 0.06f), (0.34f, 1.05f), (0, 1.35f)).Flat().Jitter(0.04f, 2).Paint(SaltShade, Salt));
        var plank = Once("Salt plank", () => Box(3, 0.1f, 0.42f, 0.02f).Paint(Board.Shade(0.85f), Board));

        // The way is boarded, where it crosses a pool it stands on piles.
        isle.Boardwalk(plank, [.. Land.Ways[0].Line.Where(point => point.Y > -16.6f)]);
        isle.Boardwalk(plank, [.. Land.Ways[1].Line.Where(point => point.Y < 15.8f)]);
        var (from, to) = Footway;
        for (var i = 0; i < 6; i++)
        {
            var place = Vector2.Lerp(from, to, (i + 0.5f) / 6);
            isle.Put(Jetty(i), place.X, place.Y, MathF.Atan2(to.X - from.X, to.Y - from.Y) * 180 / MathF.PI, 1, 0.62f, onSea: true);
        }

        // The infirmary.
        isle.Put(Infirmary, 4.9f, -8.8f, 190);
        isle.Put(Cauldron, 1.6f, -8.6f);
        var brew = isle.Put(Once("Brew", () => Lathe(10, (0.66f, 1.16f), (0.3f, 1.2f), (0, 1.18f)).Open(0, -1, 0).Paint(Color.Hex("#7DFF6A")), Finish.Loose with { Darkening = 0 }), 1.6f, -8.6f, material: new Material { OwnLight = 1 });
        brew.Get<MeshRenderer>()!.CastsShadow = false;
        scene.Add(new SceneObject("Glow") { Transform = { LocalPosition = Land.OnGround(new(1.6f, -8.6f)) + new Vector3(0, 1.4f, 0) }, Components = { new Halo(1.9f, 1.9f, Color.Hex("#7DFF6A").WithAlpha(0.4f)) { Flicker = 0.2f } } });
        isle.Puff(Isle.Embers with { Rate = 16, Colors = [Color.Hex("#B6FF9A"), Color.Hex("#7DFF6A")], LastColor = Color.Hex("#3FBF6A"), Size = (0.1f, 0.24f), Area = new Vector3(0.5f, 0, 0.5f) }, 1.6f, 1.2f, -8.6f);

        // Behind it the fence of the camp.
        isle.Put(Gate, 7.8f, -2.2f, 172);
        isle.Fence(Forts.Wall, 2.2f, new(3.8f, -2.6f), new(-0.6f, -2.4f));
        isle.Fence(Forts.Wall, 2.2f, new(11.4f, -1.8f), new(15.4f, -1));
        isle.Put(Forts.Tent(0), 11.4f, 2, 230);
        isle.Put(Forts.Tent(1), 3.4f, 3.4f, 150, 0.9f);
        isle.Campfire(11, 5.4f);
        isle.Put(Forts.Rack, 5, 0.2f, 190);
        isle.Put(Forts.Stores, -8.6f, 8.6f, 130, 0.9f);

        // Hunters shoot over the pool from a stage of their own.
        isle.Put(Jetty(1), -9.6f, -5.2f, 90, 1.25f, 0.7f, onSea: true);
        isle.Put(Forts.Spikes, -9.6f, -6.3f, 0, 0.8f);
        isle.Put(Forts.Standard, -12.6f, -4.2f, 165);

        isle.Put(Once("Mill keep", MillKeep), 0, 19.6f, 180, 0.95f);
        isle.Put(Once("Mill", Mill), 0, 19.6f, 180, 0.95f);
        var sails = isle.Put(Sails, -MillX * 0.95f, 18.1f, 180, 0.95f, 3.75f);
        sails.Add(new Spinning(9));
        isle.Brazier(-3, 14.2f);
        isle.Brazier(3, 14.2f);
        isle.Put(Forts.Standard, 5.2f, 13.4f, 190);
        isle.Put(Forts.Standard, -6.8f, 14, 170);

        isle.Grow(crystals, 1, null, null, (-7.4f, -13.6f), (8.4f, -13.8f), (12.6f, -6.6f), (-14.6f, -5.4f), (-4.6f, -5.6f), (9.4f, 9.4f), (-8.4f, 11.8f), (7.6f, 12.4f), (-10.6f, 18.4f), (9.6f, 20.4f), (-6, 24.6f), (5.6f, 25), (-8, 3), (13.6f, 9.8f));
        isle.Grow(trees, 1.05f, ["#FFFFFF", "#F4F8E4"], Surfaces.Leafy, (-15.4f, -11), (16.4f, -6.4f), (17, -10), (-15.8f, -1), (-6.4f, -0.8f), (15.4f, 0.6f), (-15.6f, 9.4f), (15.6f, 11.4f), (-14.6f, 18.4f), (14.4f, 20), (-10.4f, 22.8f), (9.8f, 24.2f));
        isle.Grow([bush], 1, null, Surfaces.Leafy, (-6, -12), (7.2f, -12), (-4.4f, -8), (9.4f, -6.6f), (-12, -12.2f), (12.8f, -13.4f), (0.8f, -3.6f), (10.8f, -0.2f), (-7.4f, 6.4f), (8, 10.6f), (3.4f, 11.4f), (-7.6f, 16), (8.2f, 16.6f), (-2.4f, 4.6f));
        isle.Grow([cone], 1, null, null, (8.4f, -11.6f), (10, -13.2f), (6.8f, -13.4f), (5.4f, 10.6f), (6.8f, 11.8f), (-8.8f, 13.2f), (2.4f, 11.2f), (3.7f, 10.4f));

        foreach (var (x, z, turn, drinks) in (ReadOnlySpan<(float, float, float, bool)>)[(-8.4f, -9.8f, 60, true), (-10, -9, 120, false), (-11.6f, -9.8f, 200, false), (-12.8f, -8.4f, 40, true), (12.2f, -10.6f, 250, true), (10.6f, -9.8f, 160, false),
            (0.7f, 9.9f, 80, true), (10.6f, 14.4f, 250, false), (11.8f, 15, 300, true), (-11, 13.8f, 100, false), (-12.4f, 14.6f, 60, true)])
            isle.Put(Flamingo(drinks), x, z, turn, 1.05f, -0.35f, onSea: true);

        // A boat that the salt has taken.
        isle.Put(Forts.Rowboat(0), -7.8f, -14.6f, 62, 1.35f, 0.05f, tilt: new(0, 0, 10));
        isle.Put(crystals[0], -7.4f, -14.6f, 20, 0.7f, 0.2f);
        isle.Put(crystals[1], -8.9f, -15.2f, 80, 0.55f, 0.15f);
        isle.Put(crystals[2], -6.3f, -14, 140, 0.45f, 0.1f);
        isle.Put(Props.WeaponStand, 2.4f, -13.4f, 0, 1);
        isle.Put(Tools.Greatsword, 2.4f, -13.4f, 30, 1.5f, 1.1f, new Material { Glow = Color.Hex("#FFE9A0").WithAlpha(0.25f) });

        isle.Pier(-3, -17.6f);
        isle.Put(Fleet.Longship, 2.2f, -19.6f, -10, 0.95f, onSea: true);
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            isle.Hero(-0.5f, 13.4f, 10, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -2.7f, 12.4f, 25, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.8f, 12.8f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -4.8f, 10.9f, 20, 0.5f);
            isle.Person(Figures.Archer, -2, 8.1f, 270, 0.5f);
            isle.Person(Figures.Archer, 0.6f, 7.5f, 280, 0.5f);
            isle.Person(Figures.Raider, 0.3f, 14.8f, 195, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -2.4f, 14.2f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 2.6f, 14.8f, 205, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Hunter, -5, 17.3f, 150, 0, "attack", 0.4f, 1.05f);
            isle.Clash(-0.1f, 14.2f, 1);
            isle.Arrow(new(-5, 2, 17.3f), new(-4.8f, 1, 10.9f), 0.5f, "#E7574C");
            isle.Look(0, 14);
        }
        else
        {
            isle.Hero(-1.6f, -9.8f, 40, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -3.6f, -10.6f, 30, 0.5f);
            isle.Person(Figures.Guard, -0.6f, -12, 20, 0.5f);
            isle.Person(Figures.Archer, -2.9f, -13.2f, 45, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, -1, -14.4f, 40, 0, "attack", 0.5f);
            isle.Person(Figures.Raider, -0.5f, -8.5f, 220, 0, "attack", 0.4f);
            isle.Clash(-1, -9.1f, 1);
            // One lies, one rises again.
            isle.Person(Figures.Raider, 2.2f, -10.6f, 130).Add(new Striking("death", 99, 0.4f));
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(2.2f, -10.6f), (4.4f, -10.9f)])
            {
                isle.Mist(x, z, 1.1f, 0.95f, "#7DFF6A", 0.55f, 0.16f);
                isle.Puff(Isle.Embers with { Rate = 22, Colors = [Color.Hex("#D6FFC0"), Color.Hex("#7DFF6A")], LastColor = null, Size = (0.1f, 0.2f), Area = new Vector3(0.6f, 0, 0.6f) }, x, 0.2f, z);
            }

            isle.Person(Figures.Raider, 4.4f, -10.9f, 215);
            isle.Person(Figures.Hunter, -8.9f, -5.2f, 150, 0, "attack", 0.35f);
            isle.Person(Figures.Hunter, -10.6f, -5.2f, 140, 0, "attack", 0.5f);
            isle.Arrow(new(-8.9f, 1.2f, -5.2f), new(-3.6f, 0.8f, -10.6f), 0.5f, "#E7574C");
            isle.Arrow(new(-10.6f, 1.2f, -5.2f), new(-2.9f, 0.8f, -13.2f), 0.4f, "#E7574C");
            // Its roof has caught fire.
            isle.Arrow(new(-1, 1, -14.4f), new(4.4f, 3, -8.4f), 0.62f, "#FF9A3C");
            isle.Fire(5.9f, -8.5f, 3.1f, 2.3f, true);
            isle.Fire(4.3f, -9.2f, 3.35f, 1.5f);
            isle.Fire(6.6f, -9, 2.7f, 0.9f);
            isle.Puff(Particles.DarkSmoke with { Rate = 7, Area = new Vector3(0.7f, 0, 0.7f), Size = (0.4f, 0.8f), Colors = [Color.Hex("#A79AB4"), Color.Hex("#8C8098")] }, 6, 4.6f, -8);
            isle.Look(-0.6f, -11.6f);
        }
    }
}
