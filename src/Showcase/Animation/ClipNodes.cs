/*
 * Shows animation nodes side by side, each driving a small model on a labelled pedestal in rows of
 * five. Build calls AddPedestal once per example, which wraps the given nodes in a looping
 * two-second clip named "play" and remembers the animator. The steps then stop or replay all
 * remembered animators together. Nodes find their targets by object name, and clips and states by
 * clip or state name, so a renamed model or clip must be renamed in its node too.
 */
using Content.Models;
using Game.Utils.ZindleAnimatorNodes;
using Zindle.Animator;
using Zindle.Animator.Nodes;
using Zindle.Vfx;
using static Engine.Modelling.Shapes;

namespace Showcase.Animation;

/// <summary>All types of clip nodes, each in action on its own pedestal.</summary>
public sealed class ClipNodes : Exhibit
{
    private const int Columns = 5;

    /// <summary>
    /// The shift of -0.25 offsets the 0.25 by which AddPedestal raises the whole object, so models
    /// at local height 0 stand on the top face.
    /// </summary>
    private static readonly Mesh Pedestal =
        Cylinder(0.85f, 0.25f, 24, 0.06f).Up(-0.25f).Paint(Palette.Stone).ToMesh("Pedestal", Finish.Loose);

    private static readonly Mesh Crate = Box(0.6f, 0.6f, 0.6f, 0.08f).Paint(Palette.PaleWood).ToMesh("Crate", Finish.Loose);
    /// <summary>
    /// Has no paint, unlike Crate, so that the gradient of the "Colour" pedestal alone decides the
    /// hue.
    /// </summary>
    private static readonly Mesh WhiteCrate = Box(0.6f, 0.6f, 0.6f, 0.08f).ToMesh("White crate", Finish.Loose);
    /// <summary>
    /// Raised by its own radius of 0.32, so that it rests on the pedestal instead of sinking in by
    /// half.
    /// </summary>
    private static readonly Mesh Ball = Ball(0.32f, 12, 8).Up(0.32f).Paint(Palette.Crimson).ToMesh("Ball", Finish.Loose);
    private static readonly Mesh Coin = Cylinder(0.16f, 0.08f, 14, 0.02f).Paint(Palette.Gold).ToMesh("Coin", Finish.Loose);
    private static readonly Mesh Post = Cylinder(0.1f, 0.7f, 10, 0.04f).Paint(Palette.Blue).ToMesh("Post", Finish.Loose);
    private static readonly Mesh Lever =
        Capsule(0.08f, 0.8f).Paint(Palette.Iron, Palette.Crimson).ToMesh("Lever", Finish.Loose);

    /// <summary>
    /// Ten small balls at a distance of 0.3 from the centre, turned by 36 degrees each, from 0 to
    /// 324, which closes the circle without a doubled ball.
    /// </summary>
    private static readonly Mesh Ring = new Shape
    {
        Enumerable.Range(0, 10).Select(i => Ball(0.07f).At(0.3f, 0.1f, 0).Turn(i * 36)),
    }.Paint(Palette.Cloth).ToMesh("Ring", Finish.Loose);

    /// <summary>
    /// One set of clips shared by each hopping model, so a change here alters the ball and all
    /// posts. The key "hop" is what the event nodes in Build ask for by ClipName.
    /// </summary>
    private static readonly ZindleAnimatorClips Hop = new()
    {
        { "hop", Clip(0.5f, new PositionCurveXYZNode { CurveY = new Curve { { 0, 0 }, { 0.5f, 0.6f }, { 1, 0 } } }) },
    };

    /// <summary>
    /// Tips the lever to 55 degrees at 0.4 of the clip, which is after 0.32 seconds, and ends at 0
    /// again, so that the state can be entered anew in the next loop without a jump.
    /// </summary>
    private static readonly Clip Pull = new("Pull", 0.8f)
    {
        [""] = { Turn = { { 0, 0 }, { 0.4f, 0, 0, 55, Ease.OutBack }, { 1, 0 } } },
    };

    /// <summary>
    /// The factory makes a new ring for each effect. LifeTime equals the 0.6 seconds of the
    /// "spread" clip; change both together, or the ring is cut short or outlasts its growth.
    /// </summary>
    private static readonly Template<VfxObject> Puff = new("Puff", () => new SceneObject
    {
        Components =
        {
            new VfxObject { LifeTime = 0.6f },
            new MeshRenderer(Ring),
            new ZindleAnimator
            {
                Clips = new("spread")
                {
                    { "spread", Clip(0.6f, new ScaleXYZNode { RangeOverall = (0.2f, 2.4f) }) },
                },
            },
        },
    });

    /// <summary>
    /// Serves two purposes: the steps act on these animators, and their count gives the cell of the
    /// next pedestal.
    /// </summary>
    private readonly List<ZindleAnimator> _animators = [];
    private Scene _scene = null!;

    public override string Group => "Animation";

    public override float PictureAfter => 0.8f;

