/*
 * Builds one island: its ground, and the models, people and effects that stand on it. Land turns
 * the text map, the trail and the ground covers into a landscape, made at the first reading and
 * then kept. Build hands that landscape and Weather to an Isle and puts everything down through
 * it, while the private shape methods only model and are turned into named meshes through Once.
 * Trail serves both the ground and the paving, and atKeep decides which of two fights is staged,
 * or none. Several places and names are repeated between Land, Build and the list of isles, so
 * they must be changed together.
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

/// <summary>Round boulders under deep moss, tree ferns and mist. A tortoise of stone carries the keep.</summary>
public static class Mossback
{
    /// <summary>
    /// There are 28 rows of 32 signs, read by way of MapLegend.Signs. A sign added to a row must be
    /// taken out of the same row again, because Build and the trail use fixed coordinates and do
    /// not follow a shore that shifts.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~..,,,,,,,,,,,,,,,,,,..~~~~~
        ~~~~~..,,,,,,,,,,,,,,,,,,..~~~~~
        ~~~~~~.,,,,,,,,,,,,,,,,,,.~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~,,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~..,,,,,,,,,,,,,,,,,,..~~~~~
        ~~~~~..,,,,,,,,,,,,,,,,,,..~~~~~
        ~~~~~~...,,,,,,,,,,,,,,...~~~~~~
        ~~~~~~~~~~,......,,~~~~~~~~~~~~~
        ~~~~~~~~~~..........~~~~~~~~~~~~
        ~~~~~~~~~~~.......~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// These colours are shared by the ground covers and the models: Low and High paint the pebbles
    /// as well as the boulders, and Fern paints the grass as well as the tree ferns. A change here
    /// therefore keeps ground and models matched.
    /// </summary>
    private static readonly Color Low = Color.Hex("#4B5F68");
    private static readonly Color High = Color.Hex("#9DB0AC");
    private static readonly Color Moss = Color.Hex("#88B04E");
    private static readonly Color DeepMoss = Color.Hex("#558C48");
    private static readonly Color Fern = Color.Hex("#2C6B4C");
    private static readonly Color FernTip = Color.Hex("#9CCB68");

    /// <summary>
    /// The line runs from the pier at z -17 to the keep at z 17. Its third point, (-3, -6.4),
    /// passes through the gap in the boulder wall where the cracked wall stands, so a trail moved
    /// there needs the gap and the barrier moved with it.
    /// </summary>
    private static readonly Way Trail = new(1.95f, new(-3, -17), new(-3.3f, -12), new(-3, -6.4f), new(-0.6f, -2.2f), new(4.8f, -0.4f), new(7, 3.4f), new(4.6f, 7.2f), new(0.4f, 9.6f), new(-0.6f, 13), new(0, 17));

    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.95f, 1, -0.4f),
        Sun = "#FFF4D8",
        SkyLight = "#B4D6DC",
        GroundLight = "#A9C88A",
        Shade = "#2A62A8",
        Fog = "#CFE8DA",
        SkyTop = "#7FB9B8",
        Shallow = "#96DCCB",
        Deep = "#2F7F8C",
        Foam = "#F6FFF6",
    };

    /// <summary>
    /// The landscape is built once and the same object is returned from then on, so every scene of
    /// this island shares it. The Where rules divide the ground by PathLine: above -0.6 the pebbles
    /// and the taller grass are thick, below -1.6 the rosettes take over, and elsewhere each keeps
    /// only a small share. The pier decks take the same two numbers as the pier in Build, or deck
    /// and model would part.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#6FA552"),
        DarkGrass = Color.Hex("#478358"),
        Path = Color.Hex("#D2C7AC"),
        Sand = Color.Hex("#DDD8BE"),
        Rock = Color.Hex("#6F8685"),
        SeaBed = Color.Hex("#5FB0A4"),
        Seed = 33,
        Decks = [.. Isle.PierDecks(-3, -17.4f)],
        Ways = [Trail],
        Free = [new Vector3(0, 18.5f, 5), new Vector3(-7.5f, -7.6f, 1.8f), new Vector3(2.5f, -7.8f, 1.8f), new Vector3(5.6f, -7.4f, 1.6f), new Vector3(8.6f, -6.8f, 1.5f), new Vector3(-10, -7, 1.6f)],
        Lights =
        [
            new GroundLight(new Vector2(-12, -10), 8, new Color(0.5f, 0.68f, 0.82f), 1), new GroundLight(new Vector2(10, -10), 8, new Color(0.5f, 0.68f, 0.82f), 1),
            new GroundLight(new Vector2(-10, 3), 9, new Color(0.62f, 0.76f, 0.86f), 0.9f), new GroundLight(new Vector2(14, 8), 8, new Color(0.62f, 0.76f, 0.86f), 0.9f),
            new GroundLight(new Vector2(-3, -10), 6, new Color(1.2f, 1.16f, 1.02f), 0.9f), new GroundLight(new Vector2(0, 13), 6, new Color(1.2f, 1.16f, 1.02f), 0.9f),
        ],
        Covers =
        [
            new GroundCover(Grass(Fern, Color.Hex("#C4E676"), 0.4f, 6, 38), Ground.Grass, 6),
            new GroundCover(Grass(Fern, Color.Hex("#D4EE86"), 0.55f, 8, 46), Ground.Grass, 5)
                { Where = static (land, point) => land.PathLine(point) > -0.6f || land.GrassLine(point) < 0.7f ? 0.6f : 0.04f },
            new GroundCover(Rosette(Fern, FernTip, 0.85f, 8), Ground.Grass, 1.5f) { Where = static (land, point) => land.PathLine(point) < -1.6f ? 0.6f : 0.05f, Spread = 0.35f },
            new GroundCover(Cushion(), Ground.Grass, 1.5f) { Where = static (land, point) => land.PathLine(point) < -0.5f ? 0.6f : 0.2f, Spread = 0.5f },
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Fern.Shade(1.2f), 7, 1.1f), Ground.Grass, 0.5f),
            new GroundCover(Bed(Color.Hex("#FF9FC4"), Color.Hex("#FFF0A8"), Fern.Shade(1.2f), 8, 1.1f, 0.32f), Ground.Grass, 0.45f),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 0.7f) { Where = static (land, point) => land.PathLine(point) > -0.6f ? 1 : 0.15f },
            new GroundCover(Pebbles(Low, High), Ground.Sand, 1.3f),
            new GroundCover(Ripples(Color.Hex("#D6CBA2")), Ground.Sand, 1.2f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f ? 0.7f : 0, Spread = 0.35f },
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.6f),
        ],
    }, new Hill(0, 19, Top: 6.5f, Foot: 12, Height: 1.2f), new Hill(-8, 2.5f, Top: 2.6f, Foot: 7, Height: 1.5f));

    /// <summary>A low pad of moss on the ground.</summary>
    private static Shape Cushion() =>
    [
        Lathe(8, (0.42f, -0.03f), (0.38f, 0.1f), (0.2f, 0.19f), (0, 0.21f)).Open(0, -1, 0).Smooth(180).Paint(DeepMoss.Shade(0.8f), Moss),
        Lathe(6, (0.24f, -0.03f), (0.18f, 0.09f), (0, 0.13f)).Open(0, -1, 0).At(0.42f, 0, 0.16f).Smooth(180).Paint(DeepMoss.Shade(0.85f), Moss.Shade(1.05f)),
    ];

    /// <summary>A trunk of old stems under two wheels of leaves.</summary>
    private static Shape TreeFern(int seed, float height) => new Shape
    {
        Tube(7, (new(0, -0.2f, 0), 0.34f), (new(0.06f, height * 0.4f, 0), 0.22f), (new(0.2f, height, 0.05f), 0.25f)).Paint((point, _) => (int)(point.Y * 7) % 2 == 0 ? Color.Hex("#6B4E42") : Color.Hex("#8A6650")),
        Rosette(Fern.Shade(0.8f), FernTip.Shade(0.94f), 2.05f, 11).At(0.2f, height - 0.12f, 0.05f),
        Rosette(Fern, FernTip, 1.5f, 8).Scale(1, 1.5f, 1).Turn(20).At(0.2f, height, 0.05f),
        Lump(0.2f).At(0.2f, height + 0.05f, 0.05f).Paint(Fern, FernTip),
    }.Turn(seed * 80);

    /// <summary>The shell's plates, the head, the feet: alive on the beach, hatched on the sand, or of stone.</summary>
    private static Shape Turtle(Color shell, Color plate, Color skin, int sides)
    {
        // Outline of one flipper, drawn upright in x and y from its root at x 0. The shape below
        // gives it thickness, lays it flat with a quarter turn and mirrors it; the hind pair is
        // the same outline at 0.6 of the size.
        var paddle = new[] { new Vector2(0, -0.12f), new Vector2(0.22f, -0.13f), new Vector2(0.46f, 0), new Vector2(0.6f, 0.2f), new Vector2(0.54f, 0.26f), new Vector2(0.3f, 0.14f), new Vector2(0, 0.12f) };
        // The number of sides sets the detail of the whole animal. With 10 the head gets 8 sides
        // and a pair of eyes; with 6 the head stays at 6, held there by Math.Max, and the eyes are
        // left out.
        return
        [
            Lathe(sides, (0.52f, 0.06f), (0.6f, 0.16f), (0.5f, 0.32f), (0.28f, 0.45f), (0, 0.5f)).Scale(1, 1, 1.2f).Flat().Paint((point, normal) => point.Y < 0.2f ? shell.Shade(1.25f) : normal.Y > 0.75f ? plate : shell).Mottle(0.08f),
            Ball(0.2f, Math.Max(6, sides - 2), 4).Scale(0.9f, 0.8f, 1.2f).At(0, 0.24f, 0.85f).Paint(skin.Shade(0.85f), skin),
            sides > 6 ? Lump(0.035f).At(0.12f, 0.32f, 0.95f).BothSides().Paint(Palette.Ink) : [],
            Extrude(paddle, 0.07f).Turn(90, 0, 0).Turn(-18).At(0.4f, 0.12f, 0.42f).BothSides().Paint(skin.Shade(0.8f), skin),
            Extrude(paddle, 0.07f).Turn(90, 0, 0).Scale(0.6f).Turn(40).At(0.36f, 0.1f, -0.5f).BothSides().Paint(skin.Shade(0.8f), skin),
        ];
    }

    /// <summary>
    /// Half the length of the shell along each axis. The dome, its plates and the places of the
    /// feet are all reckoned from these, but the huts, the door and the head use fixed numbers and
    /// do not follow when the shell is resized.
    /// </summary>
    private const float ShellX = 5.7f, ShellY = 3.25f, ShellZ = 4.5f;

    /// <summary>An ancient tortoise of stone, asleep beside the door in its flank. Raiders live in its shell.</summary>
    private static Shape TortoiseKeep()
    {
        var (stone, pale) = (Color.Hex("#8B9A8E"), Color.Hex("#D3D6B8"));
        var form = new Vector3(ShellX, ShellY, ShellZ);
        // The dome is a unit ball stretched to 0.97 of the shell's size. The lowest edge of a
        // plate lies at 0.98, so plates start just outside the dome and its dark green shows only
        // in the joints between them.
        var tortoise = new Shape { Ball(1, 26, 14).Scale(ShellX * 0.97f, ShellY * 0.97f, ShellZ * 0.97f).Smooth(60).Paint(Color.Hex("#2C4F44"), Color.Hex("#4E7A4A")) };

        // Plates follow the dome: three along the ridge, a ring round them, a rim of small ones.
        void Plate(float turn, float lift, float wide, float tall, float thick)
        {
            // The turn goes round the upright axis, with 0 towards positive z and 90 towards
            // positive x; the lift is the angle above the horizon. Both are in degrees.
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            var (up, flat) = MathF.SinCos(lift * MathF.PI / 180);
            // A direction of length one to the middle of the plate. With aside, which is level,
            // and above, which points up the dome, it makes a square frame, so the hexagon can be
            // laid out flat against the ball. For turn 0 and lift 0 the three are z, x and y.
            var middle = new Vector3(sin * flat, up, cos * flat);
            var aside = new Vector3(cos, 0, -sin);
            var above = Vector3.Cross(middle, aside);
            var plate = new Shape();
            // Four rings of six points, from the outer edge inwards; the first number scales the
            // hexagon, the second raises it off the ball. With a thickness of 0.05 the heights are
            // 0.98, 1.05, 1.065 and 1.0525, which gives a bevelled edge and a raised lip round a
            // slightly sunken middle.
            foreach (var (size, height) in (ReadOnlySpan<(float, float)>)[(1, -0.02f), (0.93f, thick), (0.62f, thick * 1.3f), (0.56f, thick * 1.05f)])
            {
                for (var corner = 0; corner < 6; corner++)
                {
                    // The half step puts the corners at 30, 90, 150 degrees and so on from the
                    // top. The hexagon thus points to its sides and has level edges above and
                    // below.
                    var (x, y) = MathF.SinCos((corner + 0.5f) * MathF.Tau / 6);
                    // Normalizing brings the flat corner back onto the unit ball, and only then is
                    // it raised and stretched by the shell's size. In another order the plates
                    // would not follow the curve of the dome.
                    plate.Point(Vector3.Normalize(middle + aside * x * wide * size + above * y * tall * size) * (1 + height) * form);
                }
            }

            // The middle point is added after the 24 ring points, so its index is 24. The faces
            // below rely on this order: ring r begins at index 6r, and the innermost ring is 18 to
            // 23.
            plate.Point(middle * (1 + thick) * form);
            // Tests one triangle of the innermost ring against the outward direction, to find
            // which way round the corners run. At turn 0 and lift 0 they run clockwise seen from
            // outside, the product is negative, and the pairs below are swapped so that the faces
            // look outwards.
            var isOutwards = Vector3.Dot(Vector3.Cross(plate.Points[19] - plate.Points[18], plate.Points[24] - plate.Points[18]), middle) > 0;
            for (var corner = 0; corner < 6; corner++)
            {
                // The remainder closes the ring: corner 5 is joined to corner 0.
                var (one, other) = isOutwards ? (corner, (corner + 1) % 6) : ((corner + 1) % 6, corner);
                // Three bands of quads join the four rings; adding 6 to an index gives the same
                // corner one ring further in.
                for (var ring = 0; ring < 3; ring++)
                    plate.Quad(ring * 6 + one, ring * 6 + other, ring * 6 + other + 6, ring * 6 + one + 6, 24);
                // The third argument is the index of the middle point. The fourth happens to be
                // the same number, but it is the value that Quad is given too, not an index.
                plate.Triangle(18 + one, 18 + other, 24, 24);
            }

            // The tone is keyed by the plate's own angles in whole degrees, so plates differ from
            // one another without a random state to carry along.
            var tone = 0.92f + 0.14f * Chance.At((int)turn, (int)lift, 1, 2);
            var heart = middle * form;
            // Each plate is pale at its heart and reaches full stone 1.25 units away. Moss is then
            // mixed in by height: none up to y 1.9, and its limit of 0.7 from about y 3.17, so
            // only the upper shell turns green. The heights are the keep's own, measured before it
            // is placed.
            tortoise.Add(plate.Paint((point, _) => Color.Lerp(Color.Lerp(pale, stone, Math.Clamp(Vector3.Distance(point, heart) / 1.25f, 0, 1)), Moss, Math.Clamp((point.Y - 1.9f) * 0.55f, 0, 0.7f)).Shade(tone)));
        }

        for (var i = 0; i < 11; i++)
            Plate(i * 360f / 11, 33, 0.27f, 0.3f, 0.05f);
        // These start at 30 degrees and stand twice as high as the ring of eleven, at a lift of 66
        // against 33.
        for (var i = 0; i < 6; i++)
            Plate(i * 60 + 30, 66, 0.3f, 0.25f, 0.05f);
        // The rim has 22 small plates 16.4 degrees apart. A half width of 0.138 spans about 7.9
        // degrees to either side, so neighbours only just miss each other. More plates would need
        // a smaller width. They are thicker than the rest, so the rim stands out.
        for (var i = 0; i < 22; i++)
            Plate((i + 0.5f) * 360f / 22, 6, 0.138f, 0.15f, 0.075f);

        // The skin is dark at the ground and grows paler with height: the share of pale is 0.1 at
        // y 0 and full from y 1.89. It depends on where a part is when it is painted, so the parts
        // are set at their height first.
        Color Skin(Vector3 point, Vector3 normal) => Color.Lerp(stone.Shade(0.72f), pale, Math.Clamp(0.1f + point.Y / 2.1f, 0, 1));
        // One angle both turns the foot and places it on an ellipse slightly wider than the shell,
        // 1.04 times its x and 1.08 times its z. At 88 degrees that is about x 5.9 and z 0.2.
        Shape Foot(float angle) => new Shape
        {
            Ball(1, 11, 7).Scale(1.2f, 0.85f, 1.55f).Jitter(0.05f, 3).At(0, 0.3f, 0),
            Lump(0.28f).At(-0.55f, 0.14f, 1.35f).Repeat(3, 0.55f, 0, 0),
        }.Smooth(45).Paint(Skin).Turn(angle).At(MathF.Sin(angle * MathF.PI / 180) * ShellX * 1.04f, 0, MathF.Cos(angle * MathF.PI / 180) * ShellZ * 1.08f);
        return
        [
            tortoise,
            Foot(88), Foot(140), Foot(-140), Foot(-56),
            // A heavy head on the ground, its eyes closed.
            new Shape
            {
                Tube(10, (new(0.2f, 1.1f, -2.6f), 1.15f), (new(0, 1.05f, -0.6f), 0.92f), (new(0, 1, 0.5f), 0.95f)).Smooth(50).Paint(Skin),
                Ball(1, 16, 10).Scale(1.22f, 1.08f, 1.55f).Warp(point => point with { X = point.X * (1 - 0.14f * MathF.Max(0, point.Z - 0.4f)), Y = point.Y * (1 - 0.22f * MathF.Max(0, point.Z - 0.4f)) }).At(0, 1.08f, 1.2f).Smooth(50).Paint(Skin),
                // Lids as round as cups, a dark line where they meet.
                Ball(0.4f, 10, 6).Scale(0.8f, 0.95f, 1.15f).At(0.83f, 1.52f, 1.5f).BothSides().Paint(stone, pale.Shade(1.08f)),
                Tube(5, (new(0.98f, 1.5f, 1.12f), 0.02f), (new(1.15f, 1.42f, 1.52f), 0.055f), (new(0.98f, 1.48f, 1.94f), 0.02f)).BothSides().Paint(Palette.Ink),
                Tube(5, (new(1.1f, 0.72f, 1.4f), 0.04f), (new(0.72f, 0.62f, 2.3f), 0.07f), (new(0, 0.72f, 2.72f), 0.07f)).BothSides().Paint(Palette.Ink),
                Lump(0.07f).At(0.24f, 1.32f, 2.56f).BothSides().Paint(Palette.Ink),
                Stones.Mossy(0.85f, stone, pale, Moss, 3, 1.1f).Scale(1.15f, 0.42f, 1.1f).At(0, 1.86f, 0.5f),
            }.Scale(1.08f).Turn(24).At(5.1f, -0.1f, 4.9f),
        ];
    }

    /// <summary>What the raiders have built into it and on it.</summary>
    private static Shape Lodgings()
    {
        // Everything here is modelled in the tortoise's coordinates, with the door in the flank
        // towards positive z and the huts standing at about y 3 on the shell. It fits only if both
        // models are put down at the same place and turn.
        var (wood, cut) = (Color.Hex("#7A4B3F"), Color.Hex("#F0C58A"));
        Shape Hut(float width, float height, float depth) =>
        [
            Box(width, height, depth, 0.05f).Paint(wood, cut.Shade(0.95f)),
            Roofs.HipRoof(width, height * 0.95f, depth, 0.42f, 3).Up(height).Shingled(Palette.Crimson),
            Parts.Window(0.46f, 0.5f).At(-width * 0.22f, height * 0.3f, depth / 2 + 0.03f).Repeat(2, width * 0.44f, 0, 0),
            Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.55f)).Up(height * 1.9f).Paint(Palette.Gold),
        ];
        // The door ring is striped by angle. Adding 4 keeps the angle above zero, since a cast to
        // int rounds towards zero and would make one stripe double there. A full turn times 4.46
        // is 28, so 14 light and 14 dark stripes meet without a seam. Where stakes have pale tips
        // by height, the test uses the height after placing, so Paint must stay behind At.
        return
        [
            // A round door in the flank.
            Lathe(14, (2, -0.2f), (1.95f, 0.2f)).Turn(90, 0, 0).At(0, 1.5f, 3.9f).Scale(1, 1, 1).Paint(Color.Hex("#5E6F70"), Color.Hex("#8A9C98")),
            Cylinder(1.42f, 0.5f, 16, 0).Turn(90, 0, 0).At(0, 1.42f, 4.05f).Paint(Color.Hex("#FF8F3C"), Palette.DarkCrimson),
            Ring(1.55f, 0.26f, 14, 6).At(0, 1.42f, 4.55f).Paint((point, _) => (int)((MathF.Atan2(point.X, point.Y - 1.42f) + 4) * 4.46f) % 2 == 0 ? wood.Shade(1.1f) : cut.Shade(0.86f)),
            Box(0.11f, 2.7f, 0.08f, 0).At(-0.84f, 0.1f, 4.58f).Repeat(5, 0.42f, 0, 0).Paint(Palette.Ink),
            Box(2.7f, 0.11f, 0.08f, 0).At(0, 0.75f, 4.6f).Repeat(3, 0, 0.65f, 0).Paint(Palette.Ink),
            Forts.Skull(1.35f).At(0, 2.62f, 4.62f),
            Loft(0.3f, (4.6f, 1.7f, -0.3f), (4.2f, 1.4f, 0.16f)).At(0, 0, 5).Paint(Color.Hex("#7F918F"), Color.Hex("#B9C6B4")),
            Lathe(6, (0.26f, -0.2f), (0.22f, 2.5f), (0, 3)).At(2.3f, 0, 4.5f).BothSides().Paint((point, _) => point.Y > 2.45f ? cut : wood),
            Parts.Banner(Palette.Crimson, 0.95f, 1.6f).At(3.25f, 2.1f, 3.95f).BothSides(),
            Box(1.9f, 0.16f, 0.16f, 0).At(3.2f, 2.1f, 3.9f).BothSides().Paint(wood),
            // On the shell.
            Loft(0.3f, (5.2f, 3.2f, 2.4f), (5, 3, 3.15f)).At(0, 0, -0.3f).Paint(wood.Shade(0.8f), cut.Shade(0.82f)),
            Hut(2.6f, 0.95f, 1.7f).At(0.2f, 3.1f, -0.7f),
            Hut(1.3f, 0.8f, 1.2f).Turn(-14).At(-2.3f, 2.7f, 0.5f),
            Lathe(5, (0.14f, 0), (0.12f, 0.55f), (0, 0.85f)).At(-2.2f, 3.1f, 1.15f).Repeat(9, 0.55f, 0, 0).Paint((point, _) => point.Y > 3.6f ? cut : wood),
            // A look-out on the neck's side.
            Lathe(8, (0.62f, 1.2f), (0.66f, 3.1f), (0.9f, 3.3f), (0.9f, 3.7f), (0.76f, 3.7f), (0.7f, 3.4f)).At(3.5f, 0, 0.6f).Paint(wood, cut.Shade(0.9f)),
            Box(0.1f, 1, 0.1f, 0).At(0.58f, 3.6f, 0.58f).Around(4).At(3.5f, 0, 0.6f).Paint(wood),
            Coverings.ConeRoof(1.15f, 0.95f, Palette.Crimson, 2).At(3.5f, 4.5f, 0.6f),
        ];
    }

    /// <summary>
    /// The kind stands in the mesh's name as well as in its shape, so each kind gets a mesh of its
    /// own. It seeds the stones, tilts the beam by 3, 1 or -1 degrees, and hangs a shield on the
    /// even kinds only.
    /// </summary>
    private static Mesh Wall(int kind) => Once($"Boulder wall {kind}", () =>
    [
        Loft(0.4f, (2.7f, 2, -0.3f), (2.4f, 1.3f, 0.3f)).Jitter(0.06f, kind).Paint(Color.Hex("#6E6A58"), Color.Hex("#94906E")),
        Stones.Mossy(0.95f, Low, High.Shade(1.1f), DeepMoss, kind, 0.62f).At(-0.6f, 0.7f, 0),
        Stones.Mossy(0.86f, Low, High.Shade(1.1f), DeepMoss, kind + 4, 0.62f).At(0.72f, 0.64f, 0.05f),
        Stones.Mossy(0.74f, Low, High.Shade(1.15f), Moss, kind + 8, 0.7f).At(0.04f, 1.85f, -0.05f),
        Lathe(5, (0.14f, 0), (0.13f, 1.5f), (0, 1.95f)).Turn(14, 0, 5).At(-1, 1, -0.35f).Repeat(2, 1.95f, 0.06f, 0).Paint((point, _) => point.Y > 2.4f ? Color.Hex("#F0C58A") : Color.Hex("#7A4B3F")),
        Box(2.35f, 0.2f, 0.16f, 0).Turn(0, 0, 3 - 2 * (kind % 3)).At(0, 1.12f, 0.92f).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson),
        kind % 2 == 0 ? Parts.Shield(Palette.Crimson, 0.95f).Turn(-12, 0, 0).At(0.02f, 0.95f, 1.02f) : [],
    ]);

    /// <summary>Cut stone that closes the way. It has split from top to foot, and both halves begin to lean.</summary>
    private static Shape CrackedWall()
    {
        var stone = Color.Hex("#D2D2BE");
        var wall = new Shape();
        // Each half is built with its outer end at 2.15 and its broken end towards the middle; the
        // side, -1 or 1, mirrors it.
        foreach (var side in (int[])[-1, 1])
        {
            var half = new Shape();
            for (var row = 0; row < 5; row++)
            {
                // The split runs in steps: no two courses are of one length.
                var length = 2.15f - (row % 2 == 0 ? 0.14f : 0.4f) - 0.1f * row;
                // Two blocks fill a course from the outer end inwards: the first takes 0.56 of the
                // length, the second 0.42, with a thin joint between. The outer ends are flush and
                // the broken ends are not: from the bottom up they stop about 0.16, 0.52, 0.36,
                // 0.71 and 0.56 short of the middle.
                for (var i = 0; i < 2; i++)
                {
                    // The side is part of the key, so the two halves do not repeat each other's
                    // tones and small turns.
                    var chance = Chance.At(i, row, side, 5);
                    half.Add(Box(length * (i == 0 ? 0.56f : 0.42f), 0.54f, 0.95f, 0.07f).Turn(0, 5 * (chance - 0.5f), 0).At(side * (2.15f - length * (i == 0 ? 0.28f : 0.78f)), row * 0.55f, 0.08f * (chance - 0.5f))
                        .Paint(stone.Shade(0.72f + 0.1f * chance), stone.Shade(0.92f + 0.14f * chance)));
                }
            }

            half.Add(Parts.Slab(1.4f, 0.26f, 0.1f).At(side * 1.2f, 2.28f, 0.5f).Paint(Palette.Crimson));
            half.Add(Stones.Mossy(0.5f, Low, High, Moss, side + 4, 1.3f).Scale(1.3f, 0.4f, 1).At(side * 1.5f, 2.72f, 0));
            // The outer foot is moved to the origin before turning, so the half tilts about that
            // foot and not about the middle of the wall. It is then set back at 2.2, a little
            // further out than it was built, which widens the split.
            wall.Add(half.At(-side * 2.15f, 0, 0).Turn(0, side * -4, side * -5).At(side * 2.2f, -0.05f, 0));
        }

        return
        [
            wall,
            Box(0.5f, 0.36f, 0.44f, 0.06f).Turn(20, 30, 12).At(0.35f, 0, 0.9f).Paint(stone.Shade(0.9f)),
            Box(0.4f, 0.3f, 0.4f, 0.06f).Turn(0, 70, 24).At(-0.4f, 0, 1.1f).Paint(stone),
            Box(0.6f, 0.4f, 0.5f, 0.06f).Turn(10, 10, 0).At(-0.05f, 0, 0.1f).Paint(stone.Shade(0.8f)),
        ];
    }

    public static void Build(Scene scene, bool? atKeep)
    {
        // There are three cases: true stages the fight before the keep, false the fight at the
        // barrier, and null leaves the island without either. The Isle is told here whether people
        // are wanted, because some Person calls below are reached with null as well.
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // Four kinds, in two shades of moss by turns. The rocks in the sea further down pick from
        // this array with a remainder of 4, so that number must follow if the count changes.
        Mesh[] boulders = [.. Enumerable.Range(0, 4).Select(i => Once($"Moss boulder {i}", () => Stones.Mossy(1, Low, High, i % 2 == 0 ? DeepMoss : Moss, i + 2).Up(0.42f)))];
        Mesh[] groups = [.. Enumerable.Range(0, 3).Select(i => Once($"Moss group {i}", () => Stones.MossyGroup(1.25f, Low, High, i == 1 ? Moss : DeepMoss, i + 5)))];
        // The stems are 0.7, 1 and 1.3 high, and the number also turns each fern by a further 80
        // degrees, so the three do not look alike side by side.
        Mesh[] ferns = [.. Enumerable.Range(0, 3).Select(i => Once($"Tree fern {i}", () => TreeFern(i, 0.7f + 0.3f * i)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Moss tree {i}", () => Stones.Willow(Color.Hex("#1E5A4C"), Color.Hex("#86BC5C"), Color.Hex("#B9D488"), Color.Hex("#6B5850"), i, 2.1f + 0.4f * i)))];
        var bush = Once("Moss bush", () => Stones.Crown(0.72f, Color.Hex("#2B7A4C"), Color.Hex("#B4DA62"), 3, 0.75f, 11, 33).Up(0.34f));

        // The way is laid like a shell.
        isle.Plates([.. Trail.Line.Where(point => point.Y is > -16.7f and < 14.6f)], 1.75f, 0.5f, static (row, stone) => Chance.At(row, stone, 1, 9) < 0.24f ? Color.Hex("#A3B57A") : Color.Hex("#C9C6AE"), 0.13f);

        // The wall of boulders; in the way it is only cut stone.
        Vector2[] wall = [new(-16.9f, -1.7f), new(-14.6f, -3.8f), new(-10, -5.8f), new(-5.6f, -6.7f)];
        // The two runs of boulders stop at x -5.6 and x -0.4. The gap of 5.2 between them is
        // centred on x -3, where the trail goes through.
        isle.Fence(Wall, 2.3f, wall);
        isle.Fence(Wall, 2.3f, new(-0.4f, -6.7f), new(4.4f, -6.4f), new(9.4f, -5.4f), new(14, -3.6f), new(16.6f, -1.4f));
        // At this size the wall reaches 2.31 to either side, from about x -5.3 to -0.7, and so
        // fills the gap. The list of isles repeats its name and place as the Barrier, so both must
        // be changed there too.
        isle.Put(Once("Cracked wall", CrackedWall), -3, -6.7f, 180, 1.05f);
        isle.Put(Forts.Standard, -6.4f, -8.1f, 180);
        isle.Put(Forts.Standard, 0.5f, -8.1f, 180);
        isle.Brazier(-5.6f, -9.4f);
        isle.Brazier(-0.3f, -9.4f);
        isle.Put(Forts.Watchtower, 4.6f, -4.1f, 180);
        // He shares the watchtower's place. In the fight at the barrier one arrow leaves from this
        // x and z and another flies to it, so tower, hunter and arrows belong together.
        isle.Person(Figures.Hunter, 4.6f, -4.2f, 215, 0, "attack", 0.5f, 2.5f);

        // The camp behind it, in the bend of the way.
        isle.Campfire(1.6f, 3.4f);
        isle.Put(Forts.Tent(0), -1, 2.4f, 160);
        isle.Put(Forts.Tent(1), -5.4f, 2, 140);
        isle.Put(Forts.Stores, 9.8f, 0.6f, 240);
        isle.Put(Forts.Rack, 4, 3.2f, 190);
        isle.Put(Forts.Totem, 9.6f, 4.6f, 230);

        // Tortoise and lodgings take the same place and turn because they are modelled as one
        // body. They keep separate names, since the list of isles names only the lodgings as the
        // keep. The half turn brings door and head round to the side from which the trail comes,
        // and the breath that follows is placed in the scene, at the muzzle, so it does not move
        // with the model.
        isle.Put(Once("Tortoise", TortoiseKeep), 0, 19.4f, 180);
        isle.Put(Once("Lodgings", Lodgings), 0, 19.4f, 180);
        // It breathes.
        isle.Puff(Isle.Embers with { Rate = 5, Area = new Vector3(0.2f, 0, 0.1f), Speed = (0.3f, 0.7f), Gravity = -0.15f, Life = (1.4f, 2.2f), Size = (0.5f, 0.9f), Growth = 1.6f, Colors = [Color.White.WithAlpha(0.5f)], LastColor = null, FadeIn = 0.3f, Softness = 1, Shine = 0 }, -6.1f, 1.3f, 11.7f);
        isle.Brazier(-3.3f, 13.2f);
        isle.Brazier(3.3f, 13.2f);
        isle.Put(Forts.Standard, 5.2f, 12.4f, 190);

        // Boulders lie in the bends and along the shore.
        isle.Grow(groups, 1.15f, null, null, (-8, 2.4f), (-11.4f, -9.6f), (7.6f, -10.4f), (-12.4f, 8.4f), (11.8f, 10.4f), (-9.8f, 13), (13.6f, 3.4f), (-12.8f, -1), (-4.4f, 25), (5.4f, 25), (11, 20.4f), (-11, 19.6f));
        isle.Grow(boulders, 1, null, null, (-6.4f, -11.8f), (2.2f, -11.6f), (9.8f, -9.6f), (-6, 0.2f), (-4, 6.6f), (7.2f, 9.4f), (4.6f, -2.9f), (10.6f, 7), (-5.4f, 10.2f), (8.6f, 13.6f), (-16.4f, 13.6f), (17, 13.4f), (-17, -9.4f), (16.8f, -9.4f), (-7.6f, 15.6f));
        isle.Grow(ferns, 1, ["#FFFFFF", "#F2FFD8", "#E0FFF0"], Surfaces.Leafy, (-7.8f, -11.4f), (-12.4f, -8.6f), (4.8f, -11), (12, -8.6f), (-10.4f, 3.6f), (-6.4f, 4.8f), (10.8f, 1.6f), (12, 6), (-8.4f, 10.8f), (9.6f, 15), (-11.4f, 16), (7.6f, 22.8f), (6.8f, 9.8f));
        isle.Grow(trees, 1.05f, ["#FFFFFF", "#F6FFD8"], Surfaces.Leafy, (-14.4f, -8), (14.4f, -7.6f), (-12.6f, 0.6f), (-10.8f, 7), (13.2f, 2), (12.6f, 12.4f), (-14, 11.4f), (-8.6f, 23.4f), (9, 23.6f), (12.4f, 17.4f));
        isle.Grow([bush], 1, null, Surfaces.Leafy, (1, -13.4f), (6.4f, 0.8f), (-3, 0.4f), (3.6f, 11.2f), (-4, 12), (8, 6), (-12.4f, -11));

        // The kind of rock comes from its x: 13.4 gives 13, and 13 % 4 is 1; 11.8 gives 3. The
        // sign is dropped first, as a negative remainder would fall outside the array. The turn
        // comes from x too.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-13.4f, -15.8f, 1.4f), (-15, -13.6f, 0.9f), (9.4f, -15.2f, 1.4f), (11.8f, -13.8f, 0.9f)])
            isle.Put(boulders[(int)MathF.Abs(x) % 4], x, z, x * 40, size, -0.15f, onSea: true);

        // Every spring turtles come to the beach below their ancestor.
        var skin = Color.Hex("#9CC47A");
        isle.Put(Once("Turtle", () => Turtle(Color.Hex("#8A5B3C"), Color.Hex("#D9A25C"), skin, 10)), 3.6f, -14.4f, 150, 1.7f);
        isle.Put(Once("Nest", () =>
        [
            Lathe(10, (0.8f, 0), (0.62f, 0.14f), (0.4f, 0.04f)).Jitter(0.04f).Paint(Color.Hex("#CDBF92"), Color.Hex("#EFE6C4")),
            Lump(0.14f).At(0.16f, 0.1f, 0.1f).Around(4).Paint(Color.White), Lump(0.14f).Up(0.18f).Paint(Color.White),
        ]), 5.2f, -13.4f);
        var hatchling = Once("Hatchling", () => Turtle(Color.Hex("#6E4A3C"), Color.Hex("#B98050"), skin.Shade(0.95f), 6));
        // The hatchlings lie between the nest at z -13.4 and the sea. Turns near 180 face towards
        // lower z, so they crawl away from the nest and down to the water.
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(4.6f, -15, 190), (5.4f, -15.4f, 165), (4.2f, -16, 200), (5.9f, -14.4f, 150), (5, -16.4f, 175), (6.2f, -15.8f, 160)])
            isle.Put(hatchling, x, z, turn, 0.42f);

        foreach (var (x, z, width) in (ReadOnlySpan<(float, float, float)>)[(-11, -9.6f, 6.5f), (9.6f, -9.6f, 6), (-9, 0.4f, 6), (12, 2, 6), (-9, 9, 6.5f), (11, 11, 6), (0, 26, 9), (-15, -4, 6), (-3, 3.4f, 4), (6, -4, 4), (-8, 17, 5), (8, 18, 5), (-7, -2.6f, 7), (5.6f, -2.2f, 6), (-13, -12.6f, 6), (12, -12.4f, 6)])
        {
            // Each bank of mist has two layers, the second smaller, whiter and set aside by (1.8,
            // -1.1) so that the edges do not coincide. A width of 6.5 gives one layer of 6.5 by
            // 2.73 and one of 3.9 by 1.56.
            isle.Mist(x, z, width, width * 0.42f, "#EEFBF6", 0.62f, 0.9f);
            isle.Mist(x + 1.8f, z - 1.1f, width * 0.6f, width * 0.24f, "#FFFFFF", 0.55f, 1.3f);
        }

        // Two of our people have hidden here since the raiders came. They join whoever lands.
        if (atKeep is not null)
            isle.Campfire(-8.8f, -13.7f);
        // Like the campfire, the shelter is there only when a fight is staged. The list of isles
        // gives the Barracks as (-8.6, -13.8), right by that fire, so the camp and that place
        // should move as one.
        if (atKeep is not null)
            isle.Put(Once("Lean-to", () =>
        [
            Tube(5, (new(1.3f, -0.1f, 0.8f), 0.08f), (new(1.2f, 1.5f, 0.5f), 0.07f)).BothSides().Paint(Palette.DarkWood),
            Coverings.Awning(2.8f, 2.5f, Palette.Blue, 34, 6).At(0, 1.75f, -1.3f),
            Parts.Barrel(0.7f).At(-0.7f, 0, -0.2f), Parts.Sack(0.7f, Palette.Linen).At(0.2f, 0, -0.3f),
            Parts.Flag(Palette.Blue, 1.9f).At(1.3f, 0, 0.7f),
        ]), -10.4f, -12.2f, 150, 1.05f);
        isle.Person(Figures.Militia, -7.4f, -13.2f, 70, 0, "hire", 2.2f);
        isle.Person(Figures.Militia, -7.9f, -14.8f, 55, 0, "hire", 2.3f);
        // The same two numbers go to PierDecks in Land, which makes the ground one walks on here.
        isle.Pier(-3, -17.4f);
        isle.Put(Fleet.Longship, -7.2f, -20.4f, 10, 0.95f, onSea: true);
        // With null the island is finished at this point; anything that must be seen in every case
        // belongs above this line. Below it, isKeep is a plain bool.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            // The hero and the raider opposite him, who is turned about half round, stand on
            // either side of the clash at z 13.2. The arrow runs from the archer's place to the
            // brute's, so a figure that is moved needs these effects moved as well.
            isle.Hero(-0.2f, 12.4f, 6, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -2.1f, 11.6f, 10, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.7f, 11.4f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, 0.4f, 9.6f, -10, 0.5f);
            isle.Person(Figures.Archer, 3.4f, 8.4f, -20, 0, "attack", 0.3f);
            isle.Person(Figures.Raider, 0.5f, 13.8f, 190, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -2.2f, 13.5f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 2.6f, 14.2f, 215, 0.5f);
            isle.Clash(0.2f, 13.2f, 1);
            isle.Arrow(new(3.4f, 1, 8.4f), new(2.6f, 1.2f, 14.2f), 0.5f);
            isle.Look(0, 13.4f);
        }
        else
        {
            // The figure is kept in a variable because the pickaxe is not part of it: it is added
            // to the hand as a renderer of its own and so goes with the hand through the stroke.
            var hero = isle.Person(Figures.Warden, -4, -8.7f, 14, 0, "attackPickaxe", 0.3f);
            Figure.PartOf(hero, Figure.Hand).Add(new MeshRenderer(Tools.Pickaxe));
            isle.Person(Figures.Militia, -5.6f, -10.9f, 16, 0.5f);
            isle.Person(Figures.Militia, -1.7f, -8.8f, -14, 0, "attack", 0.5f);
            isle.Person(Figures.Guard, -2.1f, -11.4f, 0, 0.5f);
            isle.Person(Figures.Archer, -4.6f, -12, 10, 0, "attack", 0.35f);
            isle.Person(Figures.Raider, -3.1f, -5.2f, 180);
            isle.Person(Figures.Raider, -1.2f, -3.6f, 195);
            // Stones that have just come loose.
            var block = Once("Loose block", () => Box(0.85f, 0.52f, 0.8f, 0.08f).Paint(Color.Hex("#A3A796"), Color.Hex("#D6D8C6")));
            // One mesh serves for all four blocks. Height and tilt tell them apart: two are still
            // in the air at 1.7 and 1.1, two have come to rest at the ground.
            isle.Put(block, -2.5f, -7.6f, 30, 0.9f, 1.7f, tilt: new(40, 0, 25));
            isle.Put(block, -4.2f, -7.8f, 70, 0.7f, 1.1f, tilt: new(-30, 0, 50));
            isle.Put(block, -5.4f, -8, 20, 0.8f, 0.05f, tilt: new(0, 0, 16));
            isle.Put(block, -0.8f, -7.9f, 50, 0.7f, 0);
            isle.Clash(-3.1f, -7.5f, 1.1f);
            // Burst is set to zero and a rate is given, so chips keep flying for as long as the
            // scene is shown. The dust below is changed in the same way, and both rise just in
            // front of the cracked wall, at z -7.6 and -7.4.
            isle.Puff(Particles.StoneChips with { Burst = 0, Rate = 26, Speed = (2.6f, 4.6f), Size = (0.8f, 1.6f) }, -3, 1.2f, -7.6f);
            isle.Puff(Particles.Dust with { Burst = 0, Rate = 16, Ring = 1.3f, Size = (0.25f, 0.55f) }, -3, 0.3f, -7.4f);
            isle.Arrow(new(4.6f, 3.6f, -4.2f), new(-1.5f, 0.8f, -9.1f), 0.5f, "#E7574C");
            isle.Arrow(new(-4.6f, 1, -12), new(4.6f, 3.4f, -4.2f), 0.45f);
            isle.Look(-2.6f, -12);
        }
    }
}
