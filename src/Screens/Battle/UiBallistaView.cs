using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>What the player needs while he aims a ballista: his bolts, and the button that fires.</summary>
public sealed class UiBallistaView : UiView
{
    public SceneObject AmmoRoot { get; set; } = null!;

    public Button ButtonAttack { get; set; } = null!;

    /// <summary>Shows and hides the button.</summary>
    public UiViewCanvasGroup ButtonAttackUiView { get; set; } = null!;

    public Text TextButtonAttack { get; set; } = null!;

    /// <summary>Of the letters while the ballista is being drawn.</summary>
    public static Color ColorTextInteractable => Color.White.WithAlpha(0.55f);

    public UiCollection<UiAmmoBombItem> CollectionAmmoBombItem { get; set; } = null!;
}

/// <summary>A bolt that is still there.</summary>
public sealed class UiAmmoBombItem : UiView
{
    public ZindleAnimator Animator { get; set; } = null!;

    /// <summary>The clip in which it leaves.</summary>
    public const string Trigger = "use";

    /// <summary>What the clip has changed.</summary>
    public RectTransform Body { get; set; } = null!;

    public override void ResetItemState()
    {
        Animator.Kill();
        Body.LocalScale = Vector3.One;
    }
}
