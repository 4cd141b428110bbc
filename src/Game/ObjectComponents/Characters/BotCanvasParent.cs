using Engine.Entities;
using Libs.OpenUI;

namespace Game.ObjectComponents.Characters;

/// <summary>Where the signs over a bot are placed.</summary>
public sealed class BotCanvasParent : IComponent
{
    public List<UiViewCanvasParent> UiViewCanvasParents = null!;
}
