using Game.Entities;
using Game.Goods;
using Game.Trade;
using Game.Units;

namespace Game.Workshops;

/// <summary>A porter: he carries goods from piles to the workshops and shops that have room for them.</summary>
public class CcResourceTransporter : CcCarrierBase
{
    // The pile that was visited last comes last.
    private readonly List<OcCollectionZone> _emptied = [];

    private IReadOnlyList<OcCollectionZone> _availableCollectionZones = [];
    // Workshops, counters and stalls.
    private IReadOnlyList<PorterGoal[]> _goals = [];
    private IProductionCurrencyExecuteSystem _production = null!;
    private IProductionCurrencyAddedReactiveSystem _workshops = null!;

    /// <summary>The pile that he empties.</summary>
    public OcCollectionZone? ActualCollectZone { get; private set; }

    /// <summary>Whom he supplies.</summary>
    public PorterGoal? ActualGoal { get; private set; }

    public void Construct(IProductionCurrencyExecuteSystem production, IProductionCurrencyAddedReactiveSystem workshops) =>
        (_production, _workshops) = (production, workshops);

    public override void Init()
    {
        base.Init();
        Entity.AddCharacterResourceTransporter(this);
    }

    public void SetAvailableZones(IReadOnlyList<OcCollectionZone> collectionZones, IEnumerable<OcTradeTent> tradeTents,
        IEnumerable<OcResourceConverter> resourceConverter, IEnumerable<OcCounter> counters)
    {
        _availableCollectionZones = collectionZones;
        _goals =
        [
            [.. resourceConverter.Select(workshop => new PorterGoal(workshop.Stock,
                workshop.DropTriggerZone?.Transform ?? workshop.Transform,
                () => workshop.IsAtWork() && !_production.IsFull(workshop.Entity),
                porter => _workshops.DropFromStack(workshop, porter)))],
            [.. counters.Select(counter => Shop(counter,
                porter => counter.CounterAddedReactiveSystem.DropFromCharacterStack(counter, porter, null)))],
            [.. tradeTents.Select(tent => Shop(tent,
                porter => tent.TradeTentAddedReactiveSystem.DropFromCharacterStack(tent, porter, null)))],
        ];

        static PorterGoal Shop(OcShopBase shop, Action<CharacterView> unload) =>
            new(shop.Stock, shop.CollectTriggerZone?.Transform ?? shop.Transform, shop.IsAtWork, unload);
    }

    /// <summary>
    /// Chooses the nearest pile with goods that are needed. Piles take turns, as a porter that always went to the nearest one
    /// would leave workshops without material for good.
    /// </summary>
    public void ChooseErrand()
    {
        (ActualCollectZone, ActualGoal) = _availableCollectionZones.Where(static pile => pile.IsAtWork())
            .OrderBy(_emptied.IndexOf).ThenBy(pile => WayTo(pile.Transform.Position))
            .Select(pile => (pile, ChooseGoal(GoodsOn(pile)))).FirstOrDefault(static errand => errand.Item2 is not null);
        if (ActualCollectZone is null)
            return;
        _emptied.Remove(ActualCollectZone);
        _emptied.Add(ActualCollectZone);
    }

    /// <summary>Somebody has room for what he already carries, if it isn't whom he has in mind.</summary>
    public void ChooseGoalForLoad()
    {
        var load = Entity.CharacterView.Value.Stack.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().ToArray();
        if (ActualGoal is null || !load.Any(ActualGoal.Takes))
            ActualGoal = ChooseGoal(load);
    }

    /// <summary>What the pile is to give him.</summary>
    public IEnumerable<CurrencyAmount> GetOrder() =>
        from want in ActualGoal?.Wanted ?? []
        where MayCarry(want.Id)
        select want;

    /// <summary>Something that is asked for, though there is none on the piles that could have it.</summary>
    public CurrencyData? GetMissing() => (
        from goal in _goals.SelectMany(static kind => kind)
        from want in goal.Wanted
        where MayCarry(want.Id) && _availableCollectionZones.Any(pile => pile.IsAtWork() && pile.IsFor(want.Id))
        select want.Currency).FirstOrDefault();

    /// <summary>The nearest workshop, counter or stall that has room for it: chance decides which of them.</summary>
    private PorterGoal? ChooseGoal(IReadOnlyCollection<CurrencyAmount> goods)
    {
        var nearest = _goals.Select(kind => kind.Where(goal => goods.Any(goal.Takes)).MinBy(goal => WayTo(goal.Place)))
            .OfType<PorterGoal>().ToArray();
        return nearest.Length == 0 ? null : nearest[Loop.Random.Next(nearest.Length)];
    }

    private float WayTo(Vector3 place) => CharactersHelper.FlatDistance(Transform.Position, place);

    private CurrencyAmount[] GoodsOn(OcCollectionZone pile) =>
    [
        .. (pile.StockZone?.StockFormation?.LootAnimations ?? []).Where(static item => !item.IsComing)
            .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>()
            .Where(good => MayCarry(good.Id)),
    ];
}
