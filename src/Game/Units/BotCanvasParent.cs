using Game.Ui;

namespace Game.Units;

/// <summary>The parents of the signs above a bot.</summary>
public sealed class BotCanvasParent : IComponent
{
    public List<UiViewCanvasParent> UiViewCanvasParents = null!;
}
