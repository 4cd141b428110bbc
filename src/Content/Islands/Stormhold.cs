/*
 * Builds an island that differs between two visits: a storm on the first, and a calm sea with a
 * stone path on the second. CreateLandscape shapes two hills with ramps and adds the decks, and
 * Furnish then sets rocks, calls Defend, Plant and AddSea, and adds what belongs to the current
 * visit. The hills, towers, fires and stones are static values that both passes read, so ground,
 * lights and models stay aligned. The main path climbs the first hill, passes a gate in a wall of
 * stakes, descends, and climbs again to the castle.
 */
using Content.Buildings;
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>Bare cliffs in a gale. Towers that protect each other overlook the path from the cove to the castle.</summary>
internal sealed class Stormhold() : Island("island_09")
{
    /// <summary>
    /// The top row is the northern end. The strip of = is the main path, which shifts one column to
    /// the left on its way south, from the keep's axis at x 0 to the pier's at x -2. The ramps of
    /// the hills have to meet it at those two positions.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,===,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,,~~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,,~~~~~~~~~~
        ~~~~~~~~~~,,..==..,,,~~~~~~~~~~~
        ~~~~~~~~~~....==....~~~~~~~~~~~~
        ~~~~~~~~~~~...==...~~~~~~~~~~~~~
        ~~~~~~~~~~~~..==..~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Position of the gate in the wall of stakes.</summary>
    private static readonly Vector2 Gateway = new(-1.9f, -3.6f);

    /// <summary>Stones in the calm sea of the second visit. They lead past a treasure and out of range of the towers.</summary>
    private static readonly Vector2[] StonePath = [new(-7.6f, -15), new(-10.4f, -17.4f), new(-14.6f, -16), new(-17.6f, -11.6f),
        new(-18, -5), new(-16.8f, -1.6f), new(-13.2f, -0.6f)];

    /// <summary>End of a branch of the stone path.</summary>
    private static readonly Vector2 Treasure = StonePath[1] - new Vector2(0, 2.6f);

    /// <summary>
    /// Taken from the castle's own colours, so that a change there also recolours the crags,
    /// boulders and pebbles.
    /// </summary>
    private static readonly Color RockLow = StormCastles.Low;
    private static readonly Color RockHigh = StormCastles.High;
    private static readonly Color RockCap = Color.Hex("#A8C8B4");
    private static readonly Color Leaf = Color.Hex("#5C8A80");
    private static readonly Color Lichen = Color.Hex("#DFB981");

    /// <summary>Braziers at both gates.</summary>
    private static readonly Vector2[] Fires = [new(-4.3f, -5.7f), new(0.5f, -5.7f), new(-3.2f, 13.6f), new(3.2f, 13.6f)];

    /// <summary>The hill between the cove and the keep.</summary>
    private static readonly Hill FirstHill = new(-1.4f, -3.6f, Top: 7.9f, Foot: 9, Height: 2.3f)
    {
        Wobble = 0.7f,
        Ramps = [new(1.9f, 4.4f, 0, -0.6f), new(1.9f, 3.4f, 180, -1.4f)],
    };

    /// <summary>Towers beside the ramps of both hills.</summary>
    private static readonly Vector2[] Towers = [new(-7.3f, -7.2f), new(3.5f, -7), new(-4.5f, 10.4f), new(4.5f, 10.4f)];

