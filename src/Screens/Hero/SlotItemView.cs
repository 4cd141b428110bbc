using Libs.OpenUI;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>An item that was won.</summary>
public sealed class SlotItemView : UiView
{
    public UiInventoryCellSlot UiInventoryCell { get; set; } = null!;

    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayFxShow() => ZindleAnimator.PlayEvent("show");
}
