namespace Engine.Drawing;

/// <summary>A sea as far as the eye reaches, at the height of its object.</summary>
public sealed class WaterSurface(ShoreField? shore = null) : Visual
{
    /// <summary>Without it there is only open sea.</summary>
    public ShoreField? Shore { get; } = shore;

    public Color Shallow { get; set; } = Color.Hex("#5FD0DE");

    public Color Deep { get; set; } = Color.Hex("#2E8FC0");

    public Color Foam { get; set; } = Color.Hex("#F4FFFF");

    public override void Draw(FrameContent frame) => frame.Water = this;
}
