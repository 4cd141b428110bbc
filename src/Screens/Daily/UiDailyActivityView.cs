using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The window with the daily rewards and missions.</summary>
public sealed class UiDailyActivityView : UiViewCanvasGroup
{
    /// <summary>Seconds between claiming a reward and the popup that shows it.</summary>
    public const float DelayShowItemReceivedInfo = 0.5f;

    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Title of the open page.</summary>
    public Text TextCaption { get; set; } = null!;

    /// <summary>Parent of the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabDailyRewardView UiTabDailyRewardView { get; set; } = null!;

    public UiTabDailyMissionView UiTabDailyMissionView { get; set; } = null!;
}

/// <summary>The page with the rewards of seven days, and the chests on the progress bar.</summary>
public sealed class UiTabDailyRewardView : UiView
{
    public const int MaxRewardCountIn7Day = 4;

    public Text TextCaptionTimer { get; set; } = null!;

    public SceneObject TimerRoot { get; set; } = null!;

    public Text TextCaptionDayCounter { get; set; } = null!;

    public Slider SliderProgress { get; set; } = null!;

    public List<UiDailyRewardDayFrameView> ArrayDailyRewardDayFrames { get; } = [];

    public UiDailyRewardDayFrameView Day7DailyRewardDayFrameView { get; set; } = null!;

    public UiCollection<SlotRewardCommonView> CollectionSlotRewardCommon7Day { get; set; } = null!;

    public UiCollection<UiDailyRewardChestView> CollectionDailyRewardChests { get; set; } = null!;
}

/// <summary>The page with the missions, and the chests that their points unlock.</summary>
public sealed class UiTabDailyMissionView : UiView
{
    private Tween? _punch;

    public Text TextCaptionTimer { get; set; } = null!;

    public SceneObject TimerRoot { get; set; } = null!;

    public Text TextPointsCounter { get; set; } = null!;

    public Slider SliderChestsProgress { get; set; } = null!;

    public RectTransform PointsFlyTarget { get; set; } = null!;

    public UiCollection<UiDailyMissionItem> CollectionDailyMissionItems { get; set; } = null!;

    public UiCollection<UiDailyRewardChestView> CollectionDailyRewardChests { get; set; } = null!;

    public void PlayAnimationResourceFlyComplete()
    {
        if (_punch is not { HasEnded: false })
            _punch = TextPointsCounter.Transform.PunchScale(0.2f, 0.15f).Unscaled();
    }
}

/// <summary>The reward of a day.</summary>
public sealed class UiDailyRewardDayFrameView : UiView
{
    /// <summary>Needs the clips "ready" and "buttonPress".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public Text TextCaptionDay { get; set; } = null!;

    /// <summary>Null for the seventh day, which shows a list instead.</summary>
    public SlotRewardCommonView? SlotRewardCommonView { get; set; }

    public SceneObject StateCollected { get; set; } = null!;

    public SceneObject StateReady { get; set; } = null!;

    public SceneObject StateRegular { get; set; } = null!;

    public SceneObject ReadyShineRoot { get; set; } = null!;

    public Button ButtonSelect { get; set; } = null!;

    public string Id { get; set; } = "";

    public int Day { get; set; }

    public RewardsListItem RewardsListItem { get; set; } = new();

    public void PlayReady() => ZindleAnimator.PlayEvent("ready");

    public void PlayButtonPress(Action complete) => ZindleAnimator.PlayFor(RewardButtons.PressClip, complete);
}
