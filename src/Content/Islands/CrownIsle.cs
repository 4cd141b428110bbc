/*
 * Describes one island that can be visited twice, with a landscape made in CreateLandscape and
 * objects placed on it in Furnish. The avenue, the terrace, the square and the raft paths are
 * static values that both stages read, so paving, stairs and rafts fit the ground beneath them. On
 * the second visit lamps, rafts and a treasure are added, and some rocks and beach goods are left
 * out to make room. CreateLandscape tells the visits apart by Season and Furnish by IsSecondVisit,
 * and the two have to agree. Ground positions are Vector2 values whose Y is the world's Z, with
 * south at negative z.
 */
using Content.Buildings;
using Content.Effects;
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
/// White stone and golden trees at sunset. The keep has a crown, and the captain of the raiders waits in front of it.
/// </summary>
internal sealed class CrownIsle() : Island("island_10")
{
    /// <summary>
    /// The map has 28 rows of 32 characters. The dots lie in the lowest land rows, on the side of
    /// the pier and the beach, so the rows run from north to south.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,........,,,~~~~~~~~~
        ~~~~~~~~~..............~~~~~~~~~
        ~~~~~~~~~~............~~~~~~~~~~
        ~~~~~~~~~~~~........~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color RockLow = Color.Hex("#A08CAC");
    /// <summary>
    /// This and the three colours below come from the keep's own palette, so rocks, stones and
    /// leaves match the building.
    /// </summary>
    private static readonly Color RockHigh = CrownKeeps.High;
    private static readonly Color Marble = CrownKeeps.Marble;
    private static readonly Color Leaf = CrownKeeps.Leaf;
    private static readonly Color Rust = CrownKeeps.Rust;
    private static readonly Color Yew = Color.Hex("#5C8A5E");

    /// <summary>Position of the stairs on the terrace, in degrees from the south.</summary>
    private const float StairAngle = 42;

    /// <summary>
    /// Top and foot differ by only 0.5 while the height is 2.3, which makes the sides almost
    /// upright. The hero therefore needs the ramp, and its angle is shared with the stairs and the
    /// barricade on it.
    /// </summary>
    private static readonly Hill Terrace = new(0, 15.2f, Top: 9.2f, Foot: 9.7f, Height: 2.3f)
    {
        Ramps = [new(2, 5, StairAngle)],
    };

    /// <summary>
    /// Leads from the pier through the gate at (-3, -6), past the garden and up the ramp to the
    /// square. From each given point to the next z grows, and IsPaved relies on that to cut out one
    /// unbroken stretch.
    /// </summary>
    private static readonly CurvedPath Avenue =
        new(2.1f, new(-3, -17.4f), new(-3, -12), new(-3, -6), new(-2, -1.9f), new(2.4f, 0),
        new(7.6f, 0.9f), new(9.7f, 4), new(6.4f, 8.1f), new(3.2f, 10.4f), new(0, 11.2f));

    /// <summary>Lamps that are lit on the second visit.</summary>
    private static readonly Vector2[] Lamps =
        [new(-5.6f, -13.4f), new(-0.3f, -13.6f), new(5, 2.6f), new(-5.2f, 7), new(5.2f, 7)];

    /// <summary>Rafts on the second visit. They lead the hero around the wall, and to a treasure.</summary>
    private static readonly Vector2[] PathAroundWall =
        [new(-12.4f, -12.2f), new(-17, -11.8f), new(-19.2f, -8), new(-19.6f, -2), new(-15.8f, 0.8f)];

    /// <summary>
    /// Starts at the southern beach and leads straight out to sea. AddRaftPaths adds one more point
    /// to the south for the treasure.
    /// </summary>
    private static readonly Vector2[] PathToTreasure = [new(4.9f, -17.2f), new(4.9f, -21)];

    /// <summary>Centre of the square on which the captain waits.</summary>
    private static readonly Vector2 Square = new(0, 10.9f);

