/*
 * Describes one volcanic island in two stages: CreateLandscape shapes the ground from the map and
 * the static shapes, and Furnish then sets lava, raiders, rocks and effects on it. PointOnRoad
 * ties the stages together, because the road, the path over it, the gate and the stones at its
 * edge take their positions from it. The lava trenches are shared too: they are cut and lit with
 * the landscape and filled while furnishing. Ground positions are Vector2 values whose Y is the
 * world's Z, with x growing to the east and z to the north.
 */
using Content.Effects;
using Content.Levels;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;

namespace Content.Islands;

/// <summary>A black volcano. The road winds up around it to a hall at the crater.</summary>
internal sealed class CraterRim() : Island("island_16")
{
    /// <summary>
    /// The map has 28 rows of 32 characters, and a changed row has to keep that width. The closing
    /// quotes set the margin that is cut from each row, so no row may be indented less than they
    /// are.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~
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
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~~~~~~~~~,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Height above the sea at the start of the road, in world units.</summary>
    private const float RoadStartHeight = 0.85f;

    /// <summary>Height that the road climbs, in world units.</summary>
    private const float RoadRise = 3.8f;

    /// <summary>Start of the road around the mountain, in degrees from the south towards the east.</summary>
    private const float StartAngle = -16;

    /// <summary>End of the road around the mountain, in degrees from the south towards the east.</summary>
    private const float EndAngle = 98;

    /// <summary>
    /// Shared by the free area in CreateLandscape and by AddKeep, so the keep and the ground kept
    /// clear for it move together. The path ends two units south of it, at z 13.6, and has to be
    /// moved by hand.
    /// </summary>
    private static readonly Vector2 Keep = new(0, 15.6f);

    private static readonly Color RockLow = Obsidian.Low;
    private static readonly Color RockHigh = Obsidian.High;

    /// <summary>
    /// The height is RoadRise, so the hill and its road climb by the same amount. PointOnRoad reads
    /// this field while Road is being set, and static fields are set in the order of the text, so
    /// it must stay above Road.
    /// </summary>
    private static readonly Hill Mountain = new(0, 7.1f, Top: 9, Foot: 13.5f, RoadRise) { Wobble = 0.35f };

    /// <summary>
    /// Twenty points with a divisor of 19 include both ends of the road. The 114 degrees between
    /// StartAngle and EndAngle are thus cut into steps of 6 degrees.
    /// </summary>
    private static readonly Vector3[] Road = [.. Enumerable.Range(0, 20).Select(static i => PointOnRoad(i / 19f))];

    /// <summary>A ledge in the slope, with a treasure.</summary>
    private static readonly Vector3[] Ledge = [new(-9.2f, 2.2f, -0.2f), new(-10.9f, 2.2f, 2.8f)];

    /// <summary>Path up to the ledge, only wide enough for the hero.</summary>
    private static readonly Vector3[] GoatPath = [new(-8.4f, 0.8f, -7.4f), new(-9.3f, 1.1f, -4), new(-9.4f, 2.2f, -0.8f)];

    /// <summary>
    /// Crater and LavaFall are built from this value, so it has to stay above them.
    /// </summary>
    private static readonly Vector2 CraterCentre = new(0.6f, 2.2f);

    /// <summary>
    /// A trench follows a line, and two points only 0.1 apart make that line so short that the
    /// result is a nearly round pit.
    /// </summary>
    private static readonly Trench Crater = new([CraterCentre, CraterCentre + new Vector2(0, 0.1f)], 2.5f, 0.9f);

    /// <summary>
    /// The lava between the crater and the road. It flows below the road and continues as <see cref="Stream"/>.
    /// </summary>
    private static readonly Trench LavaFall =
        new([CraterCentre - new Vector2(0, 1.6f), new(0.9f, -1.4f), new(1.2f, -3.3f)], 1, 0.7f);

    /// <summary>
    /// LavaFall ends at z -3.3 and this begins at z -8.4. The gap is left for the road, whose
    /// middle crosses there at about z -5.9.
    /// </summary>
    private static readonly Trench Stream = new([new(1.6f, -8.4f), new(5, -9.2f), new(9, -8.8f), new(13, -8.8f),
        new(16.6f, -9.6f), new(19.4f, -10.6f)], 1, 0.8f);

