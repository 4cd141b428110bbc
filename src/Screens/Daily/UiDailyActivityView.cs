using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The gifts of the week and the tasks of the day.</summary>
public sealed class UiDailyActivityView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Names the open page.</summary>
    public Text TextCaption { get; set; } = null!;

    /// <summary>Holds the tabs.</summary>
    public SceneObject ToggleGroup { get; set; } = null!;

    public UiTabDailyRewardView UiTabDailyRewardView { get; set; } = null!;

    public UiTabDailyMissionView UiTabDailyMissionView { get; set; } = null!;

    /// <summary>Seconds between a gift that was taken and the window that shows what was in it.</summary>
    public const float DelayShowItemReceivedInfo = 0.5f;
}

/// <summary>Seven days, and chests on the way through them.</summary>
public sealed class UiTabDailyRewardView : UiView
{
    public Text TextCaptionTimer { get; set; } = null!;

    public SceneObject TimerRoot { get; set; } = null!;

    public Text TextCaptionDayCounter { get; set; } = null!;

    public Slider SliderProgress { get; set; } = null!;

    /// <summary>The first six days.</summary>
    public List<UiDailyRewardDayFrameView> ArrayDailyRewardDayFrames { get; } = [];

    public UiDailyRewardDayFrameView Day7DailyRewardDayFrameView { get; set; } = null!;

    public UiCollection<SlotRewardCommonView> CollectionSlotRewardCommon7Day { get; set; } = null!;

    public UiCollection<UiDailyRewardChestView> CollectionDailyRewardChests { get; set; } = null!;

    public const int MaxRewardCountIn7Day = 4;
}

/// <summary>Tasks, their points, and the chests that the points open.</summary>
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
        if (_punch is not { IsOver: false })
            _punch = TextPointsCounter.Transform.PunchScale(0.2f, 0.15f).Unscaled();
    }
}

/// <summary>A day of the week with its gift.</summary>
public sealed class UiDailyRewardDayFrameView : UiView
{
    /// <summary>Has the clips "ready" and "buttonPress".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public Text TextCaptionDay { get; set; } = null!;

    /// <summary>The seventh day has a list in its place.</summary>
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

    public void PlayButtonPress(Action complete) => ZindleAnimator.PlayFor(RewardChoice.PressClip, complete);
}
