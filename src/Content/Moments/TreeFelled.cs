using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>A tree bends under every blow, away from whoever strikes. The last one fells it.</summary>
public static class TreeFelled
{
    /// <summary>Seconds until it lies, and turns to logs.</summary>
    public const float Seconds = 0.82f;

    /// <summary>From its foot to the middle of its crown.</summary>
    public const float Length = 2.3f;

    /// <param name="tree">Has a child that shows the mesh, so that it can look the way that it falls.</param>
    public static void Strike(SceneObject tree, Vector3 from)
    {
        Face(tree, from);
        tree.Do(Verbs.Bend);
        ShowChips(tree, 1);
    }

    /// <inheritdoc cref="Strike"/>
    public static void Fall(SceneObject tree, Vector3 from)
    {
        Face(tree, from);
        ShowChips(tree, 1.2f);
        var (foot, way) = (tree.Transform.Position, tree.Transform.Forward);
        new Moment(tree)
            .At(0).Do(tree, Verbs.Timber).Sound("TreeFall")
            .At(0.63).Show(MomentEffects.CrownFalls, foot + way * Length)
                .Show(MomentEffects.SmallThud, foot + way * 0.9f).Quake(0.12f, 0.25f)
            .At(Seconds).Call(() => tree.Dissolve());
    }

    private static void ShowChips(SceneObject tree, float size) =>
        MomentEffects.Chop.Show(tree.Transform.Position - tree.Transform.Forward * 0.6f, size, -tree.Transform.Forward);

    private static void Face(SceneObject tree, Vector3 from)
    {
        var mesh = tree.Children[0].Transform;
        var (rotation, way) = (mesh.Rotation, (tree.Transform.Position - from) with { Y = 0 });
        tree.Transform.Forward = way;
        mesh.Rotation = rotation;
    }
}
