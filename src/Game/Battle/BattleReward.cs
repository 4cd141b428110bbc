using Game.Equipment;
using Game.Goods;
using Game.Missions;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.World;

namespace Game.Battle;

/// <summary>What a battle on an island brings. One part of it may be multiplied before the player takes it.</summary>
public sealed class BattleReward(GameData gameData, IBattleController battleController,
    IProgressBattleController progress, ICurrencyController currencyController, IInventoryItemsProvider inventory,
    IPlayerService playerService, IGameDataController gameDataController)
{
    /// <summary>What the stars have earned. It is counted when he takes it.</summary>
    private List<CurrencyAmount> _earned = [];

    private CurrencyAmount? _best;

    /// <summary>What was picked up, what the stars have earned, and what lay in the castle.</summary>
    public IReadOnlyList<CurrencyAmount> Gains { get; private set; } = [];

    /// <summary>By their ids, how many of them lay in the castle.</summary>
    public IReadOnlyList<KeyValuePair<string, int>> Items { get; private set; } = [];

    public float Multiplier => gameData.GetDataBase<AdsData>().RwRewardScreenMultiplier;

    /// <summary>What becomes of the part that can be multiplied; null if there is none.</summary>
    public CurrencyAmount? Multiplied => _best?.Multiplied(Multiplier);

    /// <summary>All of it is the player's from now on. What was picked up on the way he has already.</summary>
    /// <param name="favourite">The currency that is multiplied if the battle has brought any.</param>
    public void Credit(string favourite)
    {
        List<KeyValuePair<string, int>>? items = null;
        List<CurrencyAmount>? found = null;
        if (battleController.IsBattleWinInTravel)
            progress.GetLootCollectionReward(out items, out found);
        Items = items ?? [];
        Gains =
        [
            .. progress.GetCollectedResourcesWithReward().Concat(found ?? []).Where(static gain => gain.IsValid)
                .GroupBy(static gain => gain.Currency)
                .Select(static same => new CurrencyAmount(same.Key, same.Sum(static gain => gain.Amount))),
        ];
        _best = Gains.FirstOrDefault(gain => gain.Id == favourite)
            ?? Gains.FirstOrDefault(static gain => gain.Currency is { HasXp: false });

        var isGrown = playerService.Player.Level.CurrentValue >= gameData.playerMaxLevel;
        _earned =
        [
            .. progress.GetRewardFromLevel().Where(reward => reward is { IsValid: true, Currency.IsBallistaXp: false }
                && !(reward.Currency.IsXp && isGrown)).Select(static reward => reward.Copy()),
        ];
        foreach (var reward in _earned)
            currencyController.AddTransaction(reward, isWaiting: true);
        inventory.ApplyRewards(items, found);
        CountForMission(_earned.Concat(progress.GetCollectedResources()));
    }

    public void Take(bool isMultiplied)
    {
        foreach (var reward in _earned)
            currencyController.CompleteTransaction(reward);
        if (!isMultiplied || Multiplied is not { } multiplied)
            return;
        // One part of the multiple is his already.
        var rest = new CurrencyAmount(multiplied.Currency, multiplied.Amount - _best!.Amount);
        currencyController.AddCurrency(rest);
        CountForMission([rest]);
    }

    /// <summary>Whoever has to gather something may bring it from an island.</summary>
    private void CountForMission(IEnumerable<CurrencyAmount> gains)
    {
        var record = gameDataController.CurrentGameData;
        var missions = gameData.GetDataBase<MissionsData>().MissionsDatas;
        if (missions.ElementAtOrDefault(record.MissionIndex) is not { MissionType: MissionTypes.GetXResOfTypeY })
            return;
        var counted = record.LastRewardCurrenciesInBattleForMissions;
        foreach (var gain in gains)
            counted[gain.Id] = counted.GetValueOrDefault(gain.Id) + gain.Amount;
    }
}
