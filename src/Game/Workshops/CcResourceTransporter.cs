using Game.Entities;
using Game.Goods;
using Game.Trade;
using Game.Units;

namespace Game.Workshops;

/// <summary>A porter: he carries goods from piles to the workshops and shops that have room for them.</summary>
public class CcResourceTransporter : CcCarrierBase
{
    private IReadOnlyList<OcCollectionZone> _availableCollectionZones = [];
    // Who has waited longest comes first.
    private IReadOnlyList<PorterGoal> _goals = [];
    private IProductionCurrencyExecuteSystem _production = null!;
    private IProductionCurrencyAddedReactiveSystem _workshops = null!;

    /// <inheritdoc cref="OcProductionTransporterBot.LeftForHero"/>
    public float LeftForHero { get; set; }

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
            .. resourceConverter.Select(workshop => new PorterGoal(workshop.Stock,
                workshop.DropTriggerZone?.Transform ?? workshop.Transform,
                () => workshop.IsAtWork() && !_production.IsFull(workshop.Entity),
                porter => _workshops.DropFromStack(workshop, porter))),
            .. counters.Select(counter => Shop(counter,
                porter => counter.CounterAddedReactiveSystem.DropFromCharacterStack(counter, porter, null))),
            .. tradeTents.Select(tent => Shop(tent,
                porter => tent.TradeTentAddedReactiveSystem.DropFromCharacterStack(tent, porter, null))),
        ];

        static PorterGoal Shop(OcShopBase shop, Action<CharacterView> unload) =>
            new(shop.Stock, shop.CollectTriggerZone?.Transform ?? shop.Transform, shop.IsAtWork, unload);
    }

    /// <summary>
    /// Whoever has waited longest is served from the nearest pile, but full ones come first: there somebody can't go on
    /// working. None if there is nothing to do.
    /// </summary>
    public void ChooseErrand()
    {
        var piles = _availableCollectionZones.Where(static pile => pile.IsAtWork())
            .OrderByDescending(static pile => pile.IsFull)
            .ThenBy(pile => CharactersHelper.FlatDistance(Transform.Position, pile.Transform.Position))
            .Select(pile => (Pile: pile, Goods: GoodsOn(pile))).ToArray();
        (ActualCollectZone, ActualGoal) = (
            from goal in _goals
            from pile in piles
            where pile.Goods.Any(goal.Takes)
            select (pile.Pile, goal)).FirstOrDefault();
        if (ActualGoal is { } served)
            _goals = [.. _goals.Where(goal => goal != served), served];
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
        select new CurrencyAmount(want.Currency, Math.Min(want.Amount, SpareOn(ActualCollectZone!)));

    /// <summary>Something that is asked for, though there is none to spare on the piles that could have it.</summary>
    public CurrencyData? GetMissing() => (
        from goal in _goals
        from want in goal.Wanted
        where MayCarry(want.Id) && _availableCollectionZones.Any(pile => pile.IsAtWork() && pile.IsFor(want.Id))
        select want.Currency).FirstOrDefault();

    private PorterGoal? ChooseGoal(IReadOnlyCollection<CurrencyAmount> goods) =>
        _goals.FirstOrDefault(goal => goods.Any(goal.Takes));

    private CurrencyAmount[] GoodsOn(OcCollectionZone pile) =>
    [
        .. (pile.StockZone?.StockFormation?.LootAnimations ?? []).Where(static item => !item.IsComing)
            .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>()
            .Where(good => MayCarry(good.Id) && good.Amount <= SpareOn(pile)),
    ];

    private long SpareOn(OcCollectionZone pile) =>
        (pile.StockZone?.StockFormation?.GetSumCurrencyAmountsFromLootAnimations() ?? 0)
        - (long)(LeftForHero * pile.MaxResourceAmount(pile.Entity.BuildingView.BuildingView.Level));
}
