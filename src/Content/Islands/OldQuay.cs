/*
 * Lays out a harbour island from fixed coordinates: a text map, rectangular decks and a curved
 * street give the ground, and overridden properties give the light and the key positions.
 * CreateLandscape shapes the ground, and Furnish places models on it through four static helpers.
 * Floors, Street and PlankPath are read on both sides, so ground and models stay together when one
 * of them changes. Many other positions are repeated as plain numbers and must be moved by hand in
 * both places. The second visit adds planks in the basin, more raiders and a treasure.
 */
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using Content.Outposts;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>A paved harbour in silvery light. The path follows the quay around the basin to the old lighthouse.</summary>
internal sealed class OldQuay() : Island("island_07")
{
    /// <summary>
    /// The map has 28 rows of 32 characters, with north at the top. The coordinates in this class
    /// fit cells of two world units around the centre: the basin's top row is the thirteenth, so
    /// its northern shore lies at 28 - 12 * 2 = 4, just below the northern floor that starts at
    /// 4.4. The sea cells on the left of those rows are the basin, so a change there also affects
    /// floors, quay walls and moored ships.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~~~~~,,,,,...~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,...~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,.~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Height of the quay above the sea, in world units.</summary>
    private const float QuayHeight = 0.95f;

    /// <summary>
    /// Low and high tones are used as a pair for pebbles, boulders and, slightly darkened, the
    /// skerries, so loose stone matches across the island.
    /// </summary>
    private static readonly Color RockLow = OldHarbour.Low;
    private static readonly Color RockHigh = OldHarbour.High;
    /// <summary>
    /// Shared by the loose slabs, the paved floors, the street and the quay walls. Furnish shades
    /// it a little for two of the floors.
    /// </summary>
    private static readonly Color Stone = Color.Hex("#BFBECB");
    private static readonly Color Marble = Color.Hex("#D3CED6");
    /// <summary>
    /// Common leaf colour of the grass and both flower beds, which differ only in their other
    /// colours.
    /// </summary>
    private static readonly Color Leaf = Color.Hex("#567E5C");

    /// <summary>Platforms around the basin: the quay, the mole, and the ground north of it.</summary>
    private static readonly Deck[] Floors =
    [
        Deck.Floor(new(0.3f, -17.7f), new(7.5f, 4.4f), QuayHeight),
        Deck.Floor(new(-7.6f, -17.7f), new(0.5f, -14.3f), QuayHeight),
        Deck.Floor(new(-15.6f, 4.4f), new(7.5f, 7.4f), QuayHeight),
    ];

    /// <summary>Planks in the basin on the second visit. The hero can climb down to them behind the gate.</summary>
    private static readonly Vector2[] PlankPath = [new(-2.2f, 2.4f), new(-2.2f, -4.4f)];

    /// <summary>
    /// Runs from the northern floor to (0, 17), just short of the keep at (0, 19.8). The landscape
    /// uses it as a path and Furnish paves the middle part of it.
    /// </summary>
    private static readonly CurvedPath Street =
        new(2.3f, new(-4.4f, 5.4f), new(-4.6f, 8), new(-4.4f, 11), new(-2, 13.6f), new(0, 15), new(0, 17));

