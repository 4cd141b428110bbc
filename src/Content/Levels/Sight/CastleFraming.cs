using Content.Models;

namespace Content.Levels;

/// <summary>Calculates how a camera that follows the hero has to be placed so that the whole castle is visible.</summary>
/// <param name="toCastle">From the hero to the castle, in world space.</param>
/// <param name="toCameraSpace">Rotation from world space to the direction of the camera.</param>
/// <param name="aspectRatio">Width of the screen divided by its height.</param>
/// <param name="fieldOfView">Usual vertical field of view in degrees.</param>
internal readonly struct CastleFraming(
    Vector3 toCastle,
    Quaternion toCameraSpace,
    int level,
    float aspectRatio,
    float fieldOfView)
{
    /// <summary>
    /// Vertical screen position of the hero's feet, from -1 at the lower edge to 1 at the upper edge.
    /// </summary>
    private const float FeetScreenY = -0.6f;

    /// <summary>Vertical screen position of the castle's flags, in the same unit.</summary>
    private const float FlagsScreenY = 0.84f;

    /// <summary>Maximum vertical field of view in degrees. With a wider view, the hero would be too small.</summary>
    private const float MaxFieldOfView = 58;

    /// <summary>
    /// The camera only moves closer if the field of view is below the maximum. At this many degrees below, it does so fully.
    /// </summary>
    private const float ApproachRange = 10;

    /// <summary>
    /// Maximum angle, in degrees, by which the camera turns towards the castle before its field of view is widened. Turning
    /// first keeps the hero large.
    /// </summary>
    private const float MaxTurn = 8;

    /// <summary>Horizontal distance, in world units, at which the castle counts as being completely on one side.</summary>
    private const float FullSideDistance = 4;

    private const float RadiansPerDegree = MathF.PI / 180;

    private readonly Vector3 _castle = Vector3.Transform(toCastle, toCameraSpace);

    private float HalfWidthAngle => HalfWidthAngleOf(fieldOfView);

    /// <summary>Side on which the castle is, from -1 (left of the hero) to 1 (right of him).</summary>
    public float CastleSide => Math.Clamp(_castle.X / FullSideDistance, -1, 1);

    /// <summary>Distance of the hero to the north of the castle's centre, in world units.</summary>
    public float DistanceNorth => -toCastle.Z;

    /// <param name="eye">From the hero to the camera, as in all methods below.</param>
    /// <returns>How far the castle reaches into the usual view, in degrees. Negative if it is outside.</returns>
    public float GetVisibleAngle(Vector3 eye) => (HalfWidthAngle - CornerAngles(eye).Inner) / RadiansPerDegree;

    /// <summary>Returns the angle by which the camera turns towards the castle, in degrees.</summary>
    public float GetTurn(Vector3 eye) => Math.Clamp((CornerAngles(eye).Outer - HalfWidthAngle) / RadiansPerDegree, 0, MaxTurn);

    /// <returns>The vertical field of view, in degrees, that is needed for the castle's outermost wall.</returns>
    public float GetFieldOfViewForWalls(Vector3 eye) =>
        2 * MathF.Atan(MathF.Tan(CornerAngles(eye).Outer - GetTurn(eye) * RadiansPerDegree) / aspectRatio) / RadiansPerDegree;

    /// <summary>
    /// Calculates how far the camera has to move back. Close to the castle, even the maximum field of view would cut
    /// off a wall or the flags.
    /// </summary>
    /// <returns>The factor by which the camera's distance has to grow for the whole castle to be visible.</returns>
    public float GetStepBackFactor(Vector3 eye)
    {
        var halfWidthPerDistance = MathF.Tan(HalfWidthAngleOf(MaxFieldOfView) + MaxTurn * RadiansPerDegree);
        var factor = MathF.Max(1, MinDistanceForFlags(eye) / eye.Length());
        for (var i = 0; i < 4; i++)
        {
            var corner = ToCorner(i);
            factor = MathF.Max(factor, (MathF.Abs(corner.X) / halfWidthPerDistance - corner.Z) / -eye.Z);
        }

        return factor;
    }

    /// <summary>
    /// Calculates how far the camera moves closer in a wide view, in which the hero looks small. The castle's flags
    /// stay visible.
    /// </summary>
    /// <returns>The factor by which the camera's distance shrinks.</returns>
    public float GetApproachFactor(Vector3 eye)
    {
        var widenedView = GetFieldOfView(eye);
        var usualHalfHeight = MathF.Tan(fieldOfView * RadiansPerDegree / 2);
        var widenedHalfHeight = MathF.Tan(widenedView * RadiansPerDegree / 2);

        // With the square root, the hero regains about half of the size that he loses in the wider view.
        var minFactor = MathF.Sqrt(usualHalfHeight / widenedHalfHeight);
        return float.Lerp(1, minFactor, Math.Clamp((MaxFieldOfView - widenedView) / ApproachRange, 0, 1));
    }

    /// <returns>The vertical field of view in degrees.</returns>
    public float GetFieldOfView(Vector3 eye)
    {
        var forFlags = 2 * HalfFieldOfView(AngleToFlags(eye) + AngleToFeet(eye)) / RadiansPerDegree;
        return Math.Clamp(MathF.Max(forFlags, GetFieldOfViewForWalls(eye)), fieldOfView, MaxFieldOfView);
    }

    /// <summary>
    /// Calculates the pitch of the camera. If the castle is too high even for the maximum field of view, its top is cut
    /// off, so that the hero doesn't end up at the lower edge.
    /// </summary>
    /// <returns>The pitch of the camera in degrees.</returns>
    public float GetPitch(Vector3 eye)
    {
        var halfHeightPerDistance = MathF.Tan(GetFieldOfView(eye) * RadiansPerDegree / 2);
        var forFlags = MathF.Atan(FlagsScreenY * halfHeightPerDistance) - AngleToFlags(eye);
        var forFeet = AngleToFeet(eye) + MathF.Atan(FeetScreenY * halfHeightPerDistance);
        return MathF.Max(forFlags, forFeet) / RadiansPerDegree;
    }

    /// <returns>The distance to the hero at which the maximum field of view contains both his feet and the flags.</returns>
    private float MinDistanceForFlags(Vector3 eye)
    {
        var halfHeightPerDistance = MathF.Tan(MaxFieldOfView * RadiansPerDegree / 2);
        var angleBetween = MathF.Atan(FlagsScreenY * halfHeightPerDistance) - MathF.Atan(FeetScreenY * halfHeightPerDistance);
        var angleAtFeet = MathF.PI - AngleToFeet(eye) - MathF.Atan2(FlagHeight, _castle.Z);

        // Law of sines in the triangle of camera, feet and flags.
        return new Vector2(_castle.Z, FlagHeight).Length() * MathF.Sin(angleBetween + angleAtFeet) / MathF.Sin(angleBetween);
    }

    private float FlagHeight => _castle.Y + Castle.Keep[level].Bounds.Max.Y;

    private float AngleToFlags(Vector3 eye) => MathF.Atan((FlagHeight - eye.Y) / (_castle.Z - eye.Z));

    private static float AngleToFeet(Vector3 eye) => MathF.Atan(eye.Y / -eye.Z);

    /// <summary>
    /// Returns the horizontal angles, in radians, from the middle of the screen to the nearest and the farthest corner of
    /// the castle.
    /// </summary>
    private (float Inner, float Outer) CornerAngles(Vector3 eye)
    {
        var side = _castle.X < 0 ? -1 : 1;
        var inner = MathF.PI;
        var outer = 0f;
        for (var i = 0; i < 4; i++)
        {
            var toCorner = ToCorner(i) - eye;
            var angle = MathF.Atan2(toCorner.X * side, toCorner.Z);
            inner = MathF.Min(inner, angle);
            outer = MathF.Max(outer, angle);
        }

        return (inner, outer);
    }

    /// <returns>The vector from the hero to one of the castle's four corners.</returns>
    private Vector3 ToCorner(int corner)
    {
        // The castle faces south, so the Z axis of its model is reversed.
        var bounds = Castle.Keep[level].Bounds;
        var x = corner % 2 == 0 ? bounds.Min.X : bounds.Max.X;
        var z = corner < 2 ? -bounds.Min.Z : -bounds.Max.Z;
        return _castle + Vector3.Transform(new Vector3(x, 0, z), toCameraSpace);
    }

    /// <returns>Half the horizontal field of view, in radians, for a vertical one in degrees.</returns>
    private float HalfWidthAngleOf(float degrees) => MathF.Atan(MathF.Tan(degrees * RadiansPerDegree / 2) * aspectRatio);

    /// <summary>
    /// Returns half the vertical field of view at which both feet and flags are at their screen positions, in radians.
    /// </summary>
    /// <param name="angleBetween">The angle between feet and flags, in radians.</param>
    private static float HalfFieldOfView(float angleBetween)
    {
        // The formula for the tangent of a sum, solved for the tangent of half the field of view.
        var sum = FlagsScreenY - FeetScreenY;
        var product = -FlagsScreenY * FeetScreenY;
        var tangent = MathF.Tan(angleBetween);
        return MathF.Atan((MathF.Sqrt(sum * sum + 4 * product * tangent * tangent) - sum) / (2 * product * tangent));
    }
}
