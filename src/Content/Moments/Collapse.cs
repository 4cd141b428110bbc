using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Animation;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>The model of a building that has just been beaten: it sinks in a cloud of dust, and is gone.</summary>
public sealed class Collapse : SceneComponent
{
    protected override void OnStart()
    {
        var player = new ClipPlayer();
        Object.Add(player);
        player.Play(BuildingClips.Destroyed, (Object.Parent ?? Object).Destroy);
        MomentEffects.Crash.Show(Transform.Position);
        MomentEffects.Smoulder.Show(Transform.Position + new Vector3(0, 0.6f, 0), 0.8f);
    }
}
