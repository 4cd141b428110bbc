/*
 * Builds a harbour island as a scene: stone floors round a basin, a gate, a fallen statue, a light
 * keep and, when asked, one of two fights. Build is the way in. It takes the ground from Land and
 * the light from Weather, then sets meshes on an Isle at fixed X and Z coordinates. The mesh
 * members compose Shapes round their own origin and hand them to Once under a name, and Build
 * turns, scales and lifts the results into place. Several numbers are therefore tied together:
 * lamps, glows, fires and figures repeat positions that follow from the shapes they belong to, so
 * moving one means working out the other again.
 */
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

/// <summary>A paved harbour in silver light. The way follows the quay round the basin to the old lighthouse.</summary>
public static class OldQuay
{
    /// <summary>
    /// Each character is one cell, read through MapLegend.Signs, in 28 rows of 32. The raw string
    /// strips the indentation of its closing quotes, so a row must not start left of them.
    /// Coordinates elsewhere fit two units to a cell, with X 0 at the middle column and Z falling
    /// from the top row down: land that begins at column 12 starts at X (12 - 16) * 2 = -8, just
    /// outside the second floor's edge at -7.6.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,...~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,.~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// One height for the three floors, so that they join without a step. The same Floors array
    /// goes to the landscape as Decks and to isle.Floor for drawing, which keeps the ground and the
    /// visible stone together.
    /// </summary>
    private const float Level = 0.95f;

    /// <summary>Round the basin: beside it, the mole, and behind it.</summary>
    private static readonly Deck[] Floors =
    [
        Deck.Floor(new(0.3f, -17.7f), new(7.5f, 4.4f), Level), Deck.Floor(new(-7.6f, -17.7f), new(0.5f, -14.3f), Level), Deck.Floor(new(-15.6f, 4.4f), new(7.5f, 7.4f), Level),
    ];

    /// <summary>
    /// Low and High go together as a dark and light pair, darker first, into boulders, pebbles and
    /// the footings of crane and anchor.
    /// </summary>
    private static readonly Color Low = Color.Hex("#6C7388");
    private static readonly Color High = Color.Hex("#C6CAD6");
    /// <summary>
    /// Shared by the floors, the paving, the quay edge and the loose slabs in the grass, so they
    /// read as one stone.
    /// </summary>
    private static readonly Color Stone = Color.Hex("#BFBECB");
    private static readonly Color Copper = Color.Hex("#6FC4A8");
    private static readonly Color Ivy = Color.Hex("#7DAE6A");

