namespace Content.Levels;

/// <summary>The bounds of objects in the world and on the screen.</summary>
internal static class BoundsInView
{
    /// <summary>Distance to a wall, in world units, at which the camera already counts as inside the building.</summary>
    private const float WallDistance = 1;

    /// <summary>
    /// Minimum height of a walkable surface within an object, as a fraction of the object's height. The ground below a gate
    /// is lower.
    /// </summary>
    private const float MinDeckHeight = 0.25f;

    /// <summary>How far a walkable surface may be above the object that it belongs to, in world units.</summary>
    private const float DeckTolerance = 0.25f;

    /// <summary>Number of points along each side at which an object is checked for walkable surfaces.</summary>
    private const int SamplesPerSide = 6;

    /// <summary>
    /// Maximum aspect ratio of a screen. Wider ones count as if they had this one: they show more at both sides, but an
    /// object in front of the hero is as much in the way as on others.
    /// </summary>
    private const float MaxAspect = 16 / 9f;

    public static Bounds Of(MeshRenderer renderer)
    {
        ref readonly var world = ref renderer.Transform.WorldMatrix;
        var center = Vector3.Transform(renderer.Mesh.Bounds.Center, world);
        var halfSize = renderer.Mesh.Bounds.Size / 2;
        var halfWorldSize = Vector3.Abs(Vector3.TransformNormal(halfSize with { Y = 0, Z = 0 }, world))
            + Vector3.Abs(Vector3.TransformNormal(halfSize with { X = 0, Z = 0 }, world))
            + Vector3.Abs(Vector3.TransformNormal(halfSize with { X = 0, Y = 0 }, world));
        return new Bounds(center - halfWorldSize, center + halfWorldSize);
    }

    /// <summary>The screen position of the centre of its base.</summary>
    public static Vector3 GetFootOnScreen(this Bounds bounds, in CameraView view) =>
        view.WorldToScreen(bounds.Center with { Y = bounds.Min.Y });

    public static bool IsOnScreen(this Bounds bounds, MainCamera camera) => camera.Sees(bounds.Center, bounds.Size.Length() / 2);

    /// <summary>Whether the camera is inside the object, or almost.</summary>
    public static bool ContainsCamera(this Bounds bounds, Vector3 eye) => eye.Y < bounds.Max.Y + WallDistance
        && eye.X > bounds.Min.X - WallDistance && eye.X < bounds.Max.X + WallDistance
        && eye.Z > bounds.Min.Z - WallDistance && eye.Z < bounds.Max.Z + WallDistance;

    /// <summary>Whether people can walk on the object, such as a bridge or stairs.</summary>
    public static bool CarriesPeople(this Bounds bounds, Landscape land)
    {
        for (var i = 0; i < SamplesPerSide * SamplesPerSide; i++)
        {
            var fraction = new Vector3(i % SamplesPerSide + 0.5f, 0, i / SamplesPerSide + 0.5f) / SamplesPerSide;
            var position = bounds.Min + bounds.Size * fraction;
            if (!land.IsOnDeck(new Vector2(position.X, position.Z)))
                continue;

            var height = land.HeightAt(position.X, position.Z);
            if (height > float.Lerp(bounds.Min.Y, bounds.Max.Y, MinDeckHeight) && height < bounds.Max.Y + DeckTolerance)
                return true;
        }

        return false;
    }

    /// <returns>
    /// The fraction of the screen that the object would cover if it were centred horizontally, so that the value doesn't
    /// change while it enters the screen from the side. 1 if it extends behind the camera.
    /// </returns>
    /// <remarks>
    /// Only the part above the lower edge of the screen counts. What is below it is closer to the camera, and so much wider
    /// that even a small object would seem to cover half the screen.
    /// </remarks>
    public static float GetScreenFraction(this Bounds bounds, in CameraView view)
    {
        // Screen positions can only be interpolated if they are multiplied by the distance.
        Span<Vector3> corners = stackalloc Vector3[8];
        for (var i = 0; i < corners.Length; i++)
        {
            var corner = view.WorldToScreen(bounds.Min + bounds.Size * new Vector3(i & 1, (i >> 1) & 1, i >> 2));
            corners[i] = new Vector3(corner.X, corner.Y, 1) * corner.Z;
        }

        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var corner in corners)
        {
            foreach (var other in corners)
            {
                if (corner.Y < 0 && other.Y < 0)
                    continue;

                var point = corner.Y >= 0 ? corner : Vector3.Lerp(corner, other, corner.Y / (corner.Y - other.Y));
                if (point.Z <= 0)
                    return 1;

                min = Vector3.Min(min, point / point.Z);
                max = Vector3.Max(max, point / point.Z);
            }
        }

        var screen = view.ScreenSize with { X = MathF.Min(view.ScreenSize.X, view.ScreenSize.Y * MaxAspect) };
        if (max.Y <= 0)
            return 0;

        var widthFraction = MathF.Min((max.X - min.X) / screen.X, 1);
        var height = MathF.Min(max.Y, screen.Y) - MathF.Min(min.Y, screen.Y);
        return widthFraction * height / screen.Y;
    }
}