    private static readonly (float X, float Z, float Size)[] Needles =
    [
        (-12.4f, -10.4f, 1.7f), (-14, -7, 1), (-10.4f, 7, 1.1f), (-9.4f, 10.2f, 1.3f), (-8.6f, 13.6f, 1.2f),
        (9, 13, 1.3f), (7.8f, 16.2f, 1.1f), (-7.4f, 17, 1), (4, -0.2f, 0.6f), (-2.9f, -0.4f, 0.7f),
        (13.8f, 6.6f, 1), (-14.4f, 4, 1.1f),
    ];

    /// <summary>
    /// The last two rocks flank the lower end of LavaFall: it ends at x 1.2, and they stand 1.3 to
    /// either side of it.
    /// </summary>
    private static readonly (float X, float Z, float Size)[] SlopeRocks =
    [
        (-5.6f, -2.2f, 1.1f), (-3.4f, -3, 0.8f), (-6.8f, 0, 1), (3.6f, -2.2f, 0.9f), (5.4f, -0.8f, 0.8f),
        (-13.4f, 6.6f, 1.3f), (-12.6f, 10.6f, 1.3f), (-10.6f, 14.6f, 1.3f), (12.4f, 11.2f, 1.3f), (11, 15.2f, 1.2f),
        (-12.8f, -1, 0.8f),
        (-0.1f, -3.5f, 0.4f), (2.5f, -3.5f, 0.4f),
    ];

    /// <summary>Glowing cracks in the ground, on the slope and on the beach.</summary>
    private static readonly (Vector2 From, Vector2 To)[] Cracks =
    [
        (new(-1.4f, -1), new(-2.8f, -4)), (new(2.8f, -1.4f), new(3.4f, -3.4f)),
        (new(4.4f, -10), new(2.8f, -13.4f)), (new(13.4f, -10), new(14.4f, -13.6f)),
        (new(-6.4f, -7.4f), new(-10.6f, -11)),
    ];

    private static readonly (float X, float Z)[] Vents = [(-8.6f, -9.6f), (-9.8f, -13), (4.4f, -11), (13, -5.6f)];

