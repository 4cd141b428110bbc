/*
 * Lays out one island and, if asked, one of two fights on it. Land turns the text map, the
 * colours, the ground covers and the keep's hill into a landscape on first use and keeps it; Build
 * puts an Isle over that landscape and fills it from the landing to the keep. The two share places
 * by number: the fires, the pier and the centre of the hill are written in both, so move them
 * together. Here the landing lies towards negative Z and the keep towards positive Z, which is why
 * buildings that look along Z are turned by 180 degrees to face the landing.
 */
using System.Numerics;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Scenes;
using static Content.Isles.Wild;

namespace Content.Isles;

/// <summary>Moss and heather under a lilac evening; a stake wall, a gate, a keep on its rock.</summary>
public static class GullRockIsle
{
    /// <summary>
    /// The top row is the keep's end and the sand at the bottom is the landing. The = signs draw
    /// the way between them; the gate, steps and pier in Build are placed by number to match it, so
    /// a new course here means moving those too.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,~~~~~~~~~~~~~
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
        ~~~~~~~,,,,,,,===,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,===,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,===,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~~..,,,,==,,,,..~~~~~~~~~
        ~~~~~~~~~....,===,....~~~~~~~~~~
        ~~~~~~~~~~....==.....~~~~~~~~~~~
        ~~~~~~~~~~~...==...~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color Low = Color.Hex("#6A628E");
    private static readonly Color High = Color.Hex("#A79DBE");
    private static readonly Color Moss = Color.Hex("#A9C25C");
    private static readonly Color Leaf = Color.Hex("#6F9A50");
    private static readonly Color Heather = Color.Hex("#C58BE0");

    /// <summary>
    /// The keep's rock. Its centre, (0, 16), is written again in Build where crags are set round
    /// the rim.
    /// </summary>
    private static readonly Hill Rise = new(0, 16, Top: 8.8f, Foot: 9.9f, Height: 2.4f) { Wobble = 0.6f, Ramps = [new(1.9f)] };

    /// <summary>
    /// Where light falls on the ground: first the campfire, then the keep's two braziers and the
    /// gate's two. Build puts the fires themselves with the same numbers, so a change on one side
    /// alone leaves a glow without a fire.
    /// </summary>
    private static readonly (float X, float Z)[] Fires = [(2, -1.2f), (-3.2f, 12.4f), (3.2f, 12.4f), (-4.7f, -8.1f), (0.7f, -8.1f)];

