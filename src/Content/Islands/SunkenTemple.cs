/*
 * Builds a stepped pyramid whose main stairs stay shut until the hero reaches a winch by another
 * way. CreateStep turns a front edge, width and depth into a Hill, and the three hills in Steps
 * shape the ground in CreateLandscape. AddPyramid later reads the same hills to set walls, stairs
 * and paving, so stonework and ground keep the same edges. Defend then puts a group of raiders on
 * each level and the gate before the stairs. The lily paths also serve twice, as decks and as
 * drawn pads.
 */
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>
/// Ochre sand and turquoise water. The stairs of a pyramid are blocked, and only the hero can get around, over lily pads.
/// </summary>
internal sealed class SunkenTemple() : Island("island_12")
{
    /// <summary>
    /// The top row is the northern end. The wide block at the top carries the pyramid, and a neck
    /// four columns wide is its only land link to the beach. Water lies on both sides of that neck,
    /// and LilyPath crosses it on the eastern side. The ring at the lower left encloses a pond.
    /// </summary>
    private const string Map = """
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~;;;;;;;;;;;;;;;;;;~~~~~~~
        ~~~~~~~,,,,,,,....,,,,,,,~~~~~~~
        ~~~~~~~~~~~~~~....~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~....~~~~~~~~~~~~~~
        ~~~~~,,,,,,,........,,,,,,~~~~~~
        ~~~~~,,~~~,,..............~~~~~~
        ~~~~~,~~~~~,...............~~~~~
        ~~~~~,,~~~,,..............,~~~~~
        ~~~~~~,,,,...............,,~~~~~
        ~~~~~~~~~..............~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Height of the ground below the pyramid, in world units.</summary>
    private const float GroundHeight = 0.8f;

    /// <summary>
    /// Taken from the temple's colours, so the rock of the ground, the pebbles and the steps match
    /// its walls.
    /// </summary>
    private static readonly Color RockLow = TempleKeeps.Low;
    private static readonly Color RockHigh = TempleKeeps.High;
    private static readonly Course Slabs = new(Color.Hex("#FBD9A4")) { MissingFraction = 0.08f, StoneLength = 1.1f };
    private static readonly Color Leaf = Color.Hex("#2F8F5A");

    /// <summary>Lily pads that lead over the water to a narrow staircase for the hero.</summary>
    private static readonly Vector2[] LilyPath = [new(10, -7), new(10, -1.2f)];

    /// <summary>
    /// Ends at the treasure, which Defend places by the last point of this array.
    /// </summary>
    private static readonly Vector2[] PathToTreasure = [new(-9.6f, -7), new(-9.6f, -4.6f)];

    /// <summary>
    /// Has to stay below LilyPath: static fields are set in the order of the text, and CreateStep
    /// reads LilyPath for the side stair, so it would find null. The entries go from bottom to top,
    /// since AddPyramid derives the height of each level from its index. The front of the first
    /// one, 1, is repeated there for the narrow staircase.
    /// </summary>
    private static readonly Hill[] Steps =
    [
        CreateStep(front: 1, halfWidth: 15, depth: 25.4f, hasSideStair: true),
        CreateStep(front: 6.6f, halfWidth: 11, depth: 19.2f),
        CreateStep(front: 12.1f, halfWidth: 7.4f, depth: 13),
    ];

    /// <summary>
    /// Straight along x 0, over the front edges at 1, 6.6 and 12.1, and ends shortly before the
    /// gate at z 14.1. The stairs are on the same axis.
    /// </summary>
    private static readonly CurvedPath Avenue = new(2.1f, new(0, -17), new(0, -12), new(0, -6), new(0, 13));

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.9f, -0.5f),
        Sun = Color.Hex("#FFF0CE"),
        SkyLight = Color.Hex("#A4D0F4"),
        GroundLight = Color.Hex("#F0BE84"),
        Shade = Color.Hex("#6C48CC"),
        Fog = Color.Hex("#FFEBC0"),
        SkyTop = Color.Hex("#3EB6C6"),
        Shallow = Color.Hex("#62F0DA"),
        Deep = Color.Hex("#0C8C9C"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// Both colours are sandy, although Grass in the landscape is green, so the map shows the
    /// island as desert.
    /// </summary>
    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#E6B164"), Color.Hex("#F4D79A"));

    public override Vector2 Landing => new(0, -21);

    public override Color GoodsTint => Color.Hex("#FFD2A4");

    public override Vector2 Gate => new(0, 14.1f);

    public override Mesh KeepModel => Once("Temple", TempleKeeps.Temple);

    /// <summary>Creates a level of the pyramid.</summary>
    /// <param name="front">Position of its southern edge.</param>
    private static Hill CreateStep(float front, float halfWidth, float depth, bool hasSideStair = false)
    {
        // Ratio of the size along z to the size along x. The first level is 25.4 deep and 15 to
        // each side, so 12.7 / 15 gives about 0.85.
        var stretch = depth / 2 / halfWidth;
        // The hill's stretch also shortens its ramps, so the length is divided by it first. In the
        // world the stairs then have the same run on each level, which the fixed spacing in
        // AddStairs relies on.
        var stairs = new Ramp(2.3f, TempleKeeps.Run / stretch);
        // The foot is only 0.3 wider than the top, which makes the sides nearly vertical, as the
        // walls around them need. The side stair is a copy of the main one, narrower and moved to
        // x 10, where LilyPath ends.
        return new Hill(0, front + depth / 2, halfWidth, halfWidth + 0.3f, TempleKeeps.Rise)
        {
            IsSquare = true,
            Stretch = stretch,
            Ramps = hasSideStair ? [stairs, stairs with { HalfWidth = 0.8f, Offset = LilyPath[1].X }] : [stairs],
        };
    }

    /// <summary>
    /// Grass and flowers grow only more than 0.4 outside the dark grass, which has the colour of
    /// sand here, and elsewhere their probability is 0. The decks for both lily paths come from the
    /// arrays that Defend passes to AddLilyWay.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#86C264"),
        DarkGrass = Color.Hex("#EFC592"),
        Path = Color.Hex("#F2D59C"),
        Sand = Color.Hex("#E6A954"),
        Rock = RockLow,
        SeaBed = Color.Hex("#2FB8B4"),
        SandWidth = 0.5f,
        Seed = 121,
        Decks = [.. Piers.Decks(0, -17.4f), .. SeaWays.Decks(LilyPath), .. SeaWays.Decks(PathToTreasure)],
        CurvedPaths = [Avenue],
        FreeAreas = [.. SignAreas],
        Covers =
        [
            new(Grass(Leaf, Color.Hex("#C8E67A"), 0.42f, 6, 38), Ground.Grass, 7)
                { Probability = static (land, point) => land.DistanceInsideDarkGrass(point) < -0.4f ? 0.8f : 0 },
            new(Bed(Color.Hex("#FF8A6A"), Palette.Gold, Leaf, 8, 1.15f), Ground.Grass, 1.2f)
                { Probability = static (land, point) => land.DistanceInsideDarkGrass(point) < -0.4f ? 0.6f : 0 },
            GroundCovers.OnDunes(Grass(Color.Hex("#8FA84E"), Color.Hex("#F0DE8C"), 0.6f, 8, 45), 4),
            GroundCovers.SandRipples(Color.Hex("#D69A4E"), 2),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1.2f),
        ],
    }, Steps);

    protected override void Furnish(IslandBuilder level)
    {
        AddPyramid(level);
        Defend(level);
        Plant(level);

        level.Put(Desert.Obelisk, -5.4f, -10.2f, 4, 1.05f);
        level.Put(Desert.Obelisk, 5.2f, -8, -3);
        level.Put(Desert.BrokenObelisk, 9.4f, -12.6f, 12);
        level.Put(Desert.FallenObelisk, 11, -14.6f, 24);
        level.AddPier(0, -17.4f);
        level.MoorShip(Fleet.Longship, -5.2f, -20.6f, 10);
        level.AddGulls((9, -18, 3.4f));
        level.AddHarvestables("Boulder", (14.8f, -9.4f), (16.4f, -12.4f));
        level.AddChest(-13, 14);
        level.AddEffect(WildEffects.Dust, 0, 4.5f, -9);
    }

    /// <summary>Adds the walls around each level of the pyramid, and the stairs between them.</summary>
    private static void AddPyramid(IslandBuilder level)
    {
        for (var i = 0; i < Steps.Length; i++)
        {
            var step = Steps[i];
            // World height of the ground at the foot of this level: 0.8 for the first, and one
            // Rise more for each level below it.
            var foot = GroundHeight + i * TempleKeeps.Rise;
            // Recovers the front edge given to CreateStep: for the first level, 13.7 - 15 * 0.847
            // = 1.
            var front = step.Z - step.Top * step.Stretch;
            level.AddWallAroundHill(step, TempleKeeps.Wall, 2, 0.5f, foot);

            // Each wall beside the stairs ends with a bowl of fire.
            foreach (var side in (int[])[-1, 1])
            {
                var stairWall = level.Put(TempleKeeps.StairWall, side * 2.95f, front, 180, 1, foot, onSea: true);
                var bowl = new Vector2(side * 2.95f, front - TempleKeeps.Run + 0.1f);
                // AddFire takes a height above the ground, while the bowl's rim is known in world
                // units as 1.16 above the foot. Subtracting the ground at that point keeps the
                // fire in the bowl even where the ramp raises the ground.
                var bowlHeight = foot + 1.16f - level.GroundPosition(bowl.X, bowl.Y).Y;
                level.AddFire(bowl.X, bowl.Y, bowlHeight, 0.75f, on: stairWall);
            }

            AddStairs(level, 0, front, 4.2f);
            var halfLength = step.Top - 0.4f;
            // The paving is 2 wide to each side, so it starts 0.2 behind the edge and runs across
            // the whole front of the level. The seed differs by level, so the gaps between slabs
            // don't repeat.
            var middle = front + 2.2f;
            level.Pave(Slabs with { HalfWidth = 2, MissingFraction = 0.15f, Seed = i },
                [new(-halfLength, middle), new(halfLength, middle)]);
        }

        // The narrow staircase for the hero, and the avenue to the pyramid.
        AddStairs(level, LilyPath[1].X, 1, 1.1f);
        // Ends at z -2, where the main stairs begin.
        level.Pave(Slabs with { HalfWidth = 2 }, [new(0, -15), new(0, -2)]);
    }

    /// <param name="top">Z coordinate of the upper end.</param>
    private static void AddStairs(IslandBuilder level, float x, float top, float width)
    {
        // Places six steps from the top down, 0.37 apart: with top 1 they are at z 0.8 to -1.05.
        // All have the same offset of -0.1 to the ground, so the climb comes from the ramp below
        // them.
        for (var i = 0; i < 6; i++)
            level.Put(Stonework.Step(RockHigh, width), x, top - 0.2f - i * 0.37f, 180, 1, -0.1f);
    }

    private static void Defend(IslandBuilder level)
    {
        var blockade = level.AddBlockade(10, -4.2f, 180, 0.7f);
        // Closes the main stairs and can't be broken, so the winch is the way to open it. The
        // winch is on the first level, east of the second one, and is reached over LilyPath and
        // the side stair. The blockade between the two lily pads is created first, because the
        // gate takes it as an argument.
        level.AddIndestructibleGate(TempleKeeps.SunWheel, new(0, -2.4f), winch: new(13, 6), others: blockade);
        foreach (var side in (int[])[-1, 1])
        {
            level.Put(Desert.Cat, side * 4.9f, -1, 180 - side * 8);

            // These statues keep units from walking behind the temple, where the player couldn't see them.
            level.Put(Desert.Cat, side * 13, 17, 180);
            // The side ledges are between x 7.4 and 11 on the second level and between 11 and 15
            // on the first. The statues at 9.3 and 13 are near the middle of these, so a new width
            // in Steps means moving them.
            level.Put(Desert.Cat, side * 9.3f, 18, 180);
        }

        level.AddLilyWay(LilyPath);
        level.AddLilyWay(PathToTreasure);
        level.AddTreasure(PathToTreasure[1], PathToTreasure[1] + new Vector2(0.2f, 1.5f));

        // The groups follow the levels: z 3 is on the first, which starts at 1, z 9 on the second,
        // from 6.6, and z 13.8 on the third, from 12.1. The camp at x 12.8 is on the first level's
        // eastern ledge, past the winch.
        level.AddCamp(-7, 3, "RRRH");
        level.AddCamp(7, 3, "RRH");
        level.AddCamp(12.8f, 9, "D");
        level.AddTent(0, -12.4f, 4.4f, 150);
        level.AddCampfire(-10.2f, 2.6f);
        level.AddCamp(-6, 9, "BRHH");
        level.AddCamp(6, 9, "BRHH");
        level.Put(CampGear.Rack, -9, 10.6f, 170);
        level.Put(CampGear.Stores, 9, 10.6f, 200);
        level.AddWeaponStand(-12.8f, 9.4f);
        // Stands 0.7 behind the edge of the second level, at the top of its stairs, so it blocks
        // the way between the lower and the upper camps.
        level.AddLastBarricade(0, 7.3f, size: 1.25f);
        level.AddCamp(0, 13.8f, "BRRRRHH");
        level.AddStandards((-5, 1.9f), (5, 1.9f), (-9.6f, 7.6f), (9.6f, 7.6f));
        level.AddKeep(0, 21.2f, 1);
    }

    private static void Plant(IslandBuilder level)
    {
        // The three variants grow with their index: the height values are 3, 3.5 and 4, and the
        // last values 0.6, 0.9 and 1.2.
        var palms = Several(3, "Date palm", static i => Palm(Color.Hex("#1F7A58"), Color.Hex("#8FD06A"),
            Color.Hex("#A8683E"), i, 3 + 0.5f * i, 0.6f + 0.3f * i));
        level.Scatter(palms, 1.15f, ["#FFFFFF", "#F4FFD8"], Surfaces.Leafy, (-16.4f, -8), (-13, -6.6f), (-17, -12),
            (-15, -14), (-8.6f, -13.4f), (-7.2f, -7.2f), (17, -7), (18.6f, -11), (19, -14), (-13.6f, -1.2f), (13.8f, -1),
            (-7.4f, -1.2f));
    }
}
