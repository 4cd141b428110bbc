/*
 * Derives the level of the ballista from its experience, which is held as a currency.
 * SetLoadedData restores the level from the save, and Initialize subscribes to changes of that
 * currency. Both lead to UpdateXp, which copies the total amount to BallistaXpValue and raises the
 * level as far as it allows. The total isn't reduced by a level-up; GetDifferenceXp subtracts the
 * requirements of the levels reached instead.
 */
using Game.Goods;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
public sealed class BallistaService(
    SignalBus signalBus,
    GameData gameData,
    ICurrencyController currencyController,
    IAdController adController,
    IGameDataController gameDataController)
    : IBallistaService, ISetLoadedData, IInitialize
{
    private readonly Subject<int> _onSetBallistaLevel = new();
    private readonly Subject<OnXpUpdateData> _onXpUpdate = new();
    private readonly Subject<int> _onLevelUp = new();

    public int BallistaLevel { get; private set; }

    public int BallistaXpValue { get; private set; }

    public Observable<int> OnSetBallistaLevel => _onSetBallistaLevel;

    public Observable<OnXpUpdateData> OnXpUpdate => _onXpUpdate;

    public Observable<int> OnLevelUp => _onLevelUp;

    private List<BallistaScheme> Rows => gameData.GetDataBase<BallistaData>().BallistaTableData;

    public void Initialize() => currencyController.OnCurrencyChange
        .Where(id => currencyController.GetCurrencyDataById(id) is { IsBallistaXp: true }).Subscribe(_ => UpdateXp());

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        // A save with level 0, as Reset leaves it, is read as level 1.
        BallistaLevel = Math.Max(record.BallistaLevel, 1);
        if (currencyController.GetBallistaXpCurrencyData() is not null)
            UpdateXp();
        _onSetBallistaLevel.OnNext(BallistaLevel);
    }

    /// <summary>
    /// With requirements of 0, 20 and 20, level 1 and 25 experience, both later rows are within 25,
    /// so this returns 3. UpdateXp then moves to level 2, where only 5 remain, and the next call
    /// returns 2.
    /// </summary>
    public int GetLevelByXp(out int nextLevelBound)
    {
        var gained = GetDifferenceXp();
        for (var level = BallistaLevel; level < Rows.Count; level++)
        {
            // The first row is level 1, so this is the row of the next level.
            nextLevelBound = Rows[level].BallistaReqXP;
            if (nextLevelBound > gained)
                return level;
        }

        // The last level has no next row, so its own requirement serves as the bound. The table
        // needs at least one row.
        nextLevelBound = Rows[^1].BallistaReqXP;
        return Rows.Count;
    }

    public int GetDifferenceXp() => BallistaXpValue - Rows.Take(BallistaLevel).Sum(static row => row.BallistaReqXP);

    public void Reset()
    {
        // The level goes first, so that an UpdateXp triggered by the currency change already
        // counts from level 0.
        BallistaLevel = 0;
        gameDataController.CurrentGameData.BallistaLevel = 0;
        if (currencyController.GetBallistaXpCurrencyData() is { } xp)
            currencyController.SetCurrency(new CurrencyAmount(xp, 0));
    }

    public bool CanActivateBallista(GameEntity entity) =>
        entity.Ballista.Data.CanvasInfo is { View.FreeRoot.IsActiveInHierarchy: true } || currencyController.HasTickets()
        || adController.CanActivateReward(AdPlacement.AdRewardedBallistaRefresh);

    private void UpdateXp()
    {
        var xp = currencyController.GetAmount(currencyController.GetBallistaXpCurrencyData()!);
        // Larger amounts are capped, since the cast alone could make them negative.
        BallistaXpValue = (int)Math.Min(xp, int.MaxValue);

        // The remaining experience depends on the current level, so the target level is determined again after each level-up.
        while (BallistaLevel < GetLevelByXp(out _))
        {
            BallistaLevel++;
            // Stored before the save is requested, so that the save can include the new level.
            gameDataController.CurrentGameData.BallistaLevel = BallistaLevel;
            signalBus.Fire<SignalSaveGame>();
            _onLevelUp.OnNext(BallistaLevel);
        }

        GetLevelByXp(out var nextLevelBound);
        _onXpUpdate.OnNext(new OnXpUpdateData(GetDifferenceXp(), nextLevelBound));
    }
}
