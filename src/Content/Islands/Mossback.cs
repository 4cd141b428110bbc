/*
 * Builds a level that is played in two ways, by day on the first visit and by night on the second.
 * CreateLandscape tells them apart by Season, which is null by day, and Furnish by IsSecondVisit,
 * so a change to one visit often has to be made in both methods. Furnish paves the trail, then
 * calls Defend or DefendByNight, which create the gate and pass it to AddWall, and both end with
 * DefendKeep. Plants, skerries, the beach and the mist follow. The turtle paths, the lamps and the
 * trail are fields because the ground and the objects on it have to agree.
 */
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using Content.Outposts;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;
using static Engine.Modelling.Shapes;

namespace Content.Islands;

/// <summary>Mossy boulders, tree ferns and mist. The keep is on the back of a stone tortoise.</summary>
internal sealed class Mossback() : Island("island_03")
{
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
    /// Taken from the barriers, so that the boulders have the same colours as the wall between
    /// them.
    /// </summary>
    private static readonly Color RockLow = Barriers.Low;
    private static readonly Color RockHigh = Barriers.High;
    private static readonly Color Moss = Barriers.Moss;
    private static readonly Color DeepMoss = Barriers.DeepMoss;
    private static readonly Color Fern = Color.Hex("#2C6B4C");

    /// <summary>
    /// Paths over the backs of turtles on the second visit. One leads behind the wall, the other to a large turtle with a
    /// treasure.
    /// </summary>
    private static readonly Vector2[] PathBehindWall = [new(-18.2f, -4.6f), new(-20.4f, -2.6f), new(-19.2f, 1), new(-14.6f, 3)];

    /// <summary>
    /// Leads south along the west shore and ends beside LargeTurtle. CreateLandscape makes decks
    /// from these points and DefendByNight places the turtles on them, so both stay in step.
    /// </summary>
    private static readonly Vector2[] PathToTurtle = [new(-18.4f, -10), new(-18, -13.4f), new(-15.6f, -16.4f)];

    /// <summary>
    /// The deck on its back runs from 2 west to 2 east of this point, and the turtle and the
    /// treasure are placed relative to it.
    /// </summary>
    private static readonly Vector2 LargeTurtle = new(-13.4f, -18);

    /// <summary>
    /// CreateLandscape brightens the ground at these points and DefendByNight puts a lamp at each,
    /// so that every pool of light has its source. They are used at night only.
    /// </summary>
    private static readonly Vector2[] Lamps =
        [new(-0.4f, -11.4f), new(2.2f, -2.9f), new(8.9f, 6.2f), new(4.4f, 9.4f), new(-3, 10)];

    /// <summary>Position of the gate in the wall of boulders.</summary>
    private static readonly Vector2 Gateway = new(-3, -6.7f);

