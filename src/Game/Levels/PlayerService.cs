using Game.App;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Levels;

/// <inheritdoc/>
public sealed class PlayerService(
    SignalBus signalBus,
    GameData gameData,
    ICurrencyController currencyController,
    IPlayer player,
    ITimeProvider timeProvider,
    IGameDataController gameDataController)
    : IPlayerService, ISetLoadedData, IInitialize
{
    private readonly Subject<OnXpUpdateData> _onXpUpdate = new();
    private readonly Subject<int> _onLevelUp = new();

    public IPlayer Player => player;

    public Observable<OnXpUpdateData> OnXpUpdate => _onXpUpdate;

    public Observable<int> OnLevelUp => _onLevelUp;

    public bool HasBattleEnergyForBattle => GetBattleEnergy(out _, out _) >= gameData.battleEnergyBattleCost;

    private GameDataVo Record => gameDataController.CurrentGameData;

    /// <summary>
    /// The time at which the battle energy is full. Limited to the time for a complete refill, since the system clock may
    /// have been wrong when it was saved.
    /// </summary>
    private DateTime FullEnergyTime
    {
        get
        {
            var now = timeProvider.UtcNow;
            var latestTime = now.AddSeconds(gameData.battleEnergyMax * gameData.battleEnergyRepairSeconds);
            var savedTime = Record.BattleEnergyUseTime;
            if (savedTime < now)
                return now;

            return savedTime > latestTime ? latestTime : savedTime;
        }
    }

    private IReadOnlyList<int> XpLevels => gameData.GetDataBase<LevelsData>().XpLevels;

    public void Initialize() => currencyController.OnCurrencyChange.Subscribe(CurrencyChange);

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        var now = timeProvider.UtcNow;
        var fullEnergyTime = record.BattleEnergyUseTime;

        // If the system clock was set back since the game was saved, the missing energy stays the same.
        if (record.UtcTime > now && fullEnergyTime > now)
        {
            var refillTime = fullEnergyTime - record.UtcTime;
            record.BattleEnergyUseTime = refillTime > TimeSpan.Zero ? now + refillTime : now;
        }

        // If the time stayed beyond the limit, it would be clamped at each access, and the energy wouldn't increase.
        if (record.BattleEnergyUseTime > FullEnergyTime)
            record.BattleEnergyUseTime = FullEnergyTime;

        player.SetLevel(Math.Clamp(record.PlayerLevel, 1, XpLevels.Count));
        if (currencyController.GetXpCurrencyData() is not { } xp)
            return;

        UpdateXp(xp);
        GetLevelByXp(out var nextLevelBound);
        _onXpUpdate.OnNext(new OnXpUpdateData(GetDifferenceXp(), nextLevelBound));
    }

    /// <summary>
    /// Returns the level for the current experience. The result is at least the player's current level minus one.
    /// </summary>
    /// <param name="nextLevelBound">Experience between this level and the next one.</param>
    public int GetLevelByXp(out int nextLevelBound)
    {
        var levels = XpLevels;
        for (var level = Math.Max(player.Level.CurrentValue - 1, 0); level < levels.Count; level++)
        {
            nextLevelBound = levels[level];
            if (player.Xp.CurrentValue < GetTotalXp(level))
                return level;
        }

        nextLevelBound = levels[^1];
        return levels.Count;
    }

    public int GetDifferenceXp() => player.Xp.CurrentValue - GetTotalXp(player.Level.CurrentValue - 1);

    /// <summary>
    /// Returns the energy. It is calculated from the time at which the energy is full, so it also increases while the game is
    /// closed.
    /// </summary>
    /// <param name="leftTimeSeconds">Seconds until there is one more point of energy, or 0 if it is full.</param>
    public int GetBattleEnergy(out int maxEnergy, out double leftTimeSeconds)
    {
        maxEnergy = gameData.battleEnergyMax;
        leftTimeSeconds = 0;
        var missingEnergy = (FullEnergyTime - timeProvider.UtcNow).TotalSeconds / gameData.battleEnergyRepairSeconds;
        if (missingEnergy <= 0)
            return maxEnergy;

        var energy = maxEnergy - missingEnergy;
        var nextPointProgress = energy - Math.Truncate(energy);
        leftTimeSeconds = gameData.battleEnergyRepairSeconds * (1 - nextPointProgress);
        return (int)energy;
    }

    public void SpendBattleEnergyBattleCost() => SpendBattleEnergy(gameData.battleEnergyBattleCost);

    public void SpendBattleEnergy(int value) => ChangeBattleEnergy(value, EResourceMovementType.outcome);

    public void AddRewardBattleEnergy() => AddBattleEnergy(gameData.battleEnergyRewardAddEnergy);

    public void AddBattleEnergy(int value) => ChangeBattleEnergy(value, EResourceMovementType.income);

    private int GetTotalXp(int level) => gameData.GetDataBase<LevelsData>().GetTotalExperienceForLevel(level + 1);

    private void UpdateXp(CurrencyData xp) => player.SetXp((int)Math.Min(currencyController.GetAmount(xp), int.MaxValue));

    private void CurrencyChange(string id)
    {
        if (currencyController.GetCurrencyDataById(id) is not { IsXp: true } xp)
            return;

        UpdateXp(xp);
        var targetLevel = GetLevelByXp(out var nextLevelBound);
        while (player.Level.CurrentValue < targetLevel)
        {
            player.SetLevel(player.Level.CurrentValue + 1);
            Record.PlayerLevel = player.Level.CurrentValue;
            signalBus.Fire<SignalSaveGame>();
            _onLevelUp.OnNext(player.Level.CurrentValue);
            targetLevel = GetLevelByXp(out _);
        }

        _onXpUpdate.OnNext(new OnXpUpdateData(GetDifferenceXp(), nextLevelBound));
    }

    private void ChangeBattleEnergy(int value, EResourceMovementType movement)
    {
        var seconds = value * gameData.battleEnergyRepairSeconds;
        Record.BattleEnergyUseTime =
            FullEnergyTime.AddSeconds(movement == EResourceMovementType.outcome ? seconds : -seconds);
        signalBus.Fire<SignalSaveGame>();

        currencyController.CurrencySendAnalyticsEvent(new CurrencySendAnalyticsEventData(movement,
            currencyController.GetBattleEnergyCurrencyData()?.Id, value, GetBattleEnergy(out _, out _), ""));
    }
}
