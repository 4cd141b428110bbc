/*
 * Lays out an island on which units climb from a beach to a hill along the arm of a stone giant.
 * Island.Build calls Furnish, which adds the giant, the raiders and the plants; CreateLandscape
 * supplies the ground when Land is first read. Ground and models are described separately: the
 * decks form the surface units walk on, while AddGiant, AddPier and AddStoneWay add what is seen,
 * so both sides must use the same coordinates. In every Vector2 here, Y holds the z position,
 * which grows to the north. There is no second season, so the island has a single visit.
 */
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>
/// A stone giant in a calm sea. His hand lies on the beach, his arm is the path up, and the raiders live on his chest. The
/// path between his fingers is blocked with ropes.
/// </summary>
internal sealed class FallenGiant() : Island("island_19")
{
    /// <summary>
    /// The map shows two pieces of land, the beach in the south and the chest in the north, with
    /// six rows of open water between them. No cell joins them, so the decks of PathUp are what
    /// carries units across.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~~~~,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~......~~~~~~~~~~~~~
        ~~~~~~~~~~............~~~~~~~~~~
        ~~~~~~~~~..,.......,,,.~~~~~~~~~
        ~~~~~~~~~.,,,,.....,,,.~~~~~~~~~
        ~~~~~~~~~~,,,......,,,~~~~~~~~~~
        ~~~~~~~~~~~~........~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// CreateLandscape raises this hill, and AddGiant sizes and places the torso by it. Its height
    /// of 2.6 is repeated in PathUp as the level at which the arm arrives, so change both together,
    /// or the path no longer meets the chest. The camps and the keep have their own coordinates and
    /// don't move with it.
    /// </summary>
    private static readonly Hill GiantChest = new(2, 17.4f, Top: 9.6f, Foot: 11, Height: 2.6f);

    /// <summary>Position of the gate, between the giant's fingers.</summary>
    private static readonly Vector2 Gateway = new(1.4f, -7);

    /// <summary>Points along the arm, from the hand on the beach to the chest: x, z and half the width.</summary>
    private static readonly Vector3[] Arm =
    [
        new(1.4f, -9.1f, 2.3f), new(1.4f, -6.6f, 2.5f), new(1.4f, -5.4f, 4.2f), new(1.2f, -3.6f, 4.6f), new(0.6f, -1.4f, 4.5f),
        new(-0.5f, 0.8f, 2.9f), new(-2, 2.8f, 3.1f), new(-3.3f, 5, 3.3f), new(-3.6f, 7, 3), new(-3, 9.2f, 3.3f),
    ];

    /// <summary>
    /// Fingers from the little finger to the thumb: position, rotation, height, and how far each leans to the side.
    /// </summary>
    private static readonly (float X, float Z, float Turn, float Height, float Lean)[] Fingers =
    [
        (-4.3f, -5.7f, 188, 2.9f, 0.8f), (-1.9f, -6.6f, 184, 3.7f, 0.3f), (4.7f, -6.6f, 176, 3.6f, -0.4f),
        (7, -5.5f, 170, 3.1f, -0.8f), (7.3f, -2.4f, 118, 2.3f, 0.2f),
    ];

    /// <summary>The surface of the hand and the arm, on which units walk up to the chest.</summary>
    private static readonly Deck[] PathUp =
    [
        new(new(1.4f, -9.2f), new(1.4f, -5.2f), 2.2f) { ToLevel = 1.05f },
        new(new(1.5f, -5.4f), new(0.3f, -0.4f), 2.6f) { Level = 1.05f },
        new(new(0.6f, -1.4f), new(-3.5f, 5.8f), 2.2f) { FromLevel = 1.05f, ToLevel = 2.6f },
        new(new(-3.7f, 5), new(-2, 11), 2.3f) { FromLevel = 2.6f },
    ];

    /// <summary>Stones in the water that lead to a treasure at his chin.</summary>
    private static readonly Vector2[] PathToChin = [new(-8, -11.6f), new(-10.4f, -8.4f), new(-10.6f, -5.6f)];

