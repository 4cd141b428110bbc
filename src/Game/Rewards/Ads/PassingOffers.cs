using Game.Buildings;
using Game.Goods;
using Game.Missions;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>
/// The rhythm of what is offered for an advertisement: it stays for a while, and another comes after a pause. Only seconds
/// of play at home count, also over restarts.
/// </summary>
public sealed class PassingOffers(PassingOfferChoice choice, AdsData adsData, ISceneController sceneController,
    IGameDataController gameDataController, ITimerMainLevelController timer, IBuildingsProvider buildings,
    IMissionsController missions, ICurrencyController currencyController, SignalBus signalBus, GameLoop loop) : IInitialize, IDisposable
{
    private readonly CompositeDisposable _disposables = [];
    private readonly Subject<PassingOffer?> _onChange = new();
    private readonly Subject<float> _onPass = new();
    private PassingOffer? _offer;
    private bool _isClosed;
    private bool _isConsidered;
    private long _considered;

    /// <summary>What is offered from now on; null for nothing.</summary>
    public Observable<PassingOffer?> OnChange => _onChange;

    /// <summary>The part of its time that is left.</summary>
    public Observable<float> OnPass => _onPass;

    /// <summary>How many there have been.</summary>
    public int Count => gameDataController.CurrentGameData.UiOfferActivateCount;

    private RwUiOfferVo Rhythm => gameDataController.CurrentGameData.LevelVo.RwUiOffer;

    private bool HasRequiredBuilding =>
        buildings.GetBuildingViewById(adsData.RwUiOfferRequiredBuilding) is { Level: > 0 };

    /// <summary>While the player makes up his mind nothing passes.</summary>
    private long Passed => timer.SecondsSince(Rhythm.LastUsedTime) - _considered;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel || !adsData.RwUiOfferEnabled)
            return;
        missions.OnShowMissionInfo.Subscribe(_ => HurryForMission());
        signalBus.Subscribe<SignalLevelStart>(Begin);
    }

    public void Dispose() => _disposables.Dispose();

    /// <summary>The player looks at the offer: it stays until he answers.</summary>
    public void Consider() => _isConsidered = true;

    /// <returns>The goods, if it was about some and he has earned them.</returns>
    public Gift? Answer(bool isTaken)
    {
        _isConsidered = false;
        if (!isTaken)
            return null;
        var goods = (_offer as GoodsOffer)?.Goods.Reward;
        Turn(isActive: false);
        return currencyController.Give(goods);
    }

    private void Begin()
    {
        // A pause that was over long ago begins anew, so that nobody is met by an offer.
        if (Rhythm.IsActive)
            Turn(isActive: true);
        else if (Passed > adsData.RwUiOfferCooldownTime)
            Turn(isActive: false);
        timer.OnUpdateTimePassedSeconds.Subscribe(_ => Pass());
    }

    private void Pass()
    {
        var wasClosed = _isClosed;
        _isClosed = !HasRequiredBuilding;
        if (_isClosed)
            return;
        // The first one comes after a pause, too.
        if (wasClosed)
            Turn(isActive: false);
        else if (!Rhythm.IsActive)
        {
            if (Passed >= adsData.RwUiOfferCooldownTime)
                Turn(isActive: true);
        }
        else if (_isConsidered)
            _considered++;
        else if (Passed >= adsData.RwUiOfferDisappearTime)
            Turn(isActive: false);
        else
            _onPass.OnNext(1 - (float)Passed / adsData.RwUiOfferDisappearTime);
    }

    /// <summary>Who reads what he has to do may want help with it.</summary>
    private void HurryForMission()
    {
        if (!adsData.RwUiOfferForceOnMission)
            return;
        loop.Timers.AfterUnscaled(adsData.RwUiOfferMissionDelay, () =>
        {
            if (HasRequiredBuilding && !Rhythm.IsActive && Passed >= adsData.RwUiOfferCooldownTimeMission)
                Turn(isActive: true);
        }).AddTo(_disposables);
    }

    private void Turn(bool isActive)
    {
        (Rhythm.IsActive, Rhythm.LastUsedTime, _considered) = (isActive, timer.TimePassedSeconds, 0);
        if (isActive)
            gameDataController.CurrentGameData.UiOfferActivateCount++;
        _onChange.OnNext(_offer = isActive ? choice.Choose() : null);
        signalBus.Fire<SignalSaveGame>();
    }
}
