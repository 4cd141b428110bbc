using Engine.Landscapes;

namespace Engine.Drawing;

/// <summary>A sea as far as the eye reaches, at the height of its object.</summary>
/// <param name="shore">
/// Distances from the waterline, negative in the water: they decide on foam and on the colour of the depth. Without
/// them there is only open sea.
/// </param>
public sealed class WaterSurface(GridField? shore = null) : Visual
{
    public GridField? Shore { get; } = shore;

    public Color Shallow { get; set; } = Color.Hex("#5FD0DE");

    public Color Deep { get; set; } = Color.Hex("#2E8FC0");

    public Color Foam { get; set; } = Color.Hex("#F4FFFF");

    public override void Draw(FrameContent frame) => frame.Water = this;
}
