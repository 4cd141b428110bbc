using System.Collections.Concurrent;
using Content.Clips;
using Content.Models;

namespace Content.Units;

/// <summary>
/// The model of a person, made of rigid parts on a small skeleton. All units with the same figure share its meshes.
/// Animation clips refer to the parts by name, which are the constants of this class.
/// </summary>
public sealed class Figure(string name)
{
    /// <summary>The parent of the rig. <see cref="Posture"/> moves it, and animation clips don't.</summary>
    public const string Lean = "Lean";

    /// <summary>The root of all parts. It is moved by falls and jumps.</summary>
    public const string Rig = "Rig";

    public const string Body = "Body";
    public const string Head = "Head";

    /// <summary>The parent of the head. Animation clips don't move it.</summary>
    public const string Neck = "Neck";

    public const string ArmLeft = "ArmLeft";
    public const string ArmRight = "ArmRight";
    public const string LegLeft = "LegLeft";
    public const string LegRight = "LegRight";

    /// <summary>The right hand. What it holds points forward when the arm hangs down.</summary>
    public const string Hand = "Hand";

    /// <summary>The left hand.</summary>
    public const string OtherHand = "OtherHand";

    private const string CapeTop = "Cape";
    private const string CapeHem = "Hem";

    /// <summary>Finish of heads. It is less dark than usual, so that faces stay bright under hats.</summary>
    private static readonly Finish HeadFinish = Finish.Loose with { Darkening = 0.25f };

    private static readonly string[] Limbs = [LegLeft, LegRight, Body, Head, ArmLeft, ArmRight];

    /// <summary>The meshes of the parts. They are shared by all units with the same clothes.</summary>
    private readonly ConcurrentDictionary<(string Limb, int? Rank, Mood? Mood), Mesh> _meshes = [];

    private readonly ConcurrentDictionary<EquippedRanks, Figure> _equippedFigures = [];
    private EquippedRanks _equipment;

    public string Name { get; } = name;

    /// <summary>The head without a hat, relative to the neck.</summary>
    public required Func<Shape> HeadShape { get; init; }

    /// <summary>The hat, relative to the neck. If a helmet is worn, it replaces the hat.</summary>
    public Func<Shape> HatShape { get; init; } = static () => [];

    /// <summary>The torso, relative to the hips.</summary>
    public required Func<Shape> TorsoShape { get; init; }

    /// <summary>The right arm, hanging down. Relative to the shoulder.</summary>
    public required Func<Shape> ArmShape { get; init; }

    /// <summary>The right leg, relative to its joint at the hip.</summary>
    public required Func<Shape> LegShape { get; init; }

    /// <summary>Colour of the hero's cape. Null if he has none.</summary>
    public Color? Cape { get; init; }

    /// <summary>What the figure holds in the right hand, if anything.</summary>
    public Func<Mesh>? Tool { get; init; }

    public Func<Mesh>? OtherTool { get; init; }

    /// <summary>Animation of an attack.</summary>
    public Clip Attack { get; init; } = BattleClips.Strike;

    public bool IsArcher => Attack == BattleClips.Shoot;

    /// <summary>Whether attacks shake the ground.</summary>
    public bool BreaksGround => IsChief || Attack == BattleClips.Smash;

    /// <summary>Whether attacks are slow and hit an area that is marked in advance.</summary>
    public bool IsChief => Attack == BattleClips.Crush;

    /// <summary>
    /// Whether the face shows moods and turns to the player. In this case, <see cref="HeadShape"/> must have no mouth.
    /// </summary>
    public bool HasMoods { get; init; }

    /// <summary>
    /// Whether this is a soldier of the player. His face shows moods too, but it is a part of the head's mesh, as
    /// soldiers have no separate equipment. Here too, <see cref="HeadShape"/> must have no mouth.
    /// </summary>
    public bool IsSoldier { get; init; }

    /// <summary>Scale, where 1 is average.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Factor for the distance between the shoulders.</summary>
    public float Breadth { get; init; } = 1;

    public int TriangleCount => Limbs.Sum(limb => MeshOf(limb).TriangleCount);

    /// <summary>Creates the meshes in advance. Otherwise, <see cref="Build()"/> does it.</summary>
    public void Bake() => Array.ForEach(Limbs, limb => MeshOf(limb));

    /// <summary>Returns the same figure with this equipment over the clothes.</summary>
    public Figure Wearing(EquippedRanks equipment)
    {
        if (equipment == default)
            return this;

        return _equippedFigures.GetOrAdd(equipment, static (ranks, figure) =>
        {
            var equippedFigure = (Figure)figure.MemberwiseClone();
            equippedFigure._equipment = ranks;
            return equippedFigure;
        }, this);
    }

    /// <summary>Applies the meshes of this figure to an existing body.</summary>
    public void Dress(SceneObject body)
    {
        var cape = body.GetInChildren<FlyingCape>(withInactive: true)?.Object;
        cape?.Active = Cape is not null;
        string[] limbs = cape is { Active: true } ? [.. Limbs, CapeTop, CapeHem] : Limbs;
        foreach (var limb in limbs)
            PartOf(body, limb).Get<MeshRenderer>()!.Mesh = MeshOf(limb);
    }

    /// <summary>Creates an animated body that faces along Z, with its feet on the ground.</summary>
    public SceneObject Build() => Build(Attack);

