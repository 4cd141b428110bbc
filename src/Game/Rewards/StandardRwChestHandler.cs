using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.Rewards;

/// <summary>Handles chests with money, whose amount depends on the player's level.</summary>
public sealed class StandardRwChestHandler(
    IUiChestRewardPresenter chestRewardPopup,
    IRewardProvider rewardProvider,
    GameData gameData,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    ICharactersController charactersController,
    IAdController adController,
    SignalBus signalBus) : IRwChestHandler
{
    /// <summary>Maximum number of pieces that fall to the ground.</summary>
    private const int LootPieces = 10;

    private Action<GameEntity>? _onClaimed;
    private Action<GameEntity>? _onClose;

    public EFeatureUnlockType FeatureType => EFeatureUnlockType.RwChest;

    public void Initialize()
    {
        chestRewardPopup.OnRwChestReward.Subscribe(Give);
        chestRewardPopup.OnCloseWithOutReward.Subscribe(chest => _onClose?.Invoke(chest));
    }

    public void OnActive(GameEntity chest)
    {
        chest.RwChest.Data.Reward = rewardProvider.GetRewardChest();

        // The offer counts as shown when the chest appears, even if the player never goes there.
        if (chest.RwChest.Data.Reward is { } reward && !currencyController.HasTickets())
            new RewardOffer(AdPlacement.AdRewardedChest, adController, signalBus, reward.Id).ReportVisible();
    }

    public void OpenView(GameEntity chest, Action<GameEntity> onClaimed, Action<GameEntity> onClose)
    {
        _onClaimed = onClaimed;
        _onClose = onClose;
        if (chest.RwChest.Data.Reward is not null)
            chestRewardPopup.OpenRwChest(chest);
    }

    public void Close()
    {
        _onClose = null;
        chestRewardPopup.Close();
    }

    private void Give(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        _onClaimed?.Invoke(entity);
        if (chest.Reward is not { } reward)
            return;

        var position = chest.GetLootPosition((chest.PlacementView?.Transform ?? chest.Transform).Position);
        if (gameData.GetDataBase<RwChestsData>().RwChestsTableData[0].DropOnTheGround
            || charactersController.PlayerMain is not { } hero)
        {
            currencyFlights.DropLootInGround(reward, position, reward.Currency!.ShouldPlayerStack, LootPieces);
            return;
        }

        // The money belongs to the player from now on, even if the flight to the hero is interrupted.
        var receivedAmount = new CurrencyAmount(reward.Currency, reward.Amount);
        currencyController.AddTransaction(receivedAmount);
        currencyFlights.PlayerMainAddCurrency(receivedAmount, position, hero.Transform,
            () => currencyController.CompleteTransaction(receivedAmount));
    }
}
