namespace Game.Units;

/// <summary>Turns units. They slow down as they approach the new direction.</summary>
public static class Turning
{
    private const float ToDegrees = 180 / MathF.PI;

    /// <param name="fraction">Fraction of the remaining angle.</param>
    public static void Towards(Transform transform, Vector3 direction, float fraction)
    {
        direction.Y = 0;
        if (direction.LengthSquared() < 1e-10f)
            return;

        var goal = Rotations.Look(direction, Vector3.UnitY);
        var rotation = Quaternion.Lerp(transform.Rotation, goal, Math.Clamp(fraction, 0, 1));
        transform.Rotation = Quaternion.Normalize(rotation);
    }

    /// <summary>Returns the angle between two directions on the ground plane, in degrees.</summary>
    public static float Angle(Vector3 from, Vector3 to) => MathF.Abs(SignedAngle(from, to));

    /// <summary>
    /// Returns the angle in degrees. It is positive if the second direction is clockwise of the first, seen from above.
    /// </summary>
    public static float SignedAngle(Vector3 from, Vector3 to)
    {
        var difference = MathF.Atan2(to.X, to.Z) - MathF.Atan2(from.X, from.Z);

        // Between -180 and 180 degrees.
        return MathF.IEEERemainder(difference * ToDegrees, 360);
    }
}
