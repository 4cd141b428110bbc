/*
 * Offers a ballista refresh in a reward popup. The presenter only supplies the advertisement
 * placement, and everything else is inherited from UiRewardPresenterBase.
 */
using Game.Goods;
using Game.Rewards;
using Game.World;

namespace Game.UiViews;

/// <summary>One more volley before the ballista is ready again.</summary>
public sealed class UiBallistaOfferView : UiRewardBase;

/// <inheritdoc cref="IUiBallistaOfferPresenter"/>
public sealed class UiBallistaOfferPresenter(ICurrencyController currencyController, IAdController adController,
    ISceneController sceneController)
    : UiRewardPresenterBase<UiBallistaOfferView>(currencyController, adController, sceneController), IUiBallistaOfferPresenter
{
    /// <summary>
    /// The class name is qualified because the property of the same name hides it here.
    /// </summary>
    protected override string AdPlacement => Game.Rewards.AdPlacement.AdRewardedBallistaRefresh;
}
