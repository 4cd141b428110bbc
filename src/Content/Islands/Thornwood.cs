/*
 * Builds an autumn forest around a path that a thorn hedge closes. CreateLandscape lays out the
 * ground, its light and its covers, and Furnish adds camps, defences, trees and effects. Both read
 * Clearings, so each bright spot on the ground also gets a ray of light. On the second visit, lily
 * ways in the water lead around the hedge and to a treasure. Their points serve the decks in
 * CreateLandscape as well as the pads in AddLilyPaths, and Furnish then leaves out the rocks and
 * the trunk that would lie in the way.
 */
using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>An old forest in autumn. Rays of light show the path, and thorn hedges block it.</summary>
internal sealed class Thornwood() : Island("island_08")
{
    /// <summary>
    /// The path is drawn with = and winds from the keep in the north, at the top, to the pier in
    /// the south, so CreateLandscape lists no curved paths. Hedges, camps and clearings are placed
    /// by hand along it and do not follow when the drawing changes.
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

    /// <summary>Lily pads on the second visit. They lead the hero around the hedge, and to a treasure.</summary>
    private static readonly Vector2[] PathAroundHedge =
        [new(-13.4f, -13), new(-16.6f, -13.4f), new(-19.4f, -10.6f), new(-19.8f, -6.4f), new(-18.2f, -3), new(-14.6f, -1.8f)];

    private static readonly Vector2[] PathToTreasure = [new(-8, -16.4f), new(-9.6f, -19.2f), new(-9, -21.6f)];

    private static readonly Color RockLow = Color.Hex("#56605E");
    private static readonly Color RockHigh = Color.Hex("#93A08E");
    private static readonly Color Rust = StumpKeeps.Rust;
    private static readonly Color Amber = StumpKeeps.Amber;
    private static readonly Color Moss = StumpKeeps.Moss;
    private static readonly Color Wine = Color.Hex("#8E2F42");

    /// <summary>Where light falls through the treetops.</summary>
    private static readonly (float X, float Z, float Size)[] Clearings =
    [
        (-4.6f, -12.4f, 1), (1.6f, -6.6f, 1), (-4, -2.6f, 1), (0.4f, 2.6f, 1), (-5.8f, 11.4f, 1), (8.6f, 11.2f, 0.9f),
        (0, 6, 1.1f),
    ];

    /// <summary>Dark areas at both sides of the path.</summary>
    private static readonly Vector2[] Shades = [new(-11, -9), new(10.5f, -8), new(-12, 9), new(12.5f, 9)];

