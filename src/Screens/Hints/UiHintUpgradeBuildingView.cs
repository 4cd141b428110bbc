using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>What a building has become.</summary>
public sealed class UiHintUpgradeBuildingView : UiView
{
    public const string Clip = "UpgradeIndicator";

    public Text TextCaption { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;
}
