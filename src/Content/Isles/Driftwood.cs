/*
 * Sets up a sand isle for a scene: its map, colours, weather, ground cover, two ship models and
 * the place of what stands on it. Build hands Land and Weather to an Isle, puts down the scenery
 * and then, if asked, one of two groups of fighters. Land is made once and kept, while the meshes
 * built here go through Once under a name. Both ships start from a table of cross-sections that
 * Planked turns into a hull, and further shapes are added to that. Positions are plain numbers
 * repeated by hand, so a pier, a gate or an arrow has to move together with what it belongs to.
 */
using System.Numerics;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using static Content.Isles.Wild;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Isles;

/// <summary>A morning on pale sand: a lagoon, the ribs of a wreck, and a keep under an upturned hull.</summary>
public static class Driftwood
{
    /// <summary>
    /// Twenty-eight rows of 32 signs, which Land parses with MapLegend.Signs. The indentation of
    /// the closing quotes is cut from the rows, so a row moved to the right gains spaces as signs,
    /// and one moved to the left no longer compiles.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~.......~~~~~~~~~~~~~~
        ~~~~~~~~~..,,,,,,,,..~~~~~~~~~~~
        ~~~~~~~~..,,,,,,,,,,,..~~~~~~~~~
        ~~~~~~~..,,,,....,,,,,,..~~~~~~~
        ~~~~~~~..,,,...==...,,,..~~~~~~~
        ~~~~~~~.,,,...==...,,,,,.~~~~~~~
        ~~~~~~..,,...==...,,,,,,..~~~~~~
        ~~~~~~...,...==....,,,,...~~~~~~
        ~~~~~~.......==.....,,....~~~~~~
        ~~~~~~.......===..........~~~~~~
        ~~~~~~..,,....==..........~~~~~~
        ~~~~~~..,,,....==.....,,..~~~~~~
        ~~~~~~...,......==...,,,,.~~~~~~
        ~~~~~~..........==...,,,,..~~~~~
        ~~~~~~..........==....,,,..~~~~~
        ~~~~~~...~~~....==....,,...~~~~~
        ~~~~~~..~~~~~...==.........~~~~~
        ~~~~~~~.~~~~~~..==.........~~~~~
        ~~~~~~~..~~~~~..==....,,..~~~~~~
        ~~~~~~~..~~~~~..==...,,..~~~~~~~
        ~~~~~~~~..~~~...==......~~~~~~~~
        ~~~~~~~~~~~~~...==..~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// Low, High and Cap go together to the crag and boulder builders. Low and High also colour the
    /// pebbles strewn on the sand, so a change here keeps large and small stones alike.
    /// </summary>
    private static readonly Color Low = Color.Hex("#B39C90");
    private static readonly Color High = Color.Hex("#F1DFC4");
    private static readonly Color Cap = Color.Hex("#FFF3D8");
    /// <summary>
    /// Shared by the wreck's planks and the boardwalk. Darker tones are derived from it, such as
    /// 0.84 of it for the odd rows of planks.
    /// </summary>
    private static readonly Color Bleached = Color.Hex("#D9B78E");
    /// <summary>
    /// The darker end of the wreck's timbers: its ribs blend away from this colour with height and
    /// are palest from 3.2 up.
    /// </summary>
    private static readonly Color Weathered = Color.Hex("#9C7660");
    private static readonly Color DuneLow = Color.Hex("#8FA654");
    private static readonly Color DuneHigh = Color.Hex("#F0E7A0");

    /// <summary>
    /// Falls by 1.9 between the radii 6.5 and 13.5, a gentle slope. The keep is put at (0, 19),
    /// only 1.5 from this centre, so it stands well within the top.
    /// </summary>
    private static readonly Hill Dune = new(0, 17.5f, Top: 6.5f, Foot: 13.5f, Height: 1.9f);

