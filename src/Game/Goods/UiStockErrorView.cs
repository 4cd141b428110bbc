using Game.Ui;

namespace Game.Goods;

/// <summary>Shows which goods are missing.</summary>
public sealed class UiStockErrorView : UiViewCanvasParent
{
    public Image Icon { get; set; } = null!;
}
