using Game.Ui;

namespace Game.Trade;

/// <summary>Shows which goods are missing.</summary>
public sealed class UiStockErrorView : UiViewCanvasParent
{
    public Image Icon { get; set; } = null!;
}
