/*
 * Describes one island: its map, its fixed positions, its landscape and everything that stands on
 * it. CreateLandscape shapes the ground and the decks, and Furnish places models, defenders and
 * rain. Both read the same static fields, such as Bridge, DriftwoodPath and Fires, so that decks
 * and ground lights lie where Furnish puts planks, rafts and braziers. The route runs from the
 * pier through the hull at x = -7, over the barge to the second sandbank, and on to the keep at z
 * = 19.
 */
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;

namespace Content.Islands;

/// <summary>Sandbanks with many wrecks in a storm. The path leads through one hull and over another.</summary>
internal sealed class ShipGraveyard() : Island("island_17")
{
    /// <summary>
    /// There are 28 rows of 32 characters. The positions below fit 2 units per character around the
    /// origin, with the landing near the bottom and the keep near the top. For example, the narrow
    /// neck in columns 11 to 13, counted from 0, spans x from -10 to -4, and the hull stands on it
    /// at x = -7. The indentation of the closing quotes is cut from each row.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~......~~~~~~~~~~~~~
        ~~~~~~~~~~~..,,,,....~~~~~~~~~~~
        ~~~~~~~~~~..,,,,,,...~~~~~~~~~~~
        ~~~~~~~~~~.,,,..,,,,..~~~~~~~~~~
        ~~~~~~~~~~.,,....,,,..~~~~~~~~~~
        ~~~~~~~~~~~.......,,..~~~~~~~~~~
        ~~~~~~~~~~~~...........~~~~~~~~~
        ~~~~~~~~~~~~~~.......,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~...,,~~~~~~~~~
        ~~~~~~~~~,,....~~~.....~~~~~~~~~
        ~~~~~~~~~,,....~~~....~~~~~~~~~~
        ~~~~~~~~,,.....~~~~...~~~~~~~~~~
        ~~~~~~~~~,.....~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~....~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~...~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~...~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~...~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~......~~~~~~~~~~~~~~~~
        ~~~~~~~~~~,.........~~~~~~~~~~~~
        ~~~~~~~~~~~,.........~~~~~~~~~~~
        ~~~~~~~~~~~..........~~~~~~~~~~~
        ~~~~~~~~~~~~~.......~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Entrance to the upturned hull, and position of the gate.</summary>
    private static readonly Vector2 Gateway = new(-7, -8.6f);

    /// <summary>Deck of the sunken barge.</summary>
    private static readonly Deck Bridge = new(new(-3.9f, 6), new(6, 6), 2) { Rise = 0.2f };

    /// <summary>Driftwood in the lagoon that only the hero can cross.</summary>
    private static readonly Vector2[] DriftwoodPath = [new(3.4f, -11), new(2.4f, -5), new(0.2f, -0.6f), new(-3.4f, 3.2f)];

    /// <summary>Branch of the driftwood path.</summary>
    private static readonly Vector2[] PathToTreasure = [DriftwoodPath[1], new(6.6f, -5)];

    /// <summary>
    /// Used for the pebbles only. The rock of the landscape has its own colour in CreateLandscape.
    /// </summary>
    private static readonly Color RockLow = Color.Hex("#3F6470");
    private static readonly Color RockHigh = Color.Hex("#9CBDB4");
    /// <summary>
    /// First colour of all three kinds of grass, which differ in their second colour, so a change
    /// here shifts them together.
    /// </summary>
    private static readonly Color Kelp = Color.Hex("#3E7A66");

    /// <summary>
    /// The first two stand 3.9 to the left and right of Gateway, the others on both sides of the
    /// way to the keep. CreateLandscape adds a light for each and Furnish a brazier.
    /// </summary>
    private static readonly Vector2[] Fires = [new(-10.9f, -9.4f), new(-3.1f, -9), new(-3.6f, 14.6f), new(3.6f, 14.6f)];

