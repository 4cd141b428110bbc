namespace Engine.Scenes;

/// <summary>Converts angles in degrees, with the conventions of <see cref="Transform"/>.</summary>
public static class Rotations
{
    private const float ToRadians = MathF.PI / 180;

    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * ToRadians, x * ToRadians, z * ToRadians);

    public static Quaternion Euler(Vector3 degrees) => Euler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>Rotation about Y, in degrees, of an object that faces in this direction on the ground.</summary>
    public static float YawOf(Vector2 direction) => MathF.Atan2(direction.X, direction.Y) / ToRadians;

    /// <summary>Returns the angles about X, Y and Z, each between 0 and 360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var x = rotation.X;
        var y = rotation.Y;
        var z = rotation.Z;
        var w = rotation.W;
        var sinPitch = Math.Clamp(2 * (w * x - y * z), -1f, 1f);
        var pitch = MathF.Asin(sinPitch);
        float yaw;
        float roll;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Looking straight up or down, yaw and roll are the same: all of it becomes yaw.
            yaw = 2 * MathF.Atan2(y, w);
            roll = 0;
        }
        else
        {
            yaw = MathF.Atan2(2 * (w * y + x * z), 1 - 2 * (x * x + y * y));
            roll = MathF.Atan2(2 * (w * z + x * y), 1 - 2 * (x * x + z * z));
        }

        return new Vector3(Positive(pitch), Positive(yaw), Positive(roll));

        static float Positive(float radians)
        {
            var degrees = radians / ToRadians % 360;
            return degrees < 0 ? degrees + 360 : degrees;
        }
    }

    /// <summary>Turns forward into the given direction. A direction without length gives no rotation.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;

        forward = Vector3.Normalize(forward);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-12f)
        {
            // The direction is parallel to up, so any other axis decides.
            var otherUp = MathF.Abs(forward.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY;
            right = Vector3.Cross(otherUp, forward);
        }

        right = Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0,
            up.X, up.Y, up.Z, 0,
            forward.X, forward.Y, forward.Z, 0,
            0, 0, 0, 1));
    }
}
