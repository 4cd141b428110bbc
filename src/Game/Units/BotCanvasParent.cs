using Game.Ui;

namespace Game.Units;

/// <summary>Where the signs over a bot are placed.</summary>
public sealed class BotCanvasParent : IComponent
{
    public List<UiViewCanvasParent> UiViewCanvasParents = null!;
}