    /// <summary>
    /// ToSun points from the ground towards the sun, here from the side of negative X and about 44
    /// degrees up. It is not of unit length.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.95f, 1, -0.4f),
        Sun = "#F6F0EC",
        SkyLight = "#BCCCEA",
        GroundLight = "#C9C4C8",
        Shade = "#3F55C0",
        Fog = "#D6DEEA",
        SkyTop = "#A6B8D4",
        Shallow = "#C2DEE2",
        Deep = "#7899BA",
        Foam = "#FFFFFF",
    };

    /// <summary>
    /// Built on first use and then kept, so later calls of Build share one landscape. In Way and
    /// Free the second number is the map's Z. The rows in Free follow the floors: thirteen entries
    /// at X 3.9 with reach 3.9 run from Z -16.5 to 7.5 and span the floor beside the basin. If a
    /// floor moves, its row must move too. The second grass is dense, 0.6, near the path or the
    /// edge of the grass, and nearly absent, 0.05, elsewhere. The hill is centred close to the
    /// light keep that stands on it.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#93B184"),
        DarkGrass = Color.Hex("#769A7C"),
        Path = Color.Hex("#B4AEB2"),
        Sand = Color.Hex("#DDD3C4"),
        Rock = Color.Hex("#8C91A4"),
        SeaBed = Color.Hex("#7FAFBC"),
        SandWidth = 0.7f,
        Seed = 61,
        Decks = Floors,
        Ways = [new Way(2.3f, new(-4.4f, 5.4f), new(-4.6f, 8), new(-4.4f, 11), new(-2, 13.6f), new(0, 15), new(0, 17))],
        Free = [new Vector3(0, 19, 5.4f), .. Enumerable.Range(0, 13).Select(i => new Vector3(3.9f, -16.5f + i * 2, 3.9f)), .. Enumerable.Range(0, 5).Select(i => new Vector3(-7 + i * 2, -16, 2)), .. Enumerable.Range(0, 12).Select(i => new Vector3(-15.4f + i * 1.8f, 5.8f, 1.9f))],
        Lights = [new GroundLight(new Vector2(0, 13), 6, new Color(1.26f, 1.12f, 0.86f), 0.7f)],
        Covers =
        [
            new GroundCover(Grass(Color.Hex("#567E5C"), Color.Hex("#C8DCA4"), 0.45f, 6, 38), Ground.Grass, 8),
            new GroundCover(Grass(Color.Hex("#567E5C"), Color.Hex("#D6E4B0"), 0.62f, 8, 46), Ground.Grass, 5) { Where = static (land, point) => land.PathLine(point) > -0.8f || land.GrassLine(point) < 0.7f ? 0.6f : 0.05f },
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Color.Hex("#567E5C"), 8, 1.1f), Ground.Grass, 0.7f),
            new GroundCover(Bed(Color.Hex("#8FA6F0"), Color.Hex("#EAF0FF"), Color.Hex("#567E5C"), 9, 1.1f), Ground.Grass, 0.7f),
            new GroundCover(Slab(Stone, 0.55f, 3), Ground.Grass, 2),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 1.4f),
            new GroundCover(Pebbles(Low, High), Ground.Sand, 2.4f),
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.7f),
        ],
    }, new Hill(0, 19.5f, Top: 6, Foot: 11, Height: 0.8f));

    /// <summary>Of bronze: too strong for swords.</summary>
    private static Mesh Doors => Once("Harbour doors", () =>
    {
        // The leaf is modelled on the positive X side, from 0.03 to 2.23, and mirrored at the end,
        // which leaves a narrow gap of 0.06 between the two.
        var bronze = Color.Hex("#B98A52");
        var door = new Shape { Box(2.2f, 3.1f, 0.34f, 0.04f).At(1.13f, 0, 0).Paint(Color.Hex("#4E5468"), Color.Hex("#7A829A")) };
        for (var row = 0; row < 4; row++)
        {
            // Straps start at 0.2, 1.02, 1.84 and 2.66, so the last one ends at 2.86, below the
            // leaf's top of 3.1.
            door.Add(Box(2.2f, 0.2f, 0.1f, 0).At(1.13f, 0.2f + row * 0.82f, 0.2f).Paint(bronze.Shade(0.8f), bronze));
            // Turned by 90 degrees so that the studs point out of the door's face. Three copies,
            // 0.76 apart, sit at X 0.35, 1.11 and 1.87.
            door.Add(Lathe(5, (0.13f, 0), (0, 0.22f)).Turn(90, 0, 0).At(0.35f, 0.62f + row * 0.82f, 0.17f).Repeat(3, 0.76f, 0, 0).Paint(Palette.Gold));
        }

        // The mirroring is applied to the leaves and the ring but not to the mark of the bolt, so
        // only one leaf is scarred.
        return
        [
            door.BothSides(),
            Ring(0.34f, 0.09f, 10, 5).At(0.5f, 1.15f, 0.38f).BothSides().Paint(Palette.Gold),
            // Where the last bolt has struck.
            Lathe(7, (0.62f, 0), (0.4f, 0.05f), (0, 0.03f)).Turn(90, 0, 0).At(-0.95f, 1.75f, 0.2f).Paint(Palette.Ink),
        ];
    });

    /// <summary>Two towers and a wall walk; the doors hang between them.</summary>
    private static Mesh Gate => Once("Harbour gate", () =>
    {
        // Doors is a separate mesh made to fit this one: the wall walk starts at 3.1, the height
        // of the leaves, and the towers leave room for leaves that reach 2.23 to either side.
        // Build must put both at the same spot with the same turn.
        var wall = Color.Hex("#9A9AB2");
        return
        [
            new Shape
            {
                // The sections are width, depth and height. The lowest lies at -0.9, so the foot
                // stays buried on uneven ground. The top at 3.65 is level with the top of the wall
                // walk, 3.1 + 0.55.
                Loft(0.25f, (2.5f, 2.5f, -0.9f), (2.15f, 2.15f, 0.7f), (2, 2, 3.1f), (2.4f, 2.4f, 3.4f), (2.4f, 2.4f, 3.65f)).Paint(wall.Shade(0.7f), wall.Shade(1.12f)),
                Parts.Stones(1.5f, 2, wall.Shade(1.26f), 8, 4).At(0, 0.6f, 1.07f),
                Parts.Battlements(2.4f, 2.4f, wall.Shade(1.2f), 0.4f).Up(3.65f),
                Roofs.HipRoof(1.5f, 1, 1.5f, 0.2f, 2).Up(3.7f).Shingled(Palette.Crimson),
                Parts.Banner(Palette.Crimson, 1.05f, 1.7f).At(0, 3.15f, 1.16f),
                Parts.Slit(0.6f).At(0, 0.9f, 1.12f).Paint(Palette.Glass),
            }.At(3.35f, 0, 0).BothSides(),
            Box(4.9f, 0.55f, 1.3f, 0.05f).Up(3.1f).Paint(wall, wall.Shade(1.22f)),
            Parts.Battlements(4.7f, 1.3f, wall.Shade(1.22f), 0.4f).Up(3.62f),
            Forts.Skull(1.5f).At(0, 2.45f, 0.72f),
        ];
    });

    /// <summary>A crane with a wheel for two men; its arm reaches along Z.</summary>
    private static Mesh Crane(int load) => Once($"Crane {load}", () =>
    {
        // The load is part of the name given to Once, so the two variants do not share a name. A
        // load of 0 hangs a crate from the rope, and any other number gives barrels.
        var (wood, cut) = (Color.Hex("#7A5244"), Color.Hex("#E3B983"));
        // The arm is 4.9 long, centred at Z 1.65 and turned by -24 degrees, which lifts its far
        // end to about Y 4.9 near Z 3.9. Pulley, rope and load are set to that point by hand, so a
        // change of angle or length means moving them as well. The wheel gets six spokes from
        // three bars turned by 0, 60 and 120 degrees.
        return
        [
            Loft(0.25f, (2.5f, 2.5f, -0.1f), (2.2f, 2.2f, 0.35f)).Paint(Low, High),
            Box(0.42f, 3.5f, 0.42f, 0.04f).Up(0.3f).Paint(wood.Shade(0.8f), wood),
            Tube(5, (new(0.9f, 0.3f, 0.2f), 0.12f), (new(0, 2.3f, 0), 0.12f)).BothSides().Paint(wood),
            Box(0.34f, 0.34f, 4.9f, 0.04f).Turn(-24, 0, 0).At(0, 3.88f, 1.65f).Paint(wood, cut),
            Tube(5, (new(0, 2.2f, 0.1f), 0.11f), (new(0, 4.3f, 2.3f), 0.1f)).Paint(wood),
            new Shape
            {
                Ring(1, 0.1f, 14, 4).Paint(cut), Ring(1, 0.1f, 14, 4).At(0, 0, 0.62f).Paint(cut),
                Box(0.16f, 0.06f, 0.7f, 0).At(0, 0.95f, 0.31f).Turn(0, 0, 0).Paint(wood),
                Box(1.9f, 0.1f, 0.08f, 0).Turn(0, 0, 0).Paint(wood), Box(1.9f, 0.1f, 0.08f, 0).Turn(0, 0, 60).Paint(wood), Box(1.9f, 0.1f, 0.08f, 0).Turn(0, 0, 120).Paint(wood),
            }.Turn(90).At(0.32f, 1.45f, 1.15f),
            Cylinder(0.24f, 0.2f, 9, 0).Turn(0, 0, 90).At(0.1f, 4.86f, 3.8f).Paint(Palette.DarkIron),
            Tube(3, (new(0, 4.85f, 3.95f), 0.035f), (new(0, 2.2f, 3.95f), 0.035f)).Paint(Color.Hex("#E3C48D")),
            Tube(3, (new(0, 4.95f, 3.8f), 0.035f), (new(0, 1.6f, 1.2f), 0.035f)).Paint(Color.Hex("#E3C48D")),
            load == 0
                ? new Shape { Parts.Crate(1.05f).Up(1), Tube(3, (new(0.45f, 2.05f, 0.45f), 0.03f), (new(0, 2.5f, 0), 0.03f)).Around(4).Paint(Color.Hex("#E3C48D")) }.At(0, -0.2f, 3.95f)
                : new Shape { Parts.Barrel(1).Turn(0, 0, 90).At(0.4f, 1.5f, 0), Parts.Barrel(1).Turn(0, 0, 90).At(0.4f, 1.5f, 0.6f) }.At(0, 0, 3.7f),
            Parts.Flag(Palette.Crimson, 0.7f).At(0, 3.9f, -0.3f),
        ];
    });

    /// <summary>Patina: deep in the folds, pale where the light falls from the front.</summary>
    private static Color Patina(Vector3 point, Vector3 normal) =>
        Color.Lerp(Color.Hex("#2B6468"), Color.Lerp(Copper, Color.Hex("#CFF0DA"), Math.Clamp(normal.Z * 0.7f, 0, 1)), Math.Clamp(0.42f + 0.5f * normal.Z + 0.1f * MathF.Sin(point.Y * 5), 0, 1));

    /// <summary>The old pilot once stood over the harbour, taller than the lighthouse. His head lies in the basin.</summary>
    private static Shape Head()
    {
        // Seven strands, filled before the return because the finished beard joins the group that
        // is painted with Patina.
        var beard = new Shape();
        for (var i = 0; i < 7; i++)
        {
            var x = -1.08f + i * 0.36f;
            // Longest in the middle: strand 3 gets 1.15 and ends at Y -2.5, while strands 0 and 6
            // get 0.31 and end at -1.66.
            var reach = 1.15f - 0.28f * MathF.Abs(i - 3);
            // The strand's upper Z shrinks with the distance from the middle, so the beard wraps
            // round the jaw. X shrinks to half towards the tip, which draws the strands together.
            beard.Add(Tube(6, (new(x, -0.55f, 1.12f - 0.22f * MathF.Abs(x)), 0.3f), (new(x * 0.98f, -1.15f, 1.3f - 0.22f * MathF.Abs(x)), 0.34f), (new(x * 0.7f + 0.1f, -1.2f - reach * 0.75f, 1.15f), 0.24f), (new(x * 0.5f, -1.35f - reach, 1.35f), 0.03f)));
        }

        // Patina is given as a function of point and normal. A surface facing +Z gets a blend of
        // at least 0.82 towards the pale colours and one facing -Z at most 0.02, so the face is
        // bright and the back dark. The hat's warp stretches only the rear brim, from 2.2 to 2.86,
        // and lowers the sides by 0.1 for each unit of X. The gold band repeats the hat's turn and
        // position and is a trace wider, so it must change along with the hat.
        return
        [
            new Shape
            {
                // The skull is centred on the origin with the face towards +Z; the other features
                // are placed against its radius of 1.5.
                Ball(1.5f, 16, 11).Scale(0.98f, 1.1f, 1.02f).Smooth(60),
                Ball(0.42f, 10, 7).Scale(0.85f, 1, 1).At(0, 0.02f, 1.6f),
                Tube(6, (new(0, 0.35f, 1.45f), 0.2f), (new(0, 0.05f, 1.62f), 0.28f)),
                Tube(7, (new(0.2f, 0.62f, 1.5f), 0.17f), (new(0.66f, 0.74f, 1.4f), 0.22f), (new(1.14f, 0.46f, 0.98f), 0.1f)).BothSides(),
                Ball(0.26f, 9, 6).Scale(1.25f, 0.8f, 0.6f).At(0.58f, 0.26f, 1.36f).BothSides(),
                // A moustache like two waves.
                Tube(7, (new(0, -0.42f, 1.56f), 0.2f), (new(0.55f, -0.52f, 1.46f), 0.27f), (new(1.05f, -0.34f, 1.15f), 0.18f), (new(1.42f, -0.02f, 0.95f), 0.03f)).BothSides(),
                beard,
            }.Paint(Patina),
            Tube(5, (new(0.32f, 0.16f, 1.5f), 0.04f), (new(0.58f, 0.08f, 1.54f), 0.06f), (new(0.86f, 0.16f, 1.36f), 0.04f)).BothSides().Paint(Color.Hex("#1F4A52")),
            // His storm hat, its brim long behind.
            Lathe(16, (2.15f, 0), (2.2f, 0.12f), (1.6f, 0.3f), (1.5f, 0.9f), (1.05f, 1.4f), (0, 1.62f)).Warp(point => point with { Z = point.Z < 0 && point.Y < 0.2f ? point.Z * 1.3f : point.Z, Y = point.Y - 0.1f * MathF.Abs(point.X) }).Smooth(40)
                .Turn(-16, 0, 0).At(0, 0.78f, 0.12f).Paint((point, normal) => Patina(point, normal).Shade(0.9f)),
            Lathe(16, (1.62f, 0.3f), (1.56f, 0.58f)).Open(0, 1, 0).Open(0, -1, 0).Turn(-16, 0, 0).At(0, 0.78f, 0.12f).Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
        ];
    }

    /// <summary>Its hand still holds the harbour light.</summary>
    private static Shape Hand()
    {
        // The wrist runs up to 1.1 and the palm starts at 0.9, so the two overlap and leave no
        // gap.
        var hand = new Shape { Lathe(10, (0.95f, -0.6f), (0.72f, 0.5f), (0.64f, 1.1f)), Loft(0.35f, (1.3f, 0.9f, 0.9f), (1.75f, 0.95f, 1.5f), (1.8f, 0.8f, 2.15f)) };
        for (var finger = 0; finger < 4; finger++)
        {
            var x = -0.66f + finger * 0.44f;
            // The fingers stand at X -0.66, -0.22, 0.22 and 0.66. They spread a little at the
            // second point, then bend towards +Z and close in again to hold the lamp.
            hand.Add(Tube(7, (new(x, 2, 0), 0.25f), (new(x * 1.12f, 2.6f, 0.12f), 0.25f), (new(x * 1.1f, 3, 0.5f), 0.22f), (new(x * 0.9f, 2.95f, 0.95f), 0.17f)));
        }

        // The thumb is added once, on the positive X side, which makes the hand one-sided; it must
        // not be mirrored.
        hand.Add(Tube(7, (new(0.8f, 1.45f, 0.1f), 0.3f), (new(1.15f, 1.95f, 0.5f), 0.27f), (new(0.85f, 2.45f, 0.95f), 0.2f)));
        // The metal is darkest at the wrist and brightens with height: the blend is 0 up to Y
        // -0.36 and full from Y 2.04. The lamp bowl stands at Z 0.75, inside the curl of the
        // fingers, and Build's fire depends on that place.
        return
        [
            hand.Smooth(50).Paint((point, normal) => Color.Lerp(Color.Hex("#2F6F70"), Color.Lerp(Copper, Color.Hex("#C9F0D8"), Math.Clamp(normal.Y, 0, 0.7f)), Math.Clamp(point.Y / 2.4f + 0.15f, 0, 1))),
            Lathe(11, (0.8f, 0.5f), (0.78f, 0.75f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
            Lathe(9, (0.2f, 2.1f), (0.55f, 2.5f), (0.66f, 3), (0.54f, 3), (0.46f, 2.7f)).At(0, 0.15f, 0.75f).Paint(Palette.Gold.Shade(0.7f), Palette.Gold),
        ];
    }

    /// <summary>The old lighthouse, striped and stout; beside it a long store house on the harbour wall.</summary>
    private static Shape LightKeep()
    {
        var (wall, white) = (Color.Hex("#9C9DB4"), Color.Hex("#F6EEE8"));
        var (dark, pale) = (wall.Shade(0.7f), wall.Shade(1.2f));
        // The tower is built round its own axis and moved only when the whole is put together,
        // because Around spreads the rail posts and lamp-room posts about that axis.
        var tower = new Shape { Lathe(13, (2.75f, -0.3f), (2.5f, 0.9f), (2.6f, 1), (2.6f, 1.2f)).Paint(dark, pale) };
        for (var band = 0; band < 4; band++)
        {
            // Each band starts at the height and radius where the one below ended, from 1.2 and
            // 2.3 up to 3.68 and 1.5. The gallery begins at 3.6 with radius 1.5 and covers the
            // last joint.
            var (low, high) = (1.2f + band * 0.62f, 1.2f + (band + 1) * 0.62f);
            var color = band % 2 == 0 ? white : Palette.Crimson;
            // Both ends are left open, since the neighbouring parts cover them.
            tower.Add(Lathe(13, (2.3f - 0.2f * band, low), (2.3f - 0.2f * (band + 1), high)).Open(0, 1, 0).Open(0, -1, 0).Paint(color.Shade(0.86f), color));
        }

        tower.Add(
        [
            Lathe(13, (1.5f, 3.6f), (1.95f, 3.78f), (1.95f, 3.95f)).Paint(pale, white),
            Lathe(4, (0.08f, 3.9f), (0.07f, 4.35f)).At(0, 0, 1.82f).Around(12).Paint(Palette.Gold),
            Ring(1.82f, 0.05f, 16, 4).Turn(90, 0, 0).Up(4.34f).Paint(Palette.Gold),
            Box(0.1f, 0.95f, 0.1f, 0).At(0, 3.95f, 1.08f).Around(8).Paint(Palette.Ink),
            Coverings.ConeRoof(1.35f, 1, Palette.Crimson, 2).Up(4.85f),
            Parts.Window(0.5f, 0.6f).At(0, 1.35f, 2.22f).Turn(28), Parts.Window(0.5f, 0.6f).At(0, 2.5f, 1.92f).Turn(-20),
        ]);
        // The front faces +Z here, and Build turns the keep by 180 degrees. The gate at Z 2.7 then
        // lands at 19.8 - 2.7 * 0.95, about 17.2, where the way ends at Z 17. The tower's position
        // of 3.5, 0.1, -0.2 is what Build's lamp is worked out from.
        return
        [
            Loft(0.8f, (12.4f, 7, -0.6f), (11.8f, 6.4f, 0.4f)).Paint(dark, wall).Mottle(0.05f),
            tower.At(3.5f, 0.1f, -0.2f),
            // The harbour wall with its gate.
            Loft(0.2f, (8.8f, 1.3f, 0.3f), (8.5f, 1.1f, 1.75f), (8.8f, 1.4f, 1.9f), (8.8f, 1.4f, 2.1f)).At(-1.3f, 0, 2.1f).Paint(dark, pale),
            Parts.Battlements(8.8f, 1.4f, pale, 0.42f).At(-1.3f, 2.1f, 2.1f),
            Parts.Stones(3.2f, 1.1f, pale.Shade(1.08f), 9, 3).At(-3.7f, 0.5f, 2.74f),
            Forts.KeepGate(wall, Color.Hex("#FFA24A")).At(0, 0, 2.7f),
            // The store house, a hoist in its gable.
            Box(5.4f, 2.1f, 3, 0.06f).At(-2.6f, 0.3f, -0.9f).Paint(Color.Hex("#C9A98E"), Color.Hex("#F3DCC0")),
            Box(0.16f, 2.1f, 0.1f, 0).At(-5.1f, 0.3f, 0.64f).Repeat(5, 1.25f, 0, 0).Paint(Color.Hex("#7A5244")),
            Box(5.4f, 0.16f, 0.1f, 0).At(-2.6f, 1.5f, 0.65f).Paint(Color.Hex("#7A5244")),
            Roofs.HipRoof(5.4f, 1.75f, 3, 0.45f, 5).At(-2.6f, 2.4f, -0.9f).Shingled(Palette.Crimson),
            Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.65f)).At(-4, 4.1f, -0.9f).Repeat(2, 2.8f, 0, 0).Paint(Palette.Gold),
            new Shape
            {
                Box(1.3f, 0.9f, 1.3f, 0.04f).Paint(Color.Hex("#C9A98E"), Color.Hex("#F3DCC0")), Roofs.HipRoof(1.3f, 0.8f, 1.3f, 0.3f, 2).Up(0.9f).Shingled(Palette.Crimson), Parts.Window(0.5f, 0.5f).At(0, 0.2f, 0.68f),
            }.At(-2.6f, 2.5f, 0.1f),
            Forts.RoundTower(wall, Palette.Crimson, Palette.Glass, 0.95f, 2.5f, 1.45f).At(-5.5f, 0, 2),
            Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(-2.4f, 1.9f, 2.85f), Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(2.35f, 1.9f, 2.85f),
            Parts.Barrel(0.8f).At(-4, 0.3f, 3.4f), Parts.Crate(0.8f).Turn(20).At(-4.9f, 0.2f, 3.6f), Parts.Crate(0.6f).Turn(50).At(-4.8f, 1, 3.6f),
        ];
    }

    /// <summary>Shows on the ground where the next bolt will go.</summary>
    private static Mesh Aim => Once("Aim", () => Extrude([new(-0.52f, -0.3f), new(0, 0.12f), new(0.52f, -0.3f), new(0.52f, 0.02f), new(0, 0.46f), new(-0.52f, 0.02f)], 0.03f).Turn(90, 0, 0).Scale(1, 1, 1).Paint(Color.Hex("#FFD24A")), Finish.Loose with { Darkening = 0 });

    /// <summary>
    /// The scenery is the same in each case. Null leaves it without fighters, true adds the fight
    /// before the light keep, and false adds the siege of the harbour gate.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        // The last argument tells the isle whether there is a fight, whichever of the two it is.
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // The index is part of the name as well as the seed, so each variant keeps its own mesh.
        // The trees and ruins below do the same.
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Quay boulders {i}", () => Boulders(1, Low, High, Color.Hex("#A8BC98"), i + 62)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Quay tree {i}", () => Stones.Tree(Color.Hex("#4E7E68"), Color.Hex("#BCD69A"), Color.Hex("#9A8C90"), i + 1, 2.1f + 0.4f * i, 0.22f)))];
        // Variants 0 and 2 get true for the last argument, 1 and 3 false. Build picks them by
        // index further down, so the count and order matter.
        Mesh[] ruins = [.. Enumerable.Range(0, 4).Select(i => Once($"Quay ruin {i}", () => Stones.Ruin(Color.Hex("#C9C4CC"), 3.6f, 5, i + 2, Ivy, i % 2 == 0)))];
        var bush = Once("Quay bush", () => Stones.Crown(0.68f, Color.Hex("#4E7E5C"), Color.Hex("#B4D088"), 3, 0.76f, 12, 36).Up(0.32f));

        // Floors of cut stone round the basin, walled off from the sea.
        isle.Floor(Stone, Floors[0], 1.15f);
        // This floor reaches X 0.5 and the one beside the basin starts at 0.3, so they overlap by
        // 0.2 at the corner.
        isle.Floor(Stone.Shade(0.96f), Floors[1], 1.15f, 0, 4);
        isle.Floor(Stone.Shade(0.97f), Floors[2], 1.15f, 0, 7);
        // Only the stretch between the quay floor, which ends at Z 7.4, and the foot of the keep
        // is paved. Of the six points that define the way, those at 8, 11, 13.6 and 15 pass, while
        // 5.4 and 17 do not.
        isle.Pave(Stone, [.. Land.Ways[0].Line.Where(point => point.Y > 7.3f && point.Y < 15.6f)], 2.1f, 0.04f, 0.95f, 0.07f);
        // The edge runs 0.2 outside the floors, along the two landward sides of the basin. The
        // next call goes round the sea side and ends at this line's first point, 0.1, -14.2, so
        // the two meet at the corner.
        isle.Quay(Stone, 0.2f, new(0.1f, -14.2f), new(0.1f, 4.2f), new(-15.8f, 4.2f));
        isle.Quay(Stone, 0.2f, new(9, -17.9f), new(-7.8f, -17.9f), new(-7.8f, -14.2f), new(0.1f, -14.2f));
        for (var i = 0; i < 6; i++)
            isle.Put(Stones.Bollard, 0.5f, -12.4f + i * 3.1f, i * 40, 1.05f, 0.05f);
        for (var i = 0; i < 3; i++)
            isle.Put(Stones.Bollard, -6 + i * 2.3f, -14.7f, i * 40, 1.05f, 0.05f);

        // The gate between quay and town, and what is left of the town's wall.
        isle.Put(Gate, 3.8f, -2.6f, 180);
        // Same place and turn as the gate, or the leaves would not hang between the towers.
        isle.Put(Doors, 3.8f, -2.6f, 180);
        // The two ruins stand 3.6 apart, the same 3.6 that Stones.Ruin was given, so they carry
        // the line of the gate on towards the far shore.
        isle.Put(ruins[1], 9.4f, -2.6f, 184);
        isle.Put(ruins[3], 13, -2.2f, 176);
        isle.Put(Forts.Standard, 8, -4.4f, 180);
        isle.Brazier(1.7f, -4.6f);
        isle.Brazier(5.9f, -4.6f);

        // Silver lies on the water.
        foreach (var (x, z, width, depth) in (ReadOnlySpan<(float, float, float, float)>)[(-9, -4.4f, 7, 1.6f), (-5, -10.4f, 5, 0.9f), (-14, -12, 7, 1.8f), (-12, 1, 6, 1.2f), (18, -16, 7, 2), (-18, 8, 6, 3), (-24, -6, 10, 4), (22, 2, 7, 5)])
        {
            // Placed at a fixed height just above zero instead of through the isle, since it
            // belongs to the water and not to the ground.
            scene.Add(new SceneObject("Glint")
            {
                Transform = { LocalPosition = new Vector3(x, 0.04f, z) },
                Components = { new Halo(width, depth, Color.Hex("#F4FAFF").WithAlpha(0.42f)) { LiesFlat = true, Shine = 0.3f } },
            });
        }

        // A turn of -90 swings the arm from +Z to -X, so the load hangs at X 1.3 - 3.95 = -2.65,
        // over the basin. The second crane is turned by 180 and reaches from Z 5.6 to about 1.65,
        // beside the raidship.
        isle.Put(Crane(0), 1.3f, -7, -90);
        isle.Put(Crane(1), -9.6f, 5.6f, 180);
        // The tilt of -46 tips the face upwards. Things in the basin pass onSea, as there is no
        // floor beneath them. The foam and the first gull are set to the head by coordinates, so
        // they must move with it.
        isle.Put(Once("Colossus head", Head, Finish.Loose), -5.4f, -7.2f, 168, 1.12f, 0.6f, tilt: new(-46, 0, 12), onSea: true);
        isle.Put(Once("Colossus hand", Hand), -6.3f, -16, 172, 0.95f);
        // Matches the bowl in the hand: its Z of 0.75, scaled by 0.95 and turned, gives -16 - 0.7
        // = -16.7. The height of 2.9 lies between the bowl's floor at 2.7 and its rim at 3.0.
        isle.Fire(-6.3f, -16.7f, 2.9f, 0.95f, true);
        scene.Add(new SceneObject("Foam") { Transform = { LocalPosition = new Vector3(-5.4f, 0.06f, -7.6f) }, Components = { new Halo(3.1f, 3f, Color.White.WithAlpha(0.8f)) { LiesFlat = true, Shine = 0, Softness = 0.5f } } });
        isle.Put(Gull(false), -5.2f, -6.2f, 130, 1.3f, 2.3f, onSea: true);
        isle.Put(Gull(true), -3, -4.6f, 60, 1.3f, 3.6f, tilt: new(0, 0, 14), onSea: true);
        isle.Put(Gull(true), 10.6f, -13, 300, 1.3f, 3.4f, tilt: new(0, 0, -16));
        isle.Put(Fleet.Raidship, -7.4f, 1.6f, 90, 0.95f, onSea: true);

        // Ruined store houses, and goods nobody has fetched.
        isle.Put(ruins[0], 10.2f, -9.4f, 182);
        isle.Put(ruins[3], 8.6f, -11.2f, 92, 0.9f);
        isle.Put(ruins[2], 12.6f, -7.4f, 100);
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 2.6f, true), 8.6f, -6.4f);
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 1.5f, true), 11.2f, -5.2f, 60);
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 2.9f, false), 8.7f, -14.4f, 20);
        isle.Put(Forts.Stores, 10.4f, -11, 200);
        isle.Put(Parts.Crates, 6.7f, -6.7f, 20, 1.1f);
        isle.Put(Forts.Stores, 1.4f, -13.3f, 120, 0.75f);
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(7.1f, -13.6f), (0.9f, -17.1f), (-5.4f, 6.9f), (7, 6.6f), (-7.6f, 10.6f)])
        {
            isle.Put(Stones.Lantern, x, z, 200);
            // The height starts from isle.Foot, so the glow sits at the lantern's head both on the
            // quay and on the grass.
            scene.Add(new SceneObject("Glow") { Transform = { LocalPosition = isle.Foot(x, z) + new Vector3(0, 2.35f, 0) }, Components = { new Halo(1.3f, 1.3f, Color.Hex("#FFC86A").WithAlpha(0.5f)) { Flicker = 0.1f } } });
            isle.Mist(x, z, 2.2f, 2, "#FFD48A", 0.3f, 0.08f);
        }

        isle.Put(Forts.Rowboat(0), 12.6f, -14.6f, 118, 1.1f, 0.1f, tilt: new(0, 0, 14));

        isle.Put(Forts.Tent(0), 11, 2, 215, 1.1f);
        isle.Put(Forts.Tent(1), 12.4f, 6, 230);
        isle.Campfire(8.8f, 4.6f);
        isle.Put(Forts.Rack, 9, 0.6f, 200);
        isle.Put(ruins[3], -10.6f, 9.6f, 176);
        isle.Put(ruins[2], -12.4f, 12.6f, 96);
        isle.Put(ruins[1], 9.6f, 11, 190);
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 2.2f, true), -8.4f, 12.4f);
        isle.Put(Forts.Rowboat(1), 1.8f, 9.9f, 74, 1.15f, 0.1f, tilt: new(0, 0, 12));
        // A cylinder stands on its base, and the turn of 90 lays it towards -X, so the pole starts
        // at 1.65 and ends at -1.65. The cross cords step back 0.08 for each 0.3 of height to
        // follow the net's lean of 14 degrees.
        isle.Put(Once("Drying nets", () =>
        [
            Lathe(6, (0.12f, -0.2f), (0.1f, 1.7f)).At(1.5f, 0, 0).BothSides().Paint(Color.Hex("#7A5244"), Color.Hex("#E3B983")),
            Cylinder(0.06f, 3.3f, 5, 0).Turn(0, 0, 90).At(1.65f, 1.6f, 0).Paint(Color.Hex("#7A5244")),
            Box(0.035f, 1.25f, 0.035f, 0).Turn(14, 0, 0).At(-1.35f, 0.38f, -0.3f).Repeat(10, 0.3f, 0, 0).Paint(Color.Hex("#E9D6A8")),
            Box(2.75f, 0.035f, 0.035f, 0).At(0, 0.5f, -0.28f).Repeat(4, 0, 0.3f, 0.08f).Paint(Color.Hex("#E9D6A8")),
            Lump(0.11f).At(-1.35f, 0.36f, -0.32f).Repeat(5, 0.67f, 0, 0).Paint(Palette.Crimson),
        ]), 6.6f, 8.9f, 186);
        // An anchor as tall as a man, the pride of the town.
        isle.Put(Once("Anchor", () =>
        [
            Loft(0.3f, (2.6f, 1.8f, -0.2f), (2.3f, 1.5f, 0.35f)).Paint(Low, High),
            Tube(7, (new(0, 0.5f, 0), 0.2f), (new(0, 2.9f, 0), 0.15f)).Paint(Palette.Ink, Palette.DarkIron),
            Tube(7, (new(0, 0.5f, 0), 0.22f), (new(0.7f, 0.72f, 0), 0.2f), (new(1.25f, 1.4f, 0), 0.12f), (new(1.4f, 1.75f, 0), 0.02f)).BothSides().Paint(Palette.Ink, Palette.DarkIron),
            Extrude([new(0, 0), new(0.5f, 0.05f), new(0.05f, 0.55f)], 0.16f).At(0.95f, 1.3f, 0).BothSides().Paint(Palette.DarkIron),
            Cylinder(0.12f, 1.7f, 6, 0).Turn(0, 0, 90).At(0.85f, 2.45f, 0).Paint(Color.Hex("#7A5244"), Color.Hex("#E3B983")),
            Ring(0.26f, 0.07f, 10, 5).Up(3.1f).Paint(Palette.Gold),
        ]), 4.6f, 11.4f, 196, 1.05f, 0, tilt: new(-14, 0, 8));
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 2.6f, false), 9, 10);
        isle.Put(Stones.Column(Color.Hex("#D3CED6"), 1.6f, true), 7.4f, 13.6f, 40);

        isle.Put(Once("Light keep", LightKeep), 0, 19.8f, 180, 0.95f);
        // The centre of the lamp, worked out from the keep: the tower's X of 3.5 times 0.95,
        // turned by 180, gives about -3.33, and its Z gives 0.2. The lamp stands on the gallery at
        // (0.1 + 3.95) * 0.95 = 3.85 and is 0.86 high, so its middle is near 4.3.
        var lamp = Land.OnGround(new(0, 19.8f)) + new Vector3(-3.33f, 4.3f, 0.2f);
        // Kept out of the keep's mesh because it needs its own finish and a material that shines
        // by itself.
        isle.Put(Once("Great lamp", () => Lathe(10, (0.98f, 0), (0.98f, 0.9f)).Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF2B0")), Finish.Loose with { Darkening = 0 }), -3.33f, 20, 0, 0.95f, 3.85f, new Material { OwnLight = 1 });
        scene.Add(new SceneObject("Glow") { Transform = { LocalPosition = lamp }, Components = { new Halo(3, 3, Color.Hex("#FFD27A").WithAlpha(0.5f)) { Flicker = 0.08f } } });
        foreach (var way in (ReadOnlySpan<Vector3>)[new(-1, 0.02f, -0.5f), new(1, 0.02f, 0.5f)])
        {
            // The same vector places the beam and gives its direction, so it points away from the
            // lamp. Its length is about 1.12, which puts the beam's centre some 6.9 units out.
            scene.Add(new SceneObject("Beam")
            {
                Transform = { LocalPosition = lamp + way * 6.2f },
                Components = { new Halo(1.1f, 7.4f, Color.Hex("#FFEFC0").WithAlpha(0.34f)) { Along = way, Shine = 0.7f, Softness = 0.9f } },
            });
        }

        isle.Brazier(-3.1f, 13.6f);
        isle.Brazier(3.1f, 13.6f);
        isle.Put(Forts.Standard, 5.4f, 14.6f, 190);
        isle.Put(Forts.Standard, -6.8f, 15, 170);

        // These spots are set by hand, and each lies outside the three floors. Keep to that when
        // adding one, here and in the two calls below.
        isle.Grow(trees, 1.1f, ["#FFFFFF", "#F2F6E4"], Surfaces.Leafy, (13.8f, -10.4f), (14.4f, -4.8f), (14.4f, 3.4f), (13.6f, 10), (-14, 9), (-13.8f, 15.4f), (12.6f, 16), (-10, 21), (10.4f, 21.6f), (-5, 25), (5.4f, 25), (-9.4f, 16.4f));
        isle.Grow([bush], 1, null, Surfaces.Leafy, (9, -8.2f), (11.8f, -10.4f), (8.6f, -13), (14, -7.6f), (8.4f, 2.4f), (-8, 9.6f), (-7.6f, 14), (6.6f, 12.4f), (8.8f, 13.4f), (-11, 14.6f), (3.8f, 8.6f), (-0.6f, 9.4f));
        isle.Grow(stones, 0.9f, null, null, (13.8f, -12.6f), (10, 8.6f), (-10.2f, 18), (9.8f, 17.6f), (10.8f, -16.2f));

        // One mesh serves the four rocks. Turning by X * 40 gives each a different side, and the
        // lift of -0.2 sinks its foot below the water.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-12.8f, -10.4f, 1.1f), (-14.4f, -8, 0.7f), (17.8f, -13, 1.1f), (16.4f, -16, 0.7f)])
            isle.Put(Once("Quay skerry", () => Crag(1.9f, Low.Shade(0.85f), High.Shade(0.9f), Color.Hex("#A9C0A8"), 64, 6)), x, z, x * 40, size, -0.2f, onSea: true);

        isle.Put(Fleet.Longship, -3.2f, -12.1f, 90, 0.95f, onSea: true);
        // Past this point isKeep is a plain bool; what every variant of the scene needs must stand
        // above.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            isle.Hero(-0.6f, 13.2f, 10, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -2.6f, 12.6f, 20, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.4f, 12.4f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -4.6f, 11.4f, 30, 0.5f);
            isle.Person(Figures.Archer, -5.2f, 9, 20, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, -3.4f, 7, 20, 0.5f);
            isle.Person(Figures.Raider, 0.2f, 14.6f, 195, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -2.4f, 14.2f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 2.6f, 14.4f, 215, 0.5f);
            // Sparks between the hero at -0.6, 13.2 and the nearest raider at 0.2, 14.6.
            isle.Clash(-0.2f, 14, 1);
            // Starts at the archer's place and ends at the brute's, so it must follow if either of
            // them moves.
            isle.Arrow(new(-5.2f, 1, 9), new(2.6f, 1.2f, 14.4f), 0.5f);
            isle.Look(0, 13.6f);
        }
        else
        {
            // The ballista aims at the gate; one bolt has struck, the next is on its way.
            isle.Put(Props.BallistaBase[1], 3.8f, -11.6f, 0, 0.88f);
            // The bow is a separate mesh on the same spot as its base, lifted by 0.68 to rest on
            // it.
            isle.Put(Props.BallistaBow[2], 3.8f, -11.6f, 0, 1.2f, 0.68f);
            // Four arrows at Z -9, -7.85, -6.7 and -5.55 lead from the ballista to the gate,
            // raised by 0.08 to lie clear of the paving.
            for (var i = 0; i < 4; i++)
                isle.Put(Aim, 3.8f, -9 + i * 1.15f, 0, 1, 0.08f, new Material { OwnLight = 0.8f });
            var bolt = Once("Bolt", () =>
            [
                Cylinder(0.08f, 2.3f, 6, 0).Paint(Palette.PaleWood), Lathe(4, (0.22f, 2.2f), (0, 2.9f)).Paint(Palette.Iron, Color.White),
                Box(0.5f, 0.5f, 0.04f, 0).Up(0.05f).Paint(Palette.Blue), Box(0.04f, 0.5f, 0.5f, 0).Up(0.05f).Paint(Palette.Blue),
            ], Finish.Loose);
            // The bolt is modelled upright with its tip at 2.9, and the tilt of 88 lays it towards
            // +Z. From Z -4.9 its tip passes the doors at -2.6, while the next bolt, from -6.9,
            // reaches only -4.
            isle.Put(bolt, 2.8f, -4.9f, 0, 1, 1.6f, tilt: new(88, 0, 0));
            isle.Put(bolt, 3.9f, -6.9f, 0, 1, 2.1f, tilt: new(86, 0, 0));
            scene.Add(new SceneObject("Trail") { Transform = { LocalPosition = new Vector3(3.85f, 2.8f, -8.2f) }, Components = { new Halo(0.2f, 2.1f, Color.Hex("#FFE9A0").WithAlpha(0.7f)) { Along = Vector3.UnitZ, Shine = 0.5f } } });
            isle.Clash(2.8f, -3.4f, 1.7f);
            // The copy has no opening burst but a steady rate, so chips keep falling where the
            // bolt struck.
            isle.Puff(Particles.StoneChips with { Burst = 0, Rate = 22, Speed = (2, 4) }, 2.8f, 1.7f, -3.3f);
            isle.Hero(6.6f, -9.9f, -16, 0, "hire", 2.3f);
            isle.Person(Figures.Militia, 2.2f, -12.4f, 40, 0, "attack", 0.2f);
            isle.Person(Figures.Militia, 5.6f, -12.6f, -40, 0, "attack", 0.6f);
            isle.Person(Figures.Archer, 4.4f, -14.6f, 0, 0.5f);
            isle.Person(Figures.Guard, 1.6f, -15, 10, 0.5f);
            // He stands on the gate's tower, 3.8 - 3.35 = 0.45, and the raider below on the wall
            // walk. Their last arguments, 3.55 and 3.6, go with the gate's top at 3.65 and must
            // follow its height.
            isle.Person(Figures.Hunter, 0.45f, -3.1f, 170, 0, "attack", 0.3f, 3.55f);
            isle.Person(Figures.Raider, 3.8f, -2.7f, 180, 0, "attack", 0.5f, 3.6f);
            isle.Look(2.2f, -11.2f);
        }
    }
}
