/*
 * Lays out a marsh island whose route runs from a pier along a boardwalk, over a bridge and on to
 * a mill beside the keep. CreateLandscape turns the map, decks, paths and plant densities into
 * ground, and Furnish then places the models, with Defend, AddCauldron and Plant doing parts of
 * it. Footway, SaltPan, PlankPath and the two paths are shared between ground and models, while
 * the pier, the hunters' jetty and the free areas repeat their numbers. The second visit adds
 * planks, a treasure, a barricade and stronger camps.
 */
using Content.Clips;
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

/// <summary>Salt crust, pools and reeds under a pale sky. A boardwalk winds to the salt mill.</summary>
internal sealed class Saltmarsh() : Island("island_05")
{
    /// <summary>
    /// There are 28 rows of 32 characters, north at the top. The coordinates fit cells of two units
    /// around the centre. The gap of sea in the tenth and eleventh rows, for example, lies at Z 6
    /// to 10, where Footway crosses it. Changing the pools means checking the bridge, the jetty and
    /// the planks.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,......,,,,,,~~~~~~~
        ~~~~~~~~,,,,........,,,,,~~~~~~~
        ~~~~~~~,,~~,........,~~,,~~~~~~~
        ~~~~~~~,~~~~........~~~,,~~~~~~~
        ~~~~~~~,,~~........,~~~,,~~~~~~~
        ~~~~~~~,,,,....,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,....~~~,,,,,,,~~~~~~~
        ~~~~~~~,,,....~~~~~,,,~~,~~~~~~~
        ~~~~~~~,~~~...,,,,...,~~,~~~~~~~
        ~~~~~~~,~~~..,,,,.....~~,~~~~~~~
        ~~~~~~~,~~,,~~~~~.....~~,~~~~~~~
        ~~~~~~~,,,,,,~~~,,...,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,........,,,,~~~~~~
        ~~~~~~~,,~~~~,........,,,,~~~~~~
        ~~~~~~~,~~~~~......,~~~,,,~~~~~~
        ~~~~~~~,,~~~.......~~~~~,,~~~~~~
        ~~~~~~~,.............~..,~~~~~~~
        ~~~~~~~~~...............~~~~~~~~
        ~~~~~~~~~~~~~.....~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// The two reed tones also colour the low grass, and the darker one serves as leaf colour for
    /// the flowers.
    /// </summary>
    private static readonly Color ReedLow = Color.Hex("#6F8A6C");
    private static readonly Color ReedHigh = Color.Hex("#D8DCA4");

    /// <summary>Bridge over a pool.</summary>
    private static readonly (Vector2 From, Vector2 To) Footway = (new(6.4f, 6.3f), new(-4.6f, 8.7f));

    /// <summary>Position of the salt pan.</summary>
    private static readonly Vector2 SaltPan = new(-0.6f, 4.1f);

    /// <summary>Planks in the western pool on the second visit. They lead to a treasure.</summary>
    private static readonly Vector2[] PlankPath = [new(-12.6f, -3), new(-12.4f, -7.6f)];

    /// <summary>
    /// Read three times by AddCauldron, for the model, its glow and its fumes.
    /// </summary>
    private static readonly Vector2 Cauldron = new(0.6f, -10);

    /// <summary>
    /// Leads from the pier through the reed gate near (7.8, -2.2) and ends at (6, 6.4), next to the
    /// start of Footway.
    /// </summary>
    private static readonly CurvedPath SouthPath =
        new(1.8f, new(-3, -17), new(-2.8f, -12.4f), new(-1.8f, -8.8f), new(2.6f, -5.4f),
        new(7.4f, -3.4f), new(9, 0.4f), new(7, 4.4f), new(6, 6.4f));

    /// <summary>
    /// Takes over at the far end of Footway, near (-4.6, 8.7), and leads to the keep. The bridge
    /// closes the gap between the two paths, so the three must be moved together.
    /// </summary>
    private static readonly CurvedPath NorthPath =
        new(1.8f, new(-4.6f, 8.6f), new(-5, 11), new(-2.4f, 13.4f), new(0, 15.2f), new(0, 17.5f));

