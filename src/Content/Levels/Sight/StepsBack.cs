namespace Content.Levels;

/// <summary>
/// A flat camera shows little of what lies before somebody who walks towards it: then it steps back, and he sees where he
/// goes.
/// </summary>
internal sealed class StepsBack : IShotPart
{
    /// <summary>How far, while he walks at his usual pace.</summary>
    private static readonly Vector3 Way = new(0, 1.2f, -6);

    /// <summary>Units a second.</summary>
    private const float Pace = 6;

    /// <summary>Seconds in which two thirds of the way are done: short turns are no reason to move.</summary>
    private const float Calm = 0.9f;

    /// <summary>Share of the way in a second, so that the camera comes to a stand.</summary>
    private const float Slowest = 0.1f;

    private float _share;

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        var towards = -Vector3.Transform(now.Velocity, Rotations.Euler(0, -now.Heading, 0)).Z;
        _share = now.IsFirst ? 0 : Eases.Approach(_share, Math.Clamp(towards / Pace, 0, 1), now.Seconds, Calm, Slowest);
        return shot with { Offset = shot.Offset + Way * _share };
    }
}
