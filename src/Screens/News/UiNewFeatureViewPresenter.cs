using Game.Buildings;
using Game.Effects;
using Game.Guide;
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
    /// <param name="appear">
    /// Called when the presentation starts, which can take a while: earlier ones and open windows come first.
    /// </param>
    void Open(RectTransform target, Picture? icon, string captionKey, bool showFlyAnimation, Action? close,
        Action? appear = null);
}

/// <inheritdoc cref="IUiNewFeatureViewPresenter"/>
public sealed class UiNewFeatureViewPresenter(GameData gameData, IUiAccentHandViewPresenter accentHand,
    ICastleLevelUpController levels, ICameraHighlightController cameraHighlight)
    : UiWindowPresenter<UiNewFeatureView>, IUiNewFeatureViewPresenter
{
    private readonly Queue<News> _waiting = [];
    private News? _shown;
    private bool _isClosing;

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonClose, Close);
    }

    public void Open(RectTransform target, Picture? icon, string captionKey, bool showFlyAnimation, Action? close,
        Action? appear = null)
    {
        _waiting.Enqueue(new News(target, icon, captionKey, showFlyAnimation, close, appear));
        if (_shown is null)
            OpenNext();
    }

    /// <summary>A building can unlock several features. They are presented one after another.</summary>
    private void OpenNext()
    {
        if (_waiting.TryDequeue(out _shown))
            Show(_shown);
    }

    private void Show(News news) => After(gameData.delayShowNewFeature, () =>
    {
        // Waits until the player has used the previous feature's button and closed its window, and until he has seen his new
        // levels and what they unlock.
        if (!accentHand.CanPointTo(news.Target) || levels.HasLevelUp() || cameraHighlight.HasMoveProcess
            || _view.Loop.Module<HudAreas>().IsAside)
        {
            Show(news);
            return;
        }

        news.Appear?.Invoke();
        _view.Icon.Picture = news.Icon;
        _view.Caption.Value = Translate(news.CaptionKey);
        ShowWithAnimation();
        _signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundUnlockFeature));
    });

    private void Close()
    {
        if (_isClosing || _shown is not { } news)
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
            End(news);
        }
    }

    private void End(News news)
    {
        _shown = null;
        news.Close?.Invoke();
        if (_shown is null)
            OpenNext();
    }

    private sealed record News(RectTransform Target, Picture? Icon, string CaptionKey, bool IsFlying, Action? Close,
        Action? Appear);
}
