/*
 * Builds a level around one round hill and describes most of it in polar coordinates. PointOnHill
 * turns a radius and an angle from the south into a position, and Terraces, Road, the walls, the
 * camps and the trees all depend on HillCentre in this way. CreateLandscape shapes the ground and
 * sows the crops, with GetCropDensity deciding where each grows. Furnish then adds the walls and
 * calls Defend, which follows the road from the first ramp to the mill, and Plant. The angles of
 * the ramps, the road and the defences have to fit each other, as nothing checks them.
 */
using Content.Clips;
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

/// <summary>A round hill with wheat and lavender in late summer. The path turns twice on its way up to the mill.</summary>
internal sealed class MillHill() : Island("island_14")
{
    /// <summary>
    /// The top row is the north and the bottom row the south, so the sand lies near the pier. The
    /// map only gives the outline, and the height comes from Terraces.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,,~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,,~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~..............~~~~~~~~~~
        ~~~~~~~~~~..........~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Height of the ground at the foot of the hill, in world units.</summary>
    private const float FootHeight = 0.8f;

    /// <summary>Height of each terrace above the previous one, in world units.</summary>
    private const float TerraceHeight = 0.5f;

    /// <summary>
    /// Static fields are initialised from top to bottom, and Terraces and Road read this one
    /// through CreateTerrace and PointOnHill. If it stood below them, they would be built around
    /// (0, 0). For the same reason, Radii has to stay above Terraces.
    /// </summary>
    private static readonly Vector2 HillCentre = new(1.5f, 8.6f);

    private static readonly Color Leaf = Color.Hex("#5E8A3E");

    /// <summary>Radii of the terraces, from the bottom to the top.</summary>
    private static readonly float[] Radii = [17.2f, 13.4f, 9.8f];

    /// <summary>Three terraces with fields, each with its own ramp.</summary>
    private static readonly Hill[] Terraces =
        [CreateTerrace(Radii[0], 30), CreateTerrace(Radii[1], -36), CreateTerrace(Radii[2], 42)];

