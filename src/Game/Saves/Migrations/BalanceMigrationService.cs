using Migration;

namespace Game.Saves;

public interface IBalanceMigrationService
{
    /// <summary>
    /// Runs the migrations that a saved game from an older version needs. Called when the services have received the record.
    /// </summary>
    void Migrate(GameDataVo record, bool isDefaultProfile);
}

public interface IBalanceMigration : IMigration
{
    bool IsActive { get; }
}

public sealed class BalanceMigrationService(Container container, IReadOnlyList<IBalanceMigration> migrations,
    Version currentVersion) : MigrationService, IBalanceMigrationService
{
    public void Migrate(GameDataVo record, bool isDefaultProfile)
    {
        var savedVersion = Version.TryParse(record.ApplicationVersion, out var version) ? version : null;
        if (!isDefaultProfile && savedVersion is not null)
        {
            var steps = migrations.Where(static migration => migration is { IsActive: true, Version: not null })
                .Select(migration => new GuardedStep(migration, container));
            Migrate(steps, savedVersion, currentVersion, MigrationEventArgs.Empty);
        }

        // The version is never lowered. Otherwise a save from a newer version would later get the same migrations again.
        if (savedVersion is null || savedVersion < currentVersion)
            record.ApplicationVersion = currentVersion.ToString();
    }

    /// <summary>Logs exceptions, so that a failed migration prevents neither the others nor the start of the level.</summary>
    private sealed class GuardedStep(IBalanceMigration migration, Container container) : IMigration
    {
        public Version? Version { get; } = migration.Version;

        public void Migrate(MigrationEventArgs args)
        {
            try
            {
                container.Inject(migration);
                migration.Migrate(args);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, migration);
            }
        }
    }
}
