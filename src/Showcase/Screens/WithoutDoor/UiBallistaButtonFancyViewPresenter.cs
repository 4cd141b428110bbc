/*
 * Runs an endless cycle for the ballista offer: Pause waits, Offer counts a slider down from 1 to
 * 0, and its end starts Pause again. The first ballista activated on the map sets the cycle going.
 * Shooting pauses and resumes both timers through Hold, while shown and hidden views keep the list
 * of covering windows up to date. Each of these changes ends in Refresh, which alone decides
 * whether the button is expanded.
 */
using Game.Battle;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using R3;

namespace Showcase.Screens;

/// <summary>
/// Where a ballista stands, a shot is offered for an advertisement again and again, for a moment each time. The offer
/// makes room for other windows, and waits while the ballista shoots.
/// </summary>
public sealed class UiBallistaButtonFancyViewPresenter(IBallistaAddedReactiveSystem ballistas,
    ICurrencyController currencyController, GameData gameData, ICharactersController charactersController,
    IAdController adController, UiSchemeBallistaFancySkipped beside) : UiPresenter<UiBallistaButtonFancyView>
{
    private readonly List<UiView> _covering = [];
    /// <summary>
    /// Set only when the promotion is on. Without it Initialize returns before subscribing anything
    /// that would use the offer.
    /// </summary>
    private RewardOffer _offer = null!;
    private TimedCall? _pause;
    /// <summary>
    /// The countdown of the current offer, null while none is made.
    /// </summary>
    private Tween? _chance;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (!gameData.IsBallistaPromoted)
            return;
        _offer = new RewardOffer(AdPlacement.AdRewardedBallistaPromoButton, adController, _signalBus);
        _view.ButtonActivate.Clicked.Subscribe(_ => _offer.Watch(RewardOffer.IfEarned(ballistas.ActivateAnyBallista)))
            .AddTo(Disposables);
        // Only the first activation counts. Each further one would start another cycle beside the
        // running one.
        ballistas.OnBallistaActivateOnMap.Take(1).Subscribe(_ => Pause()).AddTo(Disposables);
        ballistas.OnAttackStart.Subscribe(_ => Hold(true)).AddTo(Disposables);
        ballistas.OnAttackComplete.Subscribe(_ => Hold(false)).AddTo(Disposables);
        _signalBus.Subscribe<SignalShowView>(signal => Cover(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalHideView>(signal =>
        {
            _covering.Remove(signal.View);
            Refresh();
        }).AddTo(Disposables);
    }

    private void Pause() => _pause = _view.Loop.Timers.After(gameData.ballistaPromoButtonDelay, Offer).EndWith(_view.Object);

    private void Offer()
    {
        _chance = Change.Value(1f, 0, gameData.ballistaPromoButtonDuration, left => _view.SliderLeftTime.Value = left)
            .Eased(Ease.Linear).EndWith(_view.Object).OnComplete(() =>
            {
                // Cleared before Refresh, so that the button collapses, and before the next wait
                // begins.
                _chance = null;
                Refresh();
                Pause();
            });
        // Comes after the assignment of the countdown, without which Refresh would see no offer.
        Refresh();
        if (!currencyController.HasTickets())
            _offer.Show();
    }

    /// <summary>The hero stands beside the ballista then, and nobody strikes him.</summary>
    private void Hold(bool isShooting)
    {
        charactersController.PlayerMain?.SetCanBeAttacked(!isShooting);
        // Either can be null: the wait before the first activation, the countdown between offers.
        foreach (var wait in new LoopTask?[] { _pause, _chance })
        {
            if (isShooting)
                wait?.Pause();
            else
                wait?.Resume();
        }

        Refresh();
    }

    private void Cover(UiView window)
    {
        // A window is listed once only, because hiding it removes a single entry. A second entry
        // would keep the button collapsed for good.
        if (beside.Contains(window) || _covering.Contains(window))
            return;
        _covering.Add(window);
        Refresh();
    }

    private void Refresh()
    {
        var isOffered = _chance is { IsRunning: true } && _covering.Count == 0;
        // Nothing to do when the view is already in the wanted state, so repeated calls don't
        // restart its animation.
        if (isOffered == _view.IsExpanded)
            return;
        if (isOffered)
            _view.ShowExpandAnimation();
        else
            _view.ShowCollapseAnimation();
    }
}
