/*
 * Offers to hire a porter in a reward popup. The presenter adds the working time, the
 * advertisement placement and the travel level setting to the inherited logic of
 * UiRewardPresenterBase.
 */
using Game.App;
using Game.Goods;
using Game.Online;
using Game.Rewards;

namespace Game.UiViews;

/// <summary>Offers to hire a porter, and shows for how long he would work.</summary>
public sealed class UiPorterOfferView : UiRewardBase
{
    public Text TimerText { get; set; } = null!;
}

/// <inheritdoc cref="IUiPorterOfferPresenter"/>
public sealed class UiPorterOfferPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController, AdsData adsData)
    : UiRewardPresenterBase<UiPorterOfferView>(currencyController, adController, sceneController), IUiPorterOfferPresenter
{
    public override bool IsTravelLevelRequired => false;

    protected override string AdPlacement => Game.Online.AdPlacement.AdRewardedHireTransporter;

    public override void Open(GameEntity entity)
    {
        // Written before the base class opens the popup, so that the time is already there. The
        // cast drops fractions, so 90.9 becomes 90.
        _view.TimerText.Value = TimeProviderExtensions.GetTimerValue((long)adsData.RwTransportersDuration);
        base.Open(entity);
    }
}
