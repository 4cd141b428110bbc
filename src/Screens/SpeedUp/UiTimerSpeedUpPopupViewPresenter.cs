/*
 * Shows how much time something still needs and lets the player shorten it with a currency, an
 * advertisement or a ticket. A caller first calls Open with the callback that skips seconds, then
 * StartTimer, or UpdateTimer with its own times. Both ways end in UpdateTimer, which redraws the
 * texts and the price when the whole second changes and closes the popup at zero. Skip and Pay
 * hand the skipped seconds to the callback and don't change the time themselves. Close clears the
 * callbacks, so a late payment finds nothing to do.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiTimerSpeedUpPopupViewPresenter"/>
public sealed class UiTimerSpeedUpPopupViewPresenter(
    ISceneController sceneController,
    IAdController adController,
    ICurrencyController currencyController,
    GameData gameData,
    AdsData adsData,
    IUiOfferNotEnoughViewPresenter notEnoughPopup,
    ITimeProvider timeProvider,
    IApplicationState applicationState)
    : UiWindowPresenter<UiTimerSpeedUpPopupView>, IUiTimerSpeedUpPopupViewPresenter
{
    /// <summary>
    /// Null in a travel level, where Initialize returns before the buttons are wired. The countdown
    /// still works there.
    /// </summary>
    private RewardButtons? _rewardButtons;
    private Action<int>? _skipAction;
    private Action? _closeAction;
    private TimedCall? _countdown;
    private string _lastId = "";
    private int _lastLeftTimeSeconds;

    /// <summary>Seconds that an advertisement or a ticket skips.</summary>
    private int RewardSeconds => adsData.SkipTimeToRwRatio;

    /// <summary>Price for skipping all of the remaining time.</summary>
    private CurrencyAmount Price
    {
        get
        {
            var secondsPerUnit = Math.Max(1, adsData.SkipTimeToCurrencyRatio);
            // Rounded up, so a started unit costs a full one: 61 seconds at 30 per unit give 2.03
            // and cost 3.
            var amount = (int)MathF.Ceiling(_lastLeftTimeSeconds / (float)secondsPerUnit);
            return new CurrencyAmount(gameData.GetCurrencyData(adsData.SkipTimeCurrency)!, amount);
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        var offer = new RewardOffer(AdPlacement.AdRewardedTimeSkipBuild, adController, _signalBus);
        _rewardButtons = new RewardButtons(offer, currencyController, _view.ButtonRewardClaim, _view.ButtonTicketsClaim, Skip);
        On(_view.ButtonClose, Close);
        On(_view.ButtonCurrencyClaim, PressPay);
        applicationState.OnApplicationPause.Subscribe(_ =>
        {
            // The player has left the game, and the pause isn't caused by an advertisement.
            if (IsShow() && _view.ButtonRewardClaim.Button.Interactable)
                Close();
        }).AddTo(Disposables);
    }

    public void Open(string id, string adPlacement, Action<int> skipAction, Action? close = null)
    {
        _lastId = id;
        _skipAction = skipAction;
        _closeAction = close;
        _view.ButtonCurrencyClaim.Interactable = true;
        // Makes the first UpdateTimer redraw even if the new time equals the one shown last.
        _lastLeftTimeSeconds = 0;
        ShowWithAnimation();
        if (_rewardButtons is null)
            return;

        _rewardButtons.Offer = new RewardOffer(adPlacement, adController, _signalBus);
        OfferSkip();
    }

    public void StartTimer(DateTime completeDateTime, int totalTime)
    {
        _countdown?.Kill();
        // Stored before the first UpdateTime, which closes the popup if the time is already over
        // and must find this countdown to kill it.
        _countdown = _view.Loop.Timers.EveryFrame(UpdateTime).EndWith(_view);
        UpdateTime();

        void UpdateTime()
        {
            var remainingSeconds = (completeDateTime - timeProvider.UtcNow).TotalSeconds;
            _view.ImageSlider.Fill = totalTime > 0 ? 1 - (float)remainingSeconds / totalTime : 1;
            // Rounded up, so 0.4 seconds still count as 1 and the popup closes only when the time
            // is over. The slider has already been set from the exact fraction: 25 of 100 seconds
            // left give 0.75.
            UpdateTimer((int)Math.Ceiling(remainingSeconds), totalTime, updateSlider: false);
        }
    }

    public void StartTimer(int leftTimeSeconds, int totalTimeSeconds) =>
        StartTimer(timeProvider.UtcNow.AddSeconds(leftTimeSeconds), totalTimeSeconds);

    public bool IsActive(string id) => IsShow() && _lastId == id;

    public bool IsOpened() => IsShow();

    public void UpdateTimer(int leftTimeSeconds, int totalTimeSeconds, bool updateSlider)
    {
        if (updateSlider && totalTimeSeconds > 0)
            _view.ImageSlider.Fill = 1 - leftTimeSeconds / (float)totalTimeSeconds;

        if (leftTimeSeconds <= 0)
            Close();
        else if (leftTimeSeconds != _lastLeftTimeSeconds)
            ShowTime(leftTimeSeconds);
    }

    public void Close()
    {
        // The callback is kept and the fields are cleared before it runs, so if it calls Close
        // again, it isn't invoked twice.
        var close = _closeAction;
        _countdown?.Kill();
        _countdown = null;
        _skipAction = null;
        _closeAction = null;

        _rewardButtons?.End();
        close?.Invoke();
        if (IsShow())
            HideWithAnimation();
    }

    private void ShowTime(int leftTimeSeconds)
    {
        _lastLeftTimeSeconds = leftTimeSeconds;
        _view.TextTimer.Value = TimeProviderExtensions.GetTimerValue(leftTimeSeconds);
        _view.TextSkipCountCurrency.Value = "-" + _view.TextTimer.Value;
        // If a reward skips 300 seconds, 400 left show the time for 300 with a minus, while 300 or
        // less show the text for skipping now.
        _view.TextSkipCountRw.Value = RewardSeconds < leftTimeSeconds
            ? "-" + TimeProviderExtensions.GetTimerValue(RewardSeconds)
            : Translate("ui_popupSpeedUp_skip_now");

        var price = Price;
        _view.UiCurrencyViewButtonCurrencyClaim.Set(price.Currency, price.Amount);
    }

    private void OfferSkip()
    {
        _rewardButtons!.Begin();
        _rewardButtons.ShowButtons();
        _view.RootRewards.Active = _view.ButtonRewardClaim.Object.Active || _view.ButtonTicketsClaim.Object.Active;
    }

    private void Skip(bool isEarned)
    {
        // The callback may call Close, which clears _skipAction. The check below relies on that.
        if (isEarned)
            _skipAction?.Invoke(RewardSeconds);

        // After a ticket, the popup stays open for another one, unless the callback has closed it.
        if (!_rewardButtons!.HasChosenTicket)
            Close();
        else if (_skipAction is not null)
            OfferSkip();
    }

    private void PressPay()
    {
        var button = _view.ButtonCurrencyClaim;
        if (!button.Interactable)
            return;

        button.Interactable = false;
        button.PlayPress(RewardButtons.PressClip, () =>
        {
            button.Interactable = true;
            Pay();
        });
    }

    private void Pay()
    {
        // The popup may have closed while the clip played. Then nothing is paid.
        if (_skipAction is not { } skip)
            return;

        var price = Price;
        if (!currencyController.TryPay(price))
        {
            notEnoughPopup.Open(price);
            return;
        }

        // The price was computed from this same value, so the player skips the seconds he has paid
        // for.
        skip(_lastLeftTimeSeconds);
    }
}
