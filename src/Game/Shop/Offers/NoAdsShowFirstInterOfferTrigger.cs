using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Shop;

/// <summary>Starts the offer that removes interstitials once, after the player has seen the first one.</summary>
public sealed class NoAdsShowFirstInterOfferTrigger(
    SignalBus signalBus,
    IAdController adController,
    AdsData adsData,
    IGameDataController gameDataController,
    ICastleLevelUpController castleLevelUpController,
    ISceneController sceneController,
    IUiBattleActivateMapViewPresenter map,
    GameCommandBuffer commands)
    : IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            // If there are level-ups to be shown, the offer comes after these.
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
        {
            return;
        }

        commands.CreateNewOffer(adsData.NoadOfferID);
        state.HasShowFirstInterOffer = true;
        signalBus.Fire<SignalSaveGame>();
    }
}
