/*
 * Builds a beach island whose lagoon is water on the first visit and dry ground on the second,
 * when the way to the keep runs through it. CreateLandscape turns the character map, colours and
 * covers into ground, and Furnish places models, defences and raiders on it. The landscape tells
 * the visits apart by Season, which is null on the first, while Furnish asks level.IsSecondVisit;
 * both must agree, or gate, path and water no longer fit together. Furnish branches to Defend or
 * DefendLagoon, which both end in DefendKeep, and then calls Plant. Several positions are repeated
 * between landscape and furnishing and must change together.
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

/// <summary>A pale beach in the morning, with a lagoon and a wreck. The keep is a ship on land.</summary>
internal sealed class DriftwoodBay() : Island("island_02")
{
    /// <summary>The letter w marks water that dries up in the drought of the second visit.</summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~.......~~~~~~~~~~~~~~
        ~~~~~~~~~..,,,,,,,,..~~~~~~~~~~~
        ~~~~~~~~..,,,,,,,,,,,..~~~~~~~~~
        ~~~~~~~..,,,,....,,,,,,..~~~~~~~
        ~~~~~~~..,,,...==...,,,..~~~~~~~
        ~~~~~~~.,,,...==...,,,,,.~~~~~~~
        ~~~~~~..,,...==...,,,,,,..~~~~~~
        ~~~~~~...,...==....,,,,...~~~~~~
        ~~~~~~.......==.....,,....~~~~~~
        ~~~~~~.......===..........~~~~~~
        ~~~~~~..,,....==..........~~~~~~
        ~~~~~~..,,,....==.....,,..~~~~~~
        ~~~~~~...,......==...,,,,.~~~~~~
        ~~~~~~..........==...,,,,..~~~~~
        ~~~~~~..........==....,,,..~~~~~
        ~~~~~~...www....==....,,...~~~~~
        ~~~~~~..wwwww...==.........~~~~~
        ~~~~~~~.wwwwww..==.........~~~~~
        ~~~~~~~..wwwww..==....,,..~~~~~~
        ~~~~~~~..wwwww..==...,,..~~~~~~~
        ~~~~~~~~..www...==......~~~~~~~~
        ~~~~~~~~wwwww...==..~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Position of the gate on the second visit, in the dried-up lagoon.</summary>
    private static readonly Vector2 LagoonGateway = new(-9.2f, -2.4f);

    /// <summary>
    /// Has to stay below LagoonGateway: static fields are initialised in the order of the text, so
    /// a path declared first would get (0, 0) as its fifth point. The path leaves the beach at (2,
    /// -13), passes through the gate and ends at (-3.6, 8.4), where it meets the second boardwalk.
    /// </summary>
    private static readonly Vector2[] LagoonPath =
    [
        new(2, -13), new(-0.6f, -9.4f), new(-5.4f, -6.6f), new(-8.8f, -5), LagoonGateway,
        new(-9.2f, 2), new(-6.4f, 6), new(-3.6f, 8.4f),
    ];

    private static readonly Color RockLow = Color.Hex("#B39C90");
    private static readonly Color RockHigh = Color.Hex("#F1DFC4");
    private static readonly Color RockCap = Color.Hex("#FFF3D8");
    private static readonly Color DuneLow = Color.Hex("#8FA654");
    private static readonly Color DuneHigh = Color.Hex("#F0E7A0");

    /// <summary>
    /// Created once with the island and the same on both visits, unlike the properties with an
    /// arrow below, which are evaluated at each access and so can follow Season.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 1.05f, -0.35f),
        Sun = Color.Hex("#FFF3D2"),
        SkyLight = Color.Hex("#CBE4FF"),
        GroundLight = Color.Hex("#F2DDB0"),
        Shade = Color.Hex("#5B8CF0"),
        Fog = Color.Hex("#D6F5F5"),
        SkyTop = Color.Hex("#7CCBEF"),
        Shallow = Color.Hex("#7FF2DF"),
        Deep = Color.Hex("#27A8D4"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// This is what makes a second visit differ: Gateway and CreateLandscape choose their second
    /// layout as soon as Season is not null.
    /// </summary>
    protected override Season? SecondSeason => Seasons.Drought;

    public override Vector2 Landing => new(2, -21);

    public override SquadPositions SquadPositions => SquadPositions.Beside(new(2, -13.4f)) with { Knights = new(0, -9) };

    public override Vector2 Ballista => new(9.4f, -12.6f);

    /// <summary>
    /// An offset from the ballista, not a place on the island: with the ballista at (9.4, -12.6),
    /// the hero stands at (7, -15.2).
    /// </summary>
    public override Vector2 BallistaStand => new(-2.4f, -2.6f);

    /// <summary>Position of the gate in the wall of stakes.</summary>
    private Vector2 Gateway => Season is null ? new(1.8f, -3.4f) : LagoonGateway;

    /// <summary>
    /// The entrance of the keep, not the gate in the wall, which is Gateway. It lies 5 units in
    /// front of the keep that DefendKeep puts at (0, 19), so the two have to move together.
    /// </summary>
    public override Vector2 Gate => new(0, 14);

    public override Mesh KeepModel => ShipKeeps.ShipKeep;

    /// <summary>
    /// Swaps each w for sea on the first visit and for the beach's own sand on the second; the path
    /// drawn in the map stays in both. A free area holds x, z and a radius, and the one at (5,
    /// -12.1) has to follow the weapon stand in Furnish. Gate is 3.5 units and the keep 1.5 units
    /// from the middle of the hill, so both are on its flat top of 6.5.
    /// </summary>
    protected override Landscape CreateLandscape() =>
        CreateGround(Map.Replace('w', Season is null ? '~' : '.'), new LandscapeStyle
        {
            Grass = Color.Hex("#BFD06C"),
            DarkGrass = Color.Hex("#9FBF62"),
            PathWobble = 0.24f,
            Yards = [LevelGround(Gateway)],
            Path = Color.Hex("#E3C08A"),
            Sand = Color.Hex("#F4E0B2"),
            Rock = Color.Hex("#EFDCB2"),
            SeaBed = Color.Hex("#7FDCD8"),
            SandWidth = 1.2f,
            EdgeShade = 0.88f,
            Seed = 5,
            Decks = Piers.Decks(2, -17.6f),
            CurvedPaths = Season is null ? [] : [new CurvedPath(1.9f, LagoonPath)],
            Lights = Season is null ? [] : [new GroundLight(new Vector2(-8, -9.6f), 8, new Color(0.8f, 0.7f, 0.72f))],
            FreeAreas =
            [
                .. SignAreas,
                // In front of the keep, at the weapon, and where the hero finds the castaways.
                new Vector3(-1.2f, 13.2f, 3.6f), new Vector3(5, -12.1f, 1.6f), new Vector3(-2.4f, -9.6f, 1.6f),
            ],
            Covers =
            [
                new(Grass(DuneLow, DuneHigh, 0.62f, 7, 50), Ground.Grass, 7),
                GroundCovers.AtEdges(Grass(DuneLow, DuneHigh, 0.95f, 11, 62, 0.08f), 5, 0.12f),
                GroundCovers.OnDunes(Grass(DuneLow, DuneHigh, 0.75f, 9, 58, 0.08f), 8, 0.05f),
                new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, DuneLow, 8, 1.1f), Ground.Grass, 0.5f),
                new(Bed(Color.Hex("#FF9DB0"), Palette.Gold, DuneLow, 8, 1.1f), Ground.Grass, 0.35f),
                GroundCovers.BesidePaths(Grass(DuneLow, DuneHigh, 0.7f, 9, 58, 0.08f), 13),
                GroundCovers.SandRipples(Color.Hex("#E9D09C"), 1.1f),
                new(Beasts.Shells(), Ground.Sand, 0.9f),
                new(Beasts.Starfish(), Ground.Sand, 0.32f)
                {
                    Probability = static (land, point) => land.Shore.At(point.X, point.Y) < 2.5f ? 0.9f : 0.05f,
                },
                new(Pebbles(RockLow, RockHigh), Ground.Sand, 0.5f),
                // Dried, cracked mud.
                new(Slab(Color.Hex("#C9A08C"), 0.62f, 4), Ground.Sand, Season is null ? 0 : 9)
                {
                    // The probability keeps the mud where the lagoon was. At (-8.4, -5), 4.6 units
                    // from the middle, it is 0.8; at (2, -13), where the path turns off, it is 0.
                    // On the first visit the amount above is 0, because that ground is under
                    // water.
                    LiesFlat = true,
                    Probability = static (_, point) => Vector2.Distance(point, new(-8.4f, -9.6f)) < 5.6f ? 0.8f : 0,
                },
            ],
        }, new Hill(0, 17.5f, Top: 6.5f, Foot: 13.5f, Height: 1.9f));

    protected override void Furnish(IslandBuilder level)
    {
        var plank = Once("Plank", static () => Shapes.Box(2.4f, 0.09f, 0.38f, 0.02f)
            .Paint(Wrecks.Bleached.Shade(0.96f), Wrecks.Bleached.Shade(1.04f)).Soft());
        // Reserved before anything is placed, so that whatever asks for free ground later already
        // knows about the path.
        if (level.IsSecondVisit)
            level.KeepFree(2.6f, LagoonPath);

        // On the first visit the planks lead straight on towards the gate at x 1.8. On the second
        // they stop at z -13, where LagoonPath turns off to the west, so that they don't lead the
        // player to a closed wall.
        level.AddBoardwalk(plank, new(2, -16.4f), new(2.1f, level.IsSecondVisit ? -13 : -6));
        // Needed on both visits: its fourth point, (-3.6, 8.4), is also the end of LagoonPath, so
        // either way to the keep finishes on these planks.
        level.AddBoardwalk(plank, new(1, 0.6f), new(0.2f, 3), new(-2.2f, 6), new(-3.6f, 8.4f), new(-3.8f, 10.4f),
            new(-2.9f, 12));
        if (level.IsSecondVisit)
            DefendLagoon(level);
        else
            Defend(level);

        Plant(level);

        level.AddWeaponStand(5, -12.1f);
        // Uses the same position as Piers.Decks in CreateLandscape. That call gives the surface to
        // walk on and this one the pier itself, so a change to only one of them separates the two.
        level.AddPier(2, -17.6f);
        level.MoorShip(Fleet.Longship, 7, -19.4f, -12);

        // The mast of the wreck. It is behind the wall, where it doesn't hide a fight.
        level.Put(Wrecks.Mast, 10, 0.4f, 78);

        ReadOnlySpan<(float X, float Z, float Turn)> crabs =
        [
            (-3.8f, -15.4f, 40), (-0.5f, -9, 200), (10.3f, -10.7f, 120), (1.8f, 8.6f, 30), (3, 9.4f, 250),
        ];
        foreach (var (x, z, turn) in crabs)
            level.Put(Beasts.Crab, x, z, turn, 1.25f);

        level.Put(Beasts.Gull(flies: false), -1.4f, -6.3f, 130, 1.3f);
        level.AddGulls((-9, -6.5f, 4), (12, -15.5f, 3));
    }

    /// <summary>
    /// Adds the defences of the second visit. The gate is where the water was. The path to its winch leads past a treasure
    /// beside the wreck, and through a gap that is only wide enough for the hero.
    /// </summary>
    private void DefendLagoon(IslandBuilder level)
    {
        level.AddGate(Gates.Boats, Gateway);
        // Created before the gate because the gate takes it as an argument. It stands west of the
        // boardwalk, on the way along the beach to the wreck and the treasure.
        var blockade = level.AddBlockade(-4.6f, -16, 90);
        level.AddIndestructibleGate(Barriers.Doors, Gateway - new Vector2(0, 0.2f), winch: new(-16.8f, 3.6f), 0.94f, blockade);
        // Runs through x 1.8, which closes the place where the gate was on the first visit. Its
        // western end is 4.1 units from the middle of the new gate, as is the start of the next
        // wall: -9.2 + 4.1 = -5.1 and -9.2 - 4.1 = -13.3. The walls have fixed positions, so they
        // don't follow a change of LagoonGateway.
        level.AddStakeWall(new(-5.1f, -2.8f), new(0.4f, -3.5f), new(5.9f, -3.4f), new(10.4f, -3), new(14.6f, -1), new(21.4f, 0));

        // The gap between this wall and the sea is only wide enough for the hero.
        level.AddStakeWall(new(-13.3f, -2), new(-18.2f, -1.2f));
        // Three units further west than on the first visit, which clears the new path: the path's
        // point (-5.4, -6.6) is now 5.4 units away instead of 3.4. It is also half a unit higher,
        // as there is no water around it.
        level.Put(Wrecks.Wreck, -9.8f, -9.7f, 41, 1, 0.2f, tilt: new(7, 3), onSea: true);
        level.AddStakeWall(new(-14.4f, -5.6f), new(-13.9f, -2.6f));
        level.AddTreasure(new(-9.2f, -15.2f), new(-9.2f, -14.1f));
        level.AddCamp(-13.4f, -11.6f, "D");
        level.AddTower(Palisades.Watchtower, -4, -0.6f, 180, 2.5f, 1.05f);
        level.AddStandards((-13.2f, -3.8f), (4.8f, 13.8f), (-6.4f, 13.4f));
        level.AddCamp(-6, -5.4f, "RRRR");
        level.AddCamp(-9.4f, 1, "RRRHH");

        level.AddTent(1, -13.4f, 6.4f, 130);
        level.AddTent(0, 4.4f, 1.8f, 210, 1.1f);
        level.AddCampfire(-5.4f, 2.6f);
        level.AddCamp(-4.6f, 7.2f, "RRH");
        DefendKeep(level);
    }

    /// <summary>
    /// Adds the defences of the first visit, when the lagoon is water and the only gate is on the
    /// straight path. The barricade in it can be broken, so unlike on the second visit no winch is
    /// needed.
    /// </summary>
    private void Defend(IslandBuilder level)
    {
        level.Put(Wrecks.Wreck, -6.8f, -9.7f, -52, 1, -0.3f, tilt: new(7, 3), onSea: true);
        // The shoals lie in the lagoon, so they belong to this visit only; on the second their
        // places are dry.
        level.AddHarvestables("Shoal", (-5.8f, -13.6f), (-8, -14.6f), (-7.2f, -11.9f));
        level.AddChest(-13.8f, 0.4f);
        level.AddCastaways("SoldierMilitia", 1, -2.4f, -7.4f);

        level.AddGate(Gates.Boats, Gateway);
        level.AddBarrier(Barriers.Barricade, Gateway.X, Gateway.Y - 0.2f, 180, health: 45);
        // Ends 4 units west of the gate's middle, and the next wall starts 4.1 units east of it,
        // which leaves just the space that the gate fills.
        level.AddStakeWall(new(-2.2f, -3.4f), new(-6.6f, -2.8f), new(-11, -1.4f), new(-19.6f, -0.6f));
        level.AddStakeWall(new(5.9f, -3.4f), new(10.4f, -3), new(14.6f, -1), new(21.4f, 0));

        // This tower overlooks the whole beach.
        level.AddTower(Palisades.Watchtower, 9.8f, -4.6f, 180, 2.5f, 1.05f);
        level.AddStandards((-2.3f, -5), (5.6f, -5), (4.8f, 13.8f), (-6.4f, 13.4f));
        level.Put(Palisades.Spikes, 10.6f, -8.6f, 30);
        level.AddCamp(1.8f, -0.6f, "RRR");

        level.AddTent(1, -5.4f, 3.1f, 150);
        level.AddTent(0, 6.4f, 1.8f, 210, 1.1f);
        level.AddCampfire(-2, 1.4f);
        level.AddCamp(-2.6f, 4.2f, "RRH");
        level.Put(CampGear.Rack, 4.8f, 4.6f, 200);

        level.Put(Fleet.Rowboat(0), -9.6f, 4.6f, 60, 1.2f, 0.1f, tilt: new(0, 12));
        DefendKeep(level);
    }

    /// <summary>Adds the defences of the keep, and what the raiders have found on the beach.</summary>
    private static void DefendKeep(IslandBuilder level)
    {
        level.Put(Fleet.Rowboat(1), 6.6f, 7.4f, 35, 1.15f, 0.1f, tilt: new(0, -10));
        level.Put(CampGear.Stores, 10.4f, 5, 200);
        level.Put(CampGear.Stores, 4.6f, 11.2f, 200, 0.95f);
        level.Put(CampGear.Rack, -7.2f, 10.4f, 150);

        level.AddBrazier(-4.4f, 14.6f);
        level.AddBrazier(3.4f, 14.8f);
        // This method runs on both visits, so the stronger camp is passed as a second string here,
        // while the other camps are chosen by the method that adds them.
        level.AddCamp(-1.4f, 12.8f, "RRR", onSecondVisit: "RRRHHBB");
        level.AddKeep(0, 19, 0.97f);
    }

    private static void Plant(IslandBuilder level)
    {
        // The count has to match the 4 in the index below. The number added to i gives each crag
        // its own seed, 13 to 16, so that the shapes differ.
        var crags = Several(4, "Bay crag", static i => Crag(2.2f, RockLow, RockHigh, RockCap, i + 13));
        var stones = Several(3, "Bay boulders", static i => Boulders(1, RockLow, RockHigh, RockCap, i + 12));
        var palms = Several(2, "Bay palm",
            static i => Palm(Color.Hex("#3F9455"), Color.Hex("#C3E366"), Color.Hex("#B98A62"), i, 2.7f + 0.5f * i));
        var bush = Once("Bay bush", static () =>
            Bush(Color.Hex("#84A85A"), Color.Hex("#D8E28A"), 2, Color.Hex("#FF8FA6")));

        ReadOnlySpan<(float X, float Z, float Size)> rocks =
        [
            (-8.8f, 13, 1), (-10, 14.6f, 0.75f), (-10.4f, 12.2f, 0.6f), (9, 15.5f, 1.05f), (10.3f, 13.8f, 0.7f),
            (-8.4f, 21.5f, 0.9f), (8, 22.6f, 0.9f), (9.6f, 21.2f, 0.65f),
        ];
        // Picks the shape and the turn from x, which looks random but is the same each time. For x
        // = -8.8, 8.8 * 3 = 26.4 is cut to 26, and 26 % 4 = 2. Without Abs, a rock west of the
        // middle could get a negative index and throw.
        foreach (var (x, z, size) in rocks)
            level.Put(crags[(int)(MathF.Abs(x) * 3) % 4], x, z, x * 71, size, -0.3f);

        level.Scatter(palms, 1.2f, ["#FFFFFF", "#FFF3C8", "#E2FFF0"], Surfaces.Leafy, (13.6f, -7), (12.6f, -12.2f),
            (15, -2.8f), (-12.6f, 3.4f), (14, 4.6f), (-12.4f, 9.6f), (12.4f, 10.4f), (-13.6f, 13), (13, 15));
        level.Scatter(stones, 1, (13.6f, -10), (-14.8f, -3.6f), (9.4f, -15.6f), (-9.4f, 7.6f), (-11.2f, -4.4f),
            (-14.4f, -9.4f));
        level.Scatter([bush], 1, (11.8f, -6.6f), (14, -4.6f), (-10.6f, 0.8f), (11.8f, 2.4f), (-6.6f, 8), (9.6f, 9.4f));
    }
}
