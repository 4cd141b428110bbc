using Game.Ui;

namespace Game.UiViews;

/// <summary>Offers a free shot of the ballista for a limited time. It slides in from the left edge of the screen.</summary>
public sealed class UiBallistaButtonFancyView : UiView
{
    private Tween? _slide;

    public RectTransform Body { get; set; } = null!;

    public Button ButtonActivate { get; set; } = null!;

    /// <summary>Time left until the offer ends.</summary>
    public Slider SliderLeftTime { get; set; } = null!;

    public bool IsExpanded { get; private set; }

    public void ShowExpandAnimation()
    {
        IsExpanded = true;
        Show(true);
        _slide?.Kill();
        _slide = Body.ExpandAnimation(EAnimationTarget.Right, Ease.OutBack);
    }

    public void ShowCollapseAnimation()
    {
        IsExpanded = false;
        _slide?.Kill();
        _slide = Body.CollapseAnimation(EAnimationTarget.Left, Ease.InBack).OnComplete(Hide);
    }
}
