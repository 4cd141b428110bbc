/*
 * Builds an island with two mirrored hills between the pier in the south and the keep in the
 * north. CreateLandscape shapes the ground from Map, the hills and the curved paths, and Furnish
 * then puts the models on it through AddHills, Defend and Plant. Hills and paths are static fields
 * that both steps read, but many literal positions repeat the same places and have to be changed
 * by hand. The visit decides what lies between the hills: first a bridge, later planks in the
 * water with a blockade and a treasure.
 */
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>
/// Two hills with heather at noon, with a bridge between them. The path forks, and both branches meet in front of the keep.
/// </summary>
internal sealed class TheTwins() : Island("island_04")
{
    /// <summary>
    /// The top row is the north: the keep at y 19.6 stands on the grass there, and the pier at y
    /// -17.6 starts near the sand at the bottom. The two patches of ; lie under the hills. No path
    /// is drawn here, since it comes from CurvedPaths in CreateLandscape.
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

    private static readonly Color RockLow = Brothers.Low;
    private static readonly Color RockHigh = Brothers.High;
    private static readonly Color RockCap = Color.Hex("#D3A6EA");
    private static readonly Color Leaf = Color.Hex("#6A9A4C");
    private static readonly Color Gorse = Color.Hex("#FFD23C");

    private static readonly Hill WestHill = CreateHill(-9.6f);
    private static readonly Hill EastHill = CreateHill(9.6f);

    /// <summary>
    /// Planks in the water between the hills, on the second visit, when the bridge has collapsed. They lead the hero from the
    /// north to a treasure.
    /// </summary>
    private static readonly Vector2[] PlankPath = [new(0, 7), new(0, -5.2f)];

    /// <summary>
    /// This branch also carries the shared parts of the way, from (0, -17) at the pier to (0, 18)
    /// at the keep. EastPath holds just its own stretch, from the fork at (0, -15) to (1.6, 13). If
    /// the fork or the meeting point moves, both lists have to change.
    /// </summary>
    private static readonly CurvedPath WestPath = new(1.9f, new(0, -17), new(0, -15), new(-4.2f, -13.7f), new(-8.4f, -12),
        new(-9.6f, -9), new(-9.6f, -3), new(-9, 2), new(-9.6f, 8), new(-6.4f, 11.4f), new(-1.6f, 13), new(0, 15),
        new(0, 18));

    private static readonly CurvedPath EastPath = new(1.9f, new(0, -15), new(4.2f, -13.7f), new(8.4f, -12), new(9.6f, -9),
        new(9.6f, 0), new(9.6f, 8), new(6.4f, 11.4f), new(1.6f, 13));

