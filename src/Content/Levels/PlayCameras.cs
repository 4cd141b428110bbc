using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The cameras that follow the hero, from close by to far off. The settings choose one of them.</summary>
internal static class PlayCameras
{
    private const float Pitch = 50;

    private static readonly float[] Distances = [17, 20.5f, 25];

    public static IReadOnlyList<VirtualCamera> AddTo(Scene scene, Vector3 start)
    {
        var look = Rotations.Euler(Pitch, 0, 0);
        var cameras = new List<VirtualCamera>();
        foreach (var distance in Distances)
        {
            var offset = Vector3.Transform(Vector3.UnitZ, look) * -distance + Vector3.UnitY;
            var camera = new VirtualCamera { FieldOfView = 35, Offset = offset };
            scene.Add(new SceneObject($"Camera {distance}")
            {
                Transform = { LocalRotation = look, LocalPosition = start + offset },
                Components = { camera },
            });
            cameras.Add(camera);
        }

        return cameras;
    }
}
