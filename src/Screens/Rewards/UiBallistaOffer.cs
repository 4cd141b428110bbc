using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using ProjectContext;

namespace Game.UiViews;

/// <summary>One more volley before the ballista is ready again.</summary>
public sealed class UiBallistaOfferView : UiRewardBase;

/// <inheritdoc cref="IUiBallistaOfferPresenter"/>
public sealed class UiBallistaOfferPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : UiRewardPresenterBase<UiBallistaOfferView>(currencyController, adController, sceneController), IUiBallistaOfferPresenter
{
    protected override string AdPlacement => Controllers.Ads.AdPlacement.AdRewardedBallistaRefresh;
}
