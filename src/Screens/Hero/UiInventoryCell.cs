using Game.Equipment;
using Game.Ui;

namespace Game.UiViews;

/// <summary>An item of the player that can be clicked.</summary>
public sealed class UiInventoryCell : UiInventoryCellSlot, IInventoryCell
{
    public Button ButtonSelect { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>Shown if the item is selected for merging.</summary>
    public SceneObject MergeSelected { get; set; } = null!;

    /// <summary>Shown if the item can't be merged with the selected ones.</summary>
    public SceneObject MergeUnable { get; set; } = null!;

    /// <summary>Shown if the item can't be merged into a better one.</summary>
    public SceneObject MaxStateRoot { get; set; } = null!;

    public bool IsMarked
    {
        get => AttentionState.GetAttentionState() != EAttentionState.None;
        set => AttentionState.SetState(value ? EAttentionState.Simple : EAttentionState.None, checkState: true);
    }

    public override void ResetItemState()
    {
        ButtonSelect.Interactable = true;
        MaxStateRoot.Active = false;
        MergeUnable.Active = false;
        MergeSelected.Active = false;
        AttentionState.SetState(EAttentionState.None, checkState: true);
    }
}
