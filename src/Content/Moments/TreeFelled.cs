using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Moments;

/// <summary>A tree bends under every blow, away from whoever strikes. The last one fells it, and it turns to logs.</summary>
public static class TreeFelled
{
    private const float Length = 2.3f;

    /// <param name="tree">Has a child that shows the mesh, so that it can look the way that it falls.</param>
    public static void Strike(SceneObject tree, Vector3 from)
    {
        Face(tree, from);
        tree.Do(Verbs.Bend);
        MomentEffects.Chop.Show(tree.Transform.Position - tree.Transform.Forward * 0.6f, 1, -tree.Transform.Forward);
    }

    /// <param name="hero">The logs hop to his feet, and from there to their counter.</param>
    /// <param name="landed">Told for each of them.</param>
    public static Sequence Fell(SceneObject tree, MeshRenderer stump, Transform hero, int logs, Func<Vector3> counter, Action landed)
    {
        stump.Enabled = true;
        var show = Fall(tree, hero.Position);
        var (foot, way) = (tree.Transform.Position, tree.Transform.Forward);
        for (var i = 0; i < logs; i++)
        {
            var (start, number) = (foot + way * (0.5f + i * Length / logs) + new Vector3(0, 0.25f, 0), i);
            show.CallAt(0.82 + i * 0.06, () => Hop(tree.Scene!, start, hero, number, counter, landed));
        }

        return show;
    }

    /// <summary>The fall alone, for goods that find their way by themselves.</summary>
    public static Sequence Fall(SceneObject tree, Vector3 from)
    {
        Face(tree, from);
        var (foot, way) = (tree.Transform.Position, tree.Transform.Forward);
        MomentEffects.Chop.Show(foot - way * 0.6f, 1.2f, -way);
        tree.Do(Verbs.Topple);
        return new Sequence().EndWith(tree)
            .CallAt(0.63, () =>
            {
                MomentEffects.CrownFalls.Show(foot + way * Length);
                MomentEffects.SmallThud.Show(foot + way * 0.9f);
                tree.Stage.Loop.Module<CameraDirector>().Shake(0.12f, 0.25f);
            })
            .CallAt(0.86, () => tree.Dissolve());
    }

    private static void Hop(Scene scene, Vector3 start, Transform hero, int number, Func<Vector3> counter, Action landed)
    {
        var log = new SceneObject("Log")
        {
            Transform = { LocalPosition = start, LocalEulerAngles = new Vector3(0, number * 50, 0), LocalScale = new Vector3(0.1f) },
            Components = { new MeshRenderer(Goods.Wood) },
        };
        scene.Add(log);
        var transform = log.Transform;
        // Half way on the ground, then into his arms, then off.
        var middle = Vector3.Lerp(start, hero.Position, 0.5f) with { Y = hero.Position.Y + 0.1f } + new Vector3(number % 2 * 0.6f - 0.3f, 0, 0);
        new Sequence().EndWith(log)
            .Append(transform.ScaleTo(1.25f, 0.18f).Eased(Ease.OutBack))
            .Join(transform.FlyTo(() => middle, 1.2f, 0.3f, 1, Ease.Linear))
            .Join(transform.TurnBy(new Vector3(360, 0, 0), 0.3f).Eased(Ease.Linear))
            .CallAt(0.3, () => MomentEffects.SmallThud.Show(middle, 0.5f))
            .Insert(0.3, transform.FlyTo(() => hero.Position + new Vector3(0, 1.6f, 0), 1, 0.28f, 1, Ease.Linear))
            .Insert(0.3, transform.TurnBy(new Vector3(360, 0, 0), 0.28f).Eased(Ease.Linear))
            .Insert(0.6, transform.FlyTo(counter, 0.6f, 0.38f, 0.7f))
            .Call(() =>
            {
                landed();
                log.Destroy();
            });
    }

    private static void Face(SceneObject tree, Vector3 from)
    {
        var mesh = tree.Children[0].Transform;
        var (rotation, way) = (mesh.Rotation, (tree.Transform.Position - from) with { Y = 0 });
        tree.Transform.Forward = way;
        mesh.Rotation = rotation;
    }
}
