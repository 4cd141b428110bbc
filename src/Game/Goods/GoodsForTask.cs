using Game.Tables;
using Game.World;

namespace Game.Goods;

/// <summary>
/// The goods that the player's current task still requires, and those that he still has to pay for the next ones. He can
/// sell them nevertheless, but only after all others, and no hint suggests it.
/// </summary>
public sealed class GoodsForTask(Clock clock)
{
    private IReadOnlyList<CurrencyAmount> _price = [];
    private IReadOnlyList<TriggerZone?> _zones = [];
    private IReadOnlyList<CurrencyAmount> _nextPrices = [];
    private long _nextPricesFrame = -1;

    /// <summary>Returns what is still to be paid for the next tasks.</summary>
    public Func<IEnumerable<CurrencyAmount>> GetNextPrices { get; set; } = static () => [];

    /// <param name="zones">The zones in which the price is paid, or in which some of its goods are made from others.</param>
    public void SetRequired(IReadOnlyList<CurrencyAmount> price, params IReadOnlyList<TriggerZone?> zones)
    {
        _price = price;
        _zones = zones;
    }

    /// <summary>Whether the current task requires that the player delivers goods in this zone.</summary>
    public bool IsNeededAt(TriggerZone? zone) => zone is not null && _zones.Contains(zone);

    /// <summary>Returns the amount that the current task and the next ones still require.</summary>
    /// <remarks>PERF: the sign of a shop calls this several times in each frame for each kind of goods.</remarks>
    public long GetRequired(string currencyId)
    {
        if (_nextPricesFrame != clock.Frame)
        {
            _nextPrices = [.. GetNextPrices()];
            _nextPricesFrame = clock.Frame;
        }

        return _price.Concat(_nextPrices).Where(part => part.Id == currencyId).Sum(static part => part.Amount);
    }
}
