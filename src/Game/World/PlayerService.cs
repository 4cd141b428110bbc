/*
 * Derives the player's level from his experience currency and his battle energy from the clock. A
 * change of currency goes through CurrencyChange, which takes over the experience, raises the
 * level step by step and publishes the progress. Energy isn't stored as a number: the saved game
 * has only the moment when it will be full, which MoveBattleEnergy shifts and GetBattleEnergy
 * converts back. SetLoadedData has to restore the level before anything is calculated from it.
 */
using Game.Goods;
using Game.Saves;
using Game.Tables;
using R3;

namespace Game.World;

/// <inheritdoc/>
public sealed class PlayerService(SignalBus signalBus, GameData gameData, ICurrencyController currencyController,
    IPlayer player, ITimeProvider timeProvider, IGameDataController gameDataController)
    : IPlayerService, ISetLoadedData, IInitialize
{
    private readonly Subject<OnXpUpdateData> _onXpUpdate = new();
    private readonly Subject<int> _onLevelUp = new();

    public IPlayer Player => player;

    public Observable<OnXpUpdateData> OnXpUpdate => _onXpUpdate;

    public Observable<int> OnLevelUp => _onLevelUp;

    public bool HasBattleEnergyForBattle => GetBattleEnergy(out _, out _) >= gameData.battleEnergyBattleCost;

    private GameDataVo Record => gameDataController.CurrentGameData;

    /// <summary>Never later than from nothing: the clock may have been ahead when it was noted.</summary>
    private DateTime FullAgain
    {
        // A moment in the past means full energy and becomes now. With a maximum of 20 and 60
        // seconds each, the latest possible is 20 minutes ahead, which means empty.
        get
        {
            var now = timeProvider.UtcNow;
            var latest = now.AddSeconds(gameData.battleEnergyMax * gameData.battleEnergyRepairSeconds);
            var noted = Record.BattleEnergyUseTime;
            return noted < now ? now : noted > latest ? latest : noted;
        }
    }

    private IReadOnlyList<int> XpLevels => gameData.GetDataBase<LevelsData>().XpLevels;

    public void Initialize() => currencyController.OnCurrencyChange.Subscribe(CurrencyChange);

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        // Saved at 12:00 and full at 12:10, but loaded when the clock says 11:00, the moment
        // becomes 11:10, so 10 minutes are still missing.
        var (now, noted) = (timeProvider.UtcNow, record.BattleEnergyUseTime);
        // If the clock was put right since, as much is missing as was then.
        if (record.UtcTime > now && noted > now)
            record.BattleEnergyUseTime = noted > record.UtcTime ? now + (noted - record.UtcTime) : now;
        // A time that is too late would else be so until it comes, and nothing would grow.
        if (record.BattleEnergyUseTime > FullAgain)
            record.BattleEnergyUseTime = FullAgain;
        // A saved level of 0 becomes 1, and the number of entries is the last level. Loading
        // itself never raises the level or reports a new one.
        player.SetLevel(Math.Clamp(record.PlayerLevel, 1, XpLevels.Count));
        if (currencyController.GetXpCurrencyData() is not { } xp)
            return;
        TakeXp(xp);
        GetLevelByXp(out var bound);
        _onXpUpdate.OnNext(new OnXpUpdateData(GetDifferenceXp(), bound));
    }

    /// <summary>Never more than one below the level that the player has.</summary>
    public int GetLevelByXp(out int nextLevelBound)
    {
        var levels = XpLevels;
        // With entries 0, 100 and 200, an experience of 150 isn't below 100 but is below 300, so
        // the level is 2 and its bound 200. From 300 on, the loop ends and the last level, 3, is
        // returned with the last bound.
        for (var level = Math.Max(player.Level.CurrentValue - 1, 0); level < levels.Count; level++)
        {
            nextLevelBound = levels[level];
            if (player.Xp.CurrentValue < SumUpTo(level))
                return level;
        }

        nextLevelBound = levels[^1];
        return levels.Count;
    }

    /// <summary>
    /// With the same entries, 150 at level 2 leaves 50 earned within it.
    /// </summary>
    public int GetDifferenceXp() => player.Xp.CurrentValue - SumUpTo(player.Level.CurrentValue - 1);

    /// <summary>Saved is only when it will be full again, so it grows while the game is closed.</summary>
    public int GetBattleEnergy(out int maxEnergy, out double leftTimeSeconds)
    {
        maxEnergy = gameData.battleEnergyMax;
        leftTimeSeconds = 0;
        // With a maximum of 20, 60 seconds each and 90 seconds to go, 1.5 are missing. The energy
        // is 18.5, returned as 18, and the next point comes in 30 seconds.
        var missing = (FullAgain - timeProvider.UtcNow).TotalSeconds / gameData.battleEnergyRepairSeconds;
        if (missing <= 0)
            return maxEnergy;
        var energy = maxEnergy - missing;
        leftTimeSeconds = gameData.battleEnergyRepairSeconds * (1 - (energy - Math.Truncate(energy)));
        return (int)energy;
    }

    public void SpendBattleEnergyBattleCost() => SpendBattleEnergy(gameData.battleEnergyBattleCost);

    public void SpendBattleEnergy(int value) => MoveBattleEnergy(value, EResourceMovementType.outcome);

    public void AddRewardBattleEnergy() => AddBattleEnergy(gameData.battleEnergyRewardAddEnergy);

    public void AddBattleEnergy(int value) => MoveBattleEnergy(value, EResourceMovementType.income);

    /// <summary>
    /// One more than the level, because entry 0 belongs to level 0. The sum thus includes the
    /// experience of the level itself.
    /// </summary>
    private int SumUpTo(int level) => gameData.GetDataBase<LevelsData>()?.GetTotalExperienceForLevel(level + 1) ?? 0;

    /// <summary>
    /// Limited before the cast, as a larger amount would overflow an int.
    /// </summary>
    private void TakeXp(CurrencyData xp) => player.SetXp((int)Math.Min(currencyController.GetAmount(xp), int.MaxValue));

    private void CurrencyChange(string id)
    {
        if (currencyController.GetCurrencyDataById(id) is not { IsXp: true } xp)
            return;
        TakeXp(xp);
        var target = GetLevelByXp(out var bound);
        // Each level is saved and reported by itself, so going from 1 to 3 reports 2 and then 3.
        // The target is calculated again because a subscriber may change the experience. Less
        // experience never lowers the level.
        while (player.Level.CurrentValue < target)
        {
            player.SetLevel(player.Level.CurrentValue + 1);
            Record.PlayerLevel = player.Level.CurrentValue;
            signalBus.Fire<SignalSaveGame>();
            _onLevelUp.OnNext(player.Level.CurrentValue);
            target = GetLevelByXp(out _);
        }

        _onXpUpdate.OnNext(new OnXpUpdateData(GetDifferenceXp(), bound));
    }

    private void MoveBattleEnergy(int value, EResourceMovementType movement)
    {
        // Spending 5 at 60 seconds each makes it full 300 seconds later, and gaining 5 makes it
        // full as much earlier. FullAgain limits the moment whenever it is read, so energy beyond
        // the maximum is lost.
        var seconds = value * gameData.battleEnergyRepairSeconds;
        Record.BattleEnergyUseTime =
            FullAgain.AddSeconds(movement == EResourceMovementType.outcome ? seconds : -seconds);
        signalBus.Fire<SignalSaveGame>();
        // Comes after the change of the record, so the energy it sends is the new one.
        currencyController.CurrencySendAnalyticsEvent(new CurrencySendAnalyticsEventData(movement,
            currencyController.GetBattleEnergyCurrencyData()?.Id, value, GetBattleEnergy(out _, out _), ""));
    }
}
