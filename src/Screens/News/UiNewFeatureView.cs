using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Something new that opens to the player. Its picture can fly to where it will be found.</summary>
public sealed class UiNewFeatureView : UiViewCanvasGroup
{
    private Vector2? _start;

    public Image Icon { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>What flies.</summary>
    public RectTransform Item { get; set; } = null!;

    /// <summary>Everything around it, hidden during the flight.</summary>
    public IReadOnlyList<SceneObject> HiddenRoots { get; set; } = [];

    /// <summary>Has the clip "close".</summary>
    public ZindleAnimator Animator { get; set; } = null!;

    private const float DurationFlyToMagnetInventor = 0.8f;

    public float FlyTargetScale { get; init; } = 0.4f;

    public void AnimationClose(Action complete)
    {
        Animator.Play("close");
        Loop.Timers.AfterUnscaled(Animator.GetClipDuration("close"), complete).EndWith(this);
    }

    public void PlayFlyToMagnetInventor(Vector3 target, Action complete)
    {
        _start ??= Item.AnchoredPosition;
        ShowAround(false);
        new Sequence().Append(Item.MoveTo(target, DurationFlyToMagnetInventor).Eased(Ease.InOutCubic))
            .Join(Item.ScaleTo(FlyTargetScale, DurationFlyToMagnetInventor).Eased(Ease.InQuad))
            .Unscaled().OnComplete(complete).EndWith(this);
    }

    public void Reset()
    {
        Item.AnchoredPosition = _start ?? Item.AnchoredPosition;
        Item.LocalScale = Vector3.One;
        ShowAround(true);
    }

    private void ShowAround(bool value)
    {
        foreach (var root in HiddenRoots)
            root.Active = value;
    }
}
