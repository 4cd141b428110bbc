using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Harvest;
using Game.Tables;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

/// <param name="Worth">Value in coins.</param>
public sealed record Errand(string Why, TriggerZone Zone, double Worth);

/// <summary>
/// Knows the goods on the home island and the shops that want them, and finds the errand that brings the most coins.
/// </summary>
public sealed class Trade(HomePlayer player)
{
    /// <summary>Smaller piles aren't worth the walk.</summary>
    public const int WorthTheWay = 5;

    /// <summary>This amount of a good is enough for the next customers.</summary>
    public const int Plenty = 8;

    /// <summary>Distance that the hero could have walked while he stands at a pile, in world units.</summary>
    private const float StopDistance = 15;

    /// <summary>
    /// Returns the best errand: collecting coins, serving customers, delivering goods, or collecting goods for the shops.
    /// </summary>
    /// <param name="kept">A good that he needs himself, so no shop may get it.</param>
    public Errand? BestErrand(string? kept)
    {
        var here = player.Hero.Transform.Position;
        var shops = Shops()
            .Where(shop => kept is null || player[kept] == 0 || shop.Stock.SpaceLeft.All(space => space.Id != kept))
            .ToArray();
        return Takings().Concat(Services()).Concat(Deliveries(shops)).Concat(Supplies(shops))
            .MaxBy(errand => errand.Worth / (Vector3.Distance(here, errand.Zone.Transform.Position) + StopDistance));
    }

    /// <summary>Returns the good that the shops need most and that can be harvested.</summary>
    public CurrencyAmount? BestHarvest() => Shops().SelectMany(static shop => shop.Stock.SpaceLeft)
        .Where(space => space.Amount > Plenty && Grows(space.Id)).MaxBy(space => space.Amount * PriceOf(space.Id));

    public bool Grows(string currency) => player.All<InteractiveObject>().Exists(thing =>
        thing is { CanCollect: true, Object.IsActiveInHierarchy: true } && thing.CollectedCurrency?.Id == currency);

    public OcCollectionZone? Pile(string currency) => Piles(currency).MaxBy(AmountOf);

    public static long AmountOf(OcCollectionZone pile) =>
        pile.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    /// <summary>Returns the level of the building, or 0 while it can't be used.</summary>
    public static int LevelOf(SceneComponent part) =>
        part.Object.GetInParents<BuildingView>() is { HasUpgradeProcess: false } building ? building.Level : 0;

    /// <summary>Coins can wait as long as there is space for more, so full piles come first.</summary>
    private IEnumerable<Errand> Takings() =>
        from pile in Piles("RegularCoins")
        let amount = AmountOf(pile)
        select new Errand("collects RegularCoins", pile.CollectTriggerZone!,
            amount * (double)amount / pile.MaxResourceAmount(LevelOf(pile)));

    /// <summary>Customers at a stall without a seller wait for the hero.</summary>
    private IEnumerable<Errand> Services() =>
        from stall in player.All<OcTradeTent>()
        where stall.Object.IsActiveInHierarchy && LevelOf(stall) > 0 && !stall.HasSeller && stall.Stock.Sum > 0
        select new Errand("serves", stall.CollectionZone!.CollectTriggerZone!,
            stall.Stock.Goods.Sum(good => good.AccumulatedProgressAmount * PriceOf(good.CurrencyId)));

    private IEnumerable<Errand> Deliveries(IEnumerable<ICurrencyGroupDataProvider> shops) =>
        from shop in shops
        let worth = shop.Stock.SpaceLeft.Sum(space =>
            Need(shop, space) * Math.Min(InHand(space.Id), space.Amount) * PriceOf(space.Id))
        where worth > WorthTheWay
        select new Errand("sells", shop.CollectTriggerZone!, worth);

    private IEnumerable<Errand> Supplies(IEnumerable<ICurrencyGroupDataProvider> shops) =>
        from shop in shops
        from space in shop.Stock.SpaceLeft
        where InHand(space.Id) < space.Amount
        from pile in Piles(space.Id)
        let amount = Math.Min(AmountOf(pile), space.Amount - InHand(space.Id))
        select new Errand($"collects {space.Id}", pile.CollectTriggerZone!,
            Need(shop, space) * amount * PriceOf(space.Id) / 2);

    /// <summary>Full shelves don't sell faster.</summary>
    private static double Need(ICurrencyGroupDataProvider shop, CurrencyAmount space) =>
        space.Amount / (double)Math.Max(1, space.Amount + shop.Stock[space.Id].AccumulatedProgressAmount);

    private IEnumerable<ICurrencyGroupDataProvider> Shops() => player.All<ObjectComponent>()
        .Where(static part => part is ICurrencyGroupDataProvider && part.Object.IsActiveInHierarchy && LevelOf(part) > 0)
        .Cast<ICurrencyGroupDataProvider>();

    private IEnumerable<OcCollectionZone> Piles(string currency) => player.All<OcCollectionZone>().Where(pile =>
        pile.Object.IsActiveInHierarchy && LevelOf(pile) > 0 && AmountOf(pile) > WorthTheWay
        && pile.StockZone!.StockFormation!.LootAnimations.Any(piece => piece.CurrencyAmount?.Id == currency));

    /// <summary>
    /// Returns the amount that the hero can sell: without goods left on the shore, and without those that his mission needs.
    /// </summary>
    private long InHand(string good) =>
        player.GetService<ICurrencyController>().GetAmount(good) - player.GetService<GoodsForTask>().GetRequired(good)
        + player.Hero.GetLootAnimationsFromStackByCurrencyId(good).Sum(static item => item.CurrencyAmount?.Amount ?? 0);

    private long PriceOf(string good) => player.GetService<ICurrencyController>().GetAmountWithUpgrade(good);
}
