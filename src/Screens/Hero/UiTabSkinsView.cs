using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The page with the skins.</summary>
public sealed class UiTabSkinsView : UiView
{
    /// <summary>Number of placeholders for skins that will be added later.</summary>
    public const int LockedItemsCount = 1;

    public UiCollection<UiSkinCellView> CollectionSkinsCell { get; set; } = null!;

    public Text DescriptionText { get; set; } = null!;

    /// <summary>Parent of all buttons. If it is hidden, the list has more space.</summary>
    public SceneObject ButtonsRoot { get; set; } = null!;

    public Button ButtonUseSkin { get; set; } = null!;

    public Button ButtonUnlockSoft { get; set; } = null!;

    public UiCurrencyView ButtonUnlockSoftUiCurrencyViewBase { get; set; } = null!;

    public ButtonRewardSmart ButtonUnlockRewarded { get; set; } = null!;

    /// <summary>Number of advertisements that were watched and that are needed.</summary>
    public Text TextRewardedCount { get; set; } = null!;

    public Button ButtonUnlockTicket { get; set; } = null!;

    public Button ButtonLocked { get; set; } = null!;
}

/// <summary>State of a skin, as its cell shows it.</summary>
public enum ESkinState
{
    Owned,
    Used,

    /// <summary>Can't be bought.</summary>
    Locked,

    /// <summary>Can be bought for a price.</summary>
    Available,

    /// <summary>Is unlocked after several advertisements.</summary>
    AvailableRwBar,

    /// <summary>Is unlocked after one advertisement.</summary>
    AvailableRwSingle,

    /// <summary>Fills an empty place in the list with a question mark.</summary>
    Mystic,
}

public sealed class UiSkinCellView : UiView
{
    public string Id { get; set; } = "";

    public ESkinState State { get; private set; }

    public bool IsMystic => State == ESkinState.Mystic;

    public Button ButtonSelect { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>Needs the clips "select", "deselect" and "unlock".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public SceneObject SelectedRoot { get; set; } = null!;

    /// <summary>The object that shows each state. Some states have none.</summary>
    public IReadOnlyDictionary<ESkinState, SceneObject> StateRoots { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewAvailable { get; set; } = null!;

    public Slider SliderRwCount { get; set; } = null!;

    public Text TextRwAccumulated { get; set; } = null!;

    public void SetState(ESkinState state)
    {
        State = state;
        foreach (var (rootState, root) in StateRoots)
            root.Active = rootState == state;
        Caption.Object.Active = !IsMystic;
        Icon.Object.Active = !IsMystic;
        Icon.Desaturation = state is ESkinState.Owned or ESkinState.Used ? 0 : 0.35f;
    }

    public void Select(bool isSelected)
    {
        if (isSelected == SelectedRoot.Active)
            return;

        SelectedRoot.Active = isSelected;
        ZindleAnimator.PlayEvent(isSelected ? "select" : "deselect");
    }

    /// <summary>Plays the animation. The callback is skipped if the window was closed in the meantime.</summary>
    public void PlayAnimationUnlock(Action complete) => ZindleAnimator.PlayFor("unlock", () =>
    {
        if (Object.IsActiveInHierarchy)
            complete();
    });

    public override void ResetItemState() => SelectedRoot.Active = false;
}
