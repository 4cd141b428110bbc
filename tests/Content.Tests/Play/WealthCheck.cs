using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>
/// Adds up everything that the player has ever earned: what he owns, what is on its way to him, what is carried or lies on
/// shelves and piles, and what was invested in buildings.
/// </summary>
public sealed class WealthCheck : InjectedSceneComponent
{
    /// <summary>Frames until the saved game is restored. No unit has started to work by then.</summary>
    private const int FramesUntilRestored = 4;

    /// <summary>Seconds after which everything that flies has landed.</summary>
    private const double MaxFlightSeconds = 10;

    private readonly SortedDictionary<string, long> _invested = [];
    /// <summary>Ids of goods in transit that nothing carried at the last check.</summary>
    private HashSet<string> _missing = [];
    private double _nextCheckTime;
    private int _frames;

    [field: Inject]
    private IBuildTriggerZoneAddedReactiveSystem Plots { get; set; } = null!;

    [field: Inject]
    private IUpgradeTriggerZoneAddedReactiveSystem Upgrades { get; set; } = null!;

    [field: Inject]
    private IGameDataController Saved { get; set; } = null!;

    [field: Inject]
    private ISceneController Scenes { get; set; } = null!;

    /// <summary>The sum when the game started.</summary>
    public string First { get; private set; } = "";

    /// <summary>
    /// Goods that stay recorded as being moved although nothing carries them any more. They would be counted twice.
    /// </summary>
    public List<string> Forgotten { get; } = [];

    private GameDataVo Record => Saved.CurrentGameData;

    public string Count()
    {
        var sum = new SortedDictionary<string, long>();
        foreach (var (currency, amount) in Record.Currencies.Concat(Record.LevelVo.HeroLoad))
            Add(currency, amount);
        foreach (var coming in Record.CurrenciesAddTransaction.Values)
            Add(coming.Id, coming.Amount);
        foreach (var item in Record.InventoryItems.Values)
            Add($"{item.Id} {item.Level}", 1);
        foreach (var technology in Record.TechnologiesUpgrades.Values)
            Add(technology.idSequence, technology.level);
        foreach (var (currency, amount) in Scenes.IsTravelLevel ? LeftAtHome() : Home())
            Add(currency, amount);

        // No buildings change during a journey.
        if (!Scenes.IsTravelLevel)
            CountInvested();
        foreach (var (currency, amount) in _invested)
            Add(currency, amount);

        // Experience comes from buildings, which are also finished during a journey.
        sum.Remove("Xp");
        return string.Join(", ", sum.Where(static good => good.Value != 0));

        void Add(string currency, long amount) => sum[currency] = sum.GetValueOrDefault(currency) + amount;
    }

    protected override void OnUpdate()
    {
        if (Saved is null)
            return;

        _frames++;
        if (_frames == FramesUntilRestored)
            First = Count();
        if (Clock.Time < _nextCheckTime || Scenes.IsTravelLevel)
            return;

        _nextCheckTime = Clock.Time + MaxFlightSeconds;
        var carried = Loop.Stage.FindAll<LootAnimation>().Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>()
            .Concat(Carried()).Except(OnHero()).Select(static good => good.Guid).ToHashSet();

        // Experience may be held back until the level-up window is closed.
        var missing = Record.CurrenciesAddTransaction.Where(noted => noted.Value.Id != "Xp" && !carried.Contains(noted.Key))
            .Select(static noted => noted.Key).ToHashSet();
        Forgotten.AddRange(missing.Where(_missing.Contains).Select(guid => $"{Record.CurrenciesAddTransaction[guid].Id}"));
        _missing = missing;
    }

    private IEnumerable<(string Id, long Amount)> LeftAtHome()
    {
        var home = Record.LevelVo;
        return home.CollectionStockZone.Values.SelectMany(static pile => pile).Select(static piece => (piece.Id, piece.Amount))
            .Concat(home.CurrencyGroupCollectedZoneAccumulated.Values
                .Concat(home.ProductionCurrencyResourceConverterZoneAccumulated.Values)
                .SelectMany(static stock => stock).Select(static good => (good.Key, good.Value)));
    }

