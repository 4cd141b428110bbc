using Engine.Scenes;

namespace Libs.OpenUI;

public class UiView : SceneComponent
{
    /// <summary>Called when the view is handed out again as an item of a list.</summary>
    public virtual void ResetItemState()
    {
    }
}