    /// <summary>
    /// The sun stands high in the south-west: 1.5 up against about 0.74 along the ground is an
    /// angle of roughly 64 degrees, which keeps shadows short.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.55f, 1.5f, -0.5f),
        Sun = Color.Hex("#FFF2D4"),
        SkyLight = Color.Hex("#B4C6FA"),
        GroundLight = Color.Hex("#E2C6C0"),
        Shade = Color.Hex("#5347D8"),
        Fog = Color.Hex("#D2EAFA"),
        SkyTop = Color.Hex("#5CB4F0"),
        Shallow = Color.Hex("#74E6EC"),
        Deep = Color.Hex("#1E84D6"),
        Foam = Color.Hex("#FFFFFF"),
    };

    protected override Season? SecondSeason => Seasons.Autumn;

    public override Vector2 Landing => new(0, -21);

    public override Vector2 Muster => new(0, -16.2f);

    public override SquadPositions SquadPositions => SquadPositions.Beside(new(0, -13.9f)) with
    {
        Archers = new(2.2f, -12.6f),
        Knights = new(-2.8f, -10.7f),
    };

    public override Vector2 Ballista => new(6.4f, -16.2f);

    public override Vector2 BallistaStand => new(-2.9f, -0.2f);

    public override Vector2 Gate => new(0, 14.8f);

    public override Mesh KeepModel => Once("Face keep", FaceKeeps.FaceKeep);

    public override IReadOnlyList<Vector2> Branches => [new(-9.6f, 0), new(9.6f, 0)];

    /// <summary>
    /// The deck of the bridge runs along y -3, where AddHills puts the bridge model, and it exists
    /// only while Season is null. AddHills asks IsSecondVisit for the same choice, and both answers
    /// have to agree, or the bridge would have no floor. In FreeAreas, the tents, the tower and the
    /// campfires repeat positions from Defend, such as (-12.4, 1.6), so the two change together.
    /// The white flowers need a distance below -0.2, which leaves a strip of 0.2 around the dark
    /// grass without them.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#A3CB62"),
        DarkGrass = Color.Hex("#B587D6"),
        Path = Color.Hex("#DDB78E"),
        Sand = Color.Hex("#F0DDB8"),
        Rock = Color.Hex("#A898B4"),
        SeaBed = Color.Hex("#66CDDC"),
        Seed = 41,
        PathWobble = 0.24f,
        Decks =
        [
            .. Piers.Decks(0, -17.6f),
            .. Season is null
                ? [new Deck(new(-4.1f, -3), new(4.1f, -3), 1.3f) { Level = 3.08f, Rise = -0.52f }]
                : SeaWays.Decks(PlankPath),
        ],
        CurvedPaths =
        [
            WestPath, EastPath,
            // From both hills to the bridge.
            new CurvedPath(1.5f, new(-9.6f, -1.6f), new(-3, -2.8f)), new CurvedPath(1.5f, new(9.6f, -1.6f), new(3, -2.8f)),
            // Straight paths on the ramps, so that the logs of the steps lie on the path with their whole length.
            new CurvedPath(1.9f, new(-9.6f, -12.2f), new(-9.6f, -7)), new CurvedPath(1.9f, new(-9.6f, 5), new(-9.6f, 10)),
            new CurvedPath(1.9f, new(9.6f, -12.2f), new(9.6f, 10)),
        ],
        FreeAreas =
        [
            .. SignAreas,
            // The keep, two tents, the tower, and two campfires.
            new Vector3(0, 18.5f, 5), new Vector3(-12.4f, 1.6f, 1.6f), new Vector3(11.8f, 2.2f, 1.6f),
            new Vector3(12.4f, -3, 1.6f), new Vector3(-6.4f, 1.4f, 1.2f), new Vector3(7.8f, 1.2f, 1.2f),
        ],
        Covers =
        [
            new(Grass(Leaf, Color.Hex("#D6EC8A"), 0.42f, 6, 36), Ground.Grass, 5)
                { Probability = static (land, point) => land.DistanceInsideDarkGrass(point) < 0 ? 0.6f : 0.1f },
            HeathCover("#C77BE0", "#F7DCFF", 3.6f), HeathCover("#E58FD0", "#FFE6F6", 1.4f),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Leaf, 8, 1.1f), Ground.Grass, 0.7f)
                { Probability = static (land, point) => land.DistanceInsideDarkGrass(point) < -0.2f ? 0.5f : 0 },
            new(Bed(Gorse, Color.Hex("#FFF3A8"), Leaf, 8, 1.1f), Ground.Grass, 0.6f),
            GroundCovers.AtEdges(Grass(Leaf, Color.Hex("#E4F09A"), 0.55f, 8, 44), 4, 0),
            GroundCovers.PebblesBesidePaths(RockLow, RockHigh),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1),
            GroundCovers.SandRipples(Color.Hex("#EAD6B0"), 1.6f),
            new(Beasts.Shells(), Ground.Sand, 0.7f),
            GroundCovers.OnDunes(Grass(Color.Hex("#A8B45C"), Color.Hex("#F0E8A0"), 0.6f, 8, 45), 4),
        ],
    }, WestHill, EastHill, new Hill(0, 19.5f, Top: 6, Foot: 11, Height: 0.9f));

    /// <summary>
    /// With the centre at y -1, the foot reaches from y -8.4 to 6.4. On the west hill it ends at x
    /// -2.2, which leaves a gap of 4.4 between the hills for the bridge. The ramps point in
    /// opposite directions, where the path climbs up and down. AddHills has fixed y values for the
    /// steps and rocks on them, which do not follow a change here.
    /// </summary>
    private static Hill CreateHill(float x) => new(x, -1, Top: 6.3f, Foot: 7.4f, Height: 2.5f)
    {
        Wobble = 0.5f,
        Ramps = [new(1.9f, 4.2f), new(1.9f, 4.4f, 180)],
    };

    private static GroundCover HeathCover(string petals, string heart, float perCell) =>
        new(Bed(Color.Hex(petals), Color.Hex(heart), Color.Hex("#8A7AA0"), 9, 1.4f, 0.33f), Ground.Grass, perCell)
        {
            // The distance is positive inside the dark grass, so heath is dense there and rare
            // elsewhere. With perCell 3.6, a chance of 0.6 leaves about 2.2 plants in a cell
            // inside, and 0.02 leaves about 0.07 outside. The edge itself, with a distance of 0,
            // counts as outside.
            Probability = static (land, point) => land.DistanceInsideDarkGrass(point) > 0 ? 0.6f : 0.02f,
        };

    protected override void Furnish(IslandBuilder level)
    {
        var crags = Several(4, "Twin crag", static i => Crag(2.9f, RockLow, RockHigh, RockCap, i + 53));
        var stones = Several(3, "Twin boulders", static i => Boulders(1, RockLow, RockHigh, RockCap, i + 52));
        AddHills(level, crags, stones);
        Defend(level);
        Plant(level, stones);

        // Pale stones on one branch of the path, dark ones on the other.
        level.LayPlates([.. WestPath.Line.Where(static point => point.X < -1.4f && point.Y is > -15 and < 13)], 1.6f, 0.46f,
            static (_, _) => Color.Hex("#FFF0DE"), 0.24f, isShell: false);
        // The limit of 1.4 for X leaves out the shared path in the middle, and 13 for Y stops both
        // rows of stones before the branches meet. A point at (4.2, -13.7) gets a stone, while
        // (1.6, 13) does not. EastPath starts at the fork, so it needs no lower limit for Y.
        level.LayPlates([.. EastPath.Line.Where(static point => point.X > 1.4f && point.Y < 13)], 1.6f, 0.46f,
            static (_, _) => Color.Hex("#A08AB0"), 0.24f, isShell: false);
        level.Put(Once("Merry brother", static () => Brothers.Brother(laughs: true)), -5, -11, 168, 0.86f);
        level.Put(Once("Sulky brother", static () => Brothers.Brother(laughs: false)), 5, -11, 192, 0.86f);
        level.Put(Once("Signpost", Brothers.Signpost), 0, -10.5f, 180, 1.25f);

        // A boat for each statue.
        level.Put(Fleet.Rowboat(1), 10.3f, -14.9f, 60, 1.1f, 0.1f, tint: "#A796C4", tilt: new(0, -10));
        level.Put(Fleet.Rowboat(1), -11, -14.9f, 122, 1.05f, 0.1f, tilt: new(0, 10));
        level.AddPier(0, -17.6f);
        level.MoorShip(Fleet.Longship, -5.2f, -20.2f, 10);
        level.AddSkerries(crags, -0.3f, (-15.6f, -14.6f, 1.2f), (-17.6f, -12, 0.8f), (15.4f, -14.8f, 1.2f),
            (17.4f, -12.4f, 0.8f));
        // The gull has the x and y of the merry brother and a lift of 2.5, so it has to move
        // together with the statue.
        level.Put(Beasts.Gull(flies: false), -5, -11, 150, 1.3f, 2.5f);
        level.AddGulls((7.4f, -15, 3));
    }

    /// <summary>
    /// Covers the water and the inner slopes around the bridge at y -3. The deck ends at x -4.1 and
    /// 4.1, so the limit of 4.6 keeps its ends clear too. A crag at (3, -3) would be left out, and
    /// one at (3, -6) stays.
    /// </summary>
    private static bool IsAtBridge(Vector2 position) =>
        MathF.Abs(position.X) < 4.6f && position.Y is > -5.2f and < -0.6f;

    private static void AddHills(IslandBuilder level, Mesh[] crags, Mesh[] stones)
    {
        foreach (var hill in (ReadOnlySpan<Hill>)[WestHill, EastHill])
        {
            // Crags in the south and in the middle, boulders in the north.
            level.AddRocksAroundHill(hill, crags, 0.72f, 1.5f,
                staysFree: static position => position.Y > 2.6f || IsAtBridge(position));
            // The two conditions complement each other at y 2.6, so crags and boulders don't share
            // a stretch of the slope. The boulders need no test for the bridge, because they
            // already stay north of it.
            level.AddRocksAroundHill(hill, stones, 0.95f, 1.5f, sink: 0.1f, staysFree: static position => position.Y <= 2.6f);
            level.AddRocksAlongRamp(stones, new(hill.X, -12), new(hill.X, -7.6f), 2.95f, 0.5f, 0.05f);
            level.AddRocksAlongRamp(stones, new(hill.X, 5.6f), new(hill.X, 10), 2.95f, 0.5f, 0.05f);
            level.AddSteps(hill.X, -11.8f, 5, 0.85f);
            level.AddSteps(hill.X, 6, 5, 0.85f);
            level.AddBrazier(hill.X - 2.4f, -5.5f);
            level.AddBrazier(hill.X + 2.4f, -5.5f);
        }

        // Whatever belongs to both visits has to come before this branch, because the second visit
        // returns early and skips the bridge, its camera zone and the chest.
        if (level.IsSecondVisit)
        {
            level.AddPlankWay(PlankPath);
            level.AddBlockade(0, 4.6f, 0, 0.7f);
            // The first point repeats the last one of PlankPath and has to change with it. The
            // blockade at y 4.6 stands between this end and the start of the planks at y 7.
            level.AddTreasure(new(0, -5.2f), new(0.1f, -6.9f));
            return;
        }

        // Both branches of the path are visible from the bridge.
        level.Put(Brothers.Bridge, 0, -3, 0, 1.06f, 2.95f, onSea: true);
        level.AddCameraZone("Bridge view", new(0, -3), 9, 5,
            FollowCameraSettings.InBattle with { Pitch = 18, Distances = [31.5f], FeetAt = -0.1f });
        level.AddChest(0, 7.6f);
    }

    /// <summary>Adds a gate on one hill, a tower on the other, and raiders for both branches in front of the keep.</summary>
    private static void Defend(IslandBuilder level)
    {
        level.AddWeaponStand(5, -14.9f);
        level.AddGate(Gates.Brothers, new(-9.6f, -3.6f));
        level.AddStakeWall(new(-13.4f, -3.4f), new(-15.4f, -2.8f));
        level.AddTent(0, -12.4f, 1.6f, 145);
        level.AddCampfire(-6.4f, 1.4f);
        level.AddCamp(-10.1f, -5.4f, "RRR", onSecondVisit: "RRRB");

        level.AddTower(Palisades.Watchtower, 12.4f, -3, 180, 2.5f);
        // With the first tower at x 12.4, this one flanks the path over the east hill: they stand
        // 2.8 and 2.7 from its middle at x 9.6.
        if (level.IsSecondVisit)
            level.AddTower(Palisades.Watchtower, 6.9f, -3.2f, 180, 2.5f);

        level.AddTent(1, 11.8f, 2.2f, 215);
        level.AddCampfire(7.8f, 1.2f);
        level.AddCamp(9.2f, -5.4f, "RRR", onSecondVisit: "RRRRH");
        level.Put(CampGear.Stores, 5.2f, 1.7f, 200, 0.85f);

        level.AddCamp(-2.8f, 12.4f, "RRH", onSecondVisit: "RRHH");
        level.AddCamp(2.8f, 12.4f, "RRH", onSecondVisit: "RRRHD");
        level.AddBrazier(-3.6f, 14.4f);
        level.AddBrazier(3.6f, 14.4f);
        level.AddStandards((-6.8f, 14.4f), (6.8f, 14.4f));
        level.AddKeep(0, 19.6f);
    }

    private static void Plant(IslandBuilder level, Mesh[] stones)
    {
        var birches = Several(2, "Twin birch",
            static i => Tree(Color.Hex("#5E9E4A"), Color.Hex("#D6EE7C"), Color.Hex("#F2E8E4"), i, 2.1f + 0.4f * i, 0.17f));
        var gorse = Once("Gorse", static () => Flowering(0.68f, Color.Hex("#4F8A44"), Color.Hex("#A4CC58"), Gorse, 22));
        var heath = Once("Heath", static () =>
            Crown(0.56f, Color.Hex("#7A5AA0"), Color.Hex("#E0A8F4"), 5, 0.66f, 39).Up(0.22f));
        // The birches stay off the hills. The closest one, at (17.6, 3), is about 8.9 from the
        // centre of the east hill, beyond its foot of 7.4.
        level.Scatter(birches, 1.12f, ["#FFFFFF", "#FFF8D0", "#EAFFF0"], Surfaces.Leafy, (-16.2f, -9.2f),
            (16, -9.4f), (17.6f, -6), (-17.2f, 4), (17.6f, 3), (-15.6f, 8), (15.6f, 8.4f), (-12.6f, 16.2f),
            (12.2f, 15), (-10.6f, 20), (10.8f, 20.4f), (-5, 25), (5.4f, 25));
        level.Scatter([gorse], 1.1f, Surfaces.Leafy, (-5.4f, -9), (5.2f, -9), (-13.4f, -8.8f), (13.4f, -9),
            (-6.4f, 4.2f), (-5.2f, 7.4f), (5.2f, 7.4f), (13.6f, -0.4f), (-13.8f, 4), (-8.2f, 13.4f), (8.4f, 13.2f),
            (-2.4f, 9.6f), (2.6f, 10), (-12, 11), (12.2f, 11.2f), (-3.2f, -9.8f));
        level.Scatter([heath], 1.1f, (-12.6f, -1), (-9, 15), (9.6f, 16), (-5.8f, 10), (6, 10), (-6.4f, 6.1f),
            (6.4f, 6.1f), (3.4f, -9.6f), (-4.8f, 0.6f), (4.4f, 1.9f));
        level.Scatter(stones, 0.9f, (-2.9f, -8.4f), (3, -8), (-16, -0.4f), (16.6f, -1.4f), (-8, 18), (8.6f, 18.4f));
        level.AddHarvestables("Blossom", (-13.2f, -12.9f), (12.9f, -13), (-9.6f, 12.9f));
    }
}