    /// <summary>
    /// ToSun points from the ground towards the sun, with Y up. Its horizontal length is about 1.03
    /// against a height of 1, which puts the sun some 44 degrees above the horizon.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 1, -0.4f),
        Sun = Color.Hex("#FFF0DC"),
        SkyLight = Color.Hex("#BCCCEA"),
        GroundLight = Color.Hex("#C9C4C8"),
        Shade = Color.Hex("#3F55C0"),
        Fog = Color.Hex("#E6E4F6"),
        SkyTop = Color.Hex("#6484D4"),
        Shallow = Color.Hex("#B4E0E8"),
        Deep = Color.Hex("#5C8CC4"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// CreateLandscape looks at Season to decide on the plank decks, while the furnishing asks
    /// IsSecondVisit. The two have to agree, or planks would be seen without a deck or the other
    /// way round.
    /// </summary>
    protected override Season? SecondSeason => Seasons.Storm;

    /// <summary>
    /// On the mole, whose floor spans X -7.6 to 0.5 and Y -17.7 to -14.3. Move it along with that
    /// floor.
    /// </summary>
    public override Vector2 Landing => new(-3, -15.8f);

    /// <summary>Beside the squads. Near the gate, the hero would attack it and start the battle too early.</summary>
    public override Vector2 Muster => new(2.1f, -11);

    /// <summary>
    /// The squads stand one behind the other along the quay, a little under four units apart, all
    /// on the first floor.
    /// </summary>
    public override SquadPositions SquadPositions => new(new(3.8f, -15.9f), new(3.8f, -12), new(3.8f, -8.2f), -90);

    /// <summary>On the quay in front of the gate.</summary>
    public override Vector2 Ballista => new(6.3f, -9.3f);

    /// <summary>
    /// Level with the harbour gate and 3.3 units west of its middle, just inside the quay floor,
    /// which begins at X 0.3.
    /// </summary>
    public override Vector2 BallistaStand => new(0.5f, -2.6f);

    /// <summary>
    /// The gate of the keep, not the harbour gate that Defend adds at (3.8, -2.6). The last camp
    /// and two braziers stand around it.
    /// </summary>
    public override Vector2 Gate => new(0, 13.7f);

    public override Mesh KeepModel => Once("Light keep", LightKeeps.LightKeep);

    /// <summary>
    /// Without a season the decks are just the floors. Otherwise the planks join them, with a
    /// sloping deck from (-2.2, 5.4) on the northern floor down to the first plank at (-2.2, 2.4).
    /// Free areas are circles given as X, Z and radius. They repeat the floors in numbers: the
    /// first row runs from Z -16.5 to 7.5 at X 3.9 with radius 3.9, which spans the quay's width of
    /// 0.3 to 7.5. They don't follow when Floors changes. The hill is centred under the keep.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#93B184"),
        DarkGrass = Color.Hex("#769A7C"),
        Path = Color.Hex("#B4AEB2"),
        Sand = Color.Hex("#DDD3C4"),
        Rock = Color.Hex("#8C91A4"),
        SeaBed = Color.Hex("#7FAFBC"),
        SandWidth = 0.7f,
        Seed = 61,
        Decks = Season is null
            ? Floors
            :
            [
                .. Floors, .. SeaWays.Decks(PlankPath),
                // The gangplank down to the planks.
                new Deck(PlankPath[0] + new Vector2(0, 3), PlankPath[0], 0.85f) { FromLevel = QuayHeight, ToLevel = Ice.Top },
            ],
        CurvedPaths = [Street],
        FreeAreas =
        [
            // The keep.
            new Vector3(0, 19, 5.4f),
            // Circles along each of the floors.
            .. Enumerable.Range(0, 13).Select(static i => new Vector3(3.9f, -16.5f + i * 2, 3.9f)),
            .. Enumerable.Range(0, 5).Select(static i => new Vector3(-7 + i * 2, -16, 2)),
            .. Enumerable.Range(0, 12).Select(static i => new Vector3(-15.4f + i * 1.8f, 5.8f, 1.9f)),
            // Two tents.
            new Vector3(11, 2, 1.7f), new Vector3(12.4f, 6, 1.6f),
        ],
        Lights = [new GroundLight(new Vector2(0, 13), 6, new Color(1.26f, 1.12f, 0.86f), 0.7f)],
        Covers =
        [
            new(Grass(Leaf, Color.Hex("#C8DCA4"), 0.45f, 6, 38), Ground.Grass, 8),
            GroundCovers.AtEdges(Grass(Leaf, Color.Hex("#D6E4B0"), 0.62f, 8, 46), 8),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Leaf, 8, 1.1f), Ground.Grass, 0.7f),
            new(Bed(Color.Hex("#8FA6F0"), Color.Hex("#EAF0FF"), Leaf, 9, 1.1f), Ground.Grass, 0.7f),
            new(Slab(Stone, 0.55f, 3), Ground.Grass, 2) { LiesFlat = true },
            new(Pebbles(RockLow, RockHigh), Ground.Grass, 1.4f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 2.4f),
            new(Beasts.Shells(), Ground.Sand, 0.7f),
        ],
    }, new Hill(0, 19.5f, Top: 6, Foot: 11, Height: 0.8f));

    /// <summary>
    /// The paving relies on the same Floors and Street as CreateLandscape. The ruin models are made
    /// here because Defend and AddTown both place them.
    /// </summary>
    protected override void Furnish(IslandBuilder level)
    {
        // Stone floors around the basin, with walls towards the sea.
        level.PaveDeck(Stone, Floors[0], 1.15f);
        // The factors 0.96 and 0.97 darken the stone slightly, so the joints between the
        // overlapping floors stay visible.
        level.PaveDeck(Stone.Shade(0.96f), Floors[1], 1.15f, 4);
        level.PaveDeck(Stone.Shade(0.97f), Floors[2], 1.15f, 7);
        // The street begins on the northern floor, which ends at 7.4 and is paved already, so
        // points up to 7.3 are left out. The upper limit stops the paving before the end of the
        // path at 17. At a half width of 2.1 it stays a little narrower than the 2.3 of the path.
        level.Pave(new Course(Stone) { HalfWidth = 2.1f },
            [.. Street.Line.Where(static point => point.Y is > 7.3f and < 15.6f)]);
        // The basin side: north along the quay, then west along the northern floor. The wall runs
        // 0.2 outside the floors, for example at X 0.1 where the floor starts at 0.3.
        level.AddQuay(Stone, 0.2f, new(0.1f, -14.2f), new(0.1f, 4.2f), new(-15.8f, 4.2f));
        // The sea side, west along the mole and around its tip. It ends at (0.1, -14.2), where the
        // first wall starts, so the corner is closed.
        level.AddQuay(Stone, 0.2f, new(9, -17.9f), new(-7.8f, -17.9f), new(-7.8f, -14.2f), new(0.1f, -14.2f));

        // Bollards along the quay and the mole.
        for (var i = 0; i < 6; i++)
            level.Put(Stonework.Bollard, 0.5f, -12.4f + i * 3.1f, i * 40, 1.05f, 0.05f);
        // These stand at X -6, -3.7 and -1.4, 0.4 inside the mole's edge towards the basin.
        for (var i = 0; i < 3; i++)
            level.Put(Stonework.Bollard, -6 + i * 2.3f, -14.7f, i * 40, 1.05f, 0.05f);

        // Four variants, of which numbers 0 and 2 have an arch. Defend and AddTown pick them by
        // index up to 3, so the count can't be lowered without changing both.
        var ruins = Several(4, "Quay ruin",
            static i => Stonework.Ruin(Color.Hex("#C9C4CC"), 3.6f, 5, i + 2, Color.Hex("#7DAE6A"), hasArch: i % 2 == 0));
        Defend(level, ruins);
        AddLighthouse(level);
        AddHarbour(level);
        AddTown(level, ruins);
    }

    /// <summary>
    /// Places the defences roughly in the order the hero meets them: gate, camps around the
    /// northern floor, then the guard of the keep. A camp's second string replaces the first on the
    /// second visit and is longer in these calls.
    /// </summary>
    private static void Defend(IslandBuilder level, Mesh[] ruins)
    {
        // The doors below use the same position and must move with the gate. So must the arrows:
        // each step of (-0.28, 0.95) points about 16 degrees west of north, which matches their
        // turn of -16, and a fourth arrow would lie close to the gate.
        level.AddGate(Gates.Harbour, new(3.8f, -2.6f));

        // Three arrows on the ground point from the ballista to the gate.
        for (var i = 0; i < 3; i++)
            level.Put(OldHarbour.Arrow, 4.75f - i * 0.28f, -6.3f + i * 0.95f, -16, 0.9f, 0.06f);

        // The doors have so much health that the player should use the ballista.
        level.AddBarrier(Barriers.Doors, 3.8f, -2.6f, 180, health: 900, ruin: Remains.Stones);
        // This ruin and the next continue the line of the gate eastwards over the land, while the
        // basin borders it in the west.
        level.Put(ruins[1], 9.4f, -2.6f, 184);
        level.Put(ruins[3], 13, -2.2f, 176);
        level.AddStandards((9.6f, -4.3f), (5.4f, 14.6f), (-6.8f, 15));
        level.AddBrazier(1.7f, -4.6f);
        level.AddBrazier(5.9f, -4.6f);
        level.AddCamp(3.9f, 1.2f, "RRRH", onSecondVisit: "BRRRRH");
        level.AddCamp(-2.6f, 5.9f, "RRR", onSecondVisit: "RRRH");

        // Both tents have a matching circle among the free areas of CreateLandscape, at (11, 2)
        // and (12.4, 6). Move them together, or plants may grow through the canvas.
        level.AddTent(0, 11, 2, 215, 1.1f);
        level.AddTent(1, 12.4f, 6, 230);
        level.AddCampfire(8.8f, 4.6f);
        level.AddCamp(9.4f, 7.4f, "RRH", onSecondVisit: "RRRHH");

        level.AddWeaponStand(-6, 8);
        // The largest camp, directly in front of the keep's gate at (0, 13.7), between the two
        // braziers.
        level.AddCamp(-0.4f, 13, "BBRRRHHH", onSecondVisit: "BBDRRRHHH");
        level.AddBrazier(-3.1f, 14.4f);
        level.AddBrazier(3.1f, 14.4f);
    }

    /// <summary>
    /// Fills the basin and its edges. Models standing in the water are put with onSea, while those
    /// on the quay or the mole, such as the cranes and the hand, are not.
    /// </summary>
    private static void AddHarbour(IslandBuilder level)
    {
        // Reflections on the water.
        ReadOnlySpan<(float X, float Z, float Width, float Depth)> reflections =
        [
            (-9, -4.4f, 7, 1.6f), (-5, -10.4f, 5, 0.9f), (-14, -12, 7, 1.8f), (-12, 1, 6, 1.2f), (18, -16, 7, 2),
            (-18, 8, 6, 3), (-24, -6, 10, 4), (22, 2, 7, 5),
        ];
        foreach (var (x, z, width, depth) in reflections)
            level.AddWaterLight(x, z, width, depth, "#F4FAFF", 0.42f, 0.3f);

        level.Put(OldHarbour.Crane(0), 1.3f, -7.75f, -90);
        level.Put(OldHarbour.Crane(1), -9.6f, 5.6f, 180);

        // The remains of a giant statue. Its hand still holds a light.
        level.Put(Once("Colossus head", OldHarbour.Head, Finish.Loose), -7.4f, -6.2f, 168, 1.12f, 0.2f,
            tilt: new(-46, 12), onSea: true);
        // Head, shoulders and foam share the scale 1.12 and nearly the same spot, so they read as
        // one figure. Move or scale them together.
        level.Put(Once("Colossus shoulders", OldHarbour.Shoulders), -7.4f, -7, 172, 1.12f, 0, onSea: true);
        level.Put(Once("Colossus foam", OldHarbour.Foam), -7.4f, -7, 172, 1.12f, 0.04f, onSea: true);
        // The hand lies apart from the body, on the mole. It is kept in a variable because the
        // fire is attached to it.
        var hand = level.Put(Once("Colossus hand", OldHarbour.Hand), -6.3f, -16, 172, 0.95f);
        level.AddFire(-6.3f, -16.7f, 2.9f, 0.95f, isBig: true, on: hand);
        level.Put(Beasts.Gull(flies: false), -7.2f, -5.2f, 130, 1.3f, 1.9f, onSea: true);
        level.AddGulls((-3, -4.6f, 3.6f), (10.6f, -13, 3.4f));
        level.MoorShip(Fleet.Raidship, -7.4f, 1.6f, 90);
        level.MoorShip(Fleet.Longship, -3.9f, -12.1f, 90);
        level.Put(Provisions.Build(), new(-5, -15.3f));
        // The models follow the same PlankPath from which CreateLandscape makes the decks, so what
        // is seen matches where the hero can walk.
        if (level.IsSecondVisit)
        {
            level.AddPlankWay(PlankPath);
            var gangplank = Once("Gangplank",
                static () => Shapes.Box(1.8f, 0.12f, 3.1f, 0.02f).Paint(Color.Hex("#8A5C48")).Soft());
            // Centred between the ends of its deck, at Z (5.4 + 2.4) / 2 = 3.9. Tilted by 13
            // degrees, the 3.1 long board covers about 3 units of ground and its ends lie near
            // heights 0.85 and 0.15, which joins the quay to the planks.
            level.Put(gangplank, -2.2f, 3.9f, 0, 1, 0.5f, tilt: new(-13, 0), onSea: true);
            // The first point lies 0.2 beyond the last plank, so the treasure is at the end of the
            // way.
            level.AddTreasure(new(-2.2f, -4.6f), new(-2.4f, -6.3f));
        }

        var skerry = Once("Quay skerry",
            static () => Crag(1.9f, RockLow.Shade(0.85f), RockHigh.Shade(0.9f), Color.Hex("#A9C0A8"), 64, 6));
        level.AddSkerries([skerry], -0.2f, (-12.8f, -10.4f, 1.1f), (-14.4f, -8, 0.7f), (17.8f, -13, 1.1f),
            (16.4f, -16, 0.7f));
        // One shoal is in the basin and one in the open sea south of the mole.
        level.AddHarvestables("Shoal", (-2.6f, -9.4f), (-5.4f, -19.4f));
    }

    /// <summary>Adds ruined storehouses and abandoned goods.</summary>
    private static void AddTown(IslandBuilder level, Mesh[] ruins)
    {
        // Reuses the shared ruin models. Different turns, and once a smaller scale, keep the
        // repeats from looking alike.
        level.Put(ruins[0], 10.2f, -9.4f, 182);
        level.Put(ruins[3], 8.6f, -11.2f, 92, 0.9f);
        level.Put(ruins[2], 12.6f, -7.4f, 100);
        level.Put(ruins[3], -10.6f, 9.6f, 176);
        level.Put(ruins[2], -12.4f, 12.6f, 96);
        level.Put(ruins[1], 9.6f, 11, 190);

        ReadOnlySpan<(float Height, bool IsBroken, float X, float Z, float Turn)> columns =
        [
            (2.6f, true, 8.6f, -6.4f, 0), (1.5f, true, 11.2f, -5.2f, 60), (2.9f, false, 8.7f, -14.4f, 20),
            (2.2f, true, -8.4f, 12.4f, 0), (2.6f, false, 9, 9.4f, 0), (1.6f, true, 7.4f, 13.6f, 40),
        ];
        foreach (var (height, isBroken, x, z, turn) in columns)
            level.Put(Stonework.Column(Marble, height, isBroken), x, z, turn);

        level.Put(CampGear.Stores, 10.4f, -11, 200);
        level.Put(Parts.Crates, 6.7f, -6, 20, 1.1f);
        level.Put(Fleet.Rowboat(1), 2.6f, 8.8f, 74, 1.15f, 0.1f, tilt: new(0, 12));
        level.Put(Once("Drying nets", OldHarbour.Nets), 6.6f, 8.9f, 186);
        level.Put(Once("Anchor", OldHarbour.Anchor), 4.6f, 11.4f, 196, 1.05f, 0, tilt: new(-14, 8));

        // The first four lamps stand on the stone floors, the last one on open ground north of
        // them.
        ReadOnlySpan<(float X, float Z)> streetLamps =
        [
            (7.1f, -13.6f), (0.9f, -17.1f), (-5.4f, 6.9f), (7, 6.6f), (-7.6f, 10.6f),
        ];
        foreach (var (x, z) in streetLamps)
            level.AddStreetLamp(x, z);

        level.Put(Fleet.Rowboat(0), 13.7f, -14.2f, 24, 1.05f, 0.24f, tilt: new(0, 10));
        level.AddHarvestables("Rubble", (13.2f, -9.4f));
        // The recruits wait east of the quay, but their muster point is on the quay where the mole
        // joins it, close to the landing.
        level.AddRecruits("SoldierArcher3", 3, 11, -12.4f, muster: new(0.6f, -16.2f));
        level.AddChest(12, -5.9f);

        var stones = Several(3, "Quay boulders", static i => Boulders(1, RockLow, RockHigh, Color.Hex("#A8BC98"), i + 62));
        // The two variants differ in size, 2.1 and 2.5, as well as in shape.
        var trees = Several(2, "Quay tree",
            static i => Tree(Color.Hex("#4E7E68"), Color.Hex("#BCD69A"), Color.Hex("#9A8C90"), i + 1, 2.1f + 0.4f * i, 0.22f));
        var bush = Once("Quay bush", static () =>
            Crown(0.68f, Color.Hex("#4E7E5C"), Color.Hex("#B4D088"), 3, 0.76f, 36).Up(0.32f));
        level.Scatter(trees, 1.1f, ["#FFFFFF", "#F2F6E4"], Surfaces.Leafy, (14.4f, -11), (15, -5.4f), (14.4f, 3.4f),
            (13.6f, 10), (-14, 9), (-13.8f, 15.4f), (12.6f, 16), (-10, 21), (10.4f, 21.6f), (-5, 25), (5.4f, 25), (-9.4f, 16.4f));
        level.Scatter([bush], 1, Surfaces.Leafy, (9, -8.2f), (11.8f, -10.2f), (14, -7.6f), (7.8f, 2.6f), (-8, 9.6f),
            (-7.6f, 14), (6.6f, 12.4f), (-11, 14.6f), (-0.6f, 9.4f));
        level.Scatter(stones, 0.9f, (10.4f, 12.6f), (-10.2f, 18), (9.8f, 17.6f));
    }

    /// <summary>
    /// The lamp is a model of its own, so that it can have a bright finish and carry the glow and
    /// the beams.
    /// </summary>
    private static void AddLighthouse(IslandBuilder level)
    {
        var lampModel = Once("Great lamp", static () => Shapes.Lathe(10, (0.98f, 0), (0.98f, 0.9f))
            .Paint(Color.Hex("#FFB84A"), Color.Hex("#FFF2B0")), Finish.Bright);
        // Gives X -3.33 and Z 20, the same spot as the lamp below. The lamp starts at 3.85 and is
        // 0.9 * 0.95 high, so its middle is near 4.3, where the glow sits.
        var lampPosition = level.GroundPosition(0, 19.8f) + new Vector3(-3.33f, 4.3f, 0.2f);
        var lamp = level.Put(lampModel, -3.33f, 20, 0, 0.95f, 3.85f, Surfaces.Glowing);
        var keep = level.AddKeep(0, 19.8f);
        // The lamp was placed in world coordinates. Keeping its world place stops the keep's own
        // position from being added when it becomes the parent.
        lamp.SetParent(keep, keepWorldPlace: true);
        level.AddGlow(lampPosition, new Halo(3, 3, Color.Hex("#FFD27A").WithAlpha(0.5f)) { Flicker = 0.08f }, lamp);

        // A beam of light to each side.
        foreach (var direction in (ReadOnlySpan<Vector3>)[new(-1, 0.02f, -0.5f), new(1, 0.02f, 0.5f)])
        {
            // The two directions are opposite in X and Z, but both rise slightly.
            var beam = new Halo(1.1f, 7.4f, Color.Hex("#FFEFC0").WithAlpha(0.34f))
            {
                Along = direction,
                Shine = 0.7f,
                Softness = 0.9f,
            };
            // The direction isn't of unit length but about 1.12 long, so the middle of the beam
            // lies roughly 6.9 units from the lamp.
            level.AddGlow(lampPosition + direction * 6.2f, beam, lamp);
        }
    }
}
