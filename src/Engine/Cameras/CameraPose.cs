/*
 * Holds a camera's view as one value that can be interpolated.
 */
namespace Engine.Cameras;

public readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    /// <summary>
    /// Slerp takes the shorter arc; a fraction of 0 gives from, 1 gives to.
    /// </summary>
    public static CameraPose Blend(CameraPose from, CameraPose to, float fraction) => new(
        Vector3.Lerp(from.Position, to.Position, fraction),
        Quaternion.Slerp(from.Rotation, to.Rotation, fraction),
        float.Lerp(from.FieldOfView, to.FieldOfView, fraction));
}