    /// <summary>
    /// The sun stands towards negative X and negative Z, about 37 degrees up: 0.85 against a level
    /// length of 1.14.
    /// </summary>
    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-1, 0.85f, -0.55f),
        Sun = "#FFE0AE",
        SkyLight = "#BBA8FA",
        GroundLight = "#C7A9A0",
        Shade = "#6A55E0",
        Fog = "#DCC3EC",
        SkyTop = "#8E8FD0",
        Shallow = "#A6C8F2",
        Deep = "#6E74D4",
        Foam = "#FFF4FA",
    };

    /// <summary>
    /// Built on the first read and then shared by later calls of Build. A cover's Where gives a
    /// different value by place: the taller grass gets 0.55 beside the path or near the edge of the
    /// grass and 0.03 elsewhere, which keeps it to the borders. The decks take the same -2 and
    /// -17.4 as the pier in Build.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#9CBF58"),
        DarkGrass = Color.Hex("#77A454"),
        Path = Color.Hex("#DDBBA2"),
        Sand = Color.Hex("#EBD8BE"),
        Rock = Color.Hex("#8C82AA"),
        SeaBed = Color.Hex("#7C8FC8"),
        Decks = [.. Isle.PierDecks(-2, -17.4f)],
        Lights = [.. Fires.Select(fire => new GroundLight(new Vector2(fire.X, fire.Z), 3.6f, new Color(1.45f, 1.1f, 0.7f), 0.8f))],
        Covers =
        [
            new GroundCover(Grass(Leaf.Shade(0.9f), Color.Hex("#C4DC78"), 0.4f, 5, 34), Ground.Grass, 5),
            new GroundCover(Grass(Leaf.Shade(0.9f), Color.Hex("#C4DC78"), 0.5f, 7, 40), Ground.Grass, 6)
                { Where = static (land, point) => land.PathLine(point) > -0.55f || land.GrassLine(point) < 0.6f ? 0.55f : 0.03f },
            new GroundCover(Bed(Heather, Color.Hex("#F3D6FF"), Leaf, 11, 1.15f, 0.3f), Ground.Grass, 0.8f)
                { Where = static (land, point) => Noise.At(point, 5, 77) > 0.1f ? 0.7f : 0.04f },
            new GroundCover(Bed(Color.Hex("#FFF0C9"), Palette.Gold, Leaf, 7, 1.1f), Ground.Grass, 0.3f),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 0.35f) { Where = static (land, point) => land.PathLine(point) > -0.6f ? 1 : 0.15f },
            new GroundCover(Pebbles(Low, High), Ground.Sand, 0.9f),
            new GroundCover(Ripples(Color.Hex("#DFC7A6")), Ground.Sand, 1.5f) { Turn = 24, Where = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f ? 0.8f : 0, Spread = 0.35f },
            new GroundCover(Driftwood.Shells(), Ground.Sand, 0.7f),
            new GroundCover(Forts.Arrows(), Ground.Sand, 0.14f) { HasOwnLight = true },
            new GroundCover(Forts.Arrows(), Ground.Path, 0.08f) { HasOwnLight = true },
            new GroundCover(Grass(Color.Hex("#9DA866"), Color.Hex("#E6DC9A"), 0.6f, 8, 45), Ground.Sand, 2)
                { Where = static (land, point) => land.GrassLine(point) > -0.9f ? 0.6f : 0.04f },
            new GroundCover(Slab(Color.Hex("#D3BCC0"), 0.42f, 3), Ground.Path, 2.6f),
            new GroundCover(Slab(Color.Hex("#C8AEB4"), 0.26f, 5), Ground.Path, 3),
        ],
    }, Rise);

    /// <summary>
    /// With null only the scenery is built. True adds the fight before the keep, false the advance
    /// from the landing to the gate.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // A few variants of each kind, made once here and handed round by the loops and lists
        // below. The number i is in both the name and the shape's arguments, so the variants have
        // separate names.
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Gull crag {i}", () => Crag(2.9f, Low, High, Moss, i + 3)))];
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Gull boulders {i}", () => Boulders(1, Low, High, Moss, i + 2)))];
        Mesh[] pines = [.. Enumerable.Range(0, 2).Select(i => Once($"Gull pine {i}", () =>
            Conifer(Color.Hex("#2F6B5C"), Color.Hex("#7FC07A"), Color.Hex("#7D5646"), i, 4, 5)))];
        var bush = Once("Gull bush", () => Bush(Color.Hex("#5E8E4C"), Color.Hex("#B5D268"), 2));
        var heath = Once("Gull heath", () => Bush(Color.Hex("#6E8A52"), Color.Hex("#A88BD0"), 5, Color.Hex("#F0C6FF")));

        // The rim of the keep's rock.
        for (var i = 0; i < 54; i++)
        {
            // Steps of 360 / 54, about 6.7 degrees. Sine goes to X and cosine to Z, so the round
            // starts at the back of the rock, away from the landing.
            var angle = i * MathF.Tau / 54;
            var way = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            var rim = 8f;
            // The hill's edge wobbles, so it is searched for: from 8 outwards in steps of 0.1
            // until the point lies far enough outside. The limit of 12 ends the search if that
            // never happens.
            while (Rise.Inside(new Vector2(0, 16) + way * rim) > -0.55f && rim < 12)
                rim += 0.1f;
            var place = new Vector2(0, 16) + way * rim;
            // Keeps the front open for the way up, less than 3 from the middle line and before z
            // 15, and skips places in water. The crags behind the keep are not affected by the
            // first test.
            if (MathF.Abs(place.X) < 3 && place.Y < 15 || isle.IsWet(place))
                continue;
            // Shape and size run in cycles of four and three, so a pairing returns only after
            // twelve crags. Sizes are 0.72, 0.92 and 1.12, and the crags are sunk by 0.35 to sit
            // in the slope.
            isle.Put(crags[i % 4], place.X, place.Y, i * 71, 0.72f + 0.2f * (i % 3), -0.35f);
        }

        isle.Hem(crags, 0, 2.85f, 3.2f, 8.4f, 0.46f);

        // The first wall with its gate.
        isle.Put(Forts.Gatehouse, -2, -6.2f, 180);
        // Pieces are 2.2 long, as Wall is made. The fences begin at x -6.1 and 2.1 because the
        // gatehouse stands at -2 and its decks reach 4.1 to either side; move the gate and these
        // ends move with it.
        isle.Fence(Forts.Wall, 2.2f, new(-6.1f, -6.2f), new(-10.5f, -5.6f), new(-14.2f, -3.4f));
        isle.Fence(Forts.Wall, 2.2f, new(2.1f, -6.2f), new(8.6f, -6.4f), new(13, -4.4f));
        isle.Put(Forts.Watchtower, 9, -3.6f, 180);
        // The 2.5 is the top of the watchtower's deck, 2.3 plus its thickness of 0.2.
        isle.Person(Figures.Hunter, 9, -3.7f, 200, 0, "attack", 0.9f, 2.5f);
        isle.Put(Forts.Standard, -6.2f, -7.9f, 180);
        isle.Put(Forts.Standard, 2.2f, -7.9f, 180);
        // The gate's two braziers, at the last two places in Fires.
        isle.Brazier(-4.7f, -8.1f);
        isle.Brazier(0.7f, -8.1f);

        // The camp behind it.
        isle.Campfire(2, -1.2f);
        isle.Put(Forts.Tent(0), 5.4f, -0.4f, 215, 1.1f);
        isle.Put(Forts.Tent(1), 3.6f, 2.6f, 190);
        isle.Put(Forts.Tent(0), -9, -1, 150, 1.1f);
        isle.Put(Forts.Tent(1), -10.4f, 6, 130);
        isle.Put(Forts.Rack, -7.3f, 5, 160);
        isle.Put(Forts.Stores, 9.6f, 5.4f, 200);
        isle.Put(Forts.Totem, -5.4f, 3.6f, 170);

        // The keep.
        isle.Put(Forts.Keep("Gull Rock", Color.Hex("#8A7DA4"), Palette.Crimson, Palette.Glass), 0, 19, 180, 0.95f);
        isle.Brazier(-3.2f, 12.4f);
        isle.Brazier(3.2f, 12.4f);
        // These stand about 7.9 from the hill's centre, inside its top radius of 8.8, and so flank
        // the head of the ramp.
        isle.Put(Forts.Standard, -3.4f, 8.9f, 180);
        isle.Put(Forts.Standard, 3.4f, 8.9f, 180);
        // Six logs from z 2.9 to 6.9 lead up the slope. They are 3.6 wide and fit the gap left in
        // the rim.
        for (var i = 0; i < 6; i++)
            isle.Put(Forts.Step(3.6f), 0, 2.9f + i * 0.8f);

        // Few trees, in company, at the sides.
        isle.Grow(pines, 1.15f, ["#FFFFFF", "#FFF3C8", "#D8E6FF"], Surfaces.Leafy, (-13, -8.8f), (-11, -9.4f), (12.4f, -8.4f), (13.9f, -10),
            (-14, 1.5f), (-15, 4), (-13.6f, 8.6f), (13.5f, 2), (15.4f, 4.4f), (12.6f, 8.2f), (14.8f, 8.6f), (-12, 11.5f), (12.4f, 12));
        isle.Grow(stones, 1, null, null, (-13.9f, -11.4f), (8, -10.9f), (-10.4f, -11.6f), (14.8f, -6.4f), (-6.6f, 7.9f), (7, 8.2f), (11.4f, 0.4f), (-12.2f, 0.4f));
        isle.Grow([bush, heath], 1, null, null, (-9, -7.9f), (6.6f, -8.2f), (10, -9.4f), (-12.4f, -6.6f), (3.6f, -11.8f), (-5.6f, -11.2f),
            (-4.6f, 7.2f), (4.8f, 7.4f), (-9.8f, 8.6f), (9.4f, 8.8f), (-7, 0.2f), (6, -1.4f));

        // Rocks in the surf, and the gulls that gave the island its name.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-16.5f, -14, 1.4f), (-18.6f, -11.8f, 0.9f), (14.5f, -15.6f, 1.5f), (16.6f, -13, 0.9f), (11.2f, -18.6f, 0.7f), (-13, -18, 0.7f)])
        {
            // The six rocks share one shape; size and a turn taken from x make them differ.
            isle.Put(Once("Gull stack", () => Crag(2.2f, Low, High, Color.Hex("#FBF6FF"), 21, 6)), x, z, x * 40, size, -0.1f, onSea: true);
        }

        // These two gulls have the places of the two largest rocks above and are raised to their
        // tops, so move or resize rock and bird together.
        isle.Put(Gull(false), -16.5f, -14, 150, 1.5f, 2.95f, onSea: true);
        isle.Put(Gull(false), 14.5f, -15.6f, 200, 1.5f, 3.15f, onSea: true);
        // No rock lies under these three; they hang at 3.2 to 4.2 and are rolled to one side as if
        // banking.
        isle.Put(Gull(true), -9.5f, -13.5f, 60, 1.3f, 3.2f, tilt: new(0, 0, 14));
        isle.Put(Gull(true), 8.6f, -14.6f, 300, 1.3f, 3.6f, tilt: new(0, 0, -16));
        isle.Put(Gull(true), 11.6f, -12.6f, 320, 1.3f, 4.2f, tilt: new(0, 0, -10));

        // The landing.
        isle.Pier(-2, -17.4f);
        isle.Put(Fleet.Longship, -6.9f, -20, 10, 0.95f, onSea: true);
        isle.Put(Parts.Crates, 3.4f, -15.6f, 20);
        // The roll about Z lays a beached boat over on its side, and the lift of 0.1 goes with it.
        isle.Put(Forts.Rowboat(0), -8.4f, -14.6f, 118, 1.1f, 0.1f, tilt: new(0, 0, 14));
        isle.Put(Forts.Rowboat(1), 8, -14.4f, 60, 1.1f, 0.1f, tilt: new(0, 0, -10));
        isle.Put(Forts.Spikes, 5.2f, -10.4f, 40, 0.9f);
        isle.Put(Forts.Spikes, -8.2f, -10.2f, -38, 0.9f);

        // Corners where three grounds meet need something to stand on them.
        isle.Put(bush, -4.6f, -14.2f, 30, 0.85f);
        isle.Put(stones[1], 2.4f, -12.9f, 80, 0.6f);
        // Leaves before any figure is added; past this point isKeep is a plain bool.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            // The hero's side faces the keep, with turns near 0, and the raiders face back, with
            // turns nearer 180.
            isle.Hero(0.2f, 12.3f, 6, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -1.7f, 11.2f, 10, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 2.2f, 11.2f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -0.2f, 9.4f, 0, 0.5f);
            isle.Person(Figures.Archer, -2, 8.2f, 12, 0, "attack", 0.3f);
            isle.Person(Figures.Archer, 1.9f, 7.9f, -5, 0, "attack", 0.5f);
            isle.Person(Figures.Raider, 0.9f, 13.7f, 190, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -1.9f, 13.1f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 3.1f, 14.2f, 215, 0.5f);
            isle.Person(Figures.Hunter, -4.2f, 14.6f, 150, 0, "attack", 0.3f);
            // A clash lies midway between two fighters: this one between the hero at (0.2, 12.3)
            // and the raider at (0.9, 13.7), the next between a militiaman and the other raider.
            // Move them together.
            isle.Clash(0.6f, 13.1f, 1);
            isle.Clash(-1.8f, 12.2f, 0.9f);
            // An arrow's ends are the places of its archer and its target, here an Archer and the
            // Hunter. The third flies back from the Hunter to a militiaman and has a red of its
            // own.
            isle.Arrow(new(-2, 1, 8.2f), new(-4.2f, 1, 14.6f), 0.6f);
            isle.Arrow(new(1.9f, 1, 7.9f), new(3.1f, 1.2f, 14.2f), 0.45f);
            isle.Arrow(new(-4.2f, 1, 14.6f), new(-1.7f, 1, 11.2f), 0.5f, "#E7574C");
            isle.Look(0, 13);
        }
        else
        {
            // The party comes up from the pier towards the gate at z -6.2. Two raiders wait
            // outside it, the Brute fills the gateway, and one more is still by the campfire.
            isle.Hero(-0.9f, -12.6f, -8, 0.5f);
            isle.Person(Figures.Militia, -2.8f, -13.6f, -8, 0.5f);
            isle.Person(Figures.Militia, 1.2f, -13.8f, -5, 0.5f);
            isle.Person(Figures.Archer, -2, -15.3f, -8, 0.5f);
            isle.Person(Figures.Guard, 0.2f, -15.6f, -5, 0.5f);
            isle.Person(Figures.Raider, -3, -8.9f, 170);
            isle.Person(Figures.Raider, -0.9f, -8.6f, 185);
            isle.Person(Figures.Brute, -2, -5.9f, 180, 0.5f);
            isle.Person(Figures.Raider, 0.4f, -2.2f, 120);
            isle.Look(-0.9f, -12.9f);
        }
    }
}
