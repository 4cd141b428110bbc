/*
 * Requests the no-ads offer through the command buffer, at most once per saved game. Two events
 * lead to StartOffer: an interstitial being closed, which is listened to after a level was
 * prepared with no level-up waiting, and the signal that the castle's level-ups are complete. Two
 * flags in the game data keep the progress, one for the first interstitial and one for the offer
 * itself.
 */
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Online;
using Game.Saves;
using Game.World;
using R3;

namespace Game.Shop;

/// <summary>
/// Starts the offer that removes interstitials. This happens only once: when an interstitial was closed, or when all level-ups
/// were shown.
/// </summary>
public sealed class NoAdsShowFirstInterOfferTrigger(
    SignalBus signalBus,
    IAdController adController,
    AdsData adsData,
    IGameDataController gameDataController,
    ICastleLevelUpController castleLevelUpController,
    ISceneController sceneController,
    IUiBattleActivateMapViewPresenter battleMap,
    GameCommandBuffer gameCommandBuffer)
    : IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
        {
            // If there are level-ups to be shown, the offer comes after these.
            if (!castleLevelUpController.HasLevelUp())
                adController.OnShowInterstitialClose.Subscribe(_ => OnInterstitialClosed());
        });
        signalBus.Subscribe<SignalUpgradeCastleLevelUpRawComplete>(StartOffer);
    }

    private void OnInterstitialClosed()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        // This flag is stored even if StartOffer then declines, so it says nothing about whether
        // the offer was started.
        if (!state.HasShowFirstInter)
        {
            state.HasShowFirstInter = true;
            signalBus.Fire<SignalSaveGame>();
        }

        StartOffer();
    }

    private void StartOffer()
    {
        var state = gameDataController.CurrentGameData.OfferNoAdsFirstInterState;
        // Returning here leaves HasShowFirstInterOffer unset, so a later event can try again, for
        // example when the battle map was in the way this time.
        if (sceneController.IsTravelLevel || !adsData.NoadOfferShowOnFirstInter || !adController.HasInterstitials
            || battleMap.IsShow() || state.HasShowFirstInterOffer)
        {
            return;
        }

        gameCommandBuffer.CreateNewOffer(adsData.NoadOfferID);
        // Set and saved together with the request, so that the offer isn't requested again after a
        // restart.
        state.HasShowFirstInterOffer = true;
        signalBus.Fire<SignalSaveGame>();
    }
}