    public override void Build(Scene scene)
    {
        // Must be set before the first AddPedestal, which adds to this scene.
        _scene = scene;
        // Drops the animators of an earlier Build; otherwise the steps would still reach them and
        // the first new pedestal would not get the first cell.
        _animators.Clear();
        Showroom.Furnish(scene, 9, 0, pitch: 38);

        // Paths start below the pedestal object, which holds the animator. They therefore have to
        // match the name given to the model, here "Ball".
        AddPedestal("Position", CreateModel("Ball", Ball),
            new PositionCurveXYZNode { TransformPaths = ["Ball"], CurveY = new Curve { { 0, 0 }, { 0.5f, 1 }, { 1, 0 } } });
        // A full turn ends in the pose it began with, so the loop shows no seam.
        AddPedestal("Rotation", CreateModel("Crate", Crate),
            new RotationXYZNode { TransformPaths = ["Crate"], RangeY = (0, 360) });
        AddPedestal("Scale", CreateModel("Ball", Ball),
            new ScaleXYZNode { TransformPaths = ["Ball"], CurveOverall = new Curve { { 0, 1 }, { 0.3f, 1.4f }, { 0.6f, 1 } } });
        AddPedestal("Group", CreateModel("Crate", Crate), new GroupNode
        {
            Nodes =
            {
                new PositionCurveXYZNode
                {
                    // Both nodes of the group move the same crate at the same time: this one
                    // changes only its height, the next one only its rotation.
                    TransformPaths = ["Crate"],
                    CurveY = new Curve { { 0, 0 }, { 0.5f, 0.8f }, { 1, 0 } },
                },
                new RotationXYZNode { TransformPaths = ["Crate"], RangeX = (0, 360) },
            },
        });
        // Only the four coins carry a ZindleMagnetizedItem. The bag is a plain model that marks
        // the target, and its path needs the container's name in front.
        AddPedestal("Magnet", new SceneObject("Coins")
        {
            Children =
            {
                CreateCoin(-0.6f, 0.3f), CreateCoin(0.6f, 0.2f), CreateCoin(0, 0.6f), CreateCoin(0.1f, -0.55f),
                CreateModel("Bag", Ball),
            },
        }, new MagnetNode { PointPath = "Coins/Bag" });

        // The gradient begins and ends with white, so the colour does not jump when the clip
        // starts over.
        AddPedestal("Colour", CreateModel("Crate", WhiteCrate), new SpriteColor
        {
            ImagePaths = ["Crate"],
            ColorGradient = new() { { 0, Color.White }, { 0.35f, Palette.Gold }, { 0.7f, Palette.Blue }, { 1, Color.White } },
        });
        // The colour has a single key and stays gold; the visible pulse comes from the strength,
        // which rises from 0 to 0.9 and falls back to 0.
        AddPedestal("Material", CreateModel("Ball", Ball), new MaterialPropertyChangeNode
        {
            UseRoot = false,
            Properties =
            {
                new ColorPropertyAnimation { PropertyName = "Glow", Gradient = new() { { 0, Palette.Gold } } },
                new FloatPropertyAnimation
                {
                    PropertyName = "GlowStrength",
                    ValueCurve = new Curve { { 0, 0 }, { 0.5f, 0.9f }, { 1, 0 } },
                },
            },
        });
        // The pivot wanders from the middle to one edge, to the other and back, which shifts the
        // panel sideways. The vertical curve is held at 0.5 so that the height stays the same.
        AddPedestal("Pivot", CreateSign(out var imagePath), new RectTransformPivotNode
        {
            TransformPaths = [imagePath],
            CurveX = new Curve { { 0, 0.5f }, { 0.3f, 0 }, { 0.7f, 1 }, { 1, 0.5f } },
            CurveY = Curve.Line(0.5f, 0.5f),
        });
        // Fades through two routes at once: the FadeGroup on the canvas "Sign" and the image
        // itself. CreateSign gives the same path each time, so reusing the variable is no
        // conflict.
        AddPedestal("Alpha", CreateSign(out imagePath), new UiAlphaCurveNode
        {
            CanvasGroupPaths = ["Sign"],
            GraphicPaths = [imagePath],
            Curve = new Curve { { 0, 1 }, { 0.5f, 0 }, { 1, 1 } },
        });
        // In the two-second loop, the ball disappears at 0.8 seconds and returns at 1.4. Without
        // the second node it would stay hidden in later loops.
        AddPedestal("On and off", CreateModel("Ball", Ball),
            new SceneObjectSetActiveNode { SceneObjectPaths = ["Ball"], SetActive = false, NormalizedSpawnTime = 0.4f },
            new SceneObjectSetActiveNode { SceneObjectPaths = ["Ball"], NormalizedSpawnTime = 0.7f });

        // The ball has its own animator with the clip "hop". The pedestal's clip starts it at 0.6
        // seconds, and the hop of 0.5 seconds is over well before the loop restarts at 2.
        AddPedestal("Another clip", CreateHoppingModel("Ball", Ball, 0),
            new ZindleAnimatorEventNode { ZindleAnimatorPaths = ["Ball"], ClipName = "hop", NormalizedSpawnTime = 0.3f });
        // The pedestal's own animator knows only "play", so the root is left out and "hop" is
        // meant for the posts below it.
        AddPedestal("Clips of all", CreatePosts(),
            new ZindleAnimatorEventNodeV2 { UseRoot = false, ClipName = "hop", NormalizedSpawnTime = 0.3f });
        AddPedestal("One by one", CreatePosts(),
            new ZindleAnimatorSequentialNode { ClipName = "hop", ExecuteDelay = 0.5f });
        // The event's name has to equal the state "pull". The layer also needs "rest", a state in
        // which the lever stays still between two pulls.
        AddPedestal("States", new SceneObject("Lever")
        {
            Components =
            {
                new MeshRenderer(Lever),
                new StateAnimator { new AnimatorLayer("Lever") { new("rest", new Clip("Rest", 1)), new("pull", Pull) } },
            },
        }, new AnimatorEvent { Name = "pull", NormalizedSpawnTime = 0.3f });
        AddPedestal("Effect", CreateModel("Ball", Ball),
            new CreateVfxEffectNode { Template = Puff, AttachToParent = true, NormalizedSpawnTime = 0.3f });
    }

