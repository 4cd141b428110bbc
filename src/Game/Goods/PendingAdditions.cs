using Game.Saves;
using Game.World;

namespace Game.Goods;

/// <summary>
/// What is still on its way to its counter belongs to the player already: it is noted in the saved game, and whoever
/// comes first, the item that lands or the clock, counts it.
/// </summary>
internal sealed class PendingAdditions(ITimeProvider timeProvider, IGameDataController gameDataController)
{
    private const double LongestFlight = 5;

    private Dictionary<string, CurrencyTransaction> Noted =>
        gameDataController.CurrentGameData.CurrenciesAddTransaction;

    /// <summary>What an earlier level has left behind lands no more: it counts at once.</summary>
    public void Load()
    {
        foreach (var noted in Noted.Values)
            noted.CreatedDateTime = DateTime.MinValue;
    }

    /// <param name="isWaiting">
    /// It lies on the ground or on a screen: in this level no clock counts it before the player takes it.
    /// </param>
    public void Note(CurrencyAmount amount, bool isWaiting = false)
    {
        var noted = Noted[amount.Guid] = new CurrencyTransaction(amount.Id, amount.Amount, amount.Guid);
        if (isWaiting)
            noted.CreatedDateTime = DateTime.MaxValue;
    }

    /// <summary>True for the first who asks.</summary>
    public bool Settle(CurrencyAmount amount) => Noted.Remove(amount.Guid);

    /// <summary>Whatever should have landed long ago, and is counted herewith.</summary>
    public IReadOnlyList<CurrencyTransaction> SettleOverdue() => Noted.Count == 0 ? [] : Settle(timeProvider.UtcNow);

    private CurrencyTransaction[] Settle(DateTime now)
    {
        CurrencyTransaction[] overdue =
            [.. Noted.Values.Where(noted => (now - noted.CreatedDateTime).TotalSeconds > LongestFlight)];
        foreach (var noted in overdue)
            Noted.Remove(noted.Guid);
        return overdue;
    }
}
