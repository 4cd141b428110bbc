using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Rewards;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Shop;

/// <summary>Whoever was interrupted by an advertisement for the first time is offered to be rid of them, once.</summary>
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
        if (sceneController.IsTravelLevel || !adsData.NoadOfferShowOnFirstInter || !adController.HasInterstitials
            || map.IsShow() || state.HasShowFirstInterOffer)
            return;
        commands.CreateNewOffer(adsData.NoadOfferID);
        state.HasShowFirstInterOffer = true;
        signalBus.Fire<SignalSaveGame>();
    }
}
