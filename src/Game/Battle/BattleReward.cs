using Game.Equipment;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.World;

namespace Game.Battle;

/// <summary>What a battle on an island brings. One part of it may be multiplied before the player takes it.</summary>
public sealed class BattleReward(GameData gameData, IProgressBattleController progress,
    ICurrencyController currencyController, IInventoryItemsProvider inventory, IPlayerService playerService)
{
    /// <summary>For the stars, and from the castle. It is his, but his purse grows only when he takes it.</summary>
    private CurrencyAmount[] _earned = [];

    private IReadOnlyList<CurrencyAmount> _found = [];
    private CurrencyAmount? _best;

    /// <summary>All that the battle has brought, also on the way.</summary>
    public IReadOnlyList<CurrencyAmount> Gains { get; private set; } = [];

    /// <summary>By their ids, how many of them lay in the castle.</summary>
    public IReadOnlyList<KeyValuePair<string, int>> Items { get; private set; } = [];

    public float Multiplier => gameData.GetDataBase<AdsData>().RwRewardScreenMultiplier;

    /// <summary>
    /// How much of one currency he has won if its reward is multiplied, with all that he has picked up of it; null if there
    /// is nothing to multiply.
    /// </summary>
    public CurrencyAmount? Multiplied => _best is null ? null : new CurrencyAmount(_best.Currency,
        Gains.Where(gain => gain.Currency == _best.Currency).Sum(static gain => gain.Amount) + Bonus);

    /// <summary>One part of the multiple is his anyway.</summary>
    private long Bonus => _best!.Multiplied(Multiplier).Amount - _best.Amount;

    /// <summary>All of it is the player's from now on. What was picked up on the way he has already.</summary>
    public void Credit(bool isWon)
    {
        List<KeyValuePair<string, int>>? items = null;
        List<CurrencyAmount>? found = null;
        if (isWon)
            progress.GetLootCollectionReward(out items, out found);
        (Items, _found) = (items ?? [], found?.FindAll(static gain => gain.IsValid) ?? []);
        inventory.ApplyRewards(Items, rewardCurrency: null);
        var isGrown = playerService.Player.Level.CurrentValue >= gameData.playerMaxLevel;
        _earned =
        [
            .. progress.GetRewardFromLevel().Where(reward => reward is { IsValid: true, Currency.IsBallistaXp: false }
                && !(reward.Currency.IsXp && isGrown)).Concat(_found).Select(static reward => reward.Copy()),
        ];
        foreach (var reward in _earned)
            currencyController.AddTransaction(reward, isWaiting: true);
    }

    /// <summary>Draws the line: what comes in later has nothing to do with the battle.</summary>
    /// <param name="favourite">The currency that is multiplied if the battle has brought any.</param>
    public void Sum(string favourite)
    {
        progress.StopCollectResource();
        Gains =
        [
            .. progress.GetCollectedResourcesWithReward().Concat(_found).GroupBy(static gain => gain.Currency)
                .Select(static same => new CurrencyAmount(same.Key, same.Sum(static gain => gain.Amount))),
        ];
        // What was picked up on the way counts once.
        _best = _earned.FirstOrDefault(gain => gain.Id == favourite)
            ?? _earned.FirstOrDefault(static gain => gain.Currency is { HasXp: false });
    }

    public void Take(bool isMultiplied)
    {
        foreach (var reward in _earned)
            currencyController.CompleteTransaction(reward);
        if (isMultiplied && _best is not null)
            currencyController.AddCurrency(new CurrencyAmount(_best.Currency, Bonus));
    }
}
