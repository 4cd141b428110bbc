/*
 * Runs a repeating cycle of timed ballista offers on a button that slides in and out. The first
 * activation of a ballista on the map starts the delay timer, StartOffer then runs the countdown,
 * and EndOffer schedules the next delay. Shooting pauses both timers, and open windows are
 * collected in a list. Whatever changes one of these states calls Refresh afterwards, which alone
 * decides whether the button is expanded.
 */
using Game.Battle;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>
/// Regularly offers a free shot of the ballista for watching an advertisement. Each offer ends after a short time. It is
/// hidden while other windows are open, and paused while the ballista shoots.
/// </summary>
public sealed class UiBallistaButtonFancyViewPresenter(
    IBallistaAddedReactiveSystem ballistaControl,
    ICurrencyController currencyController,
    GameData gameData,
    ICharactersController charactersController,
    IAdController adController,
    UiSchemeBallistaFancySkipped compatibleViews) : UiPresenter<UiBallistaButtonFancyView>
{
    private readonly List<UiView> _openWindows = [];
    private RewardOffer _offer = null!;
    private TimedCall? _nextOfferTimer;
    private Tween? _offerTimer;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _offer = new RewardOffer(AdPlacement.AdRewardedBallistaPromoButton, adController, _signalBus);
        // Nothing below is subscribed in this case, so no timer starts and the view stays
        // inactive.
        if (!gameData.IsBallistaPromoted || !_offer.IsOffered)
            return;

        var onWatched = RewardOffer.IfEarned(ballistaControl.ActivateAnyBallista);
        _view.ButtonActivate.Clicked.Subscribe(_ => _offer.Watch(onWatched)).AddTo(Disposables);
        // Take(1) keeps later activations from starting a second cycle beside the running one,
        // since EndOffer already keeps it going.
        ballistaControl.OnBallistaActivateOnMap.Take(1).Subscribe(_ => ScheduleOffer()).AddTo(Disposables);
        ballistaControl.OnAttackStart.Subscribe(_ => SetShooting(true)).AddTo(Disposables);
        ballistaControl.OnAttackComplete.Subscribe(_ => SetShooting(false)).AddTo(Disposables);
        _signalBus.Subscribe<SignalShowView>(signal => OnWindowShown(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalHideView>(signal => OnWindowHidden(signal.View)).AddTo(Disposables);
    }

    private void ScheduleOffer()
    {
        _nextOfferTimer = _view.Loop.Timers.After(gameData.ballistaPromoButtonDelay, StartOffer).EndWith(_view.Object);
    }

    private void StartOffer()
    {
        // Returning without scheduling ends the cycle, so no more offers follow once the battle is
        // decided.
        if (charactersController.IsBattleDecided)
            return;

        // The slider falls evenly from 1 to 0: with a duration of 10 seconds it stands at 0.6
        // after 4. The field must be set before Refresh, which reads it.
        _offerTimer = Change.Value(1f, 0, gameData.ballistaPromoButtonDuration, ShowRemainingTime)
            .Eased(Ease.Linear).EndWith(_view.Object).OnComplete(EndOffer);
        Refresh();
        if (!currencyController.HasTickets())
            _offer.ReportOpened();
    }

    /// <param name="fraction">Fraction of the offer's duration that is left.</param>
    private void ShowRemainingTime(float fraction) => _view.SliderLeftTime.Value = fraction;

    private void EndOffer()
    {
        // Cleared before Refresh, so that the button collapses while the next delay runs.
        _offerTimer = null;
        Refresh();
        ScheduleOffer();
    }

    /// <summary>Pauses the offers while the hero operates the ballista. He can't be attacked then.</summary>
    private void SetShooting(bool isShooting)
    {
        charactersController.PlayerMain?.SetCanBeAttacked(!isShooting);
        foreach (var timer in new LoopTask?[] { _nextOfferTimer, _offerTimer })
        {
            if (isShooting)
                timer?.Pause();
            else
                timer?.Resume();
        }

        Refresh();
    }

    private void OnWindowShown(UiView window)
    {
        // A window is listed once at most. OnWindowHidden removes a single entry, so a duplicate
        // would stay behind and keep the button hidden.
        if (compatibleViews.Contains(window) || _openWindows.Contains(window))
            return;

        _openWindows.Add(window);
        Refresh();
    }

    private void OnWindowHidden(UiView window)
    {
        _openWindows.Remove(window);
        Refresh();
    }

    private void Refresh()
    {
        var isOffered = _offerTimer is { IsRunning: true } && _openWindows.Count == 0;
        // Starts a slide only when the state changes. If a second window opens over the first, the
        // button is already collapsed and its animation isn't restarted.
        if (isOffered == _view.IsExpanded)
            return;

        if (isOffered)
            _view.ShowExpandAnimation();
        else
            _view.ShowCollapseAnimation();
    }
}
