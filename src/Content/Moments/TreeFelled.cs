using Content.Clips;
using Content.Effects;
using Game.World;

namespace Content.Moments;

/// <summary>Shows how a tree bends under each blow, away from the attacker, and falls after the last one.</summary>
public static class TreeFelled
{
    /// <summary>Time until it lies on the ground and turns into logs.</summary>
    public const float Seconds = 1;

    /// <summary>Distance from the base to the middle of the crown, in world units.</summary>
    public const float Length = 2.3f;

    /// <summary>Radius of the crown, in world units.</summary>
    private const float CrownRadius = 0.8f;

    /// <param name="tree">
    /// Its first child shows the mesh, so that the tree itself can turn in the direction of its fall.
    /// </param>
    /// <param name="shakesScreen">
    /// Whether the camera shakes. Only for the player's own trees, as woodcutters fell them all the time.
    /// </param>
    public static void Fall(SceneObject tree, Vector3 from, bool shakesScreen = true)
    {
        var size = tree.Children[0].Transform.LocalScale.Y;
        Turn(tree, tree.Children[0], ChooseFallDirection(tree, from, size));
        ShowChips(tree, from, 1.2f);
        var foot = tree.Transform.Position;
        var direction = tree.Transform.Forward * size;
        new Moment(tree)
            .At(0).Do(tree, ObjectClips.Timber).Sound("TreeFall")
            .At(0.63).Show(MomentEffects.CrownFalls, foot + direction * Length)
                .Show(MomentEffects.SmallThud, foot + direction * 0.9f).Quake(shakesScreen ? 0.12f : 0, 0.25f)
            .At(Seconds).Call(() => tree.Dissolve());
    }

    /// <summary>
    /// Returns the direction of the fall. It is away from the attacker, unless the crown would hide him because that is
    /// towards the camera, and the tree doesn't fall over the hero.
    /// </summary>
    /// <param name="size">1 for a fully grown tree.</param>
    private static Vector3 ChooseFallDirection(SceneObject tree, Vector3 from, float size)
    {
        var foot = tree.Transform.Position;
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var hero = tree.Stage.Loop.Module<HeroLocator>().GetScreenArea(view);
        var away = Vector3.Normalize((foot - from) with { Y = 0 });
        var inView = view.ToViewDirection(away);
        var side = inView.X < 0 ? -1 : 1;
        var best = inView.Z >= 0 ? away : Aside(side);
        return new[] { best, Aside(side), Aside(-side) }.Where(IsPastHero).FirstOrDefault(best);

        Vector3 Aside(int side) => Vector3.Transform(Vector3.Normalize(new Vector3(side, 0, 0.2f)), view.Heading);

        bool IsPastHero(Vector3 direction)
        {
            var stump = view.WorldToScreen(foot);
            var top = view.WorldToScreen(foot + (direction * (Length + CrownRadius) + new Vector3(0, 2 * CrownRadius, 0)) * size);
            return hero.Overlap(Rect.FromCorners(Vector3.Min(stump, top), Vector3.Max(stump, top))).IsEmpty;
        }
    }

    /// <summary>Lets the tree bend away from the attacker. The visible part keeps its rotation.</summary>
    public static void GiveWay(SceneObject tree, SceneObject shown, Vector3 from)
    {
        Turn(tree, shown, (tree.Transform.Position - from) with { Y = 0 });
        ShowChips(tree, from, 1);
    }

    /// <summary>
    /// Turns the tree, but not its visible part. Both only turn about the vertical axis. Otherwise, a tree that is hit
    /// while it is still bent would stay bent.
    /// </summary>
    private static void Turn(SceneObject tree, SceneObject shown, Vector3 direction)
    {
        var before = tree.Transform.Rotation;
        tree.Transform.Forward = direction;
        shown.Transform.LocalRotation =
            Quaternion.Inverse(tree.Transform.Rotation) * before * shown.Transform.LocalRotation;
    }

    /// <summary>Lets chips and leaves fly to the side on which the player doesn't see the attacker.</summary>
    private static void ShowChips(SceneObject tree, Vector3 from, float size)
    {
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var side = view.ToViewDirection(tree.Transform.Position - from).X < 0 ? -1 : 1;
        var aside = Vector3.Transform(new Vector3(side, 0, 0), view.Heading);
        MomentEffects.Chop.Show(tree.Transform.Position + aside * 0.6f, size, aside);
    }
}