    /// <summary>
    /// Crosses the edge of each terrace at the angle of its ramp: radius 17.2 at 30 degrees, 13.4
    /// at -36 and 9.8 between 41 and 42. In between, it follows the middle of a terrace, at radius
    /// 15.4 and then 11.7. If a ramp angle in Terraces changes, the points beside it have to change
    /// too.
    /// </summary>
    private static readonly CurvedPath Road = new(1.05f, new(-5, -17), new(-5, -13), new(1, -11.6f),
        PointOnHill(19.4f, 24), PointOnHill(18.4f, 30), PointOnHill(16, 30), PointOnHill(15.4f, 20),
        PointOnHill(15.4f, -6), PointOnHill(15.4f, -26), PointOnHill(14.4f, -36), PointOnHill(12.4f, -36),
        PointOnHill(11.7f, -26), PointOnHill(11.7f, 0), PointOnHill(11.7f, 28), PointOnHill(10.8f, 41),
        PointOnHill(8.6f, 42), PointOnHill(7, 30), PointOnHill(7.4f, 6));

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.82f, -0.45f),
        Sun = Color.Hex("#FFE6B4"),
        SkyLight = Color.Hex("#A8C4FA"),
        GroundLight = Color.Hex("#F0C69A"),
        Shade = Color.Hex("#5C58DC"),
        Fog = Color.Hex("#FFE9DA"),
        SkyTop = Color.Hex("#6AA4EE"),
        Shallow = Color.Hex("#8CD0F4"),
        Deep = Color.Hex("#2E62C0"),
        Foam = Color.Hex("#FFFFFF"),
    };

    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#E8BE52"), Color.Hex("#B497DC"));

    public override Vector2 Landing => new(-5, -21);

    /// <summary>
    /// On the top terrace: 7.7 south of the centre, where the radius is 9.8.
    /// </summary>
    public override Vector2 Gate => new(HillCentre.X, 0.9f);

    public override Mesh KeepModel => Once("Mill farm", HillKeeps.Farm);

    public override IReadOnlyList<Mesh> DistantModels => [Mill, KeepModel];

    private static Mesh Mill => Once("Great mill", HillKeeps.Mill);

    /// <param name="rampAngle">Position of its ramp, in degrees from the south towards the east.</param>
    private static Hill CreateTerrace(float radius, float rampAngle) =>
        new(HillCentre.X, HillCentre.Y, radius, radius + 0.3f, TerraceHeight) { Ramps = [new(1.9f, 1.7f, rampAngle)] };

    /// <param name="degrees">Angle around the hill, from the south towards the east.</param>
    private static Vector2 PointOnHill(float radius, float degrees)
    {
        // The sine goes to x and the negative cosine to y, so 0 degrees is south and 90 is east.
        // Radius 15.3 at 0 degrees gives (1.5, 8.6 - 15.3), which is (1.5, -6.7). Negative angles
        // are in the west.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return HillCentre + new Vector2(sin, -cos) * radius;
    }

    /// <summary>
    /// Wheat and lavender ask the same function with opposite flags, so they never grow at the same
    /// point. The pier deck has to match the pier that Furnish adds, and the terraces are the same
    /// objects that get walls there.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#DDB658"),
        DarkGrass = Color.Hex("#A8B45C"),
        Path = Color.Hex("#F4DCB0"),
        Sand = Color.Hex("#F0DCC0"),
        Rock = Fields.Low,
        SeaBed = Color.Hex("#5C9CD0"),
        Seed = 141,
        PathWobble = 0.24f,
        Decks = [.. Piers.Decks(-5, -17.4f)],
        CurvedPaths = [Road],
        FreeAreas = [.. SignAreas, new Vector3(HillCentre.X, 3, 3)],
        Covers =
        [
            new(Fields.Wheat(), Ground.Grass, 19) { Probability = static (_, point) => GetCropDensity(point, isWheat: true) },
            new(Fields.Lavender(), Ground.Grass, 18) { Probability = static (_, point) => GetCropDensity(point, isWheat: false) },
            new(Pebbles(Fields.Low, Fields.High), Ground.Path, 1),
            new(Pebbles(Fields.Low, Fields.High), Ground.Sand, 1),
            GroundCovers.SandRipples(Color.Hex("#E2C8A8")),
            GroundCovers.OnDunes(Grass(Leaf, Color.Hex("#E6E08A"), 0.6f, 8, 45), 4),
        ],
    }, Terraces);

    /// <summary>
    /// Returns the density of a crop. It grows in rows around the hill, alternating with the other crop on each terrace, and
    /// is sparse on the north side, which units don't enter.
    /// </summary>
    private static float GetCropDensity(Vector2 position, bool isWheat)
    {
        var distance = Vector2.Distance(position, HillCentre);
        // Counts the terrace edges that lie further in than the point. The top terrace has 0 and
        // the lowest 2, so both have wheat. The middle one has 1 and gets lavender, as does the
        // ground outside the hill with 3.
        var isWheatTerrace = Radii.Count(radius => distance > radius) % 2 == 0;
        // A new row starts every 0.9. The remainder has to be within 0.2 of the middle, 0.45, so
        // rows are 0.4 wide with gaps of 0.5. At distance 15 the remainder is 0.6, which is in a
        // row. At 11.7, where the road runs, it is about 0, which is in a gap.
        var isBetweenRows = MathF.Abs(distance % 0.9f - 0.45f) > 0.2f;
        if (isWheatTerrace != isWheat || isBetweenRows)
            return 0;

        return position.Y > HillCentre.Y ? 0.3f : 1;
    }

    protected override void Furnish(IslandBuilder level)
    {
        // Each wall stands on the level below its terrace, which is 0.8, 1.3 and 1.8 from the
        // bottom to the top. This relies on Terraces being in that order.
        for (var i = 0; i < Terraces.Length; i++)
            level.AddWallAroundHill(Terraces[i], Fields.Wall, 2.4f, 0.4f, FootHeight + i * TerraceHeight);

        // Walls keep units from walking behind the hill, where the player couldn't see them.
        ReadOnlySpan<(float From, float To, float Degrees)> walls =
        [
            (14, 17, 74), (14, 17, -78), (10.2f, 13.2f, 74), (10.2f, 13.2f, -80), (7.4f, 9.6f, 88), (7.4f, 9.6f, -88),
        ];
        // Each wall runs outwards along one angle and spans nearly the whole width of its terrace.
        // There is one on the east and one on the west side of each, so the northern half is
        // closed on all three levels.
        foreach (var (from, to, degrees) in walls)
            level.AddFence(Fields.Wall, 2.4f, PointOnHill(from, degrees), PointOnHill(to, degrees));

        Defend(level);
        Plant(level);

        level.Put(Fields.Wagon, 13, -13.6f, 250);
        level.Put(Fields.Scarecrow, -13.9f, -9.2f, 160);
        level.AddEffect(WildEffects.Dust, 0, 4.5f, -9);
        level.AddGulls((-13, -17.6f, 3.2f));
        level.AddPier(-5, -17.4f);
        level.MoorShip(Fleet.Longship, -10.2f, -20.6f, 10);
    }

    private static void Defend(IslandBuilder level)
    {
        // Bales block the first ramp.
        var rampAngle = Terraces[0].Ramps[0].Turn;
        // One unit outside the edge, at the foot of the ramp, where the road passes. The angle is
        // read from the terrace, so the bales follow if the ramp is moved.
        var ramp = PointOnHill(Radii[0] + 1, rampAngle);
        level.AddHedge(Fields.Heap, ramp.X, ramp.Y, 180 - rampAngle);
        // The camps are in the order in which the road reaches them: two on the lowest terrace at
        // radius 15.3, two on the middle one at 11.6, and the last on the top.
        AddCamp(level, 15.3f, 0, "RRH");
        AddCamp(level, 15.3f, -24, "RRR");
        AddCamp(level, 11.6f, -14, "BRH");
        AddCamp(level, 11.6f, 22, "RHHH");
        level.AddCamp(HillCentre.X + 3.6f, 1, "BBRRHH");

        var tower = PointOnHill(8, -34);
        level.AddTower(Fields.Stack, tower.X, tower.Y, 180, 1.8f);
        // One standard on each side of the first ramp, 15 degrees from its middle. Radius 18.4 is
        // outside the lowest terrace, so they stand at its foot.
        foreach (var degrees in (ReadOnlySpan<float>)[15, 45])
        {
            var standard = PointOnHill(18.4f, degrees);
            level.AddStandards((standard.X, standard.Y));
        }

        var firstTent = PointOnHill(15.7f, 52);
        level.AddTent(0, firstTent.X, firstTent.Y, 200, 0.78f);
        var secondTent = PointOnHill(12, -62);
        level.AddTent(1, secondTent.X, secondTent.Y, 150, 0.74f);

        // A treasure beyond the second ramp.
        AddCamp(level, 15.2f, -50, "D");
        level.AddTreasure(PointOnHill(15, -58), PointOnHill(15.2f, -65));

        // The mill, the sails and the keep all use this point, so they move together.
        var mill = new Vector2(HillCentre.X, 9.8f);
        level.Put(Mill, mill.X, mill.Y, 180);
        // The sails are separate from the mill because only they turn. They are shifted to the
        // south by the distance of the hub, which puts them in front of the mill, where the player
        // sees them.
        level.Put(HillKeeps.Sails, mill.X, mill.Y - HillKeeps.HubDistance, 180, 0.92f, HillKeeps.HubHeight).Add(Moves.Turn(30));
        level.AddKeep(mill.X, mill.Y, 1);
    }

    private static void AddCamp(IslandBuilder level, float radius, float degrees, string units)
    {
        // The builder expects x and z, so the polar position is converted first. This lets Defend
        // place camps by terrace and angle.
        var position = PointOnHill(radius, degrees);
        level.AddCamp(position.X, position.Y, units);
    }

    private static void Plant(IslandBuilder level)
    {
        var cypresses = Several(3, "Hill cypress", static i => Cypress(Color.Hex("#1F6450"), Color.Hex("#8CC468"), i));
        // The trees stand outside the lowest terrace, in the west and the east. The angles between
        // -54 and 56 stay empty, so that nothing tall hides the road and the fights on the south
        // side.
        foreach (var degrees in (ReadOnlySpan<float>)[-78, -70, -62, -54, 56, 64, 72])
        {
            var position = PointOnHill(18.6f, degrees);
            level.Scatter(cypresses, 1.1f, Surfaces.Leafy, (position.X, position.Y));
        }

        level.Scatter(cypresses, 1.1f, Surfaces.Leafy, (-5.4f, 9), (8.6f, 9.4f), (-4.4f, 12), (7.4f, 12.4f));

        // Three rows of four sunflowers, each shifted against the previous one.
        for (var i = 0; i < 12; i++)
        {
            var row = i / 4;
            var column = i % 4;
            // Sunflower 5 is in row 1 and column 1, so it is at (-13.5, -12.3). The remainder is
            // taken before the addition, so its turn is 155 + 185 % 50 = 190. Every turn is at
            // least 155 and less than 205, so all the flowers look roughly the same way.
            level.Put(Fields.Sunflower(i % 3), -15 + column * 1.1f + 0.4f * row, -13.4f + row * 1.1f, 155 + i * 37 % 50);
        }

        level.Put(Fields.Bale, 12.6f, -11.4f, 30);
        level.Put(Fields.Bale, 10.6f, -15.4f, -50);
    }
}
