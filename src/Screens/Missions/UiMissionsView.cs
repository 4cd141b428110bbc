using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The card that says what to do next.</summary>
public sealed class UiMissionsView : UiView
{
    /// <summary>The first task after the level has opened.</summary>
    public const string ActiveMissionArrive = "arrive";

    public const string ActiveMissionNew = "new";
    public const string ActiveMissionDone = "done";
    public const string MissionRewardNew = "rewardNew";
    public const string MissionRewardGet = "rewardGet";

    public UiMissionActiveView UiMissionActiveView { get; set; } = null!;

    public UiMissionDoneView UiMissionDoneView { get; set; } = null!;

    public SceneObject FxDoneRoot { get; set; } = null!;

    public SceneObject FxRewardRoot { get; set; } = null!;

    /// <summary>Reminds the player that a reward waits.</summary>
    public SceneObject HintRoot { get; set; } = null!;

    public UiTimerMissionView UiTimerMissionView { get; set; } = null!;

    public ZindleAnimator Animator { get; set; } = null!;

    /// <summary>For developers, who switch it on in their console.</summary>
    public Button CompleteMissionDebugBtn { get; set; } = null!;

    /// <inheritdoc cref="CompleteMissionDebugBtn"/>
    public Text MissionNameText { get; set; } = null!;

    public const float HintShowDelaySeconds = 60;

    public const float HintShowDurationSeconds = 5;
}
