using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The goods that a customer misses.</summary>
public class UiStockErrorView : UiViewCanvasParent;
