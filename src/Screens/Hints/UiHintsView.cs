using Engine.Scenes;
using Engine.Ui;
using Libs.OpenUI;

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
}
