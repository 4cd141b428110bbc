using Content.Places;

namespace Content.Levels;

/// <summary>The cameras that follow the hero, from near to far. The settings determine which one is used.</summary>
internal static class FollowCameras
{
    /// <summary>Angle by which signs in the world lean back to face the camera, in degrees.</summary>
    public static readonly float Pitch = FollowCameraSettings.AtHome.Pitch;

    /// <summary>Time constant of the cameras, in seconds. It smooths out steps and the ends of slopes.</summary>
    private static readonly Vector3 Lag = new(0.3f);

    public static IReadOnlyList<VirtualCamera> AddTo(Scene scene, Landscape land, Vector2 hero, FollowCameraSettings lens)
    {
        scene.Add(new SceneObject("Sight")
        {
            Components =
            {
                new OccluderFader(land, isHome: lens == FollowCameraSettings.AtHome), new CutOffPeopleHider(),
                new GroundSignChecks(), new DuckingBushes(),
            },
        });
        var cameras = new List<VirtualCamera>();
        foreach (var distance in lens.Distances)
            cameras.Add(Add(scene, land.OnGround(hero), lens, distance));
        return cameras;
    }

    internal static VirtualCamera Add(Scene scene, Vector3 start, FollowCameraSettings lens, float distance)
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
