using Game.Ui;

namespace Game.UiViews;

/// <summary>The game can't be saved, and why.</summary>
public sealed class UiSaveFaultView : UiView
{
    public Text TextFault { get; set; } = null!;
}
