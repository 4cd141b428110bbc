using Game.Ui;

namespace Game.Guide;

/// <summary>Leads to the market, which sells what nobody makes.</summary>
public sealed class UiCanvasResourcesMarketInfoItem : UiView
{
    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
