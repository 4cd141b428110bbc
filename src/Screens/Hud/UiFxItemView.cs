using Game.Ui;

namespace Game.UiViews;

/// <summary>An icon that flies across the screen.</summary>
public sealed class UiFxItemView : UiView
{
    public Image ImageIcon { get; set; } = null!;

    public Text TextAmount { get; set; } = null!;
}
