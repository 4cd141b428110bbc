/*
 * Runs the window shown after a lost battle. Showing it fires the pause signal with true and
 * hiding it with false, so the two stay paired whichever button closes it. The restore button
 * hides the window and then starts the rewarded offer, whose outcome arrives in Restore.
 */
using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.UiViews;
using Game.Units;
using Game.World;
using R3;

namespace Showcase.Screens;

/// <summary>Holds the battle, and heals the hero for an advertisement.</summary>
public sealed class UiBattleResultLosePresenter(ICharactersController charactersController, IAdController adController,
    ICurrencyController currencyController) : UiWindowPresenter<UiBattleResultLose>
{
    public override void Initialize()
    {
        base.Initialize();
        var offer = new RewardOffer(AdPlacement.AdRewardedLowhpRestore, adController, _signalBus);
        _view.ButtonClose.Clicked.Merge(_view.ButtonNoThanks.Clicked).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
        _view.ButtonRestoreHp.Clicked.Subscribe(_ =>
        {
            HideWithAnimation();
            offer.Watch(Restore);
        }).AddTo(Disposables);
        OnShow.Subscribe(_ =>
        {
            _signalBus.Fire(new SignalGamePause(true));
            // A player with tickets doesn't have the advertisement offer announced.
            if (!currencyController.HasTickets())
                offer.Show();
        }).AddTo(Disposables);
        OnHide.Subscribe(_ => _signalBus.Fire(new SignalGamePause(false))).AddTo(Disposables);
    }

    private void Restore(bool isEarned)
    {
        // Nothing happens if the reward wasn't earned or there is no main character by then.
        if (!isEarned || charactersController.PlayerMain is not { } hero)
            return;
        hero.RestoreHp();
        hero.SetInvulnerabilityDamage();
    }
}
