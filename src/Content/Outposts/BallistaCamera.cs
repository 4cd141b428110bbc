namespace Content.Outposts;

/// <summary>
/// Controls the camera behind a ballista that the player aims. The ballista and its crew are in the foreground, the target is
/// in the distance.
/// </summary>
/// <remarks>Its parent object must be at the position of the ballista.</remarks>
internal sealed class BallistaCamera : SceneComponent
{
    private const float FieldOfView = 50;

    /// <summary>Angle below the horizon, in degrees.</summary>
    private const float Pitch = 20;

    /// <summary>Distance of the camera behind the ballista, in world units.</summary>
    private const float DistanceBehind = 15.5f;

    /// <summary>Height of the camera above the ballista, in world units. The camera has to look over walls.</summary>
    private const float HeightAbove = 10;

    /// <summary>
    /// Sideways position of the camera: 0 is the centre of the island, 1 the ballista. Further in, the army is visible too.
    /// </summary>
    private const float SidewaysFraction = 0.45f;

    /// <summary>
    /// Fraction of the angle to the marker by which the camera turns. The keep in the north stays on the screen.
    /// </summary>
    private const float TurnFraction = 0.6f;

    /// <summary>Time in which the camera completes about two thirds of a turn, in seconds.</summary>
    private const float TurnSeconds = 0.5f;

    /// <summary>Direction of the camera in degrees. Null in the first frame, in which it doesn't turn gradually.</summary>
    private float? _heading;

    public static VirtualCamera Create() => new SceneObject("Aiming camera")
    {
        Components = { new VirtualCamera { FieldOfView = FieldOfView, Priority = 5 }, new BallistaCamera() },
    }.Get<VirtualCamera>()!;

    protected override void OnEnabled() => _heading = null;

    protected override void OnLateUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (camera.Follow is not { Position: var markerPosition })
            return;

        var ballistaPosition = Object.Parent!.Transform.Position;
        var pivot = ballistaPosition with { X = SidewaysFraction * ballistaPosition.X };
        var toMarker = markerPosition - pivot;
        var targetHeading = TurnFraction * Rotations.YawOf(new Vector2(toMarker.X, toMarker.Z));
        var heading = targetHeading;
        if (_heading is { } lastHeading)
        {
            var remainingAngle = MathF.IEEERemainder(targetHeading - lastHeading, 360);
            heading = lastHeading + remainingAngle * Eases.SmoothingFactor(Clock.UnscaledDelta, TurnSeconds);
        }

        _heading = heading;
        Transform.Rotation = Rotations.Euler(Pitch, heading, 0);
        camera.Offset = pivot - markerPosition
            + Vector3.Transform(new Vector3(0, HeightAbove, -DistanceBehind), Rotations.Euler(0, heading, 0));
    }
}
