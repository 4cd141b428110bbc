using Game.Ui;

namespace Game.UiViews;

/// <summary>A message that the game can't be saved, with the reason.</summary>
public sealed class UiSaveFaultView : UiView
{
    public Text TextFault { get; set; } = null!;
}
