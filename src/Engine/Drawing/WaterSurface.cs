using Engine.Cameras;
using Engine.Landscapes;

namespace Engine.Drawing;

/// <summary>A sea as far as the eye reaches, at the height of its object.</summary>
/// <param name="shore">
/// Distances from the waterline, negative in the water: they decide on foam and on the colour of the depth. Without
/// them there is only open sea.
/// </param>
public sealed class WaterSurface(GridField? shore = null) : Visual
{
    /// <summary>How often a part of the picture is quartered to find water in it.</summary>
    private const int DeepestLook = 5;

    public GridField? Shore { get; } = shore;

    public Color Shallow { get; set; } = Color.Hex("#5FD0DE");

    public Color Deep { get; set; } = Color.Hex("#2E8FC0");

    public Color Foam { get; set; } = Color.Hex("#F4FFFF");

    public override void Draw(FrameContent frame) => frame.Water = this;

    /// <summary>False only if the camera surely sees nothing but land: then nobody has to draw the sea below it.</summary>
    public bool IsSeen(in CameraView view) =>
        Shore is null || IsSeen(view, Vector2.Zero, view.ScreenSize, DeepestLook);

    private bool IsSeen(in CameraView view, Vector2 low, Vector2 high, int looks)
    {
        var middle = OnWater(view, (low + high) / 2);
        // A corner above the horizon makes the way endless.
        var reach = MathF.Max(
            MathF.Max(Vector2.Distance(middle, OnWater(view, low)), Vector2.Distance(middle, OnWater(view, high))),
            MathF.Max(Vector2.Distance(middle, OnWater(view, low with { Y = high.Y })),
                Vector2.Distance(middle, OnWater(view, high with { Y = low.Y }))));
        var inland = float.IsFinite(reach) ? Shore!.At(middle.X, middle.Y) : float.NegativeInfinity;
        if (inland > reach)
            return false;
        if (inland < 0 || looks == 0)
            return true;
        var center = (low + high) / 2;
        return IsSeen(view, low, center, looks - 1) || IsSeen(view, center, high, looks - 1)
            || IsSeen(view, low with { X = center.X }, high with { Y = center.Y }, looks - 1)
            || IsSeen(view, low with { Y = center.Y }, high with { X = center.X }, looks - 1);
    }

    private Vector2 OnWater(in CameraView view, Vector2 screen)
    {
        var direction = view.DirectionThrough(screen);
        var distance = (Transform.Position.Y - view.Position.Y) / direction.Y;
        var place = view.Position + direction * distance;
        return distance > 0 ? new Vector2(place.X, place.Z) : new Vector2(float.PositiveInfinity);
    }
}
