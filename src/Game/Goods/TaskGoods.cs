using Game.World;

namespace Game.Goods;

/// <summary>What the player's task still costs. Wherever else he brings his goods, he keeps that much.</summary>
public sealed class TaskGoods
{
    private IReadOnlyList<CurrencyAmount> _price = [];
    private TriggerZone? _zone;
    private (string Good, Func<long> Left)? _sale;

    /// <summary>So much of a good the next task will cost. He keeps that while his own costs nothing.</summary>
    public Func<string, long> Later { get; set; } = static _ => 0;

    /// <param name="zone">Where it is to be paid, if that is at a building.</param>
    public void Keep(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null) =>
        (_price, _zone, _sale) = (price, zone, null);

    /// <summary>His task is to give so much of a good away.</summary>
    public void Give(string good, Func<long> left) => _sale = (good, left);

    /// <summary>Null unless his task is to give some of it away.</summary>
    public long? ToGive(string good) => _sale is { } sale && sale.Good == good ? sale.Left() : null;

    public bool IsPaidAt(TriggerZone? zone) => zone is not null && zone == _zone;

    public long Kept(string good) =>
        _price.Count > 0 ? _price.Where(part => part.Id == good).Sum(static part => part.Amount) : Later(good);
}
