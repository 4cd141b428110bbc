using Content.Clips;
using Content.Effects;
using Game.World;

namespace Content.Moments;

/// <summary>Shows how a tree bends under each blow, away from the attacker, and falls after the last one.</summary>
public static class TreeFelled
{
    /// <summary>Time until the tree lies on the ground and turns into logs, in seconds.</summary>
    public const float Seconds = 1;

    /// <summary>Distance from the base to the middle of the crown, in world units.</summary>
    public const float Length = 2.3f;

    /// <summary>Radius of the crown, in world units.</summary>
    private const float CrownRadius = 0.8f;

    /// <param name="tree">
    /// Its first child shows the mesh, so that the tree itself can turn in the direction of its fall.
    /// </param>
    /// <param name="shakesScreen">
    /// Whether the camera shakes. Only if the hero fells the tree himself, as woodcutters do it all the time.
    /// </param>
    public static void Fall(SceneObject tree, Vector3 attackerPosition, bool shakesScreen = true)
    {
        var size = tree.Children[0].Transform.LocalScale.Y;
        Turn(tree, tree.Children[0], ChooseFallDirection(tree, attackerPosition, size));
        ShowChips(tree, attackerPosition, 1.2f);

        var foot = tree.Transform.Position;
        var direction = tree.Transform.Forward * size;
        new Moment(tree)
            .At(0).Play(tree, ObjectClips.Timber).Sound("TreeFall")
            .At(0.63).Show(MomentEffects.CrownFalls, foot + direction * Length)
                .Show(MomentEffects.SmallThud, foot + direction * 0.9f).Quake(shakesScreen ? 0.12f : 0, 0.25f)
            .At(Seconds).Call(() => tree.Dissolve());
    }

    /// <summary>
    /// Returns the direction of the fall. It is away from the attacker, or to the side if that is towards the camera,
    /// where the crown would hide him. If possible, the tree doesn't cover the hero on the screen.
    /// </summary>
    /// <param name="size">1 for a fully grown tree.</param>
    private static Vector3 ChooseFallDirection(SceneObject tree, Vector3 attackerPosition, float size)
    {
        var foot = tree.Transform.Position;
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var heroArea = tree.Stage.Loop.Module<HeroLocator>().GetScreenArea(view);
        var directionFromAttacker = Vector3.Normalize((foot - attackerPosition) with { Y = 0 });
        var viewDirection = view.ToViewDirection(directionFromAttacker);
        var side = viewDirection.X < 0 ? -1 : 1;
        var preferredDirection = viewDirection.Z >= 0 ? directionFromAttacker : DirectionTo(side);
        return new[] { preferredDirection, DirectionTo(side), DirectionTo(-side) }
            .Where(IsPastHero).FirstOrDefault(preferredDirection);

        Vector3 DirectionTo(int chosenSide) =>
            Vector3.Transform(Vector3.Normalize(new Vector3(chosenSide, 0, 0.2f)), view.Heading);

        bool IsPastHero(Vector3 direction)
        {
            var crownOffset = direction * (Length + CrownRadius) + new Vector3(0, 2 * CrownRadius, 0);
            var stump = view.WorldToScreen(foot);
            var crown = view.WorldToScreen(foot + crownOffset * size);
            return heroArea.Overlap(Rect.FromCorners(Vector3.Min(stump, crown), Vector3.Max(stump, crown))).IsEmpty;
        }
    }

    /// <summary>Lets the tree bend away from the attacker. The visible part keeps its rotation.</summary>
    public static void Bend(SceneObject tree, SceneObject visiblePart, Vector3 attackerPosition)
    {
        Turn(tree, visiblePart, (tree.Transform.Position - attackerPosition) with { Y = 0 });
        ShowChips(tree, attackerPosition, 1);
    }

    /// <summary>
    /// Turns the tree, but not its visible part. Both only turn about the vertical axis. Otherwise, a tree that is hit
    /// while it is still bent would stay bent.
    /// </summary>
    private static void Turn(SceneObject tree, SceneObject visiblePart, Vector3 direction)
    {
        var previousRotation = tree.Transform.Rotation;
        tree.Transform.Forward = direction;
        visiblePart.Transform.LocalRotation =
            Quaternion.Inverse(tree.Transform.Rotation) * previousRotation * visiblePart.Transform.LocalRotation;
    }

    /// <summary>Lets chips and leaves fly to the side on which the player doesn't see the attacker.</summary>
    private static void ShowChips(SceneObject tree, Vector3 attackerPosition, float size)
    {
        var view = tree.Stage.Loop.Module<MainCamera>().View;
        var side = view.ToViewDirection(tree.Transform.Position - attackerPosition).X < 0 ? -1 : 1;
        var direction = Vector3.Transform(new Vector3(side, 0, 0), view.Heading);
        MomentEffects.Chop.Show(tree.Transform.Position + direction * 0.6f, size, direction);
    }
}
