using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Ui;

namespace Content.Levels;

/// <summary>The room that a thing takes in the world, and in the picture.</summary>
internal static class BoundsInView
{
    /// <summary>Units between the camera and a wall: any closer, and one would see little else.</summary>
    private const float Air = 1;

    public static Bounds Of(IReadOnlyList<MeshRenderer> parts)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var part in parts)
        {
            ref readonly var world = ref part.Transform.WorldMatrix;
            var center = Vector3.Transform(part.Mesh.Bounds.Center, world);
            var size = part.Mesh.Bounds.Size / 2;
            var half = Vector3.Abs(Vector3.TransformNormal(size with { Y = 0, Z = 0 }, world))
                + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Z = 0 }, world))
                + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Y = 0 }, world));
            (low, high) = (Vector3.Min(low, center - half), Vector3.Max(high, center + half));
        }

        return new Bounds(low, high);
    }

    /// <summary>On it, or below its beams.</summary>
    public static bool IsOver(this Bounds room, Vector3 place) =>
        place.X > room.Min.X && place.X < room.Max.X && place.Z > room.Min.Z && place.Z < room.Max.Z;

    /// <summary>The camera sees its walls from within, or all but does.</summary>
    public static bool IsAround(this Bounds room, Vector3 eye) => eye.Y < room.Max.Y + Air
        && new Bounds(room.Min - new Vector3(Air), room.Max + new Vector3(Air)).IsOver(eye);

    /// <returns>Units from its middle to where it is nearest to the camera.</returns>
    public static float Depth(this Bounds room, in CameraView view)
    {
        var (half, away) = (room.Size / 2, Vector3.Transform(Vector3.UnitZ, view.Heading));
        return MathF.Abs(away.X) * half.X + MathF.Abs(away.Z) * half.Z;
    }

    /// <returns>The share of the picture that it fills, and the share of itself that is in the picture.</returns>
    public static (float OfPicture, float OfIt) SeenIn(this Bounds room, in CameraView view)
    {
        var (least, most) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < 8; i++)
        {
            var share = new Vector3(i & 1, (i >> 1) & 1, i >> 2);
            var corner = view.WorldToScreen(room.Min + room.Size * share);
            (least, most) = (Vector3.Min(least, corner), Vector3.Max(most, corner));
        }

        if (least.Z <= 0)
            return (1, 0);
        var (whole, picture) = (Rect.FromCorners(least, most), new Rect(Vector2.Zero, view.ScreenSize));
        var seen = Area(whole.Overlap(picture));
        return (seen / Area(picture), seen / Area(whole));

        static float Area(Rect rect) => rect.Width * rect.Height;
    }
}
