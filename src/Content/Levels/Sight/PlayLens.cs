namespace Content.Levels;

/// <summary>How a camera looks at the hero from wherever it follows him.</summary>
/// <param name="Pitch">Degrees by which it looks down.</param>
/// <param name="FieldOfView">Degrees from the lower to the upper edge of the picture.</param>
/// <param name="FeetAt">Where his feet are seen, from -1 at the lower edge of the picture to 1 at the upper one.</param>
/// <param name="Distances">From him, close by to far off. The settings choose one of them.</param>
public sealed record PlayLens(float Pitch, float FieldOfView, float FeetAt, IReadOnlyList<float> Distances)
{
    /// <summary>
    /// Half the field of view is more than the pitch: the horizon closes every picture at the top, and towers have air above
    /// them. He stands in its lowest fifth, so that little bare ground lies before him, and takes a fifth of its height.
    /// </summary>
    public static readonly PlayLens AtHome = new(14, 38, -0.6f, [11, 13, 16.5f])
    {
        Parts = static _ => [new StepsBack(), new CastleInSight()],
    };

    /// <summary>From higher above, where a wall or a slope stands before him.</summary>
    public static readonly PlayLens OverWalls = new(14.5f, 38, -0.58f, [15]) { Parts = static _ => [new CastleInSight()] };

    /// <summary>
    /// Nearer than at home: blows are what one wants to see, and not the ground before them. The keep, the sea and the sky
    /// still close the picture.
    /// </summary>
    public static readonly PlayLens InBattle = new(12, 45, -0.68f, [10.5f, 13.5f, 17])
    {
        Parts = static lens => [new FightInSight(lens)],
    };

    /// <summary>What the settings choose until the player does.</summary>
    public float Usual => Distances[Distances.Count / 2];

    public Quaternion Look => Rotations.Euler(Pitch, 0, 0);

    /// <summary>From the hero to the camera.</summary>
    public Vector3 Offset(float distance) => Offset(distance, Pitch);

    /// <summary>The same while it looks down by other degrees.</summary>
    public Vector3 Offset(float distance, float pitch) =>
        Vector3.Transform(Vector3.UnitZ, Rotations.Euler(pitch + FeetBelow, 0, 0)) * -distance;

    /// <returns>Degrees by which it looks down when it stands so much higher than he, and so far behind him.</returns>
    public float PitchAt(float above, float behind) => float.RadiansToDegrees(MathF.Atan2(above, behind)) - FeetBelow;

    /// <summary>Degrees from the middle of the picture to his feet.</summary>
    private float FeetBelow =>
        float.RadiansToDegrees(MathF.Atan(-FeetAt * MathF.Tan(float.DegreesToRadians(FieldOfView / 2))));

    /// <summary>Who else has a say in its pictures, in this order.</summary>
    internal Func<PlayLens, IReadOnlyList<IShotPart>> Parts { get; private init; } = static _ => [];
}
