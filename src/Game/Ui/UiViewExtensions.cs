using R3;
using TweenUtils;

namespace Game.Ui;

/// <summary>Animations of screens. They continue while the game is paused.</summary>
public static class UiViewExtensions
{
    private const float PunchSeconds = 0.5f;

    private const float PunchStrength = 0.05f;

    /// <summary>
    /// Shows a view with a scale animation. It is opaque at once, as the world or other windows would be visible through it
    /// during a fade.
    /// </summary>
    /// <param name="isNew">
    /// Whether the view has just been activated. It appears in the next frame then, when the layout of its lists is ready.
    /// </param>
    public static Tween FadeIn(this UiView view, RectTransform body, FadeGroup fade, Action? complete = null,
        bool isNew = false)
    {
        (body.LocalScale, fade.Alpha) = (Vector3.One, isNew ? 0 : 1);
        if (isNew)
            view.Loop.Timers.NextFrame(() => fade.Alpha = 1).EndWith(view);
        return body.PunchScale(PunchStrength, PunchSeconds).Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);
    }

    /// <summary>Hides a view at once. During a fade, its texts would seem to float in the world.</summary>
    public static Tween FadeOut(this UiView view, FadeGroup fade, Action? complete = null) =>
        fade.FadeTo(0, 0).Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);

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

    /// <summary>Lets an element pulsate a number of times to draw attention to it.</summary>
    public static void Pulsating(this RectTransform target, UiView view, int count, Action? complete = null) =>
        target.Pulse(new() { { 0, 1 }, { 0.4f, 1.1f }, { 1, 1 } }, 0.5f).Looped(count).EndWith(view)
            .OnComplete(() => complete?.Invoke());
}
