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
    private readonly ICollectionZoneAddedReactiveSystem _collectionZones = null!;

    public IReadOnlyList<CurrencyData> RemoveCurrencies { get; init; } = [];

    public override string HelpDescription => "Remove currency X";

    public override void Migrate(MigrationEventArgs args)
    {
        var held = RemoveCurrencies.Where(currency => _currencyController.Currencies.ContainsKey(currency.Id))
            .Select(currency => new CurrencyAmount(currency, _currencyController.Currencies[currency.Id])).ToList();
        _currencyController.RemoveCurrencies(held);
        using var _ = _buildingsProvider.GetCollectionZones(out var zones);
        foreach (var zone in zones)
            _collectionZones.RemoveCollectionStockZoneData(zone, held);
    }
}
