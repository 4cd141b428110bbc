using R3;
using TweenUtils;

namespace Game.Ui;

/// <summary>Direction in which a panel slides.</summary>
public enum EAnimationTarget
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}

/// <summary>Animations of screens, and positions for them. Most animations continue while the game is paused.</summary>
public static class UiViewExtensions
{
    /// <summary>Seconds in which a panel slides in or out.</summary>
    private const float ExpandTime = 0.4f;

    private const float FadeInSeconds = 0.5f;

    /// <summary>Short, as players who close a window want to play on.</summary>
    private const float FadeOutSeconds = 1 / 6f;

    private const float PunchStrength = 0.05f;

    /// <summary>
    /// Distance by which panels slide to the side, as a multiple of their width. More than 1, since their usual position has a
    /// distance to the edge of the screen.
    /// </summary>
    private const float SlideOutWidths = 1.3f;

    public static Tween FadeIn(this UiView view, RectTransform body, FadeGroup fade, Action? complete = null)
    {
        body.LocalScale = Vector3.One;
        fade.Alpha = 0;
        fade.FadesAsImage = true;
        fade.Interactable = true;
        return new Sequence().Append(body.PunchScale(PunchStrength, FadeInSeconds)).Join(fade.FadeTo(1, FadeInSeconds))
            .Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);
    }

    /// <summary>
    /// Fades a view out. Clicks are ignored from now on. Otherwise, a double click could buy something twice.
    /// </summary>
    public static Tween FadeOut(this UiView view, FadeGroup fade, Action? complete = null)
    {
        fade.Interactable = false;
        return fade.FadeTo(0, FadeOutSeconds).Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);
    }

    /// <summary>
    /// Sends a <see cref="SignalButtonClick"/> for every click on a button or toggle that is active now. Ends when the
    /// object is destroyed or a list removes the view.
    /// </summary>
    public static void AddSignalClick(this UiView view, SignalBus signalBus)
    {
        foreach (var button in view.Object.GetAllInChildren<Button>())
            button.Clicked.Subscribe(_ => signalBus.Fire(new SignalButtonClick(button.Rect))).EndWith(view.Object);
        foreach (var toggle in view.Object.GetAllInChildren<Toggle>())
            toggle.Clicked.Subscribe(_ => signalBus.Fire(new SignalButtonClick(toggle.Rect))).EndWith(view.Object);
    }

    /// <summary>Lets an element pulsate a number of times to draw attention to it. This stops while the game is paused.</summary>
    public static void Pulsating(this RectTransform target, UiView view, int count, Action? complete = null)
    {
        var scaleCurve = new Curve { { 0, 1 }, { 0.4f, 1.1f }, { 1, 1 } };
        target.Pulse(scaleCurve, duration: 0.5f).Looped(count).EndWith(view).OnComplete(() => complete?.Invoke());
    }

    /// <summary>Slides a panel out of the screen. Its usual position is at the anchor.</summary>
    public static Tween CollapseAnimation(this RectTransform rect, EAnimationTarget target, Ease ease)
    {
        var position = rect.AnchoredPosition;
        var hiddenPosition = target switch
        {
            EAnimationTarget.Left => position with { X = -SlideOutWidths * rect.Width },
            EAnimationTarget.Right => position with { X = SlideOutWidths * rect.Width },
            EAnimationTarget.Up => position with { Y = rect.Height },
            _ => position with { Y = -rect.Height },
        };
        return rect.Slide(hiddenPosition, ease);
    }

    /// <summary>Slides a panel back to its usual position.</summary>
    public static Tween ExpandAnimation(this RectTransform rect, EAnimationTarget target, Ease ease)
    {
        var position = rect.AnchoredPosition;
        var usualPosition = target is EAnimationTarget.Left or EAnimationTarget.Right
            ? position with { X = 0 }
            : position with { Y = 0 };
        return rect.Slide(usualPosition, ease);
    }

    /// <summary>Returns the world position of a part of an element, for arrows and icons that move there.</summary>
    /// <param name="pivotTarget">A <see cref="Side"/> of the element, or its centre.</param>
    public static Vector3 GetHintPosition(this RectTransform targetRect, Vector2 pivotTarget) =>
        targetRect.TransformPoint(new Vector3(targetRect.Rect.At(pivotTarget), 0));

    private static Tween Slide(this RectTransform rect, Vector2 position, Ease ease) => Change.Value(
        () => rect.AnchoredPosition, position, ExpandTime, value => rect.AnchoredPosition = value)
        .Eased(ease).Unscaled().EndWith(rect.Object);
}
