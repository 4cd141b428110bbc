using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Content.Places;

/// <summary>
/// What stays of a tree, a house or a wall while the rest would hide the hero: one sees him, what he strikes, and where
/// he can't pass.
/// </summary>
internal sealed class Stub : SceneComponent
{
    /// <summary>Units of the world: up to his belt.</summary>
    private const float Height = 0.7f;

    private static readonly Mesh NotYet = new("Not made yet", [], []);

    /// <summary>Most are never asked for it.</summary>
    private Func<Mesh>? _make;

    private volatile Mesh? _made;

    /// <summary>Or the foot of a thicket.</summary>
    public bool IsTrunk { get; private init; }

    /// <summary>Of a wall round a hill: without it, earth would lie bare.</summary>
    public bool HoldsGround { get; private init; }

    /// <summary>Only a stump, even while he fells the tree: what is higher than his knees hides somebody.</summary>
    /// <param name="size">Of the tree.</param>
    public static SceneObject OfTree(float size) => new("Trunk")
    {
        Transform = { LocalScale = new Vector3(1 / size) },
        Components = { new MeshRenderer(Trees.Shortened) { Enabled = false }, new Stub { IsTrunk = true } },
    };

    /// <summary>Whoever has come through its gate runs against it from behind.</summary>
    public static SceneObject OfWall(Mesh wall) => Lowered(wall, new Stub());

    /// <summary>Whoever cuts it down from behind sees what he strikes.</summary>
    public static SceneObject OfThicket(Mesh thicket) => Lowered(thicket, new Stub { IsTrunk = true });

    /// <summary>Of a wall round a hill: what stands above that makes way.</summary>
    /// <param name="height">Of the hill.</param>
    public static SceneObject OfTerrace(Mesh wall, float height) => new("Wall below a hill")
    {
        Components =
        {
            new MeshRenderer(NotYet) { Enabled = false }, new Stub { HoldsGround = true, _make = () => Press(wall, height) },
        },
    };

    /// <param name="instead">Makes what one sees in place of the house.</param>
    public static SceneObject OfHouse(Func<Mesh> instead) => new("Instead of a house")
    {
        Components = { new MeshRenderer(NotYet) { Enabled = false }, new Stub { _make = instead } },
    };

    /// <summary>Nothing: whoever has come through a gate has seen it, and would look into its towers from above.</summary>
    public static SceneObject OfGate() => OfHouse(static () => NotYet);

    public void Show(bool value)
    {
        var shown = Get<MeshRenderer>()!;
        if (value && _make is not null)
            Make(_make);
        if (_made is { } made)
            (shown.Mesh, _made) = (made, null);
        shown.Enabled = value && shown.Mesh.TriangleCount > 0;
    }

    /// <summary>PERF: apart from <see cref="Show"/>, which runs in every frame, as its lambda needs memory.</summary>
    private void Make(Func<Mesh> make)
    {
        _make = null;
        // Earth doesn't lie bare for even one frame. A house takes longer than that.
        if (HoldsGround)
            _made = make();
        else
            Background.Run(Object.Name, () => _made = make());
    }

    private static SceneObject Lowered(Mesh whole, Stub stub) => new("Lowered")
    {
        Transform = { LocalScale = new Vector3(1, Height / whole.Bounds.Max.Y, 1) },
        Components = { new MeshRenderer(whole) { Enabled = false }, stub },
    };

    /// <summary>Down to a coping that is all but flat.</summary>
    private static Mesh Press(Mesh wall, float height)
    {
        const float flat = 0.04f;
        return new Mesh(wall.Name, Array.ConvertAll(wall.Vertices, vertex => vertex.Position.Y < height ? vertex
            : vertex with { Position = vertex.Position with { Y = float.Lerp(height, vertex.Position.Y, flat) } }),
            wall.Indices);
    }
}