    private IEnumerable<(string Id, long Amount)> Home()
    {
        var stocks = Loop.Stage.FindAll<OcTradeTent>().Select(static tent => tent.Stock)
            .Concat(Loop.Stage.FindAll<OcCounter>().Select(static counter => counter.Stock))
            .Concat(Loop.Stage.FindAll<OcResourceConverter>().Select(static workshop => workshop.Stock));
        var piles = Loop.Stage.FindAll<OcCollectionZone>(withInactive: true)
            .SelectMany(static pile => pile.StockZone?.StockFormation?.LootAnimations ?? [])
            .Select(static piece => piece.CurrencyAmount!);
        return stocks.SelectMany(static stock => stock.Goods)
            .Select(static good => (good.CurrencyId, good.AccumulatedProgressAmount))
            .Concat(piles.Concat(Carried().Where(good => !Record.CurrenciesAddTransaction.ContainsKey(good.Guid)))
                .Select(static good => (good.Id, good.Amount)));
    }

    /// <summary>Goods that the hero carries. They are saved separately.</summary>
    private IEnumerable<CurrencyAmount> OnHero() =>
        Loop.Stage.FindAll<CharacterView>().Find(static one => one is { HasInit: true, IsMainPlayer: true })?.Load ?? [];

    /// <summary>Goods carried by porters and customers, or not picked up yet.</summary>
    private IEnumerable<CurrencyAmount> Carried()
    {
        var people = Loop.Stage.FindAll<CharacterView>(withInactive: true)
            .FindAll(static one => one is { HasInit: true, HasEntity: true });
        var onBacks = people.SelectMany(static one => one.Load).ToHashSet();
        var withPorters = people.Where(static one => one.Entity.HasCharacterResourceTransporter)
            .SelectMany(static porter => porter.Load);
        var withCustomers = Loop.Stage.FindAll<CcCounterTrader>(withInactive: true)
            .SelectMany(static customer => customer.CurrencyOrders);
        var notPickedUp = Loop.Stage.FindAll<LootAnimation>().Where(static item => item.ShouldStack)
            .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>().Where(good => !onBacks.Contains(good));
        return withPorters.Concat(withCustomers).Concat(notPickedUp);
    }

    private void CountInvested()
    {
        _invested.Clear();
        foreach (var building in Loop.Stage.FindAll<BuildingView>())
            CountWorth(building, (currency, amount) => _invested[currency] = _invested.GetValueOrDefault(currency) + amount);
    }

    private void CountWorth(BuildingView building, Action<string, long> add)
    {
        for (var level = 0; level <= building.Level; level++)
        {
            var prices = PricesOf(building, level);
            foreach (var price in prices)
                add(price.Id, price.Amount);
            if (level < building.Level)
                continue;

            foreach (var owed in Owed(building.Entity, prices))
                add(owed.Id, -owed.Amount);
        }
    }

    /// <summary>Returns what the level after this one costs.</summary>
    private static IReadOnlyList<CurrencyAmount> PricesOf(BuildingView building, int level)
    {
        if (level == 0)
            return building.BuildingData.PricesBuild;

        return building.UpgradeData?.HasDataForLevel(level, out var step) == true ? step!.UpgradePrices : [];
    }

    private IReadOnlyList<CurrencyAmount> Owed(GameEntity entity, IReadOnlyList<CurrencyAmount> prices)
    {
        var building = entity.Building;

        // Paid, and under construction or about to appear.
        if (building.HasBuildProcess || building.HasUpgradeProcess
            || (building.Level == 0 && Record.LevelVo.BuildingBuildPrepare.Contains(building.Guid)))
        {
            return [];
        }

        if (building.Level == 0)
            return entity.HasBuildTrigger ? Plots.GetCurrencyAmountsLeftToComplete(entity) : prices;

        return entity.HasUpgradeTrigger && prices.Count > 0 ? Upgrades.GetCurrencyAmountsLeftToComplete(entity) : prices;
    }
}
