using Engine.Ui;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Settings.Tables;
using ProjectContext;

namespace Game.UiViews;

/// <summary>The porter at his post, and how long he would work.</summary>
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

    protected override string AdPlacement => Controllers.Ads.AdPlacement.AdRewardedHireTransporter;

    public override void Open(GameEntity entity)
    {
        _view.TimerText.Value = TimeProviderExtensions.GetTimerValue((long)adsData.RwTransportersDuration);
        base.Open(entity);
    }
}
