/*
 * Measures a frame in which 100 animators play the same looping clip. The clip definition is
 * static and shared, while each animator sits on its own object with a child called Sign, the name
 * that the clip's paths refer to.
 */
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Benchmarks.Studio;

public sealed class ClipFrame : Benchmark
{
    private static readonly ZindleAnimatorClips Clips = new()
    {
        {
            "pulse", new()
            {
                Loop = true,
                Duration = 1,
                Ease = Ease.InOutSine,
                Events = { { "beat", 0.5f } },
                Nodes =
                {
                    new ScaleXYZNode { CurveOverall = new Curve { { 0, 1 }, { 0.5f, 1.2f }, { 1, 1 } } },
                    new RotationXYZNode { RangeY = (0, 360), TransformPaths = ["Sign"] },
                    new SceneObjectSetActiveNode { SceneObjectPaths = ["Sign"] },
                },
            }
        },
    };

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public ClipFrame()
    {
        for (var i = 0; i < 100; i++)
        {
            var animator = new ZindleAnimator { Clips = Clips };
            _loop.Stage.Add(new SceneObject("button") { Components = { animator }, Children = { new SceneObject("Sign") } });
            // The clip loops, so one call keeps the animator busy for all rounds.
            animator.Play("pulse");
        }
    }

    public override string Name => "Frame with 100 clips";

    public override string ExpectedResult => "no allocation";

    /// <summary>
    /// 500 frames of 1/30 s cover more than 16 passes of the one-second clip, including its event
    /// and its restart.
    /// </summary>
    public override int WarmUps => 500;

    public override void Round() => _loop.RunFrame(1 / 30.0);

    public override void Dispose() => _loop.Dispose();
}
