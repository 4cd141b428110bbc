using Content.Clips;
using Content.Models;
using Content.Units;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Levels;

/// <summary>
/// Islanders in their spare time. They chat, dance, hang up washing, fish, carry things home, or run after hens and kites.
/// They are spread over the island, so that some are visible from everywhere.
/// </summary>
internal static class HomeIslanders
{
    private const float PersonRadius = 0.35f;

    /// <summary>How much higher a person sits on a bench than on the ground, in world units.</summary>
    private const float BenchHeight = 0.38f;

    /// <summary>Length of a bench minus the width of the person on it, in world units.</summary>
    private const float BenchWidth = 1;

    /// <summary>Position of carried goods, relative to the body.</summary>
    private static readonly Vector3 BeforeChest = new(0, 0.26f, 0.46f);

    private static readonly Islander[] Islanders =
    [
        // On the square in front of the castle.
        new(Townsfolk.Buyers[5], LeisureClips.Dance, (-5.4f, -10.4f)) { IsEmptyHanded = true },
        new(Townsfolk.Buyers[1], LeisureClips.Dance, (-6.5f, -9.4f)) { IsEmptyHanded = true, Turn = 180 },
        new(Townsfolk.Buyers[4], LeisureClips.Clap, (-3.6f, -9.6f)) { IsEmptyHanded = true, Turn = 260 },
        new(Figures.MarketBuyer, PeopleClips.Trade, (5.2f, -12.6f)) { Turn = 110, GestureInterval = 4.6f },
        new(Figures.Buyer, PeopleClips.Trade, (6.3f, -13)) { Turn = 290, GestureInterval = 5.8f },
        new(Figures.Woodcutter, LeisureClips.Knock, (9.3f, -3.4f)) { Turn = 100, Tool = static () => Tools.Hammer },
        new(Townsfolk.Buyers[2], LeisureClips.HangUp, (12.9f, -7.2f)) { Turn = 300, IsEmptyHanded = true },
        new(Figures.Porter, PeopleClips.Trade, (20.2f, -10.7f)) { Turn = 100, GestureInterval = 6.4f },
        new(Figures.Seller, PeopleClips.Trade, (21.3f, -11)) { Turn = 285, GestureInterval = 5.2f },
        new(Townsfolk.Buyers[4], LeisureClips.Sit, (7.1f, 2.65f)) { Turn = 250, HasBench = true, IsEmptyHanded = true },

        // In the yards and gardens.
        new(Figures.Shepherd, PeopleClips.Shear, (4.8f, -17.2f)) { Turn = 270, GestureInterval = 1.4f },
        new(Figures.Buyer, LeisureClips.HangUp, (-10.9f, 13.6f)) { Turn = 295, IsEmptyHanded = true },
        new(Townsfolk.Buyers[2], LeisureClips.HangUp, (-11.4f, 32)) { Turn = 293, IsEmptyHanded = true },
        new(Townsfolk.Merchants[1], LeisureClips.Sit, (11.9f, 3.4f)) { Turn = 63, IsEmptyHanded = true },

        new(Townsfolk.Buyers[0], LeisureClips.HangUp, (-14.4f, -22.1f)) { Turn = 170, IsEmptyHanded = true },
        new(Townsfolk.Buyers[5], LeisureClips.Sit, (25.9f, 19.3f)) { Turn = 190, IsEmptyHanded = true },
        new(Townsfolk.Buyers[3], LeisureClips.Sit, (24.1f, 18.9f)) { Turn = 137, IsEmptyHanded = true },
        new(Figures.Shepherd, LeisureClips.Sit, (17.7f, 8.55f)) { Turn = 60, HasBench = true, IsEmptyHanded = true },
        new(Townsfolk.Buyers[4], LeisureClips.Clap, (7.1f, 32.3f)) { Turn = 230, IsEmptyHanded = true },

        // On the shores.
        new(Figures.Angler, PeopleClips.WaitForFish, (2.1f, -40.6f)) { Turn = 90 },
        new(Figures.Angler, PeopleClips.WaitForFish, (-9.4f, -40.8f)) { Turn = 190 },
        new(Figures.Angler, PeopleClips.WaitForFish, (10.2f, 38.2f)) { Turn = 55 },
        new(Figures.Angler, PeopleClips.WaitForFish, (37.3f, 6.6f)) { Turn = 80 },
        new(Figures.Angler, PeopleClips.WaitForFish, (-25.9f, 25.2f)) { Turn = 290 },
        new(Figures.Woodcutter, LeisureClips.Knock, (-29.9f, 16.4f)) { Turn = 310, Tool = static () => Tools.Hammer },
        new(Figures.Shepherd, LeisureClips.Knock, (19.8f, -28.3f)) { Turn = 35, Tool = static () => Shoreside.Brush },

        // People who walk to and fro.
        new(Figures.Porter, PeopleClips.Empty, (-8.6f, -5.4f), (8.4f, -4.4f)) { Load = static () => Parts.Crates },
        new(Townsfolk.Buyers[5], PeopleClips.Empty, (1.4f, -13.2f), (0.6f, -26.4f)),
        new(Figures.Woodcutter, PeopleClips.Empty, (-21.6f, -8), (-22.4f, 3), (-20.6f, 10.4f))
        {
            IsEmptyHanded = true, Load = static () => Goods.Wood,
        },
        new(Townsfolk.Buyers[1], PeopleClips.Empty, (17.6f, -8), (7.6f, 6), (4, 12.4f)),
        new(Townsfolk.Merchants[2], PeopleClips.Empty, (-8, 22), (11, 22)),
        new(Figures.Seller, PeopleClips.Empty, (21.4f, -8.6f), (21, 7), (18, 17)) { Load = static () => Parts.Crates },
        new(Figures.Porter, PeopleClips.Empty, (12, -28.6f), (-6, -30.2f)) { Load = static () => Parts.Crates },

        // Children who run after a hen or fly a kite.
        new(Children.Girl, PeopleClips.Empty, GetRing(15, -5.7f, 1.3f)) { Play = Play.Hen },
        new(Children.Boy, PeopleClips.Empty, GetRing(2.5f, 20.8f, 1.5f)) { Play = Play.Hen },
        new(Children.Girl, PeopleClips.Empty, GetRing(-25.4f, 4.6f, 1.4f)) { Play = Play.Kite },
        new(Children.Boy, PeopleClips.Empty, GetRing(-19.5f, 25.6f, 1.1f)) { Play = Play.Kite },
    ];

