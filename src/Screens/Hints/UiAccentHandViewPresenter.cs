using Game.Guide;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiAccentHandViewPresenter"/>
public sealed class UiAccentHandViewPresenter : UiPresenter<UiAccentHandView>, IUiAccentHandViewPresenter
{
    /// <summary>Seconds between two checks whether the button is visible.</summary>
    private const double RetrySeconds = 0.3;

    /// <summary>Seconds after which the hint ends if the player ignores it. Hints about other new features wait until then.</summary>
    private const double MaxSeconds = 30;

    private string? _captionKey;
    private Action? _closeAction;
    private TimedCall? _end;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        On(_view.ButtonClose, Close);
        _localization.OnChangeLanguage.Subscribe(_ => ShowCaption()).AddTo(Disposables);
    }

    public void Open(RectTransform target, string captionKey, Action? close)
    {
        if (!CanPointTo(target))
        {
            After(RetrySeconds, () => Open(target, captionKey, close));
            return;
        }

        (_captionKey, _closeAction) = (captionKey, close);
        ShowCaption();
        _view.PointTo(target);
        // The previous hint may have been hidden together with all other screens, while its time goes on.
        _end?.Kill();
        _end = After(MaxSeconds, Hide);
        Show();
        _view.Object.SetLastSibling();
        // Ignores clicks for a moment, as the player may just be clicking something else.
        _view.Loop.Module<Canvases>().IgnoreClicks();
    }

    public bool CanPointTo(RectTransform target)
    {
        var place = target.GetHintPosition(Side.Center);
        var canvases = _view.Loop.Module<Canvases>();
        if (canvases.IgnoresClicks)
            return false;
        var touched = canvases.ObjectAt(new Vector2(place.X, place.Y));
        // The joystick and the signs in the level are behind the HUD, so they can't cover a button.
        var isCovered = touched?.GetInParents<Canvas>() is { IsInWorld: false, Order: >= 0 }
            && ScreenOf(touched) != ScreenOf(target.Object);
        return !IsShow() && !isCovered;
    }

    public void Close()
    {
        _end?.Kill();
        Hide();
        _closeAction?.Invoke();
    }

    private void ShowCaption()
    {
        if (_captionKey is { } key)
            _view.Caption.Value = Translate(key);
    }

    private static SceneObject ScreenOf(SceneObject part)
    {
        while (part.Parent is { } parent && parent.Get<Canvas>() is null)
            part = parent;
        return part;
    }
}