    /// <summary>
    /// The sun stands low in the west, about 34 degrees up, which is why the water lights in
    /// Furnish lie at negative x.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.74f, -0.42f),
        Sun = Color.Hex("#FFDDB4"),
        SkyLight = Color.Hex("#9CB8FF"),
        GroundLight = Color.Hex("#F2BEAC"),
        Shade = Color.Hex("#6A56E4"),
        Fog = Color.Hex("#FFCDB4"),
        SkyTop = Color.Hex("#9C86D8"),
        Shallow = Color.Hex("#F2C4C4"),
        Deep = Color.Hex("#6F62C4"),
        Foam = Color.Hex("#FFF2E6"),
    };

    protected override Season? SecondSeason => Seasons.Feast;

    public override Vector2 Landing => new(-3, -21);

    /// <summary>
    /// This point is south of the wall at z -6, and the stand below is north of it.
    /// </summary>
    public override Vector2 Ballista => new(1.2f, -11.9f);

    public override Vector2 BallistaStand => new(0.8f, -3);

    /// <summary>
    /// A point on the square before the keep, not the gate in the wall at (-3, -6) that Defend
    /// adds.
    /// </summary>
    public override Vector2 Gate => new(0, 11.55f);

    public override Mesh KeepModel => Once("Crown keep", CrownKeeps.CrownKeep);

    /// <summary>
    /// The free areas repeat positions from Defend by hand: the tents at (4.4, -3.2) and (-9.4,
    /// 0.4) and the tower at (8.2, -5.9). When one of these is moved there, its area must be moved
    /// here as well. The very short second path, with points 0.1 apart, makes the round floor of
    /// the square.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#A2CE68"),
        DarkGrass = Color.Hex("#7EB466"),
        Path = Color.Hex("#DCC4C0"),
        Sand = Color.Hex("#F6E2D0"),
        Rock = Color.Hex("#D9C8C8"),
        SeaBed = Color.Hex("#B48CC0"),
        Seed = 71,
        Decks =
        [
            .. Piers.Decks(-3, -17.4f),
            .. Season is null ? [] : SeaWays.Decks(PathAroundWall).Concat(SeaWays.Decks(PathToTreasure)),
            // The emblem in the square, which is slightly raised.
            new(Square - new Vector2(0, 1.6f), Square + new Vector2(0, 1.6f), 1.6f),
        ],
        CurvedPaths = [Avenue, new CurvedPath(4.75f, new(0, 10.85f), new(0, 10.95f))],
        FreeAreas =
        [
            .. SignAreas,
            // The keep, the square, two tents and the stone tower.
            new Vector3(0, 19.2f, 5.4f), new Vector3(0, 10.9f, 4.5f), new Vector3(4.4f, -3.2f, 1.7f),
            new Vector3(-9.4f, 0.4f, 1.7f), new Vector3(8.2f, -5.9f, 1.6f),
        ],
        Lights =
        [
            new GroundLight(Square, 7, new Color(1.16f, 1.08f, 0.94f), 0.8f),
            .. Season is null ? [] : Lamps.Select(static lamp => Lights.Warm(lamp.X, lamp.Y)),
        ],
        Covers =
        [
            new(Grass(Color.Hex("#7E9450"), Color.Hex("#E6E08A"), 0.42f, 6, 36), Ground.Grass, 6),
            GroundCovers.AtEdges(Grass(Color.Hex("#7E9450"), Color.Hex("#F0E696"), 0.58f, 8, 44), 8),
            new(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Grass, 3),
            new(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Path, 0.8f),
            new(FallenLeaves(Leaf, Rust, Color.Hex("#FFE58A")), Ground.Sand, 0.5f),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Yew, 9, 1.25f, 0.34f), Ground.Grass, 1.1f),
            new(Bed(Color.Hex("#E8485A"), Color.Hex("#FFC2A0"), Yew, 9, 1.25f, 0.34f), Ground.Grass, 0.9f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1),
            GroundCovers.SandRipples(Color.Hex("#E6C4A6")),
            new(Beasts.Shells(), Ground.Sand, 0.7f),
        ],
    }, Terrace);

    /// <summary>
    /// AddRaftPaths runs before Plant, so the route of the rafts is reserved before trees and
    /// bushes are scattered.
    /// </summary>
    protected override void Furnish(IslandBuilder level)
    {
        Pave(level);
        if (level.IsSecondVisit)
            AddRaftPaths(level);

        Defend(level);
        Plant(level);
        AddLoot(level);

        var crags = Several(4, "Crown crag", static i => Crag(2.2f, RockLow, RockHigh, Color.Hex("#FFF9F0"), i + 73));
        level.AddSkerries(crags, -0.2f, (13.8f, -15.4f, 1.3f), (15.8f, -12.6f, 0.9f), (-12.4f, -17.4f, 0.7f), (18.8f, 2, 1));
        if (level.IsSecondVisit)
        {
            foreach (var lamp in Lamps)
                level.AddNightLamp(lamp.X, lamp.Y);
        }
        else
        {
            // These rocks are for the first visit only, because they would be in the way of the
            // rafts. The one at (-17.2, -11) is less than one unit from a point of PathAroundWall.
            level.AddSkerries(crags, -0.2f, (-15.4f, -13.6f, 1.3f), (-17.2f, -11, 0.9f), (-18.8f, 4, 1));
        }

        // Reflections of the low sun on the sea.
        ReadOnlySpan<(float X, float Z, float Width, float Strength)> reflections =
        [
            (-27, 2, 17, 0.42f), (-31, 16, 15, 0.34f), (-25, -14, 14, 0.34f), (-40, 4, 22, 0.4f),
        ];
        foreach (var (x, z, width, strength) in reflections)
            level.AddWaterLight(x, z, width, 9, "#FFB07A", strength, shine: 0.35f);

        // One copy of the effect, in the island's own leaf colours, is used twice: over the
        // gardens south of the wall and over the terrace.
        var falling = WildEffects.FallingLeaves with { Rate = 13, Colors = [Leaf, Rust, Color.Hex("#FFE58A")] };
        level.AddEffect(falling, 0, 4.5f, -9);
        level.AddEffect(falling, 0, 4.5f, 13);
        level.AddGulls((-10.6f, -13.4f, 3.2f));
        level.AddPier(-3, -17.4f);
        level.MoorShip(Fleet.Longship, -8.3f, -21, 10);
    }

    /// <summary>Whether the avenue is paved there: only from the end of the pier to the ramp.</summary>
    private static bool IsPaved(Vector2 position) => position.Y is > -15.6f and < 4.4f;

    /// <summary>
    /// Lays the avenue, the stairs, the rings of the square and the wall of the terrace. The
    /// measures depend on each other, so a change to one width usually needs a change to its
    /// neighbour.
    /// </summary>
    private static void Pave(IslandBuilder level)
    {
        // The avenue consists of white stones with golden edges.
        level.Pave(new Course(Marble.Shade(0.98f)) { HalfWidth = 1.72f, MissingFraction = 0.02f, StoneLength = 0.9f },
            [.. Avenue.Line.Where(IsPaved)]);
        // The white stones reach 1.72 from the middle. An edge stone is centred at 1.92 with a
        // half width of 0.15 and so covers 1.77 to 2.07, which leaves a joint of 0.05 and stays
        // within the avenue's 2.1.
        var edge = new Course(CrownKeeps.Gold.Shade(0.95f))
        {
            HalfWidth = 0.15f,
            MissingFraction = 0,
            StoneLength = 0.62f,
            Lift = 0.08f,
        };
        // The sign picks the side, and IsPaved ends both edges where the white stones end.
        foreach (var side in (int[])[-1, 1])
            level.Pave(edge, Avenue.GetParallelLine(side * 1.92f, IsPaved));

        // Stairs on the ramp.
        var (sin, cos) = MathF.SinCos(StairAngle * MathF.PI / 180);
        // Eleven steps, 0.47 apart, run outwards from the edge of the terrace, from radius 9.2 to
        // 13.9. The lowest lies at about (9.3, 4.9), just past the end of the paving at z 4.4.
        for (var i = 0; i < 11; i++)
        {
            var distance = Terrace.Top + 0.47f * i;
            level.Put(Stonework.Step(Marble, 3.7f), sin * distance, Terrace.Z - cos * distance, 180 - StairAngle, 1, -0.1f);
        }

        // The square has three rings of stones around the emblem.
        var ring = new Course(Marble) { MissingFraction = 0, StoneLength = 0.82f, HalfWidth = 0.41f, Lift = 0.06f };
        // The radii grow by 0.86, which is twice the half width of 0.41 plus a joint of 0.04. Each
        // ring has its own seed.
        level.PaveRing(ring with { Seed = 3 }, Square, 2.75f);
        level.PaveRing(ring with { Seed = 4, Color = Color.Hex("#E8B4A4") }, Square, 3.61f);
        level.PaveRing(ring with { Seed = 5 }, Square, 4.47f);
        level.Put(Regalia.Emblem, Square.X, Square.Y, 0, 1, -0.07f);
        level.Put(Regalia.Carpet, 0, 14.3f, 0, 1, 0.04f);
        // The remainder of the number switches between two forms of bastion along the wall.
        level.AddWallAroundHill(Terrace, static number => CrownKeeps.Bastion(number % 2), 2.2f, 0.1f);
    }

    /// <summary>
    /// Runs only on the second visit. CreateLandscape makes the decks for the same two paths, so
    /// the rafts and the ground to walk on share their points.
    /// </summary>
    private static void AddRaftPaths(IslandBuilder level)
    {
        // The extra point at (-11, 2) continues the reserved route ashore, towards the camp added
        // below.
        level.KeepFree(2, [.. PathAroundWall, new(-11, 2)]);
        level.AddRaftWay(PathAroundWall);
        // The added point at z -22.9 makes the raft way longer than the path, so there is room
        // around the treasure.
        level.AddRaftWay([.. PathToTreasure, PathToTreasure[^1] - new Vector2(0, 1.9f)]);
        level.AddTreasure(PathToTreasure[^1] + new Vector2(0, 0.4f), PathToTreasure[^1] - new Vector2(0, 1.3f));
        level.AddPaperLamps([.. PathAroundWall, .. PathToTreasure, new(-8, -21), new(12, -20)]);
        level.AddCamp(-12.4f, 2.4f, "D");
    }

    /// <summary>
    /// Sets up the wall with its gate, the garden behind it, and then the terrace with the square
    /// and the keep.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        level.AddGate(CrownKeeps.Gate, new(-3, -6));
        // Both blockades stand on the raft paths, the first exactly halfway between (-19.2, -8)
        // and (-19.6, -2). The first visit has no rafts, so the list is empty.
        BarrierTarget[] blockades = level.IsSecondVisit
            ? [level.AddBlockade(-19.4f, -5, 180, 0.7f), level.AddBlockade(4.9f, -18.8f, 180, 0.7f)]
            : [];
        // Stands 0.2 in front of the gate. The blockades go with it as its others, so they have to
        // be made first.
        level.AddBarrier(Barriers.Barricade, -3, -6.2f, 180, health: 360, others: blockades);
        // The wall leaves a gap from x -7.2 to 1.2, which is 4.2 to either side of the gate at x
        // -3. A second gap, from 7 to 9.6, is filled by the garden tower at x 8.2.
        level.AddFence(CrownKeeps.Wall, 2.24f, new(-7.2f, -6), new(-11.8f, -5.2f), new(-15.6f, -3));
        level.AddFence(CrownKeeps.Wall, 2.24f, new(1.2f, -6), new(7, -6));
        level.AddFence(CrownKeeps.Wall, 2.24f, new(9.6f, -5.8f), new(12.4f, -5), new(15.6f, -3));
        var tower = Once("Garden tower", static () => CrownKeeps.WhiteTower(1.5f, 3, hasRoof: false));
        level.AddStoneTower(tower, 8.2f, -5.9f, 180, 3.1f);
        level.AddBrazier(-5.4f, -7.9f);
        level.AddBrazier(-0.6f, -7.9f);
        level.AddCamp(-2.8f, -1.6f, "BRR");

        // The garden.
        level.AddTent(0, 4.4f, -3.2f, 190, 1.1f);
        level.AddTent(0, -9.4f, 0.4f, 140, 1.1f);
        level.AddCampfire(-6.4f, -0.4f);
        level.AddCamp(2, 0.4f, "RRHH");
        level.AddCamp(8.2f, 2.4f, "BRRH");
        level.Put(CampGear.Rack, -5.6f, 1.6f, 160);
        level.Put(CampGear.Stores, 12, -0.4f, 230);

        // Lies about 8.6 from the centre of the terrace, just inside its edge of 9.2, at the top
        // of the stairs. The turn is the same as that of the steps.
        var barricade = level.AddLastBarricade(5.8f, 8.8f, 180 - StairAngle, 1.2f);
        // Takes the barricade as well as the hill, so it must come after the line above.
        level.AddParapet(Terrace, barricade);
        // The second visit has its own, shorter list of raiders.
        level.AddCamp(Square.X, Square.Y, "CBBRHHH", onSecondVisit: "CBBRHH");
        level.AddBrazier(-3.2f, 14.4f, 1.1f);
        level.AddBrazier(3.2f, 14.4f, 1.1f);
        // The angles count from the south. There is no counterpart to -40 on the eastern side,
        // because the avenue comes onto the square there.
        foreach (var angle in (ReadOnlySpan<float>)[-118, -78, -40, 78, 118])
        {
            // SinCos gives the sine first, so x is the share to the east and z the share to the
            // south. The factors 5.6 and 4.8 make an oval: -40 degrees gives about (-3.6, 7.2).
            var (x, z) = MathF.SinCos(angle * MathF.PI / 180);
            level.AddStandards((x * 5.6f, Square.Y - z * 4.8f));
        }

        level.AddKeep(0, 19.4f);
    }

    /// <summary>
    /// Adds the trees, hedges, roses and columns at fixed places, chosen to leave the avenue and
    /// the camps open.
    /// </summary>
    private static void Plant(IslandBuilder level)
    {
        // The third model is red and the other two are golden. The size grows with the number,
        // from 2.2 over 2.55 to 2.9.
        var trees = Several(3, "Golden tree", static i =>
        {
            var (low, high) = i == 2
                ? (Color.Hex("#C4482E"), Color.Hex("#FFA04A"))
                : (Color.Hex("#D8702C"), Leaf.Shade(1.04f));
            return Tree(low, high, Color.Hex("#F4E6E2"), i, 2.2f + 0.35f * i, 0.2f, 1.25f);
        });
        Mesh[] hedges =
        [
            Once("Clipped cone", static () => Regalia.ClippedCone(Yew)),
            Once("Clipped balls", static () => Regalia.ClippedBalls(Yew)),
        ];
        var rose = Once("Rose bush", static () =>
            Flowering(0.64f, Yew.Shade(0.55f), Yew.Shade(1.15f), Color.Hex("#F0525A")));

        ReadOnlySpan<(float X, float Z)> columns = [(-7.2f, 2.8f), (1.2f, 3.4f), (5.4f, 3.8f)];
        foreach (var (x, z) in columns)
            level.Put(Stonework.Column(Marble, 2.6f, isBroken: false, Palette.Crimson), x, z);

        level.Scatter(trees, 1.12f, ["#FFFFFF", "#FFF0D0", "#FFE8E0"], Surfaces.Leafy, (-9.4f, -9), (-13, -8.2f),
            (6, -9.4f), (12.4f, -8.6f), (-13.2f, -0.6f), (-14.6f, 3.4f), (-11.6f, 5), (13.6f, 1.8f), (14.8f, 6), (-8.8f, 6.2f),
            (12.6f, 9.8f), (-12.2f, 10.4f), (-12.8f, 15), (13, 14.4f), (-7.9f, 13.2f), (8, 14), (-7, 18.6f),
            (7.2f, 19));
        level.Scatter(hedges, 1, (-6.2f, -9.6f), (0.4f, -9.6f), (-5.8f, -4), (-0.1f, -3.9f), (7, -1.2f), (9.8f, -1.4f),
            (-2.6f, 3.2f), (3.4f, 3.6f), (7.2f, 11.6f), (-5.2f, 15.4f), (5.4f, 15.4f));
        level.Scatter([rose], 1, (-7.6f, -8.4f), (1.6f, -8), (3.6f, -7.8f), (-10.6f, -7), (-8, 3.8f), (-0.6f, 4.4f),
            (-7.2f, 11), (6.8f, 13.2f), (-4.4f, -1), (0.1f, 2.4f), (11, 7.4f), (-9.8f, 3.4f), (-6.2f, 13.6f));
        level.AddHarvestables("Blossom", (-12.8f, -11), (9, -9.8f));
    }

    /// <summary>Adds what the raiders have taken from the other islands, on the beach beside their ship.</summary>
    private static void AddLoot(IslandBuilder level)
    {
        // The chest is kept because the gold and the sparkles below are both given it. The
        // sparkles have no burst but a steady rate, so they last instead of flashing once.
        var chest = level.AddChest(3.8f, -9.4f);
        level.AddGold(chest, new(5.4f, -12.4f), 1.1f);
        level.Put(Once("Merry brother", static () => Brothers.Brother(laughs: true)), 8.4f, -12.4f, 205, 0.72f, 0.35f,
            tilt: new(-24, 22));
        level.Put(CampGear.Stores, 7.4f, -14.4f, 120, 0.85f);
        level.AddEffect(Particles.Sparkles with { Burst = 0, Rate = 12, Area = new Vector3(1.6f, 0.6f, 1.4f) }, 5.2f, 0.8f,
            -12.6f, chest);
        level.AddStandards((1.6f, -10));
        level.AddWeaponStand(-10.4f, -11.4f);
        level.Put(Stonework.Column(Marble, 1.5f, isBroken: true, Palette.Crimson), -8.4f, -11, 30);
        // Has the same x and z as the broken column above, and a height of 1.45 sets the gull on
        // top of its 1.5.
        level.Put(Beasts.Gull(flies: false), -8.4f, -11, 130, 1.2f, 1.45f);
        level.Put(Palisades.Spikes, 11.4f, -11, -20, 0.9f);
        level.Put(Regalia.Gangway, 8.4f, -16.6f, -50, 1, 0.35f, tilt: new(12, 0));

        // On the second visit, the path to the rafts begins here.
        if (!level.IsSecondVisit)
        {
            // These things lie around (4.9, -17.2), the first point of PathToTreasure, and would
            // block the way to the rafts.
            level.Put(Regalia.Bell, 4.6f, -15.3f, 0, 1.05f, 0.1f, tilt: new(0, 24));
            level.Put(Fleet.Rowboat(0), 2.2f, -17.3f, 62, 1.05f, 0.2f, tilt: new(0, 8));
            level.Put(CampGear.Stores, 5, -17.5f, 250, 0.8f);
        }

        level.Put(Fleet.Rowboat(1), -11.1f, -15.7f, 118, 1, 0.22f, tilt: new(0, -9));
        // A second ship, apart from the one that Furnish moors beside the pier. The loot lies on
        // the beach next to it.
        level.MoorShip(Fleet.Raidship, 10.6f, -18.3f, -34);
    }
}
