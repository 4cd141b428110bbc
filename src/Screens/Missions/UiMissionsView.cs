using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The card with the current mission.</summary>
public sealed class UiMissionsView : UiView
{
    /// <summary>Clip for the first mission after the level was opened.</summary>
    public const string ActiveMissionArrive = "arrive";

    public const string ActiveMissionNew = "new";
    public const string ActiveMissionDone = "done";
    public const string MissionRewardNew = "rewardNew";
    public const string MissionRewardGet = "rewardGet";

    public const float HintShowDelaySeconds = 60;

    public const float HintShowDurationSeconds = 5;

    public UiMissionActiveView UiMissionActiveView { get; set; } = null!;

    public UiMissionDoneView UiMissionDoneView { get; set; } = null!;

    public SceneObject FxDoneRoot { get; set; } = null!;

    public SceneObject FxRewardRoot { get; set; } = null!;

    /// <summary>Reminds the player to collect the reward.</summary>
    public SceneObject HintRoot { get; set; } = null!;

    public UiTimerMissionView UiTimerMissionView { get; set; } = null!;

    public ZindleAnimator Animator { get; set; } = null!;

    /// <summary>Hidden unless it is enabled in the debug console.</summary>
    public Button CompleteMissionDebugBtn { get; set; } = null!;

    /// <inheritdoc cref="CompleteMissionDebugBtn"/>
    public Text MissionNameText { get; set; } = null!;
}
