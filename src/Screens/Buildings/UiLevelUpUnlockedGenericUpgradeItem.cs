using Game.Ui;

namespace Game.UiViews;

/// <summary>Something that a level opens.</summary>
public sealed class UiLevelUpUnlockedGenericUpgradeItem : UiView
{
    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;
}
