using Game.Goods;
using Game.Online;
using Game.Saves;
using R3;

namespace Game.Rewards;

/// <inheritdoc/>
public sealed class QuorvoKitAdController(
    SignalBus signalBus,
    AdsData adsData,
    ICurrencyController currencyController,
    IQuorvoKit quorvoKit,
    AdWarning adWarning,
    IGameDataController gameDataController,
    IOffersState offersState,
    GameLoop loop)
    : IAdController, IInitialize, IDisposable
{
    private readonly Preferences _preferences = loop.Module<Preferences>();
    private readonly Subject<string> _onShowInterstitial = new();
    private readonly Subject<string> _onShowInterstitialClose = new();
    private readonly Subject<string> _onShowReward = new();
    private readonly Subject<string> _onShowRewardCompleteSuccess = new();
    private readonly Holds _globalBlocks = new();
    private readonly Holds _criticalBlocks = new();
    private readonly Holds _blocks = new();
    private readonly SerialDisposable _delayEventTimer = new();
    private readonly SerialDisposable _collectEventTimer = new();
    private readonly SerialDisposable _featureUnlockTimer = new();
    private DisposableBag _disposable;
    private bool _isLockShowInterstitialAndAutoUnLock;
    private bool _hasActiveReward;
    private bool _isDispose;

    public Observable<string> OnShowInterstitial => _onShowInterstitial;

    public Observable<string> OnShowInterstitialClose => _onShowInterstitialClose;

    public Observable<string> OnShowReward => _onShowReward;

    public Observable<string> OnShowRewardCompleteSuccess => _onShowRewardCompleteSuccess;

    public bool HasEventDelayCollectAvailable { get; private set; }

    public AdsData AdsData => adsData;

    /// <summary>
    /// Whether no interstitials are shown at all. Also true if the player has bought the offer that removes them.
    /// </summary>
    public bool IsBlockShowInterstitialGlobal => _globalBlocks.Any || offersState.IsPurchased(adsData.NoadOfferID);

    public bool HasInterstitials => quorvoKit.HasInterstitials;

    public void Initialize()
    {
        _delayEventTimer.AddTo(ref _disposable);
        _collectEventTimer.AddTo(ref _disposable);
        _featureUnlockTimer.AddTo(ref _disposable);
        signalBus.Subscribe<SignalShowInterstitial>(signal =>
        {
            var delay = adWarning.IsNeeded(signal.Place) ? 0 : adsData.ADDelayInterstitialShow;
            CallAfter(delay, () => ShowInterstitial(signal.Place));
        });
        signalBus.Subscribe<SignalShowRewarded>(ShowRewarded);
        UpdateEventDelayTimer();
    }

    public void Dispose()
    {
        _isDispose = true;
        _disposable.Dispose();
    }

    public void ShowInterstitial(string place, Action? onCloseCallback = null)
    {
        if (!CanInterrupt(place))
        {
            onCloseCallback?.Invoke();
            return;
        }

        if (adWarning.IsNeeded(place))
            adWarning.Begin(onClosed => ShowInterstitialInternal(place, onClosed), onCloseCallback);
        else
            ShowInterstitialInternal(place, _ => onCloseCallback?.Invoke());
    }

    public bool IsRewardedOffered(string place) => quorvoKit.IsRewardedOffered(place);

    public bool IsRewardedFree(string place) => quorvoKit.IsRewardedFree(place);

    public bool IsRewardedAvailable(string place) => quorvoKit.IsRewardedAvailable(place);

    public bool CanActivateReward(string place) => IsRewardedAvailable(place);

    public void ShowRewarded(string place, Action<bool> onCloseCallback, bool skipDelay = false)
    {
        if (_hasActiveReward)
        {
            UpdateEventDelayTimer();
            onCloseCallback(false);
            return;
        }

        _hasActiveReward = true;
        CallAfter(skipDelay ? 0 : adsData.ADDelayRewardShow, () =>
        {
            _onShowReward.OnNext(place);
            SendPlacement("ad_rewarded_shown", place);
            quorvoKit.ShowRewarded(place, isEarned => CloseRewarded(place, isEarned, onCloseCallback));
        });
    }

    /// <summary>Counts how often a reward was offered at this place.</summary>
    public void IncrementAdShowCount(string adPlacement)
    {
        _preferences.Set(adPlacement, GetAdShowCount(adPlacement) + 1);
        SendPlacement("ad_rewarded_start", adPlacement);
    }

    public int GetAdShowCount(string adPlacement) => _preferences.GetInt(adPlacement);

    public void LockShowInterstitialAndAutoUnLock()
    {
        if (adsData.FeatureUnlockAdDelay <= 0)
            return;

        _isLockShowInterstitialAndAutoUnLock = true;
        _featureUnlockTimer.Disposable = loop.Timers.After(adsData.FeatureUnlockAdDelay,
            () => _isLockShowInterstitialAndAutoUnLock = false);
    }

    public IDisposable BlockShowInterstitial(bool shouldBlockCriticalEvent) =>
        (shouldBlockCriticalEvent ? _criticalBlocks : _blocks).Take();

    public IDisposable BlockShowInterstitialGlobal() => _globalBlocks.Take();

    /// <param name="onClosed">Called at the end, with whether an advertisement was shown.</param>
    private void ShowInterstitialInternal(string place, Action<bool> onClosed)
    {
        _onShowInterstitial.OnNext(place);
        var wasShown = false;
        wasShown = quorvoKit.ShowInterstitial(place, () =>
        {
            if (_isDispose)
                return;

            // If no advertisement was shown, the delay doesn't start again, except when its own timer has made the request.
            if (wasShown || place == AdPlacement.AdInterstitialEventDelay)
                UpdateEventDelayTimer();
            onClosed(wasShown);
            if (wasShown)
                _onShowInterstitialClose.OnNext(place);
        });
        if (wasShown)
            SendPlacement("ad_interstitial_shown", place);
    }

    private bool CanInterrupt(string place)
    {
        var isCritical = place is AdPlacement.AdInterstitialEventInactivity or AdPlacement.AdInterstitialEventDelay;

        // No interstitial is shown during the countdown to another one. That one would no longer be available, and the player
        // wouldn't get the reward for waiting.
        if (IsBlockShowInterstitialGlobal || adWarning.IsRunning || _criticalBlocks.Any || (_blocks.Any && !isCritical))
            return false;
        if (!_isLockShowInterstitialAndAutoUnLock)
            return true;

        UpdateEventDelayTimer();
        return false;
    }

    /// <summary>
    /// Shows a rewarded advertisement and gives the reward. Players with a ticket pay with it instead of watching the
    /// advertisement.
    /// </summary>
    private void ShowRewarded(SignalShowRewarded signal)
    {
        if (currencyController.TryPayTicket())
        {
            currencyController.AddCurrency(signal.Reward);
        }
        else if (IsRewardedAvailable(signal.Place))
        {
            ShowRewarded(signal.Place, isEarned =>
            {
                if (isEarned)
                    currencyController.AddCurrency(signal.Reward);
            });
        }
    }

    private void CloseRewarded(string place, bool isEarned, Action<bool> onCloseCallback)
    {
        if (_isDispose)
            return;

        UpdateEventDelayTimer();
        _hasActiveReward = false;
        _onShowRewardCompleteSuccess.OnNext(place);

        // Advertisements that were closed early also count: the player has chosen to watch them, and only the reward requires
        // staying.
        gameDataController.CurrentGameData.RwCommonAccumulatedViews++;
        signalBus.Fire<SignalSaveGame>();
        onCloseCallback(isEarned);
    }

    /// <summary>Restarts the times until the next interstitials: the automatic one, and one for collecting goods.</summary>
    private void UpdateEventDelayTimer()
    {
        _delayEventTimer.Disposable = loop.Timers.After(adsData.AdEventDelayTime,
            () => ShowInterstitial(AdPlacement.AdInterstitialEventDelay));
        HasEventDelayCollectAvailable = false;
        _collectEventTimer.Disposable = loop.Timers.After(adsData.AdEventCollectDelayTime,
            () => HasEventDelayCollectAvailable = true);
    }

    private void SendPlacement(string eventName, string place) =>
        signalBus.Report(eventName, ("placement", place));

    /// <summary>
    /// Calls back after a delay. Uses unscaled time, since the window that requests the advertisement may pause the game.
    /// </summary>
    private void CallAfter(float seconds, Action call)
    {
        if (seconds <= 0)
        {
            call();
        }
        else
        {
            // Checked here instead of disposing the timer with this object: every closed window starts one, so the list of
            // disposables would keep growing.
            loop.Timers.AfterUnscaled(seconds, () =>
            {
                if (!_isDispose)
                    call();
            });
        }
    }
}
