/*
 * Lays out an island with two visits, the second one in winter. Island clones the instance for
 * that visit and sets its Season, while the static positions and colours here serve both. Furnish
 * picks Defend or DefendInWinter, both of which end in DefendKeep, and then calls Plant. The ways
 * over the ice are built twice from the same corner arrays: CreateLandscape turns them into decks
 * to walk on, and DefendInWinter adds the visible ice. Change the arrays rather than one of the
 * two uses, or units and ice no longer match.
 */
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

/// <summary>Moss and heather on a purple evening. A wall of stakes with a gate protects the keep on its rock.</summary>
internal sealed class GullRock() : Island("island_01")
{
    /// <summary>
    /// The = cells are the path from the southern shore to the hill of the keep. Gateway has to lie
    /// on it, so move both together.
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
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,===,,,,,,,,~~~~~~~~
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

    /// <summary>Position of the gate in the wall of stakes.</summary>
    private static readonly Vector2 Gateway = new(-2, -6.2f);

    /// <summary>
    /// Paths over the ice on the second visit, only wide enough for the hero. One leads behind the wall, the other to a
    /// treasure.
    /// </summary>
    private static readonly Vector2[] PathAroundWall =
        [new(-12.6f, -8.4f), new(-15.8f, -8.8f), new(-17.8f, -6.2f), new(-17.8f, -2.4f), new(-14, -1.4f)];

    /// <summary>
    /// The first corner is also where the strip that DefendInWinter keeps free on land ends. Decks,
    /// ice and the area without drift ice all follow these corners.
    /// </summary>
    private static readonly Vector2[] PathToTreasure =
        [new(14, -2.2f), new(17.4f, -3.8f), new(17.8f, -9), new(15.4f, -13.4f), new(12, -16.6f), new(9.2f, -18.8f)];

    private static readonly Color WallColor = Color.Hex("#8A7DA4");
    /// <summary>
    /// Crags, boulders and pebbles share this pair of colours so that loose rocks match each other.
    /// </summary>
    private static readonly Color RockLow = Color.Hex("#6A628E");
    private static readonly Color RockHigh = Color.Hex("#A79DBE");
    private static readonly Color Moss = Color.Hex("#A9C25C");
    private static readonly Color Leaf = Color.Hex("#6F9A50");

    /// <summary>
    /// The steps, the rocks along the ramp, the barricade, Gate and the keep are all placed at x =
    /// 0 to suit this hill, but with coordinates of their own. Moving the hill leaves them behind.
    /// </summary>
    private static readonly Hill KeepHill = new(0, 16, Top: 8.8f, Foot: 9.9f, Height: 2.4f)
    {
        Wobble = 0.6f,
        Ramps = [new(1.9f)],
    };

    /// <summary>
    /// Must stay above Fires. Static fields are initialised in the order of the text, so Fires
    /// would otherwise copy (0, 0).
    /// </summary>
    private static readonly (float X, float Z) Campfire = (2, -1.2f);

    /// <summary>
    /// Positions of warm light for the ground, not the fires themselves. The braziers are placed in
    /// Defend, DefendInWinter and DefendKeep with the same numbers written out, so a brazier that
    /// moves needs its entry changed here too.
    /// </summary>
    private static readonly (float X, float Z)[] Fires =
        [Campfire, (-3.2f, 12.4f), (3.2f, 12.4f), (-4.7f, -8.1f), (0.7f, -8.1f)];

