using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>What the hero can give away: all but what his task costs.</summary>
public sealed class SpareGoods(ICurrencyController currencyController, ICharactersController charactersController,
    TaskGoods taskGoods)
{
    private readonly Dictionary<ITakesGoods, TriggerZone> _zones = [];

    public void Connect(TriggerZone zone, ITakesGoods place)
    {
        _zones.Add(place, zone);
        zone.HasUseFor = () => HasFor(place);
        if (zone.CanvasTriggerZone is CanvasDelivery sign)
            sign.Find = () => new GoodsLot([.. Spare(place)], place.PriceOf);
    }

    public bool HasFor(ITakesGoods place) => Spare(place).Any();

    /// <summary>So much of it he would leave there.</summary>
    public long InHand(ITakesGoods place, string good) => currencyController.GetAmount(good)
        - (place.LeavesTaskGoods && !taskGoods.IsPaidAt(_zones.GetValueOrDefault(place)) ? Keeps(good) : 0);

    /// <summary>So much of it no shop gets from him.</summary>
    public long Keeps(string good) => Math.Min(currencyController.GetAmount(good), taskGoods.Kept(good));

    /// <summary>He can pay that and has still what his task costs.</summary>
    public bool CanSpare(CurrencyAmount price) =>
        currencyController.GetAmount(price.Id) - taskGoods.Kept(price.Id) >= price.Amount;

    /// <summary>Workshops get what fits, and shops in time all that can be sold: for that they have customers.</summary>
    private IEnumerable<CurrencyAmount> Spare(ITakesGoods place) =>
        from wanted in place.Wanted
        let owned = InHand(place, wanted.Id) + charactersController.GetStackAmount(wanted.Currency!)
        let amount = place.PriceOf(wanted.Id) > 0 ? owned : Math.Min(wanted.Amount, owned)
        where amount > 0
        select new CurrencyAmount(wanted.Currency, amount);
}
