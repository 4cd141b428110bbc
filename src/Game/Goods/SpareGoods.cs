using Engine.Loop;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <summary>
/// What the hero can spare, and what of it he gives. Unasked that is only what his task wants at the place; all else he has
/// to press, and what buildings are made of is never sold along with something else.
/// </summary>
public sealed class SpareGoods(ICurrencyController currencyController, ICharactersController charactersController,
    TaskGoods taskGoods, BuildingMaterials materials, IInputProvider input, GameData gameData, Clock clock)
{
    /// <summary>Seconds in which what he has pressed stays in sight: a double click means one thing.</summary>
    private const double Afterwards = 1.5;

    private readonly Dictionary<ITakesGoods, TriggerZone> _zones = [];

    /// <summary>
    /// What he has pressed where he stands, and how much of it he keeps: later there may be room for more than he has agreed to.
    /// </summary>
    private readonly Dictionary<string, long> _pressed = [];
    private double _pressedAt;

    /// <summary>Here nothing leaves his hands without a word of his.</summary>
    public void Connect(TriggerZone zone, ITakesGoods place)
    {
        _zones.Add(place, zone);
        zone.HasUseFor = () => HasFor(place);
        if (zone.CanvasTriggerZone is not CanvasDelivery sign)
            return;
        (sign.Find, sign.Press) = (() => Lots(place), lot => Press(zone, lot));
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

    /// <summary>So much of it he gives there: all that he can spare, or what he has agreed to.</summary>
    public long Given(ITakesGoods place, string good) => HasSign(place) && !IsAsked(place, good)
        ? Math.Min(InHand(place, good), Agreed(good)) : InHand(place, good);

    /// <summary>So much of it no shop gets from him.</summary>
    public long Keeps(string good) => Math.Min(currencyController.GetAmount(good), taskGoods.Kept(good));

    /// <summary>Where nothing can be pressed it is enough to stand there.</summary>
    public bool IsGiven(ITakesGoods place, string good) =>
        !HasSign(place) || IsAsked(place, good) || (IsPressed(_zones[place], good) && Agreed(good) > 0);

    /// <summary>All wares together are the last one.</summary>
    private List<GoodsLot> Lots(ITakesGoods place)
    {
        var (zone, isJustPressed) = (_zones[place], clock.UnscaledTime - _pressedAt < Afterwards);
        var spare = Spare(place)
            .Where(good => !IsAsked(place, good.Id) && (isJustPressed || !IsGiven(place, good.Id)))
            .ToLookup(good => place.PriceOf(good.Id) > 0 && materials.Contains(good.Id));
        var lots = spare[true].Select(material => Lot([material], isMaterial: true)).ToList();
        if (spare[false].ToList() is { Count: > 0 } wares)
            lots.Add(Lot(wares, isMaterial: false));
        return lots;

        GoodsLot Lot(List<CurrencyAmount> goods, bool isMaterial) => new(goods,
            goods.Sum(good => good.Amount * place.PriceOf(good.Id)), isMaterial,
            isJustPressed && goods.TrueForAll(good => IsPressed(zone, good.Id)));
    }

    private void Press(TriggerZone zone, GoodsLot lot)
    {
        if (input.Chosen != zone)
            _pressed.Clear();
        _pressedAt = clock.UnscaledTime;
        // A workshop may go on as long as he stands there: he still gets all that it makes.
        foreach (var good in lot.Goods)
            _pressed[good.Id] = lot.Coins > 0 ? Owned(good.Currency!) - good.Amount : 0;
        input.GoTo(zone);
    }

    private bool HasSign(ITakesGoods place) =>
        _zones.GetValueOrDefault(place) is { CanvasTriggerZone: CanvasDelivery };

    private bool IsPressed(TriggerZone zone, string good) => input.Chosen == zone && _pressed.ContainsKey(good);

    private long Agreed(string good) => _pressed.TryGetValue(good, out var kept)
        ? Owned(gameData.GetCurrencyData(good)!) - kept : long.MaxValue;

    private long Owned(CurrencyData good) => currencyController.GetAmount(good.Id) + charactersController.GetStackAmount(good);

    private bool IsAsked(ITakesGoods place, string good) =>
        taskGoods.ToGive(good) > 0 || taskGoods.IsPaidAt(_zones.GetValueOrDefault(place));

    private IEnumerable<CurrencyAmount> Spare(ITakesGoods place) =>
        from wanted in place.Wanted
        let amount = Math.Min(wanted.Amount,
            InHand(place, wanted.Id) + charactersController.GetStackAmount(wanted.Currency!))
        where amount > 0
        select new CurrencyAmount(wanted.Currency, amount);
}
