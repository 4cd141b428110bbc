using Engine.Scenes;
using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Over a buyer: the sale goes on, or the goods are missing.</summary>
public class UiMarketTradeView : UiViewCanvasParent
{
    public SceneObject? IsOkRoot { get; set; }

    public Image? ImageProgress { get; set; }

    public UiCurrencyView? CurrencyView { get; set; }

    public SceneObject? IsErrorRoot { get; set; }

    /// <summary>What is missing.</summary>
    public UiCurrencyView? CurrencyViewError { get; set; }

    public void HideStates()
    {
        foreach (var root in new[] { IsOkRoot, IsErrorRoot })
        {
            if (root is not null)
                root.Active = false;
        }
    }
}
