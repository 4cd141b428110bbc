namespace Migration;

/// <summary>One step that brings something up to date.</summary>
public interface IMigration
{
    /// <summary>The version of the application from which the step is needed.</summary>
    Version? Version { get; }

    void Migrate(MigrationEventArgs args);
}

public class MigrationEventArgs
{
    public static readonly MigrationEventArgs Empty = new();
}

public class MigrationService
{
    /// <summary>Runs the steps after the one version, up to and with the other, the oldest first.</summary>
    /// <returns>False if the one version does not lie before the other.</returns>
    public static bool Migrate(IEnumerable<IMigration> migrations, Version? fromVersion, Version toVersion,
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
