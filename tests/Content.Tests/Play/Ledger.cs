/*
 * Sums, per currency, the saved balances, the transactions still to be added, the goods in tents,
 * the pieces on piles and the prices paid for buildings. Goods that merely move between these
 * places leave the total unchanged, so comparing First with a later Count shows what was gained or
 * lost. OnUpdate takes First once, some frames after the saved data is there; Count can be called
 * at any later time.
 */
using Engine.Composition;
using Game.Buildings;
using Game.Entities;
using Game.Goods;
using Game.Saves;
using Game.Trade;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>
/// Adds up all that the player has ever earned: what he owns, what is on its way to him, on shelves and piles, and what
/// has gone into buildings.
/// </summary>
public sealed class Ledger : InjectedSceneComponent
{
    /// <summary>The saved game has been restored, and nobody has worked yet.</summary>
    private const int FirstFrames = 4;

    /// <summary>
    /// Counts only frames in which the saved data is present.
    /// </summary>
    private int _frames;

    [field: Inject]
    private IBuildTriggerZoneAddedReactiveSystem Plots { get; set; } = null!;

    [field: Inject]
    private IUpgradeTriggerZoneAddedReactiveSystem Upgrades { get; set; } = null!;

    [field: Inject]
    private IGameDataController Saved { get; set; } = null!;

    /// <summary>What there was when the game began.</summary>
    public string First { get; private set; } = "";

    /// <summary>
    /// Gives text such as "[Crown, 5], [Wood, 12]". Sorted keys and dropped zeros make equal
    /// holdings give equal text.
    /// </summary>
    public string Count()
    {
        var sum = new SortedDictionary<string, long>();
        foreach (var (currency, amount) in Saved.CurrentGameData.Currencies)
            Add(currency, amount);
        foreach (var coming in Saved.CurrentGameData.CurrenciesAddTransaction.Values)
            Add(coming.Id, coming.Amount);
        foreach (var tent in Loop.Stage.FindAll<OcTradeTent>())
        {
            foreach (var good in tent.Stock.Goods)
                Add(good.CurrencyId, good.AccumulatedProgressAmount);
        }

        foreach (var pile in Loop.Stage.FindAll<OcCollectionZone>())
        {
            foreach (var piece in pile.StockZone?.StockFormation?.LootAnimations ?? [])
                Add(piece.CurrencyAmount!.Id, piece.CurrencyAmount.Amount);
        }

        foreach (var building in Loop.Stage.FindAll<BuildingView>())
            CountWorth(building, Add);
        // Experience comes with buildings, which are finished while he is away.
        sum.Remove("Xp");
        return string.Join(", ", sum.Where(static good => good.Value != 0));

        void Add(string currency, long amount) => sum[currency] = sum.GetValueOrDefault(currency) + amount;
    }

    protected override void OnUpdate()
    {
        // The comparison is for equality, so later frames don't overwrite First.
        if (Saved is not null && ++_frames == FirstFrames)
            First = Count();
    }

    private void CountWorth(BuildingView building, Action<string, long> add)
    {
        // Level 0 stands for the construction, and the last round for the level being paid for.
        // Example: a building of level 1 with 30 of 100 wood delivered for its next level adds 100
        // and takes off 70.
        for (var level = 0; level <= building.Level; level++)
        {
            var prices = level == 0 ? building.BuildingData.PricesBuild
                : building.UpgradeData?.HasDataForLevel(level, out var step) == true ? step!.UpgradePrices : [];
            foreach (var price in prices)
                add(price.Id, price.Amount);
            foreach (var owed in level < building.Level ? [] : Owed(building.Entity, prices))
                add(owed.Id, -owed.Amount);
        }
    }

    private IReadOnlyList<CurrencyAmount> Owed(GameEntity entity, IReadOnlyList<CurrencyAmount> prices)
    {
        // Work starts once the price is paid, so nothing is owed.
        if (entity.BuildingView.BuildingView is { HasBuildProcess: true } or { HasUpgradeProcess: true })
            return [];
        // Without a trigger zone nothing has been delivered. The whole price is owed and cancels
        // what was added.
        if (entity.BuildingView.BuildingView.Level == 0)
            return entity.HasBuildTrigger ? Plots.GetCurrencyAmountsLeftToComplete(entity) : prices;
        return entity.HasUpgradeTrigger && prices.Count > 0 ? Upgrades.GetCurrencyAmountsLeftToComplete(entity) : prices;
    }
}
