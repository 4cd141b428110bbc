using Game.Ui;

namespace Game.UiViews;

/// <summary>An equipment slot of the hero. Its cell is only active while an item is equipped.</summary>
public sealed class EquippedSlotView : UiView
{
    /// <summary>The kind of item that fits, as it is named in the item table.</summary>
    public string Id { get; init; } = "";

    /// <summary>Silhouette of an item that fits.</summary>
    public Image Silhouette { get; set; } = null!;

    /// <summary>Shown if the slot is empty although the player has an item for it.</summary>
    public AttentionState AttentionState { get; set; } = null!;

    public UiInventoryCell UiInventoryCell { get; set; } = null!;

    public bool IsEquipped => UiInventoryCell.Object.Active;
}
