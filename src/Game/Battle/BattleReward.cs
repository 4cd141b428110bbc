using Game.Equipment;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.World;

namespace Game.Battle;

/// <summary>
/// The rewards of a battle on an island. They are given when the battle is decided (<see cref="Give"/>), added up when the
/// result is shown (<see cref="SumUpGains"/>), and appear in the displayed amounts when the player collects them
/// (<see cref="Collect"/>). He can multiply one of the currencies then.
/// </summary>
public sealed class BattleReward(
    GameData gameData,
    IProgressBattleController progressBattleController,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider,
    IPlayerService playerService)
{
    /// <summary>
    /// Rewards for stars and from the castle. They belong to the player at once, but are only added to the displayed amounts
    /// when they are collected.
    /// </summary>
    private CurrencyAmount[] _earnedRewards = [];

    private IReadOnlyList<CurrencyAmount> _castleLoot = [];
    private CurrencyAmount? _multipliableReward;

    /// <summary>Everything that was gained in the battle, including currencies that were picked up during it.</summary>
    public IReadOnlyList<CurrencyAmount> Gains { get; private set; } = [];

    /// <summary>Items that were found in the castle, as pairs of id and amount.</summary>
    public IReadOnlyList<KeyValuePair<string, int>> Items { get; private set; } = [];

    public float Multiplier => gameData.GetDataBase<AdsData>().RwRewardScreenMultiplier;

    /// <summary>
    /// The total gain of one currency if its reward is multiplied, including what was picked up. Null if there is none that can
    /// be multiplied.
    /// </summary>
    public CurrencyAmount? MultipliedGain
    {
        get
        {
            if (_multipliableReward is not { Currency: var currency })
                return null;

            var gained = Gains.Where(gain => gain.Currency == currency).Sum(static gain => gain.Amount);
            return new CurrencyAmount(currency, gained + Bonus);
        }
    }

    /// <summary>What the player gets in addition if he multiplies the reward.</summary>
    private long Bonus => _multipliableReward!.Multiplied(Multiplier).Amount - _multipliableReward.Amount;

    /// <summary>
    /// Gives the rewards to the player. Currencies that were picked up during the battle have already been added.
    /// </summary>
    public void Give(bool isWon)
    {
        List<KeyValuePair<string, int>>? foundItems = null;
        List<CurrencyAmount>? foundCurrencies = null;
        if (isWon)
            progressBattleController.GetLootCollectionReward(out foundItems, out foundCurrencies);

        Items = foundItems ?? [];
        _castleLoot = foundCurrencies?.FindAll(static gain => gain.IsValid) ?? [];
        inventoryItemsProvider.ApplyRewards(Items, rewardCurrency: null);

        var isMaxLevel = playerService.Player.Level.CurrentValue >= gameData.playerMaxLevel;
        _earnedRewards =
        [
            .. progressBattleController.GetRewardFromLevel().Concat(_castleLoot)
                .Where(reward => reward is { IsValid: true, Currency.IsBallistaXp: false }
                    && !(reward.Currency.IsXp && isMaxLevel))
                .Select(static reward => reward.Copy()),
        ];
        foreach (var reward in _earnedRewards)
            currencyController.AddTransaction(reward, isWaiting: true);
    }

    /// <summary>Sets <see cref="Gains"/>. What the player gets after that doesn't count as part of the battle.</summary>
    /// <param name="favouriteCurrencyId">The currency that can be multiplied, if it is among the rewards.</param>
    public void SumUpGains(string favouriteCurrencyId)
    {
        progressBattleController.StopCollectResource();
        Gains =
        [
            .. progressBattleController.GetCollectedResourcesWithReward().Concat(_castleLoot)
                .GroupBy(static gain => gain.Currency)
                .Select(static gains => new CurrencyAmount(gains.Key, gains.Sum(static gain => gain.Amount))),
        ];

        // Only rewards are multiplied, not what was picked up during the battle.
        _multipliableReward = _earnedRewards.FirstOrDefault(gain => gain.Id == favouriteCurrencyId)
            ?? _earnedRewards.FirstOrDefault(static gain => gain.Currency is { HasXp: false });
    }

    public void Collect(bool isMultiplied)
    {
        foreach (var reward in _earnedRewards)
            currencyController.CompleteTransaction(reward);
        if (isMultiplied && _multipliableReward is not null)
            currencyController.AddCurrency(new CurrencyAmount(_multipliableReward.Currency, Bonus));
    }
}
