using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A chest on the progress bar of the daily rewards or missions.</summary>
public sealed class UiDailyRewardChestView : UiView
{
    /// <summary>Needs the clip "buttonPress".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public SceneObject StateOpen { get; set; } = null!;

    public SceneObject StateClose { get; set; } = null!;

    public SceneObject StateReady { get; set; } = null!;

    /// <summary>The day or the points at which the chest can be opened.</summary>
    public Text TextDayCount { get; set; } = null!;

    public Button ButtonSelect { get; set; } = null!;

    public UiChestRewardsPopUpView UiChestRewardsPopUpView { get; set; } = null!;

    public string Id { get; set; } = "";

    public int Day { get; set; }

    public int Index { get; set; }

    public int Points { get; set; }

    public RewardsListItem RewardsListItem { get; set; } = new();

    /// <summary>Shows whether the chest can be opened, was opened or is still closed.</summary>
    public void SetState(bool isReady, bool isOpen)
    {
        StateReady.Active = isReady;
        StateOpen.Active = isOpen;
        StateClose.Active = !isReady && !isOpen;
        ButtonSelect.Interactable = true;
    }

    public void PlayButtonPress(Action? complete) => ZindleAnimator.PlayFor(RewardButtons.PressClip, complete);

    /// <param name="fraction">Position on the progress bar, from 0 to 1.</param>
    public void SetProgressPosition(float fraction)
    {
        var rect = (RectTransform)Transform;
        rect.Place(new Vector2(fraction, 0.5f), new Vector2(fraction, 0.5f), rect.Pivot, rect.AnchoredPosition, rect.SizeDelta);
    }
}

/// <summary>Popup with the content of a chest.</summary>
public sealed class UiChestRewardsPopUpView : UiView
{
    private PartSwitch? _switch;

    public UiCollection<SlotRewardCommonView> CollectionSlotRewardCommon { get; set; } = null!;

    public void ShowWithAnimation(bool isVisible)
    {
        _switch ??= new PartSwitch(Object);
        _switch.Set(isVisible);
    }
}
