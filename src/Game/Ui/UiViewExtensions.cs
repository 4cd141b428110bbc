using R3;
using TweenUtils;

namespace Game.Ui;

/// <summary>The ways in which screens move. Fades go on while the game is held.</summary>
public static class UiViewExtensions
{
    private const float SwellTime = 0.5f;

    private const float Swelling = 0.05f;

    /// <summary>It swells, but stands there at once: half faded it would let the world or another window show through.</summary>
    /// <param name="isNew">What its lists have just been filled with finds its place by the next picture.</param>
    public static Tween FadeIn(this UiView view, RectTransform body, FadeGroup fade, Action? complete = null,
        bool isNew = false)
    {
        (body.LocalScale, fade.Alpha) = (Vector3.One, isNew ? 0 : 1);
        if (isNew)
            view.Loop.Timers.NextFrame(() => fade.Alpha = 1).EndWith(view);
        return body.PunchScale(Swelling, SwellTime).Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);
    }

    /// <summary>At once: half faded, its words would hang in the sky like ghosts.</summary>
    public static Tween FadeOut(this UiView view, FadeGroup fade, Action? complete = null) =>
        fade.FadeTo(0, 0).Unscaled().OnComplete(() => complete?.Invoke()).EndWith(view);

    /// <summary>
    /// Tells of every click on what can be clicked now. It ends with the view's object, or earlier when a list takes the
    /// view back.
    /// </summary>
    public static void AddSignalClick(this UiView view, SignalBus signalBus)
    {
        foreach (var button in view.Object.GetAllInChildren<Button>())
            button.Clicked.Subscribe(_ => signalBus.Fire(new SignalButtonClick(button.Rect))).EndWith(view.Object);
        foreach (var toggle in view.Object.GetAllInChildren<Toggle>())
            toggle.Clicked.Subscribe(_ => signalBus.Fire(new SignalButtonClick(toggle.Rect))).EndWith(view.Object);
    }

    /// <summary>Draws the eye to something, so many times.</summary>
    public static void Pulsating(this RectTransform target, UiView view, int count, Action? complete = null) =>
        target.Pulse(new() { { 0, 1 }, { 0.4f, 1.1f }, { 1, 1 } }, 0.5f).Looped(count).EndWith(view)
            .OnComplete(() => complete?.Invoke());
}
