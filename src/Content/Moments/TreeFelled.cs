using Content.Clips;
using Content.Effects;
using Game.Units;

namespace Content.Moments;

/// <summary>A tree bends under every blow, away from whoever strikes. The last one fells it.</summary>
public static class TreeFelled
{
    /// <summary>Seconds until it lies, and turns to logs.</summary>
    public const float Seconds = 1;

    /// <summary>From its foot to the middle of its crown.</summary>
    public const float Length = 2.3f;

    /// <summary>Units from the middle of its crown to its leaves.</summary>
    private const float Crown = 0.8f;

    /// <param name="tree">Has a child that shows the mesh, so that it can look the way that it falls.</param>
    /// <param name="shakesPicture">Woodcutters fell trees all day long: only the player's own shall.</param>
    public static void Fall(SceneObject tree, Vector3 from, bool shakesPicture = true)
    {
        var size = tree.Children[0].Transform.LocalScale.Y;
        Turn(tree, tree.Children[0], FindWay(tree, from, size));
        ShowChips(tree, from, 1.2f);
        var (foot, way) = (tree.Transform.Position, tree.Transform.Forward * size);
        new Moment(tree)
            .At(0).Do(tree, Verbs.Timber).Sound("TreeFall")
            .At(0.63).Show(MomentEffects.CrownFalls, foot + way * Length)
                .Show(MomentEffects.SmallThud, foot + way * 0.9f).Quake(shakesPicture ? 0.12f : 0, 0.25f)
            .At(Seconds).Call(() => tree.Dissolve());
    }

    /// <summary>
    /// Away from whoever has struck, if that isn't towards the player: the crown would cover him. Nor does it fall over the
    /// hero.
    /// </summary>
    /// <param name="size">1 for a grown tree.</param>
    private static Vector3 FindWay(SceneObject tree, Vector3 from, float size)
    {
        var (foot, view) = (tree.Transform.Position, tree.Stage.Loop.Module<MainCamera>().View);
        var hero = tree.Stage.Loop.Module<HeroOnStage>().SeenBy(view);
        var away = Vector3.Normalize((foot - from) with { Y = 0 });
        var seen = view.Seen(away);
        var side = seen.X < 0 ? -1 : 1;
        var best = seen.Z >= 0 ? away : Aside(side);
        return new[] { best, Aside(side), Aside(-side) }.Where(IsPastHero).FirstOrDefault(best);

        Vector3 Aside(int side) => Vector3.Transform(Vector3.Normalize(new Vector3(side, 0, 0.2f)), view.Heading);

        bool IsPastHero(Vector3 way)
        {
            var (stump, top) = (view.WorldToScreen(foot),
                view.WorldToScreen(foot + (way * (Length + Crown) + new Vector3(0, 2 * Crown, 0)) * size));
            return hero.Overlap(Rect.FromCorners(Vector3.Min(stump, top), Vector3.Max(stump, top))).IsEmpty;
        }
    }

    /// <summary>Looks the way that it has to bend, while what it shows stays as it stood.</summary>
    public static void GiveWay(SceneObject tree, SceneObject shown, Vector3 from)
    {
        Turn(tree, shown, (tree.Transform.Position - from) with { Y = 0 });
        ShowChips(tree, from, 1);
    }

    /// <summary>
    /// Both turn about the upright axis alone. While a tree bends under the last blow, another one mustn't keep it bent.
    /// </summary>
    private static void Turn(SceneObject tree, SceneObject shown, Vector3 way)
    {
        var before = tree.Transform.Rotation;
        tree.Transform.Forward = way;
        shown.Transform.LocalRotation =
            Quaternion.Inverse(tree.Transform.Rotation) * before * shown.Transform.LocalRotation;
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
