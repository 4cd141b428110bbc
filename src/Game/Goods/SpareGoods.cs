using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>What the hero can give away: all but what his task costs.</summary>
public sealed class SpareGoods(ICurrencyController currencyController, ICharactersController charactersController,
    TaskGoods taskGoods, ILocalizationSetter localizationSetter)
{
    private readonly Dictionary<ITakesGoods, TriggerZone> _zones = [];

    public void Connect(TriggerZone zone, ITakesGoods place)
    {
        _zones.Add(place, zone);
        zone.HasUseFor = () => HasFor(place);
        if (zone.CanvasTriggerZone is CanvasDelivery sign)
        {
            localizationSetter.InitLocalizable(sign.Lot);
            // Customers make room for more while he stands there: it goes on saying what he has left.
            sign.Find = () => new GoodsLot([.. place.Kinds.Select(good => new CurrencyAmount(good, Owned(place, good)))
                .Where(static good => good.Amount > 0)], place.PriceOf, isFull: !HasFor(place));
        }
    }

    public bool HasFor(ITakesGoods place) => place.Wanted.Any(wanted => Owned(place, wanted.Currency!) > 0);

    /// <summary>So much of it he would leave there.</summary>
    public long InHand(ITakesGoods place, string good) => currencyController.GetAmount(good)
        - (place.LeavesTaskGoods && !taskGoods.IsPaidAt(_zones.GetValueOrDefault(place)) ? Keeps(good) : 0);

    /// <summary>So much of it no shop gets from him.</summary>
    public long Keeps(string good) => Math.Min(currencyController.GetAmount(good), taskGoods.Kept(good));

    /// <summary>He can pay that and has still what his task costs.</summary>
    public bool CanSpare(CurrencyAmount price) =>
        currencyController.GetAmount(price.Id) - taskGoods.Kept(price.Id) >= price.Amount;

    private long Owned(ITakesGoods place, CurrencyData good) =>
        InHand(place, good.Id) + charactersController.GetStackAmount(good);
}
