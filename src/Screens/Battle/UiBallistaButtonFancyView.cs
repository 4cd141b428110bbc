using Game.Ui;

namespace Game.UiViews;

/// <summary>Offers a free shot of the ballista for a limited time. It slides in from the edge of the screen.</summary>
public sealed class UiBallistaButtonFancyView : UiView
{
    private const float SlideSeconds = 0.4f;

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
        Slide(0, Ease.OutBack);
    }

    public void ShowCollapseAnimation()
    {
        IsExpanded = false;
        Slide(-1.3f * Body.Width, Ease.InBack, Hide);
    }

    private void Slide(float x, Ease ease, Action? complete = null)
    {
        _slide?.Kill();
        _slide = Change.Value(() => Body.AnchoredPosition, new Vector2(x, Body.AnchoredPosition.Y), SlideSeconds,
            place => Body.AnchoredPosition = place).Eased(ease).OnComplete(() => complete?.Invoke()).EndWith(Object);
    }
}
