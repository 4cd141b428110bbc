using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Ui;
using Game.Providers.Canvases;

namespace Content.Levels;

/// <summary>The cameras that follow the hero, from close by to far off. The settings choose one of them.</summary>
internal static class PlayCameras
{
    /// <summary>Degrees by which they look down. What stands in the world to be read leans back as far.</summary>
    public const float Pitch = 46;

    private static readonly float[] Distances = [18, 22, 27];

    /// <summary>Seconds: enough to swallow steps and the ends of slopes.</summary>
    private static readonly Vector3 Lag = new(0.3f);

    public static IReadOnlyList<VirtualCamera> AddTo(Scene scene, Vector3 start)
    {
        var cameras = new List<VirtualCamera>();
        foreach (var distance in Distances)
            cameras.Add(Add(scene, start, distance, 2.2f));
        return cameras;
    }

    /// <summary>The first thing that a player sees: castle and village before the sea. Then the play camera takes over.</summary>
    internal static void AddOpeningShot(Scene scene)
    {
        if (_hasOpened)
            return;
        _hasOpened = true;
        var look = Rotations.Euler(18, 0, 0);
        scene.Add(new SceneObject("Opening shot")
        {
            Transform = { LocalRotation = look, LocalPosition = new Vector3(0, 1, 9) - Vector3.Transform(Vector3.UnitZ,
                look) * 46 },
            Components = { new VirtualCamera { FieldOfView = 35, Priority = 10 }, new Opening() },
        });
    }

    private static bool _hasOpened;

    /// <summary>Comes slowly nearer, then switches itself off. What stands at the edges of the picture waits for that.</summary>
    private sealed class Opening : SceneComponent
    {
        private const float Seconds = 3.2f;

        private float _played;
        private FadeGroup? _hud;

        protected override void OnUpdate()
        {
            _played += Clock.UnscaledDelta;
            if (_hud is null && Loop.Stage.FindAll<Canvas>()
                .Find(static canvas => canvas.Object.Name == CanvasName.UI) is { } canvas)
                canvas.Object.Add(_hud = new FadeGroup());
            if (_hud is not null)
            {
                _hud.Alpha = Math.Clamp((_played - Seconds - 0.9f) / 0.4f, 0, 1);
                // Nobody presses what he can't see.
                _hud.BlocksPointer = _hud.Alpha > 0;
            }

            Transform.LocalPosition += Transform.Forward * Clock.UnscaledDelta * 1.1f;
            Loop.Module<CameraDirector>().BlendSeconds = _played < Seconds + 1.8f ? 1.6f : 0.7f;
            if (_played > Seconds)
                Get<VirtualCamera>()!.Enabled = false;
            if (_played > Seconds + 2)
                Object.Destroy();
        }
    }

    /// <param name="ahead">Units north of the hero at which the camera looks.</param>
    internal static VirtualCamera Add(Scene scene, Vector3 start, float distance, float ahead)
    {
        var camera = Make(distance, ahead);
        camera.Transform.LocalPosition = start + camera.Offset;
        scene.Add(camera.Object);
        return camera;
    }

    /// <inheritdoc cref="Add"/>
    internal static VirtualCamera Make(float distance, float ahead)
    {
        var look = Rotations.Euler(Pitch, 0, 0);
        var offset = Vector3.Transform(Vector3.UnitZ, look) * -distance + new Vector3(0, 1, ahead);
        var camera = new VirtualCamera { FieldOfView = 35, Offset = offset, Lag = Lag };
        _ = new SceneObject($"Camera {distance}") { Transform = { LocalRotation = look }, Components = { camera } };
        return camera;
    }
}
