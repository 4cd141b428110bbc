using Engine.Loop;
using Engine.Tweens;

namespace Engine.Cameras;

/// <summary>Chooses the virtual camera to show, blends between them, and shakes the view.</summary>
public sealed class CameraDirector : LoopModule
{
    public const float DefaultBlendSeconds = 0.7f;

    /// <summary>Speed of the shaking, as a multiple of the calm movement of <see cref="CameraNoise"/>.</summary>
    private const double ShakeFrequency = 12;

    private readonly List<VirtualCamera> _cameras = [];
    private long _enabledCameras;
    private CameraPose _blendStart;
    private CameraPose _shownPose;

    /// <summary>From 0 at the start of a transition to 1 at its end.</summary>
    private float _blendProgress = 1;

    private float _minBlendSeconds;
    private float _shakeStrength;
    private float _shakeSeconds;
    private float _remainingShakeSeconds;

    /// <summary>Duration of the transition between two cameras.</summary>
    public float BlendSeconds { get; set; } = DefaultBlendSeconds;

    public VirtualCamera? Live { get; private set; }

    /// <param name="strength">Initial amplitude in world units. It decreases to zero over the duration.</param>
    public void Shake(float strength, float seconds)
    {
        // A weak shake doesn't replace a stronger one.
        if (seconds <= 0 || strength <= 0 || strength < GetShakeStrength())
            return;

        _shakeStrength = strength;
        _shakeSeconds = seconds;
        _remainingShakeSeconds = seconds;
    }

    /// <summary>Switches to the next camera without a transition.</summary>
    public void Cut()
    {
        Live = null;
        _blendProgress = 1;
    }

    internal long Add(VirtualCamera camera)
    {
        _cameras.Add(camera);
        _enabledCameras++;
        return _enabledCameras;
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
        if (ChooseCamera() is not { } camera)
        {
            Live = null;
            return;
        }

        // Cameras also move while the game is paused, so that a window can show its building.
        var seconds = Math.Min(Loop.Clock.UnscaledDelta, Clock.MaxDelta);
        if (camera != Live)
            SwitchTo(camera);

        _shownPose = camera.Advance(seconds);
        if (_blendProgress < 1)
        {
            var duration = MathF.Max(BlendSeconds, _minBlendSeconds);
            _blendProgress = BlendSeconds <= 0 ? 1 : Math.Min(1, _blendProgress + seconds / duration);
            _shownPose = CameraPose.Blend(_blendStart, _shownPose, Eases.Smooth(_blendProgress));
        }

        var position = _shownPose.Position + AdvanceShake(seconds);
        Loop.Module<MainCamera>().Show(position, _shownPose.Rotation, _shownPose.FieldOfView);
    }

    private void SwitchTo(VirtualCamera camera)
    {
        if (Live is not null)
        {
            _blendStart = _shownPose;
            _blendProgress = 0;
            _minBlendSeconds = MathF.Max(Live.MinBlendSeconds, camera.MinBlendSeconds);
        }

        Live = camera;
        camera.Snap();
    }

    /// <summary>Continues the shake by some seconds, and returns its offset in the world.</summary>
    private Vector3 AdvanceShake(float seconds)
    {
        if (_remainingShakeSeconds <= 0)
            return Vector3.Zero;

        _remainingShakeSeconds -= seconds;
        var direction = Vector3.Transform(CameraNoise.At(Loop.Clock.UnscaledTime * ShakeFrequency), _shownPose.Rotation);
        return direction * GetShakeStrength();
    }

    private float GetShakeStrength()
    {
        if (_remainingShakeSeconds <= 0)
            return 0;

        var remainingFraction = _remainingShakeSeconds / _shakeSeconds;
        return _shakeStrength * remainingFraction * remainingFraction;
    }

    private VirtualCamera? ChooseCamera()
    {
        VirtualCamera? best = null;
        foreach (var camera in _cameras)
        {
            if (best is null || camera.Priority > best.Priority
                || (camera.Priority == best.Priority && camera.EnableOrder > best.EnableOrder))
            {
                best = camera;
            }
        }

        return best;
    }
}
