using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Harvest;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Play;

/// <param name="Worth">In coins.</param>
public sealed record Errand(string Why, TriggerZone Zone, double Worth);

/// <summary>Knows what lies on the holm, which shop wants it, and which way brings most coins.</summary>
public sealed class Trade(HomePlayer player)
{
    /// <summary>Piles below that aren't worth the way.</summary>
    public const int WorthTheWay = 5;

    /// <summary>So much of a kind is enough for the next customers.</summary>
    public const int Plenty = 8;

    /// <summary>Metres he could have gone while he stands at a pile.</summary>
    private const float Stop = 15;

    /// <summary>Money that lies there, goods for the shops, or a pile of them.</summary>
    /// <param name="kept">What he collects for something else: no shop may take it from him.</param>
    public Errand? BestErrand(string? kept)
    {
        var here = player.Hero.Transform.Position;
        var shops = Shops()
            .Where(shop => kept is null || player[kept] == 0 || shop.Stock.Room.All(room => room.Id != kept)).ToArray();
        return Takings().Concat(Services()).Concat(Deliveries(shops)).Concat(Supplies(shops))
            .MaxBy(errand => errand.Worth / (Vector3.Distance(here, errand.Zone.Transform.Position) + Stop));
    }

    /// <summary>What the shops lack most, and he can harvest.</summary>
    public CurrencyAmount? BestHarvest() => Shops().SelectMany(static shop => shop.Stock.Room)
        .Where(room => room.Amount > Plenty && Grows(room.Id)).MaxBy(room => room.Amount * PriceOf(room.Id));

    public bool Grows(string currency) => player.All<InteractiveObject>().Exists(thing =>
        thing is { CanCollect: true, Object.IsActiveInHierarchy: true } && thing.CollectedCurrency?.Id == currency);

    public OcCollectionZone? Pile(string currency) => Piles(currency).MaxBy(AmountOf);

    public static long AmountOf(OcCollectionZone pile) =>
        pile.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0;

    /// <summary>0 as long as nothing can be done there.</summary>
    public static int LevelOf(SceneComponent part) =>
        part.Object.GetInParents<BuildingView>() is { HasUpgradeProcess: false } building ? building.Level : 0;

    /// <summary>Money isn't lost while there is room for more.</summary>
    private IEnumerable<Errand> Takings() =>
        from pile in Piles("RegularCoins")
        let amount = AmountOf(pile)
        select new Errand("collects RegularCoins", pile.CollectTriggerZone!,
            amount * (double)amount / pile.MaxResourceAmount(LevelOf(pile)));

    /// <summary>Where nobody else serves, customers wait for him.</summary>
    private IEnumerable<Errand> Services() =>
        from stall in player.All<OcTradeTent>()
        where stall.Object.IsActiveInHierarchy && LevelOf(stall) > 0 && !stall.HasSeller && stall.Stock.Sum > 0
        select new Errand("serves", stall.CollectionZone!.CollectTriggerZone!,
            stall.Stock.Goods.Sum(good => good.AccumulatedProgressAmount * PriceOf(good.CurrencyId)));

    private IEnumerable<Errand> Deliveries(IEnumerable<ICurrencyGroupDataProvider> shops) =>
        from shop in shops
        let worth = shop.Stock.Room.Sum(room => Need(shop, room) * Math.Min(InHand(room.Id), room.Amount) * PriceOf(room.Id))
        where worth > WorthTheWay
        select new Errand("sells", shop.CollectTriggerZone!, worth);

    private IEnumerable<Errand> Supplies(IEnumerable<ICurrencyGroupDataProvider> shops) =>
        from shop in shops
        from room in shop.Stock.Room
        where InHand(room.Id) < room.Amount
        from pile in Piles(room.Id)
        let amount = Math.Min(AmountOf(pile), room.Amount - InHand(room.Id))
        select new Errand($"collects {room.Id}", pile.CollectTriggerZone!,
            Need(shop, room) * amount * PriceOf(room.Id) / 2);

    /// <summary>Full shelves sell no faster.</summary>
    private static double Need(ICurrencyGroupDataProvider shop, CurrencyAmount room) =>
        room.Amount / (double)Math.Max(1, room.Amount + shop.Stock[room.Id].AccumulatedProgressAmount);

    private IEnumerable<ICurrencyGroupDataProvider> Shops() => player.All<ObjectComponent>()
        .Where(static part => part is ICurrencyGroupDataProvider && part.Object.IsActiveInHierarchy && LevelOf(part) > 0)
        .Cast<ICurrencyGroupDataProvider>();

    private IEnumerable<OcCollectionZone> Piles(string currency) => player.All<OcCollectionZone>().Where(pile =>
        pile.Object.IsActiveInHierarchy && LevelOf(pile) > 0 && AmountOf(pile) > WorthTheWay
        && pile.StockZone!.StockFormation!.LootAnimations.Any(piece => piece.CurrencyAmount?.Id == currency));

    /// <summary>What he has left ashore is his, but no shop gets it from him. What his task costs he doesn't want to sell.</summary>
    private long InHand(string good) => player.Ask<ICurrencyController>().GetAmount(good) - player.Ask<TaskGoods>().Kept(good)
        + player.Hero.GetLootAnimationsFromStackByCurrencyId(good).Sum(static item => item.CurrencyAmount?.Amount ?? 0);

    private long PriceOf(string good) => player.Ask<ICurrencyController>().GetAmountWithUpgrade(good);
}
