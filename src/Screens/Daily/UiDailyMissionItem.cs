using Game.Missions;
using Game.Rewards;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A daily mission in the list.</summary>
public sealed class UiDailyMissionItem : UiView
{
    /// <summary>Needs the clip "buttonPress".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    /// <summary>While it is on, the description of the mission is shown.</summary>
    public Toggle Choice { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>Leads the player to the mission's target.</summary>
    public Button ButtonGo { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <summary>The icon with the points that the mission gives.</summary>
    public RectTransform RewardMissionRoot { get; set; } = null!;

    public SceneObject StateRegular { get; set; } = null!;

    public SceneObject StateReady { get; set; } = null!;

    public SceneObject StateCompleted { get; set; } = null!;

    public Slider SliderProgress { get; set; } = null!;

    public Text TextMission { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public Text TextCaptionRewardMission { get; set; } = null!;

    public Mission Mission { get; set; } = null!;

    public override void ResetItemState()
    {
        ButtonGo.Interactable = true;
        ButtonClaim.Interactable = true;
        Choice.IsOn = false;
    }

    public void PlayClaimAnimation() => ZindleAnimator.PlayEvent(RewardButtons.PressClip);

    public void SetState(bool isComplete, bool isClaimed)
    {
        StateRegular.Active = !isComplete;
        StateReady.Active = isComplete && !isClaimed;
        StateCompleted.Active = isComplete && isClaimed;
        RewardMissionRoot.Object.Active = !isClaimed;
    }
}
