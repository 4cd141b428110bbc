using Engine.Scenes;
using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>Over a buyer: the sale goes on, or the goods are missing.</summary>
public class UiMarketTradeView : UiViewCanvasParent
{
    public SceneObject? IsOkRoot { get; init; }

    public SceneObject? IsErrorRoot { get; init; }

    public void HideStates()
    {
        foreach (var root in new[] { IsOkRoot, IsErrorRoot })
        {
            if (root is not null)
                root.Active = false;
        }
    }
}
