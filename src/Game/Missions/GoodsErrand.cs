using Game.Goods;
using Game.Guide;
using Game.Tables;

namespace Game.Missions;

/// <summary>
/// Decides whether the player should fetch goods for a mission or deliver them. He fetches them until he has enough to bring,
/// and delivers until he has none left. Otherwise, the arrow would turn round on the way.
/// </summary>
internal sealed class GoodsErrand(ICurrencyController currencyController, GoodsSearch goodsSearch)
{
    private Step _step;

    private enum Step
    {
        None,
        Fetch,
        Deliver,
    }

    public bool IsFetching => _step == Step.Fetch;

    /// <summary>
    /// Returns where the player gets goods to deliver. Null as soon as he has enough to bring, unless his piles have all the
    /// rest: with that, he doesn't have to come back for it.
    /// </summary>
    /// <param name="needsAll">Whether he should bring everything at once, instead of being sent back for the rest.</param>
    /// <param name="currentTarget">Where the player is going now.</param>
    public Transform? FindGoodsToFetch(IEnumerable<CurrencyAmount> needed, bool needsAll, Transform? currentTarget)
    {
        var missingGoods = needed.Where(IsMissing).ToArray();
        var pile = _step == Step.Deliver ? null : FindPileWithRest(missingGoods, currentTarget);
        var hasEnough = missingGoods.Length == 0 || (!needsAll && Array.Exists(missingGoods, HasLoad));

        _step = pile is null && hasEnough ? Step.Deliver : Step.Fetch;
        if (_step == Step.Deliver)
            return null;

        // Prices list coins before goods, so the last entry leads to the goods first.
        return pile ?? goodsSearch.FindNextStep(missingGoods[^1], currentTarget);

        bool IsMissing(CurrencyAmount good) =>
            good.Amount > 0 && (!needsAll || currencyController.GetAmountWithFlying(good.Id) < good.Amount);
    }

    /// <summary>
    /// Returns a pile of one of these goods if the piles together contain all that the player lacks of it, or null. The pile
    /// to which he is going comes first.
    /// </summary>
    private Transform? FindPileWithRest(CurrencyAmount[] missingGoods, Transform? currentTarget) => missingGoods
        .Select(good => goodsSearch.FindPileWithRest(good, currentTarget)).OfType<Transform>()
        .OrderByDescending(pile => pile == currentTarget).FirstOrDefault();

    /// <summary>
    /// Whether the player has enough of a good to bring it: a full load while he fetches it, and anything at all while he
    /// delivers it.
    /// </summary>
    private bool HasLoad(CurrencyAmount good)
    {
        var load = _step == Step.Fetch ? GoodsSearch.GetLoad(good.Amount) : 1;
        return currencyController.GetAmountWithFlying(good.Id) >= load;
    }
}
