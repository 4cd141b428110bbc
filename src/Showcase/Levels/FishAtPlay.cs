/*
 * Shows the leaping fish above a water surface, with a fixed camera that looks down at them. Build
 * keeps the animator of the school and starts one clip; Steps offers each clip that the animator
 * knows.
 */
using Content.Levels;
using Zindle.Animator;

namespace Showcase.Levels;

/// <summary>The fish that leap out of the sea near the harbour.</summary>
public sealed class FishAtPlay : Exhibit
{
    private ZindleAnimator _school = null!;

    public override string Group => "Levels";

    public override float PictureAfter => 0.8f;

    public override void Build(Scene scene)
    {
        scene.Add(new SceneObject("Sea") { Components = { new WaterSurface() } });
        _school = scene.Add(LeapingFish.Make(default, turn: 345)).Get<ZindleAnimator>()!;
        scene.Add(new SceneObject("Camera")
        {
            Transform = { LocalPosition = new Vector3(0, 6, -10), LocalEulerAngles = new Vector3(30, 0, 0) },
            Components = { new VirtualCamera() },
        });
        _school.Play("in turn");
    }

    /// <summary>
    /// Reads the clips from the animator that Build stores, so Build must have run before the steps
    /// are listed.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
        _school.GetClipKeys().Select(clip => new ExhibitStep(clip, () => _school.Play(clip), 3));
}