    /// <summary>The path on the first sandbank and through the hull, and the one on the second sandbank.</summary>
    private static readonly CurvedPath[] Paths =
    [
        new(1.9f, new(2, -16.4f), new(1.4f, -13), new(-3.4f, -11.6f), new(-6.8f, -10), new(-7, -6), new(-7, 0),
            new(-6.8f, 3.4f), new(-4, 6)),
        new(1.9f, new(6, 6), new(8.4f, 7.2f), new(7.8f, 10.4f), new(3.4f, 11.6f), new(0.4f, 13), new(0, 16)),
    ];

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.8f, -0.45f),
        Sun = Color.Hex("#FFF4DC"),
        SkyLight = Color.Hex("#A0DCE4"),
        GroundLight = Color.Hex("#A4CCB8"),
        Shade = Color.Hex("#2468AC"),
        Fog = Color.Hex("#C0E8DC"),
        SkyTop = Color.Hex("#3C8C9C"),
        Shallow = Color.Hex("#68D4C4"),
        Deep = Color.Hex("#1C6C80"),
        Foam = Color.Hex("#F0FFF8"),
    };

    /// <summary>
    /// Separate from the Grass and Sand of the landscape, so changing those doesn't change the map.
    /// </summary>
    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#5E9A84"), Color.Hex("#D3D2B0"));

    /// <summary>
    /// Shares x = 2 with the pier, the start of the first path and the squads. Move them together.
    /// </summary>
    public override Vector2 Landing => new(2, -21);

    /// <summary>Away from the driftwood, as that path is for the hero alone.</summary>
    public override Vector2 Muster => new(-4.6f, -13);

    /// <summary>
    /// Only the archers get a position of their own; the other squads keep what Beside returns.
    /// </summary>
    public override SquadPositions SquadPositions => SquadPositions.Beside(new(2, -14.9f)) with { Archers = new(2.1f, -14.9f) };

    public override Vector2 Ballista => new(7.6f, -13);

    /// <summary>Beside the ballista, where the bow of the ship doesn't hide the hero.</summary>
    public override Vector2 BallistaStand => new(-2.9f, -1.7f);

    /// <summary>
    /// Not the gate in the hull, which stands at Gateway. This point is on the last stretch of the
    /// second path, in front of the keep.
    /// </summary>
    public override Vector2 Gate => new(0, 13);

    public override Mesh KeepModel => Once("Stern keep", SternKeeps.Keep);

    /// <summary>
    /// Decks must match the models that are placed later: Piers.Decks takes the same position as
    /// AddPier in AddBeach, and the other decks come from the fields that Furnish passes to
    /// AddPlanks and AddRaftWay. If only one side is changed, deck and model no longer meet.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#6FA98C"),
        DarkGrass = Color.Hex("#4F8C7C"),
        Path = Color.Hex("#F2E6C8"),
        Sand = Color.Hex("#C2D4CE"),
        Rock = Color.Hex("#6C8C90"),
        SeaBed = Color.Hex("#2F8088"),
        SandWidth = 0.9f,
        PathWobble = 0.2f,
        Seed = 71,
        CurvedPaths = Paths,
        Decks = [.. Piers.Decks(2, -17.4f), Bridge, .. SeaWays.Decks(DriftwoodPath), .. SeaWays.Decks(PathToTreasure)],
        FreeAreas = [.. SignAreas],
        Lights = [.. Fires.Select(static fire => Lights.Warm(fire.X, fire.Y))],
        Covers =
        [
            new(Grass(Kelp, Color.Hex("#A9D2A0"), 0.55f, 7, 60), Ground.Grass, 8),
            GroundCovers.OnDunes(Grass(Kelp, Color.Hex("#B8D8A0"), 0.6f, 8, 60), 5),
            GroundCovers.BesidePaths(Grass(Kelp, Color.Hex("#D8E2A8"), 0.45f, 7, 60), 8),
            GroundCovers.SandRipples(Color.Hex("#A4BCB8"), 1.6f),
            new(Beasts.Shells(), Ground.Sand, 0.8f),
            new(Beasts.Starfish(), Ground.Sand, 0.3f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1.2f),
        ],
    });

    protected override void Furnish(IslandBuilder level)
    {
        // All four parts get the same position, so each model holds its own place in the hull.
        // Move them only together, along with the path, Gateway and the glows at x = -7.
        for (var part = 0; part < 4; part++)
            level.Put(Hulks.Tunnel(part), -7, -3.4f);

        // Light from the inside of the hull, visible through its gaps.
        foreach (var z in (ReadOnlySpan<float>)[-6, -2.4f, 0.6f])
            level.AddGlow(new Vector3(-7, 2.4f, z), new Halo(3.4f, 3, Color.Hex("#FFA040").WithAlpha(0.2f)) { Flicker = 0.1f });

        // Stands on the first stretch of the driftwood: from (3.4, -11) to (2.4, -5), z = -6.9 is
        // reached at x = 2.72. It is created first because the gate takes it as an argument.
        var blockade = level.AddBlockade(2.7f, -6.9f, 180, 0.7f);
        // The winch is beyond the hull, on the bank where the driftwood path ends.
        level.AddIndestructibleGate(Hulks.Wheel, Gateway, winch: new(-10.4f, 4.6f), others: blockade);
        // Centred under Bridge, which spans x from -3.9 to 6, so its middle is at 1.05.
        level.Put(Hulks.Barge, 1, 6, onSea: true);
        level.AddPlanks(Bridge);
        level.AddRaftWay(DriftwoodPath);
        level.AddRaftWay(PathToTreasure);
        // The first position is the end of PathToTreasure and has to follow it.
        level.AddTreasure(new(6.6f, -5), new(8, -5.2f));
        foreach (var fire in Fires)
            level.AddBrazier(fire.X, fire.Y);

        Defend(level);
        AddBeach(level);
        AddWrecks(level);
        level.AddRain(2, -13, slant: 166);
        level.AddRain(2, 12, slant: 166);
    }

    private static void Defend(IslandBuilder level)
    {
        // Defenders are listed in the order of the route: first the bank behind the hull.
        level.AddTower(SternKeeps.CrowsNest, -12.4f, 7, 180, 3);
        level.AddCamp(-5.4f, 2.8f, "D");
        level.AddCamp(-7, 5.2f, "RRRHH");
        level.AddTent(1, -8.4f, 8, 170);

        // The second sandbank, where the barge ends.
        level.AddTower(SternKeeps.CrowsNest, 11, 5.4f, 180, 3);
        level.AddCamp(8, 8, "BRRRH");
        level.AddTent(0, 11, 10.4f, 220);
        level.AddCampfire(10.4f, 7.8f);

        // The area before the keep, with the largest camp: nine letters, against five at most in
        // the others.
        level.AddStandards((-5.4f, 14), (5.4f, 14.4f));
        level.AddWeaponStand(4.8f, 10.4f);
        level.AddCamp(0, 12.6f, "BBRRRRHHH");
        level.Put(CampGear.Stores, 6.4f, 15.4f, 215);
        level.Put(CampGear.Rack, -6.4f, 14.6f, 150);
        level.AddKeep(0, 19);
    }

    /// <summary>Adds driftwood, a chest and the ship to the first sandbank.</summary>
    private static void AddBeach(IslandBuilder level)
    {
        // The negative lift sinks the figurehead into the sand, and the tilt makes it lean.
        level.Put(Once("Sea horse", Hulks.Figurehead), -8.6f, -14, 140, 0.85f, -0.3f, tilt: new(-6, -10));
        level.Put(Wrecks.Mast, 8, -10.6f, 30, 0.8f);
        level.Put(Parts.Crates, -5.4f, -16, 40, 1);
        level.AddChest(-11, -12.4f);
        // Has to be the position given to Piers.Decks in CreateLandscape.
        level.AddPier(2, -17.4f);
        level.MoorShip(Fleet.Longship, 8, -20.4f, -12);
    }

    /// <summary>Adds wrecks. They are in the sea, where they don't hide fights.</summary>
    private static void AddWrecks(IslandBuilder level)
    {
        // Each of the four kinds occurs twice, with another turn and tilt, so that the copies look
        // different.
        ReadOnlySpan<(int Kind, float X, float Z, float Turn, float Pitch, float Roll)> masts =
        [
            (0, 18.6f, 5.6f, 200, 6, -14), (1, 16.6f, -4.6f, 170, 8, 12), (3, -18.6f, -2.4f, 160, 4, 14),
            (1, -12, 11.4f, 190, -6, 12), (2, 13.4f, 17, 200, 8, -12), (0, -12.6f, 18, 170, 4, 10),
            (2, 6.4f, 27.4f, 185, 0, -8), (3, -7, 27, 170, 0, 9),
        ];
        foreach (var (kind, x, z, turn, pitch, roll) in masts)
            level.Put(Hulks.Mast(kind), x, z, turn, 1, 0, tilt: new(pitch, roll), onSea: true);

        // Lift grows with roll, from 0 at 24 degrees to 1 at 58 and more. Adjust both when a bow
        // is turned further over.
        ReadOnlySpan<(float X, float Z, float Turn, float Pitch, float Roll, float Lift)> bows =
        [
            (17.6f, 0, -30, 0, 58, 1), (-17, 7, 200, 10, 44, 0.5f), (-14, 14.6f, 20, 0, 64, 1),
            (18, 11, 160, 0, 50, 0.8f), (-18, -9, 120, 14, 24, 0),
        ];
        foreach (var (x, z, turn, pitch, roll, lift) in bows)
        {
            // The surf needs the mesh that was placed, so both calls get the same one.
            level.Put(Hulks.Bow, x, z, turn, 1, lift, tilt: new(pitch, roll), onSea: true)
                .WithSurf(Hulks.Bow, level.Foam);
        }

        // Kept in a variable because Put and WithSurf both need it.
        var stern = Once("Old stern", static () => Hulks.Stern(4.4f, 5.2f, Hulks.Wood, Hulks.Patina));
        level.Put(stern, 13, -9, 205, 1.25f, -1.9f, tilt: new(-12, -16), onSea: true).WithSurf(stern, level.Foam);
    }
}
