using System.Numerics;
using Content.Clips;
using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Units;

/// <summary>
/// The look of a person: rigid parts on a small skeleton. All who wear it share its meshes. Clips move the parts by
/// their names, which are the constants of this class.
/// </summary>
public sealed class Figure(string name)
{
    /// <summary>Everything below the unit's own place; falls and leaps move it.</summary>
    public const string Rig = "Rig";

    public const string Body = "Body";
    public const string Head = "Head";

    /// <summary>Below the head; no clip moves it.</summary>
    public const string Neck = "Neck";

    public const string ArmLeft = "ArmLeft";
    public const string ArmRight = "ArmRight";
    public const string LegLeft = "LegLeft";
    public const string LegRight = "LegRight";

    /// <summary>In the right hand. What it holds points forward when the arm hangs down.</summary>
    public const string Hand = "Hand";

    /// <summary>In the left hand.</summary>
    public const string OtherHand = "OtherHand";

    private const float HeroRim = 0.36f;

    /// <summary>In the deepest shade the hero is still what one sees first.</summary>
    private static readonly Material InHisLight = new() { OwnLight = 0.22f };

    /// <summary>Faces stay bright under every hat.</summary>
    private static readonly Finish Lit = Finish.Loose with { Darkening = 0.25f };

    private Mesh? _head;
    private Mesh? _torso;
    private Mesh? _armLeft;
    private Mesh? _armRight;
    private Mesh? _leg;

    public string Name { get; } = name;

    /// <summary>Stands on the neck.</summary>
    public required Func<Shape> HeadShape { get; init; }

    /// <summary>Stands on the hips.</summary>
    public required Func<Shape> TorsoShape { get; init; }

    /// <summary>The right arm, hanging from the shoulder.</summary>
    public required Func<Shape> ArmShape { get; init; }

    /// <summary>Hanging from the hips.</summary>
    public required Func<Shape> LegShape { get; init; }

    /// <summary>What the figure holds from the start, if anything.</summary>
    public Func<Mesh>? Tool { get; init; }

    public Func<Mesh>? OtherTool { get; init; }

    /// <summary>How it fights.</summary>
    public Clip Attack { get; init; } = BattleClips.Strike;

    /// <summary>His face tells how he feels, and turns to the player. The head needs no mouth then.</summary>
    public bool HasMoods { get; init; }

    /// <summary>1 for people of common size.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Moves the shoulders apart.</summary>
    public float Breadth { get; init; } = 1;

    public int TriangleCount => Meshes().Sum(mesh => mesh.TriangleCount);

    /// <summary>Makes its meshes, which <see cref="Build()"/> would do else.</summary>
    public void Bake() => _ = Meshes();

    /// <summary>A new body that moves, looks along Z and has its feet on the ground.</summary>
    public SceneObject Build() => Build(Attack);

    /// <summary>The same, with something else to do.</summary>
    /// <param name="attack">What the trigger "attack" looks like.</param>
    public SceneObject Build(Clip attack)
    {
        var (shoulder, hip) = (Anatomy.Shoulder with { X = Anatomy.Shoulder.X * Breadth }, Anatomy.Hip);
        var lean = new SceneObject("Lean")
        {
            Children =
            {
                new SceneObject(Rig)
                {
                    Transform = { LocalScale = new Vector3(Size) },
                    Children =
                    {
                        Part(LegLeft, Leg, Mirrored(hip)),
                        Part(LegRight, Leg, hip),
                        Part(Body, Torso, new Vector3(0, hip.Y, 0),
                            new SceneObject(Neck)
                            {
                                Transform = { LocalPosition = new Vector3(0, Anatomy.Neck, 0) },
                                Children = { Part(Head, HeadMesh, Vector3.Zero) },
                            },
                            Part(ArmLeft, LeftArm, Mirrored(shoulder), Grip(OtherHand, OtherTool)),
                            Part(ArmRight, RightArm, shoulder, Grip(Hand, Tool))),
                    },
                },
            },
        };
        var body = new SceneObject(Name)
        {
            Components = { FigureAnimator.Build(attack), new TurnLean(lean) },
            Children = { lean },
        };
        if (HasMoods)
            MakeHero(body);
        return body;
    }

    /// <summary>Finds a part of a built body, to hang something on it.</summary>
    public static SceneObject PartOf(SceneObject body, string name)
    {
        return Search(body) ?? throw new ArgumentException($"{body.Path} has no part '{name}'");

        SceneObject? Search(SceneObject at)
        {
            if (at.Name == name)
                return at;
            foreach (var child in at.Children)
            {
                if (Search(child) is { } found)
                    return found;
            }

            return null;
        }
    }

    private static void MakeHero(SceneObject body)
    {
        var features = new MeshRenderer(Expression.MeshOf(Mood.Content)) { Roams = true, CastsShadow = false };
        PartOf(body, Head).Children.Add(new SceneObject("Features") { Components = { features } });
        body.Components.Add(new Expression(features));
        body.Components.Add(new LooksAtPlayer());
        foreach (var layer in FigureAnimator.Leisure())
            body.Get<StateAnimator>()!.Add(layer);
        body.Components.Add(new PassesTime());
        foreach (var part in body.GetAllInChildren<MeshRenderer>())
            (part.Rim, part.Material) = (HeroRim, InHisLight);
    }

    private Mesh HeadMesh => _head ??= Bake("head", HeadShape, Lit);

    private Mesh Torso => _torso ??= Bake("body", TorsoShape, Finish.Loose);

    private Mesh RightArm => _armRight ??= Bake("right arm", ArmShape, Finish.Loose);

    private Mesh LeftArm => _armLeft ??= Bake("left arm", () => ArmShape().Scale(-1, 1, 1), Finish.Loose);

    private Mesh Leg => _leg ??= Bake("leg", LegShape, Finish.Loose);

    private Mesh Bake(string part, Func<Shape> shape, Finish finish) =>
        shape().ToMesh($"{Name}: {part}", finish, Shapes.ForAfar(shape));

    private IEnumerable<Mesh> Meshes() => [HeadMesh, Torso, LeftArm, RightArm, Leg, Leg];

    private static Vector3 Mirrored(Vector3 place) => place with { X = -place.X };

    private static SceneObject Grip(string name, Func<Mesh>? tool)
    {
        var hand = new SceneObject(name)
        {
            Transform = { LocalPosition = Anatomy.Palm, LocalEulerAngles = new Vector3(90, 0, 0) },
        };
        if (tool is not null)
            hand.Components.Add(new MeshRenderer(tool()) { Roams = true });
        return hand;
    }

    private static SceneObject Part(string name, Mesh mesh, Vector3 joint, params ReadOnlySpan<SceneObject> children)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = joint },
            Components = { new MeshRenderer(mesh) { Roams = true } },
        };
        foreach (var child in children)
            part.Children.Add(child);
        return part;
    }
}
