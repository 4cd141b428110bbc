/*
 * Builds an island where two tree roots form the wall of a camp, and narrow steps over one of them
 * let the hero reach the winch inside. Static tables hold the layout, and several are read more
 * than once: CreateLandscape turns RootSteps, Fires and Path into surfaces, lights and ground, and
 * Furnish builds planks and braziers from the same entries. Furnish places the tree, sends each
 * root through AddRoot, which also makes it block the way, then adds the gate and calls Defend and
 * Plant. Moving a root, a step or the gate therefore means checking the others.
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

namespace Content.Islands;

/// <summary>A giant tree whose crown covers the island. Its longest root surrounds the raiders' camp like a wall.</summary>
internal sealed class ElderTree() : Island("island_18")
{
    /// <summary>
    /// Holds only sea, grass and sand. The path isn't drawn here, but comes from the Path field
    /// through CurvedPaths, so an edit of the map doesn't move it.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~,,,,,,,,,,,,,,,,,,,~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~.,,,,,,,,,..~~~~~~~~~~
        ~~~~~~~~~~~..........~~~~~~~~~~~
        ~~~~~~~~~~~~~.......~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>
    /// The trunk, the stairs and the blossoms are separate models placed at this one point. It lies
    /// behind the keep, 12.4 units further from the landing.
    /// </summary>
    private static readonly Vector2 Trunk = new(0, 26);

    /// <summary>Position of the gate, under an arched root.</summary>
    private static readonly Vector2 Gateway = new(11.4f, 0.6f);

    /// <summary>The roots, each from the trunk to its tip. They get thinner towards the tip.</summary>
    private static readonly CurvedPath[] Roots =
    [
        new(2.9f, new(-6, 14.5f), new(-11, 11), new(-13.4f, 5.4f), new(-11.4f, 0), new(-6, -3.8f), new(0, -5.2f),
            new(5, -3.8f), new(8, -1), new(8.6f, 0.8f)),
        new(2.9f, new(6, 14.5f), new(11.4f, 12), new(15.4f, 7.6f), new(16, 3.4f), new(14.4f, 0.8f)),
        new(2.6f, new(-9, 20), new(-14, 17), new(-18, 13), new(-21, 11)),
        new(2.6f, new(9, 20), new(14.4f, 18), new(18.6f, 15), new(22, 14)),
    ];

    /// <summary>Height of the platform on the longest root above the sea, in world units.</summary>
    private const float StepHeight = 2.95f;

    /// <summary>Narrow steps over the longest root, only wide enough for the hero, and a platform on top of it.</summary>
    private static readonly Deck[] RootSteps =
    [
        new(new(-5.4f, -10.8f), new(-5, -6.2f), 0.9f) { ToLevel = StepHeight },
        new(new(-5, -6.6f), new(-4.6f, -2.2f), 0.9f) { Level = StepHeight },
        new(new(-4.7f, -2.6f), new(-4.2f, 2), 0.9f) { FromLevel = StepHeight },
        new(new(-4.2f, -4.4f), new(-9, -2), 0.9f) { Level = StepHeight },
    ];

    private static readonly Color RockLow = Color.Hex("#7A7494");
    private static readonly Color RockHigh = Color.Hex("#D0C8D4");
    private static readonly Color Moss = Color.Hex("#86C25A");
    private static readonly Color Leaf = Color.Hex("#4F9A50");

    /// <summary>
    /// The first two stand 3.4 units to either side of the gate (11.4 - 3.4 = 8 and 11.4 + 3.4 =
    /// 14.8), and the last two flank the keep. Each gives a brazier in Furnish and a warm light in
    /// the landscape, so the light can't lose its fire.
    /// </summary>
    private static readonly Vector2[] Fires = [new(8, -2.6f), new(14.8f, -2.2f), new(-3.6f, 9.6f), new(3.6f, 9.6f)];

    /// <summary>
    /// Keeps x at 11.4 from z -2.4 to z 2, so that it passes straight through the arch at Gateway.
    /// If the gate moves, these two points have to move with it.
    /// </summary>
    private static readonly CurvedPath Path = new(1.9f, new(1, -16.4f), new(1.6f, -13), new(5, -9.4f), new(9.6f, -6),
        new(11.4f, -2.4f), new(11.4f, 2), new(9, 5), new(4, 6.8f), new(0.6f, 8), new(0, 11));

    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-0.95f, 0.95f, -0.5f),
        Sun = Color.Hex("#FFF0C8"),
        SkyLight = Color.Hex("#C8D0FF"),
        GroundLight = Color.Hex("#BFD8A0"),
        Shade = Color.Hex("#5A4AD0"),
        Fog = Color.Hex("#FFF2DC"),
        SkyTop = Color.Hex("#BCD8F0"),
        Shallow = Color.Hex("#B4F0D0"),
        Deep = Color.Hex("#3FA89C"),
        Foam = Color.Hex("#FFFFFF"),
    };

    /// <summary>
    /// Repeats the grass colour of the landscape below, so a new grass colour has to be entered in
    /// both places.
    /// </summary>
    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#86CC70"), Color.Hex("#F2E2C4"));

    public override Vector2 Landing => new(1, -21);

    /// <summary>
    /// Takes the usual places beside the given point and replaces only that of the archers.
    /// </summary>
    public override SquadPositions SquadPositions => SquadPositions.Beside(new(1, -14.9f)) with { Archers = new(2.5f, -14.9f) };

    public override Vector2 Ballista => new(7.6f, -12.6f);

    /// <summary>Beside the ballista, where the bow of the ship doesn't hide the hero.</summary>
    public override Vector2 BallistaStand => new(-2.9f, -1.7f);

    public override Vector2 Gate => new(0, 8);

    public override Mesh KeepModel => Once("Tree keep", TreeKeeps.Keep);

    /// <summary>
    /// The tree is placed by Furnish and isn't part of the keep's model, so from a distance it has
    /// to be listed as well.
    /// </summary>
    public override IReadOnlyList<Mesh> DistantModels => [KeepModel, Once("Elder tree from afar", Wisteria.FromAfar)];

    /// <summary>
    /// Inside the initialiser, a name on the left belongs to the style and a name in a list to this
    /// class: Path = sets a colour, while [Path] is the curve above. RootSteps are added to the
    /// decks of the pier so that the hero can walk on them.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#86CC70"),
        DarkGrass = Color.Hex("#5FB068"),
        Path = Color.Hex("#F0DFC0"),
        Sand = Color.Hex("#F4E6CC"),
        Rock = Color.Hex("#9C94AC"),
        SeaBed = Color.Hex("#8AD8C0"),
        SandWidth = 0.9f,
        PathWobble = 0.2f,
        Seed = 83,
        CurvedPaths = [Path],
        Yards = [LevelGround(Gateway)],
        Decks = [.. Piers.Decks(1, -17.4f), .. RootSteps],
        FreeAreas = [.. SignAreas],
        Lights = [.. Fires.Select(static fire => Lights.Warm(fire.X, fire.Y))],
        Covers =
        [
            new(Grass(Leaf, Color.Hex("#CBEA88"), 0.45f, 6, 38), Ground.Grass, 7),
            GroundCovers.AtEdges(Grass(Leaf, Color.Hex("#D8F098"), 0.6f, 8, 44), 8),
            new(FallenLeaves(Wisteria.Pale, Color.Hex("#B49CF4"), Color.Hex("#FFFFFF")), Ground.Grass, 3),
            new(FallenLeaves(Wisteria.Pale, Color.Hex("#B49CF4"), Color.Hex("#FFFFFF")), Ground.Path, 1.2f),
            new(Bed(Color.Hex("#FFFFFF"), Palette.Gold, Leaf, 9, 1.1f), Ground.Grass, 0.6f),
            new(Pebbles(RockLow, RockHigh), Ground.Sand, 1),
            new(Beasts.Shells(), Ground.Sand, 0.6f),
            .. GroundCovers.Slabs("#DCCDB4", "#D2C2AC"),
        ],
    }, new Hill(0, 20, Top: 9, Foot: 17, Height: 0.8f));

    protected override void Furnish(IslandBuilder level)
    {
        level.Put(Once("Elder trunk", Wisteria.Trunk), Trunk.X, Trunk.Y, onSea: true);
        level.Put(Once("Elder climb", Wisteria.StairsAndWindows), Trunk.X, Trunk.Y, onSea: true);

        // The blossoms cast no shadow. The trunk would be too dark to see how large it is.
        var blossoms = level.Put(Once("Elder blossoms", Wisteria.Blossoms), Trunk.X, Trunk.Y, onSea: true);
        // Relies on the placed object having a MeshRenderer; the exclamation mark only silences
        // the compiler, and a missing one would throw here.
        blossoms.Get<MeshRenderer>()!.CastsShadow = false;

        // AddRoot looks at the RootSteps table and not at the planks, so these two loops can run
        // in either order.
        foreach (var root in Roots)
            AddRoot(level, root);
        foreach (var deck in RootSteps)
            level.AddPlanks(deck);

        level.Put(Once("Root arch", Wisteria.Arch), Gateway.X, Gateway.Y);
        // Stands on the first ramp, which begins at z -10.8, so it is in the way of the climb. The
        // gate below takes it as an argument, so it has to be created first.
        var blockade = level.AddBlockade(-5.4f, -10, 180, 0.7f);
        level.AddIndestructibleGate(TreeKeeps.Door, Gateway, winch: new(3.4f, 3.4f), others: blockade);
        // Both points are on the fourth deck, which branches off along the top of the root. At x =
        // -7, that deck's middle line is at z = -3.
        level.AddTreasure(new(-7, -3), new(-8.4f, -2.4f));
        foreach (var fire in Fires)
            level.AddBrazier(fire.X, fire.Y);

        Defend(level);
        level.AddPier(1, -17.4f);
        level.MoorShip(Fleet.Longship, 7, -20.4f, -12);

        // Another root on the beach.
        level.Put(Once("Root arch", Wisteria.Arch), -7.6f, -13.4f, 24, 0.9f);
        Plant(level);
        // Takes the direction from the weather, so the rays stay in line with the sunlight when
        // the sun is changed.
        level.AddRays(Weather.ToSun, -8, 4, 1.5f, 0.2f);
        level.AddRays(Weather.ToSun, 8, 7, 1.4f, 0.18f);
        level.AddToWholeIsland(WildEffects.Petals);
    }

    /// <summary>Adds a root. It blocks the way except where the steps lead over it.</summary>
    private static void AddRoot(IslandBuilder level, CurvedPath path)
    {
        // Lets the radius shrink evenly from the half width to 0.5 at the tip. With a half width
        // of 2.9, the first centre is at 1.1 * 2.9 - 0.3 = 2.89 and the last at 0.25. The
        // underside is at 0.1 * radius - 0.3, which is below zero up to a radius of 3; a thicker
        // root would start to float. The line needs two points or more, as a single one would
        // divide zero by zero.
        var joints = path.Line.Select((point, i) =>
        {
            var radius = float.Lerp(path.HalfWidth, 0.5f, i / (path.Line.Count - 1f));
            return (Position: new Vector3(point.X, 1.1f * radius - 0.3f, point.Y), Radius: radius);
        }).ToArray();
        var mesh = Wisteria.Root(joints, joints.Length).ToMesh("Root");
        // The joints are already in world coordinates, so the object itself stays at the origin
        // without a turn. That is also why the centres of the obstacles below can be used as they
        // are.
        var root = level.Scene.Add(Planting.CreateObject(mesh, default, 0));
        foreach (var (position, radius) in joints)
        {
            // Leaves out an obstacle that would reach more than 0.1 into one of the steps. For a
            // joint with a radius of 1.7 the limit is -1.6, so it is skipped if its centre is on a
            // deck or less than 1.6 outside it. Only the obstacle is dropped; the root is still
            // drawn whole. Without this, the root would block the steps that lead over it.
            var isBelowSteps = RootSteps.Any(deck => deck.DistanceInside(new(position.X, position.Z)) > 0.1f - radius);
            if (!isBelowSteps)
                root.Add(new NavigationObstacle { Center = position with { Y = 0 }, Radius = radius });
        }
    }

    /// <summary>Adds the other plants. They are small, which makes the tree look larger.</summary>
    private static void Plant(IslandBuilder level)
    {
        // Moss takes the place of the rock cap, and the seeds 82 to 84 give three different
        // shapes.
        var stones = Several(3, "Elder boulders", static i => Boulders(1, RockLow, RockHigh, Moss, i + 82));
        var bush = Once("Elder bush", static () => Bush(Leaf.Shade(0.85f), Color.Hex("#C4E880"), 3));
        var lilac = Once("Elder lilac", static () => Flowering(0.75f, Leaf, Color.Hex("#B4DC78"), Color.Hex("#B49CF4"), 22));
        level.Scatter([bush, lilac], 1, Surfaces.Leafy, (-10.4f, -8), (-11.6f, -5.6f), (-13.6f, -3), (3.6f, -7.4f),
            (9.6f, -10), (14.4f, -6), (16, -3.4f), (-4, -12.4f), (-15, 2), (18, 4), (-9, -11), (12.6f, -9));
        level.Scatter(stones, 0.9f, (-12, -8.4f), (13.6f, -8), (-6.6f, -16), (9, -13.8f), (17.6f, 0.6f));
    }

    private static void Defend(IslandBuilder level)
    {
        // Stands between the foot of the inner ramp at (-4.2, 2) and the winch at (3.4, 3.4), so a
        // hero who comes over the root meets it before the gate is open.
        level.AddCamp(-1.4f, 1, "D");
        level.AddTower(TreeKeeps.Perch, 7, 2, 180, 3);
        level.AddCamp(10, 4.4f, "RRRHH");
        level.AddTent(0, -9, 4.4f, 140);
        level.AddCampfire(-6, 5);
        level.AddCamp(-3.6f, 5, "BRRH");
        level.AddStandards((-5.4f, 9), (5.4f, 9));
        // Lies inside the ring of roots, so it can only be reached through the gate or over the
        // steps.
        level.AddWeaponStand(4.2f, -0.8f);
        level.AddCamp(0, 8, "BBRRRRHHH");
        level.AddKeep(0, 13.6f);
    }
}
