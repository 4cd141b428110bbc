namespace Migration;

public interface IMigrationService
{
    /// <summary>
    /// Runs the migrations after <paramref name="fromVersion"/>, up to and including <paramref name="toVersion"/>, the
    /// oldest first.
    /// </summary>
    /// <returns>False if <paramref name="fromVersion"/> isn't older than <paramref name="toVersion"/>.</returns>
    bool Migrate(IEnumerable<IMigration> migrations, Version? fromVersion, Version toVersion, MigrationEventArgs args);
}

public class MigrationService : IMigrationService
{
    public bool Migrate(IEnumerable<IMigration> migrations, Version? fromVersion, Version toVersion,
        MigrationEventArgs args)
    {
        if (fromVersion >= toVersion)
            return false;

        foreach (var migration in migrations.OrderBy(static migration => migration.Version))
        {
            if (migration.Version > fromVersion && migration.Version <= toVersion)
                migration.Migrate(args);
        }

        return true;
    }
}

public static class MigrationServiceExtensions
{
    public static bool Migrate(this IMigrationService migrationService, IEnumerable<IMigration> migrations,
        Version? fromVersion, Version toVersion) =>
        migrationService.Migrate(migrations, fromVersion, toVersion, MigrationEventArgs.Empty);
}
