using Game.Ui;

namespace Game.UiViews;

/// <summary>A place on the hero where something can be worn. Its cell is there while something is.</summary>
public sealed class EquippedSlotView : UiView
{
    /// <summary>The kind of things that fit.</summary>
    public string Id { get; init; } = "";

    /// <summary>What belongs there.</summary>
    public Image Shadow { get; set; } = null!;

    /// <summary>Something for it lies in the bag.</summary>
    public AttentionState AttentionState { get; set; } = null!;

    public UiInventoryCell UiInventoryCell { get; set; } = null!;

    public bool IsEquipped => UiInventoryCell.Object.Active;
}
