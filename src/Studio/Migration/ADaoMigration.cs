using Dao;

namespace Migration;

/// <summary>Rewrites the bytes of a save for one version of the application.</summary>
public interface IDaoMigrator
{
    /// <summary>The version from which the new form applies.</summary>
    Version Version { get; }

    byte[] Migrate(byte[] bytes);
}

/// <summary>Passes bytes through every migrator that is newer than they are, the oldest first.</summary>
public abstract class ADaoMigration<TMigrator>(IEnumerable<TMigrator> daoMigrators) : IDaoMigration
    where TMigrator : IDaoMigrator
{
    private readonly List<TMigrator> _daoMigrators = [.. daoMigrators.OrderBy(static migrator => migrator.Version)];

    public bool Migrate(Version version, ref byte[] bytes)
    {
        var isChanged = false;
        foreach (var migrator in _daoMigrators)
        {
            if (migrator.Version <= version)
                continue;
            bytes = migrator.Migrate(bytes);
            isChanged = true;
        }

        return isChanged;
    }
}
