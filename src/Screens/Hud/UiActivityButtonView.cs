using Game.Guide;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A HUD button that opens a window.</summary>
public sealed class UiActivityButtonView : UiView
{
    public Button Button { get; set; } = null!;

    public AttentionState AttentionState { get; set; } = null!;

    /// <summary>Tells what the player can collect in the window.</summary>
    public Text? TextWaiting { get; set; }

    /// <summary>The visible part of the button. Hidden until the icon of the new feature has reached it.</summary>
    public SceneObject Visual { get; set; } = null!;

    /// <summary>Highlights the button while the player should click it.</summary>
    public UiTutorialBacklightIndicatorView HandIndicator { get; set; } = null!;

    /// <summary>Needs the clips "show", "accent" and "normal".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    public void PlayShowAnimation() => ZindleAnimator.Play("show");

    /// <summary>Starts or stops the highlight animation. If it is already running, it isn't restarted.</summary>
    public void PlayAccentAnimation(bool isHighlighted)
    {
        var clip = isHighlighted ? "accent" : "normal";
        if (ZindleAnimator.CurrentClipKey != clip)
            ZindleAnimator.PlayEvent(clip);
    }
}
