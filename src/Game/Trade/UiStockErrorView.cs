using Game.Ui;

namespace Game.Trade;

/// <summary>The goods that a customer misses.</summary>
public sealed class UiStockErrorView : UiViewCanvasParent
{
    public Image Icon { get; set; } = null!;
}
