using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Makes something better out of several things of a kind.</summary>
public sealed class UiCharacterItemMergeView : UiViewCanvasGroup
{
    private const float FeastSize = 1.2f;

    private Vector2? _resultPlace;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonMerge { get; set; } = null!;

    /// <summary>What goes in. Only as many are seen as it takes.</summary>
    public List<SlotItemMergeView> Slots { get; } = [];

    public SlotItemMergeView SlotResult { get; set; } = null!;

    /// <summary>Shines while the merge can begin.</summary>
    public SceneObject ReadyRoot { get; set; } = null!;

    /// <summary>All that leads to a merge. Nobody wants to see it beside what he has just won.</summary>
    public SceneObject ChoiceRoot { get; set; } = null!;

    /// <summary>Flies around what has become of them.</summary>
    public SceneObject FeastRoot { get; set; } = null!;

    public UiCollection<UiInventoryCell> CollectionInventoryCells { get; set; } = null!;

    /// <summary>Where the copy of the hero stands.</summary>
    public Transform SpawnPointPlayerMain { get; set; } = null!;

    /// <summary>Has the clip "mergeResult", in which the things fly into what becomes of them.</summary>
    public ZindleAnimator AnimatorAreaMerge { get; set; } = null!;

    /// <summary>Seconds in which it is admired.</summary>
    private const float DurationFeast = 1.1f;

    /// <summary>What has become of them has the whole place for itself.</summary>
    public void ShowFeast(bool value)
    {
        (ChoiceRoot.Active, FeastRoot.Active) = (!value, value);
        var result = SlotResult.RectOf();
        _resultPlace ??= result.AnchoredPosition;
        result.AnchoredPosition = value ? Vector2.Zero : _resultPlace.Value;
        result.LocalScale = new Vector3(value ? FeastSize : 1);
        foreach (var slot in Slots)
            slot.UiInventoryCell.RectOf().AnchoredPosition = Vector2.Zero;
    }

    public void PlayAnimationMergeResult(Action complete) => AnimatorAreaMerge.PlayFor("mergeResult", () =>
    {
        ShowFeast(true);
        SlotResult.UiInventoryCell.Icon.Transform.PunchScale(0.4f, DurationFeast).Unscaled().OnComplete(complete).EndWith(this);
    });
}

/// <summary>A place for one of the things.</summary>
public sealed class SlotItemMergeView : UiView
{
    /// <summary>Seen while nothing lies there.</summary>
    public SceneObject SlotMergeBg { get; set; } = null!;

    public UiInventoryCellSlot UiInventoryCell { get; set; } = null!;

    /// <summary>The cell of the list that it was taken from.</summary>
    public UiInventoryCell? Source { get; private set; }

    /// <summary>Takes the thing back out.</summary>
    public Button? Button { get; set; }

    public void Put(UiInventoryCell? source)
    {
        Source = source;
        ShowCell(source is not null);
    }

    public void ShowCell(bool value) => (SlotMergeBg.Active, UiInventoryCell.Object.Active) = (!value, value);
}
