using Game.Guide;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiAccentHandViewPresenter"/>
public sealed class UiAccentHandViewPresenter(PresentationQueue presentationQueue, IUiIndicatorService uiIndicatorService)
    : UiPresenter<UiAccentHandView>, IUiAccentHandViewPresenter
{
    /// <summary>Seconds after which the hint ends if the player ignores it. Other new features wait until then.</summary>
    private const double MaxSeconds = 30;

    /// <summary>Seconds for which the text is visible. It may cover a place in the world that the player needs.</summary>
    private const double TextSeconds = 7;

    private readonly SerialDisposable _presentationHold = new();
    private string? _captionKey;
    private Action? _closeAction;
    private TimedCall? _endTimer;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        On(_view.ButtonClose, Close);
        _localization.OnChangeLanguage.Subscribe(_ => ShowCaption()).AddTo(Disposables);

        // Ends the hint as soon as a task highlights another button.
        Every(0.5, () =>
        {
            if (IsShow() && uiIndicatorService.IsAnyVisible)
                End();
        });
    }

    public void Open(Button target, string captionKey, Action? close)
    {
        var isUsed = false;
        target.Clicked.Take(1).Subscribe(_ => isUsed = true).EndWith(target);
        Wait();

        void Wait() => presentationQueue.Add(Presentation.Card, () =>
        {
            if (isUsed)
                return;

            // While the player needs another button for his task, only that one is highlighted.
            if (IsShow() || uiIndicatorService.IsAnyVisible)
                After(1, Wait);
            else
                ShowHand(target.Rect, captionKey, close);
        });
    }

    public void Close()
    {
        End();
        _closeAction?.Invoke();
    }

    private void ShowHand(RectTransform target, string captionKey, Action? close)
    {
        // Other new features wait until the hint has ended.
        _presentationHold.Disposable = presentationQueue.Hold(Presentation.Feature);

        _view.RootCaption.Active = true;
        _endTimer = After(TextSeconds, () =>
        {
            _view.RootCaption.Active = false;
            _endTimer = After(MaxSeconds - TextSeconds, End);
        });

        _captionKey = captionKey;
        _closeAction = close;
        ShowCaption();
        _view.PointTo(target);
        Show();
        _view.Object.SetLastSibling();

        // Ignores clicks for a moment, as the player may just be clicking something else.
        _view.Loop.Module<Canvases>().ClickDelays.IgnoreClicks();
    }

    private void End()
    {
        _endTimer?.Kill();
        _presentationHold.Disposable = null;
        Hide();
    }

    private void ShowCaption()
    {
        if (_captionKey is { } key)
            _view.Caption.Value = Translate(key);
    }
}
