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

    /// <summary>Number of points along each side at which an object is checked for walkable surfaces.</summary>
    private const int SamplesPerSide = 6;

    public static Bounds Of(MeshRenderer thing)
    {
        ref readonly var world = ref thing.Transform.WorldMatrix;
        var center = Vector3.Transform(thing.Mesh.Bounds.Center, world);
        var size = thing.Mesh.Bounds.Size / 2;
        var half = Vector3.Abs(Vector3.TransformNormal(size with { Y = 0, Z = 0 }, world))
            + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Z = 0 }, world))
            + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Y = 0 }, world));
        return new Bounds(center - half, center + half);
    }

    /// <summary>The screen position of the centre of its base.</summary>
    public static Vector3 Foot(this Bounds room, in CameraView view) => view.WorldToScreen(room.Center with { Y = room.Min.Y });

    /// <summary>Whether the camera is inside the object, or almost.</summary>
    public static bool IsAround(this Bounds room, Vector3 eye) => eye.Y < room.Max.Y + WallDistance
        && eye.X > room.Min.X - WallDistance && eye.X < room.Max.X + WallDistance
        && eye.Z > room.Min.Z - WallDistance && eye.Z < room.Max.Z + WallDistance;

    /// <summary>Whether people can walk on the object, such as a bridge or stairs.</summary>
    public static bool CarriesPeople(this Bounds room, Landscape land)
    {
        for (var i = 0; i < SamplesPerSide * SamplesPerSide; i++)
        {
            var share = new Vector3(i % SamplesPerSide + 0.5f, 0, i / SamplesPerSide + 0.5f) / SamplesPerSide;
            var place = room.Min + room.Size * share;
            if (land.IsOnDeck(new Vector2(place.X, place.Z)) && land.HeightAt(place.X, place.Z) is var height
                && height > float.Lerp(room.Min.Y, room.Max.Y, MinDeckHeight) && height < room.Max.Y + MinDeckHeight)
                return true;
        }

        return false;
    }

    /// <returns>
    /// The fraction of the screen that the object would cover if it were centred horizontally, so that the value doesn't
    /// change while it enters the screen from the side. 1 if it extends behind the camera.
    /// </returns>
    public static float ShareOfPicture(this Bounds room, in CameraView view)
    {
        var (least, most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < 8; i++)
        {
            var share = new Vector3(i & 1, (i >> 1) & 1, i >> 2);
            var corner = view.WorldToScreen(room.Min + room.Size * share);
            (least, most) = (Vector3.Min(least, corner), Vector3.Max(most, corner));
        }

        var picture = view.ScreenSize;
        return least.Z <= 0 ? 1
            : (most.X - least.X) * (Math.Clamp(most.Y, 0, picture.Y) - Math.Clamp(least.Y, 0, picture.Y)) / (picture.X * picture.Y);
    }
}
