using Game.Effects;
using Game.Goods;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Lets gains fly to the display of the player's currencies.</summary>
public sealed class UiFxViewPresenter(IUiPlayerResourcesViewPresenter playerResources, ICurrencyController currencyController)
    : UiPresenter<UiFxView>
{
    public override void Initialize()
    {
        base.Initialize();
        _signalBus.Subscribe<SignalWindowOpen>(signal =>
        {
            if (signal.View.Object.GetInChildren<FocusScope>(withInactive: true) is not null)
                _view.Cover();
        }).AddTo(Disposables);
    }

    /// <param name="target">The display of the player's currencies by default.</param>
    public Sequence ShowCollectAdvanceAnimation(long amount, Picture? icon, RectTransform source,
        RectTransform? target = null, Action? complete = null, Action? flyComplete = null) =>
        _view.CollectAdvanceAnimation(amount, icon, source, target ?? playerResources.CollectPointRect, complete, flyComplete);

    public void ShowCollectSimpleAnimation(long amount, Picture? icon, Vector3 position) =>
        _view.CollectSimpleAnimation(amount, icon, position, playerResources.CollectPointRect, complete: null);

    public void ShowSpendingAnimation(long amount, Picture? icon, Vector3 position) =>
        _view.SpendingAnimation(amount, icon, position, complete: null);

    /// <summary>Lets a reward fly to its counter, which is updated when the last icon has arrived.</summary>
    public void Fly(PendingReward? reward, RectTransform source, RectTransform? target = null)
    {
        if (reward?.Goods is not { } goods)
            return;

        ShowCollectAdvanceAnimation(goods.Amount, goods.Currency?.Icon, source, target,
            () => currencyController.CompleteTransaction(goods),
            () => _signalBus.Fire(new SignalPlaySoundFx(goods.Currency?.SoundGetCurrency)));
    }
}
