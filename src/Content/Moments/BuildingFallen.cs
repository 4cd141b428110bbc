using System.Numerics;
using Content.Clips;
using Content.Effects;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>A tent or wall of the raiders gives way: it breaks down into the ground, with dust and smoke over it.</summary>
public sealed class BuildingFallen : SceneComponent
{
    /// <param name="standing">As it stood; the copy takes its place below the building.</param>
    public static Template Of(SceneObject standing)
    {
        var (shown, place) = (standing.Get<MeshRenderer>()!, standing.Transform);
        return new Template($"Fallen {shown.Mesh.Name}", () => new SceneObject
        {
            Components = { new BuildingFallen() },
            Children =
            {
                new SceneObject("Model")
                {
                    Transform = { LocalRotation = place.Rotation, LocalScale = place.WorldScale },
                    Components = { new MeshRenderer(shown.Mesh) { Material = shown.Material }, BuildingClips.Animator() },
                },
            },
        });
    }

    protected override void OnStart()
    {
        var place = Transform.Position;
        MomentEffects.Crash.Show(place);
        MomentEffects.Smoulder.Show(place + new Vector3(0, 0.6f, 0), 0.8f);
    }
}
