using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// Shows offers for advertisements for a limited time, with a cooldown in between. Both are measured in seconds played in
/// the home level and continue after a restart.
/// </summary>
public sealed class TimedOffers(
    TimedOfferChoice timedOfferChoice,
    AdsData adsData,
    ISceneController sceneController,
    IGameDataController gameDataController,
    ITimerMainLevelController timerMainLevelController,
    IBuildingsProvider buildingsProvider,
    IMissionsController missionsController,
    ICurrencyController currencyController,
    SignalBus signalBus,
    GameLoop loop) : IInitialize, IDisposable
{
    private readonly CompositeDisposable _disposables = [];
    private readonly Subject<TimedOffer?> _onChange = new();
    private readonly Subject<float> _onTimeLeftChange = new();
    private TimedOffer? _offer;
    private bool _isLocked;
    private bool _isOpenedByPlayer;
    private long _openedSeconds;

    /// <summary>Raised with the new offer when it changes, or with null when it ends.</summary>
    public Observable<TimedOffer?> OnChange => _onChange;

    /// <summary>Raised every second with the fraction of the offer's time that is left.</summary>
    public Observable<float> OnTimeLeftChange => _onTimeLeftChange;

    /// <summary>Number of offers since the start of the saved game.</summary>
    public int Count => gameDataController.CurrentGameData.UiOfferActivateCount;

    private RwUiOfferVo SavedState => gameDataController.CurrentGameData.LevelVo.RwUiOffer;

    private bool HasRequiredBuilding =>
        buildingsProvider.GetBuildingViewById(adsData.RwUiOfferRequiredBuilding) is { Level: > 0 };

    /// <summary>
    /// Seconds since the offer or the cooldown started. The time for which the player has looked at the offer doesn't count.
    /// </summary>
    private long SecondsPassed => timerMainLevelController.SecondsSince(SavedState.LastUsedTime) - _openedSeconds;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel || !adsData.RwUiOfferEnabled)
            return;

        missionsController.OnShowMissionInfo.Subscribe(_ => ShortenCooldown());

        // The offer depends on the current mission, which only starts with this signal.
        signalBus.Subscribe<SignalLevelPrepareComplete>(() => loop.Timers.NextFrame(Begin).AddTo(_disposables));
    }

    public void Dispose() => _disposables.Dispose();

    /// <summary>Called when the player opens the offer. It then stays until <see cref="Answer"/> is called.</summary>
    public void Open() => _isOpenedByPlayer = true;

    /// <returns>The goods that the player gets. Null if the offer was declined or wasn't about goods.</returns>
    public PendingReward? Answer(bool isTaken)
    {
        _isOpenedByPlayer = false;
        if (!isTaken)
            return null;

        var goods = (_offer as GoodsOffer)?.Goods.Reward;
        StartCooldown();
        return currencyController.Give(goods);
    }

    private void Begin()
    {
        // If the cooldown has already ended, it starts again, so that the level doesn't start with an offer.
        if (SavedState.IsActive)
            StartOffer();
        else if (SecondsPassed > adsData.RwUiOfferCooldownTime)
            StartCooldown();
        timerMainLevelController.OnUpdateTimePassedSeconds.Subscribe(_ => UpdateEverySecond());
    }

    private void UpdateEverySecond()
    {
        var wasLocked = _isLocked;
        _isLocked = !HasRequiredBuilding;
        if (_isLocked)
            return;

        // The first offer also comes after a cooldown.
        if (wasLocked)
        {
            StartCooldown();
        }
        else if (!SavedState.IsActive)
        {
            if (SecondsPassed >= adsData.RwUiOfferCooldownTime)
                StartOffer();
        }
        else if (_isOpenedByPlayer)
        {
            _openedSeconds++;
        }
        else if (SecondsPassed >= adsData.RwUiOfferDisappearTime)
        {
            StartCooldown();
        }
        else
        {
            _onTimeLeftChange.OnNext(1 - (float)SecondsPassed / adsData.RwUiOfferDisappearTime);
        }
    }

    /// <summary>
    /// Shortens the cooldown when the card of a new mission has appeared, since the player may need help with it.
    /// </summary>
    private void ShortenCooldown()
    {
        if (!adsData.RwUiOfferForceOnMission)
            return;

        loop.Timers.AfterUnscaled(adsData.RwUiOfferMissionDelay, () =>
        {
            if (HasRequiredBuilding && !SavedState.IsActive && SecondsPassed >= adsData.RwUiOfferCooldownTimeMission)
                StartOffer();
        }).AddTo(_disposables);
    }

    private void StartOffer() => StartPeriod(isOffer: true);

    /// <summary>Ends the offer, if there is one. A cooldown that is running already starts again.</summary>
    private void StartCooldown() => StartPeriod(isOffer: false);

    private void StartPeriod(bool isOffer)
    {
        SavedState.IsActive = isOffer;
        SavedState.LastUsedTime = timerMainLevelController.TimePassedSeconds;
        _openedSeconds = 0;
        if (isOffer)
            gameDataController.CurrentGameData.UiOfferActivateCount++;

        _offer = isOffer ? timedOfferChoice.Choose() : null;
        _onChange.OnNext(_offer);
        signalBus.Fire<SignalSaveGame>();
    }
}
