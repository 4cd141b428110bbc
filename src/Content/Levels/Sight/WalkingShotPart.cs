namespace Content.Levels;

/// <summary>
/// Moves the camera back while the hero walks towards it. Otherwise the player wouldn't see where he is going, since the
/// camera looks from a low angle.
/// </summary>
internal sealed class WalkingShotPart : IShotPart
{
    /// <summary>Offset of the camera when the hero walks towards it at full speed, in world units.</summary>
    private static readonly Vector3 MaxOffset = new(0, 1.2f, -6);

    /// <summary>Speed towards the camera at which it has moved back completely, in units per second.</summary>
    private const float FullSpeed = 6;

    /// <summary>
    /// Time constant of the movement in seconds. It is so long that the camera doesn't react to short turns.
    /// </summary>
    private const float TimeConstant = 0.9f;

    /// <summary>Minimum change per second, as a fraction of the offset, so that the camera comes to rest.</summary>
    private const float MinSpeed = 0.1f;

    private float _fraction;

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        var towards = -Vector3.Transform(now.Velocity, Rotations.Euler(0, -now.Heading, 0)).Z;
        _fraction = now.IsFirst
            ? 0
            : Eases.Approach(_fraction, Math.Clamp(towards / FullSpeed, 0, 1), now.Seconds, TimeConstant, MinSpeed);
        return shot with { Offset = shot.Offset + MaxOffset * _fraction };
    }
}
