using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.World;

namespace Game.Rewards;

/// <summary>
/// Asks the player how he likes the game as soon as a certain building stands. The publisher may ask again at later
/// starts.
/// </summary>
public sealed class RatingRequests(SignalBus signalBus, GameData gameData, IQuorvoKit quorvoKit,
    IUiRateUsPresenter rating, IBuildingsProvider buildingsProvider, ICurrencyController currencyController) : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        if (gameData is { useRemoteConfig: true, IsRatingEnabled: true }
            && buildingsProvider.GetBuildingViewById(gameData.buildingBuildIdRateUs) is { Level: > 0 })
            quorvoKit.ShowCustomRateAppPopup(0);
    });

    /// <summary>For an answer.</summary>
    public Gift? Thank() => currencyController.Give(
        gameData.DeserializeCurrencyAmount(gameData.rate_reward_currency, gameData.rate_reward_value));

    /// <summary>At all other buildings the player may see a film.</summary>
    public void AskAfterBuild(BuildingView building)
    {
        if (!gameData.IsRatingEnabled || building.BuildingData.Id != gameData.buildingBuildIdRateUs)
            signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingCreated));
        else if (gameData.rate_smart_enabled)
            rating.Open();
        else
            quorvoKit.ShowRateAppPopup();
    }
}
