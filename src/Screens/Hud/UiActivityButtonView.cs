using Game.Guide;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The door to a window.</summary>
public sealed class UiActivityButtonView : UiView
{
    public Button Button { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>What waits to be fetched there, as long as it does.</summary>
    public Text? TextWaiting { get; set; }

    /// <summary>What is seen of it; hidden until a new feature has flown into its place.</summary>
    public SceneObject Visual { get; set; } = null!;

    /// <summary>Lit while the player is meant to press it.</summary>
    public UiTutorialBacklightIndicatorView HandIndicator { get; set; } = null!;

    /// <summary>Has the clips "show", "accent" and "normal".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayShowAnimation() => ZindleAnimator.Play("show");

    /// <summary>Whoever asks again, as with each coin that comes in, doesn't make it begin again.</summary>
    public void PlayAccentAnimation(bool value)
    {
        var clip = value ? "accent" : "normal";
        if (ZindleAnimator.CurrentClipKey != clip)
            ZindleAnimator.PlayEvent(clip);
    }
}
