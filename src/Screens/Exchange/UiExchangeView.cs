using Game.Ui;

namespace Game.UiViews;

/// <summary>The window of the market, with a page for selling and one for buying.</summary>
public sealed class UiExchangeView : UiViewCanvasGroup, IClosableView, IClosableBackgroundView
{
    /// <summary>Parent of the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public SellExchangeTabView SellExchangeTabView { get; set; } = null!;

    public BuyExchangeTabView BuyExchangeTabView { get; set; } = null!;

    public Button CloseBtn { get; set; } = null!;

    public Button CloseBackgroundBtn { get; set; } = null!;
}
