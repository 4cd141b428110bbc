/*
 * Copies the level of each source building to its target, pair by pair in list order, and fires
 * one save signal after the loop. A pair with a missing building is logged and skipped.
 */
using Game.Saves;
using Migration;

namespace Game.Buildings;

/// <summary>Transfers the levels of buildings to those that replace them.</summary>
public sealed class Migration_0_15_0 : ABuildingLevelMigration
{
    [Inject]
    private readonly SignalBus _signalBus = null!;

    public IReadOnlyList<(string SourceBuildingId, string TargetBuildingId)> Settings { get; init; } = [];

    public override string HelpDescription => "TransferBuildingsLevels";

    public override void Migrate(MigrationEventArgs args)
    {
        foreach (var (sourceId, targetId) in Settings)
        {
            var source = Find(sourceId);
            var target = Find(targetId);
            if (source is null || target is null)
            {
                Log.Error("CheckBuilding error building not found for id = " + (source is null ? sourceId : targetId));
                continue;
            }

            // The levels aren't compared, so a source at 1 sets a target at 3 to 1.
            SetLevel(target, source.Level);
            Log.Info($"transfer level {source.Level} from {sourceId} to {targetId}");
        }

        _signalBus.Fire<SignalSaveGame>();
    }
}
