/*
 * Builds a volcanic island where two trenches of lava, Stream and Moat, cross the way to the keep,
 * each with a bridge. The static tables are shared: trenches, cracks, hill and plant positions
 * shape the ground in CreateLandscape and are read again when Furnish and its helpers place lava,
 * fissures, rocks and trees. On the second visit, the landscape adds a narrow deck over the
 * stream, and AddCrustPath reserves the way to it before the loose rocks are placed, since those
 * are skipped on reserved ground. Bridges and pier are each entered twice, as a surface and as a
 * model.
 */
using Content.Effects;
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

/// <summary>Black rock and red trees at dusk. Two streams of lava cross the path, and the raiders have a forge.</summary>
internal sealed class EmberCove() : Island("island_06")
{
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,,~~~~~~~~~~~~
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
        ~~~~~~~~,,,,,,,==,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,===,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,==,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,===,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,==,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,===,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,~~~~~~~~~~
        ~~~~~~~~~~.....==,,,~~~~~~~~~~~~
        ~~~~~~~~~~....~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Position of the gate in the wall of stakes.</summary>
    private static readonly Vector2 Gateway = new(-2.2f, -3.4f);

    /// <summary>
    /// The stake walls in Defend leave a gap of 4.1 units to either side of this point, from x -6.3
    /// to 1.9. They have fixed positions, so they have to be changed along with it.
    /// </summary>
    private static readonly Color RockLow = CraterKeeps.Low;
    private static readonly Color RockHigh = CraterKeeps.High;
    private static readonly Color Ash = CraterKeeps.Ash;
    private static readonly Color LeafLow = Color.Hex("#A8262E");
    private static readonly Color GrassLow = Color.Hex("#8E2A36");

    /// <summary>
    /// On the path at x = 0, the foot of the hill is at z 16.5 - 10.1 = 6.4 and its top begins at
    /// 7.5. That is steep, 2.2 up in 1.1, so the path needs the ramp. The steps and the rocks
    /// beside them in Defend and Furnish are placed to fit it.
    /// </summary>
    private static readonly Hill KeepHill = new(0, 16.5f, Top: 9, Foot: 10.1f, Height: 2.2f)
    {
        Wobble = 0.6f,
        Ramps = [new(1.9f, 4.6f)],
    };

    /// <summary>The lava in front of the gate.</summary>
    private static readonly Trench Stream = new([new(-17, -3.4f), new(-12, -5.6f), new(-7.4f, -7.4f), new(-2, -8.2f),
        new(3, -8.4f), new(7.5f, -10), new(10.6f, -12), new(12, -14.4f), new(12.8f, -17)], 1.05f, 0.85f);

    /// <summary>On the second visit, the lava has a crust there that the hero can cross.</summary>
    private static readonly (Vector2 From, Vector2 To) LavaCrust = (new(8.4f, -13.5f), new(11.1f, -9.4f));

    /// <summary>The lava in front of the keep.</summary>
    private static readonly Trench Moat = new([new(-10.5f, 17), new(-7.8f, 14.6f), new(-4, 13.5f), new(0, 13.2f),
        new(4, 13.5f), new(7.8f, 14.6f), new(10.5f, 17)], 1.05f, 0.85f);

    /// <summary>Glowing cracks in the ground, from the stream to the beach.</summary>
    private static readonly (Vector2 From, Vector2 To)[] Cracks =
    [
        (new(-4.4f, -9), new(-8.4f, -15.2f)), (new(3.6f, -9.6f), new(3.2f, -14.8f)),
        (new(-12.6f, -6.6f), new(-13.6f, -11.4f)),
    ];

    /// <summary>
    /// Read by Plant and by GetLeafDensity, as are the trees below, so that fallen leaves lie
    /// wherever something grows. A plant added directly in Plant gets no leaves around it.
    /// </summary>
    private static readonly (float X, float Z)[] ShrubPositions =
    [
        (-10.9f, -17.6f), (-9.6f, -18.5f), (9.6f, -13.9f), (-8.3f, -1.1f), (-5.4f, 7.2f), (7.3f, 8.5f),
        (-8.8f, 9.4f), (9, 10.2f),
    ];

