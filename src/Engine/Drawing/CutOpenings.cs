using Engine.Cameras;
using Engine.Loop;

namespace Engine.Drawing;

/// <summary>Where one looks through things that are cut open: round whomever the player wants to see.</summary>
public sealed class CutOpenings : LoopModule
{
    /// <summary>Times somebody's width, from his middle to the rim of his opening, to the side and up.</summary>
    private static readonly Vector2 Reach = new(3.3f, 4);

    public SeenPlace? First { get; set; }

    public SeenPlace? Second { get; set; }

    public bool Contain(Vector2 screen, in CameraView view) =>
        Holds(InPicture(First, view), screen) || Holds(InPicture(Second, view), screen);

    /// <returns>The middle of an opening in the picture, and half its width and height, in pixels.</returns>
    public static Vector4 InPicture(SeenPlace? place, in CameraView view)
    {
        if (place is not { } seen || view.WorldToScreen(seen.Middle) is not { Z: > 0 } middle)
            return new Vector4(0, 0, 1e-3f, 1e-3f);
        var reach = Reach * (seen.Width * view.Projection.M22 * view.ScreenSize.Y / 2 / middle.Z);
        return new Vector4(middle.X, middle.Y, reach.X, reach.Y);
    }

    private static bool Holds(Vector4 opening, Vector2 screen) =>
        new Vector2((screen.X - opening.X) / opening.Z, (screen.Y - opening.Y) / opening.W).Length() < 1;
}
