using System.Collections.Concurrent;
using Content.Clips;
using Content.Models;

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

    private const string CapeTop = "Cape", CapeHem = "Hem";

    /// <summary>Faces stay bright under every hat.</summary>
    private static readonly Finish Lit = Finish.Loose with { Darkening = 0.25f };

    private static readonly string[] Limbs = [LegLeft, LegRight, Body, Head, ArmLeft, ArmRight];

    /// <summary>All who are dressed alike share them.</summary>
    private readonly ConcurrentDictionary<(string Limb, int? Rank, Mood? Mood), Mesh> _meshes = [];
    private readonly ConcurrentDictionary<Worn, Figure> _dressed = [];
    private Worn _worn;

    public string Name { get; } = name;

    /// <summary>Stands on the neck.</summary>
    public required Func<Shape> HeadShape { get; init; }

    /// <summary>On the same head. A helmet takes its place.</summary>
    public Func<Shape> HatShape { get; init; } = static () => [];

    /// <summary>Stands on the hips.</summary>
    public required Func<Shape> TorsoShape { get; init; }

    /// <summary>The right arm, hanging from the shoulder.</summary>
    public required Func<Shape> ArmShape { get; init; }

    /// <summary>Hanging from the hips.</summary>
    public required Func<Shape> LegShape { get; init; }

    /// <summary>The colour of what flies behind a hero, if he has a cape.</summary>
    public Color? Cape { get; init; }

    /// <summary>What the figure holds from the start, if anything.</summary>
    public Func<Mesh>? Tool { get; init; }

    public Func<Mesh>? OtherTool { get; init; }

    /// <summary>How it fights.</summary>
    public Clip Attack { get; init; } = BattleClips.Strike;

    public bool IsArcher => Attack == BattleClips.Shoot;

    /// <summary>His blows shake the ground.</summary>
    public bool BreaksGround => IsChief || Attack == BattleClips.Smash;

    /// <summary>His blow falls where one sees him, long foretold.</summary>
    public bool IsChief => Attack == BattleClips.Crush;

    /// <summary>His face tells how he feels, and turns to the player. The head needs no mouth then.</summary>
    public bool HasMoods { get; init; }

    /// <summary>The same for those who wear no armour over their clothes: the face is a part of the head.</summary>
    public bool IsSoldier { get; init; }

    /// <summary>1 for people of common size.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Moves the shoulders apart.</summary>
    public float Breadth { get; init; } = 1;

    public int TriangleCount => Limbs.Sum(limb => MeshOf(limb).TriangleCount);

    /// <summary>Makes its meshes, which <see cref="Build()"/> would do else.</summary>
    public void Bake() => Array.ForEach(Limbs, limb => MeshOf(limb));

    /// <summary>The same person with this over his clothes.</summary>
    public Figure Wearing(Worn worn) => worn == default ? this : _dressed.GetOrAdd(worn, static (worn, figure) =>
    {
        var dressed = (Figure)figure.MemberwiseClone();
        dressed._worn = worn;
        return dressed;
    }, this);

    /// <summary>Gives its looks to somebody who had others until now.</summary>
    public void Dress(SceneObject body)
    {
        foreach (var limb in Limbs)
            PartOf(body, limb).Get<MeshRenderer>()!.Mesh = MeshOf(limb);
    }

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
                        Part(LegLeft, Mirrored(hip)),
                        Part(LegRight, hip),
                        Part(Body, new Vector3(0, hip.Y, 0),
                            new SceneObject(Neck)
                            {
                                Transform = { LocalPosition = new Vector3(0, Anatomy.Neck, 0) },
                                Children = { Part(Head, Vector3.Zero) },
                            },
                            Part(ArmLeft, Mirrored(shoulder), Grip(OtherHand, OtherTool)),
                            Part(ArmRight, shoulder, Grip(Hand, Tool))),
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
            MakeHero(body);
        if (IsSoldier)
        {
            body.Components.Add(new Expression(PartOf(body, Head).Get<MeshRenderer>()!,
                mood => MeshOf(Head, mood)));
        }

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

    /// <summary>Gives a built body a joint that turns all above its legs; no clip moves it.</summary>
    public static SceneObject AddWaist(SceneObject body)
    {
        var waist = PartOf(body, Rig).Add(new SceneObject("Waist"));
        waist.Add(PartOf(body, Body));
        return waist;
    }

    private void MakeHero(SceneObject body)
    {
        if (Cape is not null)
            PartOf(body, Body).Add(FlyingCape.Of(MeshOf(CapeTop), MeshOf(CapeHem)));
        var features = new MeshRenderer(Expression.MeshOf(Mood.Content)) { Roams = true, CastsShadow = false };
        PartOf(body, Head).Children.Add(new SceneObject("Features") { Components = { features } });
        body.Components.Add(new Expression(features, Expression.MeshOf));
        body.Components.Add(new LooksAtPlayer());
        foreach (var layer in FigureAnimator.Leisure())
            body.Get<StateAnimator>()!.Add(layer);
        body.Components.Add(new PassesTime());
        body.Components.Add(new HandlesGoods());
        body.Components.Add(new LitByLamps(body.GetAllInChildren<MeshRenderer>()));
    }

    private Mesh MeshOf(string limb) => MeshOf(limb, IsSoldier && limb == Head ? Mood.Content : null);

    private Mesh MeshOf(string limb, Mood? mood)
    {
        var rank = limb switch
        {
            Head => _worn.Helmet,
            LegLeft or LegRight => _worn.Boots,
            CapeTop or CapeHem => null,
            _ => _worn.Armor,
        };
        // Only precious boots have a right and a left.
        return _meshes.GetOrAdd((limb == LegLeft && rank is null ? LegRight : limb, rank, mood), static (key, figure) =>
        {
            return Make().ToMesh($"{figure.Name}: {key.Limb}", key.Limb == Head ? Lit : Finish.Loose, Shapes.ForAfar(Make));

            Shape Make() => [figure.ShapeOf(key.Limb, key.Rank), key.Mood is { } mood ? Features.Of(mood) : []];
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

    private SceneObject Part(string name, Vector3 joint, params ReadOnlySpan<SceneObject> children)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = joint },
            Components = { new MeshRenderer(MeshOf(name)) { Roams = true } },
        };
        foreach (var child in children)
            part.Children.Add(child);
        return part;
    }
}
