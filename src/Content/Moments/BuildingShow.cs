using Content.Clips;
using Content.Models;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>Joins a building's model to its moments: the rules only say "build" and "upgrade".</summary>
public sealed class BuildingShow(StagedModel model, int level, Func<SceneObject?>? gain = null) : SceneComponent
{
    protected override void OnStart() => Get<StateAnimator>()!.Happened += happened =>
    {
        var shown = Get<MeshRenderer>()!;
        if (happened.Name == BuildingClips.Built)
            BuildingFinished.Play(Object.Parent!, shown, Onlookers.Near(Object), gain);
        else if (happened.Name == BuildingClips.Raised && level > model.First)
        {
            shown.Mesh = model[level - 1];
            BuildingGrown.Play(shown, model[level], Onlookers.Near(Object));
        }
    };
}
