using Game.Ui;

namespace Game.Buildings;

/// <summary>A button that shows the market, for currencies that are only sold there.</summary>
public sealed class UiCanvasResourcesMarketInfoItem : UiView
{
    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