    public static IEnumerable<Figure> Looks => Islanders.Select(static islander => islander.Figure).Distinct();

    /// <summary>The ground below people who stand still. Nothing grows there.</summary>
    public static IEnumerable<Yard> Grounds => Islanders.Where(static islander => islander.IsStanding)
        .Select(static islander =>
        {
            var area = new Area(islander.Start, new Vector2(0.8f));
            return new Yard(islander.Start, area) { IsLevel = islander.HasBench };
        });

    public static void AddTo(Scene scene, Landscape land)
    {
        var dynamicObjects = Hens.AddTo(scene, land);
        foreach (var islander in Islanders)
        {
            var body = scene.Add(CreateIslander(islander, land));
            dynamicObjects.Add(body);
            if (islander.Play == Play.Hen)
                dynamicObjects.Add(scene.Add(CreateHen(islander, land)));
            else if (islander.Play == Play.Kite)
                dynamicObjects.Add(scene.Add(Kite.HeldBy(Figure.PartOf(body, Figure.Hand).Transform)));
        }

        foreach (var islander in Islanders.Where(static islander => islander.IsStanding))
        {
            scene.Add(new SceneObject("Standing room")
            {
                Transform = { LocalPosition = land.OnGround(islander.Start), LocalEulerAngles = new(0, islander.Turn, 0) },
                Components =
                {
                    new NavigationObstacle { Size = new Vector2(islander.HasBench ? BenchWidth : 0, 0), Radius = PersonRadius },
                },
            });
        }

        scene.Add(new SceneObject("Folk") { Components = { new PeopleCulling(dynamicObjects) } });
    }

    /// <summary>
    /// Limits the shadows of a person to the trunk and the head. Those of the limbs would hardly be visible.
    /// </summary>
    public static void LimitShadows(SceneObject body)
    {
        foreach (var limb in body.GetAllInChildren<MeshRenderer>())
            limb.CastsShadow = limb.Object.Name is Figure.Body or Figure.Head;
    }

    /// <summary>Returns six points on a circle, for children who run in a ring.</summary>
    private static (float X, float Z)[] GetRing(float x, float z, float radius) => [.. Enumerable.Range(0, 6)
        .Select(i => (x + radius * MathF.Sin(i * MathF.Tau / 6), z + radius * MathF.Cos(i * MathF.Tau / 6)))];

    private static SceneObject CreateIslander(Islander islander, Landscape land)
    {
        var body = islander.IsChild ? Children.Build(islander.Figure) : islander.Figure.Build(islander.Pastime);
        body.Transform.LocalPosition = land.OnGround(islander.Start);
        body.Transform.LocalEulerAngles = new(0, islander.Turn, 0);
        Equip(body, islander);
        Occupy(body, islander, land);
        LimitShadows(body);
        if (islander.HasBench)
            SeatOnBench(body);
        return body;
    }