    /// <summary>
    /// ToSun also gives the rays in Furnish their slant, so rays and shadows share one direction.
    /// With 1 up against about 0.98 along the ground, the sun stands at roughly 46 degrees in the
    /// west.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 1, 0.22f),
        Sun = Color.Hex("#FFE4AE"),
        SkyLight = Color.Hex("#92B2DA"),
        GroundLight = Color.Hex("#9C846E"),
        Shade = Color.Hex("#3A50B4"),
        Fog = Color.Hex("#A0C0A8"),
        Lamps = Color.Hex("#806048"),
        SkyTop = Color.Hex("#3C7898"),
        Shallow = Color.Hex("#5AA8A6"),
        Deep = Color.Hex("#235C74"),
        Foam = Color.Hex("#DDF0E6"),
    };

    protected override Season? SecondSeason => Seasons.Blossom;

    public override Vector2 Landing => new(-2, -21);

    public override SquadPositions SquadPositions => SquadPositions.Beside(new(-2, -14.9f)) with
    {
        Militia = new(-3.9f, -14.9f),
        Archers = new(0.1f, -15.4f),
        Knights = new(-5.9f, -9.6f),
    };

    public override Color GoodsTint => Color.Hex("#8C8E78");

    public override Vector2 Gate => new(0, 11.6f);

    public override Mesh KeepModel => Once("Stump keep", StumpKeeps.StumpKeep);

    /// <summary>
    /// Without a season there is just the pier; otherwise the lily ways get decks too, and these
    /// have to match the pads from AddLilyPaths. The free areas for the weapon stand and the forge
    /// lie 2.3 south of them: the forge at y -12.9 has its area at y -15.2. Lights with channels
    /// above 1 brighten the ground, and those below 1 darken it, most strongly in red for the
    /// shades. The size of a clearing scales its light, so 0.9 gives 3.96 and 1.1 gives 4.84.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#627E4C"),
        DarkGrass = Color.Hex("#446450"),
        PathWobble = 0.24f,
        Path = Color.Hex("#AC9A88"),
        Sand = Color.Hex("#B9AC92"),
        Rock = Color.Hex("#6E7568"),
        SeaBed = Color.Hex("#4E9AA0"),
        Seed = 13,
        FreeAreas =
        [
            .. SignAreas,
            // In front of the keep, and where the hero stands at the weapon, the training camp and the forge.
            new Vector3(0, 12.4f, 4.6f), new Vector3(6.2f, -13.9f, 2), new Vector3(-9.8f, -14.4f, 2),
            new Vector3(9.4f, -15.2f, 1.7f),
        ],
        Decks = Season is null
            ? Piers.Decks(-2, -17.4f)
            : [.. Piers.Decks(-2, -17.4f), .. SeaWays.Decks(PathAroundHedge), .. SeaWays.Decks(PathToTreasure)],
        Lights =
        [
            Lights.Dark(-12.5f, -13, 6), Lights.Dark(11, -13, 6),
            new GroundLight(new Vector2(-0.4f, -11.4f), 5, new Color(1.42f, 1.34f, 1.14f), 0.9f),
            new GroundLight(new Vector2(0, 12.5f), 6, new Color(1.22f, 1.18f, 1.05f), 0.9f),
            .. Clearings.Select(static clearing =>
                new GroundLight(new Vector2(clearing.X, clearing.Z), 4.4f * clearing.Size, new Color(1.75f, 1.55f, 1.12f))),
            .. Shades.Select(static shade => new GroundLight(shade, 10, new Color(0.52f, 0.66f, 0.88f))),
        ],
        Covers =
        [
            new(Grass(Color.Hex("#3A5A40"), Color.Hex("#8FAA5A"), 0.42f, 6, 36), Ground.Grass, 2.8f),
            GroundCovers.AwayFromPaths(Rosette(Color.Hex("#2A4A3C"), Color.Hex("#6E9456"), 0.8f, 7), 1.3f, 1.4f, 0.1f),
            GroundCovers.AwayFromPaths(Rosette(Rust.Shade(0.7f), Amber.Shade(0.9f), 0.6f, 6), 0.2f, 1, 0.1f),
            new(FallenLeaves(Rust, Amber, Wine), Ground.Grass, 1.3f),
            new(FallenLeaves(Amber, Rust, Color.Hex("#E8D05A")), Ground.Path, 0.8f),
            new(FallenLeaves(Rust, Amber, Wine), Ground.Sand, 0.5f),
            new(Mushrooms(Color.Hex("#E8452E"), 1), Ground.Grass, 0.4f)
            {
                // The distance is negative outside the path, so these mushrooms line it in a band
                // from 0.7 to 2.2 beyond the edge. At 1 outside the chance is 0.5, and at 3
                // outside it is 0.06.
                SizeVariation = 0.3f,
                Probability = static (land, point) => land.DistanceInsidePath(point) is < -0.7f and > -2.2f ? 0.5f : 0.06f,
            },
            new(Mushrooms(Color.Hex("#F0C07A"), 2).Scale(0.7f), Ground.Grass, 0.16f),
            new(Pebbles(RockLow, RockHigh), Ground.Grass, 0.6f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1),
            new(Slab(Color.Hex("#B9A083"), 0.4f, 3), Ground.Path, 1.6f) { LiesFlat = true },
        ],
    }, new Hill(0, 18, Top: 6, Foot: 12, Height: 1));

    protected override void Furnish(IslandBuilder level)
    {
        // The lily ways come first, because AddLilyPaths reserves their surroundings with KeepFree
        // before anything else is placed.
        if (level.IsSecondVisit)
            AddLilyPaths(level);

        level.AddTrainingCamp(["SoldierMilitia5", "SoldierKnight"], 4, new(-9.4f, -10.8f), forge: new(9.4f, -12.9f));
        Defend(level);
        Plant(level);
        foreach (var (x, z, size) in Clearings)
            level.AddRays(Weather.ToSun, x, z, size, level.IsSecondVisit ? 0.16f : 0.2f);

        var fallingLeaves = WildEffects.FallingLeaves with { Colors = [Rust, Amber, Color.Hex("#FFD75A"), Wine] };
        foreach (var z in (float[])[-8, 13])
        {
            level.AddEffect(fallingLeaves, 0, 4.5f, z);
            level.AddEffect(WildEffects.Fireflies, 0, 1, z);
        }

        var crags = Several(3, "Wood crag", static i => Crag(2.1f, RockLow, RockHigh, Moss, i + 33));
        level.AddSkerries(crags, -0.3f, (12.4f, -15.8f, 1), (14.4f, -12.4f, 0.8f));
        if (!level.IsSecondVisit)
        {
            // These rocks and the trunk lie where the lily ways run on the second visit, so they
            // are placed on the first visit only. The trunk at (-9, -16.6), for example, is about
            // 1 away from the first pad of PathToTreasure at (-8, -16.4).
            level.AddSkerries(crags, -0.3f, (-14, -14.4f, 1.1f), (-11, -17.8f, 0.8f));
            level.Put(Once("Fallen trunk", FallenTrunk), -9, -16.6f, 24, 0.8f);
        }

        level.AddWeaponStand(6.2f, -11.6f);
        level.AddPier(-2, -17.4f);
        level.MoorShip(Fleet.Longship, 4.9f, -20.3f, -10);
    }

    private static void AddLilyPaths(IslandBuilder level)
    {
        // The extra point (-10, -1.6) continues the way from the last pad further inland, so that
        // the hero can walk on from there. It is not part of PathAroundHedge, since it needs no
        // pad and no deck.
        level.KeepFree(2, [.. PathAroundHedge, new(-10, -1.6f)]);
        level.AddLilyWay(PathAroundHedge);
        // The extra pad at (-7.2, -22.2) lies next to the second point of AddTreasure.
        // CreateLandscape makes no deck for it, so the decks end at the last point of
        // PathToTreasure.
        level.AddLilyWay([.. PathToTreasure, new(-7.2f, -22.2f)]);
        level.AddTreasure(PathToTreasure[^1], new(-7.4f, -22.1f));
        level.AddCamp(-11.4f, -3, "D");
    }

    private static void Defend(IslandBuilder level)
    {
        // The first hedge blocks the path and has to be destroyed.
        var thorns = Several(3, "Thorn hedge",
            static i => Bramble(StumpKeeps.Thorn, Color.Hex("#33492F"), Color.Hex("#75803C"), i + 3, 1.85f));
        // The index runs through the three meshes in turn, so piece 4 gets thorns[1], and the 3
        // has to change with the count in Several. The two rows of fence leave a gap from x -1 to
        // 3.4, where the path passes.
        level.AddFence(i => thorns[i % 3], 2, new(-16.4f, -7.8f), new(-10.2f, -7), new(-5.4f, -8.2f), new(-1, -8.4f));
        level.AddFence(i => thorns[i % 3], 2, new(3.4f, -8.2f), new(8, -6.6f), new(15.4f, -7.6f));
        // The blockades stand on the lily ways, for example at (-19.7, -8.4) between the pads at y
        // -10.6 and -6.4. They have to exist before the first hedge is added, because it takes
        // them as others. On the first visit the list is empty.
        BarrierTarget[] blockades = level.IsSecondVisit
            ? [level.AddBlockade(-19.7f, -8.4f, 180, 0.7f), level.AddBlockade(-9, -18, 30, 0.7f)]
            : [];
        level.AddHedge(thorns[0], 0.1f, -8.35f, 177, others: blockades);
        // Together with the hedge at x 0.1, this one fills the gap of 4.4 between the rows of
        // fence. Moving one alone could open the way.
        level.AddHedge(thorns[1], 2.3f, -8.25f, 177);
        level.Put(CampGear.Totem, -3.4f, -9.5f, 170);
        level.Put(CampGear.Totem, 4.6f, -9.5f, 190);

        level.AddCampfire(-5.8f, -3.8f);
        level.AddArmoury(0, -8.8f, -2.8f, 120, 0.95f);
        level.AddTent(1, 3.6f, -2.6f, 215, 0.95f);
        level.AddCamp(-3.6f, -3.8f, "RRRR", onSecondVisit: "RRRRR");
        level.AddCamp(1.4f, -4.8f, "RRH", onSecondVisit: "RHRR");
        level.Put(CampGear.Stores, 6.2f, -5.2f, 200, 0.9f);
        level.AddTower(Palisades.Watchtower, 5.4f, 2, 180, 2.5f);
        level.AddCamp(0.4f, 3.8f, "BRRH", onSecondVisit: "BRRHH");

        // Thorn hedges around the keep.
        level.AddFence(i => thorns[i % 3], 2, new(-9.6f, 12), new(-6.6f, 9.4f), new(-2.6f, 8.4f));
        // The rows end at x -2.6 and 2.8, and the arch at x 0.1 stands exactly in the middle of
        // that gap, south of the gate position at y 11.6.
        level.AddFence(i => thorns[i % 3], 2, new(2.8f, 8.4f), new(6.8f, 9.4f), new(9.8f, 12));
        level.Put(Once("Thorn arch", Gates.Arch), 0.1f, 7.9f, 0, 1.05f);
        level.AddCamp(0, 12.4f, "BBRRRRHHH");
        level.AddBrazier(-4.1f, 12.4f);
        level.AddBrazier(4.1f, 12.4f);
        level.AddStandards((-4.9f, 14.2f), (4.9f, 14.2f));
        level.AddKeep(0, 18.7f);
    }

    /// <summary>Adds the forest. Dark trees are at the sides, and golden ones where light falls. The path stays free.</summary>
    private static void Plant(IslandBuilder level)
    {
        var darkBark = Color.Hex("#54424C");
        Mesh[] darkOaks =
        [
            Once("Wood oak dark", () => Oak(Color.Hex("#17303A"), Color.Hex("#4C7A5C"), darkBark, 0)),
            Once("Wood oak blue", () => Oak(Color.Hex("#1A2C40"), Color.Hex("#3F6E6C"), darkBark, 1, 2.6f)),
            Once("Wood oak wine", () => Oak(Color.Hex("#36203A"), Color.Hex("#8A4450"), darkBark, 2, 2.2f, 1.4f)),
        ];
        Mesh[] goldenOaks =
        [
            Once("Wood oak gold", static () => Oak(Color.Hex("#A8482A"), Amber, Bark, 3, 2.2f, 1.3f)),
            Once("Wood oak rust", static () => Oak(Wine, Color.Hex("#F07A3A"), Bark, 4, 2.4f, 1.25f)),
        ];
        var stones = Several(3, "Wood boulders", static i => Boulders(1, RockLow, RockHigh, Moss, i + 32));
        var bush = Once("Wood bush", static () =>
            Bush(Color.Hex("#4A2A34"), Color.Hex("#C0643C"), 2, Color.Hex("#FFC860")));
        var fern = Once("Wood bush green",
            static () => Crown(0.66f, Color.Hex("#22443C"), Color.Hex("#6E9A58"), 4, 0.76f, 36).Up(0.3f));
        var deadTree = Once("Wood dead tree", static () => DeadTree(Color.Hex("#5E4650"), 2, 1.1f));
        level.Scatter(darkOaks, 1.3f, ["#FFFFFF", "#E8F0FF"], Surfaces.Leafy, (7.4f, -9.8f), (-13.8f, -6.6f), (-12.4f, -5),
            (-13.8f, -12.8f), (13.6f, -11.8f), (-14.4f, -9.6f), (14.2f, -14.8f), (-13.4f, -2.4f),
            (11.4f, -9.8f), (13, -6.6f), (9.8f, -4.6f), (13.6f, -2), (-14, 2.4f), (-12.6f, 6.6f), (12.6f, 2.4f),
            (15.6f, 5.8f), (12, 8), (-16, 9.8f),
            (-11.8f, 11.4f), (15.6f, 11.8f), (-14.6f, 15), (14.4f, 17), (-12.6f, 20), (-6.4f, 24), (0.4f, 25),
            (6.6f, 23.8f));
        // Each golden oak is at least 7.4 away from x 0, so that the camps in the middle stay
        // open.
        level.Scatter(goldenOaks, 1.06f, Surfaces.Leafy, (-8.6f, 0.2f), (7.4f, -0.8f), (-8.4f, 5), (8.4f, 4.8f),
            (-10, 16.8f), (10.4f, 17.6f), (11.8f, 13));
        level.Scatter([deadTree], 1, (-6.6f, -7.2f), (5.8f, 7.8f), (-6.4f, 8.6f));
        level.Scatter(stones, 1, (-5.8f, 0.9f), (7.8f, 2.4f), (-5.6f, 5.8f), (9.9f, 8.9f), (-8.6f, 13.8f));
        level.Scatter([bush, fern], 1.05f, (7.4f, -6.8f), (-8.2f, -8), (-6.8f, -1.2f), (7.8f, -3.6f), (-3.4f, 3.6f),
            (5.8f, 5), (-4.6f, 8.4f), (4.6f, 9.4f), (-8, 10), (9, 7.6f));
        level.Scatter([bush, fern], 1, (-5.4f, -8.2f), (-12.4f, -9), (-4.9f, -12.6f), (10.4f, -10.6f));

        // Giant toadstools.
        var toadstools = Several(2, "Giant toadstools",
            static i => Mushrooms(Color.Hex("#E8452E"), i + 1).Scale(2.1f));
        level.Put(toadstools[1], -12.9f, -15.7f, 200);
        // The mesh is already scaled by 2.1, so 0.7 gives 1.47 times the basic size of the
        // mushrooms, which also grow in the same red as a ground cover.
        level.Put(toadstools[0], 5.7f, -16, 120, 0.7f);
        level.AddHarvestables("Thicket", (9, -9));
        // The chest lies north of the hedge on both visits, near the end of the lily way at
        // (-14.6, -1.8).
        level.AddChest(-11.6f, -0.4f);
    }
}
