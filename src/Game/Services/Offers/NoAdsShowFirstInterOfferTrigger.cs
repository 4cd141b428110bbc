using Engine.Composition;
using Game.Controllers.Ads;
using Game.Controllers.Buildings;
using Game.Dao;
using Game.Ecs.Offers;
using Game.EcsCore;
using Game.Settings.Tables;
using Game.Signals;
using Game.UiViews;
using ProjectContext;
using R3;

namespace Game.Services.Offers;

/// <summary>
/// Whoever was interrupted by an advertisement for the first time is offered to be rid of them, once. The table switches it
/// off where nobody advertises.
/// </summary>
public sealed class NoAdsShowFirstInterOfferTrigger(SignalBus signalBus, IAdController adController, AdsData adsData,
    IGameDataController gameDataController, ICastleLevelUpController castleLevelUpController,
    ISceneController sceneController, IUiBattleActivateMapViewPresenter map, GameCommandBuffer commands)
    : IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            // Level-ups that are still to be shown end with the same question.
            if (!castleLevelUpController.HasLevelUp())
                adController.OnShowInterstitialClose.Subscribe(_ => AfterInterstitial());
        });
        signalBus.Subscribe<SignalUpgradeCastleLevelUpRawComplete>(Begin);
    }

    private void AfterInterstitial()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        if (!state.HasShowFirstInter)
        {
            state.HasShowFirstInter = true;
            signalBus.Fire<SignalSaveGame>();
        }

        Begin();
    }

    private void Begin()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        if (sceneController.IsTravelLevel || !adsData.NoadOfferShowOnFirstInter || map.IsShow()
            || state.HasShowFirstInterOffer)
            return;
        commands.CreateNewOffer(adsData.NoadOfferID);
        state.HasShowFirstInterOffer = true;
        signalBus.Fire<SignalSaveGame>();
    }
}
