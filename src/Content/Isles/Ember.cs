/*
 * Sets up a volcanic isle at dusk, with two lava beds, a keep built into a crater and a forge by
 * the wall. Build hands Land and Weather to an Isle, lays the lava, rocks, forts and plants, and
 * then adds fighters for the keep or for the landing if one is asked for. Stream and Moat are
 * shared by the ground, its lights and the visible lava, so the three follow one line. The Slope
 * table likewise shapes the cone and, through SlopeAt, holds the glowing streams to its surface.
 * Bridges and pier exist twice, as decks in Land and as models in Build, and their numbers must
 * agree.
 */
using System.Numerics;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using static Content.Isles.Wild;
using static Engine.Modelling.Shapes;
using Parts = Content.Models.Parts;

namespace Content.Isles;

/// <summary>Black rock and red leaves at dusk; lava bars the way, and a forge feeds the keep.</summary>
public static class Ember
{
    /// <summary>
    /// Parsed by Land, 28 rows of 32 signs. The rows have to keep the indentation of the closing
    /// quotes, which is cut off.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,===,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,===,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,==,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,~~~~~~~~~
        ~~~~~~~~~..,,,,==,,,..~~~~~~~~~~
        ~~~~~~~~~......==.....~~~~~~~~~~
        ~~~~~~~~~~~....==...~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// Low, High and Ash colour the crags, the boulders and the keep's cone, which makes the
    /// volcano look like the same rock as the isle.
    /// </summary>
    private static readonly Color Low = Color.Hex("#3B2F52");
    private static readonly Color High = Color.Hex("#70629A");
    private static readonly Color Ash = Color.Hex("#9F8FBC");
    /// <summary>
    /// Trees and bushes share LeafLow, but only the first kind of tree takes LeafHigh; the second
    /// has its own orange.
    /// </summary>
    private static readonly Color LeafLow = Color.Hex("#A8262E");
    private static readonly Color LeafHigh = Color.Hex("#FF8A3C");

    /// <summary>
    /// Drops 2.2 within 1.1, between the radii 9 and 10.1, so it is nearly a cliff and needs a
    /// ramp. Build repeats the centre (0, 16.5) when it sets crags around the edge, so change it
    /// there as well.
    /// </summary>
    private static readonly Hill Rise = new(0, 16.5f, Top: 9, Foot: 10.1f, Height: 2.2f) { Wobble = 0.6f, Ramps = [new(1.9f, 4.6f)] };

    /// <summary>
    /// Crosses the way inland: near X -1.2 the line lies at about Z -8.2, where the first bridge
    /// stands. It runs on to (12.8, -17), close to the steam that Build adds.
    /// </summary>
    private static readonly Trench Stream = new([new(-17, -3.4f), new(-12, -5.6f), new(-7.4f, -7.4f), new(-2, -8.2f), new(3, -8.4f), new(7.5f, -10), new(10.6f, -12), new(12, -14.4f), new(12.8f, -17)], 1.05f, 0.85f);

    /// <summary>
    /// Bends around the front of the keep and is nearest to the pier at (0, 13.2), the point that
    /// the second bridge crosses.
    /// </summary>
    private static readonly Trench Moat = new([new(-10.5f, 17), new(-7.8f, 14.6f), new(-4, 13.5f), new(0, 13.2f), new(4, 13.5f), new(7.8f, 14.6f), new(10.5f, 17)], 1.05f, 0.85f);

    /// <summary>To be walked on: where <see cref="Forts.Span"/> lies.</summary>
    private static Deck Span(float x, float z) => new(new(x, z - 2.6f), new(x, z + 2.6f), 1.7f) { Rise = 0.5f };

