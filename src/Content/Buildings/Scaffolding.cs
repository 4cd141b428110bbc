/*
 * Builds the template for a building site: planks that rise and sway, two hammering carpenters,
 * dust and wood chips. The factory first creates two animators and the work group, then passes the
 * same instances to the ConstructionView and into the scene tree, so the view controls objects
 * that lie beneath it. The view's build and idle triggers select the clips of the first animator,
 * while the second holds the sway. CreateCarpenter supplies the figures for the work group.
 */
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Units;
using Game.Buildings;
using Game.Units;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Buildings;

/// <summary>Scaffolding that is shown while a building is being built or upgraded.</summary>
internal static class Scaffolding
{
    /// <summary>Vertical scale while the scaffolding is put up.</summary>
    private static readonly Curve RiseScale = new() { { 0, 0.02f }, { 0.6f, 1.12f }, { 0.82f, 0.96f }, { 1, 1 } };

    /// <summary>Vertical scale during the work: the scaffolding moves slightly.</summary>
    private static readonly Curve WorkScale = new() { { 0, 1 }, { 0.12f, 0.97f }, { 0.25f, 1.01f }, { 0.4f, 1 }, { 1, 1 } };

    public static readonly Template<ConstructionView> Template = new("Scaffolding", static () =>
    {
        // WorkScale starts and ends at 1, so repeats join without a jump, and it stays at 1 from
        // 0.4 onwards, which leaves a pause between movements.
        var pulseAnimator = new ZindleAnimator { Clips = Moves.Always(1.4f, new ScaleXYZNode { CurveY = WorkScale }) };
        // A sibling of the stand, not its child, so the vertical scaling of the planks doesn't
        // squash the carpenters or move the emitters.
        var work = new SceneObject("Work")
        {
            Children =
            {
                new SceneObject("Dust")
                {
                    Transform = { LocalPosition = new Vector3(0, 0.3f, 0) },
                    Components = { new ParticleEmitter(Particles.Puff with { Burst = 0, Rate = 3, Ring = 1.5f }) },
                },
                new SceneObject("Chips")
                {
                    Transform = { LocalPosition = new Vector3(0.4f, 1.2f, 1) },
                    Components = { new ParticleEmitter(Particles.WoodChips with { Burst = 0, Rate = 2.5f }) { Height = 1.2f } },
                },
                CreateCarpenter(new Vector3(-0.35f, 1.6f, 1.4f), 70),
                CreateCarpenter(new Vector3(0.5f, 2.5f, -1.4f), -30),
            },
        };
        // The thud spawns at 0.6 of the clip, 0.27 of 0.45 seconds, just when RiseScale peaks at
        // 1.12. Change both values together, or the sound and dust no longer match the movement.
        var buildAnimator = new ZindleAnimator
        {
            Clips = new()
            {
                {
                    ConstructionView.BuildTrigger, new()
                    {
                        Duration = 0.45f,
                        Nodes =
                        [
                            new ScaleXYZNode { CurveY = RiseScale },
                            new CreateVfxEffectNode { VfxTemplate = MomentEffects.Thud, NormalizedSpawnTime = 0.6f },
                        ],
                    }
                },
                // Ends at once, since the animation of the finished building starts with the same scaffolding.
                { ConstructionView.IdleTrigger, null },
            },
        };
        // The half turn negates x and z for all children: the carpenter at (-0.35, 1.6, 1.4) ends
        // up at (0.35, 1.6, -1.4), on the camera's side.
        return new SceneObject
        {
            // Faces the camera, like the buildings.
            Transform = { LocalEulerAngles = new Vector3(0, 180, 0) },
            Components =
            {
                new NavigationObstacle { Size = new Vector2(3, 2.6f) },
                new ConstructionView
                {
                    ZindleAnimator = buildAnimator,
                    ZindleAnimatorPulse = pulseAnimator,
                    FxInProcessRoot = work,
                    FxClaim = WorldEffects.Collected,
                },
            },
            Children =
            {
                new SceneObject("Stand")
                {
                    // The rise scales this parent and the sway its child, so the two factors
                    // multiply instead of overwriting each other.
                    Components = { buildAnimator, new AnimationHelper() },
                    Children =
                    {
                        new SceneObject("Planks") { Components = { new MeshRenderer(Groundwork.Scaffold), pulseAnimator } },
                    },
                },
                work,
            },
        };
    });

    /// <summary>Creates a carpenter who hammers on the planks. His face must be visible.</summary>
    private static SceneObject CreateCarpenter(Vector3 position, float turn)
    {
        var carpenter = Figures.Woodcutter.Build(LeisureClips.Knock);
        carpenter.Transform.LocalPosition = position;
        carpenter.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
        // Swaps the mesh in the hand for a hammer. The figure must have a hand with a renderer, or
        // this throws.
        Figure.PartOf(carpenter, Figure.Hand).Get<MeshRenderer>()!.Mesh = Tools.Hammer;
        carpenter.Get<StateAnimator>()!.ViewRadius = 2;
        // Repeats the clip that the figure was built with, so change both together.
        carpenter.Add(new RepeatedAnimation(LeisureClips.Knock, 0));
        return carpenter;
    }
}
