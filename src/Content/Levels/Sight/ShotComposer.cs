namespace Content.Levels;

/// <summary>Places the camera in each frame. The parts of its lens modify the shot one after another.</summary>
internal sealed class ShotComposer(FollowCameraSettings lens, float distance) : SceneComponent
{
    /// <summary>In units per second. Faster movements are teleports and don't count.</summary>
    private const float MaxSpeed = 20;

    /// <summary>Time constant with which the hero's velocity is smoothed, in seconds.</summary>
    private const float VelocityTimeConstant = 0.35f;

    private readonly IShotPart[] _parts = [.. lens.Parts(lens)];
    private Vector3? _lastPosition;
    private Vector3 _velocity;

    protected override void OnCreated() => Get<VirtualCamera>()!.Heading = HeadingAt;

    protected override void OnEnabled()
    {
        _lastPosition = null;
        _velocity = default;
    }

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;

        var position = camera.Follow.Position;
        var seconds = Clock.UnscaledDelta;
        var step = position - (_lastPosition ?? position);
        if (seconds > 0 && step.Length() < MaxSpeed * seconds)
            _velocity = Vector3.Lerp(_velocity, step / seconds, Eases.SmoothingFactor(seconds, VelocityTimeConstant));

        var now = new ShotMoment(Loop, position, _velocity, HeadingAt(position), seconds, IsFirst: _lastPosition is null);
        _lastPosition = position;

        var shot = new Shot(lens.Offset(distance), lens.Pitch, 0, lens.FieldOfView);
        foreach (var part in _parts)
            shot = part.Compose(shot, now);

        camera.Offset = shot.Offset;
        camera.FieldOfView = shot.FieldOfView;
        Transform.LocalRotation = Rotations.Euler(shot.Pitch, shot.Yaw, 0);
    }

    private float HeadingAt(Vector3 position)
    {
        var heading = 0f;
        foreach (var part in _parts)
            heading += part.HeadingAt(position);
        return heading;
    }
}