    /// <summary>
    /// ToSun need not have length 1 to give a direction: 1.05 up against about 1.01 sideways sets
    /// the sun some 46 degrees high, on the side of negative X.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.95f, 1.05f, -0.35f),
        Sun = "#FFF3D2",
        SkyLight = "#CBE4FF",
        GroundLight = "#F2DDB0",
        Shade = "#5B8CF0",
        Fog = "#D6F5F5",
        SkyTop = "#7CCBEF",
        Shallow = "#7FF2DF",
        Deep = "#27A8D4",
        Foam = "#FFFFFF",
    };

    /// <summary>
    /// Made on the first read and kept in the backing field, so later Builds share one Landscape.
    /// The pier decks take the same (2, -17.6) as the Pier call in Build; if only one changes, the
    /// deck parts from the pier that is seen. Where rules weigh a cover by place: the 0.95 grass
    /// gets 0.7 near the edge, where GrassLine is under 0.8, and 0.12 farther in.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#BFD06C"),
        DarkGrass = Color.Hex("#9FBF62"),
        Path = Color.Hex("#E3C08A"),
        Sand = Color.Hex("#F4E0B2"),
        Rock = Color.Hex("#EFDCB2"),
        SeaBed = Color.Hex("#7FDCD8"),
        SandWidth = 1.2f,
        EdgeShade = 0.88f,
        Seed = 5,
        Decks = [.. Isle.PierDecks(2, -17.6f)],
        Free = [new Vector3(-1.2f, 13.2f, 3.6f)],
        Covers =
        [
            new GroundCover(Grass(DuneLow, DuneHigh, 0.62f, 7, 50), Ground.Grass, 7),
            new GroundCover(Grass(DuneLow, DuneHigh, 0.95f, 11, 62, 0.08f), Ground.Grass, 5)
                { Where = static (land, point) => land.GrassLine(point) < 0.8f ? 0.7f : 0.12f },
            new GroundCover(Grass(DuneLow, DuneHigh, 0.75f, 9, 58, 0.08f), Ground.Sand, 5)
                { Where = static (land, point) => land.GrassLine(point) > -0.9f ? 0.5f : Noise.At(point, 4, 5) > 0.55f ? 0.25f : 0.01f },
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Palette.Gold, DuneLow, 8, 1.1f), Ground.Grass, 0.5f),
            new GroundCover(Bed(Color.Hex("#FF9DB0"), Palette.Gold, DuneLow, 8, 1.1f), Ground.Grass, 0.35f),
            new GroundCover(Ripples(Color.Hex("#E9D09C")), Ground.Sand, 1.1f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.4f ? 0.7f : 0, Spread = 0.35f },
            new GroundCover(Shells(), Ground.Sand, 0.9f),
            new GroundCover(Starfish(), Ground.Sand, 0.32f) { Where = static (land, point) => land.Shore.At(point.X, point.Y) < 2.5f ? 0.9f : 0.05f },
            new GroundCover(Pebbles(Low, High), Ground.Sand, 0.5f),
        ],
    }, Dune);

    /// <summary>
    /// Three pieces are set apart so that one scattered item reads as a small group. The last is
    /// slim, 0.07 wide and 0.2 long, and its turn of 80 degrees lays it on its side.
    /// </summary>
    public static Shape Shells() =>
    [
        Lathe(5, (0.13f, 0), (0.09f, 0.07f), (0, 0.11f)).Open(0, -1, 0).Scale(1, 1, 0.8f).Paint(Color.Hex("#F7B9A6"), Color.White),
        Lathe(5, (0.08f, 0), (0, 0.08f)).Open(0, -1, 0).At(0.25f, 0, 0.14f).Paint(Color.White),
        Lathe(4, (0.07f, 0), (0, 0.2f)).Turn(80, 40, 0).At(-0.2f, 0.05f, 0.1f).Paint(Color.Hex("#E9A27E"), Color.Hex("#FFE7CC")),
    ];

    private static Shape Starfish()
    {
        // Ten corners around a circle, 36 degrees apart, make the outline of five arms.
        var star = new List<Vector2>();
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
            // Even corners are tips at 0.27, odd ones the notches at 0.1. With the sine first,
            // corner 0 is (0, 0.27) and corner 1 about (0.06, 0.08).
            star.Add(new Vector2(sin, cos) * (i % 2 == 0 ? 0.27f : 0.1f));
        }

        // The outline is drawn upright, so a quarter turn lays it flat and the 0.08 of thickness
        // becomes its height.
        return Extrude(star, 0.08f).Turn(-90, 0, 0).Up(0.05f).Paint(Color.Hex("#FF7F5C"));
    }

    /// <summary>
    /// Cross-sections from stern to bow: place along X, half the breadth, and the heights of keel
    /// and top edge. Keep X rising, since neighbours in the list are joined. The last is only 0.1
    /// wide and has the highest keel, which draws the hull together into a bow.
    /// </summary>
    private static readonly (float X, float Width, float Keel, float Top)[] WreckRibs =
    [
        (-5.4f, 0.9f, 0.5f, 2.6f), (-4.2f, 1.6f, 0.15f, 2.3f), (-2.8f, 2.1f, 0, 2.1f), (-1.4f, 2.35f, 0, 2), (0, 2.4f, 0, 2), (1.4f, 2.3f, 0, 2.1f), (2.8f, 2, 0.05f, 2.3f),
        (4.1f, 1.4f, 0.25f, 2.6f), (5.3f, 0.6f, 0.7f, 3.1f), (6, 0.1f, 1.3f, 3.6f),
    ];

    /// <summary>A ship that ran aground, along X, its bow ahead: bare ribs above the planks that still hold.</summary>
    private static Mesh Wreck => Once("Wreck", () =>
    {
        // The callback colours one plank by section, row and side; null leaves the plank out.
        var wreck = Planked(WreckRibs, 5, static (rib, row, side) =>
        {
            // The chance is taken without the row, so one section breaks off at a single height
            // instead of having scattered holes. A chance of 0.5 gives 3.15, which keeps rows 0 to
            // 3. On the positive side of sections 3 to 5 the same chance gives 1.95, keeping rows
            // 0 and 1: that is the breach.
            var holds = 1.5f + 3.3f * Chance.At(rib, 0, side, 12) - (rib is > 2 and < 6 && side > 0 ? 1.2f : 0);
            return row > holds ? null : (row % 2 == 0 ? Bleached : Bleached.Shade(0.84f)).Shade(0.9f + 0.16f * Chance.At(rib, row, side, 4));
        }, isHollow: true);
        // Stops one short of the end: at the bow the two sides all but meet, and the stem added
        // below stands there.
        for (var i = 0; i < WreckRibs.Length - 1; i++)
        {
            foreach (var side in (int[])[-1, 1])
            {
                // Drawn once for a timber, before its points, so that all seven share one length.
                // A reach above 1 carries the rib past the top edge of the hull.
                var reach = 1.25f + 0.55f * Chance.At(i, side, 0, 9);
                var path = new (Vector3, float)[7];
                for (var step = 0; step < 7; step++)
                {
                    var t = reach * step / 6;
                    // Past 1 the rib is lifted by half the excess, and past 1.2 it also bends
                    // inwards, hence the minus before side. With a reach of 1.5 the tip is raised
                    // by 0.25 and drawn in by 0.48. The last point is thinner, 0.09 against 0.19,
                    // to give a worn end.
                    path[step] = (At(WreckRibs[i], t, -0.12f, side) + new Vector3(0, t > 1 ? (t - 1) * 0.5f : 0, t > 1.2f ? -side * (t - 1.2f) * 1.6f : 0), step == 6 ? 0.09f : 0.19f);
                }

                wreck.Add(Tube(6, path).Paint((point, _) => Color.Lerp(Weathered, Color.Hex("#FBE6C2"), Math.Clamp(point.Y / 3.2f, 0, 1))));
            }
        }

        // Keel and stem are one tube: low along the middle, then steeply up past the bow from X
        // 5.4 on.
        wreck.Add(Tube(7, (new(-5.6f, 0.5f, 0), 0.24f), (new(-2, 0, 0), 0.28f), (new(3, 0, 0), 0.28f), (new(5.4f, 0.8f, 0), 0.28f), (new(6.6f, 2.4f, 0), 0.27f), (new(7, 4.4f, 0), 0.22f), (new(6.7f, 5.1f, 0), 0.26f))
            .Paint(Weathered, Color.Hex("#FBE6C2")));
        // The mast has broken off; a rag of the sail hangs from its yard.
        wreck.Add(Tube(7, (new(0.6f, 0, 0), 0.27f), (new(0.9f, 2.6f, -0.3f), 0.23f), (new(1.1f, 4.3f, -0.6f), 0.15f)).Paint(Weathered, Bleached));
        // The rag below is hung from these two ends, so its formula for the top points must change
        // with them.
        wreck.Add(Tube(5, (new(-1.4f, 3.3f, -0.9f), 0.09f), (new(3.4f, 3.9f, -0.1f), 0.09f)).Paint(Weathered, Bleached));
        // Only a store of points, three for a thread, from which the pieces are cut; it is not
        // added to the wreck itself.
        var rag = new Shape();
        (float X, float Long)[] threads = [(-1.2f, 1.2f), (-0.5f, 2), (0.1f, 1.3f), (0.8f, 2.2f), (1.5f, 1.6f), (2.2f, 2.3f), (2.9f, 1.1f)];
        foreach (var (x, length) in threads)
        {
            // The share of the way along the yard, which starts at X -1.4 and is 4.8 long in X.
            var t = (x + 1.4f) / 4.8f;
            // Rises by 0.6 and comes forward by 0.8 over the yard's length, so the cloth touches
            // the wood. The thread at 2.2 has a t of 0.75 and starts at (2.2, 3.75, -0.3).
            var top = new Vector3(x, 3.3f + 0.6f * t, -0.9f + 0.8f * t);
            rag.Point(top);
            rag.Point(top + new Vector3(0, -length * 0.5f, 0.42f));
            rag.Point(top + new Vector3(0.1f, -length, 0.3f));
        }

        for (var i = 0; i + 1 < threads.Length; i++)
        {
            for (var row = 0; row < 2; row++)
            {
                // Top, middle and bottom of thread i lie at i * 3, + 1 and + 2. Row stays below 2,
                // because a piece also needs the point beneath it.
                var at = i * 3 + row;
                // A shape of its own for each piece, since Paint is called on the whole shape and
                // the stripes differ in colour.
                var piece = new Shape();
                // Goes around the piece: down this thread, across to the next, whose points lie 3
                // later, and up again. For i = 2 and row 1 that is 7, 8, 11, 10.
                foreach (var point in (int[])[at, at + 1, at + 4, at + 3])
                    piece.Point(rag.Points[point]);
                // The same four corners are used in both directions, so that the thin cloth has a
                // face on either side.
                piece.Quad(0, 1, 2, 3, 80);
                piece.Quad(3, 2, 1, 0, 80);
                wreck.Add(piece.Paint(i % 2 == 0 ? Palette.Crimson : Color.Hex("#FFF1D6")));
            }
        }

        return wreck;
    }, Finish.Loose);

    /// <summary>
    /// Read like the wreck's table, but here the bow is at negative X. The last section is still
    /// 2.1 wide, so the stern is open and needs the wall added below. Keels go down to -2.4, which
    /// leaves the lower hull in the ground.
    /// </summary>
    private static readonly (float X, float Width, float Keel, float Top)[] KeepRibs =
    [
        (-6.7f, 0.12f, 0.6f, 4.5f), (-5.6f, 1.15f, -1, 3.8f), (-4, 2, -2, 3.1f), (-2.2f, 2.5f, -2.4f, 2.75f), (0, 2.7f, -2.4f, 2.65f), (2.2f, 2.65f, -2.4f, 2.75f),
        (4, 2.5f, -2.2f, 3), (5.2f, 2.3f, -1.8f, 3.3f), (6, 2.1f, -1.6f, 3.6f),
    ];

    /// <summary>A ship on land has become the raiders' keep: a gate in its side, a hall and towers on its deck.</summary>
    private static Mesh ShipKeep => Once("Ship keep", () =>
    {
        var (wood, dark, cut) = (Color.Hex("#B9794F"), Color.Hex("#7B4A3C"), Color.Hex("#F0C58A"));
        // Eleven rows, numbered from 0: row 10 is the crimson edge, row 9 the pale band under it,
        // and the rest alternate between two browns. Changing the number of rows means moving
        // these two tests as well.
        var hull = Planked(KeepRibs, 11, (rib, row, side) => (row == 10 ? Palette.Crimson : row == 9 ? Color.Hex("#F6DFB4") : row % 2 == 0 ? wood : wood.Shade(0.82f))
            .Shade(0.93f + 0.12f * Chance.At(rib, row, side, 4)), isHollow: false);
        // The rail and the deck behind it.
        foreach (var side in (int[])[-1, 1])
            hull.Add(Tube(6, [.. KeepRibs.Select(rib => (At(rib, 1, 0.02f, side), 0.16f))]).Paint(Palette.Gold));
        // Two points for each section, the negative side first; the quads below count on that
        // order.
        var deck = new Shape();
        foreach (var rib in KeepRibs)
        {
            // The deck uses 0.9 where the rail uses 1, so the rail stands a little above it.
            deck.Point(At(rib, 0.9f, -0.02f, -1));
            deck.Point(At(rib, 0.9f, -0.02f, 1));
        }

        // Joins section i to the next. For i = 0 the corners are 0, 1, 3, 2: across the deck,
        // along one side, and back across.
        for (var i = 0; i + 1 < KeepRibs.Length; i++)
            deck.Quad(i * 2, i * 2 + 1, i * 2 + 3, i * 2 + 2, 40);
        // The stern ends in a wall with windows.
        hull.Add(Box(0.3f, 3.4f, 3.7f, 0.05f).At(6, 0.4f, 0).Paint(dark, wood));
        // The stem follows the bow up at negative X, the opposite end from the wreck's.
        hull.Add(Tube(6, (new(-5.9f, -0.4f, 0), 0.24f), (new(-6.6f, 2, 0), 0.25f), (new(-7.1f, 4.4f, 0), 0.22f), (new(-6.8f, 5.1f, 0), 0.3f)).Paint(dark, Palette.Gold));
        // The front is positive Z: gate, skull, portholes and awning lie there. Parts of the gate
        // are stacked outwards, 2.72 for the frame, 3.14 for the glow and 3.18 or more for the
        // bars, so that the bars are seen against the light.
        return
        [
            hull,
            deck.Paint(cut.Shade(0.85f)),
            // The gate.
            Extrude(Parts.Arch(1.3f, 2.35f), 0.8f).At(0, -0.1f, 2.72f).Paint(dark, Color.Hex("#C98B5C")),
            Card(Parts.Arch(1, 2.05f)).At(0, -0.1f, 3.14f).Paint(Color.Hex("#FF9A4A"), Palette.DarkCrimson),
            Box(0.11f, 1.85f, 0.07f, 0).At(-0.66f, -0.1f, 3.18f).Repeat(4, 0.44f, 0, 0).Paint(Palette.Ink),
            Box(1.9f, 0.1f, 0.07f, 0).At(0, 0.5f, 3.2f).Repeat(2, 0, 0.65f, 0).Paint(Palette.Ink),
            Forts.Skull(1.2f).At(0, 2.15f, 3.2f),
            Porthole().At(2.2f, 1.25f, 2.62f).Repeat(2, 1.5f, 0.08f, -0.1f),
            Porthole().At(-2.3f, 1.25f, 2.5f).Repeat(2, -1.4f, 0.12f, -0.4f),
            // Sand that the wind has piled against it.
            Ball(1, 10, 5).Scale(2.6f, 0.55f, 1.3f).At(-4.4f, -0.05f, 1.9f).Paint(Color.Hex("#EBD3A0"), Color.Hex("#F4E0B2")),
            Ball(1, 10, 5).Scale(2.4f, 0.6f, 1.2f).At(4.6f, -0.05f, 2.4f).Paint(Color.Hex("#EBD3A0"), Color.Hex("#F4E0B2")),
            // A striped awning, and what a crew needs.
            Coverings.Awning(2.3f, 1.7f, Palette.Crimson, 14, 5).At(-2, 3.9f, 0.4f),
            Parts.Barrel(0.7f).At(2.35f, 2.35f, -0.2f),
            Parts.Barrel(0.6f).At(2.75f, 2.35f, 0.55f),
            Parts.Crate(0.6f).At(-4.7f, 2.6f, -0.7f),
            // The hall on the deck, and the captain's at the stern.
            Box(3.4f, 1.2f, 2.5f, 0.05f).At(-0.2f, 2.4f, -0.7f).Paint(wood, cut.Shade(0.95f)),
            HipRoof(3.4f, 1.3f, 2.5f, 0.4f, 3).At(-0.2f, 3.6f, -0.7f).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(-1.1f, 2.75f, 0.57f).Repeat(3, 0.9f, 0, 0),
            Box(2.5f, 1.25f, 3.3f, 0.05f).At(4.7f, 2.7f, 0).Paint(wood, cut.Shade(0.95f)),
            HipRoof(2.5f, 1.25f, 3.3f, 0.4f, 3).At(4.7f, 3.95f, 0).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(4.2f, 3.1f, 1.67f).Repeat(2, 0.95f, 0, 0),
            // The mast with its look-out.
            Cylinder(0.2f, 3.4f, 7, 0).At(-3.4f, 2.4f, 0).Paint(dark, wood),
            Lathe(8, (0.4f, 4.2f), (0.72f, 4.4f), (0.78f, 4.95f), (0.66f, 4.95f), (0.6f, 4.5f)).At(-3.4f, 0, 0).Paint(dark, cut),
            Parts.Flag(Palette.Crimson, 1.2f).At(-3.4f, 5.6f, 0),
            Box(3, 0.24f, 1, 0.04f).At(0, -0.1f, 3.6f).Paint(cut.Shade(0.8f), cut),
        ];
    });

    /// <summary>
    /// Both cylinders are laid along Z by the quarter turn. The inner one is 0.28 long against 0.24
    /// for the gold ring, so the pane comes out past the ring and is not hidden in it.
    /// </summary>
    private static Shape Porthole() =>
    [
        Cylinder(0.42f, 0.24f, 10, 0.03f).Turn(90, 0, 0).Paint(Palette.Gold),
        Cylinder(0.28f, 0.28f, 10, 0).Turn(90, 0, 0).Paint(Color.Hex("#7A3B2E"), Color.Hex("#FFD36A")),
    ];

    /// <summary>
    /// Claw, leg and eye are modelled at positive X only and doubled by BothSides; the body lies on
    /// the middle line and is left single.
    /// </summary>
    private static Mesh Crab => Once("Crab", () =>
    [
        Ball(0.2f, 8, 4).Scale(1.3f, 0.6f, 0.9f).Up(0.15f).Paint(Color.Hex("#E8543A"), Color.Hex("#FF8A63")),
        Tube(4, (new(0.2f, 0.12f, 0.08f), 0.04f), (new(0.38f, 0.16f, 0.24f), 0.07f), (new(0.3f, 0.2f, 0.42f), 0.02f)).BothSides().Paint(Color.Hex("#FF7A55")),
        Tube(3, (new(0.2f, 0.12f, -0.05f), 0.03f), (new(0.4f, 0.14f, -0.1f), 0.03f), (new(0.46f, 0, -0.12f), 0.015f)).BothSides().Paint(Color.Hex("#E8543A")),
        Lump(0.045f).At(0.07f, 0.3f, 0.12f).BothSides().Paint(Palette.Ink),
    ], Finish.Loose);

    /// <summary>
    /// With atKeep null the isle is dressed but gets no hero and no battle; true stages the fight
    /// at the keep, false the landing. The scenery, with the guards on tower and keep, is the same
    /// in all three cases.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // The index shifts the last argument, which makes four different crags, and it is part of
        // the name too, so that they are kept apart. The other lists work the same way.
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Bay crag {i}", () => Crag(2.2f, Low, High, Cap, i + 13)))];
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Bay boulders {i}", () => Boulders(1, Low, High, Cap, i + 12)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Bay tree {i}", () =>
            Palm(Color.Hex("#3F9455"), Color.Hex("#C3E366"), Color.Hex("#B98A62"), i, 2.7f + 0.5f * i)))];
        var bush = Once("Bay bush", () => Bush(Color.Hex("#84A85A"), Color.Hex("#D8E28A"), 2, Color.Hex("#FF8FA6")));

        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-8.8f, 13, 1), (-10, 14.6f, 0.75f), (-7.6f, 11.4f, 0.6f), (9, 15.5f, 1.05f), (10.3f, 13.8f, 0.7f),
            (-8.4f, 21.5f, 0.9f), (8, 22.6f, 0.9f), (9.6f, 21.2f, 0.65f)])
        {
            // Abs comes first because a negative remainder would be no valid index. For X -8.8 the
            // sum is 26 % 4, so crag 2. Kind and turn follow from X, and so the rocks are the same
            // in each Build.
            isle.Put(crags[(int)(MathF.Abs(x) * 3) % 4], x, z, x * 71, size, -0.3f);
        }

        isle.Put(Wreck, -6.2f, -9.2f, -52, 1, -0.3f, tilt: new(7, 0, 3), onSea: true);
        isle.Put(Nature.Shoal, -9.5f, -10.5f, 20, 1.3f, onSea: true);
        isle.Put(Nature.Shoal, -8, -14.6f, 100, 1.2f, onSea: true);

        isle.Put(Forts.Gatehouse, 1.8f, -3.4f, 180);
        // The two fences end at -2.2 and 5.9, leaving a gap with its middle at 1.85, which the
        // gatehouse at 1.8 fills. Move all three together.
        isle.Fence(Forts.Wall, 2.2f, new(-2.2f, -3.4f), new(-6.6f, -2.8f), new(-11, -1.4f), new(-19.6f, -0.6f));
        isle.Fence(Forts.Wall, 2.2f, new(5.9f, -3.4f), new(10.4f, -3), new(14.6f, -1), new(21.4f, 0));
        isle.Put(Forts.Watchtower, 8.4f, -5.6f, 180, 1.05f);
        // Stands on the watchtower, hence the 2.6 of height. The arrow of the landing scene starts
        // from this X and Z.
        isle.Person(Figures.Hunter, 8.4f, -5.7f, 220, 0, "attack", 0.4f, 2.6f);
        isle.Put(Forts.Standard, -2.3f, -5, 180);
        isle.Put(Forts.Standard, 5.6f, -5, 180);
        isle.Put(Forts.Spikes, 10.6f, -8.6f, 30);
        isle.Put(Props.WeaponStand, 6, -11.4f, 0, 1);
        // Shares the stand's X and Z and is raised by 1.1, so that it rests on the stand rather
        // than in the sand.
        isle.Put(Tools.Greatsword, 6, -11.4f, 30, 1.5f, 1.1f, new Material { Glow = Color.Hex("#FFE9A0").WithAlpha(0.25f) });

        isle.Put(Forts.Tent(1), -5.6f, 2.2f, 150);
        isle.Put(Forts.Tent(0), 8, 1.8f, 210, 1.1f);
        isle.Put(Forts.Rowboat(0), -9.6f, 4.6f, 60, 1.2f, 0.1f, tilt: new(0, 0, 12));
        isle.Put(Forts.Stores, 10.4f, 5, 200);
        isle.Put(Forts.Rack, 4.8f, 4.6f, 200);
        isle.Campfire(-2, 1.4f);

        // The half turn brings the gate round to face the path. Its doorstep, 3.6 out in the
        // model, lands near 19 - 3.6 * 0.97, about Z 15.5.
        isle.Put(ShipKeep, 0, 19, 180, 0.97f);
        // These two stand on the ship's deck, so their heights, 2.75 and 2.5, depend on the keep's
        // shape and scale.
        isle.Person(Figures.Hunter, 3.6f, 17.7f, 200, 0, "attack", 0.4f, 2.75f);
        isle.Person(Figures.Raider, 1.9f, 17.3f, 170, 0, null, 0, 2.5f);
        isle.Brazier(-4.4f, 14.6f);
        isle.Brazier(3.4f, 14.8f);
        isle.Put(Forts.Standard, 4.8f, 13.8f, 195);
        isle.Put(Forts.Standard, -6.4f, 13.4f, 165);
        // What the sea has brought them.
        isle.Put(Forts.Stores, 4.6f, 11.2f, 200, 0.95f);
        isle.Put(Forts.Rowboat(1), 6.6f, 7.4f, 35, 1.15f, 0.1f, tilt: new(0, 0, -10));
        isle.Put(Forts.Rack, -7.8f, 11, 150);
        var plank = Once("Plank", () => Box(2, 0.09f, 0.36f, 0.02f).Paint(Bleached.Shade(0.9f), Bleached));
        // Winds from the camp to the doorstep of the keep, which is why it ends at (0, 15.2).
        isle.Boardwalk(plank, new(1, 0.6f), new(0.2f, 3), new(-2.2f, 6), new(-3.6f, 8.4f), new(-3.8f, 10.4f), new(-2.4f, 12.8f), new(-0.4f, 14.6f), new(0, 15.2f));

        isle.Grow(trees, 1.2f, ["#FFFFFF", "#FFF3C8", "#E2FFF0"], Surfaces.Leafy, (13.6f, -7), (12.6f, -12.2f), (15, -2.8f), (-12.6f, 3.4f), (14, 4.6f), (-12.4f, 9.6f), (12.4f, 10.4f), (-13.6f, 13), (13, 15));
        isle.Grow(stones, 1, null, null, (12.6f, -9.6f), (-13.6f, -1.6f), (9.4f, -13.6f), (-9.4f, 7.6f), (-11.2f, -4.4f), (-14.4f, -9.4f));
        isle.Grow([bush], 1, null, null, (11.8f, -6.6f), (14, -4.6f), (-7.6f, 0.4f), (11.8f, 2.4f), (-6.6f, 8), (9.6f, 9.4f), (11, -13.6f));
        isle.Put(Crab, 5.8f, -14.4f, 40, 1.2f);
        isle.Put(Crab, -3.4f, -14.8f, 200, 1.2f);
        // The same plank again, from the foot of the pier to the front of the gatehouse.
        isle.Boardwalk(plank, new(2, -16.4f), new(2.1f, -6));
        isle.Put(Crab, 8.6f, -11.4f, 120, 1.3f);
        // The gull made with false stays at height 0; those made with true are put at 4 and 3 and
        // tilted as in a turn.
        isle.Put(Gull(false), -1.4f, -6.3f, 130, 1.3f, 0);
        isle.Put(Gull(true), -9, -6.5f, 60, 1.3f, 4, tilt: new(0, 0, 14));
        isle.Put(Gull(true), 12, -15.5f, 300, 1.3f, 3, tilt: new(0, 0, -16), onSea: true);
        isle.Put(Parts.Crates, 7.6f, -14.6f, 20);

        // Must keep the same two numbers as PierDecks in Land.
        isle.Pier(2, -17.6f);
        isle.Put(Fleet.Longship, 7, -19.4f, -12, 0.95f, onSea: true);
        // Unwraps the choice: past this point isKeep is a plain bool.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            // A turn of 0 looks along positive Z and 180 back to the pier. The hero at 25 and the
            // raider at 205 therefore face each other.
            isle.Hero(-1.4f, 12.9f, 25, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -3.6f, 12.2f, 25, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 0.9f, 11.9f, 0, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -3, 10.2f, 20, 0.5f);
            isle.Person(Figures.Archer, -5.2f, 9.8f, 35, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, -3.9f, 7.9f, 5, 0.5f);
            isle.Person(Figures.Raider, -0.5f, 14.4f, 205, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -3.2f, 14.1f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 1.9f, 14.2f, 205, 0.5f, "attack", 0.5f);
            // Set about halfway between two fighters: the hero at (-1.4, 12.9) and the raider at
            // (-0.5, 14.4) meet near (-0.95, 13.65).
            isle.Clash(-0.9f, 13.7f, 1);
            isle.Clash(1.2f, 13, 0.9f);
            // Flies from the hunter on deck to the guard, and the next one from an archer to the
            // raider on deck. The ends are copies of the figures' places, with a height in the
            // middle.
            isle.Arrow(new(3.6f, 3.7f, 17.7f), new(-3, 1, 10.2f), 0.4f, "#E7574C");
            isle.Arrow(new(-5.2f, 1, 9.8f), new(1.9f, 3.2f, 17.3f), 0.5f);
            isle.Look(-0.6f, 13.4f);
        }
        else
        {
            // The landing party looks inland, up the boardwalk, while two raiders wait before the
            // gate.
            isle.Hero(1.9f, -12.4f, -4, 0.5f);
            isle.Person(Figures.Militia, 0, -13.4f, -4, 0.5f);
            isle.Person(Figures.Militia, 3.8f, -13.2f, -10, 0.5f);
            isle.Person(Figures.Archer, 0.9f, -15.2f, 0, 0.5f);
            isle.Person(Figures.Raider, 1, -6.2f, 175);
            isle.Person(Figures.Raider, 3, -6, 185);
            // Starts at the hunter on the watchtower, above his 2.6, and ends beside the militia
            // man at (3.8, -13.2).
            isle.Arrow(new(8.4f, 4, -5.7f), new(3.8f, 0.8f, -13), 0.55f, "#E7574C");
            isle.Look(1.2f, -12);
        }
    }
}
