using Game.Buildings;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>
/// What the hero can spare, and what of it he gives: nothing but what he presses. What buildings are made of is never sold
/// along with something else.
/// </summary>
public sealed class SpareGoods(ICurrencyController currencyController, ICharactersController charactersController,
    TaskGoods taskGoods, BuildingMaterials materials, IInputProvider input)
{
    private readonly Dictionary<ITakesGoods, TriggerZone> _zones = [];

    /// <summary>Here nothing leaves his hands without a word of his.</summary>
    public void Connect(TriggerZone zone, ITakesGoods place)
    {
        _zones.Add(place, zone);
        zone.HasUseFor = () => HasFor(place);
        if (zone.CanvasTriggerZone is not CanvasDelivery sign)
            return;
        sign.Update = () => Update(sign.Lots, place);
        sign.Press = lot =>
        {
            // Nobody asks him twice.
            (lot.IsPressed, lot.Beckons) = (true, false);
            input.Choose(zone);
        };
        input.AskAt(zone, hasNothing: () => !HasFor(place));
    }

    public bool HasFor(ITakesGoods place) => Spare(place).Any();

    /// <summary>
    /// So much of it he would leave there: never what he needs himself, nor more material than his task asks for.
    /// </summary>
    public long InHand(ITakesGoods place, string good)
    {
        var owned = currencyController.GetAmount(good);
        return place.LeavesTaskGoods && !taskGoods.IsPaidAt(_zones.GetValueOrDefault(place))
            ? Math.Clamp(owned - Math.Max(taskGoods.Kept(good), place.Leaves(good)), 0,
                materials.Contains(good) ? taskGoods.ToGive(good) ?? long.MaxValue : long.MaxValue)
            : owned;
    }

    /// <summary>So much of it may leave his hands there: what he has pressed, or anything if nothing can be pressed.</summary>
    public long Agreed(ITakesGoods place, string good) =>
        SignOf(place) is { } sign ? sign.FindPressed(good)?.Amount ?? 0 : long.MaxValue;

    /// <summary>So much of it has got there.</summary>
    public void Count(ITakesGoods place, CurrencyAmount given) =>
        SignOf(place)?.FindPressed(given.Id)?.RemoveAmount(given.Amount);

    /// <summary>So much of it no shop gets from him.</summary>
    public long Keeps(string good) => Math.Min(currencyController.GetAmount(good), taskGoods.Kept(good));

    /// <summary>He can pay that and has still what his task costs.</summary>
    public bool CanSpare(CurrencyAmount price) =>
        currencyController.GetAmount(price.Id) - taskGoods.Kept(price.Id) >= price.Amount;

    private void Update(List<GoodsLot> lots, ITakesGoods place)
    {
        var spare = Spare(place).ToList();
        foreach (var lot in lots)
        {
            // What he has agreed to goes on while he stands there: customers make room for it.
            foreach (var good in lot.Goods)
            {
                good.SetAmount(lot.IsPressed ? Math.Min(good.Amount, Owned(place, good))
                    : spare.Find(part => part.Id == good.Id)?.Amount ?? 0);
            }

            lot.IsPressed &= !lot.IsEmpty;
        }

        // All wares together are one lot, and each material is one by itself: only his task asks him to sell that.
        lots.AddRange(spare.Where(good => !lots.Exists(lot => lot.Goods.Any(part => part.Id == good.Id)))
            .GroupBy(good => place.PriceOf(good.Id) > 0 && materials.Contains(good.Id) ? good.Id : "")
            .OrderBy(static group => group.Key.Length > 0)
            .Select(group => new GoodsLot([.. group], place.PriceOf)
            {
                Beckons = group.Key.Length == 0 || taskGoods.ToGive(group.Key) > 0,
            }));
    }

    private CanvasDelivery? SignOf(ITakesGoods place) =>
        _zones.GetValueOrDefault(place)?.CanvasTriggerZone as CanvasDelivery;

    /// <summary>Workshops are offered what fits, and shops all that can be sold: for that they have customers.</summary>
    private IEnumerable<CurrencyAmount> Spare(ITakesGoods place) =>
        from wanted in place.Wanted
        let owned = Owned(place, wanted)
        let amount = place.PriceOf(wanted.Id) > 0 ? owned : Math.Min(wanted.Amount, owned)
        where amount > 0
        select new CurrencyAmount(wanted.Currency, amount);

    private long Owned(ITakesGoods place, CurrencyAmount good) =>
        InHand(place, good.Id) + charactersController.GetStackAmount(good.Currency!);
}
