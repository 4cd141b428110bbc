using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The hero's clothes.</summary>
public sealed class UiTabSkinsView : UiView
{
    public UiCollection<UiSkinCellView> CollectionSkinsCell { get; set; } = null!;

    /// <summary>Places for clothes that are still to come.</summary>
    public const int LockedItemsCount = 1;

    public Text DescriptionText { get; set; } = null!;

    /// <summary>Around all buttons: without them the list has more room.</summary>
    public SceneObject ButtonsRoot { get; set; } = null!;

    public Button ButtonUseSkin { get; set; } = null!;

    public Button ButtonUnlockSoft { get; set; } = null!;

    public UiCurrencyView ButtonUnlockSoftUiCurrencyViewBase { get; set; } = null!;

    public ButtonRewardSmart ButtonUnlockRewarded { get; set; } = null!;

    /// <summary>How many advertisements were watched, and how many it takes.</summary>
    public Text TextRewardedCount { get; set; } = null!;

    public Button ButtonUnlockTicket { get; set; } = null!;

    public Button ButtonLocked { get; set; } = null!;
}

/// <summary>What a cell says about its clothes.</summary>
public enum ESkinState
{
    Owned,
    Used,

    /// <summary>It can't be bought.</summary>
    Locked,

    /// <summary>It has a price.</summary>
    Available,

    /// <summary>It takes several advertisements.</summary>
    AvailableRwBar,

    /// <summary>It takes one advertisement.</summary>
    AvailableRwSingle,

    /// <summary>Nobody knows yet what it will be.</summary>
    Mystic,
}

public sealed class UiSkinCellView : UiView
{
    public string Id { get; set; } = "";

    public ESkinState State { get; private set; }

    public Button ButtonSelect { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>Has the clips "select", "deselect" and "unlock".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public SceneObject SelectedRoot { get; set; } = null!;

    /// <summary>What shows each state; some have nothing to say.</summary>
    public IReadOnlyDictionary<ESkinState, SceneObject> StateRoots { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewAvailable { get; set; } = null!;

    public Slider SliderRwCount { get; set; } = null!;

    public Text TextRwAccumulated { get; set; } = null!;

    public void SetState(ESkinState state)
    {
        State = state;
        foreach (var (shown, root) in StateRoots)
            root.Active = shown == state;
        Icon.Object.Active = Caption.Object.Active = state != ESkinState.Mystic;
        Icon.Greyness = state is ESkinState.Owned or ESkinState.Used ? 0 : 0.35f;
    }

    public void Select(bool value)
    {
        if (value == SelectedRoot.Active)
            return;
        SelectedRoot.Active = value;
        ZindleAnimator.PlayEvent(value ? "select" : "deselect");
    }

    /// <summary>Nobody needs to know once the window is closed.</summary>
    public void PlayAnimationUnlock(Action complete) => ZindleAnimator.PlayFor("unlock", () =>
    {
        if (Object.IsActiveInHierarchy)
            complete();
    });

    public override void ResetItemState() => SelectedRoot.Active = false;
}