    /// <summary>
    /// Starts at the pier, passes the gate at x = -3, bends east around the camp and ends at the
    /// keep. It shapes the path in the ground, and Furnish lays the paving along the same line.
    /// </summary>
    private static readonly CurvedPath Trail = new(1.95f, new(-3, -17), new(-3.3f, -12), new(-3, -6.4f), new(-0.6f, -2.2f),
        new(4.8f, -0.4f), new(7, 3.4f), new(4.6f, 7.2f), new(0.4f, 9.6f), new(-0.6f, 13), new(0, 17));

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 1, -0.4f),
        Sun = Color.Hex("#FFF2C8"),
        SkyLight = Color.Hex("#B4D6DC"),
        GroundLight = Color.Hex("#A9C88A"),
        Shade = Color.Hex("#2A62A8"),
        Fog = Color.Hex("#E6F4D6"),
        SkyTop = Color.Hex("#54B4CC"),
        Shallow = Color.Hex("#96DCCB"),
        Deep = Color.Hex("#2F7F8C"),
        Foam = Color.Hex("#F6FFF6"),
    };

    protected override Season? SecondSeason => Seasons.Night;

    public override Vector2 Landing => new(-3, -21);

    public override SquadPositions SquadPositions => SquadPositions.Beside(new(-3, -14.9f)) with { Militia = new(-6.5f, -14.5f) };

    public override Color GoodsTint => Color.Hex("#A6C4D0");

    public override Vector2 Gate => new(0, 11.8f);

    public override Mesh KeepModel => Once("Lodgings", TortoiseKeeps.Lodgings);

    /// <summary>
    /// The lodgings stand on the back of the tortoise, and each is a model of its own, so both are
    /// needed to show the keep from afar.
    /// </summary>
    public override IReadOnlyList<Mesh> DistantModels => [Tortoise, KeepModel];

    /// <summary>The part of the wall that blocks the path. It looks weaker than the rest.</summary>
    private static Mesh WeakWall => Once("Cracked wall", Barriers.CrackedWall);

    /// <summary>The stone tortoise below the keep.</summary>
    private static Mesh Tortoise => Once("Tortoise", TortoiseKeeps.TortoiseKeep);

    /// <summary>
    /// By day, the decks are just the pier. At night, the two turtle paths and the back of the
    /// large turtle are added, without which the hero would have no ground there. The lights of the
    /// lamps are left out by day too, when no lamps are placed. The free areas repeat positions of
    /// things that Furnish adds, such as the campfire at (-8.1, -9.7) and the tent at (-1, 2.4), so
    /// move them together. The first hill lies under the keep.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#6FA552"),
        DarkGrass = Color.Hex("#478358"),
        Path = Color.Hex("#D2C7AC"),
        Sand = Color.Hex("#DDD8BE"),
        Rock = Color.Hex("#6F8685"),
        SeaBed = Color.Hex("#5FB0A4"),
        Seed = 33,
        Decks = Season is null
            ? Piers.Decks(-3, -17.4f)
            : [.. Piers.Decks(-3, -17.4f), .. SeaWays.Decks(PathBehindWall), .. SeaWays.Decks(PathToTurtle),
                new Deck(LargeTurtle - new Vector2(2, 0), LargeTurtle + new Vector2(2, 0), 1.6f) { Level = 0.3f }],
        CurvedPaths = [Trail],
        FreeAreas =
        [
            .. SignAreas,
            // The keep.
            new Vector3(0, 18.5f, 5),
            // In front of the wall of boulders.
            new Vector3(-7.5f, -7.6f, 1.8f), new Vector3(2.5f, -7.8f, 1.8f), new Vector3(5.6f, -7.4f, 1.6f),
            new Vector3(8.6f, -6.8f, 1.5f), new Vector3(-10, -7, 1.6f),
            // The recruits' campfire, and a tent.
            new Vector3(-8.1f, -9.9f, 1.5f), new Vector3(-1, 2.4f, 1.6f),
        ],
        Lights =
        [
            Lights.Dark(-12, -10, 8), Lights.Dark(10, -10, 8), Lights.Dark(-10, 3, 9, 0.8f),
            Lights.Dark(14, 8, 8, 0.8f),
            // The path is brighter in front of the gate and of the keep.
            new GroundLight(new Vector2(-3, -10), 6, new Color(1.2f, 1.16f, 1.02f), 0.9f),
            new GroundLight(new Vector2(0, 13), 6, new Color(1.2f, 1.16f, 1.02f), 0.9f),
            .. Season is null ? [] : Lamps.Select(Lights.Lamp),
        ],
        Covers =
        [
            new(Grass(Fern, Color.Hex("#C4E676"), 0.4f, 6, 38), Ground.Grass, 8),
            GroundCovers.AtEdges(Grass(Fern, Color.Hex("#D4EE86"), 0.55f, 8, 46), 8),
            GroundCovers.AwayFromPaths(Rosette(Fern, Color.Hex("#9CCB68"), 0.85f, 8), 1.5f, 1.6f),
            GroundCovers.AwayFromPaths(Cushion(DeepMoss, Moss), 1.5f, 0.5f, 0.2f),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Fern.Shade(1.2f), 7, 1.1f), Ground.Grass, 0.7f),
            new(Bed(Color.Hex("#FF9FC4"), Color.Hex("#FFF0A8"), Fern.Shade(1.2f), 8, 1.1f, 0.32f), Ground.Grass, 0.7f),
            GroundCovers.PebblesBesidePaths(RockLow, RockHigh, 0.7f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1.3f),
            GroundCovers.SandRipples(Color.Hex("#D6CBA2"), 1.2f),
            new(Beasts.Shells(), Ground.Sand, 0.6f),
        ],
    }, new Hill(0, 19, Top: 6.5f, Foot: 12, Height: 1.2f), new Hill(-8, 2.5f, Top: 2.6f, Foot: 7, Height: 1.5f));

    /// <summary>
    /// The paving covers the trail from just north of the pier to just south of the keep's gate.
    /// The colour of a stone depends on its row and number, so about a quarter are mossy, and the
    /// same ones each time.
    /// </summary>
    protected override void Furnish(IslandBuilder level)
    {
        // The path is paved with a pattern like a tortoise shell.
        level.LayPlates([.. Trail.Line.Where(static point => point.Y is > -15.2f and < 10.3f)], 1.75f, 0.5f,
            static (row, stone) => Color.Hex(SeededRandom.At(row, stone, 1, 9) < 0.24f ? "#A3B57A" : "#C9C6AE"), 0.13f);
        // The four boulders are made once here because both Plant and the skerries use them. Even
        // numbers get the darker moss.
        var boulders = Several(4, "Moss boulder",
            static i => Mossy(1, RockLow, RockHigh, i % 2 == 0 ? DeepMoss : Moss, i + 2).Up(0.42f));
        // The defences come before the plants, as DefendByNight first reserves the hero's route.
        if (level.IsSecondVisit)
            DefendByNight(level);
        else
            Defend(level);

        Plant(level, boulders);
        level.AddSkerries(boulders, -0.15f, (9.4f, -15.2f, 1.4f), (11.8f, -13.8f, 0.9f));
        // These rocks stand by the large turtle and the path to it, so they are left out at night.
        if (!level.IsSecondVisit)
            level.AddSkerries(boulders, -0.15f, (-13.4f, -15.8f, 1.4f), (-15, -13.6f, 0.9f));

        AddBeach(level);

        // The night only shows patches wider than 6, which are the ones at (-12, 9) and (0, 26).
        // The two that are exactly 6 wide are left out.
        ReadOnlySpan<(float X, float Z, float Width)> mists =
        [
            (12.4f, -9.6f, 5), (-12, 0.4f, 5), (13, 2, 5), (-12, 9, 6.5f), (13, 11, 6), (0, 26, 9), (-15, -4, 6),
            (-10, 17, 5), (10, 18, 5), (13, -12.4f, 5),
        ];
        foreach (var (x, z, width) in mists)
        {
            // Mist is beside the path and close to the ground, so that it never covers units. At night, only wide patches are
            // visible.
            if (!level.IsSecondVisit)
                level.AddMist(x, z, width, width * 0.42f, "#BFE9DC", 0.42f);
            else if (width > 6)
                level.AddMist(x, z, width, width * 0.42f, "#86B4E0", 0.34f, 0.25f);
        }
    }

    /// <summary>
    /// Adds the defences of the second visit. The hero can cross the turtles to the winch behind the wall, or to a treasure.
    /// His soldiers have to wait in front of the wall meanwhile.
    /// </summary>
    private static void DefendByNight(IslandBuilder level)
    {
        // The hero's route from the last turtle to the trail near the keep. Plant puts things
        // close to it, such as a tree at (-10.8, 7) and a boulder at (-5.4, 10.2), so this has to
        // run before Plant.
        level.KeepFree(2.2f, PathBehindWall[^1], new(-11.4f, 4.4f), new(-8, 7), new(-4.4f, 9), new(0, 10));
        level.AddTurtleWay(PathBehindWall);
        level.AddTurtleWay(PathToTurtle);
        level.AddOldTurtle(LargeTurtle, 60);
        level.AddTreasure(LargeTurtle - new Vector2(0.9f, 0.5f), LargeTurtle + new Vector2(0.8f, 0.2f));
        foreach (var lamp in Lamps)
            level.AddNightLamp(lamp.X, lamp.Y);

        // One blockade on each turtle path. The first is at the westernmost bend of the way behind
        // the wall, the second between the first two points of the way to the treasure. They are
        // created before the gate because it takes them as an argument.
        BarrierTarget[] blockades = [level.AddBlockade(-20.2f, -2.8f, 200, 0.7f), level.AddBlockade(-18, -11.8f, 190, 0.7f)];
        // It has the same cracked look as by day, but can't be broken. The winch is at (-12.6,
        // 4.8), behind the wall and close to where the turtle path comes ashore, so the hero has
        // to go around to open the way for his soldiers.
        var gate = level.AddIndestructibleGate(WeakWall, Gateway, winch: new(-12.6f, 4.8f), 1.05f, blockades);
        AddWall(level, gate);
        // Between the starts of the two turtle paths, at -4.6 and -10, so it guards both.
        level.AddCamp(-18, -7.4f, "D");

        level.AddTower(Palisades.Watchtower, 4.6f, -3.8f, 180, 2.5f);
        level.AddCamp(-1.4f, -3.2f, "RHRR");
        level.AddCamp(5.2f, 3.9f, "RRRBHH");
        DefendKeep(level);
    }

    private static void Defend(IslandBuilder level)
    {
        // By day, the gate is a barrier with health that can be broken down. AddWall needs the
        // result, so that the ground behind can react to it.
        var gate = level.AddBarrier(WeakWall, Gateway.X, Gateway.Y, 180, health: 45, 1.05f, Remains.Stones);
        AddWall(level, gate);
        level.AddTower(Palisades.Watchtower, -4.8f, -3.6f, 180, 2.5f);
        level.AddCamp(-1.4f, -3.2f, "RRR");

        // Far enough behind the tower that they don't seem to stand on its roof.
        level.AddCamp(5.2f, 3.9f, "RRH");
        DefendKeep(level);
    }

    /// <summary>Adds the wall on both sides of the gate, with trophies on it, and what changes when the gate falls.</summary>
    private static void AddWall(IslandBuilder level, BarrierTarget gate)
    {
        // The two sides leave a gap from x = -5.6 to -0.4. Gateway is in its middle, 2.6 from each
        // end, and the cracked wall fills it. If the gate moves, the inner corners have to move
        // too.
        Vector2[][] sides =
        [
            [new(-16.9f, -1.7f), new(-14.6f, -3.8f), new(-10, -5.8f), new(-5.6f, -6.7f)],
            [new(-0.4f, -6.7f), new(4.4f, -6.4f), new(9.4f, -5.4f), new(14, -3.6f), new(16.6f, -1.4f)],
        ];
        // The query is lazy, so the fences are only built while this loop runs. The pieces are
        // numbered across both sides, so the five kinds of trophies go on in turn from one side to
        // the other instead of starting again.
        foreach (var (i, wall) in sides.SelectMany(corners => level.AddFence(Barriers.Wall, 2.3f, corners)).Index())
            wall.Add(Planting.CreateObject(Barriers.Trophies(i % 5), default, 0));

        level.AddStandards((5.2f, 12.4f));
        // The standards are about 3.5 to either side of the gate and in front of it. The braziers
        // are created within the call, because it needs the objects and not just their positions.
        GroundBehindGate.Add(level, gate,
            standards: [new(-6.4f, -8.1f), new(0.5f, -8.1f)],
            fires: [level.AddBrazier(-5.6f, -9.4f), level.AddBrazier(-0.3f, -9.4f)],
            clouds: [new(-11, 3.4f, -1), new(-6.4f, 2.8f, 1.6f), new(6.6f, 2.9f, -2), new(11.4f, 3.2f, 2)],
            aim: new(3, 3),
            range: (new(-2, 6), new(38, 40)));
    }

    /// <summary>Adds the camp at the bend of the path, and the defences of the keep.</summary>
    private static void DefendKeep(IslandBuilder level)
    {
        level.AddCampfire(1.6f, 3.4f);
        level.AddTent(0, -1, 2.4f, 160);
        level.AddTent(1, 9.8f, 0.8f, 240);
        level.Put(CampGear.Rack, 2.6f, 5.6f, 190);
        level.Put(CampGear.Totem, 9.6f, 4.6f, 230);

        level.AddWeaponStand(-3.8f, 8.6f);
        // The last camp before the keep. It is the same place on both visits, but with more units
        // on the second.
        level.AddCamp(0, 11.6f, "RRRHH", onSecondVisit: "RRRRRHHB");
        level.AddBrazier(-3.3f, 13.2f);
        level.AddBrazier(3.3f, 13.2f);
        // The tortoise and the keep share one position, so that the lodgings end up on its back.
        // Move both, together with the hill below them in CreateLandscape.
        level.Put(Tortoise, 0, 19.4f, 180);
        level.AddKeep(0, 19.4f, 1);
    }

    /// <summary>Adds plants and boulders. The boulders are at the bends of the path and along the shore.</summary>
    private static void Plant(IslandBuilder level, Mesh[] boulders)
    {
        var groups = Several(3, "Moss group",
            static i => MossyGroup(1.25f, RockLow, RockHigh, i == 1 ? Moss : DeepMoss, i + 5));
        // The number also sets the size, so the three ferns are 0.7, 1 and 1.3, and the two trees
        // below 2.1 and 2.5. This gives a mixed forest from few models.
        var ferns = Several(3, "Tree fern", static i => TreeFern(Fern, i, 0.7f + 0.3f * i));
        var trees = Several(2, "Moss tree", static i => Willow(Color.Hex("#1E5A4C"), Color.Hex("#86BC5C"),
            Color.Hex("#B9D488"), Color.Hex("#6B5850"), i, 2.1f + 0.4f * i));
        var bush = Once("Moss bush", static () =>
            Crown(0.72f, Color.Hex("#2B7A4C"), Color.Hex("#B4DA62"), 3, 0.75f, 33).Up(0.34f));
        level.Scatter(groups, 1.15f, (-8, 2.4f), (-13.8f, -9), (7.6f, -9.6f), (-12.4f, 8.4f), (11.8f, 10.4f),
            (-9.8f, 13), (-12.8f, -1), (-4.4f, 25), (5.4f, 25), (11, 20.4f), (-11, 19.6f));
        level.Scatter(boulders, 1, (5.3f, -11.3f), (9.8f, -9.6f), (-6, 0.2f), (-4, 6.6f), (7.2f, 9.4f), (7, -1.8f),
            (10.6f, 7), (-5.4f, 10.2f), (8.6f, 13.6f), (-16.4f, 13.6f), (17, 13.4f), (-17, -9.4f), (16.8f, -9.4f),
            (-7.6f, 15.6f));
        level.Scatter(ferns, 1, ["#FFFFFF", "#F2FFD8", "#E0FFF0"], Surfaces.Leafy, (-10.2f, -8.6f),
            (4.8f, -10), (12, -8.6f), (-10.4f, 3.6f), (-6.4f, 4.8f), (12.2f, 3), (12, 6), (-8.4f, 10.8f), (9.6f, 15),
            (-11.4f, 16), (7.6f, 22.8f), (6.8f, 9.8f));
        level.Scatter(trees, 1.05f, ["#FFFFFF", "#F6FFD8"], Surfaces.Leafy, (-14.4f, -8), (14.4f, -7.6f), (-12.6f, 0.6f),
            (-10.8f, 7), (13.2f, 2), (12.6f, 12.4f), (-14, 11.4f), (-8.6f, 23.4f), (9, 23.6f), (12.4f, 17.4f));
        level.Scatter([bush], 1, Surfaces.Leafy, (6.6f, -10.8f), (6.4f, 0.2f), (-3, 0.4f), (3.6f, 11.2f), (-4, 12),
            (8, 6), (-12.4f, -11));
    }

    /// <summary>Adds the beach with a turtle and its young, the recruits and the ship.</summary>
    private static void AddBeach(IslandBuilder level)
    {
        // The hatchlings use a slightly darker shade of the same skin, so that they look related
        // to the large turtle.
        var skin = Color.Hex("#9CC47A");
        var turtle = Once("Turtle", () => Beasts.Turtle(Color.Hex("#8A5B3C"), Color.Hex("#D9A25C"), skin, 10));
        level.Put(turtle, 4.4f, -14.3f, 150, 1.6f);
        level.Put(Beasts.Nest, 6.1f, -13.1f);
        var hatchling = Once("Hatchling", () =>
            Beasts.Turtle(Color.Hex("#6E4A3C"), Color.Hex("#B98050"), skin.Shade(0.95f), 6));

        // All are south of the nest and turned between 150 and 200 degrees, which is roughly
        // south. They seem to be on their way from the nest to the sea.
        ReadOnlySpan<(float X, float Z, float Turn)> hatchlings =
        [
            (5.7f, -14.8f, 190), (6.7f, -14.4f, 165), (4.9f, -15.9f, 200), (7.2f, -15, 150), (6, -15.6f, 175),
            (6.8f, -16, 160),
        ];
        foreach (var (x, z, turn) in hatchlings)
            level.Put(hatchling, x, z, turn, 0.42f);

        level.AddHarvestables("Boulder", (12.8f, 5.2f));
        level.AddHarvestables("Rock", (13, 8), (-11.2f, 5.2f));

        // Two islanders who have hidden from the raiders.
        level.AddRecruits("SoldierMilitia3", 2, -9, -11, muster: new(-6.2f, -12.4f));
        // The shelter and the campfire are on either side of the two recruits, so that the place
        // reads as their hiding place. The fire is in an area that CreateLandscape keeps free.
        level.Put(Once("Lean-to", LeanTo), -11, -11.4f, 140, 1.05f);
        level.AddCampfire(-8.1f, -9.7f);
        level.AddChest(-10, 7.4f);
        // Has to be at the same place as the pier in the decks of CreateLandscape, or the planks
        // and the ground would differ.
        level.AddPier(-3, -17.4f);
        level.MoorShip(Fleet.Longship, 2.2f, -20.2f, -12);
    }

    /// <summary>
    /// One leaning post is mirrored to the other side, and the awning rests on both. The posts
    /// begin 0.1 below the base of the model, so that they don't float on uneven ground.
    /// </summary>
    private static Shape LeanTo() =>
    [
        Tube(5, (new(1.3f, -0.1f, 0.8f), 0.08f), (new(1.2f, 1.5f, 0.5f), 0.07f)).BothSides().Paint(Palette.DarkWood),
        Coverings.Awning(2.8f, 2.5f, Palette.Blue, 34, 6).At(0, 1.75f, -1.3f),
        Parts.Barrel(0.7f).At(-0.7f, 0, -0.2f), Parts.Sack(0.7f, Palette.Linen).At(0.2f, 0, -0.3f),
        Parts.Flag(Palette.Blue, 1.9f).At(1.3f, 0, 0.7f),
    ];
}
