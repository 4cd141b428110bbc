using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The window in which several items of the same kind are merged into a better one.</summary>
public sealed class UiCharacterItemMergeView : UiViewCanvasGroup
{
    private const float ResultScale = 1.2f;

    /// <summary>Seconds for which the result is shown.</summary>
    private const float ResultSeconds = 1.1f;

    private Vector2? _resultPosition;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonMerge { get; set; } = null!;

    /// <summary>Slots for the items to merge. Those that aren't needed are hidden.</summary>
    public List<SlotItemMergeView> Slots { get; } = [];

    public SlotItemMergeView SlotResult { get; set; } = null!;

    /// <summary>Effect that is shown while the items can be merged.</summary>
    public SceneObject ReadyRoot { get; set; } = null!;

    /// <summary>Parent of the controls for selecting items. Hidden while the result is shown.</summary>
    public SceneObject ChoiceRoot { get; set; } = null!;

    /// <summary>Effect around the result.</summary>
    public SceneObject ResultRoot { get; set; } = null!;

    public UiCollection<UiInventoryCell> CollectionInventoryCells { get; set; } = null!;

    /// <summary>Parent of the copy of the hero.</summary>
    public Transform SpawnPointPlayerMain { get; set; } = null!;

    /// <summary>Needs the clip "mergeResult", in which the items fly together.</summary>
    public ZindleAnimator AnimatorAreaMerge { get; set; } = null!;

    /// <summary>Shows the result alone, enlarged and in the centre, or returns to the selection.</summary>
    public void ShowResult(bool isVisible)
    {
        ChoiceRoot.Active = !isVisible;
        ResultRoot.Active = isVisible;

        var resultRect = SlotResult.RectOf();
        _resultPosition ??= resultRect.AnchoredPosition;
        resultRect.AnchoredPosition = isVisible ? Vector2.Zero : _resultPosition.Value;
        resultRect.LocalScale = new Vector3(isVisible ? ResultScale : 1);
        foreach (var slot in Slots)
            slot.UiInventoryCell.RectOf().AnchoredPosition = Vector2.Zero;
    }

    public void PlayAnimationMergeResult(Action complete) => AnimatorAreaMerge.PlayFor("mergeResult", () =>
    {
        ShowResult(true);
        SlotResult.UiInventoryCell.Icon.Transform.PunchScale(0.4f, ResultSeconds).Unscaled().OnComplete(complete).EndWith(this);
    });
}

/// <summary>A slot for one of the items to merge.</summary>
public sealed class SlotItemMergeView : UiView
{
    /// <summary>Shown while the slot is empty.</summary>
    public SceneObject SlotMergeBg { get; set; } = null!;

    public UiInventoryCellSlot UiInventoryCell { get; set; } = null!;

    /// <summary>The cell of the list from which the item was taken.</summary>
    public UiInventoryCell? Source { get; private set; }

    /// <summary>Removes the item from the slot.</summary>
    public Button? Button { get; set; }

    public void Put(UiInventoryCell? source)
    {
        Source = source;
        ShowCell(source is not null);
    }

    public void ShowCell(bool isVisible)
    {
        SlotMergeBg.Active = !isVisible;
        UiInventoryCell.Object.Active = isVisible;
    }
}
