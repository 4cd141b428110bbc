namespace Content.Levels;

/// <summary>Angle, field of view and distance of a camera that follows the hero.</summary>
/// <param name="Pitch">In degrees, downwards.</param>
/// <param name="FieldOfView">Vertical, in degrees.</param>
/// <param name="FeetAt">
/// Vertical screen position of the hero's feet, from -1 at the lower edge to 1 at the upper edge.
/// </param>
/// <param name="Distances">
/// Distances to the hero from near to far, in world units. The settings determine which one is used.
/// </param>
public sealed record FollowCameraSettings(float Pitch, float FieldOfView, float FeetAt, IReadOnlyList<float> Distances)
{
    /// <summary>
    /// Settings for the home island. Half the field of view is larger than the pitch, so the horizon is always visible
    /// and there is space above towers. The hero's feet are in the lowest fifth of the screen, so that there isn't much
    /// empty ground in front of him.
    /// </summary>
    public static readonly FollowCameraSettings AtHome = new(Pitch: 14, FieldOfView: 38, FeetAt: -0.6f, [11, 13, 16.5f])
    {
        Parts = static _ => [new WalkingShotPart(), new CastleShotPart()],
    };

    /// <summary>
    /// Settings for places where the hero is behind a wall or a slope. The camera is farther away, and thus higher above
    /// them.
    /// </summary>
    public static readonly FollowCameraSettings OverWalls =
        new(Pitch: 14.5f, FieldOfView: 38, FeetAt: -0.58f, [15]) { Parts = static _ => [new CastleShotPart()] };

    /// <summary>
    /// Settings for islands. The camera is closer than at home, since the fight is more important than the ground in
    /// front of it. The keep, the sea and the sky are still visible.
    /// </summary>
    public static readonly FollowCameraSettings InBattle = new(Pitch: 12, FieldOfView: 45, FeetAt: -0.68f, [10.5f, 13.5f, 17])
    {
        Parts = static lens => [new FightShotPart(lens)],
    };

    /// <summary>The default distance.</summary>
    public float DefaultDistance => Distances[Distances.Count / 2];

    public Quaternion Look => Rotations.Euler(Pitch, 0, 0);

    /// <summary>The vector from the hero to the camera.</summary>
    public Vector3 Offset(float distance) => Offset(distance, Pitch);

    /// <summary>The vector from the hero to the camera for another pitch.</summary>
    public Vector3 Offset(float distance, float pitch) =>
        Vector3.Transform(Vector3.UnitZ, Rotations.Euler(pitch + FeetAngle, 0, 0)) * -distance;

    /// <returns>
    /// The pitch at which a camera has to look from this height above the hero and this horizontal distance, in degrees.
    /// </returns>
    public float PitchAt(float height, float distance) => float.RadiansToDegrees(MathF.Atan2(height, distance)) - FeetAngle;

    /// <summary>Angle from the middle of the screen down to the hero's feet, in degrees.</summary>
    private float FeetAngle =>
        float.RadiansToDegrees(MathF.Atan(-FeetAt * MathF.Tan(float.DegreesToRadians(FieldOfView / 2))));

    /// <summary>Creates the parts that modify the shot, in this order.</summary>
    internal Func<FollowCameraSettings, IReadOnlyList<IShotPart>> Parts { get; private init; } = static _ => [];
}
