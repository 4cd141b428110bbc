/*
 * Creates message windows on a canvas of their own and closes them on a click. Each public method
 * that shows a message creates its window through CreateWindow, fills in the text and connects the
 * buttons through CloseOnClick. A click leads to DestroyWindow and then to the handler of the
 * caller. The canvas is activated for each new window, and deactivated once its number of children
 * is back to what the constructor counted.
 */
using R3;

namespace Game.Ui;

/// <summary>Shows messages above everything else, in every scene. Their texts must be translated already.</summary>
public interface IModalWindowController
{
    UiView UiNotificationOk(string description, Action? handlerClose = null);

    UiView UiNotificationOkCancel(string description, Action? handlerOk = null, Action? handlerCancel = null);

    void DestroyWindow(SceneObject window);
}

/// <inheritdoc/>
public sealed class ModalWindowController : IModalWindowController
{
    private readonly SignalBus _signalBus;
    private readonly Canvas _canvas;
    private readonly int _childCanvasDefaultCount;
    private readonly UiNotificationOk.Factory _factoryUiNotificationOk;
    private readonly UiNotificationOkCancel.Factory _factoryUiNotificationOkCancel;

    /// <param name="canvas">The canvas of the messages. It is only active while there are any.</param>
    public ModalWindowController(SignalBus signalBus, Canvas canvas, UiNotificationOk.Factory factoryUiNotificationOk,
        UiNotificationOkCancel.Factory factoryUiNotificationOkCancel)
    {
        _signalBus = signalBus;
        _canvas = canvas;
        _factoryUiNotificationOk = factoryUiNotificationOk;
        _factoryUiNotificationOkCancel = factoryUiNotificationOkCancel;
        // Must be counted before any window is created, because DestroyWindow compares with it to
        // find out whether messages are left.
        _childCanvasDefaultCount = canvas.Object.Children.Count;
        canvas.Object.Active = false;
    }

    public UiView UiNotificationOk(string description, Action? handlerClose = null)
    {
        var window = CreateWindow(_factoryUiNotificationOk);
        window.TextDescription.Value = description;
        CloseOnClick(window, window.ButtonOk, handlerClose);
        // A click on the background counts as a confirmation and calls the same handler as the
        // button.
        CloseOnClick(window, window.ButtonCloseBg, handlerClose);
        return window;
    }

    public UiView UiNotificationOkCancel(string description, Action? handlerOk = null, Action? handlerCancel = null)
    {
        var window = CreateWindow(_factoryUiNotificationOkCancel);
        window.TextDescription.Value = description;
        CloseOnClick(window, window.ButtonOk, handlerOk);
        CloseOnClick(window, window.ButtonCancel, handlerCancel);
        return window;
    }

    /// <summary>
    /// Closes the window without calling its handlers, which only run after a click.
    /// </summary>
    public void DestroyWindow(SceneObject window)
    {
        window.Destroy();
        // The children are counted one frame later, when a message that the click handler opened
        // in the meantime is included. The canvas then stays active for it.
        _canvas.Loop.Timers.NextFrame(() =>
        {
            if (_canvas.Object.Children.Count == _childCanvasDefaultCount)
                _canvas.Object.Active = false;
        });
    }

    private T CreateWindow<T>(CopyFactory<T> factory) where T : UiViewCanvasGroup
    {
        _canvas.Object.Active = true;
        var window = factory.Create(_canvas.Object);
        window.AddSignalClick(_signalBus);
        window.FadeIn(window.Body, window.FadeGroup);
        return window;
    }

    /// <summary>
    /// Take(1) lets each button react once, so a second click on it can't destroy the window or
    /// call the handler again.
    /// </summary>
    private void CloseOnClick(UiView window, Button button, Action? handler) => button.Clicked.Take(1).Subscribe(_ =>
    {
        DestroyWindow(window.Object);
        handler?.Invoke();
    }).EndWith(window);
}