    /// <summary>
    /// Both steps act on whatever Build registered. Playing lasts 2 seconds, exactly one round of
    /// the pedestals' clip.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Stop", () => _animators.ForEach(animator => animator.Kill())),
        new("Play", () => _animators.ForEach(animator => animator.Play("play")), 2),
    ];

    /// <summary>
    /// Leaves Loop unset, unlike the clip in AddPedestal, because "hop" and "spread" are meant to
    /// run once per start.
    /// </summary>
    private static ZindleAnimationClip Clip(float seconds, params IZindleAnimationNode[] nodes) =>
        new() { Duration = seconds, Nodes = [.. nodes] };

    private static SceneObject CreateModel(string name, Mesh mesh) => new(name) { Components = { new MeshRenderer(mesh) } };

    private static SceneObject CreateCoin(float x, float z) => new("Coin")
    {
        Transform = { LocalPosition = new(x, 0, z) },
        Components = { new MeshRenderer(Coin), new ZindleMagnetizedItem() },
    };

    private static SceneObject CreateHoppingModel(string name, Mesh mesh, float x) => new(name)
    {
        Transform = { LocalPosition = new(x, 0, 0) },
        Components = { new MeshRenderer(mesh), new ZindleAnimator { Clips = Hop } },
    };

    /// <summary>
    /// Five posts, with i from -2 to 2, stand centred on the pedestal from x = -0.56 to 0.56.
    /// </summary>
    private static SceneObject CreatePosts()
    {
        var posts = new SceneObject("Posts");
        for (var i = -2; i <= 2; i++)
            posts.Add(CreateHoppingModel("Post", Post, i * 0.28f));
        return posts;
    }

    /// <summary>Creates a small panel in the world.</summary>
    private static SceneObject CreateSign(out string imagePath)
    {
        // Has to match the names of the canvas and the image created below, since nodes look the
        // image up by this path from the pedestal.
        imagePath = "Sign/Image";
        var panel = new Image(new RoundedBox { Radius = 30, Fill = Palette.Blue, BorderWidth = 10 }).Named("Image")
            .At(Side.Center).Sized(240, 160).With(new Text("Hello") { Size = 70 }.Stretched());
        var canvas = Canvas.InWorld("Sign", 400, 250, panel).And(new FadeGroup());
        canvas.Transform.LocalPosition = new Vector3(0, 0.5f, 0);
        return canvas.Object;
    }

    private void AddPedestal(string name, SceneObject sceneObject, params IZindleAnimationNode[] nodes)
    {
        // The name "play" is also what the "Play" step asks for. Each pedestal gets its own
        // animator, so nodes of one example cannot reach another.
        var animator = new ZindleAnimator
        {
            Clips = new("play") { { "play", new() { Duration = 2, Loop = true, Nodes = [.. nodes] } } },
        };
        var label = Canvas.InWorld("Label", 500, 80,
            new Text(name) { Size = 62, Outline = 6, OutlineColor = Palette.Ink }.Stretched());
        label.Transform.LocalPosition = new Vector3(0, -0.05f, -1.05f);
        // The tilt equals the pitch of 38 that Build passes to Showroom.Furnish, so the labels
        // face the view. Change both together.
        label.Transform.LocalEulerAngles = new Vector3(38, 0, 0);

        // The number of pedestals so far gives the cell. The sixth one finds a count of 5, so it
        // gets column 0 and row 1, which is x = -4.6 and z = 0.
        var column = _animators.Count % Columns;
        var row = _animators.Count / Columns;
        _scene.Add(new SceneObject(name)
        {
            Transform = { LocalPosition = new((column - 2) * 2.3f, 0.25f, (1 - row) * 3.1f) },
            Components = { new MeshRenderer(Pedestal), animator },
            Children = { sceneObject, label.Object },
        });
        // Comes last because the count above must not yet include this pedestal; otherwise the
        // first cell would stay empty.
        _animators.Add(animator);
    }
}
