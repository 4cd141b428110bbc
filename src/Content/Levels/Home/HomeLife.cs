/*
 * Fills a scene with the moving scenery of the home island, starting from AddTo. Clouds, gulls and
 * particle emitters are built here from tables of positions, while stars, fish, islanders and
 * small animals come from their own classes. Positions on the ground are looked up in the island's
 * landscape, so butterflies and petals follow its height, whereas clouds and gulls have fixed
 * heights. Meshes are created on first use and then shared by the objects that show them.
 */
using Content.Models;

namespace Content.Levels;

/// <summary>
/// Everything on the home island that moves by itself: people, gulls, hens, butterflies, clouds and falling petals.
/// </summary>
public static class HomeLife
{
    /// <summary>
    /// Height of the butterflies above the ground, in world units: above the flowers and below people's faces.
    /// </summary>
    private const float ButterflyHeight = 0.45f;

    /// <summary>
    /// Must stay above Petals, which copies it: static fields are initialised from top to bottom,
    /// so in the reverse order the copy would start from null.
    /// </summary>
    private static readonly ParticleEffect Butterflies = new()
    {
        Mesh = Wings,
        Rate = 0.5f,
        Area = new Vector3(3.2f, 0.3f, 3.2f),
        Angle = 88,
        Speed = (0.35f, 0.8f),
        Gravity = 0,
        Life = (5, 7),
        Size = (0.8f, 1.15f),
        Spin = (-160, 160),
        Colors = [Color.Hex("#FFE05A"), Color.Hex("#FF9CC4"), Color.Hex("#FFA850"), Color.Hex("#8FB4FF")],
        FadeIn = 0.1f,
        FadeOut = 0.15f,
    };

    /// <summary>
    /// Takes Angle, Spin, FadeIn and FadeOut from the butterflies, so changing those there also
    /// changes the petals. Unlike butterflies, petals have some gravity.
    /// </summary>
    private static readonly ParticleEffect Petals = Butterflies with
    {
        Mesh = Petal,
        Rate = 1.6f,
        Area = new Vector3(1, 0.4f, 1),
        Gravity = 0.32f,
        Speed = (0.1f, 0.4f),
        Life = (3, 4),
        Size = (0.8f, 1.2f),
        Colors = [Color.Hex("#FFC2D6"), Color.Hex("#FFE6EE"), Color.Hex("#FF9DBF")],
    };

    /// <summary>
    /// The outline of the wing starts at X = 0, where it meets the body. Points within 0.05 of that
    /// line are shaded to 0.72, which sets the wings off from the dark box between them.
    /// </summary>
    private static Mesh Wings => field ??= new Shape
    {
        Shapes.Extrude([new(0, -0.05f), new(0.16f, -0.1f), new(0.2f, 0.06f), new(0.1f, 0.12f), new(0, 0.05f)], 0.01f)
            .Turn(90, 0, 0).Turn(0, 0, 24).BothSides()
            .Paint((point, _) => Color.White.Shade(MathF.Abs(point.X) < 0.05f ? 0.72f : 1)),
        Shapes.Box(0.035f, 0.03f, 0.2f, 0).Paint(Palette.Ink),
    }.ToMesh("Butterfly", Finish.Bright);

    private static Mesh Petal => field ??= Shapes
        .Extrude([new(-0.08f, 0), new(0, 0.05f), new(0.08f, 0), new(0, -0.05f)], 0.012f)
        .Paint(Color.White).ToMesh("Petal", Finish.Bright);

    /// <summary>
    /// The kinds in the table of AddClouds are indices into this array, so they must stay between 0
    /// and 2 unless the number of shapes changes too.
    /// </summary>
    internal static Mesh[] Clouds =>
        field ??= Baked.Several(3, "Fair cloud", CreateCloudShape, Finish.Loose with { Darkening = 0.2f });

    public static void AddTo(Scene scene)
    {
        var land = HomeIsland.Landscape;
        AddClouds(scene);
        Stars.AddTo(scene);
        AddGulls(scene);
        scene.Add(LeapingFish.Make(new(-6.4f, -45), turn: 345));
        HomeIslanders.AddTo(scene, land);
        SmallFriends.AddTo(scene);

        ReadOnlySpan<Vector2> flowers = [new(-5.2f, -1), new(6, -1), new(-17, 5), new(5, -20), new(-12, -14), new(13, 9)];
        foreach (var position in flowers)
            scene.Add(CreateEmitter(Butterflies, land.OnGround(position) + new Vector3(0, ButterflyHeight, 0)));

        // Petals start 1.9 above the ground at the varied position of the tree, not at its place
        // on the map, so this must use the same variation and legend entry as the tree itself.
        foreach (var tree in land.Map.Places(MapLegend.Blossom))
        {
            var crown = land.OnGround(Planting.Vary(tree, MapLegend.Blossom).Position) + new Vector3(0, 1.9f, 0);
            scene.Add(CreateEmitter(Petals, crown));
        }
    }

