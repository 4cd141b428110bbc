/*
 * Lets the player start a battle or travel from the zone the hero has entered. The zone passes
 * itself to Open, which shows one of the two buttons; a click then runs StartBattle or Travel,
 * which activate that zone and close the view. StartBattle begins the battle at once, whereas
 * Travel just opens the map, and the travel event follows when the map reports its activation.
 */
using Game.Battle;
using Game.Online;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBattleActivateViewPresenter"/>
public sealed class UiBattleActivateViewPresenter(BattleStart battleStart, UiBattleActivateMapViewPresenter battleMap,
    IBallistaAddedReactiveSystem ballistaControl)
    : UiWindowPresenter<UiBattleActivateView>, IUiBattleActivateViewPresenter
{
    /// <summary>Seconds from closing the view until <see cref="HasActivate"/> is reset.</summary>
    private const double SecondsUntilReset = 3;

    private readonly Subject<Unit> _onTravelActivate = new();
    private readonly Subject<Unit> _onBattleActivate = new();
    private StartBattleTriggerZone? _startBattleTrigger;

    public Observable<Unit> OnTravelActivate => _onTravelActivate;

    public Observable<Unit> OnBattleActivate => _onBattleActivate;

    public bool HasActivate { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        On(_view.ButtonBattleActivateBattle, StartBattle);
        On(_view.ButtonBattleActivateTravel, Travel);
        ballistaControl.OnAttackStart.Subscribe(_ => Close()).AddTo(Disposables);
        battleMap.OnBattleActivateMap.Subscribe(_ =>
        {
            // Travel is confirmed on the map and not by the button. The event goes out first, so
            // its subscribers run before HasActivate turns true.
            _onTravelActivate.OnNext(Unit.Default);
            HasActivate = true;
        }).AddTo(Disposables);
        // The zone is the one last passed to Open. Before the first Open it is null, and nothing
        // happens.
        battleMap.OnStay.Subscribe(_ => _startBattleTrigger?.OfferAgain()).AddTo(Disposables);
    }

    public void Open(StartBattleTriggerZone startBattleTrigger, bool isTravel)
    {
        HasActivate = false;
        _startBattleTrigger = startBattleTrigger;
        _view.ButtonBattleActivateBattle.Object.Active = !isTravel;
        _view.ButtonBattleActivateTravel.Object.Active = isTravel;
        ShowWithAnimation();
    }

    /// <summary>Opens behind all windows, since the hero can walk into the zone while a new level is shown.</summary>
    public override void ShowWithAnimation(Action? complete = null)
    {
        base.ShowWithAnimation(complete);
        _view.Object.SetFirstSibling();
    }

    /// <summary>
    /// Has no effect unless the view is shown, so an attack with the ballista doesn't schedule a
    /// reset when nothing was open.
    /// </summary>
    public void Close()
    {
        if (!IsShow())
            return;

        HideWithAnimation();
        After(SecondsUntilReset, () => HasActivate = false);
    }

    /// <summary>
    /// Begins the battle before raising the event, so subscribers find it already begun. The zone,
    /// the view and HasActivate are left to StartBattle.
    /// </summary>
    public void BattleActivateLogic()
    {
        battleStart.Begin();
        _onBattleActivate.OnNext(Unit.Default);
    }

    private void StartBattle()
    {
        Log.Info("BattleActivateFromUi");
        BattleActivateLogic();
        _startBattleTrigger?.Activate();
        Close();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttack));
        // Close has just scheduled the reset, so the flag goes back to false after 3 seconds, or
        // sooner if Open is called.
        HasActivate = true;
    }

    private void Travel()
    {
        Log.Info("TravelActivate");
        battleMap.Open();
        _startBattleTrigger?.Activate();
        Close();
    }
}
