using Engine.Loop;
using Engine.Tweens;

namespace Engine.Cameras;

/// <summary>Chooses the virtual camera to show, blends between them, and shakes the picture.</summary>
public sealed class CameraDirector : LoopModule
{
    public const float DefaultBlend = 0.7f;

    private readonly List<VirtualCamera> _cameras = [];
    private long _switches;
    private CameraPose _from;
    private CameraPose _shown;
    private float _blended = 1;
    private float _minDuration;
    private float _shakeStrength;
    private float _shakeSeconds;
    private float _shakeLeft;

    /// <summary>Duration of the transition between two cameras.</summary>
    public float BlendSeconds { get; set; } = DefaultBlend;

    public VirtualCamera? Live { get; private set; }

    /// <param name="strength">Initial amplitude in world units. It decreases to zero over the duration.</param>
    public void Shake(float strength, float seconds)
    {
        // A weak shake doesn't replace a stronger one.
        if (seconds <= 0 || strength <= 0 || strength < ShakeNow())
            return;

        _shakeStrength = strength;
        _shakeSeconds = seconds;
        _shakeLeft = seconds;
    }

    /// <summary>Switches to the next camera without a transition.</summary>
    public void Cut()
    {
        Live = null;
        _blended = 1;
    }

    internal long Add(VirtualCamera camera)
    {
        _cameras.Add(camera);
        return ++_switches;
    }

    internal void Remove(VirtualCamera camera) => _cameras.Remove(camera);

    protected override void OnAttached()
    {
        Loop.On(LoopPhase.Cameras, Advance);
        Loop.Stage.SceneClosed += _ =>
        {
            // There is no transition from the camera of a closed scene.
            if (Live is { IsDestroyed: true })
                Cut();
        };
    }

    private void Advance()
    {
        if (Choose() is not { } camera)
        {
            Live = null;
            return;
        }

        // Cameras also move while the game is paused, so that a window can show its building.
        var seconds = Math.Min(Loop.Clock.UnscaledDelta, Clock.MaxDelta);
        if (camera != Live)
        {
            if (Live is not null)
            {
                _from = _shown;
                _blended = 0;
                _minDuration = MathF.Max(Live.MinBlendSeconds, camera.MinBlendSeconds);
            }

            Live = camera;
            camera.Snap();
        }

        _shown = camera.Advance(seconds);
        if (_blended < 1)
        {
            _blended = BlendSeconds <= 0 ? 1 : Math.Min(1, _blended + seconds / MathF.Max(BlendSeconds, _minDuration));
            _shown = CameraPose.Blend(_from, _shown, Eases.Smooth(_blended));
        }

        Loop.Module<MainCamera>().Show(_shown.Position + ShakeOffset(seconds), _shown.Rotation, _shown.FieldOfView);
    }

    private Vector3 ShakeOffset(float seconds)
    {
        if (_shakeLeft <= 0)
            return Vector3.Zero;

        _shakeLeft -= seconds;
        return Vector3.Transform(CameraNoise.At(Loop.Clock.UnscaledTime * 12), _shown.Rotation) * ShakeNow();
    }

    private float ShakeNow()
    {
        if (_shakeLeft <= 0)
            return 0;

        var left = _shakeLeft / _shakeSeconds;
        return _shakeStrength * left * left;
    }

    private VirtualCamera? Choose()
    {
        VirtualCamera? best = null;
        foreach (var camera in _cameras)
        {
            if (best is null || camera.Priority > best.Priority
                || (camera.Priority == best.Priority && camera.SwitchedOn > best.SwitchedOn))
            {
                best = camera;
            }
        }

        return best;
    }
}