    private static readonly (float X, float Z)[] TreePositions =
    [
        (-14.8f, -8), (-7.4f, -9.6f), (12.2f, -6.4f), (13.6f, 1.4f), (-13, 3.6f),
        (-14.6f, 6), (13.4f, 5), (14.2f, 8.4f), (-13.4f, 10), (-8.9f, 11), (9, 10.9f),
    ];

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.8f, -0.4f),
        Sun = Color.Hex("#FFD6B4"),
        SkyLight = Color.Hex("#BEB0FC"),
        GroundLight = Color.Hex("#E09480"),
        Shade = Color.Hex("#6448D4"),
        Fog = Color.Hex("#E0949C"),
        Lamps = Color.Hex("#A07454"),
        FogStart = 16,
        FogEnd = 140,
        SkyTop = Color.Hex("#6C5CB8"),
        Shallow = Color.Hex("#6E94E4"),
        Deep = Color.Hex("#3D3FA6"),
        Foam = Color.Hex("#FFDCD2"),
    };

    /// <summary>
    /// Once Season is set, the landscape gets the deck over the lava, while the changed defences
    /// depend on level.IsSecondVisit.
    /// </summary>
    protected override Season? SecondSeason => Seasons.Ash;

    public override Vector2 Landing => new(0, -21);

    public override Vector2 Muster => new(0, -13.9f);

    /// <summary>
    /// Names all three places itself, without the usual arrangement beside a point.
    /// </summary>
    public override SquadPositions SquadPositions => new(new(-4, -14.4f), new(-7.5f, -13.2f), new(-2.6f, -10.9f));

    public override Vector2 Ballista => new(3.2f, -11.7f);

    public override Color GoodsTint => Color.Hex("#8A70C4");

    public override Vector2 Gate => new(0, 13);

    public override Mesh KeepModel => Once("Crater keep", CraterKeeps.CraterKeep);

    /// <summary>
    /// The two bridge decks repeat the positions of the spans in Defend, and the pier's deck that
    /// of AddPier. The deck over the crust exists only on the second visit; on the first there is
    /// no surface there. Each crack gets its light halfway along: the one from (-4.4, -9) to (-8.4,
    /// -15.2) is lit at (-6.4, -12.1).
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#9478A6"),
        DarkGrass = Color.Hex("#7A6298"),
        PathWobble = 0.24f,
        Yards = [LevelGround(Gateway)],
        Path = Color.Hex("#DDBDC0"),
        Sand = Color.Hex("#6B649C"),
        Rock = Color.Hex("#51446C"),
        SeaBed = Color.Hex("#4F5CB4"),
        Seed = 9,
        // Where the hero stands at the training camp and at the forge.
        FreeAreas = [.. SignAreas, new Vector3(-11, -15, 1.7f), new Vector3(6.6f, -15.4f, 1.7f)],
        Decks =
        [
            .. Piers.Decks(0, -17.4f), BridgeDeck(-1.2f, -8.3f), BridgeDeck(0, 13.2f),
            .. Season is null ? [] : new[] { new Deck(LavaCrust.From, LavaCrust.To, 0.95f) },
        ],
        Trenches = [Stream, Moat],
        Lights =
        [
            Lights.Dark(-9, -14.4f, 7, 0.3f), Lights.Dark(7.6f, -15, 6, 0.3f),
            .. Cracks.Select(static line => LavaBeds.Warm((line.From + line.To) / 2, 2.4f, 0.6f)),
            LavaBeds.Warm(new(-10.6f, -13.9f), 2.6f, 0.6f),
            .. LavaBeds.GetLights(Stream), .. LavaBeds.GetLights(Moat),
        ],
        Covers =
        [
            new(Grass(GrassLow, Color.Hex("#FF9A52"), 0.42f, 6, 36), Ground.Grass, 4.5f) { Probability = GetDensityBeyondStream },
            GroundCovers.AtEdges(Grass(GrassLow, Color.Hex("#FFB06A"), 0.6f, 8, 44), 6, 0),
            LeafCover(Ground.Grass), LeafCover(Ground.Sand),
            new(Bed(Color.Hex("#FFD36A"), Color.Hex("#FF7A3C"), GrassLow, 8, 1.1f), Ground.Grass, 0.35f)
                { Probability = GetDensityBeyondStream },
            new(Crack(), Ground.Grass, 0.5f) { Probability = GetDensityBeyondStream },
            new(Pebbles(RockLow, RockHigh), Ground.Grass, 1.4f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 2),
            .. GroundCovers.Slabs("#B79A9A", "#A88C90"),
        ],
    }, KeepHill);

    /// <summary>Returns fallen leaves, which lie around the trees. A few of them are on the beach.</summary>
    private static GroundCover LeafCover(Ground ground) =>
        new(FallenLeaves(Color.Hex("#E8492E"), Color.Hex("#FF9A3C"), Color.Hex("#B52C34")), ground, 9)
        {
            // The amount of 9 is only an upper limit; the density decides where leaves really lie,
            // and the same rule serves both grass and sand.
            Probability = static (_, point) => GetLeafDensity(point),
            SizeVariation = 0.5f,
        };

    /// <summary>
    /// Returns 0.9 near a plant, 0.09 elsewhere on the beach and 0 on the rest of the island. For
    /// example, (-14, -9) is 0.7 from the shifted middle of the tree at (-14.8, -8) and gets 0.9,
    /// (0, -15) gets 0.09, and (0, 0) gets 0.
    /// </summary>
    private static float GetLeafDensity(Vector2 point)
    {
        // The patch of leaves has a radius of 2.1, and its middle is shifted by 0.4 on both axes,
        // so it doesn't lie evenly around the trunk. This runs through the plants for each point
        // asked about, and stops at the first that is near enough.
        var isBelowPlant = TreePositions.Concat(ShrubPositions)
            .Any(plant => Vector2.Distance(new Vector2(plant.X + 0.4f, plant.Z - 0.4f), point) < 2.1f);
        if (isBelowPlant)
            return 0.9f;

        // Judged by z alone, not by the kind of ground, so grass in front of this line counts as
        // beach too. The test comes second because leaves under a plant on the beach should stay
        // dense.
        var isBeach = point.Y < -8;
        return isBeach ? 0.09f : 0;
    }

    /// <summary>
    /// Returns the density of plants that only grow beyond the stream. In front of it, the plain ground makes the path and
    /// the bones stand out.
    /// </summary>
    private static float GetDensityBeyondStream(Landscape land, Vector2 point) => point.Y > -7 ? 0.6f : 0;

    /// <summary>Returns the walkable surface of a <see cref="Palisades.Span"/>.</summary>
    private static Deck BridgeDeck(float x, float z) => new(new(x, z - 2.6f), new(x, z + 2.6f), 1.7f) { Rise = 0.5f };

    protected override void Furnish(IslandBuilder level)
    {
        // The 4 has to match the index in the loop below. The same shapes serve the hill, the
        // ramp, the stream and the rocks in the sea.
        var crags = Several(4, "Ember crag", static i => Crag(2.9f, RockLow, RockHigh, Ash, i + 23));
        level.AddLava(Stream);
        level.AddLava(Moat);
        level.AddRocksAroundHill(KeepHill, crags, 0.68f, 1);
        // Places rocks on both sides of the rise to the keep. The line from z 3.4 to 7.9 covers
        // the slope of KeepHill on the path, so it depends on the hill's middle and size.
        level.AddRocksAlongRamp(crags, new(0, 3.4f), new(0, 7.9f), 2.85f, 0.46f);
        // Must come before the rocks beside the stream: they ask IsKeptFree, which only knows what
        // has been reserved so far. If it came later, a rock could stand in the hero's way over
        // the lava.
        if (level.IsSecondVisit)
            AddCrustPath(level);

        // Rocks beside the stream.
        ReadOnlySpan<(float X, float Z, float Size)> rocks =
        [
            (-13.6f, -6.6f, 0.8f), (-11.4f, -4.6f, 0.6f), (-6.2f, -6.2f, 0.45f), (5.6f, -7.2f, 0.5f),
            (9.8f, -8.6f, 0.7f), (12.8f, -10.4f, 0.8f), (-14.6f, -2, 0.9f),
        ];
        foreach (var (x, z, size) in rocks)
        {
            // The cast applies to the absolute value before the remainder is taken: -13.6 becomes
            // 13, and 13 % 4 = 1. Abs keeps the index from being negative. The turn also comes
            // from x, so the rocks look mixed but are the same each time.
            if (!level.IsKeptFree(new(x, z)))
                level.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 50, size, -0.25f);
        }

        level.AddSkerries(crags, -0.4f, (-15.6f, -14, 1.3f), (-13, -17.6f, 0.8f), (14.4f, -17, 1.1f), (17.4f, -10, 1));
        // The free areas in the landscape keep the ground clear in front of both buildings. The
        // lit windows further down belong to the barracks at x -10.6, 1.1 units to either side,
        // and have to be moved along with it.
        level.AddTrainingCamp(["SoldierMilitia4", "SoldierMilitia5"], 3, new(-10.6f, -11.4f), forge: new(6.6f, -12.6f));
        Defend(level);
        AddCrater(level);
        Plant(level);

        // Steam rises where the stream ends, close to its last point at (12.8, -17). The embers
        // below drift over the two places where the path crosses lava.
        level.AddEffect(WildEffects.Steam, 12.6f, 0.2f, -15.8f);
        level.AddEffect(WildEffects.EmberDrift, 0, 0.8f, -9);
        level.AddEffect(WildEffects.EmberDrift, 0, 0.8f, 13);

        // Reads the same table as the lights in the landscape, so a crack and its glow stay
        // together.
        foreach (var (from, to) in Cracks)
            level.AddFissure(from, to);

        // Lit windows of the barracks.
        level.AddLitWindow(-11.7f, -12.94f, 0.7f);
        level.AddLitWindow(-9.5f, -12.94f, 0.7f);

        var bones = Once("Great bones", Beasts.Bones);
        level.Put(bones, -12.6f, 5.4f, 24, 1.1f);
        level.Put(bones, -5.8f, -17.7f, 8, 0.7f);
        level.AddHarvestables("Rock", (9.9f, -15.6f), (-5.2f, -10));
        level.AddChest(13, -1.9f);
        level.AddPier(0, -17.4f);
        level.MoorShip(Fleet.Longship, 5.2f, -20.2f, -10);
    }

    /// <summary>
    /// Adds what guards the way from the first bridge to the second. The layout is the same on both
    /// visits; most camps only change their raiders through onSecondVisit, and the blocked gate
    /// comes from AddCrustPath.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        // Both streams can only be crossed on a guarded bridge.
        level.Put(Palisades.Span, -1.2f, -8.3f, 0, 1, -0.7f);
        level.AddCamp(-1.2f, -7.6f, "B", onSecondVisit: "BRR");
        level.AddGate(Gates.Furnaces, Gateway);
        level.AddStakeWall(new(-6.3f, -3.4f), new(-10.2f, -2.2f), new(-14, 0));
        level.AddStakeWall(new(1.9f, -3.4f), new(5, -3.2f));
        // Leaves an opening of 6.6 units after the wall before it, from x 5 to 11.6. The forge
        // stands in its middle, at x 8.3, so moving the forge opens the line of defence.
        level.AddStakeWall(new(11.6f, -3), new(15, -1.4f));
        level.AddStandards((-6.4f, -5), (2.6f, -5), (-4.3f, 10.3f), (4.3f, 10.3f));
        level.AddBrazier(-4.3f, -5.6f);
        level.AddBrazier(1.1f, -5.4f);
        level.AddCamp(-2.2f, -0.6f, "RH", onSecondVisit: "RRRHH");
        level.AddWeaponStand(-5.6f, 0.6f);

        var forge = level.Put(CampGear.Forge, 8.3f, -3.6f, 180, 1.1f);
        // Smoke and sparks share one point, 1.2 units east of the forge's middle and 0.7 behind
        // it. These are world positions, so they stay behind if the forge is moved. The copies
        // made by with leave the shared effects unchanged.
        level.AddEffect(WildEffects.Smoulder with { Rate = 4 }, 9.5f, 4.5f, -2.9f);
        level.AddEffect(WildEffects.Embers with { Rate = 22, Speed = (1.4f, 2.6f) }, 9.5f, 4.4f, -2.9f);
        level.AddFire(9.5f, -4.7f, 0.3f, 0.9f, on: forge);
        level.AddArmoury(0, -7.8f, 2.8f, 150, 1.1f);
        level.AddTent(1, 6.6f, 2.8f, 210);
        level.AddCampfire(5, 5.4f);
        level.AddCamp(3.7f, 0.5f, "RRH", onSecondVisit: "RRRHH");
        level.Put(CampGear.Rack, 9.4f, 0.8f, 200);
        level.Put(CampGear.Stores, -10.4f, 0.4f, 160);

        level.AddSteps(0, 3, 5, 0.85f);
        // Has to match the second BridgeDeck in CreateLandscape, which carries whoever crosses. It
        // lies on the middle point of Moat.
        level.Put(Palisades.Span, 0, 13.2f, 0, 1, -0.7f);
        level.AddBrazier(-3.1f, 11.3f);
        level.AddBrazier(3.1f, 11.3f);
        level.AddCamp(0, 12.2f, "BRRRHH", onSecondVisit: "BBRRR");

        // There is no space for more raiders beside the bridge.
        if (level.IsSecondVisit)
            level.AddCamp(0, 8.4f, "RHH");
    }

    /// <summary>
    /// Adds the second visit's path over the lava. The gate is blocked, and the hero crosses the stream beside it to a
    /// treasure and its guard.
    /// </summary>
    private static void AddCrustPath(IslandBuilder level)
    {
        var treasure = new Vector2(12, -7.6f);
        // Reserves the crossing, the treasure and the ground beyond it as far as (13.4, -3.4), so
        // the way stays clear after the lava too.
        level.KeepFree(2.4f, LavaCrust.From, LavaCrust.To, treasure, new(13.4f, -3.4f));
        level.AddCrustWay(LavaCrust.From, LavaCrust.To);
        level.AddTreasure(treasure, treasure + new Vector2(1.5f, -0.5f));
        // The middle of the crust, (9.75, -11.45), lies on the centre line of the stream, so the
        // blockade stands above the lava. The angle of 213 is 180 plus the 33 degrees by which the
        // crossing leans to the east, which turns the blockade towards the hero. It is a fixed
        // number and has to be worked out again if LavaCrust changes.
        var middle = (LavaCrust.From + LavaCrust.To) / 2;
        var blockade = level.AddBlockade(middle.X, middle.Y, 213, 0.7f);
        // Only the second visit puts a barricade in this gate; on the first, Defend adds the gate
        // without one. It takes the blockade as an argument, so the blockade has to exist by then.
        level.AddBarrier(Barriers.Barricade, Gateway.X, Gateway.Y - 0.2f, 180, health: 200, others: blockade);
        level.AddCamp(7.4f, -6.4f, "D");
    }

    private static void AddCrater(IslandBuilder level)
    {
        var glow = level.Put(Once("Crater glow", CraterKeeps.CraterGlow, Finish.Bright), 0, 20, 180, 0.95f,
            material: Surfaces.Glowing);
        var keep = level.AddKeep(0, 20);
        // Ties the glow to the keep, so that it follows whatever happens to it, without moving it
        // now. The keep has to be created first. The halo below is in turn given the glow, while
        // the smoke and embers keep positions of their own.
        glow.SetParent(keep, keepWorldPlace: true);
        level.AddGlow(new Vector3(0, 7.3f, 20),
            new Halo(3.6f, 3.6f, Color.Hex("#FF8A3C").WithAlpha(0.45f)) { Flicker = 0.1f, LiesFlat = true }, glow);
        level.AddEffect(WildEffects.Smoulder with { Rate = 5, Area = new Vector3(0.8f, 0, 0.8f) }, 0.4f, 4.6f, 20.9f);

        // Changes a copy, so the sparks of the forge, which start from the same effect, keep their
        // own rate and speed.
        var embers = WildEffects.Embers with
        {
            Rate = 50,
            Speed = (1.8f, 3.6f),
            Area = new Vector3(1, 0, 1),
            Size = (0.1f, 0.24f),
        };
        level.AddEffect(embers, 0, 4.2f, 20);
    }

    private static void Plant(IslandBuilder level)
    {
        var stones = Several(3, "Ember boulders", static i => Boulders(1, RockLow, RockHigh, Ash, i + 22));
        // The two trees differ in leaf colour, seed and the value 1.8 + 0.3 * i, which gives 1.8
        // and 2.1.
        var trees = Several(2, "Ember tree", static i => Tree(LeafLow, Color.Hex(i == 0 ? "#FF8A3C" : "#FF6A3C"),
            Color.Hex("#4A3440"), i, 1.8f + 0.3f * i, 0.25f));
        var deadTree = Once("Ember dead tree", static () => DeadTree(Color.Hex("#4A3848"), 1, 0.95f));
        var bush = Once("Ember bush", static () => Bush(LeafLow, Color.Hex("#FF7A42"), 2, Color.Hex("#FFD36A")));

        // Trees that are covered in ash have no leaves.
        level.Scatter(level.IsSecondVisit ? [deadTree] : trees, 1.15f, ["#FFFFFF", "#FFC4B4", "#FFD0D0"], Surfaces.Leafy,
            TreePositions);
        level.Scatter([deadTree], 1, (-11.6f, 1), (10.4f, 8), (-10.4f, 6.8f));
        level.Scatter(stones, 1, (-6.4f, 5.2f), (8.8f, 6), (12, -0.4f));
        // Takes the shared table, while the dead trees and boulders above have positions of their
        // own and so get no patch of leaves.
        level.Scatter([bush], 1, ShrubPositions);
    }
}
