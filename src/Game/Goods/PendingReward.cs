using Game.Tables;

namespace Game.Goods;

/// <summary>
/// A reward that has been saved, but not shown yet. The counter changes after a screen has played the animation. Only game
/// rules create such rewards, in the same frame in which they mark them as given.
/// </summary>
public sealed class PendingReward
{
    internal PendingReward(CurrencyAmount goods) => Goods = goods;

    public CurrencyAmount Goods { get; }
}
