using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Hints that appear over the level and disappear by themselves.</summary>
public sealed class UiHintsView : UiViewCanvasGroup
{
    /// <summary>Parent of all hints.</summary>
    public SceneObject Root { get; set; } = null!;

    /// <summary>Effect that is shown when the player has completed a step of the tutorial.</summary>
    public required Template<Burst> RewardFx { get; init; }

    public UiHintSimpleNotificationView HintSimpleNotificationView { get; set; } = null!;

    public UiHintUpgradeBuildingView HintUpgradeBuildingView { get; set; } = null!;

    public UiPurchasedShopItemView HintPurchasedShopItemView { get; set; } = null!;
}

/// <summary>Shows what the player has bought.</summary>
public sealed class UiPurchasedShopItemView : UiView
{
    public Image Icon { get; set; } = null!;

    public Text TextItem { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;
}
