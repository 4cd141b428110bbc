using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The controls for aiming a ballista: the remaining bolts and the button that fires.</summary>
public sealed class UiBallistaView : UiView
{
    public SceneObject AmmoRoot { get; set; } = null!;

    public Button ButtonAttack { get; set; } = null!;

    /// <summary>Animates the button when it is shown or hidden.</summary>
    public UiViewCanvasGroup ButtonAttackUiView { get; set; } = null!;

    public Text TextButtonAttack { get; set; } = null!;

    /// <summary>Text colour of the button while the ballista is being loaded.</summary>
    public static Color ColorTextLoading => Color.White.WithAlpha(0.55f);

    public UiCollection<UiAmmoBombItem> CollectionAmmoBombItem { get; set; } = null!;
}

/// <summary>Icon of a remaining bolt.</summary>
public sealed class UiAmmoBombItem : UiView
{
    /// <summary>Animation clip that is played when the bolt is fired.</summary>
    public const string Trigger = "use";

    public ZindleAnimator Animator { get; set; } = null!;

    /// <summary>The part that the animation scales.</summary>
    public RectTransform Body { get; set; } = null!;

    public override void ResetItemState()
    {
        Animator.Kill();
        Body.LocalScale = Vector3.One;
    }
}
