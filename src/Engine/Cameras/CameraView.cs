using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>
/// View and projection of a camera, as row-vector matrices, with conversions between world and screen positions.
/// </summary>
public readonly struct CameraView
{
    /// <param name="fieldOfView">Vertical field of view in degrees.</param>
    public CameraView(
        Vector3 position,
        Quaternion rotation,
        float fieldOfView,
        Vector2 screenSize,
        float near = 0.3f,
        float far = 300)
    {
        Position = position;
        Rotation = rotation;
        ScreenSize = screenSize;
        FieldOfView = fieldOfView;
        Near = near;
        Far = far;

        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        Heading = Rotations.Look(forward with { Y = 0 }, Vector3.UnitY);
        View = Matrix4x4.CreateLookToLeftHanded(position, forward, Vector3.Transform(Vector3.UnitY, rotation));

        var tangent = MathF.Tan(fieldOfView * MathF.PI / 360);
        var aspect = screenSize.X / screenSize.Y;

        // OpenGL expects a depth from -1 to 1, but the functions of Matrix4x4 return 0 to 1.
        Projection = new Matrix4x4(
            1 / (aspect * tangent), 0, 0, 0,
            0, 1 / tangent, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
        ViewProjection = View * Projection;
    }

    /// <summary>The camera's rotation around the vertical axis: the identity if the camera looks north.</summary>
    public Quaternion Heading { get; }

    public Vector3 Position { get; }

    public Quaternion Rotation { get; }

    public Vector2 ScreenSize { get; }

    public float FieldOfView { get; }

    public float Near { get; }

    public float Far { get; }

    public Matrix4x4 View { get; }

    public Matrix4x4 Projection { get; }

    public Matrix4x4 ViewProjection { get; }

    /// <summary><see cref="ViewProjection"/> with Y reversed, for textures that begin with their top row.</summary>
    public Matrix4x4 FlippedViewProjection => ViewProjection * Matrix4x4.CreateScale(1, -1, 1);

    /// <summary>Screen pixels per world unit, measured where the centre of the view meets the ground.</summary>
    public float PixelsPerUnit()
    {
        const float maxDistance = 40;
        var down = -Vector3.Transform(Vector3.UnitZ, Rotation).Y;
        var distance = down > 0 ? Math.Clamp(Position.Y / down, Near, maxDistance) : maxDistance;
        return Projection.M22 * ScreenSize.Y / 2 / distance;
    }

    /// <summary>
    /// Returns the screen position in pixels from the bottom left. Z is the distance in front of the camera, and negative
    /// behind it.
    /// </summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        var w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3((clip.X / w + 1) / 2 * ScreenSize.X, (clip.Y / w + 1) / 2 * ScreenSize.Y, clip.W);
    }

    /// <param name="distance">Distance from the camera along its forward axis.</param>
    public Vector3 ScreenToWorld(Vector2 screen, float distance)
    {
        var x = (screen.X / ScreenSize.X * 2 - 1) / Projection.M11 * distance;
        var y = (screen.Y / ScreenSize.Y * 2 - 1) / Projection.M22 * distance;
        return Position + Vector3.Transform(new Vector3(x, y, distance), Rotation);
    }

    /// <summary>Converts a direction on the ground to the player's view: X points right, Z away from the camera.</summary>
    public Vector3 ToViewDirection(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Heading));

    /// <summary>The normalised direction from the camera through a screen point.</summary>
    public Vector3 DirectionThrough(Vector2 screen) => Vector3.Normalize(ScreenToWorld(screen, 1) - Position);
}