    /// <summary>
    /// The sun is lower than 45 degrees: 0.8 up against about 1.08 sideways is some 37 degrees,
    /// which suits the dusk.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-1, 0.8f, -0.4f),
        Sun = "#FFC7A0",
        SkyLight = "#A99AF0",
        GroundLight = "#D07A62",
        Shade = "#5A3CCB",
        Fog = "#8C5F8F",
        SkyTop = "#5A4A9C",
        Shallow = "#6E94E4",
        Deep = "#3D3FA6",
        Foam = "#FFDCD2",
    };

    /// <summary>
    /// Strings lights along a lava bed, evenly within a segment but not over the whole line, as a
    /// longer segment gets no more of them. A line of fewer than two points gives none.
    /// </summary>
    private static IEnumerable<GroundLight> Along(Trench bed)
    {
        for (var i = 0; i + 1 < bed.Line.Length; i++)
        {
            // Takes 0, 0.25, 0.5 and 0.75, and leaves out 1 because the next segment begins there.
            // The stream's nine points make 8 segments and 32 lights; the very last point gets
            // none.
            for (var t = 0f; t < 1; t += 0.25f)
                yield return new GroundLight(Vector2.Lerp(bed.Line[i], bed.Line[i + 1], t), 3.2f, new Color(1.42f, 0.92f, 0.66f), 0.42f);
        }
    }

    /// <summary>
    /// Made on the first read and then kept. Decks repeat the places of the pier and of both
    /// bridges in Build, and Trenches and Lights use the same two beds. The higher grass is thick,
    /// at 0.6, beside the path or the grass edge and falls to 0.06 elsewhere, which frames the way
    /// without filling the open ground.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#9478A6"),
        DarkGrass = Color.Hex("#7A6298"),
        Path = Color.Hex("#DDBDC0"),
        Sand = Color.Hex("#6B649C"),
        Rock = Color.Hex("#51446C"),
        SeaBed = Color.Hex("#4F5CB4"),
        Seed = 9,
        Decks = [.. Isle.PierDecks(0, -17.4f), Span(-1.2f, -8.3f), Span(0, 13.2f)],
        Trenches = [Stream, Moat],
        Lights = [.. Along(Stream), .. Along(Moat)],
        Covers =
        [
            new GroundCover(Grass(Color.Hex("#8E2A36"), Color.Hex("#FF9A52"), 0.42f, 6, 36), Ground.Grass, 6),
            new GroundCover(Grass(Color.Hex("#8E2A36"), Color.Hex("#FFB06A"), 0.6f, 8, 44), Ground.Grass, 6)
                { Where = static (land, point) => land.PathLine(point) > -0.6f || land.GrassLine(point) < 0.7f ? 0.6f : 0.06f },
            new GroundCover(FallenLeaves(Color.Hex("#E8492E"), Color.Hex("#FF9A3C"), Color.Hex("#B52C34")), Ground.Grass, 3.2f),
            new GroundCover(FallenLeaves(Color.Hex("#E8492E"), Color.Hex("#FF9A3C"), Color.Hex("#B52C34")), Ground.Path, 0.7f),
            new GroundCover(Bed(Color.Hex("#FFD36A"), Color.Hex("#FF7A3C"), Color.Hex("#8E2A36"), 8, 1.1f), Ground.Grass, 0.35f),
            new GroundCover(Crack(), Ground.Sand, 0.8f) { Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.3f ? 0.7f : 0 },
            new GroundCover(Crack(), Ground.Grass, 0.5f),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 1.4f),
            new GroundCover(Pebbles(Low, High), Ground.Sand, 2),
            new GroundCover(Slab(Color.Hex("#B79A9A"), 0.42f, 3), Ground.Path, 2.6f),
            new GroundCover(Slab(Color.Hex("#A88C90"), 0.27f, 5), Ground.Path, 3),
        ],
    }, Rise);

    /// <summary>What is left of a beast as long as a ship.</summary>
    private static Shape Bones()
    {
        var bone = Color.Hex("#F2E2D0");
        // The spine comes first; its front end at X 2.7 leads to the skull at 3.3.
        var bones = new Shape { Tube(6, (new(-3.4f, -0.15f, 0.5f), 0.1f), (new(-2, 0.22f, 0.15f), 0.2f), (new(0, 0.3f, 0), 0.24f), (new(1.9f, 0.2f, 0.1f), 0.2f), (new(2.7f, 0.25f, 0.15f), 0.16f)) };
        // Five pairs of ribs, 0.85 apart, from X -1.7 to 1.7.
        for (var i = 0; i < 5; i++)
        {
            // Ribs are largest near the middle: the sizes run 0.69, 0.82, 0.95, 0.92, 0.79.
            // Measuring from 2.4 and not 2 makes the end by the skull a bit larger than the tail.
            var (x, size) = (-1.7f + i * 0.85f, 1 - 0.13f * MathF.Abs(i - 2.4f));
            foreach (var side in (int[])[-1, 1])
                bones.Add(Tube(5, (new(x, 0.28f, 0), 0.13f), (new(x + 0.05f, 0.95f * size, side * 0.55f * size), 0.14f), (new(x + 0.12f, 1.15f * size, side * 1.15f * size), 0.12f), (new(x + 0.1f, 0.6f * size, side * 1.6f * size), 0.09f), (new(x, -0.1f, side * 1.7f * size), 0.05f)));
        }

        // Only the bones are painted here, as one shape; the skull is joined afterwards and so
        // keeps its own colours.
        return [bones.Paint(bone.Shade(0.78f), bone), Forts.Skull(1.7f).Turn(-38, 0, 0).Turn(70).At(3.3f, 0.15f, 0.2f)];
    }

    /// <summary>The ground has burst, and it glows below.</summary>
    private static Shape Crack()
    {
        // Middle line and half widths belong together by index. The widths are 0 at both ends, so
        // that the crack closes to a point.
        Vector2[] line = [new(-0.9f, 0.1f), new(-0.5f, -0.12f), new(-0.15f, 0.1f), new(0.3f, -0.08f), new(0.6f, 0.14f), new(1, 0)];
        float[] half = [0, 0.06f, 0.09f, 0.08f, 0.06f, 0];
        Shape Strip(float width, float y, Color color)
        {
            // Out along one edge and back along the other, to get one closed outline.
            var outline = new List<Vector2>();
            for (var i = 0; i < line.Length; i++)
                outline.Add(line[i] + new Vector2(0, half[i] * width));
            // Leaves out both end points, which the first loop has added already; with a width of
            // 0 they would be doubled. Six points out and four back make ten.
            for (var i = line.Length - 2; i > 0; i--)
                outline.Add(line[i] - new Vector2(0, half[i] * width));
            return Card(outline).Turn(-90, 0, 0).Up(y).Paint(color);
        }

        // The narrow bright strip lies 0.012 above the wide red one, so that it shows on top and
        // the red is left as a border.
        return [Strip(1.9f, 0.022f, Color.Hex("#C93A22")), Strip(0.9f, 0.034f, Color.Hex("#FFC24A"))];
    }

    /// <summary>Sparks that drift over the whole island.</summary>
    private static readonly ParticleEffect Drift = Isle.Embers with
    {
        Rate = 55,
        Area = new Vector3(17, 1.2f, 11),
        Speed = (0.3f, 0.9f),
        Life = (2.2f, 4),
        Size = (0.12f, 0.27f),
        FadeIn = 0.2f,
    };

    /// <summary>
    /// Profile of the cone from foot to lip. Heights must rise from entry to entry: SlopeAt takes
    /// the first segment that reaches a height and divides by the difference.
    /// </summary>
    private static readonly (float Radius, float Height)[] Slope = [(5.5f, -0.6f), (5, 0.3f), (4.15f, 1.6f), (3.3f, 2.9f), (2.65f, 3.9f), (2.35f, 4.35f)];

    /// <summary>
    /// Gives the cone's radius at a height by blending between two entries. Height 0.95 is halfway
    /// from 0.3 to 1.6, so the radius is halfway from 5 to 4.15, which is 4.575.
    /// </summary>
    private static float SlopeAt(float height)
    {
        for (var i = 0; i + 1 < Slope.Length; i++)
        {
            // Has no lower limit: a height under -0.6 carries the first segment on outwards.
            if (height <= Slope[i + 1].Height)
                return float.Lerp(Slope[i].Radius, Slope[i + 1].Radius, (height - Slope[i].Height) / (Slope[i + 1].Height - Slope[i].Height));
        }

        // Above the lip the radius stays at 2.35. The lava streams use this, as they begin at
        // 4.45, a little over the lip at 4.35.
        return Slope[^1].Radius;
    }

    /// <summary>Raiders have dug themselves into a small volcano.</summary>
    private static Shape CraterKeep()
    {
        var (wall, roof, light) = (Color.Hex("#6A5C84"), Color.Hex("#C63A30"), Color.Hex("#FFC24A"));
        // Two more entries turn the profile inwards and down to make the crater. The outer sides
        // have an upward normal of about 0.55 at most, so only facets that Jitter has tilted
        // flatter pass 0.62 and get ash. Height does the rest of the blend: 0.5 at Y 1 and full
        // from Y 3.
        var cone = Lathe(15, [.. Slope, (1.95f, 4.1f), (1.8f, 3.5f)]).Open(0, 1, 0).Jitter(0.2f, 5).Flat()
            .Paint((point, normal) => point.Y > 3.9f ? Color.Hex("#B4513C") : Color.Lerp(Low, normal.Y > 0.62f ? Ash : High, Math.Clamp(0.25f + point.Y / 4, 0, 1))).Mottle(0.09f);
        // Modelled with the gate towards positive Z, which Build turns to the bridge. Towers,
        // houses and banners are placed on one side and doubled.
        return
        [
            cone,
            Forts.KeepGate(wall, Color.Hex("#FF9A3C")).At(0, 0, 4.35f),
            Forts.RoundTower(wall, roof, light, 1.05f, 3, 1.7f).At(4.1f, 0, 2.9f).BothSides(),
            Forts.RoundTower(wall, roof, light, 0.8f, 3.4f, 1.4f).At(4.3f, 0, -1.4f).BothSides(),
            // Houses that hang on the slope, and a gallery between them.
            new Shape
            {
                Box(1.7f, 1.1f, 1.5f, 0.05f).Paint(wall, wall.Shade(1.3f)),
                Roofs.HipRoof(1.7f, 0.95f, 1.5f, 0.35f, 3).Up(1.1f).Shingled(roof),
                Parts.Window(0.45f, 0.45f).At(0, 0.35f, 0.76f),
            }.Turn(28).At(1.75f, 2.5f, 2.5f).BothSides(),
            Box(2.2f, 0.16f, 0.9f, 0.03f).At(0, 3, 3.1f).Paint(Color.Hex("#7A4B3F"), Color.Hex("#C98B5C")),
            Parts.Banner(Palette.Crimson, 0.9f, 1.4f).At(2.5f, 2.1f, 4.4f).BothSides(),
        ];
    }

    /// <summary>What glows on it: the crater, and two streams that run down to the moat.</summary>
    private static Shape CraterGlow()
    {
        // The pool reaches a radius of 2, slightly more than the crater wall has at that height,
        // about 1.89, so its edge is hidden in the rock. Its colour goes from yellow in the middle
        // to orange at the rim.
        var glow = new Shape { Lathe(12, (2, 3.85f), (1.1f, 3.95f), (0, 4)).Open(0, -1, 0).Paint((point, _) => Color.Lerp(Color.Hex("#FFE88A"), Color.Hex("#FF6A1A"), new Vector2(point.X, point.Z).Length() / 2)) };
        foreach (var side in (int[])[-1, 1])
        {
            var stream = new Shape();
            const int steps = 10;
            // Eleven rows of three points, edge, middle, edge, which later steps address as i * 3
            // + 0, 1 and 2.
            for (var i = 0; i <= steps; i++)
            {
                // Sinks by 0.46 a row, from just above the lip at 4.45 to -0.15, below the keep's
                // foot, so that neither end is seen to stop short.
                var height = 4.45f - 4.6f * i / steps;
                // The sine lets the stream wander by up to 0.07 around 0.86. Side mirrors the
                // whole angle, so the two streams run as a pair.
                var angle = side * (0.86f + 0.07f * MathF.Sin(i * 1.3f));
                // Dividing a width by the radius gives an angle, which keeps the stream's real
                // width free of the cone's taper. Half of it grows from 0.3 to 0.75 on the way
                // down; at i = 5 it is 0.525 / 3.79, about 0.14.
                var wide = (0.3f + 0.045f * i) / SlopeAt(height);
                foreach (var across in (float[])[-1, 0, 1])
                {
                    var (sin, cos) = MathF.SinCos(angle + across * wide);
                    // The middle stands out by 0.34 and the edges by 0.1, which gives the lava a
                    // rounded back and lifts it off the rock.
                    var out1 = SlopeAt(height) + (across == 0 ? 0.34f : 0.1f);
                    stream.Point(new(sin * out1, height, cos * out1));
                }
            }

            // One row fewer than there are points, with two quads in each. Across runs from -1 to
            // 1 on both sides and is not mirrored, so the corner order suits both streams.
            for (var i = 0; i < steps; i++)
            {
                for (var j = 0; j < 2; j++)
                    stream.Quad(i * 3 + j, i * 3 + j + 3, i * 3 + j + 4, i * 3 + j + 1, 80);
            }

            // Collects the middle points by position, because Paint passes a point and not its
            // index. The match is exact, so the stream must be painted before it is moved, turned
            // or scaled.
            var middle = new HashSet<Vector3>(Enumerable.Range(0, steps + 1).Select(i => stream.Points[i * 3 + 1]));
            glow.Add(stream.Paint((point, _) => middle.Contains(point) ? Color.Hex("#FFD04A") : Color.Hex("#E8431C")));
        }

        return glow;
    }

    /// <summary>
    /// With atKeep null only the scenery is laid. True adds the fight on the moat bridge, and false
    /// the advance on the stream bridge.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // Four kinds, told apart by the last argument and by name. They serve for the rim of the
        // hill, the rocks by the stream and those out at sea.
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Ember crag {i}", () => Crag(2.9f, Low, High, Ash, i + 23)))];
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Ember boulders {i}", () => Boulders(1, Low, High, Ash, i + 22)))];
        Mesh[] trees = [.. Enumerable.Range(0, 2).Select(i => Once($"Ember tree {i}", () =>
            Stones.Tree(LeafLow, i == 0 ? LeafHigh : Color.Hex("#FF6A3C"), Color.Hex("#4A3440"), i, 1.8f + 0.3f * i, 0.25f)))];
        var dead = Once("Ember dead tree", () => DeadTree(Color.Hex("#4A3848"), 1, 0.95f));
        var bush = Once("Ember bush", () => Bush(LeafLow, Color.Hex("#FF7A42"), 2, Color.Hex("#FFD36A")));

        // Draws the lava in the same beds that Land cuts and lights.
        isle.Lava(Stream);
        isle.Lava(Moat);
        // Walks around the hill in 58 steps of about 6.2 degrees and sets a crag at its edge.
        for (var i = 0; i < 58; i++)
        {
            var angle = i * MathF.Tau / 58;
            var way = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            // Starts inside the hill and goes outwards in steps of 0.1 until it is just past the
            // edge. The search is needed because Wobble makes the edge uneven; the limit of 12
            // ends it if the value is not reached.
            var rim = 8f;
            while (Rise.Inside(new Vector2(0, 16.5f) + way * rim) > -0.55f && rim < 12)
                rim += 0.1f;
            var place = new Vector2(0, 16.5f) + way * rim;
            // Keeps the way up to the keep open, 3 to either side of the middle and only on the
            // near side, and leaves out places in the water.
            if (MathF.Abs(place.X) < 3 && place.Y < 15 || isle.IsWet(place))
                continue;
            // Four kinds against three sizes, 0.68, 0.9 and 1.12, repeat only after twelve crags.
            isle.Put(crags[i % 4], place.X, place.Y, i * 71, 0.68f + 0.22f * (i % 3), -0.35f);
        }

        isle.Hem(crags, 0, 2.85f, 3.4f, 7.9f, 0.46f);

        // Rocks lean over the stream.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-13.6f, -6.6f, 0.8f), (-9.8f, -8.6f, 0.55f), (-10.6f, -4.2f, 0.75f), (-5.2f, -5.8f, 0.45f), (5.6f, -7.2f, 0.5f), (9.8f, -8.6f, 0.7f),
            (6.4f, -11.8f, 0.5f), (12.8f, -10.4f, 0.8f), (9.8f, -14.4f, 0.55f), (-14.6f, -2, 0.9f)])
            isle.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 50, size, -0.25f);

        // Stands at the numbers of the first Span in Land's Decks. The model alone gives nothing
        // to walk on, so both must be moved.
        isle.Put(Forts.Span, -1.2f, -8.3f, 0, 1, -0.7f);
        isle.Put(Forts.Gatehouse, -2.2f, -3.4f, 180);
        // Wall and gate fit together: the fences stop at -6.3 and 1.9, and the gatehouse fills the
        // gap around -2.2.
        isle.Fence(Forts.Wall, 2.2f, new(-6.3f, -3.4f), new(-10.2f, -2.2f), new(-14, 0));
        isle.Fence(Forts.Wall, 2.2f, new(1.9f, -3.4f), new(5, -3.2f));
        // Leaves a second gap, from 5 to 11.6, which the forge at 8.3 stands in.
        isle.Fence(Forts.Wall, 2.2f, new(11.6f, -3), new(15, -1.4f));
        isle.Put(Forts.Forge, 8.3f, -3.6f, 180, 1.1f);
        // Puff takes X, height, Z, unlike Put, which takes X and Z first. Smoke and sparks share
        // one spot above the forge.
        isle.Puff(Particles.DarkSmoke with { Rate = 4, Size = (0.4f, 0.7f), Colors = [Color.Hex("#8C7A9C"), Color.Hex("#75648A")] }, 9.5f, 4.5f, -2.9f);
        isle.Puff(Isle.Embers with { Rate = 22, Speed = (1.4f, 2.6f) }, 9.5f, 4.4f, -2.9f);
        isle.Fire(9.5f, -4.7f, 0.3f, 0.9f);
        isle.Put(Forts.Standard, -6.4f, -5, 180);
        isle.Put(Forts.Standard, 2, -5, 180);
        isle.Brazier(-4.3f, -5.6f);
        isle.Brazier(0.4f, -5.6f);

        isle.Put(Forts.Tent(0), -8.6f, 2.6f, 150, 1.1f);
        isle.Put(Forts.Tent(1), 6.6f, 2.8f, 210);
        isle.Put(Forts.Rack, 4.6f, 0.4f, 200);
        isle.Put(Forts.Stores, -6.2f, 0, 160);
        isle.Campfire(3, 3.4f);

        // The glow has to get the same place, turn and scale as the keep, since its streams are
        // shaped to lie on this cone.
        isle.Put(Once("Crater keep", CraterKeep), 0, 20, 180, 0.95f);
        // Kept as a mesh of its own because it differs in finish and material: no darkening, and
        // its own light, where the rock takes the light of the scene.
        isle.Put(Once("Crater glow", CraterGlow, Finish.Loose with { Darkening = 0 }), 0, 20, 180, 0.95f, material: new Material { OwnLight = 1 });
        // Added to the scene directly, so the height counts the hill too: 2.2 of rise and a lip at
        // 4.35 * 0.95 come to about 6.3, and the halo hangs 1 above that.
        scene.Add(new SceneObject("Glow") { Transform = { LocalPosition = new Vector3(0, 7.3f, 20) }, Components = { new Halo(3.6f, 3.6f, Color.Hex("#FF8A3C").WithAlpha(0.45f)) { Flicker = 0.1f, LiesFlat = true } } });
        isle.Puff(Particles.DarkSmoke with { Rate = 5, Area = new Vector3(0.8f, 0, 0.8f), Size = (0.5f, 0.9f), Colors = [Color.Hex("#8C7A9C"), Color.Hex("#75648A")] }, 0.4f, 4.6f, 20.9f);
        isle.Puff(Isle.Embers with { Rate = 50, Speed = (1.8f, 3.6f), Area = new Vector3(1, 0, 1), Size = (0.1f, 0.24f) }, 0, 4.2f, 20);

        // The second bridge, paired with Span(0, 13.2) in Land.
        isle.Put(Forts.Span, 0, 13.2f, 0, 1, -0.7f);
        isle.Brazier(-3.2f, 10.6f);
        isle.Brazier(3.2f, 10.6f);
        isle.Put(Forts.Standard, -3.4f, 8.2f, 180);
        isle.Put(Forts.Standard, 3.4f, 8.2f, 180);
        // Five steps from Z 3 to 6.4, which is where the foot of the hill lies on this side: 16.5
        // - 10.1.
        for (var i = 0; i < 5; i++)
            isle.Put(Forts.Step(3.6f), 0, 3 + i * 0.85f);

        isle.Grow(trees, 1.15f, ["#FFFFFF", "#FFE9B8", "#FFD0D0"], Surfaces.Leafy, (-11.4f, -10.6f), (-13.4f, -9), (-7.4f, -10.6f), (12.2f, -6.4f), (13.6f, 1.4f), (-13, 3.6f), (-14.6f, 6), (13.4f, 5), (14.2f, 8.4f), (-13.4f, 10), (-6.9f, 10.4f), (7.2f, 10.2f));
        isle.Grow([dead], 1, null, null, (5.2f, -13.4f), (-12, -0.6f), (10.4f, 8), (-10.4f, 6.8f));
        isle.Grow(stones, 1, null, null, (-9.2f, -13.4f), (8.6f, -14.2f), (-6.4f, 5.2f), (8.8f, 6), (11, -0.2f));
        isle.Grow([bush], 1, null, null, (-4.9f, -11.2f), (3.4f, -11), (7.2f, -12.8f), (-9.4f, -0.8f), (-5.4f, 7.2f), (5.6f, 7.2f), (-8.8f, 9.4f), (9, 10.2f));
        // These rocks stand in the water, hence onSea. X is made positive before the remainder, so
        // the index stays valid: 15.6 gives 15 % 4, crag 3.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-15.6f, -14, 1.3f), (-13, -17.6f, 0.8f), (14.4f, -17, 1.1f), (17.4f, -10, 1)])
            isle.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 40, size, -0.4f, onSea: true);

        // Where fire meets water.
        isle.Puff(Particles.Smoke with { Rate = 12, Area = new Vector3(1.6f, 0, 1.2f), Size = (0.5f, 0.95f), Colors = [Color.Hex("#F3DCEA"), Color.Hex("#D9C2E2")] }, 12.4f, 0.2f, -16.2f);
        // Sparks are centred where the action is: at the moat for the keep scene, else near the
        // stream. A null atKeep is not equal to true and so takes -9.
        isle.Puff(Drift, 0, 0.8f, atKeep == true ? 13 : -9);

        isle.Put(Parts.Crates, 3, -15, 20);
        isle.Put(Once("Great bones", Bones), -7.6f, -14.2f, 24, 1.1f);
        // The same (0, -17.4) as PierDecks in Land.
        isle.Pier(0, -17.4f);
        isle.Put(Fleet.Longship, 5.2f, -19.9f, -10, 0.95f, onSea: true);
        // Leaves when no battle is asked for; the branches below add people and effects only.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            // The hero fights on the moat bridge, whose deck runs from Z 10.6 to 15.8, with the
            // brute facing him from the far half.
            isle.Hero(-0.1f, 12.6f, 14, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -1.5f, 10.8f, 10, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.6f, 10.6f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -0.2f, 9.2f, 0, 0.5f);
            isle.Person(Figures.Archer, -1.9f, 6.9f, 8, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, 1.5f, 6.7f, -5, 0, "attack", 0.5f);
            isle.Person(Figures.Brute, 0.8f, 14.1f, 195, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -1.1f, 14.1f, 165, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Raider, 3.4f, 15.9f, 205, 0.5f);
            isle.Person(Figures.Hunter, -3.8f, 15.9f, 165, 0, "attack", 0.3f);
            // Lies between the hero at (-0.1, 12.6) and the brute at (0.8, 14.1), and has to
            // follow if they move.
            isle.Clash(0.3f, 13.2f, 1.8f);
            // From the first archer to the hunter across the moat; both ends repeat the X and Z of
            // those figures.
            isle.Arrow(new(-1.9f, 1, 6.9f), new(-3.8f, 1, 15.9f), 0.6f);
            isle.Look(0, 14.5f);
        }
        else
        {
            // The party comes up from the pier towards the stream, where the brute holds the
            // bridge and two raiders stand behind him by the gate.
            isle.Hero(-0.7f, -12, -6, 0.5f);
            isle.Person(Figures.Militia, -2.5f, -13, -6, 0.5f);
            isle.Person(Figures.Militia, 1.2f, -13, -6, 0.5f);
            isle.Person(Figures.Archer, -1.7f, -14.7f, -6, 0.5f);
            isle.Person(Figures.Guard, 0.6f, -15, -6, 0.5f);
            isle.Person(Figures.Brute, -1.5f, -8, 180, 0.5f);
            isle.Person(Figures.Raider, -3, -5.4f, 175);
            isle.Person(Figures.Raider, -1.2f, -5.2f, 185);
            // Not part of the fight: he is turned to the forge, with his back to the landing.
            isle.Person(Figures.Raider, 6.6f, -6.1f, 20, 0, "attackAxe", 0.3f);
            isle.Look(-0.4f, -12);
        }
    }
}
