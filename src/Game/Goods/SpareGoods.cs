using Engine.Loop;
using Engine.Scenes;
using Game.Buildings;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>
/// What the hero can spare, and what of it he gives. Unasked that is only what his task wants at the place; all else he has
/// to press, and what buildings are made of is never sold along with something else.
/// </summary>
public sealed class SpareGoods(ICurrencyController currencyController, ICharactersController charactersController,
    TaskGoods taskGoods, BuildingMaterials materials, IInputProvider input, GameLoop loop)
{
    /// <summary>Seconds in which all that he has pressed gets there.</summary>
    private const float Delivery = 4;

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
            (lot.IsPressed, lot.Beckons) = (true, false);
            loop.Timers.After(Delivery, () => lot.IsPressed = false).EndWith(zone);
            input.Choose(zone);
        };
        // Who has nothing to give needn't say so.
        input.AskAt(zone, () => !HasFor(place) || Spare(place).Any(good => IsAsked(place, good.Id)));
    }

    public bool HasFor(ITakesGoods place) => Spare(place).Any();

    /// <summary>So much of it he would leave there: never what he needs himself, nor more than his task asks for.</summary>
    public long InHand(ITakesGoods place, string good)
    {
        var owned = currencyController.GetAmount(good);
        return place.LeavesTaskGoods && !taskGoods.IsPaidAt(_zones.GetValueOrDefault(place))
            ? Math.Clamp(owned - Math.Max(taskGoods.Kept(good), place.Leaves(good)), 0, taskGoods.ToGive(good) ?? long.MaxValue)
            : owned;
    }

    /// <summary>
    /// So much of it may leave his hands there: what he has pressed, or anything if his task asks for it or nothing can be
    /// pressed.
    /// </summary>
    public long Agreed(ITakesGoods place, string good) => SignOf(place) is { } sign && !IsAsked(place, good)
        ? sign.FindPressed(good)?.Amount ?? 0 : long.MaxValue;

    /// <summary>So much of it has got there.</summary>
    public void Count(ITakesGoods place, CurrencyAmount given) =>
        SignOf(place)?.FindPressed(given.Id)?.RemoveAmount(given.Amount);

    /// <summary>So much of it no shop gets from him.</summary>
    public long Keeps(string good) => Math.Min(currencyController.GetAmount(good), taskGoods.Kept(good));

    private void Update(List<GoodsLot> lots, ITakesGoods place)
    {
        var spare = Spare(place).Where(good => !IsAsked(place, good.Id)).ToList();
        foreach (var lot in lots)
        {
            foreach (var good in lot.Goods)
            {
                var amount = spare.Find(part => part.Id == good.Id)?.Amount ?? 0;
                good.SetAmount(lot.IsPressed ? Math.Min(good.Amount, amount) : amount);
            }
        }

        // All wares together are one lot, and each material is one by itself: nobody asks him to sell that.
        lots.AddRange(spare.Where(good => !lots.Exists(lot => lot.Goods.Any(part => part.Id == good.Id)))
            .GroupBy(good => place.PriceOf(good.Id) > 0 && materials.Contains(good.Id) ? good.Id : "")
            .OrderBy(static group => group.Key.Length > 0)
            .Select(group => new GoodsLot([.. group], place.PriceOf) { Beckons = group.Key.Length == 0 }));
    }

    private CanvasDelivery? SignOf(ITakesGoods place) =>
        _zones.GetValueOrDefault(place)?.CanvasTriggerZone as CanvasDelivery;

    private bool IsAsked(ITakesGoods place, string good) =>
        taskGoods.ToGive(good) > 0 || taskGoods.IsPaidAt(_zones.GetValueOrDefault(place));

    private IEnumerable<CurrencyAmount> Spare(ITakesGoods place) =>
        from wanted in place.Wanted
        let amount = Math.Min(wanted.Amount,
            InHand(place, wanted.Id) + charactersController.GetStackAmount(wanted.Currency!))
        where amount > 0
        select new CurrencyAmount(wanted.Currency, amount);
}
