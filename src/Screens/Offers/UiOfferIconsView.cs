using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The buttons of the active offers, at the edge of the screen.</summary>
public sealed class UiOfferIconsView : UiView
{
    public UiCollection<UiButtonOfferView> Collection { get; set; } = null!;

    /// <summary>Position from which the button of a new offer starts to fly.</summary>
    public RectTransform NewOfferStartTransform { get; set; } = null!;
}

/// <summary>A button that opens the window of an offer.</summary>
public sealed class UiButtonOfferView : ALinkableOfferView
{
    /// <summary>Fraction of the clip "show" after which the button of a new offer flies to its place.</summary>
    private const float FlightStart = 0.6f;

    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Text TextTitle { get; set; } = null!;

    /// <summary>Parent of the timer and the discount. Hidden while the button flies.</summary>
    public SceneObject RootMarks { get; set; } = null!;

    public SceneObject RootSaleMark { get; set; } = null!;

    public Text TextDiscountCountdown { get; set; } = null!;

    /// <summary>Needs the clip "show".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    protected override Text TimeLeft => TextDiscountCountdown;

    public void Appear()
    {
        Button.RectOf().AnchoredPosition = default;
        RootMarks.Active = true;
        ZindleAnimator.Play("show");
    }

    /// <summary>Shows the button at the position of the offer's window and moves it to its place.</summary>
    public void AppearFrom(Vector3 startPosition)
    {
        Appear();
        RootMarks.Active = false;

        var buttonRect = Button.RectOf();
        var endPosition = buttonRect.Position;
        buttonRect.Position = startPosition;
        new Sequence().Wait(FlightStart * ZindleAnimator.GetClipDuration("show"))
            .Append(buttonRect.MoveTo(endPosition, 1).Eased(Ease.InOutCubic))
            .Unscaled().OnComplete(() => RootMarks.Active = true).EndWith(Object);
    }
}
