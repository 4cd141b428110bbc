/*
 * Signals a pause when the window is shown and ends it when the window hides, whichever button was
 * used. The restore button hides the window and then hands Restore to the offer, which calls it
 * with the outcome.
 */
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Pauses the game and offers to heal the hero for watching an advertisement.</summary>
public sealed class UiBattleResultLosePresenter(ICharactersController charactersController, IAdController adController,
    ICurrencyController currencyController) : UiWindowPresenter<UiBattleResultLose>
{
    public override void Initialize()
    {
        base.Initialize();
        var offer = new RewardOffer(AdPlacement.AdRewardedLowhpRestore, adController, _signalBus);
        On(_view.ButtonClose, () => HideWithAnimation());
        On(_view.ButtonNoThanks, () => HideWithAnimation());
        On(_view.ButtonRestoreHp, () =>
        {
            HideWithAnimation();
            offer.Watch(Restore, skipDelay: true);
        });
        OnShow.Subscribe(_ =>
        {
            _signalBus.Fire(new SignalGamePause(true));
            _view.ButtonRestoreHp.Object.Active = offer.IsOffered;
            // Players who have tickets aren't counted as having been shown the offer.
            if (!currencyController.HasTickets())
                offer.ReportOpened();
        }).AddTo(Disposables);
        OnHide.Subscribe(_ => _signalBus.Fire(new SignalGamePause(false))).AddTo(Disposables);
    }

    /// <summary>
    /// Changes nothing if the reward wasn't earned. The hero is looked up only now, since he may no
    /// longer exist when the outcome arrives.
    /// </summary>
    private void Restore(bool isEarned)
    {
        if (!isEarned || charactersController.PlayerMain is not { } hero)
            return;

        hero.RestoreHp();
        hero.SetInvulnerabilityDamage();
    }
}
