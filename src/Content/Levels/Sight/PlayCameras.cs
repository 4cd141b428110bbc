using Content.Places;

namespace Content.Levels;

/// <summary>The cameras that follow the hero, from close by to far off. The settings choose one of them.</summary>
internal static class PlayCameras
{
    /// <summary>Degrees by which what stands in the world to be read leans back, like the camera at home.</summary>
    public static readonly float Pitch = PlayLens.AtHome.Pitch;

    /// <summary>Seconds: enough to swallow steps and the ends of slopes.</summary>
    private static readonly Vector3 Lag = new(0.3f);

    public static IReadOnlyList<VirtualCamera> AddTo(Scene scene, Landscape land, Vector2 hero, PlayLens lens)
    {
        scene.Add(new SceneObject("Sight")
        {
            Components = { new LooksThrough(land), new WholeOrGone(), new SignsInSight(), new DuckingBushes() },
        });
        var cameras = new List<VirtualCamera>();
        foreach (var distance in lens.Distances)
            cameras.Add(Add(scene, land.OnGround(hero), lens, distance));
        return cameras;
    }

    internal static VirtualCamera Add(Scene scene, Vector3 start, PlayLens lens, float distance)
    {
        var camera = new VirtualCamera { FieldOfView = lens.FieldOfView, Offset = lens.Offset(distance), Lag = Lag };
        scene.Add(new SceneObject($"Camera {distance}")
        {
            Transform = { LocalRotation = lens.Look, LocalPosition = start + camera.Offset },
            Components = { camera, new ShotComposer(lens, distance) },
        });
        return camera;
    }
}
