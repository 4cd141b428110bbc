/*
 * Builds one island level: its land, its light, a few models of its own and the figures that stand
 * on it. Build is the way in: it makes an Isle from the scene, Land and Weather, calls Begin
 * before it places anything, sets out the scenery, and last stages one of two moments or none.
 * Land joins the text map, hills, decks and ways into one landscape that is kept, and Build reads
 * its ways back to lay stepping stones. The models are put together from simple solids and reach
 * the scene through Once. Many positions are written by hand in both Land and Build, so a bridge
 * or pier that moves must move in both.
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

/// <summary>Two hills of heather at noon, a bridge between them. The way forks, and both arms meet before the keep.</summary>
public static class Twins
{
    /// <summary>
    /// There are 28 rows of 32 signs. The break of two columns in the middle of rows 12 to 19 is
    /// the gap under the bridge, at X = 0. The closing quotes set how much indentation is stripped,
    /// so keep them level with the rows: further left, spaces would become part of every row.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,;;,,,,,,,,;;,,,~~~~~~~
        ~~~~~~,,;;;;;;,~~,;;;;;;,,~~~~~~
        ~~~~~~,,;;;;;;,~~,;;;;;;,,~~~~~~
        ~~~~~~,;;;;;;;;~~;;;;;;;;,~~~~~~
        ~~~~~~,;;;;;;;;~~;;;;;;;;,~~~~~~
        ~~~~~~,;;;;;;;;~~;;;;;;;;,~~~~~~
        ~~~~~~,,;;;;;;,~~,;;;;;;,,~~~~~~
        ~~~~~~~,,;;;;,,~~,,;;;;,,~~~~~~~
        ~~~~~~~~,,,,,,,~~,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,..........,,~~~~~~~~
        ~~~~~~~~~..............~~~~~~~~~
        ~~~~~~~~~~............~~~~~~~~~~
        ~~~~~~~~~~~~........~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// Low and High are the shared stone pair: crags, boulders, pebbles, the bridge's end posts and
    /// the stones round the signpost use both, and the keep's base uses Low alone. A change here
    /// recolours them together.
    /// </summary>
    private static readonly Color Low = Color.Hex("#8A7C9C");
    private static readonly Color High = Color.Hex("#EADFDC");
    private static readonly Color Cap = Color.Hex("#D3A6EA");
    private static readonly Color Heather = Color.Hex("#C77BE0");
    private static readonly Color Leaf = Color.Hex("#6A9A4C");
    /// <summary>
    /// Used for both the flower beds in Land and the bushes in Build, so that the two match.
    /// </summary>
    private static readonly Color Gorse = Color.Hex("#FFD23C");

    /// <summary>
    /// West and East differ only in the sign of X, which lets Build dress both in one loop. At Z =
    /// -3, where the bridge lands, the upper edge is 2 off the centre line: 9.6 - sqrt(6.3² - 2²)
    /// is about 3.6, before the wobble. The bridge deck runs to 4.1 and so overlaps the hilltop a
    /// little; a smaller Top or a larger X would open a gap.
    /// </summary>
    private static readonly Hill West = new(-9.6f, -1, Top: 6.3f, Foot: 7.4f, Height: 2.5f) { Wobble = 0.5f, Ramps = [new(1.9f, 4.2f), new(1.9f, 4.4f, 180)] };
    private static readonly Hill East = new(9.6f, -1, Top: 6.3f, Foot: 7.4f, Height: 2.5f) { Wobble = 0.5f, Ramps = [new(1.9f, 4.2f), new(1.9f, 4.4f, 180)] };

    /// <summary>
    /// One instance serves each Build. ToSun has a Y about twice as long as its X and Z taken
    /// together (1.5 against 0.74), so the sun stands some 64 degrees high, on the side of negative
    /// X and Z.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.55f, 1.5f, -0.5f),
        Sun = "#FFF2D4",
        SkyLight = "#B4C6FA",
        GroundLight = "#E2C6C0",
        Shade = "#5347D8",
        Fog = "#D2EAFA",
        SkyTop = "#5CB4F0",
        Shallow = "#74E6EC",
        Deep = "#1E84D6",
        Foam = "#FFFFFF",
    };

    /// <summary>
    /// Made on the first read and then kept, so later builds share the same landscape. The order of
    /// Ways matters: Build takes entry 0 as the western arm and entry 1 as the eastern one, while
    /// the two short ways lead from the hilltops to the bridge. The covers split the grass by the
    /// sign of DarkLine: leaf grass gets 0.6 below zero and 0.1 elsewhere, the first heather bed
    /// 0.62 above zero and 0.02 elsewhere. The third hill lies under the keep.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#A3CB62"),
        DarkGrass = Color.Hex("#B587D6"),
        Path = Color.Hex("#DDB78E"),
        Sand = Color.Hex("#F0DDB8"),
        Rock = Color.Hex("#A898B4"),
        SeaBed = Color.Hex("#66CDDC"),
        Seed = 41,
        Decks = [.. Isle.PierDecks(0, -17.6f), new Deck(new(-4.1f, -3), new(4.1f, -3), 1.3f) { Level = 3.08f, Rise = -0.52f }],
        Ways =
        [
            new Way(1.9f, new(0, -17), new(0, -15), new(-4.2f, -13.7f), new(-8.4f, -12), new(-9.6f, -9), new(-9.6f, 0), new(-9.6f, 8), new(-6.4f, 11.4f), new(-1.6f, 13), new(0, 15), new(0, 18)),
            new Way(1.9f, new(0, -15), new(4.2f, -13.7f), new(8.4f, -12), new(9.6f, -9), new(9.6f, 0), new(9.6f, 8), new(6.4f, 11.4f), new(1.6f, 13)),
            new Way(1.5f, new(-9.6f, -1.6f), new(-3, -2.8f)), new Way(1.5f, new(9.6f, -1.6f), new(3, -2.8f)),
        ],
        Free = [new Vector3(0, 18.5f, 5)],
        Covers =
        [
            new GroundCover(Grass(Leaf, Color.Hex("#D6EC8A"), 0.42f, 6, 36), Ground.Grass, 5) { Where = static (land, point) => land.DarkLine(point) < 0 ? 0.6f : 0.1f },
            new GroundCover(Bed(Heather, Color.Hex("#F7DCFF"), Color.Hex("#8A7AA0"), 9, 1.4f, 0.34f), Ground.Grass, 3.6f) { Where = static (land, point) => land.DarkLine(point) > 0 ? 0.62f : 0.02f },
            new GroundCover(Bed(Color.Hex("#E58FD0"), Color.Hex("#FFE6F6"), Color.Hex("#8A7AA0"), 9, 1.35f, 0.3f), Ground.Grass, 1.4f) { Where = static (land, point) => land.DarkLine(point) > 0 ? 0.5f : 0.02f },
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Leaf, 8, 1.1f), Ground.Grass, 0.7f) { Where = static (land, point) => land.DarkLine(point) < -0.2f ? 0.5f : 0 },
            new GroundCover(Bed(Gorse, Color.Hex("#FFF3A8"), Leaf, 8, 1.1f), Ground.Grass, 0.6f),
            new GroundCover(Grass(Leaf, Color.Hex("#E4F09A"), 0.55f, 8, 44), Ground.Grass, 4) { Where = static (land, point) => land.PathLine(point) > -0.6f || land.GrassLine(point) < 0.7f ? 0.6f : 0 },
            new GroundCover(Pebbles(Low, High), Ground.Grass, 0.6f) { Where = static (land, point) => land.PathLine(point) > -0.6f ? 1 : 0.1f },
            new GroundCover(Pebbles(Low, High), Ground.Sand, 1),
            new GroundCover(Ripples(Color.Hex("#EAD6B0")), Ground.Sand, 1.6f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f ? 0.7f : 0, Spread = 0.35f },
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.7f),
            new GroundCover(Grass(Color.Hex("#A8B45C"), Color.Hex("#F0E8A0"), 0.6f, 8, 45), Ground.Sand, 2) { Where = static (land, point) => land.GrassLine(point) > -0.9f ? 0.6f : 0.04f },
        ],
    }, West, East, new Hill(0, 19.5f, Top: 6, Foot: 11, Height: 0.9f));

    /// <summary>From hill to hill along X, 7.8 long: planks that sag between stone posts, hung with rags.</summary>
    private static Mesh Bridge => Once("Twin bridge", () =>
    {
        var (wood, dark, rope) = (Color.Hex("#D99A5C"), Color.Hex("#7A4B3F"), Color.Hex("#F0D6A0"));
        // A parabola that is lowest in the middle and reaches zero at the ends: Sag(0) = -0.5, and
        // Sag(3.9) is about 0 because 3.9² = 15.21. Planks, ropes, posts and rags all take their
        // height from it, so a change of curve carries them along. The bottom 0.5 must also agree
        // with the deck's Rise in Land.
        static float Sag(float x) => -0.5f * (1 - x * x / 15.2f);
        var bridge = new Shape();
        for (var i = 0; i < 17; i++)
        {
            // Seventeen planks run from -3.8 to -3.8 + 16 × 0.475 = 3.8. Each is 0.4 wide, which
            // leaves gaps of about 0.075. The sines of i make them crooked in the same way at each
            // build, and the lean grows from none in the middle to about 7 degrees at the ends.
            var x = -3.8f + i * 0.475f;
            bridge.Add(Box(0.4f, 0.13f, 2.5f, 0.03f).Turn(0, 3 * MathF.Sin(i * 2.1f), -x * 1.9f).At(x, Sag(x), 0.06f * MathF.Sin(i * 1.7f)).Paint((i % 2 == 0 ? wood : wood.Shade(0.85f)).Shade(0.94f + 0.12f * Chance.At(i, 0, 0, 2))));
        }

        foreach (var side in (int[])[-1, 1])
        {
            (Vector3, float)[] Rope(float up, float radius) => [.. Enumerable.Range(0, 9).Select(i => -3.9f + i * 0.975f).Select(x => (new Vector3(x, up + Sag(x) * 1.25f, side * 1.28f), radius))];
            // The handrail and the lower rope come from the same nine points, X from -3.9 to 3.9,
            // and differ in height and radius. They hang by 1.25 times the sag, so the handrail
            // falls 0.625 in the middle while the planks fall 0.5.
            bridge.Add(Tube(5, Rope(1.15f, 0.06f)).Paint(rope));
            bridge.Add(Tube(4, Rope(0.06f, 0.07f)).Paint(dark));
            for (var i = 0; i < 8; i++)
            {
                var x = -3.4f + i * 0.97f;
                // Foot and length both follow the sag: from a foot at Sag(x), the top comes to 1.1
                // + 1.25 × Sag(x). The handrail's centre is at 1.15 + 1.25 × Sag(x), just 0.05
                // higher, and its radius of 0.06 hides the joint. Change the factor 1.25 in the
                // rope and the 0.25 here must follow.
                bridge.Add(Box(0.06f, 1.1f + 0.25f * Sag(x), 0.06f, 0).At(x, Sag(x), side * 1.28f).Paint(rope.Shade(0.85f)));
                // Rags hang beside the odd posts only, four on each side: posts 1 and 5 get
                // crimson, 3 and 7 gold. The last one is at 3.39 + 0.45 = 3.84, still short of the
                // rope's end at 3.9.
                if (i % 2 == 1)
                    bridge.Add(Extrude([new(-0.26f, 0), new(0.26f, 0), new(0, -0.62f)], 0.04f).At(x + 0.45f, 1.14f + Sag(x) * 1.25f, side * 1.32f).Paint(i % 4 == 1 ? Palette.Crimson : Palette.Gold));
            }

            foreach (var end in (int[])[-1, 1])
            {
                // The stone reaches from 1.2 below the bridge's own zero to 1.5 above it, so its
                // foot goes down into the hill and the rope ends meet it well below the top.
                bridge.Add(Loft(0.1f, (0.75f, 0.75f, -1.2f), (0.62f, 0.62f, 1.2f), (0.8f, 0.8f, 1.3f), (0.8f, 0.8f, 1.5f)).At(end * 3.95f, 0, side * 1.6f).Paint(Low, High));
                bridge.Add(Lathe(4, (0.34f, 1.5f), (0, 1.95f)).At(end * 3.95f, 0, side * 1.6f).Paint(Palette.Crimson));
            }
        }

        return bridge;
    }, Finish.Loose with { Darkening = 0.3f });

    /// <summary>One of two brothers, carved by nobody knows whom. One laughs, one sulks.</summary>
    public static Shape Brother(bool laughs)
    {
        var (low, high) = laughs ? (Color.Hex("#B9A8A8"), Color.Hex("#FFF2E2")) : (Color.Hex("#5E5274"), Color.Hex("#A394B4"));
        // The corners of the mouth decide the mood: at 0.28 they stand above the middle and make a
        // grin, at -0.12 they hang below it and make a pout. The first branch has to name its
        // array type, since the bare list in the second takes its type from there.
        var mouth = laughs
            ? new Vector2[] { new(-0.62f, 0.28f), new(-0.3f, 0.02f), new(0, -0.06f), new(0.3f, 0.02f), new(0.62f, 0.28f), new(0.3f, 0.2f), new(0, 0.14f), new(-0.3f, 0.2f) }
            : [new(-0.6f, -0.12f), new(-0.3f, 0.12f), new(0, 0.18f), new(0.3f, 0.12f), new(0.6f, -0.12f), new(0.3f, -0.02f), new(0, 0.02f), new(-0.3f, -0.02f)];
        // The face is on the side of positive Z, which is why Build turns the statues by about 180
        // degrees to look towards the landing. A single eye is written, at X = 0.46, and BothSides
        // gives the other. The laughing face also has narrower eyes, a brow tilted the other way
        // and green on its head instead of heather.
        return new Shape
        {
            Loft(0.5f, (2.3f, 1.9f, -0.5f), (2.1f, 1.7f, 0.5f), (1.9f, 1.5f, 1.9f), (2.1f, 1.7f, 2.35f), (1.7f, 1.3f, 3)).Jitter(0.05f, laughs ? 2 : 5).Paint(low, high).Mottle(0.05f),
            // A brow, a nose, sunken eyes.
            Loft(0.12f, (1.9f, 0.5f, 0), (2, 0.6f, 0.16f), (1.8f, 0.4f, 0.34f)).Turn(0, 0, laughs ? 3 : -3).At(0, 1.95f, 0.68f).Paint(high.Shade(0.94f), high.Shade(1.05f)),
            Loft(0.06f, (0.62f, 0.62f, 0), (0.4f, 0.34f, 0.8f)).At(0, 1.15f, 0.86f).Paint(high.Shade(0.9f), high.Shade(1.04f)),
            Lump(0.21f).Scale(1.2f, laughs ? 0.65f : 0.85f, 0.5f).At(0.46f, 1.72f, 0.83f).BothSides().Paint(Palette.Ink),
            Extrude(mouth, 0.2f).At(0, 0.62f, 0.86f).Paint(Palette.Ink),
            Lathe(9, (0.95f, 0), (0.85f, 0.12f), (0.5f, 0.24f), (0, 0.28f)).Scale(1, 1, 0.8f).Jitter(0.06f, 4).At(0, 2.95f, 0).Paint(laughs ? Leaf : Heather.Shade(0.7f), laughs ? Color.Hex("#C4E272") : Heather),
        };
    }

    /// <summary>A pale post and a dark one. Nobody knows which brother built which.</summary>
    private static Mesh Gate => Once("Twin gate", () =>
    {
        var gate = new Shape
        {
            Box(4.4f, 0.34f, 1, 0.05f).Up(2.72f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#D99A5C")),
            Box(3.6f, 0.4f, 0.16f, 0.03f).At(0, 2.98f, 0.5f).Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
            Roofs.HipRoof(3.6f, 0.8f, 1.1f, 0.35f, 2).Up(3.05f).Shingled(Palette.Crimson),
            Forts.Skull(1.1f).At(0, 2.35f, 0.66f),
        };
        foreach (var side in (int[])[-1, 1])
        {
            // The pale post is at positive X in the model. Build turns the gate by 180 degrees, so
            // on the island the pale one stands on the west and the dark one on the east.
            var wall = side > 0 ? Color.Hex("#F2E6DE") : Color.Hex("#6A5C84");
            gate.Add(new Shape
            {
                Lathe(9, (1.4f, -0.3f), (1.1f, 0.5f), (0.98f, 2.6f), (1.24f, 2.9f), (1.24f, 3.2f)).Paint(wall.Shade(0.72f), wall),
                Parts.Slab(0.5f, 0.26f, 0.06f).At(0, 0.9f, 1.06f).Turn(20).Around(6).Paint(wall.Shade(1.15f)),
                Lathe(9, (1.05f, 1.7f), (1.03f, 1.92f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
                Coverings.ConeRoof(1.4f, 1.3f, Palette.Crimson, 2).Up(3.15f),
                Parts.Banner(Palette.Crimson, 0.9f, 1.3f).At(0, 2.65f, 1.08f),
            }.At(side * 2.75f, 0, 0));
        }

        return gate;
    });

    private static Shape Signpost()
    {
        var (wood, cut) = (Color.Hex("#7A4B3F"), Color.Hex("#F0C58A"));
        // The outline points to positive X. The lower arm reuses it with X negated, so one change
        // to the arrow alters both arms and they still point to opposite sides.
        Vector2[] arrow = [new(0, -0.22f), new(1.15f, -0.22f), new(1.5f, 0), new(1.15f, 0.22f), new(0, 0.22f)];
        return
        [
            Lathe(6, (0.16f, -0.2f), (0.12f, 2.1f), (0, 2.3f)).Paint(wood.Shade(0.8f), wood),
            Extrude(arrow, 0.12f, 0.03f).Turn(-28, 8, 4).At(0.05f, 1.72f, 0.08f).Paint(cut.Shade(0.9f), cut),
            Extrude([.. arrow.Select(point => point with { X = -point.X })], 0.12f, 0.03f).Turn(-28, -8, -5).At(-0.05f, 1.24f, 0.12f).Paint(cut.Shade(0.8f), cut.Shade(0.93f)),
            Lump(0.2f).Jitter(0.04f).At(0.25f, 0.05f, 0.1f).Around(4).Paint(Low, High),
        ];
    }

    /// <summary>A pale tower and a dark one with a gate between them. From afar they are one horned face.</summary>
    private static Shape FaceKeep()
    {
        var (pale, dark, bone) = (Color.Hex("#E6DAD6"), Color.Hex("#66587E"), Color.Hex("#F6E8CE"));
        // The base is sized for the towers: they stand at 3.2 to either side with a foot radius of
        // 2.6, and 3.2 + 2.6 = 5.8 is half of its 11.6 width. Wider towers or a wider stance would
        // overhang it.
        var keep = new Shape { Loft(0.8f, (11.6f, 6.4f, -0.6f), (11, 5.8f, 0.4f)).Jitter(0.05f, 4).Paint(Low.Shade(0.8f), Low.Shade(1.1f)).Mottle(0.05f) };
        foreach (var side in (int[])[-1, 1])
        {
            // Pale is at positive X here as well, and the half turn in Build brings it to the
            // west, the side where the pale stepping stones run.
            var wall = side > 0 ? pale : dark;
            var light = wall.Shade(1.16f);
            // Each tower is made around its own centre and moved out as a whole at the end. Brow
            // and horn are multiplied by side, so the two halves mirror each other and read as one
            // face. The horn's colour goes by height: straw up to 2.4, bone from 4.0, and at 3.2
            // an even mix; the clamp keeps the ends from running past either colour.
            keep.Add(new Shape
            {
                Lathe(13, (2.6f, -0.3f), (2.2f, 0.7f), (1.95f, 2.75f), (2.35f, 3.1f), (2.35f, 3.4f), (2.1f, 3.4f)).Paint(wall.Shade(0.74f), wall),
                Parts.Slab(0.6f, 0.28f, 0.06f).At(0, 0.75f, 2.2f).Turn(16).Around(9).Paint(light),
                Parts.Slab(0.5f, 0.26f, 0.06f).At(0, 2.5f, 2.12f).Turn(36).Around(8).Paint(light),
                Lathe(13, (2.17f, 1.28f), (2.16f, 1.5f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
                Box(0.5f, 0.5f, 0.3f, 0).Open(0, -1, 0).At(0, 3.38f, 2.2f).Around(12).Paint(light),
                Coverings.ConeRoof(2, 2.15f, Palette.Crimson, 3).Up(3.3f),
                // An eye that glows.
                new Shape
                {
                    Cylinder(0.95f, 0.5f, 12, 0.05f).Turn(90, 0, 0).Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
                    Cylinder(0.72f, 0.56f, 12, 0).Turn(90, 0, 0).Paint(Color.Hex("#FF7A2E"), Color.Hex("#FFE27A")),
                    Lump(0.3f).Scale(0.6f, 1.3f, 0.5f).At(0, 0, 0.5f).Paint(Palette.Ink),
                    Box(2.3f, 0.34f, 0.6f, 0.05f).Turn(0, 0, side * 18).At(-side * 0.05f, 0.68f, 0.32f).Paint(wall.Shade(0.7f), wall.Shade(0.92f)),
                }.Turn(-30, 0, 0).At(0, 1.95f, 1.95f),
                Tube(8, (new(side * 1.5f, 2.5f, 0.7f), 0.56f), (new(side * 2.9f, 2.5f, 1), 0.5f), (new(side * 3.8f, 3, 1.2f), 0.38f), (new(side * 4.1f, 4, 1.3f), 0.24f), (new(side * 3.7f, 4.9f, 1.3f), 0))
                    .Paint((point, _) => Color.Lerp(Palette.Straw.Shade(0.8f), bone, Math.Clamp((point.Y - 2.4f) / 1.6f, 0, 1))),
                Cylinder(0.56f, 0.3f, 9, 0.04f).Turn(0, 0, 90).At(side * 2.3f, 2.5f, 0.86f).Paint(Palette.Gold),
            }.At(side * 3.2f, 0, 0));
        }

        // The mouth between them, and a covered bridge above.
        return
        [
            keep,
            Forts.KeepGate(Color.Hex("#A293B2"), Color.Hex("#FFA24A")).At(0, 0, 1.4f),
            Lathe(4, (0.17f, 0), (0, -0.62f)).At(-0.66f, 1.78f, 2.4f).Repeat(4, 0.44f, 0, 0).Paint(bone),
            Box(2.6f, 0.14f, 1.5f, 0.03f).At(0, 3.06f, 0.1f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#D99A5C")),
            Box(2.4f, 2.9f, 1.6f, 0.05f).At(0, 0.4f, -1.2f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#D99A5C")),
            Roofs.HipRoof(2.4f, 0.8f, 1.6f, 0.3f, 2).At(0, 3.2f, -1.2f).Shingled(Palette.Crimson),
            Parts.Flag(Palette.Crimson, 1.1f).At(0, 3.7f, -1.2f),
        ];
    }

    public static void Build(Scene scene, bool? atKeep)
    {
        // Null for atKeep asks for the island without its staged figures, and the Isle is told at
        // once whether there will be any. True stages the fight before the keep, false the
        // landing.
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // The variant number goes into both the name and the shape's last argument, so that each
        // name stands for one shape. The rocks in the sea further down count on four crags.
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Twin crag {i}", () => Crag(2.9f, Low, High, Cap, i + 53)))];
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Twin boulders {i}", () => Boulders(1, Low, High, Cap, i + 52)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Twin birch {i}", () => Stones.Tree(Color.Hex("#5E9E4A"), Color.Hex("#D6EE7C"), Color.Hex("#F2E8E4"), i, 2.1f + 0.4f * i, 0.17f)))];
        var gorse = Once("Gorse", () => Stones.Flowering(0.68f, Color.Hex("#4F8A44"), Color.Hex("#A4CC58"), Gorse, 22));
        var heath = Once("Heath", () => Stones.Crown(0.56f, Color.Hex("#7A5AA0"), Color.Hex("#E0A8F4"), 5, 0.66f, 13, 39).Up(0.22f));

        foreach (var hill in (ReadOnlySpan<Hill>)[West, East])
        {
            // Gives -1 for West and 1 for East, so the standard below goes to the outer side of
            // each hill, at X = -13.2 and 13.2.
            var side = MathF.Sign(hill.X);
            // A place's Y is the island's Z. This test and the one for the boulders divide the rim
            // at 2.6, so the two kinds of stone keep to separate stretches. The second half of the
            // test marks the bridge's landing, within 4.6 of the middle and around Z = -3; widen
            // it if the bridge gets wider.
            isle.Rim(hill, crags, 0.72f, 1.5f, isFree: place => place.Y > 2.6f || MathF.Abs(place.X) < 4.6f && place.Y is > -5.2f and < -0.6f);
            isle.Rim(hill, stones, 0.95f, 1.5f, sink: 0.1f, isFree: static place => place.Y <= 2.6f);
            isle.Hem(stones, new Vector2(hill.X, -12), new Vector2(hill.X, -7.6f), 2.95f, 0.5f, 0.05f);
            isle.Hem(stones, new Vector2(hill.X, 5.6f), new Vector2(hill.X, 10), 2.95f, 0.5f, 0.05f);
            for (var i = 0; i < 5; i++)
            {
                // Five steps, 0.85 apart, climb each ramp: from -11.8 to -8.4 on the near side and
                // from 6 to 9.4 on the far side. The hems above line the same two ramps, so ramp,
                // hem and steps have to be moved together.
                isle.Put(Forts.Step(3.5f), hill.X, -11.8f + i * 0.85f);
                isle.Put(Forts.Step(3.5f), hill.X, 6 + i * 0.85f);
            }

            isle.Brazier(hill.X - 2.5f, -6.6f);
            isle.Brazier(hill.X + 2.5f, -6.6f);
            isle.Put(Forts.Standard, hill.X + side * 3.6f, -5.2f, 180);
        }

        // Pale stones lead to one brother, dark ones to the other.
        isle.Plates([.. Land.Ways[0].Line.Where(point => point.X < -1.4f && point.Y is > -15 and < 13)], 1.6f, 0.46f, static (row, stone) => Color.Hex("#FFF0DE"), 0.24f, false);
        // The bound on X drops the stem that both arms share near X = 0, and the bound on Y ends
        // the stones before the arms meet again in front of the keep.
        isle.Plates([.. Land.Ways[1].Line.Where(point => point.X > 1.4f && point.Y < 13)], 1.6f, 0.46f, static (row, stone) => Color.Hex("#A08AB0"), 0.24f, false);
        // Must lie on the bridge deck in Land, which is what the drawn planks stand for. Scaled by
        // 1.06, the model is 7.8 × 1.06 = 8.27 long against a deck of 8.2, and dips 0.53 against a
        // Rise of -0.52.
        isle.Put(Bridge, 0, -3, 0, 1.06f, 2.95f, onSea: true);

        // A gate on one hill, a tower on the other: whoever fears the one may take the other way.
        isle.Put(Gate, -9.6f, -3.6f, 180);
        // Carries the gate's line on from its outer post to near the hill's edge at -9.6 - 6.3 =
        // -15.9, so the gate can't simply be walked around on that side.
        isle.Fence(Forts.Wall, 2.2f, new(-13.4f, -3.4f), new(-15.4f, -2.8f));
        isle.Put(Forts.Watchtower, 12.4f, -3, 180);
        // Shares the watchtower's X and is lifted by 2.5 to stand up on it; move the two together.
        isle.Person(Figures.Hunter, 12.4f, -3.1f, 215, 0, "attack", 0.5f, 2.5f);
        isle.Put(Forts.Spikes, 7.4f, -4.6f, 14, 0.85f);
        isle.Put(Forts.Tent(1), 11.8f, 2.2f, 215);
        isle.Put(Forts.Tent(0), -12.4f, 1.6f, 145);
        isle.Campfire(-6.4f, 1.4f);
        isle.Campfire(6.8f, 2.2f);
        isle.Put(Forts.Stores, 5.6f, -5.4f, 200, 0.85f);
        isle.Put(Forts.Rack, -5.8f, -4.4f, 170, 0.9f);

        // Where the gorge ends, below the bridge, lies something for whoever looks around.
        isle.Chest(0, 7.6f, 180, 1.2f);
        // The height is the second number here, unlike in the calls around it: the sparkles hang
        // 0.6 up at the chest's own X and Z. With no burst and a steady rate they go on
        // glittering.
        isle.Puff(Particles.Sparkles with { Burst = 0, Rate = 9 }, 0, 0.6f, 7.6f);

        isle.Put(Once("Face keep", FaceKeep), 0, 19.6f, 180, 0.95f);
        isle.Brazier(-3, 13.8f);
        isle.Brazier(3, 13.8f);
        isle.Put(Forts.Standard, -6.8f, 14.4f, 170);
        isle.Put(Forts.Standard, 6.8f, 14.4f, 190);

        isle.Grow(trees, 1.12f, ["#FFFFFF", "#FFF8D0", "#EAFFF0"], Surfaces.Leafy, (-15.4f, -10.2f), (14.8f, -10.4f), (17.6f, -6), (-17.2f, 4), (17.6f, 3), (-15.6f, 8), (15.6f, 8.4f), (-12, 15.4f), (12.2f, 15), (-10.6f, 20), (10.8f, 20.4f), (-5, 25), (5.4f, 25));
        isle.Grow([gorse], 1.1f, null, Surfaces.Leafy, (-5.4f, -10.6f), (5.2f, -10.4f), (-13.4f, -8.8f), (13.4f, -9), (6, -0.2f), (-6.4f, 4.2f), (13.6f, -0.4f), (-13.8f, 4), (-8.2f, 13.4f), (8.4f, 13.2f), (-2.4f, 9.6f), (2.6f, 10), (-12, 11), (12.2f, 11.2f), (-3.2f, -10.8f));
        isle.Grow([heath], 1.1f, null, null, (-12.6f, -1), (7, -3.6f), (12.6f, 4), (-6.6f, -5.4f), (-9, 15), (9.6f, 16), (-5.8f, 12.6f), (6, 13.4f), (3.4f, -10.8f), (-4.8f, 0.6f), (4.8f, 0.8f), (11.6f, -5.6f), (-12, -5));
        isle.Grow(stones, 0.9f, null, null, (-12, -13), (-2.9f, -10.4f), (3, -9.6f), (-16, -0.4f), (16.6f, -1.4f), (-8, 18), (8.6f, 18.4f));

        // The crag is picked by the whole part of X: 15 % 4 = 3 and 17 % 4 = 1, so these four
        // rocks use two of the models. With fewer than four crags, index 3 would be out of range.
        // The turn of X × 40 degrees sets equal models at different angles.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-15.6f, -14.6f, 1.2f), (-17.6f, -12, 0.8f), (15.4f, -14.8f, 1.2f), (17.4f, -12.4f, 0.8f)])
            isle.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 40, size, -0.3f, onSea: true);

        isle.Put(Once("Merry brother", () => Brother(true)), -5, -11, 168, 0.86f);
        isle.Put(Once("Sulky brother", () => Brother(false)), 5, -11, 192, 0.86f);
        isle.Put(Once("Signpost", Signpost), 0, -12.3f, 180, 1.05f);
        // Perches on the merry brother, at the same X and Z and 2.5 up; if the statue moves or
        // changes size, the gull has to follow.
        isle.Put(Gull(false), -5, -11, 150, 1.3f, 2.5f);
        isle.Put(Gull(true), 7.4f, -15, 300, 1.3f, 3, tilt: new(0, 0, -16));
        // Each brother has a boat of his own.
        isle.Put(Forts.Rowboat(1), 8.2f, -15, 60, 1.1f, 0.1f, tint: "#A796C4", tilt: new(0, 0, -10));
        isle.Put(Forts.Rowboat(1), -10, -14.9f, 122, 1.05f, 0.1f, tilt: new(0, 0, 10));
        isle.Put(Parts.Crates, 3.2f, -16, 20);

        // The same point is given to PierDecks in Land, so that the pier that is seen and the
        // decks of the landscape agree.
        isle.Pier(0, -17.6f);
        isle.Put(Fleet.Longship, -5.2f, -19.2f, 10, 0.95f, onSea: true);
        // With no moment to stage, the island is complete at this point and stays without hero,
        // crowd or view.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            isle.Hero(-0.6f, 13.2f, 10, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -2.6f, 12.4f, 20, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.4f, 12, 30, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -4.4f, 11.2f, 60, 0.5f);
            isle.Person(Figures.Archer, -6.6f, 10.4f, 55, 0.5f);
            isle.Person(Figures.Archer, -8.2f, 8.6f, 30, 0.5f);
            isle.Person(Figures.Raider, 0.2f, 14.6f, 195, 0, "attack", 0.4f);
            isle.Person(Figures.Brute, -2.2f, 14.9f, 170, 0.5f, "attack", 0.15f);
            // Those who waited at the other arm of the way come running.
            isle.Person(Figures.Raider, 2.9f, 12.5f, 265, 0.9f, "attack", 0.4f);
            isle.Person(Figures.Raider, 5.3f, 11.9f, 275, 0.9f);
            isle.Person(Figures.Hunter, 7.2f, 10.6f, 290, 0.9f);
            // Each clash is set midway between two fighters: hero at (-0.6, 13.2) and raider at
            // (0.2, 14.6) give about (-0.2, 13.9), and the second falls between a militiaman and
            // the first raider who comes running. Move a fighter and its clash goes with it.
            isle.Clash(-0.2f, 14, 1);
            isle.Clash(2.2f, 12.3f, 0.9f);
            isle.Look(0, 13.6f);
        }
        else
        {
            // The party stands just past the fork at Z = -15, with the two militiamen turned to
            // either arm.
            isle.Hero(-0.9f, -14, -12, 0.5f);
            isle.Person(Figures.Militia, -2.9f, -14.5f, -60, 0.5f);
            isle.Person(Figures.Militia, 2, -14.6f, 50, 0.5f);
            isle.Person(Figures.Archer, -1.2f, -16, -10, 0.5f);
            isle.Person(Figures.Guard, 0.9f, -16.2f, 5, 0.5f);
            isle.Person(Figures.Raider, -10.4f, -5.9f, 175);
            isle.Person(Figures.Raider, -8.6f, -5.7f, 175);
            isle.Person(Figures.Brute, 9.6f, -5.6f, 190);
            // These two are on the bridge and face along it. No height is given, as it is for the
            // hunter on the watchtower; the deck in Land spans this spot, so keep their Z at that
            // of the bridge.
            isle.Person(Figures.Raider, -1.2f, -3, 90, 0.9f);
            isle.Person(Figures.Raider, 1.4f, -3, 90, 0.9f);
            isle.Look(0, -11.1f);
        }
    }
}
