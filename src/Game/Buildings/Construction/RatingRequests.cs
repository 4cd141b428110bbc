using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Game.Buildings;

/// <summary>
/// Asks the player to rate the game when a certain building is built. If he leaves before he has seen the question, it comes
/// when he is back. With a remote configuration, the publisher's service may ask again at later starts.
/// </summary>
public sealed class RatingRequests(
    SignalBus signalBus,
    GameData gameData,
    IQuorvoKit quorvoKit,
    IUiRateUsPresenter rateUsPopup,
    IBuildingsProvider buildingsProvider,
    ICurrencyController currencyController,
    IGameDataController gameDataController) : IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalBuildingBuild>(signal => CheckNeedShowRateUsOrShowAd(signal.Building));
        signalBus.Subscribe<SignalLevelStart>(AskAgain);
    }

    /// <summary>Gives the player the reward for rating the game.</summary>
    public PendingReward? GiveReward() => currencyController.Give(
        gameData.DeserializeCurrencyAmount(gameData.rate_reward_currency, gameData.rate_reward_value));

    /// <summary>Called when the player sees the question.</summary>
    public void SetAsked() => SetDue(false);

    private void AskAgain()
    {
        if (gameDataController.CurrentGameData.IsRatingDue)
            rateUsPopup.Open();

        if (gameData is { useRemoteConfig: true, IsRatingEnabled: true }
            && buildingsProvider.GetBuildingViewById(gameData.buildingBuildIdRateUs) is { Level: > 0 })
        {
            quorvoKit.ShowCustomRateAppPopup(0);
        }
    }

    /// <summary>
    /// Called when a building is built. One building triggers the question, all others request an interstitial.
    /// </summary>
    private void CheckNeedShowRateUsOrShowAd(BuildingView building)
    {
        if (!gameData.IsRatingEnabled || building.BuildingData.Id != gameData.buildingBuildIdRateUs)
        {
            signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingCreated));
        }
        else if (gameData.rate_smart_enabled)
        {
            SetDue(true);
            rateUsPopup.Open();
        }
        else
        {
            quorvoKit.ShowRateAppPopup();
        }
    }

    private void SetDue(bool isDue)
    {
        gameDataController.CurrentGameData.IsRatingDue = isDue;
        signalBus.Fire<SignalSaveGame>();
    }
}
