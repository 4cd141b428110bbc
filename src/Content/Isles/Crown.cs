/*
 * Builds one island of the game: its ground, weather, buildings, props and one of two frozen
 * battle scenes. Build drives everything: it hands Land and Weather to an Isle, then places meshes
 * at fixed x and z coordinates. The private shape methods feed named meshes made through Once, and
 * Diadem recurs on the towers, gate, keep, hoard and boss sign. Terrace and Avenue are shared by
 * the landscape and by the paving and steps laid over it, so ground and stonework agree only while
 * both use the same numbers. Nothing Build places is derived from Map, so redrawing the coast
 * moves no building.
 */
using System.Numerics;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using Engine.Ui;
using static Content.Isles.Wild;
using static Engine.Modelling.Shapes;
using Parts = Content.Models.Parts;

namespace Content.Isles;

/// <summary>White stone and golden leaves at sunset. The keep wears a crown, and its Captain waits before it.</summary>
public static class Crown
{
    /// <summary>
    /// Holds 28 rows of 32 signs, which Land parses with MapLegend.Signs. The indentation of the
    /// closing quotes is stripped from each row, so a row indented less than that does not compile.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,........,,,~~~~~~~~~
        ~~~~~~~~~..............~~~~~~~~~
        ~~~~~~~~~~............~~~~~~~~~~
        ~~~~~~~~~~~~........~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color Low = Color.Hex("#A08CAC");
    private static readonly Color High = Color.Hex("#FFF4EA");
    private static readonly Color Marble = Color.Hex("#FFF3EE");
    /// <summary>
    /// Leaf and Rust colour the bastions' small trees, the fallen leaves on grass, path and sand,
    /// and the drifting particles, so a change here keeps them all in step. The big trees take only
    /// their highlights from Leaf; their darker tones are written out in Build.
    /// </summary>
    private static readonly Color Leaf = Color.Hex("#FFC93C");
    private static readonly Color Rust = Color.Hex("#E8803A");
    private static readonly Color Yew = Color.Hex("#5C8A5E");
    private static readonly Color Gold = Palette.Gold.Shade(1.04f);

    /// <summary>
    /// Centre (0, 15.2) and ramp angle 42 are repeated as plain numbers where Build lays the steps,
    /// and the first step lies at the Top radius of 9.2. Move or turn the terrace and those numbers
    /// must follow, or the steps leave the ramp. The same value shapes the ground in Land and
    /// guides the ring of bastions.
    /// </summary>
    private static readonly Hill Terrace = new(0, 15.2f, Top: 9.2f, Foot: 9.7f, Height: 2.3f) { Ramps = [new(2, 5, 42)] };

    /// <summary>
    /// The route starts at the pier (-3, -17.4), passes the gate at (-3, -6), swings right to (9.7,
    /// 4), climbs the ramp and ends in the square at (0, 11.2). The pier's position is written
    /// again in Land's Decks and in Build's Pier call. The second coordinate never falls along
    /// these points, and Build relies on that when it cuts the paving off at 4.4.
    /// </summary>
    private static readonly Way Avenue = new(2.1f, new(-3, -17.4f), new(-3, -12), new(-3, -6), new(-2, -1.9f), new(2.4f, 0), new(7.6f, 0.9f), new(9.7f, 4), new(6.4f, 8.1f), new(3.2f, 10.4f), new(0, 11.2f));

