using Game.Ui;

namespace Game.UiViews;

/// <summary>The hero can't carry any more.</summary>
public sealed class UiMaxStackIndicatorView : UiView
{
    public Text TextMaxStack { get; set; } = null!;

    public Transform? Target { get; set; }
}