    /// <summary>
    /// The sun stands about 53 degrees high: ToSun rises 1.2 over a horizontal length of about
    /// 0.92.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.8f, 1.2f, -0.45f),
        Sun = Color.Hex("#FFE8CC"),
        SkyLight = Color.Hex("#D2DCF2"),
        GroundLight = Color.Hex("#E6D2CC"),
        Shade = Color.Hex("#7A78D8"),
        Fog = Color.Hex("#FFE2DE"),
        SkyTop = Color.Hex("#98B4F0"),
        Shallow = Color.Hex("#BDEBE0"),
        Deep = Color.Hex("#54B0CC"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// Once this season is set, CreateLandscape adds decks for PlankPath. Defend adds the visible
    /// planks by asking IsSecondVisit.
    /// </summary>
    protected override Season? SecondSeason => Seasons.RedTide;

    /// <summary>
    /// Out at sea on the pier, which begins at Z -17.6 and shares the X of -3.
    /// </summary>
    public override Vector2 Landing => new(-3, -21);

    /// <summary>
    /// All three share one line at Z -14.6. The boardwalk passes at about X -2.9, between the
    /// squads at -5 and -0.3.
    /// </summary>
    public override SquadPositions SquadPositions => new(new(-5, -14.6f), new(4.5f, -14.6f), new(-0.3f, -14.6f));

    public override Vector2 Ballista => new(-6.4f, -11.9f);

    /// <summary>
    /// Just past the western end of the stake wall, which stops at X -0.6.
    /// </summary>
    public override Vector2 BallistaStand => new(-1.2f, -2.7f);

    /// <summary>
    /// The gate of the keep. The reed gate further south is added by Defend.
    /// </summary>
    public override Vector2 Gate => new(0, 14.25f);

    public override Mesh KeepModel => Once("Mill keep", MillKeeps.MillKeep);

    /// <summary>
    /// The mill is a separate model that Defend puts on the spot of the keep, so the view from afar
    /// has to list both.
    /// </summary>
    public override IReadOnlyList<Mesh> DistantModels => [Mill, KeepModel];

    private static Mesh Mill => Once("Mill", MillKeeps.Mill);

    /// <summary>
    /// The bridge deck is lengthened by about 0.3 at both ends, to (6.7, 6.23) and (-4.9, 8.77), so
    /// it overlaps the banks. Its level of 0.64 and the 0.72 of the hunters' deck lie just above
    /// the heights at which Furnish and Defend put the jetty models, 0.62 and 0.7. The plank decks
    /// depend on the season. Free areas are circles of X, Z and radius that keep plants away from
    /// the models placed later.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#B3BE94"),
        DarkGrass = Color.Hex("#94A886"),
        Path = Color.Hex("#D2B8A2"),
        Sand = Color.Hex("#F1E8E4"),
        Rock = Color.Hex("#CBBFC8"),
        SeaBed = Color.Hex("#9CCFCB"),
        SandWidth = 1.4f,
        EdgeShade = 0.88f,
        Seed = 55,
        Decks =
        [
            .. Piers.Decks(-3, -17.6f),
            new Deck(Footway.From + new Vector2(0.3f, -0.07f), Footway.To - new Vector2(0.3f, -0.07f), 1.5f)
                { Level = 0.64f },
            new Deck(new(-10.9f, -5.2f), new(-8.3f, -5.2f), 1.9f) { Level = 0.72f },
            .. Season is null ? [] : SeaWays.Decks(PlankPath),
        ],
        CurvedPaths = [SouthPath, NorthPath],
        FreeAreas =
        [
            .. SignAreas,
            // The keep and its gate, the infirmary, the weapon and the salt pan.
            new Vector3(0, 19.5f, 5), new Vector3(0.5f, 14.6f, 2.3f), new Vector3(4.6f, -8.6f, 2.4f),
            new Vector3(7.5f, -14.8f, 2.2f), new Vector3(SaltPan, 2),
        ],
        // The green light from the entrance of the infirmary.
        Lights = [new GroundLight(new Vector2(4.6f, -9), 4.4f, new Color(0.86f, 1.24f, 0.8f), 0.7f)],
        Covers =
        [
            new(Grass(ReedLow, ReedHigh, 0.55f, 6, 38), Ground.Grass, 6.5f),
            GroundCovers.AwayFromPaths(Reeds(ReedLow, ReedHigh, 1.25f), 2.6f, 0.8f, 0),
            new(Reeds(ReedLow, ReedHigh, 1.05f), Ground.Sand, 6) { Probability = GetReedDensity, SizeVariation = 0.3f },
            new(Crust(), Ground.Sand, 1.8f) { Probability = GetCrustDensity, SizeVariation = 0.4f, LiesFlat = true },
            new(Crystals(0.34f, 3), Ground.Sand, 1.6f) { SizeVariation = 0.45f },
            new(Bed(Color.Hex("#E48FC0"), Color.Hex("#FFE2EE"), ReedLow, 9, 1, 0.3f), Ground.Grass, 1.6f),
            GroundCovers.OnDunes(Bed(Color.Hex("#E48FC0"), Color.Hex("#FFE2EE"), ReedLow, 7, 0.9f, 0.18f), 0.9f),
            new(Pebbles(SaltShade, Salt), Ground.Sand, 1.2f),
            new(Beasts.Shells(), Ground.Sand, 0.4f),
        ],
    }, new Hill(0, 19, Top: 6, Foot: 11, Height: 0.7f));

    /// <summary>
    /// Returns the density of reeds on sand. They grow in patches along the water, but not where the hero lands.
    /// </summary>
    private static float GetReedDensity(Landscape land, Vector2 point)
    {
        // The limit at -13 keeps the landing beach clear. The distance is negative outside a path,
        // so below -0.5 means more than half a unit away from it. The shore value must be under
        // 1.3 to count as near water. A point at Y -14 thus gets no reeds, however close the water
        // is.
        var isBesideWater = point.Y > -13 && land.DistanceInsidePath(point) < -0.5f && land.Shore.At(point.X, point.Y) < 1.3f;
        // Noise breaks the strip into patches. As the threshold is slightly below zero, patches
        // take up more room than gaps.
        return isBesideWater && Noise.At(point, 3.1f, 8) > -0.12f ? 0.7f : 0;
    }

    /// <summary>Returns the density of salt crust, which lies in patches away from the water.</summary>
    private static float GetCrustDensity(Landscape land, Vector2 point) =>
        land.Shore.At(point.X, point.Y) > 0.9f && Noise.At(point, 3.2f, 5) > 0 ? 0.7f : 0.08f;

    /// <summary>
    /// Places the route first, then the defences and plants. The crystal models are made once here,
    /// because both the boat and Plant use them.
    /// </summary>
    protected override void Furnish(IslandBuilder level)
    {
        // The path is a boardwalk. It stands on stilts where it crosses the pool.
        var plank = Once("Salt plank", static () => Shapes.Box(2.7f, 0.1f, 0.42f, 0.02f)
            .Paint(Color.Lerp(Marsh.Board, Palette.PaleWood, 0.6f)).Soft());
        // Boards start at -16.6, since the pier already covers the beginning of the path.
        level.AddBoardwalk(plank, [.. SouthPath.Line.Where(static point => point.Y > -16.6f)]);
        // Boards end at 13.2, about one unit before the gate of the keep, and leave the ground
        // there bare.
        level.AddBoardwalk(plank, [.. NorthPath.Line.Where(static point => point.Y < 13.2f)]);

        // The bridge has six pieces.
        var (from, to) = Footway;
        for (var i = 0; i < 6; i++)
        {
            // Adding a half puts each piece at the middle of its sixth. The fractions run from
            // 1/12 to 11/12, so the first piece is centred near (5.5, 6.5) and none sticks out by
            // half its length. The bridge is about 11.3 long, which leaves nearly 1.9 per piece.
            var position = Vector2.Lerp(from, to, (i + 0.5f) / 6);
            // The yaw comes from the direction of the bridge, so the pieces turn with it when
            // Footway changes.
            level.Put(Marsh.Jetty(i), position.X, position.Y, Rotations.YawOf(to - from), 1, 0.62f, onSea: true);
        }

        level.Put(Marsh.SaltPan, SaltPan.X, SaltPan.Y, 4, 1.2f, 0.06f);
        var crystals = Several(3, "Salt crystals", static i => Crystals(1.15f, i + 4));
        Defend(level);
        Plant(level, crystals);

        // A boat covered in salt.
        level.Put(Fleet.Rowboat(0), -9.8f, -14.6f, 62, 1.35f, 0.05f, tilt: new(0, 10));
        // The three crystals get smaller and sit at different heights, so they look grown onto the
        // hull.
        level.Put(crystals[0], -9.4f, -14.6f, 20, 0.7f, 0.2f);
        level.Put(crystals[1], -10.9f, -15.2f, 80, 0.55f, 0.15f);
        level.Put(crystals[2], -8.3f, -14, 140, 0.45f, 0.1f);
        // The same position goes to Piers.Decks in CreateLandscape. Change both, or the pier and
        // its deck come apart.
        level.AddPier(-3, -17.6f);
        level.MoorShip(Fleet.Longship, 4.2f, -20.2f, -10);
        level.AddHarvestables("Shoal", (-8.6f, -8.9f), (12.9f, -10.9f));
        // On the second visit this shoal is left out. The treasure that Defend adds then has its
        // second point only about 1.3 units away.
        if (!level.IsSecondVisit)
            level.AddHarvestables("Shoal", (-10.4f, -10.4f));

        level.AddWeaponStand(7.5f, -13.1f);
        level.AddChest(-13, -2.4f);

        ReadOnlySpan<(float X, float Z, float Turn, bool Drinks)> flamingos =
        [
            (-12.3f, -11, 60, true), (-10.4f, -8, 120, false), (-13.2f, -10, 200, false), (-13.9f, -8.2f, 40, true),
            (10.4f, -10.4f, 250, true), (9, -9.6f, 160, false), (0.7f, 9.9f, 80, true), (10.6f, 14.4f, 250, false),
            (11.8f, 15, 300, true), (-11, 13.8f, 100, false), (-12.4f, 14.6f, 60, true),
        ];
        // The negative height sinks the legs below the surface, so the birds appear to wade.
        foreach (var (x, z, turn, drinks) in flamingos)
            level.Put(Beasts.Flamingo(drinks), x, z, turn, 1.05f, -0.35f, onSea: true);
    }

    private static void Defend(IslandBuilder level)
    {
        // The camp is kept because the infirmary is tied to it, so it has to be added first.
        var firstCamp = level.AddCamp(3.4f, -6.6f, "RRR", onSecondVisit: "RRBB");
        var infirmary = level.AddInfirmary(Marsh.Infirmary, 4.9f, -8.8f, 190, firstCamp);

        // The infirmary is already on fire.
        level.AddFire(5.9f, -8.6f, 2.9f, 2.3f, isBig: true, infirmary);
        level.AddFire(4.4f, -8, 3.2f, 1.7f, isBig: true, infirmary);
        AddCauldron(level);

        // Hunters on a jetty, who shoot across the pool.
        level.Put(Marsh.Jetty(1), -9.6f, -5.2f, 90, 1.25f, 0.7f, onSea: true);
        // The hunters stand on the small deck from CreateLandscape, centred at (-9.6, -5.2) like
        // the jetty model. This camp has no second line-up.
        level.AddCamp(-9.6f, -5, "HH");

        level.AddGate(Gates.Reed, new(7.8f, -2.2f), 172);
        // Both this branch and the season in CreateLandscape belong to the second visit. The
        // blockade stands across the planks, between their ends at Z -3 and -7.6, and is created
        // before the barricade because it is handed to it.
        if (level.IsSecondVisit)
        {
            level.AddPlankWay(PlankPath);
            level.AddTreasure(new(-12.3f, -8), new(-11.4f, -9.5f));
            var blockade = level.AddBlockade(-12.6f, -5.4f, 180, 0.7f);
            level.AddBarrier(Barriers.Barricade, 7.8f, -2.4f, 172, health: 200, others: blockade);
        }

        // This wall and the next leave an opening from X 3.8 to 11.4, with the reed gate near its
        // middle. Moving the gate means moving both.
        level.AddStakeWall(new(3.8f, -2.6f), new(-0.6f, -2.4f));
        level.AddStakeWall(new(11.4f, -1.8f), new(15.4f, -1));
        level.AddTent(0, 11.3f, 2.2f, 230, 0.85f);
        level.AddTent(1, 3.4f, 3.4f, 150, 0.9f);
        level.AddCampfire(11, 5.4f);
        level.AddCamp(7.8f, 2.4f, "RRRH", onSecondVisit: "RRRRHH");
        level.Put(CampGear.Rack, 5, 0.2f, 190);
        level.Put(CampGear.Stores, -8.6f, 8.6f, 130, 0.9f);
        // On the first visit one standard stands at (-12.6, -4.2). That is right on the way of the
        // planks, so it moves aside on the second.
        level.AddStandards(level.IsSecondVisit ? (-10.9f, -2.2f) : (-12.6f, -4.2f), (5.2f, 13.4f), (-6.8f, 14));

        // Guards the gate of the keep at the end of the boardwalk, with a brazier on either side.
        level.AddCamp(-1.8f, 13.2f, "RRRRHH", onSecondVisit: "RRRRHHBD");
        level.AddBrazier(-3, 14.8f);
        level.AddBrazier(3, 14.8f);
        level.Put(Mill, 0, 19.6f, 180, 0.95f);
        // The mill is turned by 180 degrees, which flips X, and scaled by 0.95. The offset
        // therefore needs the minus sign and the same factor: a MillX of 2 would give -1.9. The
        // sails are a separate model so that they alone can turn.
        level.Put(MillKeeps.Sails, -MillKeeps.MillX * 0.95f, 18.1f, 180, 0.95f, 3.75f).Add(Moves.Turn(40));
        // Lies on NorthPath near its second point (-5, 11), shortly after the bridge.
        level.AddLastBarricade(-5, 10.8f);
        level.AddKeep(0, 19.6f);
    }

    /// <summary>Adds a cauldron with a glowing brew.</summary>
    private static void AddCauldron(IslandBuilder level)
    {
        // The heights of 1.16 to 1.2 are measured within the cauldron's own model, as the brew
        // gets no position of its own but is attached to the cauldron.
        var brew = Once("Brew", static () => Shapes.Lathe(10, (0.66f, 1.16f), (0.3f, 1.2f), (0, 1.18f)).Open(0, -1, 0)
            .Paint(Color.Hex("#7DFF6A")), Finish.Bright);
        var cauldron = level.Put(Marsh.Cauldron, Cauldron.X, Cauldron.Y);
        LevelBuilder.AddLights(cauldron, brew);
        // The glow hangs 1.4 above the ground, a little over the surface of the brew.
        level.AddGlow(level.GroundPosition(Cauldron.X, Cauldron.Y) + new Vector3(0, 1.4f, 0),
            new Halo(1.9f, 1.9f, Color.Hex("#7DFF6A").WithAlpha(0.4f)) { Flicker = 0.2f });
        // Here the height comes between X and Z, unlike in Put, where it follows the turn and
        // scale.
        level.AddEffect(WildEffects.Fumes, Cauldron.X, 1.2f, Cauldron.Y);
    }

    /// <summary>
    /// Scatters plants and salt at fixed points. The crystals are those already used on the boat.
    /// </summary>
    private static void Plant(IslandBuilder level, Mesh[] crystals)
    {
        // Two variants with sizes of 2 and 2.4.
        var willows = Several(2, "Salt willow",
            static i => Willow(Color.Hex("#6E8F78"), Color.Hex("#C9D8A4"), Color.Hex("#E4E8C0"), Color.Hex("#A48E88"),
            i + 2, 2 + 0.4f * i, 1.35f));
        var samphire = Once("Samphire",
            static () => Crown(0.6f, Color.Hex("#A84E78"), Color.Hex("#F2A4B8"), 3, 0.7f, 39).Up(0.26f));
        // The outline starts 0.05 below zero, so no gap shows under the heap on uneven ground.
        var heap = Once("Salt heap", static () =>
            Shapes.Lathe(8, (0.95f, -0.05f), (0.9f, 0.06f), (0.34f, 1.05f), (0, 1.35f)).Flat().Jitter(0.04f, 2)
            .Paint(SaltShade, Salt));
        level.Scatter(crystals, 1, (12.6f, -6.6f), (-14.6f, -5.4f), (-4.6f, -5.6f), (9.4f, 9.4f), (-8.4f, 11.8f),
            (7.6f, 12.4f), (-10.6f, 18.4f), (9.6f, 20.4f), (-6, 24.6f), (5.6f, 25), (-8, 3), (13.6f, 9.8f));
        level.Scatter(willows, 1.05f, ["#FFFFFF", "#F4F8E4"], Surfaces.Leafy, (-15.4f, -11), (16.4f, -6.4f), (17, -10),
            (-15.8f, -1), (-6.4f, -0.8f), (15.4f, 0.6f), (-15.6f, 9.4f), (15.6f, 11.4f), (-14.6f, 18.4f), (14.4f, 20),
            (-10.4f, 22.8f), (9.8f, 24.2f));
        level.Scatter([samphire], 1, Surfaces.Leafy, (-8, -12), (-5.4f, -8), (9.4f, -6.6f), (-12, -12.2f),
            (12.8f, -13.4f), (0.8f, -3.6f), (-7.4f, 6.4f), (8, 10.6f), (-7.6f, 16), (8.2f, 16.6f));
        // One model serves four heaps: three form a group north of the pool, and one lies near the
        // landing.
        level.Scatter([heap], 1, (10, -13.2f), (5.4f, 10.6f), (2.4f, 11.2f), (3.7f, 10.4f));
    }
}
