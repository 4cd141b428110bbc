/*
 * Lays out an autumn wood with a thorn hedge across the path, a camp, and a keep hollowed from a
 * giant stump, and stages one of two scenes in it. Build drives it all: it opens an Isle on Land
 * and Weather, sets out trees, hedges, forts and light, then adds figures according to atKeep. The
 * private methods below it model the large one-off shapes, with Tuft adding leaf clumps to a shape
 * its caller owns. Gaps ties two things together, since Land brightens the ground at the same
 * spots where Build lets rays fall.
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

/// <summary>An old wood in autumn. Rays show the way; thorns bar it.</summary>
public static class Thornwood
{
    /// <summary>
    /// Top rows lie at high z by the keep, and the last path row meets the pier at x = -2. The path
    /// winds by a column or two on the way, so things set beside it in Build have to be checked
    /// against these rows.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~,,,,,,,,,==,,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,,==,,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,====,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,,==,,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,,==,,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,,,==,,,,,,,,~~~~~~
        ~~~~~~,,,,,,,,,,==,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,===,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,===,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,==,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,==,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,===,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~,..==..,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color Low = Color.Hex("#56605E");
    private static readonly Color High = Color.Hex("#93A08E");
    private static readonly Color Moss = Color.Hex("#8FA548");
    /// <summary>
    /// Falling reads Rust, Amber and Wine in its own initialiser. Static fields are set in the
    /// order they are written, so these have to stay above it, or it would take up default colours.
    /// </summary>
    private static readonly Color Rust = Color.Hex("#D9552B");
    private static readonly Color Amber = Color.Hex("#FFB23C");
    private static readonly Color Wine = Color.Hex("#8E2F42");
    private static readonly Color Green = Color.Hex("#566E3C");
    private static readonly Color Bark = Color.Hex("#6E4A42");
    private static readonly Color Thorn = Color.Hex("#5A3550");

    /// <summary>
    /// Breaks in the leaves, as x, z and size. Land makes a warm patch of radius 4.4 * size for
    /// each, 3.96 for the one of size 0.9, and Build sets a ray on the same spot.
    /// </summary>
    private static readonly (float X, float Z, float Size)[] Gaps = [(-4.6f, -12.4f, 1), (1.6f, -6.6f, 1), (-4, -2.6f, 1), (0.4f, 2.6f, 1), (-5.8f, 11.4f, 1), (8.6f, 11.2f, 0.9f), (0, 6, 1.1f)];

    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.95f, 1, 0.22f),
        Sun = "#FFE4AE",
        SkyLight = "#7C98CC",
        GroundLight = "#8A7A78",
        Shade = "#2A3A9C",
        Fog = "#7F9EA2",
        SkyTop = "#5A7C94",
        Shallow = "#5AA8A6",
        Deep = "#235C74",
        Foam = "#DDF0E6",
    };

    /// <summary>
    /// Built on the first read and then kept for later scenes. Lights with channels above 1 lie at
    /// the gaps, the hedge and the keep, and those with blue, low channels lie out at the sides, so
    /// brightness leads along the way. The Where rules thin out the covers by PathLine: red
    /// mushrooms get 0.5 between -2.2 and -0.7, a band beside the path, and 0.06 elsewhere. The
    /// deck numbers repeat those of the pier in Build.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#627E4C"),
        DarkGrass = Color.Hex("#446450"),
        Path = Color.Hex("#AC9A88"),
        Sand = Color.Hex("#B9AC92"),
        Rock = Color.Hex("#6E7568"),
        SeaBed = Color.Hex("#4E9AA0"),
        Seed = 13,
        Free = [new Vector3(0, 12.4f, 4.6f)],
        Lights =
        [
            new GroundLight(new Vector2(-9.5f, -15), 7.5f, new Color(0.5f, 0.62f, 0.86f), 1),
            new GroundLight(new Vector2(8.5f, -15), 7.5f, new Color(0.5f, 0.62f, 0.86f), 1),
            new GroundLight(new Vector2(-0.4f, -11.4f), 5, new Color(1.42f, 1.34f, 1.14f), 0.9f),
            new GroundLight(new Vector2(0, 12.5f), 6, new Color(1.22f, 1.18f, 1.05f), 0.9f),
            .. Gaps.Select(gap => new GroundLight(new Vector2(gap.X, gap.Z), 4.4f * gap.Size, new Color(1.75f, 1.55f, 1.12f), 1)),
            new GroundLight(new Vector2(-11, -9), 10, new Color(0.38f, 0.52f, 0.8f), 1),
            new GroundLight(new Vector2(10.5f, -8), 10, new Color(0.38f, 0.52f, 0.8f), 1),
            new GroundLight(new Vector2(-12, 9), 10, new Color(0.38f, 0.52f, 0.8f), 1),
            new GroundLight(new Vector2(12.5f, 9), 10, new Color(0.38f, 0.52f, 0.8f), 1),
        ],
        Decks = [.. Isle.PierDecks(-2, -17.4f)],
        Covers =
        [
            new GroundCover(Grass(Color.Hex("#3A5A40"), Color.Hex("#8FAA5A"), 0.42f, 6, 36), Ground.Grass, 4),
            new GroundCover(Rosette(Color.Hex("#2A4A3C"), Color.Hex("#6E9456"), 0.8f, 7), Ground.Grass, 1.3f)
                { Where = static (land, point) => land.PathLine(point) < -1.4f ? 0.7f : 0.1f, Spread = 0.35f },
            new GroundCover(Rosette(Rust.Shade(0.7f), Amber.Shade(0.9f), 0.6f, 6), Ground.Grass, 0.2f)
                { Where = static (land, point) => land.PathLine(point) < -1 ? 0.6f : 0.1f, Spread = 0.35f },
            new GroundCover(FallenLeaves(Rust, Amber, Wine), Ground.Grass, 1.3f),
            new GroundCover(FallenLeaves(Amber, Rust, Color.Hex("#E8D05A")), Ground.Path, 0.8f),
            new GroundCover(FallenLeaves(Rust, Amber, Wine), Ground.Sand, 0.5f),
            new GroundCover(Mushrooms(Color.Hex("#E8452E"), 1), Ground.Grass, 0.4f) { Spread = 0.3f, Where = static (land, point) => land.PathLine(point) is < -0.7f and > -2.2f ? 0.5f : 0.06f },
            new GroundCover(Mushrooms(Color.Hex("#F0C07A"), 2).Scale(0.7f), Ground.Grass, 0.16f),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 0.6f),
            new GroundCover(Pebbles(Low, High), Ground.Sand, 1),
            new GroundCover(Slab(Color.Hex("#B9A083"), 0.4f, 3), Ground.Path, 1.6f),
        ],
    }, new Hill(0, 18, Top: 6, Foot: 12, Height: 1));

    /// <summary>Leaves that sail down everywhere.</summary>
    private static readonly ParticleEffect Falling = Particles.Leaves with
    {
        Burst = 0,
        Rate = 7,
        Area = new Vector3(16, 1.5f, 10),
        Angle = 150,
        Speed = (0.2f, 0.7f),
        Gravity = 0.7f,
        Drag = 0.6f,
        Life = (2.6f, 4),
        Size = (1.3f, 2.1f),
        Colors = [Rust, Amber, Color.Hex("#FFD75A"), Wine],
    };

    /// <summary>
    /// Takes over whatever Embers sets and is not named here. LastColor is cleared so that the
    /// flies keep to their two yellows and do not end in a colour of the embers.
    /// </summary>
    private static readonly ParticleEffect Fireflies = Isle.Embers with
    {
        Rate = 16,
        Area = new Vector3(15, 0.8f, 10),
        Speed = (0.1f, 0.4f),
        Life = (2, 3.6f),
        Size = (0.1f, 0.2f),
        Colors = [Color.Hex("#FFF6A0"), Color.Hex("#E4FF9A")],
        LastColor = null,
        FadeIn = 0.3f,
    };

    /// <summary>
    /// Null gives the wood without a staged scene, though the archer on the keep still stands
    /// there; true adds the fight at the keep, and false the hero cutting through the first hedge.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Wood boulders {i}", () => Boulders(1, Low, High, Moss, i + 32)))];
        // The sea crags are picked with % 3, which has to match this count; the same holds for the
        // thorns below.
        Mesh[] crags = [.. Enumerable.Range(0, 3).Select(i => Once($"Wood crag {i}", () => Crag(2.1f, Low, High, Moss, i + 33)))];
        Mesh[] dark =
        [
            Once("Wood oak dark", () => Stones.Oak(Color.Hex("#17303A"), Color.Hex("#4C7A5C"), Color.Hex("#54424C"), 0)), Once("Wood oak blue", () => Stones.Oak(Color.Hex("#1A2C40"), Color.Hex("#3F6E6C"), Color.Hex("#54424C"), 1, 2.6f)),
            Once("Wood oak wine", () => Stones.Oak(Color.Hex("#36203A"), Color.Hex("#8A4450"), Color.Hex("#54424C"), 2, 2.2f, 1.4f)),
        ];
        Mesh[] golden = [Once("Wood oak gold", () => Stones.Oak(Color.Hex("#A8482A"), Amber, Bark, 3, 2.2f, 1.3f)), Once("Wood oak rust", () => Stones.Oak(Wine, Color.Hex("#F07A3A"), Bark, 4, 2.4f, 1.25f))];
        Mesh[] thorns = [.. Enumerable.Range(0, 3).Select(i => Once($"Thorn hedge {i}", () => Bramble(Thorn, Color.Hex("#33492F"), Color.Hex("#75803C"), i + 3, 1.85f)))];
        var bush = Once("Wood bush", () => Bush(Color.Hex("#4A2A34"), Color.Hex("#C0643C"), 2, Color.Hex("#FFC860")));
        var fern = Once("Wood bush green", () => Stones.Crown(0.66f, Color.Hex("#22443C"), Color.Hex("#6E9A58"), 4, 0.76f, 12, 36).Up(0.3f));
        var dead = Once("Wood dead tree", () => DeadTree(Color.Hex("#5E4650"), 2, 1.1f));

        // The wood stands back from the way.
        isle.Grow(dark, 1.16f, ["#FFFFFF", "#E8F0FF"], Surfaces.Leafy,
            (-9.8f, -14), (9.4f, -13.6f), (-7.6f, -10.6f), (7.4f, -9.8f), (-12, -10.4f), (-13.8f, -6.6f), (-10, -5.4f), (-13.4f, -2.4f), (11.4f, -9.8f), (13, -6.6f), (9.8f, -4.6f), (13.6f, -2),
            (-14, 2.4f), (-12.6f, 6.6f), (12.6f, 2.4f), (15.6f, 5.8f), (12, 8), (-16, 9.8f), (-11.8f, 11.4f), (15.6f, 11.8f),
            (-14.6f, 15), (14.4f, 17), (-12.6f, 20), (-6.4f, 24), (0.4f, 25), (6.6f, 23.8f));
        isle.Grow(golden, 1.06f, null, Surfaces.Leafy, (-8.6f, 0.2f), (7.4f, -0.8f), (-8.4f, 5), (8.4f, 4.8f), (-10, 16.8f), (10.4f, 17.6f), (11.8f, 13));
        isle.Grow([dead], 1, null, null, (-6.6f, -7.2f), (5.6f, -12.4f), (5.8f, 7.8f), (-6.4f, 8.6f));
        isle.Grow(stones, 1, null, null, (-5.4f, -13.4f), (-7.6f, -3), (4.8f, 0.4f), (-5.6f, 5.8f), (8.4f, 10), (-8.6f, 13.8f), (5.2f, -13.2f));
        isle.Grow([bush, fern], 1.05f, null, null, (4.4f, -10.9f), (7.4f, -6.8f), (-8.2f, -8), (-6.8f, -1.2f), (4.4f, -4.2f), (-3, 3.6f), (5.4f, 4), (-4.6f, 8.4f), (4.6f, 9.4f),
            (-8, 10), (9, 7.6f), (-10.4f, -12.4f), (11, -12.2f));

        // The first hedge closes the way; the hero cuts it.
        isle.Fence(i => thorns[i % 3], 2, new(-16.4f, -7.8f), new(-10.2f, -7), new(-5.4f, -8.2f), new(-1, -8.4f), new(3.4f, -8.2f), new(8, -6.6f), new(15.4f, -7.6f));
        isle.Put(Forts.Totem, -3.4f, -9.5f, 170);
        isle.Put(Forts.Totem, 3.1f, -9.3f, 190);

        // A camp that wakes late.
        isle.Campfire(-5.8f, -3.8f);
        isle.Put(Forts.Tent(0), -8.8f, -2.8f, 120, 0.95f);
        isle.Put(Forts.Tent(1), 3.6f, -2.6f, 215, 0.95f);
        isle.Put(Forts.Rack, -2, -5.6f, 180);
        isle.Put(Forts.Stores, 6.2f, -5.2f, 200, 0.9f);
        isle.Put(Forts.Watchtower, 5.4f, 2, 180);

        // The keep in its ring of thorns.
        isle.Fence(i => thorns[i % 3], 2, new(-9.6f, 12), new(-6.6f, 9.4f), new(-2.6f, 8.4f));
        // The mirror of the run before it. The two stop at x = -2.6 and x = 2.8, which leaves a
        // way 5.4 wide with its middle at 0.1, where the arch stands. At scale 1.05 the arch's
        // feet come to 2.835 on either side and so close up with the hedge ends.
        isle.Fence(i => thorns[i % 3], 2, new(2.8f, 8.4f), new(6.8f, 9.4f), new(9.8f, 12));
        isle.Put(Once("Thorn arch", Arch), 0.1f, 7.9f, 0, 1.05f);
        // StumpKeep is modelled with its gate towards +z, and the turn of 180 brings it round to
        // the path.
        isle.Put(Once("Stump keep", StumpKeep), 0, 18.7f, 180, 0.95f);
        // The cut face lies at 2.98 in the model, which is 2.83 at the keep's scale of 0.95; 2.85
        // puts the archer's feet just on it. Change the scale and this height has to follow.
        isle.Person(Figures.Hunter, -1.1f, 16.9f, 170, 0, "attack", 0.35f, 2.85f);
        isle.Brazier(-3.4f, 12.4f);
        isle.Brazier(3.4f, 12.4f);
        isle.Put(Forts.Standard, -4.7f, 13.6f, 180);
        isle.Put(Forts.Standard, 4.7f, 13.6f, 180);

        // Of the gaps, the one at z = -2.6 alone passes the test and gets the weaker 0.3; it lies
        // by the campfire.
        foreach (var (x, z, size) in Gaps)
            isle.Rays(x, z, size, z is < -2 and > -3 ? 0.3f : 0.46f);
        // Leaves and fireflies drift around the staged place. Null is not equal to true, so the
        // island without figures takes the values for the first hedge.
        isle.Puff(Falling, 0, 4.5f, atKeep == true ? 14 : -8);
        isle.Puff(Fireflies, 0, 1, atKeep == true ? 13 : -9);

        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-14, -14.4f, 1.1f), (-11, -17.8f, 0.8f), (12.4f, -15.8f, 1), (14.4f, -12.4f, 0.8f)])
            isle.Put(crags[(int)MathF.Abs(x) % 3], x, z, x * 40, size, -0.3f, onSea: true);
        isle.Put(Once("Fallen trunk", FallenTrunk), -6.9f, -15.3f, 14);
        isle.Put(Parts.Crates, 1.9f, -15.2f, 20);
        // The same x and z as PierDecks has in Land, so that the ground's deck and the visible
        // pier agree.
        isle.Pier(-2, -17.4f);
        isle.Put(Fleet.Longship, 3.2f, -19.6f, -10, 0.95f, onSea: true);
        // Null ends the work here; past this line isKeep is a plain bool.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            isle.Hero(0.2f, 12.4f, 6, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -1.7f, 11.3f, 10, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 1.7f, 11, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, 3.6f, 10.9f, -25, 0.5f);
            isle.Person(Figures.Archer, -0.6f, 6.5f, 5, 0.5f);
            isle.Person(Figures.Archer, 1.2f, 6.2f, 0, 0.5f);
            isle.Person(Figures.Raider, 0.9f, 13.8f, 190, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -1.9f, 13.2f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 3, 14.6f, 215, 0.5f);
            // Lies between the hero at (0.2, 12.4) and the raider at (0.9, 13.8), so it has to
            // move with them.
            isle.Clash(0.6f, 13.2f, 1);
            isle.Look(0, 13);
        }
        else
        {
            isle.Hero(-0.3f, -10.6f, 12, 0, "attackAxe", 0.3f);
            // Leaves and chips fly from where the axe lands. The hedge runs from (-1, -8.4) to
            // (3.4, -8.2), which puts it at about z = -8.3 for x = 0.5, the spot both puffs use.
            // Burst 0 with a Rate keeps them coming for as long as the scene stands.
            isle.Puff(Particles.Leaves with { Burst = 0, Rate = 26, Speed = (1.6f, 3.2f), Angle = 60, Size = (1.1f, 1.7f), Colors = [Green, Rust, Color.Hex("#A9B24A")] }, 0.5f, 1.5f, -8.3f);
            isle.Puff(Particles.WoodChips with { Burst = 0, Rate = 14, Colors = [Thorn.Shade(1.5f), Color.Hex("#F2D9B4")] }, 0.5f, 1.5f, -8.3f);
            isle.Person(Figures.Militia, 1.9f, -10.9f, -8, 0, "attack", 0.5f);
            isle.Person(Figures.Militia, -2.6f, -11.9f, 5, 0.5f);
            isle.Person(Figures.Archer, 1.2f, -13, 0, 0.5f);
            isle.Person(Figures.Guard, -1.2f, -13.8f, 0, 0.5f);
            isle.Person(Figures.Raider, -4.6f, -5.1f, 200);
            isle.Person(Figures.Raider, -3.4f, -3, 190);
            isle.Person(Figures.Hunter, 1.2f, -4.6f, 180, 0, "attack", 0.4f);
            isle.Look(-0.6f, -11.2f);
        }
    }

    /// <summary>Two stems as thick as trees that meet over the way.</summary>
    private static Shape Arch()
    {
        var arch = new Shape();
        foreach (var side in (int[])[-1, 1])
        {
            // Follows one stem from its foot at t = 0 to its tip at t = 1. The angle ends at 1.6,
            // slightly past a quarter turn (1.571), so the tip lies 0.08 beyond the middle at
            // height 2.9 and the two stems cross. The sideways bow is 0 at both ends and has
            // opposite signs on the two sides, which keeps them from being flat mirror images.
            Vector3 On(float t) => new(side * 2.7f * MathF.Cos(t * 1.6f), -0.2f + 3.1f * MathF.Sin(t * 1.6f), 0.35f * MathF.Sin(t * MathF.PI) * side);
            // Nine points, from 0.42 thick at the foot down to 0.18 at the tip.
            arch.Add(Tube(7, [.. Enumerable.Range(0, 9).Select(i => (On(i / 8f), 0.42f - 0.03f * i))]).Paint(Thorn.Shade(0.75f), Thorn.Shade(1.35f)));
            // A thinner shoot that winds about the stem: 1.4 radians a point over eight steps
            // makes nearly two turns.
            arch.Add(Tube(5, [.. Enumerable.Range(0, 9).Select(i => (On(i / 8f) + new Vector3(0.3f * MathF.Sin(i * 1.4f), 0.1f, 0.34f * MathF.Cos(i * 1.4f)), 0.14f))]).Paint(Thorn, Thorn.Shade(1.5f)));
            // Running from 1 to 8 over 9 leaves both the foot and the tip without a spike.
            for (var i = 1; i < 9; i++)
            {
                // Turned before it is moved, so the spike tilts about its own base and stays
                // rooted in the stem.
                arch.Add(Lathe(4, (0.13f, 0), (0, 0.66f)).Open(0, -1, 0).Turn(i % 2 == 0 ? 55 : -55, i * 65, 0).At(On(i / 9f)).Paint(Thorn.Shade(1.4f), Color.Hex("#F6DFBB")));
                // Tufts sit at i = 2, 4, 6 and 8: rust at 2 and 6, amber at 4 and 8.
                if (i % 2 == 0)
                    Tuft(arch, On(i / 9f) + new Vector3(side * 0.2f, 0.12f, 0.2f), 0.42f, i % 4 == 0 ? Amber : Rust, i);
            }
        }

        return arch;
    }

    /// <summary>A trunk that the last storm laid down, with mushrooms on it.</summary>
    private static Shape FallenTrunk() =>
    [
        Tube(9, (new(-2.3f, 0.42f, 0), 0.5f), (new(-0.8f, 0.45f, 0.1f), 0.44f), (new(1, 0.42f, 0), 0.38f), (new(2.4f, 0.4f, -0.2f), 0.32f)).Paint((point, normal) => normal.Y > 0.55f ? Moss : Bark.Shade(0.8f + 0.25f * point.Y)),
        Tube(9, (new(-2.42f, 0.42f, 0), 0.36f), (new(-2.3f, 0.42f, 0), 0.36f)).Paint(Color.Hex("#EDBE80")),
        Tube(5, (new(1, 0.6f, 0), 0.2f), (new(1.3f, 1.1f, 0.5f), 0.14f), (new(1.7f, 1.5f, 0.6f), 0.03f)).Paint(Bark),
        Mushrooms(Color.Hex("#E8452E"), 1).Scale(0.75f).At(-0.9f, 0.8f, 0.1f),
        Mushrooms(Color.Hex("#F0A24A"), 2).Scale(0.6f).At(0.4f, 0.75f, 0.05f),
    ];

    /// <summary>
    /// Adds a leafy clump to the caller's shape and returns nothing. The seed drives both the dents
    /// and the leaves, so differing seeds keep neighbouring tufts from looking alike.
    /// </summary>
    private static void Tuft(Shape shape, Vector3 place, float size, Color color, int seed)
    {
        // The lump is squashed, dented and painted around its own origin and moved last; moving it
        // first would make the scaling shift its place as well.
        shape.Add(Lump(size, fine: true).Scale(1.2f, 0.8f, 1.1f).Jitter(0.04f, seed).Smooth(180).Paint(color.Shade(0.55f), color).At(place));
        Wild.Leaves(shape, place, size, 18, seed, color.Shade(0.6f), color.Shade(1.12f), 0.3f, 0.2f);
    }

    /// <summary>The stump of a tree as wide as a house. Raiders have hollowed it out and built on it.</summary>
    private static Shape StumpKeep()
    {
        var bark = Color.Hex("#7D5748");
        var cut = Color.Hex("#EDBE80");
        // Factor on the radius for bark ridges, between 0.915 and 1.085. Both waves go round a
        // whole number of times, 9 and 5, so the values at -180 and 180 degrees agree and no seam
        // shows at the back. A fraction there would tear the trunk.
        static float Ridge(float angle) => 1 + 0.05f * MathF.Sin(angle * 9) + 0.035f * MathF.Sin(angle * 5 + 1);
        // The profile climbs the bark and folds in at the rim; its top is left open for the rings
        // made below. Warp scales X and Z alike, so a point keeps its angle and Paint finds the
        // same ridge again. Points above 2.8 also wave by 0.16, which makes the rim ragged. The
        // shade is height / 3 plus five times the ridge: at height 1.5, a ridge of 1.05 gives 0.75
        // and a groove of 0.95 gives 0.25.
        var trunk = Lathe(28, (5.2f, -0.5f), (4.4f, 0.25f), (3.85f, 1), (3.6f, 1.9f), (3.62f, 2.7f), (3.8f, 3.15f), (3.5f, 3.2f), (3.45f, 2.9f)).Open(0, 1, 0)
            .Warp(point => new Vector3(point.X * Ridge(MathF.Atan2(point.X, point.Z)), point.Y + (point.Y > 2.8f ? 0.16f * MathF.Sin(MathF.Atan2(point.X, point.Z) * 7) : 0), point.Z * Ridge(MathF.Atan2(point.X, point.Z))))
            .Smooth(28).Paint((point, _) => Color.Lerp(point.Y < 0.9f ? Color.Hex("#5C6238") : bark.Shade(0.7f), bark.Shade(1.15f),
                Math.Clamp(point.Y / 3 + 5 * (Ridge(MathF.Atan2(point.X, point.Z)) - 1), 0, 1)));
        var top = new Shape();
        // Growth rings from the rim inwards, each 0.62 wide and starting where the last one ends:
        // 3.75 to 3.13 first, 0.65 to 0.03 last. The floor of 0.02 keeps the inner radius above
        // zero should the count or the width grow.
        for (var ring = 0; ring < 6; ring++)
        {
            // A ring has no lid: its faces are made one by one.
            var (outer, inner) = (3.75f - ring * 0.62f, MathF.Max(0.02f, 3.75f - ring * 0.62f - 0.62f));
            var circle = new Shape();
            for (var i = 0; i < 24; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 24);
                // Points go in by pairs, so step i has its outer point at 2i and its inner one at
                // 2i + 1. The faces below count on this order.
                circle.Point(new(sin * outer, 2.98f, cos * outer));
                circle.Point(new(sin * inner, 2.98f, cos * inner));
            }

            // Joins each pair to the next. The remainder by 48, twice the 24 steps, closes the
            // circle: i = 23 takes points 46, 0, 1 and 47. A change in the number of steps has to
            // reach both loops and the 48.
            for (var i = 0; i < 24; i++)
                circle.Quad(i * 2, (i * 2 + 2) % 48, (i * 2 + 3) % 48, i * 2 + 1, 80);
            top.Add(circle.Paint(ring % 2 == 0 ? cut : cut.Shade(0.83f)));
        }

        var keep = new Shape { trunk, top };
        // Nine roots at 24, 63 and so on up to 336 degrees. That leaves 48 degrees free around 0,
        // the +z side where the gate opens.
        for (var root = 0; root < 9; root++)
        {
            var angle = 24 + root * 39f;
            if (angle > 340)
                continue;
            var reach = 2.4f + 0.9f * Chance.At(root, 1, 0, 5);
            // Laid out along +z and then turned about the trunk's middle. It starts at z = 3.3,
            // inside the bark, and ends at -0.3, under the ground, so neither end shows.
            keep.Add(Tube(7, (new(0, 1.5f, 3.3f), 0.5f), (new(0, 0.75f, 4.1f), 0.62f), (new(0.3f, 0.25f, 4.6f + reach * 0.35f), 0.48f), (new(0.7f, 0, 4.6f + reach * 0.7f), 0.3f), (new(0.9f, -0.3f, 4.6f + reach), 0.12f))
                .Paint(bark.Shade(0.7f), bark.Shade(1.12f)).Turn(angle));
        }

        // Splinters where the tree broke, at the back.
        for (var i = 0; i < 9; i++)
        {
            var tall = 1 + 1.3f * Chance.At(i, 2, 0, 6);
            // The fan spans -68 to 68 degrees about -z, opposite the gate. The foot at 2.9 lies
            // below the cut face at 2.98, so no gap shows beneath a splinter.
            keep.Add(Lathe(4, (0.55f, 0), (0.4f, tall * 0.5f), (0, tall)).Scale(1.1f, 1, 0.6f).Flat().At(0, 2.9f, -3.45f).Turn((i - 4) * 17).Paint(bark, cut));
        }

        // Pieces of the gate step forward in small amounts, with the glowing card at 4.32,
        // uprights at 4.36 and crossbars at 4.38. On one shared depth they would flicker through
        // each other. Repeat counts the first piece: seven stakes 0.45 apart run from -1.35 to
        // 1.35.
        keep.Add(new Shape
        {
            // The hall and two look-outs.
            Box(3.2f, 1.05f, 2.3f, 0.05f).At(0, 3, -0.9f).Paint(bark, cut.Shade(0.95f)),
            Roofs.HipRoof(3.2f, 1.3f, 2.3f, 0.42f, 3).At(0, 4.05f, -0.9f).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.5f).At(-0.95f, 3.25f, 0.26f).Repeat(3, 0.95f, 0, 0),
            Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(-0.45f, 5.25f, -0.9f).Repeat(2, 0.9f, 0, 0).Paint(Palette.Gold),
            new Shape
            {
                Lathe(9, (0.85f, 2.7f), (0.72f, 3.1f), (0.74f, 3.9f), (0.95f, 4.05f)).Paint(bark.Shade(0.8f), cut.Shade(0.9f)),
                Coverings.ConeRoof(1.08f, 1.4f, Palette.Crimson).Up(4),
                Parts.Slit(0.5f).At(0, 3.3f, 0.74f).Paint(Palette.Glass),
            }.At(2.55f, 0, 1.35f).BothSides(),
            Lathe(5, (0.2f, 2.9f), (0.19f, 3.5f), (0, 3.85f)).At(-1.35f, 0, 3.2f).Repeat(7, 0.45f, 0, 0).Paint((point, _) => point.Y > 3.45f ? cut : bark),
            // The gate between the roots.
            Extrude(Parts.Arch(1.35f, 2.45f), 1.1f).At(0, -0.1f, 3.75f).Paint(bark.Shade(0.75f), bark.Shade(1.3f)),
            Card(Parts.Arch(1.02f, 2.1f)).At(0, -0.1f, 4.32f).Paint(Color.Hex("#FFA24A"), Palette.DarkCrimson),
            Box(0.11f, 1.9f, 0.07f, 0).At(-0.66f, -0.1f, 4.36f).Repeat(4, 0.44f, 0, 0).Paint(Palette.Ink),
            Box(1.9f, 0.1f, 0.07f, 0).At(0, 0.5f, 4.38f).Repeat(2, 0, 0.65f, 0).Paint(Palette.Ink),
            Forts.Skull(1.25f).At(0, 2.2f, 4.35f),
            Parts.Banner(Palette.Crimson, 0.9f, 1.5f).At(0, 2.75f, 3.72f).Turn(33).BothSides(),
            Box(2.8f, 0.2f, 0.9f, 0.04f).At(0, -0.1f, 4.75f).Paint(cut.Shade(0.8f), cut),
        });
        // Mushrooms like steps on the bark.
        foreach (var (angle, y, size) in (ReadOnlySpan<(float, float, float)>)[(62, 1.1f, 0.75f), (70, 1.75f, 0.6f), (58, 2.3f, 0.45f), (-60, 1.3f, 0.7f), (-70, 1.95f, 0.55f), (-52, 2.45f, 0.4f), (95, 1.5f, 0.7f), (-98, 1.6f, 0.7f)])
        {
            // Painted before Scale, so the limit of 0.02 for the pale underside holds for all
            // sizes. The shelf is set at 3.75 from the middle, half sunk in the bark, and then
            // turned to its angle.
            keep.Add(Lathe(10, (0.35f, -0.16f), (1, 0), (0.92f, 0.14f), (0.4f, 0.26f), (0, 0.28f)).Smooth(60).Paint((point, _) => point.Y < 0.02f ? Color.Hex("#FFF0D4") : Color.Lerp(Color.Hex("#F08A3C"), Color.Hex("#FFC46A"), point.Y * 4))
                .Scale(size).At(0, y, 3.75f).Turn(angle));
        }

        foreach (var side in (int[])[-1, 1])
        {
            // A thorn stem that climbs round the stump on either side. It starts 28 degrees from
            // the gate and ends at 123, towards the back, while it rises from -0.1 to 3.2. The
            // distance from the middle shrinks from 4.15 to 3.6 by t = 0.5 and then stays, as the
            // trunk is widest at its foot.
            Vector3 Round(float t) => Vector3.Transform(new Vector3(0, -0.1f + 3.3f * t, 4.15f - 0.55f * MathF.Min(1, 2 * t)), Rotations.Euler(0, side * (28 + 95 * t), 0));
            keep.Add(Tube(6, [.. Enumerable.Range(0, 13).Select(i => (Round(i / 12f), 0.24f - 0.011f * i))]).Paint(Thorn.Shade(0.9f), Thorn.Shade(1.5f)));
            // Spikes stand on the eleven inner points, which leaves the buried foot bare and the
            // tip to the tuft below.
            for (var i = 1; i < 12; i++)
                keep.Add(Lathe(4, (0.09f, 0), (0, 0.46f)).Open(0, -1, 0).Turn(60, i * 95, 0).At(Round(i / 12f)).Paint(Thorn.Shade(1.5f), Color.Hex("#F6DFBB")));
            Tuft(keep, Round(1) + new Vector3(0, 0.15f, 0), 0.6f, Amber, 3);
            Tuft(keep, Round(0.86f) + new Vector3(0, 0.1f, 0.1f), 0.42f, Rust, 4);
            // The last three tufts have fixed places, mirrored by side, and do not follow Round;
            // they need moving by hand if the trunk changes.
            Tuft(keep, new Vector3(side * 3.3f, 3.3f, -1.2f), 0.7f, Rust, 5);
            Tuft(keep, new Vector3(side * 2.6f, 3.4f, -2.3f), 0.8f, Amber, 6);
            Tuft(keep, new Vector3(side * 3.9f, 0.4f, 3.5f), 0.55f, Moss, 7);
        }

        return keep;
    }
}
