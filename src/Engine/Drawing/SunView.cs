using System.Numerics;
using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// Finds the part of the world whose shadows a camera can see, as the sun sees it. The result moves in steps of whole
/// shadow pixels and grows in steps as well, so that the edges of shadows stand still while the camera moves.
/// </summary>
public static class SunView
{
    /// <summary>
    /// A camera that sees the horizon gets shadows up to this many times the distance of its nearest ground, or those
    /// before it would be coarse.
    /// </summary>
    private const float DepthOfField = 4;

    private const float LeastDepth = 40;

    private const float Lowest = -1;
    private const float Highest = 7;

    /// <summary>Casters may stand so far outside the picture, towards the sun.</summary>
    private const float Reach = 60;

    private const float GrowthStep = 1.15f;

    /// <summary>Puts everything before the nearest caster.</summary>
    public static Matrix4x4 WithoutShadows => new(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -1, 1);

    /// <returns>The view and projection of the sun, with depth from -1 to 1.</returns>
    public static Matrix4x4 Fit(in CameraView camera, Vector3 toSun, int mapSize)
    {
        var view = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toSun, Vector3.UnitZ);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var farthest = LeastDepth;
        // The lower corners come first: they see the nearest ground.
        for (var corner = 0; corner < 4; corner++)
        {
            var screen = camera.ScreenSize * new Vector2(corner & 1, corner >> 1);
            var direction = camera.DirectionThrough(screen);
            var ground = Distance(Lowest, camera.Position, direction);
            if (corner < 2)
                farthest = MathF.Max(farthest, float.IsFinite(ground) ? ground * DepthOfField : 0);
            Include(camera.Position + direction * MathF.Min(ground, farthest));
            var top = camera.Position.Y > Highest ? Distance(Highest, camera.Position, direction) : 0;
            Include(camera.Position + direction * MathF.Min(top, farthest));
        }

        var needed = MathF.Max(max.X - min.X, max.Y - min.Y);
        var size = MathF.Pow(GrowthStep, MathF.Ceiling(MathF.Log(needed * 1.02f, GrowthStep)));
        var pixel = size / mapSize;
        var center = (min + max) / 2;
        var x = MathF.Floor(center.X / pixel) * pixel;
        var y = MathF.Floor(center.Y / pixel) * pixel;
        // Depth needs no steps: moving along the sun's rays changes no edge.
        var (near, far) = (min.Z - Reach, max.Z + 1);
        var projection = new Matrix4x4(
            2 / size, 0, 0, 0,
            0, 2 / size, 0, 0,
            0, 0, 2 / (far - near), 0,
            -2 * x / size, -2 * y / size, -(far + near) / (far - near), 1);
        return view * projection;

        void Include(Vector3 point)
        {
            var seen = Vector3.Transform(point, view);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
    }

    /// <summary>What the sun sees of one object, for a picture of it alone.</summary>
    public static Matrix4x4 Around(Vector3 center, float radius, Vector3 toSun) =>
        Matrix4x4.CreateLookToLeftHanded(center, -toSun, Vector3.UnitZ)
        * Matrix4x4.CreateScale(1 / radius, 1 / radius, 1 / radius);

    /// <summary>Endless for who looks up and away.</summary>
    private static float Distance(float height, Vector3 from, Vector3 direction)
    {
        var distance = (height - from.Y) / direction.Y;
        return distance > 0 ? distance : float.PositiveInfinity;
    }
}