    /// <summary>
    /// Adds small clouds above the horizon and large ones higher up, so that some are visible in every direction.
    /// </summary>
    private static void AddClouds(Scene scene)
    {
        // Size scales the whole mesh evenly. The first six clouds are low, at heights from 5.4 to
        // 6.6, and the last six are between 30 and 37 and more than twice as large.
        ReadOnlySpan<(float X, float Y, float Z, float Size, int Kind)> clouds =
        [
            (-66, 5.6f, 96, 0.9f, 1), (-20, 6.6f, 104, 0.7f, 0), (13, 5.4f, 106, 0.8f, 2), (50, 6.4f, 100, 0.9f, 1),
            (88, 5.6f, 90, 0.85f, 0), (-98, 6.2f, 80, 0.9f, 2),
            (-74, 31, 92, 2.3f, 2), (-30, 37, 112, 1.8f, 0), (10, 33, 118, 2.6f, 1), (58, 36, 102, 2.1f, 2),
            (98, 30, 66, 2.2f, 0), (-112, 34, 44, 2.4f, 1),
        ];
        foreach (var (x, y, z, size, kind) in clouds)
        {
            scene.Add(new SceneObject("Cloud")
            {
                Transform = { LocalPosition = new Vector3(x, y, z), LocalScale = new Vector3(size) },
                Components =
                {
                    new MeshRenderer(Clouds[kind])
                    {
                        // Clouds aren't quite white, since jagged edges would be visible against the blue sky.
                        Material = new Material { Emission = 0.4f, Tint = Color.Hex("#F6F9FC") },
                        CastsShadow = false,
                    },
                },
            });
        }
    }

    private static void AddGulls(Scene scene)
    {
        // Height is used directly as the Y coordinate of the circle's centre, without adding the
        // height of the ground.
        ReadOnlySpan<(float X, float Z, float Radius, float Height, float Start)> circles =
        [
            (-2, -49, 5, 3, 0), (-10, -44, 4, 3, 120), (12, -49, 3.4f, 2.6f, 230), (-44, 4, 6, 5, 60), (24, 40, 8, 6, 10),
        ];
        foreach (var (x, z, radius, height, start) in circles)
            Gulls.Add(scene, new Vector3(x, height, z), radius, start);
    }

    /// <summary>
    /// Creates a pile of balls that is flattened at the bottom. It is darker there, since fog would turn it into a
    /// white patch.
    /// </summary>
    private static Shape CreateCloudShape(int kind)
    {
        var balls = new List<(Vector3 Middle, float Size)>();
        for (var i = 0; i < 6 + kind; i++)
        {
            // Runs from -1 at the first ball to 1 at the last. For kind 0, the six values are -1,
            // -0.6, -0.2, 0.2, 0.6 and 1. Before the random part is added, size is therefore about
            // 1.85 near the middle and 0.75 at the ends. The divisor must be a float, since
            // integer division would put nearly all balls at -1.
            var across = i / (5f + kind) * 2 - 1;
            var size = 1.9f - 1.15f * across * across + 0.55f * SeededRandom.At(i, kind, 1, 8);
            var depth = 0.9f * (SeededRandom.At(i, kind, 2, 8) - 0.5f);
            balls.Add((new(across * (4 + kind), size * 0.3f, depth), size));
        }

        // A second loop is needed because each ball is compared with all others, so the list has
        // to be complete first.
        var cloud = new Shape();
        foreach (var (middle, size) in balls)
        {
            // The warp comes before the move, while Y = 0 is still the ball's own middle. The
            // lower half shrinks to 0.4 of its depth. As the middle is at 0.3 times the size, the
            // underside ends at about -0.1 times the size, which keeps the bottom of the cloud
            // nearly level.
            var ball = Shapes.Ball(size, 12, 8).Paint(Color.Hex("#A0B0EC"), Color.White)
                .Warp(static point => point with { Y = point.Y < 0 ? point.Y * 0.4f : point.Y }).At(middle);

            // Faces inside other balls would never be visible.
            ball.Faces.RemoveAll(face => IsInside(ball.Points[face.A]) && IsInside(ball.Points[face.B])
                && IsInside(ball.Points[face.C]));
            cloud.Add(ball);

            // Only balls whose middle is below the point count, because their lower halves are
            // flattened and no longer fill the sphere that the distance describes. The factor 0.96
            // keeps faces that are just below another ball's surface, since its flat facets lie
            // slightly inside the sphere and gaps could appear.
            bool IsInside(Vector3 point) => balls.Exists(other => other.Middle != middle && other.Middle.Y < point.Y
                && Vector3.Distance(other.Middle, point) < other.Size * 0.96f);
        }

        return cloud;
    }

    private static SceneObject CreateEmitter(ParticleEffect effect, Vector3 position) => new(nameof(ParticleEmitter))
    {
        Transform = { LocalPosition = position },
        Components = { new ParticleEmitter(effect) },
    };
}
