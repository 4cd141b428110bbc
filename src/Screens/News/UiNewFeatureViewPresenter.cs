using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Presents features that were unlocked.</summary>
public interface IUiNewFeatureViewPresenter
{
    /// <param name="target">The button that opens the feature.</param>
    /// <param name="showFlyAnimation">Whether the icon flies to the button.</param>
    /// <param name="close">Called when the presentation has ended.</param>
    /// <param name="appear">Called when the presentation starts, which can take a while: it waits for its turn.</param>
    void Open(RectTransform target, Picture? icon, string captionKey, bool showFlyAnimation, Action? close,
        Action? appear = null);
}

/// <inheritdoc cref="IUiNewFeatureViewPresenter"/>
public sealed class UiNewFeatureViewPresenter(GameData gameData, PresentationQueue presentationQueue)
    : UiWindowPresenter<UiNewFeatureView>, IUiNewFeatureViewPresenter
{
    private News? _shownNews;
    private bool _isClosing;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
    }

    public void Open(RectTransform target, Picture? icon, string captionKey, bool showFlyAnimation, Action? close,
        Action? appear = null)
    {
        presentationQueue.Add(Presentation.Feature, Present, gameData.delayShowNewFeature);

        void Present()
        {
            _shownNews = new News(target, showFlyAnimation, close);
            appear?.Invoke();
            _view.Icon.Picture = icon;
            _view.Caption.Value = Translate(captionKey);
            ShowWithAnimation();
            _signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundUnlockFeature));
        }
    }

    private void Close()
    {
        if (_isClosing || _shownNews is not { } news)
            return;

        _isClosing = true;
        _view.AnimationClose(() =>
        {
            if (news.IsFlying)
                _view.PlayFlyToMagnetInventor(news.Target.GetHintPosition(Side.Center), Finish);
            else
                Finish();
        });

        void Finish()
        {
            Hide();
            _view.Reset();
            _isClosing = false;
            news.Close?.Invoke();
        }
    }

    private sealed record News(RectTransform Target, bool IsFlying, Action? Close);
}
