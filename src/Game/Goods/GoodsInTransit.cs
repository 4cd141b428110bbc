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

    /// <summary>PERF: avoids checking all records in every frame.</summary>
    private DateTime _nextOverdue = DateTime.MaxValue;

    private Dictionary<string, CurrencyTransaction> Noted =>
        gameDataController.CurrentGameData.CurrenciesAddTransaction;

    /// <summary>Marks the records of earlier levels as overdue, since their items no longer exist.</summary>
    public void Load()
    {
        foreach (var noted in Noted.Values)
            noted.CreatedDateTime = DateTime.MinValue;
    }

    /// <summary>Lets <see cref="SettleOverdue"/> return the records of earlier levels.</summary>
    public void StartLevel() => _nextOverdue = DateTime.MinValue;

    /// <summary>Records goods without a time limit.</summary>
    public void AddTransaction(CurrencyAmount amount) =>
        AddTransaction(new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid) { CreatedDateTime = DateTime.MaxValue });

    /// <summary>
    /// Records goods that fly to the balance. They are added when the item lands, or after a time limit if it doesn't.
    /// </summary>
    public void NoteFlight(CurrencyAmount amount)
    {
        var noted = new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid);
        AddTransaction(noted);
        if (noted.CreatedDateTime.AddSeconds(MaxFlightSeconds) is var latest && latest < _nextOverdue)
            _nextOverdue = latest;
    }

    /// <summary>Counts what <see cref="NoteFlight"/> has recorded, and what the hero carries on his back.</summary>
    public long CountOnTheWay(string currency) => Noted.Values
        .Where(noted => noted.Id == currency && noted.CreatedDateTime < DateTime.MaxValue).Sum(static noted => noted.Amount)
        + gameDataController.CurrentGameData.LevelVo.HeroLoad.GetValueOrDefault(currency);

    /// <summary>Removes the record when another place has received the goods.</summary>
    /// <returns>False if they have already been settled.</returns>
    public bool RemoveTransaction(CurrencyAmount amount)
    {
        if (!Noted.Remove(amount.Guid))
            return false;

        gameDataController.Save();
        return true;
    }

    /// <summary>Reduces the record when another place has received a part of the goods.</summary>
    public void RemoveTransaction(CurrencyAmount amount, long part)
    {
        if (!Noted.TryGetValue(amount.Guid, out var noted))
            return;

        if ((noted.Amount -= part) <= 0)
            Noted.Remove(amount.Guid);
        gameDataController.Save();
    }

    /// <summary>
    /// Removes and returns the records of items that should have landed by now. The caller has to add them to the balance.
    /// </summary>
    public IReadOnlyList<CurrencyTransaction> SettleOverdue()
    {
        var now = timeProvider.UtcNow;
        if (now <= _nextOverdue)
            return [];

        CurrencyTransaction[] overdue = [.. Noted.Values.Where(noted => LatestLanding(noted) < now)];
        foreach (var noted in overdue)
            Noted.Remove(noted.Guid);
        _nextOverdue = Noted.Values.Select(LatestLanding).DefaultIfEmpty(DateTime.MaxValue).Min();
        return overdue;
    }

    private void AddTransaction(CurrencyTransaction transaction)
    {
        Noted[transaction.Guid] = transaction;

        // Saved explicitly, since on islands nothing else causes a save when the hero finds something.
        gameDataController.Save();
    }

    private static DateTime LatestLanding(CurrencyTransaction noted) =>
        noted.CreatedDateTime > DateTime.MaxValue.AddSeconds(-MaxFlightSeconds)
            ? DateTime.MaxValue
            : noted.CreatedDateTime.AddSeconds(MaxFlightSeconds);
}