    /// <summary>
    /// Adds a bench to a person. The bench moves with him when he makes way for the hero. Otherwise the hero would seem
    /// to stand on its back.
    /// </summary>
    private static void SeatOnBench(SceneObject body)
    {
        body.Transform.LocalPosition += new Vector3(0, BenchHeight, 0);
        body.Add(new SceneObject("Bench")
        {
            Transform = { LocalPosition = new Vector3(0, -BenchHeight, 0) },
            Components = { new MeshRenderer(Homestead.Bench) { IsDynamic = true } },
        });
    }

    private static void Equip(SceneObject body, Islander islander)
    {
        if (islander.IsEmptyHanded || islander.IsChild)
        {
            Figure.PartOf(body, Figure.Hand).Active = false;
            Figure.PartOf(body, Figure.OtherHand).Active = false;
        }

        if (islander.Tool is { } tool)
            Figure.PartOf(body, Figure.Hand).Get<MeshRenderer>()!.Mesh = tool();
        if (islander.Load is { } load)
        {
            body.Get<StateAnimator>()!.SetBool(FigureAnimator.Stack, true);
            Figure.PartOf(body, Figure.Body).Add(new SceneObject("Load")
            {
                Transform = { LocalPosition = BeforeChest, LocalScale = new Vector3(0.6f) },
                Components = { new MeshRenderer(load()) { IsDynamic = true } },
            });
        }

        if (islander.Play == Play.Kite)
            body.Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
    }

    private static void Occupy(SceneObject body, Islander islander, Landscape land)
    {
        if (islander.IsStanding)
        {
            body.Add(new RepeatedAnimation(islander.Pastime, islander.GestureInterval));
        }
        else
        {
            body.Add(new NavigationAgent { Radius = PersonRadius, Speed = islander.Speed });
            body.Add(new Patrol(islander.GetStops(land), pause: islander.IsChild ? 0 : 3));
            body.Add(new TurnsHeadToPlayer(Array.IndexOf(Islanders, islander)));
        }

        body.Add(new StepsAside { NeverStepsAside = islander.Pastime == LeisureClips.Sit });

        // Dancers don't interrupt their dance, and children with a kite have no hand free.
        var canInterrupt = islander.Pastime == PeopleClips.Empty || !islander.Pastime.Loops;
        if (canInterrupt && !islander.IsChild)
            body.Add(new GreetsHero());
    }

    /// <summary>Adds the hen that a child runs after. It is always half a round ahead.</summary>
    private static SceneObject CreateHen(Islander child, Landscape land)
    {
        var childStops = child.GetStops(land);
        var half = childStops.Count / 2;
        Vector3[] stops = [.. childStops.Skip(half), .. childStops.Take(half)];
        return new SceneObject("Hen")
        {
            Transform = { LocalPosition = stops[0], LocalScale = new Vector3(1.15f) },
            Components =
            {
                new NavigationAgent { Radius = 0.2f, Speed = child.Speed },
                new Patrol(stops, pause: 0),
            },
            Children =
            {
                new SceneObject("Fluttering")
                {
                    Components =
                    {
                        new MeshRenderer(Homestead.Chicken) { IsDynamic = true, CastsShadow = false },
                        CreateFlutterAnimator(),
                    },
                },
            },
        };
    }

    private static ZindleAnimator CreateFlutterAnimator()
    {
        return new()
        {
            Clips = Moves.Always(0.24f,
                new PositionCurveXYZNode { CurveY = Swing(0.16f) }, new RotationXYZNode { CurveX = Swing(-14) }),
        };

        static Curve Swing(float max) => new() { { 0, 0 }, { 0.5f, max, Ease.OutSine }, { 1, 0, Ease.InSine } };
    }

    private enum Play
    {
        Hen,
        Kite,
    }

    /// <param name="Pastime">The animation.</param>
    /// <param name="Stops">Where the islander stands, or the points between which he walks.</param>
    private sealed record Islander(Figure Figure, Clip Pastime, params (float X, float Z)[] Stops)
    {
        /// <summary>Seconds between two gestures.</summary>
        public float GestureInterval { get; init; }

        public float Turn { get; init; }

        public bool HasBench { get; init; }

        /// <summary>In units per second.</summary>
        public float Speed => IsChild ? 3 : 1.7f;

        /// <summary>The game that a child plays. Null for adults.</summary>
        public Play? Play { get; init; }

        public bool IsChild => Play is not null;

        public bool IsEmptyHanded { get; init; }

        /// <summary>The object in the hand of the islander, instead of the usual tool.</summary>
        public Func<Mesh>? Tool { get; init; }

        /// <summary>The goods in the arms of the islander.</summary>
        public Func<Mesh>? Load { get; init; }

        public IReadOnlyList<Vector3> GetStops(Landscape land) => [.. Stops.Select(stop => land.OnGround(new(stop.X, stop.Z)))];

        public Vector2 Start => new(Stops[0].X, Stops[0].Z);

        public bool IsStanding => Stops.Length == 1;
    }
}
