namespace Content.Levels;

/// <summary>Asks all who have a say in a picture, in the order in which the lens names them, and places the camera.</summary>
internal sealed class ShotComposer(PlayLens lens, float distance) : SceneComponent
{
    /// <summary>Units a second. Who is faster has been put elsewhere.</summary>
    private const float Fastest = 20;

    /// <summary>Seconds in which two thirds of a change of pace are noticed.</summary>
    private const float Calm = 0.35f;

    private readonly IReadOnlyList<IShotPart> _parts = lens.Parts(lens);
    private Vector3? _before;
    private Vector3 _velocity;

    protected override void OnCreated() => Get<VirtualCamera>()!.Heading = HeadingAt;

    protected override void OnEnabled() => (_before, _velocity) = (null, default);

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (place, seconds) = (camera.Follow.Position, Clock.UnscaledDelta);
        var step = place - (_before ?? place);
        if (seconds > 0 && step.Length() < Fastest * seconds)
            _velocity = Vector3.Lerp(_velocity, step / seconds, Eases.Follow(seconds, Calm));
        var now = new ShotMoment(Loop, place, _velocity, HeadingAt(place), seconds, IsFirst: _before is null);
        _before = place;
        var shot = new Shot(lens.Offset(distance), lens.Pitch, 0, lens.FieldOfView);
        foreach (var part in _parts)
            shot = part.Compose(shot, now);
        (camera.Offset, camera.FieldOfView) = (shot.Offset, shot.View);
        Transform.LocalRotation = Rotations.Euler(shot.Pitch, shot.Aside, 0);
    }

    private float HeadingAt(Vector3 place)
    {
        var heading = 0f;
        foreach (var part in _parts)
            heading += part.HeadingAt(place);
        return heading;
    }
}
