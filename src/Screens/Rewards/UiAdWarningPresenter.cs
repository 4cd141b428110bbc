/*
 * Shows a strip that counts down to an advertisement and can announce a reward. Open restarts the
 * countdown, and Close stops it and chooses how the strip disappears.
 */
using Game.App;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IUiAdWarningPresenter"/>
public sealed class UiAdWarningPresenter(IApplicationState applicationState) : UiPresenter<UiAdWarningView>, IUiAdWarningPresenter
{
    private PartSwitch _strip = null!;
    private Tween? _countdown;

    public override void Initialize()
    {
        base.Initialize();
        _strip = new PartSwitch(_view.Strip);
        _strip.Set(false);
    }

    public void Open(float duration, CurrencyAmount? reward)
    {
        _view.Object.SetLastSibling();
        _view.Reward.Object.Active = reward is not null;
        if (reward is not null)
            _view.Reward.Set(reward.Currency, reward.Amount);
        _countdown?.Kill();
        // The value falls evenly from duration to 0, so it equals the seconds left. With a
        // duration of 3, after 1.2 seconds the slider stands at 0.6 and the caption, rounded up,
        // says 2.
        _countdown = Change.Value(duration, 0, duration, remainingSeconds =>
        {
            _view.ImageSlider.Value = remainingSeconds / duration;
            _view.TextCaptionWarning.Value = Translate("ui_ad_warning", Math.Ceiling(remainingSeconds));
        }).Eased(Ease.Linear).EndWith(_view);
        _strip.Set(true);
    }

    public void Close(CurrencyAmount? reward)
    {
        _countdown?.Kill();
        // A reward takes precedence. The connection only matters without one.
        if (reward is not null)
            _strip.Set(false, "hideReward");
        else
            _strip.Set(false, applicationState.HasInternet ? "hide" : "hideError");
    }
}
