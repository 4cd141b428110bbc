using Migration;

namespace Game.Saves;

public interface IBalanceMigrationService
{
    /// <summary>Corrects what a save owes to an older balance. Called once the services have the record.</summary>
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
        var saved = Version.TryParse(record.ApplicationVersion, out var version) ? version : null;
        if (!isDefaultProfile && saved is not null)
        {
            var steps = migrations.Where(static migration => migration is { IsActive: true, Version: not null })
                .Select(migration => new GuardedStep(migration, container));
            Migrate(steps, saved, currentVersion, MigrationEventArgs.Empty);
        }

        // A save from a newer version has its corrections behind it: stamped down, it would get them twice.
        if (saved is null || saved < currentVersion)
            record.ApplicationVersion = currentVersion.ToString();
    }

    /// <summary>A correction that fails must not keep the level from starting, nor the others from being made.</summary>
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
