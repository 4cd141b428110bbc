using Engine.Cameras;
using Engine.Landscapes;

namespace Engine.Drawing;

/// <summary>An endless sea at the height of its object.</summary>
/// <param name="shore">
/// Distance of each place from the shore, negative in the water. Determines foam and the
/// colour of the depth. Without it, there is only open sea.
/// </param>
public sealed class WaterSurface(GridField? shore = null) : Visual
{
    /// <summary>How many times the view is divided into quarters to find water in it.</summary>
    private const int MaxDivisions = 5;

    public GridField? Shore { get; } = shore;

    public Color Shallow { get; set; } = Color.Hex("#5FD0DE");

    public Color Deep { get; set; } = Color.Hex("#2E8FC0");

    public Color Foam { get; set; } = Color.Hex("#F4FFFF");

    public override void Draw(FrameContent frame) => frame.Water = this;

    /// <summary>False only if the camera certainly sees nothing but land, so that the sea below needn't be drawn.</summary>
    public bool IsSeen(in CameraView view) =>
        Shore is null || IsSeen(view, Vector2.Zero, view.ScreenSize, MaxDivisions);

    private bool IsSeen(in CameraView view, Vector2 low, Vector2 high, int divisions)
    {
        var middle = FindOnWater(view, (low + high) / 2);

        // Infinite if a corner is above the horizon.
        var radius = MathF.Max(
            MathF.Max(Vector2.Distance(middle, FindOnWater(view, low)), Vector2.Distance(middle, FindOnWater(view, high))),
            MathF.Max(Vector2.Distance(middle, FindOnWater(view, low with { Y = high.Y })),
                Vector2.Distance(middle, FindOnWater(view, high with { Y = low.Y }))));
        var inland = float.IsFinite(radius) ? Shore!.At(middle.X, middle.Y) : float.NegativeInfinity;
        if (inland > radius)
            return false;
        if (inland < 0 || divisions == 0)
            return true;

        var center = (low + high) / 2;
        return IsSeen(view, low, center, divisions - 1) || IsSeen(view, center, high, divisions - 1)
            || IsSeen(view, low with { X = center.X }, high with { Y = center.Y }, divisions - 1)
            || IsSeen(view, low with { Y = center.Y }, high with { X = center.X }, divisions - 1);
    }

    private Vector2 FindOnWater(in CameraView view, Vector2 screen)
    {
        var direction = view.DirectionThrough(screen);
        var distance = (Transform.Position.Y - view.Position.Y) / direction.Y;
        var place = view.Position + direction * distance;
        return distance > 0 ? new Vector2(place.X, place.Z) : new Vector2(float.PositiveInfinity);
    }
}