    /// <summary>
    /// The sun stands in the west and a little to the south, about 35 degrees above the horizon:
    /// the height is 0.75 over a horizontal length of 1.08.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.75f, -0.4f),
        Sun = Color.Hex("#FFD4AC"),
        SkyLight = Color.Hex("#BCA4F8"),
        GroundLight = Color.Hex("#DC807C"),
        Shade = Color.Hex("#5C34BC"),
        Fog = Color.Hex("#FF9C6C"),
        Lamps = Color.Hex("#B07C58"),
        FogEnd = 140,
        FogStart = 16,
        SkyTop = Color.Hex("#B03C5C"),
        Shallow = Color.Hex("#F08468"),
        Deep = Color.Hex("#6C1C44"),
        Foam = Color.Hex("#FFE4CC"),
    };

    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#4E4260"), Color.Hex("#7A6884"));

    /// <summary>
    /// On the line of the pier, which is at x -4, and 3.6 units south of the point given for it.
    /// </summary>
    public override Vector2 Landing => new(-4, -21);

    public override Color GoodsTint => Color.Hex("#8A6A9C");

    public override Vector2 Gate => new(0, 9.4f);

    public override Mesh KeepModel => Once("Rim keep", RimKeeps.RimKeep);

    /// <param name="fraction">Position along the road, from 0 at the bottom to 1 at the top.</param>
    /// <param name="outwards">Distance from the middle of the road to its outer side, in world units.</param>
    private static Vector3 PointOnRoad(float fraction, float outwards = 0)
    {
        // Angles count from the south towards the east, so the sine gives x and the cosine is
        // subtracted from z. At fraction 0 the angle is -16 degrees, slightly west of south.
        var (sin, cos) = MathF.SinCos(float.Lerp(StartAngle, EndAngle, fraction) * MathF.PI / 180);

        // The mountain gets narrower towards the top.
        var radius = 13.9f - 4.9f * fraction + outwards;
        // Without an offset, fraction 0 gives about (-3.8, 0.85, -6.3), just outside the foot of
        // the mountain. Fraction 1 gives about (8.9, 4.65, 8.4), at radius 9, which is the edge of
        // the top.
        return new Vector3(Mountain.X + sin * radius, RoadStartHeight + RoadRise * fraction, Mountain.Z - cos * radius);
    }

    /// <summary>
    /// Drops the height: the result's Y is the world's Z.
    /// </summary>
    private static Vector2 Flat(Vector3 position) => new(position.X, position.Z);

    /// <summary>
    /// The curved path runs from the pier over the flattened road to the keep, so it follows any
    /// change to the road. The goat path has a path of its own, which ends at the first point of
    /// the ledge. The deck position must match the one that Furnish gives to AddPier.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#6C5E8E"),
        DarkGrass = Color.Hex("#54487A"),
        Path = Color.Hex("#C8A2A4"),
        Sand = Color.Hex("#8C7A9C"),
        Rock = Color.Hex("#483E6A"),
        SeaBed = Color.Hex("#A04460"),
        SandWidth = 1.2f,
        Seed = 16,
        Decks = [.. Piers.Decks(-4, -17.4f)],
        HillRoads = [new HillRoad(1.9f, Road), new HillRoad(2.5f, Ledge), new HillRoad(1, GoatPath)],
        CurvedPaths =
        [
            new CurvedPath(1.8f, [new(-4, -17), new(-4.4f, -12), new(-4.6f, -9), .. Road.Select(Flat), new(5, 10), new(0, 9.6f),
                new(0, 13.6f)]),
            new CurvedPath(0.8f, [.. GoatPath.Select(Flat), Flat(Ledge[0])]),
        ],
        Trenches = [Crater, LavaFall, Stream],
        FreeAreas = [.. SignAreas, new Vector3(Keep, 5)],
        Lights = [.. new[] { Crater, LavaFall, Stream }.SelectMany(LavaBeds.GetLights), LavaBeds.Warm(CraterCentre, 7, 0.8f)],
        Covers =
        [
            new(Grass(Color.Hex("#7A4A5C"), Color.Hex("#FFC48A"), 0.42f, 6, 38), Ground.Grass, 2),
            GroundCovers.AtEdges(Grass(Color.Hex("#8A5060"), Color.Hex("#FFD49A"), 0.55f, 7, 46), 3),
            new(Pebbles(RockLow, RockHigh), Ground.Grass, 2.4f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 2.4f),
            new(Obsidian.Needles(0.55f, 3, 4), Ground.Grass, 0.9f) { SizeVariation = 0.5f },
            new(Obsidian.Needles(0.4f, 5, 3), Ground.Sand, 0.6f) { SizeVariation = 0.5f },
            new(Crack(), Ground.Grass, 0.4f),
            .. GroundCovers.Slabs("#A88490", "#DCB8B0"),
        ],
    }, Mountain);

    protected override void Furnish(IslandBuilder level)
    {
        // The lava uses the same centre and trenches that CreateLandscape cuts, so it lies in the
        // hollows made for it.
        level.AddLavaLake(CraterCentre, 2.8f);
        level.AddLava(LavaFall, isFall: true);
        level.AddLava(Stream);

        level.AddTrainingCamp(["SoldierMilitia5", "SoldierKnight"], 4, new(9.4f, -12.8f), forge: new(4.2f, -13.6f));
        Defend(level);
        Plant(level);
        var embers = WildEffects.Embers with
        {
            Rate = 60,
            Speed = (1.8f, 4),
            Area = new Vector3(1.8f, 0, 1.8f),
            Size = (0.1f, 0.26f),
        };
        // The arguments are x, height and z, so the Y of the centre goes last.
        level.AddEffect(embers, CraterCentre.X, 0.6f, CraterCentre.Y);
        level.AddEffect(WildEffects.Steam, 18.6f, 0.2f, -10.2f);
        level.AddEffect(WildEffects.EmberDrift, 0, 0.8f, -9);

        level.AddHarvestables("Rock", (-11, -5.8f), (-6.4f, -15.6f));
        level.AddChest(-11.6f, 15);
        level.AddPier(-4, -17.4f);
        level.MoorShip(Fleet.Longship, -9.8f, -20.4f, 10);
    }

    /// <summary>
    /// Places the defences roughly in the order in which the hero meets them, from the goat path
    /// and the road up to the keep.
    /// </summary>
    private static void Defend(IslandBuilder level)
    {
        // The gate stands at fraction 0.72, where the road's angle is about 66 degrees. The turn
        // of 24 is the remainder to 90 and sets the grate across the road, so change both
        // together.
        var gate = Once("Obsidian grate", static () => Obsidian.Grate().Turn(24));
        // Stands on the goat path, between its first two points. It is made first because the gate
        // below takes it as one of its others.
        var blockade = level.AddBlockade(-9.1f, -5, 170, 0.7f);
        // The gate is on the eastern side, at about (9.5, 2.9), while its winch is on the western
        // side beyond the ledge. The hero therefore has a reason to take the goat path.
        level.AddIndestructibleGate(gate, Flat(PointOnRoad(0.72f)), winch: new(-12.6f, 5.4f), others: blockade);
        level.AddCamp(-9.4f, 0.8f, "D");
        level.AddTreasure(new(-8, 1), new(-7.8f, -0.6f));

        level.AddCamp(5.8f, -3.2f, "BRR");
        level.AddTower(Palisades.Watchtower, 5.2f, 4, 180, 2.5f, 0.85f);
        level.AddCamp(7, 8.2f, "RRH");
        level.AddCamp(-5.6f, 7.2f, "RRRH");
        level.AddCampfire(-4.4f, 5);
        level.AddArmoury(0, -7, 4.6f, 140);
        level.AddCamp(0, 9.6f, "BRRRRHH");
        level.AddBrazier(-3.1f, 10.6f);
        level.AddBrazier(3.1f, 10.6f);
        // Stands on the stretch of path between the end of the road and the square before the
        // keep.
        level.AddLastBarricade(5.9f, 9.7f, 104);
        level.AddKeep(Keep.X, Keep.Y);
    }

    private static void Plant(IslandBuilder level)
    {
        var needleModels = Several(4, "Needles", static i => Obsidian.Needles(3.2f, i + 2));
        // The whole part of x picks one of the four models: -12.4 gives 12 and so model 0. Without
        // Abs, a negative x could give a negative index. The turn also comes from x, so the result
        // is the same on each run.
        foreach (var (x, z, size) in Needles)
            level.Put(needleModels[(int)MathF.Abs(x) % 4], x, z, x * 50, size, -0.1f);

        // Rocks on the slope, and stones along the outer edge of the road.
        var crags = Several(4, "Rim crag", static i => Crag(2.1f, RockLow, RockHigh, Color.Hex("#8C7494"), i + 16));
        foreach (var (x, z, size) in SlopeRocks)
            level.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 50, size, -0.3f);

        // Starts at 3 to leave the foot of the road open. A stone for 0 would lie at about (-4.5,
        // -8.5), on the path that comes up from the beach.
        for (var i = 3; i < 34; i++)
        {
            // The offset of 2.3 is more than the 1.9 given to the road, which keeps the stones at
            // its rim.
            var position = PointOnRoad(i / 34f, outwards: 2.3f);
            level.Put(crags[i % 4], position.X, position.Z, i * 70, 0.24f + 0.1f * SeededRandom.At(i, 0, 0, 6), -0.2f);
        }

        foreach (var (from, to) in Cracks)
            level.AddFissure(from, to);

        // Each colour of the crystals is moved 80 percent of the way to yellow, so a little of
        // their own shading remains.
        var vent = Once("Sulphur vent",
            static () => Crystals(0.5f, 3).Repaint(static (color, _) => Color.Lerp(color, Color.Hex("#F4E27A"), 0.8f)));
        foreach (var (x, z) in Vents)
        {
            // Each vent gets a faint glow and its own thin steam, with a lower rate and a smaller
            // area set on a copy of the shared effect.
            level.Put(vent, x, z, x * 60, material: new Material { Emission = 0.3f });
            level.AddEffect(WildEffects.Steam with { Rate = 5, Area = new Vector3(0.3f, 0, 0.3f) }, x, 0.4f, z);
        }
    }
}
