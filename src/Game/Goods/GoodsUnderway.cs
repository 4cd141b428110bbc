using Game.Saves;
using Game.World;

namespace Game.Goods;

/// <summary>
/// The player's goods between two places: in the air, on the ground, with a porter, with a customer who still has to pay.
/// Whoever takes goods out of a purse, pile or shelf notes them here; whoever receives them settles the note in the same
/// step. So the saved game has everything once at any moment. What is still noted when a level ends comes into the purse
/// with the next one.
/// </summary>
public sealed class GoodsUnderway(ITimeProvider timeProvider, IGameDataController gameDataController)
{
    private const double LongestFlight = 5;

    /// <summary>PERF: asked in every frame, while a porter's load may be noted for minutes.</summary>
    private DateTime _nextOverdue = DateTime.MaxValue;

    private Dictionary<string, CurrencyTransaction> Noted =>
        gameDataController.CurrentGameData.CurrenciesAddTransaction;

    /// <summary>What an earlier level has left behind lands no more: it is overdue.</summary>
    public void Load()
    {
        foreach (var noted in Noted.Values)
            noted.CreatedDateTime = DateTime.MinValue;
        _nextOverdue = DateTime.MinValue;
    }

    /// <summary>From now on they are here, until somebody settles them.</summary>
    public void Note(CurrencyAmount amount) =>
        Note(new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid) { CreatedDateTime = DateTime.MaxValue });

    /// <summary>They fly to the purse: whoever comes first, the item that lands or the clock, counts them.</summary>
    public void NoteFlight(CurrencyAmount amount)
    {
        var noted = new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid);
        Note(noted);
        if (noted.CreatedDateTime.AddSeconds(LongestFlight) is var latest && latest < _nextOverdue)
            _nextOverdue = latest;
    }

    /// <summary>Another place has them from now on.</summary>
    /// <returns>False if they weren't here: somebody else was first.</returns>
    public bool Settle(CurrencyAmount amount)
    {
        if (!Noted.Remove(amount.Guid))
            return false;
        gameDataController.Save();
        return true;
    }

    /// <summary>Another place has so many of them from now on.</summary>
    public void Settle(CurrencyAmount amount, long part)
    {
        if (!Noted.TryGetValue(amount.Guid, out var noted))
            return;
        if ((noted.Amount -= part) <= 0)
            Noted.Remove(amount.Guid);
        gameDataController.Save();
    }

    /// <summary>Whatever should have landed in the purse long ago, and is counted herewith.</summary>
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

    private void Note(CurrencyTransaction transaction)
    {
        Noted[transaction.Guid] = transaction;
        // Loot on an island changes nothing else that would be saved.
        gameDataController.Save();
    }

    private static DateTime LatestLanding(CurrencyTransaction noted) =>
        noted.CreatedDateTime > DateTime.MaxValue.AddSeconds(-LongestFlight)
            ? DateTime.MaxValue
            : noted.CreatedDateTime.AddSeconds(LongestFlight);
}
