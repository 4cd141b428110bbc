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

    private Func<Mesh>? _make;

    /// <summary>From another thread: it takes longer than a frame has.</summary>
    private volatile Mesh? _made;

    private Mesh? _struck;

    public bool IsTrunk => _struck is not null;

    /// <param name="low">
    /// Seen while the hero fells the tree. Of others only a stump stays: no trunk stands before his feet.
    /// </param>
    /// <param name="size">Of the tree.</param>
    public static SceneObject OfTree(Mesh low, float size) => new("Trunk")
    {
        Transform = { LocalScale = new Vector3(1 / size) },
        Components = { new MeshRenderer(Trees.Shortened) { Enabled = false }, new Stub { _struck = low } },
    };

    /// <summary>Whoever has come through its gate runs against it from behind.</summary>
    public static SceneObject Of(Mesh wall) => new("Low wall")
    {
        Transform = { LocalScale = new Vector3(1, Height / wall.Bounds.Max.Y, 1) },
        Components = { new MeshRenderer(wall) { Enabled = false }, new Stub() },
    };

    /// <param name="instead">Makes what one sees in place of the house; most are never asked for it.</param>
    public static SceneObject Of(Func<Mesh> instead) => new("Instead of a house")
    {
        Components = { new MeshRenderer(NotYet) { Enabled = false }, new Stub { _make = instead } },
    };

    /// <param name="isStruck">It is what the hero works at.</param>
    public void Show(bool value, bool isStruck)
    {
        var shown = Get<MeshRenderer>()!;
        if (_struck is not null)
            shown.Mesh = isStruck ? _struck : Trees.Shortened;
        if (value && _make is { } make)
        {
            _make = null;
            Background.Run(Object.Name, () => _made = make());
        }

        if (_made is { } made)
            (shown.Mesh, _made) = (made, null);
        shown.Enabled = value && shown.Mesh.TriangleCount > 0;
    }
}