    /// <summary>
    /// In winter, the weather of the season comes first, and this is used only if the season has
    /// none.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.85f, -0.55f),
        Sun = Color.Hex("#FFE0A8"),
        SkyLight = Color.Hex("#A6B5FF"),
        GroundLight = Color.Hex("#C7A9A0"),
        Shade = Color.Hex("#7354E6"),
        Fog = Color.Hex("#FFD0CC"),
        SkyTop = Color.Hex("#7478DC"),
        Shallow = Color.Hex("#A6C8F2"),
        Deep = Color.Hex("#6E74D4"),
        Foam = Color.Hex("#FFF4FA"),
    };

    /// <summary>
    /// Because this isn't null, Visits also returns a copy of the island. Its number is 1 + 20,
    /// which gives the scene island_21 and the picture GullRockAgain.
    /// </summary>
    protected override Season? SecondSeason => Seasons.Winter;

    /// <summary>
    /// The inherited positions follow from this: Muster is (-2, -12.5), the squad is beside (-2,
    /// -14.9), and the ballista is at (3, -11.9) with its stand at (3, -14.9).
    /// </summary>
    public override Vector2 Landing => new(-2, -21);

    public override Vector2 Gate => new(0, 12.95f);

    public override Mesh KeepModel =>
        StoneKeep.Keep("Gull Rock", WallColor, Palette.Crimson, Palette.Glass);

    /// <summary>
    /// These are the colours of the first visit; CreateGround lets the season change the style in
    /// winter. The decks over the ice exist only with a season, so the water stays closed on the
    /// first visit.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#8AC45C"),
        DarkGrass = Color.Hex("#66A65A"),
        PathWobble = 0.4f,
        Yards = [LevelGround(Gateway)],
        Path = Color.Hex("#DDBBA2"),
        Sand = Color.Hex("#EBD8BE"),
        Rock = Color.Hex("#8C82AA"),
        SeaBed = Color.Hex("#7C8FC8"),
        FreeAreas = [.. SignAreas, new Vector3(Campfire.X, Campfire.Z, 1.2f)],
        Decks = Season is null
            ? Piers.Decks(-2, -17.4f)
            : [.. Piers.Decks(-2, -17.4f), .. SeaWays.Decks(PathAroundWall), .. SeaWays.Decks(PathToTreasure)],
        Lights = [.. Fires.Select(static fire => Lights.Warm(fire.X, fire.Z))],
        Covers =
        [
            new(Grass(Leaf.Shade(0.9f), Color.Hex("#C4DC78"), 0.4f, 5, 34), Ground.Grass, 7),
            GroundCovers.AtEdges(Grass(Leaf.Shade(0.9f), Color.Hex("#C4DC78"), 0.5f, 7, 40), 10, 0.03f),
            new(Bed(Color.Hex("#C58BE0"), Color.Hex("#F3D6FF"), Leaf, 11, 1.15f, 0.3f), Ground.Grass, 1.3f)
            {
                // Heather grows in patches: a noise of 0.3 gives a probability of 0.7, while 0.05
                // gives only 0.04, which leaves a few single plants between the patches.
                Probability = static (_, point) => Noise.At(point, 5, 77) > 0.1f ? 0.7f : 0.04f,
            },
            new(Bed(Color.Hex("#FFF0C9"), Palette.Gold, Leaf, 7, 1.1f), Ground.Grass, 0.45f),
            GroundCovers.PebblesBesidePaths(RockLow, RockHigh, 0.35f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 0.9f),
            GroundCovers.SandRipples(Color.Hex("#DFC7A6")),
            new(Beasts.Shells(), Ground.Sand, 0.7f),
            new(CampGear.Arrows(), Ground.Sand, 0.14f),
            new(CampGear.Arrows(), Ground.Path, 0.08f),
            GroundCovers.OnDunes(Grass(Color.Hex("#9DA866"), Color.Hex("#E6DC9A"), 0.6f, 8, 45), 4),
            .. GroundCovers.Slabs("#D3BCC0", "#C8AEB4"),
        ],
    }, KeepHill);

    protected override void Furnish(IslandBuilder level)
    {
        var crags = Several(4, "Gull crag", i => Crag(2.9f, RockLow, RockHigh, Moss, i + 3));
        var stones = Several(3, "Gull boulders", i => Boulders(1, RockLow, RockHigh, Moss, i + 2));
        level.AddRocksAroundHill(KeepHill, crags, 0.72f, 1);
        level.AddRocksAlongRamp(crags, new(0, 3.2f), new(0, 8.4f), 2.85f, 0.46f);
        if (level.IsSecondVisit)
            DefendInWinter(level);
        else
            Defend(level);

        // Runs after the defences, because DefendInWinter first marks ground that must stay free.
        // The bush position (9.2, -2), for example, is only 1 away from the marked point (10,
        // -1.4).
        Plant(level, stones);

        // Same position as the pier's deck in CreateLandscape. If they differ, units walk beside
        // the planks.
        level.AddPier(-2, -17.4f);
        level.MoorShip(Fleet.Longship, -7.2f, -20.9f, 10);
        level.Put(Parts.Crates, 5, -15.2f, 20);
        level.Put(Fleet.Rowboat(0), -9.4f, -14.6f, 118, 1.1f, 0.24f, tilt: new(0, 14));
        level.Put(Fleet.Rowboat(1), 11.6f, -13.4f, 30, 1.1f, 0.2f, tilt: new(0, -10));
        level.Put(Palisades.Spikes, 5.2f, -10.4f, 40, 0.9f);
        level.Put(Palisades.Spikes, -8.2f, -10.2f, -38, 0.9f);
        level.AddHarvestables("Pine", (-11.6f, -9), (11.4f, -8.8f), (-12.8f, -7.4f));
        level.AddChest(-11.4f, 3);

        // Rocks in the surf with gulls.
        var stack = Once("Gull stack", static () => Crag(2.2f, RockLow, RockHigh, Color.Hex("#FBF6FF"), 21, 6));
        // The gull below sits on the first of these rocks and repeats its position. The rock of
        // size 1.5 further down is larger than this one of 1.4, so its gull is at 3.15 instead of
        // 2.95.
        level.AddSkerries([stack], -0.1f, (-16.5f, -14, 1.4f), (-18.6f, -11.8f, 0.9f), (-13, -18, 0.7f));
        level.Put(Beasts.Gull(flies: false), -16.5f, -14, 150, 1.5f, 2.95f, onSea: true);
        level.AddGulls((-9.5f, -13.5f, 3.2f), (8.6f, -14.6f, 3.6f), (11.6f, -12.6f, 4.2f));

        // On the second visit, the path to the treasure leads through here.
        if (!level.IsSecondVisit)
        {
            // The rock at (16.6, -13), for example, is only about 1.3 from the corner (15.4,
            // -13.4) of PathToTreasure.
            level.AddSkerries([stack], -0.1f, (14.5f, -15.6f, 1.5f), (16.6f, -13, 0.9f), (11.2f, -18.6f, 0.7f));
            level.Put(Beasts.Gull(flies: false), 14.5f, -15.6f, 200, 1.5f, 3.15f, onSea: true);
        }
    }

    /// <summary>
    /// Adds the defences of the second visit. The gate is frozen shut, and its winch behind the wall can only be reached
    /// over the ice.
    /// </summary>
    private static void DefendInWinter(IslandBuilder level)
    {
        // Leads from the ground behind the wall eastwards to (14, -2.2), where the ice begins.
        level.KeepFree(1.8f, new(5, -1), new(10, -1.4f), PathToTreasure[0]);
        level.AddIceWay(PathAroundWall);
        // The extra point continues the ice to the treasure at (7.4, -18.2). It isn't part of the
        // decks, which end at the last corner.
        level.AddIceWay([.. PathToTreasure, new(7.2f, -18.2f)]);
        level.AddDriftIce(150, MustStayFree);
        level.AddTreasure(new(8.9f, -19), new(7.4f, -18.2f));

        level.AddGate(Palisades.Gatehouse, Gateway);
        // Stands on the way around the wall, on the leg at x = -17.8 between z = -6.2 and -2.4. It
        // is created first because the gate takes it as an argument.
        var blockade = level.AddBlockade(-17.8f, -4.6f, 180, 0.7f);
        // The plug is 0.2 in front of Gateway, where Defend has its barricade. The wall ends in
        // the west at x = -14.2, and PathAroundWall passes that end at x = -17.8 before it returns
        // to land near the winch.
        level.AddIndestructibleGate(Ice.Plug, new(-2, -6.4f), winch: new(-10.8f, 0.6f), others: blockade);
        // The two walls start at x = -6.1 and 2.1, each 4.1 from the middle of Gateway, which
        // leaves room for the gatehouse. Defend repeats these numbers, so change them in both.
        level.AddStakeWall(new(-6.1f, -6.2f), new(-10.5f, -5.6f), new(-14.2f, -3.4f));
        level.AddStakeWall(new(2.1f, -6.2f), new(8.6f, -6.4f), new(13, -4.4f));
        level.AddStandards((-6.2f, -7.9f), (2.2f, -7.9f), (-4.2f, 10.1f), (4.2f, 10.1f));
        level.AddBrazier(-4.7f, -8.1f);
        level.AddBrazier(0.7f, -8.1f);
        level.AddTower(Palisades.Watchtower, 5, -4, 180, 2.5f);
        level.AddCamp(-8, -1.6f, "D");

        // The camps are close to the path up.
        level.AddCampfire(Campfire.X, Campfire.Z);
        level.AddCampfire(-3.2f, 5.4f);
        level.AddTent(0, 5.8f, 3.6f, 215, 1.1f);
        level.AddTent(1, -6.2f, 3.4f, 150, 1.1f);
        level.AddCamp(0.4f, 0.6f, "RRRH");
        level.AddCamp(-0.6f, 5.6f, "RRH");
        level.Put(CampGear.Stores, 9.6f, 5.4f, 200);
        level.Put(CampGear.Totem, 6.4f, 6.6f, 190);
        DefendKeep(level);
    }

    /// <summary>Whether drift ice would be at the pier or in the way of the hero.</summary>
    private static bool MustStayFree(Vector2 position)
    {
        // Covers x from -10 to 2 south of z = -14, which includes the pier at x = -2 and the ship
        // at x = -7.2. Ice at (-9, -16) is refused; (3, -16) passes this test.
        var isAtPier = MathF.Abs(position.X + 4) < 6 && position.Y < -14;
        // Measures the distance to the corners only, not to the lines between them. This is enough
        // while the legs are short: the longest is about 5.2, so the circles of 3.4 overlap and
        // still leave about 2.2 on each side at its middle. A leg of more than 6.8 would have a
        // gap.
        return isAtPier
            || PathAroundWall.Concat(PathToTreasure).Any(corner => Vector2.Distance(corner, position) < 3.4f);
    }

    /// <summary>
    /// Here a barricade with 45 health closes the gate, in place of the plug, the winch and the
    /// blockade of the winter, so nobody has to go around the wall.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        level.AddGate(Palisades.Gatehouse, Gateway);
        level.AddBarrier(Barriers.Barricade, -2, -6.4f, 180, health: 45);
        level.AddStakeWall(new(-6.1f, -6.2f), new(-10.5f, -5.6f), new(-14.2f, -3.4f));
        level.AddStakeWall(new(2.1f, -6.2f), new(8.6f, -6.4f), new(13, -4.4f));
        level.AddStandards((-6.2f, -7.9f), (2.2f, -7.9f), (-4.2f, 10.1f), (4.2f, 10.1f));
        level.AddBrazier(-4.7f, -8.1f);
        level.AddBrazier(0.7f, -8.1f);
        level.AddCamp(-2.2f, -2, "RR");

        // The recruit stands beside the boat in which he arrived.
        level.AddRecruits("SoldierMilitia", 1, 8.6f, -11.2f, muster: new(1.6f, -16.4f));

        // Uses the shared field, so that the fire, its light in Fires and the free area around it
        // in CreateLandscape move together.
        level.AddCampfire(Campfire.X, Campfire.Z);
        level.AddTent(0, 5.4f, -0.4f, 215, 1.1f);
        level.AddTent(1, 5.6f, 3.4f, 200);
        level.AddTent(0, -6.6f, -0.8f, 150, 1.1f);
        level.AddCamp(0.4f, 0.6f, "RH");
        level.Put(CampGear.Rack, -8.8f, 5.2f, 160);
        level.Put(CampGear.Stores, 9.6f, 5.4f, 200);
        level.Put(CampGear.Totem, -5.4f, 3.6f, 170);
        DefendKeep(level);
    }

    /// <summary>Adds the defences of the keep.</summary>
    private static void DefendKeep(IslandBuilder level)
    {
        level.AddSteps(0, 2.9f, 6, 0.8f);
        // Both visits use this method, so the differences are passed along: guards here only on
        // the second visit, and a separate, longer line-up for the camp below.
        level.AddLastBarricade(0, 8, size: 1.15f, isGuarded: level.IsSecondVisit);
        level.AddBrazier(-3.2f, 12.4f);
        level.AddBrazier(3.2f, 12.4f);
        level.AddCamp(0, 12.6f, "RRH", onSecondVisit: "RRRRHHB");
        level.Put(CampGear.Rack, -6.2f, 13.5f, 150);
        level.Put(CampGear.Stores, 5.7f, 14.4f, 215);
        level.AddKeep(0, 19);
    }

    /// <summary>Adds plants. There are few trees, in groups at the sides.</summary>
    private static void Plant(IslandBuilder level, Mesh[] stones)
    {
        var pines = Several(2, "Gull pine",
            static i => Conifer(Color.Hex("#2F6B5C"), Color.Hex("#7FC07A"), Color.Hex("#7D5646"), i, 4, 5));
        var bush = Once("Gull bush", static () => Bush(Color.Hex("#4F8A48"), Color.Hex("#BEE06C"), 2));
        var heath = Once("Gull heath",
            static () => Bush(Color.Hex("#7450A8"), Color.Hex("#CB9CEE"), 5, Color.Hex("#FFD9FF")));
        // The first ten pines stand at least 12 to the side of the middle, and the last two beside
        // the keep, so the path and the view along it stay open.
        level.Scatter(pines, 1.15f, ["#FFFFFF", "#FFF3C8", "#D8E6FF"], Surfaces.Leafy, (13.9f, -10), (-14, 1.5f),
            (-15, 4), (-13.6f, 8.6f), (13.5f, 2), (15.4f, 4.4f), (12.6f, 8.2f), (14.8f, 8.6f), (-12, 11.5f), (12.4f, 12),
            (-6.3f, 18.2f), (6.4f, 18.4f));
        // The stones at (-6.6, 7.9) and (7, 8.2) flank the barricade that DefendKeep puts at (0,
        // 8).
        level.Scatter(stones, 1, (-13.9f, -11.4f), (-11.8f, -15.6f), (14.8f, -6.4f), (-6.6f, 7.9f), (7, 8.2f),
            (11.4f, 0.4f), (-12.2f, 0.4f));
        // No bush is closer than 4.6 to x = 0, which keeps them off the path.
        level.Scatter([bush, heath], 1, (-9, -7.9f), (6.6f, -8.2f), (10, -9.4f), (-12.4f, -6.6f), (5.6f, -12.4f),
            (-7.6f, -11.8f), (-4.6f, 7.2f), (4.8f, 7.4f), (-9.8f, 8.6f), (9.4f, 8.8f), (-9.4f, 1.2f), (9.2f, -2),
            (-6.6f, 15.6f), (6.6f, 12));
    }
}
