using Game.App;
using Game.Saves;
using Game.Tables;

namespace Game.Goods;

/// <summary>
/// Records the player's goods that are between two places: flying, on the ground, carried by a porter or held by a customer
/// who hasn't paid yet. Code that removes goods from the balance, a stock or a shelf has to record them here, and code that
/// receives them has to settle the record in the same frame. This way, the saved game contains them exactly once at any
/// time. Records that are left at the end of a level are added to the balance in the next one.
/// </summary>
public sealed class GoodsInTransit(ITimeProvider timeProvider, IGameDataController gameDataController)
{
    private const double MaxFlightSeconds = 5;

    /// <summary>Time when the next record is overdue. PERF: avoids checking all records in every frame.</summary>
    private DateTime _nextOverdueTime = DateTime.MaxValue;

    /// <summary>All records by their guid. Part of the saved game.</summary>
    private Dictionary<string, CurrencyTransaction> Transactions =>
        gameDataController.CurrentGameData.CurrenciesAddTransaction;

    /// <summary>Marks the records of earlier levels as overdue, since their items no longer exist.</summary>
    public void Load()
    {
        foreach (var transaction in Transactions.Values)
            transaction.CreatedDateTime = DateTime.MinValue;
    }

    /// <summary>Lets <see cref="SettleOverdue"/> return the records of earlier levels.</summary>
    public void StartLevel() => _nextOverdueTime = DateTime.MinValue;

    /// <summary>Records goods without a time limit.</summary>
    public void AddTransaction(CurrencyAmount amount) =>
        AddTransaction(new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid) { CreatedDateTime = DateTime.MaxValue });

    /// <summary>
    /// Records goods that fly to the balance. They are added when the item lands, or after a time limit if it doesn't.
    /// </summary>
    public void AddFlight(CurrencyAmount amount)
    {
        var transaction = new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid);
        AddTransaction(transaction);

        var overdueTime = transaction.CreatedDateTime.AddSeconds(MaxFlightSeconds);
        if (overdueTime < _nextOverdueTime)
            _nextOverdueTime = overdueTime;
    }

    /// <summary>Counts what <see cref="AddFlight"/> has recorded, and what the hero carries on his back.</summary>
    public long CountOnTheWay(string currencyId)
    {
        var flyingAmount = Transactions.Values
            .Where(transaction => transaction.Id == currencyId && transaction.CreatedDateTime < DateTime.MaxValue)
            .Sum(static transaction => transaction.Amount);
        return flyingAmount + gameDataController.CurrentGameData.LevelVo.HeroLoad.GetValueOrDefault(currencyId);
    }

    /// <summary>Removes the record when another place has received the goods.</summary>
    /// <returns>False if they have already been settled.</returns>
    public bool RemoveTransaction(CurrencyAmount amount)
    {
        if (!Transactions.Remove(amount.Guid))
            return false;

        gameDataController.Save();
        return true;
    }

    /// <summary>Reduces the record when another place has received a part of the goods.</summary>
    public void RemoveTransaction(CurrencyAmount amount, long part)
    {
        if (!Transactions.TryGetValue(amount.Guid, out var transaction))
            return;

        transaction.Amount -= part;
        if (transaction.Amount <= 0)
            Transactions.Remove(amount.Guid);
        gameDataController.Save();
    }

    /// <summary>
    /// Removes and returns the records of items that should have landed by now. The caller has to add them to the balance.
    /// </summary>
    public IReadOnlyList<CurrencyTransaction> SettleOverdue()
    {
        var now = timeProvider.UtcNow;
        if (now <= _nextOverdueTime)
            return [];

        CurrencyTransaction[] overdueTransactions =
            [.. Transactions.Values.Where(transaction => GetOverdueTime(transaction) < now)];
        foreach (var transaction in overdueTransactions)
            Transactions.Remove(transaction.Guid);

        _nextOverdueTime = Transactions.Values.Select(GetOverdueTime).DefaultIfEmpty(DateTime.MaxValue).Min();
        return overdueTransactions;
    }

    private void AddTransaction(CurrencyTransaction transaction)
    {
        Transactions[transaction.Guid] = transaction;

        // Saved explicitly, since on islands nothing else causes a save when the hero finds something.
        gameDataController.Save();
    }

    /// <summary>
    /// Returns the time at which the item should have landed. Records without a time limit never become overdue.
    /// </summary>
    private static DateTime GetOverdueTime(CurrencyTransaction transaction) =>
        transaction.CreatedDateTime > DateTime.MaxValue.AddSeconds(-MaxFlightSeconds)
            ? DateTime.MaxValue
            : transaction.CreatedDateTime.AddSeconds(MaxFlightSeconds);
}
