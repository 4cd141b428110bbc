using Content.Clips;
using Content.Models;
using Game.Buildings;

namespace Content.Moments;

/// <summary>Joins a building's model to its moments: the rules only say "build" and "upgrade".</summary>
/// <param name="gain">Makes the sign that says what a level has brought.</param>
public sealed class BuildingShow(StagedModel model, int level, Func<int, SceneObject>? gain = null) : SceneComponent
{
    /// <summary>Units between the roof and the sign.</summary>
    private const float Gap = 1.5f;

    protected override void OnStart() => Get<StateAnimator>()!.Happened += happened =>
    {
        var shown = Get<MeshRenderer>()!;
        if (happened.Name == BuildingClips.Built)
            BuildingFinished.Play(Object.Parent!, shown, Onlookers.Near(Object), MakeGain);
        else if (happened.Name == BuildingClips.Raised && level > model.First)
        {
            shown.Mesh = model[level - 1];
            // The camera is still on its way.
            if (Object.GetInParents<LevelView>() is { ShouldApplyForFirstElement: true })
                return;
            BuildingGrown.Play(shown, model[level], Onlookers.Near(Object), MakeGain);
        }
    };

    private SceneObject? MakeGain()
    {
        if (gain is null)
            return null;
        var sign = Object.Scene!.Add(gain(level));
        sign.Transform.LocalPosition = Transform.Position + new Vector3(0, model[level].Bounds.Max.Y + Gap, 0);
        return sign;
    }
}
