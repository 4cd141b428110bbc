using Content.Clips;
using Engine.Animation;
using Engine.Scenes;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>The model of a building that has just been beaten: it sinks in a cloud of dust, and is gone.</summary>
/// <param name="crash">Leaps up around it.</param>
public sealed class Collapse(Template<VfxObject> crash) : SceneComponent
{
    protected override void OnStart()
    {
        var player = new ClipPlayer();
        Object.Add(player);
        player.Play(BuildingClips.Destroyed, (Object.Parent ?? Object).Destroy);
        crash.Show(Transform.Position);
    }
}
