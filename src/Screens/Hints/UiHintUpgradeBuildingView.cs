using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A short message, such as the effect of a building's new level.</summary>
public sealed class UiHintUpgradeBuildingView : UiView
{
    public const string Clip = "UpgradeIndicator";

    public Text TextCaption { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;
}
