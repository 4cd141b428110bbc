using Game.World;

namespace Game.Goods;

/// <summary>What the player's task still costs. Wherever else he brings his goods, he keeps that much.</summary>
public sealed class TaskGoods
{
    private IReadOnlyList<CurrencyAmount> _price = [];
    private TriggerZone? _zone;

    /// <param name="zone">Where it is to be paid, if that is at a building.</param>
    public void Keep(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null) => (_price, _zone) = (price, zone);

    /// <param name="zone">What is paid here.</param>
    public long KeptFrom(TriggerZone? zone, string good) =>
        zone is not null && zone == _zone ? 0 : _price.Where(part => part.Id == good).Sum(static part => part.Amount);
}
