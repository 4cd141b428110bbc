namespace Content.Levels;

/// <summary>Position and angle of a camera relative to the hero.</summary>
/// <param name="Offset">From the hero to the camera, for a heading of 0.</param>
/// <param name="Pitch">In degrees, downwards.</param>
/// <param name="Yaw">Angle by which the camera looks past the hero to the right, in degrees.</param>
/// <param name="FieldOfView">Vertical field of view in degrees.</param>
internal readonly record struct Shot(Vector3 Offset, float Pitch, float Yaw, float FieldOfView);

/// <summary>Position and movement of the hero in the current frame, for which a shot is composed.</summary>
/// <param name="Velocity">Smoothed, in units per second.</param>
/// <param name="Heading">The camera's direction around the hero, in degrees clockwise from north.</param>
/// <param name="Seconds">Time since the last frame.</param>
/// <param name="IsFirst">Whether the camera has just been switched on, so that nothing has to be smoothed.</param>
internal readonly record struct ShotMoment(
    GameLoop Loop,
    Vector3 Hero,
    Vector3 Velocity,
    float Heading,
    float Seconds,
    bool IsFirst)
{
    /// <summary>Minimum speed that counts as walking, in units per second.</summary>
    private const float MinWalkingSpeed = 1;

    public bool IsWalking => Velocity.Length() > MinWalkingSpeed;
}

/// <summary>Modifies what a camera shows. It doesn't change the camera itself: <see cref="ShotComposer"/> does.</summary>
internal interface IShotPart
{
    /// <returns>The camera's direction around the hero if he is at this position, in degrees from north.</returns>
    float HeadingAt(Vector3 position) => 0;

    /// <param name="shot">The shot as modified by the previous parts.</param>
    Shot Compose(Shot shot, in ShotMoment now);
}
