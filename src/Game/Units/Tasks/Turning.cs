namespace Game.Units;

/// <summary>How units turn: fast at first, then softly into the new direction.</summary>
public static class Turning
{
    private const float ToDegrees = 180 / MathF.PI;

    /// <param name="share">Of the angle that is missing.</param>
    public static void Towards(Transform transform, Vector3 direction, float share)
    {
        direction.Y = 0;
        if (direction.LengthSquared() < 1e-10f)
            return;
        transform.Rotation = Quaternion.Normalize(Quaternion.Lerp(transform.Rotation,
            Rotations.Look(direction, Vector3.UnitY), Math.Clamp(share, 0, 1)));
    }

    /// <summary>Degrees between two directions over the ground.</summary>
    public static float Angle(Vector3 from, Vector3 to) => MathF.Abs(SignedAngle(from, to));

    /// <summary>Positive when the second direction lies clockwise of the first, seen from above.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to) =>
        MathF.IEEERemainder((MathF.Atan2(to.X, to.Z) - MathF.Atan2(from.X, from.Z)) * ToDegrees, 360);
}
