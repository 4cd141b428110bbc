using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// Finds the part of the world whose shadows a camera can see, as seen from the sun. It moves by whole pixels of the
/// shadow map and grows in steps, so that the edges of shadows don't flicker while the camera moves.
/// </summary>
public static class SunView
{
    /// <summary>
    /// Shadows reach up to this many times the distance of the nearest visible ground. If they reached to
    /// the horizon, those in the foreground would be too coarse.
    /// </summary>
    private const float MaxDistanceFactor = 4;

    private const float MinShadowDistance = 40;

    private const float MinShadowHeight = -1;
    private const float MaxShadowHeight = 7;

    /// <summary>
    /// Distance from the view, towards the sun, at which objects can still cast a shadow into it, in world units.
    /// </summary>
    private const float CasterDistance = 60;

    private const float GrowthStep = 1.15f;

    /// <summary>Matrix for drawing without shadows: everything lies in front of the nearest shadow caster.</summary>
    public static Matrix4x4 WithoutShadows => new(0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -1, 1);

    /// <returns>The part of the sun's view that the camera needs.</returns>
    public static SunArea Fit(in CameraView camera, Vector3 toSun)
    {
        var view = Look(toSun);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        var maxDistance = MinShadowDistance;

        // The lower corners of the screen come first, as they show the nearest ground.
        for (var corner = 0; corner < 4; corner++)
        {
            var screen = camera.ScreenSize * new Vector2(corner & 1, corner >> 1);
            var direction = camera.DirectionThrough(screen);
            var groundDistance = DistanceToHeight(MinShadowHeight, camera.Position, direction);
            if (corner < 2 && float.IsFinite(groundDistance))
                maxDistance = MathF.Max(maxDistance, groundDistance * MaxDistanceFactor);
            Include(camera.Position + direction * MathF.Min(groundDistance, maxDistance));

            // Below that height, shadows can be as close as the camera itself.
            var topDistance = camera.Position.Y > MaxShadowHeight
                ? DistanceToHeight(MaxShadowHeight, camera.Position, direction)
                : 0;
            Include(camera.Position + direction * MathF.Min(topDistance, maxDistance));
        }

        // Slightly larger than needed, as the area is moved to whole pixels afterwards.
        var neededSize = MathF.Max(max.X - min.X, max.Y - min.Y);
        var size = MathF.Pow(GrowthStep, MathF.Ceiling(MathF.Log(neededSize * 1.02f, GrowthStep)));
        var center = (min + max) / 2;
        return new SunArea(toSun, size, center.X, center.Y, min.Z - CasterDistance, max.Z + 1);

        void Include(Vector3 point)
        {
            var positionInView = Vector3.Transform(point, view);
            min = Vector3.Min(min, positionInView);
            max = Vector3.Max(max, positionInView);
        }
    }

    internal static Matrix4x4 Look(Vector3 toSun) =>
        Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -toSun, Vector3.UnitZ);

    /// <summary>The sun's view of a single object, for a picture of it.</summary>
    public static Matrix4x4 Around(Vector3 center, float radius, Vector3 toSun) =>
        Matrix4x4.CreateLookToLeftHanded(center, -toSun, Vector3.UnitZ)
        * Matrix4x4.CreateScale(1 / radius, 1 / radius, 1 / radius);

    /// <summary>Distance along a ray to a height; infinite if the ray never reaches it.</summary>
    private static float DistanceToHeight(float height, Vector3 from, Vector3 direction)
    {
        var distance = (height - from.Y) / direction.Y;
        return distance > 0 ? distance : float.PositiveInfinity;
    }
}

/// <summary>A square part of the sun's view, given by its centre and width and by the range of depths in it.</summary>
public readonly record struct SunArea(Vector3 ToSun, float Size, float X, float Y, float Near, float Far)
{
    /// <summary>
    /// Factor by which the area is wider than needed, so that the camera can move before static shadows are drawn again.
    /// </summary>
    private const float Margin = 1.5f;

    /// <summary>
    /// Margin for hills, as a fraction of the size. On the flattened ground, they may lie slightly outside of what the camera
    /// needs.
    /// </summary>
    private const float HillMargin = 0.06f;

    /// <summary>Difference between the highest and the lowest possible ground, in world units.</summary>
    public const float HeightRange = 128;

    /// <summary>View and projection of the sun, with depths from -1 to 1.</summary>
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
    /// <see cref="Matrix"/> for ground that is flattened to height 0, so that no hill hides what is behind it. The depth
    /// holds the height.
    /// </summary>
    public Matrix4x4 GroundMatrix =>
        Matrix with { M21 = 0, M22 = 0, M13 = 0, M23 = -2 / HeightRange, M33 = 0, M43 = 0 };

    /// <summary>Whether this area can be used for a camera that needs another one, without being much too wide for it.</summary>
    public bool Covers(in SunArea needed)
    {
        // The factor lets the area be one growth step wider than it would be if it were drawn again.
        if (ToSun != needed.ToSun || Size > needed.Size * Margin * 1.2f)
            return false;

        var distance = MathF.Max(MathF.Abs(X - needed.X), MathF.Abs(Y - needed.Y));
        var maxDistance = (Size - needed.Size) / 2 - HillMargin * needed.Size;
        return distance <= maxDistance && Near <= needed.Near && Far >= needed.Far;
    }

    /// <summary>Moves the area to whole pixels of its map, so that the edges of shadows never jump.</summary>
    public SunArea Align(int mapSize)
    {
        var pixel = Size / mapSize;
        return this with { X = MathF.Floor(X / pixel) * pixel, Y = MathF.Floor(Y / pixel) * pixel };
    }

    public SunArea Widen() => this with { Size = Size * Margin, Near = Near - Size, Far = Far + Size };
}
