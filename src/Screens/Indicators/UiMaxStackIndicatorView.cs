using Game.Ui;

namespace Game.UiViews;

/// <summary>Tells the player that the hero can't carry more.</summary>
public sealed class UiMaxStackIndicatorView : UiView
{
    public Text TextMaxStack { get; set; } = null!;

    public Transform? Target { get; set; }
}
