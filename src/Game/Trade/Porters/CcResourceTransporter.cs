using Game.Entities;
using Game.Tables;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>A porter, who carries goods from piles to the workshops and shops that have space for them.</summary>
public class CcResourceTransporter : CcCarrierBase
{
    /// <summary>Piles in the order of the last visits.</summary>
    private readonly List<OcCollectionZone> _visitedPiles = [];

    private IReadOnlyList<OcCollectionZone> _availableCollectionZones = [];

    /// <summary>Three groups of buildings: workshops, counters and stalls.</summary>
    private IReadOnlyList<PorterDestination[]> _destinationGroups = [];

    private IProductionCurrencyExecuteSystem _productionCurrencyExecuteSystem = null!;
    private IProductionCurrencyAddedReactiveSystem _productionCurrencyAddedReactiveSystem = null!;

    /// <summary>The pile from which the porter fetches goods.</summary>
    public OcCollectionZone? ActualCollectZone { get; private set; }

    /// <summary>The building to which the porter brings them.</summary>
    public PorterDestination? ActualDestination { get; private set; }

    public void Construct(IProductionCurrencyExecuteSystem productionCurrencyExecuteSystem,
        IProductionCurrencyAddedReactiveSystem productionCurrencyAddedReactiveSystem)
    {
        _productionCurrencyExecuteSystem = productionCurrencyExecuteSystem;
        _productionCurrencyAddedReactiveSystem = productionCurrencyAddedReactiveSystem;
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
        _destinationGroups =
        [
            [.. resourceConverter.Select(CreateDestination)],
            [.. counters.Select(CreateDestination)],
            [.. tradeTents.Select(CreateDestination)],
        ];
    }

    /// <summary>
    /// Chooses a pile with goods that a building has space for. <see cref="ActualCollectZone"/> is null if there is none.
    /// Piles take turns, starting with the nearest one: if porters always went to that, some workshops would never get
    /// material.
    /// </summary>
    public void SetActualCollectZone()
    {
        var piles = _availableCollectionZones.Where(static pile => pile.IsAtWork())
            .OrderBy(_visitedPiles.IndexOf).ThenBy(pile => GetDistance(pile.Transform.Position));
        ActualCollectZone = null;
        ActualDestination = null;
        foreach (var pile in piles)
        {
            if (ChooseDestination(GetGoods(pile)) is not { } destination)
                continue;

            ActualCollectZone = pile;
            ActualDestination = destination;
            _visitedPiles.Remove(pile);
            _visitedPiles.Add(pile);
            return;
        }
    }

    /// <summary>Chooses a building for the goods that the porter carries, unless the current one has space for them.</summary>
    public void SetActualDropZone()
    {
        var load = Entity.CharacterView.Value.Stack.Select(static item => item.CurrencyAmount)
            .OfType<CurrencyAmount>().ToArray();
        if (ActualDestination is null || !load.Any(ActualDestination.Takes))
            ActualDestination = ChooseDestination(load);
    }

    /// <summary>Returns the goods to take from the pile.</summary>
    public IEnumerable<CurrencyAmount> GetOrder() =>
        (ActualDestination?.Wanted ?? []).Where(good => MayCarry(good.Id));

    /// <summary>Returns goods that a building needs and that one of the piles is meant for, or null.</summary>
    public CurrencyData? GetMissing()
    {
        var wantedGoods = _destinationGroups.SelectMany(static group => group)
            .SelectMany(static destination => destination.Wanted);
        var missingGood = wantedGoods.FirstOrDefault(good => MayCarry(good.Id)
            && _availableCollectionZones.Any(pile => pile.IsAtWork() && pile.IsFor(good.Id)));
        return missingGood?.Currency;
    }

    private static PorterDestination CreateDestination(OcCounter counter) => CreateShopDestination(counter,
        porter => counter.CounterAddedReactiveSystem.DropFromCharacterStack(counter, porter, uiStorageErrorView: null));

    private static PorterDestination CreateDestination(OcTradeTent tent) => CreateShopDestination(tent,
        porter => tent.TradeTentAddedReactiveSystem.DropFromCharacterStack(tent, porter, uiStorageErrorView: null));

    private static PorterDestination CreateShopDestination(OcShopBase shop, Action<CharacterView> unload) =>
        new(shop.Stock, shop.CollectTriggerZone?.Transform ?? shop.Transform, shop.IsAtWork, unload);

    private PorterDestination CreateDestination(OcResourceConverter workshop) => new(
        workshop.Stock,
        workshop.DropTriggerZone?.Transform ?? workshop.Transform,
        () => workshop.IsAtWork() && !_productionCurrencyExecuteSystem.IsFull(workshop.Entity),
        porter => _productionCurrencyAddedReactiveSystem.DropFromStack(workshop, porter));

    /// <summary>
    /// Finds the nearest workshop, counter and stall with space for the goods, and returns a random one of these.
    /// </summary>
    private PorterDestination? ChooseDestination(IReadOnlyCollection<CurrencyAmount> goods)
    {
        var nearestOfGroups = _destinationGroups.Select(FindNearest).OfType<PorterDestination>().ToArray();
        return nearestOfGroups.Length == 0 ? null : nearestOfGroups[Loop.Random.Next(nearestOfGroups.Length)];

        PorterDestination? FindNearest(PorterDestination[] group) => group
            .Where(destination => goods.Any(destination.Takes))
            .MinBy(destination => GetDistance(destination.Position));
    }

    private float GetDistance(Vector3 position) => CharactersHelper.FlatDistance(Transform.Position, position);

    private CurrencyAmount[] GetGoods(OcCollectionZone pile)
    {
        var items = pile.StockZone?.StockFormation?.LootAnimations ?? [];
        return [.. items.Where(static item => !item.IsFlyingToStock)
            .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>()
            .Where(good => MayCarry(good.Id))];
    }
}
