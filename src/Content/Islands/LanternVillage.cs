/*
 * Builds a level whose ground is almost wholly wooden decks over the sea. The fields at the top
 * are shared: CreateLandscape turns Floors into ground, Furnish passes the same decks to
 * AddJetties, and Lamps, Chains, Gateway, Infirmary and Treasure hold positions that must fit
 * those decks. Furnish lays the jetties and the landing stage, then calls HangLanterns, Defend and
 * AddHuts, which place their things through the same IslandBuilder. Many positions are plain
 * numbers chosen to lie on a certain platform, so moving a platform means moving the lamps, camps
 * and props on it too.
 */
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.WildTrees;

namespace Content.Islands;

/// <summary>A village on stilts on a warm night. A narrow jetty leads to the infirmary of the raiders.</summary>
internal sealed class LanternVillage() : Island("island_13")
{
    /// <summary>
    /// Apart from a few small patches, the map is sea. The ground that units fight on comes from
    /// Floors, so changing these rows doesn't move the village.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~,,~~~~~~~
        ~~~~~~~,~~~~~~~~~~~~~~~~,~~~~~~~
        ~~~~~~~,~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~,,~~~~~~~~,,~~~~~~~~~~~~~~
        ~~~~~~~,~~~~~~~~,,~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~,,~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~,~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Height of the platforms above the sea, in world units.</summary>
    private const float FloorHeight = 0.7f;

    /// <summary>
    /// The willow and the palms share these two colours, so that the trees match.
    /// </summary>
    private static readonly Color LeafLow = Color.Hex("#2E6E6C");
    private static readonly Color LeafHigh = Color.Hex("#7CC4A0");

    /// <summary>Position of the gate, on the jetty to the market.</summary>
    private static readonly Vector2 Gateway = new(-6, -6.4f);

    /// <summary>
    /// Lies on the small platform in the east. Two narrow jetties lead there, one from the landing
    /// place and one from the drying nets, so the hero can reach it without passing the gate.
    /// </summary>
    private static readonly Vector2 Infirmary = new(12.2f, -3.2f);

    /// <summary>
    /// Lies on the last jetty of Floors, which runs along x = -13.6 from -2.6 to -9.4. The way
    /// there starts at the west side of the market and is narrow throughout, so squads can't follow
    /// the hero.
    /// </summary>
    private static readonly Vector2 Treasure = new(-13.6f, -8.4f);

    /// <summary>
    /// The ends of a jetty have to reach into the platforms that it joins, or there would be a gap
    /// of sea. The jetty of the gate, for example, runs from -9.3 to -3.3, while the landing place
    /// ends at -9 and the market begins at -3.6, which is an overlap of 0.3 at both ends.
    /// </summary>
    private static readonly Deck[] Floors =
    [
        // Platforms: the landing place, the market, the drying nets, the hall and the infirmary.
        Deck.Floor(new(-11, -18.4f), new(8, -9), FloorHeight),
        Deck.Floor(new(-11, -3.6f), new(-1.4f, 4), FloorHeight),
        Deck.Floor(new(2.6f, 1.8f), new(10.8f, 8.6f), FloorHeight),
        Deck.Floor(new(-9, 11.4f), new(9, 25), FloorHeight),
        Deck.Floor(new(9.4f, -6.8f), new(14.6f, -1.2f), FloorHeight),
        // Jetties that are wide enough for a squad.
        new(new(Gateway.X, -9.3f), new(Gateway.X, -3.3f), 2) { Level = FloorHeight },
        new(new(-1.8f, 1), new(3.4f, 4.4f), 2) { Level = FloorHeight },
        new(new(4.8f, 8.2f), new(1.6f, 12), 2) { Level = FloorHeight },
        // Jetties that are only wide enough for the hero.
        new(new(6.4f, -9.3f), new(9.9f, -6), 0.85f) { Level = FloorHeight },
        new(new(11, -1.6f), new(9.4f, 2.2f), 0.85f) { Level = FloorHeight },
        new(new(-10.6f, -0.6f), new(-13.8f, -3.2f), 0.85f) { Level = FloorHeight },
        new(new(-13.6f, -2.6f), new(-13.6f, -9.4f), 0.85f) { Level = FloorHeight },
    ];

