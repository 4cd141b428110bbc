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

        transform.Rotation = Quaternion.Normalize(Quaternion.Lerp(transform.Rotation,
            Rotations.Look(direction, Vector3.UnitY), Math.Clamp(fraction, 0, 1)));
    }

    /// <summary>Returns the angle between two directions on the ground plane, in degrees.</summary>
    public static float Angle(Vector3 from, Vector3 to) => MathF.Abs(SignedAngle(from, to));

    /// <summary>
    /// Returns the angle in degrees. It is positive if the second direction is clockwise of the first, seen from above.
    /// </summary>
    public static float SignedAngle(Vector3 from, Vector3 to) =>
        MathF.IEEERemainder((MathF.Atan2(to.X, to.Z) - MathF.Atan2(from.X, from.Z)) * ToDegrees, 360);
}
