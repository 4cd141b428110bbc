using Game.Entities;
using Game.Tables;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>A porter, who carries goods from piles to the workshops and shops that have space for them.</summary>
public class CcResourceTransporter : CcCarrierBase
{
    // In the order of the last visits.
    private readonly List<OcCollectionZone> _visitedPiles = [];

    private IReadOnlyList<OcCollectionZone> _availableCollectionZones = [];
    // Three groups: workshops, counters and stalls.
    private IReadOnlyList<PorterDestination[]> _goals = [];
    private IProductionCurrencyExecuteSystem _production = null!;
    private IProductionCurrencyAddedReactiveSystem _workshops = null!;

    /// <summary>The pile from which the porter fetches goods.</summary>
    public OcCollectionZone? ActualCollectZone { get; private set; }

    /// <summary>The building to which the porter brings them.</summary>
    public PorterDestination? ActualGoal { get; private set; }

    public void Construct(IProductionCurrencyExecuteSystem production, IProductionCurrencyAddedReactiveSystem workshops)
    {
        _production = production;
        _workshops = workshops;
    }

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
            [.. resourceConverter.Select(workshop => new PorterDestination(workshop.Stock,
                workshop.DropTriggerZone?.Transform ?? workshop.Transform,
                () => workshop.IsAtWork() && !_production.IsFull(workshop.Entity),
                porter => _workshops.DropFromStack(workshop, porter)))],
            [.. counters.Select(counter => Shop(counter,
                porter => counter.CounterAddedReactiveSystem.DropFromCharacterStack(counter, porter, null)))],
            [.. tradeTents.Select(tent => Shop(tent,
                porter => tent.TradeTentAddedReactiveSystem.DropFromCharacterStack(tent, porter, null)))],
        ];

        static PorterDestination Shop(OcShopBase shop, Action<CharacterView> unload) =>
            new(shop.Stock, shop.CollectTriggerZone?.Transform ?? shop.Transform, shop.IsAtWork, unload);
    }

    /// <summary>
    /// Chooses a pile with goods that a building has space for. Piles take turns, starting with the nearest one: if porters always
    /// went to that, some workshops would never get material. <see cref="ActualCollectZone"/> is null if there is none.
    /// </summary>
    public void SetActualCollectZone()
    {
        (ActualCollectZone, ActualGoal) = _availableCollectionZones.Where(static pile => pile.IsAtWork())
            .OrderBy(_visitedPiles.IndexOf).ThenBy(pile => GetDistance(pile.Transform.Position))
            .Select(pile => (pile, ChooseGoal(GetGoods(pile)))).FirstOrDefault(static errand => errand.Item2 is not null);
        if (ActualCollectZone is null)
            return;

        _visitedPiles.Remove(ActualCollectZone);
        _visitedPiles.Add(ActualCollectZone);
    }

    /// <summary>Chooses a building for the goods that the porter carries, unless the current one has space for them.</summary>
    public void SetActualDropZone()
    {
        var load = Entity.CharacterView.Value.Stack.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().ToArray();
        if (ActualGoal is null || !load.Any(ActualGoal.Takes))
            ActualGoal = ChooseGoal(load);
    }

    /// <summary>Returns the goods to take from the pile.</summary>
    public IEnumerable<CurrencyAmount> GetOrder() =>
        from want in ActualGoal?.Wanted ?? []
        where MayCarry(want.Id)
        select want;

    /// <summary>Returns goods that a building needs and that one of the piles is meant for, or null.</summary>
    public CurrencyData? GetMissing() => (
        from goal in _goals.SelectMany(static kind => kind)
        from want in goal.Wanted
        where MayCarry(want.Id) && _availableCollectionZones.Any(pile => pile.IsAtWork() && pile.IsFor(want.Id))
        select want.Currency).FirstOrDefault();

    /// <summary>
    /// Finds the nearest workshop, counter and stall with space for the goods, and returns a random one of these.
    /// </summary>
    private PorterDestination? ChooseGoal(IReadOnlyCollection<CurrencyAmount> goods)
    {
        var nearest = _goals.Select(kind => kind.Where(goal => goods.Any(goal.Takes)).MinBy(goal => GetDistance(goal.Place)))
            .OfType<PorterDestination>().ToArray();
        return nearest.Length == 0 ? null : nearest[Loop.Random.Next(nearest.Length)];
    }

    private float GetDistance(Vector3 place) => CharactersHelper.FlatDistance(Transform.Position, place);

    private CurrencyAmount[] GetGoods(OcCollectionZone pile) =>
    [
        .. (pile.StockZone?.StockFormation?.LootAnimations ?? []).Where(static item => !item.IsComing)
            .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>()
            .Where(good => MayCarry(good.Id)),
    ];
}
