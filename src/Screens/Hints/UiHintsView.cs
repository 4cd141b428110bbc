using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Advice that comes and goes by itself.</summary>
public sealed class UiHintsView : UiViewCanvasGroup
{
    /// <summary>Every hint is one of its children.</summary>
    public SceneObject Root { get; set; } = null!;

    /// <summary>Celebrates what the player has just understood.</summary>
    public required Template<Burst> RewardFx { get; init; }

    public UiHintSimpleNotificationView HintSimpleNotificationView { get; set; } = null!;

    public UiHintUpgradeBuildingView HintUpgradeBuildingView { get; set; } = null!;

    public UiPurchasedShopItemView HintPurchasedShopItemView { get; set; } = null!;
}

/// <summary>What was bought.</summary>
public sealed class UiPurchasedShopItemView : UiView
{
    public Image Icon { get; set; } = null!;

    public Text TextItem { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;
}
