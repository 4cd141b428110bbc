using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The goods that a customer misses.</summary>
public sealed class UiStockErrorView : UiViewCanvasParent
{
    public Image Icon { get; set; } = null!;
}