    /// <summary>
    /// Its southern foot is at z 16.5 - 9.9 = 6.6, and its ramp has no offset, so it stays on x 0,
    /// where the northern ramp of FirstHill comes down. On FirstHill the offsets count from its
    /// centre at x -1.4: -0.6 gives x -2 for the southern ramp, and -1.4, mirrored by the turn of
    /// 180, gives x 0 for the northern one.
    /// </summary>
    private static readonly Hill KeepHill = new(0, 16.5f, Top: 8.8f, Foot: 9.9f, Height: 2.4f)
    {
        Wobble = 0.6f,
        Ramps = [new(1.9f, 3.4f)],
    };

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.9f, 1, -0.5f),
        Sun = Color.Hex("#FFF4E0"),
        SkyLight = Color.Hex("#BCD4FC"),
        GroundLight = Color.Hex("#B0BEDC"),
        Shade = Color.Hex("#4468D8"),
        Fog = Color.Hex("#D4E4FA"),
        SkyTop = Color.Hex("#5C80D0"),
        Shallow = Color.Hex("#74CCE4"),
        Deep = Color.Hex("#2A6CB0"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// Season is null on the first visit. CreateLandscape tests that, while Furnish and its helpers
    /// test IsSecondVisit, so both have to change together, or the stones and their decks no longer
    /// appear on the same visit.
    /// </summary>
    protected override Season? SecondSeason => Seasons.Calm;

    public override Vector2 Landing => new(-2, -21);

    public override Vector2 Muster => new(-2, -16.4f);

    /// <summary>
    /// Set by hand, in the order militia, archers, knights. SquadPositions.Beside would keep the
    /// path free, but here the knights stand on it at x -2, at the foot of the ramp. Turn keeps its
    /// default of 0, so the squads face north.
    /// </summary>
    public override SquadPositions SquadPositions => new(new(-6, -13.8f), new(-9, -12.6f), new(-2, -13));

    public override Vector2 Ballista => new(4.2f, -14.4f);

    /// <summary>Beside the ballista, since the sea is behind it.</summary>
    public override Vector2 BallistaStand => new(-2.9f, -1.7f);

    public override Color GoodsTint => Color.Hex("#A6D2F4");

    /// <summary>
    /// Between the second pair of Fires, which are at x ± 3.2 and slightly further north.
    /// </summary>
    public override Vector2 Gate => new(0, 13);

    public override Mesh KeepModel => Once("Storm castle", StormCastles.Castle);

    /// <summary>
    /// The stone decks exist only with a season, because the stones do too. The branch is a
    /// separate call, since it leaves the main path at its second stone. Fires gives each brazier
    /// its glow on the ground. The hills are passed as the same objects that Furnish later rings
    /// with rocks, so the rocks follow any change of their shape.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#8DB79C"),
        DarkGrass = Color.Hex("#6C9C92"),
        PathWobble = 0.24f,
        Yards = [LevelGround(Gateway)],
        Path = Color.Hex("#C4C6D2"),
        Sand = Color.Hex("#B4BECF"),
        Rock = Color.Hex("#71829F"),
        SeaBed = Color.Hex("#3E7EAC"),
        SandWidth = 0.9f,
        Seed = 21,
        FreeAreas = [.. SignAreas, new Vector3(Towers[0], 1.6f), new Vector3(Towers[2], 1.6f)],
        Decks = Season is null
            ? Piers.Decks(-2, -17.4f)
            : [.. Piers.Decks(-2, -17.4f), .. SeaWays.Decks(StonePath), .. SeaWays.Decks(StonePath[1], Treasure)],
        Lights = [.. Fires.Select(static fire => Lights.Warm(fire.X, fire.Y))],
        Covers =
        [
            // The wind bends all blades in one direction.
            new(Grass(Leaf, Color.Hex("#C6E2BE"), 0.5f, 6, 62), Ground.Grass, 8) { TurnRange = 50 },
            GroundCovers.AtEdges(Grass(Leaf, Color.Hex("#DCECC4"), 0.7f, 8, 70), 8) with { TurnRange = 50 },
            new(Bed(Color.Hex("#FFFFFF"), Color.Hex("#BFD8FF"), Leaf, 9, 1.1f), Ground.Grass, 0.45f),
            new(Bed(Color.Hex("#7C9CF0"), Color.Hex("#E2ECFF"), Leaf, 9, 1.1f), Ground.Grass, 0.35f),
            new(Pebbles(RockLow, RockHigh), Ground.Grass, 0.9f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 6),
            new(Beasts.Shells(), Ground.Sand, 0.7f),
            GroundCovers.OnDunes(Grass(Color.Hex("#B08A6A"), Color.Hex("#F0CE90"), 0.6f, 8, 70), 3) with { TurnRange = 50 },
            .. GroundCovers.Slabs("#A4AABC", "#B7BCCB", 3.3f),
        ],
    }, FirstHill, KeepHill);

    /// <summary>Whether a tower is there. Towers replace the rocks at the edge of the hills.</summary>
    private static bool IsTower(Vector2 position) =>
        Array.Exists(Towers, tower => Vector2.Distance(tower, position) < 2);

    protected override void Furnish(IslandBuilder level)
    {
        // Dark and pale rocks, some of them with lichen.
        var crags = Several(5, "Storm crag", static i =>
        {
            // Indices 0, 2 and 4 are darker than the base colours, 1 and 3 lighter. Lichen goes to
            // 1 and 4, so it appears on one rock of each shade.
            var (low, high) = i % 2 == 0
                ? (RockLow.Shade(0.82f), RockHigh.Shade(0.88f))
                : (RockLow.Shade(1.08f), RockHigh.Shade(1.08f));
            return Crag(3, low, high, i is 1 or 4 ? Lichen : RockCap, i + 43, 6);
        });
        // IsTower leaves out rocks within 2 units of a tower, on both hills, so moving an entry of
        // Towers also moves its gap.
        level.AddRocksAroundHill(FirstHill, crags, 0.7f, 0.95f, 1.1f, staysFree: IsTower);
        level.AddRocksAroundHill(KeepHill, crags, 0.7f, 1, 1.1f, staysFree: IsTower);
        // Lines the northern ramp of the first hill and the keep's ramp in one run, since both are
        // on x 0. The next call does the same for the ramp above the beach at x -2.
        level.AddRocksAlongRamp(crags, new(0, 3.4f), new(0, 8.4f), 2.85f, 0.46f);
        level.AddRocksAlongRamp(crags, new(-2, -12.9f), new(-2, -10.6f), 2.75f, 0.42f);
        Defend(level);
        Plant(level);
        AddSea(level, crags);

        level.AddGulls((6.4f, -12.4f, 4));
        level.AddHarvestables("Rock", (-12.6f, -6.6f), (-14.4f, -6.2f));
        level.Put(Fleet.Rowboat(0), 7.1f, -12.7f, 152, 0.95f, 0.24f, tilt: new(0, 14));
        if (level.IsSecondVisit)
        {
            // The blockade of this visit stands at (-9, -16.2), less than one unit from where the
            // wreck lies on the first visit, so the two can't be there together. The chest moves
            // as well.
            AddStonePath(level);
            level.AddChest(-10, 7);
        }
        else
        {
            level.Put(Wrecks.Mast, -8.6f, -16.8f, 24, 0.85f, tilt: new(0, 6));
            level.AddChest(-11.8f, -8.6f);
        }

        // Has to match the position in Piers.Decks, which makes the pier walkable.
        level.AddPier(-2, -17.4f);
        level.MoorShip(Fleet.Longship, 5.4f, -20.9f, -10);
    }

    private static void AddStonePath(IslandBuilder level)
    {
        // The path starts off the beach and ends at z -0.6, north of the gate at -3.6, so it leads
        // around the wall of stakes. The branch starts at the second stone and continues past
        // Treasure to a stone at (-8.6, -20.6), almost under the second treasure position at
        // (-8.7, -20.5). Both calls use Treasure, so the stones move along with it.
        level.AddStoneWay(StonePath);
        level.AddStoneWay(StonePath[1], Treasure, Treasure + new Vector2(1.8f, -0.6f));
        level.AddTreasure(Treasure, Treasure + new Vector2(1.7f, -0.5f));
        level.AddCamp(-12.4f, 2.6f, "D");
    }

    /// <summary>
    /// The turn depends on x, so that the towers of a pair mirror each other: x -4.5 gives 171
    /// degrees and x 4.5 gives 189.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        // Two towers at each ramp, each of which protects the other.
        foreach (var tower in Towers)
            level.AddStoneTower(StormCastles.Tower, tower.X, tower.Y, 180 + 2 * tower.X, 3.1f);

        // The steps start above the beach, where the army has to get onto the path.
        level.AddSteps(-2, -13.6f, 4, 0.72f);

        level.AddGate(Gates.Bell, Gateway);
        // Stands midway between the first two stones. On the first visit there are no stones, so
        // the array is empty and the barricade gets no others. It has to be created before the
        // barricade, which takes it as an argument.
        BarrierTarget[] blockades = level.IsSecondVisit ? [level.AddBlockade(-9, -16.2f, 225, 0.7f)] : [];
        level.AddBarrier(Barriers.Barricade, -1.9f, -3.8f, 180, health: 320, others: blockades);
        // The two walls leave a gap from x -6 to 2.2, which is 4.1 to each side of Gateway. Moving
        // the gate without the walls would open a way past it.
        level.AddStakeWall(new(-6, -3.6f), new(-9.4f, -3));
        level.AddStakeWall(new(2.2f, -3.6f), new(5, -3.2f));
        foreach (var fire in Fires)
            level.AddBrazier(fire.X, fire.Y);

        level.AddCamp(-2, -7.8f, "BRRR", onSecondVisit: "BRRRR");

        // Kept in a variable because the infirmary is tied to this camp, so the camp has to be
        // added first.
        var middleCamp = level.AddCamp(-0.4f, 1, "BRRRR", onSecondVisit: "BBRRRR");
        level.AddInfirmary(CampGear.Infirmary, -5.4f, -0.2f, 200, middleCamp, 1.1f, exit: new(2.9f, 0.6f));
        level.AddTent(0, 3.1f, -0.7f, 205);

        // Unlike the two camps before it, this one has one B fewer on the second visit.
        level.AddCamp(0, 12.6f, "BBRRRRRRHHH", onSecondVisit: "BRRRRRRHHH");
        level.AddCommanderTower(StormCastles.WarTower, -5.9f, 14.6f, 170);
        level.AddKeep(0, 19);
    }

    /// <summary>
    /// Each pine is bent when its mesh is made and then placed with the same turn of -90, so they
    /// all lean the same way. A varied turn, as for other plants, would contradict the wind.
    /// </summary>
    private static void Plant(IslandBuilder level)
    {
        var stones = Several(3, "Storm boulders", static i => Boulders(1, RockLow, RockHigh, RockCap, i + 42));

        // Pines that the wind has bent.
        var pines = Several(2, "Storm pine", static i =>
            Conifer(Color.Hex("#27606E"), Color.Hex("#7DB8A6"), Color.Hex("#6A5A66"), 0, 4 + i).Turn(90).Bend(38));
        var bush = Once("Storm bush", static () => Bush(Color.Hex("#4F8278"), Color.Hex("#A8CDB0"), 2));
        var bracken = Once("Storm bracken", static () => Bush(Color.Hex("#9A5E48"), Color.Hex("#E8B068"), 5));

        ReadOnlySpan<(float X, float Z, float Size)> bentPines =
        [
            (-9.6f, -8.6f, 1.1f), (-12.2f, -2.4f, 1.05f), (6.6f, -9.6f, 0.9f), (8.4f, 0.4f, 1.1f), (-8, 17, 1.2f),
            (7.8f, 16.4f, 1.1f), (-6.6f, 22.6f, 1.1f), (6.4f, 23, 1.1f), (-11.4f, 5, 1), (10.4f, 5.4f, 1),
        ];
        // Picks one of the two pines by the whole part of x: -9.6 gives 9 and the second, 6.6
        // gives 6 and the first. Without Abs, an odd negative x would give index -1 and throw.
        foreach (var (x, z, size) in bentPines)
            level.Put(pines[(int)MathF.Abs(x) % 2], x, z, -90, size, 0, Surfaces.Leafy);

        level.Scatter(stones, 0.9f, (5.4f, 4.2f), (6.8f, 13.6f));
        level.Scatter([bush], 0.9f, (5.2f, -4.9f), (6.6f, 18.4f));
        level.Scatter([bracken], 0.85f, (-10.6f, -6.4f), (-12, 0.2f), (9.2f, -6.4f), (10, -1.6f), (-5.2f, -8.8f),
            (1.6f, -8.6f), (-6.4f, 5.6f), (5.4f, 6.8f), (-11.8f, 9.4f), (11.4f, 11.4f), (-9.4f, 13), (9.2f, 20.4f));
    }

    private static void AddSea(IslandBuilder level, Mesh[] crags)
    {
        var isCalm = level.IsSecondVisit;
        // This rock is about 2 units from the second stone of StonePath, so it is left out when
        // the path is there.
        if (!isCalm)
            level.AddSkerries(crags, -0.3f, (-11.2f, -15.4f, 0.9f));

        ReadOnlySpan<(float X, float Z, float Size)> skerries =
        [
            (-13, -12, 1.35f), (9.8f, -13, 1.3f), (11.8f, -9.4f, 1), (9.6f, -17.4f, 0.7f), (-14.6f, 6, 1.2f),
            (14, 9, 1.2f), (13.2f, 14.6f, 0.9f), (-13.6f, 13, 0.9f),
        ];
        foreach (var (x, z, size) in skerries)
        {
            level.AddSkerries(crags, -0.3f, (x, z, size));
            if (isCalm)
                continue;

            // A patch of foam that grows with the rock: size 1.35 gives 3.4 by 3. The surf is
            // moved south-west by the same size, so that it breaks at the rock's edge and not in
            // its middle.
            level.AddWaterLight(x, z, 2.5f * size, 2.2f * size, "#FFFFFF", strength: 0.85f, shine: 0, softness: 0.5f);
            level.AddSurf(x - 0.9f * size, z - size, 0.7f);
        }

        // The calm visit ends here with bare rocks. Surf along the shores and rain belong to the
        // storm, so new storm effects go below this line.
        if (isCalm)
            return;

        ReadOnlySpan<(float X, float Z)> surf = [(-10.8f, -9), (8.4f, -9.2f), (-11.6f, -4), (8.6f, -4.6f)];
        foreach (var (x, z) in surf)
            level.AddSurf(x, z, 1.1f);

        // One area of rain is over the cove and one over the castle, with the same slant, so they
        // look like one storm.
        level.AddRain(2, -13, slant: 166);
        level.AddRain(2, 12, slant: 166);
    }
}
