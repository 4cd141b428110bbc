namespace Content.Levels;

/// <summary>The room that a thing takes in the world, and in the picture.</summary>
internal static class BoundsInView
{
    /// <summary>Units between the camera and a wall: any closer, and one would see little else.</summary>
    private const float Air = 1;

    /// <summary>Share of its height that is below the feet of those whom a thing carries. Of a gate more is above them.</summary>
    private const float Below = 0.25f;

    /// <summary>On each side of a thing it is asked whether people walk there.</summary>
    private const int Spots = 6;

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

    /// <summary>Where one sees the middle of the ground that it stands on.</summary>
    public static Vector3 Foot(this Bounds room, in CameraView view) => view.WorldToScreen(room.Center with { Y = room.Min.Y });

    /// <summary>The camera sees its walls from within, or all but does.</summary>
    public static bool IsAround(this Bounds room, Vector3 eye) => eye.Y < room.Max.Y + Air
        && eye.X > room.Min.X - Air && eye.X < room.Max.X + Air && eye.Z > room.Min.Z - Air && eye.Z < room.Max.Z + Air;

    /// <summary>A bridge, a stair or whatever else a way leads over.</summary>
    public static bool CarriesPeople(this Bounds room, Landscape land)
    {
        for (var i = 0; i < Spots * Spots; i++)
        {
            var share = new Vector3(i % Spots + 0.5f, 0, i / Spots + 0.5f) / Spots;
            var place = room.Min + room.Size * share;
            if (land.IsOnDeck(new Vector2(place.X, place.Z)) && land.HeightAt(place.X, place.Z) is var height
                && height > float.Lerp(room.Min.Y, room.Max.Y, Below) && height < room.Max.Y + Below)
                return true;
        }

        return false;
    }

    /// <returns>
    /// The share of the picture that it would fill in the middle of it: what comes in at a side doesn't change before the
    /// player's eyes. All of it if it reaches past the camera.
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
