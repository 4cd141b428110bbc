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

    /// <returns>The part of the sun's view that the camera needs.</returns>
    public static SunArea Fit(in CameraView camera, Vector3 toSun)
    {
        var view = Look(toSun);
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
        var center = (min + max) / 2;
        return new SunArea(toSun, size, center.X, center.Y, min.Z - Reach, max.Z + 1);

        void Include(Vector3 point)
        {
            var seen = Vector3.Transform(point, view);
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }
    }

    internal static Matrix4x4 Look(Vector3 toSun) =>
        Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toSun, Vector3.UnitZ);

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

/// <summary>A square piece of what the sun sees, by its middle and width, and the depths in it.</summary>
public readonly record struct SunArea(Vector3 ToSun, float Size, float X, float Y, float Near, float Far)
{
    /// <summary>Room for the camera to move before the shadows of standing things have to be drawn again.</summary>
    private const float Margin = 1.5f;

    /// <summary>A part of it, for hills: pressed flat, they may lie a little outside of what the camera needs.</summary>
    private const float HillMargin = 0.06f;

    /// <summary>Between the lowest and the highest ground.</summary>
    public const float HeightRange = 128;

    /// <summary>The view and projection of the sun, with depth from -1 to 1.</summary>
    public Matrix4x4 Matrix
    {
        get
        {
            var projection = new Matrix4x4(
                2 / Size, 0, 0, 0,
                0, 2 / Size, 0, 0,
                0, 0, 2 / (Far - Near), 0,
                -2 * X / Size, -2 * Y / Size, -(Far + Near) / (Far - Near), 1);
            return SunView.Look(ToSun) * projection;
        }
    }

    /// <summary>
    /// The same for ground that is pressed flat to height 0: no hill hides what lies behind it. Depths tell heights.
    /// </summary>
    public Matrix4x4 GroundMatrix =>
        Matrix with { M21 = 0, M22 = 0, M13 = 0, M23 = -2 / HeightRange, M33 = 0, M43 = 0 };

    /// <summary>Whether it serves a camera that needs another area, and isn't much too wide for it.</summary>
    public bool Covers(in SunArea needed) =>
        ToSun == needed.ToSun && Size <= needed.Size * Margin * 1.2f
        && MathF.Max(MathF.Abs(X - needed.X), MathF.Abs(Y - needed.Y))
            <= (Size - needed.Size) / 2 - HillMargin * needed.Size
        && Near <= needed.Near && Far >= needed.Far;

    /// <summary>Moved onto whole pixels of its map, so that the shadows' edges never jump.</summary>
    public SunArea Align(int mapSize)
    {
        var pixel = Size / mapSize;
        return this with { X = MathF.Floor(X / pixel) * pixel, Y = MathF.Floor(Y / pixel) * pixel };
    }

    public SunArea Widen() => this with { Size = Size * Margin, Near = Near - Size, Far = Far + Size };
}
