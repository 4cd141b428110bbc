/*
 * Builds an island in two passes: CreateLandscape makes the ground from the map, paths, decks,
 * lights and plant covers, and Furnish puts models, camps, barriers and effects on it. Both passes
 * read the same static arrays, so a deck and the caps drawn over it, or a giant mushroom and its
 * glow, share one position. Furnish hands the raiders to Defend and the vegetation to Plant. Two
 * routes lead north over the water: the wide crossing behind a hedge, and the hero's detour over
 * the islet behind a blockade. North is towards higher z, which a Vector2 holds in Y.
 */
using Content.Effects;
using Content.Levels;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;

namespace Content.Islands;

/// <summary>Giant mushrooms around a glowing lagoon. Flat mushroom caps lead over it, and puffballs block the path.</summary>
internal sealed class Sporewood() : Island("island_15")
{
    /// <summary>
    /// The top row is the northern end. Five rows without a land bridge separate the keep's land
    /// from the beach, and the small block at the left of the last three is the islet where
    /// PathToIslet ends and PathFromIslet starts. Units therefore depend on the decks from
    /// CreateLandscape, and moving a shore here means moving the ends of those paths too.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,;;;,,,~~~~~~
        ~~~~~~~,,;;;,,,,,,,,,,,,,,~~~~~~
        ~~~~~~,,;;;;,,,,,,,,,,,,,,,~~~~~
        ~~~~~~,,,;;,,,,,,,,,,,,,,,,~~~~~
        ~~~~~~,,,,,,,,,,,,,,;;;;,,,~~~~~
        ~~~~~~~,,,,,,,,,,,,,,;;;,,,~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~,,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~,,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~,,,~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~,;;;,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,;;;,,,,,,;;;,,,~~~~~~~~
        ~~~~~~~~~,,,,,,,,,;;;,,~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Path over the lagoon, on mushroom caps that are wide enough for a squad.</summary>
    private static readonly Vector2[] Crossing = [new(-1.6f, -6), new(1.8f, -2.6f), new(-0.6f, 1.2f), new(1.4f, 5)];

    /// <summary>Paths for the hero alone: to the islet with the treasure, and from there behind the raiders.</summary>
    private static readonly Vector2[] PathToIslet = [new(-8.6f, -8.8f), new(-10.4f, -5.4f)];

    /// <summary>
    /// Starts 4.8 north of the end of PathToIslet, so the hero walks over the islet itself in
    /// between. Joining the two arrays would lead the caps across that land. The last point, at z
    /// 5.6, is already north of the last barricade at 4.6.
    /// </summary>
    private static readonly Vector2[] PathFromIslet = [new(-10.4f, -0.6f), new(-8.8f, 2.4f), new(-9.4f, 5.6f)];

    /// <summary>
    /// Leads from the pier to just before the first cap of Crossing at (-1.6, -6). The 1.9 is also
    /// used for Trail and the crossing decks, so the route keeps one width across the water.
    /// </summary>
    private static readonly CurvedPath BeachPath = new(1.9f, new(-4, -17), new(-4.4f, -13), new(-2.6f, -9), new(-1.8f, -6.6f));

    /// <summary>
    /// Continues where Crossing ends, at (1.4, 5), and passes the gate on its way up the keep's
    /// hill.
    /// </summary>
    private static readonly CurvedPath Trail = new(1.9f, new(1.2f, 4.6f), new(2.6f, 7.4f), new(0, 10), new(0.6f, 13), new(2, 17));

    /// <summary>Kinds of giant mushrooms.</summary>
    private static readonly (float Height, float Radius, bool IsTeal)[] GiantKinds =
        [(5.2f, 2.9f, false), (4.2f, 2.3f, true), (3.2f, 1.9f, false), (5, 2.5f, true)];

    /// <summary>
    /// Kind is an index into GiantKinds, so it has to be 0 to 3. Another value throws in
    /// CreateLandscape, which looks up the light colour, and again in Plant. Size scales the placed
    /// model but not its light, since CreateLight doesn't receive it.
    /// </summary>
    private static readonly (float X, float Z, int Kind, float Size)[] Giants =
    [
        (-14, -11.4f, 0, 1.05f), (12.4f, -9.8f, 1, 1.05f), (-12.6f, 8, 3, 1), (13.6f, 8.2f, 0, 1), (-8.4f, 9.4f, 2, 0.9f),
        (-13, 13.6f, 0, 1), (15.6f, 13, 1, 1.1f), (-9, 17.6f, 1, 1.15f), (14, 18.4f, 3, 1.1f), (-15.4f, 18, 3, 1.1f),
        (-8.6f, 23.6f, 0, 1.1f), (11.6f, 23.8f, 2, 1.4f), (-12.8f, -1.4f, 2, 0.7f),
    ];

    private static readonly (float X, float Z)[] SmallMushrooms =
    [
        (-12, -13.4f), (-10.8f, -10.4f), (4.6f, -7.4f), (9.4f, -7.8f), (-6.4f, -7.6f),
        (-7, 5.8f), (10.8f, 6.2f), (-10.6f, 10.6f), (12.4f, 11), (-6.2f, 14.6f), (10.6f, 15.4f),
        (-11, 20.6f), (13.4f, 21.4f), (-14.8f, 10.6f), (16.2f, 16),
    ];

