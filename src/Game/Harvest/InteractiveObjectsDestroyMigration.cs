using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using Migration;

namespace Game.Harvest;

/// <summary>
/// Adapts older saved games to the new layout of the home level. The player gets everything that was still to be collected
/// there, and the forge is built for those who had progressed that far.
/// </summary>
public sealed class InteractiveObjectsDestroyMigration : ABalanceMigrationStrategy
{
    private const string BuildingHouse1Id = "BuildingHouse1";
    private const string BuildingBlacksmithId = "BuildingBlacksmithUnlock";

    [Inject]
    private readonly ICollectedResourceController _collectedResourceController = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IPlayerService _playerService = null!;

    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    [Inject]
    private readonly IBuildTriggerZoneAddedReactiveSystem _buildTriggerZoneAddedReactiveSystem = null!;

    [Inject]
    private readonly IGameDataController _gameDataController = null!;

    /// <summary>
    /// Amounts by player level. The player gets the one with the lowest level that isn't below the current one.
    /// </summary>
    public IReadOnlyList<(int Level, CurrencyAmount CurrencyAmount)> Settings { get; init; } = [];

    public override string HelpDescription => "Destroy repair InteractiveObjects";

    public override void Migrate(MigrationEventArgs args)
    {
        _collectedResourceController.DestroyAllNonRepairCollectedResources();
        GiveCurrency();
        CollectObjects();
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
    /// Marks the objects as destroyed, as if the hero had picked them up. The systems then give the player their contents
    /// and save that they are gone.
    /// </summary>
    private void CollectObjects()
    {
        using var _ = _buildingsProvider.GetGiveItemOnDestroy(out var entities);
        foreach (var entity in entities.Where(static entity => entity.HasSaveDestroyedMapGuid))
            entity.IsDestroyed = true;
    }

    private void BuildForge()
    {
        if (_buildingsProvider.GetBuildingEntityByBuildingDataId(BuildingBlacksmithId) is { } forge
            && _buildingsProvider.GetBuildingViewById(BuildingBlacksmithId) is { Level: <= 0 }
            && _buildingsProvider.GetBuildingViewById(BuildingHouse1Id) is { Level: not 0 })
        {
            _buildTriggerZoneAddedReactiveSystem.Build(forge, complete: null, skipFirstAnimation: false);
        }
    }
}
