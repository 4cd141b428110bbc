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

    /// <summary>
    /// Whether the camera may see water. False only if it certainly sees nothing but land, so that the sea needn't be drawn.
    /// </summary>
    public bool IsSeen(in CameraView view) =>
        Shore is null || IsSeen(view, Vector2.Zero, view.ScreenSize, MaxDivisions);

    private bool IsSeen(in CameraView view, Vector2 low, Vector2 high, int divisions)
    {
        var center = (low + high) / 2;
        var waterCenter = FindOnWater(view, center);

        // Infinite if a corner is above the horizon.
        var radius = MathF.Max(
            MathF.Max(DistanceTo(low, view), DistanceTo(high, view)),
            MathF.Max(DistanceTo(low with { Y = high.Y }, view), DistanceTo(high with { Y = low.Y }, view)));
        var shoreDistance = float.IsFinite(radius) ? Shore!.At(waterCenter.X, waterCenter.Y) : float.NegativeInfinity;
        if (shoreDistance > radius)
            return false;
        if (shoreDistance < 0 || divisions == 0)
            return true;

        return IsSeen(view, low, center, divisions - 1) || IsSeen(view, center, high, divisions - 1)
            || IsSeen(view, low with { X = center.X }, high with { Y = center.Y }, divisions - 1)
            || IsSeen(view, low with { Y = center.Y }, high with { X = center.X }, divisions - 1);

        float DistanceTo(Vector2 corner, in CameraView from) => Vector2.Distance(waterCenter, FindOnWater(from, corner));
    }

    private Vector2 FindOnWater(in CameraView view, Vector2 screen)
    {
        var direction = view.DirectionThrough(screen);
        var distance = (Transform.Position.Y - view.Position.Y) / direction.Y;
        var position = view.Position + direction * distance;
        return distance > 0 ? new Vector2(position.X, position.Z) : new Vector2(float.PositiveInfinity);
    }
}
