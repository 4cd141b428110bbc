namespace Game.UiViews;

/// <summary>An item in a list of rewards.</summary>
public sealed class SlotItemView : SlotView
{
    public UiInventoryCellSlot UiInventoryCell { get; set; } = null!;
}