    /// <summary>
    /// ToSun leans towards negative x and stands about 34 degrees above the horizon (0.74 up
    /// against 1.08 along the ground). Build lays its glowing patches on the sea on that same side,
    /// so turning the sun means moving them too.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-1, 0.74f, -0.42f),
        Sun = "#FFDDB4",
        SkyLight = "#C4B2F4",
        GroundLight = "#F2BEAC",
        Shade = "#6A3FD0",
        Fog = "#FFCDB4",
        SkyTop = "#9C86D8",
        Shallow = "#F2C4C4",
        Deep = "#6F62C4",
        Foam = "#FFF2E6",
    };

    /// <summary>
    /// Made on first use and then kept, so later reads return the same Landscape. Being lazy, it
    /// also runs after the static fields it needs, such as Avenue and Terrace. The second Way is
    /// only 0.1 long but 4.75 wide, which makes a nearly round patch of path under the square. The
    /// Free entries are centred on the keep and the square. The second grass cover gets 0.6 near
    /// the path or the edge of the grass and 0.05 elsewhere, so it gathers along those borders.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#B4CC74"),
        DarkGrass = Color.Hex("#93B56C"),
        Path = Color.Hex("#DCC4C0"),
        Sand = Color.Hex("#F6E2D0"),
        Rock = Color.Hex("#D9C8C8"),
        SeaBed = Color.Hex("#B48CC0"),
        Seed = 71,
        Decks = [.. Isle.PierDecks(-3, -17.4f)],
        Ways = [Avenue, new Way(4.75f, new(0, 10.85f), new(0, 10.95f))],
        Free = [new Vector3(0, 19.2f, 5.4f), new Vector3(0, 10.9f, 4.5f)],
        Lights = [new GroundLight(new Vector2(0, 10.9f), 7, new Color(1.16f, 1.08f, 0.94f), 0.8f)],
        Covers =
        [
            new GroundCover(Grass(Color.Hex("#7E9450"), Color.Hex("#E6E08A"), 0.42f, 6, 36), Ground.Grass, 6),
            new GroundCover(Grass(Color.Hex("#7E9450"), Color.Hex("#F0E696"), 0.58f, 8, 44), Ground.Grass, 5) { Where = static (land, point) => land.PathLine(point) > -0.6f || land.GrassLine(point) < 0.7f ? 0.6f : 0.05f },
            new GroundCover(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Grass, 3),
            new GroundCover(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Path, 0.8f),
            new GroundCover(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Sand, 0.5f),
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Yew, 9, 1.25f, 0.34f), Ground.Grass, 0.9f),
            new GroundCover(Bed(Color.Hex("#E8485A"), Color.Hex("#FFC2A0"), Yew, 9, 1.25f, 0.34f), Ground.Grass, 0.9f),
            new GroundCover(Pebbles(Low, High), Ground.Sand, 1),
            new GroundCover(Ripples(Color.Hex("#E6C4A6")), Ground.Sand, 1.5f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f ? 0.7f : 0, Spread = 0.35f },
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.7f),
        ],
    }, Terrace);

    /// <summary>A golden ring with points, balls and jewels, as wide as a tower or as a house.</summary>
    private static Shape Diadem(float radius, int points, float size)
    {
        // The band gets two sides per point but no fewer than 12, so a small crown still looks
        // round: 6 points give 12 sides, 16 give 32. Heights scale with size and widths with
        // radius, which lets one profile serve a tower and a whole house.
        var crown = new Shape { Lathe(Math.Max(12, points * 2), (radius, 0), (radius * 1.035f, 0.1f * size), (radius * 1.05f, 0.62f * size), (radius * 1.09f, 0.72f * size), (radius * 0.98f, 0.74f * size), (radius * 0.96f, 0.2f * size)).Paint(Gold.Shade(0.76f), Gold) };
        // Half the width of one point at its foot. The rim offers 2 * pi * radius / points to
        // each, and 0.92 leaves a narrow gap between neighbours. For the keep, radius 4.5 and 16
        // points give 0.81, so a foot of 1.63 in a space of 1.77.
        var half = radius * MathF.PI / points * 0.92f;
        for (var i = 0; i < points; i++)
        {
            // Tall and short points take turns, which closes evenly only for an even number of
            // points; with an odd number the first and last would both be tall and stand side by
            // side. The calls here pass 6, 8 or 16.
            var isTall = i % 2 == 0;
            var tall = size * (isTall ? 1.25f : 0.8f);
            // The order of the moves matters: the point and its ball are built at the origin,
            // tilted there, pushed out to the rim, and only then swung round the axis to their
            // place. Turning before the push would stack them all on one side.
            crown.Add(new Shape
            {
                Extrude([new(-half, 0), new(half, 0), new(half * 0.42f, tall * 0.5f), new(half * 0.22f, tall), new(-half * 0.22f, tall), new(-half * 0.42f, tall * 0.5f)], 0.16f * size, 0.03f).Paint(Gold.Shade(0.84f), Gold.Shade(1.08f)),
                Ball(0.2f * size, 8, 5).Up(tall + 0.12f * size).Paint(Gold.Shade(0.9f), Color.Hex("#FFF0B0")),
            }.Turn(10, 0, 0).At(0, 0.66f * size, radius * 1.03f).Turn(i * 360f / points));
            // The half step puts each jewel midway between two points; with 8 points the first
            // sits at 22.5 degrees. Colours alternate red and blue by the same parity as the
            // points.
            crown.Add(Lump(0.2f * size).Scale(1, 1.15f, 0.6f).At(0, 0.38f * size, radius * 1.06f).Turn((i + 0.5f) * 360f / points).Paint(i % 2 == 0 ? Color.Hex("#C22B4A") : Color.Hex("#3FA7E0"), i % 2 == 0 ? Color.Hex("#FF7A8C") : Color.Hex("#B6E8FF")));
        }

        return crown;
    }

    /// <summary>
    /// The wall profile uses fixed offsets of 0.6 from the foot and 0.45 from the top, so height
    /// must exceed 1.05 for it to climb; callers pass 2.2 to 3.1. The crimson band has to stay just
    /// outside the wall: at 0.6 of a height of 3.1 the wall has narrowed to about 0.957 of radius,
    /// and the band is 0.985. Both have 12 sides, so their flats line up and the band does not cut
    /// into the stone. Without a roof the empty shape adds nothing.
    /// </summary>
    private static Shape WhiteTower(float radius, float height, bool hasRoof) =>
    [
        Lathe(12, (radius * 1.22f, -0.4f), (radius, 0.6f), (radius * 0.93f, height - 0.45f), (radius * 1.12f, height)).Paint(Marble.Shade(0.78f), Marble),
        Parts.Slab(0.5f, 0.24f, 0.05f).At(0, height * 0.22f, radius).Turn(18).Around(7).Paint(High),
        Lathe(12, (radius * 0.985f, height * 0.6f), (radius * 0.975f, height * 0.6f + 0.26f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Diadem(radius * 1.08f, 8, 0.55f).Up(height - 0.04f),
        hasRoof ? Coverings.ConeRoof(radius * 1.02f, radius * 1.15f, Palette.Crimson, 2).Up(height + 0.1f) : [],
        Parts.Slit(0.7f).At(0, height * 0.34f, radius * 0.98f).Paint(Palette.Glass),
    ];

    /// <summary>The gate of the garden. Its skull wears a crown of its own.</summary>
    private static Mesh Gate => Once("Crown gate", () =>
    [
        WhiteTower(1.3f, 3.1f, true).At(3, 0, 0).BothSides(),
        Extrude([new(-2, 0), new(-1.65f, 0), .. Enumerable.Range(0, 9).Select(i => MathF.SinCos((i - 4) * MathF.PI / 8)).Select(angle => new Vector2(angle.Sin * 1.65f, 1.55f + angle.Cos * 1.1f)), new(1.65f, 0), new(2, 0), new(2, 3.3f), new(-2, 3.3f)], 1.1f).Paint(Marble.Shade(0.8f), High),
        Box(4.3f, 0.3f, 1.3f, 0.05f).Up(3.2f).Paint(Gold.Shade(0.8f), Gold),
        Box(0.1f, 1.1f, 0.1f, 0).At(-1.3f, 1.75f, 0).Repeat(6, 0.52f, 0, 0).Paint(Gold),
        Lathe(4, (0.11f, 0), (0, -0.3f)).At(-1.3f, 1.78f, 0).Repeat(6, 0.52f, 0, 0).Paint(Gold),
        Forts.Skull(1.25f).At(0, 2.62f, 0.75f),
        Diadem(0.46f, 6, 0.42f).At(0, 3.66f, 0.68f),
        Parts.Banner(Palette.Crimson, 1.1f, 1.8f).At(3, 2.5f, 1.28f).BothSides(),
    ]);

    /// <summary>
    /// The name contains kind, so each variant has a name of its own. An even kind bears a shield,
    /// an odd one adds an empty shape. The body is 2.24 wide, the same as the spacing Build gives
    /// to Fence, while the foot and the coping are 2.3, so neighbours overlap by 0.06 and show no
    /// seam. Change the width and the spacing together.
    /// </summary>
    private static Mesh Wall(int kind) => Once($"White wall {kind}", () =>
    [
        Loft(0.1f, (2.3f, 1, -0.3f), (2.24f, 0.8f, 0.3f), (2.24f, 0.7f, 1.45f), (2.3f, 0.95f, 1.58f), (2.3f, 0.95f, 1.75f)).Paint(Marble.Shade(0.76f), High),
        Parts.Stones(1.9f, 1, High, 5, kind + 2).At(0, 0.35f, 0.38f),
        Box(0.5f, 0.42f, 0.95f, 0.04f).At(-0.76f, 1.74f, 0).Repeat(3, 0.76f, 0, 0).Paint(High),
        Box(2.24f, 0.16f, 0.1f, 0).At(0, 1.12f, 0.4f).Paint(Palette.Crimson),
        kind % 2 == 0 ? Parts.Shield(Palette.Crimson, 0.85f).At(0, 0.72f, 0.45f) : [],
    ]);

    /// <summary>Holds the terrace; a balustrade runs along its edge. 2.2 long, its outer side along Z.</summary>
    private static Mesh Bastion(int kind) => Once($"Bastion {kind}", () =>
    [
        Loft(0, (2.42f, 0.9f, -0.5f), (2.3f, 0.7f, 0.3f), (2.24f, 0.56f, 2.72f)).Paint(Marble.Shade(0.72f), Marble),
        Parts.Stones(1.9f, 1.9f, High, 8, kind + 5).At(0, 0.45f, 0.33f),
        Box(2.34f, 0.2f, 0.9f, 0.04f).Up(2.7f).Paint(High),
        Lathe(5, (0.13f, 2.88f), (0.08f, 3), (0.14f, 3.2f), (0.08f, 3.42f)).At(-0.62f, 0, 0).Repeat(4, 0.42f, 0, 0).Paint(Marble.Shade(0.86f), High),
        Box(2.3f, 0.16f, 0.42f, 0.04f).Up(3.4f).Paint(High),
        Box(0.46f, 0.86f, 0.5f, 0.04f).At(-1.12f, 2.86f, 0).Paint(Marble, High),
        kind == 0
            ? Ball(0.27f, 9, 6).At(-1.12f, 3.96f, 0).Paint(Gold.Shade(0.8f), Gold)
            : new Shape { Lathe(8, (0.13f, 3.7f), (0.3f, 3.95f), (0.34f, 4.12f)).Paint(Marble.Shade(0.9f), High), Stones.Crown(0.36f, Rust, Leaf, 4, 0.8f, 9, 18).Up(4.3f) }.At(-1.12f, 0, 0),
    ]);

    /// <summary>A round house of white stone that wears a crown as wide as itself.</summary>
    private static Shape CrownKeep()
    {
        // The keep is modelled with its front along positive Z; Build turns it by 180 degrees to
        // face the square. The rim of this profile, 4.5 wide at 2.1 to 2.35, is what the great
        // crown rests on.
        var keep = new Shape
        {
            Lathe(24, (5.5f, -0.4f), (5.3f, 0.3f), (4.6f, 0.36f), (4.3f, 0.6f), (4.15f, 1.85f), (4.5f, 2.1f), (4.5f, 2.35f)).Paint(Marble.Shade(0.78f), Marble),
        };
        for (var i = 0; i < 14; i++)
        {
            // Pillars stand at half steps and windows at whole steps of 360 / 14, about 25.7
            // degrees, so a window falls midway between two pillars: the first pillars are at 12.9
            // and 38.6 degrees, with a window at 25.7 between them.
            var turn = (i + 0.5f) * 360f / 14;
            keep.Add(Loft(0.05f, (0.6f, 0.5f, 0.3f), (0.42f, 0.36f, 0.55f), (0.4f, 0.34f, 1.75f), (0.62f, 0.56f, 1.98f)).At(0, 0, 4.32f).Turn(turn).Paint(Marble.Shade(0.86f), High));
            if (i is not 0 and not 13)
            {
                keep.Add(new Shape { Extrude(Parts.Arch(0.5f, 1.1f), 0.16f).Paint(High), Card(Parts.Arch(0.36f, 0.9f)).At(0, 0.06f, 0.1f).Paint(Color.Hex("#FF9A4A"), Color.Hex("#FFE68A")) }.At(0, 0.68f, 4.26f).Turn(i * 360f / 14));
            }
        }

        // The dome under the crown: red cloth between golden ribs.
        keep.Add(Lathe(24, (4, 2.6f), (3.75f, 3.2f), (3, 3.75f), (1.8f, 4.15f), (0.5f, 4.32f), (0, 4.34f)).Smooth(60).Paint((point, _) => Color.Lerp(Palette.DarkCrimson, Palette.Crimson.Shade(1.12f), Math.Clamp((point.Y - 2.5f) / 1.5f, 0, 1))));
        // The rib's points follow the dome's profile about 0.12 higher, less than the tube's
        // thickness of 0.13 or 0.14 over most of its length, so the ribs sit half sunk in the
        // cloth. Reshape the dome and these points must be reshaped with it. The offset of 22.5
        // degrees leaves the line above the gate free, with a rib on either side of it.
        for (var i = 0; i < 8; i++)
            keep.Add(Tube(5, (new(0, 2.85f, 3.98f), 0.13f), (new(0, 3.32f, 3.72f), 0.14f), (new(0, 3.87f, 2.96f), 0.14f), (new(0, 4.27f, 1.76f), 0.13f), (new(0, 4.44f, 0.3f), 0.11f)).Turn(i * 45 + 22.5f).Paint(Gold.Shade(0.85f), Gold.Shade(1.05f)));
        // The crown has the rim's radius of 4.5 and starts at 2.3, sinking 0.05 into it so that no
        // gap shows. The ball's underside reaches 4.32, just below the dome's tip at 4.34, and so
        // hides where the ribs meet.
        return
        [
            keep,
            Diadem(4.5f, 16, 1).Up(2.3f),
            Ball(0.4f, 10, 7).Up(4.72f).Paint(Gold.Shade(0.85f), Color.Hex("#FFF0B0")),
            // Steps, a porch, the gate.
            Forts.KeepGate(Marble.Shade(0.94f), Color.Hex("#FFB04A")).Scale(0.95f, 0.8f, 1).At(0, 0, 4.7f),
            WhiteTower(1, 2.2f, true).At(5.2f, 0, 2.5f).BothSides(),
            Parts.Banner(Palette.Crimson, 0.9f, 1.4f).At(2.55f, 1.85f, 4.3f).BothSides(),
        ];
    }

    /// <summary>What nine islands had to give.</summary>
    private static Shape Hoard()
    {
        var hoard = new Shape { Lathe(12, (1.75f, -0.1f), (1.35f, 0.34f), (0.75f, 0.74f), (0, 0.95f)).Jitter(0.09f, 6).Paint(Gold.Shade(0.86f), Gold.Shade(1.1f)).Mottle(0.1f) };
        // Scatters 60 coins in a spiral. A turn of 2.4 radians, about 137.5 degrees, never lines
        // them up in spokes, and the square root keeps their density even from the middle to the
        // edge, where the last lies 2.46 out.
        for (var i = 0; i < 60; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var away = 0.32f * MathF.Sqrt(i);
            // Height falls with distance to follow the mound, and stops at 0.03 so that no coin
            // sinks below the ground. The limit is reached about 1.79 out: coins 0 to 31 lie on
            // the slope and the other 28 around its foot.
            hoard.Add(Lathe(7, (0.16f, 0), (0.16f, 0.05f)).Turn(30 * sin, 0, 34 * cos).At(sin * away, MathF.Max(0.03f, 0.96f - 0.52f * away), cos * away).Paint(i % 3 == 0 ? Color.Hex("#FFF0A8") : Gold));
        }

        return
        [
            hoard,
            Lathe(8, (0.24f, 0), (0.06f, 0.1f), (0.06f, 0.3f), (0.26f, 0.48f), (0.28f, 0.72f), (0.22f, 0.72f), (0.18f, 0.52f)).Turn(18, 0, 24).At(0.55f, 0.6f, 0.5f).Paint(Gold.Shade(0.8f), Color.Hex("#FFF0A8")),
            Diadem(0.36f, 6, 0.32f).Turn(24, 0, -14).At(-0.45f, 0.78f, 0.35f),
            Lump(0.17f).At(0.2f, 0.98f, 0.1f).Paint(Color.Hex("#C22B4A"), Color.Hex("#FF8A9C")), Lump(0.14f).At(-0.9f, 0.42f, 0.7f).Paint(Color.Hex("#2F97D0"), Color.Hex("#B6E8FF")), Lump(0.13f).At(1, 0.34f, 0.75f).Paint(Color.Hex("#3FAF6A"), Color.Hex("#C0FFC8")),
        ];
    }

    /// <summary>Red cloth with golden hems, laid along Z.</summary>
    private static Mesh Carpet => Once("Carpet", () => [Box(2.1f, 0.05f, 4.4f, 0).Paint(Palette.Crimson), Box(0.16f, 0.06f, 4.4f, 0).At(0.94f, 0, 0).BothSides().Paint(Gold)], Finish.Loose with { Darkening = 0 });

    /// <summary>The sign in the middle of the square: a crown of golden stones.</summary>
    private static Mesh Emblem => Once("Emblem", () =>
    [
        Lathe(30, (2.32f, 0), (2.3f, 0.04f)).Open(0, -1, 0).Paint(Gold),
        Lathe(30, (2.1f, 0.04f), (2.08f, 0.055f)).Open(0, -1, 0).Paint(Color.Hex("#A8324E")),
        Extrude([new(-1.2f, -0.95f), new(1.2f, -0.95f), new(1.5f, 0.7f), new(0.72f, 0.05f), new(0, 1.15f), new(-0.72f, 0.05f), new(-1.5f, 0.7f)], 0.05f).Turn(-90, 0, 0).Up(0.06f).Paint(Gold),
    ], Finish.Loose with { Darkening = 0 });

    /// <summary>
    /// Burst 0 with a Rate of 13 makes a steady fall instead of one puff. Static fields are set in
    /// the order they are written, so this has to stay below Leaf and Rust; above them it would
    /// copy colours not yet set.
    /// </summary>
    private static readonly ParticleEffect Falling = Particles.Leaves with
    {
        Burst = 0,
        Rate = 13,
        Area = new Vector3(16, 1.5f, 10),
        Angle = 150,
        Speed = (0.2f, 0.7f),
        Gravity = 0.7f,
        Drag = 0.6f,
        Life = (2.6f, 4),
        Size = (1.3f, 2.1f),
        Colors = [Leaf, Rust, Color.Hex("#FFE58A")],
    };

    /// <summary>The strength of a captain, across the top of the screen.</summary>
    private static void ShowBoss(Scene scene, string name, float share)
    {
        // The share goes straight into Fill as a fraction, so 0.64 shows a bar a little under two
        // thirds full.
        var bar = Bars.Progress(Tone.Danger, 940, 54, Labels.Bright(name, 36).Stretched());
        bar.Fill = share;
        // The 940 wide bar would leave 50 on either side of its 1040 wide box; shifting it by 30
        // leaves 80 on the left, where the portrait goes, and 20 on the right.
        scene.Add(Canvas.OnScreen("BossBar", 0, new Box().Sized(1040, 110).At(Side.Top, 0, -26).With(
            bar.At(Side.Center, 30, 0),
            Labels.Icon(Portraits.Of(Once("Boss sign", () => [Forts.Skull(1), Diadem(0.4f, 6, 0.42f).At(0, 0.86f, -0.05f)], Finish.Loose)), 118).At(Side.Left, -6, 4))).Object);
    }

    /// <summary>
    /// The flag has three states: null builds the island without a battle, false adds the fight at
    /// the landing, true the fight with the Captain. The scenery is the same in all three, except
    /// for where the leaves fall.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Crown crag {i}", () => Crag(2.2f, Low, High, Color.Hex("#FFF9F0"), i + 73)))];
        // The variants grow in size, 2.2, 2.55 and 2.9, and only the last has the redder foliage.
        Mesh[] trees = [.. Enumerable.Range(0, 3).Select(i => Once($"Golden tree {i}", () => Stones.Tree(i == 2 ? Color.Hex("#C4482E") : Color.Hex("#D8702C"), i == 2 ? Color.Hex("#FFA04A") : Leaf.Shade(1.04f), Color.Hex("#F4E6E2"), i, 2.2f + 0.35f * i, 0.2f, 1.25f)))];
        Mesh[] hedges =
        [
            Once("Clipped cone", () => [Lathe(10, (0.62f, 0.42f), (0.66f, 0.6f), (0.34f, 1.5f), (0, 2.2f)).Paint(Yew.Shade(0.55f), Yew.Shade(1.15f)), Loft(0.1f, (0.8f, 0.8f, -0.1f), (1, 1, 0.45f), (1.1f, 1.1f, 0.55f)).Paint(Marble.Shade(0.8f), High)]),
            Once("Clipped balls", () => [Stones.Crown(0.6f, Yew.Shade(0.55f), Yew.Shade(1.2f), 2, 0.95f, 12, 0).Up(0.95f), Stones.Crown(0.36f, Yew.Shade(0.6f), Yew.Shade(1.25f), 3, 0.95f, 9, 0).Up(1.72f), Loft(0.1f, (0.8f, 0.8f, -0.1f), (1, 1, 0.45f), (1.1f, 1.1f, 0.55f)).Paint(Marble.Shade(0.8f), High)]),
        ];
        var rose = Once("Rose bush", () => Stones.Flowering(0.64f, Yew.Shade(0.55f), Yew.Shade(1.15f), Color.Hex("#F0525A")));

        // The avenue: white stones between golden hems.
        Vector2[] line = [.. Avenue.Line.Where(point => point.Y < 4.4f)];
        // Paving and hems both stop at z 4.4, because from there the steps carry the way up the
        // terrace. The hems run 1.92 to each side, just beyond the 1.72 given to the white stones
        // and inside the 2.1 of Avenue; keep these three in that order.
        isle.Pave(Marble.Shade(0.98f), line, 1.72f, 0.02f, 0.9f);
        foreach (var side in (int[])[-1, 1])
            isle.Pave(Gold.Shade(0.95f), Avenue.Beside(side * 1.92f, point => point.Y < 4.4f), 0.15f, 0, 0.62f, 0.08f);
        // Repeats the ramp's angle of 42 degrees, measured from the terrace's centre and away from
        // negative Z.
        var (sin, cos) = MathF.SinCos(42 * MathF.PI / 180);
        for (var i = 0; i < 11; i++)
        {
            // Works outwards and downhill from the terrace's edge: the first step is at (6.2,
            // 8.4), the last, 13.9 from the centre, at (9.3, 4.9), close to where the paving ends.
            // The turn of 138 is 180 less 42, so the steps lie square to the ramp.
            var away = 9.2f + 0.47f * i;
            isle.Put(Stones.Step(Marble, 3.7f), sin * away, 15.2f - cos * away, 138, 1, -0.1f);
        }

        // The square where the Captain waits.
        for (var ring = 0; ring < 3; ring++)
        {
            // The radii are 2.75, 3.61 and 4.47. Their spacing of 0.86 is just over twice the 0.41
            // passed to Pave, which leaves a thin joint between rings.
            var radius = 2.75f + ring * 0.86f;
            // There are 41 points for 40 sections: the last repeats the first, which closes the
            // ring. The inner paving below does the same with 31 points for 30.
            isle.Pave(ring == 1 ? Color.Hex("#E8B4A4") : Marble, [.. Enumerable.Range(0, 41).Select(i => MathF.SinCos(i * MathF.Tau / 40)).Select(at => new Vector2(at.Sin * radius, 10.9f + at.Cos * radius))], 0.41f, 0, 0.82f, 0.06f, ring + 3);
        }

        isle.Pave(Marble, [.. Enumerable.Range(0, 31).Select(i => MathF.SinCos(i * MathF.Tau / 30)).Select(at => new Vector2(at.Sin * 1.2f, 10.9f + at.Cos * 1.2f))], 1.1f, 0, 1.1f, 0.05f, 8);
        isle.Put(Emblem, 0, 10.9f, 0, 1, 0.05f);
        isle.Put(Carpet, 0, 14.3f, 0, 1, 0.04f);

        // The terrace and its balustrade.
        isle.Round(Terrace, Bastion, 2.2f, 0.1f);

        // Gate and wall.
        isle.Put(Gate, -3, -6, 180);
        // The two fences stop at x -7.2 and 1.2, leaving an opening centred on the gate at -3. The
        // feet of the gate's towers reach about 4.6 to either side of it and cover the fence ends,
        // so move the gate and both ends together.
        isle.Fence(Wall, 2.24f, new(-7.2f, -6), new(-11.8f, -5.2f), new(-15.6f, -3));
        isle.Fence(Wall, 2.24f, new(1.2f, -6), new(8, -6), new(12.4f, -5), new(15.6f, -3));
        isle.Put(Once("Garden tower", () => WhiteTower(1.5f, 3, false)), 8.2f, -5.9f, 180);
        // Stands at 3.05, just above the top of the roofless garden tower, which is 3 high. He is
        // there whatever atKeep says, and the arrow in the landing fight starts from his position.
        isle.Person(Figures.Hunter, 8.1f, -6.2f, 205, 0, "attack", 0.5f, 3.05f);
        isle.Brazier(-5.4f, -7.9f);
        isle.Brazier(-0.6f, -7.9f);

        // The garden.
        isle.Put(Stones.Column(Marble, 2.6f, false, Palette.Crimson), -6, -2.4f);
        isle.Put(Stones.Column(Marble, 2.6f, false, Palette.Crimson), 1.2f, 3.4f);
        isle.Put(Stones.Column(Marble, 2.6f, false, Palette.Crimson), 5.4f, 3.8f);
        isle.Put(Forts.Tent(0), 4.4f, -3.2f, 190, 1.1f);
        isle.Put(Forts.Tent(0), -9.4f, 0.4f, 140, 1.1f);
        isle.Put(Forts.Rack, -5.6f, 1.6f, 160);
        isle.Campfire(-6.4f, -0.4f);
        isle.Put(Forts.Stores, 12, -0.4f, 230);

        isle.Put(Once("Crown keep", CrownKeep), 0, 19.4f, 180, 0.95f);
        isle.Brazier(-3.2f, 14, 1.1f);
        isle.Brazier(3.2f, 14, 1.1f);
        // The angles count from negative Z, and 0.86 flattens the circle of 5.6 into an oval: -40
        // gives (-3.6, 7.2). There is no standard at 40, on the side where the steps come up.
        foreach (var angle in (ReadOnlySpan<float>)[-118, -78, -40, 78, 118])
        {
            var (x, z) = MathF.SinCos(angle * MathF.PI / 180);
            isle.Put(Forts.Standard, x * 5.6f, 10.9f - z * 5.6f * 0.86f, 180);
        }

        isle.Grow(trees, 1.12f, ["#FFFFFF", "#FFF0D0", "#FFE8E0"], Surfaces.Leafy, (-9.4f, -9), (-13, -8.2f), (6, -9.4f), (12.4f, -8.6f), (-13.2f, -0.6f), (-14.6f, 3.4f), (-11.6f, 5), (13.6f, 1.8f), (14.8f, 6), (-4.4f, 3.8f), (12.6f, 9.8f), (-12.2f, 10.4f), (-12.8f, 15), (13, 14.4f),
            (-7.9f, 13.2f), (8, 14), (-7, 18.6f), (7.2f, 19));
        isle.Grow(hedges, 1, null, null, (-6.2f, -9.6f), (0.4f, -9.6f), (-5.8f, -4), (-0.1f, -3.9f), (5.6f, -1.6f), (9.8f, -1.4f), (-2.6f, 3.2f), (3.4f, 3.6f), (-6.6f, 8.8f), (7.2f, 11.6f), (-5.2f, 15.4f), (5.4f, 15.4f));
        isle.Grow([rose], 1, null, null, (-7.6f, -8.4f), (1.6f, -8), (3.6f, -7.8f), (-10.6f, -7), (-8, 3.8f), (-0.6f, 4.4f), (7.6f, 3.4f), (-7.2f, 11), (6.8f, 13.2f), (-4.4f, -1.6f), (0.6f, 2), (11, 7.4f), (-9.8f, 3.4f), (-6.2f, 13.6f));

        // The whole part of x picks the crag and x also sets its turn, so the rocks look mixed yet
        // come out the same in each build: -15.4 gives crag 3, -12.4 crag 0. The 4 must match the
        // length of crags, or the index could run past its end.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-15.4f, -13.6f, 1.3f), (-17.2f, -11, 0.9f), (13.8f, -15.4f, 1.3f), (15.8f, -12.6f, 0.9f), (-12.4f, -17.4f, 0.7f), (18.8f, 2, 1), (-18.8f, 4, 1)])
            isle.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 40, size, -0.2f, onSea: true);

        // The plunder of nine islands lies on the beach, beside the ship that brought it.
        isle.Put(Once("Hoard", Hoard, Finish.Standing with { Darkening = 0.3f }), 4.6f, -12.8f, 20, 1.1f, material: new Material { OwnLight = 0.3f });
        isle.Chest(2.6f, -13.2f, 206, 1.35f, 62);
        isle.Put(Once("Merry brother", () => Twins.Brother(true)), 7.6f, -12.4f, 205, 0.72f, 0.35f, tilt: new(-24, 0, 22));
        isle.Put(Forts.Stores, 6.6f, -14.4f, 120, 0.85f);
        isle.Puff(Particles.Sparkles with { Burst = 0, Rate = 12, Area = new Vector3(1.6f, 0.6f, 1.4f) }, 4.4f, 0.8f, -13);
        isle.Put(Forts.Standard, 1.6f, -10.9f, 190);
        isle.Put(Forts.Rowboat(0), -9.4f, -13.2f, 128, 1.1f, 0.1f, tilt: new(0, 0, 14));
        isle.Put(Stones.Column(Marble, 1.5f, true, Palette.Crimson), -7, -11.4f, 30);
        // Shares x and z with the column above and sits at 1.45, just under the column's 1.5, so
        // the bird rests on the stone. Move or resize both together.
        isle.Put(Gull(false), -7, -11.4f, 130, 1.2f, 1.45f);
        isle.Put(Forts.Spikes, 8.8f, -10.2f, -20, 0.9f);
        isle.Put(Once("Gangway", () => [Box(0.95f, 0.1f, 3.4f, 0.02f).Paint(Color.Hex("#C08A5A"), Color.Hex("#F0C58A")), Box(0.95f, 0.07f, 0.1f, 0).At(0, 0.09f, -1.3f).Repeat(6, 0, 0, 0.52f).Paint(Color.Hex("#7A4B3F"))], Finish.Loose), 7.6f, -15.5f, -50, 1, 0.35f, tilt: new(12, 0, 0));
        isle.Put(Parts.Crates, 1.6f, -15.4f, 20, 1.1f);
        isle.Put(Once("Bell", () =>
        [
            Lathe(12, (0.75f, 0), (0.62f, 0.14f), (0.5f, 0.6f), (0.42f, 0.95f), (0.2f, 1.12f), (0, 1.14f)).Paint(Gold.Shade(0.8f), Gold.Shade(1.05f)),
            Ring(0.16f, 0.05f, 8, 4).Up(1.24f).Paint(Gold), Lathe(12, (0.64f, 0.2f), (0.6f, 0.3f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        ]), 3.4f, -15.3f, 0, 1.05f, 0.1f, tilt: new(0, 0, 24));
        isle.Put(Fleet.Raidship, 9.8f, -17.2f, -34, 0.95f, onSea: true);

        // The low sun lies on the sea.
        foreach (var (x, z, width, strength) in (ReadOnlySpan<(float, float, float, float)>)[(-27, 2, 17, 0.42f), (-31, 16, 15, 0.34f), (-25, -14, 14, 0.34f), (-40, 4, 22, 0.4f)])
        {
            // These patches go straight into the scene, not through the isle. They lie flat at
            // 0.03, a touch above zero, and far out at negative x, on the side of the sun.
            scene.Add(new SceneObject("Sunlit sea")
            {
                Transform = { LocalPosition = new Vector3(x, 0.03f, z) },
                Components = { new Halo(width, 9, Color.Hex("#FFB07A").WithAlpha(strength)) { LiesFlat = true, Shine = 0.35f, Softness = 1 } },
            });
        }

        // Leaves fall where the action is: over the square for the Captain's fight, otherwise near
        // the gate. A null flag is not equal to true, so the island without a battle gets the
        // second place.
        isle.Puff(Falling, 0, 4.5f, atKeep == true ? 13 : -9);
        isle.Put(Gull(true), -10.6f, -13.4f, 60, 1.3f, 3.2f, tilt: new(0, 0, 14));
        isle.Pier(-3, -17.4f);
        isle.Put(Fleet.Longship, -8, -19.8f, 10, 0.95f, onSea: true);
        // Leaves before any hero, fighter or view is set when there is no battle; otherwise it
        // unwraps the flag into isKeep. Scenery meant for all three states has to be placed above
        // this line.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            // His next blow will hit everybody within the red ring.
            isle.Put(Once("Danger", () => Ring(2.7f, 0.07f, 36, 4).Turn(90, 0, 0).Scale(1, 0.4f, 1).Paint(Color.Hex("#FF3B3B")), Finish.Loose with { Darkening = 0 }), 0.5f, 12.4f, 0, 1, 0.12f, new Material { OwnLight = 1 });
            // The mist, the red ring and the target of both arrows share the centre (0.5, 12.4),
            // and the Captain stands 0.1 behind it. They are separate numbers, so shifting him
            // means changing each of them.
            isle.Mist(0.5f, 12.4f, 3.3f, 3.3f, "#FF4A3B", 0.34f, 0.22f);
            isle.Person(Figures.Captain, 0.5f, 12.5f, 184, 0, "attack", 0.47f).Transform.LocalScale *= 1.15f;
            isle.Hero(-1.2f, 10.4f, 36, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Guard, 2.4f, 10.4f, -38, 0.5f, "attack", 0.45f);
            isle.Person(Figures.Militia, -2.6f, 12.2f, 80, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, -2.4f, 9.2f, 30, 0.5f);
            isle.Person(Figures.Archer, 1, 8.2f, 0, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, 3.8f, 8.9f, -25, 0, "attack", 0.5f);
            isle.Person(Figures.Knight, -0.8f, 7.6f, 8, 0.5f);
            isle.Person(Figures.Raider, -4.2f, 13, 130, 0.5f, "attack", 0.2f);
            isle.Person(Figures.Raider, 4.4f, 12.8f, 230, 0.5f, "attack", 0.4f);
            isle.Person(Figures.Hunter, -5, 15.2f, 160, 0, "attack", 0.3f);
            isle.Clash(-0.4f, 11.3f, 1.2f);
            isle.Clash(1.5f, 11.3f, 1);
            // Each arrow starts at the x and z of one of the two archers above and ends 1.6 high
            // at the Captain, so the coordinates must follow the figures.
            isle.Arrow(new(1, 1, 8.2f), new(0.5f, 1.6f, 12.4f), 0.5f);
            isle.Arrow(new(3.8f, 1, 8.9f), new(0.5f, 1.6f, 12.4f), 0.4f);
            isle.Look(0, 14.7f);
            if (Environment.GetEnvironmentVariable("OVERVIEW") is null)
                ShowBoss(scene, "The Captain", 0.64f);
        }
        else
        {
            // The landing party faces the gate up the avenue, while the raiders and the brute are
            // turned about 180 degrees to meet it.
            isle.Hero(-2.9f, -11.4f, -2, 0.5f);
            isle.Person(Figures.Militia, -4.7f, -12.6f, -2, 0.5f);
            isle.Person(Figures.Militia, -1.1f, -12.6f, -2, 0.5f);
            isle.Person(Figures.Guard, -2, -14.4f, -2, 0.5f);
            isle.Person(Figures.Archer, -4, -14.8f, -2, 0.5f);
            isle.Person(Figures.Raider, -4.1f, -7.6f, 175);
            isle.Person(Figures.Raider, -1.9f, -7.5f, 185);
            isle.Person(Figures.Brute, -3, -5.4f, 180, 0.5f);
            // Flies from the hunter on the garden tower, at 4 to clear its top, to the militiaman
            // at (-1.1, -12.6).
            isle.Arrow(new(8.1f, 4, -6.2f), new(-1.1f, 0.8f, -12.6f), 0.5f, "#E7574C");
            // Two are still busy with the plunder.
            isle.Person(Figures.Raider, 6.3f, -10.7f, 205, 0, "hire", 2.2f);
            isle.Person(Figures.Hunter, 5.8f, -15.7f, 300, 0.5f);
            isle.Look(-1, -11.8f);
        }
    }
}
