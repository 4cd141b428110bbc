using Game.World;

namespace Game.Goods;

/// <summary>What the player's task still costs. Shops and workshops take it as they take everything, but nobody advises him to sell it.</summary>
public sealed class TaskGoods
{
    private IReadOnlyList<CurrencyAmount> _price = [];
    private TriggerZone? _zone;

    /// <param name="zone">Where it is to be paid, if that is at a building.</param>
    public void Keep(IReadOnlyList<CurrencyAmount> price, TriggerZone? zone = null) => (_price, _zone) = (price, zone);

    public bool IsPaidAt(TriggerZone? zone) => zone is not null && zone == _zone;

    public long Kept(string good) => _price.Where(part => part.Id == good).Sum(static part => part.Amount);
}
