using Content.Clips;
using Content.Models;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>Joins a building's model to its moments: the rules only say "build" and "upgrade".</summary>
public sealed class BuildingShow(StagedModel model, int level) : SceneComponent
{
    protected override void OnStart() => Get<StateAnimator>()!.Happened += happening =>
    {
        var shown = Get<MeshRenderer>()!;
        if (happening.Name == BuildingClips.Built)
            BuildingFinished.Play(Object.Parent!, shown, null, []);
        else if (happening.Name == BuildingClips.Raised && level > model.First)
        {
            shown.Mesh = model[level - 1];
            CastleGrown.Play(shown, model[level], []);
        }
    };
}
