namespace Game.UiViews;

/// <summary>An item that was won.</summary>
public sealed class SlotItemView : SlotView
{
    public UiInventoryCellSlot UiInventoryCell { get; set; } = null!;
}
