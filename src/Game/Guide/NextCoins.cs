using Engine.Scenes;
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Tables;
using Game.Trade;
using Game.Workshops;

namespace Game.Guide;

/// <summary>
/// Where the player gets his next coins: of money that lies there, goods in his hands and goods on piles, whatever brings
/// most. Stalls that have plenty of something hardly earn more by getting more of it.
/// </summary>
public sealed class NextCoins(IBuildingsProvider buildingsProvider, ICurrencyController currencyController, PiledGoods piles,
    TaskGoods taskGoods)
{
    /// <summary>Goods that still have to be sold, or fetched and sold: coins that lie there are his at once.</summary>
    private const double ToSell = 0.25, ToFetch = 0.1;

    /// <summary>Goods that nobody sells unless he serves: he only has to stand there.</summary>
    private const double ToServe = 0.5;

    /// <summary>What he harvests before he looks for something else.</summary>
    private const int Handful = 5;

    /// <param name="findGood">Where a good comes from that can be sold and that the player hasn't got.</param>
    /// <returns>Null before there is a stall.</returns>
    public Transform? Find(Func<string, Transform?> findGood)
    {
        using var lease = buildingsProvider.GetCollectionZones(out var buildings);
        var stalls = buildings.Where(static building => building is { HasTradeTent: true, BuildingView.BuildingView.Level: > 0 })
            .Select(static building => building.TradeTent.Data).ToArray();
        var money = piles.FindMost(GameData.REGULAR_COINS);
        return stalls.Where(static stall => stall.IsAtWork()).SelectMany(stall => Sales(stall, findGood))
                .Append(new Errand(money.Place, money.Amount))
                .Where(static errand => errand is { Place: not null, Worth: > 0 })
                .MaxBy(static errand => errand.Worth)?.Place
            ?? stalls.FirstOrDefault()?.CollectionZone?.CollectTriggerZone?.Transform;
    }

    private IEnumerable<Errand> Sales(OcTradeTent stall, Func<string, Transform?> findGood)
    {
        var inHand = 0.0;
        foreach (var room in stall.Stock.Room)
        {
            var held = Math.Clamp(currencyController.GetAmount(room.Id) - taskGoods.Kept(room.Id), 0, room.Amount);
            inHand += WorthOf(stall, room, held);
            var pile = piles.FindMost(room.Id);
            yield return new Errand(pile.Place, ToFetch * WorthOf(stall, room, Math.Min(pile.Amount, room.Amount - held)));
            if (held == 0 && pile.Amount == 0 && stall.Stock[room.Id].AccumulatedProgressAmount == 0)
                yield return new Errand(findGood(room.Id), ToFetch * WorthOf(stall, room, Handful));
        }

        yield return new Errand(stall.CollectTriggerZone?.Transform, ToSell * inHand);
        if (!stall.HasSeller)
            yield return new Errand(stall.CollectionZone?.CollectTriggerZone?.Transform, ToServe * WorthOf(stall.Stock));
    }

    private long WorthOf(Stock stock) => stock.Goods.Sum(good =>
        good.AccumulatedProgressAmount * currencyController.GetAmountWithUpgrade(good.CurrencyId));

    private double WorthOf(OcTradeTent stall, CurrencyAmount room, long amount) =>
        amount * currencyController.GetAmountWithUpgrade(room.Id)
        * (double)room.Amount / (room.Amount + stall.Stock[room.Id].AccumulatedProgressAmount);

    /// <param name="Worth">In coins.</param>
    private sealed record Errand(Transform? Place, double Worth);
}