    /// <summary>
    /// Chains refers to these by index, so add new lamps at the end. Inserting or sorting would
    /// hang the lanterns between the wrong posts. Lamp 7, at (3.2, 8), stands alone without a
    /// chain.
    /// </summary>
    private static readonly Vector2[] Lamps =
    [
        new(-10.4f, -9.6f), new(7.4f, -9.6f), new(-10.4f, -17.6f), new(7.4f, -17.6f), new(-3.4f, -9.6f),
        new(-1.9f, -3), new(-10.5f, 3.5f), new(3.2f, 8), new(10.2f, 2.4f), new(-8.4f, 12), new(8.4f, 12), new(9.9f, -1.7f),
    ];

    /// <summary>
    /// Pairs of lamps with lanterns between them. The chains run from south to north beside the path, as they would hide
    /// fights if they crossed it.
    /// </summary>
    private static readonly (int From, int To)[] Chains =
        [(2, 0), (0, 6), (6, 9), (3, 1), (1, 11), (11, 8), (8, 10), (4, 5)];

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.9f, 0.9f, -0.4f),
        Sun = Color.Hex("#C0D0FF"),
        SkyLight = Color.Hex("#848CF0"),
        GroundLight = Color.Hex("#DC9078"),
        Shade = Color.Hex("#3834B0"),
        Fog = Color.Hex("#D47C98"),
        Lamps = Color.Hex("#D89868"),
        FogStart = 14,
        FogEnd = 130,
        SkyTop = Color.Hex("#2A2E7C"),
        SkyRise = 0.12f,
        Shallow = Color.Hex("#38A4B0"),
        Deep = Color.Hex("#1C4484"),
        Foam = Color.Hex("#8CC8D8"),
    };

    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#3F8478"), Color.Hex("#C8A070"));

    /// <summary>
    /// In the water south of the landing place, whose edge is at -18.4. The x also places the
    /// landing stage and its deck.
    /// </summary>
    public override Vector2 Landing => new(-2, -21);

    /// <summary>
    /// All three positions are on the landing platform, as is the ballista, so the player's side
    /// starts south of the gate.
    /// </summary>
    public override SquadPositions SquadPositions => new(new(-6, -14.9f), new(0.4f, -15.4f), new(-8.8f, -11.6f));

    public override Vector2 Ballista => new(4.6f, -11.4f);

    public override Color GoodsTint => Color.Hex("#A0B0E0");

    public override Vector2 Gate => new(0, 12.95f);

    public override Mesh KeepModel => Once("Tiered hall", LanternKeeps.TieredHall);

    /// <summary>
    /// The lights of the hall are a model of their own because they need a glowing material. They
    /// are listed here too, or the hall would be dark from afar.
    /// </summary>
    public override IReadOnlyList<Mesh> DistantModels => [KeepModel, LanternKeeps.Lights];

    /// <summary>
    /// Takes only the first deck of the pier, as the landing platform carries on from there. The
    /// lamp light at (2, -4) belongs to the willow that AddHuts puts at the same place, so move
    /// both together.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#4E8C6C"),
        DarkGrass = Color.Hex("#3C7464"),
        Path = Color.Hex("#B08C78"),
        Sand = Color.Hex("#C8A88C"),
        Rock = Color.Hex("#6C6488"),
        SeaBed = Color.Hex("#2C7C88"),
        SandWidth = 0.9f,
        Seed = 13,
        Decks = [Piers.Decks(Landing.X, -18.2f)[0], .. Floors],
        Lights = [Lights.Lamp(new(2, -4))],
        Covers =
        [
            new(Grass(Color.Hex("#2C6458"), Color.Hex("#8CC48C"), 0.55f, 7, 40), Ground.Grass, 9),
            new(Reeds(Color.Hex("#3C7060"), Color.Hex("#A8C890"), 1.1f), Ground.Sand, 5),
        ],
    });

    protected override void Furnish(IslandBuilder level)
    {
        // The middle of each chain, halfway between its two lamps. Chain (2, 0) joins (-10.4,
        // -17.6) and (-10.4, -9.6), which gives (-10.4, -13.6).
        var chainCentres = Chains.Select(static chain => (Lamps[chain.From] + Lamps[chain.To]) / 2);
        level.AddJetties(Floors, [.. Lamps, .. chainCentres, Muster]);
        // Has to be at the same place as the pier deck in CreateLandscape, or units would walk
        // beside the visible planks.
        level.Put(Props.LandingStage, Landing.X, -18.2f, 180, onSea: true);
        level.MoorShip(Fleet.Longship, 4, -21.6f, -10);
        HangLanterns(level);
        Defend(level);
        AddHuts(level);
        level.AddHarvestables("Shoal", (-2, -7.4f), (-12.8f, -13));
        level.AddChest(9.8f, 7.6f);
        level.AddPaperLamps(new(0, -7), new(5, -1), new(-14, 8), new(14, -14), new(-15, -14));
        level.AddToWholeIsland(WildEffects.Fireflies, 1);
    }

    private static void HangLanterns(IslandBuilder level)
    {
        foreach (var lamp in Lamps)
        {
            // Multiplying x by 31 gives the posts different angles without a random number, so
            // they look the same on every visit. Lamps with the same x, such as 0 and 2, are
            // turned alike.
            var post = level.Put(Village.Post, lamp.X, lamp.Y, lamp.X * 31, material: new Material { Emission = 0.5f });
            level.AddGlow(new Vector3(lamp.X, FloorHeight + 2.4f, lamp.Y),
                new Halo(2, 2, Color.Hex("#FFB45A").WithAlpha(0.4f)) { Flicker = 0.08f, CameraOffset = 0.4f }, post);
        }

        for (var i = 0; i < Chains.Length; i++)
        {
            // The two positions are declared inside the loop, so each lambda captures its own
            // pair.
            var from = Lamps[Chains[i].From];
            var to = Lamps[Chains[i].To];

            // The lambda below needs its own copy of the number.
            var seed = i;

            // Heights are measured from the water. The lanterns hang high enough that they don't hide fights.
            var lanterns = Once($"Lanterns {i}", () => Village.Chain(from, to, seed).Up(FloorHeight + 3.15f), Finish.Bright);
            // The chain is built from the coordinates of its lamps, so the model belongs at the
            // origin. Any other place would shift it away from its posts.
            level.Put(lanterns, 0, 0, material: Surfaces.Glowing, onSea: true);
        }
    }

    private static void Defend(IslandBuilder level)
    {
        level.Put(LanternKeeps.Arch, Gateway.X, Gateway.Y, 180);
        // Lies on the narrow jetty from the landing place to the infirmary: at x = 7.8, that jetty
        // is at about -8. It is created before the barrier because the barrier takes it as an
        // argument.
        var blockade = level.AddBlockade(7.8f, -8, 134, 0.6f);
        level.AddBarrier(Barriers.Barricade, Gateway.X, Gateway.Y, 180, health: 220, others: blockade);
        // The camp is kept because AddInfirmary needs it, so the market has to be filled first.
        var marketCamp = level.AddCamp(-5.6f, -0.4f, "RRRH");
        level.AddInfirmary(Marsh.Infirmary, Infirmary.X, Infirmary.Y, 190, marketCamp, 0.8f, new(-0.6f, -2.5f));
        level.AddCamp(10.6f, -5.4f, "D");
        level.AddTent(1, -9, 1.6f, 150, 0.9f);

        // On the platform with the drying nets, which squads cross on their way from the market to
        // the hall.
        level.AddCamp(6.4f, 4.8f, "RRRBHH");
        level.AddTreasure(Treasure, Treasure + new Vector2(0, -1.6f));

        level.AddStandards((-4.6f, 14), (4.6f, 14));
        level.AddBrazier(-3.3f, 12.8f);
        level.AddBrazier(3.3f, 12.8f);
        level.AddWeaponStand(-6.8f, 11.6f);
        level.AddCamp(0, 13, "RRRRHHB");
        // The lights are placed on their own and then become a child of the keep. Keeping their
        // world place means that their position, turn and scale stay as given here, whatever those
        // of the keep are.
        var lights = level.Put(LanternKeeps.Lights, 0, 19.6f, 180, 0.95f, material: Surfaces.Glowing);
        var keep = level.AddKeep(0, 19.6f);
        lights.SetParent(keep, keepWorldPlace: true);
    }

    private static void AddHuts(IslandBuilder level)
    {
        ReadOnlySpan<(float X, float Z, float Turn)> huts =
        [
            (-14.4f, 2.6f, 130), (-13.4f, 8.4f, 160), (-7.6f, 7.4f, 185), (13.8f, 5.4f, 220), (12.8f, 11.4f, 200),
            (13.4f, -15, 240), (-17.6f, -12.6f, 120), (16.6f, -1, 230),
        ];
        // Chooses the model of the hut and also its lights. Both calls need the same number, or
        // the lights wouldn't fit the windows.
        var number = 0;
        foreach (var (x, z, turn) in huts)
        {
            var hut = level.Put(Village.Hut(number), x, z, turn, onSea: true);
            LevelBuilder.AddLights(hut, Village.HutLights(number));
            // The reflection lies on the water 2.8 south of the hut and slightly to its west. For
            // the first hut, at (-14.4, 2.6), that is (-15, -0.2).
            level.AddWaterLight(x - 0.6f, z - 2.8f, 3.4f, 2.6f, "#FFA24A", strength: 0.4f, shine: 0.5f);
            number++;
        }

        var bark = Color.Hex("#6C4C5C");
        var willowModel = Once("Lantern willow", () => Willow(LeafLow, LeafHigh, Color.Hex("#A8E0B0"), bark, 3, 2.6f, 1.9f));
        var willow = level.Put(willowModel, 2, -4, material: Surfaces.Leafy);
        LevelBuilder.AddLights(willow, Once("Willow lanterns", WillowLanterns, Finish.Bright));

        level.Scatter(Several(2, "Night palm", i => Palm(LeafLow, LeafHigh, bark, i + 1)), 1.1f, Surfaces.Leafy,
            (-17.4f, -3.4f), (-17, -5.4f), (17.4f, -7.4f), (17, -9), (-17, 14), (16.4f, 16.6f));
        level.Put(Fleet.Rowboat(0), 4.4f, -7.6f, 70, 1.1f, 0.1f, onSea: true);
        level.Put(Fleet.Rowboat(1), -9.4f, -7.2f, 20, 1.1f, 0.1f, onSea: true);
        level.Put(Parts.Crates, 6.6f, -12.6f, 20);
        level.Put(CampGear.Stores, 8.8f, 4.4f, 220, 0.9f);
        level.Put(Once("Drying nets", OldHarbour.Nets), -9.6f, -15.6f, 96);
    }

    /// <summary>Returns lanterns in a circle, at different heights.</summary>
    private static Shape WillowLanterns() =>
    [
        .. Enumerable.Range(0, 14).Select(static i =>
            Village.Paper(i).At(0, 2.9f - 0.55f * (i % 3), 1.55f + 0.2f * (i % 2)).Turn(i * 360 / 14f)),
    ];
}
