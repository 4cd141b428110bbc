using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.World;
using Migration;

namespace Game.Saves;

/// <summary>
/// For players whose holm was laid out anew: what lay about is theirs, and the forge stands if they had come that far.
/// </summary>
public sealed class InteractiveObjectsDestroyMigration : ABalanceMigrationStrategy
{
    private const string BuildingHouse1Id = "BuildingHouse1";
    private const string BuildingBlacksmithId = "BuildingBlacksmithUnlock";

    [Inject]
    private readonly ICollectedResourceController _collectedResources = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IPlayerService _playerService = null!;

    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    [Inject]
    private readonly IBuildTriggerZoneAddedReactiveSystem _buildZones = null!;

    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    /// <summary>The player gets the amount of the lowest level that isn't below his own.</summary>
    public IReadOnlyList<(int Level, CurrencyAmount CurrencyAmount)> Settings { get; init; } = [];

    public override string HelpDescription => "Destroy repair InteractiveObjects";

    public override void Migrate(MigrationEventArgs args)
    {
        _collectedResources.DestroyAllNonRepairCollectedResources();
        GiveCurrency();
        CollectThings();
        _gameDataController.Save();
        BuildForge();
    }

    private void GiveCurrency()
    {
        var playerLevel = _playerService.Player.Level.CurrentValue;
        var amount = Settings.Where(setting => setting.Level >= playerLevel && setting.CurrencyAmount.IsValid)
            .OrderBy(static setting => setting.Level).Select(static setting => setting.CurrencyAmount).FirstOrDefault();
        if (amount is not null)
            _currencyController.AddCurrency(amount);
    }

    /// <summary>
    /// As if the hero had picked them up: their systems give what is in them, and remember that they are gone.
    /// </summary>
    private void CollectThings()
    {
        using var _ = _buildingsProvider.GetGiveItemOnDestroy(out var things);
        foreach (var thing in things.Where(static thing => thing.HasSaveDestroyedMapGuid))
            thing.IsDestroyed = true;
    }

    private void BuildForge()
    {
        if (_buildingsProvider.GetBuildingEntityByBuildingDataId(BuildingBlacksmithId) is { } forge
            && _buildingsProvider.GetBuildingViewById(BuildingBlacksmithId) is { Level: <= 0 }
            && _buildingsProvider.GetBuildingViewById(BuildingHouse1Id) is { Level: not 0 })
            _buildZones.Build(forge, null, skipFirstAnimation: false);
    }
}
