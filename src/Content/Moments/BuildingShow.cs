using Content.Clips;
using Content.Models;
using Game.Buildings;

namespace Content.Moments;

/// <summary>Plays the moments of a building when its animator reports that it was built or upgraded.</summary>
/// <param name="gain">Creates the sign that shows what a level has brought.</param>
public sealed class BuildingShow(StagedModel model, int level, Func<int, SceneObject>? gain = null) : SceneComponent
{
    /// <summary>Distance between roof and sign, in world units.</summary>
    private const float SignOffset = 1.5f;

    protected override void OnStart() => Get<StateAnimator>()!.EventReached += PlayMoment;

    private void PlayMoment(ClipEvent clipEvent)
    {
        var renderer = Get<MeshRenderer>()!;
        if (clipEvent.Name == BuildingClips.Built)
        {
            BuildingFinished.Play(Object.Parent!, renderer, Onlookers.Near(Object), MakeGainSign);
        }
        else if (clipEvent.Name == BuildingClips.LevelReached && level > model.First)
        {
            renderer.Mesh = model[level - 1];

            // The event is repeated when the camera has arrived.
            if (Object.GetInParents<LevelView>() is { ShouldApplyForFirstElement: true })
                return;

            BuildingGrown.Play(renderer, model[level], Onlookers.Near(Object), MakeGainSign);
        }
    }

    private SceneObject? MakeGainSign()
    {
        if (gain is null)
            return null;

        var sign = Object.Scene!.Add(gain(level));
        sign.Transform.LocalPosition = Transform.Position + new Vector3(0, model[level].Bounds.Max.Y + SignOffset, 0);
        return sign;
    }
}
