using Game.Equipment;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A thing of the hero's that can be pressed.</summary>
public sealed class UiInventoryCell : UiInventoryCellSlot, IInventoryCell
{
    public Button ButtonSelect { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>Chosen to be merged.</summary>
    public SceneObject MergeSelected { get; set; } = null!;

    /// <summary>Doesn't fit to what is chosen.</summary>
    public SceneObject MergeUnable { get; set; } = null!;

    /// <summary>Nothing better can be made of it.</summary>
    public SceneObject MaxStateRoot { get; set; } = null!;

    public bool IsMarked
    {
        get => AttentionState.GetAttentionState() != EAttentionState.None;
        set => AttentionState.SetState(value ? EAttentionState.Simple : EAttentionState.None, checkState: true);
    }

    public override void ResetItemState()
    {
        ButtonSelect.Interactable = true;
        MergeSelected.Active = MergeUnable.Active = MaxStateRoot.Active = false;
        AttentionState.SetState(EAttentionState.None, checkState: true);
    }
}
