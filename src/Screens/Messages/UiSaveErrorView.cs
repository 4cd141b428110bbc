using Game.Ui;

namespace Game.UiViews;

/// <summary>A message that the game can't be saved, with the reason.</summary>
public sealed class UiSaveErrorView : UiView
{
    public Text TextError { get; set; } = null!;
}