    /// <summary>
    /// With no season, CurrentWeather always falls back to this.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 0.95f, -0.5f),
        Sun = Color.Hex("#FFF2DC"),
        SkyLight = Color.Hex("#CFE0EA"),
        GroundLight = Color.Hex("#DCD6BE"),
        Shade = Color.Hex("#6C8CD2"),
        Fog = Color.Hex("#F6F0E0"),
        SkyTop = Color.Hex("#8CC8EC"),
        FogStart = 26,
        FogEnd = 130,
        Shallow = Color.Hex("#D6F0E6"),
        Deep = Color.Hex("#9CCBCB"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// The inherited property would return null here, because there is no season, and the map would
    /// then use a shared ground.
    /// </summary>
    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#A9C27C"), Color.Hex("#EDE4D0"));

    /// <summary>
    /// FirstLook follows from this and becomes (0, -19). Muster and SquadPositions are written out
    /// below and stay where they are if it moves.
    /// </summary>
    public override Vector2 Landing => new(0, -21);

    /// <summary>
    /// The inherited rule, Landing plus 8.5, would give z = -12.5; this is 0.7 further south.
    /// Ballista follows it to (5, -12.6) and its stand to (5, -15.6), and the free areas in
    /// SignAreas move along.
    /// </summary>
    public override Vector2 Muster => new(0, -13.2f);

    /// <summary>
    /// This is 1.6 south of Muster, where the inherited rule would use 2.4. It doesn't follow
    /// Muster, so move both by hand.
    /// </summary>
    public override SquadPositions SquadPositions => SquadPositions.Beside(new(0, -14.8f));

    public override Vector2 Gate => new(2, 13.2f);

    public override Mesh KeepModel => Once("Crown of towers", GiantKeeps.CrownOfTowers);

    /// <summary>
    /// Land calls this on first use, and again after ReleaseLand. The pier's position (0, -17.4) is
    /// used here for its deck and for the start of the curved path, and again in Furnish for its
    /// model, so all three must agree. The map has no path cells; the curved path draws the way
    /// from the pier to Gateway.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#A6C274"),
        DarkGrass = Color.Hex("#86AC6A"),
        Path = Color.Hex("#F6EEDC"),
        Sand = Color.Hex("#E6DECE"),
        Rock = StoneGiant.Low,
        SeaBed = Color.Hex("#A8C8BC"),
        Seed = 57,
        Decks = [.. Piers.Decks(0, -17.4f), .. PathUp, .. SeaWays.Decks(PathToChin)],
        CurvedPaths = [new CurvedPath(1.8f, new(0, -17.4f), new(0, -14), Gateway)],
        FreeAreas = [.. SignAreas, new Vector3(Gateway, 2.6f)],
        Covers =
        [
            new(Grass(Color.Hex("#7C9C58"), Color.Hex("#DCE6A0"), 0.4f, 6, 36), Ground.Grass, 7),
            GroundCovers.AtEdges(Grass(Color.Hex("#7C9C58"), Color.Hex("#E4ECA8"), 0.55f, 8, 44), 8),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Color.Hex("#7C9C58"), 9, 1.15f, 0.3f), Ground.Grass, 1),
            new(Pebbles(StoneGiant.Low, StoneGiant.High), Ground.Sand, 1.6f),
            new(Beasts.Shells(), Ground.Sand, 0.8f),
            GroundCovers.SandRipples(Color.Hex("#D8CCB4")),
            GroundCovers.OnDunes(Grass(Color.Hex("#9CAA70"), Color.Hex("#E8E4B0"), 0.6f, 8, 45), 4),
            .. GroundCovers.Slabs("#D4C8B4", "#C8BCAA", 3),
        ],
    }, GiantChest);

    protected override void Furnish(IslandBuilder level)
    {
        AddGiant(level);
        Defend(level);
        Plant(level);
        level.AddPier(0, -17.4f);
        level.MoorShip(Fleet.Longship, -6.2f, -21, 10);
    }

    /// <summary>
    /// Needs the instance, unlike Defend and Plant, because the arm takes its heights from this
    /// island's Land. Reading Land generates the ground if nothing has used it yet.
    /// </summary>
    private void AddGiant(IslandBuilder level)
    {
        // Units walk on these parts, so they must not become obstacles.
        Mesh[] walkableParts =
        [
            Once("Giant's arm", () => StoneGiant.Limb(Arm, point => Land.HeightAt(point.X, point.Y))),
            Once("Giant's chest", () =>
                StoneGiant.Torso(GiantChest.Top, GiantChest.Height + 0.75f).At(GiantChest.X, 0, GiantChest.Z)),
        ];
        // The points of Arm are already positions on the island, and At has moved the torso to its
        // hill, so both are added at the origin.
        foreach (var part in walkableParts)
            level.Scene.Add(Planting.CreateObject(part, Vector3.Zero, 0));

        // Paving stones on the arm.
        level.LayPlates([.. Arm.Skip(2).Select(static joint => new Vector2(joint.X, joint.Y))], 1.3f, 0.5f,
            static (_, _) => StoneGiant.High.Shade(1.04f), gaps: 0.3f, isShell: false);

        ReadOnlySpan<(Mesh Part, float X, float Z, float Turn)> seaParts =
        [
            (StoneGiant.Head, -13.4f, 2.6f, 172), (StoneGiant.Legs, 18, 15, 0),
        ];
        // The head and the legs lie outside the land cells of the map, hence the placement on the
        // sea and the surf around them.
        foreach (var (part, x, z, turn) in seaParts)
            level.Put(part, x, z, turn, onSea: true).WithSurf(part, level.Foam);

        // The name contains the height but not the lean. It tells the fingers apart only because
        // their five heights differ, so a new finger needs a height of its own.
        foreach (var (x, z, turn, height, lean) in Fingers)
            level.Put(Once($"Finger {height}", () => StoneGiant.Finger(height, lean)), x, z, turn, onSea: true);
    }

    /// <summary>
    /// The ropes at Gateway close the way up. Behind them, the camps follow the climb northwards at
    /// z = -1, 5.6, 11 and 13.6, up to the keep at 20.4.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        // Lies on the line between the first two stones of PathToChin, about halfway. It must
        // exist before the ropes, which take it as an argument.
        var blockade = level.AddBlockade(-9.4f, -9.8f, 215, 0.7f);
        var ropes = level.AddBarrier(GiantKeeps.Bonds, Gateway.X, Gateway.Y, 180, health: 90, others: blockade);
        level.Guard(ropes);
        level.AddCamp(0.4f, -1, "BRRR");
        level.AddCamp(-3, 5.6f, "DRRH");
        level.AddTower(Palisades.Watchtower, -3.4f, 14.4f, 180, 2.5f);
        var chestCamp = level.AddCamp(-1.4f, 11, "BRRHH");
        level.AddInfirmary(CampGear.Infirmary, 8.4f, 13.2f, 205, chestCamp, exit: new(-1.4f, -2.2f));
        level.AddCamp(3.4f, 13.6f, "BBRRHH");
        level.AddCampfire(-1.4f, 15.4f);
        level.AddStandards((-6.4f, 17.4f), (10.4f, 17.8f));
        level.AddKeep(2, 20.4f);
    }

    private static void Plant(IslandBuilder level)
    {
        level.AddStoneWay(PathToChin);
        // Both positions are taken from the last stone, so the treasure follows the path: (-10.6,
        // -5.6) leads to (-12.5, -5.8).
        level.AddTreasure(PathToChin[^1], PathToChin[^1] + new Vector2(-1.9f, -0.2f));
        level.AddWeaponStand(8.6f, -12);
        level.Put(StoneGiant.DrinkingHorn, -9.2f, -13, 135, 0.8f);
        level.Put(Fleet.Rowboat(0), 11, -15.6f, 62, 1.05f, 0.2f, tilt: new(0, 8));
        level.Put(Palisades.Spikes, -6, -10.6f, 25, 0.9f);
        level.AddHarvestables("Rock", (11.4f, -9.6f), (6.4f, -8.6f));
        level.AddChest(9.6f, 18.4f);

        var birches = Several(2, "Giant's birch", static i =>
            Tree(Color.Hex("#6E9A58"), Color.Hex("#CFE08A"), Color.Hex("#F4EEE4"), i, 1.9f + 0.3f * i, 0.15f, 0.95f));
        level.Scatter(birches, 1, ["#FFFFFF", "#FFF6D8"], Surfaces.Leafy, (-5.4f, 17.6f), (-5, 21.4f), (9.4f, 21.4f),
            (9.2f, 16), (12.6f, -11));

        // A birch on his knee.
        level.Put(birches[0], 18, 15, 40, 0.9f, 6.3f, Surfaces.Leafy, onSea: true);
        // These two gulls sit on the second and fourth of Fingers. They repeat the positions, and
        // their heights of 3.85 and 3.3 are just above the fingers' 3.7 and 3.1, so adjust them
        // with that array.
        level.Put(Beasts.Gull(flies: false), -1.9f, -6.6f, 160, 1.2f, 3.85f, onSea: true);
        level.Put(Beasts.Gull(flies: false), 7, -5.5f, 210, 1.1f, 3.3f, onSea: true);
        level.AddGulls((-9, -13, 3.6f), (10, -12, 4.2f));

        // Mist on the calm sea.
        ReadOnlySpan<(float X, float Z, float Width)> mists =
        [
            (-24, 6, 12), (-18, 20, 14), (15, 1, 9), (27, 8, 12), (-21, -10, 9), (20, -9, 9),
        ];
        // The other extent is 0.45 of the width, for example 5.4 for a width of 12, so all mists
        // keep the same proportions.
        foreach (var (x, z, width) in mists)
            level.AddWaterLight(x, z, width, 0.45f * width, "#FFFFFF", strength: 0.5f, shine: 0);
    }
}
