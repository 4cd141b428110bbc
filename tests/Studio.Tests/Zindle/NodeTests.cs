/*
 * Checks animation nodes one by one, without an animator around them. The constructor builds a
 * small scene of a root with an active and an inactive child, and the active child carries the
 * components the nodes act on. A case supplies a node, the times to feed it and a function that
 * reads the outcome from the scene. The test creates the animation from the node, takes it through
 * its life cycle and compares that outcome.
 */
using Zindle.Animator.Nodes;

namespace Studio.Tests.Zindle;

public sealed class NodeTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    /// <summary>
    /// Kept in a field because several cases read its tint or glow after the node has run.
    /// </summary>
    private readonly MeshRenderer _lamp = new(new Mesh("lamp", [], []));
    private readonly SceneObject _root;
    private readonly SceneObject _child;

    public NodeTests()
    {
        // The child must exist before the root that takes it in. With the root at x = 10, its
        // local position (1, 2, 3) is (11, 2, 3) in the world, which keeps local and world results
        // apart. The uneven angles do the same for absolute and relative turns.
        _child = new SceneObject("Child")
        {
            Transform = { LocalPosition = new(1, 2, 3), LocalEulerAngles = new(10, 20, 30) },
            Components = { new ZindleMagnetizedItem(), new StateAnimator(), _lamp },
        };
        _root = _loop.Stage.Add(new SceneObject("root")
        {
            Transform = { LocalPosition = new(10, 0, 0) },
            Children = { _child, new SceneObject("Off") { Active = false } },
        });
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>Each node, the eased times to which it is advanced, and the expected value afterwards.</summary>
    public static TheoryData<string, Node, float[], Func<NodeTests, object>, object> Nodes => new()
    {
        {
            "local positions are absolute, other axes stay",
            new PositionCurveXYZNode { CurveY = Curve.Line(0, 8), TransformPaths = ["Child"] },
            [0.5f], test => test._child.Transform.LocalPosition, new Vector3(1, 4, 3)
        },
        {
            "positions in the world count from the begin",
            new PositionCurveXYZNode { RangeY = (0, 8), TransformPaths = ["Child"], LocalCoords = false, RelativeCoords = true },
            [0.5f], test => test._child.Transform.Position, new Vector3(11, 6, 3)
        },
        {
            "one range for all axes", new ScaleXYZNode { RangeOverall = (0, 2), RangeX = (5, 5) }, [0.75f],
            test => test._root.Transform.LocalScale, new Vector3(1.5f)
        },
        {
            "an axis left out turns to zero", new RotationXYZNode { RangeZ = (0, 90), TransformPaths = ["Child"] }, [1],
            test => Round(test._child.Transform.LocalEulerAngles), new Vector3(0, 0, 90)
        },
        {
            "unless the turn is relative",
            new RotationXYZNode { RangeZ = (0, 40), TransformPaths = ["Child"], RelativeCoords = true },
            [1], test => Round(test._child.Transform.LocalEulerAngles), new Vector3(10, 20, 70)
        },
        {
            "a missing path moves nothing", new ScaleXYZNode { RangeOverall = (0, 2), TransformPaths = ["Nobody"] }, [0.5f],
            test => test._root.Transform.LocalScale, Vector3.One
        },
        {
            "a group does it all",
            new GroupNode { Nodes = { new ScaleXYZNode { RangeX = (0, 2) }, null, new ScaleXYZNode { RangeY = (0, 4) } } },
            [1], test => test._root.Transform.LocalScale, new Vector3(2, 4, 1)
        },
        {
            "all children are switched",
            new SceneObjectSetActiveNode { SetActive = false, AllChild = true, NormalizedSpawnTime = 0.5f },
            [0.5f, 0.6f], test => test._root.Active && !test._child.Active, true
        },
        {
            "not before their time",
            new SceneObjectSetActiveNode { SetActive = false, AllChild = true, NormalizedSpawnTime = 0.5f },
            [0.5f], test => test._child.Active, true
        },
        {
            "the magnet pulls", new MagnetNode(), [1], test => test._child.Transform.Position, new Vector3(10, 0, 0)
        },
        {
            "a fade keeps the colour",
            new SpriteColor { AlphaRange = (1, 0), TimeRange = (0.25f, 0.75f), ImagePaths = ["Child"] },
            [0.2f, 0.5f], test => test._lamp.Tint, new Color(1, 1, 1, 0.5f)
        },
        {
            "the end of a time range is reached",
            new SpriteColor { AlphaRange = (1, 0), TimeRange = (0.25f, 0.75f), ImagePaths = ["Child"] },
            [0.5f, 0.9f, 1], test => test._lamp.Tint.A, 0f
        },
        {
            "graphics fade", new UiAlphaCurveNode { FromToValue = (0, 0.5f), GraphicPaths = ["Child"] }, [1],
            test => test._lamp.Tint.A, 0.5f
        },
        {
            "surfaces glow", new MaterialPropertyChangeNode
            {
                Properties =
                {
                    new ColorPropertyAnimation { PropertyName = "Glow", Gradient = new() { { 0, Color.White } } },
                    new FloatPropertyAnimation { PropertyName = "GlowStrength", ValueCurve = Curve.Line(0, 1) },
                },
            },
            [0.25f], test => test._lamp.Glow, new Color(1, 1, 1, 0.25f)
        },
        {
            "state animators are told",
            new AnimatorEvent { ParameterType = EParameterType.Float, Name = "Speed", FloatValue = 3 }, [1],
            test => test._child.Get<StateAnimator>()!.GetFloat("Speed"), 3f
        },
    };

    /// <summary>
    /// Objects are switched only after their spawn time has been passed: at exactly 0.5 the child
    /// is still active, at 0.6 it is not, and the root stays active throughout. A time range
    /// rescales the progress, so 0.5 lies halfway between 0.25 and 0.75 and gives an alpha of 0.5.
    /// A step from 0.5 to 0.9 jumps over the end of that range, and the final alpha of 0 must still
    /// be set. Glow colour and strength are separate properties that are read back as one colour,
    /// with the strength as its alpha.
    /// </summary>
    [Theory]
    [MemberData(nameof(Nodes), DisableDiscoveryEnumeration = true)]
    public void A_node_does_its_part(string _, Node node, float[] times, Func<NodeTests, object> getActual, object expected)
    {
        // The node only describes the animation; the object created here does the work.
        var animation = node.Create();
        animation.Initialize(_root.Transform);
        // Relative nodes count from the state of the scene at the begin, so this has to come
        // before the first update.
        animation.OnBegin(_root.Transform);
        foreach (var time in times)
            animation.OnUpdate(time, _root.Transform);

        Assert.Equal(expected, getActual(this));
    }

    /// <summary>
    /// Angles come back from the transform with small errors, which rounding removes before the
    /// exact comparison.
    /// </summary>
    private static Vector3 Round(Vector3 value) => Vector3.Round(value * 100) / 100;
}