    private static readonly Color Moss = Color.Hex("#3FA08E");
    private static readonly Color DeepMoss = Color.Hex("#1E5C6E");

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 0.95f, -0.4f),
        Sun = Color.Hex("#FFD2E6"),
        SkyLight = Color.Hex("#7FB2EA"),
        GroundLight = Color.Hex("#6A8CC4"),
        Shade = Color.Hex("#3324AC"),
        Fog = Color.Hex("#3E7CA8"),
        Lamps = Color.Hex("#A08070"),
        FogStart = 16,
        FogEnd = 130,
        SkyTop = Color.Hex("#34508C"),
        Shallow = Color.Hex("#5CF0D4"),
        Deep = Color.Hex("#17587E"),
        Foam = Color.Hex("#DCFFF4"),
    };

    /// <summary>
    /// Close to Grass and Sand in CreateLandscape, but held separately, so a new ground colour has
    /// to be set in both places.
    /// </summary>
    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#3E9E94"), Color.Hex("#C9A8DC"));

    public override Vector2 Landing => new(-4, -21);

    public override Color GoodsTint => Color.Hex("#B48CD8");

    /// <summary>
    /// Just south of the hilltop, whose edge is at z 19 - 6 = 13. The last camp and its braziers at
    /// x 2 ± 3.2 are placed around this point with their own numbers, so they have to move with it.
    /// </summary>
    public override Vector2 Gate => new(2, 12.6f);

    public override Mesh KeepModel => Once("Spore keep", SporeKeeps.SporeKeep);

    /// <summary>
    /// The pier's position has to equal the one in Furnish, or the model and its walkable deck come
    /// apart. Zipping Crossing with itself shifted by one pairs neighbours, so four points give
    /// three decks. The free area of radius 5 keeps the middle of the hilltop, which has radius 6,
    /// clear for the keep. The hill needs no ramp, since it rises only 0.7 over 6 units.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#3E9C90"),
        DarkGrass = Color.Hex("#2B7484"),
        Path = Color.Hex("#D6B8DE"),
        Sand = Color.Hex("#BBA0DA"),
        Rock = Color.Hex("#5C4E94"),
        SeaBed = Color.Hex("#3A9CAC"),
        SandWidth = 1.2f,
        Seed = 15,
        PathWobble = 0.24f,
        CurvedPaths = [BeachPath, Trail],
        // The keep.
        FreeAreas = [.. SignAreas, new Vector3(2, 19, 5)],
        Decks =
        [
            .. Piers.Decks(-4, -17.4f), .. SeaWays.Decks(PathToIslet), .. SeaWays.Decks(PathFromIslet),
            .. Crossing.Zip(Crossing.Skip(1), CreateCrossingDeck),
        ],
        Lights = [.. Giants.Select(static giant => CreateLight(new Vector2(giant.X, giant.Z), GiantKinds[giant.Kind].IsTeal))],
        Covers =
        [
            new(Grass(DeepMoss, Color.Hex("#7CE8C4"), 0.42f, 6, 38), Ground.Grass, 3.5f),
            GroundCovers.AtEdges(Grass(DeepMoss, Color.Hex("#A6F4D0"), 0.58f, 8, 46), 6),
            GroundCovers.AwayFromPaths(Rosette(DeepMoss, Color.Hex("#58CDBE"), 0.85f, 7), 1, 1.4f),
            new(Mushrooms(Fungi.Magenta, 1), Ground.Grass, 0.5f) { SizeVariation = 0.35f },
            new(Mushrooms(Fungi.Teal, 2), Ground.Grass, 0.5f) { SizeVariation = 0.35f },
            new(Cushion(DeepMoss, Moss), Ground.Grass, 0.7f),
            new(Bed(Color.Hex("#9CFFF0"), Color.Hex("#FFFFFF"), DeepMoss, 9, 1.1f), Ground.Grass, 0.7f),
            new(Bed(Color.Hex("#FF9CD8"), Color.Hex("#FFF3B8"), DeepMoss, 8, 1.1f), Ground.Grass, 0.6f),
            new(Pebbles(Color.Hex("#5C4E94"), Color.Hex("#B8A4DC")), Ground.Sand, 1.6f),
            .. GroundCovers.Slabs("#C4A4D2", "#E2C8E4"),
        ],
    }, new Hill(2, 19, Top: 6, Foot: 12, Height: 0.7f));

    /// <summary>Returns the surface between two mushroom caps. It extends beyond both, so that the surfaces overlap.</summary>
    private static Deck CreateCrossingDeck(Vector2 from, Vector2 to)
    {
        // Neighbouring points have to differ, because normalizing a zero vector gives NaN. From
        // (-1.6, -6) to (1.8, -2.6) the overlap is about (1.13, 1.13), so a gap of 4.8 gets a deck
        // 8 long.
        var overlap = Vector2.Normalize(to - from) * 1.6f;
        return new Deck(from - overlap, to + overlap, 1.9f) { Level = Ice.Top };
    }

    /// <summary>Returns the light of a giant mushroom on the ground.</summary>
    private static GroundLight CreateLight(Vector2 position, bool isTeal) =>
        new(position, 4.6f, isTeal ? new Color(0.9f, 1.5f, 1.45f) : new Color(1.65f, 1.05f, 1.5f), 0.85f);

    protected override void Furnish(IslandBuilder level)
    {
        // The caps follow the same arrays as the decks, so what is drawn and what carries units
        // agree. The wide crossing gets 3 where the hero's paths get 1.
        level.AddCapWay(3, Crossing);
        level.AddCapWay(1, PathToIslet);
        level.AddCapWay(1, PathFromIslet);
        Defend(level);
        Plant(level);
        level.AddTreasure(new(-11.9f, -4.2f), new(-12.2f, -2.4f));
        level.AddCamp(-9.8f, -1, "D");
        level.AddWeaponStand(5.6f, -10.4f);
        level.AddRecruits("SoldierArcher3", 3, 9, -12.6f, muster: new(3.4f, -13));
        level.AddCampfire(11.2f, -12.8f);
        level.AddHarvestables("Shoal", (-8.2f, -4), (6, -5));
        level.AddChest(-13, 10.6f);
        level.AddPier(-4, -17.4f);
        level.MoorShip(Fleet.Longship, 2.2f, -20.6f, -10);
    }

    private static void Defend(IslandBuilder level)
    {
        // Stands at the exact middle of the two points of PathToIslet, and 152 degrees sets it
        // across the line between them. It is created first because the hedge on the beach path
        // takes it as an argument.
        var blockade = level.AddBlockade(-9.5f, -7.1f, 152, 0.7f);
        level.AddHedge(Once("Puffballs", Fungi.Puffballs), -2.2f, -7.7f, 195, Fungi.Shreds, blockade);
        level.AddCamp(0.6f, 1.8f, "BRR");
        level.AddLastBarricade(1.2f, 4.6f, 208, 1.15f);
        level.AddTower(SporeKeeps.Tower, -4.6f, 7.4f, 180, 2.8f);
        level.AddTower(SporeKeeps.Tower, 7.6f, 7, 180, 2.8f);
        level.AddCamp(2.4f, 7.8f, "RRH");

        level.AddCampfire(-5.2f, 11.4f);
        level.AddTent(0, -8, 12.6f, 150);
        level.AddCamp(-3.2f, 11, "RRH");
        level.AddTent(1, 10, 11.6f, 215);
        level.Put(CampGear.Stores, 11.4f, 8.6f, 210);
        level.AddCamp(7.2f, 10.6f, "RRH");

        // Stands at the gate, with the braziers on both sides and the keep behind it.
        level.AddCamp(2, 12.8f, "BRRRRHH");
        level.AddBrazier(-1.2f, 13.6f);
        level.AddBrazier(5.2f, 13.6f);
        level.AddKeep(2, 20.4f);
    }

    private static void Plant(IslandBuilder level)
    {
        // Model inputs come from the kind alone, and the kind is part of both names, so giants of
        // one kind ask for the same mesh under the same name. Anything that differs between single
        // giants, such as size, belongs in the Put call instead.
        foreach (var (x, z, kind, size) in Giants)
        {
            var (height, radius, isTeal) = GiantKinds[kind];
            var (low, high) = isTeal ? (Fungi.DarkTeal, Fungi.Teal) : (Fungi.DarkMagenta, Fungi.Magenta);
            var model = Once($"Giant mushroom {kind}",
                () => Fungi.Giant(low, high, kind, height, radius, 0.2f + 0.08f * radius));
            var spots = Once($"Giant mushroom spots {kind}",
                () => Fungi.GiantSpots(Color.Hex(isTeal ? "#D8FFF0" : "#FFEFB4"), kind, height, radius), Finish.Bright);
            // Turning by x * 40 gives giants of one kind different sides without another column in
            // the table: x -14 gives -560 degrees, which is the same as 160. The spots are
            // attached to the placed mushroom, so they follow its position, turn and size.
            LevelBuilder.AddLights(level.Put(model, x, z, x * 40, size), spots);
        }

        // Even indices are magenta and odd ones teal, so the four variants are two of each colour,
        // and i + 1 gives each its own shape number from 1 to 4.
        var sprouts = Several(4, "Sprout", static i => i % 2 == 0
            ? Fungi.Sprouts(Fungi.DarkMagenta, Fungi.Magenta, i + 1)
            : Fungi.Sprouts(Fungi.DarkTeal, Fungi.Teal, i + 1));
        level.Scatter(sprouts, 1, SmallMushrooms);

        // The with expression makes a copy, so the shared Fireflies effect keeps its own colours
        // and rate. One swarm is over the beach and one over the keep's land.
        var fireflies = WildEffects.Fireflies with { Colors = [Color.Hex("#FFC4F0"), Color.Hex("#A8FFE8")], Rate = 30 };
        level.AddEffect(fireflies, 0, 1, -9);
        level.AddEffect(fireflies, 0, 1, 11);
    }
}
