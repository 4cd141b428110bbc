using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Cameras;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>A tree bends under every blow, away from whoever strikes. The last one fells it.</summary>
public static class TreeFelled
{
    /// <summary>Seconds until it lies, and turns to logs.</summary>
    public const float Seconds = 1.3f;

    /// <summary>From its foot to the middle of its crown.</summary>
    public const float Length = 2.3f;

    /// <param name="tree">Has a child that shows the mesh, so that it can look the way that it falls.</param>
    /// <param name="shakesPicture">Woodcutters fell trees all day long: only the player's own shall.</param>
    public static void Fall(SceneObject tree, Vector3 from, bool shakesPicture = true)
    {
        Turn(tree, tree.Children[0], Aside(tree, from));
        ShowChips(tree, from, 1.2f);
        var (foot, way) = (tree.Transform.Position, tree.Transform.Forward);
        new Moment(tree)
            .At(0).Do(tree, Verbs.Timber).Sound("TreeFall")
            .At(0.63).Show(MomentEffects.CrownFalls, foot + way * Length)
                .Show(MomentEffects.SmallThud, foot + way * 0.9f).Quake(shakesPicture ? 0.12f : 0, 0.25f)
            .At(Seconds).Call(() => tree.Dissolve());
    }

    /// <summary>A crown that fell towards the player would cover him who has struck.</summary>
    private static Vector3 Aside(SceneObject tree, Vector3 from)
    {
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var way = view.Seen(tree.Transform.Position - from);
        return way.Z >= 0 ? from
            : tree.Transform.Position - Vector3.Transform(new Vector3(way.X < 0 ? -1 : 1, 0, 0.2f), view.Heading);
    }

    /// <summary>Looks the way that it has to bend, while what it shows stays as it stood.</summary>
    public static void GiveWay(SceneObject tree, SceneObject shown, Vector3 from)
    {
        Turn(tree, shown, from);
        ShowChips(tree, from, 1);
    }

    private static void Turn(SceneObject tree, SceneObject shown, Vector3 from)
    {
        var rotation = shown.Transform.Rotation;
        tree.Transform.Forward = (tree.Transform.Position - from) with { Y = 0 };
        shown.Transform.Rotation = rotation;
    }

    /// <summary>Chips and leaves fly to the side on which the player doesn't see whoever strikes.</summary>
    private static void ShowChips(SceneObject tree, Vector3 from, float size)
    {
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var side = view.Seen(tree.Transform.Position - from).X < 0 ? -1 : 1;
        var aside = Vector3.Transform(new Vector3(side, 0, 0), view.Heading);
        MomentEffects.Chop.Show(tree.Transform.Position + aside * 0.6f, size, aside);
    }
}