    /// <summary>Creates the same body with another animation for attacks.</summary>
    /// <param name="attack">The clip that is played by the trigger "attack".</param>
    public SceneObject Build(Clip attack)
    {
        var shoulder = Anatomy.Shoulder with { X = Anatomy.Shoulder.X * Breadth };
        var hip = Anatomy.Hip;
        var lean = new SceneObject(Lean)
        {
            Children =
            {
                new SceneObject(Rig)
                {
                    Transform = { LocalScale = new Vector3(Size) },
                    Children =
                    {
                        CreatePart(LegLeft, Mirror(hip)),
                        CreatePart(LegRight, hip),
                        CreatePart(Body, new Vector3(0, hip.Y, 0),
                            new SceneObject(Neck)
                            {
                                Transform = { LocalPosition = new Vector3(0, Anatomy.Neck, 0) },
                                Children = { CreatePart(Head, Vector3.Zero) },
                            },
                            CreatePart(ArmLeft, Mirror(shoulder), CreateHand(OtherHand, OtherTool)),
                            CreatePart(ArmRight, shoulder, CreateHand(Hand, Tool))),
                    },
                },
            },
        };
        var body = new SceneObject(Name)
        {
            Components = { FigureAnimator.Build(attack), new Posture(lean) },
            Children = { lean },
        };
        if (HasMoods)
            AddHeroParts(body);
        if (IsSoldier)
            body.Components.Add(new Expression(PartOf(body, Head).Get<MeshRenderer>()!, mood => MeshOf(Head, mood)));

        return body;
    }

    /// <summary>Returns a part of a body, for example to attach something to it.</summary>
    public static SceneObject PartOf(SceneObject body, string name)
    {
        return FindIn(body) ?? throw new ArgumentException($"{body.Path} has no part '{name}'");

        SceneObject? FindIn(SceneObject parent)
        {
            if (parent.Name == name)
                return parent;

            foreach (var child in parent.Children)
            {
                if (FindIn(child) is { } part)
                    return part;
            }

            return null;
        }
    }

    /// <summary>Adds a joint that turns everything above the legs. Animation clips don't move it.</summary>
    public static SceneObject AddWaist(SceneObject body)
    {
        var waist = PartOf(body, Rig).Add(new SceneObject("Waist"));
        waist.Add(PartOf(body, Body));
        return waist;
    }

    private void AddHeroParts(SceneObject body)
    {
        if (Cape is not null)
            PartOf(body, Body).Add(FlyingCape.Of(MeshOf(CapeTop), MeshOf(CapeHem)));

        var features = new MeshRenderer(Expression.MeshOf(Mood.Content)) { IsDynamic = true, CastsShadow = false };
        PartOf(body, Head).Children.Add(new SceneObject("Features") { Components = { features } });
        body.Components.Add(new Expression(features, Expression.MeshOf));

        body.Components.Add(new LooksAtPlayer());
        foreach (var layer in FigureAnimator.Leisure())
            body.Get<StateAnimator>()!.Add(layer);
        body.Components.Add(new IdleAnimations());
        body.Components.Add(new GoodsGestures());
        body.Components.Add(new HeroLighting(body.GetAllInChildren<MeshRenderer>()));
    }

    private Mesh MeshOf(string limb) => MeshOf(limb, IsSoldier && limb == Head ? Mood.Content : null);

    private Mesh MeshOf(string limb, Mood? mood)
    {
        var rank = limb switch
        {
            Head => _equipment.Helmet,
            LegLeft or LegRight => _equipment.Boots,
            CapeTop or CapeHem => null,
            _ => _equipment.Armor,
        };

        // Without special boots, both legs have the same mesh.
        var meshLimb = limb == LegLeft && rank is null ? LegRight : limb;
        return _meshes.GetOrAdd((meshLimb, rank, mood), static (key, figure) =>
        {
            var finish = key.Limb == Head ? HeadFinish : Finish.Loose;
            return CreateShape().ToMesh($"{figure.Name}: {key.Limb}", finish, Shapes.WithLowDetail(CreateShape));

            Shape CreateShape() => [figure.ShapeOf(key.Limb, key.Rank), key.Mood is { } mood ? Features.Of(mood) : []];
        }, this);
    }

    private Shape ShapeOf(string limb, int? rank) => limb switch
    {
        Head => [HeadShape(), rank is { } helmet ? Armour.Helmet(helmet).Up(Anatomy.HeadMiddle) : HatShape()],
        Body => [TorsoShape(), rank is { } plate ? Armour.Plate(plate) : []],
        ArmRight => [ArmShape(), rank is { } pauldron ? Armour.Pauldron(pauldron) : []],
        ArmLeft => ShapeOf(ArmRight, rank).Scale(-1, 1, 1),
        LegLeft => ShapeOf(LegRight, rank).Scale(-1, 1, 1),
        CapeTop => Clothes.CapeTop(Cape!.Value),
        CapeHem => Clothes.CapeHem(Cape!.Value),
        _ => [LegShape(), rank is { } boot ? Armour.Boot(boot).Up(-Anatomy.Hip.Y) : []],
    };

    private static Vector3 Mirror(Vector3 position) => position with { X = -position.X };

    private static SceneObject CreateHand(string name, Func<Mesh>? tool)
    {
        var hand = new SceneObject(name)
        {
            Transform = { LocalPosition = Anatomy.Palm, LocalEulerAngles = new Vector3(90, 0, 0) },
        };
        if (tool is not null)
            hand.Components.Add(new MeshRenderer(tool()) { IsDynamic = true });
        return hand;
    }

    private SceneObject CreatePart(string name, Vector3 joint, params ReadOnlySpan<SceneObject> children)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = joint },
            Components = { new MeshRenderer(MeshOf(name)) { IsDynamic = true } },
        };
        foreach (var child in children)
            part.Children.Add(child);
        return part;
    }
}
