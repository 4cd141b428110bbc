using System.Numerics;
using Engine.Drawing;
using Engine.Tweens;
using Engine.Ui;
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.Signals;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Lets gains fly to where they are counted.</summary>
public sealed class UiFxViewPresenter(IUiPlayerResourcesViewPresenter resources, ICurrencyController currencyController)
    : UiPresenter<UiFxView>
{
    private readonly List<CurrencyAmount> _rewardsInFlight = [];

    /// <param name="target">The player's counters, if nothing else is said.</param>
    public Sequence ShowCollectAdvanceAnimation(long amount, Picture? icon, RectTransform source,
        RectTransform? target = null, Action? complete = null, Action? flyComplete = null) =>
        _view.CollectAdvanceAnimation(amount, icon, source, target ?? resources.CollectPointRect, complete, flyComplete);

    public void ShowCollectSimpleAnimation(long amount, Picture? icon, Vector3 position) =>
        _view.CollectSimpleAnimation(amount, icon, position, resources.CollectPointRect, null);

    public void ShowSpendingAnimation(long amount, Picture? icon, Vector3 position) =>
        _view.SpendingAnimation(amount, icon, position, null);

    /// <summary>The reward flies, and is the player's when its last icon lands or when the level ends before.</summary>
    public void FlyReward(CurrencyAmount reward, RectTransform source, RectTransform? target = null)
    {
        if (reward.Amount <= 0)
            return;
        _rewardsInFlight.Add(reward);
        ShowCollectAdvanceAnimation(reward.Amount, reward.Currency?.Icon, source, target, () => Land(reward),
            () => _signalBus.Fire(new SignalPlaySoundFx(reward.Currency?.SoundGetCurrency)));
    }

    public override void Dispose()
    {
        while (_rewardsInFlight.Count > 0)
            Land(_rewardsInFlight[0]);
        base.Dispose();
    }

    private void Land(CurrencyAmount reward)
    {
        _rewardsInFlight.Remove(reward);
        currencyController.AddCurrency(reward, playSound: false);
    }
}
