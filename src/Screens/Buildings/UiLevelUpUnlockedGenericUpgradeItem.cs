using Game.Ui;

namespace Game.UiViews;

/// <summary>Something that is unlocked by a new level.</summary>
public sealed class UiLevelUpUnlockedGenericUpgradeItem : UiView
{
    public Image Icon { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;
}
