/*
 * Takes the listed currencies out of the player's balance first and then out of the pile of each
 * collection zone, passing the same list of amounts to both steps.
 */
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Migration;

namespace Game.Workshops;

/// <summary>Removes currencies that the game no longer uses, also from the piles at buildings.</summary>
public sealed class CurrencyRemoveMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    [Inject]
    private readonly ICollectionZoneAddedReactiveSystem _collectionZoneAddedReactiveSystem = null!;

    public IReadOnlyList<CurrencyData> RemoveCurrencies { get; init; } = [];

    public override string HelpDescription => "Remove currency X";

    public override void Migrate(MigrationEventArgs args)
    {
        // ToList reads the balances before they are removed. A lazy query would run again for the
        // piles and then no longer find the removed currencies.
        var removedAmounts = RemoveCurrencies.Where(currency => _currencyController.Currencies.ContainsKey(currency.Id))
            .Select(currency => new CurrencyAmount(currency, _currencyController.Currencies[currency.Id])).ToList();
        _currencyController.RemoveCurrencies(removedAmounts);

        // Disposed only when the method ends, so the entities stay in use until the loop is done.
        using var _ = _buildingsProvider.GetCollectionZones(out var entities);
        foreach (var entity in entities)
            _collectionZoneAddedReactiveSystem.RemoveCollectionStockZoneData(entity, removedAmounts);
    }
}
